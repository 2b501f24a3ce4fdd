/*
 * Checks cheering through the client's calls: what favour costs, when it turns into pages, on
 * which days cheering runs and what a change of block does to favour already won. Blocks are
 * raised on the server's player, which opens cheering outside its weekly days. Diamonds, favour
 * and claims are then compared before and after.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { cheerStars } from '../../../src/game/data/activity/cheerRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { reach } from '../quest/progress';

const at = (day: number, hour: number) => new Date(2030, 4, day, hour).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(1, 10)) }));
});
const me = () => game.app.player!;
const cheer = (star = 1) => game.ask((network) => network.call_da_call(star));
function rise(block: number): void {
  game.change((player) => {
    // The block must be set before reach, because the hook on that deed reads it to tell which
    // stars leave.
    player.data.SetCurJieQu(block);
    give(player, [item.diamonds, 1000]);
    reach(player, 'block', block);
  });
}

it('brings favour for diamonds until the pages can be claimed, and not for nothing', () => {
  rise(3);
  const pages = Template.getStarTempById(Template.getJiequTempById(3)!.call_man[1])!.article;
  const claim = () => game.ask((network) => network.call_da_call_award(1));
  claim();
  expect(countOf(game.player, pages)).toBe(0);
  const before = me().GetDiamond();
  // The light stops at 20 favour, then at the great one.
  for (const slot of [3, 7]) {
    // Fixes the next stop, counted from 1. It has to be set for each cheer, since a cheer draws a
    // new one: 20 + 30 favour for 2 × 40 diamonds.
    game.change(({ data }) => data.SetCallAwardIndex(slot));
    cheer();
  }
  expect([before - me().GetDiamond(), me().GetCallHaoGan(1)]).toEqual([80, 50]);
  // Refused without payment, as 50 favour already fills the bar. Of the two claims below, the
  // second finds 0 favour and brings nothing.
  cheer();
  expect(before - me().GetDiamond()).toBe(80);
  claim();
  claim();
  expect([countOf(game.player, pages), me().GetCallHaoGan(1), me().GetCallCount(1)]).toEqual([8, 0, 1]);
});

it('comes every week, and anew with another block', () => {
  const runs = (): boolean => me().GetCallEndTime() > game.world.seconds;
  const seen: boolean[] = [];
  for (let day = 1; day <= 12; day++) {
    game.sleepUntil(at(day, 10));
    seen.push(runs());
  }
  // Days 4 to 6 run, then again from day 11, seven days after day 4.
  expect(seen.map(Number).join('')).toBe('000111000011');
});

it('loses no favour: the next stars have what is left, and those who leave send pages for full bars', () => {
  rise(2);
  const { article } = Template.getStarTempById(cheerStars(2, me().GetSex())[0])!;
  game.change(({ data }) => {
    // Two full bars, the second dearer than the first, and 7 over: 117 - 50 - 60 = 7.
    data.SetCallHaoGan(0, 50 + 60 + 7);
    data.SetCallHaoGan(1, 40);
  });
  // Two weeks let whole rounds pass. They reset the claims but leave favour alone.
  game.sleep(14 * 24);
  expect([0, 1].map((star) => me().GetCallHaoGan(star))).toEqual([117, 40]);
  rise(3);
  expect([0, 1].map((star) => me().GetCallHaoGan(star))).toEqual([7, 40]);
  // Two bars of 8 pages arrive as one entry of 16, whichever place the letter takes.
  expect([0, 1, 2, 3].map((place) => game.player.mail.GetMailItems(place))).toContain(`${article},16`);
});
