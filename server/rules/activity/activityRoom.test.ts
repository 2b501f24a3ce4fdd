/*
 * Plays the activity room from the client's side against a world kept in memory: daily chests, two
 * weeks of sign-in, the wheel and film cards. Requests go through the game's network calls, while
 * game.change writes the server's player directly to set up what a request would need. Results are
 * read back from the client's player, so a refused request shows as unchanged bits, counts or
 * diamonds. The clock only moves forward, so the steps within a test depend on their order.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { dayCounters } from '../../../content/tables/counters';
import { Clock } from '../../../src/base/Clock';
import { isWithinReach } from '../../../src/game/data/activity/roomRules';
import { booksOf, FINISHED } from '../../../src/game/data/director/directorRules';
import { item } from '../../../src/game/data/item';
import { levelCap } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';

/**
 * Months count from 0, so 4 is May. The time is local, as are the hours that the rules compare.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2030, 4, day, hour, minute).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(1, 8)) }));
  game.change((player) => give(player, [item.diamonds, 10_000]));
});
const me = () => game.app.player!;
const diamonds = (ask: () => void): number => {
  const before = me().GetDiamond();
  ask();
  return me().GetDiamond() - before;
};
/** Lets the world live until then. */
const until = (day: number, hour: number): void => game.sleepUntil(at(day, hour));

it('opens a chest once there are points for it, and once only', () => {
  // The chest is a row whose type is 0. Its points are therefore the counter at 0, and its bit is
  // id - 1 because bits count from 0.
  const { id } = Template.data.tb_mrrw.find(({ type }) => !type)!;
  const chest = (): string[] => game.ask((network) => network.call_day_quest(id));
  chest();
  expect(me().GetDayQuestBit(id - 1)).toBeFalsy();
  game.change(({ data }) => data.SetDayQuestVal(0, 100));
  chest();
  expect(me().GetDayQuestBit(id - 1)).toBeTruthy();
  expect(diamonds(chest)).toBe(0);
});

it('asks for what comes to an end as long as it can still be done', () => {
  /** Deeds that still show, to who has done none of them today. */
  const asked = (): string[] =>
    Object.entries(dayCounters).flatMap(([deed, type]) =>
      Template.data.tb_mrrw.some((task) => task.type === type && isWithinReach(task, 0, me(), game.app.starMgr.starList)) ? deed : [],
    );
  // Taken before the player is brought to the end of everything, as the list that later calls are
  // compared with.
  const all = asked();
  const ending = ['training', 'waves', 'experience', 'reading'];
  const last = Template.data.tb_director_skill.length;
  const goal = Template.data.tb_mrrw.find(({ type }) => type === dayCounters.reading)!.goal;
  game.change(({ data, star }) => {
    data.SetMarketId(Template.data.tb_guanqia.length + 1);
    data.SetYueLiLevel(Template.data.tb_director_lv.length);
    for (const { index } of game.app.starMgr.starList) star.SetStarLv(index, levelCap(Template.data.tb_jiequ.length));
    data.SetSkillId(last - 1);
    // Book 0 keeps exactly as many steps as the reading task asks for, so reading is still within
    // reach while the other three deeds are not.
    booksOf(last).forEach(({ cost }, book) => data.SetSkillPosLv(book, book ? FINISHED : cost.length - goal));
  });
  expect(all.filter((deed) => !asked().includes(deed))).toEqual(ending.slice(0, 3));
  game.change(({ data }) => data.SetSkillPosLv(0, data.GetSkillPosLv(0) + 1));
  expect(all.filter((deed) => !asked().includes(deed))).toEqual(ending);
  // With goal - 1 steps left, one reading already done today makes up the difference.
  expect(isWithinReach({ type: dayCounters.reading, goal }, 1, me(), [])).toBe(true);
});

