import { glint, light } from './effects';
import type { Recipes } from './recipe';
import { path, starPath } from './shapes';

/** What particles look like. */
export const pictures: Recipes = {
  'ui/lizi/glow.png': { size: [36, 36], svg: light(18, 18, 18, '#ffc23e') + light(18, 18, 8, '#fff8dc') },
  'ui/lizi/star.png': { size: [36, 36], svg: light(18, 18, 18, '#ffb02e', 0.8) + path(starPath(18, 18, 10), '#ffe07a') + path(starPath(18, 18, 5), '#ffffff') },
  'ui/lizi/glint.png': { size: [44, 44], svg: glint(22, 22, 21, '#ffe9a0') },
  'ui/lizi/glint_pink.png': { size: [44, 44], svg: glint(22, 22, 21, '#ff9ecb') },
};
