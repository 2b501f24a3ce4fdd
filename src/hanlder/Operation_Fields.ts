/**
 * What the server says of a request or an event: a type, and a reason that counts from 1 within its type. What some carry stands in results.ts.
 * The spelling is the server's.
 */
export class Operation_Fields {
  /** Login and character. */ static readonly OPRATE_LOGIN = 1;
  /** Accepted. */ static readonly OPRATE_LOGIN_SUCCESS = 1;
  /** Wrong signature. */ static readonly OPRATE_LOGIN_SIGN_ERR = 2;
  /** Timed out. */ static readonly OPRATE_LOGIN_TIMEOUT = 3;
  /** Wrong account. */ static readonly OPRATE_LOGIN_ACCOUNT_ERR = 4;
  /** Wrong sex. */ static readonly OPRATE_LOGIN_SEX_ERR = 5;
  /** Wrong name. */ static readonly OPRATE_LOGIN_NAME_ERR = 6;
  /** Forbidden word in the name. */ static readonly OPRATE_LOGIN_NAME_FUCK_PINGBI = 7;
  /** Name taken, also when renaming. */ static readonly OPRATE_LOGIN_NAME_EXIST = 8;
  /** Account is online elsewhere. */ static readonly OPRATE_LOGIN_OTHER_ONLINE = 9;
  /** Reconnected. */ static readonly OPRATE_LOGIN_RECONNECTION = 10;
  /** Teleport failed. */ static readonly OPRATE_LOGIN_TELEPORT_FAIL = 11;
  /** Kicked. */ static readonly OPRATE_LOGIN_KICK_PLAYER = 12;
  /** Address blocked. */ static readonly OPRATE_LOGIN_LOCK_IP = 13;
  /** Account blocked. */ static readonly OPRATE_LOGIN_LOCK_INFO = 14;
  /** The account was logged in elsewhere. */ static readonly OPRATE_LOGIN_NOTICE_OTHER_LOGIN1 = 15;
  /** Account is open elsewhere: take it over? */ static readonly OPRATE_LOGIN_NOTICE_OTHER_LOGIN2 = 16;
  /** Log in again. */ static readonly OPRATE_LOGIN_FORCE_RELOGIN = 17;
  /** Poor network. */ static readonly OPRATE_LOGIN_NETWORK_NOT_GOOD = 18;
  /** Server full. */ static readonly OPRATE_LOGIN_MAX_PLAYER = 19;
  /** Client too old. */ static readonly OPRATE_LOGIN_UPDATE_VERSION = 20;
  /** Server not open to this account. */ static readonly OPRATE_LOGIN_NOT_MYSERVER = 21;
  /** News from the time offline. */ static readonly OPRATE_LOGIN_OFF_LINE_INFO = 22;
  /** Character created. */ static readonly OPRATE_LOGIN_CREATE_SUCCESS = 23;

  /** Connection closed by the server. */ static readonly OPRATE_CLOSE = 2;
  /** Account blocked. */ static readonly OPRATE_CLOSE_LOCK_INFO = 1;
  /** Address blocked. */ static readonly OPRATE_CLOSE_LOCK_IP = 2;
  /** Kicked. */ static readonly OPRATE_CLOSE_KICK_PLAYER = 3;
  /** Wrong signature. */ static readonly OPRATE_CLOSE_SIGN_ERR = 4;
  /** Wrong account. */ static readonly OPRATE_CLOSE_ACCOUNT_ERR = 5;
  /** Server in trouble. */ static readonly OPRATE_CLOSE_TO_SERVER_ERR = 6;
  /** Server merged into another. */ static readonly OPRATE_CLOSE_MERGE = 7;
  /** Timed out, connect again. */ static readonly OPRATE_CLOSE_TIMEOUT = 8;
  /** Connect again. */ static readonly OPRATE_CLOSE_FORCE_RELOGIN = 9;
  /** Online elsewhere. */ static readonly OPRATE_CLOSE_OTHER_ONLINE = 10;
  /** Map not entered. */ static readonly OPRATE_CLOSE_JOIN_MAP_FAIL = 11;
  /** Player or map not found. */ static readonly OPRATE_CLOSE_TELEPORT_NOT_DATA = 12;
  /** Player data reset. */ static readonly OPRATE_CLOSE_RESET_PLAYER_DATA = 13;
  /** Closed for an update. */ static readonly OPRATE_CLOSE_UPDATE_KICK = 14;

