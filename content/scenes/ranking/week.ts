/*
 * Builds the ranking page, the rows of its two lists, and the windows for renaming the server.
 * `box_Show` with the podium and `box_reward` with the prizes fill the same area, and both start
 * hidden until code picks one. `podium` makes the three top places from one pattern: its y sets
 * how high a place stands, while the heights are worked out so that the bases end level at 330.
 * For y = 50 the base is 224 - 50 = 174 high and 50 + 106 + 174 = 330; for y = 96 it is 128 high
 * and ends at 330 too.
 */
import {
  boasting, box, bright, bubble, button, canopy, celebration, cell, centred, color, figure, filmPoster, foot, footTabs, ground, ink, input, list, middle, note,
  panel, picture, plate, playerHead, press, redDot, ribbon, richInk, sheetTabs, skin, tapHint, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// The ranking week: its lists and rewards, and the server's new name.

const podium = (word: string, x: number, y: number, wide: number, medal: number): SceneNode =>
  box(
    { name: `box_${word}`, x, y, anchorX: 0.5, width: wide, height: 330 - y },
    playerHead({ name: `${word}_head`, x: wide / 2 - 50, y: 0, size: 100 }),
    picture({ skin: `ui/tongyong/top_${medal}.png`, x: wide / 2 - 56, y: 62, ...middle, width: 56, height: 56, noInput: true }),
    picture({ skin: skin(medal === 1 ? 'row_gold' : 'row'), y: 106, width: wide, height: 224 - y }),
    ink({ name: `${word}_name`, longest: '爆米花大王', y: 112, width: wide, height: 34, ...centred, fontSize: type.note }),
    note({ name: `${word}_name_lb`, longest: '末班车只等一分钟', y: 144, width: wide, height: 30, ...centred, fontSize: type.small }),
    ink({ name: `${word}_num_lb`, longest: '9999.9万', y: 172, width: wide, height: 38, ...centred, fontSize: 30, color: color.brown }),
  );

/**
 * The red dots follow the five tabs by a step of 139, from (692 - 4 * 6) / 5 + 6, about 139.6;
 * another number of labels needs another step and count. `ani1` finds the podium by the names
 * `podium` builds, and its array order is the order of entrance: third fades in over frames 4 to
 * 12, second 8 to 16, first 12 to 20. Four ranking rows take 4 * 86 + 3 * 6 = 362 of the list's
 * 366. In a reward row, `btn_LQ`, `img_YLQ` and `lab_state` overlap, so show one at a time.
 */
export const scenes: Scenes = {
  PaiHangBang: {
    nodes: [
      ground('awards'),
      box(
        { edge: 'top', width: 720, height: 340, clickThrough: true },
        plate({ x: 14, y: 92, width: 692, height: 158 }),
        box(
          { x: 24, y: 84, width: 160, height: 162, clipped: true, noInput: true },
          figure({ name: 'image_avacom', x: 80, y: 328, anchorX: 0.5, anchorY: 1, width: 200, height: 400 }),
        ),
        bright({ name: 'lab_server', longest: '第 1 号服务器', x: 196, y: 104, width: 320, height: 44, valign: 'middle', fontSize: 32 }),
        richInk({
          name: 'lab_champion', longest: '最强影片冠军可修改服务器名', x: 196, y: 152, width: 400, height: 38, valign: 'middle', fontSize: type.note,
          color: color.white,
        }),
        bright({ name: 'lab_time', longest: '4天23小时后结束', x: 196, y: 194, width: 330, height: 40, valign: 'middle', fontSize: type.note, color: color.gold }),
        press('改 名', { name: 'btn_change', x: 618, y: 206, width: 150, height: 64, visible: false }),
        picture(
          { name: 'img_first_week', skin: skin('tag_red'), x: 536, y: 100, width: 160, height: 42, noInput: true },
          bright({ text: '首周双倍', width: 160, height: 38, ...centred, fontSize: type.note }),
        ),
        sheetTabs({ name: 'tab_allRank', x: 14, y: 256, width: 692, space: 6, labels: '影片,导演,明星,剧本,阵容' }),
        ...upTo(5).map((category) => redDot({ name: `img_red${category}`, x: 120 + 139 * category, y: 256, noInput: true })),
      ),
      box(
        { edge: 'top', width: 720, height: 1280, clickThrough: true },
        box(
          { name: 'box_Show', edge: 'fill', y: 344, width: 720, height: 716, clickThrough: true, visible: false },
          panel({ edge: 'fill', x: 14, width: 692, height: 716 }),
          ink({ name: 'lab_season', longest: '第1赛季正在冲榜...', x: 36, y: 10, width: 420, height: 40, valign: 'middle', fontSize: type.note }),
          button({ name: 'show_question', skin: skin('help'), x: 580, y: 30, ...middle, width: 44, height: 44, visible: false }),
          ink({ name: 'show_num_lb', longest: '剧本数', x: 600, y: 10, width: 80, height: 40, align: 'right', valign: 'middle', fontSize: type.note }),
          podium('second', 134, 76, 212, 2),
          podium('third', 586, 96, 212, 3),
          podium('first', 360, 50, 224, 1),
          box(
            { edge: 'fill', x: 30, y: 338, width: 660, height: 366 },
            list('component/PaiHangBangT_ZPHB', { name: 'list_rank', edge: 'fill', longest: 4, width: 660, height: 366, columns: 1, spaceY: 6, elastic: 100 }),
          ),
        ),
        box(
          { name: 'box_reward', edge: 'fill', y: 344, width: 720, height: 716, clickThrough: true, visible: false },
          panel({ edge: 'fill', x: 14, width: 692, height: 716 }),
          box(
            { edge: 'fill', x: 30, y: 16, width: 660, height: 684 },
            list(
              'component/PaiHangBangT_JLYL',
              { name: 'list_reward', edge: 'fill', longest: 6, width: 660, height: 684, columns: 1, spaceY: 8, elastic: 100 },
            ),
          ),
        ),
      ),
      box({ name: 'box_catch', edge: 'fill', width: 720, height: 1280, visible: false }),
      box(
        { name: 'show_tip_box', edge: 'top', x: 600, y: 396, anchorX: 1, width: 480, height: 130, noInput: true, visible: false },
        bubble({ width: 480, height: 130 }),
        ink({
          name: 'show_tip_lb', longest: '明星能力是最强一位明星的全部属性之和，训练、进修、座驾和徽章都算在内~', wordWrap: 'even', x: 24, width: 432, height: 124, ...centred,
          fontSize: type.note,
        }),
      ),
      box(
        { name: 'box_none', edge: 'top', y: 620, width: 720, height: 80, noInput: true, visible: false },
        ink({ name: 'lab_none', longest: '榜单还空着，第一名就是你了~', width: 720, height: 80, ...centred }),
      ),
      box(
        { name: 'self_rank', edge: 'bottom', y: 1068, width: 720, height: 84, noInput: true },
        picture({ skin: skin('row_gold'), x: 14, width: 692, height: 80 }),
        ink({ name: 'chong_selfTop', longest: '我的排名：20', x: 40, width: 250, height: 76, valign: 'middle', fontSize: 28 }),
        ink({
          name: 'self_one_lb', longest: '《最后一位听众》  9999.9万', x: 290, width: 396, height: 76, align: 'right', valign: 'middle', fontSize: type.note,
          color: color.brown,
        }),
      ),
      canopy('', picture({ name: 'img_title', skin: 'ui/paihangbang/tu_cbph.png', x: 360, y: 36, ...middle, noInput: true })),
      foot(...footTabs('paihangbang', 2, 280, [['img_redAward', 1]], 'tab_rank')),
    ],
    animations: {
      ani1: {
        length: 24,
        tracks: Object.fromEntries(
          ['box_third', 'box_second', 'box_first'].map((name, place) => [name, { alpha: [[0, 0], [4 * place + 4, 0], [4 * place + 12, 1]] }]),
        ),
      },
    },
  },
  'component/PaiHangBangT_ZPHB': {
    size: [660, 86],
    nodes: [
      box(
        { name: 'box_main', width: 660, height: 86 },
        picture({ name: 'img_an', skin: skin('row'), width: 660, height: 86 }),
        ink({ name: 'lab_rank', longest: '20', x: 14, width: 64, height: 82, ...centred, fontSize: 34 }),
        playerHead({ name: 'img_head', x: 84, y: 8, size: 70 }),
        ink({ name: 'lab_name', longest: '盒饭管够的大王', x: 170, y: 6, width: 270, height: 40, valign: 'middle', fontSize: 26 }),
        note({ name: 'lab_star', longest: '《最后一位听众》', x: 170, y: 44, width: 270, height: 34, valign: 'middle', fontSize: type.small }),
        filmPoster({ icon: 'img_juben', frame: 'img_frame', width: 48, x: 446, y: 6, visible: false, name: 'box_juben' }),
        ink({ name: 'lab_num', longest: '9999.9万', x: 500, width: 142, height: 82, align: 'right', valign: 'middle', fontSize: 30, color: color.brown }),
      ),
    ],
  },
  'component/PaiHangBangT_JLYL': {
    size: [660, 126],
    nodes: [
      picture({ name: 'img_self', skin: skin('row'), width: 660, height: 126 }),
      ink({ name: 'lab_title', longest: '本赛季第11-20名', x: 24, width: 220, height: 120, valign: 'middle', fontSize: 26 }),
      note({ name: 'lb_tip', text: '还能给服务器起名', x: 24, y: 78, width: 220, height: 34, valign: 'middle', fontSize: type.small, visible: false }),
      cell({ name: 'img_grid_0', x: 250, y: 16, width: 93 }),
      cell({ name: 'img_grid_1', x: 356, y: 16, width: 93 }),
      press('领 取', { name: 'btn_LQ', kind: 'green', x: 560, y: 62, width: 170, height: 70, visible: false }),
      picture(
        { name: 'img_YLQ', skin: skin('stamp'), x: 560, y: 62, ...middle, width: 160, height: 60, angle: -6, visible: false },
        ink({ text: '已领取', width: 160, height: 56, ...centred, color: color.green }),
      ),
      note({ name: 'lab_state', longest: '我的位置', x: 470, width: 180, height: 120, ...centred, fontSize: type.note }),
    ],
  },
  PaiHangBang_MM: {
    nodes: [
      box(
        { name: 'box_jbxq', x: 60, y: 380, width: 600, height: 480 },
        panel({ width: 600, height: 480 }),
        playerHead({ name: 'img_head', x: 250, y: 60, size: 100 }),
        ink({ name: 'lab_name', longest: '爆米花大王', y: 166, width: 600, height: 44, ...centred, fontSize: 30 }),
        picture({ skin: skin('field'), x: 90, y: 226, width: 420, height: 82 }),
        input({
          name: 'texIn_FilmNName', longest: '起一个响亮的名字', x: 106, y: 230, width: 388, height: 74, fontSize: 32, color: color.ink, align: 'center',
          valign: 'middle', maxChars: 8,
        }),
        press('确定', { name: 'btn_sure', x: 300, y: 390, width: 280 }),
        button({ name: 'img_tips', skin: skin('help'), x: 548, y: 266, ...middle }),
      ),
      ribbon('给服务器起名', { x: 130, y: 340, width: 460 }),
      box(
        { name: 'box_tips', x: 360, y: 900, anchorX: 0.5, width: 560, height: 110, noInput: true, visible: false },
        bubble({ width: 560, height: 110 }),
        richInk({ name: 'lb_gmTips', longest: '取一个响亮又文明的名字吧，只有一次机会，全服都会看到~', wordWrap: 'even', x: 24,
          width: 512, height: 104, ...centred, fontSize: type.note }),
      ),
      tapHint(),
    ],
  },
  PaiHangBang_MMCG: celebration(
    { title: '服务器改名成功', emblem: { skin: 'ui/emoji/trophy_120.png' }, words: { name: 'lab_sever_name', longest: '爆米花大王的城市' } },
    boasting({ y: 740 }),
  ),
};
