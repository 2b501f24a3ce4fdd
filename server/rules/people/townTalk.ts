import { CHATTER, type Occasion } from '../../../content/chatter';
import { CHAT_TYPE_LOCAL, CHAT_TYPE_WORLD } from '../../../src/game/object/slots/globalworldmsg';
import { MathU } from '../../../src/utils/MathU';
import { speak } from '../../notices';
import { town } from '../../people';
import type { World } from '../../World';
import { later } from '../days';
import type { Hooks } from '../hooks';

/* The made-up directors talk, so that nobody who plays alone stands in an empty town. */

/** Nothing is said again within so many lines. */
const MEMORY = 50;
/** Seconds between two lines, and until somebody answers a player. */
const BETWEEN = [40, 120] as const;
const ANSWERING = [4, 15] as const;
const ANSWERS = 0.7;
/** Every so many lines one goes to the whole world. */
const WORLDLY = 3;
/** So many small talks an empty channel begins with. */
const EARLIER = 12;
/** Seconds between two of them. */
const TALK = 4;
const APART = [1800, 5400] as const;
/** How often somebody looks whether it is time for a line. */
const LOOK = 5;

/** What there is to say at an hour of the day. */
const timely = (hour: number): Occasion => (hour < 5 || hour >= 22 ? 'night' : hour < 11 ? 'morning' : hour < 17 ? 'day' : 'evening');

/** A line for an occasion that nobody has said lately. */
export function chatter(world: World, ...occasions: Occasion[]): string {
  const { said } = world.note('chatter', { said: [] as string[] });
  const lines = occasions.flatMap((occasion) => CHATTER[occasion]);
  const fresh = lines.filter((line) => !said.includes(line));
  const line = MathU.oneOf(fresh.length ? fresh : lines);
  said.push(line);
  said.splice(0, said.length - MEMORY);
  return line;
}

function talk(world: World, type: number, time = world.seconds): void {
  const hour = new Date(time * 1000).getHours();
  speak(world, MathU.oneOf(town(world)), type, chatter(world, 'any', timely(hour)), time);
}

/** Most of the time somebody answers a player. */
export function answerChatLater(world: World, type: number): void {
  if (Math.random() < ANSWERS) later(world, MathU.randomRange(...ANSWERING), 'answer', { type });
}

export const townTalkHooks: Hooks = {
  enter({ world }) {
    const chat = world.object('globalworldmsg', 'global');
    for (const [type, count] of [
      [CHAT_TYPE_LOCAL, chat.GetLocalChatMaxId()],
      [CHAT_TYPE_WORLD, chat.GetWorldChatMaxId()],
    ]) {
      if (count) continue;
      const pauses = Array.from({ length: EARLIER }, (_, place) => (place % TALK ? MathU.randomRange(...BETWEEN) : MathU.randomRange(...APART)));
      pauses.forEach((_, place) => talk(world, type, world.seconds - pauses.slice(place).reduce((sum, pause) => sum + pause, 0)));
    }
  },
  deeds: {
    answer: (world, { type }: { type: number }) =>
      speak(world, MathU.oneOf(town(world)), type === CHAT_TYPE_LOCAL ? type : CHAT_TYPE_WORLD, chatter(world, 'answer')),
  },
  beats: [
    {
      every: LOOK,
      run(world) {
        const plan = world.note('talk', { next: 0, count: 0 });
        // A time further ahead than any pause comes from a clock that was wrong.
        if (plan.next > world.seconds && plan.next - world.seconds <= BETWEEN[1]) return;
        if (plan.next) talk(world, ++plan.count % WORLDLY ? CHAT_TYPE_LOCAL : CHAT_TYPE_WORLD);
        plan.next = world.seconds + MathU.randomRange(...BETWEEN);
      },
    },
  ],
};
