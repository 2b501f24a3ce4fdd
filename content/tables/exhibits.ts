import { exhibitItem } from './ids';
import type { Rows } from './rows';

/** Name, grade, the attributes it raises (the first one most) and what it is. */
type Draft = [name: string, grade: number, attributes: number[], story: string];

/** What stands in the collection room, film history as it never was. Five to a set, plain ones first. */
const drafts: Draft[] = [
  ['第一张电影票根', 1, [0], '票价五分，座位已经看不清，那晚的月亮还记得。'],
  ['缺角的场记板', 1, [2], '打了九千多下，最后一下打在了自己手上。'],
  ['片场折叠椅', 1, [1], '导演专用，坐过的人都说腰不好。'],
  ['半截粉笔', 1, [3], '走位全靠它，地上画过一千个叉。'],
  ['道具香蕉皮', 1, [4], '滑倒过三代喜剧之王，仍在服役。'],
  ['手摇放映机', 2, [0, 3], '摇快了是喜剧，摇慢了是文艺片。'],
  ['泛黄的台词本', 2, [1, 2], '空白处写满了：再来一条。'],
  ['会冒烟的礼帽', 2, [4, 0], '魔术师临走前没说怎么关。'],
  ['小号手的铜号', 2, [3, 4], '吹响它，全剧组开饭。'],
  ['练习用木剑', 2, [2, 0], '砍断过七把椅子，没砍断过友情。'],
  ['银色胶片盒', 3, [1, 3], '里面的结局，至今没人敢看。'],
  ['女主角的红鞋', 3, [2, 3], '穿上它的人都会多转一圈。'],
  ['侦探的烟斗', 3, [1, 0], '从没点燃过，因为片场禁烟。'],
  ['弹簧小丑', 3, [4, 2], '半夜会自己笑，保安已经习惯。'],
  ['飞船控制台', 3, [0, 1], '按红色按钮会亮灯，按绿色的别问。'],
  ['水晶耳返', 4, [3, 4, 1], '能听见掌声来之前的那一秒安静。'],
  ['将军的披风', 4, [0, 2, 1], '风扇坏了它也会飘。'],
  ['万用假胡子', 4, [2, 4, 0], '贴上是国王，撕下是会计。'],
  ['金漆屏风', 4, [3, 1, 2], '后面换过一百套戏服，藏过一个秘密。'],
  ['龙形风筝', 4, [0, 4, 3], '拍完就飞走了，第二天自己回来领盒饭。'],
  ['月球沙盘', 5, [0, 1, 3], '第一部月球戏，其实是在面粉厂拍的。'],
  ['会唱歌的留声机', 5, [3, 4, 2], '只唱老歌，给新歌会闹脾气。'],
  ['黄金提词器', 5, [1, 2, 0], '忘词的时候，它会小声咳嗽。'],
  ['时光怀表', 5, [2, 3, 1], '倒拨一圈，就能再来一条。'],
  ['钻石场记板', 6, [0, 2, 1], '敲下去，全世界都安静了。'],
  ['传奇导演筒', 6, [1, 0, 2], '喊一声开机，连太阳都会找好角度。'],
  ['永不落幕的幕布', 6, [3, 4, 0], '拉上它，故事会在梦里继续演。'],
];

export const exhibits = drafts.map(([name, star, attributes, story], index) => ({ id: index + 1, name, star, attributes, story, item: exhibitItem(index + 1), icon: `cangpin_${index + 1}` }));

export const tb_collection: Rows<'tb_collection'> = exhibits.map(({ id, name, star, attributes, icon, item }) => ({
  id,
  name,
  icon,
  animation: '',
  star,
  wp_id: item,
  att_type: attributes,
  // The first attribute grows by a plain amount; the precious ones add hundredths of a percent as well.
  att_base: attributes.map((_, place) => (place < 2 ? 6 * star ** 2 - 2 * place * star : 20 * star)),
  add_type: attributes.map((_, place) => (place < 2 ? 2 : 1)),
}));

/** Showcase places: the fourth to the sixth open as the collection room grows. */
export const tb_collection_lock: Rows<'tb_collection_lock'> = [1, 1, 2, 4, 7, 10].map((level, place) => ({ id: place + 1, level }));

const columns = [0, 1, 2, 3, 4, 5];
const experience = (level: number, grade: number) => Math.round((20 + 12 * grade) * level ** 1.35 / 10) * 10;
const levels = Array.from({ length: 40 }, (_, index) => index + 1);

export const tb_collection_up: Rows<'tb_collection_up'> = levels.map((level) => ({
  id: level,
  ...Object.fromEntries(columns.map((grade) => [`exp_${grade}`, experience(level, grade)])),
  // Feeding an exhibit returns most of what was put into it, and its own worth.
  ...Object.fromEntries(columns.map((grade) => [`all_exp${grade}`, 30 * (grade + 1) ** 2 + Math.floor(0.8 * levels.slice(0, level - 1).reduce((sum, done) => sum + experience(done, grade), 0))])),
  ...Object.fromEntries(columns.map((grade) => [`att_${grade}`, [0, 2 * (grade + 1) + Math.floor(level / 4), 1, (grade + 1) + Math.floor(level / 6), 2, 4 * (grade + 1)]])),
  limit_jianzhu: Math.ceil(level / 4),
}));

const set = (id: number, name: string, need_collection: number[], ...add_att: number[]) => ({ id, name, need_collection, add_att });

export const tb_colleciton_group: Rows<'tb_colleciton_group'> = [
  set(1, '开机三件套', [1, 2, 3], 0, 20),
  set(2, '片场求生包', [3, 4], 1, 20),
  set(3, '喜剧的诞生', [5, 8], 4, 35),
  set(4, '老影院的夜晚', [1, 6, 11], 3, 50),
  set(5, '再来一条', [2, 7], 2, 40),
  set(6, '江湖路远', [10, 17], 0, 70),
  set(7, '红鞋与铜号', [9, 12], 3, 70),
  set(8, '谁是凶手', [11, 13], 1, 80),
  set(9, '笑到最后', [5, 14, 18], 4, 100),
  set(10, '飞向月球', [15, 21], 0, 130),
  set(11, '屏风后的秘密', [12, 19], 2, 120),
  set(12, '声音的魔法', [9, 16, 22], 3, 180),
  set(13, '永不忘词', [7, 23], 1, 180),
  set(14, '时间的导演', [20, 24], 2, 200),
  set(15, '传世三宝', [25, 26, 27], 0, 500, 1, 500, 2, 500, 3, 500, 4, 500),
];
