import type { PrivateChatMessage, TeamTaskInviteInfo } from '../../../src/game/data/people/socialRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import {
  FRIEND_BIT_GET,
  FRIEND_BIT_GIVE,
  FRIEND_BIT_IS_MSG,
  FRIEND_BIT_QIYE_SC,
  FRIEND_BITS,
  MAX_APPLY,
  MAX_FRIEND,
} from '../../../src/game/object/slots/social';
import { gameDay } from '../../calendar';
import { personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';

/* What two people share, be they players or made up: how close they are, what they have told each other, what they do together. */

/** Deeds since the beginning of a cooperation, or of its week. */
export interface Teamwork {
  /** In seconds. */
  since: number;
  /** Tasks of the stages, by their rows. */
  tasks: number[][];
  /** What players among them have done, both together. */
  done: { [deed: string]: number };
}

export interface Bond {
  intimacy: number;
  /** Their last private lines, the oldest first. */
  lines: PrivateChatMessage[];
  /** What they do together at the moment. */
  work?: Teamwork;
  /** When the last weeks of it have ended: with a clock that was ahead one may end again. */
  ended?: number[];
  /** The day of the game on which a player has last given the other one something. */
  gifts?: { [giver: string]: number };
}

/** Ask for it in every act anew, as for every note. */
export const bondOf = (world: World, one: string, other: string): Bond => world.note<Bond>(`bond ${[one, other].sort().join(' ')}`, { intimacy: 0, lines: [] });

const FLAGS = [FRIEND_BIT_GIVE, FRIEND_BIT_GET, FRIEND_BIT_IS_MSG, FRIEND_BIT_QIYE_SC] as const;
type Flag = (typeof FLAGS)[number];

const guids = ({ social }: Player): string[] => Array.from({ length: MAX_FRIEND }, (_, place) => social.GetFriendGuid(place));
const applicants = ({ social }: Player): string[] => Array.from({ length: MAX_APPLY }, (_, place) => social.GetApplyGuid(place));

/** The guids of a player's friends. */
export const friendsOf = (player: Player): string[] => guids(player).filter(Boolean);
/** The guids of those who would like to be one. */
export const applicantsOf = (player: Player): string[] => applicants(player).filter(Boolean);
/** The place of somebody in a player's list of friends; -1 for nobody's. */
export const friendAt = (player: Player, guid: string): number => (guid ? guids(player).indexOf(guid) : -1);
/** The same among those who would like to be one. */
export const applicantAt = (player: Player, guid: string): number => (guid ? applicants(player).indexOf(guid) : -1);

export const hasFlag = (player: Player, guid: string, flag: Flag): boolean => {
  const place = friendAt(player, guid);
  return place >= 0 && player.social.GetFriendBit(place * FRIEND_BITS + flag);
};

/** Notes something of a friend; nothing happens for anybody else. */
export function setFlag(player: Player, guid: string, flag: Flag, on: boolean): void {
  const place = friendAt(player, guid);
  if (place >= 0) player.social.SetFriendBit(place * FRIEND_BITS + flag, on);
}

/** Writes what a player sees of a friend. */
export function showFriend({ social }: Player, place: number, { guid, name, head, sex, vip, level, block }: Person): void {
  social.SetFriendGuid(place, guid);
  social.SetFriendName(place, name);
  social.SetFriendHead(place, head);
  social.SetFriendSex(place, sex);
  social.SetFriendVip(place, vip);
  social.SetFriendLevel(place, level);
  social.SetFriendJieQu(place, block);
}

/** Whether a player has given somebody something today. */
export const hasGiven = ({ world, id }: Player, guid: string): boolean => bondOf(world, id, guid).gifts?.[id] === gameDay(world);

/** Makes somebody a player's friend, if there is room. */
export function addFriend(player: Player, person: Person): void {
  const place = guids(player).indexOf('');
  if (place < 0 || friendAt(player, person.guid) >= 0) return;
  showFriend(player, place, person);
  // Who makes friends anew can't give a second gift today.
  for (const flag of FLAGS) player.social.SetFriendBit(place * FRIEND_BITS + flag, flag === FRIEND_BIT_GIVE && hasGiven(player, person.guid));
  player.social.SetFriendQinMi(place, bondOf(player.world, player.id, person.guid).intimacy);
}

export function removeFriend(player: Player, guid: string): void {
  const place = friendAt(player, guid);
  if (place < 0) return;
  keepInvitations(player, (from) => from !== guid);
  showFriend(player, place, { guid: '', name: '', head: '', sex: 0, vip: 0, level: 0, block: 0 } as Person);
  for (const flag of FLAGS) player.social.SetFriendBit(place * FRIEND_BITS + flag, false);
  player.social.SetFriendQinMi(place, 0);
}

/** Somebody would like to be a player's friend. False if no place is left for that. */
export function addFriendRequest(player: Player, { guid, name, head, sex, vip, level, block }: Person): boolean {
  const { social } = player;
  const place = applicants(player).indexOf('');
  if (place < 0) return false;
  social.SetApplyGuid(place, guid);
  social.SetApplyName(place, name);
  social.SetApplyHead(place, head);
  social.SetApplySex(place, sex);
  social.SetApplyVip(place, vip);
  social.SetApplyLevel(place, level);
  social.SetApplyJieQu(place, block);
  return true;
}

export function removeApplicant({ social }: Player, place: number): void {
  for (const field of ['Guid', 'Name', 'Head'] as const) social[`SetApply${field}`](place, '');
  for (const field of ['Sex', 'Vip', 'Level', 'JieQu'] as const) social[`SetApply${field}`](place, 0);
}

/** Who would like to work with a player. */
export const invitationsOf = ({ data }: Player): TeamTaskInviteInfo[] => readRecord<TeamTaskInviteInfo[]>(data.GetTeamTaskInviteInfo()) ?? [];

export const setInvitations = ({ data }: Player, invitations: readonly TeamTaskInviteInfo[]): void =>
  data.SetTeamTaskInviteInfo(invitations.length ? JSON.stringify(invitations) : '');

/** Forgets the invitations of everybody else. */
export function keepInvitations(player: Player, isValid: (from: string) => boolean): void {
  const all = invitationsOf(player);
  const valid = all.filter(({ guid }) => isValid(guid));
  if (valid.length < all.length) setInvitations(player, valid);
}

/** Two people come closer, or less close. Both see it in their lists. */
export function closer(world: World, one: string, other: string, by: number): void {
  const bond = bondOf(world, one, other);
  bond.intimacy = Math.max(0, bond.intimacy + by);
  for (const [guid, friend] of [
    [one, other],
    [other, one],
  ]) {
    const player = personOf(world, guid)?.made === 0 ? world.find(guid) : undefined;
    const place = player ? friendAt(player, friend) : -1;
    if (place >= 0) player!.social.SetFriendQinMi(place, bond.intimacy);
  }
}
