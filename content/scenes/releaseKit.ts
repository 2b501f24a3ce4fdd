import { box, color, label, middle, picture, skin, type Animation, type Place, type SceneNode } from './kit';
import { lettering } from './filmKit';

// Pieces of the pages that celebrate a finished film.

type Tracks = Animation['tracks'];

/** Beams around something won, turning slowly: put `turning` among the scene's animations. */
export const beams = (x: number, y: number, size: number, alpha = 0.6): SceneNode =>
  picture({ name: '_rays', skin: skin('rays'), x, y, ...middle, width: size, height: size, alpha, noInput: true });
export const turning: Animation = { auto: true, length: 600, tracks: { _rays: { angle: [[0, 0], [600, 360]] } } };

/** Measures of a poster as it is drawn, and where its title goes. */
const POSTER = { width: 240, height: 360, title: { x: 12, y: 246, width: 216, height: 74, size: 35 } };

/** A film's poster as a print with a border, its title on it; code sets both. So wide is the picture itself; frame is a name for animations. */
export function poster({
  name = 'img_film',
  title = 'txt_film',
  frame,
  width,
  ...place
}: Place & { width: number; title?: string; frame?: string; angle?: number }): SceneNode {
  const scale = width / POSTER.width;
  const edge = Math.max(8, Math.round(width / 20));
  const { size, ...at } = POSTER.title;
  const [x, y, wide, high] = [at.x, at.y, at.width, at.height].map((value) => Math.round(value * scale));
  return picture(
    { name: frame, skin: skin('panel'), width: width + 2 * edge, height: Math.round(POSTER.height * scale) + 2 * edge, ...place },
    picture({ name, skin: 'ui/icon/juben_1.jpg', x: edge, y: edge, width, height: Math.round(POSTER.height * scale) }),
    lettering({ name: title, x: edge + x, y: edge + y, width: wide, height: high }, Math.round(size * scale)),
  );
}

/** Five marks for a score; code dims some of them. */
export const scoreStars = (place: Place, size = 48, step = size): SceneNode =>
  box(
    { width: step * 4 + size, height: size, ...place },
    ...[0, 1, 2, 3, 4].map((star) => picture({ name: `img_star_${star}`, skin: 'ui/paishe/tu_xing1.png', x: star * step, width: size, height: size })),
  );

/** Large golden numbers, as on a poster. */
export const golden = (props: Parameters<typeof label>[0]): SceneNode => {
  const size = props?.fontSize ?? 60;
  return label({ color: color.gold, stroke: Math.round(size / 5), strokeColor: color.deep, ...props, fontSize: size });
};

/** Lamps of a theatre around a title. */
export const marquee = (place: Place, ...children: SceneNode[]): SceneNode => picture({ skin: 'ui/tongyong/kuang7.png', ...place }, ...children);

/** A part of a page that pops up at a frame of its entrance. */
export const popAt = (frame: number, duration = 8): Tracks[string] => ({
  scaleX: [[frame, 0], [frame + duration, 1, 'backOut']],
  scaleY: [[frame, 0], [frame + duration, 1, 'backOut']],
});
