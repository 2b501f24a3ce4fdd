/*
 * Interrupts a running game and expects it to carry on. One test reloads the page at each new
 * moment of the tutorial that it comes upon, the other loses the connection right after a request
 * has been made.
 */
import { expect, it } from 'vitest';
import { give } from '../server/rules/items';
import { item } from '../src/game/data/item';
import { PageDef } from '../src/game/gui/PageDef';
import type { Launch } from '../src/Launch';
import { begin } from './support/begin';
import { Beginner } from './support/Beginner';
import { play } from './support/play';

declare const main: Launch;

it('goes on after a break at any step of the tutorial, up to the last', async () => {
  const beginner = await begin(Beginner);
  const moments = new Set<string>();
  for (let step = 0; step < 51;) {
    step = await beginner.follow();
    // The film is over then, and its step is not.
    const moment = `${step} ${(await beginner.openPages()).includes(PageDef.STAGE_WIN_PAGE)}`;
    // Each moment is interrupted once, or the loop could reload at the same one for ever. A step
    // has at most two: "7 false" and "7 true".
    if (moments.has(moment)) continue;
    moments.add(moment);
    await beginner.page.reload();
    await beginner.arrive();
  }
  // A film that was left in the middle waits for its director.
  expect(await beginner.posters()).not.toEqual([]);
});

it('shows whom the scouts have found when the line has swallowed their answer', async () => {
  const ada = await play({
    at: PageDef.STAR_LOOK_MAIN_PAGE,
    prepare(player) {
      player.data.SetStarGrid(50);
      give(player, [item.tenDrawTicket, 1]);
    },
  });
  await ada.page.evaluate(() => {
    const { network } = main.gameApp!;
    // Bound before the method is replaced, as the wrapper still has to make the real request;
    // calling it by name there would call the wrapper again.
    const draw = network.call_zhaomu_star.bind(network);
    network.call_zhaomu_star = (type) => {
      draw(type);
      network.lose();
    };
  });
  await ada.tap(PageDef.STAR_LOOK_MAIN_PAGE, 'btn_tenLook');
  await ada.until(PageDef.STAR_LOOK_RESULT);
});
