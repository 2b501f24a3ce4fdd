/*
 * Lays out what is shown before the shooting: the director with five attributes and a speech
 * bubble, the title of the film, and the cards that present the cast. One function makes both
 * cards, mirrored by a flag, and another makes an attribute from its place; the scenes table calls
 * them once, as the module loads. Texts here are mostly samples for the longest content, on nodes
 * that are reached by name.
 */
import { box, bright, centred, color, figure, ground, ink, middle, picture, scenery, skin, upTo, type SceneNode, type Scenes } from '../kit';
import { turned } from './shoot';

// Before the shoot: who plays, and what the director brings.

/** Somebody of the cast, as one frame of a film: the head at one side, the names at the other. */
function card(left: boolean): Scenes[string] {
  // The two cards mirror each other across the width of 720: names run from 300 to 640 beside a
  // head at 194, or from 80 to 420 beside one at 526. The same x is the resting place of the
  // name's slide below, which starts 120 away, at 420 or at -40, so both follow when it changes
  // here. The const assertion keeps align as the literal 'left' or 'right' instead of a plain
  // string.
  const words = { x: left ? 300 : 80, width: 340, align: left ? 'left' : 'right' } as const;
  return {
    size: [720, 250],
    nodes: [
      box(
        { name: '_film', width: 720, height: 250 },
        picture({ skin: `ui/haibao/light_${left ? 0 : 1}.png`, x: 68, y: 18 }),
        picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: left ? 194 : 526, y: 246, anchorX: 0.5, anchorY: 1, width: 234, height: 234 }),
        picture({ skin: 'ui/haibao/frame.png' }),
        bright({ name: 'txt_name', longest: '奥古斯特·雷', y: 54, height: 80, fontSize: 52, color: '#fff3c9', valign: 'middle', ...words }),
        box(
          { name: '_part', x: left ? 300 : 220, y: 142, width: 200, height: 46 },
          picture({ skin: skin('pill'), width: 200 }),
          ink({ name: 'txt_role', longest: '末班车司机', width: 200, height: 44, color: color.white, ...centred }),
        ),
      ),
    ],
    animations: {
      ani1: {
        tracks: {
          _film: { x: [[0, left ? -760 : 760], [12, 0, 'sineOut']] },
          image_head: { y: [[0, 480], [10, 480], [20, 246, 'sineOut']] },
          txt_name: {
            alpha: [[0, 0], [12, 0], [20, 1]],
            x: [[0, words.x + (left ? 120 : -120)], [12, words.x + (left ? 120 : -120)], [22, words.x, 'sineOut']],
          },
          _part: { alpha: [[0, 0], [16, 0], [24, 1]] },
        },
      },
    },
  };
}

/** What an attribute of the director is. */
const talent = (place: number): SceneNode => {
  // Three places above and two below, read by index, so a place beyond 4 would fail as the missing
  // pair is taken apart. The offset puts place 0 at 328, 467 and place 3 at 390, 594.
  const [x, y] = [[308, 487], [438, 487], [571, 487], [370, 614], [502, 614]][place];
  return box(
    { name: `box_attr${place}`, x: x + 20, y: y - 20, ...middle, width: 124, height: 110 },
    picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 62, y: 30, ...middle, width: 64, height: 64 }),
    ink({ name: `txt_attr${place}`, longest: '+99999', y: 64, width: 124, height: 42, fontSize: 32, color: color.gold, ...centred }),
    ink({ name: `txt_add${place}`, longest: '', y: 100, width: 124, height: 36, color: '#8ff08a', stroke: 4, strokeColor: color.deep, ...centred }),
  );
};

/**
 * The five attributes come after box1 so that they lie on its dark panel. The bubble hangs from
 * its lower edge at 370, just above the panel's top at 392, and its fixed point is near the tail,
 * so scaling would let it grow from there. The turn lasts 900 frames to match the keys it borrows.
 */
export const scenes: Scenes = {
  PaiShe_SXJC: {
    nodes: [
      box(
        { name: 'box1', width: 720, height: 1280 },
        scenery(skin('rays_violet'), { name: '_rays', x: 450, y: 540, width: 1000, height: 1000, alpha: 0.6 }),
        picture({ skin: skin('dark_gold'), x: 224, y: 392, width: 476, height: 300 }),
        picture({ skin: skin('spot'), x: -60, y: -160, width: 400, height: 1160, alpha: 0.35, noInput: true }),
      ),
      ...upTo(5).map(talent),
      figure({ name: 'image_avacom', x: 124, y: 960, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 1.3, scaleY: 1.3 }),
      box(
        { name: 'box0', x: 150, y: 370, anchorX: 0.2, anchorY: 1, width: 560, height: 170 },
        picture({ skin: skin('bubble'), width: 560, height: 140 }),
        picture({ skin: skin('bubble_tail'), x: 88, y: 134 }),
        ink({ name: 'lab_typer', longest: '这个类型和剧本太搭了，灵感挡都挡不住！', x: 30, y: 12, width: 500, height: 114, fontSize: 32, leading: 8, ...centred, wordWrap: true }),
      ),
      box({ name: 'btn_close', visible: false }),
    ],
    animations: { turn: { auto: true, length: 900, tracks: { _rays: { angle: turned } } } },
  },

  FilmStartLoding: {
    nodes: [
      ground('premiere'),
      box({ name: 'box_panel', width: 720, height: 1280 }),
      bright({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 20, y: 1202, width: 680, height: 64, fontSize: 44, color: color.gold, ...centred }),
    ],
  },

  'component/FilmStartLodingLeft': card(true),

  'component/FilmStartLodingRight': card(false),
};
