/*
 * Plays the shop's offers from the player's side and checks what they bring, how often, and what
 * is refused. Before each test a new world opens at nine in the morning and is kept in the shared
 * variable game, which the helpers read. A test prepares the player with game.change, sends calls
 * with game.ask, which returns what the player was told, and moves the clock with sleep, also
 * backwards. Many tests claim twice in a row, since the second claim must bring nothing.
 */
import { beforeAll, beforeEach, expect, it, test } from 'vitest';
import { weekCounters } from '../../../content/tables/counters';
import { Clock } from '../../../src/base/Clock';
import type { Network } from '../../../src/core/Network';
import { item, lesson, pack, starCard } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { bargainPercent, POCKET_EMPTY } from '../../../src/game/data/shop/offerRules';
import { Template } from '../../../src/game/data/Template';
import { BIT_1_FILM_CARD, BIT_GUAFEN_AWARD } from '../../../src/game/object/slots/playerdata';
import { loadTables } from '../../../test/support/tables';
import { diamondsToVip } from '../../../src/game/data/shop/vipRow';
import type { GameApp } from '../../../src/GameApp';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { give } from '../items';
import { count, reach } from '../quest/progress';

/** Nine in the morning. */
const MORNING = new Date(2030, 4, 1, 9).getTime();

let game: TestGame;
beforeAll(loadTables);
/**
 * Replaces the shared game, so a test that needs a developer's world calls this first and drops
 * the one from beforeEach. In such a world purchases are not held to the pocket money.
 */
const enter = (developer = false) => (game = new TestGame(new World({ clock: new Clock(MORNING), developer })));
beforeEach(() => void enter());
/**
 * Looked up anew on each call, because game changes between tests and also within some.
 */
const me = () => game.app.player!;
/**
 * An empty guid stands for the buyer; any other must be the buyer's own id.
 */
const buy = (id: number, guid = '') => game.ask((network) => network.call_recharge(id, guid, '', '', 0));
/**
 * From nine to nine the clock passes the turn at 21 and the one at midnight once each.
 */
const nextDay = (): void => game.sleep(24);

/**
 * One row of the table below. The red mark, where there is one, must show after ready and be gone
 * once take has been paid.
 */
interface Case {
  /** What makes it ready. */
  ready(player: Player): void;
  take(network: Network): void;
  /** Whether the next day brings it again. */
  daily?: true;
  developer?: true;
  /** What tells the player of it. */
  red?(app: GameApp): boolean;
}

// prettier-ignore
const claims: { [name: string]: Case } = {
  'a gift of a VIP level': { ready: ({ data }) => data.SetVip(3), take: (network) => network.call_vip_award(3), red: ({ activityMgr }) => activityMgr.isVipAwardByLv(3) },
  'the first recharge': { ready: ({ data }) => data.SetPlayerBit(3, true), take: (network) => network.call_lingqu_first_recharge(), red: ({ activityMgr }) => activityMgr.scredpoint() },
  'the quarter card': { ready: ({ data, world }) => data.SetJiKa(world.seconds + 3 * DAY), take: (network) => network.call_yueka_lingqu(2), daily: true, red: ({ activityMgr }) => activityMgr.CanGetYeKa() },
  'the investment fund': {
    // This fund pays back with levels, so it needs both the bit of the purchase and a level.
    ready({ data }) {
      data.SetJiJinBit(0, true);
      data.SetLevel(3);
    },
    take: (network) => network.call_jijin_lingqu(1),
    red: ({ activityMgr }) => activityMgr.checkLicai(),
  },
  'a target of the first week': { ready: ({ data }) => Template.data.tb_qrmb.forEach(({ type }) => data.SetSevenDayVal(type, 1e6)), take: (network) => network.call_seven_day(Template.data.tb_qrmb.find(({ reward }) => reward[0] === item.diamonds)!.id) },
  'diamonds of the morning': { ready: () => {}, take: (network) => network.call_wyzs_award(2), daily: true },
  'diamonds that are shared out': { ready: ({ data }) => data.SetTodayDaMaiCount(1), take: (network) => network.call_fuli_lingqu(0, 0), daily: true },
  'a gift for guests': { ready: ({ data }) => data.SetInviteCount(1), take: (network) => network.call_fuli_lingqu(1, 1), red: ({ activityMgr }) => activityMgr.checkYaoqing() },
  'a level of a promoter': { ready: ({ data }) => data.SetInvietJiFen(10), take: (network) => network.call_tuiguang_award(0), red: ({ activityMgr }) => activityMgr.checkYaoqing() },
  'what guests have paid': { ready: ({ data }) => data.SetRemainInviteRecharge(6), take: (network) => network.call_tuiguang_award(1), red: ({ activityMgr }) => activityMgr.checkYaoqing() },
  'a gift code': { ready: () => {}, take: (network) => network.call_cdkey_award('VELMORA666') },
  'the game in the list': { ready: ({ clientdata }) => clientdata.SetUInt32(1, 1 << 7), take: (network) => network.call_collect_award(), developer: true },
};
/** Claims for which nothing has to be done. */
const FREE = ['diamonds of the morning', 'a gift code'];

