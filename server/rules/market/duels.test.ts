/*
 * Plays duels through the network calls of a TestGame and checks the points, records, letters and
 * answers that follow. Each test gets a fresh world on 10 May 2030 and a player, Ada, with three
 * stars lined up. Most tests call renew first, because rivals have to be dealt before a duel can
 * pick one. Points are often set directly, and seasons are ended by moving the world's clock past
 * the end of a month, so the order of leaving, moving and coming back matters.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import type { DuelResultInfo, TrumpCardLog, TrumpCardRankInfo, TrumpCardRivalInfo, TrumpCardSeasonLog } from '../../../src/game/data/market/marketRecords';
import { tierOf, winPoints } from '../../../src/game/data/market/marketRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { STATE_TYPE_HIDE } from '../../../src/game/object/slots/star';
import { DUEL_FOUGHT, DUELLISTS_RANKED } from '../../../src/hanlder/results';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { setAttributes, signStar } from '../star/starRecords';

/**
 * Star ids count from 1, while the slots of player.star count from 0; hence star - 1 below.
 */
const STARS = [5, 7, 9];
let world: World;
let game: TestGame;

/** Somebody who may duel, with stars and tickets. */
function enter(name: string, level: number): TestGame {
  const entered = new TestGame(world, name);
  entered.change((player) => {
    player.data.SetCurJieQu(6);
    player.data.SetQiYeBuildLevel(3, 3);
    give(player, [item.marketTicket, 60]);
    for (const star of STARS) {
      signStar(player, star);
      player.star.SetStarLv(star - 1, level);
      setAttributes(player, star);
    }
  });
  // The line-up comes after the change above, since a star who is not signed yet would be refused.
  entered.ask((network) => network.call_trump_card_detach(JSON.stringify(STARS)));
  return entered;
}

beforeAll(loadTables);
beforeEach(() => {
  // Months count from 0, so 4 is May, and 25 days later it is 4 June, in the next season.
  world = new World({ clock: new Clock(new Date(2030, 4, 10, 10).getTime()) });
  game = enter('Ada', 90);
});

/**
 * Looked up at each call, because the season test puts another TestGame into game.
 */
const me = () => game.app.player!;
const rivals = (of = game) => [0, 1, 2].map((place) => JSON.parse(of.app.player!.GetTrumpCardRivalInfo(place)) as TrumpCardRivalInfo);
const renew = (of = game) => of.ask((network) => network.call_trump_card_renewal())[0];
/**
 * A refused duel never reaches the handler, so told stays undefined; the tests below rely on this
 * to recognise a refusal.
 */
function duel(index = 0): DuelResultInfo | undefined {
  let told: DuelResultInfo | undefined;
  game.network.addHanlder(DUEL_FOUGHT.kind, game, (_, { data }) => (told = JSON.parse(data as string) as DuelResultInfo));
  game.ask((network) => network.call_trump_card_duel(index, ''));
  return told;
}

// With two duels fought, a rival 500 points ahead still brings 20. With three the distance counts:
// 30 for an equal, 40 for one far ahead, 20 for one far behind.
it.each([
  ['for beginners', 0, 500, 2, 20],
  ['against an equal', 200, 200, 3, 30],
  ['against one far ahead', 200, 9999, 3, 40],
  ['against one far behind', 5000, 0, 3, 20],
])('a win brings points %s', (_, own, other, duels, points) => {
  expect(winPoints(own, other, duels)).toBe(points);
});

it('offers three rivals, counts a win, and pays for each new tier', () => {
  expect(renew()).toMatch(/^DUEL_SETTLED .*"old_jifen":0,"jifen":0/);
  const offered = rivals();
  expect(new Set(offered.map(({ guid }) => guid)).size).toBe(3);
  game.ask((network) => network.call_trump_card_dan());
  // The claim before the first duel brings nothing, as trump_card_dan wants at least one duel
  // fought.
  expect(me().GetTrumpCardFirstId()).toBe(0);
  const tickets = countOf(game.player, item.marketTicket);
  const won = duel()!;
  expect(won).toMatchObject({ result: 1, add_jifen: 20, jifen: 20, reward: [item.prestige, expect.any(Number)] });
  // What the market department adds is a part of one.
  expect([11, 12]).toContain(won.reward[1]);
  expect([me().GetTrumpCardScore(), me().GetTrumpCardCount(), me().GetTrumpCardTotalCount(), me().GetTrumpCardLogIndex()]).toEqual([20, 1, 1, 1]);
  // A duel takes two tickets, which is why a single one left is too few in the refusals below.
  expect(countOf(game.player, item.marketTicket)).toBe(tickets - 2);
  expect(JSON.parse(me().GetTrumpCardLog(0)) as TrumpCardLog).toMatchObject({ attack: 1, win: 1, name: offered[0].name });
  // After a win others wait.
  expect(rivals().some(({ guid }) => offered.some((other) => other.guid === guid))).toBe(false);

  game.change(({ data }) => data.SetTrumpCardScore(200));
  const top = tierOf(200);
  // Each request pays one tier, so the loop claims them in turn. Rewards are pairs of item and
  // count, and index 3 is the count of the second pair, here the diamonds.
  for (let claimed = 1; claimed <= top; claimed++) {
    const diamonds = me().GetDiamond();
    game.ask((network) => network.call_trump_card_dan());
    expect([me().GetTrumpCardFirstId(), me().GetDiamond() - diamonds]).toEqual([claimed, Template.getWpdjrankTempById(claimed)!.rank_reward[3]]);
  }
  // One request more than there are tiers reached changes nothing.
  game.ask((network) => network.call_trump_card_dan());
  expect(me().GetTrumpCardFirstId()).toBe(top);
});

