import type { GroupFightData, GroupFightLogEntry } from '../../src/game/data/groupBattleRecords';
import { ROBOT_GUID, type BattleEnemyInfo } from '../../src/game/data/groupRecords';
import { battleBonus, BATTLE_DAYS, battleSeats, MATCHING_HOUR } from '../../src/game/data/groupRules';
import { readRecord } from '../../src/game/data/readRecord';
import { Template } from '../../src/game/data/Template';
import { GlobalDef } from '../../src/game/object/GlobalDef';
import { JITUAN_LOG_TYPE_DB, JITUAN_LOG_TYPE_PP, JITUAN_LOG_TYPE_SB } from '../../src/game/object/slots/jituanchat';
import { JITUAN_FLAG_FIGHT } from '../../src/game/object/slots/jituanmain';
import { lot } from '../../src/utils/lot';
import { MathU } from '../../src/utils/MathU';
import { DAY } from '../calendar';
import type { Group } from '../Group';
import { fightBattle, POINTS, seenByRival, type Fighters } from '../groupBattle';
import { allGroups, findGroup, foundTown } from '../groups';
import { near, type Person } from '../people';
import type { World } from '../World';
import { rankGroups } from './groupDays';
import { bestFilm, enterChairman, enterFolk, fightersOf, lineUpOf, rivalInfo, seatsOf, setLineUp, strengthOf } from './groupEntrants';
import type { Hooks } from './hooks';

/* Three evenings a week groups fight each other: matched in the morning, decided in the evening. */

const { JITUANFIGHT_TYPE_PIPEI: ENTRY, JITUANFIGHT_TYPE_FIGHT: PREPARATION, JITUANFIGHT_TYPE_KONGDANG: PAUSE } = GlobalDef;
/** When each phase ends, on a day of battle. */
const ENDS: { [phase: number]: [hour: number, minute: number] } = { [ENTRY]: [20, 0], [PREPARATION]: [20, 30], [PAUSE]: [MATCHING_HOUR, 0] };
/** No phase lasts longer. */
const LONGEST = 4 * DAY;
/** Seconds between two looks at the clock, and at what the rivals do. */
const LOOK = 5;

/** Another group with players is a rival when its films take as much, but for this part. */
const CLOSE = 0.25;
/** What the films of the town take in comparison, and its hype points. */
const TAKINGS = [85, 115] as const;
const HYPE = [60, 99] as const;
/** A hype by somebody who is made up, as one in so many of them does it. */
export const HYPE_POINTS = 8;
const HYPERS = 3;
const LOGGED = 20;
const TOOLS = 3;

/** What entrants and the group get. */
const SPOILS = { won: { shares: 600, renown: 2000, tools: 2 }, lost: { shares: 300, renown: 800, tools: 1 } };

/** All groups by the points of the last battle, and how often each was liked. */
interface Ranking {
  /** How many battles there have been. */
  count: number;
  ranks: { guid: string; jifen: number; dianzan: number }[];
}
export const battleRanking = (world: World): Ranking => world.note<Ranking>('group battles', { count: 0, ranks: [] });

/** What a group can look at again. */
interface Past {
  fight?: GroupFightData;
  /** The oldest first. */
  log: GroupFightLogEntry[];
}
export const pastOf = ({ world, id }: Group): Past => world.note<Past>(`group battles ${id}`, { log: [] });

const shared = (world: World) => world.object('globalobject', 'global');

export const enemyOf = ({ data }: Group): BattleEnemyInfo | undefined => readRecord<BattleEnemyInfo>(data.GetJiTuanPiPeiInfo());

/** Whether a group has a rival, and still gets ready. */
export const isOpen = (group: Group): boolean => shared(group.world).GetJiTuanFightState() === ENTRY && !!enemyOf(group);

// ---- Matching ---------------------------------------------------------------------------------------------------------------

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
    const { made } = group.memberAt(place)!;
    const hypes = made && lot('hype', made, battle) * HYPERS < 1 ? 1 : 0;
    data.SetMemberHypeCount(place, hypes);
    data.SetHypeExp(data.GetHypeExp() + hypes * HYPE_POINTS);
  }
  if (group.chairman?.made) for (let tool = 0; tool < TOOLS; tool++) useTool(group, tool);
  enterChairman(group);
  const entered = lineUpOf(group);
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
  const num = Math.min(seats, own.places.filter((place) => bestFilm(own.world, own.memberAt(place)!)).length) || 1;
  // Nobody has shown a film yet: then the rival's own ones are the measure.
  const ticket = Math.floor(((strengthOf(own, num) || strengthOf(other, num)) * MathU.randomRange(...TAKINGS)) / 100);
  return {
    guid: other.id, name: other.data.GetName(), lv, icon_id: other.data.GetIconId(), ticket, hype_exp: MathU.randomRange(...HYPE), use_tool1: 0, num,
    add_num: Math.max(0, num - battleSeats(lv, 0)),
  };
}

