/*
 * Keeps a player's progress through seasons of 28 days that follow each other. Deeds, films and
 * spending reach the hooks, which raise counters; a task that has met its goal is claimed for
 * experience, which spreadWord turns into levels, and levels open goods in a free row and a bought
 * one. The season is checked on entry and at midnight, and what was reached but not taken in an
 * old one goes out by letter. Tasks and counters begin anew at nine every evening, while levels
 * last for the season.
 */
import { seasonCounters } from '../../../content/tables/counters';
import { item } from '../../../src/game/data/item';
import { ADVANCED_PASS, BASE, seasonReward, seasonTask } from '../../../src/game/data/activity/seasonRules';
import { Template, type Row } from '../../../src/game/data/Template';
import {
  BIT_IS_BUY_KOUBEI,
  PLAYERDATA_INT_KOU_BEI_BASE_FLAG,
  PLAYERDATA_INT_KOU_BEI_COMPLETE_FLAG,
  PLAYERDATA_INT_KOU_BEI_COUNT,
  PLAYERDATA_INT_KOU_BEI_SUB_DOLLAR,
} from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { SEASON_PAID } from '../../../src/hanlder/results';
import { DAY, turnOf } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { sendGoods } from '../people/letters';
import { changeRound, type Period } from '../periods';

const { OPRATE_KOUBEI, OPRATE_KOUBEI_TEMP, OPRATE_KOUBEI_GET, OPRATE_KOUBEI_TIME, OPRATE_KOUBEI_RECHARGE, OPRATE_KOUBEI_LEVEL } = Operation_Fields;

/** One season follows the other. */
const SEASON = { every: 28, from: 0, days: 28 };
const slots = (first: number, count: number): number[] => Array.from({ length: count }, (_, place) => first + place);
/** What a player has in one: tasks, rewards of both rows, counters and dollars. */
const OWN: Period = {
  name: 'season',
  slots: [
    ...slots(PLAYERDATA_INT_KOU_BEI_COMPLETE_FLAG, 1),
    ...slots(PLAYERDATA_INT_KOU_BEI_BASE_FLAG, 8),
    ...slots(PLAYERDATA_INT_KOU_BEI_COUNT, 10),
    ...slots(PLAYERDATA_INT_KOU_BEI_SUB_DOLLAR, 2),
  ],
  numbers: ['KouBeiLevel', 'KoBeiExp'],
  bits: [BIT_IS_BUY_KOUBEI],
  settle: sendRest,
};
/** So long before its end it is surely this season, whatever the time zone. */
const MIDDLE = 14 * DAY;
/** Their rewards come in so many kinds. */
const KINDS = 3;
const kindOf = (round: number): number => round % KINDS;
/**
 * Twenty counters share ten slots, so each has half a slot and can't hold more than 65535. add
 * stops there instead of running over.
 */
const MOST = 0xffff;
/** Films of these classes and better are super hits. */
const SUPER_HIT = 4;

function add({ data }: Player, counter: number, times: number): void {
  data.SetKouBeiCount(counter, Math.min(MOST, data.GetKouBeiCount(counter) + times));
}

/** The tasks begin anew every evening. */
const TASKS: Period = { name: 'season tasks', numbers: ['KouBeiSubDollar', 'KouBeiCurJieQu'], lists: { KouBeiCompleteFlag: 32, KouBeiCount: 20 } };

/** One of them asks for more money, the further a player has come by then. */
const setBlock = ({ data }: Player): void => data.SetKouBeiCurJieQu(data.GetCurJieQu());

/** Sends what a player has reached in the season that ended then, and not taken. */
function sendRest(player: Player, end: number): void {
  const { data, world } = player;
  // The kind follows from the end that was handed in, not from the season that runs now, so a
  // player who comes back late still gets the goods of their own season.
  const kind = kindOf(turnOf(world, SEASON, end - MIDDLE).round);
  const reached = Template.data.tb_kb.filter(({ kb_level }) => data.GetKouBeiLevel() >= kb_level);
  // Goods already taken are left out, and the advanced ones also where the pass was not bought. A
  // level without goods of this kind adds nothing.
  const goods = reached.flatMap((row) => [
    ...(data.GetKouBeiBaseFlag(row.id - 1) ? [] : (seasonReward(row, kind, BASE) ?? [])),
    ...(data.GetKouBeiVipFlag(row.id - 1) || !data.GetPlayerBit(BIT_IS_BUY_KOUBEI) ? [] : (seasonReward(row, kind, ADVANCED_PASS) ?? [])),
  ]);
  for (const { id } of reached) {
    data.SetKouBeiBaseFlag(id - 1, true);
    data.SetKouBeiVipFlag(id - 1, data.GetPlayerBit(BIT_IS_BUY_KOUBEI));
  }
  sendGoods(player, '口碑赛季奖励', '这个口碑赛季结束啦！没来得及领取的奖励都在这里。', goods);
}

