import { GlobalPrizeField } from './GlobalPrizeField';

/** Mirror of the texts of the award ceremony. */
export class GlobalPingJiangObject extends GlobalPrizeField {}
