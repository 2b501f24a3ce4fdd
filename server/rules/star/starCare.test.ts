/*
 * Plays requests about a star's badge, fondness, vouchers and car through a test game and compares
 * answers, stock and attributes with the tables. Each test starts from a new world at midday in
 * the same city block, so no stock or level carries over. The tests set exact amounts first, send
 * requests, and then read what is left. Refusals are checked by comparing the state of all the
 * player's objects before and after.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import type { Network } from '../../../src/core/Network';
import { carGains } from '../../../src/game/data/car/carRules';
import { pairsOf } from '../../../src/game/data/pairs';
import { contract, item, starCard } from '../../../src/game/data/item';
import { badgeOf, prestigeSpent } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { MIDDAY } from '../../../test/support/midday';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';

const STAR = 17;
/**
 * Requests about badges name the star by id, while records and car requests count from zero: star
 * 17 is record 16.
 */
const INDEX = STAR - 1;
const BLOCK = 9;

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MIDDAY), developer: true }));
  game.change(({ data }) => data.SetCurJieQu(BLOCK));
});
afterEach(() => void vi.restoreAllMocks());

const held = (id: number) => countOf(game.player, id);
/**
 * Sets exact amounts instead of adding: with 30 in stock, asking for 10 gives -20. Tests can
 * therefore state what must be left over as a plain number.
 */
const hold = (...pairs: number[]) => game.change((player) => pairsOf(pairs).forEach(([id, count]) => give(player, [id, count - countOf(player, id)])));
const star = () => game.app.starMgr.getStarBYIndex(INDEX)!;
const main = () => star().starAttrByType(star().starTemp!.major_attr);
/** Whether a request changes nothing and gets no answer. */
function ignored(send: (network: Network) => void): boolean {
  const state = () => game.player.objects.map((object) => object.tostring().join()).join();
  const before = state();
  // The request has to run before the second snapshot, and the left side of && does run first. Any
  // answer at all already counts as not ignored.
  return game.ask(send).length === 0 && state() === before;
}

it('forges badges: what a step costs is gone, charms help, and taking it off gives the prestige back', () => {
  const up = (charmed = 0) => game.ask((network) => network.call_star_badge_up(STAR, charmed));
  const plain = main();
  // Costs are flat pairs of item and count, so the second number is the amount. One less than that
  // must be refused.
  const [, first] = badgeOf(0).cost;
  hold(item.prestige, first - 1);
  expect(ignored((network) => network.call_star_badge_up(STAR, 0))).toBe(true);
  hold(item.prestige, 5000, item.luckyCharm, 1);
  // The first step needs no luck, so nothing can help it.
  expect(ignored((network) => network.call_star_badge_up(STAR, 1))).toBe(true);
  // The entries are evaluated from left to right, so the stock is read after the step has been
  // paid.
  expect([up(), held(item.prestige)]).toEqual([['BADGE_IMPROVED {"succeed":1,"cur_id":1}'], 5000 - first]);
  const badge = badgeOf(1);
  // The flat bonus goes in before the percentage: 200 with 20 more and 10 percent on top makes
  // 242, not 240.
  expect(main()).toBe(Math.round((plain + badge.total_add) * (1 + badge.all_add / 100)));

  // Between the two odds a charm decides.
  const between = (badge.probability1 + 1) / 100;
  // The roll is multiplied by 100 and must stay below the odds. This one lies a point above the
  // plain odds, so the plain step fails and still costs its prestige, while the level stays 1.
  vi.spyOn(Math, 'random').mockReturnValue(between);
  expect([up(), held(item.prestige), game.app.starMgr.GetStarBadgeLv(INDEX)]).toEqual([
    ['BADGE_IMPROVED {"succeed":0,"cur_id":1}'],
    5000 - first - badge.cost[1],
    1,
  ]);
  // The roll is still the same; the charm alone turns failure into success, and it is used up.
  expect([up(1), held(item.luckyCharm)]).toEqual([['BADGE_IMPROVED {"succeed":1,"cur_id":2}'], 0]);

  // Another badge waits for its city block.
  const last = Template.data.tb_streng.find(({ ascend }) => ascend)!;
  // Writes the level straight into the record, which skips all the steps in between and their
  // costs.
  game.change(({ star }) => star.SetStarBadgeLv(INDEX, last.streng_id));
  hold(item.diamonds, 1000);
  expect(ignored((network) => network.call_star_badge_up(STAR, 0))).toBe(true);
  // A block equal to the limit is enough, as only a lower one is refused.
  game.change(({ data }) => data.SetCurJieQu(last.limit));
  const { cost } = last;
  // This cost has two pairs: items at places 0 and 2, their counts at 1 and 3.
  const [prestige, diamonds] = [held(cost[0]), held(cost[2])];
  // Two taps at once are one step.
  const twice = game.ask((network) => [0, 0].forEach((charmed) => network.call_star_badge_up(STAR, charmed)));
  // The second request falls within the blink after the first and is refused before paying, so
  // each cost is missing once.
  expect([twice, prestige - held(cost[0]), diamonds - held(cost[2])]).toEqual([
    [`BADGE_IMPROVED {"succeed":1,"cur_id":${last.streng_id + 1}}`],
    cost[1],
    cost[3],
  ]);

  // What comes back is reckoned from the level reached, not from what this test paid: the levels
  // that were skipped count, the failed step does not.
  const spent = prestigeSpent(last.streng_id + 1);
  const before = held(item.prestige);
  expect(game.ask((network) => network.call_star_badge_relieve(STAR))).toEqual([
    `BADGE_TAKEN_OFF {"id":${last.streng_id + 2},"award":[${item.prestige},${spent}]}`,
  ]);
  // Without the badge the attribute is back at its first value, and there is nothing left to take
  // off a second time.
  expect([held(item.prestige) - before, main(), ignored((network) => network.call_star_badge_relieve(STAR))]).toEqual([spent, plain, true]);
});

