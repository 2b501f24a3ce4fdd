/*
 * Describes how a new player is led through the game: the steps of the tutorial with their
 * conversations, hints for first visits, the features that open one by one, and the main quests.
 * Three numberings hold it together. Steps from 1 to 51 are shared by the conversations, the lists
 * of special steps and the features that open by step. Features and quests are numbered by their
 * position and point at each other, features naming the quest that opens them and quests the
 * feature they lead to. Moving an entry in either list therefore means correcting the numbers in
 * the other.
 */
import { questCounters as count } from './counters';
import { upTo } from './curves';
import { contract, item, lesson } from './ids';
import type { Rows } from './rows';

/** Steps that the tutorial carries out itself. */
const own = [2, 24, 29, 33, 39, 45, 51];

/** Who speaks at a step: a line of the player begins with "我:", all others are the guide's. */
const talks: Record<number, string[]> = {
  1: ['终于等到你了，新来的导演！', '我：您是……那位拿奖拿到手软的影帝？', '现在只是个爱管闲事的老头。走，我带你拍第一部电影！', '拍电影先要有明星。这几位都想跟你干，挑一个吧！'],
  3: ['好眼光！我当年也是这么被挑中的。', '我：接下来做什么？', '开机！'],
  6: ['这是编剧们连夜送来的剧本。', '新人先挑容易的，第二个就不错。'],
  8: ['剧本会写明需要什么样的演员，记得先看一眼。', '我：明白，选对人，比选贵的人重要！'],
  14: ['主角有了，配角也不能少。', '人手不够的时候，路人甲随叫随到，还不收钱。'],
  17: ['同一个故事，可以拍成不同的类型。', '标着“推荐”的，最合剧本的脾气。'],
  20: ['杀青！第一次就能拍成这样，我年轻时都没有。', '我：那票房会怎么样？', '那要问观众了，走，看首映去！'],
  21: ['听见掌声了吗？这不，有位明星看了首映，要来投奔你！'],
  23: ['光靠两位明星，可撑不起一家电影公司。', '我认识几个星探，眼睛比探照灯还亮。走，去星探中心！'],
  27: ['瞧，新伙伴来了！', '我：我的剧组越来越热闹了！'],
  30: ['等等，有人送来一封战书……是街对面的老对手。', '我：他说我的电影只配放给猫看？', '那就用票房说话！'],
  32: ['输了一点点，不丢人。知道差在哪儿吗？', '我：明星还不够强！', '对，回去训练，把票房赢回来！'],
  35: ['这里是你的明星名册。点开一位，先把他训练到10级！'],
  40: ['训练完了，眼神都不一样了。', '我：这次让他看看，猫喜欢什么样的电影！'],
  42: ['漂亮！这票房，够他羡慕一个月。'],
  43: ['看，这下整条街都知道是谁赢了。'],
  44: ['每部电影都会带来街区积分。', '积分攒满就能升档，去更大的地方放电影！'],
  46: ['首映散场了，钱还在继续赚。', '我：躺着也能赚钱？', '是电影站着替你赚。去看看！'],
  48: ['上映中的电影每分钟都有收益，记得常来收。', '贴几张推广券，赚得更快。'],
  50: ['我能教的都教完了。剩下的路，要你自己拍出来。', '我：谢谢您！我会拍到全宇宙都看见！', '哈哈，那时候记得给我留张票。这两张拍摄券你拿着，下一部，自己拍！'],
};

