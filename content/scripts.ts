/** Genres by their number, from 1. */
export const GENRES = ['叙事', '动作', '悬疑', '爱情', '喜剧', '恐怖', '动画', '歌舞'] as const;

/** What a part asks for: its words as players read them, its number in the tables, its sex (0 anybody, 1 man, 2 woman). */
const PARTS = {
  主: { type: 0, sex: 0 }, 男主: { type: 1, sex: 1 }, 女主: { type: 2, sex: 2 },
  配: { type: 3, sex: 0 }, 男配: { type: 4, sex: 1 }, 女配: { type: 5, sex: 2 }, 反: { type: 6, sex: 0 },
} as const;

/** One part of a film. */
export interface Role {
  /** Number of the kind of part, 0 to 6. */
  type: number;
  /** 0 anybody, 1 man, 2 woman. */
  sex: 0 | 1 | 2;
  /**
   * Who the part is, as written after the colon in the draft: `主:司机老陈` gives 司机老陈. It is never
   * empty, since `role` throws without it. It cannot contain a space, because spaces separate the
   * parts of a script, nor an ordinary colon, because only the piece between the first and second
   * colon is kept: `配:甲:乙` would end up as 甲 with no error. It is text for people and not a key;
   * `type` and `sex` are derived from the word before the colon and never from this name.
   */
  name: string;
}

/** A film script as a writer would hand it in; its numbers are made in the tables. */
export interface Script {
  /**
   * Counts from 1 without gaps, so the script with number n is at index n - 1 of `SCRIPTS`. It is
   * not written in the drafts but worked out from the position, and the poster's name is made from
   * it as well. Swapping two drafts therefore also swaps their posters, and removing one shifts
   * the number and picture of every script after it. The number says nothing about quality: the
   * series 唱给月亮 runs through grades 2, 4, 6 and 3. With 32 series of four the list now ends at
   * 128, so a series added at the end starts at 129.
   */
  id: number;
  /** The title. */
  title: string;
  /** Further titles a player may choose. */
  otherTitles: string[];
  /** All of them as they stand on a poster. */
  lettering: string[];
  /** Number of the genre, from 1. */
  genre: number;
  /** The series it belongs to. */
  series: string;
  /** 1 to 6 star marks. */
  grade: number;
  /** What the poster shows, the main thing first: names of fluent-emoji pictures. */
  motifs: string[];
  /** Two or three colours of the poster, the ground first. */
  colours: string[];
  /** What the film is about. */
  story: string;
  /**
   * In the order of the draft, with a lead first in every script of the list. The number of parts
   * follows the grade throughout: two for grades 1 and 2, three for grade 3, four for grades 4 and
   * 5, five for grade 6. Nothing here enforces that, so a new draft has to keep to it by hand. A
   * part open to anybody has sex 0 and a type of its own, so 主 is type 0 and not a mixture of 男主
   * and 女主, and one script may hold both kinds, as 最后一位说书人 does.
   */
  roles: Role[];
  /** Name of the poster: ui/icon/{icon}.jpg. */
  icon: string;
}

/** Grade, titles with a / where a poster breaks them, motifs, colours, story, parts. */
type Draft = [grade: number, titles: string, motifs: string, colours: string, story: string, roles: string];

