/*
 * Builds the item table from several groups of rows. Nearly all of them are made by one helper,
 * which joins the sources into one text and derives the icon from the id unless the extra columns
 * override it. The ids come from the shared id functions, while stars, scripts and exhibits are
 * mapped to rows whose pos leads back to the piece they stand for. The groups are merged at the
 * end and sorted by id, so their order here does not matter.
 */
import { SCRIPTS } from '../scripts';
import { STARS } from '../stars';
import { handful } from './curves';
import { exhibits } from './exhibits';
import { contract, item, lesson, pack, scriptItem, starCard } from './ids';
import type { Row, Rows } from './rows';

/**
 * Only the id is compulsory, so a row names just the columns that it uses.
 */
type Item = Partial<Row<'tb_item'>> & { id: number };
/** What the bag keeps with the materials, and with the other things. */
const MATERIAL = 1;
/**
 * Other types are written as bare numbers below: 0 currencies, 2 star cards, 3 contracts, 4
 * scripts, 7 packs, 8 the extra, 9 three group battle tickets, 10 exhibits.
 */
const THING = 5;

/**
 * These labels are joined with | into one column, so none of them may contain that sign itself.
 */
const film = '拍摄电影', quests = '主线任务', daily = '每日任务', shop = '钻石购买', keeper = '神秘商店', arcade = '游戏中心', publicity = '宣传部', events = '限时活动', market = '市场部', festival = '电影节';
/** Of what nobody can have so far. */
const legend = '至今无人得到';

/** A thing with the ways to get it. */
const row = (id: number, type: number, quality: number, name: string, itemdesc: string, come: string[], more: Partial<Item> = {}): Item =>
  ({ id, type, quality, name, itemdesc, come: come.join('|'), icon: `item_${id}`, ...more });

/**
 * All have type 0. shop_id and buy_price do not depend on each other: the film card has both,
 * while ink has a shop_id and no price.
 */
const currencies: Item[] = [
  row(item.diamonds, 0, 5, '钻石', '闪闪发光的硬通货，买什么都好使。', [daily, quests, events, '充值']),
  row(item.dollars, 0, 4, '美金', '拍电影、养明星，样样都要它。', [film, market, publicity, '购买美金']),
  row(item.experience, 0, 3, '知名度', '拍的电影越多，认识你的人越多。', [film]),
  row(item.filmCard, 0, 5, '拍摄券', '有了它才能开机，每张拍一部电影。', ['每20分钟恢复', '活动室领取', '升档奖励', shop], { shop_id: 1, buy_price: 50 }),
  row(item.fame, 0, 4, '名誉', '街坊们竖起的大拇指，升档时要看。', [film]),
  row(item.points, 0, 4, '街区积分', '集满就能升档，去更大的地方拍电影。', [film]),
  row(item.inspiration, 0, 4, '灵感', '读书时冒出来的小火花，用来学习导演技能。', [film, daily, '灵感批发']),
  row(item.ink, 0, 3, '墨水', '写分镜要用的墨水，能增加导演阅历。', [film, daily, '幸运转盘'], { shop_id: 4 }),
  row(item.favour, 0, 4, '好感', '给明星打Call攒下的好感。', ['明星打Call']),
  row(item.activity, 0, 3, '活跃点', '今天有多努力，它最清楚。', [daily]),
  row(item.expectation, 0, 4, '期待值', '观众有多想看你的下一部电影。', [film, '期待值道具']),
  row(item.dollarsByBlock, 0, 4, '街区美金', '街区越高，这份美金就越厚。', [film, quests, events]),
  row(item.groupShares, 0, 4, '集团股份', '集团里属于你的那一份，可以学习黑科技、换购商品。', ['集团投资', '集团任务']),
  row(item.renown, 0, 4, '集团经验', '集团升级全靠它，每天有上限。', ['集团投资']),
  row(item.superRenown, 0, 5, '集团超级经验', '多少都算数，不占每天的上限。', ['集团投资', '集团战']),
  row(item.coatings, 0, 4, '涂装', '给座驾换个心情，改装时使用。', [festival, '座驾补给站', events]),
  row(item.friendship, 0, 3, '友情点', '朋友之间的小心意，可以在友情商店使用。', ['好友赠礼']),
  row(item.intimacy, 0, 4, '亲密度', '一起拍过戏、熬过夜的证明。', ['好友协作']),
  row(item.cooperation, 0, 4, '协作积分', '和伙伴一起完成任务得到的积分。', ['好友协作']),
  row(item.prestige, 0, 5, '声望', '徽章师傅只认它，用来强化明星徽章。', ['王牌对决', '购买声望', events]),
];

