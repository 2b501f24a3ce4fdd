import type { QiYeShengChanInfo, QiYeXieZhuInfo } from '../../../src/game/data/company/companyRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { FRIEND_BIT_QIYE_SC } from '../../../src/game/object/slots/social';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { HELP_ASKED, PRODUCTION_SEEN } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import { lot } from '../../../src/utils/lot';
import { closer, friendAt, friendsOf, setFlag } from '../people/bonds';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import { isWith } from '../groups/membership';
import { personFrom, personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { later, renewDay } from '../days';
import type { Hooks } from '../hooks';
import { HELPERS, PRESS } from './production';

/* Friends help each other with the orders of their companies. */

const { OPRATE_QIYE, OPRATE_QIYE_SC_EXP_MAX } = Operation_Fields;

/** What a help brings to the scale of the company. */
const HELPED = 5;
/** What it brings to a friendship. */
const CLOSER = 2;
/** Kind of a request for help; the other kind refuses one. */
const ASK = 1;
/** Part of the made-up friends who come when they are asked. */
const WILLING = 0.75;
/** Seconds within which they come. */
const SOON = 600;
/** So many made-up friends need help themselves on a day. */
const ASKING = 2;
/** So many presses their production gets in a day without anybody's help. */
const OWN_PRESSES = 4;

/** Whether somebody is a friend of a player, or in their group. */
export const knows = (player: Player, guid: string): boolean => friendAt(player, guid) >= 0 || isWith(player, guid);

/** Notes in a player's list of friends that one of them asks for help, or no longer does. */
const noteRequest = (player: Player, guid: string, asks: boolean): void => setFlag(player, guid, FRIEND_BIT_QIYE_SC, asks);

/** Helps that somebody made up has got on a day of the game. */
const helpsOf = (world: World, guid: string) => world.note(`order ${guid}`, { day: 0, friends: [] as QiYeXieZhuInfo[] });

/** Somebody's order, how far it is, and who has helped. */
function productionOf(world: World, { guid, made }: Person): QiYeShengChanInfo {
  if (!made) {
    const { data } = world.find(guid)!;
    const friends = Array.from({ length: HELPERS }, (_, place) => readRecord<QiYeXieZhuInfo>(data.GetQiYeXieZhuInfo(place)));
    return { id: data.GetQiYeShengChanId(), exp: data.GetQiYeShengChanExp(), friends: friends.filter((friend) => !!friend) };
  }
  const day = gameDay(world);
  const helps = helpsOf(world, guid);
  const friends = helps.day === day ? helps.friends : [];
  const orders = Template.data.tb_qy_shengchan;
  // Made-up friends press now and then until the evening, and never finish alone.
  const presses = Math.floor(((world.seconds - beginOfDay(world, day)) / DAY) * OWN_PRESSES);
  return { id: orders[Math.floor(lot('order', guid, day) * orders.length)].id, exp: PRESS * (presses + friends.length), friends };
}

/** Whether nobody can help with an order any more. */
const isFull = ({ id, exp, friends }: QiYeShengChanInfo): boolean => friends.length >= HELPERS || exp >= (Template.getQy_shengchanTempById(id)?.target ?? 0);

const needsHelp = (player: Player): boolean => !isFull(productionOf(player.world, personFrom(player)));

/** Somebody's order has got further: when it needs nobody any more, their friends no longer hear of it. */
function endRequests(player: Player): void {
  if (needsHelp(player)) return;
  for (const guid of friendsOf(player)) {
    const friend = player.world.find(guid);
    if (friend) noteRequest(friend, player.id, false);
  }
}

/** Brings somebody's order further, if it needs that. */
function helpWith(world: World, person: Person, { guid, name, head }: Person): void {
  const other = person.made ? undefined : world.find(person.guid);
  if (other) renewDay(other);
  const production = productionOf(world, person);
  const { exp, friends } = production;
  if (friends.some((friend) => friend.guid === guid)) throw new Refusal();
  if (isFull(production)) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_SC_EXP_MAX);
  const help: QiYeXieZhuInfo = { guid, name, head, time: world.seconds };
  if (other) {
    other.data.SetQiYeXieZhuInfo(friends.length, JSON.stringify(help));
    other.data.SetQiYeShengChanExp(exp + PRESS);
    endRequests(other);
  } else Object.assign(helpsOf(world, person.guid), { day: gameDay(world), friends: [...friends, help] });
}

/** Orders change, and with them who needs help: some of the made-up friends do every day, players when they ask again. */
function askForHelp(player: Player): void {
  const { world } = player;
  const friends = friendsOf(player);
  const day = gameDay(world);
  const made = friends.filter((guid) => personOf(world, guid)?.made);
  const asking = made.sort((one, other) => lot('asks', one, day) - lot('asks', other, day)).slice(0, ASKING);
  for (const guid of friends) noteRequest(player, guid, asking.includes(guid));
}

export const productionHelp: Rules = {
  qiye_query_shengchan(player, { guid }) {
    const person = personOf(player.world, guid);
    if (!person) throw new Refusal();
    const production = productionOf(player.world, person);
    // Others may have helped somebody made up meanwhile.
    if (isFull(production)) noteRequest(player, guid, false);
    player.tell(PRODUCTION_SEEN, production, { guid });
  },

  qiye_xiezhu_shengchan(player, { guid }) {
    const { id, data, world } = player;
    const person = personOf(world, guid);
    if (!person || guid === id || !knows(player, guid) || data.GetQiYeHelpCount() >= Template.getConfigTempById(1).help_shengchan) throw new Refusal();
    helpWith(world, person, personFrom(player));
    data.SetQiYeHelpCount(data.GetQiYeHelpCount() + 1);
    data.SetQiYeGuiMoExp(data.GetQiYeGuiMoExp() + HELPED);
    noteRequest(player, guid, false);
    closer(world, id, guid, CLOSER);
    // Clients look at the last answer when their helps change: this one has to know of this help.
    player.tell(PRODUCTION_SEEN, productionOf(world, person), { guid });
  },

  /** Asks a friend for help, or refuses theirs. */
  qiye_request_xiezhu(player, { type, guid }) {
    const { id, world } = player;
    const person = personOf(world, guid);
    if (!person || friendAt(player, guid) < 0) throw new Refusal();
    if (type !== ASK) return noteRequest(player, guid, false);
    if (!needsHelp(player)) throw new Refusal();
    if (!person.made) {
      const friend = world.find(guid)!;
      // Without this the friend's next day would begin without the request.
      renewDay(friend);
      noteRequest(friend, id, true);
    } else if (lot('help', guid, id, gameDay(world)) < WILLING) later(world, MathU.randomRange(1, SOON), 'helpOrder', { player: id, friend: guid });
    player.tell(HELP_ASKED);
  },
};

export const productionHelpHooks: Hooks = {
  deeds: {
    /** A made-up friend comes to help, if there is still something to do. */
    helpOrder(world, { player, friend }: { player: string; friend: string }) {
      const [owner, helper] = [player, friend].map((guid) => personOf(world, guid));
      const production = owner && productionOf(world, owner);
      if (helper && production && !isFull(production) && !production.friends.some(({ guid }) => guid === friend)) helpWith(world, owner, helper);
    },
  },
  counted(player, deed) {
    if (deed === 'production') endRequests(player);
  },
  turns: [{ hour: 21, begin: askForHelp }],
};
