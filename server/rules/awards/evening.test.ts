/*
 * Plays whole days of the game against a world in memory and checks what awards, cups, rankings,
 * daily rivals and the festival bring. Each test starts at noon of the first day with a new world
 * and player, and moves the clock with wakeAt, in some tests backwards too. Films are told to the
 * hooks directly, while claims and questions go through the network of the test game. A film has
 * to come out before the hour or evening that judges it, so the order of wakeAt and film matters
 * in each test.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import type { PrizeNominee, RankInfoData, TodayRankInfo, TodayTargetInfo } from '../../../src/game/data/career/careerRecords';
import { EXTRA, fitsRole, rolesOf } from '../../../src/game/data/film/filmCast';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { MSG_QUERY_PRIZE, SMSG_GET_RANK_INFO_RESULT } from '../../../src/hanlder/messages';
import { MemoryStorage } from '../../Storage';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { tell } from '../hooks';
import { reach } from '../quest/progress';
import { signStar } from '../star/starRecords';

/** The award that stands for the whole night. */
const NIGHT = 6;
/**
 * Local time in seconds, as the world counts it; wakeAt and the clock take milliseconds and
 * multiply again.
 */
const on = (day: number, hour: number, minute = 0) => new Date(2026, 5, day, hour, minute).getTime() / 1000;

let world: World;
let game: TestGame;
// The tables are loaded once, before a world is made: the rules and the helpers here look up their
// rows in Template.
beforeAll(loadTables);
beforeEach(() => {
  // Storage and clock are new for each test, so a clock that one test has moved doesn't reach the
  // next.
  world = new World({ clock: new Clock(on(1, 12) * 1000), storage: new MemoryStorage(), developer: true });
  game = new TestGame(world);
});

const me = () => game.player.data;
const wakeAt = (seconds: number): void => game.sleepUntil(seconds * 1000);

/** A film comes out: a good one now and then, a hit of the block otherwise. */
function film(times = 1): void {
  // One times is the fourth market ticket of the player's current block, so the same call takes
  // more or less as the block changes.
  const ticket = Math.floor(times * Template.getJiequTempById(me().GetCurJieQu())!.market_ticket[3]);
  game.change((player) => {
    const { data } = player;
    // The day's count and sum are raised by hand, before the hooks hear of the film. The id
    // follows from the new count: the first film of a day gets 2, the nineteenth 20, the twentieth
    // 1.
    data.SetTodayFilmCount(data.GetTodayFilmCount() + 1);
    data.SetTodayTicket(data.GetTodayTicket() + ticket);
    tell('film', player, { at: world.seconds, id: 1 + (data.GetTodayFilmCount() % 20), name: 'A', genre: 1, type: 4, score: 8, ticket, cast: [5] });
  });
}

/** The lists of an award, or of the cups of the last night. */
function asked(award: number): PrizeNominee[][] {
  let lists: PrizeNominee[][] = [];
  // The cups of a night are a list of texts, so they are parsed twice; a single award is parsed
  // once. Without nominees there is no data, and the result is an empty list.
  const hear = (_kind: number, { data }: { data: string }): void =>
    void (lists = data
      ? award === NIGHT
        ? (JSON.parse(data) as string[]).map((cup) => JSON.parse(cup) as PrizeNominee[])
        : [JSON.parse(data) as PrizeNominee[]]
      : []);
  game.network.addHanlder(MSG_QUERY_PRIZE, asked, hear as never);
  game.ask((network) => network.call_query_prize(award, 0, 77, ''));
  // The function itself serves as the key of the handler. It is removed again so that an earlier
  // call's handler doesn't hear later answers.
  game.network.removeHanlder(MSG_QUERY_PRIZE, asked, hear as never);
  return lists;
}
/**
 * Only a decided list has an entry marked with win. A list that merely shows who leads counts as
 * not won.
 */
const won = (lists: PrizeNominee[][]): number => lists.filter((list) => list.find(({ win }) => win)?.guid === game.player.id).length;
/**
 * Counts are kept by award number less 1, so places 0 to 19 cover the awards 1 to 6 and the cups
 * up to 10, and 11 too.
 */
