import type { Skin } from '../../../engine';
import type { component } from '../../../ui';
import { L } from '../../../utils/L';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';
import { numbered } from '../base/numbered';
import { showRow } from './showRow';

const FULL = 912;
const PROGRESS = 1025;

/** The emblem of a tier of the duels. */
export const duelEmblem = (tier: number): Skin => `${Path.ui}shichangbu/${Template.getWpdjrankTempById(tier)?.rank_icon2}.png`;

/** Shows a tier of the duels: its emblem, its name, and how many of its stars are won. */
export function showLevelBadge(badge: component.MarketLevelBadgeUI, tier: number): void {
  const row = Template.getWpdjrankTempById(tier);
  if (!row) return;
  badge.img_icon2.skin = duelEmblem(tier);
  badge.img_icon1.skin = `${Path.ui}shichangbu/${row.rank_icon1}.png`;
  const marks = numbered(badge, 'img_star_');
  marks.forEach((mark, place) => (mark.skin = `ui/tongyong/tu_xing${place < row.rank_star ? '_jb4' : 7}.png`));
  showRow(marks, row.all_star);
}

/** How far somebody has got in their tier, for a bar and its label. */
export function tierProgress(points: number, tier: number): { part: number; words: string } {
  const [row, next] = [Template.getWpdjrankTempById(tier), Template.getWpdjrankTempById(tier + 1)];
  if (!row || !next) return { part: 1, words: L.GetLang(FULL) };
  const [done, all] = [Math.floor(points - row.rank_score), next.rank_score - row.rank_score];
  return { part: Math.min(1, Math.max(0, done / all)), words: L.GetLang(PROGRESS, done, all) };
}
