import { box, bubble, centred, closeButton, ink, list, note, panel, ribbon, type, type Scenes } from '../kit';
import { host, shares } from './groupKit';

// The group's shop. Its goods lie in the cells of the mystery shop.

export const scenes: Scenes = {
  JiTuan_SD: {
    nodes: [
      host(97, 500),
      box(
        { name: 'box_deco', x: 214, y: 190, anchorX: 0, anchorY: 0.5, width: 470, height: 110 },
        bubble(
          { width: 470, height: 104 },
          ink({
            name: 'lab_time', longest: '商店将在今日12:00后上新，\n多多前来光顾哦~', x: 24, width: 422, height: 98, ...centred, leading: 6, fontSize: type.note,
          }),
        ),
      ),
      box(
        { name: 'box_shop', x: 8, y: 310, width: 704, height: 850, clickThrough: true },
        panel({ width: 704, height: 840 }),
        ribbon('集团商店', { x: 212, y: -42, width: 320 }),
        shares({ x: 450, y: 60, width: 220 }),
        note({ text: '用股份换购', x: 32, y: 62, width: 300, height: 44, valign: 'middle' }),
        box(
          { x: 14, y: 128, width: 676, height: 690 },
          list('component/JiTuanT_SD', { name: 'list_shop', longest: 9, width: 676, height: 690, columns: 3, spaceX: 8, spaceY: 8, elastic: 100 }),
        ),
        closeButton({ x: 668, y: 12 }),
      ),
    ],
  },
};
