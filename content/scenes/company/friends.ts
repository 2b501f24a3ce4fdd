import {
  box, button, centred, closeButton, ink, list, middle, note, panel, picture, playerHead, richInk, row, ribbon, sheet, skin, type, type Scenes,
} from '../kit';
import { vipTag } from '../people/peopleKit';
import { nothing } from './companyKit';

// Friends who help with the production, or ask for help with theirs.

export const scenes: Scenes = {
  QiYe_YQZL: {
    nodes: [
      sheet(
        panel({ name: 'img_sheet', x: 24, y: 150, width: 672, height: 980 }),
        ribbon('', { x: 150, y: 108 }),
        picture({ name: 'img_title', skin: 'ui/qiye/bt_yqzl.png', x: 360, y: 148, ...middle }),
        closeButton({ x: 686, y: 158 }),
        ink({ name: 'lab_tips', longest: '今日剩余生产次数：10/10次', x: 100, y: 212, width: 520, height: 44, ...centred }),
        picture({ name: 'img_inset', skin: skin('inset'), x: 40, y: 268, width: 640, height: 838 }),
        box(
          { x: 44, y: 276, width: 632, height: 822 },
          list('component/QiYeT_YQXZ', { name: 'list_friends', longest: 6, width: 632, height: 822, columns: 1, elastic: 100 }),
        ),
        nothing('box_none', '还没有好友需要帮忙~', { x: 120, y: 300 }),
      ),
    ],
  },

  'component/QiYeT_YQXZ': {
    size: [632, 138],
    nodes: [
      row({ x: 6, width: 620, height: 130 }),
      box(
        { name: 'box_friend', width: 430, height: 130 },
        playerHead({ name: 'img_head', x: 20, y: 16, size: 96 }),
        picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: 96, y: 90, width: 30, height: 30 }),
        ink({ name: 'lab_name', longest: '喊卡太早', x: 134, y: 8, width: 150, height: 42, valign: 'middle', fontSize: 28 }),
        vipTag({ x: 290, y: 11 }),
        note({ name: 'lab_lv', longest: 'LV.120', x: 134, y: 50, width: 110, height: 34, valign: 'middle' }),
        note({ name: 'lab_qm', longest: '99999', x: 288, y: 50, width: 110, height: 34, valign: 'middle' }),
        picture({ skin: skin('heart'), x: 250, y: 50, width: 34, height: 34 }),
        richInk({ name: 'lab_block', longest: '内蒙古自治区5档', x: 134, y: 84, width: 290, height: 36, valign: 'middle', fontSize: type.note }),
      ),
      box(
        { name: 'box_group', width: 430, height: 130, visible: false },
        picture({ skin: 'ui/emoji/office-building_120.png', x: 20, y: 16, width: 96, height: 96 }),
        ink({ text: '集团频道', x: 134, y: 20, width: 280, height: 44, valign: 'middle', fontSize: 32 }),
        note({ text: '请集团的伙伴们帮忙', x: 134, y: 66, width: 290, height: 40, valign: 'middle' }),
      ),
      button({ name: 'btn_help', skin: 'ui/qiye/btn_qiuzhu.png', x: 526, y: 64, ...middle }),
      button({ name: 'btn_refuse', skin: skin('close'), x: 596, y: 30, ...middle, width: 44, height: 44 }),
    ],
  },
};
