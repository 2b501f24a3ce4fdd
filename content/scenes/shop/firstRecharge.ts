import { box, cells, centred, closeButton, figure, ink, middle, panel, picture, press, type, type Scenes } from '../kit';

// The first purchase brings a star; then there is an offer after the other.

export const scenes: Scenes = {
  'activity/ShouChongHaoLi': {
    nodes: [
      box(
        { name: 'box_banner', width: 720, height: 760, clickThrough: true },
        picture(
          { name: 'img_big', skin: 'ui/shouchonghaoli/tu_chongzhi.jpg', x: 40, y: 206, width: 640, height: 560 },
          picture({ name: 'img_small', skin: 'ui/shouchonghaoli/tu_2.png', x: 320, y: 300, ...middle, scaleX: 1.6, scaleY: 1.6 }),
          box({ name: 'box_eff_pos', x: 444, y: 330 }),
          figure({ name: 'img_star', x: 444, y: 530, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
        ),
        picture({ name: 'img_title', skin: 'ui/shouchonghaoli/bt_schl.png', x: 360, y: 180, ...middle, noInput: true }),
      ),
      box(
        { name: 'box_guanzhu', x: 68, y: 792, width: 584, height: 330 },
        panel({ x: -38, width: 660, height: 330 }),
        ink({ name: 'lb_notice', longest: '首次充值任意金额，即可领取', y: 18, width: 584, height: 44, ...centred, fontSize: type.body }),
      ),
      box(
        { name: 'box_row', y: 862, width: 720, height: 110, clickThrough: true },
        cells('img_prize_', 5, { name: 'box_prize', x: 360 }),
      ),
      box(
        { name: 'box_btn', x: 195, y: 1000, width: 330, height: 100, clickThrough: true },
        press('前往充值', { name: 'btn_buy', x: 165, y: 46, width: 330 }),
        press('领 取', { name: 'btn_Receive', kind: 'green', x: 165, y: 46, width: 330, visible: false }),
      ),
      closeButton({ x: 672, y: 208 }),
    ],
  },
};
