import { adsLeft } from '../../src/game/data/shop/moneyRules';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';

/** Counts a free reward of a kind, of which a day allows some. */
export function useAd({ data }: Player, kind: number): void {
  const taken = data.GetAdLimitCount(kind - 1);
  if (!adsLeft(kind, taken)) throw new Refusal();
  data.SetAdLimitCount(kind - 1, taken + 1);
}

/** Refuses what is paid for a video that was watched or a friend who was told: the client alone says so. Only developers are believed. */
export function needTrust({ world }: Player): void {
  if (!world.options.developer) throw new Refusal();
}
