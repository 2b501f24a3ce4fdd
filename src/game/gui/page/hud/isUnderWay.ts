import type { GameApp } from '../../../../GameApp';
import { PageDef } from '../../PageDef';

const { GAME_CENTER_MAIN, MARKET_FIGHT_PAGE, MARKET_FIGHT_FINAL_PAGE, MARKET_NEW_BATTLE, GROUP_BATTLE_SHOW, STAR_LOOK_MAIN_PAGE, PJ_OSCAR_PAGE } = PageDef;
const PAGES = [GAME_CENTER_MAIN, MARKET_FIGHT_PAGE, MARKET_FIGHT_FINAL_PAGE, MARKET_NEW_BATTLE, GROUP_BATTLE_SHOW, STAR_LOOK_MAIN_PAGE, PJ_OSCAR_PAGE];

/** Whether the player is at something that would go on under another page, and be missed: a round, a fight, a search. */
export const isUnderWay = ({ uiRoot }: GameApp): boolean => PAGES.some((page) => uiRoot.general.isOpened(page));
