import type { Label, Picture, Skin } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { levelOf } from '../../data/groups/groupRules';
import { Path } from '../../PathConst';

/** Room for the longest name of a group: its own members read it whole. */
export const WHOLE_NAME = 16;

/** The emblem that a group has chosen. Two that meet may have the same: whoever visits comes in dark colours. */
export const emblemOf = (icon: number, isAway = false): Skin => `${Path.ui}jituan/item_jt${icon}${isAway ? '_away' : ''}.png`;

/** The frame around it, which grows richer with the group's level. */
export const gradeFrameOf = (grade: number): Skin => `${Path.ui}jituan/item_jt_pz${grade}.png`;

/** A group as lists of them have it; the name as it is stored. */
interface Shown {
  icon_id: number;
  level: number;
  name: string;
  /** It is the other side of a battle. */
  isAway?: boolean;
}

/** Shows a group by its emblem, the frame that its level has earned, and its name, cut to a width. Views have some of them. */
export function groupSign({ icon, grade, name }: { icon?: Picture; grade?: Picture; name?: Label }, group: Shown, width?: number): void {
  if (icon) icon.skin = emblemOf(group.icon_id, group.isAway);
  const row = levelOf(group.level);
  if (grade && row) grade.skin = gradeFrameOf(row.grade);
  if (name) name.text = EnumToString.getPlayerName(group.name, false, width);
}
