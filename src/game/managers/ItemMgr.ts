import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import type { GameApp } from '../../GameApp';
import { pairsOf } from '../data/pairs';
import { item } from '../data/item';
import { Item } from '../object/Item';
import { BAG_TYPE_CAILIAO, BAG_TYPE_HETONG, BAG_TYPE_PACK, ItemField } from '../object/ItemField';
import { managed } from './managed';

/** Numbers in one place of a bag. */
const PLACE = 4;
/** Places in a bag. */
const BAG = 500;
const BAGS: readonly number[] = [BAG_TYPE_PACK, BAG_TYPE_CAILIAO, BAG_TYPE_HETONG];

const COLORS = ['', '#ffffff', '#00FF00', '#42deff', '#e84bff', '#ffae3a', '#ff0000'];
const STROKES = ['#012a61', '#540269', '#592401'];

/** The player's bags. @public */
export class ItemMgr extends managed(ItemField) {
  /** Event: places that may have changed, each as an argument. Asking for a count in here gives the new one. */
  static readonly CHANGED = 'changed';
  /** Event: a place holds more than before: the place, the item and how much came. */
  static readonly NEW_ITEM = 'new_item';

  static readonly QUALITY_WHITE = 1;
  static readonly QUALITY_GREEN = 2;
  static readonly QUALITY_BLUE = 3;
  static readonly QUALITY_PURPLE = 4;
  static readonly QUALITY_ORANGE = 5;
  static readonly QUALITY_RED = 6;

  private items: Item[];
  /** Places that came with other things after a break of the line. */
  private missed: Item[] = [];

  constructor(app: GameApp) {
    super(app);
    this.items = BAGS.flatMap((bag) => Array.from({ length: BAG }, (_, pos) => new Item(app, bag, pos, bag * BAG + pos)));
  }

  override onUpdate(flags: number, ints: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) {
      this.missed = this.items.filter((item) => this.read(item));
      return;
    }
    const changed = Array.from({ length: ints.GetCount() / PLACE }, (_, index) => index);
    let next = ints.next(0);
    for (const index of changed) {
      const item = this.items[index];
      if (!item) continue;
      // Everybody up to the last change is told, but only those with changes need another look.
      if (next >= 0 && next < (index + 1) * PLACE) {
        this.tellNew(item);
        this.read(item);
        next = ints.next((index + 1) * PLACE);
      }
      item.event(Item.CHANGED, item);
    }
    this.event(ItemMgr.CHANGED, ...changed);
  }

  /** The line is there again, and so are all objects. Now everybody hears what has changed meanwhile. */
  comeBack(): void {
    const { missed } = this;
    this.missed = [];
    for (const item of missed) item.event(Item.CHANGED, item);
    if (missed.length) this.event(ItemMgr.CHANGED, ...missed.map(({ index }) => index));
  }

  override dispose(): void {
    this.items = [];
    super.dispose();
  }

  /** What lies in a bag. */
  getItems(bag: number): Item[] {
    return this.getBagSize(bag) ? this.items.slice(bag * BAG, (bag + 1) * BAG).filter((item) => item.oid) : [];
  }

  /** How many of an item lie in a bag; without an item, how many of its places are taken. */
  getItemCount(bag: number, id = 0): number {
    return this.getItems(bag).reduce((count, { index }) => {
      const entry = this.GetEntry(index);
      return count + (id ? (entry === id ? this.GetItemCount(index) : 0) : entry ? 1 : 0);
    }, 0);
  }

  /** The first place of a bag with an item. @public */
  getItemByEntry(bag: number, id: number): Item | null {
    return (id && this.getItems(bag).find(({ index }) => this.GetEntry(index) === id)) || null;
  }

  /** Places that a bag can have. */
  getBagSize(bag: number): number {
    return BAGS.includes(bag) ? BAG : 0;
  }

  /** Places that the player has. */
  getBagSizeByType(bag: number): number {
    const { player } = this._app;
    const sizes = [player?.GetItemGrid(), player?.GetCaiLiaoGrid(), player?.GetHeTongGrid()];
    return sizes[bag] ?? 0;
  }

  /** Whether the player holds these pairs of item and count, so many times over. Currencies are in no bag; everything else is looked for in this one. */
  checkItemCount(pairs: readonly number[], bag: number, times = 1): boolean {
    return this.missing(pairs, bag, times) === undefined;
  }

  /** The first thing among them of which the player has too little. */
  missing(pairs: readonly number[], bag: number, times = 1): number | undefined {
    return pairsOf(pairs).find(([id, count]) => this.held(id, bag) < count * times)?.[0];
  }

  static getColorByQuality(quality: number): string {
    return COLORS[quality] || COLORS[1];
  }

  /** @public */
  static getStrokeColorByQuality(quality: number): string {
    return STROKES[quality] ?? '#000000';
  }

  private held(id: number, bag: number): number {
    const { player } = this._app;
    switch (id) {
      case item.diamonds:
        return player?.GetDiamond() ?? 0;
      case item.dollars:
        return player?.GetDollar() ?? 0;
      case item.coatings:
        return player?.GetCoatings() ?? 0;
      case item.friendship:
        return player?.GetFriendShip() ?? 0;
      default:
        return this.getItemCount(bag, id);
    }
  }

  /** Says whether anything is different from before. */
  private read(item: Item): boolean {
    const { index, oid, count, failTime } = item;
    item.setOid(this.GetEntry(index));
    item.setCount(this.GetItemCount(index));
    item.failTime = this.GetFailTime(index);
    return item.oid !== oid || item.count !== count || item.failTime !== failTime;
  }

  private tellNew(item: Item): void {
    const entry = this.GetEntry(item.index);
    const count = this.GetItemCount(item.index);
    const gained = entry === item.oid ? count - item.count : count;
    if (entry === item.oid && gained <= 0) return;
    item.event(Item.NEW_ITEM);
    this.event(ItemMgr.NEW_ITEM, item.index, entry, gained);
  }
}
