/*
 * Builds the invitation to a duel and the page that plays out its result. contender draws one
 * side, and showdown sets two such nodes into moving boxes of the same 316 × 380, so it can take
 * other nodes of that size as well. The animations find their targets by node name: ani1 brings
 * the sides in, ani2 crowns the left one, ani3 keeps the rays turning and reveals the paper, and
 * shibai is the entrance followed by the stamp of defeat. The paper comes from won, which is
 * copied with visible set to false, so the shared original stays as it is.
 */
import {
  beams, box, bright, centred, color, confetti, figure, golden, ink, marquee, middle, note, panel, picture, playerHead, popAt, press, ribbon, skin, speech,
  tapArea, tapHint, turning, type, type Animation, type Scene, type SceneNode, type Scenes,
} from '../kit';
import { poster } from '../film/filmKit';
import { won } from '../quest/quests';

// Duels with other studios: the invitation, the race at the box office.

/** One of two who compete, in full length over their name and what they took. */
export const contender = (side: 'my' | 't'): SceneNode =>
  picture(
    { skin: skin(side === 'my' ? 'dark_gold' : 'dark'), width: 316, height: 380 },
    picture({ skin: skin('spot'), x: 38, y: 8, width: 240, height: 250, alpha: 0.8, noInput: true }),
    picture({ skin: skin('podium'), x: 68, y: 230, width: 180, height: 42 }),
    figure({ name: `img_${side}_figure`, x: 58, y: 16, width: 200, height: 238 }),
    playerHead({ name: `img_${side}_head`, x: 14, y: 262, size: 58 }),
    bright({ name: `lab_${side}_name`, longest: '银幕小夏小夏小', x: 82, y: 268, width: 222, height: 46, fontSize: 28, valign: 'middle' }),
    golden({ name: `lab_${side}_score`, longest: '明星总评分:999.9万', x: 12, y: 316, width: 292, height: 54, fontSize: 30, ...centred }),
  );

/**
 * Shared by ani1 and shibai, so a win and a defeat open alike. The sides start outside the 720 of
 * the stage: -340 + 316 ends at -24, and 740 lies past the right edge. They must end at 32 and
 * 372, the x of their boxes in showdown, or they would come to rest off their places. The VS is
 * timed at 8, just before the slide ends at 10.
 */
const duelIn: Animation['tracks'] = { _mine: { x: [[0, -340], [10, 32, 'backOut']] }, _other: { x: [[0, 740], [10, 372, 'backOut']] }, _versus: popAt(8) };
/**
 * Made once when the module loads, so whoever imports it shares the same object. To vary the
 * pieces for one page, copy them as showdown does with won.papers; a change made in place would
 * show up for the other users too.
 */
export const falling = confetti(16);