// Each claim goes through the same steps: nothing before it is ready, a reward once it is, nothing
// the second time, and on the next day a reward again just for the daily ones.
test.each(Object.entries(claims))('%s is given once', (name, { ready, take, daily, developer, red }) => {
  enter(developer);
  // Joined to one text, so that a change in any of the three shows in a plain comparison; two
  // arrays would never be equal.
  const purse = () => [me().GetDiamond(), me().GetDollar(), me().GetFilmCard()].join();
  const gains = () => {
    const before = purse();
    game.ask(take);
    return purse() !== before;
  };
  if (!FREE.includes(name)) expect(gains()).toBe(false);
  game.change(ready);
  if (red) expect(red(game.app)).toBe(true);
  expect([gains(), gains()]).toEqual([true, false]);
  if (red) expect(red(game.app)).toBe(false);
  nextDay();
  // Made ready again, so that a claim that stays empty is held back by having been taken and not
  // by a missing condition.
  game.change(ready);
  // Two claims of guests are left out here. For the rest, a missing daily has to become false,
  // since toBe tells it from undefined.
  if (name !== 'a gift for guests' && name !== 'what guests have paid') expect(gains()).toBe(!!daily);
});

it('sells for pocket money, which does not last for ever', () => {
  const before = me().GetDiamond();
  expect(buy(1)).toEqual(['RECHARGED {"id":1}']);
  // The first purchase of this row brings its 60 diamonds and 60 more as a bonus. A cost of 6
  // gives 60 points, 10 for each yuan.
  expect([me().GetDiamond() - before, me().GetVip(), me().GetVipJiFen(), me().GetTotalRecharge()]).toEqual([120, 2, 60, 6]);
  const missing = diamondsToVip(me(), 5);
  buy(1);
  // The second time the bonus is gone: 120 and 60 make 180. The points come as before, so the way
  // to level 5 is 60 shorter.
  expect([me().GetDiamond() - before, missing - diamondsToVip(me(), 5)]).toEqual([180, 60]);
  // Rows 7 and 25 have no product, row 9 is not the offer whose turn it is, and the last guid is
  // not the buyer's.
  expect([buy(7), buy(9), buy(25), buy(1, 'nobody')]).toEqual([
    ['OPRATE_RECHARGE_NOT_TEMP {"id":7}'],
    ['OPRATE_RECHARGE_SAME_RECHARGE {"id":9}'],
    ['OPRATE_RECHARGE_NOT_TEMP {"id":25}'],
    ['OPRATE_RECHARGE_NOT_FIND_PLAYER {"id":1}'],
  ]);
  expect(buy(19)[0]).toContain(`"code":${POCKET_EMPTY}`);
  nextDay();
  // Midnight has added a day to the online time, and now the pocket money is enough. The purchase
  // after it is refused for the bit that this one sets, which is looked at before the money.
  expect(buy(19)).toEqual(['RECHARGED {"id":19}']);
  expect(buy(19)).toEqual(['OPRATE_RECHARGE_SAME_RECHARGE {"id":19}']);
});

it('brings a star with the first card, and lets cards be renewed for some time', () => {
  enter(true);
  // This row sells two cards at once, and each brings its star because the player never had it.
  // The cards are told of before the purchase itself.
  expect(buy(18)).toEqual([`CARD_BOUGHT [${starCard(37)},1,${starCard(60)},1]`, 'RECHARGED {"id":18}']);
  // The month card has an end by now, so renewing it brings no star. It then runs for 60 days,
  // which is too long to be renewed again.
  expect([buy(16), buy(16)]).toEqual([['CARD_BOUGHT []', 'RECHARGED {"id":16}'], ['OPRATE_RECHARGE_SAME_RECHARGE {"id":16}']]);
  expect(me().GetYueKa() - game.world.seconds).toBeGreaterThan(59 * DAY);
});

