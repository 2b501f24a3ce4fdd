/*
 * Lays out a daily box-office challenge: the panel with target, recommended cast and reward, a
 * shop window for packs, the card used in that shop, and the final comparison of two takings. The
 * three sections are constants built at load time and placed in order into numbered boxes of the
 * main panel, so they must be defined before the table of scenes. The shop's list refers to its
 * card by path, and the comparison is delegated to showdown, which receives two sides made by the
 * same helper. States that exclude one another share a place, with the later one hidden at first.
 */
import {
  box, bright, button, cells, centred, closeButton, color, golden, heading, ink, inner, list, middle, note, panel, picture, pill, pips, plate, press, purse,
  ribbon, richInk, row, skin, type, upTo, wreath, type Place, type SceneNode, type Scenes,
} from '../kit';
import { showdown } from '../career/duels';
import { lentTip } from '../film/castChallenge';
import { PANEL } from './pages';

// The film challenge of the recharge event: the target of the day, packs that help, and how the film did.

/** Whose takings these are, over the poster of the film. */
const side = (paint: string, title: string, [name, poster, score]: string[]): SceneNode =>
  picture(
    { skin: skin(paint), width: 316, height: 380 },
    picture({ name: poster, skin: 'ui/icon/juben_1.jpg', x: 91, y: 40, width: 134, height: 201 }),
    bright({ name, text: title, y: 250, width: 316, height: 44, fontSize: 30, ...centred }),
    golden({ name: score, longest: '票房：9999.9万', x: 12, y: 296, width: 292, height: 70, fontSize: 36, ...centred }),
  );

/** The script before and after it turns to gold. */
const copy = (number: number, place: Place): SceneNode =>
  picture(
    { skin: `ui/tongyong/tu_jb2_${number ? 3 : 1}.png`, width: 84, height: 116, ...place },
    picture({ name: `img_up${number}`, skin: 'ui/icon/juben_1.jpg', x: 6, y: 7, width: 72, height: 102 }),
    pips({ name: `star${number}_`, x: 42, y: 92, anchorX: 0.5, step: 12, size: 18 }),
  );

/**
 * Fills box_pve_0 exactly, so its 624 by 244 has to change together with that box. Six stars at
 * steps of 34 take 204 of the 216 given to them, leaving no room for a seventh. They are named
 * star0 to star5; the pips in the reward section use star0_ and star1_ with an underscore, which
 * keeps the names apart within the one scene. The big amount is placed by its middle at 154, the
 * same height as the centre of the caption to its left (134 + 40 / 2).
 */
const target: SceneNode = plate(
  { width: 624, height: 244 },
  picture({ name: 'img_juben', skin: 'ui/icon/juben_1.jpg', x: 20, y: 17, width: 140, height: 210 }),
  bright({ name: 'lab_title', longest: '挑战目标5/5', x: 184, y: 16, width: 420, height: 50, valign: 'middle', fontSize: type.head, color: color.gold }),
  box(
    { x: 184, y: 72, width: 216, height: 36 },
    ...upTo(6).map((star) => picture({ name: `star${star}`, skin: 'ui/tongyong/tu_xing7.png', x: star * 34, width: 34, height: 34 })),
  ),
  golden({ name: 'lab_pve_target', longest: '9999.9万', x: 474, y: 154, ...middle, width: 250, height: 76, ...centred, fontSize: 56 }),
  bright({ name: 'lab_block', longest: '好莱坞5/5档', x: 184, y: 194, width: 420, height: 40, valign: 'middle', fontSize: type.note }),
  bright({ text: '今日票房达到', x: 184, y: 134, width: 170, height: 40, valign: 'middle', fontSize: 26 }),
);

/**
 * The box of stars is anchored at its middle, so 460 around 242 runs from 12 to 472 and stops just
 * before the requirement text at 476. Views stand 120 apart, the last at 360, which leaves 100 for
 * it; a wider view or a fifth one would run into the text on the right. The names view_star_0 to
 * view_star_3 follow that order from left to right.
 */
const cast: SceneNode = row(
  { width: 624, height: 194 },
  heading({ text: '推荐阵容', x: 82, y: 8, width: 460 }),
  box(
    { name: 'box_stars', x: 242, y: 58, anchorX: 0.5, width: 460, height: 112, clickThrough: true },
    ...upTo(4).map((place) => inner('component/PaiSheT_PVE', { name: `view_star_${place}`, x: 120 * place })),
  ),
  note({ text: '主演达标\n直接过关', x: 484, y: 52, width: 130, height: 60, ...centred, fontSize: type.small }),
  richInk({ name: 'lab_need', longest: '等级≥100/100', x: 476, y: 114, width: 146, height: 62, ...centred, fontSize: type.small }),
);

/**
 * Holds two versions of the reward in the same area: a row of four cells, and the script that
 * turns to gold, which starts hidden and takes no input. Showing the second without hiding the
 * first would draw them over each other. The arrow sits midway between the two copies: the left
 * one ends at 176 + 84 = 260, the right one starts at 364, and their middle is 312. Its height of
 * 108 is the centre of both posters, 50 + 116 / 2.
 */
const reward: SceneNode = row(
  { width: 624, height: 176 },
  heading({ text: '过关奖励', x: 82, y: 8, width: 460 }),
  box({ name: 'box_reward', width: 624, height: 176, clickThrough: true }, cells('img_pve_reward_', 4, { x: 312, y: 60 })),
  box(
    { name: 'box_up', width: 624, height: 176, noInput: true, visible: false },
    copy(0, { x: 176, y: 50 }),
    picture({ skin: 'ui/emoji/right-arrow.png', x: 312, y: 108, ...middle }),
    copy(1, { x: 364, y: 50 }),
    ink({ text: '剧本\n变金', x: 466, y: 60, width: 100, height: 96, ...centred, color: color.amber }),
  ),
);