  /** Refused chat line. */ static readonly OPRATE_CHAT = 3;
  /** Wrong channel. */ static readonly OPRATE_CHAT_ERROR_TYPE = 1;
  /** Level too low. */ static readonly OPRATE_CHAT_ERROR_LEVEL = 2;
  /** Not in a gang. */ static readonly OPRATE_CHAT_ERROR_GANG = 3;
  /** Content refused. */ static readonly OPRATE_CHAT_ERROR_CONTENT = 4;
  /** Muted. */ static readonly OPRATE_CHAT_SHUTUP = 5;
  /** Too soon after the last line. */ static readonly OPRATE_CHAT_COOLING = 6;
  /** In no group. */ static readonly OPRATE_CHAT_NOT_JITUAN = 7;

  /** Items. */ static readonly OPRATE_ITEM = 4;
  /** No such item. */ static readonly OPRATE_ITEM_ITEM_NIL = 1;
  /** No table row. */ static readonly OPRATE_ITEM_TEMPLATE_ERROR = 2;
  /** Wrong count. */ static readonly OPRATE_ITEM_COUNT_ERROR = 3;
  /** Not a consumable. */ static readonly OPRATE_ITEM_NOT_XIAOHAO = 4;
  /** Level too low. */ static readonly OPRATE_ITEM_LEVEL_NOT_ENOUGH = 5;
  /** Has no use. */ static readonly OPRATE_ITEM_USE_NOT_FUNCTION = 6;
  /** Use failed. */ static readonly OPRATE_ITEM_USE_FAIL = 7;
  /** Used. */ static readonly OPRATE_ITEM_USE_SUCCESS = 8;
  /** Destroyed. */ static readonly OPRATE_ITEM_DESTORY_SUCCESS = 9;
  /** Cannot be sold. */ static readonly OPRATE_ITEM_NOT_SELL = 10;
  /** Sold. */ static readonly OPRATE_ITEM_SELL_SUCCESS = 11;
  /** Bag full. */ static readonly OPRATE_ITEM_BAG_FULL = 12;
  /** Only one at a time. */ static readonly OPRATE_ITEM_CANT_BATCH_USE = 13;
  /** Not enough money. */ static readonly OPRATE_ITEM_MONEY_NOT_ENOUGH = 14;
  /** Wrong sex. */ static readonly OPRATE_ITEM_SEX_ERR = 15;
  /** Exchanged. */ static readonly OPRATE_ITEM_EXCHANGE = 16;

  /** Friends. */ static readonly OPRATE_SOCIAL = 5;
  /** Own friend list full. */ static readonly OPRATE_SOCIAL_FRIEND_MAX = 1;
  /** Player not found. */ static readonly OPRATE_SOCIAL_CANT_FIND_FRIEND = 2;
  /** Too many open requests. */ static readonly OPRATE_SOCIAL_APPLY_FRIEND_MAX = 3;
  /** Request sent. */ static readonly OPRATE_SOCIAL_APPLY_FRIEND_SUSSESS = 4;
  /** The other's friend list is full. */ static readonly OPRATE_SOCIAL_OTHER_FRIEND_MAX = 5;
  /** Friend added. */ static readonly OPRATE_SOCIAL_ADD_FRIEND_SUSSESS = 6;
  /** Request refused. */ static readonly OPRATE_SOCIAL_REJECT_FRIEND = 7;
  /** Friend deleted. */ static readonly OPRATE_SOCIAL_DEL_FRIEND_SUSSESS = 8;
  /** Gifts taken. */ static readonly OPRATE_SOCIAL_GET_GIFT_SUCCESS = 9;
  /** Gift given. */ static readonly OPRATE_SOCIAL_GIVE_GIFT_SUCCESS = 10;
  /** Gifts taken and given. */ static readonly OPRATE_SOCIAL_GIFT_SUCCESS = 11;
  /** Already asked. */ static readonly OPRATE_SOCIAL_IS_APPLY = 12;
  /** Already friends. */ static readonly OPRATE_SOCIAL_IS_FRIEND = 13;
  /** Enemy list full. */ static readonly OPRATE_SOCIAL_ENEMY_MAX = 14;
  /** Done. */ static readonly OPRATE_SOCIAL_SUCCEED = 15;
  /** Changed. */ static readonly OPRATE_SOCIAL_CHANGE_SUCCEED = 16;
  /** One-tap action failed. */ static readonly OPRATE_SOCIAL_YIJIAN_FAIL = 17;
  /** Tongji done. */ static readonly OPRATE_SOCIAL_TONGJI_SUCCESS = 18;
  /** Tongji received. */ static readonly OPRATE_SOCIAL_GET_TONGJI = 19;
  /** Someone asks to be friends. */ static readonly OPRATE_SOCIAL_APPLY_FRIEND_TONGZHI = 20;
  /** Request delivered. */ static readonly OPRATE_SOCIAL_APPLY_FRIEND = 21;
  /** No more gifts today. */ static readonly OPRATE_SOCIAL_GIFT_MAX = 22;
  /** Cooperation still cooling down. */ static readonly OPRATE_SOCIAL_XIEZUO_COOLING = 23;
  /** The other already cooperates. */ static readonly OPRATE_SOCIAL_XIEZUO_HAS = 24;
  /** The other's cooperations of this week are used up. */ static readonly OPRATE_SOCIAL_XIEZUO_MAX = 25;

