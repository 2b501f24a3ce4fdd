/*
 * Runs the daily round of a group member, or applies to a group when the player has none. Tasks
 * are the thread of the visit: they are collected and taken around the steps that may complete
 * them, investing and buying. After that come the chests, the player's own request for a contract,
 * gifts to other members, and science with the shares still left. All steps share the group
 * manager's state and expect it to be up to date after each request.
 */
import { readRecord } from '../../../src/game/data/readRecord';
import type { DonorInfoList, GroupShopInfo } from '../../../src/game/data/groups/groupRecords';
import { levelOf, pagesNeeded } from '../../../src/game/data/groups/groupRules';
import { scienceRow } from '../../../src/game/data/star/starRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { ClientDataRemoteMgr } from '../../../src/game/managers/ClientDataRemoteMgr';
import { JITUAN_MEMBER, JITUAN_TASK_TYPE_GOUMAI, JITUAN_TASK_TYPE_JUANXIAN, JITUAN_TASK_TYPE_TIAOTIAN } from '../../../src/game/object/JiTuanMainField';
import { BIT_IS_JITUAN_AWARD_START } from '../../../src/game/object/PlayerDataField';
import type { TestGame } from '../../support/TestGame';
import type { Habit } from '../Life';

const TASKS = 12;
const CHESTS = 4;
const SCIENCES = 5;
/** What can be done at once comes first; films of a genre come by chance. */
const ORDER: readonly number[] = [JITUAN_TASK_TYPE_JUANXIAN, JITUAN_TASK_TYPE_GOUMAI, JITUAN_TASK_TYPE_TIAOTIAN];

/** Applies to the group that comes first, and looks in again later. */
function apply(game: TestGame): void {
  const { groupMgr } = game.app;
  game.ask((network) => network.call_jituan_get_list(0, 0, ''));
  // Only one group is applied to in a visit: the first in the list that passes the check.
  const group = groupMgr.rankList?.find(({ guid }) => groupMgr.checkApply(guid));
  if (!group) return;
  groupMgr.setApplyGroupTime(group.guid);
  game.ask((network) => network.call_jituan_apply(group.guid));
}

/** Takes the reward of the task in hand, and then the next one; one that the day is over for is given back. */
function work(game: TestGame): void {
  const { groupMgr } = game.app;
  const player = game.app.player!;
  // The reward has to be collected first, because a task still in hand ends the method on the next
  // line.
  if (groupMgr.GetMemberTakIdJjndu()) game.ask((network) => network.call_jituan_get_task_reward());
  if (groupMgr.GetMemberTakId() || player.GetJiTuanTaskCount() >= vipRow(player.GetVip()).task_amount) return;
  // Turns the position in ORDER into a sort key with unlisted types last: positions 0, 1 and 2
  // stay as they are, while -1 becomes (-1 + 3 + 1) % 4 = 3.
  const rank = (row: number): number => (ORDER.indexOf(Template.getGroup_taskTempById(groupMgr.GetTaskId(row))!.typ) + ORDER.length + 1) % (ORDER.length + 1);
  // Rows without a task and rows whose count has reached its maximum are left out.
  const open = Array.from({ length: TASKS }, (_, row) => row).filter((row) => groupMgr.GetTaskId(row) && groupMgr.GetTaskCur(row) < groupMgr.GetTaskIdMax(row));
  const [row] = open.sort((one, other) => rank(one) - rank(other));
  // Row 0 is a valid task, so only undefined means that nothing is open.
  if (row !== undefined) game.ask((network) => network.call_jituan_get_task(row));
}

/**
 * Donates until the day's VIP allowance is used up or the diamonds run short. Count and balance
 * are read anew on each pass, and that is what ends the loop.
 */
function invest(game: TestGame): void {
  const player = game.app.player!;
  const [thing, cost] = Template.getInvestTempById(1)!.invest_amount;
  // The cost is weighed against diamonds, so the loop runs only if the configured kind is 1.
  while (player.GetJiTuanGxCount() < vipRow(player.GetVip()).group_invest && thing === 1 && player.GetDiamond() >= cost)
    game.ask((network) => network.call_jituan_donate(1));
}

