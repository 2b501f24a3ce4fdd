import { writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright';
import type { Driver } from './drivers';

const KEYS: { [name: string]: string } = { Enter: '\uE007' };

/** As much of a page as a player needs. */
export function pageOf({ send }: Driver): Page {
  const act = (type: string, actions: object[]) => send('actions', 'PerformActions', { actions: [{ type, id: type, actions }] });
  const type = (text: string) =>
    act(
      'key',
      [...text].flatMap((value) => [
        { type: 'keyDown', value },
        { type: 'keyUp', value },
      ]),
    );
  const page = {
    async evaluate(run: unknown, argument: unknown = null): Promise<unknown> {
      // Scripts of a driver may live in a world of their own; what is evaluated lives in that of the page.
      const script = `const [code, argument, done] = arguments;
        const run = async (value) => (typeof value === 'function' ? value(argument) : value);
        run(window.eval(code)).then((value) => done({ value }), (error) => done({ error: String(error) }));`;
      const answer = await send('execute/async', 'ExecuteAsyncScript', { script, args: [`(${run as string})`, argument] });
      const { value, error } = answer as { value?: unknown; error?: string };
      if (error) throw new Error(error);
      return value ?? undefined;
    },
    goto: (url: string) => send('url', 'Navigate', { url }),
    keyboard: { type, press: (key: string) => type(KEYS[key] ?? key) },
    mouse: {
      async click(x: number, y: number) {
        // What slides in may not have arrived; a finger stays on the screen.
        const [width, height] = (await page.evaluate('[innerWidth, innerHeight]')) as number[];
        const within = (at: number, end: number) => Math.round(Math.min(Math.max(at, 0), end - 1));
        const move = { type: 'pointerMove', x: within(x, width), y: within(y, height) };
        return act('pointer', [move, { type: 'pointerDown', button: 0 }, { type: 'pointerUp', button: 0 }]);
      },
    },
    async screenshot({ path }: { path: string }) {
      writeFileSync(path, Buffer.from((await send('screenshot', 'TakeScreenshot')) as string, 'base64'));
    },
    waitForTimeout: wait,
  };
  return page as unknown as Page;
}
