import { halo } from './light';
import type { Recipe, Recipes } from './recipe';
import { around, box, disc, glow, line, path, put, run, shadowed, starPath, times } from './shapes';

/*
 * A premiere in honour of whatever was reached, all "ui/tongyong/kit_<name>.png".
 *
 * honour 440 × 330           a ring of lamps with a wreath, for a picture of up to 170 × 170 around 220,160
 * lamps 260 × 260            the lamps that are lit; turn them by 15 degrees and back, and the light runs
 * crowd 480 × 170            heads and hands of people who cheer, seen from behind
 * slate 360 × 250            the clapperboard of the last day
 * slate_arm 360 × 56         its arm, which turns around 24,40
 */

const LEAF = '#ffcf4a';
/** The left half of the wreath: pairs of leaves on a twig, from its foot to its tip. */
function twig(): string {
  const [defs, light] = run(['#fff3b0', LEAF, '#e8941c'], -12, 12);
  const leaf = (size: number, turn: number) => `<g transform="rotate(${turn}) scale(${size})">${path('M0 0C14 -17 36 -16 50 -3C34 13 14 13 0 0Z', light, 1, ' stroke="#a3590c" stroke-width="2.5" stroke-linejoin="round"')}${line('M6 -1Q24 -6 42 -3', '#fffbe0', 2.5, ' opacity="0.7"')}</g>`;
  const leaves = times(7, (i) => {
    const angle = 112 + i * 17;
    const [x, y] = around(220, 160, 146, angle).split(' ').map(Number);
    const size = 1 - i * 0.06;
    return put(x, y, leaf(size, angle + 54) + leaf(size * 0.86, angle + 122));
  });
  return `${defs}${line(`M${around(220, 160, 146, 98)}A146 146 0 0 1 ${around(220, 160, 146, 222)}`, '#b8741c', 6)}${leaves}`;
}

function honour(): string {
  const [ringDefs, ring] = run(['#fff0a6', '#ffbe2e', '#e07f14'], 30, 290);
  const [nightDefs, night] = glow(['#a86bff', '#6a35c4', '#3a1c7a'], 220, 140, 130);
  const half = twig();
  const sockets = times(24, (i) => { const [x, y] = around(220, 160, 115, i * 15).split(' '); return disc(+x, +y, 5.5, '#a85a08'); });
  return (
    shadowed(440, 330, `${half}<g transform="translate(440 0) scale(-1 1)">${half}</g>`, { down: 5, blur: 8, opacity: 0.45 }) +
    shadowed(440, 330, `${ringDefs}${disc(220, 160, 131, '#8a4208')}${disc(220, 160, 128, ring)}`, { down: 8, blur: 14, opacity: 0.5 }) +
    `${nightDefs}${disc(220, 160, 102, '#8a4208')}${disc(220, 160, 98, night)}${sockets}${line(`M${around(220, 160, 88, 200)}A88 88 0 0 1 ${around(220, 160, 88, 285)}`, '#ffffff', 7, ' opacity="0.25"')}`
  );
}

const lamps = () => times(12, (i) => { const [x, y] = around(130, 130, 115, i * 30).split(' ').map(Number); return put(x - 17, y - 17, halo(34, ['#fff6c8/0.9', '#ffe07a/0.35', '#ffe07a/0'])) + disc(x, y, 6.5, '#fffbe6'); });

