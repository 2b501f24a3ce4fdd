import type { TodayTargetInfo } from '../../../src/game/data/career/careerRecords';
import { TARGETS } from '../../../src/game/data/career/careerRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { lot } from '../../../src/utils/lot';
import { gameDay } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needTrust } from '../ads';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { rivalGroup, madeRivals, usualTicket } from './rivals';

/* Five rivals a day, one after the other: whoever takes more than their film has beaten them. */

/** City block from which on there are any. */
const FIRST_BLOCK = 3;
/** So many good films each of them lies ahead. */
const AHEAD = [1, 1.5, 2.5, 4, 6];
const GOOD = 1;
/** What is left of the way when a target is lowered. */
const LOWERED = 0.7;
/** States of a target: it waits for an answer. */
const OFFERED = 0;
/** It was accepted. */
const ACCEPTED = 1;
/** It was reached. */
const WON = 2;

const targetOf = ({ data }: Player): TodayTargetInfo | undefined => readRecord<TodayTargetInfo>(data.GetTargetInfo());
const write = ({ data }: Player, target: TodayTargetInfo): void => void data.SetTargetInfo(JSON.stringify(target));

/** How far the present target lies above what the day has brought: counted in films of the rival's group, or of the player's block once they have left it behind. */
const stepOf = (player: Player): number =>
  Math.floor(AHEAD[player.data.GetTodayTargetId()] * usualTicket(Math.max(player.data.GetCurJieQu(), rivalGroup(player)), GOOD));

/** Lets the next rival come, if there is one. */
function nextTarget(player: Player, takings = player.data.GetTodayTicket()): void {
  const { data, world, id } = player;
  const n = data.GetTodayTargetId();
  if (data.GetCurJieQu() < FIRST_BLOCK || n >= TARGETS) return void data.SetTargetInfo('');
  const day = gameDay(world);
  // Today's films may still be in the making.
  const films = madeRivals(world, rivalGroup(player), day - 1).flatMap(({ person, films }) => films.map(({ id: script }) => ({ person, script })));
  const { person, script } = films[Math.floor(lot('target', id, day, n) * films.length)];
  write(player, { guid: person.guid, name: person.name, head: person.head, juben_id: script, ticket: takings + stepOf(player), state: OFFERED });
}

/** What the present target brings. */
const rewardOf = ({ data }: Player): readonly number[] =>
  Template.getTargetTempById(data.GetCurJieQu())![`reward_${data.GetTodayTargetId() + 1}` as 'reward_1'];

/** Counts a beaten rival. Returns what that brings. */
function takeTarget(player: Player): readonly number[] {
  const reward = rewardOf(player);
  player.data.SetTodayTargetId(player.data.GetTodayTargetId() + 1);
  return reward;
}

/** What a beaten rival brings whose reward nobody has fetched until the evening. */
export const targetLeft = (player: Player): readonly number[] => (targetOf(player)?.state === WON ? takeTarget(player) : []);

/** A new day has five new rivals. */
export function beginTargets(player: Player): void {
  player.data.SetTodayTargetId(0);
  player.data.SetSubDifficulty(0);
  nextTarget(player, 0);
}

function needState(player: Player, state: number): TodayTargetInfo {
  const target = targetOf(player);
  if (target?.state !== state) throw new Refusal();
  return target;
}

export const targets: Rules = {
  /** Accepts the rival. Who has taken so much already gets a harder one. */
  'today_target 0'(player) {
    const target = needState(player, OFFERED);
    const takings = player.data.GetTodayTicket();
    write(player, { ...target, ticket: takings < target.ticket ? target.ticket : takings + stepOf(player), state: ACCEPTED });
  },

  /** Takes the reward for a beaten one. */
  'today_target 1'(player) {
    needState(player, WON);
    const reward = takeTarget(player);
    nextTarget(player);
    give(player, reward);
  },

  /** Makes it easier, a few times a day. */
  'today_target 2'(player, { is_ad }) {
    const target = needState(player, ACCEPTED);
    const { data } = player;
    if (data.GetSubDifficulty() >= vipRow(data.GetVip()).challenge_times) throw new Refusal();
    if (is_ad) needTrust(player);
    else pay(player, Template.getConfigTempById(1).challenge_cost);
    data.SetSubDifficulty(data.GetSubDifficulty() + 1);
    const takings = data.GetTodayTicket();
    write(player, { ...target, ticket: Math.ceil(takings + LOWERED * (target.ticket - takings)) });
  },
};

export const targetHooks: Hooks = {
  enter(player) {
    if (!targetOf(player)) nextTarget(player);
  },
  counted(player, deed) {
    if (deed === 'block' && !targetOf(player)) nextTarget(player);
  },
  film(player) {
    const target = targetOf(player);
    if (target?.state === ACCEPTED && player.data.GetTodayTicket() > target.ticket) write(player, { ...target, state: WON });
  },
};
