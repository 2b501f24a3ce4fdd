import type { GameApp } from '../../GameApp';
import { HtmlFormat } from '../../utils/HtmlFormat';
import { StringU } from '../../utils/StringU';
import type { StockNoticeInfo } from '../data/company/companyRecords';
import { EnumToString } from '../data/EnumToString';
import { stageOf } from '../data/company/stockRules';
import { Template } from '../data/Template';

/** One line of news about a company's shares. Texts take their values from it, by the names of its properties. */
export class StockNotice {
  /** What has happened, a row of tb_qy_word; 0 for nothing yet. */
  id = 0;
  /** By how much the price has changed. */
  diff = 0;
  /** The stage of the company at that time. */
  stockID = 0;
  time = 0;
  price = 0;
  count = 0;
  /** Who has done it, and whom else it speaks of; as they are stored. */
  pName = '';
  fName = '';
  money = 0;
  blockID = 0;
  head = '';
  guid = '';

  constructor(readonly app: GameApp) {}

  read(info: StockNoticeInfo): this {
    const { time, id, diff, price, count, f_name, p_name, stock_id, money, p_head = '', guid = '', p_guid = guid, jiequ_id } = info;
    return Object.assign(this, {
      time,
      id,
      diff,
      price,
      count,
      fName: f_name,
      pName: p_name,
      stockID: stock_id,
      money,
      head: p_head,
      guid: p_guid,
      blockID: jiequ_id,
    });
  }

  get tempData() {
    return Template.getQy_wordTempById(this.id);
  }

  get getDiff(): string {
    return Math.abs(this.diff).toFixed(1);
  }

  get getPrice(): string {
    return this.price.toFixed(1);
  }

  get getCount(): string {
    return EnumToString.sampleNum(this.count);
  }

  get getPName(): string {
    return HtmlFormat.escape(EnumToString.getPlayerName(this.pName, true));
  }

  get getStockName(): string {
    return stageOf(this.stockID)?.name ?? '';
  }

  get getStockStar(): number | string {
    return stageOf(this.stockID)?.star ?? '';
  }

  get getBlockName(): string {
    return Template.getJiequTempById(this.blockID) ? this.app.stageMgr.getBlockGearName(this.blockID) : '';
  }

  /** The news in words: as its owner reads it, or others do. */
  getMessage(withTime = true, ownView = true): string {
    const { tempData } = this;
    if (!tempData) return '';
    const values = tempData.para.split('|').map((name) => (name === 'fName' ? EnumToString.richName(this.fName) : `${this[name as keyof this] ?? ''}`));
    const text = StringU.substitute(ownView ? tempData.word : tempData.word1, ...values);
    return withTime ? `${StringU.formatDate(new Date(this.time * 1000), 'h:mm')} ${text}` : text;
  }

  clone(): StockNotice {
    return Object.assign(new StockNotice(this.app), this);
  }
}
