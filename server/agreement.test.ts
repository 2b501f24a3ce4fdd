/*
 * Sends 20,000 random requests from three players into one world and checks that what two sides
 * record about the same thing still agrees. Requests are records filled with made-up values, and
 * their effects pile up over the run. At every 400th the clock moves on and contradictions lists
 * the rules that are broken for a player, so an empty list means agreement.
 */
import { beforeAll, expect, it } from 'vitest';
import { item } from '../src/game/data/item';
import { loadTables } from '../test/support/tables';
import { codecs } from '../src/hanlder/kind';
import { getFuncName } from '../src/hanlder/Protocols';
import { Random } from '../src/utils/Random';
import { friendsOf } from './rules/people/bonds';
import { allGroups } from './rules/groups/membership';
import type { Player } from './Player';
import { answer } from './rules/index';
import { give } from './rules/items';
import { signedStars } from './rules/star/starRecords';
import { Session } from './Session';
import { TestGame } from '../test/support/TestGame';
import { World } from './World';

const REQUESTS = 20_000;
const places = Array.from({ length: 1500 }, (_, place) => place);
const random = new Random();
const oneOf = <Thing>(things: readonly Thing[]): Thing => things[random.randInt(0, things.length - 1)];
/** Requests about others, and about things. */
const MEANT = /friend|jituan|stock|item|buy|mail/;

beforeAll(loadTables);

/** What can't be, whatever anybody has asked for. */
function contradictions(world: World, player: Player): string[] {
  const { id, data, stock } = player;
  const others = world.everybody();
  const friends = friendsOf(player);
  const things = places.map((place) => player.item.GetEntry(place)).filter(Boolean);
  // Adds up this player's shares in the first 20 stock places of everybody with a character. The
  // sum has no start value, so there must be at least one such player.
  const sold = others
    .flatMap((other) => places.slice(0, 20).map((place) => (other.stock.GetStockOtherGuid(place) === id ? other.stock.GetStockOtherCount(place) : 0)))
    .reduce((sum, count) => sum + count);
  // True marks a broken rule. Ids of groups that list the player are joined with commas, so being
  // in two gives "a,b", which equals no single id. An item place needs both an entry and a count,
  // or neither.
  const cases = {
    'a friend who knows nothing of it': others.some((other) => friends.includes(other.id) && !friendsOf(other).includes(id)),
    'a group that does not know its member':
      allGroups(world)
        .flatMap((group) => (group.placeOf(id) < 0 ? [] : group.id))
        .join() !== data.GetJiTuanGuid(),
    'a thing at two places, or a place that counts nothing':
      new Set(things).size < things.length || places.some((place) => !player.item.GetEntry(place) !== !player.item.GetItemCount(place)),
    'shares that nobody holds': stock.GetStockHold() + stock.GetStockCirculate() + sold !== stock.GetStockTotalCount(),
  };
  return Object.entries(cases).flatMap(([name, is]) => (is ? [name] : []));
}

it('what players have with each other stays the same for both, whatever they ask', () => {
  const world = new World({ developer: true, onSilence: () => {} });
  const games = ['Ada', 'Bob', 'Cid'].map((name) => new TestGame(world, name));
  const players = games.map((game) => {
    game.change(({ data }) => {
      data.SetCurJieQu(14);
      data.SetVip(9);
      for (const building of [0, 1, 2, 3, 4, 5]) data.SetQiYeBuildLevel(building, 2);
    });
    game.leave();
    return { player: game.player, session: new Session(world, { send: () => {}, close: () => {} }) };
  });
  const kinds = codecs.flatMap((codec, kind) => (codec && MEANT.test(getFuncName(kind)!) ? [{ codec, name: getFuncName(kind)! }] : []));
  for (let count = 0; count < REQUESTS; count++) {
    const { player, session } = oneOf(players);
    const { codec, name } = oneOf(kinds);
    const stars = signedStars(player, true).slice(0, random.randInt(1, 5));
    const texts = [
      ...players.map((one) => one.player.id),
      player.data.GetJiTuanGuid(),
      '',
      'Night',
      JSON.stringify(stars),
      stars.join('|'),
      ` ${stars.join()},`,
      JSON.stringify(stars.map((id) => ({ id }))),
    ];
    // The empty value tells a field's type: one that starts as an empty text draws a text, any
    // other a number.
    const request = Object.assign(
      new codec.Record(),
      Object.fromEntries(
        Object.entries(new codec.Record()).map(([field, empty]) => [field, empty === '' ? oneOf(texts) : oneOf([0, 1, 2, 3, 5, 8, 17, 60, 5000])]),
      ),
    );
    // If a request throws, the act takes its changes back and the loop goes on.
    world.act(() => {
      session.player = player;
      player.session = session;
      answer(session, name, request);
    });
    if (count % 400) continue;
    // Jumps ahead by a second, a minute or seven hours. The 1100 milliseconds that follow outlast
    // the 1000 of the world's timekeeping loop.
    world.clock.advance(1, world.clock.time + oneOf([1, 60, 7 * 3600]) * 1000);
    world.clock.advance(1100);
    for (const { player } of players) {
      world.act(() => void give(player, [item.dollars, 1e9, item.diamonds, 2000]));
      // The message names just the latest request, though an earlier one since the last check may
      // have caused the contradiction.
      expect(contradictions(world, player), `after ${name} ${JSON.stringify(request)}`).toEqual([]);
    }
  }
});
