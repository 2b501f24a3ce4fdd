/*
 * Draws lasting glows as functions of time that effect() samples at i / frames, so time 1 is not
 * drawn and picture 0 follows the last one. Movement is built to fit that: pulses have whole
 * beats, heads run whole laps, and sparks change place only while their opacity is 0. For boxes,
 * the halo, the sweep and the runner take the same box, margin and corner radius, which must agree
 * for the layers to lie on each other. The picture has to be larger than the box by the margin on
 * both sides.
 */
import { chance, effect, glint, light, lives, motes, pulse, rays, ring, short, swell } from './effects';
import type { Recipes } from './recipe';
import { outline, path, times } from './shapes';

// Light that stays: around buttons, chests, cells and statuettes. All of it comes round again; most of it is added to what lies below.

/** Light that runs along the edge of a box, with a tail, in a picture that is wider by margin on every side. */
function runner([width, height]: [number, number], margin: number, r: number, time: number, colour: string, heads = 2): string {
  // Length of the edge with round corners: four arcs, 2πr together, replace 8r of straight line.
  // For 240 × 88 with r 36 that is 656 - 61.8 = 594.2. The dashes are measured by it, so it has to
  // match the outline.
  const round = 2 * (width + height) - (8 - 2 * Math.PI) * r;
  const edge = outline(width, height, r);
  // A dash and its gap add up to one lap, so a path shows one dash. The offset long - at puts its
  // front end at the head, whatever its length, so seven dashes share a front and end one after
  // the other, which makes the tail. With two heads at time 0.25 the fronts are at 148.6 and 445.7
  // of 594.2.
  return `<g transform="translate(${margin} ${margin})" fill="none" stroke-linecap="round">${times(heads, (head) =>
    times(7, (i) => {
      const long = round * (0.05 + 0.035 * i) * (2 / heads);
      const at = ((time + head / heads) % 1) * round;
      const [stroke, wide] = i < 2 ? ['#ffffff', 3.4] : [colour, 7 - i * 0.6];
      return `<path d="${edge}" stroke="${stroke}" stroke-width="${short(wide)}" stroke-opacity="${i < 2 ? 0.8 : 0.3}" stroke-dasharray="${short(long)} ${short(round - long)}" stroke-dashoffset="${short(long - at)}"/>`;
    }),
  )}</g>`;
}

/** Soft light around a box. */
function halo([width, height]: [number, number], margin: number, r: number, colour: string, opacity: number): string {
  // Two outlines in one path with evenodd leave just the band between them, so the middle of the
  // box is not filled. The filter region is set to the whole picture, since the default region
  // could cut off a wide blur.
  return `<filter id="halo" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="0" y="0" width="${width + 2 * margin}" height="${height + 2 * margin}"><feGaussianBlur stdDeviation="${short(margin * 0.3)}"/></filter><g filter="url(#halo)"><g transform="translate(${margin} ${margin})">${path(outline(width, height, r, r, 6) + outline(width, height, r, r, -1), colour, short(opacity), ' fill-rule="evenodd"')}</g></g>`;
}

/** A band of light that sweeps over a box once in a run, and rests. */
function sweep([width, height]: [number, number], margin: number, r: number, time: number): string {
  // On 240 × 88 the band starts at -82 and, being 74 wide, is still outside the box. At 0.75 it is
  // at 336, and the slant takes at most 43 off that, so it has left on the right before it is
  // dropped.
  const x = (time * 1.7 - 0.25) * (width + height);
  // The clip sits on the group around the band, so the slant bends the band but not the box it is
  // cut to.
  return time > 0.75 ? '' : `<clipPath id="face"><path d="${outline(width, height, r)}"/></clipPath><linearGradient id="band"><stop stop-color="#ffffff" stop-opacity="0"/><stop offset=".5" stop-color="#ffffff" stop-opacity=".55"/><stop offset="1" stop-color="#ffffff" stop-opacity="0"/></linearGradient><g transform="translate(${margin} ${margin})"><g clip-path="url(#face)"><rect x="${short(x)}" width="74" height="${height}" fill="url(#band)" transform="skewX(-26)"/></g></g>`;
}

