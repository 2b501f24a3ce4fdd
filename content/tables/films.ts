/*
 * Turns the list of scripts and a few hand-written lists into the tables about films: scripts,
 * series, achievements, running costs, genres, markets, shooting gains and comments by viewers. A
 * script's genre and grade, together with its id, decide most of its row, so the same list gives
 * the same table at each load. Genres count from 1 and the lists by genre from 0, hence the minus
 * one at each lookup. Rows that get their id from their position change it when an entry is put in
 * before them.
 */
import { GENRES, SCRIPTS } from '../scripts';
import type { Script } from '../scripts';
import { price, upTo } from './curves';
import { item } from './ids';
import type { Rows } from './rows';
import { labelsOfGenre } from './stars';

/** What a genre lives on, the first most: numbers of attributes. */
const strengths = [[1, 2, 3, 0], [0, 2, 4, 1], [1, 0, 2, 3], [2, 3, 1, 4], [4, 1, 2, 0], [0, 4, 3, 2], [3, 4, 0, 1], [3, 0, 4, 2]];
/** Which genres suit a script of a genre, best first. */
const neighbours = [[1, 4, 3, 5, 8, 7, 2, 6], [2, 3, 5, 1, 6, 7, 4, 8], [3, 6, 1, 2, 4, 5, 7, 8], [4, 1, 8, 5, 7, 3, 6, 2], [5, 7, 4, 2, 8, 1, 6, 3], [6, 3, 5, 2, 1, 7, 8, 4], [7, 5, 8, 4, 1, 2, 6, 3], [8, 4, 7, 5, 1, 6, 2, 3]];
/** What a genre's audience looks like, in percent of the three groups. */
const audiences = [[20, 35, 20], [45, 20, 10], [35, 30, 10], [15, 50, 10], [30, 25, 25], [40, 25, 10], [15, 20, 45], [20, 40, 20]];

/** Words in the name of a part that tell its age. */
const old = /奶|婆|爷|老|爸|妈|父|前辈|馆长|村长|班主|名角/;
const young = /孩|新|小|姑娘|学|少年|少女|公主/;

/**
 * One code for each role, in the order of the roles. The words for old age are tried first, so a
 * name that holds both 老 and 小 gives 2, not 1. Below grade 3 the names are not looked at and each
 * role gets 0.
 */
function ages(script: Script): number[] {
  // Great scripts are choosy; simple ones take whoever comes.
  return script.roles.map(({ name }) => (script.grade < 3 ? 0 : old.test(name) ? 2 : young.test(name) ? 1 : 0));
}

/**
 * Gives two attributes for each role in one flat list, so role n owns the entries 2n and 2n + 1.
 */
function attributes(script: Script): number[] {
  const [a, b, c, d] = strengths[script.genre - 1];
  // The lead takes the first pair, the two main strengths. The others go round the remaining four
  // pairs, starting where the id says: a script of genre 1 with id 4 and four roles starts at the
  // third pair and gets 1,2, then 1,0, then 1,3, then 2,1.
  const parts = [[a, b], [b, c], [a, d], [a, c], [b, a]];
  const first = script.id % 3;
  return script.roles.flatMap((_, place) => parts[place === 0 ? 0 : 1 + ((place - 1 + first) % 4)]);
}

function targets(script: Script): number[] {
  // A Set keeps the order of first sight, and the lead comes first, so the genre's two main
  // strengths head the list. The grade says how many stay: one up to grade 2, two up to grade 4,
  // then three. Genre 1 at grade 4 wants 1 and 2, which goes out as 1,1,2,1.
  const wanted = [...new Set(attributes(script))].slice(0, [0, 1, 1, 2, 2, 3, 3][script.grade]);
  return wanted.flatMap((type) => [type, 1]);
}

/**
 * The grade is the index, and the empty list fills the place of grade 0.
 */
const goals = [[], [1, 2], [1, 2, 2, 1], [1, 3, 2, 2], [1, 4, 2, 2, 3, 2], [1, 5, 2, 3, 3, 3], [2, 4, 3, 4, 4, 2]];

const sources: Record<string, string> = { 教主登场: 'VIP礼包、搜罗剧本', 贺岁: 'VIP礼包、搜罗剧本', 我要大卖: 'VIP礼包、搜罗剧本' };

