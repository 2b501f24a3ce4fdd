/*
 * Lays out the day's rankings and the page of a film in them, as plain scene data without
 * behaviour. The main scene holds two rankings of one shape in the same place, films and
 * directors, of which one starts hidden. Their lists name their row scenes by key, and those rows
 * stand further down in the same record, so a key must change in both places. Small builders for
 * place, takings and the player's strip serve both rankings, while the podium height ties the
 * frame to its cells. Values shown here are samples or defaults, and the node names are the
 * handles by which they can be filled.
 */
import {
  bar, box, bright, canopy, centred, checkBox, closeAnywhere, color, figure, filmPoster, foot, footTabs, ground, ink, label, list, middle, note, panel, picture,
  pill, pips, playerHead, press, ribbon, richInk, skin, starHead, type, upTo, type Animation, type SceneNode, type Scenes,
} from '../kit';
import { bill } from '../film/filmKit';

// The rankings of a day, and a film in them.

/** How far the studio has come with something that its block asks for. */
const progress = ([name, gauge, value]: string[], text: string, y: number, skinOf: string): SceneNode =>
  box(
    { name, x: 188, y, width: 320, height: 40 },
    bright({ text, width: 60, height: 38, valign: 'middle', fontSize: type.small }),
    bar({ name: gauge, skin: skin(skinOf), x: 58, y: 8, width: 112, height: 22, value: 0.6 }),
    bright({ name: value, longest: '99.9万/99.9万', x: 178, width: 158, height: 38, valign: 'middle', fontSize: type.small }),
  );

/** A place: a medal for the first three, else its number. */
const rank = ([medal, number]: string[], x: number, y: number): SceneNode[] => [
  ink({ name: number, longest: '100', x: x - 36, y: y - 24, width: 72, height: 48, ...centred, fontSize: 32 }),
  picture({ name: medal, skin: 'ui/tongyong/top_1.png', x, y, ...middle, visible: false }),
];

/** The player's own place, below the list. */
const own = (name: string, ...nodes: SceneNode[]): SceneNode =>
  picture({ name, edge: 'bottom', skin: skin('row_gold'), x: 8, y: 1070, width: 704, height: 84, visible: false }, ...nodes);

/**
 * The takings at the right end of a row or of the player's own strip. Text is aligned right, so
 * figures of different length end at one edge: x + 160, which is 660 in a row 688 wide and 680 in
 * a strip 704 wide. Whatever stands to the left must end before x: in the strips the film title
 * ends at 166 + 330 = 496 and the player's name at 500, both short of 520. The name is a parameter
 * because both strips live in one scene and need different names, while the two row scenes can
 * both use txt_ticket. Podium cells centre their figure and build their own.
 */
const ticket = (name: string, x: number): SceneNode =>
  ink({ name, longest: '9999.9万', x, width: 160, height: 80, align: 'right', valign: 'middle', fontSize: 30, color: color.brown });

/** How high the best three stand over the others. */
const PODIUM = 278;

/** One of the two rankings: the best three on a podium, the others in a list, and the player. */
const ranking = (name: string, [best, list_, cell]: string[], visible: boolean, ownPlace: SceneNode): SceneNode =>
  box(
    { name, edge: 'top', width: 720, height: 1280, clickThrough: true, visible },
    picture({ skin: skin('dark_gold'), x: 8, y: 386, width: 704, height: 330 }),
    list('component/DuanWeiT_top3', { name: best, longest: 3, x: 18, y: 390, width: 684, height: PODIUM, rows: 1, direction: 'across', spaceX: 6 }),
    panel({ edge: 'fill', x: 8, y: 386 + PODIUM, width: 704, height: 674 - PODIUM }),
    box(
      { x: 16, y: 396 + PODIUM, width: 688, height: 654 - PODIUM },
      list(cell, { name: list_, edge: 'fill', longest: 4, width: 688, height: 654 - PODIUM, columns: 1, elastic: 100 }),
    ),
    ownPlace,
  );

