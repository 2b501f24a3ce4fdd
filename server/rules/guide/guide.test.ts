/*
 * Plays tutorial steps and quest claims through a test client, checking the replies together with
 * the state left in the player's data. Each test begins with a new game in tutorial mode, kept in
 * a shared variable that the helpers read; the last one swaps in a game without the tutorial
 * halfway.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { questCounters } from '../../../content/tables/counters';
import { Clock } from '../../../src/base/Clock';
import { Template } from '../../../src/game/data/Template';
import { MIDDAY } from '../../../test/support/midday';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { count } from '../quest/progress';
import { signedStars } from '../star/starRecords';

let game: TestGame;
const start = (tutorial: boolean) => (game = new TestGame(new World({ clock: new Clock(MIDDAY), tutorial })));
beforeAll(loadTables);
beforeEach(() => void start(true));

it('follows the steps that the game asks for, and brings a second star once', () => {
  const ask = (step: number) => [...game.ask((network) => network.call_complete_yindao(step, 0, 0)), game.player.data.GetNewYinDaoId()];
  game.ask((network) => network.call_yindao_star(35));
  // Star 35 is signed already, so the first step 22 brings 17. Repeating 22 adds nothing, and
  // coming back to it from 21 finds two stars signed. Steps 0 and 52 are refused, so the number
  // stays 22.
  expect([ask(21), ask(22), ask(22), ask(36), ask(34), ask(21), ask(22), ask(0), ask(52)]).toEqual([
    [21],
    ['STAR_SIGNED 17', 22],
    [22],
    [36],
    [34],
    [21],
    [22],
    [22],
    [22],
  ]);
  expect(signedStars(game.player)).toEqual([17, 35]);
  // Behind the last step there is no way back.
  expect([ask(51), ask(2)]).toEqual([[51], [51]]);
});

it.each([17, 35, 12, 25])('makes sure that a friendship can begin when a quest asks for one, whoever came first: star %i', (first) => {
  game.ask((network) => network.call_yindao_star(first));
  game.ask((network) => network.call_complete_yindao(22, 0, 0));
  const wish = Template.data.tb_task.find(({ type }) => type === questCounters.likability)!;
  // Only the reward of the quest just before is given, so that and the two signed stars must be
  // enough.
  game.change((player) => give(player, Template.getTaskTempById(wish.id - 1)!.reward));
  const { starMgr, guideMgr } = game.app;
  guideMgr.openSysGm();
  expect(starMgr.starList.some((star) => starMgr.starCanShenZao(star))).toBe(true);
});

it('pays for a quest when it is done, and not before', () => {
  const claim = () => game.ask((network) => network.call_complete_zhuxian(0));
  game.change((player) => count(player, 'training', 5));
  expect(claim()).toEqual([]);
  // From here claim asks this new game, where the five trainings above don't count.
  start(false);
  const { player } = game;
  const { reward, target } = Template.getTaskTempById(1)!;
  game.change(() => count(player, 'training', target - 1));
  expect(claim()).toEqual([]);
  game.change(() => count(player, 'training'));
  // The first claim pays and moves the quest from 1 to 2; the second finds nothing to pay.
  expect([claim(), claim(), player.data.GetZhuXianId(), countOf(player, reward[0])]).toEqual([[`QUEST_PAID ${JSON.stringify(reward)}`], [], 2, reward[1]]);
  game.change(({ data }) => data.SetZhuXianId(51));
  expect([claim(), player.data.GetZhuXianId()]).toEqual([[], 51]);
});
