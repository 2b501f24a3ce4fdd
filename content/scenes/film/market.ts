/*
 * Sets out two screens that put the audience's shares beside a film: one compares the script's
 * wishes with the market group by group, the other shows the shares above a list of genres to
 * choose from. Both map over `audience`, and the index decides the label, the picture from `fan`
 * and the control names, such as `txt_market1` or `txt_people1`. Reordering that array therefore
 * moves all of these together and changes which group a numbered control stands for. `fan` looks
 * the group up by index without a check, so a number outside the array throws while the scenes are
 * being built.
 */
import {
  box, bright, centred, closeAnywhere, color, ground, ink, list, middle, note, panel, picture, pill, plate, presenter, press, ribbon, skin, speech, type,
  type SceneNode, type Scenes,
} from '../kit';
import { audience, fan } from './filmKit';

// What the audience wants to see.

/** A group of the audience: what the script wants of it, and how large it is today. */
const group = (name: string, index: number): SceneNode =>
  box(
    { name: `box_${index}`, y: index * 122, width: 560, height: 112 },
    picture({ skin: skin('tile'), width: 560, height: 112 }),
    fan(index, 72, { x: 16, y: 18 }),
    ink({ text: name, x: 98, height: 108, valign: 'middle' }),
    ink({ name: `txt_target${index}`, longest: '100%', x: 180, width: 120, height: 108, ...centred, fontSize: 38, color: color.green }),
    ink({ name: `txt_market${index}`, longest: '100%', x: 320, width: 120, height: 108, ...centred, fontSize: 38 }),
    picture({ name: `image_${index}`, skin: 'ui/tongyong/tu_gou.png', x: 500, y: 54, ...middle, width: 62, height: 62 }),
  );

/**
 * The headings in `box0` stand over columns that `group` places inside `box1`: 80 + 180 gives 260
 * and 80 + 320 gives 400, so moving `box1` or a column means moving its heading. Rows step by 122
 * and are 112 high, so the third ends at 244 + 112 = 356 within 380. In `FilmJuBenLike` the groups
 * start at 22, 178 and 334, the last ending at 474, which leaves 22 of 496. The rays turn exactly
 * 360 degrees in their 600 frames, so a repeat joins without a jump. `image_select` and
 * `image_tui` start visible in `component/LikeRender`, so code must hide them on cells they don't
 * apply to.
 */
