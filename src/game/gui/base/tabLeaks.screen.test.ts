/*
 * Opens tabbed pages one by one, walks through their tabs and counts the nodes under the page's
 * view after each switch. One tour goes uncounted, then two more must give the same counts tab by
 * tab. A tab that leaves a node behind at every visit raises the later tour's numbers.
 */
import { expect, it } from 'vitest';
import { GameScreen } from '../../../../test/support/GameScreen';
import type { Node } from '../../../engine';
import { PageDef } from '../PageDef';
import type { TabPage } from './TabPage';

/** The place in the roster of somebody whom every player has. */
const STAR = 16;

const screen = GameScreen.use(({ data, stock }) => {
  data.SetQiYeBuildLevel(0, 1);
  stock.SetStockId(12);
});

/**
 * Counts the node itself too, as the sum starts at 1: a node with two childless children gives 3.
 */
const nodes = (node: Node): number => node.children.reduce((sum, child) => sum + nodes(child as Node), 1);

it.each([
  ['ACTIVITY_ZHUTI_MAIN_PAGE'],
  ['BLOCK_MAIN_PAGE'],
  ['CHARGE_REWARD_PAGE'],
  ['CHONG_RANK_PAGE'],
  ['DIRECTOR_MAIN_PAGE'],
  ['ENTERPRISE_MAIN'],
  ['FEST_FILM_MAIN_PAGE'],
  ['GAME_CENTER_MAIN'],
  ['GROUP_MAIN_PAGE'],
  ['HUODONGSHI_PAGE'],
  ['KOUBEI_PAGE'],
  ['LICAIJIJIN_PAGE'],
  ['MARKET_NEW_MAIN_PAGE'],
  ['PLAYER_INFO_PAGE'],
  ['SOCIAL_PAGE'],
  ['STAR_BADGE_PAGE', STAR],
  ['STAR_INFO', 0, STAR],
  ['STAR_MAIN'],
  ['STAR_TELL_MAIN_PAGE'],
  ['ZUOJIA', 0, STAR],
] as const)('the tabs of %s leave nothing behind in the view that they share', async (name, ...data) => {
  // The themed event begins on the second day.
  screen.game.sleep(24);
  await screen.pass(2500);
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  const id = PageDef[name];
  await screen.open(id, ...data);
  const page = screen.app.uiRoot.general.getPage(id) as unknown as TabPage;
  const { length } = (page as unknown as { tabs: unknown[] }).tabs;
  const tour = async (): Promise<number[]> => {
    const counts: number[] = [];
    for (let tab = 0; tab < length; tab++) {
      page.onTabSelect(tab);
      await screen.pass(2500);
      // Counted only after the wait, so that a switch still under way does not enter the number.
      counts.push(nodes(page.view));
    }
    return counts;
  };
  // Some parts are made at the first visit and stay.
  await tour();
  const first = await tour();
  // With one node left per visit on three tabs, the tours would give n, n+1, n+2 and then n+3,
  // n+4, n+5.
  expect(await tour()).toEqual(first);
});
