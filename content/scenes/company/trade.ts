import {
  bar, box, bright, button, centred, closeButton, color, ink, middle, note, panel, picture, playerHead, press, presenter, purse, ribbon, richInk, row,
  scrollPanel, sheetTabs, skin, slider, speech, type, type Scenes,
} from '../kit';
import { dayHeading, nothing } from './companyKit';

// Trading with one company's shares, and pushing its price.

export const scenes: Scenes = {
  QiYe_JY: {
    nodes: [
      purse({ icon: 'ui/icon/item_2.png', value: 'lab_dollar', x: 232, y: 8, width: 232, edge: 'top' }),
      purse({ icon: 'ui/icon/item_1.png', value: 'lab_diamond', x: 478, y: 8, width: 228, edge: 'top' }),
      box(
        { name: 'box_root', y: 156, width: 720, height: 940, clickThrough: true },
        panel({ x: 16, y: 22, width: 688, height: 900 }),
        picture({ name: 'img_bg', skin: 'ui/qiye/tu_gushidi.jpg', x: 22, y: 28, width: 676, height: 410 }),
        picture({ skin: skin('dark'), x: 34, y: 77, width: 651, height: 335, alpha: 0.85 }),
        ribbon('', { x: 190, y: -20, width: 340 }),
        picture({ name: 'img_title', skin: 'ui/qiye/bt_ptjy.png', x: 360, y: 20, ...middle }),
        closeButton({ x: 682, y: 28 }),
        playerHead({ name: 'img_head', x: 44, y: 462, size: 128 }),
        richInk({ name: 'lab_name', longest: '【龙头】s1.喊卡太早...', x: 192, y: 460, width: 330, height: 44, valign: 'middle' }),
        bar({ name: 'pro_market', x: 192, y: 510, width: 300, height: 32, value: 0.6 }),
        note({ name: 'lab_market', longest: '市值：9999.9万/9999.9万', x: 192, y: 548, width: 340, height: 36, valign: 'middle' }),
        ink({
          name: 'lab_price', longest: '49999.9', x: 506, y: 470, width: 172, height: 60, align: 'right', valign: 'middle', fontSize: 42, color: '#d01818',
        }),
        picture({ name: 'img_max', skin: 'ui/qiye/tu_max.png', x: 618, y: 538, visible: false }),
        picture({ name: 'img_up', skin: 'ui/qiye/up.png', x: 640, y: 534, visible: false }),
        picture({ name: 'img_down', skin: 'ui/qiye/down.png', x: 640, y: 534, visible: false }),
        row({ x: 42, y: 618, width: 636, height: 88 }),
        ink({ name: 'lab_hold', longest: '当前持有：99.9万股(占比60/60%)', x: 64, y: 618, width: 430, height: 82, valign: 'middle', fontSize: 26 }),
        ink({
          name: 'lab_profit', longest: '+9999.9万', x: 500, y: 618, width: 158, height: 82, align: 'right', valign: 'middle', fontSize: 32,
          color: '#d01818',
        }),
        richInk({ name: 'lab_times', longest: '会长免费次数：10/10次', x: 110, y: 722, width: 500, height: 40, ...centred }),
        press('卖 出', { name: 'btn_sale', kind: 'blue', x: 196, y: 826, width: 290 }),
        press('买 入', { name: 'btn_buy', x: 524, y: 826, width: 290 }),
        press('做 空', { name: 'btn_less', kind: 'green', x: 196, y: 826, width: 290, visible: false }),
        press('做 多', { name: 'btn_more', kind: 'red', x: 524, y: 826, width: 290, visible: false }),
      ),
    ],
  },

  QiYe_Tips1: {
    nodes: [
      panel({ x: 30, y: 270, width: 660, height: 740 }),
      picture({ skin: 'ui/qiye/exchange.jpg', x: 38, y: 278, width: 644, height: 236 }),
      picture({ skin: 'ui/qiye/certificate.png', x: 210, y: 394, ...middle, angle: -8 }),
      picture({ skin: skin('arrow'), x: 372, y: 394, ...middle, width: 44, height: 68 }),
      picture({ skin: 'ui/emoji/money-bag_160.png', x: 520, y: 390, ...middle }),
      ribbon('卖出股票', { x: 190, y: 478, width: 340 }),
      closeButton({ x: 680, y: 278 }),
      ink({ name: 'lab_hold', longest: '当前持有：99.9万股(当前持股数已达下限,无法卖出)', x: 50, y: 580, width: 620, height: 44, ...centred, fontSize: 25 }),
      slider({
        name: 'slider_sale', skin: skin('filling'), groove: skin('groove'), knob: skin('knob'), x: 160, y: 735, width: 400, height: 22, min: 0, max: 100,
      }),
      button({ name: 'btn_sub', skin: skin('minus'), x: 102, y: 746, ...middle, width: 72, height: 72 }),
      button({ name: 'btn_add', skin: skin('plus'), x: 618, y: 746, ...middle, width: 72, height: 72 }),
      picture(
        { name: 'img_count', skin: skin('pill'), x: 160, y: 672, ...middle, width: 244, height: 48 },
        bright({ name: 'lab_count', longest: '卖出：9999.9万股', width: 244, height: 44, ...centred, fontSize: 26 }),
      ),
      picture({ skin: 'ui/icon/item_2.png', x: 128, y: 812, width: 52, height: 52 }),
      ink({ name: 'lab_money', longest: '+9999.9万 (已支付5%手续费)', x: 190, y: 812, width: 440, height: 50, valign: 'middle', color: color.green, fontSize: 30 }),
      press('卖 出', { name: 'btn_sale', x: 360, y: 930, width: 320 }),
    ],
  },

  QiYe_Tips: {
    nodes: [
      ...presenter({ x: 190 }),
      speech(
        { x: 190, y: 560, tail: 150, height: 190 },
        ink({
          name: 'lab_typer', longest: '将做多对方9999股(占比99.9/99%)股份', x: 40, y: 20, width: 540, height: 140, ...centred, wordWrap: true, fontSize: 32,
          leading: 10,
        }),
      ),
      closeButton({ x: 662, y: 342 }),
      panel({ x: 380, y: 620, width: 316, height: 470 }),
      box(
        { name: 'box_price', x: 380, y: 636, width: 316, height: 130 },
        note({ name: 'lab_price_tip', longest: '对方股价将上升至', y: 0, width: 316, height: 40, ...centred, fontSize: 26 }),
        ink({
          name: 'lab_price', longest: '19999.9', x: 20, y: 44, width: 230, height: 76, align: 'center', valign: 'middle', fontSize: 50, color: '#d01818',
        }),
        picture({ name: 'img_up', skin: 'ui/qiye/up.png', x: 252, y: 64 }),
        picture({ name: 'img_down', skin: 'ui/qiye/down.png', x: 252, y: 64 }),
      ),
      ink({ name: 'lab_max', longest: '(对方股价已达到最高)', x: 390, y: 660, width: 296, height: 80, ...centred, fontSize: 26, color: '#d01818', visible: false }),
      note({ name: 'lab_times', longest: '会长免费次数：10/10次', x: 380, y: 790, width: 316, height: 40, ...centred }),
      picture({ skin: skin('price'), x: 438, y: 856, width: 200 }),
      picture({ name: 'img_cost', skin: 'ui/icon/item_1.png', x: 452, y: 854, width: 44, height: 44 }),
      ink({ name: 'lab_cost', longest: '9999', x: 500, y: 856, width: 120, height: 40, ...centred, color: color.brown }),
      press('做 多', { name: 'btn_sure', x: 538, y: 990, width: 264 }),
    ],
  },

  QiYe_QHJL: {
    nodes: [
      panel({ x: 30, y: 150, width: 660, height: 980 }),
      ribbon('操盘记录', { x: 150, y: 108 }),
      closeButton({ x: 680, y: 158 }),
      sheetTabs({ name: 'btn_tab', x: 70, y: 212, width: 580, space: 12, labels: '做空记录,做多记录', selectedIndex: 0 }),
      picture({ skin: skin('inset'), x: 48, y: 292, width: 624, height: 812 }),
      box({ x: 52, y: 300, width: 616, height: 796 }, scrollPanel({ name: 'panel_record', width: 616, height: 796, elastic: 100 })),
      nothing('box_none', '还没有人动过你的股价~', { x: 120, y: 560 }),
    ],
  },

  'component/QiYeT_QHJL1': dayHeading,

  'component/QiYeT_QHJL': {
    size: [616, 132],
    nodes: [
      row({ x: 6, width: 604, height: 122 }),
      playerHead({ name: 'img_head', x: 20, y: 14, size: 90 }),
      richInk({
        name: 'lab_desc', longest: 's1.片场小鹿做多了你的股票，股价上涨99.9，记得说声谢谢', x: 124, y: 8, width: 300, height: 104, valign: 'middle', wordWrap: 'even',
        fontSize: type.note, leading: 6,
      }),
      button({ name: 'btn_deal', skin: 'ui/qiye/huiji.png', x: 516, y: 60, ...middle, width: 160, height: 62 }),
    ],
  },
};
