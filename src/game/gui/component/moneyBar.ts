import type { GameApp } from '../../../GameApp';
import type { Label, Node } from '../../../engine';
import { L } from '../../../utils/L';
import { EnumToString } from '../../data/EnumToString';
import { DOLLAR_BLOCK } from '../../data/shop/moneyRules';
import { PLAYERDATA_INT_UINT161 } from '../../object/PlayerDataField';
import type { PageScope } from '../base/PageScope';
import { PageDef } from '../PageDef';

/** Text: the block from which on there is something. */
const BY_BLOCK = 1084;

/** The two purses at the top of a page: the labels of their balances, and the plus that shows where more can be had. A page may lack either of them. */
export interface MoneyBar {
  dollars?: Label;
  diamonds?: Label;
  buyDollars?: Node;
  buyDiamonds?: Node;
}

/** Leads to more dollars, or says from when on they can be had. */
export function offerDollars({ passExamine, directorMgr, uiRoot }: GameApp): void {
  if (!passExamine) return;
  if (directorMgr.isBuyDollar()) uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
  else uiRoot.topUnder.showTip(L.GetLang(BY_BLOCK, DOLLAR_BLOCK));
}

/** Keeps the balances of a page up to date. A tap on a purse, which is the box around its label, leads to more of its money. */
export function moneyBar(app: GameApp, scope: PageScope, { dollars, diamonds, buyDollars, buyDiamonds }: MoneyBar): void {
  const { player, directorMgr, uiRoot } = app;
  const keep = (label: Label | undefined, balance: () => number): void => {
    if (!label) return;
    const show = (): void => void (label.text = EnumToString.sampleNum(balance()));
    scope.money(show);
    show();
  };
  keep(dollars, () => player?.GetDollar() ?? 0);
  keep(diamonds, () => player?.GetDiamond() ?? 0);

  const offer = (purse: Node | null | undefined, plus: Node | undefined, canBuy: () => boolean, more: () => void): void => {
    if (!purse || !plus) return;
    const show = (): void => void (plus.visible = canBuy());
    // Who rises may buy more.
    scope.slot(player, PLAYERDATA_INT_UINT161, show);
    show();
    scope.click(purse, more);
  };
  offer(
    dollars?.parent as Node | null,
    buyDollars,
    () => app.passExamine && directorMgr.isBuyDollar(),
    () => offerDollars(app),
  );
  offer(
    diamonds?.parent as Node | null,
    buyDiamonds,
    () => app.passExamine,
    () => void (app.passExamine && uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE)),
  );
}
