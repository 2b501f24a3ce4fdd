import { PRIVATE_LINE } from '../../../src/game/data/people/socialRules';
import type { PrivateChatMessage } from '../../../src/game/data/people/socialRecords';
import { FRIEND_BIT_IS_MSG } from '../../../src/game/object/slots/social';
import { MSG_QUERY_MESSAGE } from '../../../src/hanlder/messages';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { MathU } from '../../../src/utils/MathU';
import { bondOf, closer, friendAt, setFlag } from './bonds';
import { gameDay } from '../../calendar';
import { personOf } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import type { World } from '../../World';
import { later } from '../days';
import { playerOf } from './friends';
import type { Hooks } from '../hooks';
import { chatter } from './townTalk';

/* What friends tell each other alone. */

const { OPRATE_CHAT, OPRATE_CHAT_ERROR_CONTENT, OPRATE_CHAT_COOLING } = Operation_Fields;
const LINES = 50;
/** Seconds between two lines; clients wait one more. */
const PAUSE = 4;
/** How much closer two come with the first words of a day. */
const CLOSER = 5;
/** Seconds in which made-up friends answer. */
const ANSWERING = [5, 40] as const;

/** Whoever asks gets the whole talk. It is never sent unasked: a page that shows another friend's would draw it under their name. */
function show(player: Player, guid: string): void {
  const { lines } = bondOf(player.world, player.id, guid);
  player.answer(MSG_QUERY_MESSAGE, { guid, message: JSON.stringify(lines) });
}

/** Keeps a line, and tells whom it is for that there is one. */
function write(world: World, from: string, to: string, message: string): void {
  const bond = bondOf(world, from, to);
  const last = bond.lines.at(-1);
  if (!last || gameDay(world, last.time) !== gameDay(world)) closer(world, from, to, CLOSER);
  const line: PrivateChatMessage = { talk_guid: from, message, time: world.seconds };
  bond.lines = [...bond.lines, line].slice(-LINES);
  const person = personOf(world, to);
  const player = person && playerOf(world, person);
  if (player) setFlag(player, from, FRIEND_BIT_IS_MSG, true);
}

export const talks: Rules = {
  query_message(player, { guid }) {
    if (friendAt(player, guid) < 0) throw new Refusal();
    setFlag(player, guid, FRIEND_BIT_IS_MSG, false);
    show(player, guid);
  },

  friend_chat(player, { guid, message }) {
    const { id, world } = player;
    const own = bondOf(world, id, guid).lines.findLast(({ talk_guid }) => talk_guid === id);
    if (friendAt(player, guid) < 0) throw new Refusal();
    if (!message.trim() || message.length > PRIVATE_LINE || !isDecent(message)) throw new Refusal(OPRATE_CHAT, OPRATE_CHAT_ERROR_CONTENT);
    if (own && Math.abs(world.seconds - own.time) < PAUSE) throw new Refusal(OPRATE_CHAT, OPRATE_CHAT_COOLING);
    write(world, id, guid, message);
    show(player, guid);
    if (personOf(world, guid)?.made) later(world, MathU.randomRange(...ANSWERING), 'answerFriend', { player: id, friend: guid });
  },
};

export const talkHooks: Hooks = {
  deeds: {
    answerFriend(world, { player: id, friend }: { player: string; friend: string }) {
      const player = world.find(id);
      if (player && friendAt(player, friend) >= 0) write(world, friend, id, chatter(world, 'friend'));
    },
  },
};
