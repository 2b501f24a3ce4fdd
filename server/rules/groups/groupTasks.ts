import { chestMark, chestMarks, isRichChest, taskChests, taskGoal } from '../../../src/game/data/groups/groupRules';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import {
  JITUAN_TASK_TYPE_DAMAI,
  JITUAN_TASK_TYPE_GOUMAI,
  JITUAN_TASK_TYPE_JUANXIAN,
  JITUAN_TASK_TYPE_PIAOFANG,
  JITUAN_TASK_TYPE_TIAOTIAN,
} from '../../../src/game/object/slots/jituanmain';
import { TICKET_TYPE_DAMAI } from '../../../src/game/object/slots/scenario';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { GROUP_BOX_OPENED, GROUP_TASK_DROPPED, GROUP_TASK_PAID, GROUP_TASK_TAKEN } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { MathU } from '../../../src/utils/MathU';
import { gameDay } from '../../calendar';
import { TASK_DONE, TASKS, type Group, type Reached } from './Group';
import { membership } from './membership';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { needGroup } from './groupNeeds';
import type { Hooks } from '../hooks';
import { give } from '../items';

type Task = Row<'tb_group_task'>;

/** Members who can take the same task. */
const COPIES = 3;
/** Points that fill the bar. */
const FULL = 100;
/** In a rich chest there is one of these on top. None of them equals something that lies in a chest. */
const EXTRAS: readonly (readonly number[])[] = [
  [item.diamonds, 15],
  [item.luckyCoin, 1],
  [item.promotion, 3],
  [item.gigRefresh, 1],
];

const rows = Array.from({ length: TASKS }, (_, row) => row);
const taskOf = ({ data }: Group, place: number): Task | null => Template.getGroup_taskTempById(data.GetMemberTaskId(place));

/** So many different things of a list, by chance. */
const some = <Thing>(things: readonly Thing[], count: number): Thing[] => MathU.randomRangeArr(0, things.length, count).map((place) => things[place]);

/** Adds to the common points of a group, which open its chests. */
export function addPoints({ data }: Group, points: number): void {
  data.SetTaskJinDu(Math.min(FULL, data.GetTaskJinDu() + points));
}

/** Tasks for a day: half of them as difficult as the group can do, and one of each kind that needs no film. */
function drawTasks(level: number, without: readonly number[]): Task[] {
  const fitting = Template.data.tb_group_task.filter(({ id, star }) => star <= level && !without.includes(id));
  const isFilm = ({ typ }: Task): boolean => typ === JITUAN_TASK_TYPE_DAMAI || typ === JITUAN_TASK_TYPE_PIAOFANG;
  const isHard = ({ star }: Task): boolean => star === level;
  const others = [JITUAN_TASK_TYPE_JUANXIAN, JITUAN_TASK_TYPE_GOUMAI, JITUAN_TASK_TYPE_TIAOTIAN].flatMap((kind) =>
    some(
      fitting.filter((task) => task.typ === kind && isHard(task)),
      1,
    ),
  );
  const hard = some(
    fitting.filter((task) => isFilm(task) && isHard(task)),
    TASKS / 2 - others.length,
  );
  const easy = some(
    fitting.filter((task) => isFilm(task) && !hard.includes(task) && (level === 1 || !isHard(task))),
    TASKS / 2,
  );
  return some([...others, ...hard, ...easy], TASKS);
}

/** Puts up new tasks. Those that players have in hand keep their places, or nobody could finish them. */
export function dealTasks(group: Group): void {
  const { data } = group;
  const held = group.players.map(({ id }) => data.GetMemberTaskId(group.placeOf(id))).filter(Boolean);
  const tasks = drawTasks(data.GetTaskOpenLv(), held);
  for (const row of rows) {
    const takers = held.filter((task) => task === data.GetTaskId(row)).length;
    if (!takers) data.SetTaskId(row, tasks.pop()?.id ?? 0);
    data.SetTaskCur(row, takers);
    data.SetTaskIdMax(row, COPIES);
  }
  group.markTasks();
}

/** A member has done something so often that their task may ask for. */
export function workOnTask(player: Player, isMeant: (task: Task) => boolean, times = 1): void {
  const own = membership(player);
  const task = own && taskOf(own.group, own.place);
  if (!task || !isMeant(task)) return;
  const {
    group: { data },
    place,
  } = own;
  const progress = Math.min(taskGoal(task), data.GetMemberTaskJinDu(place) + times);
  data.SetMemberTaskJinDu(place, progress);
  if (progress === taskGoal(task)) data.SetBit0(place, TASK_DONE, true);
}

type Chest = Row<'tb_task_award'>;

/** What a chest holds on a day: the same whether it is opened or sent. */
const chestAward = (player: Player, chest: Chest, day: number): number[] => [
  ...chest.award,
  ...(isRichChest(chest) ? EXTRAS[Math.floor(lot('chest', player.id, chest.id, day) * EXTRAS.length)] : []),
];

