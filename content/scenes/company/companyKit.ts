import { box, bright, centred, note, picture, skin, upTo, type Place, type SceneNode, type Scenes } from '../kit';

// Pieces that the pages of the company share.

/** Full pages and tabs stand between the drapery and the bar at the foot. */
export const TOP = 100;

/** Up to six stars of a stage, `name` holds them; code lights some and keeps them in the middle. */
export const stageStars = (place: Place & { size?: number }): SceneNode => {
  const { size = 36, ...rest } = place;
  return box(
    { name: 'box_star', width: 6 * size, height: size, anchorX: 0.5, ...rest },
    ...upTo(6).map((index) => picture({ name: `img_star_${index}`, skin: 'ui/tongyong/tu_xing7.png', x: index * size, width: size, height: size })),
  );
};

/** What an empty list says. */
export const nothing = (name: string, text: string, place: Place, label?: string): SceneNode =>
  box(
    { name, noInput: true, visible: false, width: 480, height: 190, ...place },
    picture({ skin: 'ui/emoji/newspaper_120.png', x: 180 }),
    note({ name: label, text, longest: label && text, y: 136, width: 480, height: 44, align: 'center', fontSize: 28 }),
  );

/** A sign over a room: a disc with a word under its picture. */
export const sign = (name: string, kind: string, emblem: string, word: string, place: Place): SceneNode =>
  picture(
    { name, skin: skin(`round_${kind}`), width: 104, height: 104, noInput: true, visible: false, ...place },
    picture({ skin: emblem, x: 26, y: 12, width: 52, height: 52 }),
    bright({ text: word, y: 62, width: 104, height: 32, align: 'center', valign: 'middle', fontSize: 24 }),
  );

/** Says of which day the lines below it are. */
export const dayHeading: Scenes[string] = {
  size: [616, 62],
  nodes: [
    picture({ skin: skin('line'), x: 20, y: 32, width: 576 }),
    picture({ skin: skin('pill'), x: 228, y: 8, width: 160 }),
    bright({ name: 'lab_day', longest: '更早', x: 228, y: 8, width: 160, height: 44, ...centred, fontSize: 26 }),
  ],
};
