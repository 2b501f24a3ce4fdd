import { box, centred, figure, ink, middle, picture, purse, skin, type Animation, type Place, type SceneNode } from '../kit';

// Pieces that the offices of a group share.

/** What the player can spend in the group. */
export const shares = (place: Place): SceneNode => purse({ icon: 'ui/icon/item_95.png', value: 'lab_share', ...place });

/** The player's own figure behind the upper edge of a paper, which lies over its feet. */
export const host = (x = 110, y = 470): SceneNode => figure({ name: 'image_avacom', x, y, anchorX: 0.5, anchorY: 1, width: 240, height: 400 });

/** Where the three best groups stand, the first one in the middle; and from where on something else may follow below. */
export const PODIUM = { places: [[360, 0], [132, 34], [588, 44]] as const, height: 330 };

/** Names of what a place on the podium holds; code changes them by the number of the place, which each ends in. */
export interface PodiumNames {
  box: string;
  icon: string;
  grade: string;
  name: string;
}

/** One of the three best groups: its emblem over a pedestal with its name, and up to two lines below that, from y 204 on. */
export function podium(place: number, { box: whole, icon, grade, name }: PodiumNames, y: number, ...lines: SceneNode[]): SceneNode {
  const [x, down] = PODIUM.places[place];
  const size = place ? 104 : 124;
  return box(
    { name: `${whole}${place}`, x, y: y + down, anchorX: 0.5, width: 216, height: PODIUM.height - down },
    picture({ skin: skin(place ? 'row' : 'row_gold'), y: 134, width: 216, height: PODIUM.height - down - 134 }),
    picture({ name: `${icon}${place}`, skin: 'ui/jituan/item_jt1.png', x: 108, y: 72, ...middle, width: size, height: size, noInput: true }),
    picture({ name: `${grade}${place}`, skin: 'ui/jituan/item_jt_pz3.png', x: 108, y: 72, ...middle, width: size, height: size, noInput: true }),
    picture({ skin: `ui/tongyong/top_${place + 1}.png`, x: 108, y: 136, ...middle, width: 56, height: 56, noInput: true }),
    ink({ name: `${name}${place}`, longest: '星光大道星', y: 164, width: 216, height: 38, ...centred, fontSize: 26 }),
    ...lines,
  );
}

/** The three rise one after the other, the best one last. `box` and `y` are those of the podium. */
export const podiumRises = (box: string, y: number): Animation => ({
  tracks: Object.fromEntries(
    [2, 1, 0].map((place, turn) => {
      const rest = y + PODIUM.places[place][1];
      const start = 4 * turn + 1;
      return [`${box}${place}`, { alpha: [[0, 0], [start, 0], [start + 7, 1]], y: [[0, rest + 60], [start, rest + 60], [start + 11, rest, 'backOut']] }];
    }),
  ),
});
