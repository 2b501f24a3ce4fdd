import type { Node } from '../../engine';
import { L } from '../../utils/L';
import { PageContainer } from './base/PageContainer';
import { PageDef } from './PageDef';

/** Where something flies from or to: the middle of a control, or a point of a page, which may keep to the upper or lower edge of the screen. */
export type FlightPoint = Node | { x: number; y: number; edge?: 'top' | 'bottom' };

export interface FlightOptions {
  /** Where it flies to; else to the counter of its kind. */
  to?: FlightPoint;
  /** Runs as soon as it sets out. */
  done?: () => void;
  duration?: number;
}

/** Kinds of money that a player can lack. */
const TYPE_DOLLAR = 0;
const TYPE_DIAMOND = 1;

/** Pages that cover all ordinary ones, and the money and things that fly over them. */
export class TopUI extends PageContainer {
  /** Lets money fly to its counter, or marks that it was spent: a pair of item and count, and a type of CommonShowEff. */
  moneyCommonEffect(pair: readonly number[], type: number, from: FlightPoint, options?: FlightOptions): void {
    this.getPage(PageDef.COMMON_EFF_PAGE)?.setData(pair, type, from, options);
  }

  /** Lets things fly into the bag. */
  itemCommonEffect(pairs: readonly number[], from: FlightPoint, done?: () => void): void {
    if (pairs.length) this.getPage(PageDef.COMMON_EFF_PAGE)?.setDataToPack(pairs, from, done);
  }

  /** Lets things fly somewhere else. */
  itemCommonEffectToPos(pairs: readonly number[], from: FlightPoint, to: FlightPoint, done?: () => void): void {
    if (pairs.length) this.getPage(PageDef.COMMON_EFF_PAGE)?.setDataToPos(pairs, from, to, done);
  }

  /** Helps a player who lacks money: a type of CommonUsePage. */
  gotoRechage(type: number): void {
    const { directorMgr, passExamine, uiRoot } = this._app;
    if (type === TYPE_DOLLAR && directorMgr.isBuyDollar()) uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
    else if (type === TYPE_DOLLAR) uiRoot.topUnder.showTipById(13);
    else if (type === TYPE_DIAMOND) uiRoot.alert(L.GetLang(516), () => void (passExamine && uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE)), L.GetLang(517));
  }
}
