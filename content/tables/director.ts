import { price, upTo } from './curves';
import { item } from './ids';
import type { Rows } from './rows';

const titles = ['新锐导演', '实力导演', '金牌导演', '大师导演', '传奇导演'];
const words = ['第一声开机，喊得整条街都听见了！', '片场里，大家开始叫你老师了。', '你的名字，就是票房的保证。', '学生们排着队，只为看你喊一次停。', '从今天起，电影史要为你空出一页。'];
const ranks = ['一', '二', '三', '四', '五'];

/** All five attributes by the same amount. */
const all = (amount: number) => [0, amount, 1, amount, 2, amount, 3, amount, 4, amount];

/** Five grades a title; each opens one more skill. */
export const tb_director_grade: Rows<'tb_director_grade'> = upTo(25).map((id) => {
  const title = Math.ceil(id / 5);
  return { id, grade: title, name: titles[title - 1], cost: [item.letter, 1 + Math.floor(id / 2)], skill_id: id, array_up: all(4 + id), word: words[title - 1], describe: `${titles[title - 1]}${ranks[(id - 1) % 5]}阶` };
});

const levelsInGrade = 6;

export const tb_director_lv: Rows<'tb_director_lv'> = upTo(25 * levelsInGrade).map((id) => ({ id, grade: Math.ceil(id / levelsInGrade), exp: price(20 + 4 * id ** 1.25), array_up: all(2) }));

/** What a director can do on the set: kind, name, picture, words for a strength, uses a day. */
interface Kind {
  type: number;
  name: string;
  describe: string;
  /** Strength at each level. */
  percent: number[];
  uses: number[];
}

const mark = (text: string) => `<span style="color:#fa7c00">${text}</span>`;
const kinds: Record<string, Kind> = {
  burst: { type: 1, name: '小宇宙爆发', describe: `拍摄时触发一次${mark('超级大爆发')}`, percent: [0, 0, 0, 0, 0], uses: [1, 2, 3, 4, 5] },
  genre: { type: 2, name: '神来之笔', describe: `无论选什么类型，都是${mark('完美契合')}`, percent: [0, 0, 0, 0], uses: [1, 2, 3, 4] },
  guest: { type: 3, name: '特邀出演', describe: `再邀请${mark('一位明星')}加入拍摄`, percent: [0, 0, 0, 0], uses: [1, 2, 3, 4] },
  script: { type: 4, name: '妙手改稿', describe: `本片剧本${mark('星级+1')}`, percent: [0, 0, 0, 0], uses: [1, 2, 3, 4] },
  reward: { type: 5, name: '满载而归', describe: `影片奖励提高${mark('{0}%')}`, percent: [100, 120, 150, 200], uses: [1, 2, 2, 3] },
  charm: { type: 6, name: '导演气场', describe: `拍摄时导演属性提高${mark('{0}%')}`, percent: [20, 35, 50, 75], uses: [1, 2, 3, 4] },
};

/** Kinds of gains besides the five attributes: fame of a film, and all five at once. */
const FAME = 6;
const ALL = 8;

/** The order of learning; a kind that comes again is its next level. */
const order = ['burst', 'charm', 'genre', 'reward', 'script', 'charm', 'guest', 'burst', 'genre', 'reward', 'script', 'guest', 'burst', 'charm', 'genre', 'reward', 'script', 'guest', 'burst', 'charm', 'genre', 'reward', 'script', 'guest', 'burst'];

const books = ['镜头是怎么想的', '演员为什么会哭', '一张分镜救了我', '剪掉的才是电影', '光的脾气', '观众在等什么', '好笑是一门手艺', '沉默也有台词', '三幕与三碗面', '大场面小心脏', '导演椅上的腰', '杀青之后'];

export const tb_director_skill: Rows<'tb_director_skill'> = order.map((key, index) => {
  const id = index + 1;
  const kind = kinds[key];
  const lv = order.slice(0, id).filter((other) => other === key).length;
  const count = Math.min(4, 1 + Math.ceil(id / 4));
  // Every step of a book is a little dearer and raises another attribute; the last one of a book raises all of them.
  const steps = 3 + Math.floor(id / 8);
  const book = (place: number) => (place >= count ? [] : upTo(steps).map((step) => price((3 + place + step) * id ** 0.7)));
  const gains = (place: number) => (place >= count ? [] : upTo(steps).flatMap((step) => (step === steps ? [ALL, 1] : [(place + step) % 5, 1])));
  const read = upTo(4).flatMap((place) => gains(place - 1));
  // Whoever has learned the skill keeps what its books gave, and gets a little more fame for a film.
  const kept = [0, 1, 2, 3, 4].flatMap((attribute) => [attribute, read.reduce((sum, gain, at) => sum + (at % 2 && [attribute, ALL].includes(read[at - 1]) ? gain : 0), 0)]);
  return {
    id,
    name: `${kind.name} Lv.${lv}`,
    icon: `daoyan_${kind.type}`,
    describe: kind.describe.replace('{0}', String(kind.percent[lv - 1])),
    type: kind.type,
    time: kind.uses[lv - 1],
    manual_attr: kind.percent[lv - 1],
    lv,
    quality: Math.min(6, 2 + lv - 1 + (id > 18 ? 1 : 0)),
    book_name: upTo(4).map((place) => `《${books[(id * 4 + place) % books.length]}》`).join('|'),
    cost1: book(0), cost2: book(1), cost3: book(2), cost4: book(3),
    attr1: gains(0), attr2: gains(1), attr3: gains(2), attr4: gains(3),
    auto_attr: [...kept, FAME, 1],
  };
});

/** What a new director brings along. */
export const tb_init: Rows<'tb_init'> = [{ id: 1, director_property: all(10) }];
