import { CHAT_TYPE_LOCAL, CHAT_TYPE_LOCAL_SYSTEM } from '../src/game/object/slots/globalworldmsg';
import type { Recorded } from '../src/game/object/recorded';
import { HtmlFormat } from '../src/utils/HtmlFormat';
import { StringU } from '../src/utils/StringU';
import type { Person } from './people';
import type { World } from './World';

/** Lines that a channel holds. */
const LINES = 50;

/** The channels, by what the fields of their lines are called, and the objects that hold them. */
interface Rings {
  LocalChat: Recorded<'globalworldmsg'>;
  WorldChat: Recorded<'globalworldmsg'>;
  JiTuanChat: Recorded<'jituanchat'>;
}

/** One line of a channel. */
export interface Line {
  /** Who says it; "system" for the game. */
  guid: string;
  name: string;
  head: string;
  sex: number;
  vip: number;
  level: number;
  /** CHAT_TYPE_… or, in a group, JITUAN_LOG_TYPE_… */
  type: number;
  text: string;
  /** In seconds. */
  time: number;
}

/** Writes a line over the oldest of its channel. Clients order lines by their time and know a new one by it, so no two have the same. */
export function say<Ring extends keyof Rings>(chat: Rings[Ring], ring: Ring, { guid, name, head, sex, vip, level, type, text, time }: Line): void {
  type Fields = { [field: string]: (...values: (number | string)[]) => number };
  const fields = chat as unknown as Fields;
  const count = fields[`Get${ring}MaxId`]();
  const place = count % LINES;
  const last = count ? fields[`Get${ring}Time`]((count - 1) % LINES) : 0;
  const values = { Guid: guid, Name: name, Head: head, Sex: sex, Vip: vip, Level: level, Type: type, Msg: text, Time: Math.max(time, last + 1) };
  for (const [field, value] of Object.entries(values)) fields[`Set${ring}${field}`](place, value);
  fields[`Set${ring}MaxId`](count + 1);
}

/** A line as somebody says it. */
export const lineOf = ({ guid, name, head, sex, vip, level }: Person, type: number, text: string, time: number): Line => ({
  guid,
  name,
  head,
  sex,
  vip,
  level,
  type,
  text,
  time,
});

/** Lets somebody be heard in the town, or in the whole world. */
export function speak(world: World, person: Person, type: number, text: string, time = world.seconds): void {
  say(world.object('globalworldmsg', 'global'), type === CHAT_TYPE_LOCAL ? 'LocalChat' : 'WorldChat', lineOf(person, type, text, time));
}

/** What somebody wrote, for the game to speak of: nothing in it can become markup. */
const quoted = (word: string): string => encodeURIComponent(HtmlFormat.escape(word));

/** A line of the game. The text may hold markup, and {0}, {1} … for what players wrote, such as their names and titles. */
export const lineWith = (text: string, words: readonly string[]): string => StringU.substitute1(text.replaceAll('%', '%25'), words.map(quoted));

/** Who says what nobody in the town has said. */
export const THE_GAME = { guid: 'system', name: '', head: '', sex: 0, vip: 0, level: 0 };

/** Tells the whole town. */
export function announce(world: World, text: string, ...words: string[]): void {
  const line = lineWith(text, words);
  say(world.object('globalworldmsg', 'global'), 'LocalChat', {
    ...THE_GAME,
    type: CHAT_TYPE_LOCAL_SYSTEM,
    text: line,
    time: world.seconds,
  });
}
