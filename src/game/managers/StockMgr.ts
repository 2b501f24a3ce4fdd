import { StockField } from '../object/StockField';
import { managed } from './managed';

/** The player's shares. */
export class StockMgr extends managed(StockField) {}
