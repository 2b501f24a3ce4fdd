/*
 * Turns short lists into the rows of the arcade's tables: what rides by, the settings of a game,
 * and rewards for scores and places. Prizes go from lines through portionOf, which adds count and
 * worth, into tb_game_reward. Except for the single settings row, ids come from positions in the
 * lists, so an insertion in the middle renumbers what follows.
 */
import { item, lesson } from './ids';
import type { Rows } from './rows';

const { diamonds, dollarsByBlock: dollars, arcadeTicket, promotion, loudspeaker, drawTicket, searchTicket, expectationBooster, freeze, shotgun, marketTicket, prestige, coatings, brick, steel, glass, marble, blueprint, filmCard, tenDrawTicket, luckyCharm } = item;

/** What rides across the field: for each mode and line, things of every quality that the weights name. */
const lines: [mode: number, line: number, prizes: number[]][] = [
  [1, 1, [lesson(0, 2), lesson(1, 2), lesson(2, 2), brick, steel, glass, loudspeaker, lesson(3, 3), lesson(4, 3), promotion, marketTicket, dollars]],
  [1, 2, [steel, glass, lesson(0, 3), lesson(1, 3), lesson(2, 3), promotion, coatings, dollars, expectationBooster, drawTicket, diamonds]],
  [2, 1, [lesson(0, 3), lesson(2, 3), steel, glass, promotion, marketTicket, marble, lesson(1, 4), lesson(3, 4), prestige, diamonds, drawTicket]],
  [2, 2, [lesson(0, 4), lesson(2, 4), lesson(4, 4), marble, coatings, searchTicket, drawTicket, luckyCharm, blueprint, diamonds, filmCard, tenDrawTicket]],
];
/** What comes off at a time, and what that is worth in diamonds. */
const portions: { [item: number]: [count: number, worth: number] | undefined } = {
  [brick]: [4, 2], [steel]: [1, 2], [promotion]: [1, 2], [dollars]: [3, 2], [glass]: [1, 3], [coatings]: [2, 3], [prestige]: [4, 3], [marketTicket]: [1, 5],
  // Diamonds are money, and count twice.
  [diamonds]: [3, 6], [loudspeaker]: [1, 10], [marble]: [1, 10], [expectationBooster]: [1, 20], [luckyCharm]: [1, 30], [filmCard]: [1, 50], [searchTicket]: [1, 60],
  [blueprint]: [1, 60], [drawTicket]: [1, 180], [tenDrawTicket]: [1, 1700],
};
/**
 * Worth triples with each quality; the keys must cover the qualities that portionOf tries.
 */
const lessonWorth: { [quality: number]: number } = { 2: 2, 3: 6, 4: 18 };
function portionOf(prize: number): { count: number; worth: number } {
  // What has no entry in portions is taken for a lesson, one at a time. Its quality is the one
  // whose ids from lesson(0, q) to lesson(4, q) enclose it: lesson(1, 4) gives [1, 18]. Any other
  // new prize needs its own entry, or its worth is undefined.
  const [count, worth] = portions[prize] ?? [1, lessonWorth[[2, 3, 4].find((quality) => prize >= lesson(0, quality) && prize <= lesson(4, quality))!]];
  return { count, worth };
}

/**
 * Numbered in a second pass, because the inner index restarts with each line: the first has 12
 * prizes, so the second begins at id 13.
 */
export const tb_game_reward: Rows<'tb_game_reward'> = lines.flatMap(([game_type, reward_type, prizes]) => prizes.map((reward_goods) => ({ game_type, reward_type, reward_goods, ...portionOf(reward_goods) }))).map((prize, index) => ({ id: index + 1, ...prize }));

/** Hours at which tickets come. */
export const TICKET_HOURS = [9, 12, 18, 21];

/**
 * The weights in each of the four show lists add up to 10000, so 1500 means 15 percent.
 */
export const tb_game_config: Rows<'tb_game_config'> = [
  {
    id: 1,
    game_time: [60, 90],
    VIP_level: 3,
    play_deplete: [arcadeTicket, 1],
    gift_CD: [...TICKET_HOURS],
    stop_deplete: 10,
    stop_CD: 15,
    stop_bufftime: 5,
    shotgun_deplete: 15,
    shotgun_CD: 20,
    shotgun_bufftime: 10,
    // Quality and weight of what comes next.
    low_show1: [2, 5000, 3, 3500, 4, 1500],
    low_show2: [3, 6000, 4, 3000, 5, 1000],
    tall_show1: [3, 5500, 4, 3500, 5, 1000],
    tall_show2: [4, 6000, 5, 3700, 6, 300],
    low_showreward: [lesson(2, 2), lesson(0, 3), promotion, drawTicket, diamonds],
    high_showreward: [lesson(2, 4), searchTicket, blueprint, filmCard, tenDrawTicket],
    buy_bullet: [20, 10, 50, 20, 150, 50],
    buy_bullet1: [20, 20, 50, 40, 150, 100],
    bullets: [80, 120],
  },
];

const targets = [[200, 500, 1000, 1800, 3000, 5000], [500, 1200, 2500, 4500, 6500, 9000]];
const targetRewards = [[dollars, 5], [promotion, 2], [diamonds, 2, freeze, 1], [diamonds, 3, marketTicket, 1], [diamonds, 5, shotgun, 1], [diamonds, 10, expectationBooster, 1]];
/**
 * Both modes share the rewards, step by step: the third target of the second mode is id 9, needs
 * 2500 and pays 2 diamonds and 1 freeze.
 */
export const tb_jifen_reward: Rows<'tb_jifen_reward'> = targets.flatMap((scores, mode) =>
  scores.map((grade_need, step) => ({ id: scores.length * mode + step + 1, jifen_type: mode + 1, grade_need, reward: targetRewards[step] })));

/**
 * The ranges join without gaps up to place 50. The second item changes after the third range:
 * shotgun 5, 4, 3, then freeze 3, 2, 1.
 */
export const tb_jifen_rank: Rows<'tb_jifen_rank'> = [[1, 1], [2, 2], [3, 3], [4, 10], [11, 20], [21, 50]].map(([rank_min, rank_max], index) => ({
  id: index + 1,
  rank_min,
  rank_max,
  rank_reward: [diamonds, [200, 150, 100, 60, 40, 20][index], index < 3 ? shotgun : freeze, index < 3 ? 5 - index : 6 - index],
}));

