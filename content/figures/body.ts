import type { Person } from '../people';
import type { Point, Widths } from './draw';

/** What the two bodies differ in. Down is positive; the trunk's joint is the waist, a limb's its upper end. */
export interface Body {
  man: boolean;
  /** Size of the hands. */
  hand: number;
  /** Joints of the arms from the waist, and of the legs from the hips' joint. */
  shoulder: [x: number, y: number];
  hip: [x: number, y: number];
  neck: number;
  /** The trunk's side from the neck over shoulder, armpit and waist to the hip. */
  side: Point[];
  upperArm: Widths;
  lowerArm: Widths;
  thigh: Widths;
  shin: Widths;
}

/** Lengths of the bones; the neck's joint is counted from the waist. */
export const LENGTH = { neck: -122, upperArm: 52, lowerArm: 48, thigh: 92, shin: 90, ankle: 18 };

export const bodies: Record<Person['sex'], Body> = {
  man: {
    man: true, hand: 1.16, shoulder: [45, -82], hip: [18, 22], neck: 15,
    side: [[20, -106], [34, -101], [48, -95], [54, -82], [47, -66], [42, -46], [38, -18], [36, 0], [38, 16], [39, 36]],
    upperArm: [[0, 12.5], [20, 12], [52, 10.3]], lowerArm: [[0, 10.3], [14, 10.6], [48, 7.6]],
    thigh: [[0, 20], [30, 19], [92, 13]], shin: [[0, 13], [24, 13], [90, 8]],
  },
  woman: {
    man: false, hand: 1.04, shoulder: [36, -84], hip: [16.5, 22], neck: 11.5,
    side: [[15, -106], [25, -101], [37, -96], [43, -84], [36, -72], [34.5, -60], [28, -38], [23.5, -14], [26, 0], [33, 14], [35.5, 36]],
    upperArm: [[0, 9.2], [18, 8.6], [52, 7.4]], lowerArm: [[0, 7.4], [12, 7.7], [48, 5.4]],
    thigh: [[0, 18.5], [28, 18], [92, 11]], shin: [[0, 11], [22, 11.6], [60, 8.5], [90, 6]],
  },
};

/** The trunk's side between two heights, a little wider. */
export function sideOf({ side }: Body, from: number, hem: number, wider = 0): Point[] {
  const next = side.findIndex(([, y]) => y >= hem);
  const [a, b] = [side[next - 1], side[next]];
  const x = next < 1 ? side.at(-1)![0] : a[0] + ((b[0] - a[0]) * (hem - a[1])) / (b[1] - a[1]);
  const part: Point[] = [...side.filter(([, y]) => y >= from && y < hem), [x, hem, true]];
  return part.map(([x, y, corner]) => [x + (y > -80 ? wider : wider / 2), y, corner]);
}
export const hipOf = ({ side }: Body) => side.at(-1)![0];
export const waistOf = ({ side }: Body) => side.find(([, y]) => y === 0)![0];
