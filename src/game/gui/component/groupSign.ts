import { Path } from '../../PathConst';

/** The emblem that a group has chosen. */
export const emblemOf = (icon: number): string => `${Path.ui}jituan/item_jt${icon}.png`;

/** The frame around it, which grows richer with the group's level. */
export const gradeOf = (grade: number): string => `${Path.ui}jituan/item_jt_pz${grade}.png`;
