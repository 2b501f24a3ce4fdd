import { EventDispatcher } from '../../base/EventDispatcher';
import type { GameApp } from '../../GameApp';
import { Template, type Row } from '../data/Template';

/** One place of a bag and what lies there. */
export class Item extends EventDispatcher {
  /** Event: something else lies there, or another number of it. The item comes along. */
  static readonly CHANGED = 'changed';
  /** Event: there is more than before. */
  static readonly NEW_ITEM = 'NEW_ITEM';

  /** When it runs out; 0 = never. */
  failTime = 0;

  constructor(
    readonly app: GameApp,
    readonly bag: number,
    /** Place in its bag. */
    public pos: number,
    /** Place among those of all bags. */
    readonly index: number,
    /** Id of the item; 0 = nothing. */
    public oid = 0,
    public count = 0,
  ) {
    super();
  }

  setOid(entry: number): void {
    this.oid = entry;
  }

  setCount(count: number): void {
    this.count = count;
  }

  /** Row of the item. */
  getT(): Row<'tb_item'> | null {
    return Template.getItemTempById(this.oid);
  }
}
