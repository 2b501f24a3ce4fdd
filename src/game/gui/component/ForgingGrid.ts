import { DigitClip, Node, Picture } from '../../../engine';
import { Path } from '../../PathConst';
import { TemplateGrid } from './TemplateGrid';

/** How many levels of a thing have the same frame. */
const LEVELS = 10;
const SIZE = 0.8;
/** Width of a digit. */
const DIGIT = 58;

/** A cell for a thing that can be forged: its level stands in large digits. */
export class ForgingGrid extends TemplateGrid {
  private level: Node | undefined;

  /** Shows a level; split in two, its tens choose the frame. */
  setShowLv(level: number, split = false, equipment = false): void {
    this.setQuality(split ? Math.floor(level / LEVELS) : -1);
    this.level?.destroy();
    const digits = new DigitClip();
    digits.skin = `${Path.ui}qipan/clip_1.png`;
    digits.value = split && !equipment ? level % LEVELS : level;
    const sign = Object.assign(new Picture(`${Path.ui}tongyong/${equipment ? 'zb_j' : 'jia'}.png`), { anchorX: 1 });
    this.level = this.addChild(Object.assign(new Node(), { x: this.width - 8, y: 10, scaleX: SIZE, scaleY: SIZE, noInput: true }));
    this.level.addChild(digits, sign);
    // Both are counted from the right; the sign stands behind the level of equipment, and before any other.
    const place = (): void => {
      digits.x = -DIGIT * digits.value.length - (equipment ? sign.width : 0);
      sign.x = equipment ? 0 : digits.x;
    };
    sign.on('loaded', place);
    place();
  }

  override clear(): void {
    this.level?.destroy();
    this.level = undefined;
    super.clear();
  }
}
