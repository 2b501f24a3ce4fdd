/*
 * Builds the tables of the player's company: rooms and their levels, size of the company,
 * production, the stock market with its rankings and news, and the seats of a committee. Each
 * table is mapped from a short list, and positions in the lists become ids, types or grades. Stock
 * prices are not written down but follow from what films take in at the block a career has
 * reached, so a change to takings in the curves moves the whole market.
 */
import { price, takings, BLOCKS, upTo } from './curves';
import { item, lesson } from './ids';
import type { Rows } from './rows';

const { diamonds, dollarsByBlock: dollars, brick, steel, glass, marble, blueprint, promotion, expectationBooster, gigInvitation, marketTicket, searchTicket, ink, inspiration, coatings, prestige, letter, filmCard, drawTicket, carPart } = item;

/** The company's rooms in the order of their slots. */
interface Building {
  name: string;
  /** What its level raises, a kind of bonus. */
  bonus: number;
  /** City block of level 1; 0 when a quest opens it. */
  block: number;
  /** What the first level costs. */
  first: number[];
  /** On the locked door. */
  word: string;
  /** What levels open. */
  opens?: Record<number, string>;
}

/** A block that there isn't: these grow by themselves. */
const NEVER = 99;

/**
 * The position is the type, which goes into ids and picture names, and the limit in tb_qy_jianshe
 * treats type 2 apart. Moving an entry therefore changes more than the order.
 */
const buildings: Building[] = [
  { name: '总裁办', bonus: 0, block: 1, first: [brick, 10], word: '有了办公桌，才像一家公司', opens: { 1: '开启企业生产' } },
  { name: '明星部', bonus: 1, block: 4, first: [brick, 60, steel, 10], word: '升到市级第4档开启', opens: { 1: '开启明星好感' } },
  { name: '导演部', bonus: 4, block: 0, first: [brick, 30], word: '完成主线任务开启', opens: { 1: '开启导演', 3: '开启陈列室' } },
  { name: '市场部', bonus: 2, block: 0, first: [brick, 40, steel, 10], word: '完成主线任务开启', opens: { 1: '开启全城选秀', 2: '开启巡回演出', 3: '开启王牌对决' } },
  { name: '宣传部', bonus: 3, block: 0, first: [brick, 60], word: '完成主线任务开启', opens: { 1: '开启明星通告', 2: '开启官方公文', 3: '开启院线投资' } },
  { name: '财务室', bonus: 7, block: NEVER, first: [brick, 120, steel, 60], word: '随总裁办一起长大', opens: { 1: '开启股票上市' } },
  { name: '放映部', bonus: 5, block: 6, first: [brick, 80, steel, 30], word: '升到省级第1档开启' },
  { name: '陈列室', bonus: 6, block: NEVER, first: [brick, 80, glass, 20], word: '随导演部一起长大' },
];

/** Plain material at first, precious later. */
function cost(level: number): number[] {
  // The amount grows faster than the level. For level 4 the factor is about 6.5, which gives 111
  // brick, 39 steel and, for the first time, 19 glass; marble joins at level 7 and blueprint at
  // level 10.
  const some = (amount: number) => Math.round(amount * level ** 1.35);
  return [brick, 20 + some(14), steel, some(6), ...(level > 3 ? [glass, some(3)] : []), ...(level > 6 ? [marble, some(1.6)] : []), ...(level > 9 ? [blueprint, Math.ceil(some(0.25))] : [])];
}

/** How a building looks at a level: bare, furnished or golden. */
const lookOf = (level: number): number => (level < 4 ? 1 : level < 9 ? 2 : 3);

/**
 * Ids leave room for 20 levels a building, so type 3 at level 4 is id 64. Level 1 asks for the
 * building's own block, later ones for two blocks more each time, 30 at most: type 6 starts at
 * block 6 and needs 6 + 2 * 3 = 12 for level 5. Buildings marked NEVER keep 99 at all levels, so
 * that no block reaches them.
 */
