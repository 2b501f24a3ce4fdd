import type { GroupFightData } from '../../../src/game/data/groupBattle/groupBattleRecords';
import { ROBOT_GUID, type BattleEnemyInfo } from '../../../src/game/data/groups/groupRecords';
import { battleBonus, battleSeats, battleShares } from '../../../src/game/data/groups/groupRules';
import { JITUAN_LOG_TYPE_DB, JITUAN_LOG_TYPE_SB } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_FLAG_FIGHT } from '../../../src/game/object/slots/jituanmain';
import { lot } from '../../../src/utils/lot';
import type { Group } from '../groups/Group';
import { fightBattle, POINTS, seenByRival, type Fighters } from './fight';
import { allGroups, findGroup } from '../groups/membership';
import { near, type Person } from '../../people';
import { standing } from '../../Standing';
import type { World } from '../../World';
import { bestFilm, fightersOf, battleLineUpOf } from './groupEntrants';
import { bye, enemyOf } from './groupMatches';

/* How the battles of an evening end, and what they bring. */

/** What the group gets besides the shares of its entrants. */
const SPOILS = { won: { renown: 2000, tools: 2 }, lost: { renown: 800, tools: 1 } };
/** Place of the tool that lets films stay. */
const VETERAN = 2;
const LOGGED = 20;
/** The town sends its best films first, but for one chairman in so many, who saves them for the end. */
const CLEVER = 3;

/** All groups by the points of the last battle. */
interface Ranking {
  /** How many battles there have been. */
  count: number;
  ranks: { guid: string; jifen: number; dianzan: number }[];
}
export const battleRanking = (world: World): Ranking => world.note<Ranking>('group battles', { count: 0, ranks: [] });

/**
 * The films of the town for a battle: of the group's own people, and of friends who help out. Their takings lie as far apart as those of the other
 * side: one great film against many good ones would be decided before it begins.
 */
function townFighters(world: World, { guid, name, lv, icon_id, ticket, num, hype_exp, use_tool1 }: BattleEnemyInfo, others: Fighters): Fighters {
  const group = findGroup(world, guid);
  const members = group?.places.flatMap((place) => group.memberAt(place) ?? []).filter(({ made }) => made) ?? [];
  const friends = near(world, members[0]?.block ?? 1, num, { without: members.map((person) => person.guid) });
  const show = (person: Person) => {
    const film = bestFilm(world, person);
    return film ? [{ person, film }] : [];
  };
  const shown = [...members, ...friends]
    .flatMap(show)
    .slice(0, num)
    .sort((one, other) => other.film.ticket - one.film.ticket);
  const takings = others.films.map((film) => film.ticket).sort((one, other) => other - one);
  const weights = shown.map((_, place) => takings[place] ?? takings.at(-1)!);
  const part = ((ticket / weights.reduce((sum, weight) => sum + weight, 0)) * (100 + battleBonus(hype_exp, use_tool1))) / 100;
  const films = shown.map(({ person: { guid, name, head }, film }, place) => ({
    guid,
    name,
    head,
    juben_id: film.id,
    film: film.name,
    jinben: false,
    ticket: Math.floor(weights[place] * part),
  }));
  return { name, lv, icon_id, films: Math.random() * CLEVER < 1 ? films.reverse() : films, tools: [use_tool1, 0, 0] };
}

/** Writes down how a battle went for a group, and pays everybody who took part. */
function settle(group: Group, fight: GroupFightData | undefined, rival: string, tm: number): number {
  const { data } = group;
  const win = fight ? fight.self_jituan.win : 1;
  const jifen = fight?.self_jituan.jifen ?? POINTS.entry + POINTS.victory;
  const { renown, tools } = win ? SPOILS.won : SPOILS.lost;
  const shares = battleShares(!!win);
  const { past } = group;
  past.fight = fight;
  past.log = [
    ...past.log,
    { tm, jifen, rival_guid: rival, rival_name: fight?.rival_jituan.name ?? '', rival_jifen: fight?.rival_jituan.jifen ?? 0, win } as const,
  ].slice(-LOGGED);
  data.SetJiTuanFlag(JITUAN_FLAG_FIGHT, !!win);
  for (const place of battleLineUpOf(group)) {
    data.SetMemberGuFen(place, data.GetMemberGuFen(place) + shares);
    data.SetMemberTotalGuFen(place, data.GetMemberTotalGuFen(place) + shares);
  }
  data.SetItemSkillCount(VETERAN, data.GetItemSkillCount(VETERAN) + tools);
  group.earn(renown, true);
  if (!fight) group.tell(JITUAN_LOG_TYPE_DB, '集团战轮空，奖励照拿！');
  // Members look at it film by film: nobody tells them before how it ends.
  else group.tell(win ? JITUAN_LOG_TYPE_DB : JITUAN_LOG_TYPE_SB, '和{0}的集团战打完了，快来看结果！', fight.rival_jituan.name);
  data.SetFightJiFen(jifen);
  return jifen;
}

/** Decides all battles of a day, and orders the groups by them. */
export function fightBattles(world: World, tm: number): void {
  const points = new Map<string, number>();
  for (const group of allGroups(world)) {
    const enemy = enemyOf(group);
    if (!group.players.length || !enemy || points.has(group.id)) continue;
    const own = fightersOf(group);
    // Nobody who could fight: the group takes no part.
    if (!own.films.length) continue;
    const rival = findGroup(world, enemy.guid);
    const isMutual = !!rival?.players.length && enemyOf(rival)?.guid === group.id;
    const other = isMutual ? fightersOf(rival) : enemy.num ? townFighters(world, enemy, own) : undefined;
    if (!other?.films.length) {
      // The rival has nobody who fights.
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

/** Players who have liked one of the best. */
const likers = standing(({ data }) => (data.GetJiFenRankDianZan() ? [{ list: '', value: 0, thing: undefined }] : []));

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
  for (const id of likers(world).ids('')) world.player(id).data.SetJiFenRankDianZan(0);
}
