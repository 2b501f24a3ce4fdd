/*
 * Offers three goods whose shared price percentage falls as friends help, and sells the one in the
 * middle. A change to the invite record leads to `assistanceInfo`, which redraws the helpers,
 * refreshes the buttons and counts the percentage down on a timer. The main button invites while
 * the price can still fall and buys afterwards. A purchase is remembered in `pending` when it is
 * sent, and its reward appears only when the player's bought bit changes.
 */
import { Tween } from '../../../../engine';
import { SHARE_SUBTYPE_KANJIA, SHARE_TYPE_NORMAL } from '../../../../platform/shares';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { nextEvening } from '../../../data/career/careerRules';
import { item } from '../../../data/item';
import { bargainPercent } from '../../../data/shop/offerRules';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { BIT_BUY_KANJIA, PLAYERDATA_STR_KAN_JIA_INVITE } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { RenderZhuli } from './RenderZhuli';

const [TITLE, SUBTITLE] = [144, 145] as const;
const [LOWEST, BUY_NOW] = [313, 314] as const;
/** What it says where friends can't help. */
const ALONE = ['今日特惠', '每天挑一件带走', '今天就是这个价，不用砍啦~'] as const;
/** Where the three goods stand, and how large they are there. */
const PLACES = [
  { x: 125, size: 0.8 },
  { x: 320, size: 1 },
  { x: 515, size: 0.8 },
];
const MOVE = 500;

/** One thing a day that friends make cheaper. */
export class KanjiahuodongPage extends Page<activity.KanJiaHuoDongUI> {
  protected override scene = 'activity.KanJiaHuoDongUI' as const;