/**
 * The four sections are stacked with gaps of 8, for example 252 + 194 + 8 = 454, so a taller
 * section pushes down those after it. box_done covers the same area as box_target, and btn_get the
 * same spot as btn_pve_change, so they are to be swapped, not shown together. box_roleTouch
 * reaches far beyond the panel and comes before the tip, which keeps the tip above it. In the shop
 * two cards of 310 and a gap of 12 make up the list's 632, and two rows its 832. Each side takes
 * its three names by position: title, poster, score.
 */
export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_PVE': {
    size: [PANEL.width, PANEL.height],
    nodes: [
      pill(
        { width: 420, height: 46 },
        bright({ name: 'lab_time', longest: '活动结束时间：6天23时59分59秒', x: 18, width: 390, height: 44, valign: 'middle', fontSize: type.note }),
      ),
      box(
        { name: 'box_target', y: 58, width: 624, height: 742, clickThrough: true },
        box({ name: 'box_pve_0', width: 624, height: 244, clickThrough: true }, target),
        box({ name: 'box_pve_1', y: 252, width: 624, height: 194, clickThrough: true }, cast),
        box({ name: 'box_pve_2', y: 454, width: 624, height: 176, clickThrough: true }, reward),
        box(
          { name: 'box_pve_3', y: 638, width: 624, height: 100, clickThrough: true },
          button(
            { name: 'btn_buy', skin: skin('button_blue'), x: 156, y: 52, ...middle, width: 270, height: 88 },
            bright({ name: 'lab_btn_buy', text: '阵容提升', width: 270, height: 80, ...centred, fontSize: 36 }),
          ),
          press('前往挑战', { name: 'btn_pve_change', x: 462, y: 52, width: 290 }),
          press('直接过关', { name: 'btn_get', kind: 'green', x: 462, y: 52, width: 290, visible: false }),
        ),
        box({ name: 'box_roleTouch', x: -48, y: -400, width: 720, height: 1700, visible: false }),
        lentTip('box_roleTip'),
      ),
      box(
        { name: 'box_done', y: 58, width: 624, height: 742, noInput: true, visible: false },
        wreath({ x: 312, y: 240 }, { skin: 'ui/emoji/trophy_160.png' }),
        ink({ name: 'lab_done0', longest: '恭喜完成挑战大满贯！', y: 440, width: 624, height: 60, ...centred, fontSize: type.title }),
        note({ name: 'lab_done1', longest: '你已经站在巅峰，没什么可以挑战了。', y: 510, width: 624, height: 44, ...centred, fontSize: type.body }),
      ),
    ],
  },

  'activity/ChongXiaoHaoLi_LB': {
    nodes: [
      panel({ x: 20, y: 190, width: 680, height: 960 }),
      ribbon('阵容提升', { x: 150, y: 148 }),
      note({ text: '每买一份前三种礼包，票房目标降低一成', x: 40, y: 244, width: 640, height: 40, ...centred }),
      purse({ name: 'box_diamon', icon: 'ui/icon/item_1.png', value: 'lab_diamon', plus: 'img_add', x: 250, y: 90, width: 220 }),
      list('activity/ChongXiaoHaoLiT_LB', { name: 'list_items', longest: 4, x: 44, y: 296, width: 632, height: 832, columns: 2, spaceX: 12, spaceY: 12 }),
      closeButton({ x: 684, y: 200 }),
    ],
  },

  'activity/ChongXiaoHaoLiT_LB': {
    size: [310, 410],
    nodes: [
      row({ width: 310, height: 410 }),
      picture(
        { skin: skin('tag_red'), x: 12, y: 12, width: 92, height: 44 },
        ink({ name: 'lab_sale', longest: '四折', width: 92, height: 40, ...centred, fontSize: type.note, color: color.white }),
      ),
      picture({ skin: skin('glow_gold'), x: 155, y: 142, ...middle, width: 260, height: 260, alpha: 0.6, noInput: true }),
      inner('component/PaiSheT_PVE', { name: 'head', x: 155, y: 148, ...middle, scaleX: 1.5, scaleY: 1.5 }),
      cells('img_icon_', 2, { name: 'box_icon', x: 155, y: 98 }),
      richInk({ name: 'lab_num', longest: 'VIP12后可购买', x: 10, y: 252, width: 290, height: 40, ...centred, fontSize: type.note }),
      button(
        { name: 'btn_buy', skin: skin('button_gold'), x: 155, y: 344, ...middle, width: 250, height: 84 },
        picture({ skin: 'ui/icon/item_1.png', x: 44, y: 12, width: 54, height: 54 }),
        ink({ name: 'lab_cost', longest: '9980', x: 106, width: 130, height: 76, valign: 'middle', fontSize: 36 }),
      ),
      picture(
        { name: 'img_non', skin: skin('stamp'), x: 155, y: 344, ...middle, width: 200, height: 76, angle: -6, visible: false },
        ink({ text: '已售罄', width: 200, height: 70, ...centred, fontSize: 34, color: color.green }),
      ),
    ],
  },

  'activity/ChongXiaoHaoLi_HS': showdown(
    '票房挑战',
    side('dark_gold', '我的票房', ['lab_title1', 'img_icon_1', 'lab_num_self']),
    side('dark', '目标票房', ['lab_title0', 'img_icon_0', 'lab_num_robot']),
  ),
};