  /** Shop. */ static readonly OPRATE_BUY = 6;
  /** Bought. */ static readonly OPRATE_BUY_BUY_SUCCESS = 1;

  /** Mail. */ static readonly OPRATE_MAIL = 7;
  /** Attachments taken. */ static readonly OPRATE_MAIL_GET_MAIL_SUCCESS = 1;
  /** Mail deleted. */ static readonly OPRATE_MAIL_DEL_MAIL_SUCCESS = 2;
  /** All mails deleted. */ static readonly OPRATE_MAIL_DEL_ALL_MAIL_SUCCESS = 3;
  /** Bag full. */ static readonly OPRATE_MAIL_PACK_FULL = 4;
  /** What is left is for members of a group. */ static readonly OPRATE_MAIL_NOT_JITUAN = 5;

  /** Recharge. */ static readonly OPRATE_RECHARGE = 8;
  /** No such offer. */ static readonly OPRATE_RECHARGE_NOT_TEMP = 1;
  /** Order repeated. */ static readonly OPRATE_RECHARGE_SAME_RECHARGE = 2;
  /** Failed. */ static readonly OPRATE_RECHARGE_FAIL = 3;
  /** Bought. */ static readonly OPRATE_RECHARGE_SUCCESS_MIDASHI = 4;
  /** Paid for a friend. */ static readonly OPRATE_RECHARGE_HELP_SUCCESS = 5;
  /** Paying for a friend failed. */ static readonly OPRATE_RECHARGE_HELP_FAIL = 6;
  /** Card bought. */ static readonly OPRATE_RECHARGE_YUEKA_SUCCESS = 7;
  /** Player not found. */ static readonly OPRATE_RECHARGE_NOT_FIND_PLAYER = 8;
  /** Order ready for the native shell. */ static readonly OPRATE_RECHARGE_ORDER_SUCCESS = 9;
  /** Order failed. */ static readonly OPRATE_RECHARGE_ORDER_FAIL = 10;

  /** Stars. */ static readonly OPRATE_STAR = 9;
  /** Star drawn or exchanged. */ static readonly OPRATE_STAR_ZHAOMU_SUCCESS = 1;
  /** Trained. */ static readonly OPRATE_STAR_SHENGJI_SUCCESS = 2;
  /** Advanced. */ static readonly OPRATE_STAR_JINXIU_SUCCESS = 3;
  /** Further training done. */ static readonly OPRATE_STAR_SHENZAO_SUCCESS = 4;
  /** Forbidden word in the star's name. */ static readonly OPRATE_STAR_NAME_FUCK_PINGBI = 5;
  /** Star made from shards. */ static readonly OPRATE_STAR_HECHENG_PINGBI = 6;
  /** New star signed. */ static readonly OPRATE_STAR_NEW_ADD_SUCCESS = 7;
  /** Collection activated. */ static readonly OPRATE_STAR_GATHER_SUCCESS = 8;
  /** Likability raised. */ static readonly OPRATE_STAR_HAOGAN_SUCCESS = 9;
  /** Exchanged. */ static readonly OPRATE_STAR_EXCHANGE = 10;
  /** Badge step done. */ static readonly OPRATE_STAR_BADGE_UP = 11;
  /** Badge taken off. */ static readonly OPRATE_STAR_BADGE_RELIEVE = 12;
  /** Prestige bought. */ static readonly OPRATE_STAR_BADGE_BUY_ITEM = 13;

  /** Film. */ static readonly OPRATE_FILM = 10;
  /** Forbidden word in the film's title. */ static readonly OPRATE_FILM_NAME_FUCK_PINGBI = 1;
  /** The film's targets, answer to the end of shooting. */ static readonly OPRATE_FILM_TARGET = 2;

  /** Director and server name. */ static readonly OPRATE_DIRECTOR = 11;
  /** Experience gained. */ static readonly OPRATE_DIRECTOR_YUELI_SUCCESS = 1;
  /** Grade raised. */ static readonly OPRATE_DIRECTOR_JINJIE_SUCCESS = 2;
  /** Script found. */ static readonly OPRATE_DIRECTOR_FIND_JUBEN = 3;
  /** Forbidden word in a server or player name. */ static readonly OPRATE_DIRECTOR_NAME_FUCK_PINGBI = 4;
  /** Server renamed. */ static readonly OPRATE_DIRECTOR_RENAME_SUCCESS = 5;