/** Four scripts a series. */
const SERIES: { genre: number; name: string; scripts: [Draft, Draft, Draft, Draft] }[] = [
  { genre: 1, name: '末班车', scripts: [
    [1, '末班车/只等一分钟|司机说/再等等|一分钟的/人情', 'bus night-with-stars', '#22306b #ffc857', '末班车司机每晚都多等一分钟，直到有人问他在等谁。', '主:司机老陈 配:赶车的人'],
    [2, '把春天/寄给外婆|外婆的快递|一封没贴/邮票的信', 'love-letter cherry-blossom old-woman', '#f7b7c8 #7bbf6a', '城里的花开了，孙女决定把整棵树寄回老家。', '主:孙女小满 女配:外婆'],
    [3, '澡堂/明天关门|最后一池/热水|老街的蒸汽', 'hot-springs house droplet', '#3f7f8c #ffd9a0', '开了五十年的澡堂要拆了，老客人们约好最后泡一次。', '男主:搓澡师傅 配:老客人 反:拆迁经理'],
    [4, '父亲的/第二张船票|两张船票|海那边的/父亲', 'ship ticket sunset', '#1e4b73 #ff9f5a', '整理遗物时，他发现父亲当年买过两张船票，只用了一张。', '男主:儿子 男配:年轻的父亲 女配:码头姑娘 配:船长'],
  ] },
  { genre: 1, name: '小城大事', scripts: [
    [1, '全村只有/一台电视|村口的天线|信号不好/请拍两下', 'television house-with-garden star', '#3a5a40 #ffd166', '决赛之夜，全村围着一台总是雪花的电视。', '主:修电视的人 配:举天线的人'],
    [2, '面馆/开在考场旁|状元面|多加一个蛋', 'steaming-bowl pencil egg', '#c8553d #fff1c9', '老板娘给每个考生多加一个蛋，也给落榜的人留着灯。', '女主:老板娘 配:复读生'],
    [3, '县城第一/红绿灯|绿灯请慢行|红灯停一停', 'construction bicycle dog', '#2b2d42 #e85d4a', '小城装了第一个红绿灯，全城都停下来看它变色。', '男主:交警小吴 女主:骑车的老师 配:不看灯的狗主人'],
    [5, '修桥的人/不过桥|桥的两头|对岸的灯', 'bridge-at-night hammer-and-wrench crescent-moon', '#14213d #fca311', '他修了一辈子桥，却从没走到对岸去见那个人。', '男主:老石匠 女主:对岸的人 男配:徒弟 反:包工头'],
  ] },
  { genre: 1, name: '时间借条', scripts: [
    [2, '借你三天/不用还|时间借条|还剩两天半', 'hourglass-not-done page-with-curl', '#5b3a8c #ffe08a', '当铺老板收的不是首饰，是别人不想要的三天。', '主:当铺老板 配:急着变老的孩子'],
    [3, '迟到的/毕业照|二十年后的/三二班|缺席的/那个位置', 'camera-with-flash school graduation-cap', '#3f6c51 #ffe5b4', '全班重拍毕业照，缺的那个人寄来了一把空椅子。', '女主:班长 男主:留级生 配:班主任'],
    [4, '钟表匠/不戴表|慢了五分钟|修时间的人', 'mantelpiece-clock gear watch', '#4a2c2a #e0b050', '他能修好全城的钟，唯独不肯修自己家的。', '男主:钟表匠 女主:来取表的人 配:学徒 反:收藏家'],
    [6, '千禧前/最后一秒|倒数之后|千禧来信', 'fireworks incoming-envelope night-with-stars', '#160f3d #ff5d8f #ffd166', '五个陌生人在跨年的最后一秒许了同一个愿，二十年后它实现了。', '女主:接线员 男主:放烟花的人 女配:产妇 男配:出租司机 反:不许愿的人'],
  ] },
  { genre: 1, name: '大人物小日子', scripts: [
    [3, '市长家的/白菜丢了|白菜失窃记|今晚吃什么', 'leafy-green house detective', '#588157 #f1faee', '一棵白菜，让一座城的人第一次坐在一张桌子上。', '主:市长 女配:卖菜大姐 配:记者'],
    [4, '冠军退役后/卖豆浆|金牌豆浆|早上五点的/冠军', 'sports-medal glass-of-milk sunrise', '#d68c45 #fff8e7', '奥数、举重、人生，他都拿过第一，除了磨豆子。', '男主:退役冠军 女主:隔壁油条 男配:老教练 配:粉丝'],
    [5, '总统套房的/清洁工|房间里的/地图|请勿打扰', 'broom hotel key', '#6d597a #f4d58d', '她打扫过一百位大人物的房间，也悄悄改变过三次历史。', '女主:清洁工 男主:神秘房客 配:门童 反:保镖队长'],
    [6, '最后一位/说书人|且听下回|茶馆/散场以后', 'folding-hand-fan teapot scroll', '#7f1d1d #f2cc8f #1b1b3a', '台下只剩一个听众，他把一生最好的故事讲给了那把空椅子旁的孩子。', '男主:说书人 主:听书的孩子 女主:茶馆老板 男配:对头名角 反:收楼的人'],
  ] },

  { genre: 2, name: '教主登场', scripts: [
    [1, '教主/今天请假|魔教考勤表|谁来当教主', 'crossed-swords calendar', '#5c1a33 #ffb347', '魔教教主请了一天假，全教上下不知道今天该不该作恶。', '主:代班教主 配:护法'],
    [2, '教主学会了/道歉|对不起江湖|一声抱歉/震武林', 'folded-hands dagger cloud', '#283618 #ffd6a5', '打遍天下无敌手之后，他发现最难的一招叫对不起。', '主:教主 配:被误伤的店小二'],
    [3, '教主与/隔壁王奶奶|王奶奶的/扫帚|扫地高手', 'broom old-woman high-voltage', '#1d3557 #f4a261', '教主闭关三年，出关第一战输给了隔壁扫地的王奶奶。', '男主:教主 女主:王奶奶 反:二长老'],
    [4, '教主/你别回头|身后有人|背影江湖', 'ninja full-moon maple-leaf', '#111827 #e63946', '他一路杀出重围，始终不敢回头，因为身后跟着一只鸭子和一段往事。', '男主:教主 女主:追踪者 配:鸭子主人 反:正派盟主'],
  ] },
  { genre: 2, name: '全城外卖', scripts: [
    [1, '外卖/必须趁热|三十分钟/必达|超时全免', 'motor-scooter takeout-box fire', '#d62828 #fcbf49', '电梯停了，桥断了，汤一滴也不能洒。', '主:外卖员 配:等餐的人'],
    [2, '骑手/和他的火箭|火箭骑手|再快一点点', 'rocket motor-scooter dashing-away', '#003566 #ffc300', '为了送到六十八楼，他给电瓶车装了一个小小的火箭。', '主:骑手 配:发明家邻居'],
    [3, '炸弹请加辣|少冰/不要炸弹|一单惊魂', 'bomb hot-pepper takeout-box', '#9d0208 #ffba08', '外卖箱里多了一颗炸弹，备注写着：少葱，加辣。', '男主:骑手老高 女主:拆弹专家 反:差评师'],
    [5, '差评毁灭者|五星好评|差评的代价', 'star collision shield', '#240046 #ff9e00', '一条差评引发全城追逐，最后五颗星从天而降。', '女主:客服女王 男主:金牌骑手 男配:黑客 反:平台老总'],
  ] },
  { genre: 2, name: '退休特工', scripts: [
    [2, '特工去接/孙子放学|放学别走|校门口的/枪战', 'sunglasses backpack school', '#264653 #e9c46a', '他拆过核弹，却在家长群里败下阵来。', '男主:退休特工 配:孙子'],
    [3, '广场舞/代号零零八|舞步密码|左三圈/右三圈', 'mirror-ball radio woman-dancing', '#7209b7 #f72585', '广场舞的节拍里藏着密电码，领舞大妈身份成谜。', '女主:领舞大妈 男主:接头人 反:投诉住户'],
    [4, '把枪放下/先吃饭|饭桌上的/停火|妈妈做了/红烧肉', 'water-pistol pot-of-food chopsticks', '#6a040f #ffd6a5', '两国特工追到同一家饭馆，老板娘说：先吃饭。', '女主:老板娘 男主:甲方特工 男配:乙方特工 反:馋嘴上司'],
    [6, '养老院/保卫战|夕阳突击队|老兵不按铃', 'shield old-man helicopter', '#2d3142 #ef8354 #ffd166', '绑匪冲进养老院，才发现里面住着五个退役的传奇。', '男主:代号黄昏 女主:狙击奶奶 男配:耳背的拆弹手 女配:护士长 反:绑匪头目'],
  ] },
  { genre: 2, name: '极限打工人', scripts: [
    [3, '徒手擦玻璃|八十八层的/风|擦窗大侠', 'window cityscape bucket', '#0077b6 #caf0f8', '绳子断了，抹布还在，八十八层的玻璃只擦了一半。', '男主:擦窗工 女主:加班的人 反:恐高的劫匪'],
    [4, '吊塔上的/决斗|塔吊对塔吊|六十米高的/午饭', 'building-construction crossed-swords sunset', '#bc6c25 #fefae0', '两个工地抢一个月亮，吊塔师傅决定在空中解决。', '男主:塔吊师傅 女主:对面塔吊 配:工头 反:开发商'],
    [5, '飙车只为/赶打卡|九点零一分|迟到生死战', 'racing-car alarm-clock dashing-away', '#e63946 #1d3557', '全勤奖三百元，他撞坏了三百万的跑车。', '男主:上班族 女主:代驾车神 男配:保安 反:人事总监'],
    [6, '火山口/送快递|岩浆签收|请当面验货', 'volcano package parachute', '#370617 #f48c06 #ffba08', '收件地址：活火山正中央。备注：放门口就行。', '女主:快递女王 男主:火山学家 男配:飞行员 女配:客服 反:收件人'],
  ] },

  { genre: 3, name: '卷毛侦探社', scripts: [
    [1, '谁动了/我的便当|冰箱疑案|第三层的/指纹', 'bento-box magnifying-glass-tilted-left', '#606c38 #fefae0', '办公室冰箱里少了一块鸡排，所有人都有不在场证明。', '主:侦探 配:没吃饱的同事'],
    [2, '电梯停在/十三楼半|没有按钮的/楼层|十三楼半', 'elevator key red-question-mark', '#22223b #c9ada7', '物业说没有这层楼，可外卖每天都送到那里。', '主:新来的住户 配:沉默的保安'],
    [3, '证人/是一只鹦鹉|鹦鹉的证词|它说的/是真话', 'parrot judge speech-balloon', '#007f5f #ffff3f', '唯一的目击者只会说三句话，其中一句是密码。', '男主:卷毛侦探 女主:律师 反:养鸟的人'],
    [4, '凶手/留了小费|一枚硬币的/真相|服务员/请买单', 'coin fork-and-knife-with-plate kitchen-knife', '#582f0e #ffe6a7', '犯罪现场整整齐齐，桌上还压着百分之十五的小费。', '男主:侦探 女主:服务员 男配:主厨 反:常客'],
  ] },
  { genre: 3, name: '午夜档案', scripts: [
    [1, '失物招领处/的手表|没人来领的/时间|三号柜子', 'watch locked-with-key', '#343a40 #ffd43b', '一块停在午夜的手表，每天都换一个失主。', '主:管理员 配:失主'],
    [2, '图书馆/少了一页|第二百/零四页|禁止折角', 'open-book scissors candle', '#6f1d1b #ffe6a7', '全城的同一本书，都少了同一页。', '女主:图书管理员 配:夜里看书的人'],
    [3, '最后一通/电话没挂|通话中|请不要挂断', 'telephone-receiver full-moon eye', '#10002b #e0aaff', '受害人的电话一直通着，听筒里传来了笑声。', '女主:话务员 男主:刑警 反:邻居'],
    [5, '全城停电/十分钟|十分钟盲区|灯亮以后', 'light-bulb cityscape-at-dusk black-cat', '#000814 #ffd60a', '灯灭时有十二个人，灯亮时有十三个。', '男主:电工 女主:法医 男配:市长 反:第十三人'],
  ] },
  { genre: 3, name: '谎言旅馆', scripts: [
    [2, '旅馆规定/不许说谎|诚实旅馆|说谎请退房', 'hotel bellhop-bell mouth', '#7f5539 #ede0d4', '入住的每个人都签了字：说谎就要退房。当晚，走廊空了一半。', '主:前台 配:不退房的客人'],
    [3, '三个新郎/一个名字|婚礼上的/影子|谁是真的他', 'wedding performing-arts ring', '#9d4edd #fff0f3', '婚礼开始前，来了三个自称新郎的男人，指纹都对。', '女主:新娘 男主:新郎甲 反:新郎乙'],
    [4, '画里的人/眨了眼|第七幅肖像|别看/她的眼睛', 'framed-picture eye candle', '#432818 #bb9457', '修复师发现，画中人的目光每天都移动一厘米。', '女主:修复师 男主:馆长 女配:画中人 反:买家'],
    [6, '倒着走的/列车|终点是昨天|第九节车厢', 'locomotive hourglass-done fog', '#0b132b #5bc0be #ffd166', '列车驶入隧道，出来时所有人都年轻了一天，少了一个乘客。', '男主:列车长 女主:失忆的旅客 男配:魔术师 女配:老太太 反:第九节车厢的人'],
  ] },
  { genre: 3, name: '棋局', scripts: [
    [3, '第九步/是死棋|棋盘上的血|将军之后', 'chess-pawn hourglass-not-done', '#212529 #f8f9fa #e63946', '每天报纸上登一步棋，每走一步，就有人失踪。', '男主:棋手 女主:记者 反:对弈的人'],
    [4, '麻将桌上的/密室|三缺一|胡了谁的命', 'mahjong-red-dragon locked house', '#006d5b #fff3b0', '门窗反锁，四个人打牌，结账时发现有五杯茶。', '女主:房东太太 男主:牌搭子 配:送茶的人 反:第五杯茶'],
    [5, '天才们/集体说不会|满分失踪案|零分的答案', 'brain open-book red-question-mark', '#3c096c #ff9e00', '全国最聪明的十个人，同一天交了白卷。', '女主:监考老师 男主:天才少年 男配:校长 反:出题人'],
    [6, '雨夜/请别开伞|十三把黑伞|伞下无人', 'umbrella-with-rain-drops detective high-voltage', '#0d1b2a #778da9 #e63946', '凶手只在雨夜出现，伞下却从来没有人。', '男主:老警探 女主:气象员 男配:伞匠 女配:幸存者 反:黑伞先生'],
  ] },

  { genre: 4, name: '初恋事务所', scripts: [
    [1, '图书馆/第三排|靠窗的座位|借书卡上的/名字', 'books red-heart', '#ffb5a7 #fcd5ce #6d6875', '他们借过同一百本书，第一百零一本里夹着一张纸条。', '主:借书的人 配:还书的人'],
    [2, '食堂阿姨/手不抖了|多给一勺|为你不抖', 'curry-rice heart-with-arrow spoon', '#e76f51 #ffe8d6', '全校都知道，阿姨的手只在他面前不抖，因为她女儿喜欢他。', '男主:打饭的男生 女主:阿姨的女儿'],
    [3, '把情书/寄错年级|寄给/学姐的信|三年级/二班收', 'love-letter school cherry-blossom', '#f28482 #f7ede2', '一封情书送错了楼层，收信人却认真回了三年。', '女主:学姐 男主:写信的人 男配:送错信的人'],
    [4, '毕业那天/别下雨|晴天协议|雨停之前', 'graduation-cap rainbow umbrella', '#84a59d #f6bd60', '他们约好，毕业那天不下雨就说出口。天气预报说：暴雨。', '女主:小晴 男主:阿雨 女配:室友 男配:气象社长'],
  ] },
  { genre: 4, name: '海边来信', scripts: [
    [1, '灯塔管理员/缺爱|灯塔/招聘启事|会做饭优先', 'light-bulb water-wave heart-decoration', '#0096c7 #ffe066', '招聘启事写着：包吃包住，缺一个说话的人。', '主:守塔人 配:来应聘的人'],
    [2, '漂流瓶/请勿超重|瓶子里的海|第十二只/瓶子', 'bottle-with-popping-cork water-wave spiral-shell', '#48cae4 #fff3b0', '他扔出一只瓶子，三天后收到一箱回信和一张罚单。', '男主:写信的渔夫 女主:海滩管理员'],
    [3, '美人鱼怕水|岸上的鱼|游泳课', 'woman-merpeople water-wave goggles', '#0077b6 #ffafcc', '她是水族馆的美人鱼演员，秘密是不会游泳。', '女主:假美人鱼 男主:救生员 反:馆长'],
    [5, '海平面上的/婚礼|涨潮以前|潮水证婚', 'wedding sailboat sunset', '#023e8a #ff8fab', '小岛只剩一天就要沉没，他们决定把婚礼办完。', '女主:岛上医生 男主:船长 男配:岛主 女配:伴娘'],
  ] },
  { genre: 4, name: '前任请留步', scripts: [
    [2, '前任成了/我房东|押一付三的/爱|房租可以谈', 'key house broken-heart', '#8338ec #ffbe0b', '合租第一天，她发现房东是当年说永远不见的人。', '女主:租客 男主:房东'],
    [3, '离婚典礼/策划师|散伙饭|体面地/说再见', 'broken-heart clinking-glasses bouquet', '#6d6875 #ffcdb2', '她策划了九十九场离婚典礼，第一百场是自己的。', '女主:策划师 男主:前夫 配:主持人'],
    [4, '失忆/请谨慎恋爱|再爱你一次|第二次初见', 'mending-heart camera hospital', '#ff758f #590d22', '他忘了她，却又在同一天、同一家店、点了同一杯咖啡。', '男主:失忆的人 女主:等他的人 女配:护士 反:冒牌女友'],
    [6, '月亮欠我/一个你|月亮的欠条|满月来还', 'full-moon two-hearts milky-way', '#10002b #ff9ebb #ffe5a0', '每到满月，他会回来一个晚上，她用一生凑齐了一千个月亮。', '女主:等月亮的人 男主:月亮来的人 男配:天文学家 女配:她的女儿 反:时间管理员'],
  ] },
  { genre: 4, name: '厨房里的爱', scripts: [
    [3, '糖放多了/是爱你|咸了是想你|第三勺糖', 'honey-pot cooking growing-heart', '#f4a261 #fff1e6', '美食评论家发现，那家小店的菜会随厨师的心情变甜。', '女主:评论家 男主:厨师 配:试菜员'],
    [4, '分手前/先把汤喝完|最后一碗汤|汤凉了/我就走', 'pot-of-food steaming-bowl broken-heart', '#bc4749 #f2e8cf', '说好喝完汤就分手，结果这锅汤炖了四十年。', '女主:炖汤的人 男主:喝汤的人 男配:岳父 女配:闺蜜'],
    [5, '猫老板的/餐厅|猫老板的/相亲局|喵，请点单', 'cat-face chopsticks red-heart', '#ff9f1c #2ec4b6', '一只猫把两个最挑剔的食客，安排在了同一张桌子。', '女主:挑食的她 男主:挑剔的他 男配:服务生 反:嫉妒的狗'],
    [6, '两个人的/满汉全席|一百零八道/情话|第一百/零九道菜', 'shallow-pan-of-food crown red-paper-lantern', '#7f1d1d #ffd166 #fff1e6', '御厨后人要为一个味觉失灵的姑娘，做出一百零八道能看见的菜。', '男主:御厨后人 女主:尝不出味的姑娘 男配:对手大厨 女配:外婆 反:美食大亨'],
  ] },

  { genre: 5, name: '贺岁', scripts: [
    [1, '过年/不许问工资|今年不许问|红包免问', 'red-envelope speech-balloon', '#c1121f #ffd60a', '全家签下停战协议：问一句工资，罚款两百。三天后，国库充盈。', '主:返乡青年 配:大姨'],
    [2, '饺子馅里/有大事|谁吃到硬币|第二十八个/饺子', 'dumpling coin face-screaming-in-fear', '#d00000 #fff3b0', '包进饺子的不是硬币，是爷爷的假牙。', '主:包饺子的人 配:少了牙的爷爷'],
    [4, '舞狮队/缺个屁股|后半只狮子|狮尾的春天', 'lion drum firecracker', '#e85d04 #ffba08', '全镇最红的舞狮队，没人愿意演后半只。', '男主:狮头 女主:狮尾 男配:鼓手 反:邻镇舞龙队'],
    [6, '春晚导播/睡着了|全国直播/四小时|别切广告', 'television fireworks sleeping-face', '#9d0208 #ffd60a #3a0ca3', '十亿人在看，总导播睡着了，场务小妹只好把节目接着编下去。', '女主:场务小妹 男主:睡着的导播 男配:魔术师 女配:主持人 反:广告商'],
  ] },
  { genre: 5, name: '我要大卖', scripts: [
    [1, '五块钱的/大片|预算五元|最贵的/是盒饭', 'clapper-board coin', '#ffb703 #023047', '预算五块钱，导演买了一瓶水，剩下的全靠演技。', '主:穷导演 配:自带盒饭的演员'],
    [3, '投资人/要加恐龙|剧本里/必须有恐龙|恐龙演什么', 't-rex clapper-board money-bag', '#38b000 #fff3b0', '一部安静的文艺片，投资人坚持要加一只恐龙。', '女主:文艺女导演 男主:恐龙皮套演员 反:投资人'],
    [5, '烂片之王|史上最烂|零分影帝', 'trophy tomato popcorn', '#d90429 #edf2f4', '他们想拍一部烂片骗保险，结果场场爆满。', '男主:烂片制片 女主:认真的女主角 男配:入戏的场工 反:保险调查员'],
    [6, '全剧组/都是我爸|我爸/是影帝吗|替身爸爸', 'movie-camera man-superhero performing-arts', '#3a86ff #ffbe0b #ff006e', '为了圆女儿的电影梦，老爸一人演了剧组五十个人。', '男主:老爸 女主:女儿 男配:真正的影帝 女配:妈妈 反:影评人'],
  ] },
  { genre: 5, name: '奇葩邻居', scripts: [
    [2, '楼上/在养大象|天花板的/脚步声|请轻点走', 'elephant houses face-with-rolling-eyes', '#8ecae6 #ffb703', '楼上每晚咚咚响，他上去理论，开门的是一头大象。', '主:失眠的人 配:养大象的人'],
    [3, '快递柜里/住着人|取件码/四个八|柜中人', 'package door face-with-peeking-eye', '#2a9d8f #e9c46a', '房租太贵，他租下了小区快递柜的第三排。', '男主:柜中人 女主:快递员 反:物业经理'],
    [3, '一条狗/竞选楼长|汪，/请投我一票|狗楼长/上任记', 'dog-face ballot-box-with-ballot megaphone', '#f4a261 #264653', '全楼吵了十年，最后一致同意选那条狗。', '主:狗的主人 女配:落选的阿姨 反:猫派代表'],
    [4, '隔壁老王/是清白的|老王的一天|请叫我/王先生', 'house-with-garden person-shrugging newspaper', '#e76f51 #f1faee', '全国姓王的邻居组团起诉一句玩笑话。', '男主:老王 女主:律师 男配:小王 反:段子手'],
  ] },
  { genre: 5, name: '办公室生存', scripts: [
    [2, '老板说/不用带薪|带薪摸鱼|摸鱼大赛', 'fish laptop office-building', '#219ebc #ffb703', '公司举办摸鱼大赛，冠军奖品是加班。', '主:摸鱼高手 配:老板'],
    [3, '会议室里的/求救声|会还没开完|第七个小时', 'hourglass-done office-worker sos-button', '#6c757d #ffd166', '一场会开了七小时，有人开始在白板上写遗言。', '男主:做记录的人 女主:打瞌睡的人 反:再说两句的人'],
    [4, '机器人/申请年假|请假理由：/充电|硅基社畜', 'robot palm-tree calendar', '#00b4d8 #ffe066', '公司新来的机器人三天就学会了请病假。', '主:机器人 女主:人事小姐 男配:维修工 反:老板'],
    [5, '总裁失业/第一天|霸总再就业|天凉了/我破产了', 'necktie briefcase package', '#1d3557 #e63946', '天凉了，王氏没破产，他自己先破产了。', '男主:前总裁 女主:煎饼摊主 男配:前助理 反:新总裁'],
  ] },

  { genre: 6, name: '请勿回头', scripts: [
    [1, '床底下/有人打呼噜|今晚/谁睡着了|别往床下看', 'bed ghost', '#240046 #9d4edd', '独居的第一晚，她确定自己醒着，呼噜声还在响。', '主:新租客 配:打呼噜的'],
    [2, '镜子/慢了半拍|镜中/迟到的人|别对它眨眼', 'mirror eye', '#03071e #c77dff', '刷牙时他发现，镜子里的自己晚了半秒，还笑了。', '主:刷牙的人 配:镜中人'],
    [3, '二楼/没有二楼|消失的楼梯|往上走/是下面', 'derelict-house ladder bat', '#1b263b #e0e1dd', '老宅只有一层，可每晚都有人从二楼下来倒水。', '女主:继承人 男主:风水先生 反:倒水的人'],
    [4, '娃娃今天/换了衣服|第四件/小裙子|谁给她/梳的头', 'nesting-dolls scissors candle', '#590d22 #ffb3c1', '奶奶留下的娃娃，每天换一件主人没买过的裙子。', '女主:孙女 男主:玩具医生 女配:奶奶 反:娃娃'],
  ] },
  { genre: 6, name: '夜班怪谈', scripts: [
    [1, '第五位客人|欢迎光临/三次|自动门/又开了', 'convenience-store ghost', '#0b090a #80ed99', '凌晨三点，自动门开了四次，监控里进来了五个人。', '主:夜班店员 配:第五位客人'],
    [2, '末班地铁/不停站|下一站/没有名字|请坐好扶稳', 'metro skull candle', '#10002b #ff6d00', '广播报了一个地图上没有的站，有人站起来准备下车。', '男主:加班的人 配:准备下车的人'],
    [3, '太平间/暖气坏了|今晚有点热|他们/都坐起来了', 'hospital thermometer ghost', '#184e77 #d9ed92', '停尸房热到三十度，值班医生听见有人抱怨没有空调。', '女主:值班医生 男主:修暖气的 反:怕热的病人'],
    [5, '殡仪馆/好评返现|五星往生|亲，/给个好评', 'coffin star candle', '#212529 #ffd166', '新来的客服打电话回访，对面真的接了。', '女主:客服 男主:入殓师 男配:好评客户 反:差评客户'],
  ] },
  { genre: 6, name: '山村旧事', scripts: [
    [2, '村里/没有人姓张|张家的灯|请别敲门', 'hut fog red-paper-lantern', '#2b2d42 #d90429', '他回乡祭祖，全村人都说：这里从来没有姓张的。', '主:返乡的人 配:看门人'],
    [3, '稻草人/多了一个|第七个/稻草人|麦田里的/眼睛', 'sheaf-of-rice blackbird full-moon', '#5f0f40 #fb8b24', '白天数是六个，夜里数是七个，其中一个在出汗。', '女主:女农夫 男主:货郎 反:第七个'],
    [4, '井里的人/说谢谢|古井回声|投币许愿', 'hole coin droplet', '#001219 #94d2bd', '往井里扔一枚硬币，下面会有人说谢谢，还会找零。', '男主:收硬币的人 女主:民俗学者 男配:村长 反:找零的'],
    [6, '祠堂/今晚有戏|台下/坐满了人|戏唱给谁听', 'performing-arts red-paper-lantern ghost', '#370617 #ffba08 #3c096c', '戏班受邀进山唱戏，班主嘱咐：唱完别谢幕，别数台下有几双脚。', '女主:花旦 男主:武生 男配:班主 女配:敲锣的姑娘 反:点戏的人'],
  ] },
  { genre: 6, name: '胆小鬼联盟', scripts: [
    [3, '鬼也怕加班|鬼屋加班记|今晚不吓人', 'ghost office-worker hourglass-done', '#3a0ca3 #4cc9f0', '鬼屋里的鬼集体罢工，因为游客比他们还吓人。', '男主:鬼屋经理 女主:真正的鬼 配:吓人的游客'],
    [4, '吸血鬼晕血|素食吸血鬼|番茄汁加冰', 'man-vampire tomato bat', '#9b2226 #ffe5ec', '三百岁的吸血鬼，一见血就倒，全族为他开了家长会。', '男主:晕血的吸血鬼 女主:献血车护士 男配:族长 反:猎人'],
    [5, '丧尸/也要排队|末日取号机|请勿插队', 'man-zombie ticket no-entry', '#344e41 #dad7cd #d00000', '世界末日，只有这家银行的丧尸还在遵守秩序。', '女主:银行柜员 男主:保安 男配:排队的丧尸 反:插队的人'],
    [6, '片场/不能关灯|开机先上香|演员/少了一个', 'clapper-board skull light-bulb', '#0b0014 #f72585 #ffd60a', '剧组拍恐怖片，杀青那天发现，片尾名单比合同多一个名字。', '女主:女演员 男主:导演 男配:灯光师 女配:场记 反:名单上多出的人'],
  ] },

  { genre: 7, name: '小怪兽', scripts: [
    [1, '小怪兽的/第一颗牙|牙仙加班中|咬一口月亮', 'goblin tooth', '#90be6d #f9c74f', '小怪兽掉了第一颗牙，牙比牙仙还大。', '主:小怪兽 配:牙仙'],
    [2, '云朵/不想下雨|请假的云|今天放晴', 'cloud rainbow sun-with-face', '#8ecae6 #ffd6ff', '一朵胆小的云害怕落地，全城的伞都在等它长大。', '主:小云朵 配:急性子的风'],
    [3, '恐龙转学生|最后一排的/恐龙|请把尾巴/收好', 'sauropod school backpack', '#43aa8b #f9844a', '新同学有点大，坐下以后教室就没有了。', '主:恐龙豆豆 女主:同桌 反:值日班长'],
    [4, '外星人/只想吃火锅|微辣星球|飞碟/停在店门口', 'flying-saucer pot-of-food alien', '#3a0ca3 #f72585', '侵略地球前，外星舰队决定先吃顿火锅，然后忘了来干什么。', '主:外星司令 女主:火锅店小妹 男配:毛肚副官 反:清汤派'],
  ] },
  { genre: 7, name: '森林邮局', scripts: [
    [1, '蜗牛/送加急信|加急三个月|慢慢来的/好消息', 'snail incoming-envelope', '#588157 #ffe8a3', '森林里最急的一封信，被交给了最慢的邮递员。', '主:蜗牛邮差 配:等信的兔子'],
    [2, '熊猫/想换颜色|彩色熊猫|黑白也很好', 'panda artist-palette rainbow', '#ff99c8 #a9def9', '熊猫厌倦了黑白照片，离家去找一桶彩虹。', '主:熊猫 配:变色龙'],
    [3, '狐狸卖月亮|月亮三文钱|买月亮/送星星', 'fox full-moon coin', '#1d3557 #ffb703', '狐狸把水里的月亮卖了一百次，第一百零一次有人真的拿走了。', '主:狐狸 女配:买月亮的獾 反:猫头鹰法官'],
    [5, '独角兽/上班了|独角兽/打工记|额头/请勿悬挂', 'unicorn office-building sparkles', '#cdb4db #ffafcc #3d348b', '传说中的神兽需要交房租，于是去商场当了挂衣架。', '女主:独角兽 男主:保安犀牛 男配:店长 反:角收藏家'],
  ] },
  { genre: 7, name: '玩具出逃', scripts: [
    [2, '断腿的锡兵/去看海|一条腿的/旅行|海在哪边', 'guard water-wave anchor', '#0077b6 #e63946', '仓库里的旧玩具从没见过海，他们有一张地图和一只滑板。', '主:独腿小兵 配:没上发条的青蛙'],
    [3, '扭蛋里的/国王|扭一下陛下|三块钱的/王国', 'crown slot-machine game-die', '#ff006e #ffbe0b', '国王住在扭蛋里，等一个愿意花三块钱的臣民。', '男主:扭蛋国王 女主:小店女孩 反:抓娃娃机大王'],
    [4, '积木城/拒绝被收拾|收玩具/时间到|五分钟后/世界末日', 'puzzle-piece castle broom', '#d62828 #003049 #fcbf49', '妈妈说五分钟后收玩具，积木城进入紧急状态。', '女主:积木市长 男主:积木士兵 男配:橡皮鸭 反:吸尘器'],
    [6, '星星修理工|今晚的星星/坏了|夜空维修中', 'glowing-star wrench ladder', '#03045e #ffd60a #90e0ef', '有颗星星不亮了，一个怕黑的小孩接下了修理单。', '主:怕黑的小孩 女主:老星星 男配:月亮站长 女配:流星快递 反:黑夜推销员'],
  ] },
  { genre: 7, name: '奇妙厨房', scripts: [
    [3, '胡萝卜起义|不当配菜|沙拉之战', 'carrot shield green-salad', '#f3722c #90be6d', '厨房里最没人爱吃的胡萝卜，带领蔬菜们冲出冰箱。', '主:胡萝卜 女配:西兰花 反:炸鸡大王'],
    [4, '面包会飞的/早上|烤箱起飞|酵母放多了', 'bread balloon sunrise', '#ffb703 #8ecae6', '小镇面包师多放了一勺酵母，全镇的早餐飘上了天。', '女主:面包师 男主:气球司机 男配:镇长 反:减肥教练'],
    [5, '冰淇淋/高温预警|融化之前|国王/请进冰箱', 'ice-cream crown sun-with-face', '#ffafcc #a2d2ff #ff5d8f', '王国气温升到一度，全体居民开始变矮。', '女主:草莓公主 男主:巧克力骑士 男配:华夫饼老臣 反:太阳勺'],
    [6, '饕餮学会了/分享|最后一口/留给你|吃掉世界的/小兽', 'dragon-face rice-ball red-heart', '#6a040f #ffba08 #52b788', '能吞下整个世界的小兽，第一次把最后一口留给了别人。', '主:小饕餮 女主:捏饭团的女孩 男配:石狮子 女配:灶神婆婆 反:饿鬼王'],
  ] },

  { genre: 8, name: '街角乐队', scripts: [
    [1, '跑调合唱团|请跟着我跑|大家/一起走音', 'musical-notes microphone', '#ff595e #ffca3a', '全城跑调最厉害的人组成合唱团，凑在一起竟然刚好对上。', '主:指挥 配:领唱'],
    [2, '锅碗瓢盆/交响曲|厨房首席|汤勺独奏', 'cooking drum musical-score', '#8ac926 #1982c4', '乐队买不起乐器，厨师长打开了橱柜。', '主:洗碗工 配:厨师长'],
    [3, '天桥底下/有人唱歌|天桥演唱会|请往帽子里/投星星', 'guitar bridge-at-night star', '#3d348b #f7b801', '他在天桥下唱了十年，一个失聪的女孩每天来听。', '男主:歌手 女主:听不见的女孩 反:城管队长'],
    [4, '广播站/停播通知|最后一首歌/送给你|点歌请排队', 'radio headphone school', '#00afb9 #fed9b7', '校园广播只剩最后一天，点歌单排到了二十年前。', '女主:播音员 男主:点歌的人 男配:修喇叭的 反:教导主任'],
  ] },
  { genre: 8, name: '舞鞋', scripts: [
    [1, '左脚踩右脚|同手同脚/舞团|错步也能赢', 'ballet-shoes footprints', '#ff99c8 #6a4c93', '两个都只会跳右边的人，被分到了一组。', '主:舞者甲 配:舞者乙'],
    [3, '工地上的/芭蕾|安全帽天鹅|水泥地上的/圈', 'rescue-workers-helmet ballet-shoes swan', '#ffb703 #fb8500 #023047', '钢筋工师傅白天扎钢筋，夜里在月光下练天鹅湖。', '男主:钢筋工 女主:退休舞者 反:工期'],
    [4, '奶奶们/要上热搜|平均年龄/七十三|银发女团', 'woman-dancing old-woman sparkles', '#f72585 #ffd6ff', '七十三岁的女团出道，应援棒是拐杖。', '女主:队长奶奶 男主:经纪人孙子 女配:主舞奶奶 反:当红女团'],
    [5, '探戈需要/三个人|第三个舞伴|三拍子的心', 'rose woman-dancing man-dancing', '#9b2226 #ee9b00', '决赛当晚，一支双人舞，来了三个人，谁都不肯下场。', '女主:舞后 男主:老搭档 男配:新搭档 反:评委'],
  ] },
  { genre: 8, name: '唱给月亮', scripts: [
    [2, '月亮/五音不全|月亮来听歌|给月亮/上音乐课', 'full-moon-face musical-note', '#14213d #fca311', '她每晚对着月亮唱歌，有一天月亮跟着哼了起来，很难听。', '主:音乐老师 配:月亮'],
    [4, '哑巴歌王|他没有声音|全场替他唱', 'muted-speaker crown studio-microphone', '#212529 #ff006e', '歌王失声的那个晚上，十万观众替他唱完了整场。', '男主:歌王 女主:手语老师 男配:鼓手 反:唱片公司'],
    [6, '贝斯手的/独奏|没人看见的/贝斯手|第三小节/请看我', 'guitar electric-plug loudspeaker', '#560bad #4cc9f0 #ffd60a', '所有人都忘了贝斯手，直到世界只剩低音能拯救。', '男主:贝斯手 女主:主唱 男配:吉他手 女配:鼓手 反:高音魔王'],
    [3, '今晚的月亮/归我唱|屋顶歌会|把月亮唱圆', 'crescent-moon singer house', '#240046 #ffd166', '屋顶歌会开到第一百场，缺一个能把月亮唱圆的人。', '主:屋顶歌手 配:楼下的听众 反:要睡觉的邻居'],
  ] },
  { genre: 8, name: '百年戏台', scripts: [
    [3, '花旦/爱上摇滚|水袖/与电吉他|咿呀摇滚', 'performing-arts guitar high-voltage', '#d00000 #3f37c9', '白天唱青衣，晚上弹电吉他，师父的心脏还好吗？', '女主:花旦 男主:摇滚青年 反:师父'],
    [5, '皮影戏里的/迪斯科|影子会跳舞|白幕后的/灯球', 'mirror-ball candle person-cartwheeling', '#7b2cbf #ff9e00', '快失传的皮影戏，被一颗二手灯球救活了。', '男主:皮影传人 女主:灯光师 男配:灯球老板 反:文化局长'],
    [6, '一百个/鼓手的心跳|万人同拍|鼓声不停', 'long-drum beating-heart fire', '#9d0208 #ffba08 #10002b', '大坝将溃，一百个鼓手用鼓声指挥全城撤离。', '男主:鼓王 女主:水文站长 男配:最小的鼓手 女配:广播员 反:洪水'],
    [6, '终场之后/请别走|谢幕三次|最后一束/追光', 'classical-building trophy bouquet', '#10002b #ff5d8f #ffd60a', '老剧院的最后一夜，一百年来所有演过戏的人都回来了。', '女主:末代台柱 男主:百年前的名角 男配:看门老人 女配:新来的学徒 反:推土机'],
  ] },
];

