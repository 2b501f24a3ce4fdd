import type { Page } from 'playwright';
import type { Launch } from '../../src/Launch';
import { PageDef } from '../../src/game/gui/PageDef';
import type { Eyes, Place } from './eyes';

declare const main: Launch | undefined;
declare const eyes: Eyes;

/** What somebody taps on a page to get on: the first of these that shows. */
export type Ways = { readonly [page: number]: readonly string[] };

/** How a page is left that nobody has told about, and the one that wants another way. */
const WAYS_OUT = ['btn_close', 'btn_close1', 'box_close', 'box_close1', 'btn_home'];
const leaving: Ways = { [PageDef.ONEBUTTONEALERT]: [...WAYS_OUT, 'btn_sure'] };
/** The way into the game. */
const road: Ways = {
  [PageDef.ONEBUTTONEALERT]: ['btn_sure'],
  [PageDef.CARTOON_PAGE]: ['btn_next'],
  [PageDef.LOGIN_SERVER_LIST]: ['server_list'],
  [PageDef.LOGIN_PAGE]: ['btn_enter'],
  [PageDef.LOGINC]: ['input_ZhangHao'],
};
/** What tells one time from the next, where the same control is tapped again. */
const signs: { readonly [page: number]: string } = { [PageDef.ONEBUTTONEALERT]: 'lb_content', [PageDef.CARTOON_PAGE]: 'img' };

/** Pages that open by themselves come one after the other: so many looks after the last one there are no more. */
const QUIET = 8;

const nameOf = (page: number): string => Object.keys(PageDef).find((name) => PageDef[name as keyof typeof PageDef] === page) ?? `${page}`;

/** Somebody before the screen, who sees what shows there, taps and types. Pages go by their numbers in `PageDef`, controls by their names. */
export class Player {
  /** What they had before them on the way into the game: alerts by their words, pictures of the comic by their names, other pages by the control that leads on. */
  readonly story: string[] = [];

  /** Milliseconds of play between two taps. */
  protected readonly pause: number = 500;

  constructor(
    readonly page: Page,
    protected readonly account = 'Ada',
  ) {}

  /** Taps a control, once it shows and rests. Pages that lie over its own are closed. */
  async tap(page: number, control: string): Promise<void> {
    let before: Place | undefined;
    await this.until(
      async () => {
        const { over, place } = await this.placeOf(page, control);
        if (over) await this.tapAt(over);
        const rests = place && before && place.x === before.x && place.y === before.y;
        before = place;
        return rests;
      },
      `${nameOf(page)} shows ${control}`,
    );
    await this.tapAt(before!);
  }

  /** Opens a page without the way to it. */
  async open(page: number): Promise<void> {
    await this.page.evaluate((page) => main!.gameApp!.uiRoot.openPageByConfig(`${page}`), page);
    await this.until(page);
  }

  async tapAt({ x, y }: Place): Promise<void> {
    await this.page.mouse.click(x, y);
    await this.pass(this.pause);
  }

  /** Lets the game go on until something is so, or until a page is open. */
  async until(wish: number | (() => unknown), what = typeof wish === 'number' ? `${nameOf(wish)} is open` : `${wish}`): Promise<void> {
    const isSo = typeof wish === 'number' ? async () => (await this.openPages()).includes(wish) : wish;
    // Only for what will never be: no test knows how fast the machine is.
    for (const end = performance.now() + 240_000; !(await isSo()); await this.pass(100)) {
      if (performance.now() > end) throw new Error(`It never came so far that ${what}. ${await this.sight()}`);
    }
  }

  /** Numbers of the pages that are open, the uppermost first. */
  openPages(): Promise<number[]> {
    return this.page.evaluate(() => eyes.pages().map(({ id }) => id));
  }

  /** What a control says; nothing while it doesn't show. */
  read(page: number, control: string): Promise<string | undefined> {
    return this.page.evaluate(
      ([page, control]) => {
        const open = eyes.pages().find(({ id }) => id === page);
        return open && eyes.find(open.view, control)?.text;
      },
      [page, control] as const,
    );
  }

  /** Lets time pass for the game at once, and waits until the server has answered whatever it was asked, however busy the machine is. */
  async pass(time: number): Promise<void> {
    await this.page.evaluate(async (time) => {
      if (typeof main === 'undefined') return;
      main.clock.advance(time);
      await fetch('/adapter/', { method: 'POST' }).catch(() => {});
    }, time);
  }

  /** Takes a picture of the screen, for whoever wants to see it: `build/shots/<name>.png`. */
  async screenshot(name: string): Promise<void> {
    while (await this.page.evaluate(() => main!.loader.busy)) await this.pass(100);
    // A frame is drawn ten times a second.
    await this.page.waitForTimeout(200);
    await this.page.screenshot({ path: `build/shots/${name}.png` });
  }

