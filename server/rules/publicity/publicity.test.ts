/*
 * Plays gigs, official letters and cinema chains through requests of a test client, and checks
 * what the player then holds. Each test gets its own world with a fixed starting time and a player
 * who is already supplied with money and invitations. Where play would take long, game.change
 * writes the player's data directly, and the request under test follows. Refusals show as missing
 * answers or unchanged values. The recovery of things over time is also checked alone, by its
 * arithmetic.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { canPlayGig, chanceOf, fitsGig, GIGS, nextChain, talkChance } from '../../../src/game/data/publicity/publicityRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { reach } from '../quest/progress';
import { recover } from './recover';
import { signedStars } from '../star/starRecords';

/**
 * Months count from zero, so 4 is May; the hour is local time.
 */
const MORNING = new Date(2030, 4, 1, 10).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MORNING) }));
  game.change((player) => {
    player.data.SetCurJieQu(12);
    player.data.SetQiYeBuildLevel(4, 3);
    give(player, [item.diamonds, 5000, item.dollars, 1e9, item.gigInvitation, 20]);
  });
});
const me = () => game.app.player!;

// The period is 100 and EARLY is 2. After 98 seconds, 98 + 2 makes one period, and the next counts
// from 10002, slightly ahead of now, so being early gains nothing. After 97 the sum is 99 and the
// old time stays. After 3650, 36 periods are paid and the 50 seconds left over are kept in 9950.
it.each([
  ['never looked at', 0, [Infinity, 10000]],
  ['a moment early', 10000 - 98, [1, 10002]],
  ['too early', 10000 - 97, [0, 9903]],
  ['after hours', 10000 - 3650, [36, 9950]],
  ['set by a clock that was ahead', 99999, [0, 10000]],
])('what recovers, %s', (_name, at, expected) => {
  const { times, at: next } = recover({ seconds: 10000 } as World, at, 100);
  expect([times, next]).toEqual(expected);
});

it('sends stars to a gig, hurries them, and pays once', () => {
  const { data } = game.player;
  // Gives an empty list where too few signed stars fit, which flatMap then drops.
  const suits = (slot: number) => {
    const gig = Template.getTonggaoTempById(data.GetTongGaoId(slot))!;
    const stars = signedStars(game.player, true).filter((id) => fitsGig(gig, Template.getStarTempById(id)!));
    return stars.length >= gig.star ? { slot, gig, stars: stars.slice(0, gig.star) } : [];
  };
  const offers = Array.from({ length: GIGS }, (_, slot) => slot).flatMap(suits);
  expect(offers.length).toBeGreaterThanOrEqual(2);
  const [{ slot, gig, stars }] = offers;
  const held = countOf(game.player, item.gigInvitation);
  // The leading space and the trailing comma are deliberate: start_tonggao has to cope with both.
  const start = (ids: number[]) => game.ask((network) => network.call_start_tonggao(slot, ` ${ids.map((id) => `${id},`).join('')}`));
  // One star too many, then a star 99 in each place: neither may start the gig. The count of
  // invitations below shows that neither cost one.
  start([...stars, stars[0]]);
  start(stars.map(() => 99));
  expect(me().GetTongGaoState(slot)).toBe(0);
  start(stars);
  expect([me().GetTongGaoState(slot), me().GetTongGaoTime(slot), countOf(game.player, item.gigInvitation)]).toEqual([
    1,
    game.world.seconds + 60 * gig.time,
    held - 1,
  ]);
  const claim = () => game.ask((network) => network.call_lingqu_tonggao(slot)).length;
  expect(claim()).toBe(0);
  game.ask((network) => network.call_speed_tonggao(slot));
  // The entries run in order: the first claim is answered, the second finds an idle slot, and the
  // quest counter has risen just once.
  expect([claim(), claim(), me().GetTongGaoState(slot), me().GetZhuXianVal(14)]).toEqual([1, 0, 0, 1]);
});

it('opens with offers for the stars whom the player has by then, and those stand first', () => {
  const { data } = game.player;
  // Newcomers have nobody yet when they come.
  const alone = Template.data.tb_tonggao.filter(({ star }) => star === 3).slice(0, GIGS);
  // Fills the board with gigs that take three stars each, so that the offers checked below must
  // come from a new deal.
  game.change(() => alone.forEach(({ id }, slot) => data.SetTongGaoId(slot, id)));
  // Reaching this deed calls the counted hook, which deals all idle slots anew as long as no gig
  // has been collected.
  game.change((player) => reach(player, 'publicity', 1));
  const stars = signedStars(game.player, true).map((id) => Template.getStarTempById(id)!);
  const suits = Array.from({ length: GIGS }, (_, slot) => canPlayGig(Template.getTonggaoTempById(data.GetTongGaoId(slot))!, stars));
  expect(suits.slice(0, 2)).toEqual([true, true]);
  // Sorting puts true before false, so the list equals its sorted copy only if no unsuitable gig
  // stands before a suitable one.
  expect(suits).toEqual([...suits].sort((one, other) => Number(other) - Number(one)));
});

it('refreshes offers for nothing, for an item, for diamonds, and is sure of a great one in the end', () => {
  game.change((player) => give(player, [item.gigRefresh, 1]));
  const diamonds = me().GetDiamond();
  const refresh = () => game.ask((network) => network.call_refresh_tonggao());
  // The first refresh is free, the second uses up the item, and the third costs 10 diamonds.
  refresh();
  refresh();
  expect([countOf(game.player, item.gigRefresh), me().GetDiamond()]).toEqual([0, diamonds]);
  refresh();
  expect(me().GetDiamond()).toBe(diamonds - 10);
  let great = false;
  // The limit of 20 keeps the loop finite; the count of refreshes without a best gig must make one
  // certain before that.
  for (let time = 0; time < 20 && !great; time++) {
    refresh();
    great = Array.from({ length: GIGS }, (_, slot) => Template.getTonggaoTempById(me().GetTongGaoId(slot))!.stars).includes(5);
  }
  expect(great).toBe(true);
});

