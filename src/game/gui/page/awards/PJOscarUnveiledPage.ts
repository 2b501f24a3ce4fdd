/*
 * Puts the winner of one cup on show during the award night and settles that cup. PJOscarPage
 * hands over the cup's index, the winner and a callback that moves the night on. The winner can
 * receive the reward, with or without telling friends; others applaud. Both ways send claimCup,
 * but the page does not go on from the click: it waits until the player's stored progress reaches
 * this cup, then shows what was gained, passes the callback on and closes.
 */
import { SHARE_SUBTYPE_OSCAR_AWARD } from '../../../../platform/shares';
import type { PingJiang_ASK2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { nextEvening } from '../../../data/career/careerRules';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { PJPresentMgr } from '../../../managers/PJPresentMgr';
import { PLAYERDATA_INT_BYTE6 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { Barrage } from '../../component/Barrage';
import { SHARED } from '../../component/boast';
import { tellFriends } from '../../component/earn';
import { directorFigure } from '../../component/directorFigure';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { showVip } from '../../component/playerRow';
import { showPresenter } from '../../component/presenter';
import { rewardsOf } from '../../component/rewards';
import { posterOf, showPoster } from '../../component/scriptCard';
import { slideIn } from '../../component/slideIn';
import { showMarks } from '../../component/starHead';
import { nameOf, nomineeTitle } from './nominees';
import { PERFORMERS } from './winnerCells';

const DIRECTOR = 2;
/** Row of what the audience shouts. */
const SHOUTS = 119;
const BY = 386;
const TAKINGS = 455;
/** Pictures with the name of each cup. */
const BADGES = [1, 2, 4, 3, 5];
/** Milliseconds for which the applause lasts: until then nobody can applaud again. */
const APPLAUSE = 4000;
/** Where a single reward stands. */
const ALONE = 317;

/** Who has won a cup of the night, in the light. */
export class PJOscarUnveiledPage extends Page<PingJiang_ASK2UI> {
  protected override scene = 'PingJiang_ASK2UI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _blackSpriteAlpha = 0.9;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private cup = 0;
  private winner!: PrizeNominee;
  /**
   * Comes from PJOscarPage.after, which does nothing once its page is closed or has moved to
   * another cup, so a second call has no effect.
   */
  private next!: () => void;

  /**
   * Must run before onOpen, which reads all three fields without checking them.
   */
  setData([cup, winner, next]: [number, PrizeNominee, () => void]): void {
    Object.assign(this, { cup, winner, next });
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, cup, winner, _app: app } = this;
    const { pjPresentMgr: awards, player, uiRoot, sync } = app;
    const own = awards.isOwn(winner);
    const reward = own ? awards.cupReward(cup) : Template.getConfigTempById(1).prize_reward;
    this.showWinner();
    this.showRewards(own, reward);
    // The wording depends on who is looking, the number on the cup: BADGES[2] is 4, so for cup 2
    // the winner sees tu_gxzh4.png and others tu_ypdz4.png.
    view.img_badge.skin = `${Path.ui}pingjiang/tu_${own ? 'gxzh' : 'ypdz'}${BADGES[cup]}.png`;
    appear(scope, view.img_badge, { duration: 1000, delay: 800, ease: 'elasticInOut' });
    // Where sharing is not offered, the box is both hidden and unticked, so btn_receive claims
    // directly.
    view.box_share.visible = view.btn_check.selected = app.havaShareApi && (app.isDebug || app.passExamine);
    scope.pick(view.box_share, () => (view.btn_check.selected = !view.btn_check.selected));
    const fireworks = view.addChild(new LiHuaEffect());
    scope.after(400, () => {
      new Barrage(view.box_barrage, (Template.getPhb_goodTempById(SHOUTS)?.word ?? '').split('|')).start(scope);
      fireworks.Play();
      app.playSound('sounds/applause.wav');
    });
    view.ani1.play();
    // The claim is made in here because btn_receive makes none itself while the box is ticked.
    const told = (): void => {
      awards.claimCup(cup, winner);
      app.network.call_share_award(SHARE_SUBTYPE_OSCAR_AWARD);
      uiRoot.topUnder.showTipById(SHARED);
    };
    scope.click(view.btn_receive, () => {
      if (view.btn_check.selected) tellFriends(app, SHARE_SUBTYPE_OSCAR_AWARD, told);
      else scope.take(() => awards.claimCup(cup, winner));
    });
    scope.click(view.btn_zhuhe, () => scope.accepts(APPLAUSE) && this.applaud());
    // Closes when no time is left before the next evening, without calling next. PJOscarPage
    // counts to the same moment and closes itself too.
    scope.countDown(nextEvening(sync.serverTimeBys), (left) => void (left || this.close()));
    // At least, not equal: progress that has already passed this cup's id counts as well.
    const isSeen = (): boolean => this.player.GetSeeAoSiKaAwardInfo() >= PJPresentMgr.OSCAR_TEMP_IDS[cup];
    // The three ways to claim meet here: shared, received or applauded. No reward is shown and the
    // night does not move on before the player's data confirms the cup.
    scope.until(player, PLAYERDATA_INT_BYTE6, isSeen, () => {
      const { next } = this;
      // For the winner next is handed over, not called, so the following cup waits until the
      // reward window is closed. After applause it runs at once.
      if (own) uiRoot.topUnder.showReward(reward, { closed: next });
      else {
        uiRoot.top.moneyCommonEffect(reward, 0, { x: 350, y: 1100 });
        next();
      }
      this.close();
    });
  }

  /**
   * The claim waits until the paper has finished falling, because a confirmed claim closes the
   * page and would cut the animation short.
   */
  private applaud(): void {
    const { view, cup, winner, scope, _app: app } = this;
    const paper = view.addChild(new AnimationFrame(EffectMgr.EFFECT_SAHUA));
    app.playSound('sounds/applause.wav');
    scope.on(paper, 'complete', () => {
      paper.destroy();
      scope.take(() => app.pjPresentMgr.claimCup(cup, winner));
    });
    paper.play();
  }

  private showWinner(): void {
    const { view, scope, cup, winner, _app: app } = this;
    const script = Template.getJubenTempById(winner.juben_id);
    const [head, title, director] = [headOf(winner), nomineeTitle(winner), L.GetLang(BY) + nameOf(winner)];
    const boxes = [
      [view.box_star, view.box_star_info],
      [view.box_dir, view.box_dir_info],
      [view.box_film, view.box_film_info],
    ];
    // Index into boxes: 0 for performers, 1 for the director, 2 for films. showCards in
    // PJOscarPage splits the cups by the same tests, so the two must change together.
    const kind = cup < PERFORMERS ? 0 : cup === DIRECTOR ? 1 : 2;
    boxes.forEach((pair, place) => pair.forEach((box) => (box.visible = place === kind)));
    view.img_light_0.visible = view.img_light_1.visible = kind < 2;
    slideIn(scope, [boxes[kind][1]], { from: -720, delay: 400 });
    if (kind === 0) {
      const star = view.image_star_ava.addChild(new AvatarUIShow(app));
      // Placed at the middle of the bottom edge of its box.
      star.loadSkeleton(winner.star_id ?? 0, view.image_star_ava.width / 2, view.image_star_ava.height, { scale: 0.95, action: AvatarUIShow.CHEER });
      // A missing level reads LV.0. A missing or empty name falls back to that of star 1, whose
      // row must therefore exist.
      view.txt_star_name.text = `LV.${winner.star_lv || 0} ${winner.star_name || Template.getStarTempById(1)!.name}`;
      view.txt_star_film.text = title;
      view.txt_star_dir.text = `${L.GetLang(BY)}\n${nameOf(winner)}`;
      showPlayerHead(view.img_star_head, head);
      showMarks(app, numbered(view, 'star'), Template.getStarTempById(winner.star_id ?? 0)?.stars ?? 0);
      appear(scope, view.image_star_ava, { duration: 400, ease: 'elasticInOut' });
    } else if (kind === 1) {
      view.txt_dir_name.text = `LV.${winner.lv} ${nameOf(winner)}`;
      view.txt_dir_film.text = L.GetLang(171) + EnumToString.getLimitStr(winner.juben_name, 16) + L.GetLang(172);
      view.txt_dir_ticket.text = L.GetLang(TAKINGS) + EnumToString.sampleNum(winner.ticket);
      showPlayerHead(view.img_dir_head, head);
      showPresenter(app, view.image_dir_ava, directorFigure(winner), 0.95, AvatarUIShow.CHEER);
      showVip(view.box_vip, view.clip_vip, winner.vip, view.txt_dir_name);
      if (script) view.img_dir_poster.skin = posterOf(app, script);
      appear(scope, view.box_dir_ava, { duration: 400, ease: 'elasticInOut' });
    } else {
      view.txt_film_name.text = title;
      view.txt_film_dir.text = director;
      showPlayerHead(view.img_film_head, head);
      if (script) showPoster(app, view.img_film_poster, view.txt_film_poster, { script, title: winner.juben_name });
      showMarks(app, numbered(view, 'star_f'), script?.stars ?? 0);
      appear(scope, view.box_film_ava, { duration: 400, ease: 'elasticInOut' });
    }
  }

  /** What the winner gets, or what applause brings. */
  private showRewards(own: boolean, pairs: readonly number[]): void {
    const { view, scope } = this;
    const [gifts, button] = own ? [view.box_award, view.box_receive] : [view.box_award_zhuhe, view.box_zhuhe];
    for (const box of [view.box_award, view.box_award_zhuhe, view.box_receive, view.box_zhuhe]) box.visible = box === gifts || box === button;
    // Each reward kept here needs its own entry in places: there are two for the winner, one for
    // applause.
    const rewards = rewardsOf(pairs).slice(0, 2);
    const places = own
      ? ([
          [view.img_award_0, view.txt_award_0],
          [view.img_award_1, view.txt_award_1],
        ] as const)
      : ([[view.img_zhuhe, view.txt_zhuhe]] as const);
    rewards.forEach(({ id, num }, place) => {
      const [icon, count] = places[place];
      icon.skin = `${Path.icon}${Template.getItemTempById(id)?.icon}.png`;
      count.text = `x${num}`;
    });
    view.box_award_1.visible = rewards.length > 1;
    if (rewards.length < 2) view.box_award_0.x = ALONE;
    slideIn(scope, [gifts], { from: -720, delay: 650 });
    // The button starts 250 ms after the gifts, at 900 against 650.
    appear(scope, button, { duration: 400, delay: 900, ease: 'elasticInOut' });
  }
}
