/*
 * Draws short moments as functions of time: a share of the run goes in, SVG text comes out, and
 * effect() samples it into numbered pictures. Longer moments are cut by within() into phases that
 * overlap or take turns, and what is added later in a string is painted on top. Nothing is kept
 * between pictures; scatter comes from chance() with fixed numbers, so a star or heart finds its
 * own path again in the next picture. Four still pictures at the end use the same shapes without
 * time.
 */
import { burst, chance, clamp, effect, flames, glint, light, mixed, motes, out, pulse, rays, ring, short, streak, swell, within } from './effects';
import type { Recipes } from './recipe';
import { curve, type Point } from './faces-line';
import { color, around, disc, path, starPath, times } from './shapes';

// Light of a moment: taps, hits, wins; and what burns.

const gold = ['#ffcf4d', '#ff9d2e', '#fff0b8'];
const party = ['#ffcf4d', '#ff6fa5', '#5ac8ff', '#9be15d', '#c9a7ff'];

/** A star that jumps out of the middle and spins. */
const flyingStars = (x: number, y: number, n: number, reach: number, time: number, size: number) =>
  times(n, (i) => {
    // Reaches 1 at time 0.91, before the last picture of a run, so that no star is left standing
    // there.
    const t = clamp(time * 1.1);
    // A full turn shared by n stars, the first near the top because y grows downwards; chance adds
    // up to 0.5 radians, about 29 degrees.
    const angle = (i / n) * 6.283 - 1.57 + chance(i, 51) * 0.5;
    const way = reach * (0.7 + 0.3 * chance(i, 52)) * out(t, 3);
    // The cube holds the size until late: a star still has 0.875 of it at t 0.5, but 0.27 at t
    // 0.9.
    const s = size * (0.7 + 0.5 * chance(i, 53)) * (1 - t ** 3);
    // Stars below size 1 are left out. The others drop by up to 0.3 of the reach, and neighbours
    // spin in opposite directions.
    return s < 1 ? '' : `<g transform="translate(${short(x + Math.cos(angle) * way)} ${short(y + Math.sin(angle) * way + reach * 0.3 * t * t)}) rotate(${short(time * 200 * (i % 2 ? 1 : -1))})">${path(starPath(0, 0, s), i % 2 ? '#ffe07a' : '#ffb52e')}${path(starPath(0, 0, s * 0.55), '#fff8dc')}</g>`;
  });

/** A ball of the swipe game: glass, with a storm of light inside. */
function ball(time: number): string {
  const [x, y, r] = [134, 125, 104];
  const arms = times(5, (i) => {
    const turn = (i / 5 + time / 5) * 360;
    // Nine points make a spiral: each lies 17 degrees further round and 0.115 of the radius
    // further out, give or take the wobble. The last is at 0.92 × 104 = 95.7, inside the clip
    // circle of 101.
    const points = Array.from({ length: 9 }, (_, k): Point => {
      const angle = ((turn + k * 17 + Math.sin(k * 0.9 + time * 6.283) * 8) * Math.PI) / 180;
      return [x + r * 0.115 * k * Math.cos(angle), y + r * 0.115 * k * Math.sin(angle)];
    });
    const arm = `M${x} ${y}${curve(points)}`;
    const colour = i % 2 ? '#ffd86b' : '#7de8ff';
    // The same line is laid down six times, wide and faint first, thin and white last. That gives
    // a glow without a filter, and the order keeps the white core on top.
    return [[28, 0.08, colour], [21, 0.1, colour], [15, 0.14, colour], [10, 0.22, colour], [6, 0.6, colour], [2.5, 0.9, '#ffffff']].map(([width, opacity, paint]) => `<path d="${arm}" fill="none" stroke="${paint}" stroke-width="${width}" stroke-opacity="${opacity}" stroke-linecap="round"/>`).join('');
  });
  const glass = `<radialGradient id="glass" cx=".42" cy=".34" r=".72"><stop stop-color="#9a6bff"/><stop offset=".55" stop-color="#5a2fa6"/><stop offset="1" stop-color="#2b1a66"/></radialGradient>`;
  // The clip circle is 3 smaller than the glass. The rim, 5 wide on radius 101, covers 98.5 to
  // 103.5 and so hides the cut ends of arms and motes; it has to come after them, as do the
  // reflections.
  return (
    glass + disc(x, y, r, 'url(#glass)') + `<clipPath id="inside"><circle cx="${x}" cy="${y}" r="${r - 3}"/></clipPath><g clip-path="url(#inside)">${arms}${motes(x, y + 90, 170, 170, 12, time, ['#ffe28a', '#bff2ff', '#ffffff'], 6)}</g>` +
    light(x, y, 52 + 8 * pulse(time, 0.3), '#ffe9a0', 0.9) + light(x, y, 24, '#ffffff') + disc(x, y, r - 3, 'none', ' stroke="#d9c2ff" stroke-opacity=".8" stroke-width="5"') +
    `<path d="M62 96Q74 50 120 36" fill="none" stroke="#ffffff" stroke-opacity=".75" stroke-width="11" stroke-linecap="round"/><circle cx="56" cy="118" r="6" fill="#ffffff" fill-opacity=".7"/><path d="M206 148Q196 186 160 204" fill="none" stroke="#ffffff" stroke-opacity=".28" stroke-width="7" stroke-linecap="round"/>`
  );
}

