/*
 * Lays out a ranking panel and the row that its list repeats. The list refers to that row by its
 * scene name, while the headings above it stand in the panel itself, so a column moved in one has
 * to be moved in the other. LIST and OWN divide the height: the list fills the space between them
 * less a gap of 10, and the plate with the player's own place starts at OWN.
 */
import {
  box, bright, cell, centred, ink, list, middle, note, picture, plate, playerHead, row, type, upTo, type Scenes,
} from '../kit';
import { panel, timeLeft } from './goals';

// Places by what was given: the rich of the recharge event, the supporters of a star.

const [LIST, OWN] = [96, 702];

/**
 * The list is 702 - 96 - 10 = 596 high and ends at 692; the plate ends at 702 + 112 = 814. In the
 * plate, lb_goon and box_inrank both start at x 376, so showing both puts one over the other;
 * lb_goon starts hidden. The row works alike: lb_rank lies over img_top, and lb_xuwei over
 * box_man. The list list_fsb in starChart.ts repeats this same row, so a change to its size or
 * node names reaches that page too.
 */
export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_PH': panel(
    timeLeft('lab_remain_time'),
    note({ text: '名次', x: 10, y: 52, width: 90, height: 40, ...centred }),
    note({ text: '名称', x: 110, y: 52, width: 220, height: 40, ...centred }),
    note({ text: '可得奖励', x: 390, y: 52, width: 220, height: 40, ...centred }),
    box(
      { y: LIST, width: 624, height: OWN - LIST - 10 },
      list('activity/ChongXiaoHaoLiT_PH', { name: 'list', longest: 6, width: 624, height: OWN - LIST - 10, columns: 1, spaceY: 6, elastic: 100 }),
    ),
    plate(
      { name: 'lb_myRank', y: OWN, width: 624, height: 112 },
      bright({ name: 'lb_myrank', longest: '我的排名：20', x: 26, y: 12, width: 320, height: 46, valign: 'middle' }),
      bright({ name: 'lb_goon', text: '暂未上榜，请加油哦~', x: 376, y: 12, width: 240, height: 46, valign: 'middle', fontSize: type.note, visible: false }),
      bright({ text: '奖励将在活动结束后通过邮件发放', x: 26, y: 60, width: 340, height: 36, valign: 'middle', fontSize: type.small }),
      box(
        { name: 'box_inrank', x: 376, y: 16, width: 240, height: 80 },
        ...upTo(3).map((place) => cell({ name: `img_reward${place}`, x: 78 * place, y: 2, width: 72 })),
      ),
    ),
  ),
  'activity/ChongXiaoHaoLiT_PH': {
    size: [624, 104],
    nodes: [
      row({ name: 'img_bg', width: 624, height: 104 }),
      picture({ name: 'img_top', skin: 'ui/tongyong/top_1.png', x: 54, y: 52, ...middle }),
      ink({ name: 'lb_rank', longest: '20', x: 14, width: 80, height: 100, ...centred, fontSize: 36, visible: false }),
      box(
        { name: 'box_man', x: 100, width: 280, height: 104 },
        playerHead({ name: 'img_icon', y: 14, size: 76 }),
        ink({ name: 'lb_aim', longest: '查拉图斯特拉', x: 96, width: 184, height: 102, valign: 'middle', fontSize: 26 }),
      ),
      note({ name: 'lb_xuwei', text: '虚位以待', x: 104, width: 270, height: 102, ...centred, fontSize: type.body, visible: false }),
      ...upTo(3, 1).map((place) => cell({ name: `img_reward_${place}`, x: 302 + 78 * place, y: 20, width: 64 })),
    ],
  },
};