export const tb_qy_jianshe: Rows<'tb_qy_jianshe'> = buildings.flatMap((building, type) =>
  upTo(15).map((level) => ({
    id: 20 * type + level,
    type,
    level,
    name: building.name,
    word: building.word,
    explain: building.opens?.[level] ?? '',
    picture: `fangjian_${type}_${lookOf(level)}`,
    jz_picture: `jianzhu_${type}_${lookOf(level)}`,
    dw_limt: level === 1 || building.block === NEVER ? building.block : Math.min(30, Math.max(building.block, type === 2 ? 2 : 4) + 2 * (level - 2)),
    add_cost: level === 1 ? building.first : cost(level),
    // Whatever lifts attributes lifts every film: there less is enough.
    add_atr: [building.bonus, [1, 4].includes(building.bonus) ? 50 * level : 100 * level + 20 * Math.floor(level ** 1.5)],
  })),
);

const scales = ['一张桌子', '两把椅子', '小作坊', '热闹工作室', '街角公司', '红砖小楼', '三层大片厂', '带院子的片厂', '星光大厦', '双子大厦', '影视园区', '造梦工厂', '城中之城', '跨省集团', '云端总部', '国际影业', '半岛制片城', '世界之窗', '月球分部', '星际影业'];

/**
 * Every third size pays blueprint in place of steel, and every fifth adds a filmCard. Both meet at
 * the fifteenth, index 14: 160 diamonds, 38 dollars, 5 blueprint and 1 filmCard.
 */
export const tb_qy_guimo: Rows<'tb_qy_guimo'> = scales.map((name, index) => ({
  id: index + 1,
  name,
  target: price(50 * (index + 1) ** 2.1),
  award: [diamonds, 20 + 10 * index, dollars, 10 + 2 * index, ...(index % 3 === 2 ? [blueprint, 1 + Math.floor(index / 3)] : [steel, 10 + 4 * index]), ...(index % 5 === 4 ? [filmCard, 1] : [])],
}));

const products: [product: number, count: number][] = [
  [brick, 120], [steel, 50], [glass, 25], [promotion, 12], [marketTicket, 10], [gigInvitation, 2], [expectationBooster, 3], [ink, 120], [inspiration, 60], [coatings, 40], [searchTicket, 2], [marble, 12],
  [lesson(0, 3), 6], [lesson(1, 3), 6], [lesson(2, 3), 6], [lesson(3, 3), 6], [lesson(4, 3), 6], [carPart, 15], [letter, 3], [blueprint, 2],
];
/**
 * Targets repeat 100, 110, 120, 130, 140, whatever the product; the effort for each is balanced by
 * its count alone.
 */
export const tb_qy_shengchan: Rows<'tb_qy_shengchan'> = products.map((award, index) => ({ id: index + 1, target: 100 + 10 * (index % 5), award }));

// ==== Stock market ================================================================================================================

const grades = ['萌芽', '新锐', '成长', '稳健', '蓝筹', '龙头', '巨头', '神话'];
/** Steps in a grade: the first one is short. */
const stepsOf = (grade: number) => (grade === 1 ? 3 : 4);
/**
 * Divides the worth of a company into the price of one share.
 */
const SHARES = 1_000_000;
/** How far a career has come when a company leaves a stage, in blocks: one is listed at the sixth. */
const heightOf = (id: number) => 5.5 + 0.8 * id;
/** What a company is worth then: fifty hits. */
const worthOf = (id: number) => price(50 * takings(heightOf(id))[2]);

/**
 * The steps are flattened before they are numbered, so ids run on across grades: the first grade
 * has ids 1 to 3 and the second begins at 4. Whether a step is the last has to be settled here,
 * while the grade's length is at hand.
 */
