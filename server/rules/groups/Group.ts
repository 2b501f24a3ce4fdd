import { EnumToString } from '../../../src/game/data/EnumToString';
import type { GroupFightData, GroupFightLogEntry } from '../../../src/game/data/groupBattle/groupBattleRecords';
import { levelOf } from '../../../src/game/data/groups/groupRules';
import { readRecord } from '../../../src/game/data/readRecord';
import type { BuZhenList } from '../../../src/game/data/groups/groupRecords';
import { JITUAN_LOG_TYPE_SJ } from '../../../src/game/object/slots/jituanchat';
import {
  JITUAN_CEO,
  JITUAN_INT_OFFSET,
  JITUAN_STR_OFFSET,
  JITUANMAIN_INT_MEMBER_GU_FEN,
  JITUANMAIN_INT_UINT2,
  JITUANMAIN_STR_MEMBER_DONOR_INFO,
  JITUANMAIN_STR_MEMBER_NAME,
  MAX_JITUAN_MEMBER_NUM,
} from '../../../src/game/object/slots/jituanmain';
import { DAY } from '../../calendar';
import { lineWith, say, THE_GAME } from '../../notices';
import { personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';

/** Bits of a member's place that have names, but no setters of their own. */
export const ONLINE = 0;
export const TASK_DONE = 1;

/** Tasks that a group offers at a time. */
export const TASKS = 12;

/** Seconds until the first made-up director hears of a new group. */
const FIRST_VISIT = 600;

/** What only the server remembers of a group. */
export interface GroupNotes {
  /** Guids of those who would like to join, the oldest first. */
  applicants: string[];
  /** The day of the game for which it has its tasks; -1 for none yet. */
  day: number;
  /** Until when its made-up members have worked, and brought out films, in seconds. */
  worked: number;
  counted: number;
  /** Made-up directors who have asked to join, and when the next one does. */
  visitors: number;
  nextVisit: number;
  /** Pages of contracts that made-up members are going to give to players. */
  gifts?: { guid: string; at: number }[];
  /** How far its tasks had come when the last days of the game ended. */
  days?: Reached[];
  /** The same of the last one, in saves of earlier versions. */
  reached?: Reached;
}

/** How far the tasks of a group had come when a day of the game ended. */
export interface Reached {
  day: number;
  level: number;
  points: number;
}

/** The battles that its members can look at again. */
export interface PastBattles {
  fight?: GroupFightData;
  /** The oldest first. */
  log: GroupFightLogEntry[];
}

const all = Array.from({ length: MAX_JITUAN_MEMBER_NUM }, (_, place) => place);

/** One group, whoever of it is in the game. */
export class Group {
  constructor(
    readonly world: World,
    readonly id: string,
  ) {}

  get data() {
    return this.world.object('jituanmain', this.id);
  }

  get chat() {
    return this.world.object('jituanchat', this.id);
  }

  get notes(): GroupNotes {
    const { seconds } = this.world;
    return this.world.note<GroupNotes>(`group ${this.id}`, {
      applicants: [],
      day: -1,
      worked: seconds,
      counted: seconds - DAY,
      visitors: 0,
      nextVisit: seconds + FIRST_VISIT,
    });
  }

  get past(): PastBattles {
    return this.world.note<PastBattles>(`group battles ${this.id}`, { log: [] });
  }

  /** Leaves next to nothing of a group that nobody is in any more. */
  end(): void {
    const { data, chat, notes, past } = this;
    data.empty();
    chat.empty();
    notes.applicants = [];
    delete notes.gifts;
    past.fight = undefined;
    past.log = [];
  }

  // ---- Places -------------------------------------------------------------------------------------------------------------

  /** Places that are taken. */
  get places(): number[] {
    const { data } = this;
    return all.filter((place) => data.GetMemberGuid(place));
  }

  /** Where somebody is; -1 for nobody's place. */
  placeOf(guid: string): number {
    const { data } = this;
    return guid ? all.findIndex((place) => data.GetMemberGuid(place) === guid) : -1;
  }

  memberAt(place: number): Person | undefined {
    const guid = place < MAX_JITUAN_MEMBER_NUM && this.data.GetMemberGuid(place);
    return guid ? personOf(this.world, guid) : undefined;
  }

  /** The members who are players. */
  get players(): Player[] {
    const { data, world } = this;
    return this.places.flatMap((place) => world.find(data.GetMemberGuid(place)) ?? []);
  }

  get chairman(): Person | undefined {
    return personOf(this.world, this.data.GetChairmanGuid());
  }

  get hasRoom(): boolean {
    return this.data.GetTotalMember() < levelOf(this.data.GetLevel())!.people_quantity;
  }

  /** Who holds a post; -1 for nobody. */
  holderOf(post: number): number {
    return this.places.find((place) => this.data.GetMemberZhiWei(place) === post) ?? -1;
  }

  appoint(place: number, post: number): void {
    this.data.SetMemberZhiWei(place, post);
    if (post === JITUAN_CEO) this.data.SetChairmanGuid(this.data.GetMemberGuid(place));
  }

  /** Gives somebody the first free place. */
  seat(person: Person): number {
    const { data, world } = this;
    const place = all.find((other) => !data.GetMemberGuid(other))!;
    data.SetMemberGuid(place, person.guid);
    data.SetMemberJoinTime(place, world.seconds);
    data.SetMemberOfflineTm(place, world.seconds);
    data.SetTotalMember(this.places.length);
    this.show(place, person);
    return place;
  }

  /** Writes what members see of one of them. */
  show(place: number, { name, head, sex, vip, level }: Person): void {
    const { data } = this;
    data.SetMemberName(place, name);
    data.SetMemberHead(place, head);
    data.SetMemberSex(place, sex);
    data.SetMemberVip(place, vip);
    data.SetMemberLevel(place, level);
  }

  /** Frees a place, so that the next one inherits nothing. The others keep theirs. */
  clear(place: number): void {
    const { data } = this;
    this.dropTask(place);
    const numbers = JITUANMAIN_INT_MEMBER_GU_FEN + JITUAN_INT_OFFSET * place;
    const texts = JITUANMAIN_STR_MEMBER_NAME + JITUAN_STR_OFFSET * place;
    for (let slot = 0; slot <= JITUANMAIN_INT_UINT2 - JITUANMAIN_INT_MEMBER_GU_FEN; slot++) data.SetUInt32(numbers + slot, 0);
    for (let slot = 0; slot <= JITUANMAIN_STR_MEMBER_DONOR_INFO - JITUANMAIN_STR_MEMBER_NAME; slot++) data.SetStr(texts + slot, '');
    const lineUp = readRecord<BuZhenList>(data.GetJiTuanBuZhen());
    if (lineUp?.includes(place)) data.SetJiTuanBuZhen(JSON.stringify(lineUp.filter((other) => other !== place)));
    data.SetTotalMember(this.places.length);
  }

  /** Takes the task in hand from a member: its copy is free again, unless it was done. */
  dropTask(place: number, done = false): void {
    const { data } = this;
    const task = data.GetMemberTaskId(place);
    if (!task) return;
    const row = Array.from({ length: TASKS }, (_, row) => row).find((row) => data.GetTaskId(row) === task);
    if (row !== undefined && !done) data.SetTaskCur(row, Math.max(0, data.GetTaskCur(row) - 1));
    data.SetMemberTaskId(place, 0);
    data.SetMemberTaskJinDu(place, 0);
    data.SetBit0(place, TASK_DONE, false);
    this.markTasks();
  }

  /** Pages of tasks hear only the first row of the list: it speaks for the copies too. */
  markTasks(): void {
    this.data.mark(() => this.data.SetTaskId(0, this.data.GetTaskId(0)));
  }

  // ---- What it earns and says ---------------------------------------------------------------------------------------------

  /** Adds experience: of the common kind only as much as a day allows. */
  earn(experience: number, isSuper = false): void {
    const { data } = this;
    const before = data.GetLevel();
    const limit = levelOf(before)!.limit_exp - data.GetDayExp();
    const earned = isSuper ? experience : Math.max(0, Math.min(experience, limit));
    if (!isSuper) data.SetDayExp(data.GetDayExp() + earned);
    let left = data.GetExp() + earned;
    let level = before;
    for (; levelOf(level + 1) && left >= levelOf(level)!.exp; level++) left -= levelOf(level)!.exp;
    data.SetExp(left);
    if (level === before) return;
    data.SetLevel(level);
    this.tell(JITUAN_LOG_TYPE_SJ, `集团升到了${level}级，大家真棒！`);
  }

  /** A line in the group's chat that the game says: JITUAN_LOG_TYPE_… and a text with {0}, {1} … for names as they are stored. */
  tell(type: number, text: string, ...names: string[]): void {
    say(this.chat, 'JiTuanChat', {
      ...THE_GAME,
      type,
      text: lineWith(text, names.map(EnumToString.getAllName)),
      time: this.world.seconds,
    });
  }
}
