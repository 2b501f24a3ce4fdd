/*
 * Checks that posterTitle gives a title from the script table its line break and hands back an
 * unknown one unchanged.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadTables } from '../../../../test/support/tables';
import { posterTitle } from './posterTitle';

beforeAll(loadTables);

test.each([
  ['哑巴歌王', '哑巴歌王'],
  ['请假理由：充电', '请假理由：\n充电'],
  // Somebody's own.
  ['请假理由：加班', '请假理由：加班'],
])('the title %s stands on its poster as its writer broke it', (title, lettering) => expect(posterTitle(title)).toBe(lettering));
