import { voiceOf } from '../sounds/sounds';
import { GENRES } from '../scripts';
import { FIRST_STARS, STARS, TALENTS } from '../stars';
import type { Star, Talent } from '../stars';
import { advanced, handful, pick, price, shares, startValues, blockOfLevel, BLOCKS, TOP_LEVEL, upTo, usualStage } from './curves';
import { contract, item, lesson, starCard } from './ids';
import type { Rows } from './rows';
import { pairsOf } from '../../src/game/data/pairs';

const ATTRIBUTES = ['气场', '台词', '演技', '艺术', '娱乐'];
const number = (talent: Talent) => TALENTS.indexOf(talent);

/** Three for each genre, in their order, then a few that fit everywhere. */
export const LABELS = [
  '故事感', '烟火气', '老戏骨', '好身手', '侠气', '硬汉', '高智商', '神秘感', '冷面孔', '初恋脸', '深情眼', '温柔乡',
  '自带笑点', '呆萌', '话痨', '尖叫王', '胆子大', '阴森感', '童心', '百变声', '奇幻感', '金嗓子', '舞魂', '舞台感',
  '霸气', '国民度', '文艺范', '吃货', '劳模', '热搜体质',
];
/** Two labels of every genre's three, and one or two that fit everywhere: what a script asks for. */
export const labelsOfGenre = (genre: number) => [3 * genre - 2, 3 * genre - 1, 3 * genre];

const labelsOfOutfit: Record<Star['outfit'], number[]> = {
  casual: [2, 26, 12, 1], star: [24, 11, 30, 10], director: [27, 3, 9, 1], detective: [7, 8, 14, 18], hero: [4, 21, 17, 19], dancer: [23, 24, 13, 11],
  chef: [28, 2, 13, 15], astronaut: [7, 19, 21, 8], swordsman: [5, 4, 9, 20], doctor: [12, 7, 29, 18], boss: [25, 9, 6, 3], singer: [22, 24, 27, 20],
};

function labels(star: Star): number[] {
  const nature = star.acting === 'skill' ? [3, 29, 1, 17] : [10, 30, 26, 19];
  const list = [...new Set([...labelsOfOutfit[star.outfit], pick(nature, star.id), pick(nature, star.id + 5), 1 + ((star.id * 11) % 30), 1 + ((star.id * 17 + 4) % 30)])];
  // Famous stars have more labels, and stronger ones first.
  return list.slice(0, star.grade).flatMap((label, place) => [label, Math.max(1, Math.min(4, star.grade - 2 - Math.floor(place / 2)))]);
}

export const tb_star_tips: Rows<'tb_star_tips'> = LABELS.map((tips, index) => ({ id: index + 1, tips }));

/** The start values: the two talents first, then two more. */
function attributes(star: Star): number[] {
  const talents = star.talents.map(number);
  const others = [0, 1, 2, 3, 4].filter((type) => !talents.includes(type));
  others.splice(star.id % 3, 1);
  const sum = startValues[star.grade] * (SUPER_STARS.includes(star.id) ? 1.08 : 1);
  return [...talents, ...others].flatMap((type, place) => [type, Math.round(sum * shares[place])]);
}

/** The greatest stars, by the numbers of their bonds: each lifts two others along. */
const superBonds: Record<number, [name: string, star: number]> = {
  29: ['不倦之光', 6], 30: ['一代宗师', 8], 31: ['白昼升起', 44], 32: ['十三幸运', 45], 33: ['一叶知秋', 49], 34: ['王座', 51], 39: ['莲步生花', 53], 40: ['律动', 55],
  41: ['钻石恒久', 58], 43: ['长风万里', 61], 44: ['林深时见', 63], 45: ['零下燃烧', 64], 46: ['暮色动人', 65], 47: ['狂想时刻', 66], 48: ['闻风而笑', 67],
};
const SUPER_STARS = Object.values(superBonds).map(([, star]) => star);