it('brings letters by and by, and thanks for each', () => {
  const ask = () => game.ask((network) => network.call_xcb_gw_time());
  ask();
  const most = me().GetXcbGwCount();
  // Letters never looked at recover whole, an infinite number, which the player's limit cuts to 3.
  expect(most).toBe(3);
  const before =
    me().GetDollar() +
    me().GetDiamond() +
    countOf(game.player, item.letter) +
    countOf(game.player, item.promotion) +
    countOf(game.player, item.expectationBooster);
  // Five answers meet three letters: the last two are refused and must not count for the quest.
  for (let time = 0; time < 5; time++) game.ask((network) => network.call_xcb_gw_dispose(1));
  expect([me().GetXcbGwCount(), me().GetXcbGwTypeId(), me().GetZhuXianVal(23)]).toEqual([0, 0, 3]);
  // What a letter brings depends on the draw, so the sum of the possible goods is compared.
  expect(
    me().GetDollar() +
      me().GetDiamond() +
      countOf(game.player, item.letter) +
      countOf(game.player, item.promotion) +
      countOf(game.player, item.expectationBooster),
  ).toBeGreaterThan(before);
  game.sleep(2);
  ask();
  expect([me().GetXcbGwCount(), me().GetXcbGwTypeId() > 0]).toEqual([1, true]);
  game.sleep(200);
  ask();
  expect(me().GetXcbGwCount()).toBe(3);
});

it('invests until a chain wants to talk, wins it as often as the page says, and lets it earn', () => {
  game.ask((network) => network.call_xcb_touzi_time());
  expect(me().GetXcbYxTouZi()).toBe(10);
  const chain = nextChain(0)!;
  const [dollars, investments] = [me().GetDollar(), me().GetXcbYxTouZi()];
  game.ask((network) => network.call_xcb_touzi(1));
  game.ask((network) => network.call_xcb_touzi(0));
  // Both requests together use up the ten investments and pay the price for each of them.
  expect([me().GetXcbYxTouZi(), dollars - me().GetDollar()]).toEqual([0, investments * chain.invest_cost[1]]);
  game.change(({ data }) => {
    data.SetXcbYxTouZi(100);
    // Only 5 points are missing, so the first of three requests fills the bar and the other two
    // must be free.
    data.SetXcbYxExp(chain.invest_limit - 5);
  });
  // Held down, the button outruns the answers: what is not needed any more costs nothing.
  const before = me().GetDollar();
  for (let time = 0; time < 3; time++) game.ask((network) => network.call_xcb_touzi(1));
  expect(before - me().GetDollar()).toBe(chain.invest_cost[1]);

  const team = signedStars(game.player, true).slice(0, 5);
  const stars = game.app.starMgr;
  const chance = chanceOf(team.map((id) => talkChance(chain, Template.getStarTempById(id)!, stars.getStarAbility(stars.getStarBYIndex(id - 1)!)))) / 100;
  const TALKS = 2000;
  let won = 0;
  for (let talk = 0; talk < TALKS; talk++) {
    // Each talk starts from the same state; otherwise a chain won or a failure before would change
    // the next one.
    game.world.act(() => {
      const { data } = game.player;
      data.SetXcbYxShouGouId(0);
      data.SetXcbYxTanPanCount(0);
      data.SetXcbYxExp(chain.invest_limit);
    });
    game.network.call_xcb_tanpan(JSON.stringify(team));
    game.world.clock.advance(10);
    if (game.player.data.GetXcbYxShouGouId()) won++;
  }
  // Allows six standard deviations. With a chance of 0.5 and 2000 talks that is about 0.067, so a
  // fair draw practically never fails here.
  expect(Math.abs(won / TALKS - chance)).toBeLessThan(6 * Math.sqrt((chance * (1 - chance)) / TALKS));

  game.change(({ data }) => {
    data.SetXcbYxShouGouId(1);
    data.SetXcbYxShouYiTime(game.world.seconds);
  });
  const collect = () => {
    const held = me().GetDollar();
    game.ask((network) => network.call_xcb_yx_guaji());
    return me().GetDollar() - held;
  };
  expect(collect()).toBe(0);
  game.sleep(10);
  expect(collect()).toBeGreaterThanOrEqual(10 * chain.add_money);
  game.sleep(1000);
  // After a long absence the earnings stay below 60 times the rate: they stop piling up.
  expect(collect()).toBeLessThan(60 * chain.add_money);
});

it('takes a part of the investment back after the last failure', () => {
  const chain = nextChain(0)!;
  game.change(({ data }) => {
    data.SetXcbYxExp(chain.invest_limit);
    // With four failures behind them, the next one is the last.
    data.SetXcbYxTanPanCount(4);
  });
  // Nobody suits everybody: one of the least promising stars alone fails soon.
  const alone = JSON.stringify(signedStars(game.player, true).slice(-1));
  let answer = '';
  // Even this star may win, so the state is set again before each try until a talk fails.
  while (!answer.includes('"succeed":0')) {
    game.change(({ data }) => {
      data.SetXcbYxShouGouId(0);
      data.SetXcbYxExp(chain.invest_limit);
      data.SetXcbYxTanPanCount(4);
    });
    [answer] = game.ask((network) => network.call_xcb_tanpan(alone));
  }
  // The failures start again from 0, and a quarter of the investment is lost.
  expect([me().GetXcbYxTanPanCount(), me().GetXcbYxExp()]).toEqual([0, chain.invest_limit * 0.75]);
});