export const tb_qy_jingjichang: Rows<'tb_qy_jingjichang'> = grades
  .flatMap((name, index) => upTo(stepsOf(index + 1)).map((star) => ({ name, grade: index + 1, star, last: star === stepsOf(index + 1) })))
  .map(({ name, grade, star, last }, index) => {
    const id = index + 1;
    // The height is a fraction for most ids, 6.3 for the first, so takings has to accept values
    // between blocks.
    const value = worthOf(id);
    // A condition needs a whole block that exists, hence rounding up and the cap: id 3 has height
    // 7.9 and asks for block 8.
    const block = Math.min(BLOCKS, Math.ceil(heightOf(id)));
    // Condition and numerical belong together entry by entry and must keep the same length. The
    // lowest price starts from the worth of the row before, index being id - 1, and the highest
    // from this row's own. Neighbouring steps thus overlap, and a price near the border fits both.
    // For the first row worthOf(0) stands in, at height 5.5.
    return {
      id,
      name,
      grade,
      star,
      photo: `gushi_${grade}`,
      describe: `可持有<font color='#FF8C01'>${2 + grade}</font>只股票<br>每日可买入其他股票<font color='#FF8C01'>{0}</font>次`,
      reward: [diamonds, 20 + Math.floor(1.5 * index), prestige, 50 + 10 * index, ...(star === 1 ? [drawTicket, 1 + Math.floor(grade / 3)] : [])],
      // The last step of a grade also asks for one's own holding and for the career.
      condition: last ? [1, 2, 3] : [1],
      numerical: last ? [value, 30, block] : [value],
      // What the company began with stays with its owner.
      myseself_place: [40, 60],
      myseself_stock: 2 + grade,
      buy_stock: price(value / 50),
      buy_market1: 1 + grade,
      buy_market2: 1 + Math.floor(grade / 2),
      big_buy_stock: price(value / 12),
      big_buy_market1: 1500,
      big_buy_market2: 1500,
      big_buy_effect1: 2 * grade,
      big_buy_effect2: 2 * grade,
      big_buy_number: 1000,
      stock_number_max: 2 * SHARES,
      max_price: price((1.3 * value) / SHARES),
      min_price: price((0.8 * worthOf(index)) / SHARES),
      show: 5,
    };
  });

/**
 * Both rankings share these ranges; award looks up its amounts by their index, so a further range
 * needs a further amount in each list there.
 */
const places = [[1, 1], [2, 2], [3, 3], [4, 10], [11, 20], [21, 50]];
/**
 * Only diamonds and prestige are scaled by rich; the blueprint for the first three stays 3, 2, 1.
 * First place at 0.3 gets 60 diamonds and 90 prestige.
 */
const award = (place: number, rich: number) => [diamonds, Math.round([200, 150, 110, 70, 40, 20][place] * rich), prestige, Math.round([300, 240, 200, 140, 100, 60][place] * rich), ...(place < 3 ? [blueprint, 3 - place] : [])];

export const tb_qy_paihangbang: Rows<'tb_qy_paihangbang'> = places.map((rank, place) => ({ id: place + 1, rank, award: award(place, 1) }));
export const tb_qy_duanweipaihang: Rows<'tb_qy_duanweipaihang'> = grades.flatMap((_, index) => places.map((rank, place) => ({ id: index * places.length + place + 1, class: index + 1, rank, award: award(place, 0.3 + 0.05 * index) })));

/** News: the words for the owner, for others, the values in them, whether the price moved (and rose). */
const up = (text: string) => `<font color='#d01818'>${text}</font>`;
const down = (text: string) => `<font color='#07ab6b'>${text}</font>`;
const name = (text: string) => `<font color='#FF8C01'>${text}</font>`;

/**
 * The names in para are split by bars, and their order gives the numbers in braces, not the order
 * in the sentence: row 14 has the count as {0} but says the price {1} first. The shorter word1 may
 * leave out values, as in row 9, but keeps the same numbering.
 */
