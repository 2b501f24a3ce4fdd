import type { Node } from '../../engine';
import { StringU, type Words } from '../../utils/StringU';
import { EnumToString } from '../data/EnumToString';
import { pairsOf } from '../data/pairs';
import { item } from '../data/item';
import { blockDollars } from '../data/shop/moneyRules';
import { Template } from '../data/Template';
import { PageContainer } from './base/PageContainer';
import { PageDef } from './PageDef';
import type { FlightPoint } from './TopUI';

export interface RewardOptions {
  /** A view whose page makes room while the rewards show. */
  previous?: Node;
  /** What the player took flies to its place when the page closes. */
  isFly?: boolean;
  /** Runs when the page has closed, or at once where there is none to show. */
  closed?: () => void;
  /** Money is shown among the others instead of flying at once. */
  raw?: boolean;
  /** Offers to double the rewards. */
  ad?: boolean;
}

/** How money moves that was won: a type of CommonShowEff. */
const TYPE_GET_MONEY = 0;
/** Where money that was won sets out. */
const MONEY_START = { x: 322, y: 640 };

/** The topmost layer: tips, and what the player has just won. */
export class TopunderUI extends PageContainer {
  private readonly _tipQueue: string[] = [];

  /** Lets a short message drop in, when its turn comes. It may hold markup. */
  showTip(text: string | null | undefined): void {
    if (text) this._tipQueue.push(EnumToString.nameSteps(text, this._app.player?.GetArea()));
  }

  /** The same for a text of the tip table, its placeholders filled. */
  showTipById(id: number, ...words: Words): void {
    this.showTip(StringU.substitute(Template.getPhb_goodTempById(id)?.word, ...words));
  }

  /** Shows the next tip. Called once a frame. */
  checkQueue(): void {
    const text = this._tipQueue.shift();
    if (text === undefined) return;
    const tips = this.getPage(PageDef.TIPS);
    if (tips) tips.setText(text);
    else this.open(PageDef.TIPS, (opened) => opened.setText(text));
  }

  /** Shows what was won, as pairs of item and count. Money flies to its counter at once. */
  showReward(pairs: readonly number[] | null | undefined, options: RewardOptions = {}): void {
    const { previous, isFly = true, closed, raw = false, ad = false } = options;
    const rest = raw ? pairs : this.flyMoney(pairs ?? []);
    if (!rest?.length) return closed?.();
    const present = this.getPage(PageDef.COMMON_REWARD_PAGE);
    if (present?.scope.open) present.setData(rest, isFly, closed, ad);
    else this.open(PageDef.COMMON_REWARD_PAGE, (page) => page.setData(rest, isFly, closed, ad), { previous });
  }

  /** Lets what was won fly to its place, without a page. */
  showRewardEffect(pairs: readonly number[] | null | undefined, from: FlightPoint, done?: () => void): void {
    if (pairs) this._app.uiRoot.top.itemCommonEffect(this.flyMoney(pairs), from, done);
  }

  /** Lets the money among them fly; returns the others. */
  private flyMoney(pairs: readonly number[]): number[] {
    const others: number[] = [];
    for (let pair of pairsOf(pairs)) {
      if (pair[0] === item.dollarsByBlock) pair = [item.dollars, blockDollars(pair[1], this._app.player?.GetCurJieQu() ?? 1)];
      if (pair[0] === item.diamonds || pair[0] === item.dollars) this._app.uiRoot.top.moneyCommonEffect(pair, TYPE_GET_MONEY, MONEY_START);
      else others.push(...pair);
    }
    return others;
  }
}
