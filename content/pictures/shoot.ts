import { star } from './marks';
import type { Recipe, Recipes } from './recipe';
import { around, blurred, box, color, disc, glow, lettering, line, mix, path, put, run, times, type LetteringLook, type Run } from './shapes';

/*
 * The shooting of a film.
 *
 * paishe/orb 392 × 392           glass around a star, which the crew breaks; crack_0, crack_1 250 × 250 lie on it
 * paishe/shard_{0..3} 44 × 44    what flies off it
 * paishe/gauge 330 × 330         the groove of an arc over the ball, from -150 to -36 degrees, and gauge_shine that lies over it
 * paishe/leader 172 × 172        the leader of a film: a number stands in its middle; hand 12 × 78 turns over it
 * paishe/view 128 × 128          corners of a camera's view, any size
 * paishe/target 44 × 86          marks the counters that the script has targets for
 * paishe/words_{burst,tap,combo,swipe,cut,great,ready}   what is called out
 * haibao/frame 720 × 250         one frame of a film strip, open in its middle; light_0, light_1 584 × 214 lie behind it
 */

/** Jagged lines about a middle, tied to each other. */
function crack(turn: number): string {
  const [x, y] = [125, 125];
  const rays = [[0, 1], [52, 0.62], [97, 0.9], [150, 0.7], [205, 1.05], [251, 0.58], [312, 0.84]].map(([angle, reach]) => [angle + turn, reach * 108]);
  const bend = ([angle, reach]: number[], i: number) => around(x, y, reach * 0.5, angle + (i % 2 ? 13 : -13));
  const web = `<path d="${rays.map((ray, i) => `M${around(x, y, 7, ray[0] - 90)}L${bend(ray, i)}L${around(x, y, ray[1], ray[0])}L${bend([ray[0] + 5, ray[1]], i)}L${around(x, y, 7, ray[0] + 90)}Z`).join('')}"/><path d="M${rays.map((ray, i) => bend([ray[0], ray[1] * 0.9], i)).join('L')}Z" fill="none" stroke-width="3.500"/>`;
  return `<g fill="#8a1440" stroke="#8a1440" transform="translate(3 5)" opacity="0.55">${web}</g><g fill="#ffffff" stroke="#ffffff" stroke-linejoin="round">${web}</g>`;
}

function orb(): string {
  const [defs, glass] = glow(['#fffbe0', '#ffd24d', '#ff8a5c', '#e0408a', '#8f2aa8'], 196, 176, 214);
  const gleam = `M${around(196, 196, 160, 196)}A160 160 0 0 1 ${around(196, 196, 160, 262)}`;
  return `${defs}${blurred(392, 392, 24, disc(196, 212, 186, color.shadow, ' opacity="0.5"'))}${disc(196, 196, 192, glass)}${disc(196, 196, 188, 'none', ' stroke="#fff6d6" stroke-width="8"')}${blurred(392, 392, 30, put(84, 78, star(224)))}${put(84, 78, star(224))}${line(gleam, '#ffffff', 18, ' opacity="0.8"')}`;
}

const arc = (reach: number, from: number, to: number) => `M${around(165, 165, reach, from)}A${reach} ${reach} 0 0 1 ${around(165, 165, reach, to)}`;

function leader(): string {
  const marks = disc(86, 86, 64, 'none', ' stroke="#5a3a2a" stroke-width="4"') + disc(86, 86, 54, 'none', ' stroke="#5a3a2a" stroke-width="4"') + line('M10 86H162M86 10V162', '#5a3a2a', 4);
  const [defs, paper] = glow(['#fffbf0', '#fff3d6', '#f0d9ae'], 86, 70, 92);
  return `${defs}${disc(86, 86, 86, color.deep)}${disc(86, 86, 81, color.gold)}${disc(86, 86, 75, paper)}<g opacity="0.5">${marks}</g>`;
}

/** Corners of a view finder; the rest of it is open. */
const view = () => line([[4, 4, 1, 1], [124, 4, -1, 1], [4, 124, 1, -1], [124, 124, -1, -1]].map(([x, y, across, down]) => `M${x} ${y + 46 * down}V${y + 14 * down}Q${x} ${y} ${x + 14 * across} ${y}H${x + 46 * across}`).join(''), color.white, 7, ' opacity="0.85"');

const shards = ['#fff6d6', '#ffd24d', '#ff8f7a', '#ff9ad0'];
const shard = (paint: string, i: number) => path(['M22 2L40 30L6 40Z', 'M6 8L40 4L24 42Z', 'M4 20L30 2L42 34L16 40Z', 'M20 4L42 24L10 42Z'][i], paint, 1, ` stroke="${mix(paint, '#ffffff', 0.6)}" stroke-width="3" stroke-linejoin="round"`);

