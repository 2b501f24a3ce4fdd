import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import { COMPANIES_RANKED } from '../../hanlder/results';
import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { StringU } from '../../utils/StringU';
import { Sync } from '../../utils/Sync';
import type { StockCelebrityInfo, StockNoticeInfo, StockRankAwardInfo, StockRankListInfo } from '../data/company/companyRecords';
import { BuildAttrKind, companyBonus, orderWaits } from '../data/company/companyRules';
import { EnumToString } from '../data/EnumToString';
import { readRecord } from '../data/readRecord';
import {
  extraPurchases,
  isTooFew,
  meets,
  mostOwn,
  purchase,
  purchases,
  pushTerms,
  saleRange,
  stageOf,
  type PricePush,
  type Trader,
} from '../data/company/stockRules';
import { systems } from '../data/systemRules';
import { Template, type Row } from '../data/Template';
import { vipRow } from '../data/shop/vipRow';
import { PageDef } from '../gui/PageDef';
import { BIT_IS_STOCK_WORSHIP } from '../object/PlayerDataField';
import * as slots from '../object/StockField';
import { managed } from './managed';
import { StockInfo, writeProfit } from './StockInfo';
import { StockNotice } from './StockNotice';

const { MAX_OTHEN_STOCK, StockField } = slots;
const MAX_NOTICE = 20;
const SEATS = 7;
/** From this stage on each grade has a ranking. */
const RANKED = 4;
/** Rankings whose answers open a page: of all companies, and of one grade. */
const STOCK_RANK_TOTAL = 1;
const STOCK_RANK_PIECE = 2;
/** What the settlement of a promotion, and that of a fall, are called on their page. */
const TYPE_JJ = 0;
const TYPE_DJ = 1;
const FELL = 295;
/** Tip: the market is not open to the player yet. */
const CLOSED = 287;
/** What is bought on the page of more operations. */
const BUY_OTHER = 0;
const BUY_OWN = 1;
const MORE_LONG = 3;
const MORE_SHORT = 4;

/** The slots of the held companies: numbers by their first slot and how many slots each takes, and texts. */
const heldNumbers: readonly (readonly [first: number, length: number])[] = [
  [slots.STOCK_INT_STOCK_OTHER_ID, MAX_OTHEN_STOCK / 4],
  [slots.STOCK_INT_STOCK_OTHER_PRICE, MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_COUNT, MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_CIRCULATE, MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_TOTAL_COUNT, MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_MONEY, 2 * MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_TOTAL, 2 * MAX_OTHEN_STOCK],
  [slots.STOCK_INT_STOCK_OTHER_MARKET_VALUE, 2 * MAX_OTHEN_STOCK],
];
const heldTexts = [slots.STOCK_STR_STOCK_OTHER_GUID, slots.STOCK_STR_STOCK_OTHER_NAME, slots.STOCK_STR_STOCK_OTHER_HEAD];

const places = (count: number): number[] => Array.from({ length: count }, (_, place) => place);
const average = (money: number, total: number): number => (total ? money / total : 0);

/** A company in a ranking. */
export interface StockRank {
  rank: number;
  head: string;
  name: string;
  /** Its stage. */
  type: number;
  worth: number;
  /** What its owner is on the council. */
  title: string;
  own: boolean;
}

/** The player's shares: of their own company, and of others. It says what may be traded, and why not. */
export class StockMgr extends managed(StockField) {
  static readonly MAX_NOTICE = MAX_NOTICE;
  /** Events: the held companies are others now; something of the own one has changed; so has line i of the news, of the longs or of the shorts. */
  static readonly HOLD_STOCKS_CHANGED = 'hold_stocks_changed';
  static readonly MY_STOCK_CHANGED = 'my_stock_changed';
  static readonly NOTICE_CHANGED = 'notice_changed';
  static readonly NOTICE_CAOPAN_CHANGED = 'notice_caopan_changed';
  static readonly NOTICE_CAOPAN_LESS_CHANGED = 'notice_caopan_less_changed';
  /** A ranking has come; a friend at that place of a list was asked for help. */
  static readonly EVENT_UPDATE_TANK = 'event_update_rank';
  static readonly ENENT_CLICK_INVITE = 'event_click_invite';

  readonly myStockInfo = Object.assign(new StockInfo(), this.emptyLogs());
  /** The next ranking of a grade opens its page. */
  is_open_piece = false;
  private readonly held = places(MAX_OTHEN_STOCK).map(() => new StockInfo());
  private ranks: StockRank[] = [];
  private rank = -1;

