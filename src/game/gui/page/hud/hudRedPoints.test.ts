import { expect, it } from 'vitest';
import { TestGame } from '../../../../../server/testGame';
import { World } from '../../../../../server/World';
import { Clock } from '../../../../base/Clock';
import { loadTables } from '../../../data/testTables';
import { PageDef } from '../../PageDef';
import type { HudMainPage } from './HudMainPage';
import { redPoints } from './hudRedPoints';

it('calls nobody to pages that are still to come', () => {
  loadTables();
  // The clock is fixed, as some checks depend on the hour. Months count from 0, so this is ten
  // o'clock on the first of May.
  const { app } = new TestGame(new World({ clock: new Clock(new Date(2030, 4, 1, 10).getTime()) }));
  const hud = { _colloctReward: true } as HudMainPage;
  // A function, so that each call asks afresh. Names come in the order of the table, and toEqual
  // minds that order.
  const points = () => Object.entries(redPoints).filter(([, { check }]) => check(app, hud)).map(([name]) => name);
  expect(points().filter((name) => name !== 'btn_star')).toEqual([]);
  // Free diamonds wait behind the menu as well.
  PageDef.init({ WoYaoZuanShiPage: class {}, SevendayTargetPage: class {} });
  expect(points().filter((name) => name !== 'btn_star')).toEqual(['btn_zuanshi', 'btn_fuli', 'btn_qiri']);
});
