/*
 * Draws the stage behind the spoken words of the guide as one wide panel with a gold, lamp-lit
 * upper edge.
 */
import { panel, roomFor } from './kit';
import type { Recipes } from './recipe';
import { color, disc, glow, path, run, times } from './shapes';

const WIDTH = 672;
const EDGE = 36;

/** A small stage with footlights, whose front carries what somebody on it says. */
function stage(h: number): string {
  const [defs, gold] = run(['#fff0a8', color.amber], 0, EDGE);
  // Centred on 0,0, so one glow serves all lamps, each drawn there and then moved.
  const [light, shine] = glow(['#fff6d0/0.95', '#fff6d0/0'], 0, 0, 16);
  const lamp = (i: number) => `<g transform="translate(${32 + i * 38} ${EDGE / 2})">${disc(0, 0, 16, shine)}${disc(0, 0, 6, '#fffdf0')}</g>`;
  // Seventeen lamps run from 32 to 640, leaving 32 at both ends.
  return `${panel(WIDTH, h, EDGE)}${defs}${light}${path(`M0 ${EDGE}A${EDGE} ${EDGE} 0 0 1 ${EDGE} 0H${WIDTH - EDGE}A${EDGE} ${EDGE} 0 0 1 ${WIDTH} ${EDGE}Z`, gold)}${times(17, lamp)}`;
}

export const pictures: Recipes = {
  'ui/xinshouyindao/tu_wutai.png': { size: [WIDTH, 250], svg: stage(250), room: roomFor(29, 10) },
};
