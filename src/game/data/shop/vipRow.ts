import type { PlayerDataField } from '../../object/PlayerDataField';
import { Template, type Row } from '../Template';

/** What a VIP level allows. A player without one has what level 1 has: the table begins there. */
export const vipRow = (level: number): Row<'tb_vip'> => Template.getVipTempById(Math.max(level, 1))!;

/** Diamonds that somebody has to buy to reach a VIP level: it takes the points that the level before it names, one for each. */
export const diamondsToVip = (player: PlayerDataField, level: number): number =>
  Math.ceil((Template.getVipTempById(level - 1)?.vip_integra ?? 0) - player.GetVipJiFen());
