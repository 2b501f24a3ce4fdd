import { GlobalDef } from '../../../src/game/object/GlobalDef';
import type { Group } from './Group';
import { membership } from './membership';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';

/** A player's group and their place in it. Without one the request is refused, for that reason. */
export function needGroup(player: Player, type = 0, reason = 0): { group: Group; place: number } {
  const own = membership(player);
  if (!own) throw new Refusal(type, reason);
  return own;
}

/** Whether a group prepares for a battle: then nobody comes or goes. */
export const isPreparing = ({ world, data }: Group): boolean =>
  !!data.GetJiTuanPiPeiInfo() && world.object('globalobject', 'global').GetJiTuanFightState() === GlobalDef.JITUANFIGHT_TYPE_FIGHT;