/**
 * The pulse of a highlighted row, shared by the film rows and the director rows. The track finds
 * its node by name, so `_shine` here and the name of the picture below must stay the same. Alpha
 * jumps from 0 to 0.7 within the first frame, swells to 1 at frame 30 and sinks back to 0.7 at
 * frame 60, after which the loop begins again. It is not marked auto, so these rows rest unlit
 * unless something plays ani1 by that name. Podium cells have no `_shine` node and therefore take
 * no animation from here.
 */
const glow: Record<string, Animation> = {
  ani1: { loop: true, length: 60, tracks: { _shine: { alpha: [[0, 0], [1, 0.7], [30, 1, 'sineInOut'], [60, 0.7, 'sineInOut']] } } },
};
/**
 * The light that ani1 fades in over a row. It has the same x, width and height as img_bg and comes
 * right after it in the nodes, so it covers the background but stays beneath the medal, texts and
 * like button; moved to the end, it would tint them too. Alpha rests at 0, which keeps a row plain
 * until the animation runs, and noInput keeps this wide picture from taking presses. This is one
 * object that both row scenes refer to, not a fresh node per scene as `rank` or `like` give, so
 * changing it in place would change both.
 */
const shine = picture({ name: '_shine', skin: skin('row_gold'), x: 4, width: 680, height: 86, alpha: 0, noInput: true });
const like = (x: number, y: number): SceneNode => checkBox({ name: 'btn_like', skin: 'ui/duanwei/like.png', states: 2, x, y, ...middle });

/**
 * In DuanWei, box_film and box_total fill the same area, so showing one means hiding the other;
 * box_empty and both own strips also start hidden. Heights hang on PODIUM: with 278 the panel
 * starts at 386 + 278 = 664 and ends at 1060, just above the strip at 1070, and the list gets 654
 * - 278 = 376, enough for four rows of 88. Podium cells fill their list exactly: 3 * 224 + 2 * 6 =
 * 684. Each such cell carries both box_film and box_head in one spot, so whoever fills it must
 * hide one. box_thank comes last to lie over everything else.
 */
