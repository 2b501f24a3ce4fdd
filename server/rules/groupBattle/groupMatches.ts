import { ROBOT_GUID, type BattleEnemyInfo } from '../../../src/game/data/groups/groupRecords';
import { battleSeats } from '../../../src/game/data/groups/groupRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { JITUAN_LOG_TYPE_PP } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_FLAG_FIGHT } from '../../../src/game/object/slots/jituanmain';
import { lot } from '../../../src/utils/lot';
import { MathU } from '../../../src/utils/MathU';
import type { Group } from '../groups/Group';
import { allGroups, findGroup, foundTown } from '../groups/membership';
import type { World } from '../../World';
import { rankGroups } from '../groups/groupDays';
import { enterChairman, enterFolk, filmOf, battleLineUpOf, rivalInfo, seatsOf, setLineUp, strengthOf, leaderOf } from './groupEntrants';

/* Who fights whom. */

/** Another group with players is a rival when its films take as much, but for this part. */
const CLOSE = 0.25;
/** What the films of the town take in comparison, and its hype points. */
const TAKINGS = [85, 115] as const;
const HYPE = [60, 99] as const;
/** Points that a hype brings. */
export const HYPE_POINTS = 8;
/** One in so many of those who are made up does it. */
const HYPERS = 3;
const TOOLS = 3;

export const enemyOf = ({ data }: Group): BattleEnemyInfo | undefined => readRecord<BattleEnemyInfo>(data.GetJiTuanPiPeiInfo());

/** Forgets the last battle, and lets those enter who don't wait for anybody. */
function prepare(group: Group, battle: number): void {
  const { data } = group;
  data.SetFightJiFen(0);
  data.SetHypeExp(0);
  data.SetJiTuanFlag(JITUAN_FLAG_FIGHT, false);
  for (let tool = 0; tool < TOOLS; tool++) data.SetItemSkills(tool, 0);
  setLineUp(group, []);
  for (const place of group.places) {
    data.SetMemberFightJuBen(place, '');
    data.SetMemberFightClientState(place, 0);
    data.SetMemberSignUpCd(place, 0);
    const made = group.memberAt(place)?.made;
    const hypes = made && lot('hype', made, battle) * HYPERS < 1 ? 1 : 0;
    data.SetMemberHypeCount(place, hypes);
    data.SetHypeExp(data.GetHypeExp() + hypes * HYPE_POINTS);
  }
  if (group.chairman?.made) for (let tool = 0; tool < TOOLS; tool++) useTool(group, tool);
  enterChairman(group);
  const entered = battleLineUpOf(group);
  enterFolk(group, group.players.filter(({ id }) => !entered.includes(group.placeOf(id))).length);
}

/** Lets a group without players forget its last battle, lest somebody who joins it meets that rival. */
function retire(group: Group): void {
  group.data.SetJiTuanPiPeiInfo('');
  group.data.SetFightJiFen(0);
  setLineUp(group, []);
}

/** Uses one of the three tools once more, if the group has what that takes. */
export function useTool({ data }: Group, tool: number): boolean {
  const { cost, max_count } = Template.getJt_toolsTempById(tool + 1)!;
  const uses = data.GetItemSkills(tool);
  const left = data.GetItemSkillCount(tool) - cost[2 * uses + 1];
  if (uses >= max_count || left < 0) return false;
  data.SetItemSkillCount(tool, left);
  data.SetItemSkills(tool, uses + 1);
  return true;
}

/** A group of the town as a rival that is about as strong. */
function townRival(own: Group, other: Group): BattleEnemyInfo {
  const seats = seatsOf(own);
  const lv = other.data.GetLevel();
  const num = Math.min(seats, own.places.filter((place) => filmOf(own, place)).length) || 1;
  // Nobody has shown a film yet: then the rival's own ones are the measure.
  const measure = MathU.randomRange(...TAKINGS);
  const ticket = Math.floor(((strengthOf(own, num) || strengthOf(other, num)) * measure) / 100);
  return {
    guid: other.id,
    name: other.data.GetName(),
    lv,
    icon_id: other.data.GetIconId(),
    ticket,
    measure,
    hype_exp: MathU.randomRange(...HYPE),
    use_tool1: 0,
    num,
    add_num: Math.max(0, num - battleSeats(lv, 0)),
    ...leaderOf(other),
  };
}

/** Holds a rival of the town against those who have entered: somebody strong who stays away must not make it too strong for them. */
export function weighRival(group: Group): void {
  const enemy = enemyOf(group)!;
  const { num, ticket } = rivalInfo(group);
  if (!enemy.measure || !num) return;
  const fair = { num: Math.min(enemy.num, num), ticket: Math.min(enemy.ticket, Math.floor((ticket * enemy.measure) / 100)) };
  group.data.SetJiTuanPiPeiInfo(JSON.stringify({ ...enemy, ...fair } satisfies BattleEnemyInfo));
}

/** Finds a rival for every group with players: another such group, or else one of the town's, each time another. The number of the battle says which. */
export function matchGroups(world: World, battle: number): void {
  const left = allGroups(world).filter(({ players }) => players.length);
  if (!left.length) return;
  if (foundTown(world)) rankGroups(world);
  for (const group of left) prepare(group, battle);
  const town = allGroups(world).filter((group) => !left.includes(group));
  // Groups whose last player has left have no rival any more.
  for (const group of town) if (enemyOf(group)) retire(group);
  const strengths = new Map(left.map((group) => [group, strengthOf(group)]));
  const meet = (group: Group, enemy: BattleEnemyInfo): void => {
    group.data.SetJiTuanPiPeiInfo(JSON.stringify(enemy));
    group.tell(JITUAN_LOG_TYPE_PP, '集团战匹配成功，对手是{0}，快去报名！', enemy.name);
  };
  left.sort((one, other) => strengths.get(other)! - strengths.get(one)!);
  while (left.length) {
    const group = left.shift()!;
    const [own, next] = [strengths.get(group)!, left[0] && strengths.get(left[0])!];
    if (next && own - next <= CLOSE * own) {
      const rival = left.shift()!;
      meet(group, rivalInfo(rival));
      meet(rival, rivalInfo(group));
    } else {
      const other = town[(battle + group.data.GetCodeId()) % town.length];
      meet(group, other ? townRival(group, other) : bye);
    }
  }
}

/** Nobody to fight with. */
export const bye: BattleEnemyInfo = { guid: ROBOT_GUID, name: '', lv: 1, icon_id: 0, ticket: 0, hype_exp: 0, use_tool1: 0, num: 0, add_num: 0 };

/** While groups get ready they see what their rivals do, and a new chairman enters. */
export function watchRivals(world: World): void {
  const groups = allGroups(world).filter((group) => group.players.length && enemyOf(group));
  for (const group of groups) enterChairman(group);
  for (const group of groups) {
    const rival = findGroup(world, enemyOf(group)!.guid);
    if (rival && groups.includes(rival) && enemyOf(rival)!.guid === group.id) group.data.SetJiTuanPiPeiInfo(JSON.stringify(rivalInfo(rival)));
  }
}