it('signs in today, buys yesterday back, and begins anew after two weeks', () => {
  const sign = (day: number): void => void game.ask((network) => network.call_sign(day));
  const signed = (): number[] => Array.from({ length: 14 }, (_, day) => day + 1).filter((day) => me().GetSignInGetBit(day - 1));
  sign(1);
  // Refused on day 1: a gift can be had on its own day or the day after, not ahead of time.
  sign(2);
  expect(signed()).toEqual([1]);
  until(3, 9);
  expect(diamonds(() => sign(2))).toBe(-20);
  // Day 3 is free today, but day 1 is now two days back and can no longer be bought.
  sign(3);
  sign(1);
  expect(signed()).toEqual([1, 2, 3]);
  const round = me().GetSignId();
  until(15, 9);
  // Day 15 still belongs to the old round because gift 14 has not been taken. On day 16 that
  // chance is gone too, and a new round starts at that midnight.
  expect(me().GetSignId()).toBe(round);
  until(16, 9);
  expect([me().GetSignId(), signed()]).toEqual([round + 1, []]);
  // The last gift can be bought back on the day after, which is then the first of the next two weeks.
  until(30, 9);
  expect([me().GetSignId(), game.app.activityMgr.issevensign()]).toEqual([round + 1, false]);
  // The order matters: buying gift 14 starts the next round at once, which makes the 30th its day
  // 1 and lets the following call succeed.
  sign(14);
  sign(1);
  expect([me().GetSignId(), signed()]).toEqual([round + 2, [1]]);
});

it('draws each thing of the wheel once, takes the rest at once, and changes them for a price that rises', () => {
  const spin = (kind: number): void => void game.ask((network) => network.call_zhuanpan(kind));
  // The wheel is a flat list of item, count and mark, so each third number is a mark: 1 ordinary,
  // 2 great, 0 already won.
  const marks = (): number[] => (JSON.parse(me().GetZhuanPanAward()) as number[]).filter((_, place) => place % 3 === 2);
  expect([marks().length, marks().filter((mark) => mark === 2).length]).toEqual([8, 2]);
  game.change((player) => give(player, [item.luckyCoin, 3]));
  const coins = countOf(game.player, item.luckyCoin);
  // The stop is stored counting from 1 and is drawn ahead, so it must be read before the spin
  // replaces it.
  const stops = me().GetZhuanPanIndex() - 1;
  // It may hold coins as well.
  const [thing, count] = (JSON.parse(me().GetZhuanPanAward()) as number[]).slice(3 * stops);
  spin(0);
  expect([marks()[stops], countOf(game.player, item.luckyCoin)]).toEqual([0, coins - 1 + (thing === item.luckyCoin ? count : 0)]);
  spin(2);
  // Emptying the wheel refills it at once, so no slot is left with mark 0.
  expect(marks()).not.toContain(0);
  const before = me().GetZhuanPanAward();
  expect([1, 2, 3, 4].map(() => diamonds(() => spin(1)))).toEqual([0, 0, -10, -10]);
  expect(me().GetZhuanPanAward()).not.toBe(before);
});

it('prints a film card in each window, sells the last one that was missed, and stops in the evening', () => {
  const card = (): void => void game.ask((network) => network.call_get_film_card());
  const use = (): void => game.change(({ data }) => data.SetFilmCard(0));
  use();
  card();
  expect(me().GetFilmCard()).toBe(0);
  until(1, 13);
  expect(diamonds(card)).toBe(0);
  expect(me().GetFilmCard()).toBe(1);
  // The open window's card is taken by now, so this one comes from an earlier window and costs
  // diamonds.
  expect(diamonds(card)).toBe(-30);
  expect(me().GetFilmCard()).toBe(2);
  use();
  until(1, 21);
  card();
  expect(me().GetFilmCard()).toBe(0);
  // The turn at 21:00 cleared the window bits, so the morning window gives its card again.
  until(2, 9);
  card();
  expect(me().GetFilmCard()).toBe(1);
});
