/*
 * Loads the built tables and language pack without watching them, and looks for rows and for one
 * known text.
 */
import { expect, it } from 'vitest';
import { Template } from '../../src/game/data/Template';
import { L } from '../../src/utils/L';
import { loadTables } from './tables';

it('reads tables and texts: the server writes to players, too', () => {
  loadTables('build/content/tw/data/template.bin', false);
  expect([Template.data.tb_star.length > 0, L.GetLang(385, '', '')]).toEqual([true, expect.stringContaining('恭喜')]);
});