/** Small hints at first visits, by their guide's head. */
const hints: Record<number, [head: string, name: string, ...lines: string[]]> = {
  1001: ['head_jingji', '经纪人', '观众越期待，票房就越高。', '放一支预告片，把期待值推上去吧！'],
  1002: ['head_jituan', '集团管家', '这里是集团任务，大家一起完成，宝箱人人有份。'],
  1003: ['head_jituan', '集团管家', '投资能让集团升级，也能换来属于你的股份。'],
  1004: ['head_jituan', '集团管家', '用股份学习黑科技，你所有的明星都会变强。'],
  1005: ['head_jituan', '集团管家', '集团商店按时上新，好东西要早点来。'],
  1006: ['head_jituan', '集团管家', '集团战开始啦！派出最好的电影，为集团争光。'],
  1007: ['head_xunyan', '巡演团长', '这里是你的演出档期，占下一个场馆就有收入。'],
  1008: ['head_xunyan', '巡演团长', '巡演有八个级别，街区越高，舞台越大。'],
  1009: ['head_xunyan', '巡演团长', '越往后的场馆越赚钱，抢的人也越多。'],
  1010: ['head_xunyan', '巡演团长', '每天的争夺次数有限，看准了再出手。'],
  1011: ['head_shoucang', '收藏馆长', '欢迎来到陈列室，这里的每一件都有故事。'],
  1012: ['head_shoucang', '收藏馆长', '把藏品摆上展台，导演的属性就会提高。'],
  1013: ['head_shoucang', '收藏馆长', '有些藏品是一套的，凑齐会有惊喜。'],
  1014: ['head_shoucang', '收藏馆长', '用不上的藏品可以喂给喜欢的那件，让它升级。'],
};

/** Conversations in full length, with the figures of those who speak; the others show heads only. */
const large = [1, 3, 23, 30, 32, 40, 46, 50];

/**
 * The checks run in order of rank: a step the tutorial carries out itself gives 3, one with a
 * conversation gives 1 in full length or 4 with heads only, and what is left gives 2. So step 2
 * gives 3, step 3 gives 1, step 6 gives 4 and step 4 gives 2. A step named among the large ones
 * without any lines would still give 2.
 */
export const tb_guide: Rows<'tb_guide'> = upTo(51).map((id) => ({ id, type: own.includes(id) ? 3 : talks[id] ? (large.includes(id) ? 1 : 4) : 2 }));

/**
 * Object.entries walks whole-number keys in rising order, whatever their order in the source, so
 * lines come out by step and then by hint, with ids running through both; one more line in a
 * conversation shifts all later ids. A line counts as the player's only if it begins with 我 and
 * the full-width colon; this prefix is cut off and chat becomes 1. The row still carries the
 * guide's figure and head. The second line of step 1 thus becomes id 2, chat 1, beginning with 您是.
 */
export const tb_guide_msg: Rows<'tb_guide_msg'> = [
  ...Object.entries(talks).flatMap(([step, lines]) => lines.map((line) => ({ yindao_id: Number(step), line, new_name: '', id_creature: 'yingdi', id_head: 'head_yingdi' }))),
  ...Object.entries(hints).flatMap(([hint, [id_head, new_name, ...lines]]) => lines.map((line) => ({ yindao_id: Number(hint), line, new_name, id_creature: id_head.replace('head_', ''), id_head }))),
].map(({ line, ...speaker }, index) => ({ id: index + 1, ...speaker, chat: line.startsWith('我：') ? 1 : 0, content: line.replace(/^我：/, '') }));

// ==== Features that open one by one ================================================================================================

/** When a feature opens. */
type Opening = { step: number } | { quest: number } | { block: number } | { building: [building: number, level: number] };

/**
 * The position of a feature gives its id, its icon and the number of its tip, and quests refer to
 * it by that id, so new ones belong at the end. A fourth entry can only be 0 and keeps the feature
 * from being shown; the three buildings use it, because quests 6, 13 and 18 open the chance to
 * build them and not something to visit.
 */
