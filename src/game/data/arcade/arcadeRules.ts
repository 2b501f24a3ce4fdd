import { Sync } from '../../../utils/Sync';
import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* The shooting gallery, as the game shows it and the server counts it. */

/** Kinds of rounds. */
export const ORDINARY = 1;
export const ADVANCED_ROUND = 2;
/** Bullets a shot, by the gun's rate. */
export const RATES = [1, 10];
/** Seconds between two shots. */
export const SHOT_PAUSE = 0.25;
/** How the prizes of a rope ride: from where to where, pixels a second, and how often one comes, in milliseconds. */
export const ropes = [
  { from: { x: -120, y: 505 }, to: { x: 720, y: 566 }, speed: 60, every: 4800 },
  { from: { x: 720, y: 242 }, to: { x: -122, y: 315 }, speed: 75, every: 3000 },
] as const;
/** Places of the ranking. */
export const RANKED_PLACES = 50;

/** The targets of a round, from the first on. */
export const targetsOf = (mode: number): Row<'tb_jifen_reward'>[] => Template.data.tb_jifen_reward.filter(({ jifen_type }) => jifen_type === mode);

/** What comes next on each rope, as pairs of quality and weight out of ten thousand. */
export const ALL_WEIGHTS = 10000;
export function ropeWeights(mode: number): (readonly number[])[] {
  const { low_show1, low_show2, tall_show1, tall_show2 } = Template.getGame_configTempById(1);
  return mode === ORDINARY ? [low_show1, low_show2] : [tall_show1, tall_show2];
}

/** Prizes of a quality or a better one that can ride through a round: three times the usual scatter more than on average. */
export function mostPrizes(mode: number, quality: number): number {
  const time = Template.getGame_configTempById(1).game_time[mode - 1];
  const average = ropeWeights(mode).reduce((sum, weights, rope) => {
    const share = pairsOf(weights).reduce((all, [present, weight]) => (present >= quality ? all + weight : all), 0) / ALL_WEIGHTS;
    return sum + share * (1 + (1000 * time) / ropes[rope].every);
  }, 0);
  return Math.ceil(average + 3 * Math.sqrt(average));
}

/** Shots that can hit one prize as long as it rides, after so many freezes. */
export const mostHits = (freezes: number): number =>
  (Math.max(...ropes.map(({ from, to, speed }) => Math.abs(to.x - from.x) / speed)) + freezes * Template.getGame_configTempById(1).stop_bufftime) / SHOT_PAUSE;

/** Bullets to buy in the middle of a round: how many, for how many diamonds, and from which VIP level on. */
export interface BulletPack {
  bullets: number;
  diamonds: number;
  vip: number;
}
export function bulletPacks(mode: number): BulletPack[] {
  const { buy_bullet, buy_bullet1 } = Template.getGame_configTempById(1);
  const pairs = mode === ORDINARY ? buy_bullet : buy_bullet1;
  return Array.from({ length: 3 }, (_, pack) => ({
    bullets: pairs[2 * pack],
    diamonds: pairs[2 * pack + 1],
    vip: Template.data.tb_vip.find(({ bullets_limit }) => bullets_limit === pack + 1)?.id ?? 0,
  }));
}

/** What a place of the ranking brings. */
export const rankReward = (place: number): readonly number[] =>
  place ? (Template.data.tb_jifen_rank.find(({ rank_max }) => rank_max >= place)?.rank_reward ?? []) : [];

/** What the last ranking brought a player, and when they took it. */
export interface RankRecord {
  tm: number;
  is_get: number;
  reward: number[];
}
const holds = (record: RankRecord | undefined, now: number): record is RankRecord => !!record?.tm && record.tm <= now && now < record.tm + Sync.DAY_SECONDS;
export const canTakeReward = (record: RankRecord | undefined, now: number): boolean => holds(record, now) && !record.is_get;
export const hasTakenReward = (record: RankRecord | undefined, now: number): boolean => holds(record, now) && record.is_get > record.tm;

/** What a hit brought, as the server tells it. */
export interface HitAnswer {
  oid: string;
  isHit: boolean;
  hit_rewards: number[];
  jifen: number;
  crit: number;
  jifen_rewards: number[];
}

/** Adds up what comes more than once in a list such as "3|2|5|1|3|4"; the best things first. */
export function winningsOf(text: string): number[] {
  const counts = new Map<number, number>();
  const numbers = text ? text.split('|').map(Number) : [];
  for (const [id, count] of pairsOf(numbers)) counts.set(id, (counts.get(id) ?? 0) + count);
  const quality = (item: number): number => Template.getItemTempById(item)?.quality ?? 0;
  return [...counts].sort(([one], [other]) => quality(other) - quality(one) || one - other).flat();
}