/** Finds a rival for every group with players: another such group, or else one of the town's, each time another. */
function matchGroups(world: World): void {
  const battle = ++battleRanking(world).count;
  const left = allGroups(world).filter(({ players }) => players.length);
  if (!left.length) return;
  if (foundTown(world)) rankGroups(world);
  for (const group of left) prepare(group, battle);
  const town = allGroups(world).filter((group) => !left.includes(group));
  // Those whose last player has left have no rival any more.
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
const bye: BattleEnemyInfo = { guid: ROBOT_GUID, name: '', lv: 1, icon_id: 0, ticket: 0, hype_exp: 0, use_tool1: 0, num: 0, add_num: 0 };

/** While groups get ready they see what their rivals do, and a new chairman enters. */
function watchRivals(world: World): void {
  const groups = allGroups(world).filter((group) => group.players.length && enemyOf(group));
  for (const group of groups) enterChairman(group);
  for (const group of groups) {
    const rival = findGroup(world, enemyOf(group)!.guid);
    if (rival && groups.includes(rival) && enemyOf(rival)!.guid === group.id) group.data.SetJiTuanPiPeiInfo(JSON.stringify(rivalInfo(rival)));
  }
}

// ---- The fight --------------------------------------------------------------------------------------------------------------

/** The films of the town for a battle: of the group's own people, and of friends who help out. */
function townFighters(world: World, { guid, name, lv, icon_id, ticket, num, hype_exp, use_tool1 }: BattleEnemyInfo): Fighters {
  const group = findGroup(world, guid);
  const members = group?.places.flatMap((place) => group.memberAt(place) ?? []).filter(({ made }) => made) ?? [];
  const friends = near(world, members[0]?.tier ?? 1, num, { without: members.map((person) => person.guid) });
  const show = (person: Person) => {
    const film = bestFilm(world, person);
    return film ? [{ person, film }] : [];
  };
  const shown = [...members, ...friends].flatMap(show).slice(0, num);
  const part = ((ticket / shown.reduce((sum, { film }) => sum + film.ticket, 0)) * (100 + battleBonus(hype_exp, use_tool1))) / 100;
  const films = shown.map(({ person, film }) => ({ guid: person.guid, name: person.name, head: person.head, juben_id: film.id, jinben: false, ticket: Math.floor(film.ticket * part) }));
  return { name, lv, icon_id, films, tools: [use_tool1, 0, 0] };
}

/** Writes down how a battle went for a group, and pays everybody who took part. */
function settle(group: Group, fight: GroupFightData | undefined, rival: string, tm: number): number {
  const { data } = group;
  const win = fight ? fight.self_jituan.win : 1;
  const jifen = fight?.self_jituan.jifen ?? POINTS.entry + POINTS.victory;
  const { shares, renown, tools } = win ? SPOILS.won : SPOILS.lost;
  const past = pastOf(group);
  past.fight = fight;
  past.log = [...past.log, { tm, jifen, rival_guid: rival, rival_name: fight?.rival_jituan.name ?? '', rival_jifen: fight?.rival_jituan.jifen ?? 0, win } as const].slice(-LOGGED);
  data.SetJiTuanFlag(JITUAN_FLAG_FIGHT, !!win);
  for (const place of lineUpOf(group)) {
    data.SetMemberGuFen(place, data.GetMemberGuFen(place) + shares);
    data.SetMemberTotalGuFen(place, data.GetMemberTotalGuFen(place) + shares);
  }
  const veteran = TOOLS - 1;
  data.SetItemSkillCount(veteran, data.GetItemSkillCount(veteran) + tools);
  group.earn(renown, true);
  if (!fight) group.tell(JITUAN_LOG_TYPE_DB, '集团战轮空，奖励照拿！');
  else group.tell(win ? JITUAN_LOG_TYPE_DB : JITUAN_LOG_TYPE_SB, win ? '我们在集团战中打败了{0}！' : '集团战惜败给{0}，下次再来！', fight.rival_jituan.name);
  data.SetFightJiFen(jifen);
  return jifen;
}

/** Decides all battles of a day, and orders the groups by them. */
function fight(world: World, tm: number): void {
  const points = new Map<string, number>();
  for (const group of allGroups(world)) {
    const enemy = enemyOf(group);
    if (!group.players.length || !enemy || points.has(group.id)) continue;
    const own = fightersOf(group);
    // Nobody who could fight: the group takes no part.
    if (!own.films.length) continue;
    const rival = findGroup(world, enemy.guid);
    const isMutual = !!rival?.players.length && enemyOf(rival)?.guid === group.id;
    const other = isMutual ? fightersOf(rival) : enemy.num ? townFighters(world, enemy) : undefined;
    if (!other?.films.length) {
      // Whoever was to come didn't.
      group.data.SetJiTuanPiPeiInfo(JSON.stringify(bye));
      points.set(group.id, settle(group, undefined, ROBOT_GUID, tm));
      continue;
    }
    const battle = fightBattle(own, other);
    points.set(group.id, settle(group, battle, enemy.guid, tm));
    points.set(enemy.guid, isMutual ? settle(rival, seenByRival(battle), group.id, tm) : battle.rival_jituan.jifen);
  }
  rank(world, points);
}

/** Groups without players fight too, but nobody sees how. Everybody may like one of the best again. */
function rank(world: World, points: Map<string, number>): void {
  const ranking = battleRanking(world);
  const luck = (group: Group): number => {
    const part = lot('battle', group.id, ranking.count);
    return POINTS.entry + POINTS.film * Math.floor(part * battleSeats(group.data.GetLevel(), 0)) + (part < 0.5 ? 0 : POINTS.victory);
  };
  ranking.ranks = allGroups(world)
    .map((group) => ({ guid: group.id, jifen: points.get(group.id) ?? (group.players.length ? 0 : luck(group)), dianzan: 0 }))
    .filter(({ jifen }) => jifen)
    .sort((one, other) => other.jifen - one.jifen);
  for (const { data } of world.everybody()) if (data.GetJiFenRankDianZan()) data.SetJiFenRankDianZan(0);
}

// ---- The phases -------------------------------------------------------------------------------------------------------------

/** When a phase that began then ends. */
function endOf(phase: number, begin: number): number {
  const [hour, minute] = ENDS[phase];
  const end = new Date(begin * 1000);
  end.setHours(hour, minute, 0, 0);
  while (end.getTime() <= begin * 1000 || !BATTLE_DAYS.includes(end.getDay())) end.setDate(end.getDate() + 1);
  return end.getTime() / 1000;
}

/** Goes on to the next phase, which began at a time in seconds. */
export function nextPhase(world: World, at = world.seconds): void {
  const state = shared(world);
  const phase = state.GetJiTuanFightState();
  const next = phase === ENTRY ? PREPARATION : phase === PREPARATION ? PAUSE : ENTRY;
  if (next === ENTRY) matchGroups(world);
  if (next === PREPARATION) for (const group of allGroups(world)) if (group.players.length && enemyOf(group)) enterFolk(group);
  if (next === PAUSE) fight(world, at);
  state.SetJiTuanFightState(next);
  state.SetJiTuanFightTime(endOf(next, at));
}

/** Keeps up with the clock. A battle that was due while nobody played is decided now; one that nobody knew of never was. */
export function keepPhase(world: World): void {
  const state = shared(world);
  const end = (): number => state.GetJiTuanFightTime();
  if (!end() || end() - world.seconds > LONGEST) {
    state.SetJiTuanFightState(PAUSE);
    state.SetJiTuanFightTime(endOf(PAUSE, world.seconds - DAY));
  }
  while (end() <= world.seconds) {
    const isOver = state.GetJiTuanFightState() === PAUSE && endOf(PREPARATION, end()) <= world.seconds;
    if (isOver) state.SetJiTuanFightTime(endOf(PAUSE, end()));
    else nextPhase(world, end());
  }
}

export const groupMatchHooks: Hooks = {
  beats: [
    {
      every: LOOK,
      run(world) {
        keepPhase(world);
        if (shared(world).GetJiTuanFightState() === ENTRY) watchRivals(world);
      },
    },
  ],
};