const features: [name: string, opens: Opening, describe: string, show?: 0][] = [
  ['星探中心', { step: 24 }, '派星探出门，带回新的明星！'],
  ['街区升档', { step: 45 }, '攒满积分，去更大的地方放电影！'],
  ['明星名册', { step: 33 }, '训练你的明星，让他们闪闪发光！'],
  ['主线任务', { step: 51 }, '跟着任务走，奖励拿到手软！'],
  ['明星进修', { quest: 1 }, '明星可以进修啦，属性大涨，还能学会技能！'],
  ['导演', { quest: 7 }, '导演部开张！提升导演阅历，影片更出色！'],
  ['导演作品', { quest: 11 }, '搜罗新剧本，集齐整个系列！'],
  ['明星好感', { building: [1, 1] }, '和明星做朋友，戏会越拍越好！'],
  ['市场部', { building: [3, 1] }, '带上明星去闯市场，一座城一座城地赢！'],
  ['宣传部', { building: [4, 1] }, '接通告、投院线，让全城都是你的海报！'],
  ['游戏中心', { block: 3 }, '拍戏累了？来打靶，奖品随便拿！'],
  ['集团', { block: 4 }, '加入集团，和大家一起干大事！'],
  ['电影节', { block: 6 }, '带上最好的电影，去电影节一决高下！'],
  ['好友协作', { block: 5 }, '找个伙伴一起完成任务，开心翻倍！'],
  ['企业生产', { building: [0, 1] }, '企业开工！每天都有新产品出炉！'],
  ['市场部大楼', { quest: 13 }, '可以建造市场部啦！', 0],
  ['宣传部大楼', { quest: 18 }, '可以建造宣传部啦！', 0],
  ['导演部大楼', { quest: 6 }, '可以建造导演部啦！', 0],
  ['巡回演出', { building: [3, 2] }, '占下场馆，让明星天天有演出，时时有收入！'],
  ['官方公文', { building: [4, 2] }, '宣传部收到公文啦，处理好就有好礼！'],
  ['明星座驾', { block: 9 }, '给明星配一辆车，出场更有排面！'],
  ['王牌对决', { building: [3, 3] }, '排好阵容，和全服导演一较高下！'],
  ['院线投资', { building: [4, 3] }, '买下院线，每小时都有钱进账！'],
  ['股票上市', { building: [5, 1] }, '公司敲钟上市，让全城都来投资你！'],
  ['陈列室', { building: [2, 3] }, '摆上你的藏品，导演属性大提升！'],
];

/**
 * Exactly one kind of opening applies to a feature: condition names it, and the columns of the
 * other kinds stay at 0 or empty. 集团, the twelfth, gets condition 3, rank 4 and tip 412. Readers
 * must look at condition before rank, task or guide, since 0 there means that the column does not
 * apply. Features that open by step get show 0 even without a fourth entry, as the tutorial leads
 * to them anyway. A fifth kind of opening would need its own number here, or it would fall into 4.
 */
export const tb_open: Rows<'tb_open'> = features.map(([name, opens, describe, show = 1], index) => ({
  id: index + 1,
  name,
  describe,
  icon: `xt_${index + 1}`,
  condition: 'step' in opens ? 1 : 'quest' in opens ? 2 : 'block' in opens ? 3 : 4,
  guide: 'step' in opens ? opens.step : 0,
  task: 'quest' in opens ? opens.quest : 0,
  rank: 'block' in opens ? opens.block : 0,
  js_id: 'building' in opens ? opens.building : [],
  show: 'step' in opens ? 0 : show,
  // What players read when they knock too early stands in the tips.
  ts_id: 401 + index,
}));

/** The feature that a city block opens, 0 for none. */
export const featureOfBlock = (block: number) => tb_open.find((feature) => feature.condition === 3 && feature.rank === block && feature.show)?.id ?? 0;

// ==== Main quests ================================================================================================================

/** Where the pointing hand leads. */
const at = { stars: 0, director: 1, shoot: 2, company: 3, film: 4, cheer: 5, activity: 6, market: 7, publicity: 8, shop: 9, block: 10, scouts: 11 } as const;

/**
 * Counter and place are checked against the keys of their lists, so a misspelt one does not
 * compile. The last entry is a bare number that the compiler cannot check against the features.
 * Rewards are pairs of item and amount, so their length must be even: signing 4 stars gives 2 film
 * cards and 15 of the dollars.
 */
