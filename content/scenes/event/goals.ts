import {
  bar, box, cell, centred, color, ink, list, middle, note, picture, press, richInk, row, skin, type, type Scene, type SceneNode, type Scenes,
} from '../kit';
import { PANEL } from './pages';

// Panels that list goals with their rewards.

/** How long the event still lasts. */
export const timeLeft = (name: string, width = 330): SceneNode[] => [
  picture({ skin: 'ui/emoji/alarm-clock.png', x: 4, y: 4, width: 40, height: 40 }),
  richInk({ name, longest: '活动剩余：6天23时59分59秒', x: 52, width, height: 48, valign: 'middle', fontSize: type.note }),
];

const goals = (name: string, y: number): SceneNode =>
  box(
    { y, width: PANEL.width, height: PANEL.height - y },
    list('activity/ChongXiaoHaoLi_T', { name, longest: 6, width: PANEL.width, height: PANEL.height - y, columns: 1, spaceY: 8, elastic: 100 }),
  );

const panel = (...nodes: SceneNode[]): Scene => ({ size: [PANEL.width, PANEL.height], nodes });

/** What counts, at the right of the time. */
const said = { x: 360, width: 260, height: 48, align: 'right', valign: 'middle', fontSize: type.note } as const;

export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_DBCZ': panel(...timeLeft('lb_time_dbcz'), note({ name: 'lab_note', text: '每日00:00点重置', ...said }), goals('list_dbcz', 58)),
  'activity/ChongXiaoHaoLi_T': {
    size: [624, 160],
    nodes: [
      row({ name: 'img_bg', width: 624, height: 160 }),
      richInk({ name: 'lb_aim', longest: '指定充值 2000 钻石可获得', x: 22, y: 8, width: 390, height: 42, valign: 'middle', fontSize: 26 }),
      box(
        { x: 20, y: 54, width: 400, height: 96 },
        ...[0, 1, 2, 3].map((place) => cell({ name: `img_reward_${place}`, x: 98 * place, y: 4, width: 106, height: 106, scaleX: 0.8, scaleY: 0.8 })),
      ),
      richInk({ name: 'lb_jindu', longest: '还差2000钻石', x: 410, y: 8, width: 200, height: 42, ...centred, fontSize: type.note }),
      bar({ name: 'pro_part', x: 428, y: 62, width: 164, height: 22, value: 0.4, visible: false }),
      ink({ name: 'lab_limit', text: '未达成', x: 410, y: 94, width: 200, height: 40, ...centred, fontSize: type.note, color: color.inkSoft }),
      press('领 取', { name: 'btn_get', kind: 'green', x: 510, y: 98, width: 172, height: 72, visible: false }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 510, y: 82, ...middle, width: 160, height: 60, angle: -6, visible: false },
        ink({ text: '已领取', width: 160, height: 56, ...centred, color: color.green }),
      ),
    ],
  },
};
