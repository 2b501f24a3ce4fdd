import { SEX_MAN, SEX_WOMAN } from '../../../src/game/object/slots/playerdata';
import { LOGIN_ACCEPTED, LOGIN_REFUSED, ONLINE_ELSEWHERE, TAKEN_OVER } from '../../../src/hanlder/results';
import { Protocols } from '../../../src/hanlder/Protocols';
import { accountOf, ownerOf } from '../../Accounts';
import { membership, watchGroup } from '../groups/membership';
import { peopleWith } from '../../people';
import { Refusal } from '../../Refusal';
import type { DoorRules } from '../rule';
import type { Session } from '../../Session';
import type { World } from '../../World';
import { isDecent } from '../../words';
import { arrive, keepTime } from '../days';
import { bindInviter } from '../shop/invitations';
import { beginProfile } from './profile';
import { reach } from '../quest/progress';

const LONGEST = 200;
/** Letters that the field for a new account takes, which becomes the first name. */
const LONGEST_NAME = 24;
/** One of the game's own heads, which come as they stand. */
const HEAD = /^ui\/q_head\/head_\d{1,3}\.jpg$/;

/** The connection on which an account plays. */
const placeOf = (world: World, account: string) => [...world.sessions].find((session) => session.account === account);

/** What a text says that came URI-encoded; nothing if that can't be told or is too long. */
function decoded(text: string, longest = LONGEST): string {
  try {
    const plain = decodeURIComponent(text);
    return plain.length <= longest && encodeURIComponent(plain) === text ? plain : '';
  } catch {
    return '';
  }
}

/** A name that nobody has yet: with a number behind it, if somebody is called so. */
function freeName(world: World, name: string): string {
  const taken = new Set<string>();
  peopleWith(world, (other) => {
    if (other.startsWith(name)) taken.add(other);
    return false;
  });
  let free = name;
  for (let number = 2; taken.has(free); number++) free = `${name}${number}`;
  return free;
}

/** Tells a client what time it is here. */
function tellTime(session: Session): void {
  const { clock, seconds, config } = session.world;
  session.answer(Protocols.MSG_SYNC_MSTIME, { mstime_now: clock.now, time_now: seconds, open_time: config.GetOpenTime() });
}

/** Tells it to all: their clocks can't have noticed. */
export function tellTimeToAll({ sessions }: World): void {
  for (const session of sessions) tellTime(session);
}

/** Lets the player in and shows them all they may see. */
function enter(session: Session): void {
  const { world, account } = session;
  const player = world.player(accountOf(world, account).player);
  player.data.SetLastLoginTime(world.seconds);
  arrive(player);
  reach(player, 'login', 1);
  for (const object of [...player.objects, ...world.shared]) session.watch(object);
  player.session = session;
  session.player = player;
  const own = membership(player);
  if (own) watchGroup(player, own.group);
}

/** From the first packet to the game. */
export const door: DoorRules = {
  get_session(session, { sessionkey, sign }) {
    const { world } = session;
    const account = ownerOf(world, sessionkey, sign);
    if (!account || session.account || session.waiting) {
      session.tell(LOGIN_REFUSED);
      session.close();
      return;
    }
    const other = placeOf(world, account);
    if (other && other.key !== sessionkey) {
      session.waiting = account;
      session.tell(ONLINE_ELSEWHERE);
      return;
    }
    // The same device is back before anybody missed its lost connection.
    other?.close();
    session.open(account, sessionkey);
    // Whatever nobody was there for is made up for before the player comes in.
    world.clock.later(session, () => keepTime(world));
    session.tell(LOGIN_ACCEPTED, accountOf(world, account).player ? '1' : '0');
  },

  /** A page that comes back after a break says first how much it has heard. */
  heard(session, { count }) {
    session.heard = count;
  },

  /** Now it can hear what it has missed. */
  repeat(session) {
    session.repeat();
  },

  /** Ends the game elsewhere and lets go of the client, which then connects anew and finds nobody in its way. */
  forced_into(session) {
    if (!session.waiting) throw new Refusal();
    const other = placeOf(session.world, session.waiting);
    other?.tell(TAKEN_OVER);
    other?.close();
    session.close();
  },

  create_char(session, { name, head, sex, country, province, city, invite }) {
    const { world } = session;
    if (!session.account || session.player) throw new Refusal();
    const account = accountOf(world, session.account);
    if (!account.player) {
      account.player = world.newPlayerId();
      const player = world.player(account.player);
      const { id, data } = player;
      // Nobody is asked for a name here, so a bad one must not keep the player out.
      const wanted = decoded(name, LONGEST_NAME).trim();
      data.SetName(`v_${world.id},${wanted && isDecent(wanted) ? encodeURIComponent(freeName(world, wanted)) : id.slice(0, 6)}`);
      data.SetSex(sex === SEX_WOMAN ? SEX_WOMAN : SEX_MAN);
      // Whoever brings no picture of their own looks like the figure that walks about for them.
      data.SetHead(HEAD.test(head) ? `ui/head/q_head_${data.GetSex()}.jpg` : encodeURIComponent(decoded(head)));
      // What the game calls the city block depends on where the player lives.
      if (country && province && city) data.SetArea([country, province, city].map((place) => place.replaceAll('|', '').slice(0, LONGEST)).join('|'));
      beginProfile(player);
      if (invite !== id && world.find(invite)?.data.GetPlayerId()) bindInviter(player, invite);
    }
    enter(session);
  },

  login(session) {
    const { world, account } = session;
    if (!account || session.player || !accountOf(world, account).player) throw new Refusal();
    enter(session);
  },

  logout(session) {
    session.close();
  },

  sync_mstime: tellTime,

  /** Somebody wants to know whether the line still carries. */
  ping_pong(session) {
    session.answer(Protocols.MSG_PING_PONG, {});
  },
};
