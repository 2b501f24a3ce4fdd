/*
 * Draws a task of a cooperation: its aim, the progress, the rewards, and either a button to claim,
 * a button that leads to where it is done, or the mark that it was claimed. The stage picks the
 * target and the points from the task's row, and inDollars turns block money into the sum for the
 * player's block. Going to a task looks up its kind in PLACES and closes the page of the
 * cooperation.
 */
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { pairsOf } from '../../../data/pairs';
import { item } from '../../../data/item';
import { taskReward } from '../../../data/people/socialRules';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';

/** A task, how far the two are with it, and the stage in which it counts. */
export interface CooperationTask {
  info: Row<'tb_rw'>;
  count: number;
  /**
   * Counts from 1, so stage 2 reads entry 1 of the task's lists.
   */
  stage: number;
}

const REACHED = 293;
/**
 * Tells the server that the award is for a task; rewards of stages pass 0.
 */
const TASK = 1;
/** Kind of tasks that are done on the main screen. */
const NOWHERE = 24;

/** Where each kind of task is done: a page and its tab. */
const PLACES: { readonly [type: number]: readonly [page: number, tab?: number] | undefined } = {
  1: [PageDef.MARKET_NEW_MAIN_PAGE],
  3: [PageDef.STAR_TELL_MAIN_PAGE],
  4: [PageDef.DIRECTOR_MAIN_PAGE, 2],
  5: [PageDef.STAR_MAIN],
  6: [PageDef.STAR_MAIN],
  7: [PageDef.STAR_LOOK_MAIN_PAGE],
  8: [PageDef.GAME_CENTER_MAIN],
  9: [PageDef.DIRECTOR_MAIN_PAGE, 0],
  10: [PageDef.DIRECTOR_MAIN_PAGE, 1],
  12: [PageDef.VIP_PRIVILEGE_PAGE],
  13: [PageDef.CHONGZHI_PAGE],
  14: [PageDef.HUODONGSHI_PAGE, 2],
};

/** Block money as dollars, as everybody reads rewards. */
export function inDollars(pairs: readonly number[], block: number): number[] {
  // With 500 as the block's money, 3 of the block item become 1500 dollars, while other pairs stay
  // as they are. A block without a template counts as 1, which keeps the number.
  const money = Template.getJiequTempById(block)?.money ?? 1;
  return pairsOf(pairs).flatMap(([id, count]) => (id === item.dollarsByBlock ? [item.dollars, count * money] : [id, count]));
}

/** A task of the stage. */
export class CooperationTaskItem extends Cell('component.SheJiaoT_XZRW2UI') {
  /**
   * Made at the first show and used again, as a cell may show one task after another.
   */
  private rewards: RewardRow | undefined;

  override show({ info, count, stage }: CooperationTask): void {
    const { view, scope, app } = this;
    const { network, uiRoot } = app;
    const { player } = this;
    const need = info.target[stage - 1];
    const points = info.add_jf[stage - 1];
    // Points join the rewards as an item of their own, but only if the stage gives some; a 0 would
    // show as an empty reward.
    const award = inDollars([...taskReward(info, stage), ...(points ? [item.cooperation, points] : [])], player.GetCurJieQu());
    this.rewards ??= new RewardRow(app, numbered(view, 'img_reward'));
    this.rewards.show(award);
    const isReached = count >= need;
    // Ids begin at 1 and bits at 0: task 1 is bit 0.
    const isClaimed = player.GetTeamTaskRWBit(info.id - 1);
    view.lab_aim.text = StringU.substitute(info.task, need);
    view.lab_num.text = isReached ? L.GetLang(REACHED) : `${count}/${need}`;
    view.lab_num.color = TeaStyle.verdict(isReached);
    // No two of these three show together. With 5 needed, a count of 3 offers the way there and 5
    // the claim; once claimed, only the mark is left, whatever the count. A task of the main
    // screen that isn't reached has no button.
    view.btn_get.visible = isReached && !isClaimed;
    view.img_got.visible = isClaimed;
    view.btn_go.visible = !isReached && !isClaimed && info.type !== NOWHERE;
    scope.click(view.btn_get, () => scope.take(() => network.call_team_task_award(TASK, info.id)));
    scope.click(view.btn_go, () => {
      const [page, tab] = PLACES[info.type] ?? [];
      // Tab 0 is a real tab, so it is compared with undefined: type 9 opens its page with _0
      // added, type 1 with nothing added. A kind without a place opens nothing, and the page below
      // closes all the same.
      if (page !== undefined) uiRoot.openPageByConfig(tab === undefined ? `${page}` : `${page}_${tab}`);
      uiRoot.general.close(PageDef.COOPERATION_INFO_PAGE);
    });
  }
}
