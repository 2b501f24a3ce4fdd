import { canBuyDollars } from '../data/moneyRules';
import { managed } from './managed';

/** The player as a director. */
export class DirectorMgr extends managed() {
  isBuyDollar(): boolean {
    return canBuyDollars(this._app.player?.GetCurJieQu() ?? 0);
  }
}
