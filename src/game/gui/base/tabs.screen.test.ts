/*
 * Drives a small three-tab page by swipes, taps, links and page events, and checks which tabs are
 * open and where the bar stands. One stage and one app serve all tests, so a test that opens the
 * page closes it again, and time moves only by `stage.step`. The last test replaces the scenes in
 * `runtime` and adds a search path that stays, so it belongs at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Node, runtime, TabBar, type Stage } from '../../../engine';
import { openStage } from '../../../../test/support/screen';
import { Vesion } from '../../../utils/Vesion';
import { PageDef } from '../PageDef';
import { createView } from './createView';
import { TabBox } from './TabBox';
import { TabPage } from './TabPage';
import { TestApp } from '../../../../test/support/TestApp';

let stage: Stage;
let app: TestApp;

/** Three tabs; the last one is locked. */
class Tabs extends TabPage<Node> {
  readonly boxes = [0, 1, 2].map(() => Object.assign(new Node(), { width: 720, height: 1000 }));
  readonly bar = new TabBar();
  /**
   * Field initialisers run from top to bottom, so this must stay below `boxes`.
   */
  readonly contents = this.boxes.map((box) => new TabBox(this._app, box));

  override init(): void {
    // `addChild` hands back the child, so the boxes hang in the created view and not on the page
    // itself.
    this.addChild(this.createView(Object.assign(new Node(), { width: 720, height: 1280 }))).addChild(...this.boxes);
    this._isTweenOpen = false;
  }
  override onOpen(): void {
    super.onOpen();
    this._isOpenTabMove = true;
    const { bar } = this;
    this.setTabData(3, bar);
    this.boxes.forEach((box, index) => {
      this.addTabPage(index, this.contents[index], box);
      this.scope.on(box, 'press', this.onDragHandler);
    });
    // For the locked tab the bar is put back to the tab that is open, and `selectTab` is not
    // called with 2.
    this.scope.on(bar, 'select', (index: number) => {
      if (index === 2) bar.selectedIndex = this.selectIdx;
      else this.selectTab(index);
    });
    // Must come after the handler is bound and the tabs are added: this assignment is what opens
    // the first tab.
    bar.selectedIndex = 0;
  }
  /**
   * Gives the open tabs as text: '0,1' while a swipe shows two of them, '1' once it has settled.
   */
  get shown(): string {
    return this.contents.flatMap((content, index) => (content.isTabOpen ? index : [])).join();
  }
}

beforeAll(async () => {
  stage = await openStage();
  app = new TestApp(stage);
  PageDef.init({ SettingPage: Tabs });
});
afterAll(() => stage.destroy());

// prettier-ignore
test.each([
  { name: 'a short way', from: 0, way: [[-150, 0]], during: '0,1', after: '0' },
  { name: 'far enough', from: 0, way: [[-100, 0], [-201, 0]], during: '0,1', after: '1' },
  { name: 'back', from: 1, way: [[100, 0], [201, 0]], during: '0,1', after: '0' },
  { name: 'past the first tab', from: 0, way: [[100, 0], [201, 0]], during: '0', after: '0' },
  { name: 'to a locked tab', from: 1, way: [[-100, 0], [-201, 0]], during: '1,2', after: '1' },
  { name: 'down', from: 0, way: [[-201, 31]], during: '0', after: '0' },
  { name: 'hardly at all', from: 0, way: [[-19, 0]], during: '0', after: '0' },
])('a swipe $name', ({ from, way, during, after }) => {
  const page = app.uiRoot.general.open(PageDef.SETTING_PAGE) as unknown as Tabs;
  page.bar.selectedIndex = from;
  // Lets the move to the starting tab end before the finger goes down.
  stage.step(500);
  stage.input.press(1, 360, 500);
  // Offsets count from the point of the press, not from the last move: -100 and then -201 put the
  // finger at x 260 and then 159.
  for (const [x, y] of way) stage.input.move(1, 360 + x, 500 + y);
  // Taken before the release, when a swipe that counts has its neighbour open as well.
  const seen = page.shown;
  const [x, y] = way.at(-1)!;
  stage.input.release(1, 360 + x, 500 + y);
  stage.step(500);
  // The last value is the place of the selected box: 0 means that it has come to rest, also after
  // a swipe that fell back.
  expect([seen, page.shown, page.selectIdx, page.boxes[page.selectIdx].x]).toEqual([during, after, Number(after), 0]);
  page.close();
});

test('a tab takes no taps while it leaves, and does again when it comes back', () => {
  const page = app.uiRoot.general.open(PageDef.SETTING_PAGE) as unknown as Tabs;
  const taps: number[] = [];
  // This box is the last child and lies over the other two, where it would take the taps meant for
  // them.
  page.boxes[2].visible = false;
  page.boxes.forEach((box, index) => page.scope.tap(box, () => taps.push(index)));
  const tap = (): void => {
    stage.input.press(1, 360, 500);
    stage.input.release(1, 360, 500);
  };
  stage.step(500);
  // Each round taps once just after the switch begins and once after it has ended. Four taps leave
  // two entries, 1 and 0, so the tab on its way out adds none.
  for (const tab of [1, 0]) {
    page.bar.selectedIndex = tab;
    stage.step(1);
    tap();
    stage.step(500);
    tap();
  }
  expect(taps).toEqual([1, 0]);
  page.close();
});

test('a link to a tab moves the bar as well, and stops at a lock', () => {
  const page = app.uiRoot.general.open(PageDef.SETTING_PAGE) as unknown as Tabs;
  const after = (tab: number): [string, number] => {
    page.onTabSelect(tab);
    stage.step(500);
    return [page.shown, page.bar.selectedIndex];
  };
  // The calls run from left to right on the same page: the link to locked tab 2 sets out from tab
  // 1 and therefore leaves both the page and the bar at 1.
  expect([after(1), after(2), after(0)]).toEqual([
    ['1', 1],
    ['1', 1],
    ['0', 0],
  ]);
  page.close();
});

test('the open tab looks anew after a break and on a new day, which it may take in another way', () => {
  const { general } = app.uiRoot;
  const page = general.open(PageDef.SETTING_PAGE) as unknown as Tabs;
  const heard: string[] = [];
  page.contents.forEach((tab, index) => (tab.onReconnect = () => heard.push(`break ${index}`)));
  // Only tab 1 gets its own `newDay`; tab 0 keeps the inherited one, which ends in `onReconnect`.
  page.contents[1].newDay = () => heard.push('day 1');
  for (const tab of [0, 1]) {
    page.bar.selectedIndex = tab;
    stage.step(500);
    // On tab 0 both calls give 'break 0'; on tab 1 they give 'day 1' and 'break 1'. Closed tabs
    // hear nothing.
    general.newDay();
    general.onReconnect();
  }
  expect(heard).toEqual(['break 0', 'break 0', 'day 1', 'break 1']);
  page.close();
});

test('a scene of the language goes before the common one', () => {
  const scene = (width: number) => ({ size: [width, 10], nodes: [] });
  // The widths tell the scenes apart. 'component.Tips_TUI' is looked up as component/Tips_T and
  // found under tw/ with width 2, while Tips_2 has no such variant and falls back to width 3.
  Object.assign(runtime, { scenes: { 'component/Tips_T': scene(1), 'tw/component/Tips_T': scene(2), Tips_2: scene(3) } });
  Vesion.addSearchPath('tw/');
  expect([createView('component.Tips_TUI').width, createView('Tips_2UI').width]).toEqual([2, 3]);
});
