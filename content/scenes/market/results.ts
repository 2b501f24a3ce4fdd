/*
 * Lays out the pages that follow a fight of the campaign, won or lost, and the page that lists
 * earlier triumphs. Three small builders supply the parts that repeat: a row of advice, a figure
 * behind a panel and a figure on a podium. Two of the pages are put together by celebration from a
 * title, an emblem and words, while the others list their nodes themselves. The list of triumphs
 * names its row by path, so that string and the key of the row's scene must stay the same.
 */
import {
  box, bright, button, celebration, cell, centred, closeButton, color, figure, ink, list, middle, note, panel, picture, press, ribbon, richInk, row, scenery,
  skin, type, winnings, type SceneNode, type Scenes,
} from '../kit';
import { victory } from './marketKit';

// What a fight of the campaign has brought, and what was won before.

/** Another way to grow stronger: the label takes the tap. */
const advice = (name: string, icon: string, text: string, y: number) =>
  row(
    { x: 110, y, width: 500, height: 96 },
    picture({ skin: icon, x: 18, y: 12, width: 68, height: 68 }),
    ink({ name, text, x: 4, width: 460, height: 90, ...centred, fontSize: 32, color: color.brown }),
    picture({ skin: skin('next'), x: 456, y: 46, ...middle, width: 36, height: 44, noInput: true }),
  );

/** Whoever it is about stands behind the panel. */
const onTop = (name: string, y: number) => figure({ name, x: 360, y, anchorX: 0.5, anchorY: 1, width: 240, height: 400 });

/** Somebody who is honoured, at a side of the button. */
const beside = (name: string, x: number): SceneNode =>
  box(
    { x: x - 96, y: 770, width: 192, height: 420, noInput: true },
    picture({ skin: skin('podium'), y: 376, width: 192, height: 48 }),
    figure({ name, x: 96, y: 404, anchorX: 0.5, anchorY: 1, width: 192, height: 400 }),
  );

/**
 * Several offsets belong together. Each ribbon or headline sits 42 above its panel, as 388 is to
 * 430, and the figures' feet lie 44 below the panel's upper edge, as 474 is to 430, so a panel
 * that moves must take both along. The podiums cover x 8 to 200 and 520 to 712, which overlaps the
 * button of 340 around 360 by 10 on each side; noInput leaves those taps to the button. The list
 * of triumphs holds five rows: 5 times 164 plus 4 gaps of 6 is 844, within 868.
 */
