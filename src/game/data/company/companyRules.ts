import type { PlayerDataField } from '../../object/PlayerDataField';
import { BIT_IS_QIYE_GET_SHENGCHAN } from '../../object/slots/playerdata';
import { sumIn } from '../pairs';
import { opensSystem, progressOf, systems, type Career } from '../systemRules';
import { Template, type Row } from '../Template';

/* The company's buildings: what may be built, and what they bring. The game shows it, and the server goes by it. */

export const BUILDINGS = 8;

/** What a building raises. */
export const BuildAttrKind = { TAKINGS: 0, STARS: 1, MARKET: 2, PUBLICITY: 3, DIRECTOR: 4, IDLE: 5, COLLECTION: 6, POSITIONS: 7 } as const;

/** Departments that the main quests unlock, and the systems that say so. */
export const unlockedBy: { readonly [building: number]: keyof typeof systems | undefined } = {
  2: 'SYS_OPEN_UN_LOCK_DY',
  3: 'SYS_OPEN_UN_LOCK_SCB',
  4: 'SYS_OPEN_UN_LOCK_XCB',
};

/** Buildings that nobody builds: they follow another one, so many levels behind. */
export const followers: readonly { building: number; follows: number; behind: number }[] = [
  { building: 5, follows: 0, behind: 1 },
  { building: 7, follows: 2, behind: 2 },
];

/** Levels of somebody's buildings, by their numbers. */
export interface Company {
  GetQiYeBuildLevel(building: number): number;
}

/** What a level of a building is, and what it costs. */
export const buildingRow = (type: number, level: number): Row<'tb_qy_jianshe'> | undefined =>
  Template.data.tb_qy_jianshe.find((row) => row.type === type && row.level === level);

/** Whether a building's door is open: most are, some wait for a quest. */
export function isUnlocked(player: Career, building: number): boolean {
  const system = unlockedBy[building];
  return !system || opensSystem(Template.getOpenTempById(systems[system])!, progressOf(player));
}

/** What the buildings of a company add to something, in percent. */
export function companyBonus(company: Company, kind: number): number {
  let sum = 0;
  for (let type = 0; type < BUILDINGS; type++) sum += sumIn(buildingRow(type, company.GetQiYeBuildLevel(type))?.add_atr ?? [], kind);
  return sum / 100;
}

/** How often a day a player may press for the production. */
export const mostPresses = (vip: number): number => Template.getConfigTempById(1).limit_shengchan + (Template.getVipTempById(vip)?.add_sc ?? 0);

type Producer = Pick<PlayerDataField, 'GetQiYeShengChanId' | 'GetQiYeShengChanExp' | 'GetQiYeCount' | 'GetVip' | 'GetPlayerBit'>;

/** What the order of the day waits for: to be taken, as it is done, or for another press. */
export function orderWaits(player: Producer): 'claim' | 'press' | undefined {
  const order = Template.getQy_shengchanTempById(player.GetQiYeShengChanId());
  if (!order || player.GetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN)) return undefined;
  if (player.GetQiYeShengChanExp() >= order.target) return 'claim';
  return player.GetQiYeCount() < mostPresses(player.GetVip()) ? 'press' : undefined;
}