const trophies = (): number => Array.from({ length: 20 }, (_, award) => me().GetWinAwardCount(award)).reduce((sum, count) => sum + count, 0);
const records = () => Array.from({ length: 5 }, (_, ranking) => readRecord<TodayRankInfo>(me().GetTodayRankInfo(ranking)));

it('gives every award and cup of a week to its winner once, whether it was fetched, left, or nobody was there', () => {
  game.change(({ data }) => data.SetCurJieQu(12));
  let expected = 0;
  let evenings = 0;
  // Hour and award number. After 5 comes 11, because 6 to 10 are the cups of the night.
  const hours = [
    [10, 1],
    [12, 2],
    [14, 3],
    [16, 4],
    [18, 5],
    [20, 11],
  ];
  for (let day = 2; day <= 8; day++) {
    for (let hour = 1; hour < 21; hour++) {
      // One day away, from the afternoon on; one evening the machine sleeps.
      if (day === 5 || (day === 4 && hour > 15)) continue;
      wakeAt(on(day, hour));
      // The size of the films varies between 1 and 3 times: hour 6 gives 3, hour 7 gives 1 again.
      // So the player can win some awards and miss others.
      film(1 + (hour % 7) / 3);
      const award = hours.find(([at]) => at === hour)?.[1];
      if (!award) continue;
      expected += won(asked(award));
      // At 10, 14 and 18 the award is claimed twice, and the second claim must be over. At 12, 16
      // and 20 there is one claim, which must be taken or applauded.
      if (hour % 4) game.ask((network) => network.call_prize_award(0, award, 1, ''));
      expect(game.ask((network) => network.call_prize_award(0, award, 1, ''))).toEqual([hour % 4 ? 'AWARD_OVER' : expect.stringMatching(/^AWARD_[TA]/)]);
    }
    if (day === 4) {
      game.leave();
      // The clock passes the evenings of days 4 and 5 while nobody is connected; the new game then
      // enters the same world.
      world.clock.advance(1, on(6, 0) * 1000);
      game = new TestGame(world);
      // What was decided after the player had left.
      expected = trophies();
      expect(records()).toEqual(new Array(5).fill(undefined));
    }
    if (day === 4 || day === 5) continue;
    wakeAt(on(day, 21, day === 7 ? 50 : 0));
    evenings++;
    const cups = asked(NIGHT);
    expect(cups.map((cup) => cup.filter(({ win }) => win).length)).toEqual([1, 1, 1, 1, 1]);
    expected += won(cups);
    // Twenty hours with a film each make the 20. The new day has begun by then: no films yet, and
    // no cup of this night seen.
    expect([records()[2]?.count, me().GetTodayFilmCount(), me().GetSeeAoSiKaAwardInfo()]).toEqual([20, 0, 0]);
    // The number of cups fetched differs by day: two on day 2, three on day 3, none here on day 6,
    // one on day 7. The others are left and must still reach the player.
    for (let cup = 6; cup < 6 + (day % 6); cup++)
      expect(game.ask((network) => network.call_prize_award(1, cup, 1, ''))).toEqual([expect.stringMatching(/^CUP_/)]);
    // Cups are only accepted in order, so cup 6 is refused without an answer once it was seen. On
    // day 6 this is the first claim, and it counts.
    expect(game.ask((network) => network.call_prize_award(1, 6, 1, ''))).toEqual(day % 6 ? [] : [expect.stringMatching(/^CUP_/)]);
  }
  // The cups left on day 8 are already in the expected sum, so one more evening has to pass before
  // the trophies can agree.
  wakeAt(on(9, 21));
  expect(evenings).toBe(5);
  expect(expected).toBeGreaterThan(5);
  expect(trophies()).toBe(expected);
});

