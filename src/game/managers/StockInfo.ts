import { EnumToString } from '../data/EnumToString';
import { stageOf, type Shares } from '../data/company/stockRules';
import type { Row } from '../data/Template';
import type { StockNotice } from './StockNotice';

/** The shares of one company: the player's own, one that they hold shares of, or one that they look at. */
export class StockInfo implements Shares {
  tempData: Row<'tb_qy_jingjichang'> | null = null;
  price = 0;
  count = 0;
  totalCount = 0;
  circulateCount = 0;
  totalMoney = 0;
  /** What the player has paid for a share, on average. */
  buyPrice = 0;
  /** The owner of the company. */
  guid = '';
  name = '';
  head = '';
  vip = 0;
  /** Shares that the owner holds; known only of a company that the player looks at. */
  targetHoldCount = 0;
  /** The price before the last change of stage; known only of the own company. */
  oldPrice = 0;
  stockNotice: StockNotice[] = [];
  /** Who has pushed the price up, and who down. */
  stockMoreNotice: StockNotice[] = [];
  stockLessNotice: StockNotice[] = [];

  private stage = 0;

  /** The stage of the company; 0 while it is not listed. */
  get tempID(): number {
    return this.stage;
  }

  set tempID(stage: number) {
    this.stage = stage;
    this.tempData = stageOf(stage);
  }

  get getHoldRate(): number {
    return this.part(this.count);
  }

  /** @public */
  get getTargetHoldRate(): number {
    return this.part(this.targetHoldCount);
  }

  get getCirculateRate(): number {
    return this.part(this.circulateCount);
  }

  get getProfit(): number {
    return this.count * (this.price - this.buyPrice);
  }

  get getProfitStr(): string {
    return writeProfit(this.getProfit);
  }

  /** The news of a class, or all of them, the oldest first. Of class 0 a stage can be asked for. */
  getStockNotice(kind = -1, stage = 0): StockNotice[] {
    return this.stockNotice
      .filter((notice) => notice.id && (kind < 0 || (notice.tempData?.class === kind && (kind > 0 || !stage || notice.stockID === stage))))
      .sort((one, other) => one.time - other.time);
  }

  private part(count: number): number {
    return this.totalCount ? count / this.totalCount : 0;
  }
}

/** What was won or lost, with its sign. */
export const writeProfit = (profit: number): string => (profit >= 0 ? '+' : '-') + EnumToString.sampleNum(Math.round(10 * Math.abs(profit)) / 10);
