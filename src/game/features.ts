// All that the game needs once the player is in it. It is loaded while they still log in.
export { ComingPage } from './gui/base/ComingPage';
export * as managers from './managers';

/** What the files of those pages export that show at any moment, by name. */
export const pages: Record<string, unknown> = Object.assign(
  {},
  ...Object.values(import.meta.glob(['./gui/page/{common,guide,hud,login}/**/*.ts', '!./gui/page/**/*.test.ts'], { eager: true })),
);

/** The files of all others. Each department is one piece of program, which comes with the first of its files that is asked for. */
export const departments = import.meta.glob(['./gui/page/**/*.ts', '!./gui/page/{common,guide,hud,login}/**', '!./gui/page/**/*.test.ts']);
