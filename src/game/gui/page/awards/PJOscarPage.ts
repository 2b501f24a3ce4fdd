import { Tween, type Node } from '../../../../engine';
import type { component, PingJiang_ASKUI } from '../../../../ui';
import type { Scope } from '../../../../base/Scope';
import { L } from '../../../../utils/L';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { nextEvening } from '../../../data/career/careerRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { PJPresentMgr } from '../../../managers/PJPresentMgr';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { showPoster } from '../../component/scriptCard';
import { slideCells } from '../../component/slideIn';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { showNominee } from './nominees';
import { OscarWinnersRender, PERFORMERS, type CupWinner } from './winnerCells';
import type { TextId } from '../../../../ui/names';

const CUPS = 5;
/** The curtain closes, and opens. */
const CLOSING = 'mulian';
const OPENING = 'mulian2';
/** What one hears while everybody waits for the winner, and then. */
const ROLL = 'sounds/search.wav';
const CHEERS = ['sounds/applause.wav', 'sounds/fireworks.wav'];
/** Letters of a cup's name that fit under it. */
const SHORT = 4;
/** Cup for a director; the later ones are for films. */
const DIRECTOR = 2;
/** Words of the notice. */
const NAMED = 383;
const SOON = 384;
/** Milliseconds into a cup at which the curtain opens. */
const CURTAIN = 2500;
/** Milliseconds into a cup at which the cards of the nominees come. */
const CARDS = 3000;
/** Milliseconds from one card to the next. */
const CARD = 200;
/** Milliseconds after the cards until the drum rolls. */
const TENSION = 1500;
/** Milliseconds after the cards until the words over them go. */
const SILENCE = 3500;
/** Milliseconds after the cards until the winner's comes to the front. */
const TO_FRONT = 4500;
/** Milliseconds in which it comes, and the others leave. */
const MOVE = 400;
/** Where the winner's card goes, and the others to either side. */
const FRONT = { x: 333, y: 300 };
const AWAY = [-200, 870];
/** Where a star stands on their card. */
const FEET = { x: 75, y: 200 };

type Card = component.PingJiangT_StarUI | component.PingJiangT_DirUI | component.PingJiangT_FilmUI;

/** The award night: five cups, one after the other. Each can be skipped, and the player can go home at any moment. */
export class PJOscarPage extends Page<PingJiang_ASKUI> {
  protected override scene = 'PingJiang_ASKUI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _isTweenOpen = false;

  /** The cup on show. */
  private cup = 0;
  /** Owns the show of a cup: a skip ends it. */
  private act: PageScope | undefined;
  private curtain: AvatarUIShow | undefined;
  private readonly places = new Map<Node, { x: number; y: number }>();

