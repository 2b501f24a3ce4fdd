import { GROUP_NAMES, GROUP_NOTICES } from '../../../content/groups';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { levelOfPost } from '../../../src/game/data/groups/groupRules';
import { JITUAN_LOG_TYPE_JR } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_CEO, JITUAN_MEMBER, JITUAN_PS_MANAGER, JITUAN_TX_MANAGER } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { lot } from '../../../src/utils/lot';
import { packRequest, showPurchases, unpackRequest } from './allowance';
import { Group, ONLINE } from './Group';
import { personOf, town, type Person } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';

/* The groups of directors: which there are, who is in which, and those that the town has founded itself. */

/** Numbers of groups begin behind this one. */
const FIRST_NUMBER = 1000;
/** So many made-up directors in a row make a group, but for every fourth, who stays free. */
const FAMILY = 12;
const FREE = 4;
/** All of them have come so far when they found it. */
const FOUNDERS = 4;
const EMBLEMS = 8;
/** What its members have earned for each level that it begins with. */
const SHARES = 600;
/** So many blocks below its chairman a group takes people. */
const BELOW = 10;

interface Registry {
  /** Number of the last group. */
  last: number;
  /** Groups that the town has founded. */
  town: number;
  ids: string[];
}

const registry = (world: World): Registry => world.note<Registry>('groups', { last: FIRST_NUMBER, town: 0, ids: [] });

/** The one object of each group. */
const known = new WeakMap<World, Map<string, Group>>();

function at(world: World, id: string): Group {
  const groups = known.get(world) ?? new Map<string, Group>();
  known.set(world, groups);
  let group = groups.get(id);
  if (!group) groups.set(id, (group = new Group(world, id)));
  return group;
}

/** All groups, the oldest first. */
export const allGroups = (world: World): Group[] => registry(world).ids.map((id) => at(world, id));

/** The group with an id that a client names. */
export const findGroup = (world: World, id: string): Group | undefined => (registry(world).ids.includes(id) ? at(world, id) : undefined);

/** The group of somebody, player or made up. */
export function groupOf(world: World, guid: string): Group | undefined {
  const player = world.find(guid);
  return player ? findGroup(world, player.data.GetJiTuanGuid()) : allGroups(world).find((group) => group.placeOf(guid) >= 0);
}

/** A player's group, and their place in it. */
export function membership({ world, id, data }: Player): { group: Group; place: number } | undefined {
  const group = findGroup(world, data.GetJiTuanGuid());
  const place = group?.placeOf(id) ?? -1;
  return group && place >= 0 ? { group, place } : undefined;
}

/** Whether somebody is in a player's group. */
export const isWith = (player: Player, guid: string): boolean => (membership(player)?.group.placeOf(guid) ?? -1) >= 0;

/** City block from which on a group takes people. */
export const leastBlock = (group: Group): number => Math.max(1, (group.chairman?.block ?? 1) - BELOW);

export const isNameTaken = (world: World, name: string): boolean => allGroups(world).some(({ data }) => EnumToString.getAllName(data.GetName()) === name);

// ---- Coming and going -------------------------------------------------------------------------------------------------------

/** Shows a group and its chat to a player who is in the game. */
export function watchGroup({ session, id }: Player, group: Group): void {
  if (!session || group.placeOf(id) < 0) return;
  session.watch(group.data);
  session.watch(group.chat);
}

/** Founds a group. */
export function found(world: World, { name, icon, level = 1, chairman }: { name: string; icon: number; level?: number; chairman: Person }): Group {
  const all = registry(world);
  const number = ++all.last;
  const group = at(world, `${number}_${world.id}`);
  const { data } = group;
  data.SetCodeId(number);
  data.SetName(`v_${world.id},${encodeURIComponent(name)}`);
  data.SetIconId(icon);
  data.SetLevel(level);
  all.ids.push(group.id);
  join(group, chairman, JITUAN_CEO);
  return group;
}