  /** Player. */ static readonly OPRATE_PLAYER = 12;
  /** Fame gained. */ static readonly OPRATE_PLAYER_ADD_EXP = 1;

  /** Events. */ static readonly OPRATE_HUODONG = 13;
  /** Recharge event reward. */ static readonly OPRATE_HUODONG_CX_SUCCESS = 1;
  /** Seven-day target. */ static readonly OPRATE_HUODONG_SEVEN_DAY_SUCCESS = 2;
  /** Diamond share-out. */ static readonly OPRATE_HUODONG_GUAFEN_SUCCESS = 3;
  /** Bargain good bought. */ static readonly OPRATE_HUODONG_KANJIA_SUCCESS = 4;
  /** Daily-recharge box. */ static readonly OPRATE_HUODONG_CX_MRCZ_SUCCESS = 5;
  /** Themed event reward. */ static readonly OPRATE_HUODONG_ZTHD_CX_SUCCESS = 6;
  /** Themed event purchase. */ static readonly OPRATE_HUODONG_ZTHD_BUY_SUCCESS = 7;
  /** Free diamonds. */ static readonly OPRATE_HUODONG_WYZS_SUCCESS = 8;
  /** Daily wheel, all prizes taken. */ static readonly OPRATE_HUODONG_ZHUANPAN_SUCCESS = 9;
  /** Event claim. */ static readonly OPRATE_HUODONG_YUNYING_SUCCESS = 10;
  /** Wheel count reward. */ static readonly OPRATE_HUODONG_ZPCJ_SUCCESS = 11;

  /** Star gigs. */ static readonly OPRATE_STAR_TONGGAO = 14;
  /** Gig reward claimed. */ static readonly OPRATE_STAR_TONGGAO_SUCCESS = 1;

  /** Market campaign. */ static readonly OPRATE_MARKET = 15;
  /** Negotiated. */ static readonly OPRATE_MARKET_TANPAN_SUCCESS = 1;
  /** Fight fought. */ static readonly OPRATE_MARKET_QIANYUE_SUCCESS = 2;
  /** Sponsor appears before a film. */ static readonly OPRATE_MARKET_BEFORE_FILM_SUCCESS = 3;
  /** Sponsor appears after a film. */ static readonly OPRATE_MARKET_AFTER_FILM_SUCCESS = 4;

  /** Rankings and ceremonies. */ static readonly OPRATE_RANK = 16;
  /** Daily award claimed. */ static readonly OPRATE_RANK_PRIZE_SUCCESS = 1;
  /** Daily award congratulated. */ static readonly OPRATE_RANK_PRIZE_ZHUHE_SUCCESS = 2;
  /** Award-night cup claimed. */ static readonly OPRATE_RANK_AOSIKA_SUCCESS = 3;
  /** Award night congratulated. */ static readonly OPRATE_RANK_AOSIKA_ZHUHE_SUCCESS = 4;
  /** Like accepted. */ static readonly OPRATE_RANK_DIANZAN_SUCCESS = 5;
  /** Daily award over, or counted before. */ static readonly OPRATE_RANK_PRIZE_OVER = 6;

  /** Main quest. */ static readonly OPRATE_ZHUXIAN = 17;
  /** Quest reward. */ static readonly OPRATE_ZHUXIAN_SUCCESS = 1;

  /** Share and video rewards. */ static readonly OPRATE_SHARE = 18;
  /** Granted. */ static readonly OPRATE_SHARE_SUCCESS = 1;
  /** Refused. */ static readonly OPRATE_SHARE_FAILED = 2;

  /** Shooting gallery. */ static readonly OPRATE_YXZX = 19;
  /** Round started. */ static readonly OPRATE_YXZX_PLAY_SUCCESS = 1;
  /** Shotgun in effect. */ static readonly OPRATE_YXZX_BUY_SANDAN_SUCCESS = 2;
  /** Freeze in effect. */ static readonly OPRATE_YXZX_BUY_BINGDONG_SUCCESS = 3;
  /** Round over. */ static readonly OPRATE_YXZX_OUT_SUCCESS = 4;

  /** Server ranking. */ static readonly OPRATE_CHONGBANG = 20;
  /** Reward claimed. */ static readonly OPRATE_CHONGBANG_SUCCESS = 1;
  /** Refused. */ static readonly OPRATE_CHONGBANG_FAILURE = 2;

