import {
  bright, box, button, centred, color, ink, inner, middle, picture, skin, type, upTo, type Place, type SceneNode,
} from '../kit';

// What the pages about one script share.

/** A word between two halves of a line. */
export const heading = (text: string): SceneNode[] => [
  picture({ skin: skin('line'), x: 20, y: 24, width: 600 }),
  picture({ skin: skin('pill_light'), x: 210, y: 2, width: 220 }),
  ink({ text, x: 210, y: 2, width: 220, height: 44, ...centred, fontSize: type.note, color: color.brown }),
];

/** A label of the script, as a button that nobody can press: it has a ground and its word in one. */
const tag = (name: string, place: { x: number; y: number; width: number }): SceneNode =>
  button({
    name, skin: skin('tag_pink'), height: 40, ...place, label: '热搜体质', labelSize: type.small,
    labelColors: color.white, labelStroke: 3, labelStrokeColor: color.deep, noInput: true,
  });

/** How a script gets its golden frame. */
const golden = (text: string): SceneNode[] => [
  picture({ skin: 'ui/emoji/trophy.png', y: 18 }),
  bright({ text, x: 76, width: 320, height: 100, valign: 'middle', fontSize: type.note, leading: 8 }),
];

/** The script itself: its poster over a larger one, title, grade and keywords, and how it turns gold. */
export const scriptHead: SceneNode[] = [
  box(
    { x: 20, y: 20, width: 632, height: 336, clipped: true },
    picture({ name: 'img_poster1', skin: 'ui/icon/juben_1.jpg', y: -200, width: 632, height: 948 }),
    picture({ skin: skin('veil'), width: 632, height: 336, alpha: 0.8 }),
  ),
  picture({ skin: 'ui/tongyong/tu_jb2_2.png', x: 13, y: 13, width: 646, height: 350, noInput: true }),
  inner('component/PaiSheT_JB', { name: 'jb_view', x: 130, y: 178, ...middle, scaleX: 0.86, scaleY: 0.86 }),
  ink({ name: 'lb_jbName', longest: '《末班车只等一分钟》', x: 244, y: 40, width: 404, height: 52, fontSize: 36, color: color.gold, valign: 'middle' }),
  box(
    { x: 248, y: 100, width: 240, height: 36 },
    ...upTo(6, 1).map((star) => picture({ name: `img_star1_${star - 1}`, skin: 'ui/tongyong/tu_xing1.png', x: (star - 1) * 40 })),
  ),
  ...upTo(4).map((place) => tag(`txt_label${place}`, { x: 244 + place * 101, y: 152, width: 96 })),
  box(
    { name: 'box_jinjie', x: 250, y: 214, width: 392, height: 124 },
    ...golden('完成下方的剧本目标，\n剧本变成金色，属性更高！'),
  ),
  ink({
    name: 'lb_yzzgj', text: '金色剧本，全员属性大涨！', x: 250, y: 222, width: 392, height: 100, valign: 'middle', fontSize: 30, color: color.gold, visible: false,
  }),
];

/** The cast that it asks for. */
export const rolesAsked = (place: Place): SceneNode =>
  box(
    { width: 640, height: 221, ...place },
    ...heading('角 色'),
    box(
      { name: 'box_roles', x: 20, y: 54, width: 640, height: 160 },
      ...upTo(5).map((role) => inner('component/PaiSheT_JBXQ', { name: `view_role${role}`, x: role * 118 })),
    ),
  );

/** Its goals, and how far they are. */
export const goalsAsked = (place: Place): SceneNode =>
  box(
    { width: 640, height: 230, ...place },
    ...heading('剧本目标'),
    ...upTo(3).flatMap((goal) => [
      picture({ name: `image_goal${goal}`, skin: 'ui/tongyong/tu_gou.png', x: 28, y: 58 + goal * 54 }),
      ink({ name: `txt_goal${goal}`, longest: '3、票房达到大卖以上 10/10', x: 86, y: 58 + goal * 54, height: 44, valign: 'middle' }),
    ]),
  );