it('gives the awards of a day anew when a clock was ahead, and none twice', () => {
  game.change(({ data }) => data.SetCurJieQu(12));
  film(100);
  wakeAt(on(2, 19, 55));
  // The clock shows the evening after, and is set right.
  wakeAt(on(3, 20, 30));
  // The player has no film on day 3 yet and only applauds. Even so, award 11 is now noted as seen
  // for that day.
  const seen = game.ask((network) => network.call_prize_award(0, 11, 0, ''));
  wakeAt(on(2, 21, 30));
  const claims: string[][] = [];
  for (const hour of [10, 20]) {
    wakeAt(on(3, hour - 1));
    film(100);
    wakeAt(on(3, hour));
    // At 10 the first award of the day sets the number back to 0. At 20 the note from the wrong
    // clock lifts it to 11, so the claim is over although a big film came out since.
    expect(me().GetSeeWinAwardInfo()).toBe(hour === 10 ? 0 : 11);
    claims.push(game.ask((network) => network.call_prize_award(0, hour === 10 ? 1 : 11, 0, '')));
  }
  expect([seen, ...claims]).toEqual([['AWARD_APPLAUDED'], ['AWARD_TAKEN'], ['AWARD_OVER']]);
});

it('costs no award night that a clock was ahead over two evenings', () => {
  game.change(({ data }) => data.SetCurJieQu(12));
  wakeAt(on(2, 22));
  wakeAt(on(1, 13));
  film(100);
  wakeAt(on(1, 21));
  const cups = won(asked(NIGHT));
  // Counted before the claims, so that the difference holds just what the five claims have
  // brought.
  const before = trophies();
  const claims = [6, 7, 8, 9, 10].map((cup) => game.ask((network) => network.call_prize_award(1, cup, 1, ''))[0]);
  expect([cups > 0, claims.filter((claim) => claim === 'CUP_TAKEN').length, trophies() - before]).toEqual([true, cups, cups]);
});

it('pays rankings once, by letter too', () => {
  game.change(({ data }) => data.SetCurJieQu(5));
  wakeAt(on(2, 12));
  for (let count = 0; count < 5; count++) film(3);
  wakeAt(on(2, 21));
  // State 0 is a reward that waits to be claimed; -1 stands here for a ranking without one.
  expect(records().map((record) => (record?.award.length ? record.state : -1))).toEqual([0, 0, 0, -1, -1]);
  const claim = () => game.ask((network) => network.call_lingqu_rank_award(0, 1));
  const dollars = me().GetDollar();
  claim();
  const paid = me().GetDollar();
  expect(paid).toBeGreaterThan(dollars);
  claim();
  expect([me().GetDollar(), records()[0]?.state]).toEqual([paid, 1]);
  wakeAt(on(3, 21));
  // Rankings 1 and 2 were never claimed. One letter is expected the evening after, and the record
  // is gone.
  const letters = Array.from({ length: 50 }, (_, place) => game.player.mail.GetMailTitle(place)).filter((title) => title === '昨日奖励');
  expect([letters.length, records()[1]]).toEqual([1, undefined]);
});

it('draws no stronger rivals for what care has added to a film', () => {
  const groupAfter = (day: number, care: number): number => {
    wakeAt(on(day, 12));
    const ticket = 3 * Template.getJiequTempById(1)!.market_ticket[5];
    // Both days have one film with the same ticket and score; only care differs, so it alone
    // should lower the group.
    game.change((player) => tell('film', player, { at: world.seconds, id: 1, name: 'A', genre: 1, type: 6, score: 10, ticket, cast: [5], care }));
    wakeAt(on(day, 22));
    return me().GetPzGroup();
  };
  const careless = groupAfter(2, 0);
  expect(groupAfter(3, 1)).toBeLessThan(careless);
});

it('lets one of the first three be liked, once in each ranking', () => {
  film(100);
  let ranking: RankInfoData | undefined;
  game.network.addHanlder(SMSG_GET_RANK_INFO_RESULT, {}, (_kind, { data }) => void (ranking = JSON.parse(data) as RankInfoData));
  game.ask((network) => network.call_get_rank_info(0, 1, 50));
  expect([ranking!.my_rank, ranking!.data[0].player_info.guid]).toEqual([1, game.player.id]);
  const like = ({ ticket, player_info: { guid } }: RankInfoData['data'][0]) => game.ask((network) => network.call_dianzan(0, guid, `${ticket}`));
  // The fourth row gets no answer, the second gets one. The player's own row comes last, when the
  // like is spent.
  expect([ranking!.data[3], ranking!.data[1], ranking!.data[0]].map((row) => like(row).length)).toEqual([0, 1, 0]);
});

