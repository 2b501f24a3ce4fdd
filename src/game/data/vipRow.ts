import { Template } from './Template';
import type { Row } from './Template';

/** What a VIP level allows. A player without one has what level 1 has: the table begins there. */
export const vipRow = (level: number): Row<'tb_vip'> => Template.getVipTempById(Math.max(level, 1))!;
