/*
 * Builds the cast from compact rows: `star` takes an id, a name, a `Look`, a `Craft`, a line and
 * nicknames, and returns one flat `Star`. `STARS` holds the rows with ids 1 to 72 in order, so a
 * star stands at index id - 1; star 41 is at `STARS[40]`. `FIRST_STARS` cuts by position and not
 * by id, so newcomers belong at the end: a row put in earlier would push star 72 out of it. The
 * cut is a new array, but its entries are the same objects as in `STARS`, so a change to a star
 * shows in both.
 */
import type { Person } from './people';

/** A film star of the game, as the casting office knows them. The numbers that follow from this are made in the tables. */
export interface Star extends Person {
  /** 1 Chinese, 2 western, 3 Japanese or Korean: the flag on the card. */
  country: 1 | 2 | 3;
  /** 3 to 6 star marks. */
  grade: 3 | 4 | 5 | 6;
  /** Trained actor or idol. */
  acting: 'skill' | 'idol';
  /** What the star is best at and second best at. */
  talents: [Talent, Talent];
  /** One line about the person, shown on the star's page. */
  line: string;
  /** Stage names offered when the player renames the star. */
  nicknames: string[];
}

/** The five attributes, in the order of their numbers. */
export const TALENTS = ['scene', 'plot', 'play', 'art', 'laugh'] as const;
/**
 * The union 'scene' | 'plot' | 'play' | 'art' | 'laugh', read off the array so that names and
 * order are written once. It depends on `as const`: without that the array would be a `string[]`,
 * `Talent` would widen to `string`, and a misspelt talent in a row would compile. The union
 * carries no order. Moving a name within `TALENTS` therefore raises no type error, though it
 * changes the index: 'scene' is at 0 and 'laugh' at 4. A new name added at the end leaves the
 * existing indexes alone.
 */
export type Talent = (typeof TALENTS)[number];

/**
 * How a star appears, in the order in which `star` unpacks it. The first four types are taken from
 * `Person`, so a value added or removed there holds here at once, and a row with a value that is
 * gone stops compiling. `wears` has to stay last because it is optional: most rows end after the
 * outfit, and it is then undefined. Star 8 fills it: 'man', 'old', 'europe', 'director',
 * 'laureate' gives the outfit 'director' and wears 'laureate'. As a plain string it accepts any
 * spelling, while a misspelt outfit depends on the type in `Person`.
 */
type Look = [sex: Person['sex'], age: Person['age'], origin: Person['origin'], outfit: Person['outfit'], wears?: string];
/**
 * What a star can do. For star 6 the row 1, 6, 'skill', 'scene', 'play' becomes country 1, grade
 * 6, acting 'skill' and talents 'scene', then 'play'. Country and grade are both numbers, but
 * swapping two different ones does not compile, since 4 to 6 are no countries and 1 and 2 are no
 * grades. The two talents have the same type, so the compiler accepts them in either order, and
 * even the same one twice; the rows name two different ones, the best first. Both are required,
 * because `star` gathers them into a pair.
 */
type Craft = [country: Star['country'], grade: Star['grade'], acting: Star['acting'], first: Talent, second: Talent];

/**
 * Two rests do the gathering: `...talents` takes what follows the acting style in the `Craft`,
 * which its type fixes at two, and `...nicknames` takes every argument after the line, so a star
 * may have any number of them, and an empty list if none is given. The id is written by hand and
 * is not checked against other rows. It also chooses the voice: `voiceOf` in sounds.ts takes it
 * modulo the 3 calls, so star 10, a grown man, gets `voice_man_grown_1`. A new id, sex or age can
 * thus change how a star sounds.
 */
const star = (id: number, name: string, [sex, age, origin, outfit, wears]: Look, [country, grade, acting, ...talents]: Craft, line: string, ...nicknames: string[]): Star =>
  ({ id, name, sex, age, origin, outfit, wears, country, grade, acting, talents, line, nicknames });

