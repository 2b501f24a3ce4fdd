import { box, bright, color, label, middle, picture, pips, skin, type Place, type SceneNode } from './kit';

// Pieces that the screens of a film share.

/** A dark plate for what is known of the film. */
export const plate = (place: Place, ...children: SceneNode[]): SceneNode => picture({ skin: skin('dark'), ...place }, ...children);

/** A balance at the top of a page: its icon, the number, and a plus where more can be had. */
export const purse = ({ name, icon, value, plus, width = 200, ...place }: Place & { icon: string; value: string; plus?: string }): SceneNode =>
  box(
    { name, width, height: 50, ...place },
    picture({ skin: skin('pill'), x: 20, y: 2, width: width - 20 }),
    picture({ skin: icon, width: 50, height: 50 }),
    bright({ name: value, longest: '9999.9万', x: 56, y: 1, width: width - (plus ? 100 : 66), height: 46, fontSize: 24, valign: 'middle' }),
    ...(plus ? [picture({ name: plus, skin: skin('plus'), x: width - 42, y: 7 })] : []),
  );

/** The three groups of the audience: who they are, and the names of the controls that hold their shares. */
export const audience = [['man', '男生'], ['woman', '女生'], ['child', '儿童']] as const;
/** Somebody of a group of the audience, by its number. */
export const fan = (group: number, size: number, place: Place = {}): SceneNode =>
  picture({ skin: `ui/emoji/${audience[group][0]}.png`, width: size, height: size, ...place });

/** How much the audience looks forward to the film. A tap on the picture raises it. */
export const expectation = (place: Place): SceneNode =>
  plate(
    { name: 'box_qidai', width: 224, height: 124, ...place },
    bright({ text: '观众期待', x: 20, y: 10, fontSize: 22 }),
    picture({ name: 'image_qidai', skin: 'ui/paishe/qdd_3.png', x: 46, y: 80, ...middle }),
    bright({ name: 'txt_qidai', longest: '默默无名', x: 84, y: 60, width: 130, height: 42, fontSize: 28, valign: 'middle' }),
    picture({ name: 'image_red', skin: 'ui/tongyong/tishi_2.png', x: 204, y: -8, visible: false }),
  );

/** Letters as on a poster: large, in the middle, on up to two lines. */
export const lettering = ({ name, ...place }: Place, fontSize: number): SceneNode =>
  label({
    name, longest: '第九节车\n厢的灯光', fontSize, color: '#fff3c9', stroke: Math.round(fontSize / 5), strokeColor: color.night, align: 'center', valign: 'middle',
    ...place,
  });

/** Somebody's head in the frame of their grade, with its marks across the lower edge: 100 × 112. */
export const head = (place: Place): SceneNode =>
  box(
    { width: 100, height: 112, ...place },
    picture({ name: 'image_q', skin: skin('frame_3'), width: 100, height: 100 }),
    picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: 7, y: 7, width: 86, height: 86 }),
    pips({ x: 50, y: 88, anchorX: 0.5, step: 16, size: 22 }),
  );
