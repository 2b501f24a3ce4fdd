import type { GameApp } from '../../GameApp';
import { Drawing } from '../../engine';
import { Container } from './base/Container';

const COLOR = '#1e1e1e';

/** Hides what lies left and right of the game on a wide screen. */
export class BlackBorder extends Container {
  private readonly bars = new Drawing();

  constructor(app: GameApp) {
    super(app);
    this.noInput = true;
    this.addChild(this.bars);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const wide = (width - 720 * Math.min(width / 720, height / 1280)) / 2;
    this.bars.clear();
    if (wide > 0) this.bars.rect(0, 0, wide, height, COLOR).rect(width - wide, 0, wide, height, COLOR);
  }
}
