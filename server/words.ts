/** What nobody shall read in a name that a player chose: abuse, and whoever pretends to speak for the game. */
const FORBIDDEN = [
  '傻逼',
  '傻b',
  '煞笔',
  '操你',
  '草泥马',
  '妈的',
  '他妈',
  '你妈逼',
  '婊子',
  '贱人',
  '妓女',
  '强奸',
  'fuck',
  'shit',
  'bitch',
  'cunt',
  'nigger',
  '官方客服',
  '游戏管理',
  '系统公告',
  '充值返利',
  '加微信',
  '加qq',
];
/** Everyday words that look like these when others follow: somebody's mother, gymnastics, "push it". They are taken out first. */
const HARMLESS = new RegExp(
  ['其他', '妈[妈咪]', '[我咱爸大老姨姑舅干奶婆后亲宝辣当做]妈妈?', '[体曹早做健间播美情节贞军]操', '操你的心', '参加', '(?:pu|wi|fini|ru|fi)shit'].join('|'),
  'g',
);
/** Signs that are not seen or change what is seen, but for the one that joins emoji. */
const HIDDEN = /[^\P{C}\u200d]/u;

/** Whether players may choose this text as a name. Signs between the letters of a word don't hide it. */
export const isDecent = (text: string): boolean => {
  const letters = text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '')
    .replace(HARMLESS, ' ');
  return !HIDDEN.test(text) && !FORBIDDEN.some((word) => letters.includes(word));
};
