/*
 * Lints short snippets with the rule and compares what it reports. The tester parses each with
 * type information, since the rule asks the compiler where a name was declared; each snippet is a
 * test of its own.
 */
import tseslint from 'typescript-eslint';
import { RuleTester } from 'eslint';
import { describe, it } from 'vitest';
// @ts-expect-error The linter takes plain JavaScript.
import { oldestBrowsers } from './oldestBrowsers.mjs';

// Vitest's functions are imported here, not global, so the tester has to be handed them before it
// runs.
Object.assign(RuleTester, { describe, it });
/**
 * The snippets are no files of the project, so they borrow its compiler settings.
 */
const projectService = { allowDefaultProject: ['*.ts'], defaultProject: 'tsconfig.json' };
const tester = new RuleTester({ languageOptions: { parser: tseslint.parser as never, parserOptions: { projectService } } });

/**
 * One name per expected report, in the order of the code; the browsers behind it stay open.
 */
const missing = (code: string, ...names: string[]) => ({ code, errors: names.map((name) => ({ message: new RegExp(`^${name} is missing`) })) });
tester.run('oldestBrowsers', oldestBrowsers, {
  valid: [
    'const list: number[] = []; list.includes(list.indexOf(1))',
    { code: '[1].at(-1)', options: [{ brought: ['Array.at'] }] },
    'const finger = { at: () => 0 }; finger.at()',
    'const pen = document.createElement("canvas").getContext("2d")!; pen.font = "9px x"; pen.scale(1, 1)',
    'void fetch("").then((response) => response.json())',
  ],
  invalid: [
    missing('AbortSignal.any([AbortSignal.timeout(1)])', 'AbortSignal.any', 'AbortSignal.timeout'),
    missing('const list: readonly number[] = []; list.at(-1); "".at(-1)', 'Array.at', 'String.at'),
    missing('new Uint8Array(1).findLast(() => true)', 'TypedArray.findLast'),
    missing('Object.hasOwn({}, "")', 'Object.hasOwn'),
    missing('structuredClone(new OffscreenCanvas(1, 1))', 'structuredClone', 'OffscreenCanvas'),
    missing('document.createElement("canvas").getContext("2d")!.roundRect(0, 0, 1, 1)', 'CanvasPath.roundRect'),
    missing('document.body.style.translate = ""', 'CSSStyleDeclaration.translate'),
    missing('/(?<=a)b/', 'Looking behind'),
  ],
});