/** How two fare at the box office: a title, whoever stands on the left and on the right, and the player's advisor, who has the last word. */
export const showdown = (title: string, mine: SceneNode, other: SceneNode): Scene => ({
  nodes: [
    box(
      { name: 'box_top', width: 720, height: 150 },
      marquee(
        { x: 130, y: 40, width: 460, height: 104 },
        ink({ name: 'lab_title', text: title, longest: title, width: 460, height: 100, fontSize: 50, ...centred }),
      ),
    ),
    picture({ name: '_light', skin: skin('rays'), x: 190, y: 450, ...middle, width: 900, height: 900, alpha: 0, noInput: true }),
    box({ name: '_mine', x: 32, y: 280, width: 316, height: 380, noInput: true }, mine),
    box({ name: '_other', x: 372, y: 280, width: 316, height: 380, noInput: true }, other),
    golden({ name: '_versus', text: 'VS', x: 360, y: 470, ...middle, width: 130, height: 100, fontSize: 72, ...centred }),
    ...won.papers.map((paper) => ({ ...paper, props: { ...paper.props, visible: false } })),
    picture({ name: '_crown', skin: 'ui/emoji/crown_120.png', x: 190, y: 264, ...middle, alpha: 0 }),
    box(
      { name: 'box_fail', x: 190, y: 252, ...middle, width: 260, height: 90, angle: -8, visible: false },
      picture(
        { name: '_lost', skin: skin('button_red'), x: 130, y: 45, ...middle, width: 260, height: 88 },
        bright({ text: '惜 败', width: 260, height: 82, fontSize: 46, ...centred }),
      ),
    ),
    box({ name: 'box_barrage', y: 160, width: 720, height: 110, noInput: true }),
    box(
      { name: 'box_ava', x: 72, y: 690, width: 576, height: 470 },
      speech(
        { name: 'box_tip', x: 90, y: 250, tail: 110, width: 560, height: 214 },
        ink({
          name: 'lab_typer', longest: '恭喜你用《末班车只等一分钟》成功击败对手，获得进阶资格', x: 34, y: 20, width: 492, height: 172, fontSize: 32, leading: 8,
          valign: 'middle', wordWrap: true,
        }),
      ),
      figure({ name: 'image_avacom', x: 90, y: 500, anchorX: 0.5, anchorY: 1, width: 180, height: 240, scaleX: 0.7, scaleY: 0.7 }),
    ),
    tapArea('btn_close1'),
    tapHint('点击空白处关闭'),
  ],
  animations: {
    ani1: { tracks: duelIn },
    ani2: { tracks: { _crown: { alpha: [[0, 0], [4, 1]], y: [[0, 120], [12, 264, 'backOut']] }, _light: { alpha: [[0, 0], [14, 0.7]] } } },
    ani3: {
      loop: true,
      length: 600,
      tracks: { _light: { angle: [[0, 0], [600, 360]] }, ...Object.fromEntries(Object.keys(won.tracks).map((name) => [name, { visible: [[0, true]] }])) },
    },
    fall: { auto: true, tracks: won.tracks },
    shibai: {
      tracks: {
        ...duelIn,
        _lost: { scaleX: [[0, 0], [18, 0], [19, 2.4, 'step'], [26, 1, 'sineIn']], scaleY: [[0, 0], [18, 0], [19, 2.4, 'step'], [26, 1, 'sineIn']] },
      },
    },
  },
});

/**
 * DuanWei_HS is built as this object is evaluated, so contender, duelIn and showdown have to be
 * declared above it. In that scene the track fall is marked auto and moves the paper while it is
 * still hidden; it is seen once ani3 sets visible. shibai keeps _lost at scale 0 until frame 18,
 * then stamps it from 2.4 down to 1 by 26, but it does not show box_fail, which the caller must
 * do. In the invitation, the texts at x 300 end at 570, inside the inset that ends at 584.
 */
export const scenes: Scenes = {
  DuanWei_YQH: {
    nodes: [
      beams(360, 480, 1200, 0.4),
      panel(
        { x: 50, y: 240, width: 620, height: 640 },
        playerHead({ name: 'img_head', x: 44, y: 72, size: 150 }),
        ink({ name: 'txt_name', longest: '蜡笔小可爱', x: 214, y: 76, width: 370, height: 50, fontSize: 36, valign: 'middle' }),
        ink({ text: '你的电影，只配放给猫看！', x: 214, y: 134, width: 380, height: 84, valign: 'middle', wordWrap: 'even' }),
        picture({ skin: skin('inset'), x: 36, y: 250, width: 548, height: 352 }),
        poster({ name: 'img_poster', title: 'txt_poster', x: 60, y: 268, width: 196, angle: -3 }),
        note({ text: '对手新片', x: 300, y: 292, width: 270, fontSize: type.body }),
        ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 300, y: 332, width: 270, height: 92, valign: 'middle' }),
        note({ text: '票房', x: 300, y: 446, width: 270, fontSize: type.body }),
        ink({
          name: 'txt_ticket', longest: '9999.9万', x: 300, y: 484, width: 270, height: 74, fontSize: 56, color: color.amber, stroke: 6, strokeColor: color.white,
          valign: 'middle',
        }),
      ),
      ribbon('票房挑战书', { x: 130, y: 196, width: 460 }),
      press('接受挑战', { name: 'btn_challenge', x: 360, y: 972, width: 380, height: 104 }),
    ],
    animations: { turn: turning },
  },

  DuanWei_HS: showdown('票房对决', contender('my'), contender('t')),
};
