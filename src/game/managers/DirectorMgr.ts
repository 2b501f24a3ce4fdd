import { managed } from './managed';

/** City block from which on dollars can be bought. */
const DOLLAR_BLOCK = 2;

/** The player as a director. */
export class DirectorMgr extends managed() {
  isBuyDollar(): boolean {
    return (this._app.player?.GetCurJieQu() ?? 0) >= DOLLAR_BLOCK;
  }
}
