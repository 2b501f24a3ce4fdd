import { Node, Picture } from '../../../../engine';
import { EffectMgr } from '../../../managers/EffectMgr';
import { AnimationFrame } from '../../component/AnimationFrame';

const SPEED = 1000;
const TURN = 500;
const SIZE = 72;
/** How near it must come to hit. */
export const REACH = SIZE / 2 - 10;

/** A popped corn on its way. Its place is its middle. */
export class BulletItem extends Node {
  /** It flies, and has not burst. */
  flies = false;
  private readonly trail = this.addChild(Object.assign(new Picture(), { anchorX: 0.5 }));
  private readonly corn = this.addChild(Object.assign(new Picture(), { anchorX: 0.5, anchorY: 0.5 }));
  private readonly burst = this.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_JIZHONG, true), { scaleX: 0.7, scaleY: 0.7, blendMode: 'add' }));
  private readonly way = { x: 0, y: 0 };

  constructor() {
    super();
    this.noInput = true;
  }

  begin(from: { x: number; y: number }, way: { x: number; y: number }, toffee: boolean): void {
    const kind = toffee ? 2 : 1;
    this.corn.skin = `ui/youxizhongxin/zidan_${kind}.png`;
    this.trail.skin = `ui/youxizhongxin/trail_${kind}.png`;
    this.trail.angle = 90 + (Math.atan2(way.y, way.x) * 180) / Math.PI;
    this.corn.visible = this.trail.visible = true;
    this.burst.clear();
    this.burst.off('complete');
    Object.assign(this.way, way);
    this.moveTo(from.x, from.y);
    this.flies = true;
  }

  fly(elapsed: number): void {
    if (!this.flies) return;
    const step = (SPEED * elapsed) / 1000;
    this.moveTo(this.x + this.way.x * step, this.y + this.way.y * step);
    this.corn.angle += (TURN * elapsed) / 1000;
  }

  /** Bursts where it is; runs the callback when nothing of it is left. */
  boom(gone: () => void): void {
    this.flies = false;
    this.corn.visible = this.trail.visible = false;
    this.burst.once('complete', gone);
    this.burst.play();
  }
}