it('has a rival for everybody from block 3 on, who is beaten when a film takes more', () => {
  const target = () => readRecord<TodayTargetInfo>(me().GetTargetInfo());
  const ask = (type: number) => void game.ask((network) => network.call_today_target(type, 0));
  const lowerings = vipRow(me().GetVip()).challenge_times;
  expect(target()).toBeUndefined();
  game.change((player) => {
    player.data.SetCurJieQu(3);
    reach(player, 'block', 3);
  });
  for (let n = 1; n <= 5; n++) {
    const { ticket } = target()!;
    ask(1);
    ask(0);
    ask(2);
    // The lowerings aren't renewed with each rival: with 2 of them, the first two tickets would
    // fall and the other three stay.
    expect([target()!.state, target()!.ticket < ticket, me().GetTodayTargetId()]).toEqual([1, n <= lowerings, n - 1]);
    film(100);
    expect(target()!.state).toBe(2);
    ask(1);
  }
  ask(1);
  expect([target(), me().GetTodayTargetId()]).toEqual([undefined, 5]);
});

it('holds a festival of a day, whose films are free but for the card', () => {
  const festival = () => game.ask((network) => network.call_filmfest_film(2));
  festival();
  const { data } = game.player;
  expect([data.GetFilmState(), data.GetPlayerBit(57), data.GetFilmCard()]).toEqual([2, true, 2]);
  festival();
  // Asking again for the same place takes no second card.
  expect(data.GetFilmCard()).toBe(2);
  game.change((player) =>
    tell('film', player, { at: world.seconds, id: data.GetCurFilmJuBenId(), name: 'A', genre: 1, type: 4, score: 8, ticket: 1e9, cast: [5] }),
  );
  expect([readRecord<{ info: object }>(data.GetFilmFestInfo(2))?.info, data.GetPlayerBit(57)]).toMatchObject([{ ticket: 1e9 }, false]);
  wakeAt(on(1, 21));
  expect([data.GetFilmFestInfo(2), game.player.mail.GetMailItems(0)]).toEqual(['', expect.stringContaining('1,100')]);
});

it('lets those meet in the festival whose levels it names, until it ends', () => {
  const levels = (): number[] => {
    game.ask((network) => network.call_query_filmfest(''));
    return game.app.festFilmgr.getRivalDataWithoutSelf().map(({ lv }) => lv);
  };
  // Somebody who is ahead of those of their block.
  game.change(({ data }) => [data.SetPzGroup(10), data.SetLevel(30)]);
  const rivals = levels();
  expect([rivals.length, Math.min(...rivals) >= 30]).toEqual([4, true]);
  game.change(({ data }) => data.SetLevel(40));
  // The rivals are drawn once and kept, so a higher level doesn't change them during the festival.
  expect(levels()).toEqual(rivals);
});

it('lets everybody play in one film of the festival', () => {
  const { data, star } = game.player;
  const script = Template.data.tb_juben.find((row) => fitsRole(row, 0, Template.getStarTempById(5)!))!;
  // Star 5 takes the first role and extras fill the others, so only this star can be the reason
  // for a refusal.
  const cast = [5, ...Array<number>(rolesOf(script) - 1).fill(EXTRA)];
  const begin = (place: number): void => {
    game.ask((network) => network.call_filmfest_film(place));
    game.change(() => data.SetCurFilmJuBenId(script.id));
  };
  game.change((player) => signStar(player, 5));
  begin(0);
  game.change((player) => {
    world.note<{ scripts: number[] }>(`festival ${player.id}`, { scripts: [] }).scripts[0] = script.id;
    tell('film', player, { at: world.seconds, id: script.id, name: 'A', genre: 1, type: 4, score: 8, ticket: 1e9, cast });
    data.SetFilmState(0);
  });
  begin(1);
  const play = (): boolean => {
    game.ask((network) => network.call_film_add_star(JSON.stringify(cast)));
    // State 2 means that the film still waits for its cast, so a refused cast leaves it there.
    return data.GetFilmState() !== 2;
  };
  // Stars are counted from 0 here: place 4 is star 5.
  const played = star.IsJoinFilmFest(4);
  const again = play();
  wakeAt(on(1, 21));
  // The last play runs after the evening, when the star is free again and the same cast is
  // accepted.
  expect([played, again, star.IsJoinFilmFest(4), play()]).toEqual([true, false, false, true]);
});