export const scenes: Scenes = {
  ShiChangBu2_JS1: {
    nodes: [
      scenery(skin('rays'), { x: 360, y: 560, width: 1000, height: 1000, alpha: 0.5 }),
      onTop('img_star', 474),
      panel({ x: 80, y: 430, width: 560, height: 420 }),
      victory('挑战胜利', { y: 388 }),
      cell({ name: 'img_reward_0', x: 312, y: 506 }),
      button(
        { name: 'btn_continue', skin: skin('button_gold'), x: 360, y: 682, ...middle, width: 440, height: 100 },
        ink({ text: '下一波', x: 20, width: 180, height: 92, ...centred, fontSize: 38, color: color.brown }),
        picture({ skin: 'ui/icon/item_50.png', x: 216, y: 18, width: 58, height: 58 }),
        bright({ name: 'lab_cost', longest: '9999/10', x: 280, width: 150, height: 92, valign: 'middle' }),
      ),
      press('收下奖励', { name: 'btn_close1', kind: 'blue', x: 360, y: 786, width: 280, height: 72, visible: false }),
    ],
  },

  ShiChangBu2_JS2: celebration(
    {
      title: { name: 'lab_title', longest: '晋级成功' },
      emblem: { skin: 'ui/emoji/trophy_160.png' },
      words: { name: 'lab_stage', longest: '泡泡镇·半决赛' },
    },
    winnings(6, { y: 660 }),
    picture(
      { name: 'box_add', skin: skin('dark_gold'), x: 180, y: 834, width: 360, height: 84 },
      bright({ name: 'lab_add', longest: '放映天数+1天', width: 360, height: 80, ...centred, fontSize: 34, color: color.gold }),
    ),
    press('晋 级', { name: 'btn_next', x: 360, y: 1010, width: 340, height: 104 }),
    beside('img_star', 104),
    beside('img_director', 616),
  ),

  ShiChangBu2_JS3: {
    nodes: [
      onTop('img_star', 434),
      panel({ x: 70, y: 390, width: 580, height: 460 }),
      ribbon('挑战失败', { x: 150, y: 348 }),
      closeButton({ x: 640, y: 398 }),
      richInk({ name: 'lab_score', longest: '明星总评分:9999.9万/9999.9万', x: 90, y: 456, width: 540, height: 50, ...centred, fontSize: 32 }),
      note({ name: 'lab_hint', longest: '明星再强一点，就能少花很多美金！', x: 90, y: 510, width: 540, height: 50, ...centred, fontSize: type.body }),
      advice('lab_star', 'ui/emoji/glowing-star_120.png', '训练明星', 586),
      advice('lab_money', 'ui/icon/item_2.png', '获取美金', 702),
    ],
  },

  ShiChangBu2_JS4: celebration(
    {
      title: { name: 'lab_title', longest: '沙漏都夺冠' },
      emblem: { name: 'img_sponsor', skin: 'ui/emoji/trophy_160.png', width: 160, height: 160 },
      words: { name: 'lab_name', longest: '红灯笼酒楼' },
    },
    panel(
      { x: 50, y: 670, width: 620, height: 170 },
      richInk({
        name: 'lab_desc', longest: '赢下总决赛，红灯笼酒楼来赞助：每天一桌好菜，明星们都有力气！', x: 40, y: 16, width: 540, height: 136, ...centred, wordWrap: 'even', leading: 10,
        fontSize: 30, color: color.brown,
      }),
    ),
  ),

  ShiChangBu2_DGCS: {
    nodes: [
      panel({ x: 6, y: 130, width: 708, height: 1010 }),
      ribbon('夺冠录', { x: 150, y: 88 }),
      closeButton({ x: 674, y: 138 }),
      ink({ name: 'lab_day', longest: '总放映天数+7天', x: 60, y: 186, width: 600, height: 50, ...centred, fontSize: 32, color: color.brown }),
      box(
        { x: 16, y: 246, width: 688, height: 868 },
        list('component/ShiChangBu2T_DGCS', { name: 'list_citys', longest: 5, width: 688, height: 868, columns: 1, spaceY: 6, elastic: 100 }),
      ),
      box(
        { name: 'box_no_history', x: 60, y: 480, width: 600, height: 300, noInput: true, visible: false },
        picture({ skin: 'ui/emoji/trophy_160.png', x: 220 }),
        note({ text: '还没有夺冠的城市，先从第一场海选开始吧~', y: 190, width: 600, height: 50, ...centred, fontSize: type.body }),
      ),
    ],
  },

  'component/ShiChangBu2T_DGCS': {
    size: [688, 164],
    nodes: [
      row({ x: 10, y: 4, width: 668, height: 154 }),
      ink({ name: 'lab_city', longest: '14.银河站', x: 40, y: 14, width: 400, height: 48, valign: 'middle', fontSize: 34 }),
      richInk({
        name: 'lab_desc', longest: '赢下总决赛，红灯笼酒楼来赞助：每天一桌好菜，明星们都有力气！', x: 40, y: 66, width: 440, height: 80, fontSize: 26, color: color.brown,
        wordWrap: 'even', leading: 6,
      }),
      box(
        { name: 'box_sponsor', x: 500, y: 12, width: 150, height: 138 },
        picture({ name: 'img_sponsor', skin: 'ui/icon/zanzhu_1.png', x: 27, width: 96, height: 96 }),
        ink({ name: 'lab_sponsor', longest: '老齿轮五金', y: 98, width: 150, height: 36, ...centred, fontSize: type.small, color: color.brown }),
      ),
    ],
  },

  ShiChangBu_HDZD: {
    nodes: [
      scenery(skin('rays'), { x: 360, y: 560, width: 1000, height: 1000, alpha: 0.5 }),
      panel({ x: 80, y: 390, width: 560, height: 470 }),
      victory('赞助商到场', { y: 348 }),
      closeButton({ x: 630, y: 398 }),
      picture({ name: 'img_icon_0', skin: 'ui/icon/zanzhu_1.png', x: 285, y: 450, width: 150, height: 150 }),
      ink({ name: 'lab_sponsor_0', longest: '红灯笼酒楼', x: 100, y: 608, width: 520, height: 56, ...centred, fontSize: 38 }),
      cell({ name: 'img_rewad_0', x: 312, y: 692 }),
      richInk({
        name: 'lab_reward_0', longest: '赞助效果：开拍前期待值+50', x: 110, y: 690, width: 500, height: 110, ...centred, wordWrap: 'even', leading: 8, fontSize: 32,
        color: color.brown, visible: false,
      }),
    ],
  },
};
