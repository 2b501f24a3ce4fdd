/*
 * Shows how many films count toward a present and offers the button that fits: one leads to
 * filming, the other claims. showState makes that choice on opening and again on a new day. The
 * claim is answered through the award bit, whose change closes the page and shows the reward.
 */
import { Tween } from '../../../../engine';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { Template } from '../../../data/Template';
import { BIT_LINGQU_3_FILM } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';

/** The kind of welfare. */
const KIND = 3;
/** The films that it asks for. */
const FILMS = 3;
/** The word before their number. */
const SHOT = 286;
const STEP = 200;
const PAUSE = 300;
const CLOSABLE = 1200;

/** A present for three films, from the player's second day on. */
export class HaoLiDailyPage extends Page<activity.MianFeiHaoLiUI> {
  protected override scene = 'activity.MianFeiHaoLiUI' as const;
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { network, uiRoot, filmMgr } = app;
    const reward = Template.getMfhlTempById(1)?.reward;
    new RewardRow(app, numbered(view, 'img_prize_')).show(reward);
    this.showState();
    scope.newDay(() => this.showState());
    scope.click(view.btn_buy, () => {
      this.close();
      filmMgr.shoot();
    });
    scope.click(view.btn_Receive, () => scope.take(() => network.call_fuli_lingqu(KIND, 0)));
    scope.mark(BIT_LINGQU_3_FILM, () => {
      this.close();
      uiRoot.topUnder.showReward(reward);
    });
    const ways = [
      [view.box_banner, { y: -600 }],
      [view.box_guanzhu, { x: -610 }],
      [view.box_row, { x: -720 }],
      [view.box_btn, { x: -470 }],
    ] as const;
    // Each part starts as the one before it arrives, at 300, 500, 700 and 900 milliseconds. The
    // last arrives at 1100, so the close button, due at 1200, appears after all of them.
    ways.forEach(([part, from], place) => Tween.from(part, from, STEP, { delay: PAUSE + STEP * place, ease: 'sineOut', scope }));
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }

  private showState(): void {
    const { view, player, _app: app } = this;
    const films = player.GetFilmThreeCount();
    // On the day of registration both buttons stay hidden, however many films there are.
    const isFirstDay = Sync.IsSameday(app.sync.serverTimeBys, player.GetRegTime());
    view.lab_open.visible = isFirstDay;
    view.lab_count.visible = !isFirstDay;
    // The cap is for display only: five films read 3/3.
    view.lab_count.text = `${L.GetLang(SHOT)}${Math.min(films, FILMS)}/${FILMS}`;
    view.btn_buy.visible = !isFirstDay && films < FILMS;
    view.btn_Receive.visible = !isFirstDay && films >= FILMS;
  }
}