it.each<[why: string, prepare: () => void]>([
  ['nobody is lined up', () => game.ask((network) => network.call_trump_card_detach('[]'))],
  ['the line-up was laid off', () => game.change(({ star }) => STARS.forEach((id) => star.SetStarState(id - 1, STATE_TYPE_HIDE)))],
  [
    'there are no tickets',
    () => game.change(({ item: bag }) => Array.from({ length: 1000 }, (_, place) => bag.GetEntry(place) === item.marketTicket && bag.SetItemCount(place, 1))),
  ],
  ['all duels of the day are fought', () => game.change(({ data }) => data.SetTrumpCardCount(200))],
])('refuses a duel when %s', (_, prepare) => {
  // Rivals are dealt before the case is prepared, so that the refusal comes from the case and not
  // from an empty place.
  renew();
  prepare();
  expect([duel(), me().GetTrumpCardTotalCount()]).toEqual([undefined, 0]);
});

it('lets somebody defend while away, hear of it, and be left in peace after three defeats', () => {
  const other = enter('Ben', 5);
  other.change(({ data }) => {
    data.SetTrumpCardScore(100);
    data.SetTrumpCardTotalCount(1);
  });
  // Ben's own look at the tab stores 100 as the points he has seen; the last line of this test
  // depends on it.
  renew(other);
  const { player } = other;
  other.leave();
  const challenge = () => {
    const { id, data } = player;
    // Ben is written into the first place before every duel, because a win deals new rivals over
    // it. Ada's points go back to 100 as well, so each challenge starts alike.
    game.change((own) => {
      own.data.SetTrumpCardScore(100);
      own.data.SetTrumpCardRivalInfo(0, JSON.stringify({ guid: id, name: data.GetName(), sex: 1, jifen: 100 } satisfies TrumpCardRivalInfo));
    });
    return duel();
  };
  expect(challenge()).toMatchObject({ result: 1, t_info: { guid: player.id, star_info: [{ id: 5 }, { id: 7 }, { id: 9 }] } });
  // Ada's first duels promise 20 points, of which the defender loses half: 100 - 10 = 90.
  expect(player.data.GetTrumpCardScore()).toBe(90);
  expect(JSON.parse(player.data.GetTrumpCardLog(0)) as TrumpCardLog).toMatchObject({ attack: 0, win: 0, add_jifen: -10 });
  challenge();
  challenge();
  // Three defeats in a day have used up what Ben has to bear, so the fourth challenge finds no
  // rival.
  expect(challenge()).toBeUndefined();
  expect(game.results).toEqual(['RIVAL_GONE']);
  renew();
  expect(rivals().some(({ guid }) => guid === player.id)).toBe(false);
  // Defeats while away do not touch what Ben has seen, so he is told 100 as the old points and can
  // compare.
  expect(renew(new TestGame(world, 'Ben'))).toContain('"old_jifen":100');
});

/**
 * The first midnight of a month in seconds, with months from 0: dateOf(5) is 1 June, and one
 * second less is the end of May.
 */
const dateOf = (month: number): number => new Date(2030, month).getTime() / 1000;

