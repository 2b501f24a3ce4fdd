import type { Node, ScrollPanel } from '../../../../engine';
import { Sync } from '../../../../utils/Sync';
import type { StockNotice } from '../../../managers/StockNotice';

/** A cell, for a day or for a line. */
type Row = Node & { dataSource: unknown };

/** Lays lines of news below one another, the newest first, under the headings of their days. Returns whether there are any. */
export function layDays(panel: ScrollPanel, notices: readonly StockNotice[], now: number, heading: () => Row, cell: () => Row): boolean {
  for (const child of [...panel.children]) child.destroy();
  const today = Sync.getDayZeroTime(now);
  // The day before may have been an hour shorter.
  const yesterday = Sync.getDayZeroTime(today - 1);
  const days = [
    ['今天', (time: number) => time >= today],
    ['昨天', (time: number) => time >= yesterday && time < today],
    ['更早', (time: number) => time < yesterday],
  ] as const;
  const lines = notices.filter(({ id }) => id).sort((one, other) => other.time - one.time);
  let y = 0;
  const lay = (part: Row, record: string | StockNotice): void => {
    part.dataSource = record;
    panel.addChild(part).moveTo(part.anchorX * part.width, y + part.anchorY * part.height);
    y += part.height;
  };
  for (const [day, holds] of days) {
    const group = lines.filter(({ time }) => holds(time));
    if (group.length) lay(heading(), day);
    for (const notice of group) lay(cell(), notice);
  }
  return lines.length > 0;
}
