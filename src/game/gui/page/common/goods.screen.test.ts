/*
 * Checks the pages that give, explain and sell goods, and the effects that fly money and things to
 * their places. The templates are set once; before each test the purse, the list of sent calls and
 * the app are made anew. The player's getters read the purse, the network writes down what it is
 * asked to send, and the listeners of the player's slots are kept so that a test can run them. A
 * test therefore changes the purse, runs the listener where a page has to notice, moves time with
 * stage.step and looks at the views.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Node, Picture, runtime, type Stage } from '../../../../engine';
import { openStage } from '../../../../../test/support/screen';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_UINT166 } from '../../../object/PlayerDataField';
import { TestApp } from '../../../../../test/support/TestApp';
import { PageDef } from '../../PageDef';
import { BuyDollarPage } from './BuyDollarPage';
import { CommonNengLiEffect } from './CommonNengLiEffect';
import { CommonRewardPage } from './CommonRewardPage';
import { CommonShowEff } from './CommonShowEff';
import { CommonUsePage } from './CommonUsePage';
import { ItemBuyPage } from './ItemBuyPage';
import { ItemDetailsPage } from './ItemDetailsPage';

let stage: Stage;
let app: TestApp;
/** What the player has, and what was sent. */
let purse: { diamonds: number; dollars: number; bought: number; limit: number; vip: number };
/**
 * One string for each call to the server: its name and arguments, parted by spaces.
 */
let sent: string[];
/**
 * Holds one listener for each slot; a later one for the same slot takes its place.
 */
const slots = new Map<number, () => void>();

beforeAll(async () => {
  stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  L.loadLangs(['142:确 定', '307:不够', '308:限购：{0}/{1}', '309:·', '516:缺钻', '517:兑换', '683:今日限购:{0}'].join('\r\n'));
  PageDef.init({ BuyDollarPage, CommonNengLiEffect, CommonRewardPage, CommonShowEff, CommonUsePage, ItemBuyPage, ItemDetailsPage });
  // Six sources, two more than the details page has lines for. A shop_id leads to the row of
  // tb_shop with the price.
  const item = (id: number, shop_id = 0) => ({ id, icon: `item_${id}`, quality: 3, name: `第${id}样东西`, itemdesc: '很有用', come: 'a|b|c|d|e|f', shop_id });
  // The prices in first_cost rise with each purchase: 50, 60, 70. Where it is empty, cost counts.
  // The 10000 of tb_dollars and the 3 of tb_jiequ give the 30000 that the dollar page shows.
  Template.setData({
    tb_item: [item(1), item(2), item(4, 1), item(6, 2), item(10), item(11), item(12)],
    tb_shop: [
      { id: 1, cost: 50, limit: [3], first_cost: [1, 50, 1, 60, 1, 70] },
      { id: 2, cost: 5, limit: [0], first_cost: [] },
    ],
    tb_vip: [
      { id: 1, dollars_buy: 2 },
      { id: 2, dollars_buy: 3 },
    ],
    tb_dollars: [
      { cost: 10, dollars: [2, 10000] },
      { cost: 20, dollars: [2, 10000] },
    ],
    tb_jiequ: [{ id: 1, money: 3 }],
    tb_ad_award: [{ id: 4, count: 1 }],
  } as never);
});
beforeEach(() => {
  stage.removeChildren();
  app = new TestApp(stage);
  purse = { diamonds: 100, dollars: 1000, bought: 0, limit: 0, vip: 1 };
  sent = [];
  const network = new Proxy(
    { connected: true, follow: () => () => true },
    {
      // A name that the object doesn't have becomes a function that records its call, so
      // call_buy_something(2, 1, 0) ends up as 'call_buy_something 2 1 0'.
      get: (known, name: string) => (name in known ? known[name as keyof typeof known] : (...data: unknown[]) => sent.push([name, ...data].join(' '))),
    },
  );
  // The getters look into the purse when they are called. A changed purse is thus seen at the next
  // read, but a page that waits for a slot reads again only when its listener is run.
  const player = {
    GetDiamond: () => purse.diamonds,
    GetDollar: () => purse.dollars,
    GetVip: () => purse.vip,
    GetBuyDollarCount: () => purse.bought,
    GetBuyLimit: () => purse.limit,
    GetCurJieQu: () => 1,
    GetAdLimitCount: () => 0,
    getIsFuFei: () => false,
    GetSex: () => 1,
    GetArea: () => '',
    GetUInt32: () => 0,
    AddListen: (slot: number, _owner: object, run: () => void) => slots.set(slot, run),
    removeListene: (slot: number) => slots.delete(slot),
  };
  Object.assign(app, { network, player });
  // An alert becomes a line in the log instead of a page, so tests can look for its text.
  Object.assign(app.uiRoot, { alert: (text: string) => app.log.push(text) });
});
afterAll(() => stage.destroy());

