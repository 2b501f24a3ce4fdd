/*
 * Follows players through login, connection and return, with a server that can be killed and
 * started again at a chosen moment. Each test opens its own server and one or two players, then
 * breaks something on the way: the process, the socket, an answer of the login service or the size
 * of the window. `player.story` gathers what the player met, such as controls, pictures and
 * alerts, and several tests compare it with what should have been met. Routes and init scripts
 * have to be in place before `goto`, or the first requests would slip past them.
 */
import { expect, it, onTestFinished } from 'vitest';
import type { Launch } from '../src/Launch';
import { PageDef } from '../src/game/gui/PageDef';
import { GameServer } from './support/GameServer';
import { openDevice } from './support/play';
import { Player } from './support/Player';

// From the address into the game, in a real browser against the real server.

declare const main: Launch;

async function openServer(): Promise<GameServer> {
  const server = new GameServer();
  // Registered before the start, so that the server is ended even when the start or a later
  // expectation fails.
  onTestFinished(() => server.end());
  await server.start();
  return server;
}

/** Somebody on a device of their own, or in a second window of the same one. */
async function openPlayer(account: string, other?: Player): Promise<Player> {
  // Pages of one browser context share their storage, which makes the second window one of the
  // same device. Without `other` the context is new and knows nothing of earlier visits.
  const device = other?.page.context() ?? (await openDevice());
  return new Player(await device.newPage(), account);
}

it('leads a new player from the address to the main screen, and back there after a break', async () => {
  const server = await openServer();
  const player = await openPlayer('Ada_1');
  await player.page.goto(server.address);
  await player.enter();
  expect(player.story).toEqual(['input_ZhangHao', ...[1, 2, 3, 4, 5].map((n) => `ui/manhua/timg_${n}.jpg`)]);
  const shown = () => Promise.all(['lab_name', 'txt_lv', 'txt_dollar', 'txt_diamond'].map((label) => player.read(PageDef.HUD_PAGE, label)));
  const status = await shown();
  expect(status).toEqual(['Ada_1', 'LV.1', expect.stringMatching(/^[1-9]/), expect.stringMatching(/^\d/)]);

  await server.kill();
  await player.until(async () => !(await player.isInGame()));
  const sign = () => player.page.evaluate(() => main.gameApp!.uiRoot.lostLine.visible);
  await player.until(sign);
  // The device sets its clock right meanwhile.
  await player.page.evaluate(() => {
    // The old function is kept under its own name, as the new one would otherwise call itself
    // without end. The clock then runs on, one hour (3600000 ms) behind.
    const { now } = Date;
    Date.now = () => now() - 3600000;
  });
  await server.start();
  await player.arrive();
  await player.until(async () => !(await sign()));
  // The story still has its 6 entries, the account field and five pictures, so the way back asked
  // nothing and showed no comic again.
  expect([await shown(), player.story.length]).toEqual([status, 6]);

  // A browser may keep the page for its way back. Until then the account is free.
  const isOnline = await player.page.evaluate(() => {
    dispatchEvent(new Event('pagehide'));
    return main.gameApp!.network.connected;
  });
  expect(isOnline).toBe(false);
  await player.arrive();
});

it('notices a line that dies without a word, and keeps what was said into it', async () => {
  const server = await openServer();
  const player = await openPlayer('Eli');
  const { page } = player;
  const lines: { dead: boolean }[] = [];
  // Stands between page and server and hands packets on both ways. A dead line swallows them but
  // closes nothing, so the page gets no event and has to notice the silence by itself. Each
  // connection adds an entry, and a new one starts alive.
  await page.routeWebSocket('**', (near) => {
    const far = near.connectToServer();
    const line = { dead: false };
    lines.push(line);
    near.onMessage((packet) => line.dead || far.send(packet));
    far.onMessage((packet) => line.dead || near.send(packet));
  });
  await page.goto(`${server.address}?account=Eli`);
  await player.arrive();
  await player.settle();
  await player.open(PageDef.CHAT_PAGE);
  await player.tap(PageDef.CHAT_PAGE, 'txt_input');
  await page.keyboard.type('hello');
  lines[0].dead = true;
  await player.tap(PageDef.CHAT_PAGE, 'btn_send');
  const typed = () => player.read(PageDef.CHAT_PAGE, 'txt_input');
  await player.until(async () => (await typed()) === 'hello');
  await player.arrive();
  // Two lines mean exactly one reconnection, and the text is still in the field after it.
  expect([lines.length, await typed()]).toEqual([2, 'hello']);
});

it('fills the window of a phone, and stays as it is above its keyboard', async () => {
  const server = await openServer();
  const player = await openPlayer('Fay');
  const { page } = player;
  await page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'Android' }));
  const heightAt = async (height: number): Promise<number> => {
    await page.setViewportSize({ width: 360, height });
    // The page needs time to answer the new size before the canvas is measured.
    await player.pass(2000);
    return page.evaluate(() => main.stage.canvas.clientHeight);
  };
  await page.goto(server.address);
  await player.until(PageDef.LOGINC);
  expect(await heightAt(560)).toBe(560);
  await player.tap(PageDef.LOGINC, 'input_ZhangHao');
  expect(await heightAt(300)).toBe(560);
  // The window is another one when the keyboard goes.
  expect(await heightAt(600)).toBe(560);
  // Takes the focus from the field. The window is 600 high before and after, so only this click
  // explains why the canvas grows from 560 to 600.
  await page.mouse.click(5, 5);
  expect(await heightAt(600)).toBe(600);
  // A wide one leaves its sides to the curtain, and taps still land where they should.
  await page.setViewportSize({ width: 1000, height: 640 });
  // Of the 1000 pixels the canvas takes 360, and 640 are left for the sides. The focus below then
  // shows that a tap is reckoned from the canvas and not from the edge of the window.
  await player.until(async () => (await page.evaluate(() => main.stage.canvas.clientWidth)) === 360);
  await player.tap(PageDef.LOGINC, 'input_ZhangHao');
  expect(await page.evaluate(() => document.activeElement?.tagName)).toBe('INPUT');
});

