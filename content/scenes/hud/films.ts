/*
 * Shows the running films as a strip at the left edge, and describes the two pieces that go with
 * it: the cell of one film and the small board with its takings. The list names its cell component
 * by path, so that string and the key in the scene table must stay the same. A row takes 100, the
 * cell's 90 and a space of 10, so the height of 380 shows three films whole and 80 of the fourth.
 */
import { box, bright, centred, color, ink, list, middle, picture, type, upTo, type SceneNode, type Scenes } from '../kit';
import { hud } from './hudKit';

// Films in the cinemas, at the left edge.

export const films: SceneNode = box(
  { name: 'box_left', x: -1, y: 205, width: 132, height: 530, clickThrough: true },
  box(
    { name: 'box_film_list', width: 132, height: 530, clickThrough: true, visible: false },
    picture({ name: 'image_film_back', skin: hud('film_strip'), width: 132, height: 240, solid: true }),
    box(
      { name: 'box_list', y: 75, width: 132, height: 380, clickThrough: true },
      list('component/Hud_T', { name: 'list_film', longest: 4, width: 126, height: 380, columns: 1, spaceY: 10, elastic: 100, bar: 'none' }),
    ),
  ),
);

/**
 * The holes of the film strip come in pairs at x 8 and 109, 25 apart downwards: hole 0 is at y 3
 * and hole 3 at 78, still inside the cell's 90. The pulse grows iamge_hon to 1.05 and fades it to
 * 0.8 at 20, then returns by 40 to where it began, so the loop has no jump; the middle anchor
 * keeps it growing evenly to all sides. The odd spelling of that name stands in the node and in
 * the track, and both must match. img_pillar_vector is an empty box inside the dark plate, and the
 * leading of -6 helps two lines fit into 42.
 */
export const film: Scenes = {
  // A film in the cinemas: the reel turns as long as it runs.
  'component/Hud_T': {
    size: [126, 90],
    nodes: [
      ...upTo(4).flatMap((hole) => [8, 109].map((x) => picture({ skin: hud('film_hole'), x, y: 3 + hole * 25, alpha: 0.75 }))),
      picture({ name: 'image_head', skin: 'ui/icon/juben_1.jpg', x: 63, y: 45, width: 54, height: 81, ...middle }),
      picture({ name: 'image_eff', skin: hud('film_reel'), x: 84, y: 69, width: 36, height: 36, ...middle, noInput: true }),
      picture({ name: 'iamge_hon', skin: hud('film_earned'), x: 63, y: 45, width: 57, height: 82, ...middle, visible: false, noInput: true }),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          iamge_hon: {
            scaleX: [[0, 1], [20, 1.05, 'sineInOut'], [40, 1, 'sineInOut']],
            scaleY: [[0, 1], [20, 1.05, 'sineInOut'], [40, 1, 'sineInOut']],
            alpha: [[0, 1], [20, 0.8, 'sineInOut'], [40, 1, 'sineInOut']],
          },
        },
      },
    },
  },
  // The takings of a new film, day by day, while its page is away.
  OfficeBookingpillar: {
    size: [128, 156],
    nodes: [
      bright({ name: 'lab_name', longest: '《星河..', width: 126, height: 26, ...centred, fontSize: type.small }),
      picture({ skin: 'ui/tongyong/kit_dark.png', x: 8, y: 27, width: 110, height: 57 }),
      box({ name: 'img_pillar_vector', x: 18, y: 33, width: 98, height: 45 }),
      ink({
        name: 'lab_office_booking', longest: '第10天: +8888.8万', x: 63, y: 105, ...middle, width: 124, height: 42, ...centred, fontSize: type.small, leading: -6,
        wordWrap: 'even', color: color.gold,
      }),
      ink({ name: 'lab_day_remain', longest: '还将上映30天', x: 1, y: 125, width: 124, height: 24, ...centred, fontSize: type.small, color: color.white }),
    ],
  },
};
