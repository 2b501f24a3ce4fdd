/*
 * Shows the season's reward list and brings the unlock button, the bought mark and the end date in
 * after it. open hides those parts, fills the list and slides it in; reveal follows 600 ms later,
 * and until then fill touches the list alone. After that fill compares the new state with the
 * fields isBought and end, to tell an unlocking or another season from a plain refresh.
 */
import { Tween, type Node } from '../../../../engine';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { BIT_IS_BUY_KOUBEI, PLAYERDATA_INT_BYTE13, PLAYERDATA_INT_KOU_BEI_BASE_FLAG, PLAYERDATA_INT_KOU_BEI_START_TIME } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { kouBenRewardRender } from './kouBenRewardRender';

const END = 721;
const UNLOCK = 914;
/** Tip: no season runs. */
const NO_SEASON = 272;
/** Where the trail ends that follows an unlocking. */
const ADVANCED = { x: 449, y: 238, edge: 'top' } as const;
const ARRIVAL = 600;
const BUBBLE = 1500;

/** What the levels of the season bring: one row for everybody, another for who has unlocked it. */
export class KouBeiReward extends TabBox<activity.KouBeiUI> {
  /** The button and the date have come in. */
  private isRevealed = false;
  /** The player sees that the advanced rewards are unlocked. */
  private isBought = false;
  /** When the season ends that shows. */
  private end = 0;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const player = this.player;
    // Reset at each opening, since fields outlive a closing; otherwise fill would show the parts
    // before reveal brings them in.
    this.isRevealed = false;
    view.box_reward.visible = true;
    scope.add(() => (view.box_reward.visible = false));
    for (const part of [view.btn_unlock, view.img_bought, view.box_bubble, view.lb_endReward]) part.visible = false;
    view.btn_unlock.label = L.GetLang(UNLOCK);
    scope.click(view.btn_unlock, () => this.unlock());
    view.list_reward.makeCell = () => new kouBenRewardRender(app);
    scope.mark(BIT_IS_BUY_KOUBEI, () => this.fill());
    scope.slot(player, PLAYERDATA_INT_BYTE13, () => this.fill());
    scope.slots(player, PLAYERDATA_INT_KOU_BEI_BASE_FLAG, PLAYERDATA_INT_KOU_BEI_START_TIME - 1, () => this.fill());
    this.fill();
    softEdges(scope, view.list_reward);
    // The list takes no input while it slides and scrolls; reveal gives it back once the scroll
    // has arrived.
    view.list_reward.noInput = true;
    slideCells(scope, view.list_reward);
    scope.after(ARRIVAL, () => this.reveal());
  }

  override onReconnect(): void {
    this.fill();
  }

  private fill(): void {
    const { _view: view, _app: app } = this;
    view.list_reward.array = app.activityMgr.getRewardData();
    if (!this.isRevealed) return;
    // The old values have to be taken before showState overwrites both fields.
    const { isBought: wasBought, end } = this;
    this.showState();
    if (end !== this.end) this.scrollToNext();
    // Plays just on the change from locked to unlocked. reveal calls showState itself, so a player
    // who had unlocked it earlier has isBought set by then and sees no trail.
    if (!wasBought && this.isBought) app.uiRoot.top.moneyCommonEffect([0, 5], CommonShowEff.TYPE_GET_MONEY2, view.btn_unlock, { to: ADVANCED, duration: 1000 });
  }

  /** Whether the advanced rewards are unlocked, and until when. */
  private showState(): void {
    const { _view: view, player } = this;
    const end = (this.end = player.GetKouBeiEndTime());
    this.isBought = player.GetPlayerBit(BIT_IS_BUY_KOUBEI);
    view.lb_endReward.visible = end > 0;
    // end is the first second after the season, as unlock refuses from there on; one second less
    // names the last day when the season ends at midnight.
    view.lb_endReward.text = L.GetLang(END, Sync.getTimeStr7(end - 1));
    view.btn_unlock.visible = !this.isBought;
    view.img_bought.visible = this.isBought;
    if (this.isBought) view.box_bubble.visible = false;
  }

  private reveal(): void {
    const { scope, _view: view } = this;
    const grow = (part: Node, duration = 300): void => void Tween.from(part, { scaleX: 0, scaleY: 0 }, duration, { ease: 'backOut', scope });
    this.isRevealed = true;
    this.showState();
    for (const part of [view.lb_endReward, view.img_bought, view.btn_unlock]) grow(part);
    if (!this.isBought) {
      view.box_bubble.visible = true;
      grow(view.box_bubble, 200);
      scope.after(BUBBLE, () => (view.box_bubble.visible = false));
    }
    this.scrollToNext(() => (view.list_reward.noInput = false));
  }

  /** Goes to the level whose rewards come next. */
  private scrollToNext(arrived?: () => void): void {
    // A negative index becomes 0, the first row.
    this._view.list_reward.scrollToIndex(Math.max(0, this._app.activityMgr.getIndexByKouBeiReward()), 500, arrived);
  }

  private unlock(): void {
    const { sync, uiRoot } = this._app;
    const { player } = this;
    const now = sync.serverTimeBys;
    // Both bounds are outside: a tap in the very second of the start is refused, and so is one in
    // the second of the end.
    if (now <= player.GetKouBeiStartTime() || now >= player.GetKouBeiEndTime()) return uiRoot.topUnder.showTipById(NO_SEASON);
    if (!player.GetPlayerBit(BIT_IS_BUY_KOUBEI)) uiRoot.general.open(PageDef.KOUBEI_TIPS_PAGE);
  }
}
