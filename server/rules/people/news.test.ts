/*
 * Lets a town live for five hours of its clock and compares what the system said in the chat with
 * the films that came out. Two films and two stars of a player are put in at the start, and just
 * two lines may come of them.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { loadTables } from '../../../test/support/tables';
import { filmsOf, town } from '../../people';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { tell } from '../hooks';
import { signStar } from '../star/starRecords';

beforeAll(loadTables);

it('speaks of the great films of the town and of a player, and of a great star, once each', () => {
  // Months count from 0, so this is the first of May, at 15:00.
  const world = new World({ clock: new Clock(new Date(2024, 4, 1, 15).getTime()) });
  const { player } = new TestGame(world);
  const begin = world.seconds;
  world.act(() => {
    const film = { at: begin, id: 1, name: 'Dawn', genre: 1, score: 9, ticket: 1, cast: [] };
    tell('film', player, { ...film, type: 4 });
    tell('film', player, { ...film, type: 6 });
    signStar(player, 12);
    signStar(player, 6);
  });
  const chat = world.object('globalworldmsg', 'global');
  const news = new Map<number, string>();
  // Sixty steps of five minutes. The chat has few places, so it is read after each step; the map
  // keeps a line that is seen twice only once, by its time.
  for (let hour = 0; hour < 5; hour += 1 / 12) {
    world.clock.advance(300_000);
    for (let place = 0; place < 50; place++)
      if (chat.GetLocalChatGuid(place) === 'system') news.set(chat.GetLocalChatTime(place), decodeURIComponent(chat.GetLocalChatMsg(place)));
  }
  // Winners at the wheel are told of, too, without a headline.
  const said = [...news.values()].filter((line) => line.startsWith('<font'));
  // Films of the last minute are left out, since a look tells only of a minute that is over.
  const out = town(world)
    .flatMap((person) => filmsOf(world, person))
    .filter(({ at, type }) => type === 5 && at >= begin && at < world.seconds - 60);
  // Without a film of the town the comparison below would prove little.
  expect(out.length).toBeGreaterThan(0);
  expect(said.length).toBe(out.length + 2);
  for (const word of ['Dawn', ...out.map(({ name }) => name)]) expect(said.filter((line) => line.includes(`《${word}》`))).toHaveLength(1);
});
