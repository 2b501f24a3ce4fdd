import { lightOf } from '../../../src/engine/text/readable';
import { color } from '../../pictures/shapes';
import { label, richText, type Props, type SceneNode } from '../scene';

// Letters: how large they are, and what they lie on.

/** Sizes of letters. A phone shows them half as large: nothing a player must read is smaller. */
export const type = { title: 42, head: 34, body: 28, note: 24, small: 22 };

/** Letters in the middle of their place. */
export const centred = { align: 'center', valign: 'middle' } as const;

export type Words = Props<'Label'>;

/** Letters on paper are dark. Light ones lie on a dark panel or a coloured tag, and get an outline for the latter. */
export const onGround = ({ color: letters = color.ink, fontSize: size = type.body, stroke }: Words) =>
  lightOf(letters) <= 0.4
    ? { ground: 'paper' as const }
    : { ground: 'night' as const, ...(stroke === undefined && { stroke: Math.max(3, Math.round(size / 7)), strokeColor: color.deep }) };

/** Dark letters on paper. */
export const ink = (props: Words): SceneNode => label({ fontSize: type.body, bold: true, color: color.ink, ...onGround(props), ...props });

/** The same with colours, pictures and links in them. */
export const richInk = (props: Props<'RichText'>): SceneNode => richText({ fontSize: type.body, bold: true, color: color.ink, ...onGround(props), ...props });

/** Quiet letters on paper. */
export const note = (props: Words): SceneNode => label({ fontSize: type.note, bold: true, color: color.inkSoft, ...onGround(props), ...props });

/** Light letters with an outline, for everything that lies on a picture. */
export const bright = (props: Words): SceneNode => {
  const size = props.fontSize ?? type.body;
  return label({ fontSize: size, bold: true, color: color.white, stroke: Math.max(3, Math.round(size / 7)), strokeColor: color.deep, ...props });
};

/** Large golden numbers, as on a poster. */
export const golden = (props: Parameters<typeof label>[0]): SceneNode => {
  const size = props?.fontSize ?? 60;
  return label({ color: color.gold, stroke: Math.round(size / 5), strokeColor: color.deep, ...props, fontSize: size });
};

/** A film's title on its poster: up to two lines of five signs. Its x is that of its middle. */
export const lettering = (props: Words, fontSize: number): SceneNode =>
  label({
    longest: '九号车厢的\n灯光亮起来', fontSize, color: '#fff3c9', stroke: Math.round(fontSize / 5), strokeColor: color.night, ...centred,
    anchorX: 0.5, width: 5 * fontSize, wordWrap: 'even', ...props,
  });