  /**
   * Indexed by place, 0 to 2, like `boxes`; the same number goes to the server when buying, so the
   * order must not change.
   */
  private goods: (Row<'tb_kjhd'> | null)[] = [];
  /** The good in the middle. */
  private selected = 1;
  /** Percent of the price, as it shows. */
  private percent = 100;
  /** What was bought just now, until the server has said so. */
  private pending: Row<'tb_kjhd'> | null = null;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, clientDataRemoteMgr, sync } = app;
    this.goods = [0, 1, 2].map((place) => Template.getKjhdTempById(player?.GetKanJiaId(place) ?? 0));
    this.boxes.forEach((box, place) => {
      const good = this.goods[place];
      const row = Template.getItemTempById(good?.item_id ?? 0);
      const grid = new TemplateInfoGrid<Row<'tb_item'>>(app).init(box.img_item0);
      grid.setData(row, good?.number);
      box.lb_itemName.text = row?.name ?? '';
      box.lb_itemOriginalCost.text = `${good?.price ?? ''}`;
      scope.pick(box, () => this.selectItem(place));
    });
    view.list_zhuli.makeCell = () => new RenderZhuli(app);
    view.lb_title.text = Template.getPhb_goodTempById(TITLE)?.word ?? '';
    view.lb_title_min.text = Template.getPhb_goodTempById(SUBTITLE)?.word ?? '';
    // Must come after the two titles are set, because it replaces them. The texts in `ALONE` are
    // in the order title, subtitle, help.
    if (!app.havaShareApi) [view.lb_title.text, view.lb_title_min.text, view.lb_help.text] = ALONE;
    const star = view.img_star.addChild(new AvatarUIShow(app));
    star.loadSkeleton(1, view.img_star.width / 2, view.img_star.height, { scale: 0.4, mirrored: true });
    // `canFall` is read at the click, so the button goes from inviting to buying without being
    // bound again.
    scope.click(view.btn_sure, () => (this.canFall ? this.invite() : this.buy()));
    scope.click(view.lb_purchase, () => this.buy());
    scope.mark(BIT_BUY_KANJIA, () => this.onChange());
    scope.text(player, PLAYERDATA_STR_KAN_JIA_INVITE, () => this.assistanceInfo());
    const now = sync.serverTimeBys;
    scope.countDown(
      nextEvening(now),
      (left) => (view.lb_countDown.text = Sync.getTimeShortStr2(left)),
      () => this.close(),
    );
    clientDataRemoteMgr.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_KANJIA_TIME, now);
    // Start from the percentage without helpers, so that `assistanceInfo` can visibly count down
    // to the one for the helpers already there.
    this.percent = bargainPercent(0);
    this.showPrices();
    this.assistanceInfo();
    this.showState();
  }

  private get boxes() {
    const { box_itemInfo_0, box_itemInfo_1, box_itemInfo_2 } = this.view;
    return [box_itemInfo_0, box_itemInfo_1, box_itemInfo_2];
  }

  private get heads(): string[] {
    // Each entry is a pair whose second part is the head. Without a record the list is empty,
    // which counts as no helpers.
    return (readRecord<[string, string][]>(this._app.player?.GetKanJiaInvite()) ?? []).map(([, head]) => head);
  }

  private get isLowest(): boolean {
    return this.heads.length >= Template.getConfigTempById(1).bargain[2];
  }

  /** Friends come by the platform; where there is none, the price stays. */
  private get canFall(): boolean {
    return this._app.havaShareApi && !this.isLowest;
  }

  private get isBought(): boolean {
    return this._app.player?.GetPlayerBit(BIT_BUY_KANJIA) ?? false;
  }

  private showState(): void {
    const { view, isBought, isLowest, canFall } = this;
    view.btn_sure.visible = !isBought;
    // The separate purchase link is needed only while the main button invites. Once the price
    // cannot fall, the main button buys by itself.
    view.lb_purchase.visible = !isBought && canFall;
    view.img_purchased.visible = isBought;
    if (isLowest) view.lb_zhekou.text = L.GetLang(LOWEST);
    if (!canFall) view.btn_sure.label = L.GetLang(BUY_NOW);
  }

  private priceOf(place: number): number {
    // Uses the percentage on display, so the figure follows the countdown, and rounds down: a
    // price of 99 at 85 percent gives 84.15, shown as 84.
    return Math.floor(((this.goods[place]?.price ?? 0) * this.percent) / 100);
  }

  private showPrices(): void {
    const { clip_sw, clip_gw } = this.view;
    // Splits the percentage into tens and units for two number clips: 85 becomes "8" and "5", and
    // 100 becomes "10" and "0".
    clip_sw.value = `${Math.floor(this.percent / 10)}`;
    clip_gw.value = `${this.percent % 10}`;
    this.boxes.forEach((box, place) => (box.lb_itemCurPrice.text = `${this.priceOf(place)}`));
  }

  /** Shows who has helped, and lets the prices fall. */
  private assistanceInfo(): void {
    const { heads, view, scope } = this;
    const most = Template.getConfigTempById(1).bargain[2];
    // Heads beyond the limit are cut off, and the inviting cell comes last while the price can
    // fall. With a limit of 5 and 2 helpers there are three cells; with 5 helpers the inviting
    // cell is gone.
    view.list_zhuli.array = [...heads.slice(0, most).map((head) => ({ head })), ...(this.canFall ? [{ invite: () => this.invite() }] : [])];
    this.showState();
    const goal = bargainPercent(heads.length);
    const step = (): void => {
      // Each call has its own fixed goal and its own timer, which clears itself on arrival. From
      // 100 to 97, three ticks lower the percentage and the fourth stops. Checking before lowering
      // keeps overlapping timers from going below the lowest goal.
      if (this.percent <= goal) return scope.clear(step);
      this.percent--;
      this.showPrices();
    };
    scope.every(10, step);
  }

  private invite(): void {
    const { wxTool, loginInfo } = this._app;
    const { host, port } = loginInfo.server ?? {};
    wxTool.shareFriend(SHARE_TYPE_NORMAL, SHARE_SUBTYPE_KANJIA, `&host=${host}&port=${port}`);
  }

  private buy(): void {
    const { selected, _app: app } = this;
    if ((app.player?.GetDiamond() ?? 0) < this.priceOf(selected)) return app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    // `pending` is set only when `pay` lets the request through, so a refused click leaves no
    // reward waiting.
    if (this.scope.pay(() => app.network.call_buy_kanjia(selected))) this.pending = this.goods[selected];
  }

  private onChange(): void {
    const { pending, view, _app: app } = this;
    if (!this.isBought) return;
    this.showState();
    // The bit can also change with no purchase waiting here; then the buttons are updated but no
    // reward is shown.
    if (!pending) return;
    // Cleared before the effect starts, so another change of the bit cannot show the reward twice.
    // The local `pending` keeps the good for the `done` callback.
    this.pending = null;
    const { top, topUnder } = app.uiRoot;
    top.moneyCommonEffect([item.diamonds, this.priceOf(this.selected)], CommonShowEff.TYPE_USE_MONEY, view.img_purchased, {
      done: () => topUnder.showReward([pending.item_id, pending.number]),
    });
  }

  /** Brings a good into the middle; the others go round. */
  private selectItem(place: number): void {
    const { boxes } = this;
    // A click during a move is ignored, so a new round starts only from boxes at rest.
    if (place === this.selected || boxes.some((box) => Tween.isMoving(box))) return;
    this.selected = place;
    boxes.forEach((box, index) => {
      // The chosen box gets 1, the middle place; adding 4 instead of 1 keeps the sum from going
      // negative. For `place` 2, boxes 0, 1 and 2 get places 2, 0 and 1.
      const { x, size } = PLACES[(index - place + 4) % 3];
      if (index === place) box.parent!.addChild(box);
      this.scope.tween(box, { x, scaleX: size, scaleY: size }, MOVE, { ease: 'sineInOut' });
    });
  }
}
