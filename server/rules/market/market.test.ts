/*
 * Checks single waves of a market fight by their figures, then plays a whole city through the
 * network calls up to its sponsor. The long test is one chain: each step needs the market id and
 * the unpaid award that the fights before it have left. Strength is switched on and off through
 * the director's attributes, to win or lose at will.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { fightWave, FINAL, wonCities } from '../../../src/game/data/market/marketRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { inviteSponsor, thankSponsor } from '../film/sponsors';

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(new Date(2030, 4, 1, 10).getTime()) }));
  game.change((player) => {
    player.data.SetCurJieQu(3);
    player.data.SetQiYeBuildLevel(3, 1);
    give(player, [item.marketTicket, 60, item.dollars, 1e7]);
  });
});
const me = () => game.app.player!;
/**
 * The answer is the word DEAL_FOUGHT with JSON behind it. A refused fight tells nothing and gives
 * undefined.
 */
const fight = () =>
  game.ask((network) => network.call_signed(0)).map((told) => JSON.parse(told.slice('DEAL_FOUGHT'.length)) as { id: number; flag: number })[0];

// A score of 1000 still beats a rival of 1500 but not one of 1510, whatever the dollars; with 100
// dollars even an equal rival wins.
it.each([
  ['much stronger than the rival', 1000, 3000, 9999, [1, 1000, 50, 1000]],
  ['just strong enough, and rich', 1500, 1000, 1000, [1, 1000, 1000, 1000]],
  ['too weak, however rich', 1510, 1000, 1e9, [0, 1000, 1000, 986]],
  ['too poor', 1000, 1000, 100, [0, 100, 100, 224]],
  ['without a star', 1000, 0, 1000, [0, 1000, 1000, 0]],
])('a wave costs dollars: %s', (_who, pingfen, score, dollars, expected) => {
  const { flag, my_money, fight_money, rival_fight_money } = fightWave({ id_guanqia: 1, pingfen, meijin: 1000 }, score, dollars);
  expect([flag, my_money, fight_money, rival_fight_money]).toEqual(expected);
});

it('leads through a city to its sponsor, who comes to the next film', () => {
  // The rival of the final is beaten by stars alone.
  const final = Template.data.tb_guanqia.find(({ id_guanqia }) => id_guanqia === FINAL)!;
  const train = (level: number) => game.change(({ data }) => [0, 1, 2, 3, 4].forEach((type) => data.SetDirectorAttr(type, level)));
  train(1e5);
  // Every wave before the final has to be won in order, as a win moves on to the next id.
  for (let id = 1; id < final.id; id++) expect(fight()).toMatchObject({ id, flag: 1 });
  // What was won before is paid with the next fight.
  expect(me().GetMarketAwardId()).toBe(final.id - 1);
  train(0);
  // The lost final still pays the award left open, so its id falls to 0, while the market id stays
  // at the final.
  expect([fight(), me().GetMarketAwardId(), me().GetMarketId()]).toEqual([expect.objectContaining({ id: final.id, flag: 0 }), 0, final.id]);
  train(1e5);
  expect([fight().flag, wonCities(me().GetMarketId())]).toEqual([1, [1]]);

  const diamonds = countOf(game.player, item.diamonds);
  game.ask((network) => network.call_sponsor_award());
  // The second request must bring nothing, which the single reward below proves.
  game.ask((network) => network.call_sponsor_award());
  expect(countOf(game.player, item.diamonds) - diamonds).toBe(final.reward[1]);
  // Emptied so that only what the sponsor causes is compared.
  game.results.length = 0;
  game.change((player) => {
    inviteSponsor(player);
    thankSponsor(player);
  });
  expect(game.results).toEqual(['SPONSOR_AFTER {"id":1}']);
  // The next city is for those who have come further.
  expect([fight(), me().GetMarketId()]).toEqual([undefined, final.id + 1]);
});
