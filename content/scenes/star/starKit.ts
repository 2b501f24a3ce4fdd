import {
  box, button, centred, color, figure, ink, middle, note, panel, picture, richInk, row, scrollPanel, skin, type, upTo, type Place, type Props,
  type SceneNode,
} from '../kit';

// Pieces that the pages of stars share: the stage on which one stands, and what is known of them.

/** How large somebody stands on the stage: a bun still has room below the curtain. Their place counts in their own measure: code puts their feet there. */
const LARGE = 0.87;

export const stagePlace = (name: string, x = 123, y = 310): SceneNode =>
  figure({ name, x: 360 - x * LARGE, y: 512 - y * LARGE, width: 2 * x, height: y, scaleX: LARGE, scaleY: LARGE });

/** The ways to the star before and to the next one. */
export const arrows = (before: string, next: string): SceneNode[] => [
  button({ name: before, skin: skin('next'), x: 58, y: 330, ...middle, scaleX: -1 }),
  button({ name: next, skin: skin('next'), x: 662, y: 330, ...middle }),
];

/** The grade of a star: six marks, 34 apart. Code shows some and keeps them in the middle. */
export const grade = (name: string, mark: string, place: Place): SceneNode =>
  box(
    { name, width: 206, height: 36, anchorX: 0.5, ...place },
    ...upTo(6).map((index) => picture({ name: `${mark}${index}`, skin: skin('star'), x: index * 34, width: 36, height: 36 })),
  );

/** Small marks across the lower edge of a portrait. */
export const smallMarks = (step: number, size: number, place: Place): SceneNode =>
  box(
    { width: step * 5 + size, height: size, anchorX: 0.5, ...place },
    ...upTo(6).map((index) => picture({ name: `star${index}`, skin: skin('star'), x: index * step, width: size, height: size })),
  );

/** The paper below the stage. It slides up and holds everything of a tab; the plate with the name lies on its edge. */
export const paper = (name: string, plate: SceneNode[], ...children: SceneNode[]): SceneNode =>
  box(
    { name, edge: 'bottom', x: 3, y: 545, width: 714, height: 619, clickThrough: true },
    panel({ width: 714, height: 700 }),
    // As wide as the page, so that places on it are those of the page.
    box(
      { x: -3, y: -39, width: 720, height: 130, clickThrough: true },
      picture({ skin: skin('ribbon'), x: 92, width: 536, height: 80 }),
      ...plate,
    ),
    ...children,
  );

/** Somebody's level, name and stage on the plate; x is the middle. */
export const plateName = (name: string, place: Place = {}): SceneNode =>
  richInk({
    name, longest: 'Lv.999 星光大道上 +25', x: 186, y: 2, width: 370, height: 70, ...centred, fontSize: 30, color: color.white, stroke: 4, strokeColor: color.deep,
    ...place,
  });

/** An attribute: its icon, and its name with the value. */
export const attribute = (icon: string, text: string, { x = 0, y = 0 }: Place, { size = 56, fontSize = 28 } = {}): SceneNode[] => [
  picture({ name: icon, skin: 'ui/tongyong/item_0.png', x: x + size / 2, y: y + size / 2, ...middle, width: size, height: size }),
  ink({ name: text, longest: '气场+99999', x: x + size + 12, y, width: 6.8 * fontSize, height: size - 2, valign: 'middle', fontSize }),
];

/** A short word that says what a part is about, in its upper right corner. Code may put another one there. */
function word(text: string, kind: string, name?: string): SceneNode {
  const width = 26 + type.small * text.length;
  return picture(
    { skin: skin(`tag_${kind}`), x: 632 - width, y: 18, width, height: 34 },
    ink({ name, text, width, height: 31, ...centred, fontSize: type.small, color: color.white }),
  );
}

interface Skill {
  icon: string;
  name: string;
  text: string;
  /** What the part is about, the colour of that word, and its name where code changes it. */
  word?: [text: string, kind: string, name?: string];
  height?: number;
}

