import { bright, box, cells, centred, color, ink, middle, note, panel, picture, press, row, skin, type, type SceneNode } from '../kit';

// All skins of a car: those that it has, and those that can be had.

export const garage: SceneNode = box(
  { name: 'box_CK', width: 720, height: 1280, clickThrough: true, visible: false },
  row(
    { x: 20, y: 96, width: 680, height: 110 },
    picture({ skin: skin('frame_5'), x: 18, y: 10, width: 90, height: 90 }),
    picture({ name: 'image_CKHead', skin: 'ui/icon/item_104.png', x: 24, y: 16, width: 78, height: 78 }),
    ink({ name: 'label_CKName', longest: '星光大道星光大道', x: 128, y: 10, width: 300, height: 46, valign: 'middle', fontSize: 32 }),
    note({ name: 'label_CKHave', longest: '拥有外观：14/14', x: 128, y: 56, width: 300, height: 40, valign: 'middle' }),
    picture({ name: 'image_CKIcon', skin: 'ui/tongyong/item_0.png', x: 470, y: 22, width: 64, height: 64 }),
    ink({ name: 'label_CKAttr', longest: '+9999', x: 546, y: 20, width: 124, height: 66, valign: 'middle', fontSize: 34, color: color.brown }),
  ),
  box({ name: 'panel_CK', y: 222, width: 720, height: 440, clickThrough: true }),
  picture({ skin: skin('dark'), x: -10, y: 664, width: 740, height: 122, noInput: true }),
  picture({ skin: 'ui/tongyong/wpk_2.png', x: 8, y: 666, width: 118, height: 118, noInput: true }),
  box({ x: 14, y: 672, width: 706, height: 106, clickThrough: true }, box({ name: 'box_CKPreView', width: 106, height: 106, clickThrough: true })),
  box(
    { edge: 'bottom', y: 800, width: 720, height: 364, clickThrough: true },
    panel({ x: 3, width: 714, height: 460 }),
    box(
      { name: 'box_CKCL', x: 60, y: 24, width: 600, height: 160 },
      note({ text: '集齐材料，就能把它开回家', width: 600, height: 40, ...centred }),
      cells('image_CKGrid', 4, { name: 'box_CKGrid', x: 300, y: 50 }),
      ink({ name: 'label_CKDefault', longest: '进阶到5星至尊后可获得', y: 60, width: 600, height: 70, ...centred, color: color.brown }),
    ),
    ink({ name: 'label_CKTips', longest: '达到VIP6后可快捷购买材料', x: 60, y: 190, width: 600, height: 44, ...centred, fontSize: type.note }),
    picture(
      { name: 'image_CKUsed', skin: skin('tag_green'), x: 360, y: 150, ...middle, width: 260, height: 72, visible: false },
      bright({ text: '正在使用', width: 260, height: 66, ...centred, fontSize: 34 }),
    ),
    press('购 买', { name: 'btn_CKBuy', x: 360, y: 290, width: 340, height: 96 }),
    press('使 用', { name: 'btn_Use', kind: 'green', x: 360, y: 150, width: 340, height: 100, visible: false }),
  ),
);
