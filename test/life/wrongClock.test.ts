import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { Player } from '../../server/Player';
import { tell } from '../../server/rules/hooks';
import { countOf } from '../../server/rules/items';
import { MemoryStorage } from '../../server/Storage';
import { World } from '../../server/World';
import { dayCounters } from '../../content/tables/counters';
import { Clock } from '../../src/base/Clock';
import type { Network } from '../../src/core/Network';
import type { TodayRankInfo } from '../../src/game/data/career/careerRecords';
import { sumIn } from '../../src/game/data/pairs';
import { item } from '../../src/game/data/item';
import { readRecord } from '../../src/game/data/readRecord';
import { Template } from '../../src/game/data/Template';
import { BIT_IS_BUY_FUND_LOW, BIT_IS_BUY_KOUBEI, BIT_IS_FUND_LOW_START, BIT_YUEKA } from '../../src/game/object/slots/playerdata';
import { lot } from '../../src/utils/lot';
import { TestGame } from '../support/TestGame';
import { live } from './live';

const DAY = 86_400;
/** A Wednesday evening: between two weeks of everything, but in the middle of a month. */
const NOW = new Date(2026, 5, 10, 20, 30).getTime();

/** A world in which somebody has played for a week, with something in every department; and what they had then. */
const storage = new MemoryStorage();
let before: ReturnType<typeof holdingsOf>;

/** What was paid for, or won: none of it may become less. */
function holdingsOf({ data, activity, stock }: Player) {
  return {
    group: data.GetJiTuanGuid(),
    company: stock.GetStockHold(),
    cheering: [data.GetCallHaoGan(0), data.GetCallHaoGan(1)],
    theme: [activity.GetActId(0), activity.GetActTotalRecharge(0), activity.GetActDialCount(0)],
    season: [data.GetKouBeiEndTime(), data.GetPlayerBit(BIT_IS_BUY_KOUBEI), data.GetKouBeiLevel(), data.GetKoBeiExp()],
    event: [data.GetCXEndTime(), data.GetCXRmb(), data.GetCXDiamond(), data.GetNewOpenSysZhuanPanCount()],
    signedIn: [data.GetSignId(), data.GetSignInBeginTm(), ...Array.from({ length: 14 }, (_, day) => data.GetSignInGetBit(day))],
    cards: [data.GetYueKa(), data.GetZhiZunKa()],
    duels: data.GetTrumpCardScore(),
    spent: data.GetTotalRecharge(),
  };
}

/** How many seconds somebody still has to wait for something, and how long that can be. */
const waits = ({ data, world: { seconds } }: Player): [what: string, left: number, most: number][] => [
  ['a film card', data.GetFilmCardReplyTime() - seconds, 1200],
  ['a group', data.GetJiTuanJoinCd() - seconds, 3600],
  ['a cooperation', data.GetCanXieZuoTime() - seconds, 3600],
  ['other rivals', data.GetTrumpCardFreeTime() - seconds, 7200],
  ['income', data.GetXcbYxShouYiTime() - seconds, 0],
  ['the end of a cheering', data.GetCallEndTime() - seconds, 3 * DAY],
  ['the next fund', data.GetVipFundEndTime() - seconds, 7 * DAY],
  ...[0, 1, 2, 3, 4].map((slot): [string, number, number] => [
    'a gig',
    data.GetTongGaoTime(slot) - seconds,
    60 * (Template.getTonggaoTempById(data.GetTongGaoId(slot))?.time ?? 0),
  ]),
];

/** Everything that letters hold, as pairs. */
const lettersOf = ({ mail }: Player): number[] =>
  Array.from({ length: 100 }, (_, letter) => letter)
    .filter((letter) => mail.GetMailTitle(letter) && mail.GetMailItems(letter) && mail.GetMailState(letter) !== 2)
    .flatMap((letter) => mail.GetMailItems(letter).split(',').map(Number));

function copy(): MemoryStorage {
  const records = new MemoryStorage();
  for (const record of storage.load()) records.append(record);
  return records;
}

