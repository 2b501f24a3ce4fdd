import type { DengLu_Load2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { atlas } from '../../base/Page';
import { LoginGround } from './LoginGround';

/** Milliseconds between two steps of the bar. */
const TICK = 17;
/** Milliseconds for which a tip stands. */
const TIP_TIME = 2000;
/** The first of the language texts with tips, and their number. */
const TIPS = [320, 321, 322, 323, 324, 325, 326, 327, 328, 329] as const;
/** Where the bar begins on the screen, and its length. */
const START = 78;
const LENGTH = 564;

/** The loading screen: a bar that runs, a marker at its end, and tips. It stays below the pages of the login. */
export class Loading extends LoginGround<DengLu_Load2UI> {
  protected override scene = 'DengLu_Load2UI' as const;
  protected override _asset = [atlas('denglu')];

  private tip = MathU.randomRange(0, TIPS.length - 1);
  private tipTime = TIP_TIME;
  /** What each step adds to the bar; nothing while it stands. */
  private step = 0;
  /** Where the bar begins anew; -1 for nowhere. */
  private max = -1;
  private running = false;
  /** How far the bar is, also while the page itself still loads. */
  private value = 0;

  override init(): void {
    super.init();
    const { image_lu, image_logo } = this.view;
    image_lu.visible = this._app.passExamine;
    image_logo.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    this.show(this.value);
    this.scope.every(TICK, () => this.move());
  }

  /** It closes when all is there that follows. Whatever else opens by then, such as the notices, lies over the town and can come later. */
  protected override stay(go: () => void): void {
    go();
  }

  /** Lets the bar run from a value. Once it runs, only force changes it. */
  setProgress(value: number, speed: number, max: number, force: boolean): void {
    if (this.running && !force) return;
    this.running = true;
    this.step = speed / 3;
    this.max = max;
    this.show(value);
    if (this._view) this.view.txt_info.text = '';
  }

  private move(): void {
    if (!(this.step > 0)) return;
    if (this.max !== -1 && this.value >= this.max) return this.show(0);
    this.show(this.value + this.step);
    if (this.tipTime < 0) {
      this.tip = (this.tip + 1) % TIPS.length;
      this.tipTime = TIP_TIME;
    }
    this.tipTime -= TICK;
    this.view.txt_info.text = `${L.GetLang(TIPS[this.tip])}\n${Math.floor(this.value * 100)}%`;
  }

  private show(value: number): void {
    this.value = Math.min(Math.max(value, 0), 1);
    if (!this._view) return;
    const { progress_1, image_pro } = this.view;
    progress_1.value = this.value;
    image_pro.x = START + LENGTH * this.value;
  }
}
