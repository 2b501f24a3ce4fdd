import { box, bright, centred, ink, middle, picture, playerHead, skin, type, type Place, type SceneNode } from '../kit';

// What the pages of the market share.

/** A question mark, and the bubble that it opens with its catcher. */
export const explained = (
  { button, catcher, bubble }: { button: string; catcher: string; bubble: string },
  text: string,
  mark: Pick<Place, 'x' | 'y' | 'edge'>,
  { height = 250, ...place }: Place,
): SceneNode[] => [
  picture({ name: button, skin: skin('help'), ...mark, ...middle, width: 56, height: 56 }),
  picture({ name: catcher, y: -160, width: 720, height: 1600, visible: false }),
  box(
    { name: bubble, x: 60, width: 600, height, visible: false, ...place },
    picture({ skin: skin('bubble'), width: 600, height }),
    ink({ text, x: 32, y: 16, width: 536, height: height - 36, valign: 'middle', wordWrap: 'even', leading: 10 }),
  ),
];

/** One of two who compete, in large: head, level and name, around the middle of its upper edge. On paper the name is in ink. */
export const contestant = (
  side: 'my' | 't',
  level: boolean,
  { size = 200, letters = bright }: { size?: number; letters?: typeof bright } = {},
): SceneNode[] => [
  playerHead({ name: `img_${side}_head`, x: 180 - size / 2, size }),
  ...(level
    ? [
        picture(
          { skin: skin(side === 'my' ? 'tag_red' : 'tag_blue'), x: 120, y: size - 22, width: 120, height: 44 },
          bright({ name: `lab_${side}_lv`, longest: 'Lv.100', width: 120, height: 40, ...centred, fontSize: 24 }),
        ),
      ]
    : []),
  letters({ name: `lab_${side}_name`, longest: '银幕小夏小夏', x: 20, y: size + 30, width: 320, height: 54, ...centred, fontSize: 36 }),
];

/** The headline of a page that has something to be happy about. */
export const victory = (text: string, place: Place): SceneNode =>
  picture(
    { skin: skin('ribbon_pink'), x: 130, width: 460, height: 84, noInput: true, ...place },
    bright({ text, width: 460, height: 78, ...centred, fontSize: type.title }),
  );
