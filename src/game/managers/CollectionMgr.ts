import { CangpinField } from '../object/CangpinField';
import { managed } from './managed';

/** What the player has collected. */
export class CollectionMgr extends managed(CangpinField) {}
