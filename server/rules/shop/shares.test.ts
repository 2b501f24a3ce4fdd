/*
 * Checks the rewards that can be had a second time for a video or for telling friends: the dollars
 * of a finished film and the gift of the sign-in. Each must be refused before there is something
 * to repeat, and paid once after.
 */
import { beforeEach, expect, it } from 'vitest';
import type { FilmResultInfo } from '../../../src/game/data/film/filmRecords';
import { item } from '../../../src/game/data/item';
import { loadTables } from '../../../test/support/tables';
import { FILM_STATE_RESULT } from '../../../src/game/object/slots/playerdata';
import type { Network } from '../../../src/core/Network';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';

loadTables();

let game: TestGame;
beforeEach(() => {
  game = new TestGame(new World({ developer: true }));
});

// The message names the percentage and the new sum: 1005 and 100 percent make 2010, while 10
// percent make 1105.5, which is rounded down.
it.each<[string, (network: Network) => void, string, number]>([
  ['a video', (network) => network.call_ad_award(5, 0, 0), 'SHARE_PAID 100|2010', 2010],
  ['friends', (network) => network.call_share_award(4), 'SHARE_PAID 10|1105', 1105],
])('lets a film earn more for %s, once', (_name, tell, told, dollars) => {
  expect(game.ask(tell)).toEqual([]);
  game.change(({ data }) => {
    data.SetFilmState(FILM_STATE_RESULT);
    data.SetFilmResultInfo(JSON.stringify({ award: [item.inspiration, 7, item.dollars, 1005] } satisfies Partial<FilmResultInfo>));
  });
  expect([...game.ask(tell), ...game.ask(tell)]).toEqual([told]);
  // The raised sum replaces the dollars in the stored result, and the inspiration stays at 7.
  expect((JSON.parse(game.player.data.GetFilmResultInfo()) as FilmResultInfo).award).toEqual([item.inspiration, 7, item.dollars, dollars]);
});

it('gives what the sign-in brought a second time, and no third', () => {
  const again = (network: Network): void => network.call_ad_award(4, 0, 0);
  expect(game.ask(again)).toEqual([]);
  game.ask((network) => network.call_sign(1));
  expect([...game.ask(again), ...game.ask(again)]).toEqual(['SHARE_PAID']);
});