it('sends what cards have brought on days on which nobody came, once, whatever the clock says', () => {
  enter(true);
  buy(16);
  const { mail, data } = game.player;
  // The fourth number is taken as the promotion of one day, by which sent divides.
  const [, , , promotions] = Template.data.tb_yueka[0].privilege_2;
  // Counts days and not letters, so a letter that holds several days counts for all of them.
  const sent = () =>
    Array.from({ length: 100 }, (_, place) => place)
      .filter((place) => mail.GetMailTitle(place) === '特权卡每日奖励')
      .reduce((sum, place) => sum + valueIn(mail.GetMailItems(place).split(',').map(Number), item.promotion) / promotions, 0);
  const claim = () => {
    const before = me().GetDiamond();
    game.ask((network) => network.call_yueka_lingqu(0));
    return me().GetDiamond() > before;
  };
  expect(claim()).toBe(true);
  // The first day was claimed and the fifth is claimed below, so the three between them come by
  // mail.
  for (let day = 0; day < 4; day++) nextDay();
  expect([sent(), claim(), claim()]).toEqual([3, true, false]);
  // A year passes, and it was only the clock: the other 26 days are paid.
  game.sleep(365 * 24);
  game.sleep(-365 * 24);
  // From nine on the first day to nine on the 31st the card touches 31 days: two were claimed and
  // 29 sent. With the clock set back the card still runs, but its days are paid already.
  expect([sent(), claim(), data.GetYueKa() > game.world.seconds]).toEqual([29, false, true]);
  // This goes beyond the true end of the card, and the days that were sent ahead must not be sent
  // again.
  for (let day = 0; day < 40; day++) nextDay();
  expect([sent(), claim()]).toEqual([29, false]);
});

it('brings what comes with a day once, and marks it as taken, when the clock was ahead for some days', () => {
  // Tries the three daily gifts and tells which of them brought something: two by the diamonds,
  // the last by the film cards.
  const take = () => {
    const cards = me().GetFilmCard();
    const brings = (ask: (network: Network) => void) => {
      const before = me().GetDiamond();
      game.ask(ask);
      return me().GetDiamond() > before;
    };
    // The shared diamonds need this count, so it is set before each try.
    game.change(({ data }) => data.SetTodayDaMaiCount(1));
    const diamonds = [brings((network) => network.call_wyzs_award(2)), brings((network) => network.call_fuli_lingqu(0, 0))];
    game.ask((network) => network.call_get_film_card());
    return [...diamonds, me().GetFilmCard() > cards];
  };
  const marks = () => [me().GetWyzsFlags(2), me().GetPlayerBit(BIT_GUAFEN_AWARD), me().GetPlayerBit(BIT_1_FILM_CARD)];
  game.change(({ data }) => data.SetFilmCard(0));
  expect(take()).toEqual([true, true, true]);
  nextDay();
  expect(marks()).toEqual([false, false, false]);
  // The second day is left untaken and the third is taken, which is what the steps back in time
  // are checked against.
  game.sleep(24);
  expect(take()).toEqual([true, true, true]);
  game.sleep(-48);
  // Back on the first day, which was taken. The marks are read before the new try, so they show
  // what the change of the clock alone has restored.
  expect([marks(), take()]).toEqual([
    [true, true, true],
    [false, false, false],
  ]);
  nextDay();
  // The second day was skipped before, so it still pays; the third, below, was taken while the
  // clock was ahead.
  expect([marks(), take()]).toEqual([
    [false, false, false],
    [true, true, true],
  ]);
  nextDay();
  expect([marks(), take()]).toEqual([
    [true, true, true],
    [false, false, false],
  ]);
});

it('brings what comes with a day on each of them, also when the clock was some minutes ahead as it began', () => {
  // Months count from 0, so 4 is May, the month of MORNING.
  const at = (day: number, hour: number, minute: number): void => game.sleepUntil(new Date(2030, 4, day, hour, minute).getTime());
  const take = () => {
    game.change(({ data }) => data.SetFilmCard(0));
    const held = me().GetDiamond();
    game.ask((network) => network.call_wyzs_award(2));
    game.ask((network) => network.call_get_film_card());
    return [me().GetDiamond() > held, me().GetFilmCard() > 0];
  };
  const taken = [take()];
  // The clock passes 21, steps back five minutes and passes 21 again on the way to the next
  // morning. The same follows around midnight.
  at(1, 21, 2);
  at(1, 20, 57);
  at(2, 9, 0);
  taken.push(take());
  at(3, 0, 2);
  at(2, 23, 57);
  at(3, 9, 0);
  taken.push(take());
  expect(taken).toEqual(Array(3).fill([true, true]));
});