const calls: Record<string, [text: string, width: number, height: number, size: number, look: LetteringLook]> = {
  burst: ['小宇宙爆发!', 620, 130, 104, { fill: ['#fffbe0', '#ffdc5e', '#ff7a2e'], edge: '#a3122a', weight: 0.2 }],
  tap: ['快点我!', 220, 76, 58, { fill: ['#ffffff', '#ffe9a8'], edge: '#c9286a', weight: 0.24 }],
  combo: ['连击', 130, 62, 48, { fill: ['#ffffff', '#ffe0f0'], edge: '#c9286a', weight: 0.24 }],
  swipe: ['来回划，击碎它!', 440, 70, 52, { fill: ['#ffffff', '#ffe0f0'], edge: '#c9286a', weight: 0.22 }],
  cut: ['卡!', 260, 190, 160, { fill: ['#ffffff', '#ffe9a8'], edge: '#c9234f', weight: 0.18 }],
  great: ['全场沸腾!', 520, 140, 108, { fill: ['#fffbe0', '#ffdc5e', '#ff7a2e'], edge: '#a3122a', weight: 0.2 }],
  ready: ['全场大爆发!', 560, 120, 92, { fill: ['#fffbe0', '#ffdc5e', '#ff7a2e'], edge: '#5a1a96', weight: 0.2 }],
};

/** One frame of a film strip: dark film with a row of holes at both edges, a window in its middle. */
function frame(): string {
  const hole = (x: number, y: number, w: number, h: number, r: number) => `M${x + r} ${y}h${w - 2 * r}q${r} 0 ${r} ${r}v${h - 2 * r}q0 ${r} ${-r} ${r}h${-(w - 2 * r)}q${-r} 0 ${-r} ${-r}v${-(h - 2 * r)}q0 ${-r} ${r} ${-r}Z`;
  const rows = [0, 1, 2, 3, 4];
  const [defs, film] = run(['#2a1648', '#180a30'], 0, 250);
  const all = `M0 0H720V250H0Z${hole(68, 18, 584, 214, 22)}${rows.map((i) => hole(20, 10 + i * 50, 28, 30, 8) + hole(672, 10 + i * 50, 28, 30, 8)).join('')}`;
  return `${defs}<path d="${all}" fill="${film}" fill-rule="evenodd"/><path d="${hole(66, 16, 588, 218, 24)}" fill="none" stroke="${color.gold}" stroke-width="5"/>`;
}
/** What lights up behind an actor. */
function light([from, to]: Run, x: number): string {
  const [defs, ground] = run([from, to], 0, 214);
  const [more, shine] = glow(['#ffffff/0.75', '#ffffff/0'], x, 110, 210);
  const rays = times(14, (i) => `M${x} 120L${around(x, 120, 700, i * 25.7 + 7)}L${around(x, 120, 700, i * 25.7 + 18)}Z`);
  return `${defs}${more}<clipPath id="window"><rect width="584" height="214"/></clipPath><g clip-path="url(#window)"><rect width="584" height="214" fill="${ground}"/>${path(rays, color.white, 0.16)}${disc(x, 110, 210, shine)}</g>`;
}

const files: Record<string, Recipe> = {
  'paishe/orb': { size: [392, 392], svg: orb(), room: [8, 24, 44, 24] },
  ...Object.fromEntries([10, 48].map((turn, i) => [`paishe/crack_${i}`, { size: [250, 250], svg: crack(turn) }])),
  ...Object.fromEntries(shards.map((paint, i) => [`paishe/shard_${i}`, { size: [44, 44], svg: shard(paint, i), room: [2, 2, 2, 2] }])),
  'paishe/gauge': { size: [330, 330], svg: line(arc(143, -150, -36), '#1d0d4e', 32) + line(arc(143, -150, -36), '#5a3aa0', 22) },
  'paishe/gauge_shine': { size: [330, 330], svg: line(arc(150, -148, -38), '#ffffff', 4, ' opacity="0.4"') },
  'paishe/leader': { size: [172, 172], svg: leader() },
  'paishe/hand': { size: [12, 78], svg: line('M6 6V72', '#5a3a2a', 8, ' opacity="0.6"') },
  'paishe/view': { size: [128, 128], svg: view(), room: [2, 2, 2, 2], slice: [60, 60, 60, 60] },
  'paishe/target': { size: [44, 86], svg: box(44, 86, 14, [color.gold, color.amber], { light: [3, 0.6, color.white] }) + lettering('目', 22, 38, 26, { fill: color.brown, edge: '#ffe9a8', weight: 0.1 }) + lettering('标', 22, 72, 26, { fill: color.brown, edge: '#ffe9a8', weight: 0.1 }) },
  ...Object.fromEntries(Object.entries(calls).map(([name, [text, width, height, size, look]]) => [`paishe/words_${name}`, { size: [width, height], svg: lettering(text, width / 2, Math.round(height / 2 + size * 0.34), size, look), room: [8, 8, 12, 8] }])),
  'haibao/frame': { size: [720, 250], svg: frame() },
  'haibao/light_0': { size: [584, 214], svg: light(['#ff9ac0', '#c9234f'], 130) },
  'haibao/light_1': { size: [584, 214], svg: light(['#8fd0ff', '#5a2fa6'], 454) },
};

export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
