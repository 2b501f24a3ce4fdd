import type { Launch } from '../src/Launch';
import { Player } from './Player';

declare const main: Launch;

/** The main screen, and the page that drops tips in. */
const MAIN = 6;
const TIPS = 3;

/**
 * What somebody taps who makes a film: the number of a page, and one of its controls; the first one that can be seen. "list.box_play" is that
 * part of any cell of a list.
 */
const steps: [page: number, control: string][] = [
  [81, 'btn_close'], [82, 'btn_close'],
  [4, 'btn_sure'],
  [16, 'btn_sure'],
  [20, 'btn_JuBenXuanZe'], [20, 'view_1'],
  [24, 'btn_PaiShe'],
  [39, 'btn_close'],
  [18, 'list.box_play'], [18, 'list.box_pick'], ...[0, 1, 2, 3, 4].map((role): [number, string] => [18, `player${role}.btn_add`]), [18, 'btn_play'],
  // A genre is chosen already when one is marked.
  [25, 'list.image_select>btn_sure'], [25, 'list.image_icon'],
  ...[153, 36, 142, 14, 106, 141].map((page): [number, string] => [page, 'btn_close']),
  [15, 'btn_close1'],
  [47, 'btn_sure'],
  ...[17, 110, 59, 62].map((page): [number, string] => [page, 'btn_close']),
  [MAIN, 'btn_shot'],
];

/** A control as it is seen from outside; what it holds goes by its name. */
interface Part {
  visible: boolean;
  parent: Part | null;
  width: number;
  height: number;
  /** Cells of a list, which have views of their own. */
  cells?: { view: Part }[];
  toStage(point: object): { x: number; y: number };
}
type Named = Part & Record<string, Part | undefined>;

/** Somebody who shoots films, and lets no time pass between two taps. */
export class Director extends Player {
  /** Milliseconds of play between two taps. */
  protected readonly pause: number = 700;

  /** Does the next thing for the film in hand; returns the state that it is in. */
  async shoot(): Promise<number> {
    const { state, at } = await this.page.evaluate(({ steps, MAIN, TIPS }) => {
      const { uiRoot, player } = main.gameApp!;
      const pages = ['general', 'topUnder'].flatMap((layer) => [...(uiRoot[layer as 'general'] as unknown as { _pages: Map<number, { isOpened: boolean; view?: Named }> })._pages]);
      const [id, { view }] = pages.filter(([id, { isOpened, view }]) => isOpened && view && id !== TIPS).at(-1) ?? [MAIN, { view: uiRoot.HUD.getPage(MAIN)!.view as unknown as Named }];
      const seen = (part?: Part | null): boolean => !part || (part.visible && seen(part.parent));
      const find = (path: string): Part | undefined => {
        const [first, second] = path.split('.');
        const part = view![first];
        const parts = second ? (part?.cells?.map(({ view }) => view) ?? [part]).map((holder) => (holder as Named | undefined)?.[second]) : [part];
        return parts.find((one) => one && seen(one));
      };
      // A page that they don't know is closed.
      const known = steps.filter(([page]) => page === id);
      for (const [, way] of known.length ? known : [[id, 'btn_close'] as const]) {
        const [mark, control = mark] = way.split('>');
        const part = find(mark) && find(control);
        if (!part) continue;
        const { x, y } = part.toStage({ x: part.width / 2, y: Math.min(part.height / 2, 300) });
        const { width } = main.stage;
        return { state: player!.GetFilmState(), at: { x: (x * innerWidth) / width, y: (y * innerWidth) / width } };
      }
      return { state: player!.GetFilmState(), at: undefined };
    }, { steps, MAIN, TIPS });
    if (at) await this.tap(at);
    else await this.idle();
    return state;
  }

  protected async tap({ x, y }: { x: number; y: number }, pause = this.pause): Promise<void> {
    await this.page.mouse.click(x, y);
    await this.pass(pause);
  }

  /** There is nothing to do for the film. */
  protected idle(): Promise<void> {
    return this.pass(700);
  }

  /** Lets time pass for the game at once, and gives the server a moment. */
  protected async pass(time: number): Promise<void> {
    await this.page.evaluate((time) => main.clock.advance(time), time);
    await this.page.waitForTimeout(20);
  }

  /** Titles of the films that hang on the main screen. */
  async posters(): Promise<string[]> {
    return this.page.evaluate(() => (main.gameApp!.uiRoot.HUD.getPage(6)!.view.list_film.array as { info: { name: string } }[]).map(({ info }) => info.name));
  }
}
