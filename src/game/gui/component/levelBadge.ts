import type { component } from '../../../ui';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';
import { numbered } from '../base/numbered';
import { showRow } from './showRow';

/** The emblem of a tier of the duels. */
export const emblemOf = (tier: number): string => `${Path.ui}shichangbu/${Template.getWpdjrankTempById(tier)?.rank_icon2}.png`;

/** Shows a tier of the duels: its emblem, its name, and how many of its stars are won. */
export function showLevelBadge(badge: component.MarketLevelBadgeUI, tier: number): void {
  const row = Template.getWpdjrankTempById(tier);
  if (!row) return;
  badge.img_icon2.skin = emblemOf(tier);
  badge.img_icon1.skin = `${Path.ui}shichangbu/${row.rank_icon1}.png`;
  const marks = numbered(badge, 'img_star_');
  marks.forEach((mark, place) => (mark.skin = `${Path.ui}tongyong/tu_xing${place < row.rank_star ? '_jb4' : 7}.png`));
  showRow(marks, row.all_star);
}
