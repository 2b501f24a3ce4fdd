/*
 * Frames the ranking of friends, with an empty area for the list and, below it, a row that offers
 * a gift for inviting someone.
 */
import { box, cell, closeButton, ink, note, panel, picture, press, ribbon, skin, type, type Scenes } from '../kit';

/**
 * `mouseLayer` keeps a margin of 10 inside the tile on each side: 632 by 720 within 652 by 740.
 * Change both together, or the friends spill over the frame.
 */
export const scenes: Scenes = {
  // The platform draws its friends over mouseLayer; a browser has none.
  PaiHangBang_HY2: {
    nodes: [
      panel(
        { x: 14, y: 170, width: 692, height: 980 },
        picture({ skin: skin('tile'), x: 20, y: 60, width: 652, height: 740 }),
        box({ name: 'mouseLayer', x: 30, y: 70, width: 632, height: 720 }),
        picture({ skin: skin('row'), x: 20, y: 820, width: 652, height: 136 }),
        cell({ name: 'img_grid', x: 44, y: 840 }),
        ink({ text: '邀请好友一起拍电影', x: 152, y: 846, width: 290, height: 44, valign: 'middle' }),
        note({ text: '新朋友来了，你就有礼物~', x: 152, y: 890, width: 290, height: 40, valign: 'middle', fontSize: type.small }),
        press('邀 请', { name: 'btn_invite', x: 556, y: 888, width: 200 }),
      ),
      ribbon('好友排行', { x: 180, y: 128, width: 360 }),
      closeButton({ x: 676, y: 182 }),
    ],
  },
};
