/*
 * Lays out the player's own profile, the profile of somebody else, and the small cells that fill
 * their lists. For the player's own page, section draws a heading with its list, parts stacks
 * several of these into a scrolling tab, and the scene puts the tabs below an info card. The other
 * profile builds similar sections from a table of rows inside one long scroll panel. Both pages
 * name their cells by the component keys at the bottom, so a key and its uses must change
 * together. Positions come from stacked, which turns heights into offsets, so a change of height
 * moves whatever stands below it.
 */
import {
  bar, box, bright, button, canopy, centred, color, filmPoster, foot, footTabs, ground, ink, list, middle, note, panel, picture, pips, playerHead, press,
  richInk, scrollPanel, skin, type, type Place, type SceneNode, type Scenes,
} from '../kit';
import { vipTag } from './peopleKit';

// Who somebody is and what they have done: the player, and everybody else.

/** A star's level, on the edge of their picture. */
const level = bright({ name: 'lab_level', longest: 'Lv.300', x: 18, y: 8, width: 70, height: 28, valign: 'middle', fontSize: type.small });

/** What an empty list says. */
const nothingYet = (name: string, place: Place): SceneNode => note({ name, text: '还没有记录，快去拍电影吧~', ...place, ...centred, fontSize: type.body, visible: false });

/** A heading over a list that scrolls across, and what it says when it is empty. */
const section = (title: string, name: string, cell: string, { none, high, ...place }: Place & { none?: string; high: number }, copies = 5): SceneNode[] => [
  panel({ x: 21, width: 692, height: high + 62, ...place }),
  picture({ skin: skin('ribbon'), x: 37, y: (place.y ?? 0) - 10, width: 220, height: 52 }, bright({ text: title, width: 220, height: 46, ...centred })),
  box(
    { x: 33, y: (place.y ?? 0) + 48, width: 668, height: high },
    list(cell, { name, longest: copies, width: 668, height: high, rows: 1, direction: 'across', spaceX: 4, elastic: 100 }),
  ),
  ...(none ? [nothingYet(none, { x: 33, y: (place.y ?? 0) + 48, width: 668, height: high })] : []),
];

/** Where each begins of things that stand below one another, and where the last one ends. */
const stacked = (heights: number[], top = 0): number[] => heights.reduce((tops, high) => [...tops, tops.at(-1)! + high], [top]);

/** How high a film is with its poster and a title of two lines, and a section around a list. */
const FILM = 250;
/**
 * This is what a section needs besides its list when it is placed at y 12: the 12 above, the 62
 * that its panel is higher than the list, and 6 left over before the next section. A list of 160
 * gives a panel from 12 to 234 in a box 240 high. If the y passed to section or the 62 inside it
 * grows, this has to grow too, or the panels run into each other.
 */
const AROUND = 80;

/** A tab that holds sections, each a box of its own that slides in; so high are their lists. */
const parts = (name: string, panelName: string, content: string | undefined, heights: number[], sections: SceneNode[][], names: string): SceneNode => {
  // One more entry comes back than there are heights, because stacked starts with the top and
  // appends the end of each part. Lists of 160, 250, 250 and 160 become boxes of 240, 330, 330 and
  // 240, which gives 0, 240, 570, 900 and 1140. The last number is no position of a section but
  // the full height of the content, which is more than the 740 that the tab shows.
  const tops = stacked(heights.map((high) => high + AROUND));
  // Each section gets the box between its own top and the next one, so heights and sections need
  // the same length and order; an extra section would find no end and get NaN as its height. The
  // index goes into the name, as in box_psInfo_0, so reordering the sections also changes which
  // name each one has. The box starts at -7 because section puts its panel at 21: it lands at 14,
  // and with a width of 692 it ends at 706, leaving 14 on either side.
  const boxes = sections.map(
    (nodes, place) => box({ name: `${names}${place}`, x: -7, y: tops[place], width: 734, height: tops[place + 1] - tops[place], clickThrough: true }, ...nodes),
  );
  // The tab starts hidden, as does the award tab that is written out by hand in the scene, so one
  // of them must be made visible before anything appears below the info card. The outer box
  // carries the tab's name and the scroll panel has a name of its own. When content is given, the
  // sections go into one more named box as high as all of them together; without it they are
  // direct children of the scroll panel, which changes the path to them.
  return box(
    { name, width: 720, height: 740, clickThrough: true, visible: false },
    box(
      { width: 720, height: 740 },
      scrollPanel(
        { name: panelName, edge: 'fill', width: 720, height: 740 },
        ...(content ? [box({ name: content, width: 720, height: tops.at(-1)! }, ...boxes)] : boxes),
      ),
    ),
  );
};