it('sends what was reached in the first week and not taken, whatever the clock said meanwhile, and nothing that came later', () => {
  // The sums below need these three rows to come with rising goals.
  const [first, second, third] = Template.data.tb_qrmb.filter(({ type }) => type === weekCounters.films);
  const work = (films: number): void => game.change((player) => count(player, 'films', films));
  const { mail } = game.player;
  const letters = () => Array.from({ length: 100 }, (_, place) => place).filter((place) => mail.GetMailTitle(place) === '七日目标奖励').length;
  // The bits count from 0 and the ids from 1.
  const isPaid = () => [first, second, third].map(({ id }) => me().GetSevenDayBit(id - 1));
  work(first.goal);
  game.sleep(8 * 24);
  // The first week is over by now, so these films must not count, although they would be enough
  // for the third goal.
  work(third.goal);
  expect([letters(), isPaid()]).toEqual([1, [true, false, false]]);
  game.sleep(-8 * 24);
  // Back in the first week, this adds just what is missing to the second goal. Had the films from
  // the time ahead been kept, the third goal would be paid as well.
  work(second.goal - first.goal);
  for (let day = 0; day < 9; day++) nextDay();
  work(third.goal);
  nextDay();
  expect([letters(), isPaid()]).toEqual([2, [true, true, false]]);
});

it('pays a star fund day by day, and then offers another', () => {
  enter(true);
  const [first, second] = Template.data.tb_star_jijin;
  expect(buy(20)).toEqual([`FUND_PAID [${first.star_id},1]`, 'RECHARGED {"id":20}']);
  const take = (day: number) => game.ask((network) => network.call_fund_award(day, 1));
  // The first day pays the first pair of the reward. Asking again is refused, and so is the second
  // day before it has come.
  expect([take(1), take(1), take(2)]).toEqual([[`FUND_PAID [${first.reward.slice(0, 2)}]`], ['OPRATE_JIJIN_ERROR'], ['OPRATE_JIJIN_ERROR']]);
  nextDay();
  expect(take(2)).toHaveLength(1);
  for (let day = 0; day < 7; day++) nextDay();
  game.world.clock.advance(10_000);
  expect([me().GetShowFundId0(), me().GetPlayerBit(43), me().GetPlayerBit(29)]).toEqual([second.id, false, false]);
});

it('sells what the mystery shop holds, at its price and up to its limit', () => {
  const shelf = () => JSON.parse(me().GetMysteryShopInfo());
  const { id, good_indexs, prob } = shelf();
  // As many different goods as places, so no good lies on the shelf twice.
  expect(new Set(good_indexs).size).toBe(9);
  const row = Template.getMystery_shopTempById(id)!;
  // A limit of 0 means none, and such a good could not show the refusal.
  const place = good_indexs.findIndex((good: number) => row.limit[good - 1] > 0);
  const good = good_indexs[place];
  // Plenty, so that the limit ends the purchases and not an empty purse.
  game.change(({ data }) => data.SetDiamond(100_000));
  const take = (index: number) =>
    game
      .ask((network) => network.call_buy_mystery_shop(index, 1))
      .at(-1)
      ?.split(' ')[0];
  const bought = Array.from({ length: row.limit[good - 1] + 1 }, () => take(place + 1));
  expect(bought).toEqual([...Array(row.limit[good - 1]).fill('MYSTERY_BOUGHT'), 'OPRATE_MYSTERY_SHOP_MAX']);
  // Each purchase is rounded down by itself: two at 7 tenths of 25 cost 34, not 35.
  expect(100_000 - me().GetDiamond()).toBe(row.limit[good - 1] * Math.floor((row.cost[2 * good - 1] * prob[place]) / 10));
  expect([take(0), take(10)]).toEqual(['OPRATE_MYSTERY_SHOP_ERROR', 'OPRATE_MYSTERY_SHOP_ERROR']);
  const text = me().GetMysteryShopInfo();
  game.ask((network) => network.call_reset_mystery_shop());
  // A restock draws again when it gets the same text, so this can't fail by chance.
  expect(me().GetMysteryShopInfo()).not.toBe(text);
});

