/*
 * Draws the day cards of the sign-in sheet as strips of film and lists them by file name. The
 * ordinary days come from one function that takes a look of colours and lays bands over a shaded
 * box; the last day is composed by hand at the same height, with beams clipped to its round
 * corners. All recipes are built when the module loads.
 */
import { roomFor } from './kit';
import { beams } from './light';
import type { Recipe, Recipes } from './recipe';
import { box, color, path, times, type Run } from './shapes';

// The sheet of the sign-in: each day is a frame of a film.

const [WIDE, HIGH, ROUND] = [132, 232, 22];
const HEAD = 46;
/**
 * The foot covers y 194 to 232, and the holes, at 203 to 221, must stay within it.
 */
const FOOT = 38;

interface Look {
  paper: Run;
  edge: string;
  /**
   * Paints the head, and the foot too when there are holes.
   */
  band: string;
  /** Holes along the foot; without them there is room for a word. */
  holes?: boolean;
}

function frame({ paper, edge, band, holes }: Look): Recipe {
  const head = path(`M0 ${HEAD}V${ROUND}Q0 0 ${ROUND} 0H${WIDE - ROUND}Q${WIDE} 0 ${WIDE} ${ROUND}V${HEAD}Z`, band);
  const foot = path(`M0 ${HIGH - FOOT}H${WIDE}V${HIGH - ROUND}Q${WIDE} ${HIGH} ${WIDE - ROUND} ${HIGH}H${ROUND}Q0 ${HIGH} 0 ${HIGH - ROUND}Z`, band);
  // Six holes, 19.4 apart, run from x 11 to 108 + 13 = 121, which leaves 11 free on either side of
  // the 132.
  const hole = (place: number): string => `<rect x="${11 + place * 19.4}" y="${HIGH - 29}" width="13" height="18" rx="4" fill="#ffffff" fill-opacity="0.85"/>`;
  // Order matters: the bands come after the box, so they cover its edge line where they lie, and
  // the holes come after the foot, or it would hide them.
  return { size: [WIDE, HIGH], svg: box(WIDE, HIGH, ROUND, paper, { edge: [4, edge], drop: [5, 10, 0.25] }) + head + (holes ? foot + times(6, hole) : ''), room: roomFor(14, 5) };
}

/** The last day is as wide as two, and a star stands in its light. */
const finale: Recipe = {
  size: [268, HIGH],
  svg: `${box(268, HIGH, ROUND, ['#7a44dd', color.night], { drop: [6, 14, 0.4] })}<clipPath id="card"><rect width="268" height="${HIGH}" rx="${ROUND}"/></clipPath><g clip-path="url(#card)">${beams(62, 122, 150, 14, color.gold, 0.8)}</g>${box(268, HIGH, ROUND, 'none', { edge: [5, color.gold] })}`,
  room: roomFor(16, 6),
};

export const pictures: Recipes = {
  'ui/huodongshi/btn_3.png': frame({ paper: ['#ffffff', '#f1e6ff'], edge: color.lilac, band: color.violetLight, holes: true }),
  'ui/huodongshi/btn_4.png': frame({ paper: ['#fff6d6', '#ffd0e0'], edge: '#ff8fb8', band: '#f0557f', holes: true }),
  'ui/huodongshi/btn_7.png': frame({ paper: ['#fff0de', '#ffd3a8'], edge: '#ff9d2e', band: '#e87a1c' }),
  'ui/huodongshi/btn_8.png': frame({ paper: ['#fffbe0', '#ffd257'], edge: color.white, band: '#ff9d2e' }),
  'ui/huodongshi/day_taken.png': frame({ paper: ['#f3eefa', '#e0d6ee'], edge: '#c9bddc', band: '#a99cc0', holes: true }),
  'ui/huodongshi/day_over.png': frame({ paper: ['#f3eefa', '#e0d6ee'], edge: '#c9bddc', band: '#a99cc0' }),
  'ui/huodongshi/day_last.png': finale,
};
