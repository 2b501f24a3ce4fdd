/*
 * Takes a line that a player wants to say, checks it and passes it on. A line of the kind
 * CHAT_TYPE_JITUAN goes into the chat object of the player's group; other kinds are spoken to the
 * world and may be answered later. The checks throw a Refusal before anything is paid or said, and
 * the time is noted last, in memory only.
 */
import { item } from '../../../src/game/data/item';
import { CHAT_LINE, LINK_LINE } from '../../../src/game/data/people/socialRules';
import { CHAT_TYPE_JITUAN, CHAT_TYPE_LABA, CHAT_TYPE_LOCAL, CHAT_TYPE_WORLD } from '../../../src/game/object/slots/globalworldmsg';
import { JITUAN_LOG_TYPE_LT } from '../../../src/game/object/slots/jituanchat';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { lineOf, say, speak } from '../../notices';
import { personFrom } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import { pay } from '../items';
import { answerChatLater } from './townTalk';

const { OPRATE_CHAT, OPRATE_CHAT_ERROR_TYPE, OPRATE_CHAT_ERROR_CONTENT, OPRATE_CHAT_COOLING, OPRATE_CHAT_NOT_JITUAN } = Operation_Fields;
const refusal = (reason: number): Refusal => new Refusal(OPRATE_CHAT, reason);

/** Seconds that clients wait between two lines, by kind. One less is asked for: the ways of both may differ. */
const PAUSES: { [type: number]: number | undefined } = { [CHAT_TYPE_LOCAL]: 5, [CHAT_TYPE_WORLD]: 10, [CHAT_TYPE_LABA]: 0, [CHAT_TYPE_JITUAN]: 5 };
/** When each player said something last, by kind. Nobody has to know that after a restart. */
const spoken = new WeakMap<Player, { [type: number]: number }>();

export const chat: Rules = {
  chat_send(player, { type, content }) {
    const { world, data } = player;
    const pause = PAUSES[type];
    // Compared with undefined because a loudspeaker's pause of 0 is valid.
    if (pause === undefined) throw refusal(OPRATE_CHAT_ERROR_TYPE);
    // Only a loudspeaker is written on several lines.
    const text = type === CHAT_TYPE_LABA ? content.replace(/\s+/g, ' ') : content;
    if (!text.trim() || text.length > (type === CHAT_TYPE_JITUAN ? LINK_LINE : CHAT_LINE) || !isDecent(text)) throw refusal(OPRATE_CHAT_ERROR_CONTENT);
    const times = spoken.get(player) ?? {};
    // A local line is refused less than 4 seconds after the last one (5 - 1). For a loudspeaker
    // the limit is -1, which no distance falls below. The absolute value keeps a clock that was
    // set back from blocking somebody for long.
    if (type in times && Math.abs(world.seconds - times[type]) < pause - 1) throw refusal(OPRATE_CHAT_COOLING);
    const person = personFrom(player);
    if (type === CHAT_TYPE_JITUAN) {
      const group = data.GetJiTuanGuid();
      if (!group) throw refusal(OPRATE_CHAT_NOT_JITUAN);
      say(world.object('jituanchat', group), 'JiTuanChat', lineOf(person, JITUAN_LOG_TYPE_LT, text, world.seconds));
    } else {
      // Paid before speaking, so that a payment that throws leaves nothing said.
      if (type === CHAT_TYPE_LABA) pay(player, [item.loudspeaker, 1]);
      speak(world, person, type, text);
      answerChatLater(world, type);
    }
    // Reached only by lines that went out: a refused one doesn't prolong the pause. The copy keeps
    // the times of the other kinds.
    spoken.set(player, { ...times, [type]: world.seconds });
  },
};
