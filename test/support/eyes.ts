import type { Launch } from '../../src/Launch';

declare const main: Launch | undefined;

/** A control as it is seen from outside; what it holds goes by its name. */
export interface Part {
  visible: boolean;
  parent: Part | null;
  width: number;
  height: number;
  text?: string;
  skin?: string;
  children: Part[];
  /** Those of a list. */
  cells?: (Part & { view: Part })[];
  /** Those of a bar of tabs. */
  items?: Part[];
  toStage(point: object): { x: number; y: number };
}
type View = Part & Record<string, Part | undefined>;

/** A page that lies on the screen. */
export interface OpenPage {
  id: number;
  layer: 'HUD' | 'general' | 'top' | 'topUnder';
  view: View;
  /** It has lain there long enough for a tap to be meant for it. */
  rests: boolean;
  /** The hand that points at something in it. */
  _guideEffect?: Part;
}

/** Where something is, in pixels of the window. */
export interface Place {
  x: number;
  y: number;
}

export interface Eyes {
  /** Pages that are open, the uppermost first. */
  pages(): OpenPage[];
  /**
   * What shows under a name: "btn_sure", "list" for the first cell of that list, "list.box_play" for that part of any cell, "btn_tab.1" for the
   * second tab, "image_select>btn_sure" for the second control where the first one shows.
   */
  find(view: View, path: string): Part | undefined;
  /** The middle of a part, or another point in it; where a tap anywhere on the screen will do, the hint that says so. */
  place(part: Part, point?: Place): Place;
}

/** Runs in the game's page before anything else there, and gives tests `eyes` to see with. */
export function openEyes(): void {
  /** Height of what takes taps anywhere, and how far above its foot it says so. */
  const HIGH = 1000;
  const HINT = 90;
  const seen = (part?: Part | null): boolean => !part || (part.visible && seen(part.parent));
  const eyes: Eyes = {
    pages() {
      const root = typeof main === 'undefined' ? undefined : main.gameApp?.uiRoot;
      if (!root) return [];
      return (['topUnder', 'top', 'general', 'HUD'] as const).flatMap((layer) => {
        const { _pages: pages } = root[layer] as unknown as { _pages: Map<number, OpenPage & { isOpened: boolean }> };
        const order = root[layer].children as unknown[];
        const open = [...pages].filter(([, page]) => page.isOpened && page.view);
        return open
          .sort(([, one], [, other]) => order.indexOf(other) - order.indexOf(one))
          .map(([id, { view, rests, _guideEffect }]) => ({ id, layer, view, rests, _guideEffect }));
      });
    },
    find(view, path) {
      const [mark, control = mark] = path.split('>');
      const one = (name: string): Part | undefined => {
        const [first, second] = name.split('.');
        const part = view[first];
        const cells = (part?.cells?.map(({ view }) => view) ?? [part?.items ?? part]) as (View | undefined)[];
        const parts = second ? cells.map((cell) => cell?.[second]) : [part];
        const found = parts.find((one) => one && seen(one));
        return found?.cells?.[0] ?? found;
      };
      return one(mark) && one(control);
    },
    place(part, point = { x: part.width / 2, y: part.height < HIGH ? part.height / 2 : part.height - HINT }) {
      const { left, width } = main!.stage.canvas.getBoundingClientRect();
      const scale = width / main!.stage.width;
      const { x, y } = part.toStage(point);
      return { x: left + x * scale, y: y * scale };
    },
  };
  // Ten frames a second are enough for a test, and several of them run side by side.
  const frames = {
    requestAnimationFrame: (run: FrameRequestCallback) => setTimeout(() => run(performance.now()), 100),
    cancelAnimationFrame: (frame: number) => clearTimeout(frame),
  };
  Object.assign(globalThis, frames, { eyes });
}
