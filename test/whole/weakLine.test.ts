import './canvas';
import { beforeAll, expect, it } from 'vitest';
import { MemorySocket } from '../../server/MemorySocket';
import { give } from '../../server/rules/items';
import type { Node } from '../../src/engine';
import { GameConnection } from '../../src/GameConnection';
import { item } from '../../src/game/data/item';
import { shopPrice } from '../../src/game/data/shop/shopRules';
import { Template } from '../../src/game/data/Template';
import { GameScope } from '../../src/game/gui/base/GameScope';
import { PageDef } from '../../src/game/gui/PageDef';
import { BOUGHT } from '../../src/hanlder/results';
import { lot } from '../../src/utils/lot';
import { loadContent, WholeGame } from './WholeGame';

/** So many people play, with this luck. Other moments, and more of them: `PEOPLE=500 LUCK=blue npm test -- whole/weakLine`. */
const { PEOPLE = 10, LUCK = 'a ferry' } = process.env;
/** So often each of them buys something. */
const PURCHASES = 8;
/** Milliseconds after which nobody believes any more that the game comes back. */
const PATIENCE = 120_000;

beforeAll(loadContent);

const tap = (button: Node | undefined): void => void button?.emit('click', undefined as never);

/** Somebody plays on the way, where lines are slow and break. */
class Traveller {
  readonly game = new WholeGame(new Date(2026, 5, 11, 10, 40).getTime(), undefined, { tutorial: false });
  /** What has happened, for whoever looks for a fault. */
  readonly story: string[] = [];
  /** The present one. */
  line: MemorySocket | undefined;

  /** Whether it will break, and how many of the next ones. */
  private isDoomed = false;
  private breaks = 0;
  private draws = 0;

  constructor(
    private readonly luck: string,
    /** Milliseconds that a kilobyte takes. */
    pace?: number,
  ) {
    let chances = 0;
    Math.random = () => lot(luck, 'chance', chances++);
    this.hide(false);
    this.game.connect = () => {
      this.tell('a line opens');
      this.line = new MemorySocket(this.game.world, pace ?? Math.max(0, this.upTo(120) - 40));
      this.isDoomed = false;
      if (this.breaks) this.breakSoon();
      return this.line;
    };
  }

  /** A number that is the same in each run. */
  upTo(most: number): number {
    return lot(this.luck, this.draws++) * most;
  }

  /** Lets the line break soon, and perhaps the next ones too. */
  enterTunnel(): void {
    this.breaks = 1 + Math.floor(this.upTo(3));
    if (this.line) this.breakSoon();
  }

  /** Looks at something else for a while. */
  lookAway(): void {
    const { clock } = this.game;
    clock.once(this, this.upTo(5000), () => {
      this.hide(true);
      clock.once(this, this.upTo(10_000), () => this.hide(false));
    });
  }

  /** Acts until something holds, the line has broken as often as it was to, and the game is back; says whether that came in time. */
  async until(holds: () => boolean, act: () => void): Promise<boolean> {
    const { clock } = this.game;
    const end = clock.now + PATIENCE;
    while (!holds() || !this.isBack) {
      if (clock.now > end) return false;
      if (holds()) this.lookAround();
      else act();
      await this.game.pass(this.upTo(1000));
    }
    await this.game.pass(500);
    return true;
  }

  /** Taps whatever leads into the game. */
  readonly goIn = (): void => {
    const { top } = this.game.app.uiRoot;
    const alert = top.getPage(PageDef.ONEBUTTONEALERT);
    if (alert) tap(alert.view.btn_sure);
    else if (top.getPage(PageDef.LOGINC)) {
      this.tell('logs in');
      top.close(PageDef.LOGINC);
      this.game.logIn('Ada');
    } else tap(top.getPage(PageDef.CARTOON_PAGE)?.view.btn_next);
  };

  /** Whether somebody is in the game. */
  readonly isIn = (): boolean => this.game.app['_networkState'] === GameConnection.NETWORK_STATE_LOGIN;

  private get isBack(): boolean {
    return !this.breaks && !this.isDoomed && !this.line!['closed'] && this.isIn() && !this.game.app.uiRoot.till.isBusy && this.knowsAll;
  }

  /** Whether the game knows what the server knows of the player. */
  private get knowsAll(): boolean {
    const { app, world } = this.game;
    return world.player(app.player!.getGuid()).objects.every((object) => app.objectMgr.Get(object.guid)?.Equals(object));
  }

