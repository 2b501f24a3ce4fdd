/*
 * Builds the page on which a newly signed star is presented: a large card with figure, stars, name
 * and two tags, with light and paper around it. The constants above the scene work out the motion
 * once, and the scene then names the nodes that those tracks move. The paper and the light turn by
 * themselves or in a loop, while the landing is a separate animation to be started when the card
 * is at rest.
 */
import {
  box, bright, centred, color, confetti, figure, ink, middle, picture, press, scenery, skin, tapArea, tapHint, turning, upTo,
  type Animation, type Key, type SceneNode, type Scenes,
} from '../kit';
import { dome, veil } from './scoutKit';

// Whoever is found steps into the light.

/** A figure's measure on the card: their feet come to 103, 260 of their place. */
const LARGE = 1.16;

/** Paper for the great stars. */
const falling = confetti(14);
/** The spinning card has come to rest, and its marks fall into their places. */
const landing: Animation = {
  tracks: {
    _flash: { alpha: [[0, 0], [1, 0.9], [12, 0, 'sineOut']], scaleX: [[0, 0.5], [12, 1.5, 'sineOut']], scaleY: [[0, 0.5], [12, 1.5, 'sineOut']] },
    ...Object.fromEntries(
      upTo(6).map((index) => {
        // Each star sets out 3 frames after the one before: frames 1, 4, 7 and so on to 16. The 1
        // keeps the first star's waiting key apart from the key at frame 0.
        const at = 1 + index * 3;
        // Heights are relative to the row, where 0 is at rest. The first star waits at -110, lands
        // at frame 6, hops to -12 at 8 and rests at 10; the last lands at 21 and rests at 25.
        const y: Key[] = [[0, -110], [at, -110], [at + 5, 0, 'quadIn'], [at + 7, -12, 'sineOut'], [at + 9, 0, 'sineInOut']];
        // Without the key at its start a star would fade in slowly from frame 0. It is fully there
        // at +3, two frames before it lands.
        return [`star${index}`, { y, alpha: [[0, 0], [at, 0], [at + 3, 1]] }];
      }),
    ),
  },
};

/**
 * The two tags flank the ribbon, which runs from 149 to 469. At x 24 and 476 with a width of 118
 * they leave 7 on either side of it and 24 to the edges of the 618 card.
 */
const kind = (index: number, x: number, paint: string): SceneNode =>
  box(
    { name: `box_${index}`, x, y: 688, width: 118, height: 48 },
    picture({ skin: skin(`tag_${paint}`), width: 118, height: 48 }),
    ink({ name: `txt_type${index}`, longest: '演技派', width: 118, height: 45, ...centred, color: color.white }),
  );

/**
 * The figure is placed by its feet: 309 - 103 × 1.16 and 594 - 260 × 1.16 put them at 309, 594,
 * the middle of the card, whatever LARGE is. In box_sign two boxes share one place, and the second
 * starts hidden; show one at a time. Papers and their tracks come from the same confetti call,
 * which keeps their names in step.
 */
export const scenes: Scenes = {
  T_QYMX: {
    nodes: [
      dome(),
      veil({ alpha: 0.4 }),
      scenery(skin('rays'), { name: '_rays', x: 360, y: 560, width: 1500, height: 1500, alpha: 0.45 }),
      scenery(skin('glow_gold'), { name: 'img_aura', x: 360, y: 560, width: 1500, height: 1700, blendMode: 'add', alpha: 0.8, visible: false }),
      tapArea('btn_close1', {}, tapHint('点击空白处关闭')),
      box(
        { name: 'box_all', x: 360, y: 568, ...middle, width: 618, height: 880, clickThrough: true },
        picture({ name: 'img_bg', skin: 'ui/qianyuemingxing/tu_di1_1.png' }),
        picture({ name: 'image_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 34, y: 26, width: 64, height: 64 }),
        figure({ name: 'image_ava', x: 309 - 103 * LARGE, y: 594 - 260 * LARGE, width: 206, height: 260, scaleX: LARGE, scaleY: LARGE }),
        box(
          { name: 'box_star', x: 309, anchorX: 0.5, y: 616, width: 267, height: 48 },
          ...upTo(6).map((index) => picture({ name: `star${index}`, skin: skin('star'), x: index * 45, width: 46, height: 46 })),
        ),
        picture({ skin: skin('ribbon'), x: 149, y: 666, width: 320, height: 84 }),
        bright({ name: 'txt_name', longest: '奥古斯特·雷', x: 159, y: 670, width: 300, height: 72, ...centred, fontSize: 42 }),
        kind(0, 24, 'violet'),
        kind(1, 476, 'blue'),
        box(
          { name: 'box_sign', x: 59, y: 764, width: 500, height: 64, clickThrough: true },
          box(
            { name: 'box_ChangeName', width: 500, height: 64 },
            bright({ text: '签约成功！', width: 250, height: 60, align: 'right', valign: 'middle', fontSize: 34, color: color.gold }),
            press('改个名字', { name: 'btn_changeName', kind: 'blue', height: 60, x: 366, y: 30, width: 180, labelSize: 26 }),
          ),
          box(
            { name: 'box_ToDiamond', width: 500, height: 64, visible: false },
            bright({ text: '老朋友啦，换成合同', width: 310, height: 60, align: 'right', valign: 'middle', fontSize: 30 }),
            picture({ name: 'img_icon', x: 320, y: 2, width: 58, height: 58 }),
            bright({ name: 'label_NumDiiamond', longest: '100', x: 384, width: 110, height: 60, valign: 'middle', fontSize: 36, color: color.gold }),
          ),
        ),
      ),
      box({ name: 'box_party', width: 720, height: 1280, noInput: true, visible: false }, ...falling.papers),
      scenery(skin('glow'), { name: '_flash', x: 360, y: 568, width: 1100, height: 1100, alpha: 0, blendMode: 'add' }),
      press('炫耀一下', { name: 'btn_share', edge: 'bottom', x: 360, y: 1059, width: 300 }),
      box({ name: 'box_tip', y: -160, width: 720, height: 1600 }),
    ],
    animations: { turn: turning, landing, fall: { auto: true, tracks: falling.tracks } },
  },
};