/**
 * Turns one piece such as `女配:外婆` into `{ type: 5, sex: 2, name: '外婆' }`. The cast only quiets the
 * compiler: an unknown word still gives undefined, so the check below it is what really guards the
 * table. A full-width colon also ends there, because the text is not split and the whole of it is
 * looked up as a part. So does a double space between parts, which yields an empty piece.
 * `SCRIPTS` is built while the module loads, so one bad piece stops the import instead of showing
 * up later in play. The spread copies the entry, so roles do not share an object with `PARTS`.
 */
function role(text: string): Role {
  const [part, name] = text.split(':');
  const kind = PARTS[part as keyof typeof PARTS];
  if (!kind || !name) throw new Error(`A part reads like 主:侦探, not ${text}`);
  return { ...kind, name };
}

/** All scripts, numbered in the order of the list above. Saved games know them by these numbers, so what is new goes to its end. */
export const SCRIPTS: Script[] = SERIES.flatMap(({ genre, name: series, scripts }, place) =>
  scripts.map(([grade, titles, motifs, colours, story, roles], i) => {
    // `place` counts series across all genres, and multiplying by this series' own length is right
    // only because the `SERIES` type demands exactly four scripts in each. In 小城大事, place 1, the
    // third draft has i 2 and gets 1 * 4 + 2 + 1 = 7, hence the icon juben_7. The slash marks a
    // line break on the poster: it is dropped for the title, 县城第一红绿灯, and becomes a newline in the
    // lettering. Both split the same string at `|`, so lettering[0] belongs to the title and
    // lettering[n] to otherTitles[n - 1]. Motifs and colours split at single spaces, so a double
    // space would add an empty entry.
    const id = place * scripts.length + i + 1, [title = '', ...otherTitles] = titles.replaceAll('/', '').split('|');
    return { id, title, otherTitles, lettering: titles.replaceAll('/', '\n').split('|'), genre, series, grade, motifs: motifs.split(' '), colours: colours.split(' '), story, roles: roles.split(' ').map(role), icon: `juben_${id}` };
  }));