/** The game is started at a time, and somebody plays for a quarter of a minute; perhaps the clock changes meanwhile, and they play on. */
function visit(records: MemoryStorage, ...times: readonly number[]): TestGame {
  const clock = new Clock(times[0]);
  const game = new TestGame(new World({ clock, storage: records }), 'eager');
  clock.advance(15_000);
  for (const time of times.slice(1)) {
    clock.advance(1, time);
    clock.advance(15_000);
  }
  game.leave();
  return game;
}

/** Does something in another time zone. */
function inZone<Result>(zone: string, deed: () => Result): Result {
  const { TZ } = process.env;
  process.env.TZ = zone;
  try {
    return deed();
  } finally {
    if (TZ === undefined) delete process.env.TZ;
    else process.env.TZ = TZ;
  }
}

/** Diamonds in hand and in letters. */
const diamondsOf = (player: Player): number => countOf(player, item.diamonds) + sumIn(lettersOf(player), item.diamonds);

beforeAll(async () => {
  let draws = 0;
  vi.spyOn(Math, 'random').mockImplementation(() => lot('a week', draws++));
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  const { world } = await live('eager', 7, storage);
  const game = new TestGame(world, 'eager');
  game.change(({ data, activity }) => {
    // A fund of which a day was paid, and a season with both rows of rewards.
    data.SetPlayerBit(BIT_IS_BUY_FUND_LOW, true);
    data.SetPlayerBit(BIT_IS_FUND_LOW_START, true);
    data.SetPlayerBit(BIT_IS_BUY_KOUBEI, true);
    // Both events run, and have heard of money.
    data.SetCXRmb(1676);
    activity.SetActTotalRecharge(0, 68);
    activity.SetActDialCount(0, 3);
  });
  before = holdingsOf(game.player);
  game.leave();
});
afterAll(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  ['a day', 1, 'at one start of the game'],
  ['a week', 7, 'at one start of the game'],
  ['nine years', 9 * 365, 'at one start of the game'],
  ['a day behind', -1, 'at one start of the game'],
  ['nine years behind', -9 * 365, 'at one start of the game'],
  ['a day', 1, 'while somebody played'],
  ['a week', 7, 'while somebody played'],
  ['nine years', 9 * 365, 'while somebody played'],
])('a clock that was off by %s (%i days) %s takes nothing that was paid for, lets nobody wait, and gives nothing twice', (_, days, when) => {
  const wrong = NOW + 1000 * DAY * days;
  const records = copy();
  /** The clock is wrong, and right again some minutes later. */
  const goWrong = (minutes: number): TestGame => {
    const now = NOW + 60_000 * minutes;
    if (when === 'while somebody played') return visit(records, now, wrong + 60_000 * minutes, now + 30_000);
    visit(records, wrong + 60_000 * minutes);
    return visit(records, now);
  };
  const fund = Template.getStar_jijinTempById(visit(copy(), NOW).player.data.GetShowFundId0())!.reward.slice(2);
  const { player } = goWrong(1);
  const after = holdingsOf(player);
  expect(after).toEqual({ ...before, duels: expect.any(Number) as number });
  expect(after.duels).toBeGreaterThanOrEqual(before.duels);
  expect(waits(player).filter(([, left, most]) => left > most)).toEqual([]);
  // The fund still pays, or has sent what it owed.
  const isPaid = !player.data.GetPlayerBit(BIT_IS_BUY_FUND_LOW);
  expect([isPaid, `${lettersOf(player)}`.includes(`${fund}`)]).toEqual(days >= 7 ? [true, true] : [false, false]);

  // Once it brings what an absence would have brought, besides what these minutes bring anyway; and then next to nothing.
  const diamonds = diamondsOf(player);
  const away = Math.max(wrong, NOW);
  const [start, minutes, absence] = [[NOW], [NOW, NOW + 90_000], [away, away + 90_000]].map((times) => diamondsOf(visit(copy(), ...times).player));
  expect(diamonds - start).toBeLessThanOrEqual(absence - start + minutes - start);
  expect(diamondsOf(goWrong(5).player) - diamonds).toBeLessThan(50);
});

