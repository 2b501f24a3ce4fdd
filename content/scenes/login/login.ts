/*
 * Builds scenes as plain data: trees of nodes made by the kit helpers, with animations that
 * address those nodes by name. `glints` creates hidden pictures called `_glint0`, `_glint1` and so
 * on, and `twinkle` writes tracks for the same names, so the two must agree in count wherever they
 * are used together. The start screen takes its moving part from another entry of the table,
 * embedded by its key, so renaming that key means changing the `inner` call as well. `login` turns
 * a short name into an image path and is also exported for the server list.
 */
import {
  box, bright, button, color, ink, inner, input, label, middle, note, panel, picture, press, progressBar, ribbon, type, upTo, type Animation, type Key,
  type SceneNode, type Scenes,
} from '../kit';

// Before the game: loading, the account, the way in, the comic of the first start.

export const login = (name: string) => `ui/denglu/${name}.png`;

/** The lines at the top edge of the screen. */
const top = (): SceneNode[] => [
  bright({ name: 'lab_version', longest: '版本号：kvo.1.0.0', edge: 'top', x: 22, y: 24, width: 320, height: 26, valign: 'middle', fontSize: type.small }),
  bright({
    name: 'txt_info1', text: '适度游戏益脑  合理安排时间', edge: 'top', x: 338, y: 14, width: 360, height: 46, align: 'right', valign: 'middle', fontSize: type.small,
  }),
];

/** Glints that come up one after another; each is a name, a place and a size. */
const glints = (places: [x: number, y: number, size: number][]): SceneNode[] =>
  places.map(([x, y, size], i) => picture({ name: `_glint${i}`, skin: login('glint'), x, y, width: size, height: size, ...middle, alpha: 0 }));

/**
 * Makes one track for each glint, keyed by the name that `glints` gave the picture. `every` is the
 * distance between two starts and `first` delays them all. An animation must be at least first +
 * (count - 1) * every + 26 long, or the last glint is cut off.
 */
const twinkle = (count: number, every: number, first = 0): Animation['tracks'] =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => {
      // With count 5, every 34 and first 20 the starts are 20, 54, 88, 122 and 156, so the last
      // glint ends at 182 of 240.
      const at = first + i * every;
      // Turns three values into start, peak and end keys at 0, 9 and 26 after the start. A step
      // below 26 makes neighbours overlap, as with the 9 of the start screen; a step of 34 leaves
      // a pause between them.
      const keys = (values: [number, number, number]): Key[] => [[at, values[0]], [at + 9, values[1], 'sineOut'], [at + 26, values[2], 'sineIn']];
      // Alpha starts and ends at 0, so a glint is unseen outside its turn, while its angle runs on
      // from -30 through 10 to 40 and does not swing back.
      return [`_glint${i}`, { alpha: keys([0, 1, 0]), angle: keys([-30, 10, 40]), scaleX: keys([0.3, 1.1, 0.4]), scaleY: keys([0.3, 1.1, 0.4]) }];
    }),
  );

/**
 * The backdrop runs from -160 to 1440, which is 160 beyond a 1280 high layout at both ends. In
 * `ani2` the car gets 41 keys, 6 apart, from 0 to 240, alternating between -12 and -14.5; the last
 * index is even, so it ends at its resting height. Its track leaves x alone, so x stays free for
 * showing progress along the bar, which spans 78 to 642. `ani3` has no `auto` flag, unlike `ani2`;
 * in it the slogan unfolds from 8 to 26, and the first glint starts at 16, before the slogan has
 * settled.
 */
