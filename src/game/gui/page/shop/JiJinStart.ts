/*
 * Sells two star funds and hands out their daily rewards, with FUNDS supplying the fields, bits
 * and products that tell the two apart. initUI draws both funds and their remaining time, on
 * opening, on a new day, after a reconnect and when the watched marks or slot change. Purchases go
 * through wxTool and claims through network; what was paid out comes back to onPaid.
 */
import type { activity } from '../../../../ui';
import { FUND_PAID } from '../../../../hanlder/results';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { pairsOf } from '../../../data/pairs';
import { EnumToString } from '../../../data/EnumToString';
import { PER_YUAN } from '../../../data/shop/offerRules';
import { Template, type Row } from '../../../data/Template';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { ITEM_TYPE_STAR } from '../../../object/ItemField';
import { BIT_IS_BUY_FUND_LOW, BIT_IS_BUY_FUND_VIP, BIT_IS_FUND_LOW_START, BIT_IS_FUND_VIP_START, PLAYERDATA_INT_BYTE13 } from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';
import { TabBox } from '../../base/TabBox';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { JinJinStarRender, type FundDay } from './JinJinStarRender';

/** Tip: today has brought all that it can. */
const TAKEN = 247;
const [NAME, PRICE, STAR, TOGETHER, BUY, LEFT] = [906, 907, 908, 909, 910, 911] as const;
const [TAKE, PURCHASE] = [145, 430] as const;
const DAYS = 7;

/** The places of the two funds: what they show, their marks and times, and the products for each kind of fund. */
const FUNDS = [
  { n: 1, shown: 'GetShowFundId0', end: 'GetLowFundEndTime', day: 'curDay1', bought: BIT_IS_BUY_FUND_LOW, first: BIT_IS_FUND_LOW_START, products: { 1: 20 } },
  {
    n: 2,
    shown: 'GetShowFundId1',
    end: 'GetVipFundEndTime',
    day: 'curDay2',
    bought: BIT_IS_BUY_FUND_VIP,
    first: BIT_IS_FUND_VIP_START,
    products: { 1: 22, 2: 21 },
  },
] as const;
type Fund = (typeof FUNDS)[number];

