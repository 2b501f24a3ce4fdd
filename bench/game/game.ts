// Runs in the browser: the whole game, with every page and the server in the same program.
import type { Loader } from '../../src/engine';
import { RefAsset } from '../../src/game/data/RefAsset';
import { PageDef } from '../../src/game/gui/PageDef';
import { TestHud } from '../../test/support/TestHud';

const classes: Record<string, unknown> = Object.assign({}, ...Object.values(import.meta.glob(['../../src/game/gui/page/**/*.ts', '!../../src/game/gui/page/**/*.test.ts'], { eager: true })));

/** Pages that are built, by number. */
export const pages = PageDef.all().filter(([, name]) => name && name in classes) as (readonly [id: number, name: string])[];

export async function openGame(): Promise<TestHud> {
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'width:720px;height:1280px';
  const screen = await TestHud.open(host);
  PageDef.init(classes);
  return screen;
}

/** Lets time pass in the game, and all arrive that it asks for. */
export async function settle({ stage }: TestHud, milliseconds = 1000): Promise<void> {
  const loader = RefAsset.host.loader as Loader;
  for (let passed = 0; passed < milliseconds || loader.busy; passed += 100) {
    await new Promise((resolve) => setTimeout(resolve));
    stage.clock.advance(100);
  }
}
