/*
 * Builds the static rows for the city campaign, its sponsors, the duel ranks, rewards and themes,
 * and the tours, all computed once when the module loads. Short hand-written lists such as the
 * cities, waves, ranks and tour blocks are expanded by map and flatMap, while price, handful and
 * teamScore scale the numbers with the city block. Row ids come from positions in these lists, so
 * inserting or reordering an entry renumbers the rows after it. Rewards are mostly flat lists in
 * which an item id is followed by its amount.
 */
import { handful, price, teamScore, upTo } from './curves';
import { exhibitItem, item, lesson } from './ids';
import type { Rows } from './rows';

const { diamonds, dollarsByBlock: dollars, marketTicket, prestige, brick, steel, glass, marble, blueprint, luckyCharm, expectationBooster, inspiration, ink, letter, promotion, coatings } = item;
const mark = (text: string) => `<span style="color:#fa7c00">${text}</span>`;

/** How much the n-th best star counts for a team; the first five are led by the director. */
export const tb_pingfen: Rows<'tb_pingfen'> = upTo(20).map((id) => ({ id, bili: Math.max(5, 105 - 5 * id), up_daoyan: id <= 5 ? 1 : 0 }));

// ==== Campaign ====================================================================================================================

/** Name, the block that opens it, its sponsor (none: a day more for every film). */
const cities: [name: string, limit: number, sponsor?: [name: string, effect: string, reward?: number[]]][] = [
  ['泡泡镇', 3, ['泡泡汽水', '每天送来一笔汽水钱', [dollars, 5]]],
  ['风车城', 5],
  ['齿轮城', 7, ['老齿轮五金', '每天送来一车建材', [steel, 5]]],
  ['糖果湾', 9, ['甜心糖果', `开拍前期待值${mark('+50')}`]],
  ['云朵港', 11],
  ['灯笼城', 13, ['红灯笼酒楼', '每天一桌好菜，洋葱留着练哭戏', [lesson(2, 3), 3]]],
  ['琥珀谷', 15, ['琥珀珠宝', `首映票房提高${mark('5%')}`]],
  ['极光市', 17],
  ['鲸鱼岛', 19, ['鲸鱼航空', '每天送来推广券', [promotion, 5]]],
  ['沙漏都', 21, ['沙漏钟表', `影片持续收益提高${mark('5%')}`]],
  ['百灵城', 23],
  ['镜湖市', 25, ['镜湖映画', '每天送来一点灵感', [inspiration, 20]]],
  ['天梯城', 27, ['天梯集团', `影片总票房提高${mark('8%')}`]],
  ['银河站', 29],
];

/**
 * The city id is its place in the list, and unlocking_sponsor repeats that id because tb_sponsor
 * numbers its rows the same way; 0 means no sponsor. The text then promises the extra day that
 * add_days grants in tb_guanqia.
 */
export const tb_city: Rows<'tb_city'> = cities.map(([name, limit, sponsor], index) => ({
  id: index + 1,
  name,
  limit,
  describe: sponsor ? `赢下总决赛，${mark(sponsor[0])}来赞助：${sponsor[1]}！` : `赢下${name}，影片可以${mark('多上映一天')}！`,
  unlocking_sponsor: sponsor ? index + 1 : 0,
}));

/**
 * Cities without a sponsor yield an empty array, which flatMap drops, but the id still counts
 * them. The ids therefore have gaps (1, 3, 4, 6 and so on) and stay equal to the city ids.
 */
export const tb_sponsor: Rows<'tb_sponsor'> = cities.flatMap(([, , sponsor], index) =>
  sponsor ? [{ id: index + 1, name: sponsor[0], photo: `zanzhu_${index + 1}`, real_photo: `zanzhu_${index + 1}`, reward_show: sponsor[2] ?? [], describe_0: sponsor[1] }] : [],
);

/** Waves of the stages from the audition to the final. */
const waves = [3, 3, 4, 4, 1];
/**
 * 15 waves per city, the divisor that turns a wave's position into progress between 0 and 1.
 */
const wavesOfCity = waves.reduce((sum, count) => sum + count, 0);

/**
 * One row per wave, 15 for each of the 14 cities. The id is added after flattening, so it runs on
 * through the whole campaign instead of restarting in each city.
 */