export const tb_qy_word: Rows<'tb_qy_word'> = [
  { id: 1, para: 'getDiff', word: `新片大卖，股民奔走相告，股价${up('上涨{0}')}`, word1: `新片大卖，股价${up('上涨{0}')}`, class: 0, show: 1 },
  { id: 2, para: 'getDiff', word: `新片冷场，股民默默吃瓜，股价${down('下跌{0}')}`, word1: `新片冷场，股价${down('下跌{0}')}`, class: 0, show: 0 },
  { id: 3, para: 'getPName|getCount|getDiff', word: `${name('{0}')}看好你，买入{1}股，股价${up('上涨{2}')}`, word1: `${name('{0}')}买入{1}股，股价${up('上涨{2}')}`, class: 0, show: 1 },
  { id: 4, para: 'getPName|getCount|getDiff', word: `${name('{0}')}卖出{1}股去吃火锅，股价${down('下跌{2}')}`, word1: `${name('{0}')}卖出{1}股，股价${down('下跌{2}')}`, class: 0, show: 0 },
  { id: 5, para: 'getDiff', word: `公司大楼又高了一层，股价${up('上涨{0}')}`, word1: `公司扩建，股价${up('上涨{0}')}`, class: 0, show: 1 },
  { id: 6, para: 'getBlockName|getDiff', word: `公司挺进{0}，股价${up('上涨{1}')}`, word1: `公司挺进{0}，股价${up('上涨{1}')}`, class: 0, show: 1 },
  { id: 7, para: 'getDiff', word: `颁奖礼捧回奖杯，股价${up('上涨{0}')}`, word1: `影片获奖，股价${up('上涨{0}')}`, class: 0, show: 1 },
  { id: 8, para: 'getDiff', word: `好久没有新片了，股价${down('下跌{0}')}`, word1: `久无新片，股价${down('下跌{0}')}`, class: 0, show: 0 },
  { id: 9, para: 'getDiff|getPrice', word: `你做多了自己的股票，股价${up('上涨{0}')}，来到{1}`, word1: `公司做多自家股票，股价${up('上涨{0}')}`, class: 1, show: 1 },
  { id: 10, para: 'getPName|getDiff', word: `${name('{0}')}做多了你的股票，股价${up('上涨{1}')}，记得说声谢谢`, word1: `${name('{0}')}做多，股价${up('上涨{1}')}`, class: 1, show: 1 },
  { id: 11, para: 'getPName|getDiff', word: `${name('{0}')}做空了你的股票，股价${down('下跌{1}')}，这能忍？`, word1: `${name('{0}')}做空，股价${down('下跌{1}')}`, class: 1, show: 0 },
  { id: 12, para: 'getStockName|getStockStar', word: '公司晋升为{0}{1}阶，敲钟庆祝！', word1: '公司晋升为{0}{1}阶', class: 2, show: 1 },
  { id: 13, para: 'getStockName|getStockStar', word: '公司降为{0}{1}阶，拍部好片就回来了', word1: '公司降为{0}{1}阶', class: 2, show: 0 },
  { id: 14, para: 'getCount|getPrice', word: '你以{1}的价格买入{0}股', word1: '买入{0}股', class: 2, show: 1 },
  { id: 15, para: 'getCount|getPrice', word: '你以{1}的价格卖出{0}股', word1: '卖出{0}股', class: 2, show: 0 },
  { id: 16, para: 'getPName', word: `${name('{0}')}成为你的股东，请他看首映吧`, word1: `${name('{0}')}成为股东`, class: 2, show: 1 },
  { id: 17, para: 'getPName', word: `${name('{0}')}不再是你的股东，江湖再见`, word1: `${name('{0}')}离开了股东名单`, class: 2, show: 0 },
  { id: 18, para: 'fName|getDiff', word: `你做多了${name('{0}')}的股票，股价${up('上涨{1}')}`, word1: `有人做多${name('{0}')}，股价${up('上涨{1}')}`, class: 1, show: 1 },
  { id: 19, para: 'fName|getDiff', word: `你做空了${name('{0}')}的股票，股价${down('下跌{1}')}`, word1: `有人做空${name('{0}')}，股价${down('下跌{1}')}`, class: 1, show: 0 },
  { id: 20, para: 'getPrice', word: '敲钟开盘，股价从{0}起步', word1: '开盘，股价从{0}起步', class: 0, show: 1 },
];

/**
 * Seven seats with falling pay: the first gets 20 diamonds, 60 prestige and 8 dollars, the last
 * 12, 24 and 2. The gift is appended with a fixed id 8, which has to move if a seat is added.
 */
export const tb_qy_zhengjianhui: Rows<'tb_qy_zhengjianhui'> = ['会长', '首席委员', '财务委员', '市场委员', '宣传委员', '艺术委员', '星探委员'].map((job, seat) => ({
  id: seat + 1,
  job,
  award: [diamonds, [20, 18, 16, 14, 14, 12, 12][seat], prestige, [60, 40, 32, 28, 28, 24, 24][seat], dollars, 8 - seat],
})).concat([{ id: 8, job: '道贺礼', award: [diamonds, 10] }]);