/**
 * The one-line name in a cell, centred over the width that is passed, which is the full width of
 * the cell in the calls below. The node is called lab_name in each of them, so the same name can
 * be looked up whatever the cell shows. Film cells don't use this, because their title may wrap
 * and needs a height of 54 instead of 34. Inside nothingYet, section and parts, a parameter called
 * name hides this function.
 */
const name = (
  longest: string,
  y: number,
  width: number,
): SceneNode => ink({ name: 'lab_name', longest, y, width, height: 34, ...centred, fontSize: type.small });

/** How high the lists are that somebody else's profile shows, and where their sections begin. */
const SHOWN = [170, FILM, 170, 170, 170];
/**
 * The 66 is the panel's 56 beyond its list plus a gap of 10. Starting at 292, which is 16 below
 * the end of the head panel at 276, the tops are 292, 528, 844, 1080 and 1316, and the sixth
 * entry, 1552, is the end. That last one places the spacer that closes the scroll content. This is
 * worked out when the module loads, so SHOWN and stacked must stay above it.
 */
const shown = stacked(SHOWN.map((high) => high + 66), 292);

/**
 * Scenes and list cells share this one record, and the string given to a list is the key of its
 * cell here. Lists have a single row, so a cell may not be higher than the list that shows it: the
 * star cell is 170 high and its lists are 170, the film cell takes FILM just as its lists do.
 * Before making a cell higher, look up its key in both profiles and raise those heights as well.
 * On the own profile the info card ends at 402, and the tabs begin at 414.
 */