/** Who belongs together, by the number of the bond. A new one has the next number that neither list has. */
const bonds: Record<number, [name: string, stars: number[]]> = {
  1: ['甲级兄弟', [16, 43]], 2: ['厨房风云', [7, 21, 31]], 3: ['甜过初恋', [4, 42, 48]], 4: ['小小的也很美', [2, 11, 23]], 5: ['刀不语', [22, 37]],
  6: ['老少剑客', [6, 61]], 7: ['女侠请留步', [30, 49]], 8: ['一个也别想跑', [17, 38, 52]], 9: ['飞向宇宙', [36, 40, 71]], 10: ['医者仁心', [9, 50, 70]],
  11: ['总裁茶话会', [3, 34, 60]], 12: ['大佬算账', [13, 51]], 13: ['地板起火', [10, 15, 18]], 14: ['云裳', [47, 53, 54]], 15: ['深夜电台', [20, 27, 39]],
  16: ['红毯双姝', [5, 28]], 17: ['慢工出细活', [24, 46]], 18: ['导演也演戏', [8, 57]], 19: ['初夏时雨', [32, 35]], 20: ['魔法与跟头', [12, 59]],
  21: ['高个子矮胆子', [62, 72]], 22: ['铃儿响叮当', [14, 31]], 23: ['一刀一锤', [29, 56]], 24: ['辣味厨房', [18, 33]], 25: ['风与火', [47, 69]],
  26: ['好看是一种才华', [44, 68]], 27: ['奶奶最美', [26, 58]], 28: ['小树的愿望', [23, 25]], 35: ['灯下听风', [19, 27]], 36: ['双探', [17, 67]],
  37: ['鹿鸣如律', [55, 63]], 38: ['暮色钻石', [58, 65]], 42: ['面具之下', [41, 45]],
};
/** Saved games know these bonds: whatever comes later leaves them as they are. */
const FIRST_BONDS = 48;
const companions = (star: number) =>
  FIRST_STARS.filter((other) => other.id > 1 && other.id !== 41 && other.id !== star && !SUPER_STARS.includes(other.id) && other.country === STARS[star - 1].country);

const together = [
  ...Object.entries(bonds).map(([id, [name, lottery]]) => ({ id: Number(id), name, lottery, percent: 4 + 3 * lottery.length })),
  ...Object.entries(superBonds).map(([id, [name, star]]) => {
    const friends = companions(star);
    const first = (star * 3) % friends.length;
    const second = (star * 5 + 2) % friends.length;
    return { id: Number(id), name, lottery: [star, friends[first].id, friends[second === first ? (first + 1) % friends.length : second].id], percent: 15 };
  }),
].sort((a, b) => a.id - b.id);
/** The first bonds all at once, and then one after the other. */
const rounds = [together.filter(({ id }) => id <= FIRST_BONDS), ...together.filter(({ id }) => id > FIRST_BONDS).map((bond) => [bond])];

/** What each bond raises: something that all of its members have. Of two that raise the same for a star only one would count, so those with the least choice come first. */
const raised = new Map<number, number>();
function choices({ lottery }: (typeof together)[number]): number[] {
  const taken = together.flatMap((other) => (other.lottery.some((star) => lottery.includes(star)) ? (raised.get(other.id) ?? []) : []));
  const [first, ...others] = lottery.map((star) => pairsOf(attributes(STARS[star - 1])).map(([type]) => type));
  return first.filter((type) => !taken.includes(type) && others.every((types) => types.includes(type)));
}
for (const round of rounds) {
  for (let left = round; left.length; left = left.filter(({ id }) => !raised.has(id))) {
    const [next] = [...left].sort((a, b) => choices(a).length - choices(b).length);
    raised.set(next.id, choices(next)[0]);
  }
}

const groups = together.map(({ id, name, lottery, percent }) => {
  const type = raised.get(id)!;
  return { id, name, lottery, tips: `${lottery.map((star) => STARS[star - 1].name).join('、')}同台出演，${ATTRIBUTES[type]}+${percent}%`, attr: [type, percent] };
});
export const tb_group: Rows<'tb_group'> = groups;

