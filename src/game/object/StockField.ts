import { fieldsOf } from './fieldsOf';
import * as table from './slots/stock';

export * from './slots/stock';

/** A player on the stock market. */
export class StockField extends fieldsOf(table) {}