  /** Mystery shop. */ static readonly OPRATE_MYSTERY_SHOP = 21;
  /** Bought. */ static readonly OPRATE_MYSTERY_SHOP_SUCCESS = 1;
  /** Failed. */ static readonly OPRATE_MYSTERY_SHOP_ERROR = 2;
  /** No table row. */ static readonly OPRATE_MYSTERY_SHOP_TEMP = 3;
  /** Not enough diamonds. */ static readonly OPRATE_MYSTERY_SHOP_HAS_COST = 4;
  /** Limit reached. */ static readonly OPRATE_MYSTERY_SHOP_MAX = 5;
  /** New goods. */ static readonly OPRATE_MYSTERY_SHOP_RESET = 6;

  /** Invitation code. */ static readonly OPRATE_INVITE = 22;
  /** Bound. */ static readonly OPRATE_INVITE_BANGDING_SUCCESS = 1;
  /** Not bound. */ static readonly OPRATE_INVITE_BANGDING_FAIL = 2;

  /** Growth fund. */ static readonly OPRATE_JIJIN = 23;
  /** Claimed. */ static readonly OPRATE_JIJIN_SUCCESS = 1;
  /** Refused. */ static readonly OPRATE_JIJIN_ERROR = 2;

  /** Create a group. */ static readonly OPRATE_JITUAN_CREATE = 24;
  /** Created. */ static readonly OPRATE_JITUAN_CREATE_SUCCESS = 1;
  /** Already in a group. */ static readonly OPRATE_JITUAN_CREATE_HAS = 2;
  /** City block too low. */ static readonly OPRATE_JITUAN_CREATE_JUEQU = 3;
  /** Name too long or short. */ static readonly OPRATE_JITUAN_CREATE_NAME_LEN = 4;
  /** Name taken. */ static readonly OPRATE_JITUAN_CREATE_NAME_REPEAT = 5;
  /** Forbidden word in the name. */ static readonly OPRATE_JITUAN_CREATE_NAME_ERROR = 6;
  /** Cost not met. */ static readonly OPRATE_JITUAN_CREATE_ITEM_NOT_ENOUGH = 7;
  /** No room left. */ static readonly OPRATE_JITUAN_CREATE_FILL = 8;
  /** Too soon after leaving one. */ static readonly OPRATE_JITUAN_CREATE_CD = 9;

  /** Apply to a group. */ static readonly OPRATE_JITUAN_APPLY = 25;
  /** Applied. */ static readonly OPRATE_JITUAN_APPLY_SUCCESS = 1;
  /** Already in a group. */ static readonly OPRATE_JITUAN_APPLY_HAS = 2;
  /** City block too low. */ static readonly OPRATE_JITUAN_APPLY_JUEQU = 3;
  /** Group not found. */ static readonly OPRATE_JITUAN_APPLY_CANT_FIND = 4;
  /** Group full. */ static readonly OPRATE_JITUAN_APPLY_MEMBER_FULL = 5;
  /** Already applied. */ static readonly OPRATE_JITUAN_APPLY_NOTICE_HVAE_APPLY = 6;
  /** Too soon after leaving one. */ static readonly OPRATE_JITUAN_APPLY_JOIN_CD = 7;

  /** Leave the group. */ static readonly OPRATE_JITUAN_EXIT = 26;
  /** Left. */ static readonly OPRATE_JITUAN_EXIT_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_EXIT_NOT_JITUAN = 2;
  /** The chairman cannot leave. */ static readonly OPRATE_JITUAN_EXIT_CEO_EXIT = 3;
  /** Not during the battle. */ static readonly OPRATE_JITUAN_EXIT_FIGHT = 4;

  /** Answer an application. */ static readonly OPRATE_JITUAN_AGREE_APPLY = 27;
  /** Done. */ static readonly OPRATE_JITUAN_AGREE_APPLY_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_AGREE_APPLY_NOT_JITUAN = 2;
  /** No right to. */ static readonly OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER = 3;
  /** No such application. */ static readonly OPRATE_JITUAN_AGREE_APPLY_NOT_APPLY = 4;
  /** Group full. */ static readonly OPRATE_JITUAN_AGREE_APPLY_MEMBER_FULL = 5;
  /** Applicant is in a group. */ static readonly OPRATE_JITUAN_AGREE_APPLY_HAS_JITUAN = 6;
  /** Applicant left a group too recently. */ static readonly OPRATE_JITUAN_AGREE_APPLY_JOIN_CD = 7;