/** Gives a player the season that runs, unless they have it. */
function renew(player: Player): void {
  const { data, world } = player;
  const { round, begin, end } = turnOf(world, SEASON);
  // The stored end tells which season the player was in, so it has to be read before the new one
  // is written below.
  const goesOn = changeRound(player, OWN, data.GetKouBeiEndTime(), end);
  data.SetKouBeiStartTime(begin);
  data.SetKouBeiEndTime(end);
  data.SetKouBeiIssue(kindOf(round));
  if (goesOn) return;
  // Levels count from 1: at 0, spreadWord would look for a row before the first and fail.
  data.SetKouBeiLevel(1);
  setBlock(player);
}

/** Word gets around: experience of the season, and the levels that it brings. */
export function spreadWord({ data }: Player, experience: number): void {
  const { tb_kb } = Template.data;
  let level = data.GetKouBeiLevel();
  let left = data.GetKoBeiExp() + experience;
  // One gift can raise several levels. At level 1 with 900 points, 240 more make 1140; the first
  // row takes 1000, which leaves level 2 with 140. A level one past the last row means that all
  // are done, and what is left over is then dropped.
  for (; level <= tb_kb.length && left >= tb_kb[level - 1].experience; level++) left -= tb_kb[level - 1].experience;
  data.SetKouBeiLevel(level);
  data.SetKoBeiExp(level > tb_kb.length ? 0 : left);
}

/** The word-of-mouth season: tasks, levels and two rows of rewards. */
export const season: Rules = {
  koubei_reward: claim<{ id: number }, Row<'tb_kbrw'>>({
    row: ({ id }) => Template.getKbrwTempById(id),
    ready(player, row) {
      const task = seasonTask(player.data, row);
      // Once the last level is behind a player, tasks can't be claimed any more, since their
      // experience would lead nowhere.
      return player.data.GetKouBeiLevel() <= Template.data.tb_kb.length && !!task && task.done >= task.goal;
    },
    mark: {
      has: ({ data }, { id }) => data.GetKouBeiCompleteFlag(id - 1),
      set(player, { id, add_ex }) {
        player.data.SetKouBeiCompleteFlag(id - 1, true);
        spreadWord(player, add_ex);
        player.tell(SEASON_PAID, undefined);
      },
    },
    // A task brings no goods: its experience was already given when it was marked.
    reward: () => [],
  }),

  koubei_level_reward: claim<{ id: number; typ: number }, { row: Row<'tb_kb'>; typ: number }>({
    row({ id, typ }) {
      const row = Template.getKbTempById(id);
      return row && (typ === BASE || typ === ADVANCED_PASS) ? { row, typ } : undefined;
    },
    ready({ data, world }, { row, typ }) {
      // These two refusals are thrown to give their own reasons; a plain false below is answered
      // as a level not reached yet.
      if (data.GetKouBeiEndTime() <= world.seconds) throw new Refusal(OPRATE_KOUBEI, OPRATE_KOUBEI_TIME);
      if (typ === ADVANCED_PASS && !data.GetPlayerBit(BIT_IS_BUY_KOUBEI)) throw new Refusal(OPRATE_KOUBEI, OPRATE_KOUBEI_RECHARGE);
      return data.GetKouBeiLevel() >= row.kb_level;
    },
    mark: {
      has: ({ data }, { row: { id }, typ }) => (typ === BASE ? data.GetKouBeiBaseFlag(id - 1) : data.GetKouBeiVipFlag(id - 1)),
      set({ data }, { row: { id }, typ }) {
        if (typ === BASE) data.SetKouBeiBaseFlag(id - 1, true);
        else data.SetKouBeiVipFlag(id - 1, true);
      },
    },
    // The stored issue is the kind that renew worked out for this season, so goods taken here and
    // goods sent at its end come from the same list.
    reward: ({ data }, { row, typ }) => seasonReward(row, data.GetKouBeiIssue(), typ) ?? [],
    told: SEASON_PAID,
    refused: { type: OPRATE_KOUBEI, row: OPRATE_KOUBEI_TEMP, taken: OPRATE_KOUBEI_GET, ready: OPRATE_KOUBEI_LEVEL },
  }),
};

/**
 * Midnight needs its own turn for players who stay in the game while a season ends. In the evening
 * setBlock runs after the clearing, which also wipes the value that it sets.
 */
export const seasonHooks: Hooks = {
  enter: renew,
  turns: [
    { hour: 0, begin: renew },
    { hour: 21, clears: TASKS, begin: setBlock },
  ],
  counted(player, deed, times) {
    const counter = (seasonCounters as Partial<Record<typeof deed, number>>)[deed];
    if (counter !== undefined) add(player, counter, times);
  },
  // Class and stars count apart: a film of class 4 with five stars raises superHits and fiveStars,
  // but not fourStars.
  film(player, { id, type }) {
    if (type >= SUPER_HIT) add(player, seasonCounters.superHits, 1);
    const stars = Template.getJubenTempById(id)?.stars;
    if (stars === 4) add(player, seasonCounters.fourStars, 1);
    if (stars === 5) add(player, seasonCounters.fiveStars, 1);
  },
  // Dollars have a number of their own and so pass by the ceiling that add puts on counters.
  spent(player, thing, count) {
    if (thing === item.diamonds) add(player, seasonCounters.diamonds, count);
    if (thing === item.dollars) player.data.SetKouBeiSubDollar(player.data.GetKouBeiSubDollar() + count);
  },
};
