import type { GameApp } from '../../../GameApp';
import type { Picture } from '../../../engine';
import type { component } from '../../../ui';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';
import { numbered } from '../base/numbered';
import { showRow } from './showRow';

/** Shows as many marks as a star or a script has, in the colour of that number. */
export function showMarks({ starMgr }: GameApp, marks: readonly Picture[], count: number): void {
  for (const mark of marks) mark.skin = starMgr.getSkinBystarNum(count);
  showRow(marks, count);
}

/** Controls of a head with its frame and marks. */
type StarHead = Pick<component.PaiSheT_TXUI, 'image_head' | 'image_q' | 'star0' | 'star1' | 'star2' | 'star3' | 'star4' | 'star5'>;

/** Shows a star's head in the frame of their grade. */
export function showStarHead(app: GameApp, head: StarHead, star: number): void {
  const row = Template.getStarTempById(star);
  if (!row) return;
  head.image_head.skin = `${Path.icon}${row.icon}.png`;
  head.image_q.skin = app.starMgr.getQualityBystarNum(row.stars);
  showMarks(app, numbered(head, 'star'), row.stars);
}