  /** Group notice. */ static readonly OPRATE_JITUAN_NOTICE = 28;
  /** Changed. */ static readonly OPRATE_JITUAN_NOTICE_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_NOTICE_NOT_JITUAN = 2;
  /** No right to. */ static readonly OPRATE_JITUAN_NOTICE_NOT_MASTER = 3;
  /** Too long. */ static readonly OPRATE_JITUAN_NOTICE_TOO_LONG = 4;
  /** Forbidden word. */ static readonly OPRATE_JITUAN_NOTICE_ERROR = 5;

  /** Group posts. */ static readonly OPRATE_JITUAN_ZHIWEI = 29;
  /** Appointed. */ static readonly OPRATE_JITUAN_ZHIWEI_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_ZHIWEI_NOT_JITUAN = 2;
  /** No right to. */ static readonly OPRATE_JITUAN_ZHIWEI_NOT_MASTER = 3;
  /** Wrong request. */ static readonly OPRATE_JITUAN_ZHIWEI_PARMS_ERROR = 4;
  /** Already in this post. */ static readonly OPRATE_JITUAN_ZHIWEI_SAME = 5;
  /** Post taken. */ static readonly OPRATE_JITUAN_ZHIWEI_FULL = 6;
  /** Only the chairman may. */ static readonly OPRATE_JITUAN_ZHIWEI_CEO = 7;
  /** Not during the battle. */ static readonly OPRATE_JITUAN_ZHIWEI_FIGHT = 8;

  /** Group investment. */ static readonly OPRATE_JITUAN_DONATE = 30;
  /** Invested. */ static readonly OPRATE_JITUAN_DONATE_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_DONATE_NOT_JITUAN = 2;
  /** Wrong request. */ static readonly OPRATE_JITUAN_DONATE_PARMS_ERROR = 3;
  /** Used up today. */ static readonly OPRATE_JITUAN_DONATE_MAX_COUNT = 4;
  /** Cost not met. */ static readonly OPRATE_JITUAN_DONATE_COST_NOT_ENOUGH = 5;

  /** Group science. */ static readonly OPRATE_JITUAN_STUDY = 31;
  /** Studied. */ static readonly OPRATE_JITUAN_STUDY_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_STUDY_NOT_JITUAN = 2;
  /** Wrong request. */ static readonly OPRATE_JITUAN_STUDY_PARMS_ERROR = 3;
  /** Highest level. */ static readonly OPRATE_JITUAN_STUDY_MAX_LEVEL = 4;
  /** Failed. */ static readonly OPRATE_JITUAN_STUDY_ERROR = 5;
  /** Cost not met. */ static readonly OPRATE_JITUAN_STUDY_COST_NOT_ENOUGH = 6;

  /** Remove a member. */ static readonly OPRATE_JITUAN_KICK = 32;
  /** Removed. */ static readonly OPRATE_JITUAN_KICK_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_KICK_NOT_JITUAN = 2;
  /** Wrong request. */ static readonly OPRATE_JITUAN_KICK_PARMS_ERROR = 3;
  /** No right to. */ static readonly OPRATE_JITUAN_KICK_NOT_MASTER = 4;
  /** No member. */ static readonly OPRATE_JITUAN_KICK_NOT_MEMBER = 5;
  /** Player not found. */ static readonly OPRATE_JITUAN_KICK_CANT_FIND = 6;
  /** Own post too low. */ static readonly OPRATE_JITUAN_KICK_ZHIWEI_LOW = 7;
  /** Not during the battle. */ static readonly OPRATE_JITUAN_KICK_FIGHT = 8;

  /** Rename the group. */ static readonly OPRATE_JITUAN_RENAME = 33;
  /** Renamed. */ static readonly OPRATE_JITUAN_RENAME_SUCCESS = 1;
  /** In no group. */ static readonly OPRATE_JITUAN_RENAME_NOT_JITUAN = 2;
  /** Too soon after the last time. */ static readonly OPRATE_JITUAN_RENAME_CD = 3;
  /** No right to. */ static readonly OPRATE_JITUAN_RENAME_NOT_MASTER = 4;
  /** Name too long or short. */ static readonly OPRATE_JITUAN_RENAME_NAME_LEN = 5;
  /** Forbidden word. */ static readonly OPRATE_JITUAN_RENAME_ERROR = 6;
  /** Name taken. */ static readonly OPRATE_JITUAN_RENAME_REPEAT = 7;
  /** Cost not met. */ static readonly OPRATE_JITUAN_RENAME_COST_NOT_ENOUGH = 8;