it.each(['Atlantic/Cape_Verde', 'Africa/Lagos', 'Asia/Tokyo', 'America/New_York'])(
  'a journey to %s and back takes nothing that was paid for, and pays nothing twice',
  (zone) => {
    const records = copy();
    /** Somebody plays there, and some minutes later at home. */
    const travel = (minutes: number): [away: Player, home: Player] => [
      inZone(zone, () => visit(records, NOW + 60_000 * minutes).player),
      visit(records, NOW + 60_000 * (minutes + 1)).player,
    ];
    /** Without the seconds at which rounds begin and end, which belong to a time zone. */
    const timeless = ({ season, event, signedIn, ...others }: typeof before) => ({
      season: season.slice(1),
      event: event.slice(1),
      signedIn: signedIn.slice(2),
      ...others,
    });
    const [away, home] = travel(1);
    expect(timeless(holdingsOf(away))).toEqual(timeless(before));
    expect(holdingsOf(home)).toEqual(before);
    expect(waits(home).filter(([, left, most]) => left > most)).toEqual([]);
    const diamonds = diamondsOf(home);
    const [start, night] = [NOW, NOW + 12 * 3_600_000].map((time) => diamondsOf(visit(copy(), time).player));
    expect(diamonds).toBeLessThanOrEqual(Math.max(start, night) + 50);
    expect(diamondsOf(travel(5)[1]) - diamonds).toBeLessThan(50);
  },
);

it.each([
  ['a journey west', 'Pacific/Pago_Pago', [10, 21]],
  ['a clock that was a day ahead', Intl.DateTimeFormat().resolvedOptions().timeZone, [11, 19]],
])('an evening that comes again after %s pays no place of that day twice', (_, zone, [day, hour]) => {
  const records = copy();
  /** Somebody comes, and shoots another film. Says whether their two places on the last day bring something. */
  const come = (on: number, at: number): boolean[] => {
    const { player } = visit(records, new Date(2026, 5, on, at, 30).getTime());
    player.world.act(() => player.data.SetTodayFilmCount(1));
    return [0, 1].map((ranking) => !!readRecord<TodayRankInfo>(player.data.GetTodayRankInfo(ranking))?.award.length);
  };
  const before = come(day, hour);
  const again = inZone(zone, () => [come(10, 19), come(10, 21)]);
  expect([before, ...again]).toEqual([
    [true, true],
    [true, true],
    [false, false],
  ]);
});

/** Somebody comes, takes what a card and their two places on the last day bring, and shows a film. Says which of both has brought something. */
function come(records: MemoryStorage, on: number, at: number, minute = 0): [card: boolean, places: boolean] {
  const game = new TestGame(new World({ clock: new Clock(new Date(2026, 5, on, at, minute).getTime()), storage: records }), 'eager');
  const { data, world } = game.player;
  const places = [0, 1].every((ranking) => {
    const record = readRecord<TodayRankInfo>(data.GetTodayRankInfo(ranking));
    return record?.award.length && !record.state;
  });
  const card = !data.GetPlayerBit(BIT_YUEKA);
  game.ask((network) => network.call_yueka_lingqu(0));
  for (const ranking of [1, 2]) game.ask((network) => network.call_lingqu_rank_award(0, ranking));
  game.change((player) => {
    data.SetTodayFilmCount(1);
    tell('film', player, { at: world.seconds, id: 1, name: 'Dawn', genre: 1, type: 4, score: 8, ticket: 1e9, cast: [5] });
  });
  game.leave();
  return [card, places];
}

it.each<[where: string, visits: [zone: string, on: number, at: number][]]>([
  [
    'from America to China',
    [
      ['America/Los_Angeles', 12, 16],
      ['Asia/Shanghai', 13, 9],
      ['America/Los_Angeles', 12, 22],
      ['America/Los_Angeles', 13, 22],
    ],
  ],
  [
    'from China to America',
    [
      ['Asia/Shanghai', 12, 16],
      ['America/Los_Angeles', 12, 22],
      ['Asia/Shanghai', 13, 16],
      ['Asia/Shanghai', 13, 22],
    ],
  ],
])('a journey %s and back pays every day that was played, and none twice', (_, visits) => {
  const records = copy();
  expect(visits.map(([zone, on, at]) => inZone(zone, () => come(records, on, at)))).toEqual([
    [true, false],
    [true, true],
    [false, false],
    [true, true],
  ]);
});

