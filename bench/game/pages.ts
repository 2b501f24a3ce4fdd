// Runs in the browser: opens every page again and again, and weighs what each opening leaves in memory.
import { PageContainer } from '../../src/game/gui/base/PageContainer';
import { openGame, pages, settle } from './game';

/** Openings of each page; the first ones fill what is kept on purpose, such as measured texts. */
const WARM = 40;
const ROUNDS = 200;

interface Left {
  name: string;
  /** Bytes that an opening leaves behind. */
  left: number;
  /** What went wrong, such as for want of what its opener gives it. */
  fault: string;
}

async function heap(): Promise<number> {
  const { gc } = globalThis as unknown as { gc(): void };
  for (let turn = 0; turn < 3; turn++) {
    await new Promise((resolve) => setTimeout(resolve, 20));
    gc();
  }
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}

async function measure(): Promise<Left[]> {
  const screen = await openGame();
  const { general, top, topUnder } = screen.game.app.uiRoot;
  let fault = '';
  globalThis.reportError = (error) => void (fault ||= (error as Error).message);
  // Who meets a new rival each time would bring another file each time.
  let turn = 0;
  Math.random = () => (turn++ % 7) / 7;
  const results: Left[] = [];
  for (const [index, [id, name]] of pages.entries()) {
    if (index && index % 20 === 0) console.info(`  ${index} of ${pages.length} pages`);
    if (screen.game.app.uiRoot.HUD.getPage(id)) continue;
    fault = '';
    // Who listens promises to give the page what it shows; otherwise some would not even open.
    const open = () => void top.open(id, () => {});
    const play = async (rounds: number) => {
      for (let round = 0; round < rounds; round++) {
        open();
        screen.stage.clock.advance(round % 7 ? 16 : 700);
        if (round % 20 === 0) screen.stage.draw();
        PageContainer.leave([general, top, topUnder]);
      }
      // What still loads knows who wants it, and what was drawn is remembered until the next frame.
      await settle(screen);
      screen.stage.draw();
      return heap();
    };
    let left = Infinity;
    try {
      // Its files come once, and are held from then on.
      open();
      await settle(screen);
      const before = await play(WARM);
      left = ((await play(ROUNDS)) - before) / ROUNDS;
    } catch (error) {
      fault = (error as Error).message;
    }
    results.push({ name, left, fault });
  }
  return results;
}

Object.assign(globalThis, { measure });
