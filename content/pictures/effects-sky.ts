/*
 * Computes large scenes from time alone: a scene function joins many small shapes, and effect()
 * turns it into pictures. Fireworks and confetti run once and work with a start time or delay per
 * rocket or paper; what has not begun, is over or lies outside gives an empty string. The
 * projector repeats, so its sways and pulses fit whole times into a run.
 */
import { chance, clamp, effect, glint, light, lives, mixed, out, pulse, short, streak, within } from './effects';
import type { Recipes } from './recipe';
import { path, starPath, times } from './shapes';

// What fills the screen: fireworks, confetti and the light of the projector. Few pixels do for them; each picture is a file.

const [WIDE, HIGH] = [720, 960];

/** A rocket that climbs, and opens into a flower of sparks whose tails hang in the air. */
function rocket(time: number, start: number, x: number, y: number, reach: number, colours: [string, string]): string {
  // A rocket climbs for 0.2 and is open for 0.62. The last one starts at 0.37 and ends at 0.99;
  // the first, at 0.06, is already well up in the first picture.
  const [climb, open] = [within(time, start - 0.2, start), within(time, start, start + 0.62)];
  if (climb > 0 && climb < 1) return streak(x + (1 - climb) * 30, mixed(HIGH * 0.92, y, out(climb)), -92, 90 * (1 - climb) + 20, 8, colours[0], 0.9) + light(x + (1 - climb) * 30, mixed(HIGH * 0.92, y, out(climb)), 14, '#ffffff');
  // Also keeps 1 - open above 0 for the fractional powers below.
  if (open <= 0 || open >= 1) return '';
  const n = 34;
  const sparks = times(n, (i) => {
    const layer = i % 3;
    const far = reach * (layer === 0 ? 1 : layer === 1 ? 0.72 : 0.42) * (0.92 + 0.16 * chance(i, start * 90));
    // Chance moves a spark by at most 0.6 of a gap, so neighbours keep their order.
    const angle = ((i + chance(i, 81) * 0.6) / n) * 6.283;
    const way = far * out(open, 3);
    const sink = reach * 0.34 * open * open;
    const [px, py] = [x + Math.cos(angle) * way, y + Math.sin(angle) * way + sink];
    // Stays full until open is about 0.35 and reaches 0 near 0.98.
    const fade = clamp(1.15 - open ** 2 * 1.2);
    // The tail points back along the way, which bends down as the spark sinks.
    const bend = (Math.atan2(Math.sin(angle) * (1 - open) ** 2 * 3 + 0.68 * open, Math.cos(angle) * (1 - open) ** 2 * 3) * 180) / Math.PI;
    // The rounded time changes the draw from picture to picture, so about four in ten late sparks
    // glitter, and not the same ones.
    const glow = open > 0.55 && chance(i, Math.round(time * 40)) > 0.6 ? glint(px, py, 15, colours[1], fade) : '';
    return streak(px, py, bend, far * 0.62 * (1 - open) + 12, 6 * fade + 1.5, colours[layer === 1 ? 1 : 0], fade) + light(px, py, 9 * fade, colours[layer === 1 ? 1 : 0], fade) + glow;
  });
  return light(x, y, reach * 1.15, colours[0], 0.42 * (1 - open) ** 1.5) + light(x, y, reach * 0.5 * (1 - open), '#ffffff', (1 - open) ** 3) + sparks;
}

const show = (time: number) =>
  rocket(time, 0.06, 360, 330, 290, ['#ffcf4d', '#fff0b8']) + rocket(time, 0.19, 180, 560, 220, ['#ff6fa5', '#ffd0e4']) + rocket(time, 0.25, 556, 520, 230, ['#5ac8ff', '#d6f4ff']) +
  rocket(time, 0.33, 190, 220, 190, ['#9be15d', '#f0ffd0']) + rocket(time, 0.37, 540, 190, 180, ['#b98aff', '#ecdcff']);

/**
 * Seven is odd, so both sides, which are split by i % 2, get all the colours.
 */
