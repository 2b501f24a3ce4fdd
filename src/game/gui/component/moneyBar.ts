import type { GameApp } from '../../../GameApp';
import type { Label, Node } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { PLAYERDATA_INT_UINT161 } from '../../object/PlayerDataField';
import type { PageScope } from '../base/PageScope';
import { PageDef } from '../PageDef';

/** The two purses at the top of a page: the labels of their balances, and the plus that shows where more can be had. A page may lack either of them. */
export interface MoneyBar {
  dollars?: Label;
  diamonds?: Label;
  buyDollars?: Node;
  buyDiamonds?: Node;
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

  const offer = (purse: Node | null | undefined, plus: Node | undefined, page: number, canBuy: () => boolean): void => {
    if (!purse || !plus) return;
    const show = (): void => void (plus.visible = canBuy());
    // Who rises may buy more.
    scope.slot(player, PLAYERDATA_INT_UINT161, show);
    show();
    scope.click(purse, () => void (canBuy() && uiRoot.general.open(page)));
  };
  offer(dollars?.parent as Node | null, buyDollars, PageDef.BUY_DOLLAR_PAGE, () => app.passExamine && directorMgr.isBuyDollar());
  offer(diamonds?.parent as Node | null, buyDiamonds, PageDef.VIP_PRIVILEGE_PAGE, () => app.passExamine);
}
