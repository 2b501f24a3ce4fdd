import { Label } from '../../../engine';
import { TemplateGrid, type GridRow } from './TemplateGrid';

/** A cell for a skill, which may still be locked. @public */
export class SpellGrid extends TemplateGrid {
  static readonly SPELL_CIRCLE = 1;
  static readonly SPELL_RECT = 2;

  private condition: Label | undefined;

  override setData(row: GridRow | null | undefined, count = 0): void {
    super.setData(row && { id: row.id, icon: row.icon }, count);
  }

  /** @public */
  getSpellId(): number {
    return this.entry;
  }

  /** Locks it, and says what unlocks it. @public */
  setLock(locked: boolean, condition = ''): void {
    this.disabled = locked;
    this.condition ??= this.addChild(Object.assign(new Label(), { centerX: 0, centerY: 0, fontSize: 16, color: '#ffffff', bold: true }));
    this.addChild(this.condition);
    this.condition.text = condition;
    this.condition.visible = condition !== '';
  }
}
