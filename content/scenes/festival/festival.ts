/*
 * Lays out the pages of a contest between five: a main page with films and rankings, a page that
 * introduces four rivals, and a page that shows two players changing places. On the main page the
 * leader has a wide box in the header and the other four get narrow ones from column, while
 * box_films and box_rank share the space below and both start hidden. The film row serves two
 * lists, which is why it carries two sets of details. Column and rival use the same node names,
 * such as img_head_0, but in separate scenes, so each must stay on its own page.
 */
import {
  beams, box, bright, button, canopy, cells, centred, closeButton, color, foot, footTabs, ground, ink, list, middle, note, panel, picture, pill, pips,
  playerHead, popAt, press, ribbon, row, skin, starHead, turning, type, upTo, type Place, type SceneNode, type Scenes,
} from '../kit';
import { vipTag } from '../people/peopleKit';

// The film festival: five directors, their films, and what each place brings.

/** Somebody in a narrow column: head, place, name and takings. */
const column = (place: number): SceneNode =>
  box(
    { name: `box_rival_${place}`, x: 236 + place * 118, y: 104, width: 114, height: 190 },
    picture({ skin: skin('dark'), width: 114, height: 190 }),
    picture({ name: `img_sel_${place}`, skin: skin('dark_gold'), width: 114, height: 190, visible: false }),
    playerHead({ name: `img_head_${place}`, x: 17, y: 14, size: 80 }),
    picture({ name: `img_top_${place}`, skin: 'ui/tongyong/top_2.png', x: 22, y: 22, ...middle, width: 44, height: 48, visible: false }),
    bright({ name: `txt_rank_${place}`, longest: '5', x: 2, y: 2, width: 36, height: 36, ...centred, color: color.gold }),
    bright({ name: `txt_name_${place}`, longest: '银幕小夏', y: 98, width: 114, height: 36, ...centred, fontSize: type.small }),
    bright({ name: `txt_ticket_${place}`, longest: '9999.9万', y: 140, width: 114, height: 36, ...centred, fontSize: type.small, color: color.gold }),
  );

/** A rival as the first page shows them. */
const rival = (place: number): SceneNode =>
  box(
    { name: `box_rival_${place}`, x: 87, y: 330 + place * 156, width: 546, height: 146 },
    row({ width: 546, height: 146 }),
    playerHead({ name: `img_head_${place}`, x: 22, y: 18, size: 104 }),
    picture({ name: `img_sex_${place}`, x: 110, y: 100, width: 1, height: 1 }),
    ink({ name: `txt_name_${place}`, longest: '银幕小夏小夏', x: 146, y: 14, width: 250, height: 44, valign: 'middle' }),
    note({ name: `txt_tier_${place}`, longest: '内蒙古自治区第5档', x: 146, y: 56, width: 300, height: 36, valign: 'middle' }),
    note({ name: `txt_lv_${place}`, longest: 'Lv.120', x: 146, y: 92, width: 140, height: 36, valign: 'middle', color: color.brown }),
    vipTag({ end: `_${place}`, y: 18 }),
  );

/** One of two whose places have changed. */
const player = (side: number, place: Place): SceneNode =>
  box(
    { name: `box_player_${side}`, width: 300, height: 430, ...place },
    panel({ width: 300, height: 430 }),
    playerHead({ name: `img_head_${side}`, x: 75, y: 30, size: 150 }),
    vipTag({ end: `_${side}`, x: 104, y: 164 }),
    ink({ name: `txt_name_${side}`, longest: '银幕小夏小夏', y: 196, width: 300, height: 44, ...centred }),
    ink({ name: `txt_rank_${side}`, longest: '第5名', y: 234, width: 300, height: 50, ...centred, fontSize: 38, color: color.amber }),
    note({ name: `txt_tier_${side}`, longest: '内蒙古自治区第5档', y: 288, width: 300, height: 36, ...centred }),
    note({ name: `txt_lv_${side}`, longest: 'Lv.120', y: 322, width: 300, height: 36, ...centred }),
    ink({ name: `txt_ticket_${side}`, longest: '票房:9999.9万', y: 364, width: 300, height: 40, ...centred, color: color.brown }),
  );

/**
 * Resting places of the two boxes made by player. Each is 300 wide, so they cover 40 to 340 and
 * 380 to 680, with 40 free at both sides of a screen 720 wide and 40 between them. The animations
 * read y from here for their last keys, so a box lands just where the still page has it. Only y is
 * shared this way: the x of 210 in ani2 is (720 - 300) / 2, worked out for a single box in the
 * middle, and has to be changed by hand if the box gets another width.
 */
const [left, right] = [{ x: 40, y: 420 }, { x: 380, y: 420 }];

