/*
 * Checks that rankings which are kept up piece by piece agree with the same lists worked out from
 * scratch. Players get random films and groups, then twenty acts change one player each, half of
 * them refused. After the filling, within some acts, at the end and in a second world on the same
 * storage, a plain sort of all rivals gives the order and places to expect.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../src/base/Clock';
import { loadTables } from '../test/support/tables';
import { gameDay } from './calendar';
import { part } from './Order';
import { filmsOf, personFrom, type TownFilm } from './people';
import { Refusal } from './Refusal';
import { beginProfile } from './rules/login/profile';
import { directorRanking, filmRanking, rivalGroup, madeRivals } from './rules/career/rivals';
import { tell } from './rules/hooks';
import { MemoryStorage } from './Storage';
import { World } from './World';

beforeAll(loadTables);

const PLAYERS = 120;
const GROUPS = 3;

it('places players as if everybody were compared with everybody, also after failed acts and a restart', () => {
  const storage = new MemoryStorage();
  const clock = new Clock(new Date(2030, 4, 1, 20).getTime());
  let world = new World({ clock, storage });
  const below = (count: number) => Math.floor(Math.random() * count);
  const release = (id: string) => {
    // Few different ones, so that many are equal.
    const film: TownFilm = { at: world.seconds, id: 1, name: '', genre: 1, type: 3, score: 1 + below(9), ticket: 1000 * below(30), cast: [] };
    tell('film', world.player(id), film);
  };
  for (let n = 0; n < PLAYERS; n++) {
    world.act(() => {
      const player = world.player(`p${n}_1`);
      beginProfile(player);
      player.data.SetPzGroup(1 + below(GROUPS));
      for (let count = below(4); count > 0; count--) release(player.id);
    });
  }

  const compare = () => {
    const day = gameDay(world);
    for (let group = 1; group <= GROUPS; group++) {
      const players = world.everybody().filter((player) => rivalGroup(player) === group);
      // Made rivals come first, then the players in the world's order. The sort below is stable,
      // so this decides how equals are expected to stand.
      const rivals = [
        ...madeRivals(world, group, day),
        ...players.map((player) => ({ person: personFrom(player), films: filmsOf(world, personFrom(player)) })),
      ];
      const films = rivals.flatMap(({ person: { guid }, films }) => films.map(({ ticket }) => ({ guid, ticket })));
      // Whoever has no film is left out instead of standing there with 0.
      const totals = rivals.flatMap(({ person: { guid }, films }) =>
        films.length ? { guid, ticket: films.reduce((sum, { ticket }) => sum + ticket, 0) } : [],
      );
      for (const [expected, ranking] of [
        [films, filmRanking(world, group)],
        [totals, directorRanking(world, group)],
      ] as const) {
        expected.sort((one, other) => other.ticket - one.ticket);
        expect(part(ranking, 0, Infinity).map(({ thing: { guid }, value: ticket }) => ({ guid, ticket }))).toEqual(expected);
        // For a player who has nothing in the list findIndex gives -1, and so place 0.
        expect(players.map((player) => ranking.placeOf(player))).toEqual(players.map(({ id }) => expected.findIndex(({ guid }) => guid === id) + 1));
      }
    }
  };
  world.act(compare);
  for (let turn = 0; turn < 20; turn++) {
    world.act(() => {
      const id = `p${below(PLAYERS)}_1`;
      release(id);
      world.player(id).data.SetPzGroup(1 + below(GROUPS));
      // Those who look within the act see what it has done so far.
      if (turn % 4 === 0) compare();
      // Odd turns are taken back, film and group alike. Those that compare within the act are 0,
      // 4, 8 and so on, which stay.
      if (turn % 2) throw new Refusal();
    });
  }
  world.act(compare);
  // Standings belong to one world, so this one works them out anew from what was stored.
  world = new World({ clock, storage });
  world.act(compare);
});