/**
 * The event brings a stop that does nothing, for handlers that want to keep a click from going
 * further.
 */
const click = (node: Node): void => void node.emit('click' as never, { stop() {} } as never);
/**
 * Opens the page of the effects at the first call and returns the open one after that.
 */
const overlay = () => app.uiRoot.top.getPage(PageDef.COMMON_EFF_PAGE) ?? app.uiRoot.top.open(PageDef.COMMON_EFF_PAGE)!;
/** Icons that fly at the moment, as "icon x y". */
const flying = (): string[] =>
  overlay().view.children.flatMap((child) =>
    child instanceof Picture && child.visible && child.skin.startsWith('ui/icon/')
      ? [`${/\d+/.exec(child.skin)![0]} ${Math.round(child.x)} ${Math.round(child.y)}`]
      : [],
  );

test('money of several kinds flies at the same time, each to its counter', () => {
  overlay();
  app.top_offsetY = 10;
  const told: string[] = [];
  app.uiRoot.top.moneyCommonEffect([1, 3], CommonShowEff.TYPE_GET_MONEY, { x: 322, y: 640 }, { done: () => told.push('diamonds') });
  app.uiRoot.top.moneyCommonEffect([2, 7], CommonShowEff.TYPE_GET_MONEY, { x: 100, y: 640 }, { done: () => told.push('dollars') });
  // Both callbacks have run before any time has passed: done doesn't wait for the icons to land.
  expect(told).toEqual(['diamonds', 'dollars']);
  stage.step(700);
  expect(
    flying()
      .map((icon) => icon[0])
      .join(''),
  ).toBe('122222');
  // 1540 ms after the start the diamond is still on its way, though dollars set off in the
  // meantime.
  stage.step(840);
  expect(flying()[0]).toMatch(/^1 358 6\d$/);
  stage.step(1000);
  expect(flying()).toEqual([]);
});

test('a purse comes in for money that the page in front does not show, and counts all that was on its way', () => {
  overlay();
  app.uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
  // Finds the purse among the children by its lab_value; undefined means that no purse is there.
  const balance = (): string | undefined =>
    overlay().view.children.flatMap((child) => ('lab_value' in child ? [(child as component.MoneyCounterUI).lab_value.text] : []))[0];
  const win = (dollars: number): void => {
    // The balance has to rise before the effect starts, because the counter takes the gain off the
    // total to find the number it begins with.
    purse.dollars += dollars;
    app.uiRoot.top.moneyCommonEffect([2, dollars], CommonShowEff.TYPE_GET_MONEY, { x: 322, y: 640 });
  };
  win(300);
  stage.step(700);
  // The first 300 are still in the air. The total is now 1500 and 300 + 200 are on their way, so
  // the purse goes on showing 1000. The new turn ends the one before, whose count would otherwise
  // start in between.
  win(200);
  stage.step(1000);
  expect(balance()).toBe('1000');
  // By now the flight and the 500 ms of counting are over, and both gains were counted in one go.
  stage.step(1100);
  expect(balance()).toBe('1500');
  // Enough for the 900 ms in which the purse stays and the 250 ms in which it leaves; then it is
  // destroyed and its balance can't be found.
  stage.step(1200);
  expect(balance()).toBe(undefined);
});

test('rewards fly to their places when their page closes: money together, things into the bag', () => {
  overlay();
  const closed: string[] = [];
  app.uiRoot.topUnder.showReward([10, 1, 2, 500, 11, 2], { raw: true, closed: () => closed.push('first') });
  // Both calls share one page: it has four cells of 120 pixels, not seven, and the callbacks of
  // both have run, in order, once it is closed.
  app.uiRoot.topUnder.showReward([10, 1, 2, 500, 11, 2, 12, 1], { raw: true, closed: () => closed.push('second') });
  const page = app.uiRoot.topUnder.getPage(PageDef.COMMON_REWARD_PAGE)!;
  expect([page.view.list.cells.length, page.view.list.width]).toEqual([4, 480]);
  stage.step(100);
  page.close();
  stage.step(450);
  // At this moment one icon flies for each thing, even for the two of item 11, while the dollars
  // send four. The ids are sorted as text, which puts '2' behind '12'.
  expect([
    closed,
    flying()
      .map((icon) => icon.split(' ')[0])
      .sort(),
  ]).toEqual([
    ['first', 'second'],
    ['10', '11', '12', '2', '2', '2', '2'],
  ]);
  const bag = overlay().view.children.find((child) => child instanceof Picture && child.skin.includes('btn_gd')) as Picture;
  // The bag stands at full size while things arrive, and has shrunk to nothing 600 ms later.
  stage.step(750);
  expect([bag.visible, bag.scaleX]).toEqual([true, 1]);
  stage.step(600);
  expect(bag.scaleX).toBe(0);
});