/** Words, the number of values in them, and the values at skill level 1 to 3 for stars of up to three and of more marks. */
type Skill = [name: string, tips: string, number: 1 | 2, plain: number[], great: number[]];
const steps = (base: number): [number[], number[]] => [[base, 2 * base, 3 * base], [Math.round(1.5 * base), 3 * base, Math.round(4.5 * base)]];
const skills: Skill[] = [
  // 1 to 8: at home in a genre.
  ...GENRES.map((genre, index): Skill => [['说书人', '拳脚开路', '火眼金睛', '怦然心动', '笑场之王', '午夜惊魂', '童话之心', '绕梁三日'][index], `出演${genre}片时，全部属性+{0}%`, 1, ...steps(4)]),
  // 9 to 13: strong in one attribute.
  ...ATTRIBUTES.map((attribute, index): Skill => [['天生主角', '过目不忘', '一条过', '镜头诗人', '开心果'][index], `拍摄时自身${attribute}+{0}%`, 1, ...steps(5)]),
  // 14 to 18: an attribute and the next one.
  ...ATTRIBUTES.map((attribute, index): Skill => [['气场全开', '金句频出', '入戏太深', '雅俗共赏', '搞笑担当'][index], `拍摄时自身${attribute}+{0}%，${ATTRIBUTES[(index + 1) % 5]}+{1}%`, 2, ...steps(2)]),
  // 19 to 28: what they do for the film.
  ['票房号召', '影片票房+{0}%', 1, ...steps(2)],
  ['首映红人', '首映票房+{0}%', 1, ...steps(4)],
  ['话题女王', '影片开拍前期待值+{0}', 1, ...steps(5)],
  ['小宇宙', '拍摄时爆发概率+{0}%', 1, ...steps(3)],
  ['好搭档', '同场演员全部属性+{0}%', 1, ...steps(1)],
  ['老少通吃', '影片评分不足8分时，票房+{0}%', 1, ...steps(3)],
  ['细水长流', '影片持续收益+{0}%', 1, ...steps(4)],
  ['片场福星', '影片奖励数量+{0}%', 1, ...steps(3)],
  ['临场发挥', '出演反派时，全部属性+{0}%', 1, ...steps(5)],
  ['领衔主演', '出演第一个角色时，全部属性+{0}%，影片票房+{1}%', 2, ...steps(2)],
  // 29: casts for free once advanced three times.
  ['为爱出演', '进修三次后出演不收片酬，影片票房+{0}%', 1, ...steps(1)],
  ['千面人生', '出演配角时，全部属性+{0}%', 1, ...steps(5)],
];

export const tb_star_skill: Rows<'tb_star_skill'> = skills.map(([name, tips, count, plain, great], index) => ({ id: index + 1, name, icon: `jineng_${index + 1}`, tips, number: count, skill_val_3: plain, skill_val_4: great }));

const genreOfOutfit: Record<string, number> = { casual: 1, star: 4, director: 1, detective: 3, hero: 2, dancer: 8, chef: 5, astronaut: 7, swordsman: 2, doctor: 6, boss: 3, singer: 8 };

function skill(star: Star): number {
  if ([1, 16, 43].includes(star.id)) return 30;
  if ([25, 26, 62].includes(star.id)) return 29;
  if (SUPER_STARS.includes(star.id)) return [28, 14 + number(star.talents[0]), 19][star.id % 3];
  if (star.grade > 4) return [19, 20, 21, 22, 23, 25][star.id % 6];
  return star.id % 2 ? genreOfOutfit[star.outfit] : star.id % 4 ? 9 + number(star.talents[0]) : [24, 26, 27][star.id % 3];
}