  /** Whatever somebody looks at asks the server something. */
  private lookAround(): void {
    const { network } = this.game.app;
    if (network.connected && !network.isAsked) network.call_ping_pong();
  }

  /** Most lines break after some packets, on the way back into the game; others after some seconds. One end may not hear of it, or none. */
  private breakSoon(): void {
    const line = this.line!;
    const [client, server] = [this.upTo(1) < 0.6, this.upTo(1) < 0.6];
    this.breaks--;
    this.isDoomed = true;
    const end = (): void => {
      if (line !== this.line) return;
      this.isDoomed = false;
      this.tell(`it breaks, and ${client ? 'the' : 'no'} game and ${server ? 'the' : 'no'} server hears that`);
      line.end({ client, server });
    };
    const { clock, world } = this.game;
    if (this.upTo(1) < 0.3) return clock.once(this, this.upTo(15_000), end);
    let packets = Math.floor(this.upTo(16));
    world.options.onPacket = () => void (packets-- || clock.once(this, 0, end));
  }

  /** Phones say whether the game lies behind others. */
  private hide(isHidden: boolean): void {
    Object.assign(globalThis, { appInBackground: isHidden });
    if (!this.game.app.uiRoot) return;
    this.tell(isHidden ? 'looks away' : 'looks back');
    this.game.app.isBlur = isHidden;
  }

  private tell(what: string): void {
    this.story.push(`${Math.round(this.game.clock.now)} ${what}`);
  }
}

it('the game comes back from every break, and each purchase is paid and told once', async () => {
  const row = Template.getShopTempById(Template.getItemTempById(item.loudspeaker)!.shop_id)!;
  const faults: string[] = [];
  for (let person = 0; person < Number(PEOPLE); person++) {
    const luck = person ? `${LUCK} ${person}` : LUCK;
    const ada = new Traveller(luck);
    const { app, world } = ada.game;
    /** With its luck a fault comes again at once. */
    const note = (fault: string): void => void faults.push([`LUCK='${luck}': ${fault}`, ...ada.story].join('\n'));
    await app.loadFeatures();
    await PageDef.bringAll();
    ada.enterTunnel();
    if (!(await ada.until(ada.isIn, ada.goIn))) {
      note('never gets in');
      continue;
    }
    const player = world.player(app.player!.getGuid());
    world.act(() => give(player, [item.diamonds, 1e6]));
    await ada.until(ada.isIn, ada.goIn);
    let told = 0;
    new GameScope(app).result(BOUGHT, () => void told++);
    for (let purchase = 0; purchase < PURCHASES; purchase++) {
      ada.story.length = told = 0;
      const before = player.data.GetDiamond();
      const page = app.uiRoot.general.open(PageDef.ITEM_BUY_PAGE, (opened) => opened.setData(item.loudspeaker))!;
      ada.enterTunnel();
      if (ada.upTo(1) < 0.2) ada.lookAway();
      const isBack = await ada.until(
        () => !page.isOpened,
        () => tap(page.view.btn_buy),
      );
      const paid = (before - player.data.GetDiamond()) / shopPrice(row, 1, 0);
      if (!isBack || paid !== 1 || told !== 1) note(`${isBack ? 'back' : 'never back'}, paid ${paid}, told ${told}`);
      if (!isBack) break;
    }
  }
  expect(faults).toEqual([]);
});

it('a line that breaks while somebody is asked whether to play here and not elsewhere keeps nobody out', async () => {
  const ada = new Traveller(LUCK, 0);
  const { app } = ada.game;
  await app.loadFeatures();
  await PageDef.bringAll();
  await ada.until(ada.isIn, ada.goIn);
  ada.line!.end({ server: false });
  app.onBackToLogin();
  await ada.game.pass(500);
  ada.goIn();
  await ada.game.pass(500);
  expect(app.uiRoot.top.isOpened(PageDef.ONEBUTTONEALERT)).toBe(true);
  ada.line!.end();
  expect(await ada.until(ada.isIn, ada.goIn)).toBe(true);
});

it('a line is slow, but not broken, while it carries all that somebody has', async () => {
  const ada = new Traveller(LUCK, 2500);
  await ada.game.app.loadFeatures();
  await PageDef.bringAll();
  for (let second = 0; second < 60 && !ada.isIn(); second++) {
    ada.goIn();
    await ada.game.pass(1000);
  }
  expect(ada.isIn()).toBe(true);
  expect(ada.story.filter((event) => event.endsWith('opens'))).toHaveLength(1);
});