type Quest = [what: string, counter: keyof typeof count, target: number, place: keyof typeof at, reward: number[], opens?: number];
const { diamonds, dollarsByBlock: dollars, filmCard, drawTicket, searchTicket, ink, inspiration, letter, promotion, marketTicket, gigInvitation, expectationBooster, brick, steel, marble, glass, prestige, arcadeTicket, loudspeaker, luckyCoin } = item;

/** Whom everybody has signed since their first film. */
const FRIEND = 17;

/**
 * The quests, one after the other. Whoever plays on keeps their place among them: a place may ask for something else one day, but it keeps its reward
 * (or a greater one), so that nobody goes without one or gets it twice. City blocks stand where players reach them, between them what is done meanwhile.
 * What a quest takes comes with the ones before it, and eight stars can be trained as often as the quests ask.
 */
const quests: Quest[] = [
  ['训练明星30次', 'training', 30, 'stars', [lesson(2, 2), 6, lesson(1, 2), 6, lesson(4, 2), 6, lesson(0, 2), 6], 5],
  ['让一位明星进修1次', 'advancement', 1, 'stars', [diamonds, 30, filmCard, 1, dollars, 10]],
  ['训练明星50次', 'training', 50, 'stars', [drawTicket, 4, dollars, 15, brick, 10]],
  ['签约4位明星', 'stars', 4, 'scouts', [filmCard, 2, dollars, 15]],
  ['建造总裁办', 'office', 1, 'company', [diamonds, 30, brick, 20, filmCard, 1], 15],
  ['拍出1部大卖电影', 'hits', 1, 'shoot', [brick, 30, dollars, 20, expectationBooster, 2]],
  ['建造导演部', 'directors', 1, 'company', [ink, 100], 6],
  ['提升导演阅历5次', 'experience', 5, 'director', [inspiration, 60, ink, 100, letter, 2, filmCard, 1]],
  ['升到市级第3档', 'block', 3, 'block', [diamonds, 40, filmCard, 2, drawTicket, 4]],
  ['提升导演阅历15次', 'experience', 15, 'director', [inspiration, 80, letter, 2, dollars, 20]],
  ['读书修养5次', 'reading', 5, 'director', [searchTicket, 2], 7],
  ['搜罗2次剧本', 'searches', 2, 'director', [searchTicket, 2, filmCard, 1, dollars, 20]],
  ['训练明星100次', 'training', 100, 'stars', [brick, 40, steel, 10, filmCard, 1]],
  ['建造市场部', 'market', 1, 'company', [marketTicket, 20], 9],
  ['赢下全城选秀第1波', 'waves', 1, 'market', [marketTicket, 10, dollars, 25, filmCard, 1]],
  ['请星探出门10次', 'draws', 10, 'scouts', [drawTicket, 4, diamonds, 40, promotion, 10]],
  ['训练明星150次', 'training', 150, 'stars', [promotion, 20, dollars, 25]],
  ['升到市级第5档', 'block', 5, 'block', [diamonds, 50, filmCard, 2, brick, 60, drawTicket, 4]],
  ['建造宣传部', 'publicity', 1, 'company', [gigInvitation, 5], 10],
  ['完成1个明星通告', 'gigs', 1, 'publicity', [gigInvitation, 2, lesson(0, 3), 5, lesson(3, 3), 5]],
  ['拥有8位明星', 'stars', 8, 'scouts', [marketTicket, 15, steel, 20, filmCard, 1]],
  ['训练明星350次', 'training', 350, 'stars', [expectationBooster, 3, dollars, 30]],
  ['全城选秀赢下8波', 'waves', 8, 'market', [drawTicket, 3, diamonds, 40, brick, 60, steel, 10]],
  ['建造明星部', 'artists', 1, 'company', [diamonds, 30, contract(FRIEND), 3], 8],
  ['提升明星好感1次', 'likability', 1, 'stars', [lesson(2, 3), 8, lesson(1, 3), 8, filmCard, 1]],
  ['升到省级第1档', 'block', 6, 'block', [diamonds, 50, dollars, 40, promotion, 20]],
  ['明星累计进修10次', 'advancement', 10, 'stars', [filmCard, 2, prestige, 200, diamonds, 50]],
  ['完成5次每日任务', 'dailyTasks', 5, 'activity', [searchTicket, 3, arcadeTicket, 3, brick, 60, steel, 20]],
  ['市场部升到2级', 'market', 2, 'company', [marketTicket, 20], 19],
  ['参加1次场馆争夺', 'contests', 1, 'market', [prestige, 200, marketTicket, 15, filmCard, 1]],
  ['升到省级第2档', 'block', 7, 'block', [promotion, 30, dollars, 40]],
  ['训练明星500次', 'training', 500, 'stars', [lesson(0, 3), 10, lesson(4, 3), 10, diamonds, 40]],
  ['拥有20个剧本', 'scripts', 20, 'director', [searchTicket, 3, inspiration, 150, brick, 60, steel, 20]],
  ['宣传部升到2级', 'publicity', 2, 'company', [gigInvitation, 5], 20],
  ['处理3封官方公文', 'letters', 3, 'publicity', [letter, 5, filmCard, 1, dollars, 40]],
  ['升到省级第3档', 'block', 8, 'block', [filmCard, 2, diamonds, 60, drawTicket, 3]],
  ['明星累计进修14次', 'advancement', 14, 'stars', [diamonds, 60, expectationBooster, 5]],
  ['推进企业生产3次', 'production', 3, 'company', [brick, 90, steel, 40, marble, 5]],
  ['市场部升到3级', 'market', 3, 'company', [marketTicket, 20, glass, 20, filmCard, 1], 22],
  ['读书修养12次', 'reading', 12, 'director', [inspiration, 300, letter, 5]],
  ['升到省级第4档', 'block', 9, 'block', [lesson(2, 4), 5, lesson(1, 4), 5, diamonds, 50, luckyCoin, 6]],
  ['转动幸运转盘3次', 'spins', 3, 'activity', [searchTicket, 5, loudspeaker, 5, brick, 90, steel, 30]],
  ['宣传部升到3级', 'publicity', 3, 'company', [drawTicket, 5, filmCard, 2], 23],
  ['投资院线10次', 'investments', 10, 'publicity', [dollars, 60, gigInvitation, 5]],
  ['升到省级第5档', 'block', 10, 'block', [filmCard, 3, diamonds, 80, drawTicket, 5]],
  ['参加20次对决或争夺', 'duels', 20, 'market', [prestige, 500, marketTicket, 30]],
  ['拥有15位明星', 'stars', 15, 'scouts', [drawTicket, 5, diamonds, 80]],
  ['明星累计进修20次', 'advancement', 20, 'stars', [diamonds, 100, expectationBooster, 10, filmCard, 2]],
  ['提升明星好感20次', 'likability', 20, 'stars', [lesson(3, 4), 8, lesson(4, 4), 8, diamonds, 80]],
  ['升到地区级第5档', 'block', 15, 'block', [diamonds, 300, item.tenDrawTicket, 1, filmCard, 5, item.starVoucher, 1]],
];

/**
 * A quest's id is its place in the list, which is what the features that open by quest refer to.
 * Part counts through chapters of five: quest 5 gives 5 of 5 and quest 6 starts again with 1 of 5,
 * so the fifty quests fill ten chapters. The braces at the end of shuoming have no dollar sign and
 * stay in the text as a placeholder. Where a quest leads to a feature, frame_type holds its id,
 * otherwise 0: quest 14 builds the market department and names feature 9, which opens with level 1
 * of building 3. A big_type of 0 is a real place, the stars, and not a missing one.
 */
export const tb_task: Rows<'tb_task'> = quests.map(([what, counter, target, place, reward, opens = 0], index) => ({
  id: index + 1,
  type: count[counter],
  target,
  frame_type: opens,
  part: [(index % 5) + 1, 5],
  shuoming: `${what}{0}`,
  describe: what,
  reward,
  big_type: at[place],
}));