/** What a star does in a duel of line-ups: {0} is the chance, {1} the strength. */
export const tb_talent: Rows<'tb_talent'> = (
  [
    ['先声夺人', '有<span style="color:#fa7c00">{0}%</span>概率先出手，评分+<span style="color:#fa7c00">{1}%</span>', 40, 15],
    ['绝地反击', '落后时有<span style="color:#fa7c00">{0}%</span>概率评分+<span style="color:#fa7c00">{1}%</span>', 35, 30],
    ['鼓舞人心', '有<span style="color:#fa7c00">{0}%</span>概率使全队评分+<span style="color:#fa7c00">{1}%</span>', 50, 6],
    ['气势压人', '有<span style="color:#fa7c00">{0}%</span>概率使对手评分-<span style="color:#fa7c00">{1}%</span>', 40, 12],
    ['越战越勇', '每胜一场有<span style="color:#fa7c00">{0}%</span>概率评分+<span style="color:#fa7c00">{1}%</span>', 60, 10],
    ['压轴登场', '最后出场时有<span style="color:#fa7c00">{0}%</span>概率评分+<span style="color:#fa7c00">{1}%</span>', 70, 20],
  ] as const
).map(([name, tips, talent_probability, talent_val], index) => ({ id: index + 1, name, icon: `tianfu_${index + 1}`, tips, talent_probability, talent_val }));

const contractsToSign: Record<number, number> = { 3: 20, 4: 40, 5: 80, 6: 150 };

const cast = STARS.map((star) => {
  const attr = attributes(star);
  const types = attr.filter((_, place) => place % 2 === 0);
  return {
    id: star.id,
    name: star.name,
    figure: `star_${star.id}`,
    action_zoom: star.age === 'old' ? 96 : 100,
    icon: `star_${star.id}`,
    sounds: voiceOf(star),
    stars: star.grade,
    super_type: SUPER_STARS.includes(star.id) ? 1 : 0,
    base: [star.country, star.age === 'young' ? 1 : 2, star.acting === 'skill' ? 1 : 2, star.sex === 'man' ? 1 : 2],
    attr,
    major_attr: types[0],
    fu_attr: types[1],
    shenzao_attr_type: types,
    course_name: [0, 1, 2, 3, 4, 5].filter((kind) => kind !== star.id % 6 && kind !== (star.id + 3) % 6),
    skill: skill(star),
    talent: star.grade > 4 ? 1 + (star.id % 6) : 0,
    label: labels(star),
    groups: groups.filter((bond) => bond.lottery.includes(star.id)).map((bond) => bond.id).slice(0, 4),
    tips: star.line,
    random_name: star.nicknames.join('|'),
    cost: star.id === 1 ? 0 : contractsToSign[star.grade],
    item_id: starCard(star.id),
    article: star.id === 1 ? 0 : contract(star.id),
  };
});
export const tb_star: Rows<'tb_star'> = cast;

/** Sets of stars: signing those who belong together, then growing fond of them step by step. */
const sets = together.filter(({ id, lottery }) => id in bonds && !lottery.includes(41));
const fondness = [[1, '初识'], [2, '相知'], [3, '莫逆']] as const;

/** What one can collect with the bonds of a round. */
function setsOf(round: typeof together) {
  const great = round.filter(({ id }) => id in superBonds);
  const shared = sets.filter((set) => round.includes(set));
  return [
    ...great.map(({ lottery: [star] }) => ({ type: 1, star_type: 0, star_friendly: [star, 0], add_attr: [number(STARS[star - 1].talents[0]), 12], name: '{0}加盟' })),
    ...shared.map(({ name, lottery }) => ({ type: 2, star_type: 0, star_friendly: lottery.flatMap((star) => [star, 0]), add_attr: [number(STARS[lottery[0] - 1].talents[0]), 3 * lottery.reduce((sum, star) => sum + STARS[star - 1].grade - 2, 0)], name })),
    ...shared.flatMap((set) =>
      fondness.map(([level, word]) => ({ type: 3, star_type: sets.indexOf(set) + 1, star_friendly: set.lottery.flatMap((star) => [star, level]), add_attr: [number(STARS[set.lottery[1] - 1].talents[1]), 4 * level * set.lottery.length], name: `${set.name}·${word}` })),
    ),
  ];
}
export const tb_collect: Rows<'tb_collect'> = rounds.flatMap(setsOf).map((set, index) => ({ id: index + 1, ...set }));