  setData(cup: number): void {
    this.cup = cup;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards } = app;
    for (const sound of [ROLL, ...CHEERS]) scope.holdSound(sound);
    view.list_winner.makeCell = () => new OscarWinnersRender(app);
    view.box_effect.addChild(new AnimationFrame(EffectMgr.EFFECT_GOLD_MAN_1, true)).play(true);
    numbered(view, 'view_cup_').forEach((cup, place) => (cup.txt_name.text = awards.getOscarName(place).slice(0, SHORT)));
    view.tou.play();
    view.jiangbei.play();
    scope.click(view.btn_home, () => this.goHome());
    scope.click(view.btn_skip, () => this.skip());
    // When the next night begins, the cups of this one are given.
    scope.countDown(nextEvening(app.sync.serverTimeBys), (left) => void (left || this.close()));
    if (awards.pjOscarDatas) return this.showCup();
    scope.on(awards, PJPresentMgr.GET_OSCAR_DATA, () => void (this.act || this.showCup()));
    awards.queryOskInfo();
  }

  private goHome(): void {
    this._app.pjPresentMgr.leaveNight();
    this.close();
  }

  private nominees(cup: number): PrizeNominee[] {
    return readRecord<PrizeNominee[]>(this._app.pjPresentMgr.getOscarPrizeData(cup)) ?? [];
  }

  // ---- A cup --------------------------------------------------------------------------------------------------------------

  /** Goes on after a cup, however many ways lead there. */
  private after(cup: number): () => void {
    return () => {
      if (!this.isOpened || this.cup !== cup) return;
      this.cup++;
      this.showCup();
    };
  }

  private showCup(): void {
    const { view, cup, _app: app } = this;
    this.act?.end();
    const act = (this.act = this.scope.part());
    view.box_star.visible = view.box_dir.visible = view.box_film.visible = false;
    if (cup >= CUPS) return this.showWinners();
    numbered(view, 'view_cup_').forEach((one, place) => {
      one.img_cup.skin = `ui/pingjiang/tu_jiangbei4_${place < cup ? 3 : place === cup ? 2 : 1}.png`;
      one.img_light.visible = place <= cup;
    });
    const nominees = this.nominees(cup);
    // Nobody has shown a film for it.
    if (!nominees.length) return void act.after(CARD, this.after(cup));
    view.txt_cup.text = app.pjPresentMgr.getOscarName(cup);
    this.announce(NAMED);
    this.drawCurtain(CLOSING);
    act.after(CURTAIN, () => this.drawCurtain(OPENING));
    act.after(CARDS, () => this.showCards(act, nominees));
  }

  private announce(words: TextId): void {
    const { view } = this;
    view.box_notice.visible = true;
    view.txt_notice.text = L.GetLang(words);
    if (words === SOON) view.gongbu.play();
    else view.timing.play();
  }

  /** The curtain that moves takes the place of the one that hangs there, as soon as it can be seen. */
  private drawCurtain(figure: string): void {
    const before = this.curtain;
    this.curtain = this.view.addChildAt(new AvatarUIShow(this._app), 2);
    this.curtain.loadSkeleton(0, 360, 1160, { figure, scale: 0.9, poses: false, built: () => before?.destroy() });
  }

  private showCards(act: PageScope, nominees: readonly PrizeNominee[]): void {
    const { view, cup } = this;
    const [box, cards]: [Node, readonly Card[]] =
      cup < PERFORMERS
        ? [view.box_star, numbered(view, 'view_star_')]
        : cup === DIRECTOR
          ? [view.box_dir, numbered(view, 'view_dir_')]
          : [view.box_film, numbered(view, 'view_film_')];
    box.visible = true;
    cards.forEach((card, place) => {
      const one = nominees[place];
      if (!this.places.has(card)) this.places.set(card, { x: card.x, y: card.y });
      const { x, y } = this.places.get(card)!;
      Tween.stop(card);
      card.moveTo(x, y);
      card.visible = false;
      if (!one) return;
      this.fill(act, card, one);
      appear(act, card, { from: 0.5, duration: CARD, delay: CARD * (place + 1) });
    });
    const all = CARD * (cards.length + 1);
    const first = Math.max(
      0,
      nominees.findIndex(({ win }) => win),
    );
    act.after(all + TENSION, () => {
      this.announce(SOON);
      this._app.playSound(ROLL);
    });
    act.add(() => this._app.stopSound(ROLL));
    act.after(all + SILENCE, () => void (view.box_notice.visible = false));
    act.after(all + TO_FRONT, () => {
      box.addChild(cards[first]);
      cards.forEach((card, place) => void act.tween(card as Node, place === first ? FRONT : { x: AWAY[place % 2] }, MOVE));
    });
    act.after(all + TO_FRONT + MOVE, () => this.unveil(nominees[first]));
  }

  private fill(act: Scope, card: Card, one: PrizeNominee): void {
    const { _app: app } = this;
    showNominee(app, card, one);
    if ('img_poster' in card) {
      const script = Template.getJubenTempById(one.juben_id);
      card.txt_film.text = one.juben_name;
      if (script) showPoster(app, card.img_poster, card.txt_poster, { script, title: one.juben_name });
      showMarks(app, numbered(card, 'star'), script?.stars ?? 0);
    } else if ('image_ava' in card) {
      const car = Template.getSkinTempById(one.mount_use_skin ?? 0);
      card.txt_star.text = one.star_name ?? '';
      card.img_car.visible = !!car;
      if (car) card.img_car.skin = `${Path.ui}zuojia_che/${car.figure}.png`;
      showMarks(app, numbered(card, 'star'), Template.getStarTempById(one.star_id ?? 0)?.stars ?? 0);
      const star = card.image_ava.addChild(new AvatarUIShow(app));
      star.isPlaySount = false;
      star.loadSkeleton(one.star_id ?? 0, FEET.x, FEET.y, { scale: 0.42, poses: false });
      act.add(() => star.destroy());
    }
  }

  private unveil(winner: PrizeNominee): void {
    const { cup, _app: app } = this;
    app.stopSound(ROLL);
    app.uiRoot.general.open(PageDef.PJ_OSCAR_UNVEILED_PAGE, (page) => page.setData([cup, winner, this.after(cup)]));
  }

  /** Ends the show of a cup. Whoever has won it gets it at once, others a gift. */
  private skip(): void {
    const { cup, scope, view, act, player, _app: app } = this;
    const { pjPresentMgr: awards, uiRoot } = app;
    if (!act?.open || cup >= CUPS) return;
    const winner = this.nominees(cup).find(({ win }) => win);
    if (!winner) return;
    const isOwn = awards.isOwn(winner);
    scope.take(
      () => (isOwn ? awards.fastForward(cup, this.after(cup), winner) : awards.claimCup(cup, winner)),
      () => player.GetSeeAoSiKaAwardInfo() >= PJPresentMgr.OSCAR_TEMP_IDS[cup],
      () => {
        // Until then the show goes on: it leads to the next cup as well.
        act.end();
        if (this.isOpened) view.box_notice.visible = false;
        if (isOwn) return;
        uiRoot.top.moneyCommonEffect(Template.getConfigTempById(1).prize_reward, 0, { x: 590, y: 1216, edge: 'bottom' });
        this.after(cup)();
      },
    );
  }

  /** After the last cup all winners stand together. */
  private showWinners(): void {
    const { view, scope } = this;
    view.box_bottom.visible = false;
    view.box_notice.visible = view.box_winner.visible = true;
    view.txt_cup.text = '颁奖之夜';
    view.txt_notice.text = '恭喜所有获奖者';
    numbered(view, 'view_cup_').forEach((one) => (one.img_cup.skin = 'ui/pingjiang/tu_jiangbei4_3.png'));
    scope.on(view.zhi, 'complete', () => {
      view.list_winner.array = Array.from({ length: CUPS }, (_, cup) => ({ cup, winner: this.nominees(cup).find(({ win }) => win) })).filter(
        (one): one is CupWinner => !!one.winner,
      );
      slideCells(scope, view.list_winner);
    });
    view.zhi.play();
  }
}
