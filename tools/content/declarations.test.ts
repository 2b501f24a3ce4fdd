/*
 * Builds the declarations once, then looks in the written files for single members, each with its
 * comment directly above it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, it } from 'vitest';
import { buildDeclarations } from './declarations';
import { root } from './Output';

beforeAll(buildDeclarations);

it.each([
  ['fields', 'City block. (PLAYERDATA_INT_UINT161)', 'GetCurJieQu(): number'],
  ['fields', 'Away on tour. (STAR_INT_STAR_BIT)', 'IsStarTour(record: number): boolean'],
  ['fields', 'Times gift pack i was bought. (ACTIVITY_INT_ACT_GIFT_BAG)', 'SetActGiftBag(record: number, i: number, value: number): void'],
  ['requests', 'Rename a star for diamonds.', 'call_gaiming_star(id: number, name: string): void'],
  ['getters', 'Regions of provinces.', "getAreaTempById(id: number | string): Row<'tb_area'> | null"],
])('an editor finds in %s: %s', (file, words, member) => {
  // The whole piece must match, with indentation and line breaks, so a reworded comment fails as
  // much as a changed signature.
  expect(readFileSync(join(root, `src/ui/${file}.d.ts`), 'utf8')).toContain(`  /** ${words} */\n  ${member};\n`);
});
