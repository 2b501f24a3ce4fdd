import type { Launch } from '../src/Launch';
import { Director } from './Director';

declare const main: Launch;

/** The spotlight, and what can lie over it: dialogues and a rival's challenge. */
const LIGHT = 128;
/** Height of what takes taps anywhere, and where it says so. */
const HIGH = 1000;
const HINT = 1190;
const ahead: { [page: number]: string } = { 130: 'box_close1', 131: 'box_close1', 63: 'btn_challenge' };
/** Pages on which nobody points, and how they are left; the first star is chosen before. */
const ways: { [page: number]: string[] } = { 139: ['btn_close'], 129: ['star1', 'btn_sign'], 32: ['btn_close1'], 31: ['btn_close'], 21: ['btn_go'], 80: ['btn_close1'], 8: ['btn_close'], 7: ['btn_close'], 53: ['btn_close'], 29: ['btn_close'] };

interface Part {
  width: number;
  height: number;
  visible: boolean;
  toStage(point: object): { x: number; y: number };
}
interface Shown {
  isOpened: boolean;
  view?: Record<string, Part> & { children: Part[] };
  _guideEffect?: Part;
}

/** A new player who does what the tutorial shows, and goes on by themselves where it shows nothing. */
export class Beginner extends Director {
  /** Does the next thing; returns the step of the tutorial at which they did it. */
  async follow(): Promise<number> {
    let { step, taps } = await this.look();
    // What comes next may need a moment.
    for (let moment = 0; !taps && moment < 3; moment++) {
      await this.pass(200);
      ({ step, taps } = await this.look());
    }
    for (const place of taps ?? []) await this.tap(place, 300);
    if (taps) await this.pass(500);
    else await this.shoot();
    return step;
  }

  /** Where the tutorial wants a tap, if it does. */
  protected look(): Promise<{ step: number; taps?: { x: number; y: number }[] }> {
    return this.page.evaluate(
      ({ LIGHT, HIGH, HINT, ahead, ways }) => {
        const { uiRoot, guideMgr } = main.gameApp!;
        /** Open pages of a layer, the uppermost first. */
        const pagesOf = (layer: 'general' | 'top' | 'topUnder') => {
          const pages = [...(uiRoot[layer] as unknown as { _pages: Map<number, Shown> })._pages].filter(([, page]) => page.isOpened && page.view);
          return pages.sort(([, one], [, other]) => uiRoot[layer].children.indexOf(other as never) - uiRoot[layer].children.indexOf(one as never));
        };
        // Where a tap anywhere will do, it goes to the hint that says so.
        const middle = (part: Part) => part.toStage({ x: part.width / 2, y: part.height < HIGH ? part.height / 2 : HINT });
        const wanted = () => {
          const [splash] = pagesOf('topUnder').filter(([id]) => ways[id]);
          if (splash) return ways[splash[0]].map((name) => middle(splash[1].view![name]));
          const [over] = pagesOf('top').filter(([id]) => id === LIGHT || ahead[id]);
          if (over) return [over[0] === LIGHT ? over[1].view!.children.at(-1)!.toStage({ x: 0, y: 0 }) : middle(over[1].view![ahead[over[0]]])];
          const [page] = pagesOf('general');
          const hand = (page?.[1] ?? (uiRoot.HUD.getPage(6) as unknown as Shown))._guideEffect;
          if (hand) return [hand.toStage({ x: 0, y: 0 })];
          return page && ways[page[0]]?.map((name) => middle(page[1].view![name]));
        };
        const scale = innerWidth / main.stage.width;
        return { step: guideMgr.yindao_id, taps: wanted()?.map(({ x, y }) => ({ x: x * scale, y: y * scale })) };
      },
      { LIGHT, HIGH, HINT, ahead, ways },
    );
  }
}