export const scenes: Scenes = {
  PaiShe_SCBX: {
    nodes: closeAnywhere(
      '点击任意处继续',
      box(
        { name: 'box0', width: 720, height: 620, noInput: true },
        panel({ x: 50, y: 122, width: 620, height: 500 }),
        ribbon('《末班车》', { name: 'txt_name', longest: '《末班车只等一分钟》', x: 110, y: 80, width: 500 }),
        note({ text: '剧本想要', x: 260, y: 176, width: 120, align: 'center' }),
        note({ text: '今日市场', x: 400, y: 176, width: 120, align: 'center' }),
      ),
      box(
        { name: 'box1', x: 80, y: 222, width: 560, height: 380, noInput: true },
        ...audience.map(([, name], index) => group(name, index)),
      ),
      box(
        { width: 720, height: 1280, noInput: true },
        ...presenter({ x: 190, y: 1170, size: 0.84 }),
        speech(
          { name: 'box_lable', x: 200, y: 848, tail: 150, height: 176 },
          ink({
            name: 'lab_typer', longest: '导演，这次的观众口味和我们不太一样……不过好电影会自己找观众的！', x: 22, y: 10, width: 576, height: 152, ...centred, leading: 8,
            wordWrap: true,
          }),
        ),
      ),
      box(
        { name: 'box_target', x: 360, y: 400, ...middle, width: 560, height: 300, noInput: true, visible: false },
        picture({ name: '_rays', skin: skin('rays'), x: 280, y: 150, ...middle, width: 900, height: 900 }),
        picture({ skin: skin('ribbon_pink'), x: 30, y: 20, width: 500, height: 110 }),
        bright({ text: '市场全中！', x: 30, y: 20, width: 500, height: 102, ...centred, fontSize: 62 }),
        picture(
          { name: 'box_attr0', skin: skin('dark_gold'), x: 130, y: 160, width: 300, height: 110 },
          picture({ name: 'image_attr0', skin: 'ui/tongyong/item_0.png', x: 30, y: 16, width: 74, height: 74 }),
          bright({ name: 'txt_attr0', longest: '+20%', x: 118, width: 170, height: 104, valign: 'middle', fontSize: 54, color: color.gold }),
        ),
      ),
    ),
    animations: { turn: { auto: true, length: 600, tracks: { _rays: { angle: [[0, 0], [600, 360]] } } } },
  },

  FilmJuBenLike: {
    nodes: [
      ground('store'),
      box(
        { name: 'box_top', width: 720, height: 300, clickThrough: true },
        bright({ text: '这次拍成什么片？', y: 14, width: 720, align: 'center', fontSize: 46 }),
        pill({ x: 160, y: 88, width: 400, height: 50 }),
        bright({ name: 'txt_name', longest: '《末班车只等一分钟》', x: 160, y: 88, width: 400, height: 46, ...centred, color: color.gold }),
        plate(
          { x: 112, y: 148, width: 496, height: 142 },
          bright({ text: '市场观众', y: 10, width: 496, align: 'center', fontSize: type.note }),
          ...audience.map(([, name], index) =>
            box(
              { name: `box_people${index}`, x: 22 + index * 156, y: 52, width: 140, height: 74 },
              fan(index, 66),
              bright({ text: name, x: 72, y: -4, fontSize: type.small, color: '#e6d6ff' }),
              bright({ name: `txt_people${index}`, longest: '100%', x: 72, y: 24, color: color.gold }),
            ),
          ),
        ),
      ),
      box(
        { name: 'box_list', edge: 'top', x: 28, y: 312, width: 664, height: 822 },
        list('component/LikeRender', {
          name: 'list', edge: 'fill', longest: 8, width: 664, height: 822, columns: 1, elastic: 100, bar: 'auto', barSkin: 'ui/tongyong/vscrollbar_2.png',
        }),
      ),
      box(
        { name: 'box_bottom', y: 1138, width: 720, height: 142 },
        picture({ skin: skin('nav'), width: 720, height: 142 }),
        press('看剧本', { name: 'btn_juben', kind: 'blue', x: 134, y: 72, width: 196 }),
        press('就拍这类', { name: 'btn_sure', x: 470, y: 72, width: 428, height: 96 }),
      ),
    ],
  },

  'component/LikeRender': {
    size: [664, 154],
    nodes: [
      picture({ skin: skin('row'), x: 20, y: 14, width: 624, height: 136 }),
      picture({ name: 'image_select', skin: skin('row_gold'), x: 20, y: 14, width: 624, height: 136 }),
      picture({ name: 'image_icon', skin: 'ui/tongyong/item_leixing0.png', x: 40, y: 32, width: 100, height: 100 }),
      ink({ name: 'txt_name', longest: '叙事片', x: 156, y: 24, height: 52, valign: 'middle', fontSize: 34 }),
      picture({ name: 'image_sex', skin: 'ui/paishe/tu_sex0.png', x: 280, y: 28 }),
      note({ name: 'txt_desc', longest: '拳脚、爆炸、慢动作，一样都不能少。', x: 156, y: 82, width: 380, height: 52, valign: 'middle' }),
      picture({ name: 'image_lv', skin: 'ui/paishe/tu_lxdj1.png', x: 590, y: 66, ...middle, width: 72, height: 72 }),
      ink({ name: 'txt_lv', longest: 'LV.30', x: 530, y: 104, width: 120, align: 'center', fontSize: type.note }),
      picture(
        { name: 'image_tui', skin: skin('tag_red'), x: 12, y: 4, width: 96, height: 42 },
        ink({ text: '推 荐', width: 96, height: 38, ...centred, fontSize: type.note, color: color.white }),
      ),
    ],
  },
};
