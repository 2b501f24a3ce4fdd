import { levelOf } from '../../../src/game/data/groups/groupRules';
import { JITUAN_LOG_TYPE_RM } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_CEO, JITUAN_MEMBER } from '../../../src/game/object/slots/jituanmain';
import { beginOfDay, DAY, gameDay, lastSeen, lastStrike } from '../../calendar';
import { unpackRequest } from './allowance';
import { ONLINE, type Group } from './Group';
import { admit, allGroups, foundTown, membership, PAUSE } from './membership';
import { sendGoods } from '../people/letters';
import { filmsOf, personFrom } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { answerApplicants, isAwake, workIn } from './groupFolk';
import { sendGifts, takeOverGifts } from './groupGifts';
import { RENAMING } from './groupNames';
import { chestsLeft, dealTasks } from './groupTasks';
import type { Hooks } from '../hooks';

/* What time does to groups. */

/** How often the places of members are brought up to date. */
const LOOK = 10;
const HOUR = 3600;
/** From this block on films of those who are made up count more with each: players have learned as much by then. */
const SKILLED = 10;
const MONDAY = { hour: 0, weekday: 1 };
/** So many days are remembered for those who come back. */
const MEMORY = 7;
/** Somebody else leads a group when its chairman was away for so long. */
const ABSENCE = 7 * DAY;

/** Copies what members can see of each other. */
function refresh(group: Group): void {
  const { data, world } = group;
  for (const place of group.places) {
    const person = group.memberAt(place);
    if (!person) continue;
    const player = person.made ? undefined : world.player(person.guid);
    const isHere = player ? !!player.session : isAwake(world, person);
    group.show(place, player ? personFrom(player) : person);
    if (!isHere && data.IsMemberOnLine(place)) data.SetMemberOfflineTm(place, player ? Math.min(world.seconds, lastSeen(player)) : world.seconds);
    data.SetBit0(place, ONLINE, isHere);
  }
}

/** Whether a member was in the game within the last week. */
const isThere = ({ data, world }: Group, place: number): boolean => data.IsMemberOnLine(place) || world.seconds - data.GetMemberOfflineTm(place) < ABSENCE;

/** Takes in the players who ask a group whose officers don't come any more: nobody else would answer them. */
function answerForAbsent(group: Group): void {
  const { data, notes, world } = group;
  const answers = (place: number): boolean => data.GetMemberZhiWei(place) !== JITUAN_MEMBER && !group.memberAt(place)?.made && isThere(group, place);
  const asking = notes.applicants.filter((guid) => world.find(guid));
  if (asking.length && !group.places.some(answers)) for (const guid of asking) admit(group, guid);
}

/**
 * A group goes on under somebody else when its chairman doesn't come any more: the player with the most shares, or else one who is made up.
 * As long as no other player is there nobody misses them, and they find their group as they left it.
 */
function replaceChairman(group: Group): void {
  const { data } = group;
  if (!group.players.some(({ session }) => session)) return;
  const place = group.holderOf(JITUAN_CEO);
  const chairman = group.memberAt(place);
  if (!chairman || chairman.made || isThere(group, place)) return;
  const isPlayer = (other: number): number => (group.memberAt(other)?.made ? 0 : 1);
  const [next] = group.places
    .filter((other) => other !== place && isThere(group, other))
    .sort((one, other) => isPlayer(other) - isPlayer(one) || data.GetMemberTotalGuFen(other) - data.GetMemberTotalGuFen(one));
  if (next === undefined) return;
  group.appoint(place, JITUAN_MEMBER);
  group.appoint(next, JITUAN_CEO);
  answerApplicants(group);
  group.tell(JITUAN_LOG_TYPE_RM, '{0}接任了董事长', data.GetMemberName(next));
}

/** Ends a day of the game for a group, also when nobody was there: what its made-up members would have done until then is done. */
function closeDay(group: Group): void {
  const { data, world, notes } = group;
  const end = beginOfDay(world, notes.day + 1);
  if (notes.day < 0 || end > world.seconds) return;
  takeOverGifts(world);
  workIn(group, end - 1);
  notes.days = [...(notes.days ?? []), { day: notes.day, level: data.GetTaskOpenLv(), points: data.GetTaskJinDu() }].slice(-MEMORY);
  sendGifts(group);
}