/** Takes somebody in. Whoever would have liked to be elsewhere too does so no more. */
export function join(group: Group, person: Person, post = JITUAN_MEMBER): void {
  const { world } = group;
  for (const other of allGroups(world)) forgetApplicant(other, person.guid);
  const place = group.seat(person);
  group.appoint(place, post);
  group.tell(JITUAN_LOG_TYPE_JR, post === JITUAN_CEO ? '{0}创建了集团' : '欢迎{0}加入集团！', person.name);
  const player = person.made ? undefined : world.find(person.guid);
  if (!player) return;
  player.data.SetJiTuanGuid(group.id);
  group.data.SetBit0(place, ONLINE, !!player.session);
  unpackRequest(group, place);
  showPurchases(group, place);
  watchGroup(player, group);
}

/** Lets a member go, who may be away. With the last one the group ends. */
export function leave(group: Group, place: number): void {
  const { world, data, chat } = group;
  const person = group.memberAt(place)!;
  const player = person.made ? undefined : world.find(person.guid);
  if (player) packRequest(group, place);
  group.clear(place);
  if (player) {
    player.data.SetJiTuanGuid('');
    player.session?.unwatch(data);
    player.session?.unwatch(chat);
  }
  if (data.GetTotalMember()) return;
  const { ids } = registry(world);
  ids.splice(ids.indexOf(group.id), 1);
  group.end();
}

export function addGroupApplicant(group: Group, guid: string): void {
  group.notes.applicants.push(guid);
  group.data.SetApplyCount(group.notes.applicants.length);
}

export function forgetApplicant(group: Group, guid: string): void {
  const { applicants } = group.notes;
  if (!applicants.includes(guid)) return;
  applicants.splice(applicants.indexOf(guid), 1);
  group.data.SetApplyCount(applicants.length);
}

/** Seconds until somebody who has left can join again. */
export const PAUSE = 3600;

/** Whether somebody has left a group a short while ago. */
export const isWaiting = ({ data, world }: Player): boolean => data.GetJiTuanJoinCd() > world.seconds;

/** Takes an applicant in, or says why not: a reason of OPRATE_JITUAN_AGREE_APPLY. */
export function admit(group: Group, guid: string): number {
  const { world } = group;
  const person = group.notes.applicants.includes(guid) ? personOf(world, guid) : undefined;
  if (!person) return code.OPRATE_JITUAN_AGREE_APPLY_NOT_APPLY;
  if (groupOf(world, guid)) {
    forgetApplicant(group, guid);
    return code.OPRATE_JITUAN_AGREE_APPLY_HAS_JITUAN;
  }
  if (!group.hasRoom) return code.OPRATE_JITUAN_AGREE_APPLY_MEMBER_FULL;
  if (!person.made && isWaiting(world.player(guid))) return code.OPRATE_JITUAN_AGREE_APPLY_JOIN_CD;
  join(group, person);
  return code.OPRATE_JITUAN_AGREE_APPLY_SUCCESS;
}

// ---- The town's own ---------------------------------------------------------------------------------------------------------

/** Directors who are made up and belong to no group of the town. */
export const isGroupless = ({ made }: Person): boolean => made > 0 && made % FREE === 0;

/** Founds the groups of the town for which the time has come. Says whether there were any. */
export function foundTown(world: World): boolean {
  const all = registry(world);
  const people = town(world);
  const before = all.town;
  for (;;) {
    const family = people.slice(all.town * FAMILY, (all.town + 1) * FAMILY);
    if (family.length < FAMILY || family.some(({ block }) => block < FOUNDERS)) return all.town > before;
    const number = all.town++;
    const [chairman, ...others] = family.filter((person) => !isGroupless(person));
    const first = GROUP_NAMES[number % GROUP_NAMES.length];
    let name = first;
    for (let next = 2; isNameTaken(world, name); next++) name = `${first}${next}`;
    const group = found(world, { name, icon: number % EMBLEMS, level: Math.ceil(chairman.block / 2), chairman });
    group.data.SetNotice(GROUP_NOTICES[number % GROUP_NOTICES.length]);
    others.forEach((person, place) => {
      const post = place + JITUAN_PS_MANAGER;
      join(group, person, post <= JITUAN_TX_MANAGER && levelOfPost(post) <= group.data.GetLevel() ? post : JITUAN_MEMBER);
    });
    // The members of a made-up group have worked for it for a while.
    for (const place of group.places)
      group.data.SetMemberTotalGuFen(place, Math.floor(SHARES * group.data.GetLevel() * (0.5 + lot('shares', group.id, place))));
  }
}
