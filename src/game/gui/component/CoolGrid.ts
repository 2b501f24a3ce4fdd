import { Drawing, Label, Picture, runtime, Tween } from '../../../engine';
import { Grid } from './Grid';

/** How far the shadow reaches that is cut to a square. */
const RECT_RADIUS = 80;

/** A cell whose thing must rest after its use: a shadow runs over the icon, and a number counts the seconds. */
export class CoolGrid extends Grid {
  static readonly CD_CIRCLE = 1;
  static readonly CD_RECT = 2;

  /** Length of the rest and the moment it began, in milliseconds. */
  private total = 0;
  private begin = 0;
  private kind = CoolGrid.CD_CIRCLE;
  private sweep: Drawing | undefined;
  private flash: Picture | undefined;
  private seconds: Label | undefined;

  /** Whether it rests. */
  get isRun(): boolean {
    return this.total > 0;
  }

  /** Lets it rest. One that rests already can only begin anew with the same time. */
  startCD(total: number, kind: number, disable = true): void {
    const { icon } = this;
    if (!(total > 0) || !icon || (this.isRun && total !== this.total)) return;
    const already = this.isRun;
    this.total = total;
    this.begin = runtime.clock.now;
    this.kind = kind;
    this.sweep ??= icon.addChild(Object.assign(new Drawing(), { alpha: 0.8, noInput: true }));
    icon.clipped = kind === CoolGrid.CD_RECT;
    this.seconds ??= this.addChild(
      Object.assign(new Label(), { fontSize: 26, color: '#ffffff', bold: true, stroke: 2, strokeColor: '#000000', align: 'center', noInput: true }),
    );
    Object.assign(this.seconds, { visible: true, width: this.width, y: this.height / 2 - 15 });
    if (!already) {
      this.disabled = disable;
      runtime.clock.frame(this, this.cool);
    }
    this.cool();
  }

  /** Ends the rest; the icon flares up. */
  stopCD(): void {
    const { icon } = this;
    if (!this.isRun || !icon) return;
    this.endRest();
    this.flash ??= this.addChild(Object.assign(new Picture(), { anchorX: 0.5, anchorY: 0.5, noInput: true }));
    Tween.stop(this.flash);
    Object.assign(this.flash, {
      skin: icon.skin,
      width: icon.width,
      height: icon.height,
      x: this.width / 2,
      y: this.height / 2,
      visible: true,
      alpha: 1,
      scaleX: 1,
      scaleY: 1,
    });
    Tween.to(this.flash, { alpha: 0, scaleX: 1.5, scaleY: 1.5 }, 400, { end: () => (this.flash!.visible = false) });
  }

  override clear(): void {
    this.stopCD();
    super.clear();
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private endRest(): void {
    this.total = 0;
    this.disabled = false;
    runtime.clock.clear(this, this.cool);
    this.sweep?.destroy();
    this.sweep = undefined;
    this.seconds!.visible = false;
  }

  private readonly cool = (): void => {
    const left = this.total - (runtime.clock.now - this.begin);
    if (left <= 0) return this.stopCD();
    const { width, height } = this.icon!;
    const radius = this.kind === CoolGrid.CD_CIRCLE ? width / 2 : RECT_RADIUS;
    this.sweep!.clear().pie(width / 2, height / 2, radius, 270 - (360 * left) / this.total, 270, '#000000');
    this.seconds!.text = `${Math.ceil(left / 1000)}`;
  };
}
