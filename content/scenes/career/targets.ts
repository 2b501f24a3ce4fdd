import {
  box, bright, cell, centred, color, golden, ink, middle, note, panel, picture, playerHead, press, ribbon, skin, tapHint, type, upTo, type Scenes,
} from '../kit';
import { bill } from '../film/filmKit';

// The rival of the day, and how to make them easier to beat.

export const scenes: Scenes = {
  JinRiMuBiao2: {
    nodes: [
      box(
        { name: 'box_all', width: 720, height: 1280, clickThrough: true },
        picture({ name: 'btn_Hua', skin: skin('rays'), x: 360, y: 430, ...middle, width: 900, height: 900, alpha: 0.5, noInput: true }),
        panel({ x: 40, y: 260, width: 640, height: 700 }),
        ribbon('今日挑战目标·1', { name: 'txt_title', longest: '今日挑战目标·5', x: 110, y: 216, width: 500 }),
        box(
          { x: 252, y: 314, width: 216, height: 36 },
          ...upTo(6).map((star) => picture({ name: `img_star_${star}`, skin: 'ui/tongyong/tu_xing7.png', x: star * 36 })),
        ),
        box(
          { x: 64, y: 320, width: 270, height: 340 },
          box(
            { name: 'box_1', y: 47, width: 270, height: 290 },
            picture({ skin: skin('dark'), width: 270, height: 290 }),
            playerHead({ name: 'img_head', x: 55, y: 30, size: 160 }),
            bright({ name: 'txt_name', longest: '导演：银幕小夏小夏', x: 8, y: 206, width: 254, height: 60, ...centred, fontSize: type.note }),
          ),
        ),
        box(
          { x: 350, y: 326, width: 306, height: 340 },
          box(
            { name: 'box_2', y: 41, width: 306, height: 290 },
            picture({ skin: skin('tile'), width: 306, height: 290 }),
            ...bill({ x: 18, y: 20, width: 112 }),
            ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 140, y: 20, width: 156, height: 120, fontSize: type.note, wordWrap: 'even', leading: 6 }),
            note({ text: '票房', x: 140, y: 150, width: 150, height: 36, valign: 'middle' }),
            golden({ name: 'lab_film_bk', longest: '9999.9万', x: 153, y: 236, ...middle, width: 290, height: 80, ...centred, fontSize: 52 }),
          ),
        ),
        box(
          { x: 0, y: 660, width: 720, height: 160 },
          box(
            { name: 'box_reward', x: 360, y: 49, anchorX: 0.5, width: 456, height: 110 },
            ...upTo(4).map((place) => cell({ name: `image_Grid${place + 1}`, x: place * 120 })),
          ),
        ),
        note({ text: '获胜奖励', x: 40, y: 668, width: 640, height: 36, ...centred }),
        press('接受挑战', { name: 'btn_challenge', x: 360, y: 890, width: 340, height: 96 }),
        press(
          '降低难度',
          { name: 'btn_LingQu', kind: 'green', x: 360, y: 880, width: 340, height: 88, visible: false },
          picture({ name: 'image_Way', skin: 'ui/tongyong/tu_fenxiang2.png', x: 24, y: 22 }),
        ),
        press(
          '降低难度',
          { name: 'btn_JiangDi', kind: 'blue', x: 360, y: 880, width: 380, height: 88, labelPadding: [0, 120, 6, 0], visible: false },
          picture({ skin: 'ui/icon/item_1.png', x: 248, y: 20, width: 44, height: 44 }),
          bright({ name: 'label_Price', longest: '20', x: 296, y: 18, width: 70, height: 46, valign: 'middle' }),
        ),
        bright({ name: 'label_Limit', longest: '今日可用 3/3', y: 966, width: 720, height: 40, ...centred, fontSize: type.note, visible: false }),
        box(
          { name: 'box_ad_tip', x: 470, y: 800, width: 210, height: 56, visible: false, noInput: true },
          picture({ skin: skin('bubble'), width: 210, height: 56 }),
          ink({ text: '免费更轻松~', width: 210, height: 52, ...centred, fontSize: type.note, color: color.brown }),
        ),
      ),
      tapHint('点击空白处关闭', { name: 'label_close', visible: false }),
    ],
  },
};
