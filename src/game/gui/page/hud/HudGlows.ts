import type { Node } from '../../../../engine';
import { systems } from '../../../data/systemRules';
import { EffectMgr, type EffectConfig } from '../../../managers/EffectMgr';
import { AnimationFrame } from '../../component/AnimationFrame';
import { HudPart } from './HudPart';

type Glow = 'first' | 'yueka' | 'charge' | 'task';
/** Each glow and its upper left corner: on the layer of the glows, or in the gift of the quest. */
const GLOWS: Record<Glow, { effect: EffectConfig; x: number; y: number }> = {
  first: { effect: EffectMgr.EFFECT_FIRST, x: 375, y: 75 },
  yueka: { effect: EffectMgr.EFFECT_YUEKA, x: 528, y: 145 },
  charge: { effect: EffectMgr.EFFECT_FIRST, x: 478, y: 180 },
  task: { effect: EffectMgr.EFFECT_FIRST, x: -50, y: -77 },
};

/** Light around what the player should not miss. */
export class HudGlows extends HudPart {
  private readonly glows = new Map<Glow, AnimationFrame>();

  /** Adds the glows of the event buttons for which there is a reason. */
  addEventGlows(): void {
    const { activityMgr, guideMgr, passExamine } = this.app;
    if (!passExamine || !guideMgr.isSysOpen(systems.SYS_OPEN_FILM)) return;
    const layer = this.hud._eff_sp;
    if (activityMgr.getCurZhongZhiId() > 0) this.add('first', layer);
    this.add('yueka', layer);
    if (activityMgr.getChargeRewardEndTime() > this.now) this.add('charge', layer);
  }

  addTaskEff(): void {
    this.add('task', this.view.image_gift);
  }

  /** Shows the light around the gift when it can be had. */
  showTask(on: boolean): void {
    const glow = this.glows.get('task');
    if (glow) glow.visible = on;
  }

  clear(name: Glow): void {
    this.glows.get(name)?.destroy();
    this.glows.delete(name);
  }

  private add(name: Glow, parent: Node): void {
    if (this.glows.has(name)) return;
    const { effect, x, y } = GLOWS[name];
    const glow = Object.assign(new AnimationFrame(effect), { x, y });
    this.glows.set(name, parent.addChildAt(glow, 0));
    glow.play(true);
  }
}
