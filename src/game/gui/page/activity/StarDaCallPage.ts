/*
 * Presents two stars, lets them speak in random order and hands the chosen one to the wheel page.
 * onOpen builds both sides from one list whose place, 0 or 1, is also the index that choose passes
 * on. Below the second block the stars are shown without buttons, poses or speech, and a text is
 * shown instead. The field said keeps each side's last line, so that speak can avoid it.
 */
import type { MingXingZhuanFang_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { cheerStars } from '../../../data/activity/cheerRules';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { showPresenter } from '../../component/presenter';
import { slideIn } from '../../component/slideIn';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { cheerClock } from './cheerClock';
import { speak } from './speak';

const BLOCK_TOO_LOW = 461;
const FIRST_BLOCK = 2;
const NOT_YET = 460;
/** Tip: it is over. */
const OVER = 138;
/** What the stars say, joined by |. */
const LINES = [107, 111];
/**
 * A new line comes every 4000 ms and stays for 2000, so a bubble has gone before the next one
 * speaks.
 */
const [SPEAK, SPOKEN, POP] = [4000, 2000, 100];
const POSE = 1500;

/** Two stars ask the player to cheer for them. */
export class StarDaCallPage extends Page<MingXingZhuanFang_1UI> {
  protected override scene = 'MingXingZhuanFang_1UI' as const;
  protected override _isTweenOpen = false;

  private stars: readonly number[] = [];
  /** What each of the two said last. */
  private readonly said = ['', ''];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const player = this.player;
    const mayCheer = player.GetCurJieQu() >= FIRST_BLOCK;
    this.stars = cheerStars(player.GetCurJieQu(), player.GetSex());
    view.lb_tishi.text = mayCheer ? '' : L.GetLang(NOT_YET);
    cheerClock(app, scope, view.lb_countDown);
    const sides = [
      { place: view.img_star_1, name: view.lb_starName_1, pips: numbered(view, 'img_star_1_'), button: view.btn_call_1, bubble: view.box_tip1 },
      { place: view.img_star_2, name: view.lb_starName_2, pips: numbered(view, 'img_star_2_'), button: view.btn_call_2, bubble: view.box_tip2 },
    ];
    sides.forEach(({ place, name, pips, button, bubble }, side) => {
      const star = Template.getStarTempById(this.stars[side])!;
      name.text = star.name;
      showMarks(app, pips, star.stars);
      // Hidden before the return below, so that a player who may not cheer yet doesn't see them.
      button.visible = bubble.visible = false;
      const figure = showPresenter(app, place, star.id, 1.15);
      scope.click(button, () => this.choose(side));
      if (!mayCheer) return;
      appear(scope, button, { delay: 600, duration: 200 });
      // The second star poses 1500 ms after the first; there may be no figure to pose.
      scope.after(side * POSE, () => figure && (figure.action = 'cheer'));
    });
    slideIn(scope, [view.panel_star1], { from: -435, to: 0, duration: 200 });
    slideIn(scope, [view.panel_star2], { from: 795, to: 360, duration: 200 });
    // The names wait 200 ms, the time the panels need to arrive.
    slideIn(scope, [view.box_xingji_1, view.box_starName_1], { from: -360, delay: 200, duration: 200 });
    slideIn(scope, [view.box_xingji_2, view.box_starName_2], { from: 720, to: 360, delay: 200, duration: 200 });
    if (!mayCheer) return;
    scope.after(800, () => this.speak());
    scope.every(SPEAK, () => this.speak());
  }

  /** One of the two says something else than before. */
  private speak(): void {
    const { scope, view, said } = this;
    const side = Math.random() < 0.5 ? 0 : 1;
    const lines = (Template.getPhb_goodTempById(LINES[side])?.word ?? '').split('|');
    // The last line is left out when there is a choice; a single line has to repeat, as an empty
    // list would leave nothing to draw from.
    const others = lines.length > 1 ? lines.filter((line) => line !== said[side]) : lines;
    const [bubble, label] = side ? [view.box_tip2, view.lb_tip2] : [view.box_tip1, view.lb_tip1];
    said[side] = label.text = MathU.oneOf(others);
    speak(scope, bubble, SPOKEN, { duration: POP, ease: 'sineOut' });
  }

  private choose(index: number): void {
    const { _app: app, stars } = this;
    const player = this.player;
    // The second of the end counts as over already. A low block gets its own tip in that case.
    if (player.GetCallEndTime() <= app.sync.serverTimeBys) {
      if (player.GetCurJieQu() < FIRST_BLOCK) app.uiRoot.topUnder.showTip(L.GetLang(BLOCK_TOO_LOW));
      else app.uiRoot.topUnder.showTipById(OVER);
      return;
    }
    // Both stars go along, not just the chosen one, so the next page can swap between them.
    app.uiRoot.general.open(PageDef.STAR_ZHUANPAN_PAGE, (page) => page.setData({ sixingID: stars[0], wuxingID: stars[1], index }));
    this.close();
  }
}