test('what a reward brings when it closes is seen as well', () => {
  const { topUnder } = app.uiRoot;
  // The callback asks for a new reward while the first page is closing; that closing must not take
  // the new page with it.
  topUnder.showReward([10, 1], { closed: () => topUnder.showReward([11, 2]) });
  const first = topUnder.getPage(PageDef.COMMON_REWARD_PAGE)!;
  stage.step(100);
  first.close();
  const next = topUnder.getPage(PageDef.COMMON_REWARD_PAGE);
  expect([next?.isOpened, next?.view.list.array]).toEqual([true, [{ id: 11, num: 2 }]]);
});

test.each([
  { pairs: [10, 1, 11, 1], width: 240 },
  { pairs: [10, 1, 11, 1, 12, 1, 4, 1, 6, 1], width: 600 },
])('a row of rewards stands in the middle', ({ pairs, width }) => {
  const page = app.uiRoot.general.open(PageDef.COMMON_REWARD_PAGE, (opened) => opened.setData(pairs))!;
  const { box_reward: row } = page.view;
  // x belongs to the anchor, so the way from there to the middle is added. A row of 240 with its
  // anchor at the left edge would need x = 240, since 240 + 0.5 * 240 = 360, half of the screen.
  expect([row.width, row.x + (0.5 - row.anchorX) * row.width]).toEqual([width, 360]);
});

test('where players can watch something, a reward doubles and its count runs up', () => {
  Object.assign(app, { havaShareApi: true, isDebug: true, wxTool: {} });
  app.uiRoot.topUnder.showReward([10, 40], { ad: true });
  const { view } = app.uiRoot.topUnder.getPage(PageDef.COMMON_REWARD_PAGE)!;
  // Collects texts from the nodes below, and doesn't look further into a node that has a text
  // itself.
  const textsOf = (node: Node): string[] => node.children.flatMap((child) => ('text' in child ? [`${child.text}`] : textsOf(child as Node)));
  const shown = () => textsOf((view.list.cells[0] as unknown as { grid: Node }).grid);
  expect([view.btn_share.visible, shown()]).toEqual([true, ['40']]);
  click(view.btn_share);
  // From 40 to 80 the steps shrink with what is left: by 10 to 70, by 5 to 75, then by 1 to 80.
  // That takes nine steps of 30 ms; the tenth round sees 80 again, and the set drops the
  // repetition.
  const counts = Array.from({ length: 10 }, () => (stage.step(30), shown()[0]));
  expect([new Set(counts), view.btn_share.visible, sent]).toEqual([
    new Set(['50', '60', '70', '75', '76', '77', '78', '79', '80']),
    false,
    ['call_ad_award 4 0 0'],
  ]);
});

test('what explains a reward opens above it, within the screen', () => {
  app.uiRoot.topUnder.showReward([10, 1, 11, 1, 12, 1, 4, 1]);
  // The last cell is the one furthest to the right. Beside it the details would reach past the
  // edge, so they are pushed back until they end at 720.
  const last = app.uiRoot.topUnder.getPage(PageDef.COMMON_REWARD_PAGE)!.view.list.cells.at(-1)!;
  stage.step(300);
  click((last as unknown as { grid: Node }).grid);
  const details = app.uiRoot.topUnder.getPage(PageDef.ITEM_DETAILS_PAGE)!;
  const { box_content, lb_line3 } = details.view;
  // The fourth line shows the fourth source behind its sign. The page opens in the layer of the
  // reward, not in top.
  expect([lb_line3.text, box_content.x + box_content.width, app.uiRoot.top.getPage(PageDef.ITEM_DETAILS_PAGE)]).toEqual(['·d', 720, undefined]);
});

test('dollars cost more with each purchase, until the day has no more', () => {
  const { view } = app.uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE)!;
  const state = () => [view.lb_limit.text, view.txt_cost.text, view.lab_typer.text, view.btn_sure.visible, view.btn_charge.visible].join(' ');
  expect(state()).toBe('今日限购:0/2 10 30000 true false');
  click(view.btn_sure);
  purse.bought = 2;
  // The page learns of the purchases through this slot. The price stays at 20, that of the last
  // row, as there is no third.
  slots.get(PLAYERDATA_INT_UINT166)!();
  expect([state(), sent]).toEqual(['今日限购:2/2 20 30000 true false', ['call_buy_dollar']]);
  // With 2 of 2 bought the click sends nothing; it puts btn_charge in the place of btn_sure.
  click(view.btn_sure);
  expect([state(), sent.length]).toEqual(['今日限购:2/2 20 30000 false true', 1]);
});