/** Empties the chests that a day has opened, but for those that a player has emptied. Returns what lay in them. */
export function chestsLeft(player: Player, { day, level, points }: Reached): number[] {
  const left = taskChests(level).filter((chest) => chest.factor <= points && !player.data.GetPlayerBit(chestMark(chest)));
  for (const chest of left) player.data.SetPlayerBit(chestMark(chest), true);
  return left.flatMap((chest) => chestAward(player, chest, day));
}

/** Takes the task that a member has done, which works for the common points. Returns what it brings. */
function takeTask(player: Player, group: Group, place: number): readonly number[] {
  const task = group.data.IsMemberTask(place) ? taskOf(group, place) : null;
  if (!task) return [];
  group.dropTask(place, true);
  addPoints(group, task.award_mark);
  player.data.SetJiTuanTaskCount(player.data.GetJiTuanTaskCount() + 1);
  return task.award_amount;
}

/** What a member has earned by today's tasks and not taken, who leaves the group. */
export function workLeft(player: Player, group: Group): number[] {
  const { data, notes } = group;
  const award = takeTask(player, group, group.placeOf(player.id));
  return [...award, ...chestsLeft(player, { day: notes.day, level: data.GetTaskOpenLv(), points: data.GetTaskJinDu() })];
}

export const groupTasks: Rules = {
  jituan_get_task(player, { index }) {
    const { OPRATE_JITUAN_GET_TASK: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_GET_TASK_NOT_JITUAN);
    const { data } = group;
    if (player.data.GetJiTuanTaskCount() >= vipRow(player.data.GetVip()).task_amount) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_MAX_COUNT);
    if (data.GetMemberTaskId(place)) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_ID);
    if (index >= TASKS || !data.GetTaskId(index)) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_NOT_ID);
    if (data.GetTaskCur(index) >= data.GetTaskIdMax(index)) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_NOT_COUNT);
    data.SetTaskCur(index, data.GetTaskCur(index) + 1);
    data.SetMemberTaskId(place, data.GetTaskId(index));
    data.SetMemberTaskJinDu(place, 0);
    data.SetBit0(place, TASK_DONE, false);
    group.markTasks();
    player.tell(GROUP_TASK_TAKEN);
  },

  jituan_waive_task(player) {
    const { OPRATE_JITUAN_WAIVE_TASK: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_WAIVE_TASK_NOT_JITUAN);
    if (!group.data.GetMemberTaskId(place)) throw new Refusal(type, code.OPRATE_JITUAN_WAIVE_TASK_NOT_ID);
    if (group.data.IsMemberTask(place)) throw new Refusal(type, code.OPRATE_JITUAN_WAIVE_TASK_COMPLETE);
    group.dropTask(place);
    player.tell(GROUP_TASK_DROPPED);
  },

  jituan_get_task_reward(player) {
    const { OPRATE_JITUAN_GET_TASK_REWARD: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_GET_TASK_REWARD_NOT_JITUAN);
    if (!group.data.GetMemberTaskId(place)) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_REWARD_NOT_ID);
    if (!group.data.IsMemberTask(place)) throw new Refusal(type, code.OPRATE_JITUAN_GET_TASK_REWARD_NOT_COMPLETE);
    player.tell(GROUP_TASK_PAID, give(player, takeTask(player, group, place)));
  },

  jituan_total_task_reward: claim({
    row({ id }: { id: number }, player) {
      const own = membership(player);
      return own && taskChests(own.group.data.GetTaskOpenLv()).find((chest) => chest.id === id);
    },
    ready: (player, { factor }) => membership(player)!.group.data.GetTaskJinDu() >= factor,
    mark: ['PlayerBit', chestMark],
    reward: (player, chest) => chestAward(player, chest, gameDay(player.world)),
    told: (player, award, { id }) => player.tell(GROUP_BOX_OPENED, { id, award }),
    refused: { type: code.OPRATE_JITUAN_TOTAL_TASK, taken: code.OPRATE_JITUAN_TOTAL_TASK_GET, ready: code.OPRATE_JITUAN_TOTAL_TASK_JIN_DU },
  }),
};

export const groupTaskHooks: Hooks = {
  turns: [{ hour: 21, clears: { name: 'groups', numbers: ['JiTuanTaskCount', 'JiTuanGxCount'], bits: chestMarks } }],
  film(player, { genre, type, ticket }) {
    workOnTask(player, ({ typ, limit, invest_amount }) => {
      if (limit !== genre) return false;
      return typ === JITUAN_TASK_TYPE_DAMAI ? type >= TICKET_TYPE_DAMAI : typ === JITUAN_TASK_TYPE_PIAOFANG && ticket >= invest_amount;
    });
  },
  counted(player, deed, times) {
    if (deed === 'training') workOnTask(player, ({ typ }) => typ === JITUAN_TASK_TYPE_TIAOTIAN, times);
  },
};