export const tb_guanqia: Rows<'tb_guanqia'> = cities
  .flatMap(([, limit, sponsor], city) => {
    // Lesson quality rises by one every four cities: 2 for the first four, 5 for the last two.
    const quality = Math.min(5, 2 + Math.floor(city / 4));
    return waves.flatMap((all, stage) =>
      upTo(all).map((num) => {
        // Position of this wave within the city, from 1 to 15. The first wave of the third stage
        // gives 3 + 3 + 1 = 7.
        const done = waves.slice(0, stage).reduce((sum, count) => sum + count, 0) + num;
        // Difficulty climbs by one block over a city, so the final of the first city counts as
        // block 3 + 15/15 = 4. Cities open two blocks apart, so the next one still starts harder.
        const block = limit + done / wavesOfCity;
        const last = num === all;
        // Tied to the fifth entry of waves; adding or removing a stage means changing this index
        // too.
        const final = stage === 4;
        // The modulus widens with the city: the first gives only brick and steel, the second adds
        // glass, and marble joins from the third on.
        const material = [brick, steel, glass, marble][(done + city) % Math.min(4, 2 + city)];
        const amount = 6 + 2 * stage + city;
        return {
          id_city: city + 1,
          id_guanqia: stage + 1,
          num,
          all_num: all,
          cost: final ? 5 : 1 + Math.floor(stage / 2),
          // The first waves cost little, the final asks for a team that has grown beyond what is usual.
          pingfen: price(teamScore(block) * 1.25 * (1.1 + done / wavesOfCity)),
          meijin: price(handful(block) * (4 + stage)),
          army_level: Math.round(4 * block + num),
          reward: final
            ? [diamonds, 40 + 4 * city, blueprint, 1 + Math.floor(city / 2), marble, 4 + 2 * city, lesson(city % 5, quality), 8, dollars, 20, exhibitItem(1 + ((city * 2) % 24)), 1]
            : [material, amount, dollars, 3 + stage, ...(last ? [lesson((city + stage) % 5, quality), 3 + stage] : [])],
          reward_show: last ? 1 : 0,
          add_days: final && !sponsor ? 1 : 0,
        };
      }),
    );
  })
  .map((wave, index) => ({ id: index + 1, ...wave }));

// ==== Duels =======================================================================================================================

const ranks = ['片场新秀', '小有名气', '街区红人', '城市之星', '票房猛将', '金牌班底', '王牌导演', '影坛霸主', '传奇制片', '王中之王'];

/** Each rank up to the last has three steps. */
export const tb_wpdjrank: Rows<'tb_wpdjrank'> = upTo(ranks.length * 3 - 2).map((id) => {
  // Ids 1 to 3 are the first rank, 4 to 6 the second; id 28 alone makes the tenth, which has no
  // stars.
  const rank = Math.ceil(id / 3);
  // Before price rounds it, the score for id 5 is 45 * 4 ** 1.5 = 360. rank_diff uses the same
  // curve with 180 instead of 45, so it is four times the gap to the next step. Lucky charms come
  // only on the first step of a new rank: id 4 gives two, id 1 none.
  return {
    id,
    rank_score: id === 1 ? 0 : price(45 * (id - 1) ** 1.5),
    rank_name: ranks[rank - 1],
    rank_icon1: `dw_xiao${rank}`,
    rank_icon2: `dw_da${rank}`,
    all_star: rank === ranks.length ? 0 : 3,
    rank_star: rank === ranks.length ? 0 : ((id - 1) % 3) + 1,
    rank_reward: [prestige, 30 + 10 * id, diamonds, 10 + 5 * rank, ...(id % 3 === 1 && id > 1 ? [luckyCharm, rank] : [])],
    rank_diff: price(180 * (id ** 1.5 - (id - 1) ** 1.5)),
    rank_float: 20,
    rank_base: 10,
  };
});

export const tb_wpdjpz: Rows<'tb_wpdjpz'> = [{ id: 1, pk_consume: [marketTicket, 2], f5_consume: [diamonds, 10] }];

/**
 * Inclusive ranges of final places, without gaps or overlaps. The two amount lists below are
 * matched by index, so a new range needs an entry in both or its amount becomes undefined.
 */
const duelPlaces = [[1, 1], [2, 2], [3, 3], [4, 10], [11, 20], [21, 50], [51, 100], [101, 500]];
export const tb_wpdjscore: Rows<'tb_wpdjscore'> = duelPlaces.map(([rank_first, rank_over], index) => ({
  id: index + 1,
  rank_first,
  rank_over,
  rank_reward: [prestige, [300, 240, 200, 160, 120, 90, 60, 40][index], diamonds, [200, 150, 120, 90, 60, 40, 20, 10][index], ...(index < 3 ? [luckyCharm, 3 - index] : [])],
}));