/** The pools of the scouting page: cards of four stars each, the second one the best. */
export const tb_hot_star: Rows<'tb_hot_star'> = [[54, 6, 25, 12], [32, 44, 27, 48], [30, 45, 17, 35], [5, 49, 19, 59], [40, 53, 28, 56], [10, 55, 33, 9], [52, 63, 37, 68], [20, 67, 50, 42]].map((stars, index) => ({ id: index + 1, round: stars.map(starCard) }));

// ==== Training ====================================================================================================================

const levels = upTo(TOP_LEVEL);

/** Dollars for the next level: at first ten levels of a star cost half a good film, later more, since more and more films are made in a block. */
export const tb_star_level: Rows<'tb_star_level'> = levels.map((level) => {
  const block = blockOfLevel(level);
  const step = handful(block) * Math.min(1, 0.2 + level / 12) * (0.8 + block / 12 + Math.max(0, block - 7.5) ** 1.2);
  return { id: level, cost_0: price(2.6 * step), cost_1: price(3.6 * step), cost_2: price(5 * step), cost_3: price(7 * step) };
});

/** What stars ask for a part. */
export const tb_star_fee: Rows<'tb_star_fee'> = levels.map((level) => {
  const step = handful(blockOfLevel(level));
  return { id: level, star1_fee: price(0.3 * step), star2_fee: price(0.5 * step), star3_fee: price(0.8 * step), star4_fee: price(1.4 * step), star5_fee: price(2.4 * step), star6_fee: price(4 * step) };
});

const titles = [
  '有名有姓', '有了台词', '露脸专业户', '片场熟脸', '人气新人', '热门配角', '抢镜高手', '街拍常客', '圈粉新星', '票房保证', '一线红人', '封面常客', '话题中心', '奖项提名', '当家台柱',
  '金牌主演', '国民偶像', '影坛旗帜', '大奖得主', '巨星', '国际巨星', '时代面孔', '殿堂级', '传奇', '永恒传奇',
];

export const tb_star_title: Rows<'tb_star_title'> = titles.map((title, index) => ({ id: index + 1, title, level: `+${index + 1}`, quality: 1 + [5, 10, 15, 20, 23].filter((stage) => index + 1 >= stage).length }));

/** The lessons of a stage: of both talents, in better quality as the stages rise. */
function lessons(stage: number, [first, second]: number[]): number[] {
  const quality = Math.min(5, 2 + Math.floor((stage - 1) / 6));
  const count = 2 + ((stage - 1) % 6) * 2 + Math.floor(stage / 6);
  return [lesson(first, quality), count, ...(stage > 1 ? [lesson(second, quality), Math.ceil(count * 0.6)] : []), ...(stage > 12 ? [lesson(first, Math.min(5, quality + 1)), Math.ceil(stage / 8)] : [])];
}

/** Block at which a stage is usual, and the dollars that go with it. */
const blockOfStage = (stage: number) => upTo(BLOCKS).find((block) => usualStage(block) >= stage) ?? BLOCKS;

export const tb_star_advance: Rows<'tb_star_advance'> = cast.slice(1).flatMap((star) => {
  const total = [0, 0];
  return upTo(25).map((stage) => {
    const gains = [1, 3].map((place) => Math.max(1, Math.round(star.attr[place] * advanced(stage))));
    gains.forEach((gain, place) => (total[place] += gain));
    const types = [star.attr[0], star.attr[2]];
    // Several lessons of one kind and quality come as one pair.
    const cost = new Map<number, number>([[item.dollars, price(5 * (star.stars - 1.5) * handful(blockOfStage(stage)) * (stage === 1 ? 0.3 : 0.7 + blockOfStage(stage) / 15))]]);
    for (const [lesson, count] of pairsOf(lessons(stage, types))) cost.set(lesson, (cost.get(lesson) ?? 0) + count);
    return {
      id: (star.id - 1) * 25 + stage,
      attr: [types[0], gains[0], types[1], gains[1]],
      attr_all: [types[0], total[0], types[1], total[1]],
      skill: [3, 10, 18].filter((opens) => stage >= opens).length,
      cost: [...cost].flat(),
      lim_level: stage === 1 ? 5 : Math.min(levels.length - 10, 11 * stage - 7),
    };
  });
});