/** Everybody who can stand before a camera. 1 is the extra who fills any role, 41 stays a mystery until signed. */
export const STARS: Star[] = [
  star(1, '路人甲', ['man', 'grown', 'eastAsia', 'casual'], [1, 3, 'skill', 'play', 'laugh'], '哪里缺人哪里有他，背影已出演三千部电影。', '路人乙', '背影担当'),
  star(2, '米粒', ['woman', 'young', 'eastAsia', 'casual'], [1, 3, 'idol', 'laugh', 'play'], '每场戏只有三句台词，却能让导演记住她三年。', '饭粒儿', '米小粒'),
  star(3, '钟不二', ['man', 'grown', 'eastAsia', 'boss'], [1, 4, 'skill', 'play', 'plot'], '戏里签过上百亿的合同，戏外买葱要讲价。', '不二总裁', '钟老二'),
  star(4, '麦芽糖', ['woman', 'young', 'eastAsia', 'singer'], [1, 3, 'idol', 'art', 'laugh'], '唱歌偶尔跑调，笑起来从不跑偏。', '小麦', '糖糖'),
  star(5, '艾芙琳', ['woman', 'young', 'europe', 'star'], [2, 5, 'idol', 'scene', 'art'], '红毯走得比马路还直，粉丝说她自带追光。', '芙琳公主', '红毯收割机'),
  star(6, '凌不倦', ['man', 'grown', 'eastAsia', 'swordsman'], [1, 6, 'skill', 'scene', 'play'], '吊着威亚看书，落地时刚好读完一章。', '不倦大侠', '凌一剑'),
  star(7, '牛大力', ['man', 'grown', 'eastAsia', 'chef'], [1, 3, 'skill', 'laugh', 'plot'], '演厨师从不麻烦道具组，自带菜刀和十三香。', '大力哥', '掌勺牛'),
  star(8, '奥古斯特·雷', ['man', 'old', 'europe', 'director', 'laureate'], [2, 6, 'skill', 'play', 'art'], '拿过的奖杯够凑一桌麻将，还多出一个当底座。', '雷老爷子', '教科书'),
  star(9, '方小圆', ['woman', 'young', 'eastAsia', 'doctor'], [1, 4, 'idol', 'plot', 'laugh'], '体温计到了她手里都会脸红。', '圆圆医生', '小圆'),
  star(10, '萨米尔·金', ['man', 'grown', 'southAsia', 'dancer'], [2, 5, 'idol', 'laugh', 'scene'], '一言不合就跳舞，一跳舞就加场。', '舞王萨米', '旋风金'),
  star(11, '豆丁', ['man', 'young', 'eastAsia', 'casual'], [1, 3, 'idol', 'laugh', 'scene'], '身高一米六，气场两米八。', '小豆丁', '豆哥'),
  star(12, '薇拉·霜', ['woman', 'young', 'europe', 'hero'], [2, 4, 'idol', 'art', 'scene'], '说话零下十度，手心三十七度。', '霜霜', '小魔女'),
  star(13, '金算盘', ['man', 'old', 'eastAsia', 'boss'], [1, 5, 'skill', 'plot', 'play'], '片酬精确到小数点后两位，演技精确到眉毛。', '金掌柜', '铁公鸡'),
  star(14, '鹿野铃', ['woman', 'young', 'eastAsia', 'casual'], [3, 3, 'idol', 'play', 'art'], '走到哪儿都有铃铛响，收音师又爱又恨。', '小鹿', '叮当'),
  star(15, '韩多秀', ['woman', 'young', 'eastAsia', 'dancer'], [3, 4, 'idol', 'laugh', 'art'], '排练室的地板是她磨亮的。', '多秀', '秀秀'),
  star(16, '老白干', ['man', 'old', 'eastAsia', 'casual'], [1, 3, 'skill', 'play', 'plot'], '龙套跑了四十年，跑坏六十双鞋，没跑丢一句词。', '白叔', '龙套之王'),
  star(17, '芬恩·卷', ['man', 'young', 'europe', 'detective'], [2, 4, 'skill', 'plot', 'laugh'], '能从一碗泡面推理出凶手，推不出钥匙放哪儿了。', '卷毛', '小卷探长'),
  star(18, '露西亚·辣', ['woman', 'young', 'latin', 'dancer'], [2, 3, 'idol', 'scene', 'laugh'], '盒饭没有辣椒，她就自己变成辣椒。', '小辣椒', '露露'),
  star(19, '江晚灯', ['woman', 'grown', 'eastAsia', 'star'], [1, 4, 'skill', 'art', 'plot'], '她一转身，灯光师就舍不得关灯。', '晚灯姐', '江姐姐'),
  star(20, '科菲·雷鸣', ['man', 'grown', 'africa', 'singer'], [2, 5, 'skill', 'art', 'play'], '嗓音低得能把全场手机震成静音。', '低音炮', '科菲哥'),
  star(21, '朴太饱', ['man', 'young', 'eastAsia', 'chef'], [3, 3, 'idol', 'laugh', 'play'], '吃播出道，哭戏全靠想起没吃完的年糕。', '太饱', '年糕君'),
  star(22, '葱田三郎', ['man', 'grown', 'eastAsia', 'swordsman'], [3, 4, 'skill', 'scene', 'play'], '拔刀只要零点三秒，收刀要找半天刀鞘。', '三郎', '葱花剑客'),
  star(23, '许小愿', ['woman', 'young', 'eastAsia', 'casual'], [1, 3, 'idol', 'plot', 'art'], '名字叫许愿，愿望是能有台词。', '愿愿', '小心愿'),
  star(24, '鲍勃·慢', ['man', 'old', 'africa', 'doctor'], [2, 3, 'skill', 'plot', 'play'], '说台词总慢半拍，观众偏偏就爱等这半拍。', '慢先生', '鲍勃叔'),
  star(25, '白小杨', ['man', 'young', 'eastAsia', 'casual'], [1, 4, 'skill', 'play', 'scene'], '站着像棵树，演起来像团火。', '小白杨', '杨树苗'),
  star(26, '陶罐罐', ['woman', 'old', 'eastAsia', 'casual'], [1, 3, 'skill', 'play', 'art'], '演遍了全国观众的奶奶，压岁钱都发不过来。', '罐罐奶奶', '陶婆婆'),
  star(27, '沈听风', ['man', 'young', 'eastAsia', 'singer'], [1, 4, 'idol', 'art', 'play'], '抱着吉他来试镜，把评委唱成了歌迷。', '听风', '风少'),
  star(28, '法蒂玛·月', ['woman', 'grown', 'arabia', 'star'], [2, 4, 'skill', 'art', 'plot'], '一个眼神，够编剧写三页纸。', '月夫人', '小月亮'),
  star(29, '伊万·大锤', ['man', 'grown', 'europe', 'hero'], [2, 3, 'skill', 'scene', 'laugh'], '替身演员见了他都想下班。', '大锤', '伊万熊'),
  star(30, '秦折柳', ['woman', 'grown', 'eastAsia', 'swordsman'], [1, 5, 'skill', 'scene', 'plot'], '人在江湖飘，发型从不乱。', '折柳女侠', '秦掌门'),
  star(31, '星野团子', ['woman', 'young', 'eastAsia', 'chef'], [3, 3, 'idol', 'laugh', 'art'], '围裙口袋里永远有一颗给你的糖。', '团子', '糯米团'),
  star(32, '姜时雨', ['man', 'young', 'eastAsia', 'star'], [3, 5, 'idol', 'art', 'laugh'], '他撑伞的样子，让天气预报都改了口。', '时雨', '雨季男孩'),
  star(33, '胡安·卡路里', ['man', 'grown', 'latin', 'chef'], [2, 4, 'skill', 'laugh', 'plot'], '为角色增重二十斤，为下一个角色又增了二十斤。', '卡路里', '胡安师傅'),
  star(34, '钱不够', ['man', 'young', 'eastAsia', 'boss'], [1, 3, 'idol', 'laugh', 'plot'], '专演富二代，回家挤地铁。', '不够少爷', '小钱'),
  star(35, '尹初夏', ['woman', 'young', 'eastAsia', 'casual'], [3, 4, 'idol', 'play', 'art'], '她一回头，全影院都想起了校门口的那棵树。', '初夏', '小夏天'),
  star(36, '赛博·李', ['man', 'young', 'eastAsia', 'astronaut'], [2, 3, 'idol', 'scene', 'plot'], '自称来自二〇七七年，身份证说是隔壁县。', '李博士', '信号满格'),
  star(37, '叶无声', ['man', 'grown', 'eastAsia', 'swordsman'], [1, 4, 'skill', 'play', 'scene'], '整部戏零台词，观众哭掉两盒纸巾。', '无声', '叶子'),
  star(38, '贝拉·八卦', ['woman', 'grown', 'europe', 'detective'], [2, 3, 'skill', 'plot', 'laugh'], '剧组的秘密她都知道，所以剧组很团结。', '贝姐', '八卦侦探'),
  star(39, '阿强', ['man', 'young', 'eastAsia', 'singer'], [1, 3, 'idol', 'art', 'scene'], '地下通道驻唱三年，回声是他第一个粉丝。', '强子', '通道歌神'),
  star(40, '诺拉·极光', ['woman', 'grown', 'europe', 'astronaut'], [2, 5, 'skill', 'scene', 'art'], '为演宇航员考了飞行执照，为演妈妈学会了做饭。', '极光', '诺拉船长'),
  star(41, '无名氏', ['woman', 'young', 'eastAsia', 'hero'], [1, 6, 'skill', 'play', 'scene'], '没人见过她卸妆后的样子，包括她自己。', '面具小姐', '谜'),
  star(42, '苏半糖', ['woman', 'young', 'eastAsia', 'star'], [1, 4, 'idol', 'play', 'laugh'], '奶茶三分甜，演技七分甜，加起来刚刚好。', '半糖', '苏苏'),
  star(43, '马六甲', ['man', 'grown', 'eastAsia', 'casual'], [1, 3, 'skill', 'plot', 'laugh'], '路人甲的六弟，全家演技一脉相承。', '老六', '六甲'),
  star(44, '纪白昼', ['man', 'young', 'eastAsia', 'star'], [1, 6, 'idol', 'art', 'scene'], '出道即巅峰，然后又往上爬了一点。', '白昼', '小太阳'),
  star(45, '索菲·十三', ['woman', 'grown', 'europe', 'hero'], [2, 6, 'skill', 'scene', 'plot'], '第十三次试镜才通过，从此十三是幸运数字。', '十三姐', '索菲女王'),
  star(46, '渡边不急', ['man', 'old', 'eastAsia', 'director', 'kimono'], [3, 4, 'skill', 'art', 'plot'], '一个镜头等三天云，云没来，他说这样更好。', '不急先生', '慢镜头'),
  star(47, '伊莎·火鸟', ['woman', 'grown', 'latin', 'dancer'], [2, 5, 'idol', 'scene', 'laugh'], '裙摆转起来，鼓风机可以下班。', '火鸟', '伊莎'),
  star(48, '唐小甜', ['woman', 'young', 'eastAsia', 'star'], [1, 4, 'idol', 'laugh', 'play'], '粉丝见面会的纸巾赞助商最喜欢她。', '甜甜', '唐果'),
  star(49, '上官一叶', ['woman', 'young', 'eastAsia', 'swordsman'], [1, 6, 'skill', 'scene', 'art'], '一片叶子能飞过三个机位，还不穿帮。', '一叶', '上官女侠'),
  star(50, '里昂·白', ['man', 'grown', 'latin', 'doctor'], [2, 4, 'skill', 'plot', 'play'], '演了十年医生，亲戚看病都先问他。', '白大褂', '里昂医生'),
  star(51, '马库斯·银', ['man', 'grown', 'africa', 'boss'], [2, 6, 'skill', 'play', 'plot'], '他一坐下，椅子就成了王座。', '银先生', '马库斯大佬'),
  star(52, '雨宫一刻', ['woman', 'young', 'eastAsia', 'detective'], [3, 5, 'skill', 'plot', 'art'], '约会迟到一刻钟，破案从不迟到。', '一刻', '雨宫探员'),
  star(53, '阿努·莲', ['woman', 'young', 'southAsia', 'dancer'], [2, 6, 'idol', 'laugh', 'art'], '手指会讲故事，脚踝会写诗。', '莲莲', '阿努'),
  star(54, '云想想', ['woman', 'young', 'eastAsia', 'dancer'], [1, 5, 'idol', 'art', 'scene'], '跳完一支舞，天上的云都换了队形。', '想想', '小云朵'),
  star(55, '韩如律', ['man', 'young', 'eastAsia', 'singer'], [3, 6, 'idol', 'art', 'laugh'], '他清一清嗓子，热搜就多一条。', '如律', '律少'),
  star(56, '冯一刀', ['man', 'grown', 'eastAsia', 'chef'], [1, 4, 'skill', 'scene', 'laugh'], '动作戏和切土豆丝，都是一刀过。', '一刀', '冯师傅'),
  star(57, '哈桑·沙漏', ['man', 'old', 'arabia', 'director', 'storyteller'], [2, 5, 'skill', 'plot', 'art'], '故事讲到一半喝茶，全剧组陪着他喝。', '沙漏老爹', '哈桑'),
  star(58, '伊莲娜·钻', ['woman', 'old', 'europe', 'star'], [2, 6, 'skill', 'play', 'art'], '六十岁拍吻戏，对手紧张得忘了词。', '钻石夫人', '伊莲娜'),
  star(59, '欧阳翻翻', ['woman', 'young', 'eastAsia', 'hero'], [1, 4, 'idol', 'scene', 'laugh'], '一天翻三百个跟头，体检报告比人还精神。', '翻翻', '跟头王'),
  star(60, '崔无妨', ['man', 'grown', 'eastAsia', 'boss'], [3, 5, 'skill', 'play', 'laugh'], '口头禅是没关系，所以反派他演得最吓人。', '无妨', '崔会长'),
  star(61, '祝长风', ['man', 'old', 'eastAsia', 'swordsman'], [1, 6, 'skill', 'scene', 'play'], '胡子是真的，功夫是真的，年龄是保密的。', '长风老前辈', '祝老'),
  star(62, '杰克·胆小', ['man', 'young', 'africa', 'hero'], [2, 4, 'idol', 'laugh', 'scene'], '恐怖片片场叫得最响的那个，后期都不用配音。', '胆小杰克', '尖叫哥'),
  star(63, '林遇鹿', ['woman', 'young', 'eastAsia', 'singer'], [1, 6, 'idol', 'art', 'play'], '她唱到副歌，连场务都忘了收线。', '遇鹿', '林间小鹿'),
  star(64, '尼古拉·零下', ['man', 'grown', 'europe', 'astronaut'], [2, 6, 'skill', 'scene', 'plot'], '在零下四十度拍过沙滩戏，没人看出破绽。', '零下先生', '尼古拉'),
  star(65, '千代田暮', ['woman', 'grown', 'eastAsia', 'star'], [3, 6, 'skill', 'play', 'plot'], '一滴泪能停在睫毛上，等摄影师换完镜头。', '暮小姐', '千代'),
  star(66, '卡洛·狂想', ['man', 'young', 'latin', 'singer'], [2, 6, 'idol', 'laugh', 'art'], '即兴发挥比剧本好看，编剧已经学会不生气。', '狂想曲', '卡洛'),
  star(67, '闻人笑', ['man', 'young', 'eastAsia', 'detective'], [1, 6, 'skill', 'plot', 'play'], '他一笑，嫌疑人就想自首。', '笑探长', '闻人公子'),
  star(68, '郝好看', ['woman', 'young', 'eastAsia', 'star'], [1, 4, 'idol', 'art', 'play'], '真名，身份证可查，本人更好看。', '好看', '小郝'),
  star(69, '阿丽雅·风', ['woman', 'young', 'arabia', 'singer'], [2, 5, 'idol', 'art', 'plot'], '沙漠里录过专辑，风声免费伴奏。', '风之歌', '阿丽雅'),
  star(70, '华三针', ['woman', 'old', 'eastAsia', 'doctor'], [1, 6, 'skill', 'plot', 'art'], '三针下去，导演的剧本都通顺了。', '华神医', '三针婆婆'),
  star(71, '宇野航', ['man', 'young', 'eastAsia', 'astronaut'], [3, 5, 'idol', 'scene', 'plot'], '梦想是去月球拍一部爱情片，女主角还没答应。', '小航', '月球男孩'),
  star(72, '奥马尔·巨', ['man', 'grown', 'africa', 'hero'], [2, 6, 'skill', 'scene', 'laugh'], '两米一的个子，养了一只两斤的猫。', '巨人', '奥马尔'),
];

/** Saved games know what the tables make of these: companions, casts, the stars of made-up players. Whoever comes later leaves that as it is. */
export const FIRST_STARS = STARS.slice(0, 72);
