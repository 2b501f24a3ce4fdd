import type { List, Node } from '../../../engine';
import { fitEdges } from './softEdges';

/** A sheet with a list, as high as it is drawn at most. */
export interface Sheet {
  /** All of it. It keeps to the middle of where it was drawn. */
  whole: Node;
  /** What is as high as the sheet. */
  papers: readonly Node[];
  list: List;
  /** Moves up into the room that nothing needs, when that is above the list. */
  raised?: Node;
  /** What stands below the list. */
  below?: readonly Node[];
  /** Room for what is said when the list is empty. */
  empty?: number;
}

/** Lets a sheet end with its content. Call the result whenever the list has its records, with how much of the room around it nothing needs now. */
export function fitSheet({ whole, papers, list, raised, below = [], empty = 0 }: Sheet): (unused?: number) => void {
  const most = list.height;
  const rest = whole.y;
  const top = raised?.y ?? 0;
  let saved = 0;
  return (unused = 0) => {
    list.height = Math.min(most, list.array.length ? list.reach : empty);
    fitEdges(list);
    const less = Math.max(0, most - list.height + unused);
    for (const paper of papers) paper.height += saved - less;
    for (const part of below) part.y += saved - less;
    if (raised) raised.y = top - unused;
    whole.y = rest + less / 2;
    saved = less;
  };
}
