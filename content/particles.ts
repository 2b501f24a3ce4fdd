import type { ParticleFile } from '../src/engine/particleFormat';

/** Clouds of small pictures, by their files. The pictures are drawn in pictures/sparks.ts. */
export const particles: Record<string, ParticleFile> = {
  /** The trail behind money and items that fly to their counter. */
  'lizi/LiZi_1.part': {
    pictures: ['ui/lizi/glow.png', 'ui/lizi/glow.png', 'ui/lizi/star.png', 'ui/lizi/glint.png', 'ui/lizi/glint_pink.png'],
    rate: 75, life: [380, 950], spread: 13, angle: [0, 360], speed: [8, 62], pull: [0, 70], size: [0.35, 1], turn: [-160, 160], additive: true,
  },
};
