import type { FilmShotingUI } from '../../../../ui';
import { TARGETS_TOLD } from '../../../../hanlder/results';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { pairsOf } from '../../../data/pairs';
import { EnumToString } from '../../../data/EnumToString';
import { addGains, counterOrder } from '../../../data/film/filmShooting';
import { noGains, readGains, type FilmResultInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { guideSteps } from '../../../data/guide/guideSteps';
import { Template, type Row } from '../../../data/Template';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { atlas } from '../../base/Page';
import { createView } from '../../base/createView';
import { RECONNECTED } from '../../base/pageEvents';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { FlyingNumbers } from '../../component/FlyingNumbers';
import { moneyBar } from '../../component/moneyBar';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { filmSet } from './filmSet';
import { ShootingBalls } from './ShootingBalls';
import { ShootingBursts } from './ShootingBursts';
import { ShootingCast } from './ShootingCast';
import { ShootingGuests } from './ShootingGuests';
import { moments } from './ShootingPart';
import { Path } from '../../../PathConst';

/** A place in the view. */
interface Point {
  x: number;
  y: number;
}

/** Seconds of shooting. */
const TICKS = 28;
const SECOND = 1000;
/** Milliseconds after the last tick when the server is asked for the end. */
const ASK = 1000;
/** Milliseconds after the last tick when the page goes even without an answer. */
const GIVE_UP = 5000;
/** Where the page of the director showed the five values. */
const DIRECTOR = [
  { x: 308, y: 487 },
  { x: 438, y: 487 },
  { x: 571, y: 487 },
  { x: 370, y: 614 },
  { x: 502, y: 614 },
];
/** Colour of an attribute that has reached its target. */
const REACHED = '#9dff7a';
/** From where a number stays on the screen when it leaps; each digit takes some room. */
const FURTHEST = 614;
const DIGIT = 22;
/** Room that a number takes while it can be read, besides its digits, and for how long. */
const ROOM = { width: 76, height: 50 };
const READ = 1650;
/** Where it can begin when another one is in its way, in widths and pixels: beside that, above, or below. */
const LANES = [
  [0, 0],
  [-1, -6],
  [0, -100],
  [-1, -106],
  [0, -200],
  [-1, -206],
  [0, 70],
  [-1, 70],
] as const;
/** What answers a tap, or marks a moment. */
const SOUNDS = ['clap', 'btnClick', 'boom', 'burst', 'target'];
/** Where numbers land in a counter. */
const LANDING = { x: 14, y: 20 };

/** Shoots the film: the server has decided it already, and here its points come flying from those who earned them. Taps bring some more. */
export class FilmShotingPage extends TyperPage<FilmShotingUI> {
  protected override scene = 'FilmShotingUI' as const;
  private readonly set = filmSet(this._app);
  protected override _asset = [atlas('paishe'), this.set];
  protected override _isTweenOpen = false;

  static readonly EVENT_ONE = moments.guests;
  static readonly EVENT_TWO = moments.clock;
  static readonly EVENT_THREE = moments.burst;
  static readonly EVENT_FOUR = moments.crew;

  /** What happens at present; 0 until the director has shown what they bring. */
  state: number = 0;
  /** The film as the server made it, its script, and who plays. */
  film!: FilmResultInfo;
  script!: Row<'tb_juben'>;
  cast: number[] = [];

  private targets: number[] = [];
  /** Which attribute each counter shows, and what has landed in them. */
  private order: number[] = [];
  private total = noGains();
  private ticks = 0;
  private ended = false;

  private numbers!: FlyingNumbers;
  /** Where numbers can be read at the moment. */
  private read: (Point & { width: number; until: number })[] = [];
  private actors!: ShootingCast;
  private balls!: ShootingBalls;
  private bursts!: ShootingBursts;
  private guests!: ShootingGuests;

  override onOpen(): void {
    super.onOpen();
    this.initData();
    const { _app: app, view, scope } = this;
    for (const sound of SOUNDS) scope.holdSound(`sounds/${sound}.wav`);
    // Nothing of the town can be seen meanwhile, so that it need not be drawn.
    app.uiRoot.HUD.isShowMain = false;
    scope.add(() => (app.uiRoot.HUD.isShowMain = true));
    this.actors = new ShootingCast(this, app);
    // Nobody sees them yet: their pictures come while the director speaks.
    this.actors.enter();
    this.balls = new ShootingBalls(this, app);
    this.bursts = new ShootingBursts(this, app);
    this.guests = new ShootingGuests(this, app);
    this.numbers = view.addChild(new FlyingNumbers(app, scope, (attribute, value) => this.onArrtiChange(attribute, value)));
    scope.frame((elapsed) => this.updataTime(elapsed));
    scope.every(SECOND, () => this.updataPaiSheTime());
    scope.result(TARGETS_TOLD, (learned) => {
      app.filmMgr.openNlpj(learned, this.script.target, this.total);
      scope.after(SECOND, () => this.close());
    });
    moneyBar(app, scope, { dollars: view.txt_dollar, buyDollars: view.img_add });
    app.uiRoot.top.open(PageDef.FILM_ATTRI_ADD, undefined, {
      closed: () => {
        if (!this.isOpened) return;
        this.showEffStart();
        this.updataDirectorFly();
      },
    });
  }

  private initData(): void {
    const { filmMgr } = this._app;
    const { player } = this;
    const { view } = this;
    const id = player.GetCurFilmJuBenId();
    this.film = readRecord<FilmResultInfo>(player.GetFilmResultInfo())!;
    this.cast = readRecord<number[]>(player.GetFilmStarInfo()) ?? [];
    this.script = Template.getJubenTempById(id)!;
    this.jubenTarget(filmMgr.filmTarget(id));
    for (const part of [view.box_baofa, view.box_cast, view.box_guest, view.box_corner, view.box_super]) part.visible = false;
    const genre = player.GetCurFilmJuBenLike() as 1;
    view.image_back.skin = this.set;
    view.box_weather.addChild(createView(`component.FilmShotingWeather${genre}UI`));
    const look = filmMgr.isAcceptPve ? 2 : 1;
    view.image_reel.skin = `ui/paishe/tu_jdt${look}.png`;
    view.pro_time.skin = `ui/paishe/progress_${look}.png`;
    view.pro_time.value = 0;
  }

  // ---- The counters -------------------------------------------------------------------------------------------------------

  /** Gives the counters their attributes, those of the targets first. */
  private jubenTarget(targets: number[]): void {
    this.targets = targets;
    this.order = counterOrder(targets);
    this.view.image_target.visible = targets.length > 0;
    for (const [place, attribute] of this.order.entries()) {
      this.view[`image_attr${place as 0}`].skin = `${Path.ui}tongyong/item_${attribute}.png`;
      this.count(attribute);
    }
  }

  /** Writes what an attribute has, and what the script wants of it. Says whether that is reached. */
  private count(attribute: number): boolean {
    const wanted = this.targets.findIndex((type, place) => place % 2 === 0 && type === attribute);
    const has = Math.floor(this.total[attribute]);
    const label = this.counter('txt_attr', attribute);
    label.text = EnumToString.sampleNum3(has);
    if (wanted < 0) return false;
    const reached = has >= this.targets[wanted + 1];
    label.text += `/${EnumToString.sampleNum3(this.targets[wanted + 1])}`;
    label.color = reached ? REACHED : TeaStyle.COLOR_WHITE;
    return reached;
  }

  private counter<Name extends 'txt_attr' | 'box_attr' | 'image_attr'>(name: Name, attribute: number): FilmShotingUI[`${Name}0`] {
    return this.view[`${name}${this.order.indexOf(attribute) as 0}`];
  }

  /** A number has landed. */
  private onArrtiChange(attribute: number, value: number): void {
    if (this.ended) return;
    const before = this.count(attribute);
    this.total[attribute] += value;
    const reached = this.count(attribute);
    TweenBtnEff.BtnTween(this.counter('txt_attr', attribute));
    if (before || !reached) return;
    appear(this.scope, this.counter('image_attr', attribute), { from: 2.2, duration: 400 });
    this._app.playSound('sounds/target.wav');
  }

  /** Lets a number fly from a place of the view into the counter of its attribute. It leaps to the right first, and can be read there. */
  fly(kind: number, value: number, { x, y }: Point, attribute: number, landing: Point = LANDING): void {
    const digits = DIGIT * `${Math.floor(value)}`.length;
    const from = this.findRoom({ x: Math.min(x, FURTHEST - digits), y }, ROOM.width + digits);
    this.numbers.show(kind, value, from, this.counter('box_attr', attribute).toStage(landing, this.view), attribute);
  }

  /** Two numbers on one spot are none. */
  private findRoom({ x, y }: Point, width: number): Point {
    const { now } = this.scope.clock;
    this.read = this.read.filter(({ until }) => until > now);
    const isFree = (place: Point): boolean =>
      place.x > 30 && !this.read.some((other) => place.x < other.x + other.width && other.x < place.x + width && Math.abs(other.y - place.y) < ROOM.height);
    const place = LANES.map(([across, down]) => ({ x: x + across * width, y: y + down })).find(isFree) ?? { x, y };
    this.read.push({ ...place, width, until: now + READ });
    return place;
  }

  // ---- The shooting -------------------------------------------------------------------------------------------------------

  private updataDirectorFly(): void {
    for (const [attribute, value] of this.film.director_attr.entries()) {
      if (Math.floor(value) > 0) this.fly(FightxtDrawtor.FLY_DAOYAN, Math.floor(value), DIRECTOR[attribute], attribute);
    }
  }

  private showEffStart(): void {
    if (this.guests.any) this.guests.updataFriend();
    else this.starShowEff();
  }

  /** Lets everybody play, at first and again after somebody had the stage for themselves. */
  starShowEff(): void {
    const { ani1, ani2, box_cast } = this.view;
    if (!ani1.isPlaying) {
      for (const animation of [ani1, ani2]) animation.play({ loop: true });
      this._app.playSound('sounds/clap.wav');
    }
    this.state = FilmShotingPage.EVENT_TWO;
    box_cast.visible = true;
    this.actors.enter();
    this.scope.after(SECOND, this.checkSkill);
  }

  private readonly checkSkill = (): void => this.bursts.updataSkillInfo();

  private updataTime(elapsed: number): void {
    if (this.ended || !elapsed) return;
    if (this.state === FilmShotingPage.EVENT_ONE) this.guests.wait(elapsed);
    else if (this.state === FilmShotingPage.EVENT_THREE) this.bursts.updataBaoFa(elapsed);
    else if (this.state === FilmShotingPage.EVENT_TWO) {
      this.actors.act(elapsed);
      this.actors.nomalAttrShowEff(elapsed, (role) => this.balls.isOver(role));
      this.balls.smallBaoFaShowEff(elapsed);
      this.bursts.baoFaShowEff(elapsed);
      this.view.image_reel.angle = (this.view.image_reel.angle + 1) % 360;
    }
  }

  /** The clock stands still while anybody bursts. */
  private updataPaiSheTime(): void {
    if (this.state !== FilmShotingPage.EVENT_TWO || this.ended) return;
    this.ticks++;
    this.scope.tween(this.view.pro_time, { value: this.ticks / TICKS }, SECOND);
    if (this.ticks === TICKS) this.filmEnd();
  }

  /** Tells the server what was won by tapping: pairs of attribute and gain. */
  sendInfo(pairs: readonly number[]): void {
    const gains = noGains().flatMap((none, attribute) => [attribute, none]);
    for (const [attribute, gain] of pairsOf(pairs)) gains[2 * attribute + 1] = gain;
    this._app.network.call_filming_opt(0, JSON.stringify(gains));
  }

  // ---- The end ------------------------------------------------------------------------------------------------------------

  private filmEnd(): void {
    this.ended = true;
    this.numbers.drop();
    // What is tapped now comes too late.
    this.view.box_cast.noInput = true;
    this.total = addGains(this.film.total_attr, readGains(this._app.player?.GetFilmManualInfo()));
    for (const attribute of this.order) this.count(attribute);
    appear(this.scope, this.view.box_cut, { from: 2 });
    this._app.playSound('sounds/clap.wav');
    this.actors.cheer();

    const { guideMgr, uiRoot } = this._app;
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_41) guideMgr.addYinDao();
    if (guideMgr.yindao_id !== guideSteps.GUID_TYPE_20) {
      this.scope.after(ASK, () => this.askEnd());
      return this.scope.after(GIVE_UP, this.leave);
    }
    const ask = (): void => {
      this.askEnd();
      this.scope.after(GIVE_UP, this.leave);
    };
    guideMgr.updataTalkModel(guideSteps.GUID_TYPE_20, ask);
    // Nobody could dismiss a dialogue that can't be had.
    if (!uiRoot.top.isOpened(PageDef.NPC_TALK_BIG) && !uiRoot.top.isOpened(PageDef.NPC_TALK_SMALL)) ask();
  }

  /** Asks the server for the end. A break may swallow the question: then it is asked again. */
  private askEnd(): void {
    const { network, uiRoot } = this._app;
    const ask = (): void => {
      network.call_film_end();
      uiRoot.till.follow();
    };
    this.scope.on(uiRoot, RECONNECTED, ask);
    ask();
  }

  /** Goes without an answer, but not without a line: in the town the film would have to be shot anew. */
  private readonly leave = (): void => {
    if (this._app.uiRoot.till.isBusy) this.scope.after(SECOND, this.leave);
    else this.close();
  };
}