export const tb_juben: Rows<'tb_juben'> = SCRIPTS.map((script) => {
  const { id, genre, grade, roles } = script;
  const [first, second] = strengths[genre - 1];
  const own = labelsOfGenre(genre);
  // Parity of the id varies scripts of one genre. An even id takes the genre's labels 0 and 1, an
  // odd one 1 and 2; above grade 3 the one left out joins them, so none comes twice, but a genre
  // needs three labels. An odd id also takes 5 from each audience share: 20, 35, 20 becomes 15,
  // 30, 15.
  return {
    id,
    icon: script.icon,
    icon_real: script.icon,
    name: [script.title, ...script.otherTitles].join('|'),
    lettering: script.lettering.join('|'),
    stars: grade,
    tips: script.story,
    label: [...own.slice(id % 2, (id % 2) + 2), 25 + (id % 6), ...(grade > 3 ? [own[id % 2 ? 0 : 2]] : [])],
    star_pos: roles.map((role) => `${role.type}|${role.name}`).join('|'),
    sex: roles.map((role) => role.sex),
    age: ages(script),
    country: roles.map((_, place) => (grade > 4 && place === 2 + (id % 2) ? 1 + (id % 3) : 0)),
    star_type: roles.map((_, place) => (grade > 3 && place === id % 2 ? 1 + ((id >> 1) % 2) : 0)),
    attr: attributes(script),
    target: targets(script),
    goal: goals[grade],
    people_pro: audiences[genre - 1].map((share) => share - 5 * (id % 2)),
    people_add: [first, 5 + 5 * Math.ceil(grade / 2)],
    like: neighbours[genre - 1],
    extra_star: [first, second],
    gain_tip: sources[script.series] ?? (grade === 1 ? '入行就有的好本子' : '搜罗剧本'),
  };
});

/**
 * Series are numbered by their first appearance among the scripts, so moving scripts about can
 * change the ids of the series.
 */
const seriesNames = [...new Set(SCRIPTS.map((script) => script.series))];

/** Every series has four scripts; complete ones raise all attributes of the director, the more the harder its scripts are to get. */
export const tb_book_series: Rows<'tb_book_series'> = seriesNames.map((name, index) => {
  const scripts = SCRIPTS.filter((script) => script.series === name);
  const grades = scripts.reduce((sum, script) => sum + script.grade, 0);
  return { id: index + 1, calss: `${name}系列`, book_id: scripts.map((script) => script.id), fixed_attr: 2 * grades, per_attr: 0 };
});

const works: [kind: number, steps: number[], reward: number][] = [
  [1, [5, 12, 20, 32, 45, 60, 80, 100, 128], item.searchTicket],
  [2, [12, 30, 60, 100, 150, 210, 280, 360, 450], item.inspiration],
  [3, [1, 3, 6, 10, 16, 24, 36, 52, 80], item.diamonds],
];
/**
 * The small object is a lookup by item id that picks the amount for this kind's reward; an item
 * not listed there would give 1. The third step of the first kind gets 2 search tickets and 9 of
 * the dollars. Ids run on through all the kinds, so a new step in one shifts those of the kinds
 * after it.
 */
export const tb_book_achievement: Rows<'tb_book_achievement'> = works
  .flatMap(([calss, steps, reward]) => steps.map((parameter, step) => ({ calss, parameter, reward: [reward, { [item.searchTicket]: 1 + Math.floor(step / 2), [item.inspiration]: 50 * (step + 1), [item.diamonds]: 20 * (step + 1) }[reward] ?? 1, item.dollarsByBlock, 5 + 2 * step] })))
  .map((step, index) => ({ id: index + 1, ...step }));

/** Promotion tickets for the next level of a film that runs: a hit is worth more of them. */
export const tb_book_lv: Rows<'tb_book_lv'> = upTo(20).map((id) => ({ id, ...Object.fromEntries(upTo(6).map((type) => [`cost_${type}`, [item.promotion, price((3 + id ** 1.3) * (0.7 + 0.3 * type))]])) }));

export const tb_move_style: Rows<'tb_move_style'> = [
  ['一个好故事，值得坐下来慢慢听。', 3], ['拳脚、爆炸、慢动作，一样都不能少。', 1], ['谁干的？不到最后一秒别眨眼。', 1], ['有人笑着进来，红着眼睛出去。', 2],
  ['笑到爆米花撒一地，才算及格。', 3], ['捂着眼睛看，从指缝里叫好。', 1], ['大朋友和小朋友，都买全票。', 3], ['唱起来，跳起来，座椅会自己摇。', 2],
].map(([word, sex], index) => ({ id: index + 1, class: GENRES[index], word: word as string, sex: sex as number }));

/** Markets: how the three groups of the audience are spread today. */
export const tb_people: Rows<'tb_people'> = [
  [35, 35, 30], [50, 30, 20], [30, 50, 20], [25, 30, 45], [45, 25, 30], [20, 55, 25], [55, 25, 20], [20, 25, 55], [40, 40, 20], [40, 20, 40], [20, 40, 40], [50, 35, 15],
  [35, 50, 15], [15, 35, 50], [60, 20, 20], [15, 60, 25], [20, 20, 60], [45, 35, 20], [35, 45, 20], [25, 45, 30], [30, 25, 45], [45, 30, 25], [25, 50, 25], [30, 30, 40],
].map((pro, index) => ({ id: index + 1, pro }));

