import type { Node } from '../../../../engine';
import { systems } from '../../../data/systemRules';
import { EffectMgr, type EffectConfig } from '../../../managers/EffectMgr';
import { AnimationFrame } from '../../component/AnimationFrame';
import { HudPart } from './HudPart';

type Glow = 'first' | 'yueka' | 'charge' | 'task';
/** Each glow and its upper left corner: from the middle of its button, or in the gift of the quest. */
const GLOWS: Record<Glow, { effect: EffectConfig; x: number; y: number; button?: 'btn_first' | 'btn_yueka' | 'btn_charge_reward' }> = {
  first: { effect: EffectMgr.EFFECT_FIRST, x: -120, y: -117, button: 'btn_first' },
  yueka: { effect: EffectMgr.EFFECT_YUEKA, x: -61, y: -47, button: 'btn_yueka' },
  charge: { effect: EffectMgr.EFFECT_FIRST, x: -111, y: -117, button: 'btn_charge_reward' },
  task: { effect: EffectMgr.EFFECT_FIRST, x: -50, y: -77 },
};

/** Where the box of the events rests. */
const EVENTS = { x: 337, y: 142 };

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
    this.follow();
  }

  /** Brings them to where their buttons are, if those show. */
  follow(): void {
    for (const [name, glow] of this.glows) {
      const { x, y, button } = GLOWS[name];
      if (!button) continue;
      const place = this.view[button];
      glow.visible = place.visible;
      glow.moveTo(EVENTS.x + place.x + x, EVENTS.y + place.y + y);
    }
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