/**
 * Types are mixed here, so check the second argument when copying a row. The limits also demand a
 * buy_price above 0 for item 20, the coin of the wheels.
 */
const tickets: Item[] = [
  row(item.promotion, MATERIAL, 4, '推广券', '让上映中的电影多赚一点，再多赚一点。', [film, daily, keeper], { shop_id: 12, buy_price: 2 }),
  row(item.loudspeaker, MATERIAL, 3, '大喇叭', '对着全世界喊一句话。', [daily, shop], { shop_id: 6, buy_price: 10 }),
  row(item.searchTicket, MATERIAL, 4, '搜罗券', '拜托编剧朋友，搜罗一个新剧本。', [daily, quests, keeper], { shop_id: 10, buy_price: 60 }),
  row(item.letter, MATERIAL, 5, '推荐信', '业内前辈亲笔写的，导演晋阶时要用。', [publicity, quests, '挑战目标']),
  row(item.gigInvitation, MATERIAL, 4, '通告邀请函', '派明星去接一个通告。', ['每日补充', daily, '企业生产']),
  row(item.luckyCoin, THING, 4, '幸运币', '活动室的幸运转盘只收这个。', [daily, keeper], { buy_price: 20 }),
  row(item.marketTicket, MATERIAL, 4, '市场入场券', '闯关、对决和争夺场馆都要用到。', ['每日补充', daily, shop], { shop_id: 3, buy_price: 10 }),
  row(item.wheelCoin, THING, 5, '大幸运币', '活动转盘专用，手气好坏各凭本事。', [events], { buy_price: 100 }),
  row(item.drawTicket, THING, 5, '星探券', '请星探出门，带回一位明星。', [quests, daily, events], { shop_id: 11, buy_price: 180 }),
  row(item.tenDrawTicket, THING, 6, '十连星探券', '十位星探一起出门，场面相当壮观。', [events, '充值']),
  row(item.gigRefresh, MATERIAL, 4, '通告刷新券', '换一批新通告看看。', ['集团任务', '七日目标']),
  row(item.arcadeTicket, MATERIAL, 3, '游戏门票', '游戏中心的入场券，准时补充。', ['定时补充', daily, keeper], { shop_id: 2, buy_price: 20 }),
  row(item.freeze, THING, 4, '定格镜头', '让靶子停住几秒，慢慢瞄准。', [arcade]),
  row(item.shotgun, THING, 4, '散弹炮', '一炮打一片，不用太准。', [arcade]),
  row(item.expectationBooster, THING, 5, '预告片', '放出去，观众的期待值就会上涨。', [daily, events, keeper], { use: 1, shop_id: 5, buy_price: 20 }),
  row(item.cheque, MATERIAL, 5, '支票', '集团超级投资专用。', ['幸运转盘', '大奖转盘', '全民抽奖']),
  row(item.hype, 9, 4, '炒作大师', '集团战中提高票房。', ['集团任务', '集团商店']),
  row(item.seats, 9, 4, '增援部队', '集团战中增加参战名额。', ['集团任务', '集团商店']),
  row(item.veteran, 9, 5, '久战不败', '集团战中多算一场连胜。', ['集团战', '集团商店']),
  row(item.starVoucher, THING, 6, '六星签约书', '可以签约任意一位六星明星，想想都激动。', [events, '全民抽奖'], { use: 1 }),
  row(item.luckyCharm, THING, 5, '幸运符', '特殊强化徽章时使用，成功率更高。', ['王牌对决', events, shop], { shop_id: 7, buy_price: 30 }),
];

/**
 * The drop numbers 10 to 13 go up in step with the qualities 3 to 6, and use is set on all four.
 */