  /** Group shop. */ static readonly OPRATE_JITUAN_BUY_SHOP = 34;
  /** Bought. */ static readonly OPRATE_JITUAN_BUY_SHOP_SUCCESS = 1;
  /** Failed. */ static readonly OPRATE_JITUAN_BUY_SHOP_ERROR = 2;
  /** In no group. */ static readonly OPRATE_JITUAN_BUY_SHOP_NOT_JITUAN = 3;
  /** Cost not met. */ static readonly OPRATE_JITUAN_BUY_SHOP_COST_NOT_ENOUGH = 4;
  /** Limit reached. */ static readonly OPRATE_JITUAN_BUY_SHOP_NOT_COUNT = 5;

  /** Take a group task. */ static readonly OPRATE_JITUAN_GET_TASK = 35;
  /** Taken. */ static readonly OPRATE_JITUAN_GET_TASK_SUCCESS = 1;
  /** Failed. */ static readonly OPRATE_JITUAN_GET_TASK_ERROR = 2;
  /** In no group. */ static readonly OPRATE_JITUAN_GET_TASK_NOT_JITUAN = 3;
  /** None left of this task. */ static readonly OPRATE_JITUAN_GET_TASK_NOT_COUNT = 4;
  /** Used up today. */ static readonly OPRATE_JITUAN_GET_TASK_MAX_COUNT = 5;
  /** Out of range. */ static readonly OPRATE_JITUAN_GET_TASK_OUT = 6;
  /** Already has a task. */ static readonly OPRATE_JITUAN_GET_TASK_ID = 7;
  /** No such task. */ static readonly OPRATE_JITUAN_GET_TASK_NOT_ID = 8;

  /** Give up a group task. */ static readonly OPRATE_JITUAN_WAIVE_TASK = 36;
  /** Given up. */ static readonly OPRATE_JITUAN_WAIVE_TASK_SUCCESS = 1;
  /** Failed. */ static readonly OPRATE_JITUAN_WAIVE_TASK_ERROR = 2;
  /** In no group. */ static readonly OPRATE_JITUAN_WAIVE_TASK_NOT_JITUAN = 3;
  /** Out of range. */ static readonly OPRATE_JITUAN_WAIVE_TASK_OUT = 4;
  /** Has no task. */ static readonly OPRATE_JITUAN_WAIVE_TASK_NOT_ID = 5;
  /** Already complete. */ static readonly OPRATE_JITUAN_WAIVE_TASK_COMPLETE = 6;

  /** Group task reward. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD = 37;
  /** Claimed. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_SUCCESS = 1;
  /** No table row. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_TEMP = 2;
  /** In no group. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_NOT_JITUAN = 3;
  /** Out of range. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_OUT = 4;
  /** Has no task. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_NOT_ID = 5;
  /** Not complete. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_NOT_COMPLETE = 6;
  /** Already claimed. */ static readonly OPRATE_JITUAN_GET_TASK_REWARD_GET = 7;

  /** Group task boxes and gifts. */ static readonly OPRATE_JITUAN_TOTAL_TASK = 38;
  /** Box claimed. */ static readonly OPRATE_JITUAN_TOTAL_TASK_SUCCESS = 1;
  /** No table row. */ static readonly OPRATE_JITUAN_TOTAL_TASK_TEMP = 2;
  /** In no group. */ static readonly OPRATE_JITUAN_TOTAL_TASK_NOT_JITUAN = 3;
  /** Out of range. */ static readonly OPRATE_JITUAN_TOTAL_TASK_OUT = 4;
  /** Already claimed. */ static readonly OPRATE_JITUAN_TOTAL_TASK_GET = 5;
  /** Not enough progress. */ static readonly OPRATE_JITUAN_TOTAL_TASK_JIN_DU = 6;
  /** A task was given up. */ static readonly OPRATE_JITUAN_TOTAL_TASK_WAIVER = 7;
  /** Contract item given. */ static readonly OPRATE_JITUAN_TOTAL_TASK_DONOR = 8;

  /** Word-of-mouth season. */ static readonly OPRATE_KOUBEI = 39;
  /** Claimed. */ static readonly OPRATE_KOUBEI_SUCCESS = 1;
  /** No table row. */ static readonly OPRATE_KOUBEI_TEMP = 2;
  /** Already claimed. */ static readonly OPRATE_KOUBEI_GET = 3;
  /** Season over. */ static readonly OPRATE_KOUBEI_TIME = 4;
  /** Advanced track not bought. */ static readonly OPRATE_KOUBEI_RECHARGE = 5;
  /** Level too low. */ static readonly OPRATE_KOUBEI_LEVEL = 6;

  /** Group battle likes. */ static readonly OPRATE_DIANZAN = 40;
  /** Liked. */ static readonly OPRATE_DIANZAN_SUCCESS = 1;

