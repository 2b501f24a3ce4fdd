// All that the game needs once the player is in it. It is loaded while they still log in.
export * as managers from './managers';

/** What the files of the pages export, by name. */
export const pages: Record<string, unknown> = Object.assign({}, ...Object.values(import.meta.glob(['./gui/page/**/*.ts', '!**/*.test.ts'], { eager: true })));
