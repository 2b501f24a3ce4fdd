/*
 * Sets the lint rules, above all which folders may import from which. The constants describe
 * groups of forbidden imports, and `closed` turns any choice of them into one
 * `no-restricted-imports` rule. The entries of the exported list then apply by file pattern, and
 * where several match a file, the last one to set a rule replaces its options as a whole. So a
 * narrower entry has to repeat each group that should still hold.
 */
import tseslint from 'typescript-eslint';
import { oldestBrowsers } from './tools/oldestBrowsers.mjs';

/** Which rooms of src/ a room may not look into: imports go one way, from what the player sees down to plain functions. */
const closed = (...rooms) => ({
  'no-restricted-imports': ['error', { patterns: rooms.map((room) => ({ group: room.group, message: room.message })) }],
});
/**
 * Closed to the data and object folders and to the server; the managers get a narrower pattern,
 * `gui/page`, with the same message.
 */
const pages = { group: ['**/gui/**'], message: 'Only the page table knows pages.' };
/**
 * The second pattern also catches an import of the folder itself, without a file behind it.
 */
const engine = { group: ['**/engine/**', '**/engine'], message: 'This room draws nothing.' };
/**
 * Closed for all of `src/` at first, then named again in the narrower entries, which would
 * otherwise lift it.
 */
const drawing = { group: ['pixi.js', 'pixi.js/*', '@tweenjs/*', 'howler'], message: 'Only src/engine knows the libraries that draw, move and play.' };
/**
 * Used for `src/base` as well as for the engine, so neither can reach up into the game.
 */
const game = { group: ['**/game/**', '**/utils/**', '**/core/**', '**/hanlder/**', '**/platform/**', '**/ui/**'], message: 'The engine knows nothing of the game.' };
/**
 * The paths count from a file directly inside a page folder: from `gui/page/hud`, "../shop/x" is
 * refused, while "../common/x" passes. A new department folder needs its name in this list.
 */
const departments = {
  group: ['../{activity,arcade,awards,car,career,company,director,event,festival,film,groupBattle,groups,market,people,publicity,quest,ranking,scout,shop,star}/*'],
  message: 'Each department is a piece of program of its own, which comes later. What these pages need of one belongs to src/game/gui/component.',
};
/**
 * Files in `server/node`, `server/main.ts` and the server's tests are exempt through the `ignores`
 * of the server entry.
 */
const node = { group: ['node:*', 'ws'], message: 'The rules of the server also run in a test page: only server/main.ts and its neighbours of the transport use Node.' };

export default tseslint.config(
  { ignores: ['build/', 'node_modules/', 'src/ui/'] },
  ...tseslint.configs.recommended,
  {
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' }],
      '@typescript-eslint/no-empty-function': 'off',
      '@typescript-eslint/no-unsafe-declaration-merging': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      eqeqeq: ['error', 'smart'],
      'prefer-const': ['error', { destructuring: 'all' }],
    },
  },
  // One node a line: people who arrange scenes side by side merge them without thinking.
  { files: ['content/scenes/**/*.ts'], rules: { 'max-len': ['error', { code: 160 }] } },
  { files: ['src/**/*.ts'], rules: closed(drawing) },
  { files: ['src/base/**/*.ts'], rules: closed(drawing, engine, game) },
  { files: ['src/engine/**/*.ts'], rules: closed(game) },
  { files: ['src/{utils,core,hanlder}/**/*.ts', 'src/game/{data,object}/**/*.ts'], rules: closed(drawing, engine, pages) },
  { files: ['src/game/managers/**/*.ts'], rules: closed(drawing, { group: ['**/gui/page/**'], message: pages.message }) },
  { files: ['src/game/gui/page/{common,guide,hud,login}/**/*.ts'], ignores: ['**/*.test.ts'], rules: closed(drawing, departments) },
  {
    // These come with the first screen, each department in a piece of its own that needs them.
    files: ['src/game/gui/{base,component}/**/*.ts', 'src/game/gui/page/{common,guide,hud,login}/**/*.ts'],
    ignores: ['src/**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': ['error', { patterns: [{
        regex: '^\\.\\./(page/)?(?!page|base|component|common|guide|hud|login)\\w+/',
        allowTypeImports: true,
        message: 'Departments come later: what they share with the first screen lies in src/game/gui/component.',
      }] }],
    },
  },
  { files: ['server/**/*.ts'], ignores: ['server/node/**', 'server/main.ts', 'server/**/*.test.ts'], rules: closed(drawing, engine, pages, node) },
  {
    files: ['src/**/*.ts'],
    ignores: ['src/**/*.test.ts'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname } },
    plugins: { house: { rules: { oldestBrowsers } } },
    rules: { 'house/oldestBrowsers': ['error', { brought: ['Array.at', 'Array.findLast', 'Array.findLastIndex', 'Object.hasOwn'] }] },
  },
  {
    // Timers, frames and the time of day come from the clock alone; so a test can step them.
    files: ['src/**/*.ts'],
    ignores: ['src/engine/Stage.ts', 'src/base/Clock.ts', 'src/**/*.test.ts', 'src/main.ts'],
    rules: {
      'no-restricted-globals': ['error', ...['setTimeout', 'setInterval', 'requestAnimationFrame'].map((name) => ({ name, message: 'Use the clock.' }))],
      'no-restricted-properties': ['error', { object: 'Date', property: 'now', message: 'Use the clock.' }, { object: 'performance', property: 'now', message: 'Use the clock.' }],
    },
  },
);
