/*
 * Draws the hands and what they hold as SVG strings, with the wrist or the grip at 0,0. Each hand
 * is a function of the skin colour that stacks fingers, palm and creases from back to front, so
 * the order of the terms decides what covers what. Props are ready strings instead, and held
 * shifts an icon until its grip meets the origin: the clapper at size 96 with grip 8,27 moves by
 * -24,-81.
 */
import { blob, path, shade, stroke } from './draw';
import { icon, put } from '../pictures/shapes';

/**
 * The black line is 0.7 wider than the coloured one over it, which leaves an edge of 0.35 on
 * either side.
 */
const finger = (d: string, width: number, fill: string) => stroke(d, '#000', width + 0.7) + stroke(d, fill, width);
const crease = (d: string) => stroke(d, '#000', 0.8, 0.35);

/** Hands hang down from their joint; the thumb shows the way the person faces. */
export const hands = {
  relaxed: (c: string) =>
    blob([[-5, -4], [5, -4], [6.5, 5], [7, 14], [4, 23], [-2, 24], [-6, 17], [-6.5, 6]], c) + finger('M4 5Q9 9 7.500 15', 4.2, c) + path('M-3 -4H5L6 6L3 9Z', c, '') + crease('M0 17L0.600 23M-3.400 16L-3.600 21'),
  // The palm comes after the fingers and has no hairline, so it hides their roots without a seam.
  open: (c: string) => finger('M-3 8L-13 12M-4.600 13L-9.500 27M-1 14L-2.200 30.500M2.600 14L5 29M5 12L11.500 24', 5, c) + blob([[-4.5, -5], [4.5, -5], [7.5, 8], [6, 16], [-5.5, 16], [-6.5, 6]], c, ''),
  fist: (c: string) =>
    blob([[-5, -4], [5, -4], [8, 4], [8.5, 13], [4, 18], [-5, 18], [-9, 13], [-8, 4]], c) + crease('M-4 17.500V11M0 18V11M4 17.500V11') + finger('M6 5Q4 10 -2 9', 4.2, c) + path('M0 -4H5L8 4L5 7L2 4Z', c, ''),
  // The finger starts under the fist and takes the place of the crease at -4, hence two creases
  // here and three in the fist.
  point: (c: string) =>
    finger('M-4 13L-5 30', 5, c) + blob([[-5, -4], [5, -4], [8, 4], [8.5, 13], [4, 18], [-5, 18], [-8, 13], [-7.5, 4]], c) + crease('M0 18V11M4 17.500V11') + finger('M6 5Q4 10 -2 9', 4.2, c) + path('M0 -4H5L8 4L5 7L2 4Z', c, ''),
  thumb: (c: string) =>
    finger('M6 6L16 2', 5.4, c) + blob([[-5, -4], [5, -4], [8, 4], [8.5, 13], [4, 18], [-5, 18], [-9, 13], [-8, 4]], c) + crease('M-4 17.500V11M0 18V11M4 17.500V11') + path('M0 -4H5L8 4L5 7L2 4Z', c, ''),
} satisfies Record<string, (fill: string) => string>;
export type Hand = keyof typeof hands;

/** An icon that is held: its size, and the point that the hand grips, in 32nds of the icon. */
const held = (name: string, size: number, x: number, y: number, mirrored = false) =>
  `<g transform="scale(${mirrored ? -1 : 1} 1)">${put(+((-x * size) / 32).toFixed(2), +((-y * size) / 32).toFixed(2), icon(name, size))}</g>`;

/**
 * Drawn around its grip, so it needs no held. The gleam's opacity travels in blob's edge argument,
 * which also drops its hairline.
 */
const helmet =
  blob([[-36, -4], [-26, -36], [0, -48], [26, -36], [36, -4], [28, 16, true], [-28, 16, true]], '#f4f2fa') + blob([[-26, -6], [-18, -28], [0, -33], [18, -28], [26, -6], [16, 6], [-16, 6]], '#4b3a9c') +
  blob([[-20, -8], [-14, -24], [-2, -28], [-10, -6]], '#9fd8ff', ' fill-opacity=".6"') + path('M-30 10H30V18H-30Z', '#ff9d2e') + shade('M14 -42Q36 -30 36 -4L28 10H16Q34 -16 14 -42Z', 0.1);

/** What the right hand holds, the grip at 0,0. */
export const props = {
  clapper: held('clapper-board', 96, 8, 27),
  magnifier: held('magnifying-glass-tilted-left', 84, 25.5, 25.5),
  megaphone: held('megaphone', 88, 23, 25),
  pan: held('cooking', 88, 27, 27, true),
  microphone: held('microphone', 66, 9, 23, true),
  fan: held('folding-hand-fan', 84, 17, 17, true),
  clipboard: held('clipboard', 70, 9, 24),
  briefcase: held('briefcase', 76, 16, 4),
  trophy: held('trophy', 78, 16, 22),
  umbrella: held('umbrella', 112, 16, 27),
  tea: held('teacup-without-handle', 60, 16, 25),
  rose: held('rose', 64, 15, 27),
  script: held('page-with-curl', 70, 10, 22),
  helmet,
} satisfies Record<string, string>;
export type Prop = keyof typeof props;