const papers = ['#ffcf4d', '#ff6fa5', '#4aa8ff', '#7bd88f', '#c9a7ff', '#ff9d2e', '#ffffff'];
/** Paper that is shot up from both sides, spreads, and tumbles down. */
function confetti(time: number): string {
  return times(190, (i) => {
    const left = i % 2 === 0;
    const t = time * 1.06 - chance(i, 91) * 0.08;
    if (t <= 0) return '';
    const [aim, power] = [0.04 + 0.96 * chance(i, 92), 0.16 + 0.84 * chance(i, 93)];
    // The shot is over at t 0.385, but the fall sets in at 0.2, so the two blend at the top.
    const rise = out(clamp(t * 2.6), 3);
    const x = (left ? 0 : 720) + (left ? 1 : -1) * (aim * 660 * rise) + Math.sin(t * 9 + i) * 18 * t;
    // Math.max keeps the base from going below 0, where a fractional power gives NaN and would
    // spoil the path.
    const y = 1010 - power * 1010 * rise + 1500 * Math.max(0, t - 0.2) ** 1.55 * (0.7 + 0.5 * chance(i, 94));
    if (y > 1300 || y < -30) return '';
    const size = 13 + 11 * chance(i, 95);
    const flip = Math.cos(t * (14 + 10 * chance(i, 96)) + i);
    const colour = papers[i % papers.length];
    const shape = i % 9 === 4 ? path(starPath(0, 0, size), colour) : i % 11 === 7 ? `<path d="M-12 0Q-6 -12 0 0T12 0" fill="none" stroke="${colour}" stroke-width="5" stroke-linecap="round"/>` : `<rect x="${short(-size / 2)}" y="${short(-size * 0.8)}" width="${short(size)}" height="${short(size * 1.6)}" rx="2" fill="${colour}"/>`;
    // The paper is squashed along its own axis first, then turned. It keeps at least 0.15 of its
    // height, and its back, where flip is not above 0, is paler.
    return `<g transform="translate(${short(x)} ${short(y)}) rotate(${short(t * 300 * (left ? 1 : -1) + i * 40)}) scale(1 ${short(Math.abs(flip) * 0.85 + 0.15)})" opacity="${short(flip > 0 ? 1 : 0.78)}">${shape}</g>`;
  });
}

/** Light of the projector from above, with dust in it; drawn at half its size. */
function projector(time: number): string {
  // Used as a plain list here; only i is read.
  const beams = lives(7, 0).map(({ i }) => {
    // Seven beams fan out from -132 to 132 and sway by 9, each a seventh of a run apart.
    const lean = (i - 3) * 44 + Math.sin((time + i / 7) * 6.283) * 9;
    const opacity = 0.14 + 0.14 * pulse(time, chance(i, 101), 1 + (i % 2));
    return `<path d="M175 62H185L${short(180 + lean + 34)} 520H${short(180 + lean - 34)}Z" fill="url(#beam)" opacity="${short(opacity * 2)}"/>`;
  });
  const dust = lives(22, time).map(({ i, life }) => {
    const down = 0.15 + 0.8 * chance(i, 102);
    // The spread grows with depth, up to 165 to either side, much like the beams, whose outer edge
    // ends at 166.
    return light(180 + (chance(i, 103) - 0.5) * 330 * down + Math.sin(life * 6.283 + i) * 8, 62 + 458 * down - 26 * life, 2.2 + 2.4 * chance(i, 104), '#fff6d8', Math.sin(life * Math.PI) * 0.9);
  });
  // Only the beams are blurred; lamp and dust come after the filtered group and stay crisp.
  return `<linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fffbe8" stop-opacity=".9"/><stop offset=".4" stop-color="#ffe9b0" stop-opacity=".42"/><stop offset="1" stop-color="#c9a7ff" stop-opacity="0"/></linearGradient><filter id="soft" filterUnits="userSpaceOnUse" x="0" y="0" width="360" height="520"><feGaussianBlur stdDeviation="3.500"/></filter><g filter="url(#soft)">${beams.join('')}</g>${light(180, 62, 54 + 7 * pulse(time, 0, 2), '#ffffff', 0.95)}${dust.join('')}`;
}

export const pictures: Recipes = {
  ...effect('lihua', { size: [WIDE, HIGH], frames: 14, once: true, density: 0.75, alone: true, draw: show }),
  ...effect('sahua', { size: [720, 1280], frames: 18, once: true, density: 0.75, alone: true, solid: true, draw: confetti }),
  ...effect('shouying', { size: [360, 520], frames: 12, density: 1, alone: true, draw: projector }),
};
