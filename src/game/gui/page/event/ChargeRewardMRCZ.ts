/*
 * Runs a row of chests, one for each day, which are earned by recharging enough on that day. Day
 * indices in this class start at zero, while today, the table and the requests count from one. The
 * state of a chest is worked out from the player's data each time it is needed, and show redraws
 * everything when that data changes, on a new day and after a reconnect. A tap claims a chest that
 * is ready and otherwise shows what is in it.
 */
import type { activity } from '../../../../ui';
import { DAILY_BOX_OPENED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { dailyBox, DIAMONDS, eventDay, EVENT_DAYS } from '../../../data/event/eventRules';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_C_X_DAILY_RECHARGE, PLAYERDATA_INT_C_X_DAILY_RECHARGE_REWARD } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { ChestTip } from '../../component/ChestTip';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { showChest, type ChestState } from '../../component/showChest';
import { PageDef } from '../../PageDef';
import { EventTab } from './EventTab';
import { Path } from '../../../PathConst';

const DAY = 714;
/** The words for one to seven. */
const NUMBERS = [25, 26, 27, 28, 29, 30, 31] as const;

/** A box for each day of the event on which enough was recharged. */
export class ChargeRewardMRCZ extends EventTab<activity.ChongXiaoHaoLi_MRCZUI> {
  private tip!: ChestTip;
  private rewards: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, uiRoot } = app;
    // Made once and kept, as open can run again on the same view; the tip below is made anew
    // because it belongs to the scope.
    this.rewards ??= new RewardRow(app, numbered(view, 'img_reward'));
    this.tip = new ChestTip(app, scope, {
      box: view.box_rewardtip,
      paper: view.img_rewardtip_bg0,
      places: numbered(view, 'img_rewardtip'),
      catcher: view.box_text,
    });
    addSpark(scope, view.prg_bar);
    numbered(view, 'lb_danNum').forEach((label, day) => (label.text = L.GetLang(DAY, L.GetLang(NUMBERS[day]))));
    numbered(view, 'view_sevenReward').forEach((chest, day) => {
      // Each chest has a part of the scope to itself, and its claim goes through that part.
      const own = scope.part();
      own.tap(chest, () => this.touch(day, chest.x, own));
    });
    scope.click(view.btn_tocost, () => void (this.runs() && uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE, (page) => page.setData(true))));
    // One slot moves with the recharging and the other with the claims, and either can change a
    // chest.
    scope.slots(player, PLAYERDATA_INT_C_X_DAILY_RECHARGE, PLAYERDATA_INT_C_X_DAILY_RECHARGE_REWARD, () => this.show());
    scope.result(DAILY_BOX_OPENED, (got) => uiRoot.topUnder.showReward(got));
    scope.newDay(
      () => this.show(),
      () => this.today,
    );
    this.showTimeLeft(view.lb_time_title);
    this.show();
  }

  override onReconnect(): void {
    this.show();
  }

  private get today(): number {
    // Held between 1 and EVENT_DAYS, because today - 1 picks a chest and a table row, which have
    // to exist even if the clock lies outside the event.
    return Math.max(1, Math.min(eventDay(this.page.endTime, this._app.sync.serverTimeBys), EVENT_DAYS));
  }

  private rowOf(day: number): Row<'tb_mrcz'> {
    return Template.getMrczTempById(day + 1)!;
  }

  private stateOf(day: number): ChestState {
    // The words change meaning on the way: a box that is open can still be earned, so its chest
    // looks locked, while a taken box is shown as an open chest.
    const states = { open: 'locked', ready: 'ready', taken: 'open' } as const;
    return states[dailyBox(this.player, day + 1)];
  }

  private touch(day: number, x: number, chest: PageScope): void {
    // A chest's x is relative to its tab, so the x of box_tab is added to place the tip.
    if (this.stateOf(day) !== 'ready') this.tip.show(this.rowOf(day).reward, x + this.page.view.box_tab.x);
    else if (this.runs()) chest.take(() => this._app.network.call_cx_mrcz(day + 1));
  }

  private show(): void {
    const { _view: view } = this;
    const { today } = this;
    numbered(view, 'view_sevenReward').forEach((chest, day) => {
      const state = this.stateOf(day);
      chest.img_box.skin = `${Path.ui}chongxiaohaoli/item_bx${{ locked: 1, ready: 2, open: 3 }[state]}.png`;
      showChest(chest, state);
      // Whoever has missed a day can't make up for it.
      if (state === 'locked') chest.img_box.grey = day < today - 1;
    });
    const chest = numbered(view, 'view_sevenReward')[today - 1];
    // Day 1 gives 0 and the last day gives 1, so the bar measures the steps between the chests and
    // not the days.
    view.prg_bar.value = (today - 1) / (EVENT_DAYS - 1);
    view.img_jiantou.x = chest.x;
    const { need_money, reward, tips } = this.rowOf(today - 1);
    const state = this.stateOf(today - 1);
    view.lb_aim.text = StringU.substitute(tips, DIAMONDS * need_money);
    // Both amounts are turned into diamonds by the same factor. Once enough is recharged the line
    // is emptied.
    view.lb_jindu.text = state === 'locked' ? `${DIAMONDS * this.player.GetCXDailyRecharge()}/${DIAMONDS * need_money}` : '';
    view.btn_tocost.visible = state === 'locked';
    // Note the two names that differ only in a capital: img_done is for a chest that waits to be
    // claimed, and img_Done for one that was claimed.
    view.img_done.visible = state === 'ready';
    view.img_Done.visible = state === 'open';
    this.rewards!.show(reward);
  }
}