/** The glow of a button of 240 × 88 that asks to be pressed. */
const button = (colour: string, sparks: string) => (time: number) => {
  // With the margin of 36 this makes 312 × 160, the size the three button effects give.
  const box: [number, number] = [240, 88];
  // Odd sparks keep to the top edge, even ones to the bottom, at most 17.6 inside the box.
  const twinkles = lives(5, time).map(({ i, life }) => glint(36 + 240 * chance(i, 21), i % 2 ? 36 + 88 * chance(i, 22) * 0.2 : 124 - 88 * chance(i, 22) * 0.2, 13 + 7 * chance(i, 23), sparks, swell(life)));
  return halo(box, 36, 36, colour, 0.55 + 0.4 * pulse(time)) + sweep(box, 36, 36, time) + runner(box, 36, 36, time, colour) + twinkles.join('');
};

/** Sparks that twinkle around a middle, between two distances. */
const twinkling = (x: number, y: number, near: number, far: number, n: number, time: number, colour: string, size = 12) =>
  lives(n, time)
    .map(({ i, life }) => {
      // Place depends on i alone, so a spark stays put through its life and can start again there
      // unseen, when swell(life) is 0.
      const [angle, way] = [(i * 2.4 + chance(i, 31)) % 6.283, near + (far - near) * chance(i, 32)];
      return glint(x + Math.cos(angle) * way, y + Math.sin(angle) * way, size * (0.6 + 0.7 * chance(i, 33)), colour, swell(life), life * 40);
    })
    .join('');