/** Buys the cheapest thing there is, if the task asks for it. */
function shop(game: TestGame): void {
  const { groupMgr } = game.app;
  // Nothing is bought unless a buying task is in hand and has no progress yet; this keeps shares
  // for science.
  if (Template.getGroup_taskTempById(groupMgr.GetMemberTakId())?.typ !== JITUAN_TASK_TYPE_GOUMAI || groupMgr.GetMemberTakIdJjndu()) return;
  const goods = readRecord<GroupShopInfo>(groupMgr.GetJiTuanShopInfo());
  const bought = readRecord<Record<number, number>>(groupMgr.GetMemberBuyStop(groupMgr.myIndex)) ?? {};
  // Prices sit at every second place of the cost list, so good 3 costs what stands at index 7.
  // Goods bought up to their limit drop out.
  const open = (goods?.limit ?? [])
    .map((limit, good) => ({ good, price: goods!.cost[2 * good + 1], left: limit - (bought[good] ?? 0) }))
    .filter(({ left }) => left > 0);
  const [cheapest] = open.sort((one, other) => one.price - other.price);
  if (cheapest && groupMgr.getGufenByIndex() >= cheapest.price) game.ask((network) => network.call_jituan_buy_shop(cheapest.good + 1, 1));
}

/** Learns whatever is cheapest, as long as there are shares. */
function study(game: TestGame): void {
  const { groupMgr } = game.app;
  const player = game.app.player!;
  for (;;) {
    // The caps follow the level of the group, and a science that has reached its cap is no longer
    // a candidate.
    const caps = levelOf(groupMgr.GetLevel())!.skill_lv;
    const open = Array.from({ length: SCIENCES }, (_, type) => ({ type, level: player.GetJiTuanSkillLv(type) })).filter(
      ({ type, level }) => level < caps[type],
    );
    // The choice goes by the lowest level, not by comparing prices; among equals the first type
    // wins.
    const [lowest] = open.sort((one, other) => one.level - other.level);
    // A missing row costs Infinity, so the loop ends there as it does when shares run out.
    if (!lowest || groupMgr.getGufenByIndex() < (scienceRow(lowest.type, lowest.level + 1)?.cost ?? Infinity)) return;
    game.ask((network) => network.call_jituan_study(lowest.type + 1));
  }
}

/** Gives a page of a contract to everybody who asks for one. */
function help(game: TestGame): void {
  const { groupMgr, starMgr, player } = game.app;
  const own = player!.getGuid();
  for (const { index, guid, requestId, acceptCount, donorInfo } of groupMgr.allMember) {
    // Someone with no donor record counts as not helped yet; one gift per visit and request is
    // enough.
    const isGiven = readRecord<DonorInfoList>(donorInfo)?.some((donor) => donor.guid === own);
    const isOpen = requestId > 0 && acceptCount < pagesNeeded(Template.getItemTempById(requestId)!.quality);
    if (guid !== own && isOpen && !isGiven && starMgr.getSuipianCountById(requestId) > 0) game.ask((network) => network.call_jituan_donor(index, 1));
  }
}

/** Joins a group, invests, does its tasks, helps others, and learns what makes stars better. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, groupMgr, starMgr, clientDataRemoteMgr } = game.app;
    const player = game.app.player!;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_GROUP)) return;
    if (!player.GetJiTuanGuid()) return apply(game);
    const own = groupMgr.getMyMemberInfo()!;
    // Applications are answered only by a player whose post is above or otherwise different from
    // plain member.
    if (own.post !== JITUAN_MEMBER && groupMgr.GetApplyCount()) game.ask((network) => network.call_jituan_agree_apply('', 1));
    work(game);
    invest(game);
    // Work is repeated after investing and after shopping, so a task finished by either is
    // rewarded in the same visit and the next one is taken. The shop in turn depends on the task
    // that work has just picked.
    work(game);
    shop(game);
    work(game);
    // The award table holds four rows for each task level: level 3 starts at row 8 and uses rows 8
    // to 11.
    const first = CHESTS * (groupMgr.GetTaskOpenLv() - 1);
    Template.data.tb_task_award.slice(first, first + CHESTS).forEach(({ id, factor }, chest) => {
      // The bits count chests within the level, from 0 to 3, while the request names the row's own
      // id.
      const isTaken = player.GetPlayerBit(BIT_IS_JITUAN_AWARD_START + chest);
      if (!isTaken && groupMgr.GetTaskJinDu() >= factor) game.ask((network) => network.call_jituan_total_task_reward(id));
    });
    const [star] = starMgr.starList;
    // The donors known so far are stored before a new request for pages goes out.
    if (own.donorInfo) clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_DONATE_DATA_STR, own.donorInfo);
    if (!own.requestId && star?.starTemp) game.ask((network) => network.call_jituan_please_give(star.starTemp!.article));
    help(game);
    study(game);
  },
  news: ({ app }) =>
    app.groupMgr.is_creat
      ? [
          `a group of level ${app.groupMgr.GetLevel()}`,
          `science ${Math.max(0, ...Array.from({ length: SCIENCES }, (_, type) => app.player!.GetJiTuanSkillLv(type)))}`,
        ]
      : [],
};
