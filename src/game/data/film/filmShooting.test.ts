/*
 * Checks the timing and the gains of a shooting, and how takings spread over the days of a run.
 * Where exact numbers are expected of random code, Math.random is pinned near 1; elsewhere it
 * stays random and the tests check bounds and sums. The gains of bursts and swipes are also added
 * up and held against mostTapped, so a change to either side has to keep that limit above them.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { dailyTakings, dayLength } from './filmRun';
import { counterOrder, flyInsOf, longBurstGain, longBursts, mostTapped, shortBurstGains, shortBursts, swipeGame } from './filmShooting';
import { Template, type TableData } from '../Template';

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

// Six flights for two matching labels: two in the second second, one in the third, and the other
// three without a time, so due at 0.
beforeEach(() => Template.setData({ tb_shoot_play: [{ id: 1, class: 2, add: 6, play: [0, 2, 1] }] } as unknown as TableData));
// Without this the pinned Math.random would leak into the tests that rely on real chance.
afterEach(() => void vi.restoreAllMocks());

it('shows the counters of the targets first', () => {
  expect([counterOrder([3, 100, 1, 50]), counterOrder([])]).toEqual([
    [3, 1, 0, 2, 4],
    [0, 1, 2, 3, 4],
  ]);
});

it('lets all points of a role fly in, at the times of its rhythm', () => {
  // The larger attribute gets floor(6 * 0.49997) = 2 flights of 45, and the second one the other
  // 4, of 7.5 each.
  vi.spyOn(Math, 'random').mockReturnValue(0.9999);
  // Two thirds of the points come late; nothing is left for a third attribute.
  const flights = flyInsOf([0, 90, 30, 0, 12], 2);
  expect(flights.map(({ due }) => due)).toEqual([2600, 2600, 3600, 0, 0, 0]);
  expect(sum(flights.filter(({ type }) => type === 1).map(({ value }) => value))).toBeCloseTo(90);
  expect(sum(flights.map(({ value }) => value))).toBeCloseTo(120);
  // A lonely attribute loses what would fly for the second one; without points or a rhythm nothing flies.
  expect([flyInsOf([0, 0, 0, 0, 12], 2).length, flyInsOf([0, 0, 0, 0, 0], 2), flyInsOf([1, 1, 1, 1, 1], 9)]).toEqual([2, [], []]);
});

it('sets the moments of the bursts', () => {
  for (const [count, longest] of [
    [1, 20000],
    [2, 10000],
    [5, 7000],
  ]) {
    const times = shortBursts(3, count).map(({ due }) => due);
    for (const [place, due] of times.entries()) {
      // Due times add up, so the limits hold for the pause since the burst before; the first one
      // counts from 0.
      const pause = due - (times[place - 1] ?? 0);
      expect([pause >= 1000, pause <= longest]).toEqual([true, true]);
    }
  }
  // The list isn't sorted by time: the crew's bursts come last though they are due before the
  // third stage.
  expect(longBursts([1, 0, 2], 2)).toEqual([
    { due: 8000, role: 0 },
    { due: 16000, role: 2 },
    { due: 24000, role: 2 },
    { due: 19000, role: -1 },
    { due: 19000, role: -1 },
  ]);
});

it('pays taps by all attributes together, and at least one point', () => {
  const total = [200, 200, 200, 200, 200];
  vi.spyOn(Math, 'random').mockReturnValue(0.9999);
  // All attributes make 1000, and 4 percent of that is 40. Shared by 2 bursts and 4 pieces it is 5
  // each; shared by 15 taps it is 2.67, cut to 2.
  expect([shortBurstGains([1, 3], total, 2), longBurstGain([1, 3], total)]).toEqual([
    [3, 5, 3, 5, 3, 5, 3, 5],
    [3, 2],
  ]);
  expect(longBurstGain([1, 3], [100, 0, 0, 0, 0])).toEqual([3, 1]);
});

it('believes whoever taps all there is, and nobody without bursts', () => {
  const film = (points: number) => ({
    total_attr: [points, 0, 0, 0, 0],
    small_break_info: [2, 0, 1, 1, 2],
    big_break_info: [0, 1, 0, 1, 1],
    super_break: 1,
    skill_super_break: 1,
  });
  const gains = (pairs: readonly number[]) => sum(pairs.filter((_, place) => place % 2));
  // With 0 points only the minimum of one point per gain is left: at most 24 from balls, 75 from
  // stages and 48 from the crew, against a limit of 24 + 78 + 48 = 150.
  for (const points of [0, 50, 1000, 1e6]) {
    const made = film(points);
    const { total_attr: total, small_break_info: balls, big_break_info: stages } = made;
    const short = balls.flatMap((count) => Array.from({ length: count }, () => gains(shortBurstGains([0, 1], total, count))));
    // A stage of 5000 ms with a tap every 200 ms has room for 25 taps; mostTapped grants one more.
    const long = stages.flatMap((count) => Array.from({ length: 25 * count }, () => gains(longBurstGain([0, 1], total))));
    const crew = [1, 2].map(() => swipeGame(total)).map(({ swipes, gain, bonus }) => swipes * gain + gains(bonus));
    expect(sum([...short, ...long, ...crew])).toBeLessThanOrEqual(mostTapped(made));
  }
  expect(mostTapped({ ...film(1e6), small_break_info: [0, 0], big_break_info: [0, 0], super_break: 0, skill_super_break: 0 })).toBe(0);
});

it('fills the ball of the crew by the worth of the film', () => {
  const game = (points: number) => swipeGame([points, 0, 0, 0, 0]);
  // Chance picks the swipes and the split, hence many turns. The tolerance of 0.08 covers 5
  // percent of luck and the rounding: three pieces of a share of 120 lose less than 3, or 2.5
  // percent.
  for (let turn = 0; turn < 50; turn++) {
    const { swipes, types, rate, gain, bonus } = game(10_000);
    const parts = types.map((type) => bonus.filter((_, place) => place % 2 && bonus[place - 1] === type));
    expect([swipes >= 17 && swipes <= 20, gain, types[0] === types[1], parts.every((pieces) => pieces.length > 0), parts.flat().length]).toEqual([
      true,
      Math.floor(300 / swipes),
      false,
      true,
      4,
    ]);
    // Each attribute gets its share of 300, give or take a twentieth and what is rounded.
    for (const [place, share] of [rate, 100 - rate].entries()) expect(Math.abs(sum(parts[place]) / (3 * share) - 1)).toBeLessThan(0.08);
  }
  // 3 percent of 100 is 3, too little for a whole point per swipe or for more than one per piece,
  // so the minimum of 1 shows.
  const poor = game(100);
  expect([poor.gain, poor.bonus.filter((_, place) => place % 2)]).toEqual([1, [1, 1, 1, 1]]);
});

it('spreads the takings over the days without losing a dollar', () => {
  for (const [takings, days] of [
    [1234567, 1],
    [999, 7],
    [80000, 16],
    [3, 11],
    [0, 5],
  ]) {
    // With 3 dollars over 11 days each day is cut to 0, and the last one takes all 3.
    const list = dailyTakings(takings, days);
    expect([list.length, sum(list), Math.min(...list) >= 0]).toEqual([days, takings, true]);
  }
  expect([10, 11, 21, 22, 31, 32, 51, 52].map(dayLength)).toEqual([1500, 1200, 1200, 1000, 1000, 750, 750, 500]);
});