it('uses, sells and exchanges what lies in the bag, never more than there is', () => {
  enter(true);
  const note = Template.getItemTempById(lesson(0, 2))!;
  const opt = (kind: number, entry: number, count: number) => game.ask((network) => network.call_item_opt(kind, entry, count, ''))[0];
  game.change((player) => void give(player, [note.id, 7, pack(1), 2, item.dollars, 1e6]));
  // In turn: more packs than there are, a note that can't be used, a pack that can't be sold, and
  // a count of zero.
  expect([opt(2, pack(1), 3), opt(2, note.id, 1), opt(1, pack(1), 1), opt(1, note.id, 0)]).toEqual([
    'OPRATE_ITEM_COUNT_ERROR',
    'OPRATE_ITEM_USE_NOT_FUNCTION',
    'OPRATE_ITEM_NOT_SELL',
    'OPRATE_ITEM_COUNT_ERROR',
  ]);
  expect(opt(2, pack(1), 2)).toContain(`ITEM_USED [${item.diamonds},200,`);
  const exchange = (count: number) => game.ask((network) => network.call_item_exchange(note.id, count))[0];
  // Three notes make one: three exchanges would need 9 of the 7, two take 6. The note that is left
  // can be sold once.
  expect([exchange(3), exchange(2)]).toEqual(['OPRATE_ITEM_COUNT_ERROR', `ITEM_EXCHANGED [${note.compose[0]},2]`]);
  expect([opt(1, note.id, 1), opt(1, note.id, 1)]).toEqual(['ITEM_SOLD', 'OPRATE_ITEM_COUNT_ERROR']);
});

it('makes friends useful: they bargain, and whoever brought them earns with them', () => {
  // Lives in the same world, so what this player does reaches the other one.
  const guest = new TestGame(game.world, 'Bob');
  const help = () => guest.ask((network) => network.call_invite(1, game.player.id, '', ''));
  // Help from the same guest counts once, however often it comes.
  help();
  help();
  expect(JSON.parse(me().GetKanJiaInvite())).toHaveLength(1);
  const price = Template.getKjhdTempById(me().GetKanJiaId(1))!.price;
  game.change(({ data }) => data.SetDiamond(5000));
  for (let time = 0; time < 2; time++) game.ask((network) => network.call_buy_kanjia(1));
  // The second purchase takes nothing: the diamonds are down by one price, lowered for one helper.
  expect([me().GetPlayerBit(5), 5000 - me().GetDiamond()]).toEqual([true, Math.floor((price * bargainPercent(1)) / 100)]);

  const bind = (code: string) => guest.ask((network) => network.call_binding_invite(code))[0];
  // An unknown code and the guest's own are refused. The right one works once, as an inviter can't
  // be named again.
  expect([bind('1'), bind(guest.app.player!.GetPlayerId()), bind(me().GetPlayerId()), bind(me().GetPlayerId())]).toEqual([
    'OPRATE_INVITE_BANGDING_FAIL',
    'OPRATE_INVITE_BANGDING_FAIL',
    'INVITER_NAMED',
    'OPRATE_INVITE_BANGDING_FAIL',
  ]);
  guest.ask((network) => network.call_recharge(1, '', '', '', 0));
  const earned = () => [me().GetInvietJiFen(), me().GetRemainInviteRecharge(), me().GetInviteCount()];
  // An account that nobody plays on brings nothing.
  expect(earned()).toEqual([0, 0, 0]);
  // A guest counts after getting this far in the game. The level is set first and then reported,
  // as reach tells those who wait for it.
  const settle = (newcomer: TestGame) =>
    newcomer.change((player) => {
      player.data.SetCurJieQu(2);
      reach(player, 'block', 2);
    });
  settle(guest);
  // The 6 that the guest paid before counting is not lost: it is credited now.
  expect(earned()).toEqual([16, 6, 1]);
  game.change(({ data }) => data.SetInviteCount(20));
  const late = new TestGame(game.world, 'Cem');
  late.ask((network) => network.call_binding_invite(me().GetPlayerId()));
  settle(late);
  for (const payer of [guest, late]) payer.ask((network) => network.call_recharge(1, '', '', '', 0));
  // Both paid 6, yet the second number grows by 6 and not by 12. Beyond 20 guests a newcomer still
  // adds to the count, but one of the two payments brings nothing there.
  expect(earned()).toEqual([32, 12, 21]);
});
