/*
 * Draws every tab as one picture with two states stacked, each 134 high. A table gives each folder
 * the width of its tabs and, in order, their emblems and words; the export walks through it, has
 * each tab drawn and makes the path from the folder and the tab's place. Width is set by hand in
 * the table, not worked out from the number of tabs.
 */
import type { Recipe, Recipes } from './recipe';
import { box, color, icon, lettering, put, shadowed } from './shapes';

// Tabs in the bar at the foot of a full page, "ui/<folder>/tab_<n>.png": at rest, and below it the chosen one, which rises over the bar.

const HIGH = 134;
/** How far the chosen one rises. */
const RISE = 18;

/** A tab with its emblem and its word. */
function tab(emblem: string, word: string, width: number): Recipe {
  const middle = width / 2;
  // Centres the emblem across: at width 146 and size 56 it starts at 73 - 28 = 45.
  const sign = (size: number, y: number) => shadowed(width, HIGH, icon(emblem, size, middle - size / 2, y), { down: 3, blur: 5 });
  // At rest the emblem starts at 32, in the chosen state at 14, which is the rise of 18. The word
  // keeps its baseline of 116 in both, so only the emblem seems to move.
  const rest = sign(56, RISE + 14) + lettering(word, middle, 116, 25, { edge: color.deep, weight: 0.2 });
  // The paper is 6 higher than the state it stands in, so that its lower border falls outside and
  // is cut off; it then seems to run on below the picture.
  const paper = put(4, 0, box(width - 8, HIGH + 6, 26, [color.cream, color.creamDeep], { foot: 0, edge: [5, color.gold] }));
  const chosen = paper + sign(70, 14) + lettering(word, middle, 116, 26, { fill: color.ink, edge: color.cream, weight: 0.06 });
  // The cut is measured from the group that uses it, so it moves down along with the chosen state.
  // Without it the paper would run past the foot of the picture.
  const cut = `<clipPath id="chosen"><rect width="${width}" height="${HIGH}"/></clipPath>`;
  return { size: [width, 2 * HIGH], svg: `${rest}${cut}${put(0, HIGH, `<g clip-path="url(#chosen)">${chosen}</g>`)}`, whole: true };
}

/** Four of 146, three of 194 or two of 280 stand beside the way back. */
const [FOUR, THREE, TWO] = [146, 194, 280];
/**
 * Places count from 0 within each key. A key may hold a deeper folder: "duanwei/way" starts again
 * at tab_0 and does not clash with "duanwei".
 */
const bars: Record<string, [width: number, ...tabs: [emblem: string, word: string][]]> = {
  mingxingxinxi: [FOUR, ['identification-card', '资料'], ['flexed-biceps', '训练'], ['books', '进修'], ['red-heart', '好感']],
  mingxingliebiao: [THREE, ['glowing-star', '已签约'], ['card-file-box', '图鉴'], ['puzzle-piece', '收集']],
  huizhang: [THREE, ['military-medal', '强化'], ['hammer-and-wrench', '卸下']],
  zuojia: [FOUR, ['wrench', '改装'], ['gear', '进阶'], ['automobile', '车库'], ['package', '补给']],
  daoyan: [FOUR, ['graduation-cap', '阅历'], ['light-bulb', '修养'], ['film-frames', '作品'], ['amphora', '藏品']],
  qiye: [FOUR, ['building-construction', '建设'], ['bell', '上市'], ['bar-chart', '股市'], ['balance-scale', '证监会']],
  shichangbu: [THREE, ['trophy', '全城选秀'], ['minibus', '巡回演出'], ['joker', '王牌对决']],
  xuanchuanbu: [THREE, ['megaphone', '通告'], ['memo', '公文'], ['cinema', '院线']],
  jituan: [THREE, ['office-building', '集团'], ['trophy', '排行'], ['identification-card', '成员']],
  jituanzhan: [THREE, ['crossed-swords', '阵容'], ['trophy', '积分榜'], ['scroll', '战报']],
  liaotian: [THREE, ['round-pushpin', '地区'], ['globe-showing-asia-australia', '世界'], ['office-building', '集团']],
  haoyou: [THREE, ['smiling-face-with-hearts', '好友'], ['star', '客串'], ['shopping-bags', '商店']],
  gerenxinxi: [THREE, ['film-frames', '影片'], ['glowing-star', '明星'], ['trophy', '奖项']],
  beibao: [THREE, ['backpack', '道具'], ['toolbox', '材料'], ['page-with-curl', '明星合同']],
  huodongshi: [FOUR, ['clipboard', '任务'], ['spiral-calendar', '签到'], ['ferris-wheel', '转盘'], ['admission-tickets', '拍摄券']],
  koubei: [TWO, ['thumbs-up', '口碑奖励'], ['bar-chart', '口碑等级']],
  licaijijin: [THREE, ['chart-increasing', '投资基金'], ['glowing-star', '明星基金']],
  youxizhongxin: [THREE, ['popcorn', '普通场'], ['crown', '高级场'], ['trophy', '排行榜']],
  dianyingjie: [THREE, ['scroll', '剧本'], ['trophy', '排行']],
  paihangbang: [TWO, ['trophy', '排行'], ['wrapped-gift', '奖励']],
  duanwei: [THREE, ['film-frames', '最佳影片'], ['money-bag', '总票房']],
  'duanwei/way': [THREE, ['rocket', '升档'], ['world-map', '历程']],
};

export const pictures: Recipes = Object.fromEntries(Object.entries(bars).flatMap(([folder, [width, ...tabs]]) => tabs.map(([emblem, word], place) => [`ui/${folder}/tab_${place}.png`, tab(emblem, word, width)])));