it('tells who plays in a second window, and lets the first one come back', async () => {
  const server = await openServer();
  const first = await openPlayer('Bea');
  await first.page.goto(server.address);
  await first.enter();
  const second = await openPlayer('Bea', first);
  await second.page.goto(server.address);
  await second.enter();
  expect(second.story).toEqual(['input_ZhangHao', 'btn_enter', '您的账号已经在其他地方登录，\n是否强制登录？']);
  // Empties the array in place, so that the player goes on writing into the same one. What follows
  // is only what the first window meets after being pushed out.
  first.story.length = 0;
  await first.enter();
  expect(first.story).toEqual(['该账号在其他地方登录', 'btn_enter', '您的账号已经在其他地方登录，\n是否强制登录？']);
});

it('has a word and a way on wherever the server goes away', async () => {
  const server = await openServer();
  const player = await openPlayer('Cid');
  const { page, story } = player;
  /** What was asked for when it went. */
  const left = new Set<string>();
  const leave = async (moment: string): Promise<void> => {
    // Each moment kills the server once, so a second try at the same request gets through. The
    // name is noted before the kill is awaited, or a request coming meanwhile would kill it again.
    if (left.has(moment)) return;
    left.add(moment);
    await server.kill();
    // Long enough for the player to hear of it.
    void page.waitForTimeout(1000).then(() => server.start());
  };
  for (const moment of ['template.bin', 'login', 'get_server_info', 'get_session_key']) {
    await page.route(`**/${moment}`, async (route) => {
      await leave(moment);
      await route.continue();
    });
  }
  await page.routeWebSocket('**', async (socket) => {
    // Has to be read before `leave`, which adds the name. The first socket is closed, later ones
    // are connected.
    const first = !left.has('connection');
    await leave('connection');
    if (first) await socket.close();
    else socket.connectToServer();
  });
  await page.goto(server.address);
  while (!story.at(-1)?.includes('timg_3')) await player.step();
  await leave('comic');
  await player.enter();
  // A set keeps the order in which names were added, so this also checks the order of the way in.
  expect([...left]).toEqual(['template.bin', 'login', 'get_server_info', 'get_session_key', 'connection', 'comic']);
  // The login asks for the server and for the key to it in one go, and says the same for both.
  const alerts = story.filter((what) => /，/.test(what));
  expect(alerts.length).toBeGreaterThanOrEqual(4);
});

it('takes any answer of the login service', async () => {
  const server = await openServer();
  const player = await openPlayer('Dan');
  const { page, story } = player;
  // An answer that comes late on a busy machine counts too.
  await page.addInitScript(() => void (AbortController.prototype.abort = () => {}));
  const refused = '{"success":false}';
  const answers: Record<string, string[]> = {
    login: ['', refused, '{"success":true,"auth":"?"}'],
    // It is asked again by itself before the player is.
    get_server_info: ['<html>', '{"success":true}', ...Array<string>(5).fill(refused)],
    get_session_key: ['[]', '{"success":false,"status":3,"msg":"full"}', ...Array<string>(5).fill(refused)],
  };
  for (const [step, bodies] of Object.entries(answers)) {
    await page.route(`**/${step}`, async (route) => {
      const body = bodies.shift();
      // Compared with undefined because an empty body is one of the answers to be tried. Once the
      // list is used up, requests reach the real service and the player can get in.
      if (body === undefined) await route.continue();
      else await route.fulfill({ body });
    });
  }
  await page.goto(server.address);
  await player.enter();
  // Bodies are taken out as they are served, so empty lists prove that all 17 (3, 7 and 7) were
  // met on the way.
  expect(Object.values(answers).flat()).toEqual([]);
  expect(story).toEqual(expect.arrayContaining(['获取登录权限失败！', '获取服务器列表失败！', '获取sessionKey失败！']));
});

it('sends no second login from beneath an alert, whose own would never show', async () => {
  const server = await openServer();
  const player = await openPlayer('Eva');
  const { page, story } = player;
  let asked = 0;
  await page.route('**/login', async (route) => {
    asked++;
    await route.fulfill({ body: '' });
  });
  await page.goto(server.address);
  while (!story.length) await player.step();
  await player.until(PageDef.ONEBUTTONEALERT);
  const before = asked;
  // A tap would hit the alert that lies above, so the field is made to submit directly. The count
  // must stay at 1.
  await page.evaluate((account) => main.gameApp!.uiRoot.top.getPage(account)!.view.input_ZhangHao.emit('submit' as never), PageDef.LOGINC);
  await player.pass(1000);
  expect([before, asked]).toEqual([1, 1]);
});
