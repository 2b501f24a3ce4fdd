import { Template } from '../../../data/Template';
import type { PlayerData } from '../../../object/PlayerData';

/** What the present target of the day brings: pairs of item and count. */
export const targetReward = (player: PlayerData): readonly number[] =>
  Template.getTargetTempById(player.GetCurJieQu())?.[`reward_${player.GetTodayTargetId() + 1}` as 'reward_1'] ?? [];
