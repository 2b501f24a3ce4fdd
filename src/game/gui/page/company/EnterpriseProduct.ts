/*
 * Runs one production order in two modes, chosen by setData before the page opens. For the
 * player's own order everything is read from player fields, and listeners on those fields redraw
 * the part that changed. For a friend's order the data comes from a server query and stays in
 * _data, so nothing can show before the answer. Both modes share the getters order and exp, which
 * hide the source, and the update methods, which draw the product, progress, heads and buttons
 * from them.
 */
import { ORDER_FULL, PRODUCTION_SEEN } from '../../../../hanlder/results';
import type { QiYe_SCBUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { nextEvening } from '../../../data/career/careerRules';
import type { QiYeShengChanInfo, QiYeXieZhuInfo } from '../../../data/company/companyRecords';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { SocialMgr } from '../../../managers/SocialMgr';
import {
  BIT_IS_QIYE_GET_SHENGCHAN,
  PLAYERDATA_INT_BYTE21,
  PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP,
  PLAYERDATA_STR_QI_YE_XIE_ZHU_INFO,
} from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { addSpark } from '../../component/levelRun';
import { helpBox } from '../../component/HelpBox';
import { TemplateGrid } from '../../component/TemplateGrid';
import { PageDef } from '../../PageDef';
import { INVITE, NOBODY, ProductHeadItem } from './ProductHeadItem';

const TYPE_SELF = 0;
const TYPE_OTHER = 1;
/** Friends who can help. */
const HELPERS = 10;
/** Seats that show at once. */
const SEATS = 5;
/**
 * The width of one seat. Four seats make the list 536 wide; from five on it keeps the fixed width
 * below and the rest has to scroll.
 */
const SEAT = 134;
const WIDE = 582;
/**
 * Where the help button stands on a friend's order, as the other buttons are hidden there.
 */
const MIDDLE = 360;
/** Kinds of the page of friends: whom to ask, and who asks. */
const TYPE_YQ = 0;
const TYPE_XZ = 1;

/** The order of the day: the player's own, or that of a friend who needs help. */
export class EnterpriseProduct extends Page<QiYe_SCBUI> {
  protected override scene = 'QiYe_SCBUI' as const;
  protected override _asset = [atlas('qiye')];

  static readonly TYPE_SELF = TYPE_SELF;
  static readonly TYPE_OTHER = TYPE_OTHER;

  private _type = TYPE_SELF;
  private _guid = '';
  /** The friend's order as the server told it last. */
  private _data: QiYeShengChanInfo | undefined;
  private cell!: TemplateGrid<Row<'tb_item'>>;
  /** The order that shows, by its row. */
  private shown: number | undefined;
  /**
   * Ends the countdown that writes the tips label, if one is running.
   */
  private stopClock: (() => void) | undefined;

  override init(): void {
    super.init();
    this.cell = new TemplateGrid<Row<'tb_item'>>(this._app).init(this.view.img_item);
  }

  /**
   * Has to come before onOpen, which picks its listeners and its first request by the type.
   */
  setData(type: number, guid = ''): void {
    this._type = type;
    this._guid = guid;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, network, socialMgr, stockMgr, uiRoot } = app;
    // Starts the bar empty, so that the first update lets it run up to the present progress.
    view.pro_exp.value = 0;
    addSpark(scope, view.pro_exp);
    view.list_help.makeCell = () => new ProductHeadItem(app);
    helpBox(scope, { button: view.img_doubt, box: view.box_doubt, catcher: view.box_doubt_click, grows: true });
    scope.click(view.btn_product, () => (this.isOwn ? this.produce() : this.help()));
    // In the evening the page may still be open: then there is another order.
    scope.slot(player, PLAYERDATA_INT_BYTE21, () => (this.order?.id === this.shown ? this.updateState() : this.update()));
    // All that belongs to the player's own order is wired in this branch, which returns. What
    // follows it is for a friend's order alone.
    if (this.isOwn) {
      scope.click(view.btn_award, () => this.claim());
      scope.click(view.btn_help, () => uiRoot.general.open(PageDef.ENTERPRISE_INVITE, (page) => page.setData(TYPE_XZ)));
      scope.on(view.list_help, 'cellClick', (seat: number) => this.invite(seat));
      scope.slot(player, PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP, () => this.updateExp());
      scope.mark(BIT_IS_QIYE_GET_SHENGCHAN, () => this.updateState());
      // Each helper has a text field of its own, so each of the ten needs a listener.
      for (let seat = 0; seat < HELPERS; seat++) scope.text(player, PLAYERDATA_STR_QI_YE_XIE_ZHU_INFO + seat, () => this.updateHeads());
      const dot = (): void => void (view.img_help_red.visible = stockMgr.checkHelpRed());
      scope.on(socialMgr, SocialMgr.FRIEND_DATA_GIFT_STATE, dot);
      dot();
      this.update();
      return;
    }
    view.btn_product.x = MIDDLE;
    // These stay hidden until the answer comes. After that updateState may bring back the help
    // button, but none of the others.
    for (const control of [view.img_got, view.btn_award, view.btn_help, view.btn_product]) control.visible = false;
    // An answer about another friend, left over from an earlier visit, is dropped by its guid.
    scope.result(PRODUCTION_SEEN, (data, { guid }) => {
      if (!data || guid !== this._guid) return;
      this._data = data;
      this.update();
    });
    scope.result(ORDER_FULL, () => {
      uiRoot.topUnder.showTip('好友生产进度已满~');
      scope.after(1000, () => this.close());
    });
    // Sent last, when the listeners for its answer are in place.
    network.call_qiye_query_shengchan(this._guid, '');
  }

  override onReconnect(): void {
    super.onReconnect();
    // The own order can be redrawn from the player's fields; a friend's has to be asked for again.
    if (this.isOwn) this.update();
    else this._app.network.call_qiye_query_shengchan(this._guid, '');
  }

  private get isOwn(): boolean {
    return this._type === TYPE_SELF;
  }

  private get isClaimed(): boolean {
    return this.player.GetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN);
  }

  /**
   * Null as long as no row fits the id, for instance before a friend's data has come. The update
   * methods then leave the page as it is.
   */
  private get order(): Row<'tb_qy_shengchan'> | null {
    return Template.getQy_shengchanTempById(this.isOwn ? this.player.GetQiYeShengChanId() : (this._data?.id ?? 0));
  }

  private get exp(): number {
    return this.isOwn ? this.player.GetQiYeShengChanExp() : (this._data?.exp ?? 0);
  }

  private update(): void {
    const { order, view } = this;
    if (!order) return;
    // Remembered so that the listener on the player's field can tell a new order, which needs a
    // full redraw, from a mere change of state.
    this.shown = order.id;
    const [id, count] = order.award;
    const product = Template.getItemTempById(id);
    this.cell.setData(product, count);
    view.lab_item.text = product?.name ?? '';
    this.updateExp();
    this.updateHeads();
    this.updateState();
  }

  private updateExp(): void {
    const { order, view, scope, exp } = this;
    if (!order) return;
    // The bar stops at full while the label does not: 150 of 120 fills the bar and reads 125.00%.
    scope.tween(view.pro_exp, { value: Math.min(1, exp / order.target) }, 500);
    view.lab_exp.text = `${((100 * exp) / order.target).toFixed(2)}%`;
    // Reaching the target swaps the production button for the award button, so the state has to
    // follow the progress.
    if (this.isOwn) this.updateState();
  }

  private updateHeads(): void {
    const { player } = this;
    const { list_help: list } = this.view;
    // Empty records are filtered out, so the heads close up even if a slot between them is free.
    const own = (): QiYeXieZhuInfo[] =>
      Array.from({ length: HELPERS }, (_, seat) => readRecord<QiYeXieZhuInfo>(player.GetQiYeXieZhuInfo(seat))).filter((friend) => !!friend);
    const friends = this.isOwn ? own() : (this._data?.friends ?? []).slice(0, HELPERS);
    // The own order gets one seat for inviting as long as fewer than ten friends have helped. A
    // friend's order gets a placeholder if nobody has.
    const free = this.isOwn ? (friends.length < HELPERS ? [INVITE] : []) : friends.length ? [] : [NOBODY];
    const seats = [...friends, ...free];
    list.width = seats.length < SEATS ? SEAT * seats.length : WIDE;
    list.array = seats.map((friend) => ({ friend }));
  }

  /** What can be done now, and how often. */
  private updateState(): void {
    const { view, order } = this;
    const player = this.player;
    if (!order) return;
    const left = this.isOwn ? player.getMaxKSC() - player.GetQiYeCount() : player.getMaxXZSC() - player.GetQiYeHelpCount();
    // The old countdown must end before the label is written, or its next tick would overwrite the
    // new text.
    this.stopClock?.();
    this.stopClock = undefined;
    const word = this.isOwn ? '生产次数：' : '协助次数：';
    // A claimed order comes first: the number of turns left no longer matters until the next
    // order.
    if (this.isOwn && this.isClaimed) view.lab_tips.text = '21点后刷新';
    else if (left > 0) view.lab_tips.text = `${word}${left}`;
    else this.stopClock = this.countToTurn(word);
    view.btn_product.label = this.isOwn ? '生 产' : '协 助';
    // A friend's order ends here. The claim and invite buttons below belong to the player's own.
    if (!this.isOwn) return void (view.btn_product.visible = !this.hasHelped);
    // Exactly one of three shows: the mark for a claimed award, the award button for a finished
    // order, or the production button.
    const isDone = this.exp >= order.target;
    view.img_got.visible = this.isClaimed;
    view.btn_award.visible = !this.isClaimed && isDone;
    view.btn_product.visible = !this.isClaimed && !isDone;
    view.btn_help.visible = true;
    view.img_got.x = 490;
  }

  private countToTurn(word: string): () => void {
    const turn = nextEvening(this._app.sync.serverTimeBys);
    const none = HtmlFormat.addHtmlColor(0, TeaStyle.COLOR_RED);
    return this.scope.countDown(turn, (left) => (this.view.lab_tips.text = `${word}${none}&nbsp;&nbsp;(${Sync.getTimeShortStr9(left)}后恢复)`));
  }

  private produce(): void {
    const { view, player, _app: app } = this;
    const { topUnder } = app.uiRoot;
    if (player.GetQiYeCount() >= player.getMaxKSC()) return topUnder.showTip('生产次数不足！');
    // The production count is handed over as the reading that tells success, so no answer needs to
    // be handled here.
    this.scope.take(
      () => app.network.call_qiye_shengchan(),
      () => player.GetQiYeCount(),
      () => {
        topUnder.showTip('生产成功！');
        // The page may have been closed meanwhile. The tip still shows, but the animation and the
        // sound are left out.
        if (!this.isOpened) return;
        view.work.play();
        app.playSound('sounds/won.wav');
      },
    );
  }

  private claim(): void {
    // The order is read before the request, so the reward shown is that of the claimed order even
    // if a new one has begun since.
    const { order, _app: app } = this;
    this.scope.take(
      () => app.network.call_qiye_shengchan_award(),
      () => this.isClaimed,
      () => app.uiRoot.topUnder.showReward(order!.award),
    );
  }

  private invite(seat: number): void {
    const { friend } = this.view.list_help.array[seat] as { friend: unknown };
    const { general, topUnder } = this._app.uiRoot;
    // Only the free seat invites; a click on a friend's head does nothing.
    if (friend !== INVITE) return;
    if (this.order && this.exp >= this.order.target) return topUnder.showTip('产品已经完工，不用再求助啦~');
    general.open(PageDef.ENTERPRISE_INVITE, (page) => page.setData(TYPE_YQ, this.order?.award[0] ?? 0));
  }

  private help(): void {
    const { network, uiRoot } = this._app;
    const { player } = this;
    if (player.GetQiYeHelpCount() >= player.getMaxXZSC()) return uiRoot.topUnder.showTip('协助生产次数不足！');
    // The button goes as soon as the request is accepted for sending, without waiting for the
    // friend's data to change.
    if (this.scope.take(() => network.call_qiye_xiezhu_shengchan(this._guid))) this.view.btn_product.visible = false;
  }

  /** Whether the player has helped this friend since the last turn. */
  private get hasHelped(): boolean {
    // Two times belong to the same turn if the same evening comes next. With a turn at 21:00, help
    // given at 20:00 still counts at 20:30, but at 22:00 the next evening is tomorrow's and the
    // player may help again. A friend never helped gives time 0.
    const time = this._data?.friends.find(({ guid }) => guid === this.player.getGuid())?.time ?? 0;
    return nextEvening(time) === nextEvening(this._app.sync.serverTimeBys);
  }
}