/** An explosion as comics draw it, its points longer and shorter from picture to picture. */
function bang(x: number, y: number, r: number, seed: number, fill: string, points = 13, deep = 0.58): string {
  // Even corners are tips at 0.74 to 1 of r, odd ones notches at 0.88 to 1.12 of deep. With deep
  // 0.58 a notch stays below 0.65, so tips and notches never swap. Each seed also reads the series
  // of seed + 1, so stacked layers use seeds further apart.
  const edge = Array.from({ length: points * 2 }, (_, i) => around(x, y, r * (i % 2 ? deep * (0.88 + 0.24 * chance(i, seed)) : 0.74 + 0.26 * chance(i, seed + 1)), (i * 180) / points + seed * 7));
  return path(`M${edge.join('L')}Z`, fill);
}

/** Two forces that push against each other. */
function clash(i: number): string {
  // i is the number of the picture, 0 to 4, and feeds the chances below, so the bolts jump to new
  // places in each picture instead of moving.
  const bolts = times(7, (k) => {
    const turn = (k * 360) / 7 + chance(k, i, 61) * 40;
    // A bolt runs from 0.35 to 1 of 184 and is thrown to either side in turn by up to 9 degrees,
    // which makes the zigzag.
    const points = [0.35, 0.52, 0.7, 0.86, 1].map((way, at) => around(190, 190, 184 * way, turn + (at % 2 ? 9 : -9) * chance(k, at, i)));
    return `<path d="M${points.join('L')}" fill="none" stroke="#9fe4ff" stroke-width="6" stroke-opacity=".4" stroke-linejoin="round"/><path d="M${points.join('L')}" fill="none" stroke="#ffffff" stroke-width="2.500" stroke-linejoin="round"/>`;
  });
  // From picture 0 to 4 the ring grows from 118 to 174 and fades from 0.85 to 0.33. The three
  // bangs shrink towards the middle, pale over dark.
  return light(190, 190, 180, '#ff9a2e', 0.7) + ring(190, 190, 118 + 14 * i, 0.24, '#ffd86b', 0.85 - 0.13 * i) + bang(190, 190, 116, i + 1, '#ff8a00') + bang(190, 190, 92, i + 4, '#ffc400') + bang(190, 190, 64, i + 7, '#fff6d0', 11) + bolts + light(190, 190, 54, '#ffffff');
}

/**
 * Drawn around 0, 0, so that it can be turned and scaled in place before it is moved.
 */
const heart = 'M0 9Q-16 -3 -9 -11Q-3 -15 0 -7Q3 -15 9 -11Q16 -3 0 9Z';

/**
 * Runs marked once are sampled at (i + 0.4) / frames: twelve pictures go from 0.03 to 0.95, and
 * neither 0 nor 1 is drawn.
 */