it('sells prestige, so often a day', () => {
  hold(item.diamonds, 1000);
  const paid = [0, 1, 2, 3].map(() => {
    const before = held(item.diamonds);
    game.ask((network) => network.call_star_badge_buy_item());
    return before - held(item.diamonds);
  });
  // The price rises with the third purchase; the fourth is refused and costs 0.
  expect([paid, held(item.prestige)]).toEqual([[20, 20, 30, 0], 300]);
});

it('lets stars like the player more, as far as the city block goes', () => {
  const plain = main();
  const levels = Template.data.tb_friendly.filter(({ limit }) => limit <= BLOCK);
  // Exactly the pages for all levels open in this block, so that none may be left after the loop.
  hold(
    contract(STAR),
    levels.reduce((sum, { consume }) => sum + consume, 0),
  );
  for (const { id } of levels) expect(game.ask((network) => network.call_haogan_star(STAR))).toEqual([`LIKED_MORE ${id}`]);
  // The bonus is in ten-thousandths, and the last level's replaces the earlier ones instead of
  // adding to them: 500 would be 5 percent.
  expect([held(contract(STAR)), main()]).toEqual([0, Math.round(plain * (1 + levels.at(-1)!.add_attr[0] / 10_000))]);
  hold(contract(STAR), 999);
  expect(ignored((network) => network.call_haogan_star(STAR))).toBe(true);
});

it('trades vouchers for the greatest stars, or for half of their contract', () => {
  // Skips the first star with six marks and takes the second.
  const [, other] = Template.data.tb_star.filter(({ stars }) => stars === 6);
  const MYSTERY = 41;
  hold(item.starVoucher, 3);
  expect(ignored((network) => network.call_exchange_star(STAR))).toBe(true);
  expect(game.ask((network) => network.call_exchange_star(other.id))).toContain(`DRAWN [${other.item_id},1]`);
  // The star is signed by now, so the same request brings half of the contract's pages instead.
  expect(game.ask((network) => network.call_exchange_star(other.id))).toEqual([`DRAWN [${other.item_id},${other.cost / 2}]`]);
  expect(game.ask((network) => network.call_exchange_star(MYSTERY))).toContain(`DRAWN [${starCard(MYSTERY)},1]`);
  // A roster of one place is already full, so the voucher must stay.
  game.change(({ data }) => data.SetStarGrid(1));
  hold(item.starVoucher, 1);
  expect([ignored((network) => network.call_exchange_star(6)), held(item.starVoucher)]).toEqual([true, 1]);
});