/** What somebody can do: icon, name and effect, on a row of its own. */
export const skill = ({ icon, name, text, word: about, height = 160 }: Skill, place: Place = {}, ...children: SceneNode[]): SceneNode => {
  const size = Math.min(112, height - 44);
  return row(
    { width: 650, height, ...place },
    picture({ skin: skin('frame_5'), x: 22, y: (height - size) / 2, width: size, height: size }),
    picture({ name: icon, skin: 'ui/icon/jineng_1.png', x: 30, y: (height - size) / 2 + 8, width: size - 16, height: size - 16 }),
    ...children,
    richInk({ name, longest: '领衔主演 Lv.3', x: 44 + size, y: 16, width: 400, height: 42, valign: 'middle', fontSize: 30 }),
    richInk({
      name: text, longest: '出演第一个角色时，全部属性+27%，影片票房+40.5%', x: 44 + size, y: 62, width: 580 - size, fontSize: type.note, color: color.inkSoft, leading: 6,
      wordWrap: 'even',
    }),
    ...(about ? [word(...about)] : []),
  );
};

/** A part of a star's page that slides in from the left. */
const section = (name: string, height: number, ...children: SceneNode[]): SceneNode => box({ name, width: 650, height, clickThrough: true }, ...children);

/** What is known of a star, one part below the other in a panel that scrolls. Code stacks the parts and adds a row for each bond. */
export const profile = ({ skillHeight, talent }: { skillHeight: number; talent?: boolean }, place: Props<'Box'>): SceneNode =>
  box(
    { width: 650, ...place },
    scrollPanel(
      { name: 'panel_container', width: 650, height: place.height, bar: 'auto', elastic: 100 },
      section(
        'box_0',
        170,
        row(
          { width: 650, height: 156 },
          ...upTo(4).flatMap((index) => attribute(`image_att${index}`, `txt_att${index}`, { x: 30 + (index % 2) * 310, y: 18 + Math.floor(index / 2) * 64 })),
        ),
      ),
      section(
        'box_1',
        skillHeight,
        skill(
          { icon: 'image_spell', name: 'txt_spell_name', text: 'txt_spell_desc', word: ['技能', 'gold'], height: skillHeight - 14 },
          {},
          picture({ name: 'image_base_spell_black', skin: skin('veil'), x: 31, y: (skillHeight - 14 - 112) / 2 + 9, width: 94, height: 94, visible: false }),
          picture({ name: 'image_suo', skin: skin('lock'), x: 78, y: (skillHeight - 14) / 2, ...middle, width: 52, height: 52, visible: false }),
        ),
      ),
      ...(talent
        ? [
            section(
              'box_6',
              160,
              skill({ icon: 'img_talent_icon', name: 'lab_talent_name', text: 'lab_talent_desc', word: ['天赋', 'violet'], height: 146 }),
            ),
          ]
        : []),
      section(
        'box_2',
        110,
        row(
          { width: 650, height: 96 },
          ...upTo(6).map((index) =>
            picture(
              { name: `image_s_${index}`, skin: 'ui/mingxingxinxi/tu_sc1.png', x: 18 + index * 103, y: 24, width: 98, height: 46 },
              ink({
                name: `txt_s_${index}`, longest: '热搜体质', width: 98, height: 42, ...centred, fontSize: type.small, color: color.white, stroke: 3,
                strokeColor: '#4b3a78',
              }),
            ),
          ),
        ),
      ),
      section(
        'box_4',
        43,
        row({ name: 'image_bonds', width: 650, height: 170 }),
        ink({ text: '黄金搭档', x: 24, y: 10, height: 36, valign: 'middle', fontSize: type.note, color: color.brown }),
      ),
      section(
        'box_5',
        140,
        row(
          { width: 650, height: 120 },
          note({
            name: 'txt_star_desc', longest: '导演，我对着镜子练了三千遍微笑，镜子先受不了了。', x: 26, y: 12, width: 598, height: 92, valign: 'middle', fontSize: type.body, leading: 8,
            wordWrap: 'even',
          }),
        ),
      ),
    ),
  );
