/*
 * Turns a table of share texts and pictures into the records that `shareList` exports. Each row
 * gives a type, a sub type, a text and a picture name, and its position becomes the id. Marks such
 * as `[sid]` and `{0}` pass through as plain text.
 */
import * as kind from '../src/platform/shares';

/**
 * The sub types are read through `kind`. SHARE_SUBTYPE_NORMAL stands under both types, so a card
 * is told apart by type and sub type together.
 */
const { SHARE_TYPE_NORMAL, SHARE_TYPE_RECHARGE_HELP } = kind;

/** What friends read on the cards that players send, and the picture in share/. The first is for the platform's own menu; several of a kind take turns. */
const cards: [type: number, sub_type: number, des: string, url: string][] = [
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_NORMAL, '拍电影原来这么赚钱，难怪大家都想当导演！', 'share3.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_NORMAL, '街头小舞台，也能拍出大片！快来当导演~', 'share1.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_KANJIA, '就差你这一刀！帮我砍个价吧~', 'share2.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_DIRECT_UPGRADE, '我又升级啦！请叫我大导演~', 'share4.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_FILM_RESULT, '我的新片火了！票房看得我眼都花了~', 'share5.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_OSCAR_AWARD, '本届奥斯卡小金人，得主就是我！', 'share6.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_PJ_AWARD, '我拍的电影获奖啦！都来看看呐！', 'share7.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_GUAFEN, '钻石人人有份，快来一起瓜分！', 'share8.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_GUAJI, '人在休息，电影还在赚钱，这感觉真好~', 'share1.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_SERVER_RENAME, '[sid]服有了新名字，是我起的哦~', 'share2.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_GET_STAR, '未来巨星被我签下了！快来看看是谁~', 'share3.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_INVATE_FRIEND, '片场缺个好朋友，就等你来啦~', 'share4.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_JUBEN_UPGRADE, '好剧本越磨越亮，这一部要爆！', 'share5.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_GROUP_INVITE, '我们集团正在招兵买马，就差你啦！', 'share6.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_SIGN, '今天的奖励到手！你也来领一份吧~', 'share7.jpg'],
  [SHARE_TYPE_NORMAL, kind.SHARE_SUBTYPE_FILM_TARGET, '今天的对手有点强，快来给我加油！', 'share8.jpg'],
  [SHARE_TYPE_RECHARGE_HELP, kind.SHARE_SUBTYPE_NORMAL, '好想要{0}，送我一份好不好？', 'share9.jpg'],
];

/**
 * Ids count from 0 in row order: the first row gets 0, the recharge row, seventeenth, gets 16. A
 * row put in between raises every id after it.
 */
export const shareList: kind.ShareRecord[] = cards.map(([type, sub_type, des, url], id) => ({ id, type, sub_type, des, url }));
