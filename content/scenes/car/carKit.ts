import { box, middle, picture, scenery, skin, upTo, type Place, type SceneNode } from '../kit';

// Pieces that the pages of cars share.

/** A car as it is drawn: 400 × 210, its wheels on the lower edge. */
export const car = (name: string, width: number, { x = 0, y = 0 }: Place): SceneNode =>
  picture({ name, skin: 'ui/zuojia_che/che_1.png', x, y, width, height: Math.round((width * 210) / 400), noInput: true });

/** The stage of a car: up to six marks around x. Code shows some. */
export const stageMarks = (name: string, mark: string, size: number, place: Place): SceneNode =>
  box(
    { name, width: 6 * size, height: size, anchorX: 0.5, noInput: true, ...place },
    ...upTo(6).map((index) => picture({ name: `${mark}${index}`, skin: skin('star'), x: index * size, width: size, height: size })),
  );

/** Light under a car. */
export const shine = (x: number, y: number, size: number): SceneNode =>
  scenery(skin('glow_gold'), { x, y, ...middle, width: size, height: size / 2, alpha: 0.8 });
