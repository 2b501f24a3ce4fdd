import { box, centred, color, ink, inner, middle, picture, press, richInk, skin, type, upTo, type SceneNode, type Scenes } from '../kit';
import { head } from './filmKit';

// The film challenge beside the casting: the cast that it recommends, and what it asks of the lead.

/** Who plays along for nothing, in a bubble below their head. */
export const lentTip = (name: string): SceneNode =>
  box(
    { name, x: 200, y: 80, width: 210, height: 64, anchorX: 0.2, anchorY: 1, noInput: true, visible: false },
    picture({ skin: skin('bubble'), width: 210, height: 58 }),
    picture({ skin: skin('bubble_tail'), x: 24, y: 50, width: 36, height: 26 }),
    ink({ text: '官方助阵明星', width: 210, height: 54, ...centred, fontSize: type.note }),
  );

export const castChallenge: SceneNode = box(
  { name: 'box_pve', y: -64, width: 720, height: 160, clickThrough: true, visible: false },
  box(
    { name: 'box_pve_roles', x: 248, anchorX: 0.5, width: 460, height: 112, clickThrough: true },
    ...upTo(4).map((place) => inner('component/PaiSheT_PVE', { name: `box_pve${place}`, x: 120 * place })),
  ),
  picture(
    { name: 'box_role_target', skin: skin('pill_light'), x: 20, y: 108, width: 240, height: 50 },
    richInk({ name: 'lab_pve_star_target', longest: '进修至票房保证+10', width: 240, height: 48, ...centred, fontSize: type.small }),
  ),
  press('阵容提升', { name: 'btn_up', kind: 'green', height: 60, x: 598, y: 112, width: 200 }),
  lentTip('box_tip'),
);

export const scenes: Scenes = {
  // Somebody whom the challenge recommends: in the casting, on its own page and in its shop.
  'component/PaiSheT_PVE': {
    size: [100, 112],
    nodes: [
      head({}),
      picture(
        { name: 'img_unsign', skin: skin('tag_blue'), x: 6, y: 52, width: 88, height: 34, noInput: true },
        ink({ text: '未签约', width: 88, height: 32, ...centred, fontSize: type.small, color: color.white }),
      ),
      picture({ name: 'img_lock', skin: skin('lock'), x: 84, y: 14, ...middle, width: 44, height: 44, noInput: true, visible: false }),
    ],
  },
};
