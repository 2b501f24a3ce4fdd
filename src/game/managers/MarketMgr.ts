import { managed } from './managed';

/** The market department and its duels. */
export class MarketMgr extends managed() {}
