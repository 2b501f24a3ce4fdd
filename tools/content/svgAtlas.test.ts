/*
 * Runs writeAtlas from recipes to finished files, then checks the atlas JSON and the problems that
 * finish reports. Both tests share one new temporary folder, which takes the output and the cache,
 * so drawing starts from an empty cache.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import type { Recipe } from '../../content/pictures/recipe';
import type { AtlasFile } from '../../src/engine/assets/atlasFormat';
import { ContentError, Output } from './Output';
import { writeAtlas } from './svgAtlas';

const folder = mkdtempSync(join(tmpdir(), 'atlas-'));
afterAll(() => rmSync(folder, { recursive: true }));
const output = () => Object.assign(new Output(), { folder: join(folder, 'out'), cache: join(folder, 'cache') });
/**
 * The path is only quoted in problems; nothing opens it.
 */
const entries = (recipes: Record<string, Recipe>) => Object.entries(recipes).map(([name, recipe]) => ({ name, file: join(folder, 'boxes.ts'), recipe }));
const square = '<rect x="4" y="6" width="10" height="10" fill="#ff0000"/>';

test('an atlas tells where its pictures lie, without their empty edges', async () => {
  await writeAtlas(output(), 'a.atlas', entries({
    trimmed: { size: [40, 40], svg: square },
    equal: { size: [20, 20], svg: square },
    stretched: { size: [40, 40], svg: square, room: [2, 4, 2, 4], slice: [8, 8, 8, 8] },
  }));
  const { sheets, pictures } = JSON.parse(readFileSync(join(folder, 'out/a.atlas'), 'utf8')) as AtlasFile;
  expect(sheets).toEqual(['a-0.webp']);
  expect(pictures.trimmed).toMatchObject({ size: [40, 40], at: [4, 6] });
  // Ten units became 15 pixels, so the density here is 1.5.
  expect(pictures.trimmed.frame.slice(2)).toEqual([15, 15]);
  // Trimming leaves the same pixels in both, and equal pixels share one place although the sizes
  // differ.
  expect(pictures.equal.frame).toEqual(pictures.trimmed.frame);
  expect(pictures.stretched).toMatchObject({ size: [40, 40], at: [-4, -2], slice: [8, 8, 8, 8] });
  // A slice keeps the empty edges: (40 + 4 + 4) × 1.5 = 72 wide, (40 + 2 + 2) × 1.5 = 66 high.
  expect(pictures.stretched.frame.slice(2)).toEqual([72, 66]);
});

test('a drawing with a mistake stops the build and is named', async () => {
  const out = output();
  await writeAtlas(out, 'b.atlas', entries({ good: { size: [20, 20], svg: square }, empty: { size: [20, 20], svg: '<g/>' }, broken: { size: [20, 20], svg: '<icon name="no-such-thing" width="9"/>' } }));
  // Mistakes do not make writeAtlas throw: it notes them, writes no atlas, and finish throws them.
  expect(() => out.finish()).toThrow(ContentError);
  expect(() => out.finish()).toThrow('boxes.ts: empty: nothing of it can be seen');
  expect(() => out.finish()).toThrow('boxes.ts: broken: there is no icon "no-such-thing"');
});