export const pictures: Recipes = {
  ...effect('btn_qianwangchongzhi', { size: [312, 160], frames: 15, draw: button('#ffb02e', '#ffe9a0') }),
  ...effect('btn_xuanyao', { size: [312, 160], frames: 12, draw: button('#5ab8ff', '#d6f0ff') }),
  ...effect('btn_yijiantisheng', { size: [312, 160], frames: 12, draw: button('#8be04a', '#f0ffd0') }),

  // Featured entries and chests.
  ...effect('baoxiangshang', {
    size: [240, 240], frames: 12,
    // A spark grows to at most 1.3 × 15 = 19.5, so the farthest reaches 88 + 19.5 = 107.5 from the
    // middle, within the 120 there is.
    draw: (time) => rays(120, 120, 118, 9, '#ffe07a', 0.75, time, { turns: 2 }) + light(120, 120, 84 + 8 * pulse(time), '#ffc23e', 0.75) + light(120, 120, 40, '#fff6d0', 0.6) + twinkling(120, 120, 46, 88, 8, time, '#ffe9a0', 15),
  }),
  ...effect('baoxiangshang2', {
    size: [180, 180], frames: 12,
    draw: (time) => light(90, 90, 78 + 8 * pulse(time), '#ffb52e', 0.7) + rays(90, 90, 88, 8, '#ffe9a8', 0.9, time, { turns: 1 }) + twinkling(90, 90, 36, 72, 7, time, '#fff0b8', 14),
  }),
  ...effect('yuka', {
    size: [144, 100], frames: 8,
    // A star with four equal rays looks the same after a quarter turn, so 90 degrees in a run
    // closes the circle without a jump.
    draw: (time) => light(72, 50, 62, '#ffc23e', 0.4 + 0.25 * pulse(time), 0.7) + twinkling(72, 50, 18, 44, 6, time, '#fff0b8', 16) + glint(104, 30, 24 * pulse(time, 0.2), '#ffffff', 0.9, time * 90),
  }),
  // The frame around today's cell: drawn at 1.72 times its size, the cell lies 32 from the left and 37 from above.
  ...effect('14qiandao1', { size: [156, 184], frames: 12, density: 1.5, draw: (time) => `<g transform="translate(0 5)">${halo([92, 110], 32, 12, '#ffb02e', 0.6 + 0.4 * pulse(time))}${runner([92, 110], 32, 12, time, '#ffe07a')}</g>` }),
  ...effect('14qiandao2', {
    size: [140, 110], frames: 12, density: 1.5,
    // The light at y 90 is pressed to 0.28 of its height and lies like a pool on the ground. The
    // beams rise from the same point; those less than about 13 degrees above the horizon are left
    // out.
    draw: (time) => light(70, 90, 66, '#ffb83e', 0.6 + 0.2 * pulse(time), 0.28) + light(70, 54, 52, '#ffd870', 0.5) + rays(70, 90, 84, 18, '#fff0b0', 0.6, time, { turns: 2, rising: true }) + motes(70, 96, 110, 84, 10, time, ['#ffe28a', '#ffffff'], 3.5),
  }),
  ...effect('koubei_jingpin', { size: [162, 162], frames: 12, draw: (time) => halo([106, 106], 28, 16, '#ff8a2e', 0.6 + 0.4 * pulse(time)) + runner([106, 106], 28, 16, time, '#ffc23e') }),
  ...effect('kelingqu_kuang', { size: [162, 162], frames: 18, draw: (time) => halo([106, 106], 28, 16, '#ffd23e', 0.5 + 0.3 * pulse(time)) + runner([106, 106], 28, 16, time, '#fff0a0', 1) }),
  ...effect('di', {
    size: [260, 120], frames: 12,
    // Two rings follow each other about half a run apart. Each grows from 30 to 118 and is gone
    // when it starts again; at 0.4 of its height the largest still fits into the 120.
    draw: (time) => light(130, 66, 110, '#8f5be0', 0.6, 0.4) + lives(2, time).map(({ life }) => ring(130, 66, 30 + 88 * life, 0.3, '#d9b8ff', 1 - life, 0.4)).join('') + motes(130, 78, 170, 66, 8, time, ['#e8d4ff', '#ffe9a0'], 4.5),
  }),

  // The spark at the end of a progress bar: it stands at 86, 20, its tail lies on the filled part.
  ...effect('jindutiao', {
    size: [110, 40], frames: 13, density: 1.5,
    draw: (time) => {
      const tail = `<linearGradient id="tail"><stop stop-color="#ffe9a0" stop-opacity="0"/><stop offset="1" stop-color="#fff8dc" stop-opacity=".75"/></linearGradient><rect x="14" y="14" width="74" height="12" rx="6" fill="url(#tail)"/>`;
      // Dust drifts left from 86 to 28 and fans out, from 4.8 to 16.8 above or below the line,
      // which keeps its middle inside the height of 40.
      const dust = lives(7, time).map(({ i, life }) => light(86 - 58 * life, 20 + (chance(i, 41) - 0.5) * 24 * (0.4 + life), 3.5 * (1 - life * 0.6), '#fff0b8', swell(life))).join('');
      return tail + light(86, 20, 19, '#ffcf4d', 0.9) + light(86, 20, 9, '#ffffff') + glint(86, 20, 15 + 5 * pulse(time, 0, 2), '#ffffff', 1, time * 90) + dust;
    },
  }),

  // Around things that are won.
  ...effect('xiaojinren1', {
    size: [200, 320], frames: 12,
    // The factor 1.6 stretches the light to 147 above and below the middle, just inside the height
    // of 320.
    draw: (time) => light(100, 160, 92, '#ffc23e', 0.3 + 0.25 * pulse(time), 1.6) + twinkling(100, 130, 20, 86, 8, time, '#ffffff', 18) + motes(100, 290, 130, 240, 10, time, ['#ffe28a', '#fff6d0'], 4.5),
  }),
  ...effect('xiaojinren2', { size: [340, 340], frames: 12, draw: (time) => rays(170, 170, 168, 12, '#ffe28a', 0.8, time, { turns: 2 }) + light(170, 170, 150, '#ff9d2e', 0.5) + light(170, 170, 80 + 8 * pulse(time), '#fff0b8', 0.8) }),
  ...effect('daoyan_xiuyang', {
    size: [280, 220], frames: 12, density: 1.5,
    // The beams start at y 190 with radius 190, so they fade out at the upper edge.
    draw: (time) => rays(140, 190, 190, 26, '#c9a7ff', 0.7, time, { turns: 2, rising: true }) + light(140, 150, 112, '#8f5be0', 0.6, 0.6) + light(140, 190, 96, '#fff0c8', 0.8, 0.3) + motes(140, 196, 220, 180, 16, time, ['#ffe9a0', '#e0ccff', '#ffffff'], 4.5),
  }),
  ...effect('shouchong_jube', {
    size: [260, 260], frames: 14, density: 1.5,
    draw: (time) => light(130, 140, 112, '#ffb02e', 0.4 + 0.15 * pulse(time)) + twinkling(130, 130, 30, 110, 13, time, '#ffe9a0', 17) + motes(130, 246, 210, 220, 14, time, ['#ffd24d', '#fff0b8', '#ff9ecb'], 4),
  }),
  // Shown four times as large.
  ...effect('woyaozuanshi_faguang', {
    size: [170, 170], frames: 12, density: 2,
    // Density 2 gives 340 pixels for 170 units, and the sparks are kept small, at most 7.8,
    // because they are enlarged with the rest.
    draw: (time) => rays(85, 85, 84, 11, '#8fd8ff', 0.7, time, { turns: 2 }) + light(85, 85, 66, '#3a86ff', 0.55) + light(85, 85, 34 + 4 * pulse(time), '#e0f6ff', 0.8) + twinkling(85, 85, 22, 66, 9, time, '#c8f0ff', 6),
  }),
};