export const pictures: Recipes = {
  // Taps and hits.
  ...effect('dianjifankui', {
    size: [180, 180], frames: 12, once: true,
    // The second ring starts at 0.2. Until then within() gives 0 and it would stand still at
    // radius 8, so its opacity is held at 0.
    draw: (time) => ring(90, 90, 18 + 64 * out(time), 0.34 - 0.2 * time, '#8fe0ff', 1 - time) + ring(90, 90, 8 + 46 * out(within(time, 0.2, 1)), 0.3, '#ffffff', time > 0.2 ? 0.9 * (1 - time) : 0) + light(90, 90, 42 * (1 - time), '#ffffff', 1 - time) + burst(90, 90, 8, 72, time, ['#bff2ff', '#ffe9a0'], { size: 4.5, sink: 0 }),
  }),
  ...effect('youxizhongxin_jizhong', {
    size: [220, 220], frames: 11, once: true,
    // bang() takes no opacity, so it is written into the first "/>" of its result; that relies on
    // path() closing its element this way. out() does not clamp, and the limits on time keep time
    // * 2 below 1, past which the shape would shrink again.
    draw: (time) => light(110, 110, 100 * (1 - time * 0.5), '#ff8a2e', (1 - time) * 0.9) + (time < 0.45 ? bang(110, 110, 50 + 56 * out(time * 2), 3, '#ffd24d').replace('/>', ` opacity="${short(1 - within(time, 0.2, 0.45))}"/>`) : '') + (time < 0.35 ? bang(110, 110, 30 + 46 * out(time * 2), 5, '#ffffff') : '') + ring(110, 110, 30 + 76 * out(time), 0.2, '#fff0b8', 1 - time) + burst(110, 110, 14, 98, time, gold, { size: 7, sink: 0.2 }) + flyingStars(110, 110, 5, 84, time, 12),
  }),
  ...effect('shichangbu_star', {
    size: [160, 160], frames: 12, once: true, density: 1.5,
    // It flies together first and bursts when the star appears, at the fifth picture.
    draw: (time) => {
      // after decides which half is drawn: as long as it is 0 the streaks gather, then the burst
      // replaces them. Of twelve pictures, number 4, counted from 0, is at 0.37 and still gathers;
      // number 5 is at 0.45 and bursts.
      const [before, after] = [within(time, 0, 0.4), within(time, 0.38, 1)];
      // Ten streaks stand 36 degrees apart, which is 0.628 radians; the added 180 turns their
      // heads to the middle.
      const gathering = after ? '' : times(10, (i) => streak(80 + Math.cos(i * 0.628) * 70 * (1 - before), 80 + Math.sin(i * 0.628) * 70 * (1 - before), i * 36 + 180, 26 * swell(before + 0.1), 5, '#ffe28a', before + 0.2)) + light(80, 80, 36 * before, '#ffffff', before);
      return gathering + (after ? light(80, 80, 76 * (1 - after * 0.4), '#ffb52e', 1 - after) + ring(80, 80, 20 + 56 * out(after), 0.26, '#fff0b8', 1 - after) + burst(80, 80, 12, 72, after, gold, { size: 5 }) + glint(80, 80, 66 * (1 - after), '#ffffff', 1 - after, after * 45) : '');
    },
  }),
  ...effect('6xingchuxian', {
    size: [200, 200], frames: 15, once: true, density: 1.5,
    draw: (time) => {
      // The burst sets in at 0.22, while the pillar is still widening until 0.3.
      const [rise, boom] = [within(time, 0, 0.3), within(time, 0.22, 1)];
      // The mask works by brightness: black at the top hides the pillar, white further down shows
      // it, so it dissolves upwards.
      const pillar = `<linearGradient id="pillar"><stop stop-color="#ffd86b" stop-opacity="0"/><stop offset=".5" stop-color="#fffbe8" stop-opacity=".95"/><stop offset="1" stop-color="#ffd86b" stop-opacity="0"/></linearGradient><linearGradient id="top" x1="0" y1="0" x2="0" y2="1"><stop offset=".02" stop-color="#000"/><stop offset=".4" stop-color="#555"/><stop offset=".85" stop-color="#fff"/></linearGradient><mask id="upper"><rect width="200" height="200" fill="url(#top)"/></mask>`;
      // Half the width of the pillar: it opens to 52 and closes between 0.45 and 0.95.
      const wide = 52 * out(rise) * (1 - within(time, 0.45, 0.95));
      return (
        (wide > 1 ? `${pillar}<g mask="url(#upper)"><rect x="${short(100 - wide)}" y="4" width="${short(wide * 2)}" height="180" rx="40" fill="url(#pillar)"/></g>` : '') + light(100, 178, 92, '#ffb52e', 0.9 * (1 - time), 0.24) +
        (boom ? rays(100, 108, 92, 14, '#ffe9a0', 0.8 * (1 - boom), time) + ring(100, 178, 24 + 72 * out(boom), 0.26, '#fff0b8', 1 - boom, 0.24) + burst(100, 108, 18, 90, boom, party, { size: 5.5, sink: 0.25 }) + flyingStars(100, 108, 6, 80, boom, 13) : '') + light(100, 108, 70 * swell(within(time, 0.1, 0.6)), '#ffffff', 0.9)
      );
    },
  }),

  // Something rises, or is reached.
  ...effect('paishe_qidaizhishengji', {
    size: [320, 140], frames: 16, once: true,
    draw: (time) => {
      const x = mixed(46, 284, out(within(time, 0, 0.5), 1.5));
      // Starting at -0.08 makes the streak visible at once: the first picture, at 0.025, already
      // has about half the strength.
      const shown = swell(within(time, -0.08, 0.56));
      // The tail is cut to x - 8, so at x 46 it is 38 long and does not leave the picture on the
      // left. Nine glints start 0.055 apart, the last living from 0.44 to 0.99.
      return light(160, 76, 140 * swell(time * 1.1), '#ffb52e', 0.6 * swell(time), 0.36) + (time < 0.55 ? streak(x, 76, 0, Math.min(170, x - 8), 26, '#ffe28a', shown) + light(x, 76, 34, '#ffffff', shown) : '') + times(9, (i) => { const t = within(time, i * 0.055, i * 0.055 + 0.55); return t > 0 && t < 1 ? glint(30 + i * 33, 100 - 62 * out(t), 17 * swell(t), i % 2 ? '#ffe28a' : '#ffffff', swell(t)) : ''; });
    },
  }),
  ...effect('mingxing_haoguandu', {
    size: [260, 150], frames: 13, once: true,
    draw: (time) =>
      light(130, 75, 118, '#ff5d9e', 0.6 * swell(time), 0.5) + ring(130, 75, 30 + 90 * out(time), 0.24, '#ffc2dd', 1 - time, 0.56) +
      times(16, (i) => {
        const t = clamp(time * (0.85 + 0.35 * chance(i, 71)));
        // Steps of 2.4 radians, close to the golden angle, spread the hearts without visible rows.
        const angle = i * 2.4;
        const way = out(t, 2.6) * (0.5 + 0.5 * chance(i, 72));
        // The hearts spread over a flat oval, and the squared term lifts them more and more
        // instead of letting them sink.
        const [px, py] = [130 + Math.cos(angle) * 112 * way, 84 + Math.sin(angle) * 46 * way - 34 * t * t];
        // The added 0.12 lets a heart start at about 0.37 of its size rather than at nothing; at t
        // 1 it would be 0.
        return t >= 1 ? '' : `<path d="${heart}" fill="${['#ff6fa5', '#ff9cc6', '#ffe0ee'][i % 3]}" transform="translate(${short(px)} ${short(py)}) rotate(${short(Math.sin(t * 7 + i) * 18)}) scale(${short((0.6 + 1.1 * chance(i, 73)) * swell(0.12 + t * 0.88))})"/>`;
      }),
  }),
  ...effect('shouchong_jiangli', { size: [240, 240], frames: 11, alone: true, draw: (time) => light(120, 120, 110, '#ff9d2e', 0.5 + 0.2 * pulse(time)) + rays(120, 120, 114, 16, '#ffe07a', 0.7, time, { turns: 2 }) + motes(120, 220, 180, 190, 12, time, gold, 5) }),
  ...effect('shichangbu_duijue', { size: [380, 380], frames: 5, draw: (time) => clash(Math.round(time * 5)) }),

  // Fire and the ball of the swipe game.
  ...effect('paishe_dahuo', { size: [220, 260], frames: 12, density: 1.5, draw: (time) => light(110, 170, 108, '#ff8a00', 0.55 + 0.15 * pulse(time), 0.8) + flames(220, 260, time, { wide: 172, reach: 196, ground: 248, n: 19, colours: ['#f07a00', '#ffa600', '#ffd400', '#fff6c0'] }) + motes(110, 200, 170, 180, 12, time, ['#ffd23e', '#ff8a1e'], 4.5) }),
  ...effect('shang', { size: [140, 170], frames: 12, density: 1.5, draw: (time) => light(70, 116, 68, '#ff5a1f', 0.5 + 0.15 * pulse(time)) + flames(140, 170, time, { wide: 92, reach: 118, ground: 160, n: 13 }) + motes(70, 130, 90, 110, 7, time, ['#ffd23e', '#ff8a1e'], 3.5) }),
  ...effect('paishe_qiu', { size: [268, 250], frames: 16, first: 10001, solid: true, draw: ball }),

  // The clash in the replay of a battle, moved by its scene.
  'effect/jituan_duikang/burst.png': { size: [300, 300], svg: `${light(150, 150, 148, '#ff6a2e', 0.8)}${bang(150, 150, 122, 2, '#ff5a2e')}${bang(150, 150, 96, 5, '#ffb52e')}${bang(150, 150, 64, 8, '#fff6d0', 11)}`, density: 1, light: true },
  'effect/jituan_duikang/ring.png': { size: [300, 300], svg: ring(150, 150, 146, 0.22, '#ffe28a'), density: 1, light: true },
  'effect/jituan_duikang/flash.png': { size: [300, 300], svg: light(150, 150, 148, '#ffffff') + glint(150, 150, 140, '#fff0b8'), density: 1, light: true },
  'effect/jituan_duikang/spark.png': { size: [80, 80], svg: glint(40, 40, 38, color.gold), density: 1, light: true },
};
