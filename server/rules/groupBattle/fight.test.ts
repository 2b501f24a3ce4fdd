/*
 * Checks battles between two groups of films: who wins each duel, what the winner has left, the
 * points, and how long battles last on average. `side` makes a group out of bare takings, and
 * `duels` writes a fight as short strings, so that a whole course can be read in one row of the
 * table.
 */
import { expect, it } from 'vitest';
import { lot } from '../../../src/utils/lot';
import { fightBattle, seenByRival, type Fighters } from './fight';

/**
 * The guid is the film's place, which is how the strings of `duels` name it. The third tool is the
 * one that lets films stay longer.
 */
const side = (takings: readonly number[], veterans = 0): Fighters => ({
  name: '',
  lv: 1,
  icon_id: 0,
  tools: [0, 0, veterans],
  films: takings.map((ticket, place) => ({ guid: `${place}`, name: '', head: '', juben_id: 1, jinben: false, ticket })),
});

/** Each duel as "own film : rival's film", the winner with what it has left and its wins in a row. */
function duels(own: Fighters, rival: Fighters): string[] {
  const { fight } = fightBattle(own, rival);
  return fight.map(({ self_member: mine, rival_member: theirs }) =>
    [mine, theirs]
      .map(({ guid, win, ticket, sub_ticket, win_count, use_skill }) => guid + (win ? ` ${ticket - sub_ticket} x${win_count}${use_skill ? '!' : ''}` : ''))
      .join(' : '),
  );
}

// Halves are rounded down. In the first row 10 beats 6 and keeps 10 - 3 = 7; then 20 beats that 7
// and keeps 17, beats 4 and keeps 15.
it.each([
  ['the weaker film leaves, the stronger one loses half of what it had', [10, 4], [6, 20], ['0 7 x1 : 0', '0 : 1 17 x1', '1 : 1 15 x2'], false],
  ['after three wins a film makes room for the next', [100, 5], [2, 2, 2, 9], ['0 99 x1 : 0', '0 98 x2 : 1', '0 97 x3 : 2', '1 : 3 7 x1'], false],
  ['a tool lets it stay for a fourth', [100, 5], [2, 2, 2, 9, 1], ['0 99 x1 : 0', '0 98 x2 : 1', '0 97 x3! : 2', '0 93 x4 : 3', '1 5 x1 : 4'], true, 1],
  ['the last film stays as long as it can', [100], [2, 2, 2, 2], ['0 99 x1 : 0', '0 98 x2 : 1', '0 97 x3 : 2', '0 96 x4 : 3'], true],
  ['of two alike the one that took more wins', [8, 8], [8, 7], ['0 4 x1 : 0', '0 : 1 5 x1', '1 6 x1 : 1'], true],
])('%s', (_, own, rival, expected, wins, veterans = 0) => {
  expect(duels(side(own, veterans), side(rival))).toEqual(expected);
  const { self_jituan, rival_jituan } = fightBattle(side(own, veterans), side(rival));
  expect([self_jituan.win, rival_jituan.win]).toEqual(wins ? [1, 0] : [0, 1]);
});

it('gives points for taking part, for each beaten film and for the victory, and looks the same from the other side', () => {
  const battle = fightBattle(side([10, 4]), side([6, 20]));
  // The own side beats one film and loses; the rival beats two and wins the battle.
  expect([battle.self_jituan.jifen, battle.rival_jituan.jifen]).toEqual([200, 600]);
  expect(seenByRival(seenByRival(battle))).toEqual(battle);
  // Changing sides swaps the two groups without copying them, hence `toBe`.
  expect(seenByRival(battle).self_jituan).toBe(battle.rival_jituan);
});

/** Films as a group has them: some take several times as much as others. */
const films = (count: number, round: number, of: string): number[] =>
  Array.from({ length: count }, (_, place) => Math.floor(1e6 * Math.exp(1.4 * lot(of, round, place))));
const sum = (takings: readonly number[]): number => takings.reduce((total, ticket) => total + ticket, 0);

it('lasts as long as people like to watch, and nearly always goes to the side that took more', () => {
  // Films on each side, and the number of duels expected on average: with five films it must lie
  // between 6.5 and 9.5.
  for (const [count, rounds] of [
    [5, 8],
    [8, 13],
    [12, 20],
  ]) {
    const battles = Array.from({ length: 400 }, (_, round) => [films(count, round, 'own'), films(count, round, 'rival')]).map(([own, rival]) => ({
      battle: fightBattle(side(own), side(rival)),
      more: sum(own) > sum(rival),
    }));
    const usual = sum(battles.map(({ battle }) => battle.total_round)) / battles.length;
    expect(Math.abs(usual - rounds)).toBeLessThan(1.5);
    // More than 340 of the 400 battles must go to the side with the higher sum, which leaves room
    // for some upsets.
    expect(battles.filter(({ battle, more }) => !!battle.self_jituan.win === more).length / battles.length).toBeGreaterThan(0.85);
  }
});