export const scenes: Scenes = {
  GeRenXinXi: {
    nodes: [
      ground('gala'),
      box(
        { name: 'box_parent', edge: 'top', y: 414, width: 720, height: 750, clickThrough: true },
        parts('box_paisheInfo', 'panel_paishe', 'box_paisheAll', [160, FILM, FILM, 160], [
          section('票房评级', 'list_pfpj', 'component/HaoYouT_CKXX3', { y: 12, high: 160 }, 6),
          section('最卖座影片', 'list_mzdy', 'component/HaoYouT_CKXX4', { y: 12, high: FILM, none: 'lab_noMzdy' }),
          section('观众最爱', 'list_gzpf', 'component/HaoYouT_CKXX4', { y: 12, high: FILM, none: 'lab_noGzpf' }),
          section('擅长类型', 'list_pstj', 'component/HaoYouT_CKXX5', { y: 12, high: 160 }),
        ], 'box_psInfo_'),
        parts('box_starInfo', 'panel_star', undefined, [170, 170, 170, 170], [
          section('顶级头牌', 'list_djtp', 'component/HaoYouT_CKXX1', { y: 12, high: 170, none: 'lab_noDjtp' }),
          section('获奖最多', 'list_hjcs', 'component/HaoYouT_CKXX6', { y: 12, high: 170, none: 'lab_noHjcs' }),
          section('参演最多', 'list_cydy', 'component/HaoYouT_CKXX6', { y: 12, high: 170, none: 'lab_noCydy' }),
          section('明星座驾', 'list_zuojia', 'component/HaoYouT_CKXX7', { y: 12, high: 170, none: 'lab_noZuojia' }),
        ], 'box_starInfo_'),
        box(
          { name: 'box_awardInfo', width: 720, height: 740, clickThrough: true, visible: false },
          box(
            { name: 'box_jbInfo_0', x: -7, width: 734, height: 250, clickThrough: true },
            ...section('电影大奖', 'list_djbd', 'component/HaoYouT_CKXX2', { y: 12, high: 160 }),
          ),
          box(
            { name: 'box_jbInfo_1', x: -7, y: 250, width: 734, height: 250, clickThrough: true },
            ...section('场景奖杯', 'list_cjbd', 'component/HaoYouT_CKXX2', { y: 12, high: 160 }),
          ),
        ),
      ),
      box(
        { name: 'box_info', edge: 'top', x: 14, y: 96, width: 692, height: 306 },
        panel({ width: 692, height: 300 }),
        picture({ skin: skin('ribbon'), width: 692, height: 56 }),
        bright({ text: '剧组通行证', x: 28, width: 240, height: 50, valign: 'middle' }),
        richInk({ name: 'lb_ID', longest: 'ID：800312', x: 420, width: 244, height: 50, align: 'right', valign: 'middle', color: color.white }),
        playerHead({ name: 'img_head', x: 22, y: 74, size: 158 }),
        picture(
          { skin: skin('tag_red'), x: 101, y: 236, ...middle, width: 120, height: 42 },
          bright({ name: 'lab_lv', longest: 'LV.120', width: 120, height: 38, ...centred }),
        ),
        picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: 202, y: 76, width: 36, height: 36 }),
        ink({ name: 'lab_name', longest: '星光大道星光', x: 246, y: 70, height: 48, valign: 'middle', fontSize: 32 }),
        box({ name: 'box_name', x: 440, y: 70, width: 48, height: 48 }, button({ name: 'btn_name', skin: 'ui/emoji/pencil_44.png', x: 24, y: 24, ...middle })),
        vipTag({ x: 202, y: 124 }),
        note({ name: 'lab_group', longest: '未加入集团', x: 304, y: 122, width: 210, height: 40, valign: 'middle' }),
        note({ name: 'lb_starYTime', longest: '从业：1000天', x: 202, y: 164, width: 300, height: 40, valign: 'middle' }),
        bar({ name: 'prg_exp', x: 200, y: 218, width: 308, height: 38, value: 0.5 }),
        ink({ name: 'lab_exp', longest: '知名度：12800/20000', x: 200, y: 218, width: 308, height: 36, ...centred, fontSize: type.small }),
        box(
          { name: 'box_block', x: 528, y: 72, width: 148, height: 200 },
          picture({ skin: skin('tile'), width: 148, height: 200 }),
          picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 74, y: 56, ...middle, width: 84, height: 84 }),
          ink({ name: 'lb_dangwei', longest: '内蒙古自治区', y: 100, width: 148, height: 36, ...centred, fontSize: type.small }),
          ink({ name: 'lab_stage', longest: '5档', y: 134, width: 148, height: 34, ...centred, fontSize: type.note, color: '#c8440e' }),
          picture({ skin: skin('down'), x: 74, y: 182, ...middle }),
        ),
      ),
      canopy('个人资料'),
      foot(...footTabs('gerenxinxi', 3, 194, [])),
      box({ name: 'box_help_touch', y: -160, width: 720, height: 1600, visible: false }),
      picture(
        { name: 'box_expTip', edge: 'top', skin: skin('bubble'), x: 368, y: 358, anchorX: 0.5, width: 420, height: 110, noInput: true, visible: false },
        note({ text: '拍出好电影，街坊都认识你！知名度满了就能升级。', x: 24, y: 12, width: 372, height: 80, valign: 'middle', wordWrap: 'even' }),
      ),
    ],
  },

  HaoYou_CKXX: {
    nodes: [
      ground('gala'),
      box(
        { x: 0, y: 84, width: 720, height: 1076, edge: 'top', clickThrough: true },
        scrollPanel(
          { name: 'panel_info', edge: 'fill', width: 720, height: 1076 },
          panel({ x: 14, y: 14, width: 692, height: 262 }),
          playerHead({ name: 'img_head', x: 34, y: 40, size: 158 }),
          picture(
            { skin: skin('tag_red'), x: 113, y: 204, ...middle, width: 120, height: 42 },
            bright({ name: 'lab_lv', longest: 'LV.120', width: 120, height: 38, ...centred }),
          ),
          picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: 214, y: 40, width: 36, height: 36 }),
          ink({ name: 'lab_name', longest: '星光大道星光', x: 258, y: 34, height: 48, valign: 'middle', fontSize: 32 }),
          vipTag({ x: 456, y: 40 }),
          note({ name: 'lab_group', longest: '未加入集团', x: 214, y: 90, width: 320, height: 40, valign: 'middle' }),
          richInk({ name: 'lb_ID', longest: 'ID：800312', x: 214, y: 132, width: 320, height: 40, valign: 'middle', fontSize: type.note }),
          richInk({ name: 'lb_starYTime', longest: '从业：1000天', x: 214, y: 174, width: 320, height: 40, valign: 'middle', fontSize: type.note }),
          picture({ skin: skin('tile'), x: 548, y: 36, width: 144, height: 200 }),
          picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 620, y: 96, ...middle, width: 88, height: 88 }),
          ink({ name: 'lb_dangwei', longest: '内蒙古自治区', x: 548, y: 146, width: 144, height: 36, ...centred, fontSize: type.small }),
          ink({ name: 'lab_stage', longest: '5档', x: 548, y: 184, width: 144, height: 34, ...centred, fontSize: type.note, color: '#c8440e' }),
          ...[
            ['旗下明星', 'panel_star', 'list_toupai', 'component/HaoYouT_CKXX1', 'txt_noStar', 6],
            ['代表作品', '', 'list_JuBen', 'component/HaoYouT_CKXX4', 'txt_noFilm', 4],
            ['获得奖项', 'panel_prize', 'list_jiangxiang', 'component/HaoYouT_CKXX2', '', 5],
            ['票房评级', 'panel_ticket', 'list_piaofang', 'component/HaoYouT_CKXX3', '', 6],
            ['明星座驾', '', 'list_zuo', 'component/HaoYouT_CKXX7', 'txt_noZuo', 5],
          ].flatMap(([title, outer, inner, cell, none, copies], place): SceneNode[] => {
            // The row's index picks both its top and its height, so the rows above must keep the
            // order of SHOWN. The films are at index 1 and get y 528 and a height of 250; their
            // panel ends at 834, and the next begins at 844. Moving the films without moving FILM
            // in SHOWN would squeeze cells of 250 into a list of 170. A sixth row would need a
            // sixth height.
            const [y, high] = [shown[place], SHOWN[place]];
            // The rows mix strings and numbers, so TypeScript sees each value as either of the
            // two. The template strings and Number narrow them to what list expects and leave the
            // values as they are.
            const cells = list(
              `${cell}`,
              { name: `${inner}`, longest: Number(copies), width: 668, height: high, rows: 1, direction: 'across', spaceX: 4, elastic: 100 },
            );
            // The nodes go straight into the scroll panel, since flatMap flattens each array, so
            // every y here counts from the top of that panel and not from a box of the section.
            // With an outer name the list is wrapped in a scroll panel of the same size; without
            // one it stands in the box directly. The note for an empty list is added only if the
            // row names one, and it starts hidden. It is 10 lower in height than the list, which
            // puts its centred text 5 higher.
            return [
              panel({ x: 14, y, width: 692, height: high + 56 }),
              picture({ skin: skin('ribbon'), x: 30, y: y - 8, width: 200, height: 52 }, bright({ text: `${title}`, width: 200, height: 46, ...centred })),
              box(
                { x: 26, y: y + 48, width: 668, height: high },
                outer ? scrollPanel({ name: `${outer}`, width: 668, height: high, direction: 'across' }, cells) : cells,
              ),
              ...(none ? [nothingYet(`${none}`, { x: 26, y: y + 48, width: 668, height: high - 10 })] : []),
            ];
          }),
          box({ y: shown.at(-1), width: 720, height: 10 }),
        ),
      ),
      canopy('导演资料'),
      foot(
        press('加为好友', { name: 'btn_invate', x: 440, y: 58, width: 320, height: 84 }),
        press('删除好友', { name: 'btn_delect', kind: 'red', x: 620, y: 62, width: 148, height: 60, visible: false }),
      ),
    ],
  },

  // A star: their stage on a small badge.
  'component/HaoYouT_CKXX1': {
    size: [128, 170],
    nodes: [
      picture({ skin: skin('frame_3'), x: 12, y: 6, width: 104, height: 104 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_12.png', x: 19, y: 13, width: 90, height: 90 }),
      box(
        { name: 'box_lv', x: 88, width: 40, height: 40 },
        picture({ skin: skin('star'), width: 42, height: 42 }),
        bright({ name: 'txt_lv', longest: '25', width: 42, height: 42, ...centred, fontSize: type.small }),
      ),
      level,
      pips({ x: 64, y: 100, anchorX: 0.5, step: 18, size: 22 }),
      name('奥古斯特·雷', 130, 128),
    ],
  },
  // An award and how often it was won.
  'component/HaoYouT_CKXX2': {
    size: [128, 158],
    nodes: [
      picture({ name: 'img_icon', skin: 'ui/emoji/trophy_84.png', x: 64, y: 46, ...middle, width: 84, height: 84 }),
      name('最佳男主角', 92, 128),
      ink({ name: 'lab_num', longest: '99', y: 122, width: 128, height: 34, ...centred, fontSize: type.note, color: '#a8560a' }),
    ],
  },
  // Films by how they did.
  'component/HaoYouT_CKXX3': {
    size: [107, 150],
    nodes: [
      picture({ name: 'img_icon', skin: 'ui/tongyong/item_piaofang1.png', x: 53, y: 56, ...middle, width: 92, height: 92 }),
      ink({ name: 'lab_num', longest: '9999', y: 110, width: 107, height: 36, ...centred, fontSize: type.note }),
    ],
  },
  // A film.
  'component/HaoYouT_CKXX4': {
    size: [128, FILM],
    nodes: [
      filmPoster({ icon: 'img_icon', frame: 'img_frame', width: 100, x: 14, y: 6 }),
      picture({ name: 'img_type', skin: 'ui/tongyong/item_piaofang1.png', x: 106, y: 24, ...middle, width: 52, height: 52 }),
      ink({
        name: 'lab_name', longest: '末班车只等一分钟', y: 164, width: 128, height: 54, ...centred, fontSize: type.small, wordWrap: 'even', leading: -2,
      }),
      ink({ name: 'lab_num', longest: '2210.6万', y: 218, width: 128, height: 30, ...centred, fontSize: type.small, color: '#a8560a' }),
    ],
  },
  // Films of a genre.
  'component/HaoYouT_CKXX5': {
    size: [107, 150],
    nodes: [
      picture({ name: 'img_icon', skin: 'ui/tongyong/item_leixing1.png', x: 53, y: 56, ...middle, width: 84, height: 84 }),
      ink({ name: 'lab_num', longest: '9999', y: 110, width: 107, height: 36, ...centred, fontSize: type.note }),
    ],
  },
  // A star and a number.
  'component/HaoYouT_CKXX6': {
    size: [128, 170],
    nodes: [
      picture({ skin: skin('frame_3'), x: 18, y: 6, width: 92, height: 92 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_12.png', x: 24, y: 12, width: 80, height: 80 }),
      level,
      pips({ x: 64, y: 87, anchorX: 0.5, step: 18, size: 22 }),
      name('奥古斯特·雷', 110, 128),
      ink({ name: 'lab_num', longest: '999', y: 138, width: 128, height: 32, ...centred, fontSize: type.note, color: '#a8560a' }),
    ],
  },
  // A star's car.
  'component/HaoYouT_CKXX7': {
    size: [200, 170],
    nodes: [
      picture({ skin: skin('tile'), x: 4, width: 192, height: 166 }),
      picture({ name: 'img_car', longest: 'ui/zuojia_che/che_1.png', x: 104, y: 52, ...middle, width: 170, height: 90 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_12.png', x: 10, y: 6, width: 48, height: 48 }),
      pips({ x: 100, y: 84, anchorX: 0.5, step: 18, size: 22 }),
      name('星光跑车', 106, 200),
      ink({ name: 'lab_attr', longest: '99999', y: 134, width: 200, height: 30, ...centred, fontSize: type.small, color: '#a8560a' }),
    ],
  },
};
