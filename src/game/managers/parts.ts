import type * as managers from './index';

export type ManagerClasses = typeof managers;

/**
 * What the application object holds for the player who is logged in: a property, and the class of which it makes one when it is first read.
 * At a logout they end in this order, and the next player gets new ones.
 */
export const parts = {
  sync: 'ServerClock',
  filmMgr: 'FilmMgr',
  directorMgr: 'DirectorMgr',
  pjPresentMgr: 'PJPresentMgr',
  queryInfoMgr: 'QueryInfoMgr',
  stageMgr: 'StageMgr',
  activityMgr: 'ActivityMgr',
  rankMgr: 'RankMgr',
  guideMgr: 'GuideMgr',
  festFilmgr: 'FestFilmMgr',
  localStorageMgr: 'LocalStorageMgr',
  redPoint: 'RedPointCheckMgr',
  dailyPages: 'DailyPages',
  chatMgr: 'ChatMgr',
  marketMgr: 'MarketMgr',
  groupMgr: 'GroupMgr',
  globalMgr: 'GlobalMgr',
  objectMgr: 'ObjectMgr',
  stockMgr: 'StockMgr',
  collectionMgr: 'CollectionMgr',
  itemMgr: 'ItemMgr',
  starMgr: 'StarMgr',
  clientDataRemoteMgr: 'ClientDataRemoteMgr',
  mailMgr: 'MailMgr',
  socialMgr: 'SocialMgr',
  scenarioDataMgr: 'ScenarioDataMgr',
  jituanChatMgr: 'JiTuanChatMgr',
} as const satisfies Record<string, keyof ManagerClasses>;

/** Managers that begin when the player arrives: the first before the main screen opens, the others behind it. */
export const FIRST = ['guideMgr', 'directorMgr', 'activityMgr', 'festFilmgr', 'stockMgr'] as const;
export const THEN = ['filmMgr', 'queryInfoMgr', 'pjPresentMgr', 'stageMgr', 'rankMgr', 'marketMgr', 'groupMgr'] as const;

/** The group's chat stays for the next player, who may be in the same group. */
export const KEPT_PARTS: readonly string[] = ['jituanChatMgr'];

export type Parts = { readonly [Name in keyof typeof parts]: InstanceType<ManagerClasses[(typeof parts)[Name]]> };
