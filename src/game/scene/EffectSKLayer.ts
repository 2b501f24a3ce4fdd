import { EffectLayer } from './EffectLayer';
import type { EffectSkeleton } from './EffectSkeleton';

/** Holds figures until each has done what it came for. @public */
export class EffectSKLayer extends EffectLayer<EffectSkeleton> {
  override add(effect: EffectSkeleton): void {
    super.add(effect);
    effect.build();
  }
}