test.each([
  { cost: 100, currency: CommonUsePage.TYPE_DIAMOND, open: false, log: [] },
  { cost: 101, currency: CommonUsePage.TYPE_DIAMOND, open: true, log: ['缺钻'] },
] as const)('something for $cost of 100 diamonds', ({ cost, currency, open, log }) => {
  let done = 0;
  // The ticks are static and would carry over from one row to the next.
  CommonUsePage.BIT_CHECK = 0;
  const page = app.uiRoot.general.open(PageDef.COMMON_USE, (opened) => opened.setInfo('?', 2, { currency, cost, slot: 3, done: () => done++ }))!;
  return app.arrive('tongyong').then(() => {
    app.log.length = 0;
    click(page.view.btn_check);
    click(page.view.btn_sure);
    expect([page.isOpened, done, app.log.filter((line) => line === '缺钻')]).toEqual([open, open ? 0 : 1, log]);
    // The tick is remembered for slot 3 in both rows, even where the diamonds don't suffice and
    // the page stays open. Slot 0 is not touched.
    expect([CommonUsePage.isSelectCheckBox(3), CommonUsePage.isSelectCheckBox(0)]).toEqual([true, false]);
  });
});

test('who comes back with enough money is not sent for more', async () => {
  const page = app.uiRoot.general.open(PageDef.COMMON_USE, (opened) => opened.setInfo('?', 2, { currency: CommonUsePage.TYPE_DIAMOND, cost: 101 }))!;
  await app.arrive('tongyong');
  click(page.view.btn_sure);
  const { color } = page.view.txt_cost;
  purse.diamonds = 101;
  // Runs the listener as if the server had sent the new balance. The price changes its colour, and
  // the next click goes through without reopening the page.
  slots.get(PLAYERDATA_INT_DIAMOND)!();
  expect(page.view.txt_cost.color).not.toBe(color);
  click(page.view.btn_sure);
  expect(page.isOpened).toBe(false);
});

// 10000 diamonds would buy 2000 at 5 each, but 999 is the most. With 4 diamonds the most is 0,
// though the price of one is still shown. After one purchase item 4 costs 60, and 100 diamonds
// don't reach for another at 70. After three its limit is used up: the stepper still says 1, but
// nothing is sent.
test.each([
  { item: 6, diamonds: 10_000, limit: 0, total: '5', most: 999, sends: ['call_buy_something 2 1 0'] },
  { item: 6, diamonds: 4, limit: 0, total: '5', most: 0, sends: [] },
  { item: 4, diamonds: 100, limit: 1, total: '60', most: 1, sends: ['call_buy_something 1 1 0'] },
  { item: 4, diamonds: 100, limit: 3, total: '70', most: 1, sends: [] },
])('item $item after $limit purchases, with $diamonds diamonds', ({ item, diamonds, limit, total, most, sends }) => {
  Object.assign(purse, { diamonds, limit });
  overlay();
  const page = app.uiRoot.general.open(PageDef.ITEM_BUY_PAGE, (opened) => opened.setData(item))!;
  expect([page.view.txt_total.text, (page as unknown as { stepper: { max: number } }).stepper.max]).toEqual([total, most]);
  click(page.view.btn_buy);
  // The click alone doesn't close the page. It goes once the price has left the purse and a moment
  // has passed; where nothing was sent it stays.
  expect([sent, page.isOpened]).toEqual([sends, true]);
  if (sends.length) purse.diamonds -= Number(total);
  stage.step(20);
  expect(page.isOpened).toBe(!sends.length);
});

test('the ability of the stars counts up and disappears, but not before everybody may know', () => {
  const page = app.uiRoot.top.open(PageDef.COMMON_NENGLI_EFF)!;
  page.setData(1200, 1000);
  // Hands back the function that ends the secret. Until it is called nothing is shown, however
  // much time passes.
  const tell = page.keepSecret();
  stage.step(3000);
  // A second change during the secret; the count that follows ends at its 1500, not at 1200.
  page.setData(1500, 1200);
  stage.step(3000);
  expect(page.view.box_nl.visible).toBe(false);
  tell();
  const seen = [500, 600, 500].map((wait) => {
    stage.step(wait);
    // Rounded to the nearest 50, so the first look accepts a count from 1225 up to just below
    // 1275.
    return [Math.round(Number(page.view.txt_nl.text) / 50) * 50, page.view.box_nl.visible];
  });
  expect(seen).toEqual([
    [1250, true],
    [1500, true],
    [1500, false],
  ]);
});