it('ends a season with the month, and pays places by letter once', () => {
  renew();
  // Without a duel fought Ada would be missing from the ranking and get no letter for her place.
  duel();
  game.change(({ data }) => data.SetTrumpCardScore(20000));
  const { globalObj } = game.app.globalMgr;
  const season = globalObj!.GetTrumpCardSeason();
  game.leave();
  world.act(() => (world.note('skipped', { days: 0 }).days += 25));
  game = new TestGame(world, 'Ada');
  // The new season starts with 60 percent of the old points, 20000 becoming 12000, and with no
  // duels counted for the day.
  expect([game.app.globalMgr.globalObj!.GetTrumpCardSeason(), me().GetTrumpCardScore(), me().GetTrumpCardCount()]).toEqual([season + 1, 12000, 0]);
  expect(JSON.parse(me().GetTrumpCardSeasonLog(0)) as TrumpCardSeasonLog).toMatchObject({
    season,
    jifen: 20000,
    rank: 1,
    season_start: dateOf(4),
    season_ent: dateOf(5) - 1,
  });
  // The first renewal tells of the ended season and forgets it, so the second has nothing to tell.
  expect(renew()).toContain('"season_info":{"old_jifen":20000,"jifen":12000,"reward":[');
  expect(renew()).not.toContain('season_info');
  // Of the 25 nights away only seven are paid, and as the place was the same on all of them they
  // share one letter.
  const letters = [...Array(100).keys()].filter((place) => game.player.mail.GetMailTitle(place).includes('王牌对决'));
  expect(letters).toHaveLength(1);
  // Seven days of the first place.
  expect(game.player.mail.GetMailItems(letters[0])).toBe(
    Template.data.tb_wpdjscore[0].rank_reward.map((value, index) => (index % 2 ? 7 * value : value)).join(),
  );

  // The clock was behind: the month ends once more, brings nothing, and takes nothing that was won since.
  game.change(({ data }) => data.SetTrumpCardScore(15000));
  // Going back 25 days and forward again crosses the end of May twice more. The eleven seconds let
  // the hooks with every: 10 run each time.
  for (const days of [-25, 25]) {
    game.change(() => void (world.skipped.days += days));
    world.clock.advance(11_000);
  }
  expect([me().GetTrumpCardScore(), renew().includes('season_info')]).toEqual([15000, false]);

  let info: TrumpCardRankInfo | undefined;
  game.network.addHanlder(DUELLISTS_RANKED.kind, game, (_, told) => (info = JSON.parse(told.info as string) as TrumpCardRankInfo));
  game.ask((network) => network.call_local_rank(2, ''));
  // my_rank counts from 1, the list from 0.
  expect(info!.ranks[info!.my_rank - 1]).toMatchObject({ guid: game.player.id, val: 15000 });
});

it('pays the last night of a season for the place with which it ended, and the next one for the new place', () => {
  renew();
  duel();
  game.change(({ data }) => data.SetTrumpCardScore(3000));
  // One minute after midnight on 1 June, and a day later. Letters about other things do not match
  // the pattern and drop out.
  const paid = [60, 60 + 24 * 3600].map((seconds) => {
    game.sleepUntil(1000 * (dateOf(5) + seconds));
    const letters = [...Array(100).keys()].map((place) => game.player.mail.GetMailDetail(place));
    return letters.flatMap((text) => /王牌对决中排名第(\d+)/.exec(text)?.[1] ?? []).map(Number);
  });
  const { rank } = JSON.parse(me().GetTrumpCardSeasonLog(0)) as TrumpCardSeasonLog;
  // The first night pays the place recorded in the season's log; the second adds a letter for the
  // place held since.
  expect(paid).toEqual([[rank], [rank, expect.any(Number)]]);
  expect(paid[1][1]).toBeGreaterThan(rank);
});

it('ends seasons for who is away when they come back, and shows them in the right place until then', () => {
  const ben = enter('Ben', 90);
  const setPoints = (of: TestGame, points: number) =>
    of.change(({ data }) => {
      data.SetTrumpCardScore(points);
      // One duel on record is enough to appear in the ranking.
      data.SetTrumpCardTotalCount(1);
    });
  setPoints(ben, 30000);
  setPoints(game, 29000);
  ben.leave();
  const list = () => {
    let info: TrumpCardRankInfo | undefined;
    game.network.addHanlder(DUELLISTS_RANKED.kind, game, (_, told) => (info = JSON.parse(told.info as string) as TrumpCardRankInfo));
    game.ask((network) => network.call_local_rank(2, ''));
    return info!.ranks.slice(0, 2).map(({ guid, val }) => [guid === ben.player.id ? 'Ben' : 'Ada', val]);
  };
  for (const month of [5, 6]) game.sleepUntil(1000 * (dateOf(month) + 60));
  game.world.clock.advance(30_000);
  // Two ends of a month take 40 percent each: 30000 becomes 18000 and then 10800, 29000 becomes
  // 17400 and then 10440. Ben is listed with the reduced points although he has not come back.
  expect(list()).toEqual([
    ['Ben', 10800],
    ['Ada', 10440],
  ]);
  setPoints(game, 11000);
  expect(list()[0]).toEqual(['Ada', 11000]);
  const { player } = new TestGame(world, 'Ben');
  const lines = [0, 1, 2].map((line) => player.data.GetTrumpCardSeasonLog(line));
  // Two seasons have ended, so the third line of the log is still empty and is passed through as
  // it is.
  expect(lines.map((line) => line && (JSON.parse(line) as TrumpCardSeasonLog).rank)).toEqual([1, 1, '']);
  expect([player.data.GetTrumpCardScore(), list()[1]]).toEqual([10800, ['Ben', 10800]]);
});
