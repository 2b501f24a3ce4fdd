import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MemoryStorage } from '../../server/Storage';
import { TestGame } from '../support/TestGame';
import { World } from '../../server/World';
import { Template } from '../../src/game/data/Template';
import { lot } from '../../src/utils/lot';
import { manners } from './Life';
import { live } from './live';

/** So many pages may open by themselves when somebody comes. */
const GREETINGS = 3;

// The same week with the same luck each time.
beforeEach(() => {
  let draws = 0;
  vi.spyOn(Math, 'random').mockImplementation(() => lot('a week', draws++));
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 10, 21) });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each(Object.keys(manners) as (keyof typeof manners)[])(
  'lets somebody live a week without errors, requests in vain or red points that stay: %s',
  async (manner) => {
    const storage = new MemoryStorage();
    const { days, faults, tasks, world } = await live(manner, 7, storage);
    expect([...faults]).toEqual([]);
    expect(days.flatMap(({ day, red }) => red.map((button) => `${button} on day ${day}`))).toEqual([]);
    expect(Math.max(...days.map(({ greeted }) => greeted))).toBeLessThanOrEqual(GREETINGS);
    // Each visit brings something new, later each day. Of five a day one may bring more of the same: whether it does is luck.
    const visits = manners[manner].visits.length;
    expect(Math.min(...days.slice(0, 3).map(({ fresh }) => fresh))).toBeGreaterThanOrEqual(visits - (visits > 3 ? 1 : 0));
    expect(days.filter(({ films, news }) => films && !news.length)).toEqual([]);
    // Each task of a day can be finished, at least by who plays most.
    if (manner === 'eager') expect(Template.data.tb_mrrw.filter(({ id, type }) => type && !tasks.has(id))).toEqual([]);
    // The life can be gone on with.
    const { block } = days.findLast(({ films }) => films)!;
    const { app } = new TestGame(new World({ clock: world.clock, storage }), manner);
    expect(app.player!.GetCurJieQu()).toBe(block);
  },
);
