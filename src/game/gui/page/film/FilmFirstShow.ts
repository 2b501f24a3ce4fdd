import type { PaiShe_SYPFUI } from '../../../../ui';
import { Random } from '../../../../utils/Random';
import { EnumToString } from '../../../data/EnumToString';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { PageDef } from '../../PageDef';
import { showFilmCinemas } from './filmCinemas';
import { finishedFilm, type FinishedFilm } from './finishedFilm';

/** Milliseconds until the number runs. */
const PAUSE = 200;
/** Milliseconds between its steps. */
const STEP = 50;
/** Milliseconds until a tap counts. */
const CLOSABLE = 500;
/** How many come at once, by how many are still to come. */
const STEPS = [
  [100, 80, 98],
  [80, 30, 80],
  [5, 5, 29],
  [0, 1, 1],
];
const FAST = 500;

/** Where the screen stands with the cinemas below it, and without them. */
const HIGH = 203;
const MIDDLE = 300;
/** Where the two boxes come from. */
const OUTSIDE = -720;
/** Milliseconds in which each slides in. */
const SLIDE = 300;
/** Milliseconds until the first one does. */
const FIRST = 100;

/** Where the cast stands on the carpet, by how many there are; whoever stands nearest comes last. */
// prettier-ignore
const CAST: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [],
  [[360, 1130]],
  [[290, 1120], [430, 1120]],
  [[258, 1090], [462, 1090], [360, 1130]],
  [[300, 1080], [420, 1080], [218, 1126], [502, 1126]],
  [[296, 1076], [424, 1076], [206, 1110], [514, 1110], [360, 1136]],
];
const SCALE = 0.6;
/** Milliseconds from one of them to the next. */
const ENTER = 220;
/** Class of takings from which on the cast jumps for joy and fans throw things. */
const GOOD = 2;
/** So many things fly for each class above the first. */
const CHEERS = 2;
/** So many things the scene has. */
const JOYS = 10;

/** The first night: the cast comes, its takings run up, and the cinemas introduce themselves. */
export class FilmFirstShow extends Page<PaiShe_SYPFUI> {
  protected override scene = 'PaiShe_SYPFUI' as const;
  protected override _asset = [atlas('paishe')];

  private target = 0;
  private shown = 0;
  /** The cinemas have come in. */
  private complete = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const film = finishedFilm(app);
    this.target = film?.result.first_box_office ?? 0;
    if (film) this.welcome(film);
    view.txt_num0.text = view.txt_num1.text = '';
    view.btn_close1.visible = view.txt_close.visible = view.box_yx0.visible = view.box_yx1.visible = false;
    const light = Object.assign(new AnimationFrame(EffectMgr.EFFECT_SOUYING), { y: -352, scaleX: 2, scaleY: 2, blendMode: 'add' });
    view.box_suoying.addChildAt(light, 1);
    this.showCinemas();
    scope.after(PAUSE, () => {
      light.play(true);
      scope.every(STEP, this.count);
    });
    scope.after(CLOSABLE, () => (view.btn_close1.visible = view.txt_close.visible = true));
    scope.tap(view.btn_close1, () => (this.shown === this.target ? this.close() : this.show(this.target)));
    scope.add(() => void app.uiRoot.general.open(PageDef.FILM_AUDIENCERATING_PAGE));
  }

  /** Everybody waits for the cast, and is as loud as the film deserves. */
  private welcome({ cast, result: { type } }: FinishedFilm): void {
    const { scope, view, _app: app } = this;
    const places = CAST[Math.min(cast.length, CAST.length - 1)];
    // The leading role stands before the others.
    for (const [turn, [x, y]] of places.entries()) {
      const star = view.box_cast.addChild(new AvatarUIShow(app));
      star.isPlaySount = false;
      star.loadSkeleton(cast[places.length - 1 - turn], 0, 0, { scale: SCALE, poses: false, action: type >= GOOD ? AvatarUIShow.CHEER : AvatarUIShow.STAND });
      star.moveTo(x, y);
      appear(scope, star, { delay: PAUSE + ENTER * turn });
    }
    for (let joy = 0; joy < JOYS; joy++) view[`image_joy${joy as 0}`].visible = joy < CHEERS * (type - 1);
    if (type < GOOD) return;
    view.cheering.play({ loop: true });
    app.playSound('sounds/applause.wav');
  }

  private readonly count = (): void => {
    this._app.playSound('sounds/tick.wav');
    const left = this.target - this.shown;
    const step = STEPS.find(([more]) => left > more);
    if (!step) this.show(this.target);
    else this.show(this.shown + (left > FAST ? Math.floor(left / 2) : Random.randInt(step[1], step[2])));
  };

  private show(takings: number): void {
    const { view, scope } = this;
    this.shown = takings;
    view.txt_num0.text = view.txt_num1.text = EnumToString.sampleNum(takings);
    if (takings !== this.target || this.complete) return;
    this.complete = true;
    scope.clear(this.count);
    this._app.playSound('sounds/coin.wav');
    this.bringCinemas();
  }

  private showCinemas(): void {
    const { view, _app: app } = this;
    const block = Template.getJiequTempById(this.player.GetCurJieQu());
    const open = app.guideMgr.isSysOpen(systems.SYS_OPEN_FILM) && block !== null;
    view.box_suoying.y = open ? HIGH : MIDDLE;
    view.box_yx.visible = open;
    showFilmCinemas(app, view);
  }

  private bringCinemas(): void {
    const { view, scope } = this;
    if (!view.box_yx.visible) return;
    numbered(view, 'box_yx').forEach((box, place) => {
      box.visible = true;
      box.x = OUTSIDE;
      scope.tween(box, { x: 0 }, SLIDE, { ease: 'sineOut', delay: FIRST + SLIDE * place });
    });
  }
}
