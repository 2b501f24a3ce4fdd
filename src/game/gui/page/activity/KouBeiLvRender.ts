/*
 * Fills one cell of the season's task list from a SeasonTask whose goal and count are already
 * worked out. show writes emblem, texts and progress, then wires the button, which either tells
 * that no level is left or asks the server for the reward. The row's id ties the request to the
 * flag that records it.
 */
import type { Skin } from '../../../../engine';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { CommonShowEff } from '../common/CommonShowEff';
import { showTask } from './showTask';

const GAIN = 913;
/** Tip: the season has no more levels. */
const AT_THE_TOP = 271;
const BEHIND = '#435d84';
/** What stands for each kind of task, from 1 on. */
const EMBLEMS: readonly Skin[] = [
  'ui/emoji/cinema.png',
  'ui/emoji/dollar-banknote.png',
  'ui/emoji/gem-stone.png',
  'ui/emoji/fire.png',
  'ui/emoji/rocket.png',
  'ui/emoji/sparkles.png',
  'ui/emoji/star.png',
  'ui/emoji/glowing-star.png',
  'ui/emoji/microphone.png',
];
/** The bar of the level. */
const LEVEL = { x: 391, y: 290, edge: 'top' } as const;

export interface SeasonTask {
  row: Row<'tb_kbrw'>;
  goal: number;
  done: number;
  isTaken: boolean;
  isReady: boolean;
}

/** A task of the season. */
export class KouBeiLvRender extends Cell('activity.KouBeiT_2UI') {
  show({ row, goal, done, isTaken, isReady }: SeasonTask): void {
    const { view, app, scope } = this;
    const { activityMgr, network, uiRoot } = app;
    // Types count from 1 and the emblems from 0: type 4 picks index 3, the fire.
    showTask(view, { emblem: EMBLEMS[row.type - 1], isReady, isTaken });
    view.lb_title.text = StringU.substitute(row.tips, EnumToString.sampleNum(goal));
    view.lb_reward.text = L.GetLang(GAIN, row.add_ex);
    view.lb_progress.text = `${EnumToString.sampleNum(done)}/${EnumToString.sampleNum(goal)}`;
    view.lb_progress.color = done >= goal ? TeaStyle.COLOR_GREEN : BEHIND;
    scope.click(view.btn_get, () => {
      // At the highest level the tap ends here, before a request goes out.
      if (activityMgr.isMaxLv()) return uiRoot.topUnder.showTipById(AT_THE_TOP);
      scope.take(
        () => network.call_koubei_reward(row.id),
        () => this.player.GetKouBeiCompleteFlag(row.id - 1),
        () => uiRoot.top.moneyCommonEffect([0, 5], CommonShowEff.TYPE_GET_MONEY2, view.btn_get, { to: LEVEL, duration: 1000 }),
      );
    });
  }
}
