/*
 * Offers the login gift first and then the gifts of the daily windows, and keeps itself up to date
 * while it is open. update decides what is on offer and stores it in gift, which the button sends;
 * choose does the same with a slide-in. chooseWindow starts a countdown to the next opening or
 * closing, which moves the bar as it runs and calls choose at its end. A change of the flags slot
 * leads back to choose as well.
 */
import { Tween } from '../../../../engine';
import type { WoYaoZuanShiUI } from '../../../../ui';
import { FREE_DIAMONDS } from '../../../../hanlder/results';
import { Sync } from '../../../../utils/Sync';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { PLAYERDATA_INT_WYZS_FLAGS } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { slideIn } from '../../component/slideIn';
import { CommonShowEff } from '../common/CommonShowEff';

const LOGIN_GIFT = 1;
/** Where the three windows of the day stand on the bar. */
const MARKS = [0.09, 0.53, 0.98];
const HOUR = 3600;
const CLOSABLE = 800;
const MIDDLE = { x: 360, y: 640 };
const hours = (from: number, to: number): string => `领取时间:${from}:00 - ${to}:00`;
const opens = (hour: number): string => `${hour}:00 后开始派发`;

/** Diamonds for being there: one gift for the login, then one in each of three windows of the day. */
export class WoYaoZuanShiPage extends Page<WoYaoZuanShiUI> {
  protected override scene = 'WoYaoZuanShiUI' as const;
  protected override _asset = [atlas('woyaozuanshi')];

  /** What the button would take; 0 for nothing. */
  private gift = 0;
  private stopClock: (() => void) | undefined;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const glow = view.box_eff_pos.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_WOYAOZUANSHI, true), { blendMode: 'add', scaleX: 4, scaleY: 4 }));
    glow.play(true);
    scope.slot(app.player, PLAYERDATA_INT_WYZS_FLAGS, () => this.choose());
    // A gift of 0 ends here without a request.
    scope.click(view.btn_Get, () => this.gift && scope.take(() => app.network.call_wyzs_award(this.gift)));
    scope.result(FREE_DIAMONDS, (goods) => app.uiRoot.top.moneyCommonEffect(goods, CommonShowEff.TYPE_GET_MONEY, MIDDLE));
    this.choose();
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }

  /**
   * Reads the state again without the slide-in that choose would play.
   */
  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private get windows() {
    // Row 0 is the login gift, so index 0 here is row 1 of the table.
    return Template.data.tb_wyzs_time.slice(1);
  }

  private taken(gift: number): boolean {
    // Without a player each gift counts as taken, so nothing can be claimed.
    return this._app.player?.GetWyzsFlags(gift) ?? true;
  }

  /** Shows the gift that waits, or the next one. */
  private choose(): void {
    const { view, scope } = this;
    slideIn(scope, [view.box_Content, view.lab_limit, view.box_btn], { from: -600, to: 50, step: 120, duration: 300 });
    this.update();
  }

  private update(): void {
    const { view } = this;
    // Stops the old countdown in both cases, also for the login gift, which starts none. Otherwise
    // an old clock would go on moving the bar and calling choose beside the new one.
    this.stopClock?.();
    const isFirst = !this.taken(LOGIN_GIFT);
    view.img_type_name.skin = `ui/woyaozuanshi/tu_lb_${isFirst ? 1 : 2}.png`;
    view.lb_login.visible = isFirst;
    view.img_fl_pro_bg.visible = view.box_fl_pro.visible = view.lab_limit.visible = !isFirst;
    if (isFirst) this.show(LOGIN_GIFT, Template.data.tb_wyzs_time[0].award[1]);
    else this.chooseWindow();
  }

  private show(gift: number, diamonds: number, next = ''): void {
    const { lb_num, btn_Get, lab_time_limit } = this.view;
    this.gift = gift;
    lb_num.text = `${diamonds}`;
    btn_Get.visible = gift > 0;
    lab_time_limit.visible = !gift;
    lab_time_limit.text = next;
  }

  private chooseWindow(): void {
    const { view, windows, _app: app } = this;
    const now = app.sync.serverTimeBys;
    const hour = Sync.getHours(now * 1000);
    // Finds the first window that hasn't ended, which relies on rows in order of time. After the
    // last one the index is -1, and present becomes undefined.
    const place = windows.findIndex(({ ent_time }) => hour < ent_time);
    const present = windows[place];
    const inside = !!present && hour >= present.start_time;
    // What was taken makes way for the next window; the last one for tomorrow's first.
    const next = present && inside && this.taken(present.id) ? windows[place + 1] : present;
    // With windows 11-13, 17-19 and 21-23 at 12 o'clock, an untaken first gift is shown and can be
    // claimed until 13. Once taken, 17-19 is shown with gift 0 and the clock runs to 17. When the
    // last is taken or over, next is undefined and the first window stands in.
    const shown = next ?? windows[0];
    const waits = next && next === present && inside;
    view.lab_limit.text = hours(shown.start_time, shown.ent_time);
    this.show(waits ? shown.id : 0, shown.award[1], opens(shown.start_time));
    // A mark stays lit once its window has begun, even after it has closed. There must not be more
    // marks than windows, or the lookup fails.
    numbered(view, 'img_time_node_').forEach((mark, index) => (mark.skin = `ui/woyaozuanshi/tu_dian_${hour >= windows[index].start_time ? 2 : 1}.png`));
    const end = Sync.nextTime(waits ? shown.ent_time : shown.start_time, now);
    this.stopClock = this.scope.countDown(
      end,
      () => this.placeBar(!next),
      () => this.choose(),
    );
  }

  /** Fills the bar as far as the day has come. */
  private placeBar(isOver: boolean): void {
    const { pro_fl_time } = this.view;
    const now = this._app.sync.serverTimeBys;
    const hour = (now - Sync.getDayZeroTime(now)) / HOUR;
    const starts = this.windows.map(({ start_time }) => start_time);
    // Gives -1 before the first window; the bar then runs from hour 0 and value 0 to the first
    // mark.
    const at = starts.findLastIndex((start) => hour >= start);
    const [from, to] = [at < 0 ? 0 : starts[at], starts[at + 1]];
    const [low, high] = [MARKS[at] ?? 0, MARKS[at + 1] ?? 1];
    Tween.stop(pro_fl_time);
    // Moves evenly between two marks. With starts at 11 and 17, hour 14 gives 0.09 + 0.44 * 3 / 6
    // = 0.31. After the last start there is no next one, so the bar rests on the last mark until
    // isOver fills it.
    pro_fl_time.value = isOver ? 1 : to === undefined ? low : low + ((high - low) * (hour - from)) / (to - from);
  }
}
