import { expect, it } from 'vitest';
import { tb_jiequ } from './blocks';
import { BLOCKS, upTo } from './curves';
import { tb_star_fee, tb_star_level } from './stars';

/** Dollars of a few films before the first one. */
const savings = 20000;

it('lets a player who makes good films climb the whole career, training a growing team, and never makes it free', () => {
  let money = savings;
  const team = [1, 1];
  for (const block of tb_jiequ.slice(0, BLOCKS - 1)) {
    const { id, integral, integration, market_ticket, screen_fee, man_lv } = block as Required<typeof block>;
    while (team.length < Math.min(10, 2 + id * 0.6)) team.push(Math.max(1, man_lv - 25));
    let films = 0;
    for (let points = 0; points < integral[1]; films++) {
      money -= screen_fee + team.slice(0, 3).reduce((sum, level) => sum + tb_star_fee[level - 1].star4_fee!, 0);
      expect(money, `money for a film at block ${id}`).toBeGreaterThan(0);
      // Good films and hits take turns.
      const type = 1 + (films % 2);
      money += market_ticket[type];
      points += integration[type];
      for (;;) {
        const weakest = team.indexOf(Math.min(...team));
        const cost = tb_star_level[team[weakest] - 1].cost_1!;
        // Enough for the next film stays untouched.
        if (team[weakest] >= man_lv || money - cost < 3 * screen_fee) break;
        money -= cost;
        team[weakest]++;
      }
    }
    expect(films, `films at block ${id}`).toBeLessThan(70);
    // The team keeps pace, but only a player who chooses whom to train has all of them at the cap.
    expect(Math.min(...team) / man_lv, `training at block ${id}`).toBeGreaterThan(0.7);
    expect(money, `riches at block ${id}`).toBeLessThan(6 * market_ticket[2]);
  }
});

it('raises every number of the career from block to block', () => {
  for (const column of ['money', 'base_target', 'screen_fee', 'man_lv'] as const) {
    const values = tb_jiequ.map((block) => block[column]!);
    expect(values, column).toEqual([...new Set(values)].sort((a, b) => a - b));
  }
  expect(tb_jiequ.map((block) => block.id)).toEqual(upTo(BLOCKS));
});
