/*
 * Describes as plain data the page for raising a building, the celebration after building, and two
 * notices with a picture and a line of text. In the main page the parts that change carry names
 * such as lab_attr, box_open_0 or img_cost_, by which code can fill them, while the frames and
 * backgrounds stay nameless. The page draws from back to front in the order of its nodes, so the
 * ribbon covers the foot of the building and lab_title lies on the ribbon. The rows of unlocks
 * come from one small helper, called once for each index.
 */
import {
  box, celebration, cells, centred, closeButton, color, heading, ink, middle, panel, picture, press, ribbon, richInk, skin, upTo, type Scenes,
} from '../kit';

// One building: what it brings, what its next level asks for, and the moment when it stands.

/** What a level unlocks. */
const open = (index: number) =>
  box(
    { name: `box_open_${index}`, y: 126 + index * 56, width: 568, height: 46 },
    picture({ skin: skin('pill_light'), width: 568, height: 46 }),
    picture({ name: `img_open_${index}`, skin: 'ui/emoji/locked.png', x: 18, y: 7, width: 32, height: 32 }),
    richInk({ name: `lab_open_${index}`, longest: 'Lv.3 开启王牌对决 (未解锁)', x: 62, width: 490, height: 44, valign: 'middle', fontSize: 26 }),
  );

/**
 * In QiYe_JZ, box_limit spans y 1038 to 1108, the place around y 1074 where btn_build stands, so
 * it starts hidden and only one of the two can be read at a time. The stamp img_max likewise lies
 * hidden over box_cost, at y 960. The rows of unlocks start at 126, 182 and 238 inside box_desc;
 * the last ends at 238 + 46 = 284, just within its height of 290, so a fourth would run towards
 * the costs. The ribbon gets an empty text because the rich text lab_title is laid over it.
 */
export const scenes: Scenes = {
  QiYe_JZ: {
    nodes: [
      panel({ x: 30, y: 78, width: 660, height: 1072 }),
      picture({ skin: 'ui/qiye/meadow.jpg', x: 38, y: 86, width: 644, height: 366 }),
      picture({ name: 'img_build', skin: 'ui/qiye/jianzhu_0_1.png', x: 360, y: 432, anchorX: 0.5, anchorY: 1, width: 286, height: 330 }),
      closeButton({ x: 680, y: 86 }),
      ribbon('', { x: 130, y: 410, width: 460 }),
      richInk({
        name: 'lab_title', longest: 'Lv.15 总裁办 +1', x: 140, y: 412, width: 440, height: 74, ...centred, fontSize: 36, color: color.white,
        stroke: 5, strokeColor: color.deep,
      }),
      box(
        { name: 'box_desc', x: 76, y: 532, width: 568, height: 290 },
        picture({ name: 'img_attr', skin: skin('row'), y: -18, width: 568, height: 76 }),
        richInk({ name: 'lab_attr', longest: '王牌对决声望收益 + 12.50% ( + 13.75%)<br>&nbsp;<br>巡演美金收益 + 12.50% ( + 13.75%)', x: 24, width: 520, fontSize: 28 }),
        ...upTo(3).map(open),
      ),
      box(
        { name: 'box_cost', x: 60, y: 846, width: 600, height: 170 },
        heading({ name: 'lab_cost', longest: '升级材料', width: 600 }),
        cells('img_cost_', 5, { x: 300, y: 52 }),
      ),
      press('升 级', { name: 'btn_build', x: 360, y: 1074, width: 320 }),
      box(
        { name: 'box_limit', x: 80, y: 1038, width: 560, height: 70, visible: false },
        picture({ skin: skin('inset'), width: 560, height: 70 }),
        richInk({ name: 'lab_limit', longest: '升至内蒙古自治区第5档，可进行升级', x: 10, width: 540, height: 68, ...centred, fontSize: 26 }),
      ),
      picture(
        { name: 'img_max', skin: skin('stamp'), x: 360, y: 960, ...middle, width: 240, height: 72, angle: -6, visible: false },
        ink({ text: '已满级', width: 240, height: 68, ...centred, fontSize: 36, color: color.green }),
      ),
    ],
  },

  QiYe_JZCG: celebration(
    {
      title: { name: 'lab_title', longest: '建造成功' },
      emblem: { name: 'img_build', skin: 'ui/qiye/jianzhu_0_1.png', width: 156, height: 180 },
      words: { name: 'lab_name', longest: 'Lv.15 总裁办' },
    },
    panel(
      { name: 'img_bg', x: 90, y: 660, width: 540, height: 150 },
      richInk({ name: 'lab_desc', longest: '宣传通告收益 + 12.50%<br>&nbsp;<br>院线投资收益 + 12.50%', x: 20, y: 24, width: 500, align: 'center', fontSize: 30 }),
    ),
  ),

  QiYe_JSFJ: {
    nodes: [
      picture({ skin: skin('rays'), x: 360, y: 540, ...middle, width: 1000, height: 1000, alpha: 0.5, noInput: true }),
      panel({ x: 90, y: 380, width: 540, height: 400 }),
      ribbon('新房间', { x: 150, y: 338 }),
      closeButton({ x: 620, y: 388 }),
      picture({ skin: 'ui/qiye/tu_syp1.png', x: 360, y: 546, ...middle }),
      ink({ text: '又有一间屋子收拾好啦，快去看看！', x: 110, y: 680, width: 500, height: 60, ...centred }),
    ],
  },

  QiYe_JRSCMB: {
    nodes: [
      picture({ skin: skin('rays'), x: 360, y: 560, ...middle, width: 1000, height: 1000, alpha: 0.5, noInput: true }),
      panel({ x: 90, y: 420, width: 540, height: 360 }),
      ribbon('今日生产目标', { x: 150, y: 378 }),
      closeButton({ x: 620, y: 428 }),
      picture({ name: 'img_item', skin: skin('cell'), x: 360, y: 570, ...middle, width: 140, height: 140 }),
      ink({ name: 'lab_desc', longest: '恭喜你获得生产初级剧情训练教材的机会！', x: 120, y: 660, width: 480, height: 90, ...centred, wordWrap: 'even', leading: 8 }),
    ],
  },
};
