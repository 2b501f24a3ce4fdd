import type { Recipes } from './recipe';
import { around, idOf, path, times } from './shapes';

// What moving light is drawn with. An effect is a function of time; its pictures are what it shows at equal steps.

export interface Run {
  size: [width: number, height: number];
  /** How many pictures make one run. */
  frames: number;
  /** The drawing at a share of the run, from 0 to 1. A run that is to be repeated ends where it began. */
  draw: (time: number) => string;
  /** Played once: the last picture is nearly empty. */
  once?: true;
  /** Number of the first picture. */
  first?: number;
  /** Pixels for each design pixel. */
  density?: number;
  /** Each picture is a file of its own. */
  alone?: true;
  /** It is more than light: it has dark or dull colours, too. */
  solid?: true;
}

/** The pictures of an effect: "effect/<source>/10000.png" and so on. */
export const effect = (source: string, { size, frames, draw, once, first = 10000, density = 1, alone, solid }: Run): Recipes =>
  Object.fromEntries(
    Array.from({ length: frames }, (_, i) => [
      `effect/${source}/${first + i}.png`,
      { size, svg: draw(once ? (i + 0.4) / frames : i / frames), density, ...(alone && { alone }), ...(!solid && { light: true }) },
    ]),
  );

// ==== Numbers ========================================================================================================================

export const short = (value: number) => +value.toFixed(2);
export const clamp = (value: number) => Math.min(1, Math.max(0, value));
export const mixed = (from: number, to: number, share: number) => from + (to - from) * share;
/** The share of a part of the run that has passed, from 0 to 1. */
export const within = (time: number, from: number, to: number) => clamp((time - from) / (to - from));
export const out = (t: number, power = 2) => 1 - (1 - t) ** power;
/** Up to 1 and back to 0. */
export const swell = (t: number) => Math.sin(clamp(t) * Math.PI);
/** A wave that repeats with the run: 0 to 1. */
export const pulse = (time: number, shift = 0, beats = 1) => (1 + Math.sin((time * beats + shift) * Math.PI * 2)) / 2;
/** A number from 0 to 1 that looks like chance, and is always the same. */
export function chance(...of: number[]): number {
  const x = Math.sin(of.reduce((sum, value, i) => sum + value * (12.9898 + i * 65.233), 4.1)) * 43758.5453;
  return x - Math.floor(x);
}
/** Shares of lives that begin one after the other and come round again with the run. */
export const lives = (n: number, time: number, cycles = 1) => Array.from({ length: n }, (_, i) => ({ i, life: (time * cycles + i / n + chance(i, 5) / n) % 1 }));

// ==== Light ==========================================================================================================================

