import { Picture } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { item } from '../../data/item';
import { BAG_TYPE_CAILIAO } from '../../object/ItemField';
import { TemplateInfoGrid } from './TemplateInfoGrid';
import type { GridRow } from './TemplateGrid';

const ENOUGH = '#8ff08a';
const LACKING = '#ff9a9e';
/** What players have of these lies in no bag. */
const CURRENCIES: readonly number[] = [item.dollars, item.diamonds, item.prestige];

/** A cell for something that must be paid: how much the player has of it, and how much is needed. Fill it again when either changes. */
export class ItemMaterialGrid<T extends GridRow = GridRow> extends TemplateInfoGrid<T> {
  /** Whether the player has enough. */
  isEnough = false;
  private plus: Picture | undefined;

  override setData(row: T | null | undefined, needed = 1): void {
    if (!row) return this.clear();
    super.setData(row, needed);
    const owned = this.ownedOf(row.id);
    this.isEnough = owned >= needed;
    this.icon!.grey = !this.isEnough;
    if (this.isEnough) this.removePlus();
    const wanted = EnumToString.sampleNum(needed);
    this.setCountText(CURRENCIES.includes(row.id) ? wanted : `${EnumToString.sampleNum(owned)}/${wanted}`, this.isEnough ? ENOUGH : LACKING);
  }

  /** Puts a plus on it: a tap gets more. @public */
  addJiaImage(): void {
    this.plus ??= this.addChild(Object.assign(new Picture('ui/tongyong/tu_+.png'), { centerX: 0, centerY: 0, noInput: true }));
  }

  private removePlus(): void {
    this.plus?.destroy();
    this.plus = undefined;
  }

  private ownedOf(id: number): number {
    const { player, itemMgr } = this._app;
    const place = CURRENCIES.indexOf(id);
    if (place < 0) return itemMgr.getItemCount(BAG_TYPE_CAILIAO, id);
    return [player?.GetDollar(), player?.GetDiamond(), player?.GetPrestige()][place] ?? 0;
  }
}