it('buys, modifies, advances, repaints and supplies a car, which counts in the star', () => {
  const plain = main();
  // Level, stage, owned skins and the skin in use, in this order; gain() reads them by place.
  const car = () => {
    const { starMgr } = game.app;
    return [starMgr.GetStarMountLevelId(INDEX), starMgr.GetStarMountStage(INDEX), star().getCarList().join(), starMgr.GetStarUseMountSkin(INDEX)];
  };
  const gain = () => {
    const pairs = carGains(star().starTemp!, { level: car()[0] as number, stage: car()[1] as number, skins: star().getCarList(), skin: car()[3] as number });
    // The gains are pairs too: the value stands right after its attribute.
    return pairs[pairs.indexOf(star().starTemp!.major_attr) + 1];
  };
  const index = INDEX;
  hold(item.diamonds, 99);
  expect([ignored((network) => network.call_activate_mount(index)), ignored((network) => network.call_upgrade_mount_stage(index))]).toEqual([true, true]);
  hold(item.diamonds, 5000);
  game.ask((network) => network.call_activate_mount(index));
  // The purchase took 200 diamonds and brought level 1, stage 0 and the first skin, already in
  // use.
  expect([car(), held(item.diamonds), main() - plain]).toEqual([[1, 0, '1', 1], 4800, gain()]);
  expect(ignored((network) => network.call_activate_mount(index))).toBe(true);

  // Five modifications, then the next stage has to come first.
  hold(item.coatings, 9999, item.carPart, 9999, item.carEngine, 9999);
  // More tries than can succeed: from level 1 five go through and end at 6, the other four change
  // nothing.
  for (let level = 0; level < 9; level++) game.ask((network) => network.call_upgrade_mount(index));
  expect(car()[0]).toBe(6);
  for (let stage = 0; stage < 9; stage++) game.ask((network) => network.call_upgrade_mount_stage(index));
  // The third stage brings a skin of its own.
  expect([car(), game.app.player!.GetSevenDayVal(15), main() - plain]).toEqual([[6, 4, '1,3', 1], 4, gain()]);

  for (const skin of [3, 5, 6, 0, 99])
    expect(
      ignored((network) => network.call_buy_mount_skin(index, skin)),
      `skin ${skin}`,
    ).toBe(true);
  expect(game.ask((network) => network.call_buy_mount_skin(index, 2))).toEqual(['SKIN_BOUGHT 2']);
  expect(game.ask((network) => network.call_use_mount_skin(index, 2))).toEqual(['SKIN_CHANGED 1|2']);
  // Skin 2 is in use already and skin 4 is not owned; neither request may alter the car.
  expect([ignored((network) => network.call_use_mount_skin(index, 2)), ignored((network) => network.call_use_mount_skin(index, 4)), car()]).toEqual([
    true,
    true,
    [6, 4, '1,2,3', 2],
  ]);
  // The record keeps one total over all attributes, so only the odd places, the values, are
  // summed: [0, 30, 2, 20] gives 50.
  expect([main() - plain, game.player.star.GetStarMountAttr(INDEX)]).toEqual([
    gain(),
    star()
      .getCarAttr()
      .reduce((sum, value, place) => sum + (place % 2 ? value : 0), 0),
  ]);

  const { show, cost } = Template.getBujizhanTempById(1)!;
  // Enough for exactly four bags, so the purchase below must end at 0 diamonds.
  hold(item.diamonds, 4 * cost[1]);
  for (const [id, count] of [
    [0, 1],
    [4, 1],
    [1, 0],
    [1, 5],
  ])
    expect(ignored((network) => network.call_buy_mount_gift_bag(id, count))).toBe(true);
  const parts = held(show[0]);
  const [bought] = game.ask((network) => network.call_buy_mount_gift_bag(1, 4));
  // Counts are multiplied by four, item ids are not.
  expect([bought, held(show[0]) - parts, held(item.diamonds)]).toEqual([
    `SUPPLIES_BOUGHT ${JSON.stringify(show.map((value, place) => (place % 2 ? 4 * value : value)))}`,
    4 * show[1],
    0,
  ]);
});
