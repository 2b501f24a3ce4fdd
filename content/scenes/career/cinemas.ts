import { box, inner, upTo, type Place, type SceneNode } from '../kit';

/** Cinemas that a block wins over, beside each other around the middle of their place. */
export const cinemas = (name: string, place: Place): SceneNode =>
  box(
    { width: 296, height: 150, anchorX: 0.5, ...place },
    ...upTo(2).map((chain) => inner('component/DuanWeiT_yx', { name: `${name}${chain}`, x: chain * 156 })),
  );
