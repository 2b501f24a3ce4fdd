import { box, bright, lettering, middle, picture, pips, plate, skin, type, upTo, type Place, type SceneNode } from '../kit';

// Pieces that the screens of a film share.

/** The three groups of the audience: who they are, and the names of the controls that hold their shares. */
export const audience = [['man', '男生'], ['woman', '女生'], ['child', '儿童']] as const;

/** Somebody of a group of the audience, by its number. */
export const fan = (group: number, size: number, place: Place = {}): SceneNode =>
  picture({ skin: `ui/emoji/${audience[group][0]}.png`, width: size, height: size, ...place });

/** How much the audience looks forward to the film. A tap on the picture raises it. */
export const expectation = (place: Place): SceneNode =>
  plate(
    { name: 'box_qidai', width: 224, height: 124, ...place },
    bright({ text: '观众期待', x: 20, y: 10, fontSize: type.note }),
    picture({ name: 'image_qidai', skin: 'ui/paishe/qdd_3.png', x: 46, y: 80, ...middle }),
    bright({ name: 'txt_qidai', longest: '默默无名', x: 84, y: 60, width: 130, height: 42, valign: 'middle' }),
    picture({ name: 'image_red', skin: 'ui/tongyong/tishi_2.png', x: 60, y: 42, visible: false }),
  );

/** Somebody's head in the frame of their grade, with its marks across the lower edge: 100 × 112. */
export const head = (place: Place): SceneNode =>
  box(
    { width: 100, height: 112, ...place },
    picture({ name: 'image_q', skin: skin('frame_3'), width: 100, height: 100 }),
    picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: 7, y: 7, width: 86, height: 86 }),
    pips({ x: 50, y: 88, anchorX: 0.5, step: 16, size: 22 }),
  );

/** Measures of a poster as it is drawn, and where its title goes. */
const POSTER = { width: 240, height: 360, title: { y: 246, height: 74, size: 35 } };

/** A film's poster without a border, its title on it; code sets both. */
export function bill({ name = 'img_poster', title = 'txt_poster', x = 0, y = 0, width }: Place & { width: number; title?: string }): SceneNode[] {
  const scale = width / POSTER.width;
  const { size, ...at } = POSTER.title;
  const letters = Math.max(type.small, Math.round(size * scale));
  // Letters that could not be smaller take room from the drawing.
  const high = Math.max(Math.round(at.height * scale), Math.ceil(letters * 2.6));
  const top = Math.round((at.y + at.height) * scale) - high;
  return [
    picture({ name, skin: 'ui/icon/juben_1.jpg', x, y, width, height: Math.round(POSTER.height * scale) }),
    lettering({ name: title, x: x + width / 2, y: y + top, height: high }, letters),
  ];
}

/** The same as a print with a border. So wide is the picture itself; frame is a name for animations. */
export function poster({
  name = 'img_film',
  title = 'txt_film',
  frame,
  width,
  ...place
}: Place & { width: number; title?: string; frame?: string; angle?: number }): SceneNode {
  const edge = Math.max(8, Math.round(width / 20));
  return picture(
    { name: frame, skin: skin('panel'), width: width + 2 * edge, height: Math.round((POSTER.height * width) / POSTER.width) + 2 * edge, ...place },
    ...bill({ name, title, x: edge, y: edge, width }),
  );
}

/** Five marks for a score; code dims some of them. */
export const scoreStars = (place: Place, size = 48, step = size): SceneNode =>
  box(
    { width: step * 4 + size, height: size, ...place },
    ...upTo(5).map((star) => picture({ name: `img_star_${star}`, skin: 'ui/paishe/tu_xing1.png', x: star * step, width: size, height: size })),
  );