  /** Goes on from whatever shows until the main screen does. */
  async enter(): Promise<void> {
    while (!(await this.isInGame())) await this.step();
  }

  /** Does the next thing on the way into the game, once there is one. */
  async step(): Promise<void> {
    const { page, story } = this;
    const next = await this.look(road);
    if (!next) return void (await page.waitForTimeout(50));
    // Pages of the game may open already.
    if (next.page in road && story.at(-1) !== next.sign) story.push(next.sign);
    await page.mouse.click(next.x, next.y);
    if (next.page === PageDef.LOGINC) {
      await page.keyboard.press('Control+A');
      await page.keyboard.type(this.account);
      await page.keyboard.press('Enter');
    }
    // Nobody taps faster.
    await page.waitForTimeout(200);
  }

  /** Waits for the main screen of whoever needs no login. Nothing hurries it: what a server doesn't answer in time is given up. */
  async arrive(): Promise<void> {
    while (!(await this.isInGame())) await this.page.waitForTimeout(50);
  }

  /** Leaves what opens by itself, until nothing more comes. Pages that are left in a way of their own are closed without it. */
  async settle(): Promise<void> {
    // Later ones would come between two taps.
    await this.page.evaluate(() => void (main!.gameApp!.uiRoot.general.offer = () => false));
    for (let quiet = 0; quiet < QUIET; quiet++) {
      const out = await this.look({ [PageDef.HUD_PAGE]: [] });
      await this.goOn(out);
      if (out || (quiet === QUIET - 1 && (await this.closeAll()))) quiet = -1;
    }
  }

  /** Closes all pages; says whether there were any. */
  private closeAll(): Promise<boolean> {
    return this.page.evaluate(() => {
      const { general } = main!.gameApp!.uiRoot;
      const were = general.isHavePage;
      general.closeAll();
      return were;
    });
  }

  isInGame(): Promise<boolean> {
    return this.page.evaluate(
      (hud) => eyes.pages().some(({ id }) => id === hud) && main!.gameApp!.network.connected && !main!.gameApp!.isReconnect,
      PageDef.HUD_PAGE,
    );
  }

  protected async goOn(next: Place | undefined): Promise<void> {
    if (next) await this.tapAt(next);
    else await this.idle();
  }

  /** There is nothing to do. */
  protected idle(): Promise<void> {
    return this.pass(this.pause);
  }

  /** For whoever has to find out what went wrong. */
  async sight(): Promise<string> {
    return `Open are ${(await this.openPages()).map(nameOf).join(', ')}.`;
  }

  /** What to tap next: a control that leads on, or the way out of a page that nobody has told about. With `led` they follow the tutorial's hand, and leave no page that it may be in. */
  protected look(ways: Ways, led = false): Promise<(Place & { page: number; sign: string }) | undefined> {
    return this.page.evaluate(
      ({ ways, led, signs, leaving, WAYS_OUT, LIGHT }) => {
        for (const { id: page, layer, view, rests, _guideEffect: hand } of eyes.pages()) {
          // What the light darkens takes no taps, so everybody follows it.
          const finger = page === LIGHT ? view.children.at(-1) : led && hand;
          if (finger) return { ...eyes.place(finger, { x: 0, y: 0 }), page, sign: 'finger' };
          // Over the game's pages lie some that only show something.
          const covers = layer === 'general' || page in ways;
          for (const way of ways[page] ?? (led && covers ? [] : (leaving[page] ?? WAYS_OUT))) {
            const part = eyes.find(view, way);
            const sign = view[signs[page]];
            // What came just now takes no taps yet.
            if (part) return rests ? { ...eyes.place(part), page, sign: sign?.text ?? sign?.skin ?? way } : undefined;
          }
          if (covers) return undefined;
        }
        return undefined;
      },
      { ways, led, signs, leaving, WAYS_OUT, LIGHT: PageDef.LOCK_MASK },
    );
  }

  /** Where a control shows, or else the way out of a page that lies over it. */
  private placeOf(page: number, control: string): Promise<{ over?: Place; place?: Place }> {
    return this.page.evaluate(
      ({ page, control, leaving, WAYS_OUT }) => {
        const open = eyes.pages();
        const own = open.findIndex(({ id }) => id === page);
        // What came just now takes no taps yet.
        if (own >= 0 && !open[own].rests) return {};
        for (const { id, view } of open.slice(0, Math.max(0, own))) {
          const out = (leaving[id] ?? WAYS_OUT).map((way) => eyes.find(view, way)).find((part) => part);
          if (out) return { over: eyes.place(out) };
        }
        const part = open[own] && eyes.find(open[own].view, control);
        const place = part && eyes.place(part);
        // What makes room for a page rests beside the screen.
        return place && place.x > 0 && place.x < innerWidth && place.y > 0 && place.y < innerHeight ? { place } : {};
      },
      { page, control, leaving, WAYS_OUT },
    );
  }
}