const chests: Item[] = [
  row(item.chest1, MATERIAL, 3, '普通补给箱', '沉甸甸的，晃一晃有螺丝声。', ['座驾补给站'], { id_drops: [10], use: 1 }),
  row(item.chest2, MATERIAL, 4, '高级补给箱', '箱子上还贴着赛车手的签名。', ['座驾补给站'], { id_drops: [11], use: 1 }),
  row(item.chest3, MATERIAL, 5, '豪华补给箱', '打开要戴墨镜，里面会发光。', ['座驾补给站'], { id_drops: [12], use: 1 }),
  row(item.chest4, MATERIAL, 6, '传奇补给箱', '据说装着一辆车的灵魂。', [legend], { id_drops: [13], use: 1 }),
];

/** What stars learn from: five attributes, four qualities. Three of one make one of the next. */
const lessons = [
  ['塑料墨镜', '旧皮风衣', '红毯碎片', '追光灯'],
  ['便利贴', '台词本', '提词板', '签名剧本'],
  ['眼药水', '半颗洋葱', '练功镜', '表演手札'],
  ['素描本', '黑胶唱片', '老胶片', '大师手稿'],
  ['香蕉皮', '搞怪眼镜', '爆笑段子集', '黄金话筒'],
].flatMap((names, attribute) =>
  names.map((name, step) => {
    // Steps 0 to 3 give the qualities 2 to 5. A fifth name would get 6, the highest quality that
    // the limits of this table allow.
    const quality = step + 2;
    // The place in this list must match the place of the names above, because the same index also
    // goes into the id. A sixth list of names without a word here would print "undefined".
    const about = ['气场', '台词', '演技', '艺术', '娱乐'][attribute];
    // The price triples with each step: 2, 6, 18 and 54 times handful(1). As three of one make one
    // of the next, composing neither gains nor loses sale value. Quality 5 composes into nothing.
    return row(lesson(attribute, quality), MATERIAL, quality, name, `提升${about}的进修材料，认真的明星都想要。`, quality < 4 ? [film, market, publicity] : [film, market, '材料合成'], {
      sell: 1,
      sell_price: handful(1) * 2 * 3 ** step,
      compose: quality < 5 ? [lesson(attribute, quality + 1), 3] : [],
    });
  }),
);

/**
 * Each new part also adds an address such as ui/icon/item_{id}.png to pictureNames, so it needs a
 * recipe for its picture.
 */
const parts: Item[] = [
  row(item.brick, MATERIAL, 2, '红砖', '盖楼从一块砖开始。', [film, '企业生产', market]),
  row(item.steel, MATERIAL, 3, '钢梁', '大楼挺不挺，全看它。', [film, '企业生产', market]),
  row(item.glass, MATERIAL, 3, '玻璃幕墙', '擦得干净，能当镜子用。', [market, '企业生产', film]),
  row(item.marble, MATERIAL, 4, '大理石', '铺在大厅里，脚步声都变贵了。', [market, '企业生产', events]),
  row(item.blueprint, MATERIAL, 5, '设计图纸', '大师画的，咖啡渍也是大师的。', [market, '规模奖励', '企业生产']),
  row(item.carPart, MATERIAL, 4, '精密零件', '座驾进阶的基础，少一颗都跑不动。', [festival, '座驾补给站', shop], { shop_id: 8, buy_price: 5 }),
  row(item.carEngine, MATERIAL, 5, '轰鸣引擎', '一脚油门，整条街都知道谁来了。', [festival, '座驾补给站', shop], { shop_id: 9, buy_price: 25 }),
  row(item.carWheel, MATERIAL, 5, '炫光轮毂', '转起来像一轮小月亮。', ['座驾补给站']),
  row(item.carLeather, MATERIAL, 6, '手工真皮', '老师傅缝了三个月，坐上去就不想下车。', ['座驾补给站', events]),
  row(item.popcorn, MATERIAL, 2, '爆米花', '主题活动材料，忍住别吃。', [events, film]),
  row(item.filmStub, MATERIAL, 3, '纪念票根', '主题活动材料，每一张都是回忆。', [events, film]),
  row(item.balloon, MATERIAL, 3, '庆典气球', '主题活动材料，抓紧别松手。', [events, film]),
  row(item.cake, MATERIAL, 4, '杀青蛋糕', '主题活动材料，最后一口要留给导演。', [events]),
];