/** Sends a member the chests that were reached on a day that has ended, and that they haven't opened: of several such days on the first, on which they were there. */
function sendChests(player: Player, at: number, days: number): void {
  const { world } = player;
  const own = membership(player);
  if (!own) return;
  renewGroup(own.group);
  const played = gameDay(world, at) - days;
  const { notes } = own.group;
  // A day can end twice, when somebody travels east and back.
  const reached = [notes.reached, ...(notes.days ?? [])].findLast((one) => one?.day === played);
  sendGoods(player, '集团宝箱送到', '集团的任务宝箱已经达成，没来得及开的都给你送来啦！', reached ? chestsLeft(player, reached) : []);
}

/** Begins a new day of the game, if there is one: its tasks, and an end to all that was asked for yesterday. */
export function renewGroup(group: Group): void {
  const { data, world, notes } = group;
  const day = gameDay(world);
  if (notes.day === day) return;
  closeDay(group);
  notes.day = day;
  // What lies further ahead than it can was written while the clock was wrong.
  notes.nextVisit = Math.min(notes.nextVisit, world.seconds + DAY);
  data.SetRenameCd(Math.min(data.GetRenameCd(), world.seconds + RENAMING));
  data.SetDayExp(0);
  data.SetTaskJinDu(0);
  notes.worked = Math.min(notes.worked, world.seconds);
  for (const place of group.places) {
    data.SetMemberJoinTime(place, Math.min(data.GetMemberJoinTime(place), world.seconds));
    data.SetMemberOfflineTm(place, Math.min(data.GetMemberOfflineTm(place), world.seconds));
    if (data.GetMemberSignUpCd(place) > world.seconds + HOUR) data.SetMemberSignUpCd(place, 0);
    data.SetMemberRequestId(place, 0);
    data.SetMemberAcceptCount(place, 0);
    data.SetMemberDonorInfo(place, '');
  }
  answerApplicants(group);
  // Who came today has asked elsewhere.
  for (const { id } of group.players) unpackRequest(group, group.placeOf(id));
  data.SetTaskOpenLv(levelOf(data.GetLevel())!.task_lv);
  dealTasks(group);
}

// ---- The ranking ------------------------------------------------------------------------------------------------------------

/** Adds what films of members have taken since the last look, and forgets what was before this week. */
function countTakings(group: Group): void {
  const { data, notes, world } = group;
  const monday = lastStrike(MONDAY, world.seconds).at;
  const isNewWeek = notes.counted < monday;
  const from = Math.max(notes.counted, monday);
  const [first, today] = [gameDay(world, from), gameDay(world)];
  notes.counted = world.seconds;
  for (const place of group.places) {
    const before = isNewWeek ? 0 : data.GetMemberMaxTicket(place);
    const person = group.memberAt(place);
    let taken = 0;
    for (let day = first; person?.made && day <= today; day++) {
      for (const { at, ticket } of filmsOf(world, person, day)) if (at > from) taken += Math.floor(ticket * Math.max(1, person.block / SKILLED));
    }
    data.SetMemberMaxTicket(place, before + taken);
  }
  data.SetTotalTicket(group.places.reduce((sum, place) => sum + data.GetMemberMaxTicket(place), 0));
}

/** Orders all groups by what their films have taken since Monday. */
export function rankGroups(world: World): void {
  const groups = allGroups(world);
  groups.forEach(countTakings);
  groups.sort((one, other) => other.data.GetTotalTicket() - one.data.GetTotalTicket() || other.data.GetLevel() - one.data.GetLevel());
  groups.forEach(({ data }, place) => data.SetRank(place + 1));
}

export const groupDayHooks: Hooks = {
  ahead: { JiTuanJoinCd: PAUSE },
  enter(player) {
    const own = membership(player);
    own?.group.data.SetBit0(own.place, ONLINE, true);
  },
  turns: [{ hour: 21, settle: sendChests }],
  beats: [
    {
      every: LOOK,
      run(world) {
        for (const group of allGroups(world)) {
          renewGroup(group);
          workIn(group);
          if (!group.players.length) continue;
          refresh(group);
          replaceChairman(group);
          if (!group.chairman?.made) answerForAbsent(group);
        }
      },
    },
    {
      every: HOUR,
      run(world) {
        // The town begins with its groups when somebody first asks for one.
        if (allGroups(world).length) foundTown(world);
        rankGroups(world);
        world.object('globalobject', 'global').SetJiTuanRankTm(world.seconds);
      },
    },
  ],
  film(player, { ticket }) {
    const own = membership(player);
    if (!own) return;
    const {
      group: { data },
      place,
    } = own;
    data.SetMemberMaxTicket(place, data.GetMemberMaxTicket(place) + ticket);
    data.SetTotalTicket(data.GetTotalTicket() + ticket);
  },
};
