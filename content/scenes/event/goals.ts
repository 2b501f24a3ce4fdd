/*
 * Builds event panels that pair a countdown with a list of goals, and supplies the frame, poster
 * and countdown that the daily recharge panel reuses. A scene here is put together by passing
 * nodes to one wrapper, which gives them the common panel size. The lists share a single row
 * layout, named by its path and defined at the end of the table, so a change to that row shows up
 * in all of them. The script event is the exception: it has a large announcement and a button in
 * place of a list.
 */
import {
  bar, beams, box, bright, cell, centred, color, golden, ink, list, middle, note, picture, plate, press, richInk, row, skin, type, upTo, type Scene,
  type SceneNode, type Scenes,
} from '../kit';
import { PANEL } from './pages';

// Panels that list goals with their rewards.

/** How long the event still lasts. */
export const timeLeft = (name: string, y = 0): SceneNode =>
  box(
    { y, width: 380, height: 48 },
    picture({ skin: 'ui/emoji/alarm-clock.png', x: 4, y: 4, width: 40, height: 40 }),
    richInk({ name, longest: '活动剩余：6天23时59分59秒', x: 52, width: 330, height: 48, valign: 'middle', fontSize: type.note }),
  );

/**
 * Takes the start of the list and gives it the rest of the panel, so the bottom edge stays put
 * whatever y is. The caller must choose y below what stands above: the countdown at 178 is 48 high
 * and ends at 226, hence 234 there, while without a poster it ends at 48 and the list can begin at
 * 58. The row is 160 high, so with the gap of 8 a new one starts every 168.
 */
const goals = (name: string, y: number): SceneNode =>
  box(
    { y, width: PANEL.width, height: PANEL.height - y },
    list('activity/ChongXiaoHaoLi_T', { name, longest: 6, width: PANEL.width, height: PANEL.height - y, columns: 1, spaceY: 8, elastic: 100 }),
  );

/**
 * Wraps loose nodes into a scene of the common panel size, in the order given, so nodes that
 * should lie on top go last. It sets no animations; a panel that needs them has to add them to the
 * result.
 */
export const panel = (...nodes: SceneNode[]): Scene => ({ size: [PANEL.width, PANEL.height], nodes });

/** What counts, at the right of the time. */
const said = { x: 350, width: 270, height: 48, align: 'right', valign: 'middle', fontSize: type.note } as const;

/** A picture over the list, with what it is about. */
export const poster = (text: string, name?: string): SceneNode =>
  picture(
    { name, skin: 'ui/chongxiaohaoli/di_0.jpg', width: 624, height: 170 },
    golden({ text, x: 24, width: 360, height: 164, valign: 'middle', fontSize: 46, leading: 8 }),
  );

/**
 * Texts beside the countdown spread the shared settings first and their own values after, because
 * the later property wins: the smaller font and the height of 60 in ZhuTiHuoDong_CZ would be lost
 * if the spread came last. With a poster the text also needs y 178 to stay level with the
 * countdown. The beams are 640 across, wider than the plate, so they sit in a clipped box. In the
 * row, the progress bar, the "not reached" label, the button and the stamp compete for the right
 * side; just the label starts visible, and whoever fills the row must set all four, since a list
 * may reuse its rows.
 */
export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_CZHL': panel(
    poster('充得越多\n礼物越大', 'img_poster'),
    timeLeft('lab_remain_time', 178),
    richInk({ name: 'lab_current', longest: '当前累计充值：12000钻石', ...said, y: 178 }),
    goals('list_czhl', 234),
  ),
  'activity/ChongXiaoHaoLi_XFHL': panel(
    timeLeft('lb_time_xfhl'),
    richInk({ name: 'lb_aim_xfhl', longest: "当前累计消费：<img src='ui/emoji/gem-stone.png' style='width:28px;height:28px'></img>12000", ...said }),
    goals('list_award', 58),
  ),
  'activity/ZhuTiHuoDong_CZ': panel(
    timeLeft('lab_remain_time'),
    note({ name: 'txt_desc', longest: '当前累计充值:2000钻石（每日00:00重置）', ...said, fontSize: type.small, wordWrap: 'even', height: 60 }),
    goals('list_czhl', 66),
  ),
  'activity/ZhuTiHuoDong_JBKH': panel(
    timeLeft('lab_remain_time'),
    plate(
      { y: 60, width: 624, height: 740 },
      box({ width: 624, height: 740, clipped: true, noInput: true }, beams(312, 330, 640, 0.5)),
      golden({ text: '剧本狂欢', y: 40, width: 624, height: 120, ...centred, fontSize: 84 }),
      picture({ skin: 'ui/emoji/scroll_120.png', x: 312, y: 290, ...middle, width: 200, height: 200, noInput: true }),
      bright({ text: '活动期间每天可以多搜罗', y: 420, width: 624, height: 50, ...centred, fontSize: 34 }),
      golden({ name: 'lab_more', longest: '+5', y: 474, width: 624, height: 110, ...centred, fontSize: 88 }),
      press('前往搜罗', { name: 'btn_go', x: 312, y: 658, width: 300, height: 92 }),
    ),
  ),
  'activity/ChongXiaoHaoLi_DBCZ': panel(timeLeft('lb_time_dbcz'), note({ name: 'lab_note', text: '每日0:00重置', ...said }), goals('list_dbcz', 58)),
  'activity/ChongXiaoHaoLi_T': {
    size: [624, 160],
    nodes: [
      row({ name: 'img_bg', width: 624, height: 160 }),
      richInk({ name: 'lb_aim', longest: '指定充值 2000 钻石可获得', x: 22, y: 8, width: 390, height: 42, valign: 'middle', fontSize: 26 }),
      box(
        { x: 20, y: 54, width: 410, height: 96 },
        ...upTo(4).map((place) => cell({ name: `img_reward_${place}`, x: 102 * place, y: 4, width: 85 })),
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