  /** Group battle. */ static readonly OPRATE_JITUAN_FIGHT = 41;
  /** Too soon to sign up again. */ static readonly OPRATE_JITUAN_FIGHT_SIGN_UP_CD = 1;

  /** Server opening. */ static readonly OPRATE_OPEN_SERVER = 42;
  /** Lottery draw. */ static readonly OPRATE_OPEN_SERVER_SUCCESS = 1;
  /** Lottery count reward. */ static readonly OPRATE_OPEN_SERVER_REWARD = 2;
  /** Challenge stage passed. */ static readonly OPRATE_OPEN_SERVER_PVE_SUCCESS = 3;
  /** Challenge gift bought. */ static readonly OPRATE_OPEN_SERVER_PVE_BUY_SUCCESS = 4;

  /** Gift codes. */ static readonly OPRATE_CD_KEY = 43;
  /** Redeemed. */ static readonly OPRATE_CD_KEY_SUCCESS = 1;
  /** Wrong code. */ static readonly OPRATE_CD_KEY_FAIL_KEY_ERROR = 2;
  /** Already redeemed. */ static readonly OPRATE_CD_KEY_FAIL_IS_GET = 3;

  /** Cross-server events. */ static readonly OPRATE_KUAFU_HD = 44;
  /** Done. */ static readonly OPRATE_KUAFU_HD_SUCCESS = 1;
  /** Reward claimed. */ static readonly OPRATE_KUAFU_HD_REWARD = 2;
  /** Exchanged. */ static readonly OPRATE_KUAFU_HD_DUIHUAN = 3;
  /** Bought. */ static readonly OPRATE_KUAFU_HD_BUY_SUCCESS = 4;
  /** Recharge reward claimed. */ static readonly OPRATE_KUAFU_HD_RECHARGE_AWARD_SUCCESS = 5;

  /** Star cars. */ static readonly OPRATE_MOUNT = 45;
  /** Done. */ static readonly OPRATE_MOUNT_SUCCESS = 1;
  /** Supply packs bought. */ static readonly OPRATE_MOUNT_GIFT_BAG = 2;
  /** Skin bought. */ static readonly OPRATE_MOUNT_BUY_SKIN = 3;
  /** Skin changed. */ static readonly OPRATE_MOUNT_USE_SKIN = 4;

  /** Tour venues. */ static readonly OPRATE_TOUR = 46;
  /** Venue is being attacked. */ static readonly OPRATE_TOUR_READY_FAILED = 1;
  /** Ready to attack. */ static readonly OPRATE_TOUR_READY_SUCCESS = 2;
  /** Not given up. */ static readonly OPRATE_TOUR_GIVE_UP_FAILED = 3;
  /** Given up. */ static readonly OPRATE_TOUR_GIVE_UP_SUCCESS = 4;

  /** Duel. */ static readonly OPRATE_TRUMP_CARD = 47;
  /** State out of step, ask again. */ static readonly OPRATE_TRUMP_CARD_INCONFORMITY = 1;
  /** Season or points settled. */ static readonly OPRATE_TRUMP_CARD_SEASON_RESULT = 2;

  /** Publicity department. */ static readonly OPRATE_XCB = 48;
  /** Invested. */ static readonly OPRATE_XCB_TOUZI = 1;
  /** Negotiated. */ static readonly OPRATE_XCB_TANPAN = 2;
  /** Letter answered. */ static readonly OPRATE_XCB_GONGWU = 3;
  /** Income collected. */ static readonly OPRATE_XCB_GUAJI = 4;

  /** Company and stock. */ static readonly OPRATE_QIYE = 49;
  /** Built or raised. */ static readonly OPRATE_QIYE_BUILD = 1;
  /** Scale reward claimed. */ static readonly OPRATE_QIYE_GUI_MO = 2;
  /** Player not found. */ static readonly OPRATE_QIYE_NOT_PLAYER = 3;
  /** Price pushed. */ static readonly OPRATE_QIYE_TRADER_SUCCEED = 4;
  /** Price push failed. */ static readonly OPRATE_QIYE_TRADER_FAILED = 5;
  /** No shares left to buy. */ static readonly OPRATE_QIYE_CIRCULATE = 6;
  /** Holding too small to sell. */ static readonly OPRATE_QIYE_OWN = 7;
  /** The friend's production is full. */ static readonly OPRATE_QIYE_SC_EXP_MAX = 8;
  /** A friend was asked for help. */ static readonly OPRATE_QIYE_ASKED = 9;

  /** Saved games. */ static readonly OPRATE_SAVE = 100;
  /** The request was taken back, because what it changed could not be saved. */ static readonly OPRATE_SAVE_FAILED = 1;
}