export const tb_type_exp: Rows<'tb_type_exp'> = upTo(30).map((id) => ({ id, exp: price(100 + 50 * id ** 1.5), photo: `tu_lxdj${Math.ceil(id / 5)}` }));

/** Seconds in which gains set out: the last ones are on their way when the shooting ends. */
const ROLLING = 27;
/** How a role's gains are spread over them, by what each second weighs: an even part, one in waves, one that saves itself for the end. */
const rhythms: ((second: number) => number)[] = [() => 1, (second) => 1 + Math.sin(second), (second) => 0.5 + second / ROLLING];
export const tb_shoot_play: Rows<'tb_shoot_play'> = upTo(15).map((id) => {
  const match = Math.floor((id - 1) / 3);
  const add = 18 + 2 * match;
  const weights = upTo(ROLLING).map(rhythms[(id - 1) % 3]);
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  // Rounds the running total, not each second, so the differences add up to exactly the full
  // amount. With 18 spread evenly over 27 seconds the totals are 1, 1, 2, 3, 3, 4, which gives 1,
  // 0, 1 again and again; rounding 0.67 each second would hand out 27.
  const until = (second: number): number => Math.round((add * weights.slice(0, second).reduce((sum, weight) => sum + weight, 0)) / all);
  return { id, class: match, add, play: weights.map((_, second) => until(second + 1) - until(second)) };
});

const comments: [good: string, medium: string, plain: string][] = [
  ['看完站起来鼓掌，发现全场都站着。', '看完了，爆米花也吃完了。', '座椅很舒服，空调也不错。'],
  ['二刷买票的路上，已经在约三刷。', '有一两场戏还不错。', '片尾曲是我听过最准时的闹钟。'],
  ['导演是不是偷看过我的日记？', '朋友睡着了，我没有。', '海报把我骗进来的，爆米花把我留下的。'],
  ['请立刻开拍第二部，我先付定金。', '节奏再快一点就好了。', '故事我没看懂，但我尊重它。'],
  ['银幕暗下来，我还坐在故事里。', '主角一出场，我就醒了。', '慢是慢了点，主角走路倒是挺好看。'],
  ['这才叫电影，其他的叫活动的照片。', '带爸妈看的，他们说还行。', '群众演员演得最用心。'],
  ['台词句句想抄在本子上。', '笑了两次，一次是礼貌。', '可以，但没必要。'],
  ['哭得隐形眼镜都掉了，值。', '反派比主角可爱，这合理吗？', '我给道具打满分。'],
  ['每一帧都能当壁纸。', '前半段还行，后半段再说。', '灯光很亮，适合看手机。'],
  ['散场时没有人说话，都在回味。', '看到一半，回了老朋友一个电话。', '预告片我还挺喜欢的。'],
  ['我宣布，今年的奖杯可以刻字了。', '演员在发光，摄影在追光。', '导演下次加油，我还来。'],
  ['电影院应该给它留一个永久的厅。', '配乐加一分，剪辑扣一分。', '出来发现雨停了，也算有收获。'],
  ['看完想马上谈恋爱，或者马上辞职。', '情理之中，意料之中。', '时长刚好够我充满电。'],
  ['奶奶说，这是她十年来没睡着的第一部。', '有小惊喜，也有小遗憾。', '结尾比开头好，下次从结尾拍起吧。'],
  ['全家为结局吵了一晚上，太好看了。', '等打折的时候看，正合适。', '我家猫从头看到尾，给了好评。'],
  ['主角受伤的时候，我的膝盖也疼。', '有诚意，也有黑眼圈。', '场景好像在哪儿见过，可能是我家楼下。'],
  ['票根已经裱起来了。', '先不评，明天再想想。', '至少片名取得不错。'],
  ['影院经理都在偷偷抹眼泪。', '值半张票，外加一杯可乐。', '字幕滚得很有节奏感。'],
  ['请把导演的名字写进教科书。', '推荐给失眠的朋友，看缘分。', '适合安静的晚上，配一杯热牛奶。'],
  ['十分给电影，十一分给那条狗。', '那条狗的演技尤其稳定。', '那条狗尽力了。'],
  ['看之前是路人，看完是一辈子的粉丝。', '下一部也许会更好。', '先给三颗星，剩下的存着。'],
  ['原来银幕真的会呼吸。', '镜头不错，故事没跟上。', '我和邻座大哥成了朋友，感谢这部电影。'],
  ['再好的形容词，也追不上这部电影。', '有彩蛋，别的记不清了。', '等到最后，没有彩蛋。'],
  ['建议改名叫必看。', '不好不坏，刚够聊一顿饭。', '中等偏下，但态度端正。'],
];
export const tb_phb_comment: Rows<'tb_phb_comment'> = comments.map(([good_word, medium_word, nomal_word], index) => ({ id: index + 1, good_word, medium_word, nomal_word }));
