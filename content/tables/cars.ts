/*
 * Computes the tables of the car: its stages, its modifications, its skins and the supplies sold
 * for diamonds. The stages are worked out first as plain rows, because tb_jinjie needs running
 * totals over them. Stages then gate the rest: modifications and some skins name the stage they
 * require.
 */
import { price, upTo } from './curves';
import { item } from './ids';
import type { Rows } from './rows';

const classes = ['精品', '豪华', '至尊', '限量', '传奇'];
/** What a stage adds, in turn: main attribute, modification percent, second attribute, skill percent. */
const bonuses = [1, 2, 4, 3];

/** 25 stages after the car is bought; row n is stage n - 1 and names the price of the next one. */
const stages = upTo(26).map((id) => {
  const stage = id - 1;
  // Stage 0 is the car as bought and adds nothing. Stage 7 takes the third bonus, kind 4, and so a
  // value of 8 + 14 = 22.
  const kind = stage ? bonuses[(stage - 1) % 4] : 0;
  const value = [0, 10 + 3 * stage, 5, 5, 8 + 2 * stage][kind];
  return { id, stage, kind, value };
});
/**
 * Total of one kind up to and including a stage: sum(5, 1) adds stages 1 and 5, 13 + 25 = 38.
 */
const sum = (stage: number, kind: number) => stages.filter((row) => row.stage <= stage && row.kind === kind).reduce((total, row) => total + row.value, 0);

/**
 * Five stars fill a class, so stage 5 is the first class with 5 stars and stage 6 the second with
 * 1. Stage 25 is the last and has no price.
 */
export const tb_jinjie: Rows<'tb_jinjie'> = stages.map(({ id, stage, kind, value }) => ({
  id,
  level: stage,
  name: classes[Math.max(0, Math.floor((stage - 1) / 5))],
  stars: stage ? ((stage - 1) % 5) + 1 : 0,
  attr_type: kind,
  attr: value,
  attr_refit: sum(stage, 2),
  attr_all: sum(stage, 1),
  fu_attr_all: sum(stage, 4),
  cailiao:
    stage === 25
      ? []
      : [item.diamonds, 10 + 5 * Math.floor(stage / 2), item.carPart, 5 + 3 * stage, ...(stage > 4 ? [item.carEngine, 1 + Math.floor(stage / 2)] : []), ...(stage > 14 ? [item.carWheel, stage - 13] : [])],
  lim_jinjie: Math.min(30, 7 + Math.floor(stage * 0.9)),
}));

const refits = upTo(120);
/**
 * The gain grows by one every 8 rows. Totals include the row itself, so id 10 has 7 * 2 + 3 * 3 =
 * 23, and the row of level 0 already gives 2.
 */
const refitGain = (id: number) => 2 + Math.floor(id / 8);

/** Modifications; the stage of the car limits them. */
export const tb_refit: Rows<'tb_refit'> = refits.map((id) => ({
  id,
  level: id - 1,
  cost: id === refits.length ? [] : [item.coatings, price(5 + 1.6 * id ** 1.2)],
  attr: refitGain(id),
  attr_all: refits.slice(0, id).reduce((total, level) => total + refitGain(level), 0),
  lim_jinjie: Math.min(25, Math.floor((id - 1) / 5)),
}));

type Skin = [name: string, quality: number, price: number[], stage: number, block: number, kind: 1 | 2];
/**
 * A skin has either a price or a stage; the first has neither. Position sets id, picture and
 * order, so new ones belong at the end.
 */
const skins: Skin[] = [
  ['剧组小面包', 2, [], 0, 7, 1],
  ['风火三轮', 3, [item.carPart, 40], 0, 7, 1],
  ['甲壳小红', 3, [], 3, 7, 1],
  ['冰淇淋餐车', 4, [item.carPart, 100, item.carEngine, 10], 0, 9, 1],
  ['复古敞篷', 4, [], 6, 7, 1],
  ['星光房车', 4, [item.carEngine, 30], 0, 11, 1],
  ['午夜跑车', 5, [], 10, 7, 2],
  ['巡游花车', 5, [item.carEngine, 60, item.carWheel, 10], 0, 14, 2],
  ['云朵飞艇', 5, [item.carEngine, 100, item.carWheel, 30], 0, 17, 2],
  ['红毯加长', 5, [], 15, 7, 2],
  ['月球漫步', 6, [item.carWheel, 80, item.carLeather, 10], 0, 21, 2],
  ['黄金战车', 6, [], 20, 7, 2],
  ['彩虹流星', 6, [item.carWheel, 160, item.carLeather, 40], 0, 25, 2],
  ['永恒列车', 6, [], 25, 7, 2],
];

/** Skins are bought or come with a stage. */
export const tb_skin: Rows<'tb_skin'> = skins.map(([name, quality, cailiao, lim_jinjie, lim_jiequ, add_type], index) => ({
  id: index + 1,
  name,
  figure: `che_${index + 1}`,
  quality,
  order: index + 1,
  cailiao,
  lim_jinjie,
  lim_jiequ,
  lim_vip: quality > 4 ? 6 : 3,
  buy_add: add_type === 1 ? 3 * quality ** 2 : quality - 3,
  add_type,
  use_add: 4 * quality ** 2,
}));

export const tb_bujizhan: Rows<'tb_bujizhan'> = [
  { id: 1, name: '普通补给', cost: [item.diamonds, 60], show: [item.carPart, 10, item.coatings, 20] },
  { id: 2, name: '高级补给', cost: [item.diamonds, 180], show: [item.carPart, 20, item.carEngine, 5, item.coatings, 60] },
  { id: 3, name: '豪华补给', cost: [item.diamonds, 480], show: [item.carEngine, 15, item.carWheel, 5, item.carLeather, 1, item.coatings, 150] },
];
