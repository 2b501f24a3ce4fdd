/*
 * Builds the node trees of the bag screen and of three pop-ups: one for using or selling a stack,
 * one for merging materials and one that shows where an item comes from. Everything here is data
 * made once when the module loads. No handler is attached, so the names on the nodes are what ties
 * the layout to behaviour, and renaming one breaks whatever looks it up. The use and merge pop-ups
 * share the stepper row. Several nodes occupy the same place with one of them hidden, so a change
 * of state means switching visibility in pairs.
 */
import {
  box, bright, button, canopy, cell, centred, closeArea, closeButton, color, foot, footTabs, grid, ground, ink, input, list, middle, note, panel, picture,
  press, purse, ribbon, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// What the player holds, and what can be done with it.

/** How many: fewer, a field, more, all. */
const stepper = (name: string, place: { x: number; y: number }): SceneNode =>
  box(
    { name, ...place, width: 440, height: 88 },
    button({ name: 'btn_jianshao', skin: skin('minus'), x: 36, y: 44, ...middle, width: 64, height: 64 }),
    picture({ skin: skin('field'), x: 84, y: 6, width: 170, height: 76 }),
    input({
      name: 'txt_input', longest: '999', text: '1', x: 94, y: 10, width: 150, height: 68, fontSize: type.title, color: color.ink, align: 'center',
      valign: 'middle', restrict: '0-9', maxChars: 6,
    }),
    button({ name: 'btn_zengjia', skin: skin('plus'), x: 302, y: 44, ...middle, width: 64, height: 64 }),
    press('最大', { name: 'btn_max', kind: 'blue', x: 390, y: 44, width: 100, height: 60 }),
  );

/**
 * In BeiBao, btn_sell and btn_compose have the same place and size (482, 194, 118 by 60), and
 * compose starts hidden; showing one requires hiding the other. Tips_PLSY does the same with
 * box_use and box_sell, while btn_sure and img_title lie outside both and stay. The stepper's
 * children keep fixed names whatever name is passed, so a second stepper in one scene would repeat
 * txt_input. Its field takes digits only, yet can still be empty, 0 or as high as 999999, so
 * readers must check the range. The bag list leaves (660 - 4 × 15) / 5 = 120 units per column.
 */
export const scenes: Scenes = {
  BeiBao: {
    nodes: [
      ground('store'),
      box(
        { name: 'box_info', edge: 'top', y: 92, width: 720, height: 250, clickThrough: true },
        picture({ skin: skin('spot'), x: 4, y: -80, width: 224, height: 330, alpha: 0.6, noInput: true }),
        picture({ skin: skin('floor'), x: 6, y: 190, width: 220, height: 44, noInput: true }),
        cell({ name: 'grid', x: 46, y: 56, width: 140 }),
        picture({ skin: skin('dark'), x: 232, y: 22, width: 466, height: 214 }),
        bright({ name: 'lb_name', longest: '六星签约书六星签约书', x: 254, y: 34, width: 424, height: 46, valign: 'middle', fontSize: type.head, color: color.gold }),
        bright({
          name: 'lb_desc', longest: '集齐合同就能签下最闪亮的明星，也能用来培养好感，多多益善。', x: 254, y: 82, width: 424, height: 70, fontSize: type.small,
          wordWrap: 'even', leading: 4, stroke: 2,
        }),
        press('获得途径', { name: 'btn_path', kind: 'blue', x: 336, y: 194, width: 164, height: 60 }),
        press('出 售', { name: 'btn_sell', kind: 'red', x: 482, y: 194, width: 118, height: 60 }),
        press('使 用', { name: 'btn_use', x: 614, y: 194, width: 134, height: 60 }),
        press('合 成', { name: 'btn_compose', kind: 'green', x: 482, y: 194, width: 118, height: 60, visible: false }),
      ),
      picture(
        { name: 'box_none', edge: 'top', skin: skin('dark'), x: 100, y: 150, width: 520, height: 110, visible: false },
        bright({ name: 'lb_none', longest: '还没有明星合同，星探中心里有~', width: 520, height: 106, ...centred, fontSize: type.body }),
      ),
      box(
        { edge: 'top', y: 344, width: 720, height: 806, clickThrough: true },
        picture({ edge: 'fill', skin: skin('panel'), x: 14, width: 692, height: 806, solid: true }),
        box(
          { edge: 'fill', x: 30, y: 16, width: 660, height: 774 },
          list('component/BeiBao_T', {
            name: 'list_item', edge: 'fill', longest: 35, width: 660, height: 774, columns: 5, spaceX: 15, spaceY: 14, elastic: 100, bar: 'auto',
            barSkin: 'ui/tongyong/vscrollbar_2.png',
          }),
        ),
      ),
      canopy('背 包'),
      foot(...footTabs('beibao', 3, 194, [])),
    ],
  },

  // Uses some of a stack, or sells it whole.
  Tips_PLSY: {
    nodes: [
      panel(
        { x: 60, y: 360, width: 600, height: 560 },
        picture({ skin: skin('tile'), x: 36, y: 76, width: 528, height: 160 }),
        cell({ x: 62, y: 95, width: 122 }),
        picture({ name: 'image_icon', skin: 'ui/icon/item_4.png', x: 123, y: 156, ...middle, width: 112, height: 112 }),
        ink({ name: 'txt_name', longest: '六星签约书六星', x: 206, y: 100, width: 340, fontSize: type.head }),
        note({ name: 'lb_count', longest: '数量：99999', x: 206, y: 160, width: 340, fontSize: type.body }),
        box({ name: 'box_use', x: 80, y: 276, width: 440, height: 88 }, stepper('box_num', { x: 0, y: 0 })),
        box(
          { name: 'box_sell', x: 80, y: 276, width: 440, height: 88, visible: false },
          note({ text: '可以换到', x: 20, width: 130, height: 88, valign: 'middle', fontSize: type.body }),
          picture({ skin: 'ui/hud/item_jb.png', x: 160, y: 14, width: 60, height: 60 }),
          ink({ name: 'txt_total', longest: '999999999', x: 232, width: 200, height: 88, valign: 'middle', fontSize: type.head, color: color.green }),
        ),
        press('使 用', { name: 'btn_sure', x: 300, y: 460, width: 300 }),
      ),
      picture(
        { skin: skin('ribbon'), x: 150, y: 318, width: 420, height: 84 },
        picture({ name: 'img_title', skin: 'ui/tongyong/bt_plsy.png', x: 210, y: 38, ...middle }),
      ),
      closeButton({ x: 648, y: 374 }),
    ],
  },

  // Makes a better material out of several.
  Tips_HC: {
    nodes: [
      panel(
        { x: 50, y: 340, width: 620, height: 650 },
        purse({ name: 'box_dollar', icon: 'ui/hud/item_jb.png', value: 'lb_dollar', plus: 'img_dollar_add', x: 60, y: 62, width: 236 }),
        purse({ name: 'box_diamond', icon: 'ui/hud/item_zs.png', value: 'lb_diamond', plus: 'img_diamond_add', x: 324, y: 62, width: 236 }),
        picture({ skin: skin('inset'), x: 36, y: 126, width: 548, height: 232 }),
        cell({ name: 'img_source', x: 96, y: 146, width: 122 }),
        picture({ skin: 'ui/emoji/right-arrow.png', x: 310, y: 206, ...middle, width: 72, height: 72 }),
        cell({ name: 'img_target', x: 402, y: 146, width: 122 }),
        ink({ name: 'txt_name', longest: '六星签约书', x: 42, y: 274, width: 230, height: 40, ...centred, fontSize: type.note }),
        note({ name: 'lb_count', longest: '数量：99999', x: 42, y: 310, width: 230, height: 40, ...centred }),
        ink({ name: 'txt_target', longest: '六星签约书', x: 348, y: 274, width: 230, height: 40, ...centred, fontSize: type.note }),
        stepper('box_num', { x: 90, y: 372 }),
        box(
          { x: 150, y: 468, width: 340, height: 56 },
          note({ text: '手续费', width: 92, height: 56, valign: 'middle', fontSize: type.body }),
          picture({ skin: 'ui/hud/item_jb.png', x: 100, y: 2, width: 52, height: 52 }),
          ink({ name: 'txt_total', longest: '9999.9万', x: 162, height: 56, width: 170, valign: 'middle', fontSize: type.head, color: color.green }),
        ),
        press('合 成', { name: 'btn_compose', kind: 'green', x: 310, y: 582, width: 300 }),
      ),
      ribbon('材料合成', { x: 150, y: 298 }),
      closeButton({ x: 658, y: 354 }),
    ],
  },

  // Where an item comes from, beside the button that asks.
  Tips_HQTJ: {
    nodes: [
      closeArea(),
      box(
        { name: 'box_content', x: 360, y: 300, width: 260, height: 170 },
        picture({ name: 'img_bg', skin: skin('bubble'), width: 260, height: 180, solid: true }),
        ...upTo(4).map((line) =>
          box(
            { name: `box_line${line}`, ...grid(line, { x: 22, y: 18, stepY: 36 }), width: 220, height: 32 },
            note({ name: `lb_line${line}`, longest: '·每日任务', width: 220 }),
          ),
        ),
      ),
    ],
  },
};
