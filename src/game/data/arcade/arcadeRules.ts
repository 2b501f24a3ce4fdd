import { Template, type Row } from '../Template';

/* The shooting gallery, as the game shows it and the server counts it. */

/** Kinds of rounds. */
export const ORDINARY = 1;
export const ADVANCED = 2;
/** Bullets a shot, by the gun's rate. */
export const RATES = [1, 10];
/** Places of the ranking. */
export const PLACES = 50;
const DAY = 86400;

/** The targets of a round, from the first on. */
export const targetsOf = (mode: number): Row<'tb_jifen_reward'>[] => Template.data.tb_jifen_reward.filter(({ jifen_type }) => jifen_type === mode);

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
const holds = (record: RankRecord | undefined, now: number): record is RankRecord => !!record?.tm && record.tm <= now && now < record.tm + DAY;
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
  for (let place = 0; place < numbers.length; place += 2) counts.set(numbers[place], (counts.get(numbers[place]) ?? 0) + numbers[place + 1]);
  const quality = (item: number): number => Template.getItemTempById(item)?.quality ?? 0;
  return [...counts].sort(([one], [other]) => quality(other) - quality(one) || one - other).flat();
}
