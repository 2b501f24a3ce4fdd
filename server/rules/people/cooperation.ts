import { cooperationDeeds } from '../../../content/tables/counters';
import { pairsOf } from '../../../src/game/data/pairs';
import { item } from '../../../src/game/data/item';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { valueIn } from '../../../src/game/data/pairs';
import type { TeamTask, TeamTaskInfo, TeamTaskInviteInfo } from '../../../src/game/data/people/socialRecords';
import { COOPERATIONS, intimacyRow, isStageOpen, stageNeed, STAGES, taskReward } from '../../../src/game/data/people/socialRules';
import { chancesLeft } from '../../../src/game/data/quest/chancesLeft';
import { opensSystem, progressOf, systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { MSG_TEAM_TASK_QUEY } from '../../../src/hanlder/messages';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { PARTNER_ASKED } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import { bondOf, closer, friendAt, friendsOf, invitationsOf, keepInvitations, setInvitations, type Teamwork } from './bonds';
import { DAY } from '../../calendar';
import { sendGoods } from './letters';
import { near, personFrom, personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { later } from '../days';
import { playerOf } from './friends';
import type { Hooks } from '../hooks';
import { give } from '../items';
import type { Deed } from '../quest/progress';
import { teamOf } from '../star/starRecords';

/* Two who do the tasks of a week together. Each has an own stage and takes own rewards; what they do counts for both. */

const { OPRATE_SOCIAL, OPRATE_SOCIAL_XIEZUO_HAS, OPRATE_SOCIAL_XIEZUO_MAX } = Operation_Fields;
const refusal = (reason: number): Refusal => new Refusal(OPRATE_SOCIAL, reason);

/** Tasks of a stage. */
const TASKS = 5;
/** Experience that each task gives: all of them fill the stage. */
const EXPERIENCE = 20;
const HOUR = 3600;
/** What somebody who is made up does alone, as a part of the highest target. */
const SHARE = 0.7;
/** Days in which they do it. */
const DAYS = 5;
/** Among so many neighbours a partner is found. */
const NEIGHBOURS = 10;
/** Seconds in which they answer an invitation. */
const ANSWERING = [10, 60] as const;
/** So many weeks are remembered. */
const MEMORY = 4;
/** Number that a client notes while it looks for somebody. */
const SEARCHING = 31;
const SUNDAY = 0;
/** Kinds of rewards: of a stage, of a task, of the score. */
const STAGE = 0;
const TASK = 1;
const SCORE = 2;

const BITS = 32;

/** Whether a player may begin to work with somebody. */
function canCooperate({ data, world }: Player): boolean {
  const system = Template.getOpenTempById(systems.SYS_OPEN_XIEZHU);
  const isOpen = world.options.developer || !system || opensSystem(system, progressOf(data));
  return isOpen && !data.GetTeamTaskGuid() && data.GetXieZuoCount() < COOPERATIONS && data.GetCanXieZuoTime() <= world.seconds;
}

/** Five tasks for each stage, out of those that the players among two can still finish. */
function drawTasks(world: World, pair: readonly string[]): number[][] {
  const players = pair.flatMap((guid) => world.find(guid) ?? []);
  const tasks = Template.data.tb_rw.filter(({ id, target }) => {
    const left = chancesLeft[cooperationDeeds[id]];
    return !left || players.reduce((sum, player) => sum + left(player.data, teamOf(player)), 0) >= target[STAGES - 1];
  });
  return Array.from({ length: STAGES }, () => MathU.randomRangeArr(0, tasks.length, TASKS).map((place) => tasks[place].id));
}

/** Puts a player at the beginning of the first stage, or of none. */
function beginAt({ data }: Player, stage: number): void {
  data.SetXieZuoRenWu(0, stage);
  data.SetXieZuoRenWu(1, 0);
  data.SetXieZuoJiFen(0);
  for (let bit = 0; bit < BITS; bit++) for (const row of ['JD', 'RW', 'QM'] as const) data[`SetTeamTask${row}Bit`](bit, false);
}

/** Two people work together from now on. */
function pair(player: Player, guid: string): void {
  const { world, id } = player;
  const other = playerOf(world, personOf(world, guid)!);
  for (const [one, partner] of [
    [player, guid],
    [other, id],
  ] as const) {
    if (!one) continue;
    beginAt(one, 1);
    one.data.SetTeamTaskGuid(partner);
    one.data.SetXieZuoCount(one.data.GetXieZuoCount() + 1);
    setInvitations(one, []);
    // Whoever else they have invited needn't answer any more.
    for (const friend of friendsOf(one)) {
      const invited = world.find(friend);
      if (invited) keepInvitations(invited, (from) => from !== one.id);
    }
  }
  bondOf(world, id, guid).work = { since: world.seconds, tasks: drawTasks(world, [id, guid]), done: {} };
}

/** What a player does at the moment, and with whom. */
function workOf({ world, id, data }: Player): Teamwork | undefined {
  const partner = data.GetTeamTaskGuid();
  return partner ? bondOf(world, id, partner).work : undefined;
}

/** How far a task is. Whoever is made up does their share day by day. */
function progressIn(player: Player, { since, done }: Teamwork, task: number, until = player.world.seconds): number {
  const made = personOf(player.world, player.data.GetTeamTaskGuid())?.made;
  const time = Math.min(1, Math.max(0, until - since) / (DAYS * DAY));
  const share = made ? Math.floor(SHARE * Template.getRwTempById(task)!.target[STAGES - 1] * time) : 0;
  return share + (done[cooperationDeeds[task]] ?? 0);
}

/** The rewards of a kind that a player has earned and not taken. */
const waiting = {
  /** Tasks of the present stage. */
  tasks(player: Player, work: Teamwork, until?: number): number[] {
    const { data } = player;
    const stage = data.GetXieZuoRenWu(0);
    return (work.tasks[stage - 1] ?? []).filter(
      (task) => !data.GetTeamTaskRWBit(task - 1) && progressIn(player, work, task, until) >= Template.getRwTempById(task)!.target[stage - 1],
    );
  },
  /** Stages that are full. */
  stages: ({ data }: Player): number[] =>
    Array.from({ length: STAGES }, (_, place) => place + 2).filter((id) => {
      const stage = data.GetXieZuoRenWu(0);
      return !data.GetTeamTaskJDBit(id - 1) && (stage > id - 1 || (stage === id - 1 && data.GetXieZuoRenWu(1) >= stageNeed(stage)));
    }),
  score: ({ data }: Player): boolean => !data.GetTeamTaskQMBit(0) && data.GetXieZuoJiFen() >= Template.getConfigTempById(1).xz_target,
};

const goods = {
  task: ({ data }: Player, id: number): number[] => {
    const row = Template.getRwTempById(id)!;
    const stage = data.GetXieZuoRenWu(0);
    return [...taskReward(row, stage), item.cooperation, row.add_jf[stage - 1]];
  },
  stage: (id: number): number[] => {
    const { xz_award, qmd_award } = Template.getXzrwTempById(id)!;
    return [...xz_award, item.intimacy, qmd_award];
  },
  score: ({ world, id, data }: Player): readonly number[] => intimacyRow(bondOf(world, id, data.GetTeamTaskGuid()).intimacy).xz_award,
};

/** Marks a task as taken and takes the player further in the stage. It turns when the client next asks: until then it shall see the last mark. */
function takeTask(player: Player, id: number): number[] {
  const { data } = player;
  const stage = data.GetXieZuoRenWu(0);
  const won = goods.task(player, id);
  data.SetTeamTaskRWBit(id - 1, true);
  data.SetXieZuoRenWu(1, Math.min(stageNeed(stage), data.GetXieZuoRenWu(1) + EXPERIENCE * stage));
  return won;
}

/** A full stage makes room for the next one, once that has opened. */
function goOn({ data }: Player, seconds: number): boolean {
  const stage = data.GetXieZuoRenWu(0);
  if (stage === STAGES || data.GetXieZuoRenWu(1) < stageNeed(stage) || !isStageOpen(stage + 1, 1000 * seconds)) return false;
  data.SetXieZuoRenWu(0, stage + 1);
  data.SetXieZuoRenWu(1, 0);
  for (let bit = 0; bit < BITS; bit++) data.SetTeamTaskRWBit(bit, false);
  return true;
}

/** Sends what a player has reached until a moment and not taken, also in stages that they haven't seen. Points end with the cooperation, and closeness needs no letter. */
function settle(player: Player, work: Teamwork, until = player.world.seconds): void {
  const { data } = player;
  const won: number[] = [];
  // At the end of the week the next one has begun.
  const last = until - 1;
  do for (const id of waiting.tasks(player, work, until)) won.push(...takeTask(player, id));
  while (goOn(player, last));
  data.SetXieZuoJiFen(data.GetXieZuoJiFen() + valueIn(EnumToString.arrangeArr(won), item.cooperation));
  for (const id of waiting.stages(player)) won.push(...goods.stage(id));
  if (waiting.score(player)) won.push(...goods.score(player));
  const all = EnumToString.arrangeArr(won);
  const closeness = valueIn(all, item.intimacy);
  if (closeness) closer(player.world, player.id, data.GetTeamTaskGuid(), closeness);
  const things = pairsOf(all)
    .filter(([id, count]) => id !== item.cooperation && id !== item.intimacy && count)
    .flat();
  sendGoods(player, '协作奖励', '这次好友协作告一段落啦！还没来得及领取的奖励，都装进信封里了。', things);
}

/** Ends what a player does with somebody. */
function leave(player: Player, work: Teamwork | undefined): void {
  if (work) settle(player, work);
  beginAt(player, 0);
  player.data.SetTeamTaskGuid('');
}

/** A player of the game who looks for somebody too, or one of the neighbours. */
function findPartner(player: Player): string {
  const { world, id, data } = player;
  const others = [...world.sessions]
    .flatMap((session) => session.player ?? [])
    .filter((other) => other.id !== id && other.clientdata.GetUInt32(SEARCHING) && canCooperate(other));
  const neighbours = near(world, data.GetCurJieQu(), NEIGHBOURS);
  return others[0]?.id ?? MathU.oneOf(neighbours).guid;
}

function invitationOf(world: World, from: Player, to: string): TeamTaskInviteInfo {
  const { guid, head, level, name, vip, block } = personFrom(from);
  return { guid, head, level, name, vip, jqLevel: block, qmValue: bondOf(world, guid, to).intimacy };
}

/** Tells a player how far the two are. */
function tellProgress(player: Player, { guid, name, head, sex, area, block, level }: Person, work: Teamwork): void {
  const { world, id, data } = player;
  const tasks = (place: number): TeamTask[] => work.tasks[place].map((task) => ({ id: task, count: progressIn(player, work, task) }));
  const info: TeamTaskInfo = {
    jieduan: data.GetXieZuoRenWu(0) - 1,
    qmValue: bondOf(world, id, guid).intimacy,
    target_info: { guid, name, head, sex, area, jqLevel: block, level },
    my_info: { name: data.GetName(), head: data.GetHead() },
    task_1: tasks(0),
    task_2: tasks(1),
    task_3: tasks(2),
    task_4: tasks(3),
  };
  player.answer(MSG_TEAM_TASK_QUEY, { data: JSON.stringify(info) });
}

export const cooperation: Rules = {
  team_task_matching(player) {
    if (!canCooperate(player)) throw new Refusal();
    pair(player, findPartner(player));
  },

  team_task_invite(player, { guid }) {
    const { world, id } = player;
    const person = personOf(world, guid);
    if (!person || friendAt(player, guid) < 0 || !canCooperate(player)) throw new Refusal();
    const other = playerOf(world, person);
    if (!other) later(world, MathU.randomRange(...ANSWERING), 'joinWork', { player: id, friend: guid });
    else if (other.data.GetTeamTaskGuid()) throw refusal(OPRATE_SOCIAL_XIEZUO_HAS);
    else if (other.data.GetXieZuoCount() >= COOPERATIONS) throw refusal(OPRATE_SOCIAL_XIEZUO_MAX);
    else setInvitations(other, [...invitationsOf(other).filter((invitation) => invitation.guid !== id), invitationOf(world, player, guid)]);
    player.tell(PARTNER_ASKED, guid);
  },

  team_task_receive(player, { guid }) {
    const other = player.world.find(guid);
    if (!other || !invitationsOf(player).some((invitation) => invitation.guid === guid)) throw new Refusal();
    if (!canCooperate(player) || !canCooperate(other)) throw refusal(OPRATE_SOCIAL_XIEZUO_HAS);
    pair(player, guid);
  },

  /** A full stage makes room for the next one. */
  team_task_quey(player) {
    const partner = personOf(player.world, player.data.GetTeamTaskGuid());
    const work = workOf(player);
    if (!partner || !work) throw new Refusal();
    goOn(player, player.world.seconds);
    tellProgress(player, partner, work);
  },

  team_task_award(player, { type, id }) {
    const { data } = player;
    const work = workOf(player);
    if (!work) throw new Refusal();
    if (type === TASK && waiting.tasks(player, work).includes(id)) give(player, takeTask(player, id));
    else if (type === STAGE && waiting.stages(player).includes(id)) {
      data.SetTeamTaskJDBit(id - 1, true);
      give(player, goods.stage(id));
    } else if (type === SCORE && waiting.score(player)) {
      data.SetTeamTaskQMBit(0, true);
      give(player, goods.score(player));
    } else throw new Refusal();
  },

  team_task_out(player, { guid }) {
    const { world, id, data } = player;
    if (!guid || data.GetTeamTaskGuid() !== guid) throw new Refusal();
    const work = workOf(player);
    const other = world.find(guid);
    if (other?.data.GetTeamTaskGuid() === id) leave(other, work);
    leave(player, work);
    delete bondOf(world, id, guid).work;
    data.SetCanXieZuoTime(world.seconds + HOUR);
  },
};

export const cooperationHooks: Hooks = {
  ahead: { CanXieZuoTime: HOUR },
  enter(player) {
    const { world } = player;
    const work = workOf(player);
    // Together since a clock that was ahead.
    if (work) work.since = Math.min(work.since, world.seconds);
    keepInvitations(player, (from) => {
      const other = world.find(from);
      return !!other && friendAt(player, from) >= 0 && canCooperate(other);
    });
  },
  counted(player, deed: Deed, times) {
    const work = workOf(player);
    if (!work || !Object.values<string>(cooperationDeeds).includes(deed)) return;
    work.done[deed] = (work.done[deed] ?? 0) + times;
    const partner = player.world.find(player.data.GetTeamTaskGuid());
    if (partner?.session) tellProgress(partner, personFrom(player), work);
  },
  deeds: {
    /** A made-up friend has thought about an invitation. */
    joinWork(world, { player: id, friend }: { player: string; friend: string }) {
      const player = world.find(id);
      if (player && friendAt(player, friend) >= 0 && canCooperate(player)) pair(player, friend);
    },
  },
  turns: [
    {
      hour: 21,
      weekday: SUNDAY,
      /** The week ends for both with the first of the two who is there: the other may stay away for longer, and finds what they had reached in a letter. */
      settle(player, at) {
        const { world, id, data } = player;
        const work = workOf(player);
        if (!work || work.since >= at) return;
        const partner = data.GetTeamTaskGuid();
        const bond = bondOf(world, id, partner);
        const ended = bond.ended ?? [];
        // What somebody made up does by the end of a week is paid once.
        const left = ended.includes(at) ? { ...work, since: at } : work;
        for (const one of [player, world.find(partner)]) {
          if (!one) continue;
          settle(one, left, at);
          beginAt(one, 1);
        }
        bond.ended = [...ended, at].slice(-MEMORY);
        bond.work = { since: at, tasks: drawTasks(world, [id, partner]), done: {} };
      },
      clears: { name: 'cooperation', numbers: ['XieZuoCount'] },
    },
  ],
};