// ==== Likability ==================================================================================================================

const stages = ['点头之交', '聊得来', '好朋友', '知心人', '莫逆之交', '一生知己'];

/** Five steps in the first stage; later ones begin with a free step that only changes the name. */
export const tb_friendly: Rows<'tb_friendly'> = stages
  .flatMap((name, stage) => upTo(stage ? 6 : 5).map((step) => ({ name, stage: stage + 1, free: stage > 0 && step === 1, step })))
  .map(({ name, stage, free }, index) => ({
    id: index + 1,
    friendly_level: stage,
    name,
    consume: free ? 0 : 1 + Math.floor(index ** 1.35 / 5),
    limit: stage === 1 ? 1 : 2 + (stage - 1) * 5,
    // Whole percents, since they fly; every step raises other attributes.
    add_attr: [0, 1, 2, 3].map((place) => 100 * Math.floor((50 * (index + 1) + 10 * stage * stage + (place === 0 ? 50 * stage : 0) + (place % 2 ? 0 : 50)) / 100)),
  }));

// ==== Badges ======================================================================================================================

const badges: [name: string, last: number, limit: number][] = [['新秀徽章', 20, 7], ['银星徽章', 50, 11], ['金星徽章', 90, 15], ['铂金徽章', 140, 19], ['钻石徽章', 200, 23], ['传奇徽章', 259, 27]];
const flatGain = (level: number) => 2 + Math.floor(level / 60);

/** Row n describes a badge of level n - 1 and the step that follows it. */
export const tb_streng: Rows<'tb_streng'> = upTo(260).map((id) => {
  const level = id - 1;
  const kind = badges.findIndex(([, last]) => level <= last);
  const [name, last] = badges[kind];
  const first = kind ? badges[kind - 1][1] + 1 : 0;
  const ascend = level === last && kind < badges.length - 1;
  const top = id === 260;
  const cost = price(8 + 2.2 * level ** 1.12);
  return {
    id,
    streng_id: level,
    streng_up: last,
    hz_id: kind + 1,
    name,
    icon: `huizhang_${kind + 1}`,
    star: Math.min(4, Math.floor((5 * (level - first)) / (last - first + 1))),
    all_add: level ? kind * 5 + 1 + Math.min(4, Math.floor((5 * (level - first)) / (last - first + 1))) : 0,
    total_add: upTo(level).reduce((sum, step) => sum + flatGain(step), 0),
    add: level ? flatGain(level) : 0,
    cost: top ? [] : ascend ? [item.prestige, 3 * cost, item.diamonds, 100 * (kind + 1)] : [item.prestige, cost],
    special_cost: top ? [] : [item.luckyCharm, kind + 1],
    probability1: top ? 0 : level === 0 || ascend ? 100 : Math.max(40, 100 - 12 * kind - ((level - first) % 5) * 4),
    probability2: top ? 0 : level === 0 || ascend ? 100 : Math.min(100, Math.max(40, 100 - 12 * kind - ((level - first) % 5) * 4) + 25),
    ascend: ascend ? 1 : 0,
    limit: ascend ? badges[kind + 1][2] : badges[kind][2],
    next_id: kind < badges.length - 1 ? last + 2 : 0,
  };
});

/** Prestige for diamonds, dearer with every purchase of the day. */
export const tb_shengwang: Rows<'tb_shengwang'> = upTo(20).map((id) => ({ id, cost: [item.diamonds, 20 + 10 * Math.floor((id - 1) / 2)], award: [item.prestige, 100] }));
