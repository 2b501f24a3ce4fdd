import { fadeEdges } from '../../../engine/fadeEdges';
import type { EdgeFades } from '../../../engine/fadeEdges';
import type { Node } from '../../../engine/Node';
import type { ScrollPanel } from '../../../engine/ScrollPanel';
import { logd } from '../../../utils/Log';

interface Point {
  x: number;
  y: number;
}
type Handler = (...data: never[]) => void;

/** Properties that a record may set, in this order. */
const ATTRIBUTES = ['x', 'y', 'width', 'height', 'alpha', 'scale', 'scaleX', 'scaleY', 'anchor', 'anchorX', 'anchorY', 'center', 'centerX', 'centerY'] as const;
/** Properties that stand for two at once. */
const BOTH: Record<string, readonly string[]> = { scale: ['scaleX', 'scaleY'], anchor: ['anchorX', 'anchorY'], center: ['centerX', 'centerY'] };

export type DisplayAttributes = Partial<Record<(typeof ATTRIBUTES)[number], number>> & { postion?: Point; parent?: Node; index?: number };

/** What a list or panel shows at present: where it lies in its parent, and which of its edges fade. */
const masks = new WeakMap<Node, { area: NonNullable<EdgeFades['area']>; kind: number }>();

/** Soft edges for what scrolls, and points of one control in the coordinates of its page. */
export class DisplayU {
  static readonly MASK_TYPE_NULL = 0;
  static readonly MASK_TYPE_RESET = 1;
  static readonly MASK_TYPE_NORMAL = 2;
  static readonly MASK_KIND_NULL = 0;
  static readonly MASK_KIND_ALL = 1;
  static readonly MASK_KIND_TOP = 2;
  static readonly MASK_KIND_BOTTOM = 3;
  static readonly MASK_KIND_MIDDLE = 4;
  static readonly MASK_KIND_LEFT = 5;
  static readonly MASK_KIND_RIGHT = 6;
  /** How deep an edge fades. */
  static readonly MASK_WIDTH = 50;
  static readonly MASK_HEIGHT = 50;

  /** Lets the upper and lower edge of a list fade while there is more beyond them. It hides what else its parent holds, so a list has a parent of its own. */
  static onScrollChange(view: ScrollPanel | null | undefined, request: number = DisplayU.MASK_TYPE_NORMAL): void {
    mask(view, request, true, [DisplayU.MASK_KIND_TOP, DisplayU.MASK_KIND_BOTTOM]);
  }

  /** Whether the edges of a list fade, or would if there were more beyond them. */
  static isSoft(view: ScrollPanel): boolean {
    return masks.has(view);
  }

  /** The same for the left and right edge. */
  static onHScrollChange(view: ScrollPanel | null | undefined, request: number = DisplayU.MASK_TYPE_NORMAL): void {
    mask(view, request, false, [DisplayU.MASK_KIND_LEFT, DisplayU.MASK_KIND_RIGHT]);
  }

  /** A point of a control in the coordinates of its page's view. */
  static targetToPageView(view: Node | null | undefined, point: Point): Point {
    let top = view;
    // Only a page knows whether it is open.
    while (top?.parent && !('isOpened' in top.parent)) top = top.parent as Node;
    return view && top && top !== view ? view.toStage(point, top) : point;
  }

  /** @public */
  static setMouseListener(target: Node | null | undefined, add: boolean, caller: object, ...handlers: (Handler | undefined)[]): void {
    if (!target) logd('this EventDispatcher is null');
    for (const handler of handlers) if (target && handler) DisplayU.setEventListener(target, add, 'click', caller, handler);
  }

  static setEventListener(target: Node | null | undefined, add: boolean, event: string, caller: object, handler: Handler): void {
    if (!target) logd('this EventDispatcher is null');
    else if (caller && handler && add) target.on(event, handler, caller);
    else if (caller && handler) target.off(event, handler as never, caller);
  }

  /** Sets several properties of a view at once. @public */
  static setCompAttr(view: Node, attributes: DisplayAttributes | null | undefined): void {
    const { postion, parent, index } = attributes ?? {};
    if (postion) view.moveTo(postion.x, postion.y);
    for (const name of ATTRIBUTES) {
      const value = attributes?.[name];
      if (value !== undefined) for (const property of BOTH[name] ?? [name]) Object.assign(view, { [property]: value });
    }
    if (parent) parent.addChildAt(view, index ?? parent.children.length);
  }
}

/** Finds out what a view has to show and draws it if that has changed. The kinds are those at its start and at its end. */
function mask(view: ScrollPanel | null | undefined, request: number, vertical: boolean, [first, last]: [number, number]): void {
  const parent = view?.parent as Node | null | undefined;
  if (!view || !parent) return;
  if (request === DisplayU.MASK_TYPE_NULL) {
    masks.delete(view);
    return fadeEdges(parent, null);
  }
  const { scrollBar } = view;
  if (scrollBar.vertical !== vertical) return;
  const { min, max, value } = scrollBar;
  if (min === max && request !== DisplayU.MASK_TYPE_RESET) return;
  const kind = min === max ? DisplayU.MASK_KIND_ALL : value <= min ? first : value >= max ? last : DisplayU.MASK_KIND_MIDDLE;

  const present = masks.get(view);
  if (present?.kind === kind) return;
  const area = present?.area ?? areaOf(view);
  masks.set(view, { area, kind });
  const before = kind === last || kind === DisplayU.MASK_KIND_MIDDLE;
  const behind = kind === first || kind === DisplayU.MASK_KIND_MIDDLE;
  const [start, end] = [before, behind].map((fades) => (fades ? (vertical ? DisplayU.MASK_HEIGHT : DisplayU.MASK_WIDTH) : 0));
  fadeEdges(parent, vertical ? { area, top: start, bottom: end } : { area, left: start, right: end });
}

/** Where a view lies in its parent. */
function areaOf(view: Node): NonNullable<EdgeFades['area']> {
  const { x, y, width, height } = view.shownArea;
  const corner = view.toParent({ x, y });
  return { x: corner.x, y: corner.y, width: width * view.scaleX, height: height * view.scaleY };
}
