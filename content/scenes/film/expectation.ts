import {
  bar, box, bright, button, centred, closeAnywhere, closeButton, color, drawing, ink, inner, middle, note, panel, picture, presenter, press, ribbon, richInk,
  row, skin, speech, type, upTo, type Scenes,
} from '../kit';

// How much people look forward to the next film, and the cinemas that will show it.

export const scenes: Scenes = {
  Tips_QDD: {
    nodes: [
      box(
        { name: 'box_ava', x: 60, y: 150, width: 600, height: 190, clickThrough: true },
        picture({ name: 'image_ava', skin: 'ui/icon/star_nan.png', x: 80, y: 110, ...middle, width: 150, height: 150 }),
        speech(
          { name: 'box_lable', x: 200, y: 190, width: 430, height: 140, tail: 40 },
          richInk({ name: 'txt_word', longest: '期待值越高，票房加成越高！', x: 26, y: 12, width: 378, height: 116, valign: 'middle', leading: 6, wordWrap: 'even' }),
        ),
      ),
      box(
        { name: 'box_main', x: 60, y: 420, width: 600, height: 500, clickThrough: true },
        panel({ width: 600, height: 500 }),
        ribbon('观众期待', { x: 90, y: -42 }),
        ink({ name: 'txt_qidai', longest: '默默无名', x: 150, y: 60, width: 300, height: 60, ...centred, fontSize: 42, color: color.brown }),
        bar({ name: 'pro', x: 60, y: 140, width: 480, height: 36 }),
        bright({ name: 'txt_pro', longest: '9999/1000', x: 60, y: 140, width: 480, height: 34, ...centred, fontSize: type.note }),
        row({ x: 40, y: 200, width: 520, height: 106 }),
        ink({ name: 'txt_cur', longest: '票房:50%', x: 40, y: 208, width: 520, height: 46, ...centred, fontSize: 32, color: color.green }),
        note({ name: 'txt_next', longest: '（下一阶票房：+50%）', x: 40, y: 254, width: 520, height: 40, ...centred }),
        button(
          { name: 'btn_sure', skin: skin('button_gold'), x: 300, y: 400, ...middle, width: 400, height: 110 },
          ink({ text: '放预告片', x: 20, width: 200, height: 100, ...centred, fontSize: 34, color: color.brown }),
          picture({ skin: 'ui/icon/item_94.png', x: 222, y: 20, width: 62, height: 62 }),
          bright({ name: 'txt_cost', longest: '999/80', x: 286, width: 106, height: 100, valign: 'middle' }),
        ),
        press('去拍电影', { name: 'btn_go', x: 300, y: 400, width: 400, height: 110, visible: false }),
        button(
          { name: 'btn_tips', skin: skin('round_blue'), x: 540, y: 88, ...middle, width: 64, height: 64 },
          ink({ text: '?', width: 64, height: 58, ...centred, fontSize: 36, color: color.white }),
        ),
      ),
      closeButton({ x: 650, y: 428 }),
      box(
        { name: 'box_desc', x: 600, y: 540, anchorX: 1, width: 400, height: 350, visible: false },
        panel({ width: 400, height: 350 }),
        ...upTo(6).flatMap((index) => [
          ink({ name: `txt_name${index}`, longest: '默默无名', x: 50, y: 28 + index * 49, width: 180, height: 46, valign: 'middle' }),
          ink({
            name: `txt_add${index}`, longest: '50%', x: 240, y: 28 + index * 49, width: 110, height: 46, align: 'right', valign: 'middle', color: color.green,
          }),
        ]),
      ),
    ],
  },

  PaiShe_QDZSS: {
    nodes: [
      ...presenter({ x: 250, y: 1190, size: 1.2 }),
      speech(
        { name: 'box_lable', x: 260, y: 730, width: 620, height: 190, tail: 210 },
        ink({
          name: 'lab_typer', longest: '观众已经迫不及待，想看我们的新电影啦！', x: 40, width: 540, height: 184, ...centred, fontSize: 32, leading: 8, wordWrap: true,
        }),
      ),
      box(
        { name: 'box0', x: 110, y: 190, width: 500, height: 290 },
        panel({ width: 500, height: 290 }),
        picture({ skin: skin('round_blue'), x: 24, y: 40, width: 210, height: 210, alpha: 0.3 }),
        box({ x: 17, y: 36, width: 230, height: 220 }, drawing({ name: 'sprite_pie', noInput: true })),
        ink({ name: 'txt_qidai', longest: '默默无名', x: 250, y: 50, width: 230, height: 60, ...centred, fontSize: 40, color: color.brown }),
        ink({ name: 'txt_num', longest: '期待值：9999', x: 250, y: 122, width: 230, height: 46, ...centred }),
        ink({ name: 'txt_per', longest: '125%', x: 250, y: 176, width: 230, height: 60, ...centred, fontSize: 42, color: color.green }),
      ),
      closeButton({ x: 620, y: 200 }),
    ],
  },

  PaiShe_YXSY: {
    nodes: closeAnywhere(
      '点击任意处继续',
      box(
        { y: 380, width: 720, height: 500, clickThrough: true },
        panel({ x: 40, width: 640, height: 470 }),
        ribbon('上映院线', { x: 150, y: -42 }),
        // The names are written for a dark ground.
        picture({ skin: skin('dark'), x: 80, y: 60, width: 560, height: 190 }),
        ...upTo(2).map((place) => inner('component/PaiSheT_YX', { name: `box${place}`, x: 205 + place * 200, y: 80, anchorX: 20 / 150 })),
        richInk({
          name: 'txt_desc', longest: '我们的电影在街角放映室、红砖影厅上映，旗下约有9999家影院，想必会对我们的电影票房大有帮助！', x: 90, y: 280, width: 540, height: 150,
          leading: 8, wordWrap: 'even',
        }),
      ),
    ),
  },
};