/** Somebody in the crowd: how far from the left, how tall, and what their hands do. */
const people: [x: number, tall: number, hands: 'both' | 'left' | 'right' | 'none'][] = [[30, 92, 'right'], [92, 112, 'both'], [158, 84, 'left'], [216, 104, 'both'], [278, 90, 'none'], [334, 116, 'left'], [392, 94, 'both'], [446, 86, 'right']];
function crowd(): string {
  const [defs, dark] = run(['#6a3fc0', '#2c1464'], 10, 150);
  const arm = (x: number, y: number, side: number) => line(`M${x + side * 20} ${y + 52}L${x + side * 34} ${y + 18}L${x + side * 27} ${y - 22}`, dark, 13) + disc(x + side * 27, y - 26, 9, dark);
  // Their edges catch the light of the stage.
  const lit = (x: number, y: number) => line(`M${x - 20} ${y + 10}A21 21 0 0 1 ${x + 20} ${y + 10}`, '#ffd98a', 3.5, ' opacity="0.8"') + line(`M${x - 30} ${y + 56}Q${x - 26} ${y + 42} ${x - 12} ${y + 41}M${x + 30} ${y + 56}Q${x + 26} ${y + 42} ${x + 12} ${y + 41}`, '#ffd98a', 3, ' opacity="0.45"');
  const one = ([x, tall, hands]: (typeof people)[number]) => {
    const y = 170 - tall;
    return `${hands === 'both' || hands === 'left' ? arm(x, y, -1) : ''}${hands === 'both' || hands === 'right' ? arm(x, y, 1) : ''}<rect x="${x - 32}" y="${y + 40}" width="64" height="130" rx="26" fill="${dark}"/>${disc(x, y + 16, 21, dark)}${lit(x, y)}`;
  };
  return `${defs}${people.map(one).join('')}`;
}

/** Slanting stripes of violet and gold, cut to a bar. */
function stripes(id: string, w: number, h: number, lean: number): string {
  const [defs, gold] = run(['#fff0a6', '#ffc23c', '#ee9620'], 0, h);
  const bars = times(7, (i) => path(`M${i * 60 - 20} ${h}l${lean} ${-h}h30l${-lean} ${h}Z`, gold));
  return `${defs}<clipPath id="${id}"><rect width="${w}" height="${h}" rx="12"/></clipPath><g clip-path="url(#${id})"><rect width="${w}" height="${h}" fill="#5a2cae"/>${bars}<rect width="${w}" height="${h * 0.3}" fill="#ffffff" opacity="0.22"/></g>`;
}
const slate = (): string =>
  box(360, 250, 26, ['#a86dff', '#5828b4'], { rings: [[7, '#ffd04e'], [2, '#c26a0c']], light: [6, 0.4, '#ffffff'], drop: [12, 10, 0.4] }) +
  put(12, 12, stripes('slate_top', 336, 46, 34)) +
  [112, 168].map((y) => line(`M30 ${y}H150M210 ${y}H330`, '#e6d4ff', 5, ' opacity="0.6"')).join('') +
  path(starPath(180, 152, 62), '#b8600c') + path(starPath(180, 148, 58), '#ffd04e') + path(starPath(176, 142, 32), '#fff3b8', 0.7) +
  line('M30 222H330', '#e6d4ff', 5, ' opacity="0.6"');
const slateArm = (): string =>
  box(360, 56, 16, '#5a2cae', { rings: [[7, '#ffd04e'], [2, '#c26a0c']], drop: [6, 6, 0.35] }) + put(6, 5, stripes('slate_arm', 348, 46, -34)) + disc(24, 40, 13, '#c26a0c') + disc(24, 39, 10, '#fff0a6');

const pieces: Record<string, Recipe> = {
  slate: { size: [360, 250], svg: slate(), room: [12, 12, 28, 12], atlas: 'celebration' },
  slate_arm: { size: [360, 56], svg: slateArm(), room: [12, 12, 18, 12], atlas: 'celebration' },
  honour: { size: [440, 330], svg: honour(), room: [8, 8, 8, 8], atlas: 'celebration' },
  lamps: { size: [260, 260], svg: lamps(), atlas: 'celebration' },
  crowd: { size: [480, 170], svg: crowd(), atlas: 'celebration' },
};

export const pictures: Recipes = Object.fromEntries(Object.entries(pieces).map(([name, recipe]) => [`ui/tongyong/kit_${name}.png`, recipe]));