/** The extra is nobody's card, but has a picture in line-ups. */
const extra = row(starCard(1), 8, 3, STARS[0].name, STARS[0].line, ['永远在你身边']);

/**
 * Star 1 is left out because the extra already has the id starCard(1). The limits agree: contract
 * 305 stands for star 305 - 303 = 2, the first one here.
 */
const signable = STARS.filter((star) => star.id > 1);

/**
 * The limits tie type 2 to the ids 105 to 304 in both directions. Star 41 comes from the voucher
 * instead of the star search.
 */
const cards = signable.map((star) => row(starCard(star.id), 2, star.grade, star.name, star.line, [star.id === 41 ? '六星签约书' : '星探中心'], { pos: star.id }));
const contracts = signable.map((star) =>
  row(contract(star.id), 3, star.grade, `${star.name}合同`, `集齐合同就能签下${star.name}，也能用来培养好感。`, star.id === 41 ? [legend] : ['星探中心', '合同互赠'], { pos: star.id }),
);
/**
 * All scripts share one icon and differ in icon_real. The icon rule exempts type 4, and
 * pictureNames skips these rows because it takes script pictures from tb_juben.
 */
const scripts = SCRIPTS.map((script) =>
  row(scriptItem(script.id), 4, script.grade, script.title, script.story, ['搜罗剧本'], { pos: script.id, icon: 'item_script', icon_real: `juben_${script.id}` }),
);
/**
 * Type 10 is exempt from the icon rule too, so the exhibit's own icon may replace the derived one.
 */
const collection = exhibits.map((piece) => row(piece.item, 10, piece.star, piece.name, piece.story, [film, '搜罗剧本'], { icon: piece.icon, pos: piece.id }));

/** Packs that are bought or won and opened in the bag: name, quality, what is in them. */
export const packs: [name: string, quality: number, content: number[]][] = [
  ['新人礼包', 4, [item.diamonds, 100, item.drawTicket, 2, item.dollarsByBlock, 30]],
  ['进修礼包', 4, [lesson(0, 3), 10, lesson(1, 3), 10, lesson(2, 3), 10]],
  ['艺能礼包', 4, [lesson(3, 3), 10, lesson(4, 3), 10, item.dollarsByBlock, 40]],
  ['大师礼包', 5, [lesson(0, 4), 6, lesson(1, 4), 6, lesson(2, 4), 6]],
  ['星探礼包', 5, [item.drawTicket, 5, item.expectationBooster, 5]],
  ['编剧礼包', 5, [item.searchTicket, 8, item.ink, 300]],
  ['导演礼包', 5, [item.inspiration, 500, item.letter, 5]],
  ['车迷礼包', 5, [item.carPart, 40, item.carEngine, 10, item.coatings, 100]],
  ['建筑礼包', 4, [item.brick, 60, item.steel, 30, item.marble, 10]],
  ['票房礼包', 5, [item.filmCard, 1, item.promotion, 60, item.expectationBooster, 5]],
  ['徽章礼包', 5, [item.prestige, 600, item.luckyCharm, 6]],
  ['传奇礼包', 6, [item.tenDrawTicket, 1, item.carLeather, 5, item.starVoucher, 1]],
];

/**
 * A pack's id comes from its place in the list, so inserting one in the middle shifts the ids
 * after it. Its content is not written into the row: id_drops holds the pack's own id. The
 * legendary pack is recognised by its name, so renaming it would change its source to events.
 */
export const tb_item: Rows<'tb_item'> = [
  ...currencies,
  ...tickets,
  ...chests,
  ...lessons,
  ...parts,
  extra,
  ...cards,
  ...contracts,
  ...scripts,
  ...collection,
  ...packs.map(([name, quality], index) => row(pack(index + 1), 7, quality, name, '打开看看，惊喜都在里面。', [name === '传奇礼包' ? legend : events], { use: 1, id_drops: [pack(index + 1)] })),
].sort((a, b) => a.id - b.id);
