import type { component } from '../../../ui';

/** Closed, shaking because it can be opened, or open. */
export type ChestState = 'locked' | 'ready' | 'open';

/** Shows how a chest stands. */
export function showChest({ img_box, img_light, img_tick, ani1 }: component.BaoXiangUI, state: ChestState): void {
  img_tick.visible = img_box.grey = state === 'open';
  img_light.visible = state === 'ready';
  ani1.repeat(state === 'ready');
}