/**
 * btn_rank covers exactly the place of box_first, 12 to 232, so one of them has to be hidden. Five
 * ranking rows take 5 * 160 = 800 from y 14 and end at 814, inside img_ranking, which ends at 822.
 * In the film row, box_cast and box_shot overlap, and btn_detail belongs to neither, so switching
 * them leaves it as it is. In up, player 0 rises from 620 and overshoots a little while player 1
 * sinks from 320; down swaps these parts. Their tracks find the boxes by the names player builds,
 * box_player_0 and box_player_1.
 */
export const scenes: Scenes = {
  DianYingJie: {
    nodes: [
      ground('awards'),
      box(
        { name: 'box_tab', edge: 'top', y: 300, width: 720, height: 864, clickThrough: true },
        box(
          { name: 'box_films', width: 720, height: 864, clickThrough: true, visible: false },
          box(
            { x: 0, y: 150, width: 720, height: 704 },
            panel({ edge: 'fill', x: 8, width: 704, height: 704 }),
            box(
              { x: 16, y: 10, width: 688, height: 684 },
              list('component/DianYingJieT_1', { name: 'list_juben', edge: 'fill', longest: 4, width: 688, height: 684, columns: 1 }),
            ),
          ),
          picture({ skin: skin('row_gold'), x: 8, y: 4, width: 704, height: 138 }),
          ink({ name: 'txt_my_rank', longest: '第5名', x: 20, y: 12, width: 140, height: 120, ...centred, fontSize: 38, color: color.brown }),
          ink({ name: 'lab_un_rank', text: '还没上榜', x: 20, y: 12, width: 140, height: 120, ...centred, visible: false }),
          note({ name: 'txt_reward', longest: '上榜可能获得：', x: 164, y: 12, width: 180, height: 120, valign: 'middle', color: color.brown }),
          cells('img_item_', 4, { x: 524, y: 36, scale: 0.76 }),
        ),
        box(
          { name: 'box_rank', width: 720, height: 864, clickThrough: true, visible: false },
          // There are always five, and any number of films: code fits their paper.
          panel({ name: 'img_ranking', x: 8, y: 4, width: 704, height: 818 }),
          panel({ name: 'img_films', x: 8, y: 4, width: 704, height: 850, visible: false }),
          box(
            { x: 16, y: 14, width: 688, height: 830 },
            list('component/DianYingJieT_3', { name: 'list_rank', edge: 'fill', longest: 5, width: 688, height: 830, columns: 1 }),
          ),
          box(
            { x: 16, y: 14, width: 688, height: 830 },
            list('component/DianYingJieT_1', { name: 'list_films', edge: 'fill', longest: 4, width: 688, height: 830, columns: 1, visible: false }),
          ),
          box(
            { name: 'box_rival_no_ticket', x: 110, y: 300, width: 500, height: 200, noInput: true, visible: false },
            picture({ skin: 'ui/emoji/popcorn_160.png', x: 250, y: 60, ...middle }),
            note({ text: '还没有参赛影片', y: 150, width: 500, height: 40, ...centred, fontSize: type.body }),
          ),
        ),
      ),
      canopy(
        '电影节',
        box(
          { name: 'box_first', x: 12, y: 104, width: 220, height: 190 },
          picture({ skin: skin('dark'), width: 220, height: 190 }),
          picture({ name: 'img_first_self', skin: skin('dark_gold'), width: 220, height: 190, visible: false }),
          playerHead({ name: 'img_first_head', x: 60, y: 10, size: 100 }),
          picture({ name: 'img_first', skin: 'ui/tongyong/top_1.png', x: 54, y: 34, ...middle, visible: false }),
          bright({ name: 'txt_first_name', longest: '银幕小夏小夏', y: 112, width: 220, height: 36, ...centred, fontSize: type.small }),
          bright({ name: 'txt_first_ticket', longest: '票房:9999.9万', y: 146, width: 220, height: 36, ...centred, fontSize: type.small, color: color.gold }),
        ),
        button(
          { name: 'btn_rank', skin: skin('dark'), x: 122, y: 199, ...middle, width: 220, height: 190, visible: false },
          picture({ name: 'img_rank_sel', skin: skin('dark_gold'), width: 220, height: 190 }),
          picture({ skin: 'ui/emoji/trophy_120.png', x: 110, y: 78, ...middle }),
          bright({ text: '总排行', y: 138, width: 220, height: 40, ...centred }),
        ),
        ...upTo(4).map(column),
      ),
      foot(
        ...footTabs('dianyingjie', 2, 194, []),
        pill({ x: 526, y: 20, width: 186, height: 76 }),
        bright({
          name: 'txt_time', longest: '（活动剩余：23时59分59秒）', x: 530, y: 20, width: 178, height: 74, ...centred, fontSize: type.small, wordWrap: 'even', leading: 2,
        }),
      ),
    ],
  },

  'component/DianYingJieT_1': {
    size: [688, 200],
    nodes: [
      row({ x: 4, width: 680, height: 194 }),
      picture({ name: 'img_poster', skin: 'ui/icon/juben_1.jpg', x: 22, y: 16, width: 108, height: 162 }),
      ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 148, y: 12, width: 330, height: 42, valign: 'middle' }),
      pips({ x: 148, y: 54, step: 28, size: 28 }),
      box(
        { name: 'box_cast', width: 688, height: 200, noInput: true, visible: false },
        picture({ name: 'img_type', skin: 'ui/tongyong/item_piaofang1.png', x: 622, y: 36, ...middle, width: 80, height: 57 }),
        note({ name: 'txt_like', longest: '动作片', x: 340, y: 54, width: 110, height: 30, valign: 'middle' }),
        ink({
          name: 'txt_ticket', longest: '票房:9999.9万', x: 468, y: 62, width: 200, height: 34, align: 'right', valign: 'middle',
          fontSize: type.note, color: color.brown,
        }),
        ...upTo(5).map((place) =>
          box(
            { name: `box_star_${place}`, x: 146 + place * 82, y: 96, width: 78, height: 90 },
            starHead({ head: `img_head_${place}`, frame: `img_frame_${place}`, size: 76 }),
          ),
        ),
      ),
      box(
        { name: 'box_shot', width: 688, height: 200, clickThrough: true },
        picture({ skin: 'ui/icon/item_4.png', x: 148, y: 104, width: 60, height: 60 }),
        ink({ name: 'txt_cost', longest: '3/1', x: 216, y: 104, width: 100, height: 60, valign: 'middle', fontSize: 32 }),
        press('拍 摄', { name: 'btn_shot', x: 578, y: 134, width: 180, height: 78 }),
        press('拍摄中', { name: 'btn_shoting', kind: 'green', x: 578, y: 134, width: 180, height: 78, visible: false }),
      ),
      press('详情', { name: 'btn_detail', kind: 'blue', x: 420, y: 134, width: 120, height: 60 }),
    ],
  },

  'component/DianYingJieT_3': {
    size: [688, 160],
    nodes: [
      row({ x: 4, width: 680, height: 154 }),
      picture({ name: 'img_own', skin: skin('row_gold'), x: 4, width: 680, height: 154, visible: false }),
      ink({ name: 'txt_rank', longest: '第5名', x: 14, width: 96, height: 150, ...centred, color: color.brown }),
      playerHead({ name: 'img_head', x: 112, y: 30, size: 88 }),
      ink({ name: 'txt_name', longest: '银幕小夏小', x: 218, y: 18, width: 170, height: 40, valign: 'middle', fontSize: type.note }),
      note({ name: 'txt_ticket', longest: '票房:9999.9万', x: 218, y: 58, width: 160, height: 36, valign: 'middle', fontSize: type.small }),
      box({ name: 'box_role', x: 218, y: 94, width: 170, height: 40 }, note({ name: 'txt_lv', longest: 'Lv.120', width: 170, height: 36, valign: 'middle' })),
      note({ name: 'lab_no_ticket', text: '影片筹备中', x: 218, y: 94, width: 170, height: 36, valign: 'middle', visible: false }),
      cells('img_item_', 4, { x: 524, y: 48, scale: 0.6 }),
    ],
  },

  DianYingJie_JRJZDS: {
    nodes: [
      beams(360, 500, 1200, 0.4),
      panel({ x: 50, y: 130, width: 620, height: 990 }),
      ribbon('今日竞争对手', { x: 130, y: 88, width: 460 }),
      ink({
        text: '五个免费剧本，和四位导演比票房，\n每晚九点按名次发奖！', x: 70, y: 184, width: 580, height: 84, ...centred, leading: 6,
      }),
      note({ name: 'txt_level', longest: '（匹配区间:100~120级别）', x: 50, y: 276, width: 620, height: 44, ...centred }),
      ...upTo(4).map(rival),
      press('开始竞争', { name: 'btn_sure', x: 360, y: 1036, width: 340, height: 96 }),
      closeButton({ x: 664, y: 136 }),
    ],
    animations: { turn: turning },
  },

  DianYingJie_JS: {
    nodes: [
      beams(360, 520, 1200, 0.5),
      picture({ name: 'img_title', skin: 'ui/dianyingjie/tu_pmss.png', x: 360, y: 300, ...middle }),
      player(0, left),
      player(1, right),
      press('确 定', { name: 'btn_sure', x: 360, y: 960, width: 320, height: 96 }),
    ],
    animations: {
      up: { tracks: { box_player_0: { y: [[0, 620], [16, left.y, 'backOut']] }, box_player_1: { y: [[0, 320], [16, right.y, 'sineOut']] } } },
      down: { tracks: { box_player_0: { y: [[0, 320], [16, left.y, 'sineOut']] }, box_player_1: { y: [[0, 620], [16, right.y, 'backOut']] } } },
      // Nobody was passed: the player stands there alone.
      ani2: {
        tracks: { img_title: popAt(0, 14), box_player_0: { x: [[0, 210]], y: [[0, 620], [16, left.y, 'backOut']] }, box_player_1: { visible: [[0, false]] } },
      },
      turn: turning,
    },
  },
};
