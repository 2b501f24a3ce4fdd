/*
 * Builds the ranking page of the groups: a podium for the first three, a list for the ranking, and
 * a strip for the player's own group. The podium boxes and the exported rising both come from
 * groupKit and must be given the same name prefix and the same TOP. The list draws its rows from
 * component/JiTuanT_3 in the scene table, found by that key.
 */
import {
  box, bright, bubble, button, centred, color, ink, inner, list, middle, note, panel, picture, richInk, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { podium, PODIUM, podiumRises } from './groupKit';

// All groups, by what their films have taken this week.

const TOP = 168;

/**
 * The number is appended to each name, giving lab_rank_ceo_0 to lab_rank_ceo_2, so the three
 * places can be looked up by index. The added nodes are laid out for a place 216 wide, hence the
 * chair's centre at 108. The chair starts hidden.
 */
const place = (number: number): SceneNode =>
  podium(
    number, { box: 'box_place_', icon: 'img_rank_icon_', grade: 'img_grade_', name: 'lab_rank_name_' }, TOP,
    note({ name: `lab_rank_ceo_${number}`, longest: '喊卡太早了呀', y: 202, width: 216, height: 34, ...centred, fontSize: type.small }),
    ink({ name: `lab_rank_lv_${number}`, longest: '9999.9万', y: 234, width: 216, height: 40, ...centred, fontSize: type.body, color: color.brown }),
    picture({ name: `img_rank_nil_${number}`, skin: 'ui/emoji/chair_120.png', x: 108, y: 72, ...middle, width: 90, height: 90, alpha: 0.6, visible: false }),
  );

/**
 * Prefix and TOP repeat what place hands to podium. If either changes in one call alone, this no
 * longer fits the names or the height of the boxes on the page.
 */
export const rising = podiumRises('box_place_', TOP);

/**
 * The list panel hangs from PODIUM.height, so a taller podium pushes it down by itself. A row
 * takes 84 + 4 = 88, so the 604 high list shows six whole rows and 76 of the seventh. box_no_rank
 * lies over the same panel and starts hidden; it is meant for an empty ranking. In box_my_group
 * the grade follows the icon at the same place and size, so it is drawn as a frame over it.
 */
export const ranking: SceneNode = box(
  { name: 'box_rank', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  ...upTo(3).map(place),
  box(
    { edge: 'fill', y: TOP + PODIUM.height + 12, width: 720, height: 640, clickThrough: true },
    panel({ name: 'img_rank_list_bg', edge: 'fill', x: 12, width: 696, height: 640 }),
    box(
      { name: 'box_rank_list', edge: 'fill', x: 24, y: 18, width: 672, height: 604 },
      list('component/JiTuanT_3', { name: 'list_rank', edge: 'fill', longest: 7, width: 672, height: 604, columns: 1, spaceY: 4, elastic: 100 }),
    ),
    box(
      { name: 'box_no_rank', x: 60, y: 200, width: 600, height: 200, noInput: true, visible: false },
      picture({ skin: 'ui/emoji/trophy_120.png', x: 300, y: 50, ...middle }),
      note({ text: '榜单还没有出炉，稍等一会儿吧~', y: 124, width: 600, height: 50, ...centred, fontSize: type.body }),
    ),
  ),
  box(
    { name: 'box_my_group', width: 720, height: 160, clickThrough: true, visible: false },
    picture({ skin: skin('dark'), x: 12, y: 10, width: 696, height: 142, solid: true }),
    picture({ name: 'img_my_group_icon', skin: 'ui/jituan/item_jt0.png', x: 84, y: 82, ...middle, width: 112, height: 112 }),
    picture({ name: 'img_my_group_grade', skin: 'ui/jituan/item_jt_pz3.png', x: 84, y: 82, ...middle, width: 112, height: 112 }),
    bright({ name: 'lab_my_group_name', longest: '星光大道星光大道', x: 166, y: 26, width: 330, height: 50, valign: 'middle', fontSize: type.head }),
    richInk({
      name: 'lab_my_group_office', longest: '票房：9999.9万', x: 166, y: 86, width: 330, height: 42, valign: 'middle', fontSize: type.body,
      color: color.white,
    }),
    bright({ name: 'lab_my_group_rank', longest: '第100名', x: 500, y: 26, width: 180, height: 50, ...centred, fontSize: type.head, color: color.gold }),
    button({ name: 'img_office_doubt', skin: skin('help'), x: 648, y: 108, ...middle }),
    box(
      { name: 'box_office_tip', x: 150, y: 150, width: 540, height: 104, noInput: true, alpha: 0 },
      bubble({ width: 540, height: 104 }),
      ink({
        name: 'lab_office_tip', longest: '票房为集团成员每周电影票房之和，每周一重新计算，每小时更新一次', x: 20, width: 500, height: 100, ...centred, wordWrap: 'even', fontSize: type.note,
        leading: 4,
      }),
    ),
  ),
);

/**
 * The size must stay at the 84 that the list is laid out for. The icon and its grade share the
 * centre 124, 42, and the takings end at 450 + 204 = 654, right-aligned, which leaves 18 to the
 * edge.
 */
export const scenes: Scenes = {
  'component/JiTuanT_3': {
    size: [672, 84],
    nodes: [
      picture({ name: 'img_bg', skin: skin('row'), width: 672, height: 84 }),
      inner('component/JiTuanT_Light', { name: 'view_light', noInput: true }),
      ink({ name: 'lab_rank', longest: '100', x: 10, width: 72, height: 80, ...centred, fontSize: type.head }),
      picture({ name: 'img_icon', skin: 'ui/jituan/item_jt2.png', x: 124, y: 42, ...middle, width: 66, height: 66 }),
      picture({ name: 'img_grade', skin: 'ui/jituan/item_jt_pz2.png', x: 124, y: 42, ...middle, width: 66, height: 66 }),
      ink({ name: 'lab_group', longest: '星光大道星', x: 176, y: 4, width: 270, height: 42, valign: 'middle' }),
      note({ name: 'lab_ceo', longest: '喊卡太早了呀', x: 176, y: 42, width: 270, height: 34, valign: 'middle', fontSize: type.small }),
      ink({ name: 'lab_lv', longest: '9999.9万', x: 450, width: 204, height: 80, align: 'right', valign: 'middle', fontSize: 30, color: color.brown }),
    ],
  },
};
