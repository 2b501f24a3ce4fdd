import { Path } from '../../PathConst';
import { ClipUtil } from './ClipUtil';
import { TemplateGrid } from './TemplateGrid';

/** How many levels of a thing have the same frame. */
const LEVELS = 10;
const SIZE = 0.8;

/** A cell for a thing that can be forged: its level stands in large digits. @public */
export class ForgingGrid extends TemplateGrid {
  private level: ClipUtil | undefined;

  /** Shows a level; split in two, its tens choose the frame. @public */
  setShowLv(level: number, split = false, equipment = false): void {
    this.setQuality(split ? Math.floor(level / LEVELS) : -1);
    this.level?.destroy();
    const digits = (this.level = this.addChild(Object.assign(new ClipUtil(ClipUtil.FORCE_FONT), { y: 10, scaleX: SIZE, scaleY: SIZE, noInput: true })));
    const place = (): void => void (digits.x = this.width - 8 - SIZE * digits.fullWidth);
    digits.on('loaded', place);
    const sign = `${Path.ui}tongyong/${equipment ? 'zb_j' : 'jia'}.png`;
    digits.setText(split && !equipment ? level % LEVELS : level, { showZero: true, [equipment ? 'after' : 'before']: sign });
    place();
  }

  override clear(): void {
    this.level?.destroy();
    this.level = undefined;
    super.clear();
  }
}
