/** Kinds of mirrored objects, and numbers that several of them share. @public */
export class GlobalDef {
  /** The four server-wide objects. */ static readonly TYPE_GLOBAL = 'global';
  /** Player. */ static readonly TYPE_PLAYER = 'playerdata';
  /** Flags the client stores. */ static readonly TYPE_CLIENTDATA = 'clientdata';
  /** Bags. */ static readonly TYPE_ITEM = 'item';
  /** Mailbox. */ static readonly TYPE_MAIL = 'mail';
  /** Friends. */ static readonly TYPE_SOCIAL = 'social';
  /** Stars. */ static readonly TYPE_STAR = 'star';
  /** Scripts. */ static readonly TYPE_SCENARIO = 'scenario';
  /** Quests. */ static readonly TYPE_QUEST = 'quest';
  /** Looked-up player. */ static readonly TYPE_PLAYER_QUERY = 'queryplayer';
  /** Ranking. */ static readonly TYPE_RANK = 'rank';
  /** Group; its objects are jituanmain and jituanchat. */ static readonly TYPE_JITUAN = 'jituan';
  /** Collectibles. */ static readonly TYPE_CANGPIN = 'cangpin';
  /** Events. */ static readonly TYPE_ACTIVITY = 'activity';
  /** Stock. */ static readonly TYPE_STOCK = 'stock';

  /** Game server. */ static readonly SERVER_TYPE_GAME = 1;
  /** Battle server. */ static readonly SERVER_TYPE_BATTLE = 2;
  /** All servers. */ static readonly SERVER_TYPE_ALL = 100;

  /** Prizes. */ static readonly NAMESPACE_STR_PRIZE = 'prize';
  /** Group applications. */ static readonly NAMESPACE_STR_JT_APPLY = 'apply';
  /** Group notices. */ static readonly NAMESPACE_STR_JT_NOTICE = 'notice';
  /** Group battle. */ static readonly NAMESPACE_STR_JT_FIGHT = 'fight';
  /** Group battle log. */ static readonly NAMESPACE_STR_JT_FIGHT_LOG = 'fight_log';
  /** Group battle ranking. */ static readonly NAMESPACE_STR_JT_FIGHT_JIFEN_RANK = 'fight_jifen_rank';
  /** Recharge ranking. */ static readonly NAMESPACE_STR_HT_RECHARGE_RANK = 'ht_recharge_rank';
  /** Duel ranking. */ static readonly NAMESPACE_STR_TRUMPCARD_RANK = 'trumpcard_rank';
  /** Chat. */ static readonly NAMESPACE_STR_CHAT_MESSAGE = 'message';
  /** Cooperation. */ static readonly NAMESPACE_STR_TEAM_TASK = 'team_task';
  /** Stock. */ static readonly NAMESPACE_STR_STOCK = 'stock';
  /** Stock ranking. */ static readonly NAMESPACE_STR_STOCK_RANK = 'rank_stock';

  /** Shooting gallery. */ static readonly WORLD_RANK_TYPE_SHOOTING = 0;
  /** Sprint: best film. */ static readonly WORLD_RANK_TYPE_CB_ZQYP = 1;
  /** Sprint: best director. */ static readonly WORLD_RANK_TYPE_CB_ZJDY = 2;
  /** Sprint: biggest star. */ static readonly WORLD_RANK_TYPE_CB_DPMX = 3;
  /** Sprint: scripts. */ static readonly WORLD_RANK_TYPE_CB_JBZW = 4;
  /** Sprint: number of stars. */ static readonly WORLD_RANK_TYPE_CB_YRSL = 5;
  /** Ranking types. */ static readonly MAX_WORLD_RANK_TYPE = 6;

  /** Sprint running. */ static readonly CHONGBANG_TYPE_CB = 1;
  /** Results on show. */ static readonly CHONGBANG_TYPE_GS = 2;

  /** Matching. */ static readonly JITUANFIGHT_TYPE_PIPEI = 1;
  /** Battle. */ static readonly JITUANFIGHT_TYPE_FIGHT = 2;
  /** Between battles. */ static readonly JITUANFIGHT_TYPE_KONGDANG = 3;
}
