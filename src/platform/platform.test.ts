/*
 * Checks which screens count as having a notch, what reaches the native shell, how a purchase goes
 * on or is held back, and how forms are read and written. Fakes of the shell and the platform sit
 * on the global object, which the tests share, so they are taken away again. Purchases run on a
 * bare app with a few members, or on a TestGame joined to a World, where tests move the clock or
 * cut the line by hand.
 */
import { afterEach, expect, it, test } from 'vitest';
import { World } from '../../server/World';
import { Clock } from '../base/Clock';
import type { GameApp } from '../GameApp';
import { Till } from '../game/gui/Till';
import { Operation_Fields } from '../hanlder/Operation_Fields';
import { loadTables } from '../../test/support/tables';
import { TestGame } from '../../test/support/TestGame';
import { hasNotch } from './device';
import { settings } from './settings';
import { WXTool } from './WXTool';

loadTables();

const iPhone = { onIPhone: true, onAndroid: false };
const android = { onIPhone: false, onAndroid: true };

// Sizes are sorted before the lookup, so 896 × 414 matches '414 896'. The ratio may be off by
// 0.01, which lets 3.005 pass for 3, and a bar of NaN counts as none. 390 × 844 is not in the list
// and passes by its bar of 34 alone; on Android a bar proves nothing.
test.each([
  [375, 812, 3, 0, iPhone, true],
  [896, 414, 2, 0, iPhone, true],
  [375, 812, 3.005, NaN, iPhone, true],
  [375, 667, 2, 0, iPhone, false],
  [390, 844, 3, 34, iPhone, true],
  [390, 664, 3, 0, iPhone, false],
  [360, 780, 3, 0, android, true],
  [375, 812, 3, 24, android, false],
])('a screen of %i × %i at %f, with %i kept free below', (width, height, ratio, bar, on, notch) => {
  expect(hasNotch(width, height, ratio, bar, on)).toBe(notch);
});

const shell = globalThis as { market?: object };
afterEach(() => delete shell.market);

it('tells the native shell only what it understands', () => {
  const told: string[] = [];
  shell.market = { sendMessageToPlatform: (text: string) => told.push(text) };
  const tool = new WXTool({} as GameApp);
  tool.senMsgToPlatform(WXTool.Level, 9);
  // Off iOS the first of exactly two halves is read. The first two texts have one half, the third
  // names ios there, so only the last is sent, with its version as a number.
  for (const versions of ['', 'android-12', 'ios-1.0.3|android-12', 'android-12|ios-1.0.3']) tool.senMsgToPlatform(WXTool.CHECK_UPDATA, versions);
  expect(told).toEqual(['{"type":"1","level":"9"}', '{"type":"101","version":12}']);
});

it('lets the platform take one payment for a tap, whatever the server says afterwards', () => {
  const paid: number[] = [];
  const asked: number[] = [];
  const host = globalThis as unknown as Record<string, object | undefined>;
  host[settings.PLATFORM] = {
    requestMidasPayment: ({ buyQuantity, success }: { buyQuantity: number; success: (result: unknown) => void }) => (paid.push(buyQuantity), success({})),
  };
  const clock = new Clock();
  const uiRoot = { till: { pay: (request: () => void) => (request(), true) }, topUnder: { showTip: () => {} } };
  const tool = new WXTool({ clock, uiRoot, network: { call_recharge: (id: number) => asked.push(id) } } as unknown as GameApp);
  const { OPRATE_RECHARGE_FAIL: reason } = Operation_Fields;
  tool.gotoRecharge(1, 'me');
  // Two failures arrive, each followed by six seconds for whatever waits on the clock. The server
  // is asked twice for id 1, yet the 60 are paid once.
  for (let answer = 0; answer < 2; answer++) {
    tool.onMidasOptHander(0, { reason, data: JSON.stringify({ id: 1, code: 90013, guid: 'me' }) });
    clock.advance(6000);
  }
  delete host[settings.PLATFORM];
  expect([paid, asked]).toEqual([[60], [1, 1]]);
});

it('offers nothing to the second of two quick taps on an offer, which lands on what lay behind it', () => {
  const { app, world } = new TestGame(new World());
  const offers: (() => void)[] = [];
  const uiRoot = { till: new Till(app), alert: (_: string, buy: () => void) => offers.push(buy) };
  // The derived object has its own uiRoot and reads all else from the real app.
  const tool = new WXTool(Object.assign(Object.create(app) as GameApp, { uiRoot }));
  tool.gotoRecharge(1);
  offers[0]();
  tool.gotoRecharge(2);
  expect(offers).toHaveLength(1);
  world.clock.advance(1000);
  tool.gotoRecharge(2);
  expect(offers).toHaveLength(2);
});

it('says that the line is gone to who wants to buy something meanwhile, or agrees to what was offered before', () => {
  const { app, network } = new TestGame(new World());
  const offers: (() => void)[] = [];
  const tips: string[] = [];
  const uiRoot = { till: new Till(app), alert: (_: string, buy: () => void) => offers.push(buy), topUnder: { showTip: (text: string) => tips.push(text) } };
  const tool = new WXTool(Object.assign(Object.create(app) as GameApp, { uiRoot }));
  tool.gotoRecharge(1);
  network.close();
  // This offer was made while the line stood, so agreeing must check again.
  offers[0]();
  tool.gotoRecharge(1);
  expect([offers.length, tips]).toEqual([1, ['信号断了，接回来再买吧~', '信号断了，接回来再买吧~']]);
});

it('reads forms as the services write them', () => {
  const tool = new WXTool({} as GameApp);
  // Keys become lower case, the first equals sign splits, a piece without one lands under the
  // empty key, and nothing is decoded.
  expect(tool.parseUrlParameterToObj('http://a/?Open_ID=x=y&b&b2=&c=%20')).toEqual({ open_id: 'x=y', '': 'b', b2: '', c: '%20' });
  expect([tool.parseUrlParameterToObj(''), tool.parseObjToUrlParameter({ a: 1, b: '&' })]).toEqual([{}, 'a=1&b=&']);
});