type Theme = [name: string, wanted: { country?: number; age?: number; star_type?: number; sex?: number }];
const themes: Theme[] = [
  ['东方之夜', { country: 1 }], ['环球之旅', { country: 2 }], ['樱花与雪', { country: 3 }], ['青春无敌', { age: 1 }], ['越老越香', { age: 2 }], ['演技至上', { star_type: 1 }], ['偶像风暴', { star_type: 2 }],
  ['女王驾到', { sex: 2 }], ['绅士集会', { sex: 1 }], ['少女偶像', { sex: 2, age: 1 }], ['大叔演技课', { sex: 1, star_type: 1 }], ['国风少年', { country: 1, age: 1 }], ['欧美老戏骨', { country: 2, star_type: 1 }], ['日韩男团', { country: 3, sex: 1 }],
];
/**
 * A trait the theme does not ask for becomes 0, so every row carries all four columns.
 */
export const tb_wpdjzt: Rows<'tb_wpdjzt'> = themes.map(([name, { country = 0, age = 0, star_type = 0, sex = 0 }], index) => ({
  id: index + 1, name, country, age, star_type, sex,
  star_add: [1, 20, 2, 50],
}));

// ==== Tours =======================================================================================================================

/** Venues of a tour level, from small to great; the higher tours have ten. */
const small = ['街心花园', '社区礼堂', '老槐树下', '小剧场', '青年宫', '文化中心'];
const great = ['露天剧场', '音乐厅', '体育馆', '大剧院', '会展中心', '水上舞台', '灯光广场', '艺术宫', '万人体育场', '空中花园'];
const halls = ['一号厅', '二号厅', '三号厅', '四号厅', '五号厅', '六号厅'];
/**
 * Pairs of item and amount, spread onto the end of goods_award; the tour and venue together pick
 * one, so neighbouring venues differ.
 */
const extras = [[ink, 15], [coatings, 8], [marble, 1], [inspiration, 10], [letter, 1], [expectationBooster, 1]];
/** City blocks that open the tours. */
const tourBlocks = [5, 8, 11, 14, 17, 20, 24, 28];

export const tb_xhyc: Rows<'tb_xhyc'> = tourBlocks
  .flatMap((block, index) => {
    // The first four tours use the six small venues, the later four the ten great ones; gym_page
    // switches its prefix at the same index.
    const kinds = index < 4 ? small : great;
    return kinds.flatMap((gym_name, kind) =>
      halls.map((session, hall) => {
        // Runs from 0 for the smallest venue to just below 1: 5/6 in the small list, 0.9 in the
        // great one.
        const strength = kind / kinds.length;
        const money = handful(block + 2 * strength);
        // Only the session and times_award depend on the hall, each hall adding 0.05 to the money
        // factor: the smallest venue pays 0.5 in its first hall and 0.75 in its sixth. Goods are
        // the same in all six halls, with a second lesson once strength reaches one half.
        return {
          level_type: index + 1,
          gym_type: kind + 1,
          gym_name,
          gym_page: `cg_${index < 4 ? 'x' : 'd'}${kind + 1}`,
          gym_star: Math.min(6, 1 + Math.floor(strength * 4) + Math.floor(index / 3)),
          ditu: `xunyan_${index + 1}`,
          session,
          star_limit: Math.min(5, 2 + Math.floor(strength * 2.9) + (index > 3 ? 1 : 0)),
          times_award: price(money * (0.5 + 0.7 * strength + 0.05 * hall)),
          goods_award: [lesson(kind % 5, Math.min(5, 2 + Math.floor(index / 2))), 1 + Math.floor(2 * strength), ...extras[(index + kind) % extras.length]],
          award_time: 360,
        };
      }),
    );
  })
  .map((venue, index) => ({ id: index + 1, ...venue }));

/**
 * level_limit flattens to tour and opening block: 1, 5, 2, 8 and so on. Each attack_limit ends two
 * blocks after the next tour opens, so attack_limit1 is [0, 10]. The last tour has no successor,
 * hence the slice to seven, which must follow the length of tourBlocks or the limits turn into NaN
 * or go missing.
 */
export const tb_xhycconfig: Rows<'tb_xhycconfig'> = [
  {
    id: 1,
    consume: [2, 2, 3, 3, 4, 5],
    zd_limit: 5,
    buy_zd: [1, 1, 2, 2, 3, 3, 4, 4, 5, 6, 7, 8, 9, 10, 12],
    buy_cost: [20, 20, 30, 40, 50, 60, 80, 100],
    // Slots: the first two open with city blocks, then VIP levels and blocks in the order in which players get there.
    kw_limit: [1, 5, 1, 8, 2, 4, 1, 14, 2, 8],
    level_limit: tourBlocks.flatMap((block, index) => [index + 1, block]),
    up_limit: 8,
    // How long a player may still come down to a tour.
    ...Object.fromEntries(tourBlocks.slice(0, 7).map((_, index) => [`attack_limit${index + 1}`, [0, tourBlocks[index + 1] + 2]])),
  },
];

