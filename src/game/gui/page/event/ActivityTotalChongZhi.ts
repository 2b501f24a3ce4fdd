/*
 * Serves several recharge and counting panels of a themed event with one class, which differ only
 * by their type. The type picks the wording of the goals from one table and the line above the
 * list from another, while ThemedGoals is given the list and the time label through parts.
 */
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { DIAMONDS } from '../../../data/event/eventRules';
import {
  ACTIVITY_TYPE_CMX,
  ACTIVITY_TYPE_DBCZ,
  ACTIVITY_TYPE_JBSL,
  ACTIVITY_TYPE_LJCZ,
  ACTIVITY_TYPE_MRCZ,
  ACTIVITY_TYPE_XYZP,
} from '../../../object/ActivityField';
import { counting, recharging, singleRecharge, type Words } from './goals';
import { ThemedGoals } from './GoalTab';

const [SO_FAR, EVERY_DAY, TODAY, SPINS, SCRIPTS] = [667, 669, 670, 671, 672] as const;
const STARS = '抽取 {0} 次明星';

/**
 * A type that is missing here would leave the panel without words for its goals, so a new panel
 * needs an entry.
 */
const words: Record<number, Words> = {
  [ACTIVITY_TYPE_LJCZ]: recharging,
  [ACTIVITY_TYPE_DBCZ]: singleRecharge,
  [ACTIVITY_TYPE_MRCZ]: recharging,
  [ACTIVITY_TYPE_XYZP]: counting((goal) => L.GetLang(SPINS, goal)),
  [ACTIVITY_TYPE_JBSL]: counting((goal) => L.GetLang(SCRIPTS, goal)),
  [ACTIVITY_TYPE_CMX]: counting((goal) => StringU.substitute(STARS, goal)),
};

/** Rewards of a themed event for recharging, turns of the wheel, scripts or stars: one class for six panels. */
export class ActivityTotalChongZhi extends ThemedGoals<activity.ZhuTiHuoDong_CZUI> {
  protected override get words(): Words {
    return words[this.type];
  }

  protected override get parts() {
    return { list: this._view.list_czhl, time: this._view.lab_remain_time };
  }

  protected override say(): void {
    const {
      event,
      _app: { activityMgr },
    } = this;
    // Functions rather than finished texts, so that only the totals of the present type are read.
    // Types without an entry, such as the wheel, get an empty line.
    const said: Record<number, () => string> = {
      [ACTIVITY_TYPE_LJCZ]: () => L.GetLang(SO_FAR, DIAMONDS * activityMgr.GetActTotalRecharge(event)),
      [ACTIVITY_TYPE_DBCZ]: () => L.GetLang(EVERY_DAY),
      // Breaks the line before the first full-width bracket, so that what is in brackets stands
      // below.
      [ACTIVITY_TYPE_MRCZ]: () => L.GetLang(TODAY, DIAMONDS * activityMgr.GetActDayRecharge(event)).replace('（', '\n（'),
    };
    this._view.txt_desc.text = said[this.type]?.() ?? '';
  }
}
