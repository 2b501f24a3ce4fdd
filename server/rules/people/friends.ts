import { item } from '../../../src/game/data/item';
import type { PersonRecord } from '../../../src/game/data/people/socialRecords';
import { intimacyRow } from '../../../src/game/data/people/socialRules';
import { Template } from '../../../src/game/data/Template';
import { FRIEND_BIT_GET, FRIEND_BIT_GIVE, MAX_FRIEND } from '../../../src/game/object/slots/social';
import { MSG_COMMEND_FRIEND, MSG_FIND_FRIEND } from '../../../src/hanlder/messages';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { FRIEND_ASKED, FRIEND_DELETED, GIFTS_EXCHANGED, GIFTS_TAKEN, GIFT_GIVEN } from '../../../src/hanlder/results';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { MathU } from '../../../src/utils/MathU';
import {
  addFriendRequest,
  addFriend,
  applicantAt,
  applicantsOf,
  bondOf,
  closer,
  friendAt,
  friendsOf,
  hasFlag,
  hasGiven,
  removeApplicant,
  removeFriend,
  setFlag,
  showFriend,
} from './bonds';
import { gameDay } from '../../calendar';
import { near, peopleWith, personFrom, personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { standing } from '../../Standing';
import type { World } from '../../World';
import { later } from '../days';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { count, reach } from '../quest/progress';

const {
  OPRATE_SOCIAL,
  OPRATE_SOCIAL_FRIEND_MAX,
  OPRATE_SOCIAL_OTHER_FRIEND_MAX,
  OPRATE_SOCIAL_APPLY_FRIEND_MAX,
  OPRATE_SOCIAL_IS_APPLY,
  OPRATE_SOCIAL_IS_FRIEND,
  OPRATE_SOCIAL_CANT_FIND_FRIEND,
  OPRATE_SOCIAL_GIFT_MAX,
} = Operation_Fields;
const refusal = (reason: number): Refusal => new Refusal(OPRATE_SOCIAL, reason);

/** How many people a search finds at most. */
const FOUND = 25;
/** How many people are recommended at once. */
const RECOMMENDED = 8;
/** So many of them may be players. */
const PLAYERS = 3;
/** Points that a gift brings whom it is given. */
const GIFT = 10;
/** Closeness that it brings both. */
const CLOSER = 2;
/** Seconds in which somebody who is made up thinks about an application. */
const THINKING = [20, 120] as const;
/** Kinds of requests about gifts: take one, give one, all that can be done. */
const TAKE = 0;
const GIVE = 1;
const ALL = 2;

/** The made-up directors whom a player has asked and who still think about it. */
const asked = (world: World, player: string): string[] => world.note(`asked ${player}`, { people: [] as string[] }).people;

function forgetAsked(world: World, player: string, guid: string): void {
  const people = asked(world, player);
  if (people.includes(guid)) people.splice(people.indexOf(guid), 1);
}

/** A player, unless somebody is made up. */
export const playerOf = (world: World, { guid, made }: Person): Player | undefined => (made ? undefined : world.find(guid));

const most = (): number => Math.min(MAX_FRIEND, Template.getConfigTempById(1).friend_max);
export const hasRoom = (player: Player): boolean => friendsOf(player).length < most();

/** Whether a player waits for somebody's answer. */
export function hasAsked(player: Player, person: Person): boolean {
  const other = playerOf(player.world, person);
  return other ? applicantAt(other, player.id) >= 0 : asked(player.world, player.id).includes(person.guid);
}

/** Two people are friends from now on. */
export function befriend(player: Player, person: Person): void {
  const { world } = player;
  const other = playerOf(world, person);
  for (const [one, friend] of [
    [player, person],
    [other, personFrom(player)],
  ] as const) {
    if (!one) continue;
    const place = applicantAt(one, friend.guid);
    if (place >= 0) removeApplicant(one, place);
    addFriend(one, friend);
    reach(one, 'friends', friendsOf(one).length);
  }
  forgetAsked(world, player.id, person.guid);
}

const recordFor = (viewer: Player, person: Person): string => {
  const { guid, name, head, sex, vip, level, block } = person;
  const record: PersonRecord = { guid, name, head, sex, vip, lv: level, jiequ: block, is_apply: hasAsked(viewer, person) };
  if (guid === viewer.id) record.isSelf = true;
  return JSON.stringify(record);
};

/** Everybody in the town whose name holds a text, or whose number it is behind a "#". */
function search(world: World, text: string): Person[] {
  return peopleWith(world, text.startsWith('#') ? (_name, playerId) => playerId === text.slice(1) : (name) => name.includes(text));
}

/** Players who can have more friends; whoever was there last comes first. */
const sociable = standing((player) => (hasRoom(player) ? [{ list: '', value: player.data.GetLastLoginTime(), thing: player.id }] : []));

/** Players first, as far as there are some, then made-up directors of the same block; the next turn brings others. */
function recommend(player: Player, turn: number): Person[] {
  const { world, id, data } = player;
  const without = [id, ...friendsOf(player), ...applicantsOf(player)];
  const present = sociable(world);
  const others = present.list('');
  const left = without
    .flatMap((guid) => present.of(guid, '') ?? [])
    .map((one) => others.ahead(one))
    .sort((one, other) => one - other);
  const count = others.length - left.length;
  const players = Array.from({ length: Math.min(PLAYERS, count) }, (_, place) => {
    const wanted = (turn * PLAYERS + place) % count;
    // Those who are left out take places, too.
    return personFrom(world.player(others.at(left.reduce((at, taken) => (taken <= at ? at + 1 : at), wanted))!.thing));
  });
  return [...players, ...near(world, data.GetCurJieQu(), RECOMMENDED - players.length, { turn, without })];
}

const limits = (): readonly number[] => Template.getConfigTempById(1).gift_max;
const mayGive = ({ data }: Player): boolean => data.GetFriendGift() < limits()[0];
const mayTake = ({ data }: Player): boolean => data.GetGiftCount() < limits()[1];

function giveGift(player: Player, guid: string): void {
  const { world, id, data } = player;
  setFlag(player, guid, FRIEND_BIT_GIVE, true);
  (bondOf(world, id, guid).gifts ??= {})[id] = gameDay(world);
  data.SetFriendGift(data.GetFriendGift() + 1);
  closer(world, id, guid, CLOSER);
  count(player, 'gifts');
  const person = personOf(world, guid);
  const other = person && playerOf(world, person);
  if (other) setFlag(other, id, FRIEND_BIT_GET, true);
}

/** The first gift of a day brings more, the closer the friend is. */
function takeGift(player: Player, guid: string): number[] {
  const { world, id, data } = player;
  const first = !data.GetGiftCount();
  setFlag(player, guid, FRIEND_BIT_GET, false);
  data.SetGiftCount(data.GetGiftCount() + 1);
  return give(player, [item.friendship, GIFT, ...(first ? intimacyRow(bondOf(world, id, guid).intimacy).hz_award : [])]);
}

/** Asks somebody to become a friend. */
function applyTo(player: Player, guid: string): void {
  const { world, id } = player;
  const person = personOf(world, guid);
  if (!person || guid === id) throw new Refusal();
  if (friendAt(player, guid) >= 0) throw refusal(OPRATE_SOCIAL_IS_FRIEND);
  if (hasAsked(player, person)) throw refusal(OPRATE_SOCIAL_IS_APPLY);
  if (!hasRoom(player)) throw refusal(OPRATE_SOCIAL_FRIEND_MAX);
  const other = playerOf(world, person);
  if (other && !hasRoom(other)) throw refusal(OPRATE_SOCIAL_OTHER_FRIEND_MAX);
  // Who was asked by the other one needs to ask nobody.
  if (applicantAt(player, guid) >= 0) befriend(player, person);
  else if (!other) {
    asked(world, id).push(guid);
    later(world, MathU.randomRange(...THINKING), 'acceptFriend', { player: id, friend: guid });
  } else if (!addFriendRequest(other, personFrom(player))) throw refusal(OPRATE_SOCIAL_APPLY_FRIEND_MAX);
  player.tell(FRIEND_ASKED, person.name);
}

/** A link leads to somebody. It makes no friends by itself; and who opens it again has nothing to be told. */
function meet(player: Player, guid: string): void {
  const person = personOf(player.world, guid);
  if (!person || friendAt(player, guid) >= 0 || hasAsked(player, person)) throw new Refusal();
  applyTo(player, guid);
}

/** Friends: who they are, who would like to be one, and what they give each other. */
export const friends: Rules = {
  find_friend(player, { data }) {
    const text = data.trim();
    const found = text ? search(player.world, text).slice(0, FOUND) : [];
    if (!found.length) throw refusal(OPRATE_SOCIAL_CANT_FIND_FRIEND);
    player.answer(MSG_FIND_FRIEND, { data: found.map((person) => recordFor(player, person)).join() });
  },

  commend_friend(player, { type }) {
    const seen = player.world.note(`recommended ${player.id}`, { turn: 0 });
    if (type) seen.turn++;
    player.answer(MSG_COMMEND_FRIEND, {
      type,
      data: recommend(player, seen.turn)
        .map((person) => recordFor(player, person))
        .join(),
    });
  },

  apply_friend: (player, { guid_list: guid }) => applyTo(player, guid),

  add_friend(player, { guid_list: guid }) {
    const { world } = player;
    if (applicantAt(player, guid) < 0) return meet(player, guid);
    const person = personOf(world, guid);
    if (!person) throw new Refusal();
    if (!hasRoom(player)) throw refusal(OPRATE_SOCIAL_FRIEND_MAX);
    const other = playerOf(world, person);
    if (other && !hasRoom(other)) throw refusal(OPRATE_SOCIAL_OTHER_FRIEND_MAX);
    befriend(player, person);
  },

  /** Comes by a link. */
  'invite 8': (player, { invite_guid }) => meet(player, invite_guid),

  reject_friend(player, { guid_list: guid }) {
    const place = applicantAt(player, guid);
    if (place < 0) throw new Refusal();
    removeApplicant(player, place);
  },

  del_friend(player, { guid_list: guid }) {
    const { world, id, social } = player;
    const place = friendAt(player, guid);
    if (place < 0) throw new Refusal();
    const name = social.GetFriendName(place);
    removeFriend(player, guid);
    const person = personOf(world, guid);
    const other = person && playerOf(world, person);
    if (other) removeFriend(other, id);
    player.tell(FRIEND_DELETED, name);
  },

  /** Friends may have moved up, or have another name, since they were last seen. */
  update_friend(player) {
    for (const guid of friendsOf(player)) {
      const person = personOf(player.world, guid);
      if (person) showFriend(player, friendAt(player, guid), person);
    }
  },

  gift_friend(player, { guid, type }) {
    if (type === ALL) {
      const got = [];
      for (const friend of friendsOf(player)) {
        if (hasFlag(player, friend, FRIEND_BIT_GET) && mayTake(player)) got.push(...takeGift(player, friend));
        if (!hasFlag(player, friend, FRIEND_BIT_GIVE) && mayGive(player)) giveGift(player, friend);
      }
      return player.tell(GIFTS_EXCHANGED, EnumToString.arrangeArr(got));
    }
    if (friendAt(player, guid) < 0) throw new Refusal();
    if (type === TAKE) {
      if (!hasFlag(player, guid, FRIEND_BIT_GET)) throw new Refusal();
      if (!mayTake(player)) throw refusal(OPRATE_SOCIAL_GIFT_MAX);
      player.tell(GIFTS_TAKEN, takeGift(player, guid));
    } else if (type === GIVE) {
      if (hasFlag(player, guid, FRIEND_BIT_GIVE)) throw new Refusal();
      if (!mayGive(player)) throw refusal(OPRATE_SOCIAL_GIFT_MAX);
      giveGift(player, guid);
      player.tell(GIFT_GIVEN);
    } else throw new Refusal();
  },
};

export const friendHooks: Hooks = {
  /** Today may have come again: the clock was ahead. */
  enter(player) {
    for (const guid of friendsOf(player)) if (hasGiven(player, guid)) setFlag(player, guid, FRIEND_BIT_GIVE, true);
  },
  deeds: {
    /** Somebody who is made up has thought about an application, and likes the idea. */
    acceptFriend(world, { player: id, friend }: { player: string; friend: string }) {
      const player = world.find(id);
      const person = personOf(world, friend);
      if (player && person && hasAsked(player, person) && hasRoom(player)) befriend(player, person);
      else forgetAsked(world, id, friend);
    },
  },
  turns: [
    {
      hour: 21,
      clears: { name: 'friends', numbers: ['FriendGift', 'GiftCount'] },
      begin(player) {
        for (const guid of friendsOf(player)) setFlag(player, guid, FRIEND_BIT_GIVE, hasGiven(player, guid));
      },
    },
  ],
};
