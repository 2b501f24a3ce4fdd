/*
 * Follows a ranking week by moving the clock from day to day: lists are open at first, closed by
 * day 6, and begun anew by day 8. Films are reported straight to the hooks with takings high
 * enough to win, so no film has to be made. The lists themselves arrive through a protocol
 * handler, which stores them by type for the tests to read. Time only goes forward within a test,
 * so the order of the steps matters.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import type { SeasonPlaces, SeasonRanking } from '../../../src/game/data/ranking/seasonRanking';
import { loadTables } from '../../../test/support/tables';
import { Template } from '../../../src/game/data/Template';
import { Protocols } from '../../../src/hanlder/Protocols';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { turnGold } from '../film/filmScripts';
import { tell } from '../hooks';

/**
 * Days past the end of the month roll over: day 79 falls in July, and day 366 is a year after day
 * 1.
 */
const at = (day: number, hour: number) => new Date(2030, 4, day, hour).getTime();

let game: TestGame;
const lists: { [typ: number]: SeasonRanking } = {};
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(1, 10)) }));
  game.network.addHanlder(Protocols.SMSG_GET_RANK_INFO_RESULT, game, (_kind, answer) => {
    const { typ, data } = answer as { typ: number; data: string };
    lists[typ] = JSON.parse(data);
  });
});
const me = () => game.app.player!;
const until = (day: number, hour: number): void => game.sleepUntil(at(day, hour));
/**
 * The request fills lists through the handler above, so the list is read only after asking.
 */
const look = (typ: number) => {
  game.ask((network) => network.call_get_rank_info(typ, 1, 20));
  return lists[typ];
};

it('ranks a player in five lists, closes them after five days, and pays each place once', () => {
  until(4, 12);
  // Rank 0 means that the player is not on the list.
  expect(look(3).my_rank).toBe(0);
  game.change((player) => tell('film', player, { at: game.world.seconds, id: 1, name: '《一》', genre: 1, type: 5, score: 9, ticket: 1e12, cast: [] }));
  for (const typ of [3, 4, 5, 6, 7]) {
    const { rank, my_rank } = look(typ);
    expect([rank.length, my_rank > 0], `list ${typ}`).toEqual([20, true]);
  }
  expect(look(3).my_rank).toBe(1);
  const claim = (id: number) => game.ask((network) => network.call_chongbang_reward(id)).map((told) => told.split(' ')[0]);
  // While the lists are open, no place is paid.
  expect(claim(1)).toEqual(['OPRATE_CHONGBANG_FAILURE']);
  until(6, 1);
  expect(readRecord<SeasonPlaces>(me().GetCbRankInfo())?.rank?.[0]).toBe(1);
  expect(game.app.rankMgr.isCanGetReward()).toBe(true);
  const before = me().GetDiamond();
  // The first claim pays; the same place again and a place that the player doesn't hold are both
  // refused.
  expect([claim(1), claim(1), claim(2)]).toEqual([['SERVER_RANK_PAID'], ['OPRATE_CHONGBANG_FAILURE'], ['OPRATE_CHONGBANG_FAILURE']]);
  // The first week pays twice.
  expect(me().GetDiamond() - before).toBe(2 * Template.getBillboard_awardTempById(1)!.award[1]);
  // What comes now counts for nobody any more.
  const shown = look(3);
  // These takings are twice as high, yet the closed list must stay as it was.
  game.change((player) => tell('film', player, { at: game.world.seconds, id: 1, name: '', genre: 1, type: 5, score: 9, ticket: 2e12, cast: [] }));
  expect(look(3)).toEqual(shown);
  // Puts a list into the client's store, to see below that the new week clears it.
  game.app.rankMgr.setDataByType(0, shown);
  until(8, 1);
  expect(game.app.rankMgr.getDataByType(0)).toBeUndefined();
});

it('pays the places of a week also to whoever was away when it ended and comes back in the next one', () => {
  until(4, 12);
  game.change((player) => tell('film', player, { at: game.world.seconds, id: 1, name: '《一》', genre: 1, type: 5, score: 9, ticket: 1e12, cast: [] }));
  const stood = [3, 4, 5, 6, 7].map((typ) => look(typ).my_rank);
  until(9, 12);
  const { mail } = game.player;
  const letters = Array.from({ length: 10 }, (_, letter) => letter).filter((letter) => mail.GetMailTitle(letter) === '冲榜奖励');
  // Just one letter may come. First place is certain in the list of takings; the other four are
  // only checked to be numbers.
  expect([letters.length, stood[0], readRecord<SeasonPlaces>(me().GetCbRankInfo())]).toEqual([
    1,
    1,
    { season: 1, rank: [1, ...stood.slice(1).map(() => expect.any(Number))] },
  ]);
  // At least this much, as other places can add diamonds to the same letter.
  expect(valueIn(mail.GetMailItems(letters[0]).split(',').map(Number), item.diamonds)).toBeGreaterThanOrEqual(
    2 * Template.getBillboard_awardTempById(1)!.award[1],
  );
  until(10, 12);
  expect(look(3).my_rank).toBe(0);
});

it('puts whoever has more golden scripts first among those with all of them', () => {
  game.change(({ data, scenario }) => {
    data.SetCurJieQu(30);
    for (const { id } of Template.data.tb_juben) scenario.SetScenarioId(id - 1, id);
  });
  until(9, 12);
  const all = Template.data.tb_juben.length;
  const before = look(6);
  // The player ranks last among those with all scripts, so their number equals the player's rank.
  // That leaves room to rise by golden scripts alone.
  expect(before.rank.filter(({ juben }) => juben === all).length).toBe(before.my_rank);
  expect(before.my_rank).toBeGreaterThan(1);
  game.change((player) => Template.data.tb_juben.forEach(({ id }) => turnGold(player, id)));
  expect(look(6).my_rank).toBe(1);
});

it('lets those at the last block go on with the months, as players do', () => {
  const abilities = (day: number): number => {
    until(day, 12);
    return look(5).rank.reduce((sum, { attr = 0 }) => sum + attr, 0);
  };
  game.change(({ data }) => data.SetCurJieQu(30));
  // The earlier day is asked first because the clock can't go back. A ratio below 0.8 means that
  // the abilities have grown by more than a quarter.
  expect(abilities(79) / abilities(366)).toBeLessThan(0.8);
});

it('lets the best film name the server once, and remembers its director in the next week', () => {
  const name = (text: string) => game.ask((network) => network.call_rank_gaiming(text));
  // Before the lists close, the request gets no answer at all.
  expect(name('早了')).toEqual([]);
  game.change((player) => tell('film', player, { at: game.world.seconds, id: 1, name: '', genre: 1, type: 5, score: 9, ticket: 1e12, cast: [] }));
  until(6, 1);
  expect(name('有 空格')).toEqual(['OPRATE_DIRECTOR_NAME_FUCK_PINGBI']);
  // The name can be given once: the second request goes unanswered and the first name stays.
  expect([name('爆米花城'), name('再来')]).toEqual([['SERVER_NAMED'], []]);
  const { globalObj } = game.app.globalMgr;
  expect(globalObj.GetRankName()).toBe('爆米花城');
  until(8, 1);
  // Season 2 has begun, and the winner of the first is kept as its old record.
  expect([globalObj.GetChongBangSeason(), readRecord<{ name: string }>(globalObj.GetChongBangOldInfo())?.name]).toEqual([2, me().GetName()]);
  expect(game.app.rankMgr.isCanGetReward()).toBe(false);
});