export const scenes: Scenes = {
  DuanWei: {
    nodes: [
      ground('awards'),
      box(
        { name: 'box_rank', width: 720, height: 1280, clickThrough: true },
        ranking(
          'box_film', ['list_best_film', 'list_film', 'component/DuanWeiT_top1'], true,
          own(
            'box_my_film',
            ...rank(['img_my_top', 'txt_my_rank'], 48, 40),
            picture({ skin: 'ui/emoji/clapper-board.png', x: 123, y: 41, ...middle, width: 52, height: 52 }),
            filmPoster({ name: 'box_my_poster', icon: 'img_my_film', frame: 'img_my_frame', width: 50, x: 98, y: 4 }),
            ink({ name: 'txt_my_film', longest: '末班车只等一分钟', x: 166, y: 6, width: 330, height: 40, valign: 'middle' }),
            note({ name: 'txt_my_name', longest: '银幕小夏小夏小夏', x: 166, y: 44, width: 330, height: 32, valign: 'middle' }),
            ticket('txt_my_ticket', 520),
          ),
        ),
        ranking(
          'box_total', ['list_best_total', 'list_total', 'component/DuanWeiT_top2'], false,
          own(
            'box_my_total',
            ...rank(['img_my_top2', 'txt_my_rank2'], 48, 40),
            playerHead({ name: 'img_my_head', x: 92, y: 6, size: 70 }),
            ink({ name: 'txt_my_name2', longest: '银幕小夏小夏小夏', x: 180, width: 320, height: 80, valign: 'middle' }),
            ticket('txt_my_ticket2', 520),
          ),
        ),
        box(
          { name: 'box_empty', x: 110, y: 600, width: 500, height: 200, noInput: true, visible: false },
          picture({ skin: 'ui/emoji/popcorn_160.png', x: 250, y: 60, ...middle }),
          note({ text: '今天还没有影片上榜，第一名等你来拿！', y: 150, width: 500, height: 40, ...centred, fontSize: type.body }),
        ),
      ),
      box(
        { edge: 'top', y: 316, width: 720, height: 64, clickThrough: true },
        pill({ x: 20, y: 10, width: 330 }),
        picture({ skin: 'ui/emoji/alarm-clock.png', x: 46, y: 32, ...middle, width: 50, height: 50 }),
        bright({ text: '距离结算', x: 80, y: 10, width: 110, height: 44, valign: 'middle', fontSize: type.note }),
        bright({ name: 'txt_time', longest: '23:59:59', x: 190, y: 10, width: 150, height: 44, valign: 'middle', color: color.gold }),
        press('奖励预览', { name: 'btn_award', kind: 'blue', x: 598, y: 32, width: 200, height: 60 }),
      ),
      canopy(
        '今日票房榜',
        picture(
          { skin: skin('dark_gold'), x: 16, y: 100, width: 688, height: 208 },
          box(
            { x: 8, y: 6, width: 172, height: 194, clipped: true, noInput: true },
            figure({ name: 'image_avacom', x: 86, y: 318, anchorX: 0.5, anchorY: 1, width: 170, height: 300 }),
          ),
          picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 186, y: 18, width: 76, height: 76 }),
          bright({ name: 'txt_block', longest: '内蒙古自治区', x: 272, y: 18, width: 240, height: 44, valign: 'middle', fontSize: 32 }),
          bright({ name: 'txt_gear', longest: '第5档', x: 272, y: 60, width: 200, height: 36, valign: 'middle', color: color.gold }),
          progress(['box_jifen', 'prg_jifen', 'txt_jifen'], '积分', 106, 'filling'),
          progress(['box_mingyu', 'prg_mingyu', 'txt_mingyu'], '名誉', 152, 'filling_pink'),
          label({ name: 'lab_group', visible: false }),
          picture(
            { name: 'box_next', skin: skin('tile'), x: 526, y: 18, width: 148, height: 170 },
            note({ text: '下一站', y: 8, width: 148, height: 32, ...centred }),
            picture({ name: 'img_next', skin: 'ui/tongyong/item_yx2.png', x: 74, y: 74, ...middle, width: 66, height: 66 }),
            ink({ name: 'txt_next', longest: '内蒙古自治', y: 106, width: 148, height: 32, ...centred, fontSize: type.small }),
            ink({ name: 'txt_next_gear', longest: '第5档', y: 134, width: 148, height: 30, ...centred, fontSize: type.small, color: color.brown }),
          ),
        ),
      ),
      foot(...footTabs('duanwei', 2, 194, [])),
      box(
        { name: 'box_thank', width: 720, height: 1280, visible: false },
        panel(
          { x: 90, y: 520, width: 540, height: 190 },
          richInk({
            name: 'txt_thank', longest: '多谢你的支持，这是一点小心意还请笑纳 钻石x2', x: 40, y: 40, width: 460, height: 110, ...centred, fontSize: 30, leading: 12,
            wordWrap: 'even',
          }),
        ),
        ribbon('点赞成功', { x: 180, y: 478, width: 360 }),
      ),
    ],
  },

  'component/DuanWeiT_top1': {
    size: [688, 88],
    nodes: [
      picture({ name: 'img_bg', longest: 'ui/tongyong/kuang5_2.png', x: 4, width: 680, height: 86 }),
      shine,
      ...rank(['img_top', 'txt_rank'], 48, 43),
      filmPoster({ icon: 'img_film', frame: 'img_frame', width: 50, x: 94, y: 6 }),
      ink({ name: 'txt_film', longest: '末班车只等一分钟', x: 160, y: 6, width: 270, height: 42, valign: 'middle' }),
      note({ name: 'txt_name', longest: '银幕小夏小夏小', x: 160, y: 46, width: 270, height: 32, valign: 'middle' }),
      ticket('txt_ticket', 500),
      like(466, 44),
    ],
    animations: glow,
  },

  'component/DuanWeiT_top2': {
    size: [688, 88],
    nodes: [
      picture({ name: 'img_bg', longest: 'ui/tongyong/kuang5_2.png', x: 4, width: 680, height: 86 }),
      shine,
      ...rank(['img_top', 'txt_rank'], 48, 43),
      playerHead({ name: 'img_head', x: 88, y: 8, size: 70 }),
      ink({ name: 'txt_name', longest: '银幕小夏小夏小', x: 174, width: 260, height: 84, valign: 'middle' }),
      ticket('txt_ticket', 500),
      like(466, 44),
    ],
    animations: glow,
  },

  // One of the best three, a film or a director. Code sets box_main lower for the second and the third.
  'component/DuanWeiT_top3': {
    size: [224, PODIUM],
    nodes: [
      box(
        { name: 'box_main', width: 224, height: PODIUM },
        filmPoster({ name: 'box_film', icon: 'img_film', frame: 'img_frame', width: 88, x: 68, y: 6 }),
        box({ name: 'box_head', x: 56, y: 18, width: 112, height: 112 }, playerHead({ size: 112 })),
        picture({ name: 'img_bg', skin: skin('row_gold'), y: 128, width: 224, height: 180 }),
        picture({ name: 'img_top', skin: 'ui/tongyong/top_1.png', x: 48, y: 108, ...middle, width: 60, height: 60, noInput: true }),
        like(184, 104),
        ink({ name: 'txt_film', longest: '末班车只等一分钟', x: 8, y: 138, width: 208, height: 36, ...centred, fontSize: type.note }),
        note({ name: 'txt_name', longest: '银幕小夏小夏小', x: 8, y: 170, width: 208, height: 30, ...centred, fontSize: type.small }),
        ink({ name: 'txt_ticket', longest: '9999.9万', x: 8, y: 198, width: 208, height: 42, ...centred, fontSize: 32, color: color.brown }),
      ),
    ],
  },

  DuanWei_YPXQ: {
    nodes: [
      ...closeAnywhere(
        '点击空白处关闭',
        panel(
          { x: 40, y: 220, width: 640, height: 800 },
          picture(
            { skin: skin('panel'), x: 32, y: 56, width: 212, height: 312, angle: -2 },
            ...bill({ x: 8, y: 8, width: 196 }),
          ),
          ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 264, y: 60, width: 356, height: 46, fontSize: 32, valign: 'middle' }),
          note({ name: 'txt_director', longest: '导演：银幕小夏小夏', x: 264, y: 110, width: 356, height: 36, valign: 'middle' }),
          note({ name: 'txt_like', longest: '动作', x: 264, y: 150, width: 120, height: 36, valign: 'middle', color: color.brown }),
          ...upTo(3).map((place) =>
            picture(
              { name: `box_label_${place}`, skin: skin('tag_blue'), x: 264 + place * 118, y: 194, width: 110, height: 40 },
              bright({ name: `txt_label_${place}`, longest: '黑马一匹', width: 110, height: 36, ...centred, fontSize: type.small }),
            ),
          ),
          ink({
            name: 'txt_desc', longest: '错过末班车的两个人，在站台上聊了一整夜，天亮时谁也没提起自己的名字。', x: 264, y: 244, width: 350, height: 116, fontSize: type.note,
            leading: 6, wordWrap: 'even',
          }),
          picture({ skin: skin('inset'), x: 28, y: 390, width: 584, height: 84 }),
          note({ text: '今日票房', x: 52, y: 390, width: 160, height: 80, valign: 'middle', fontSize: type.body }),
          ink({
            name: 'txt_ticket', longest: '9999.9万', x: 300, y: 390, width: 288, height: 80, align: 'right', valign: 'middle', fontSize: 44,
            color: color.amber,
          }),
          box(
            { x: 320, y: 492, anchorX: 0.5, width: 584, height: 130 },
            ...upTo(5).map((place) =>
              box(
                { name: `box_star_${place}`, x: place * 118, width: 112, height: 130 },
                starHead({ head: `img_head_${place}`, frame: `img_frame_${place}`, size: 104, x: 4 }),
                pips({ name: `star${place}_`, x: 56, y: 94, anchorX: 0.5, step: 16, size: 22 }),
              ),
            ),
          ),
          box(
            { name: 'box_prize', x: 24, y: 620, width: 592, height: 160, visible: false },
            list('component/HaoYouT_CKXX2', { name: 'list_prize', longest: 3, width: 592, height: 160, rows: 1, direction: 'across', spaceX: 4, elastic: 100 }),
          ),
        ),
        ribbon('影片详情', { x: 150, y: 178 }),
      ),
    ],
  },
};