it('a clock that is set right just after it has shown the evening costs no day of a card', () => {
  const records = copy();
  come(records, 12, 20, 50);
  visit(records, new Date(2026, 5, 12, 21, 1).getTime());
  expect([come(records, 12, 20, 57)[0], come(records, 12, 21, 5)[0], come(records, 13, 21, 5)[0]]).toEqual([true, false, true]);
});

/** What each day brings to whoever takes it. */
const DAILY = {
  diamonds: (network: Network) => network.call_wyzs_award(1),
  filmCard: (network: Network) => network.call_get_film_card(),
  share: (network: Network) => network.call_fuli_lingqu(0, 0),
  sponsors: (network: Network) => network.call_lingqu_zanzhu(0, 0),
  login: (network: Network) => network.call_day_quest(Template.data.tb_mrrw.find(({ type }) => type === dayCounters.login)!.id),
  chairman: (network: Network) => network.call_stock_congratulate(),
  chests: (network: Network) => Template.data.tb_task_award.forEach(({ id }) => network.call_jituan_total_task_reward(id)),
  product: (network: Network) => network.call_qiye_shengchan_award(),
  monthCard: (network: Network) => network.call_yueka_lingqu(0),
};
type Daily = keyof typeof DAILY;
const all = Object.keys(DAILY) as Daily[];
const allBut = (...others: Daily[]): Daily[] => all.filter((what) => !others.includes(what));

/** Somebody comes, and takes what the day brings, or only looks. Says what they got. */
function takeAll(records: MemoryStorage, on: number, at: number, looks = false): Daily[] {
  const game = new TestGame(new World({ clock: new Clock(new Date(2026, 5, on, at).getTime()), storage: records }), 'eager');
  const { player } = game;
  game.change(({ data, world }) => {
    data.SetFilmCard(0);
    data.SetTodayDaMaiCount(1);
    data.SetQiYeShengChanExp(1000);
    data.SetYueKa(new Date(2026, 6, 1).getTime() / 1000);
    world.object('jituanmain', data.GetJiTuanGuid()).SetTaskJinDu(100);
  });
  const held = (): string => `${Template.data.tb_item.map(({ id }) => countOf(player, id))}`;
  const got = all.filter((what) => {
    const before = held();
    if (!looks) game.ask(DAILY[what]);
    return held() !== before;
  });
  game.leave();
  return got;
}

it.each<[clock: string, visits: [on: number, looks?: true][], got: Daily[][]]>([
  ['a day', [[11], [12], [11], [12], [13]], [all, all, [], [], all]],
  // Cards send what they have brought on days that were missed.
  ['three days', [[11], [14], [11], [12], [14]], [all, all, [], allBut('monthCard'), []]],
  // What was left on the first day has been sent, as far as anything sends it.
  ['a day, before anything was taken', [[11, true], [12], [11], [12], [13]], [[], all, allBut('chests', 'product', 'monthCard'), [], all]],
])('a clock that was ahead by %s brings what comes with a day once on each', (_, visits, got) => {
  const records = copy();
  expect(visits.map(([on, looks]) => takeAll(records, on, 12, looks))).toEqual(got);
});

it('a journey west after nine in the evening brings what comes with a day once on each', () => {
  const records = copy();
  const home = takeAll(records, 11, 22);
  const away = inZone('Pacific/Pago_Pago', () => [takeAll(records, 11, 12), takeAll(records, 11, 22), takeAll(records, 12, 22)]);
  // Free diamonds come with midnight, film cards at other hours.
  expect([home, ...away]).toEqual([allBut('filmCard'), allBut('diamonds', 'monthCard'), [], allBut('filmCard')]);
});