const fall = [[0, 1], [0.18, 0.82], [0.36, 0.5], [0.56, 0.22], [0.78, 0.06], [1, 0]];
/** Soft round light: full in the middle, gone at r. high makes it an oval. */
export function light(x: number, y: number, r: number, colour: string, opacity = 1, high = 1): string {
  if (opacity < 0.01 || r < 0.5) return '';
  const id = idOf('light', colour.slice(1));
  const stops = fall.map(([at, strength]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${strength}"/>`).join('');
  return `<radialGradient id="${id}">${stops}</radialGradient><ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(r)}" ry="${short(r * high)}" fill="url(#${id})"${opacity < 1 ? ` opacity="${short(opacity)}"` : ''}/>`;
}

/** A ring of light, soft on both sides; thick is its part of the radius. */
export function ring(x: number, y: number, r: number, thick: number, colour: string, opacity = 1, high = 1): string {
  if (opacity < 0.01 || r < 1) return '';
  const t = short(Math.min(0.9, Math.max(0.04, thick)));
  const id = idOf('ring', colour.slice(1), t);
  const stops = [[1 - t, 0], [1 - t * 0.72, 0.3], [1 - t * 0.45, 1], [1 - t * 0.2, 0.3], [1, 0]].map(([at, strength]) => `<stop offset="${short(at)}" stop-color="${colour}" stop-opacity="${strength}"/>`).join('');
  return `<radialGradient id="${id}">${stops}</radialGradient><ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(r)}" ry="${short(r * high)}" fill="url(#${id})" opacity="${short(opacity)}"/>`;
}

/** A star of light: four thin rays around a bright core. */
export function glint(x: number, y: number, r: number, colour: string, opacity = 1, turn = 0): string {
  if (opacity < 0.02 || r < 0.6) return '';
  const ray = (length: number, thin: number) => `M0 ${short(-length)}L${thin} ${-thin}L${short(length)} 0L${thin} ${thin}L0 ${short(length)}L${-thin} ${thin}L${short(-length)} 0L${-thin} ${-thin}Z`;
  return (
    `${light(x, y, r * 0.95, colour, opacity * 0.5)}<g transform="translate(${short(x)} ${short(y)}) rotate(${short(turn)})" opacity="${short(opacity)}"><path d="${ray(r, short(r * 0.055))}" fill="#ffffff"/><path d="${ray(r * 0.66, short(r * 0.1))}" fill="${colour}" fill-opacity=".7"/></g>` +
    light(x, y, r * 0.34, '#ffffff', opacity)
  );
}

/** Something bright that flies: its head at x, y, and a tail that fades behind it. */
export function streak(x: number, y: number, degrees: number, length: number, width: number, colour: string, opacity = 1): string {
  if (opacity < 0.02 || length < 0.5) return '';
  const id = idOf('streak', colour.slice(1));
  const w = short(width / 2);
  return (
    `<linearGradient id="${id}"><stop stop-color="${colour}" stop-opacity="0"/><stop offset=".6" stop-color="${colour}" stop-opacity=".6"/><stop offset="1" stop-color="#ffffff"/></linearGradient>` +
    `<path d="M${short(-length)} 0L0 ${-w}A${w} ${w} 0 0 1 0 ${w}Z" fill="url(#${id})" transform="translate(${short(x)} ${short(y)}) rotate(${short(degrees)})" opacity="${short(opacity)}"/>`
  );
}

/** Soft beams around a middle, each as wide as its moment makes it; they turn by a whole number of beams in a run, so that they come round again. Rising ones end at the horizon. */
export function rays(x: number, y: number, r: number, n: number, colour: string, opacity: number, time: number, { turns = 1, rising = false } = {}): string {
  const id = idOf('rays', colour.slice(1), short(x), short(y), short(r));
  const stops = [[0, 1], [0.3, 0.62], [0.7, 0.16], [1, 0]].map(([at, strength]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${strength}"/>`).join('');
  const step = 360 / n;
  // Each beam is drawn three times, thinner and thinner: that makes its edges soft.
  const beams = [1, 0.66, 0.34].map((part) => {
    const d = times(n, (i) => {
      const at = (i + time * turns) * step;
      const low = rising ? Math.max(0, -Math.sin((at * Math.PI) / 180) - 0.1) : 1;
      if (low < 0.12) return '';
      const half = step * 0.24 * part * (0.55 + 0.45 * pulse(time, (i * 2) / n)) * Math.min(1, low * 2);
      return `M${x} ${y}L${around(x, y, r, at - half)}L${around(x, y, r * 1.03, at)}L${around(x, y, r, at + half)}Z`;
    });
    return path(d, `url(#${id})`, 1, ` opacity="${short(opacity * 0.42)}"`);
  });
  return `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${short(r)}">${stops}</radialGradient>${beams.join('')}`;
}

/** Sparks that leave a middle, slow down, sink a little and go out. */
export function burst(x: number, y: number, n: number, reach: number, time: number, colours: string[], { size = 5, sink = 0.15, seed = 1, from = 0, arc = 360 } = {}): string {
  return times(n, (i) => {
    const speed = 0.55 + 0.45 * chance(i, seed);
    const t = clamp(time * (0.85 + 0.3 * chance(i, seed + 1)));
    const degrees = from + ((i + chance(i, seed + 2) * 0.7) * arc) / n;
    const angle = (degrees * Math.PI) / 180;
    const way = reach * speed * out(t, 3);
    const fade = (1 - t) ** 0.7;
    const [px, py] = [x + Math.cos(angle) * way, y + Math.sin(angle) * way + reach * sink * t * t];
    const colour = colours[i % colours.length];
    const tail = reach * speed * 0.5 * (1 - t) ** 2;
    return streak(px, py, degrees + sink * 60 * t * Math.cos(angle), tail + size, size * fade, colour, fade) + light(px, py, size * 1.7 * fade, colour, fade * 0.8);
  });
}

/** Motes that rise from a ground and twinkle. */
export function motes(x: number, y: number, wide: number, high: number, n: number, time: number, colours: string[], size = 5, cycles = 1): string {
  return lives(n, time, cycles)
    .map(({ i, life }) => {
      const px = x + wide * (chance(i, 3) - 0.5) + Math.sin((life + chance(i, 4)) * 6.28) * wide * 0.04;
      const py = y - high * life * (0.7 + 0.3 * chance(i, 6));
      const s = size * (0.6 + 0.6 * chance(i, 7));
      return i % 3 ? light(px, py, s, colours[i % colours.length], swell(life)) : glint(px, py, s * 1.7, colours[i % colours.length], swell(life));
    })
    .join('');
}

// ==== Fire ===========================================================================================================================

/** Runs drops together into one shape with a clean edge. */
function melted(id: string, width: number, height: number, blur: number, drops: string): string {
  return (
    `<filter id="${id}" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${height}"><feGaussianBlur stdDeviation="${blur}"/><feColorMatrix values="1 0 0 0 0 0 1 0 0 0 0 0 1 0 0 0 0 0 9 -3.6"/></filter>` +
    `<g filter="url(#${id})">${drops}</g>`
  );
}

/** Flames on a ground around x that lick upwards, in a picture of width × height. Hot colours last. */
export function flames(width: number, height: number, time: number, { x = width / 2, wide = width * 0.5, ground = height - 8, reach = height * 0.8, colours = ['#ff3a1f', '#ff8a1e', '#ffd23e', '#fff8d0'], n = 13 } = {}): string {
  return colours
    .map((colour, layer) => {
      const shrink = 1 - layer * 0.22;
      const drops = lives(n, time, 1)
        .map(({ i, life }) => {
          const home = (chance(i, 11) - 0.5) * wide * shrink;
          // Flames lean to the middle as they rise, and wave.
          const px = x + home * (1 - life * 0.75) + Math.sin((life * 1.5 + chance(i, 12)) * 6.28) * wide * 0.05 * life;
          const tall = reach * shrink * (1 - 0.55 * Math.abs(home) / (wide / 2 + 1));
          const r = short(wide * 0.17 * shrink * (1 - life) ** 0.7 * (0.75 + 0.5 * chance(i, 13)));
          const tip = short(r * (2.2 + 2.4 * swell(life * 1.4)));
          return `<path d="M0 ${-tip}Q${short(r * 0.5)} ${short(-tip * 0.5)} ${r} 0A${r} ${r} 0 0 1 ${-r} 0Q${short(-r * 0.5)} ${short(-tip * 0.5)} 0 ${-tip}Z" transform="translate(${short(px)} ${short(ground - r - tall * life)}) rotate(${short(Math.sin((life * 1.5 + chance(i, 12)) * 6.28 + 1.2) * 16 - (home / wide) * 40)})"/>`;
        })
        .join('');
      const [foot, heart] = [short(wide * 0.3 * shrink), short(reach * 0.5 * shrink * (0.9 + 0.1 * pulse(time, layer * 0.3, 2)))];
      const bed = `<ellipse cx="${x}" cy="${short(ground - wide * 0.07 * shrink)}" rx="${short(wide * 0.42 * shrink)}" ry="${short(wide * 0.11 * shrink)}"/><path d="M${x} ${short(ground - heart)}Q${x + foot} ${short(ground - heart * 0.4)} ${x + foot} ${short(ground - wide * 0.08)}H${x - foot}Q${x - foot} ${short(ground - heart * 0.4)} ${x} ${short(ground - heart)}Z"/>`;
      return melted(`flame-${layer}`, width, height, short(wide * 0.02), `<g fill="${colour}">${bed}${drops}</g>`);
    })
    .join('');
}
