import type { Skin } from '../../../../engine';
import { EnumToString } from '../../../data/EnumToString';
import type { ServerRecord } from '../../LoginRoad';
import { Path } from '../../../PathConst';

/** States of a game server. @public */
export const NOSERVER = 0;
export const SERVER = 1;
export const MAINTENANCE = 2;
export const STOP = 3;

/** What is special about an open one: nothing, busy, recommended, new. */
export const NORMAL = 0;
export const HOT = 1;
export const TUIJIAN = 2;
export const NEW = 3;

const dots: Record<number, string> = { [NORMAL]: 'tu_dian2', [HOT]: 'tu_dian4', [TUIJIAN]: 'tu_dian3', [NEW]: 'tu_dian4' };

/** The picture of a server's state; null for a server that is none. */
export function dotOf(state: number, flag: number): Skin | null {
  if (state !== SERVER && state !== MAINTENANCE && state !== STOP) return null;
  const name = state === SERVER ? dots[flag] : 'tu_dian1';
  return name ? `${Path.ui}denglu/${name}.png` : '';
}

/** "s25 - 星河片场": the number of a server, and the name that it may have. */
export function labelOf({ sid, show_name }: Pick<ServerRecord, 'sid' | 'show_name'>): string {
  return show_name ? `s${sid} - ${EnumToString.getPlayerName(show_name, false, 12, true)}` : `s${sid}`;
}
