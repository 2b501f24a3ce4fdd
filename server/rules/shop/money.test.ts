/*
 * Plays through purchases, free rewards, film cards and the handing out of goods in a whole game
 * with its world. Each test starts with a fresh game at ten in the morning; change works directly
 * on the server's player, ask sends a request as the client would, and sleep moves the clock on by
 * hours. Results are mostly read from the client's player, so the checks also cover what reaches
 * the client.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { contract, starCard } from '../../../src/game/data/item';
import { dollarPurchase } from '../../../src/game/data/shop/moneyRules';
import { Template } from '../../../src/game/data/Template';
import { causedErrors } from '../../../test/support/errors';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { useFilmCard } from '../film/filmCards';
import { give } from '../items';

/** Ten in the morning. */
const MORNING = new Date(2030, 4, 1, 10).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MORNING) }));
});
/**
 * Looked up anew on each call, because game is replaced before every test and once within one.
 */
const me = () => game.app.player!;

it('sells dollars for diamonds, so often a day, from the second block on', () => {
  game.change(({ data }) => data.SetDiamond(1000));
  game.ask((network) => network.call_buy_dollar());
  expect([me().GetDiamond(), me().GetBuyDollarCount()]).toEqual([1000, 0]);
  game.change(({ data }) => data.SetCurJieQu(2));
  const before = me().GetDollar();
  // Six attempts, of which four count: the last two may change neither diamonds nor dollars.
  for (let time = 0; time < 6; time++) game.ask((network) => network.call_buy_dollar());
  const bought = [1, 2, 3, 4].map((purchase) => dollarPurchase(purchase, 2));
  expect([me().GetBuyDollarCount(), me().GetDiamond(), me().GetDollar()]).toEqual([
    4,
    1000 - bought.reduce((sum, { diamonds }) => sum + diamonds, 0),
    before + bought.reduce((sum, { dollars }) => sum + dollars, 0),
  ]);
  // Ten hours lead to 20:00, where the count still stands; one more reaches 21:00, when it starts
  // again.
  game.sleep(10);
  expect(me().GetBuyDollarCount()).toBe(4);
  game.sleep(1);
  expect(me().GetBuyDollarCount()).toBe(0);
});

it('gives free rewards as often as a day allows, and those that a client could make up to developers', () => {
  const draws = () => game.ask((network) => network.call_ad_award(3, 0, 0)).length;
  const claims = () => {
    const before = [me().GetDiamond(), me().GetDollar()];
    for (const kind of [1, 1, 7, 7, 7, 0, 4, 13, 255]) game.ask((network) => network.call_ad_award(kind, 9, 9));
    // Nobody answers the last ones.
    causedErrors();
    return [me().GetDiamond() - before[0], me().GetDollar() - before[1]];
  };
  expect([draws(), draws(), claims()]).toEqual([1, 0, [0, 0]]);
  // From ten in the morning to midnight, after which one draw is answered again.
  game.sleep(14);
  expect([draws(), draws(), me().GetAdLimitCount(6)]).toEqual([1, 0, 0]);
  game = new TestGame(new World({ clock: new Clock(MORNING), developer: true }));
  // The same requests that brought nothing before now pay 10 diamonds and twice the dollars of a
  // first purchase in block 1.
  expect(claims()).toEqual([10, 2 * dollarPurchase(1, 1).dollars]);
});

it('brings film cards back, one after another, up to three', () => {
  game.change(useFilmCard);
  game.change(useFilmCard);
  const cards = () => {
    game.ask((network) => network.call_reply_film_card());
    return [me().GetFilmCard(), me().GetFilmCardReplyTime()];
  };
  const next = game.world.seconds + 1200;
  expect(cards()).toEqual([1, next]);
  // 0.4 hours are 1440 seconds, enough for one card at 1200. The next is due 1200 seconds after
  // the first was due, not after the request, so the 240 seconds left over are not lost.
  game.sleep(0.4);
  expect(cards()).toEqual([2, next + 1200]);
  game.sleep(5);
  expect(cards()).toEqual([3, 0]);
  // Cards that were won stay, however many there are.
  game.change((player) => give(player, [4, 5]));
  game.change(useFilmCard);
  // Three cards and five won make eight, less the one used. Seven is still above three, so no time
  // for a next card is set.
  expect(cards()).toEqual([7, 0]);
});

it('puts rewards where they belong, and says what the player got', () => {
  const block = dollarPurchase(1, 1).dollars / 17;
  game.change(({ data }) => data.SetDollar(0));
  // More than one star is needed so that the check below can tell a reward multiplied by stars
  // from a flat one.
  const script = Template.data.tb_juben.findLast(({ stars }) => stars > 1)!;
  const [card, pages, page] = [starCard(50), contract(50), Template.getStarTempById(50)!.cost / 2];
  const got = (...goods: number[]) => {
    let list: number[] = [];
    game.change((player) => (list = give(player, goods)));
    return list;
  };
  // Item 60 comes back as item 2 with its worth in dollars, while the two portions of item 5 stay
  // separate in the answer.
  expect(got(60, 2, 3, 100, 5, 3, 5, 4, 1045, 1, pages, 6)).toEqual([2, 2 * block, 3, 100, 5, 3, 5, 4, 1045, 1, pages, 6]);
  expect([got(504 + script.id, 1), got(504 + script.id, 2)]).toEqual([
    [504 + script.id, 1],
    [14, 40 * script.stars],
  ]);
  // The first of three cards stays a card and the other two become pages, half the star's cost for
  // each. Once the card is there, a further one brings pages only.
  expect([got(card, 3), got(card, 1)]).toEqual([
    [card, 1, pages, 2 * page],
    [pages, page],
  ]);
  // Nobody is liked in general: that is lost, and nothing else.
  expect([got(17, 1, 1, 10), causedErrors()]).toEqual([[1, 10], ['Nothing can hold item 17, which is of type 0.']]);
  const { itemMgr, starMgr } = game.app;
  // The totals add up over all calls above: item 5 holds 3 + 4 = 7, and star 50, at index 49, has
  // the 6 pages given directly plus those of three surplus cards.
  expect([
    me().GetDollar(),
    me().GetLevel(),
    itemMgr.getItemCount(1, 5),
    itemMgr.getItemCount(1),
    itemMgr.getItemCount(0, 1045),
    starMgr.GetStarDebris(49),
  ]).toEqual([2 * block, 2, 7, 1, 1, 6 + 3 * page]);
  expect(game.player.scenario.GetScenarioId(script.id - 1)).toBe(script.id);
});
