import { expect, it } from 'vitest';
import { PageDef } from '../src/game/gui/PageDef';
import { begin } from './support/begin';
import { Beginner } from './support/Beginner';

it('goes on after a break at any step of the tutorial, up to the last', async () => {
  const beginner = await begin(Beginner);
  const moments = new Set<string>();
  for (let step = 0; step < 51;) {
    step = await beginner.follow();
    // The film is over then, and its step is not.
    const moment = `${step} ${(await beginner.openPages()).includes(PageDef.STAGE_WIN_PAGE)}`;
    if (moments.has(moment)) continue;
    moments.add(moment);
    await beginner.page.reload();
    await beginner.arrive();
  }
  // A film that was left in the middle waits for its director.
  expect(await beginner.posters()).not.toEqual([]);
});