export const scenes: Scenes = {
  DengLu_Load2: {
    first: true,
    nodes: [
      picture({ name: 'image_back', skin: 'ui/backdrop/loading.jpg', y: -160, width: 720, height: 1600 }),
      picture(
        { name: 'image_lu', y: -101, width: 720, height: 600 },
        picture({ skin: login('slogan'), x: 170, y: 412 }),
        ...glints([[92, 356, 44], [262, 300, 36], [360, 214, 52], [470, 318, 36], [620, 352, 44]]),
      ),
      picture({ name: 'image_logo' }),
      ...top(),
      box(
        { name: 'box_bottom', y: 1165, width: 720, height: 115 },
        picture({ skin: login('groove'), x: 66, y: -20 }),
        progressBar({ name: 'progress_1', skin: login('filling'), x: 78, y: -12, width: 564, height: 22 }),
        picture({ name: 'image_pro', skin: login('car'), x: 78, y: -12, ...middle }),
        bright({
          name: 'txt_info', longest: '拍摄时可以邀请好友的艺人作为特约嘉宾，多交点朋友总是没错的。\n100%', x: 20, y: 28, width: 680, height: 74, align: 'center', fontSize: type.note,
          leading: 8,
        }),
      ),
    ],
    animations: {
      // The car drives over cobbles, and the name of the game glitters.
      ani2: {
        auto: true,
        length: 240,
        tracks: { image_pro: { y: Array.from({ length: 41 }, (_, i): Key => [i * 6, i % 2 ? -14.5 : -12, 'sineInOut']) }, ...twinkle(5, 34, 20) },
      },
    },
  },

  // A hint beside the field, drawn into the panel's upper part.
  DengLu_2: {
    first: true,
    nodes: [
      panel(
        { x: 90, y: 452, width: 540, height: 318 },
        ribbon('导演签到', { x: 110, y: -42, width: 320 }),
        note({ text: '账号由字母、数字和下划线组成', x: 40, y: 62, width: 460, align: 'center' }),
        picture(
          { skin: 'ui/tongyong/kit_field.png', x: 50, y: 106, width: 440, height: 76 },
          input({
            name: 'input_ZhangHao', x: 24, y: 6, width: 392, height: 64, fontSize: type.body, color: color.ink, align: 'center', maxChars: 24, prompt: '输入账号',
            longest: 'studio_of_the_night_1999',
          }),
        ),
        press('确 定', { name: 'btn_QueDing', x: 270, y: 248, width: 320 }),
      ),
    ],
  },

  DengLu_XF2: {
    first: true,
    nodes: [
      picture({ name: 'image_back', edge: 'top', skin: 'ui/denglu/tu_beijing.jpg', width: 720, height: 1600 }),
      inner('component/DengLuT_ani', { name: 'view_ani', edge: 'top' }),
      ...top(),
      box(
        { name: 'box_bottom', y: 1165, width: 720, height: 115 },
        box(
          { name: 'box_server', x: 360, y: -100, width: 440, height: 74, ...middle },
          picture({ skin: 'ui/tongyong/kit_pill_light.png', width: 440, height: 74 }),
          picture({ name: 'img_flag', skin: login('tu_dian2'), x: 26, centerY: 0 }),
          ink({ name: 'txt_name', longest: 's12 - 星光大道星光..', x: 68, width: 250, height: 70, valign: 'middle' }),
          ink({ text: '换区', x: 322, width: 66, height: 70, valign: 'middle', fontSize: type.note, color: color.amber, align: 'right' }),
          picture({ skin: 'ui/tongyong/kit_arrow.png', x: 398, centerY: 0, width: 18, height: 28 }),
        ),
        press('进入游戏', { name: 'btn_enter', x: 360, y: 4, width: 420, height: 104 }),
      ),
    ],
  },

  // How the start screen comes to life.
  'component/DengLuT_ani': {
    nodes: [
      picture({ name: '_slogan', skin: login('slogan'), x: 360, y: 380, ...middle }),
      ...glints([[360, 150, 56], [98, 268, 44], [236, 222, 38], [468, 226, 38], [614, 270, 44]]),
    ],
    animations: {
      ani3: {
        length: 90,
        tracks: {
          _slogan: { scaleX: [[0, 0], [8, 0], [26, 1, 'backOut']], scaleY: [[0, 0.6], [8, 0.6], [26, 1, 'backOut']], alpha: [[0, 0], [8, 0], [14, 1]] },
          ...twinkle(5, 9, 16),
        },
      },
    },
  },

  ManHua: {
    nodes: [
      picture({ name: 'img', skin: 'ui/manhua/timg_1.jpg', y: -160, width: 720, height: 1600 }),
      ...upTo(5).map((i) => label({ name: `txt_${i}`, visible: false })),
      box(
        { name: 'box_bottom', y: 1165, width: 720, height: 115 },
        button({ name: 'btn_next', skin: 'ui/tongyong/kit_next.png', x: 634, y: 34, width: 108, height: 108, ...middle }),
      ),
    ],
  },
};
