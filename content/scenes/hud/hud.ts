import { box, inner, middle, picture, type Scenes } from '../kit';
import { film } from './films';
import { bars, menus } from './foot';
import { barAnimations, glints } from './glints';
import { town, townAnimations } from './town';

// The main screen: the town, and over it who the player is, what they own and where everything begins.

export const scenes: Scenes = {
  Hud: {
    nodes: [
      ...town,
      ...bars,
      // Above the bars, and gone while another page covers the screen.
      box(
        { name: 'box_top_ani', width: 720, height: 1280, noInput: true },
        inner('component/HudT_g', { name: 'view_vip', edge: 'top', x: 2, y: 150 }),
        box(
          { name: 'box_pai_ani', edge: 'bottom', x: 360, y: 1185, visible: false },
          picture({ skin: 'ui/hud/set.png', x: 0, y: -13, ...middle }),
          picture({ name: '_spool0', skin: 'ui/hud/spool.png', x: -31, y: -68, ...middle }),
          picture({ name: '_spool1', skin: 'ui/hud/spool.png', x: 13, y: -72, ...middle }),
        ),
        inner('component/HudT_rw_g', { name: 'box_ani_quest', edge: 'bottom', x: 564, y: 987, ...middle }),
        picture({ name: 'image_jiantou', edge: 'bottom', skin: 'ui/hud/next.png', x: 352, y: 949, visible: false }),
      ),
      menus,
    ],
    animations: { ...townAnimations, ...barAnimations },
  },

  ...film,

  ...glints,
};