  override init(): void {
    super.init();
    const { player } = this._app;
    if (player) Object.assign(this.myStockInfo, { guid: player.getGuid(), name: player.GetName(), head: player.GetHead() });
    this.scope.result(COMPANIES_RANKED, (list, { typ, other }) => list && this.takeRanking(list, typ, other));
  }

  override dispose(): void {
    super.dispose();
    this.offAll();
    this.ranks = [];
    this.rank = -1;
    Object.assign(this.myStockInfo, new StockInfo(), this.emptyLogs());
    this.held.forEach((shares) => Object.assign(shares, new StockInfo()));
  }

  /** Pages keep the lines: they are written anew, never replaced. */
  private emptyLogs(): Pick<StockInfo, 'stockNotice' | 'stockMoreNotice' | 'stockLessNotice'> {
    const lines = (): StockNotice[] => places(MAX_NOTICE).map(() => new StockNotice(this._app));
    return { stockNotice: lines(), stockMoreNotice: lines(), stockLessNotice: lines() };
  }

  // ---- What the server says -----------------------------------------------------------------------------------------------

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    const isNew = (flags & OBJ_OPT_NEW) !== 0;
    if (isNew || heldNumbers.some(([first, length]) => ints.GetBits(first, length)) || heldTexts.some((first) => texts.GetBits(first, MAX_OTHEN_STOCK)))
      this.readHeld();
    this.readOwn((slot) => isNew || ints.GetBit(slot));
    const { stockNotice, stockMoreNotice, stockLessNotice } = this.myStockInfo;
    for (const place of places(MAX_NOTICE)) {
      const logs = [
        [slots.STOCK_STR_STOCK_LOG, stockNotice, StockMgr.NOTICE_CHANGED],
        [slots.STOCK_STR_STOCK_GOING_LONG, stockMoreNotice, StockMgr.NOTICE_CAOPAN_CHANGED],
        [slots.STOCK_STR_STOCK_SHORT_SELLING, stockLessNotice, StockMgr.NOTICE_CAOPAN_LESS_CHANGED],
      ] as const;
      for (const [slot, notices, event] of logs) {
        if (!isNew && !texts.GetBit(slot + place)) continue;
        const news = readRecord<StockNoticeInfo>(this.GetStr(slot + place));
        if (news) notices[place].read(news);
        if (!isNew) this.event(event, place);
      }
    }
  }

  private readHeld(): void {
    this.held.forEach((shares, place) =>
      Object.assign(shares, {
        guid: this.GetStockOtherGuid(place),
        tempID: this.GetStockOtherId(place),
        price: this.GetStockOtherPrice(place),
        count: this.GetStockOtherCount(place),
        name: this.GetStockOtherName(place),
        head: this.GetStockOtherHead(place),
        totalCount: this.GetStockOtherTotalCount(place),
        circulateCount: this.GetStockOtherCirculate(place),
        totalMoney: this.GetStockOtherMarketValue(place),
        buyPrice: average(this.GetStockOtherMoney(place), this.GetStockOtherTotal(place)),
      }),
    );
    this.event(StockMgr.HOLD_STOCKS_CHANGED);
  }

  private readOwn(changed: (slot: number) => boolean): void {
    const own = this.myStockInfo;
    const fields: readonly (readonly [isNew: boolean, read: () => void])[] = [
      [changed(slots.STOCK_INT_STOCK_BYTE0), () => (own.tempID = this.GetStockId())],
      [changed(slots.STOCK_INT_STOCK_HOLD), () => (own.count = this.GetStockHold())],
      [changed(slots.STOCK_INT_STOCK_CIRCULATE), () => (own.circulateCount = this.GetStockCirculate())],
      [changed(slots.STOCK_INT_STOCK_TOTAL_COUNT), () => (own.totalCount = this.GetStockTotalCount())],
      [changed(slots.STOCK_INT_STOCK_PRICE), () => (own.price = this.GetStockPrice())],
      [changed(slots.STOCK_INT_STOCK_MARKET_VALUE), () => (own.totalMoney = this.GetStockMarketValue())],
      [
        changed(slots.STOCK_INT_STOCK_MONEY) || changed(slots.STOCK_INT_STOCK_TOTAL),
        () => (own.buyPrice = average(this.GetStockMoney(), this.GetStockTotal())),
      ],
    ];
    // Everything is read before anybody hears of anything.
    const news = fields.filter(([isNew]) => isNew);
    for (const [, read] of news) read();
    if (changed(slots.STOCK_INT_STOCK_OLD_PRICE)) own.oldPrice = this.GetStockOldPrice();
    for (const _ of news) this.event(StockMgr.MY_STOCK_CHANGED);
  }

  // ---- What the player holds ----------------------------------------------------------------------------------------------

  /** The companies that the player holds shares of; if wanted, their own one first. */
  getHoldStocks(withOwn = false): StockInfo[] {
    return [...(withOwn ? [this.myStockInfo] : []), ...this.held.filter(({ guid, tempID }) => guid && tempID)];
  }

  getHoldStockInfoByGuid(guid: string): StockInfo | undefined {
    return this.getHoldStocks(true).find((shares) => shares.guid === guid);
  }

  /** How many companies the player may hold shares of, their own one included. */
  getHoldStockMaxCount(): number {
    return this.myStockInfo.tempData?.myseself_stock ?? 0;
  }

  getHoldStockProfit(withOwn = false): number {
    return this.getHoldStocks(withOwn).reduce((sum, { getProfit }) => sum + getProfit, 0);
  }

  getHoldStockProfitStr(withOwn = false): string {
    return writeProfit(this.getHoldStockProfit(withOwn));
  }

  getMyStockNotice(kind = -1): StockNotice[] {
    return this.myStockInfo.getStockNotice(kind, this.myStockInfo.tempID);
  }

  // ---- How far the company is ---------------------------------------------------------------------------------------------

  /** Whether the player may trade with shares of others. */
  get getIsOpenMarket(): boolean {
    return this.GetStockId() >= (Template.getConfigTempById(1)?.stock_open ?? Infinity);
  }

  /** Whether there is a ranking of the company's grade. */
  isOpenPieceRank(): boolean {
    return this.myStockInfo.tempID >= RANKED && !!this.myStockInfo.tempData;
  }

  checkSingleCondition(kind: number, value: number): boolean {
    const { totalMoney, getHoldRate } = this.myStockInfo;
    return meets(kind, value, { worth: totalMoney, part: 100 * getHoldRate, block: this._app.player?.GetCurJieQu() ?? 0, rank: this.rank });
  }

  /** Whether the company fulfils everything for its next stage. @public */
  checkGradeUp(): boolean {
    const { tempData } = this.myStockInfo;
    return !!tempData && tempData.condition.every((kind, place) => this.checkSingleCondition(kind, tempData.numerical[place]));
  }

  /** Whether the reward of the present stage waits. */
  checkGradeAward(): boolean {
    return !this.GetStockClassFlag(this.myStockInfo.tempID);
  }

  /** Compares the stage with the one that the player saw last on this device: 0 it has risen, 1 fallen, 2 neither. */
  getStageGradeState(): 0 | 1 | 2 {
    const { localStorageMgr } = this._app;
    const seen = Number(localStorageMgr.getItem(LocalStorageMgr.STOCK_ID)) || 0;
    const { tempID } = this.myStockInfo;
    if (seen === tempID) return 2;
    localStorageMgr.setItem(LocalStorageMgr.STOCK_ID, `${tempID}`);
    return !seen ? 2 : tempID > seen ? 0 : 1;
  }

  /** Tells the player once when the company has reached another stage, and of what that brings until it is taken. */
  checkStageGrade(): void {
    const state = this.getStageGradeState();
    if (state === 0) this.showRise();
    else if (state === 1) this.showFall();
    else this.offerReward();
  }

  private showRise(): void {
    const { general } = this._app.uiRoot;
    const reward = (): void => this.offerReward();
    general.open(PageDef.ENTERPRISE_CLICK, undefined, { closed: () => void general.open(PageDef.ENTERPRISE_SUCC, undefined, { closed: reward }) });
  }

  private offerReward(): void {
    const { general } = this._app.uiRoot;
    const isTold = [PageDef.ENTERPRISE_CLICK, PageDef.ENTERPRISE_SUCC, PageDef.ENTERPRISE_AWARD].some((page) => general.isOpened(page));
    const kind = this.checkGradeAward() ? TYPE_JJ : TYPE_DJ;
    if (isTold || !this.myStockInfo.tempData || (kind === TYPE_DJ && !this.GetStockDiffMoney())) return;
    general.open(PageDef.ENTERPRISE_AWARD, (page) => page.setData(kind));
  }

  private showFall(): void {
    const { uiRoot } = this._app;
    const { tempID, tempData, price } = this.myStockInfo;
    const before = stageOf(tempID + 1);
    const tip = Template.getPhb_goodTempById(FELL);
    if (!tip || !tempData || !before) return;
    const nameOf = ({ name, star }: Row<'tb_qy_jingjichang'>): string => `${name}${star}阶`;
    uiRoot.alert(StringU.substitute(tip.word, nameOf(before), nameOf(tempData), EnumToString.sampleNum(price)), () => {
      if (this.GetStockDiffMoney()) uiRoot.general.open(PageDef.ENTERPRISE_AWARD, (page) => page.setData(TYPE_DJ));
    });
  }

  // ---- What may be traded -------------------------------------------------------------------------------------------------

  /** The player as the rules of the market see them. */
  get trader(): Trader {
    const { player, groupMgr } = this._app;
    return { stock: this, vip: player?.GetVip() ?? 0, isChairman: this.checkHz, withChairman: groupMgr.checkSameGroup(), bonus: this.getCpAttr() / 100 };
  }

  isOwn({ guid }: { guid: string }): boolean {
    return guid === this._app.player?.getGuid();
  }

  /** Whether the player may buy these shares; they read why not. */
  checkCanBuyStock(shares: StockInfo): boolean {
    const { topUnder } = this._app.uiRoot;
    const isOwn = this.isOwn(shares);
    const refuse = (tip: string): false => (topUnder.showTip(tip), false);
    if (!isOwn && !this.getIsOpenMarket) return refuse(Template.getPhb_goodTempById(CLOSED)?.word ?? '');
    if (!isOwn && !this.getHoldStockInfoByGuid(shares.guid) && this.getHoldStocks(true).length >= this.getHoldStockMaxCount())
      return refuse('超过可购买股票上限！~');
    if (!isOwn && (this.myStockInfo.tempData?.grade ?? 0) < (shares.tempData?.grade ?? 0)) return refuse('不能购买比自己段位高的股票！~');
    const [used, allowed] = this.getBuyStockTimes(isOwn);
    if (used >= allowed) return this.offerPurchases(isOwn);
    if (!shares.circulateCount) return refuse('市场上已无流通股数，无法购买！~');
    return !isOwn || shares.count < mostOwn(shares) || refuse('已达到最大持有股数，无法购买！~');
  }

  /** Today's purchases are used up: more can be bought, or come with a higher VIP level. */
  private offerPurchases(isOwn: boolean): false {
    const { general, topUnder } = this._app.uiRoot;
    const [bought, offered] = this.getExtraBuyTimes(0, isOwn) ?? [0, 0];
    const next = this.getNextVipLevel(isOwn);
    if (bought < offered) general.open(PageDef.ENTERPRISE_BUY_OP_TIMES_PAGE, (page) => page.setData(isOwn ? BUY_OWN : BUY_OTHER));
    else if (next) {
      const text = `升至<font color='#ff8501'>VIP${next.id}</font>后提升购买上限至${extraPurchases(next.id, isOwn).length}次`;
      this._app.uiRoot.alert(text, () => general.open(PageDef.VIP_PRIVILEGE_PAGE));
    } else topUnder.showTip('今日次数已用完！~');
    return false;
  }

  getBuyStockCount(shares: StockInfo): number {
    return purchase(shares, this.isOwn(shares));
  }

  /** Purchases of today, and how many are allowed. */
  getBuyStockTimes(isOwn: boolean): [used: number, allowed: number] {
    return purchases(this.trader, isOwn);
  }

  /** How many more operations were bought today, and how many are for sale: of purchases (0), longs (1) or shorts (2). */
  getExtraBuyTimes(kind: number, isOwn: boolean): [bought: number, offered: number] | null {
    const row = vipRow(this._app.player?.GetVip() ?? 0);
    if (kind === 0) return isOwn ? [this.GetStockAddBuyCount(), row.qiye_common_time2.length] : [this.GetStockAddBuyOtherCount(), row.qiye_common_time1.length];
    if (kind === 1)
      return isOwn ? [this.GetStockAddTraderCount(), row.qiye_special_time1.length] : [this.GetStockAddTraderOtherCount(), row.qiye_special_time2.length];
    return isOwn ? null : [this.GetStockAddTraderOtherEmptyCount(), row.qiye_special_time3.length];
  }

  /** The next VIP level that allows more purchases. */
  getNextVipLevel(isOwn: boolean): Row<'tb_vip'> | undefined {
    const present = extraPurchases(this._app.player?.GetVip() ?? 0, isOwn).length;
    return Template.data.tb_vip.find(({ id }) => extraPurchases(id, isOwn).length > present);
  }

  getSaleRange(shares: StockInfo): [least: number, most: number] {
    return saleRange(shares, this.isOwn(shares));
  }

  checkCanSaleStock(shares: StockInfo): boolean {
    if (!isTooFew(shares)) return true;
    this._app.uiRoot.topUnder.showTip('当前持有股数不足1%（限制卖出）！~');
    return false;
  }

  /** Whether the player may push the price of a company up, or down, once more today. @public */
  checkQHMore(guid: string): boolean {
    return this.isOwn({ guid }) || this.mayPush('long', this.GetStockAddTraderOtherCount(), 1, MORE_LONG);
  }

  /** @public */
  checkQHZK(_guid: string): boolean {
    return this.mayPush('short', this.GetStockAddTraderOtherEmptyCount(), 2, MORE_SHORT);
  }

  private mayPush(push: PricePush, bought: number, place: number, page: number): boolean {
    const { used, free } = pushTerms(this.trader, push);
    if (used < free + vipRow(this.trader.vip).qiye_special_time[place] + bought) return true;
    this._app.uiRoot.general.open(PageDef.ENTERPRISE_BUY_OP_TIMES_PAGE, (opened) => opened.setData(page));
    return false;
  }

  /** What the company's buildings add to longs and shorts, in hundredths of a percent. */
  getCpAttr(): number {
    const { player } = this._app;
    return player ? 100 * companyBonus(player, BuildAttrKind.POSITIONS) : 0;
  }

  // ---- Council and rankings -----------------------------------------------------------------------------------------------

  private seat(place: number): StockCelebrityInfo | undefined {
    return readRecord<StockCelebrityInfo>(this._app.globalMgr.globalObj.GetStockCelebrity(place));
  }

  /** Whether the player presides over the council. */
  get checkHz(): boolean {
    const chairman = this.seat(0);
    return !!chairman && this.isOwn(chairman);
  }

  /** What somebody is on the council. */
  getTitle(guid: string): string {
    const seat = places(SEATS).find((place) => guid && this.seat(place)?.guid === guid);
    return seat === undefined ? '' : this.getLsName(seat);
  }

  getLsName(seat: number): string {
    return Template.getQy_zhengjianhuiTempById(seat + 1)?.job ?? '';
  }

  getMyRank(): number {
    return this.rank;
  }

  getStockRank(): readonly StockRank[] {
    return this.ranks;
  }

  private takeRanking({ rank = 0, ranks }: StockRankListInfo, grade: number, other: number): void {
    const { general } = this._app.uiRoot;
    if (rank) this.rank = rank;
    this.ranks = ranks.map(({ head, name, id, worth, guid }, place) => ({
      rank: place + 1,
      head,
      name,
      type: id,
      worth,
      title: this.getTitle(guid),
      own: rank - 1 === place,
    }));
    this.event(StockMgr.EVENT_UPDATE_TANK);
    const kind = grade ? STOCK_RANK_PIECE : STOCK_RANK_TOTAL;
    const isWanted = other === kind && (!grade || this.is_open_piece);
    if (isWanted && !general.isOpened(PageDef.ENTERPRISE_RANK_PAGE)) general.open(PageDef.ENTERPRISE_RANK_PAGE, (page) => page.setData(kind));
  }

  // ---- What waits ---------------------------------------------------------------------------------------------------------

  /** Whether the reward of the ranking by value waits. */
  checkRankRed(): boolean {
    return this.waits(this.GetStockRankAward());
  }

  /** Whether that of the own grade does. */
  checkRankRed1(): boolean {
    return this.waits(this.GetStockGradeRankAward());
  }

  private waits(record: string): boolean {
    const award = readRecord<StockRankAwardInfo>(record);
    const now = this._app.sync.serverTimeBys;
    return !!award?.rank && award.time > now && award.get_time < Sync.getDayZeroTime(now);
  }

  /** Whether there is something to do in the production, or to take from it. */
  checkScRed(): boolean {
    const { player, guideMgr } = this._app;
    return !!player && guideMgr.isSysOpen(systems.SYS_OPEN_SHENGCHAN) && (!!orderWaits(player) || this.checkHelpRed());
  }

  /** Whether a friend asks for help with their production, and the player can still help today. */
  checkHelpRed(): boolean {
    const { player, socialMgr } = this._app;
    return !!player && player.GetQiYeHelpCount() < player.getMaxXZSC() && socialMgr.getQiYeHelpFriend().length > 0;
  }

  /** Whether something waits in the company's tower. */
  checkTowerRed(): boolean {
    const { player } = this._app;
    return !!player && (player.checkAllBuildGradeUp() || player.getQiYeAwardId() !== null || this.checkScRed());
  }

  /** Whether something waits at the council. */
  checkCouncilRed(): boolean {
    const { player } = this._app;
    return !!player && this.getIsOpenMarket && (this.checkRankRed() || !player.GetPlayerBit(BIT_IS_STOCK_WORSHIP));
  }

  /** A friend at a place of the list was asked for help. */
  onSeleckInvite(place: number): void {
    this.event(StockMgr.ENENT_CLICK_INVITE, place);
  }
}
