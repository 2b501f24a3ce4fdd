import { box, bright, centred, color, ink, middle, picture, skin, type, type Moves, type Place, type SceneNode } from '../kit';

// What the pages of the group battle share.

/** The foot bar of a page begins here, and the panels of its tabs above it. */
export const TOP = 416;
export const FOOT = 1164;

/** A group's emblem in the frame of its grade. Code changes the skins of both; n tells several apart. */
export const emblem = (
  n: string | number,
  { grade = 'image_grade', icon = 'image_icon', size = 130, ...place }: Place & { grade?: string; icon?: string; size?: number },
): SceneNode =>
  box(
    { width: size, height: size, noInput: true, ...place },
    picture({ name: `${icon}${n}`, skin: 'ui/jituan/item_jt0.png', width: size, height: size }),
    picture({ name: `${grade}${n}`, skin: 'ui/jituan/item_jt_pz2.png', width: size, height: size }),
  );

/** Lies over the page while a bubble explains something: a tap anywhere closes it. */
export const mask = (name: string): SceneNode => picture({ name, y: -1300, width: 720, height: 2900, visible: false });

/** A bubble that explains, and grows out of the corner under its question mark. Code shows it. */
export const explained = (name: string, text: string, { width = 560, height = 240, ...place }: Place): SceneNode =>
  box(
    { name, width, height, anchorX: 1, visible: false, ...place },
    picture({ skin: skin('bubble'), width, height }),
    ink({ text, x: 28, y: 14, width: width - 56, height: height - 30, valign: 'middle', wordWrap: 'even', leading: 8, fontSize: type.note }),
  );

/** A short notice in the place of buttons. */
export const notice = (name: string, label: string, longest: string, { width = 330, height = 84, ...place }: Place): SceneNode =>
  box(
    { name, width, height, visible: false, noInput: true, ...place },
    picture({ skin: skin('dark'), width, height }),
    bright({ name: label, longest, width, height, ...centred, fontSize: type.note, wordWrap: 'even', color: color.gold }),
  );

/** Two halves that meet: the sides of the page, and the lightning that strikes between them. The tracks take 18 frames. */
export function sides(own: SceneNode[], rival: SceneNode[], high = 620): { nodes: SceneNode[]; tracks: { [name: string]: Moves } } {
  const half = { width: 400, height: high, noInput: true };
  const nodes = [
    box({ name: '_own', ...half }, picture({ skin: 'ui/jituanzhan/half_blue.png', width: 400, height: high }), ...own),
    box({ name: '_rival', ...half, x: 320 }, picture({ skin: 'ui/jituanzhan/half_red.png', width: 400, height: high }), ...rival),
    picture({ name: '_bolt', skin: 'ui/jituanzhan/bolt.png', x: 360, y: high / 2, ...middle, width: 120, height: high, noInput: true }),
    picture({ name: '_meet', skin: skin('spark'), x: 360, y: 180, ...middle, width: 760, height: 760, alpha: 0, noInput: true }),
    picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 152, ...middle, width: 170, height: 124, noInput: true }),
  ];
  const tracks: { [name: string]: Moves } = {
    _own: { x: [[0, -420], [8, 0, 'quadIn'], [10, -14, 'sineOut'], [14, 0, 'sineInOut']] },
    _rival: { x: [[0, 740], [8, 320, 'quadIn'], [10, 334, 'sineOut'], [14, 320, 'sineInOut']] },
    _bolt: { scaleY: [[0, 0], [7, 0], [10, 1, 'quadOut']], alpha: [[0, 0], [7, 1, 'step']] },
    _meet: { alpha: [[0, 0], [7, 0], [8, 1], [18, 0, 'sineOut']], scaleX: [[7, 0.3], [16, 1.3, 'quadOut']], scaleY: [[7, 0.3], [16, 1.3, 'quadOut']] },
    _versus: { scaleX: [[0, 0], [8, 0], [14, 1, 'backOut']], scaleY: [[0, 0], [8, 0], [14, 1, 'backOut']] },
  };
  return { nodes, tracks };
}
