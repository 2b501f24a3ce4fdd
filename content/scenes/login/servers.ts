/*
 * Lays out the choice of a server: a column of tabs on the left, a scrolling list on the right and
 * a legend of coloured dots above it. The list names its row by key, and that row is the second
 * entry of the table. Row and legend take their dots from the same images.
 */
import {
  button, centred, color, ink, list, middle, note, panel, picture, ribbon, scrollPanel, tabBar, tapHint, type, type SceneNode, type Scenes,
} from '../kit';
import { login } from './login';

// The list of servers.

const legend = (x: number, dot: string, text: string): SceneNode[] => [
  picture({ skin: login(dot), x, y: 75, width: 22, height: 22 }),
  note({ text, x: x + 26, y: 70, height: 32, valign: 'middle', fontSize: type.small }),
];

/**
 * Shared by the button for one's own servers and the tabs below it, so that both keep the same
 * look; it is spread last and would override equal settings before it.
 */
const words = { states: 2 as const, labelColors: `${color.white},${color.brown}`, labelSize: 26 };

/**
 * A small coloured label at the right of a row. It starts at 374, just past the name, which ends
 * at 366.
 */
const tag = (name: string, kind: string, text: string, y: number): SceneNode =>
  picture(
    { name, skin: `ui/tongyong/kit_tag_${kind}.png`, x: 374, y, width: 70, height: 36 },
    ink({ text, width: 70, height: 34, ...centred, fontSize: type.small, color: color.white }),
  );

/**
 * The tabs and the list both end at 826 inside the panel (152 + 674 and 118 + 708), so a change of
 * the panel's height concerns both. In a row, the golden picture has the same rectangle as the
 * plain one and follows it, so showing it covers the plain one.
 */
export const scenes: Scenes = {
  DengLu_XF: {
    first: true,
    nodes: [
      panel(
        // Code makes it lower when there is less to choose from.
        { name: 'image_di', x: 360, y: 615, ...middle, width: 648, height: 850 },
        ribbon('选择区服', { x: 134, y: -42, width: 380 }),
        button({ name: 'btn_my', skin: login('mine'), x: 82, y: 104, ...middle, width: 116, height: 76, label: '我的', ...words }),
        scrollPanel(
          { name: 'panel_tab', x: 24, y: 152, width: 116, height: 674 },
          tabBar({
            name: 'tab_XuanXiang', skin: login('tabs'), direction: 'column', space: 10, labels: '', longest: '21\n-\n25\n服,11\n-\n20\n服,1\n-\n10\n服', ...words,
          }),
        ),
        ink({ name: 'txt_my_fu', longest: '21-25服', x: 164, y: 64, width: 180, height: 44, valign: 'middle', fontSize: 32 }),
        ...legend(330, 'tu_dian3', '推荐'),
        ...legend(404, 'tu_dian4', '火爆'),
        ...legend(478, 'tu_dian2', '流畅'),
        ...legend(552, 'tu_dian1', '维护'),
        list('component/DengLuT_XF', {
          name: 'server_list', longest: 6, x: 156, y: 118, width: 472, height: 708, columns: 1, spaceY: 14, elastic: 100, bar: 'none',
        }),
      ),
      tapHint('点击空白处关闭'),
    ],
  },

  'component/DengLuT_XF': {
    size: [472, 118],
    nodes: [
      picture({ skin: 'ui/tongyong/kit_row.png', x: 6, width: 460, height: 114 }),
      picture({ name: 'image_select', skin: 'ui/tongyong/kit_row_gold.png', x: 6, width: 460, height: 114, visible: false }),
      picture({ name: 'image_state0', skin: login('tu_dian2'), x: 26, y: 26 }),
      ink({ name: 'ttx_name', longest: 's125 - 星光大道星光..', x: 66, y: 16, width: 300, height: 44, valign: 'middle' }),
      note({ name: 'txt_playe_name', longest: '命名者：星光大道星光..', x: 66, y: 62, width: 300, height: 34, valign: 'middle' }),
      tag('image_state1', 'red', '新服', 16),
      tag('flag_self', 'green', '玩过', 62),
    ],
  },
};