/** Star funds: a star at once, and something on each of seven days. */
export class JiJinStart extends TabBox<activity.LiCaiJiJinUI> {
  /** Who stands in the places of the funds. */
  private readonly stars: { [fund: number]: { id: number; figure: AvatarUIShow } | undefined } = {};

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    const { player, activityMgr } = app;
    activityMgr.getCurDay();
    view.panel_star.visible = view.box_company.visible = true;
    for (const fund of FUNDS) {
      view[`list_start${fund.n}`].makeCell = () => new JinJinStarRender(app);
      scope.click(view[`btn_buy${fund.n}`], () => this.buy(fund));
      // Each fund has its own part of the scope for both the tap and the request, so the two
      // claims do not share one.
      const own = scope.part();
      own.click(view[`btn_get${fund.n}`], () => this.take(fund, own));
    }
    scope.marks(BIT_IS_FUND_LOW_START, BIT_IS_BUY_FUND_VIP, () => this.initUI());
    scope.slot(player, PLAYERDATA_INT_BYTE13, () => this.initUI());
    scope.every(1000, () => this.updateTime());
    scope.newDay(() => this.initUI());
    scope.refusalTips(Operation_Fields.OPRATE_JIJIN, { [Operation_Fields.OPRATE_JIJIN_ERROR]: TAKEN });
    scope.result(FUND_PAID, (goods) => this.onPaid(goods));
    // Without an id, showStar destroys the figure and empties its place, so this clears both
    // funds.
    scope.add(() => FUNDS.forEach(({ n }) => this.showStar(n)));
    this.initUI();
    slideIn(scope, [view.box_start1, view.box_start2], { from: -720, step: 300, duration: 300 });
  }

  override close(): void {
    this._view.panel_star.visible = this._view.box_company.visible = false;
    super.close();
  }

  override onReconnect(): void {
    this.initUI();
  }

  private rowOf({ shown }: Fund): Row<'tb_star_jijin'> | null {
    return Template.getStar_jijinTempById(this._app.player?.[shown]() ?? 0);
  }

  private initUI(): void {
    // The day comes first, because the lists drawn next read curDay1 and curDay2 from activityMgr.
    this._app.activityMgr.getCurDay();
    for (const fund of FUNDS) this.draw(fund);
    this.updateTime();
  }

  /** Lets a star come into the place of a fund, unless they stand there; or nobody. */
  private showStar(n: Fund['n'], id = 0): void {
    // draw runs on many changes, so a star already in place is kept rather than loaded again.
    if (this.stars[n]?.id === id) return;
    this.stars[n]?.figure.destroy();
    this.stars[n] = undefined;
    if (!id) return;
    const place = this._view[`img_start${n}`];
    const figure = place.addChild(new AvatarUIShow(this._app));
    figure.isPlaySount = false;
    figure.loadSkeleton(id, place.width / 2, place.height, { scale: 0.62, poses: false });
    this.stars[n] = { id, figure };
  }

  private draw(fund: Fund): void {
    const { _view: view } = this;
    const { n, bought } = fund;
    const row = this.rowOf(fund);
    // The star is found in two steps: star_id names an item, and that item's pos is the id of the
    // star. If a link is missing, the place is hidden and its figure removed.
    const star = row && Template.getStarTempById(Template.getItemTempById(row.star_id)?.pos ?? 0);
    view[`box_start${n}`].visible = !!star;
    this.showStar(n, star?.id);
    if (!row || !star) return;
    const price = PER_YUAN * row.pay;
    view[`start_name${n}`].text = L.GetLang(NAME, star.name);
    view[`put_start${n}`].text = L.GetLang(PRICE, price);
    view[`get_start${n}`].text = L.GetLang(STAR, EnumToString.getNumStr(star.stars), star.name);
    view[`info_start${n}`].text = L.GetLang(TOGETHER, this.getTotalAward(row));
    view[`btn_buy${n}`].label = L.GetLang(BUY, row.pay);
    const isBuy = this.player.GetPlayerBit(bought);
    view[`btn_buy${n}`].visible = !isBuy;
    view[`btn_get${n}`].visible = isBuy;
    view[`list_start${n}`].array = this.getListData(fund, row);
  }

  /** All the money that the days bring. */
  private getTotalAward({ reward }: Row<'tb_star_jijin'>): number {
    // Only items of type 0 are counted: with 100 and 50 of such an item and 2 of another type, the
    // sum is 150.
    return pairsOf(reward).reduce((sum, [id, count]) => sum + (Template.getItemTempById(id)?.type === 0 ? count : 0), 0);
  }

  private getListData({ first, bought, day }: Fund, { reward }: Row<'tb_star_jijin'>): FundDay[] {
    const { activityMgr } = this._app;
    const { player } = this;
    const curDay = activityMgr[day];
    // The days take consecutive bits, so index 2 is first + 2. The range check keeps a day outside
    // the seven from reading a bit beyond them.
    const taken = (index: number): boolean => index >= 0 && index < DAYS && player.GetPlayerBit(first + index);
    return pairsOf(reward).map(([rewardId, rewardCount], index) => ({
      index,
      rewardId,
      rewardCount,
      isGet: taken(index),
      curDay,
      curDayIsLingQu: taken(curDay),
      isBuy: player.GetPlayerBit(bought),
    }));
  }

  private updateTime(): void {
    const { player, sync } = this._app;
    for (const { n, end, bought } of FUNDS) {
      // After the end the time stays at 0 instead of going negative.
      const left = Math.max(0, (player?.[end]() ?? 0) - sync.serverTimeBys);
      this._view[`start_time${n}`].text = L.GetLang(LEFT, L.GetLang(player?.GetPlayerBit(bought) ? TAKE : PURCHASE), Sync.getTimeShortStr9(left));
    }
  }

  private buy(fund: Fund): void {
    // A fund without a row gives kind 0, which has no product, and neither does kind 2 in the
    // first fund; in both cases no payment starts.
    const product = (fund.products as { [kind: number]: number | undefined })[this.rowOf(fund)?.star_type ?? 0];
    if (product) this._app.wxTool.gotoRecharge(product);
  }

  private take({ n, first, day }: Fund, own: PageScope): void {
    const { player, activityMgr, network, uiRoot } = this._app;
    activityMgr.getCurDay();
    const today = activityMgr[day];
    // Days count from 0 here but from 1 in the request, so index 3 is sent as 4. A day outside 0
    // to 6, or one already taken, gets the tip instead.
    if (today < 0 || today >= DAYS || player?.GetPlayerBit(first + today)) uiRoot.topUnder.showTipById(TAKEN);
    else own.take(() => network.call_fund_award(today + 1, n));
  }

  private onPaid(goods: number[]): void {
    const { general, topUnder } = this._app.uiRoot;
    const row = Template.getItemTempById(goods?.[0] ?? 0);
    // A star opens its own page, with 0 passed if goods[1] is a nonzero number and 1 otherwise.
    // Other goods go to the usual reward display.
    if (row?.type === ITEM_TYPE_STAR) general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(row.pos, goods[1] ? 0 : 1, false));
    else topUnder.showReward(goods);
  }
}
