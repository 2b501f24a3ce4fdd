/*
 * Lets a player find a group and spend their shares in it. Without a member record the visit only
 * sends applications and ends. Otherwise contracts are asked for and given first, then shares go
 * into science, and the shop gets what remains. The loops read levels, purchases and shares from
 * the game state again before each request, so they rely on every request having taken effect by
 * the time it returns.
 */
import { readRecord } from '../../../src/game/data/readRecord';
import type { DonorInfoList, GroupShopInfo } from '../../../src/game/data/groupRecords';
import { levelOf, pagesNeeded } from '../../../src/game/data/groupRules';
import { scienceRow } from '../../../src/game/data/starRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import type { TestGame } from '../../../server/testGame';
import type { Habit } from '../Life';

const SCIENCES = [0, 1, 2, 3, 4];
/** How many levels of science are something to tell. */
const STEP = 10;

const levels = ({ app }: TestGame): number[] => SCIENCES.map((type) => app.player!.GetJiTuanSkillLv(type));

/** Asks the groups that would have the player. */
function join(game: TestGame): void {
  const { groupMgr } = game.app;
  game.ask((network) => network.call_jituan_get_list(0, 0, ''));
  const open = (groupMgr.rankList ?? []).map(({ guid }) => guid).filter((guid) => groupMgr.checkApply(guid));
  if (!open.length) return;
  // Each group is marked as applied to before the single request that carries all their ids,
  // joined by a bar.
  for (const guid of open) groupMgr.setApplyGroupTime(guid);
  game.ask((network) => network.call_jituan_apply(open.join('|')));
}

/** Learns the science that lags behind most, as long as there are shares for it. */
function study(game: TestGame): void {
  const { groupMgr } = game.app;
  const cap = levelOf(groupMgr.GetLevel())!.skill_lv;
  for (;;) {
    const own = levels(game);
    // A science at level 0 stays a candidate whatever its cap. Sorting is stable, so with levels
    // 3, 1, 2, 1, 4 the second science comes before the fourth.
    const next = SCIENCES.filter((type) => !own[type] || own[type] < cap[type]).sort((one, other) => own[one] - own[other]).at(0);
    // Type 0 is a valid choice, hence the test against undefined and not for a falsy value.
    const row = next !== undefined && scienceRow(next, own[next] + 1);
    if (!row || row.cost > groupMgr.getGufenByIndex()) return;
    game.ask((network) => network.call_jituan_study(next + 1));
  }
}

/** Buys what is left over for, once there is nothing to learn. */
function shop(game: TestGame): void {
  const { groupMgr } = game.app;
  if (groupMgr.getHKJHavaRedPoint()) return;
  const { limit, cost } = readRecord<GroupShopInfo>(groupMgr.GetJiTuanShopInfo()) ?? { limit: [], cost: [] };
  // A missing record or a good never bought counts as 0 purchases.
  const bought = (good: number): number => readRecord<Record<number, number>>(groupMgr.GetMemberBuyStop(groupMgr.myIndex))?.[good] ?? 0;
  limit.forEach((most, good) => {
    // Costs lie in pairs with the price second: good 2 reads its price at index 5 and is requested
    // as 3.
    while (bought(good) < most && cost[2 * good + 1] <= groupMgr.getGufenByIndex()) game.ask((network) => network.call_jituan_buy_shop(good + 1, 1));
  });
}

/** Asks for the contract that is nearest, and gives others what they ask for. */
function share(game: TestGame): void {
  const { groupMgr, starMgr, player } = game.app;
  // A star not yet owned but with some pages comes first; failing that, the first owned star is
  // used.
  const wanted = starMgr.allStars().find(({ is_have, sui_count }) => !is_have && sui_count) ?? starMgr.allStars().find(({ is_have }) => is_have);
  if (wanted && !groupMgr.getMyMemberInfo()!.requestId) game.ask((network) => network.call_jituan_please_give(wanted.temp.article));
  for (const { index, guid, requestId, acceptCount, donorInfo } of groupMgr.allMember) {
    const isGiven = readRecord<DonorInfoList>(donorInfo)?.some((donor) => donor.guid === player!.getGuid());
    // The id is tested first, so no item is looked up for a member who asks for nothing.
    const isOpen = requestId > 0 && acceptCount < pagesNeeded(Template.getItemTempById(requestId)!.quality);
    if (guid !== player!.getGuid() && isOpen && !isGiven && starMgr.getSuipianCountById(requestId) > 0) game.ask((network) => network.call_jituan_donor(index, 1));
  }
}

/** Finds a group, learns there, and shares contracts with its members. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, groupMgr } = game.app;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_GROUP)) return;
    if (!groupMgr.getMyMemberInfo()) return join(game);
    share(game);
    study(game);
    shop(game);
  },
  news(game) {
    const learned = levels(game).reduce((sum, level) => sum + level, 0);
    // Learned levels are summed and rounded down to tens: 27 gives "science 20", and below 10
    // nothing is told.
    return [...(game.app.groupMgr.is_creat ? ['in a group'] : []), ...(learned >= STEP ? [`science ${STEP * Math.floor(learned / STEP)}`] : [])];
  },
};
