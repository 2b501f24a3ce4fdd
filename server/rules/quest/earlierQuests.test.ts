import { beforeAll, expect, it } from 'vitest';
import { questCounters } from '../../../content/tables/counters';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';

beforeAll(loadTables);

it('pays a quest that was done before an update changed what it asks for', () => {
  const world = new World();
  /** Somebody comes and asks for the reward: the quest that they have then. */
  const come = (): number => {
    const game = new TestGame(world);
    game.ask((network) => network.call_complete_zhuxian(0));
    game.leave();
    return game.player.data.GetZhuXianId();
  };
  come();
  const [player] = world.everybody();
  const play = (quest: number, films: number, kept: boolean) =>
    world.act(() => {
      const { id, data } = player;
      world.note(`quests ${id}`, { kept }).kept = kept;
      data.SetZhuXianId(quest);
      data.SetZhuXianVal(questCounters.training, 0);
      data.SetZhuXianVal(questCounters.films, films);
    });
  // Two films were what the third quest asked for in earlier versions.
  play(3, 1, false);
  expect(come()).toBe(3);
  play(3, 2, false);
  expect(come()).toBe(4);
  // What is done later is done as it is asked for now.
  play(3, 2, true);
  expect(come()).toBe(3);
});
