/*
 * Plays the life of pages on a real stage: opening, loading, covering, closing and leaving, with
 * small page classes in place of the game's. These classes, the callbacks and the app write into
 * one log, `app.log`, whose order most checks rest on. Time moves only by hand:
 * `stage.clock.advance` runs the clock, and `stage.step` is used where a frame has to be prepared
 * too, since veils and covered pages are worked out before each frame. The stage lasts for the
 * whole run, while each test gets a new app and an empty stage.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Node, runtime, SceneView, type Stage } from '../../../engine';
import type { Edge, NodeData } from '../../../engine/scene/format';
import { causedErrors } from '../../../../test/support/errors';
import { addPicture, openStage } from '../../../../test/support/screen';
import { PageDef } from '../PageDef';
import { Cell } from './Cell';
import { ComingPage } from './ComingPage';
import { Page, type PageOpener } from './Page';
import { PageContainer } from './PageContainer';
import { TestApp } from '../../../../test/support/TestApp';

let stage: Stage;
let app: TestApp;
/** What one test has loaded is there for the next. */
let round = 0;

/**
 * Describes a box as wide as the design. Its edge decides what `fitView` does with it on screens
 * that are higher than 1280.
 */
const part = (name: string, edge: Edge, y: number, height = 100, children: NodeData[] = []): NodeData => ({
  type: 'Box',
  name,
  edge,
  props: { width: 720, height, y },
  children,
});
/**
 * `list` fills the room inside `box_top`, so it has to make up for the shift of its parent too.
 * `btn_close` spans the full height and therefore lies under the middle of the screen, where `tap`
 * hits it.
 */
const dialog = [
  part('box_top', 'top', 0, 100, [part('list', 'fill', 100, 1000)]),
  part('box_bottom', 'bottom', 1180),
  part('txt_close', 'bottom', 1177),
  part('btn_close', 'fill', 0, 1280),
];
type View = SceneView & Record<'box_top' | 'list' | 'box_bottom' | 'txt_close' | 'btn_close', Node>;

/** A dialog that notes what happens to it. */
class Plain extends Page<View> {
  /**
   * The view is built from a scene that needs no files, so the page can be complete before `open`
   * returns.
   */
  override init(): void {
    note('init');
    this.addChild(this.createView(new SceneView('Dialog') as View));
  }
  override layout(): void {
    super.layout();
    note('layout');
  }
  override onOpen(): void {
    super.onOpen();
    note('onOpen');
  }
  /**
   * Only notes the call and leaves out what the base class does.
   */
  override onReconnect(): void {
    note('onReconnect');
  }
}
/** Waits for an atlas. */
class Slow extends Plain {
  /**
   * The round is read when the page is built. Each test thus waits for an atlas of a new name,
   * which no earlier test can have loaded.
   */
  constructor(...opener: PageOpener) {
    super(...opener);
    this._asset = [`res/slow${round}.atlas`];
  }
}
/** Fills the screen with a ground that comes late. */
class Full extends Page {
  protected override scene = 'Full' as never;
}
/**
 * Closes at a tap beside it, on the veil.
 */
class Light extends Plain {
  protected override _isClick_black = true;
}
/**
 * Closes at once unless its opener passes a callback that gives it data.
 */
class Dialogue extends Plain {
  protected override _needsData = true;
}
/**
 * Lies beneath the other pages of its layer, however late it opens, and doesn't count for
 * `isHavePage`.
 */
class Bottom extends Plain {
  override isBottom = true;
}
/** Taps the middle of the screen, where the button lies that closes a dialog. */
const tap = (held = 0): void => {
  stage.input.press(1, 360, 640);
  stage.clock.advance(held);
  stage.input.release(1, 360, 640);
};
const note = (word: string): void => void app.log.push(word);
/**
 * Cuts off 'page_open_close ', which is 16 characters long: 'page_open_close 58 1' becomes '58 1',
 * the number of the page and 1 for opened or 2 for closed.
 */
const events = () => app.log.filter((line) => line.startsWith('page_open_close')).map((line) => line.slice(16));
const { SETTING_PAGE, SHOT_CLUB_PAGE, STAR_MAIN, MAIN_QUEST, CHAT_PAGE, RANK_LQJL_PAGE } = PageDef;

beforeAll(async () => {
  stage = await openStage();
  // 1600 high and starting at -160, the ground reaches 160 beyond the design at the top and at the
  // bottom.
  const ground: NodeData = { type: 'Picture', props: { skin: 'late.jpg', width: 720, height: 1600, y: -160 } };
  Object.assign(runtime, {
    scenes: {
      Dialog: { size: [720, 1280], nodes: dialog },
      Full: { size: [720, 1280], nodes: [ground], grounds: ['late.jpg'] },
      DengLu_Load: { size: [720, 1280], nodes: [], animations: { ani1: { fps: 30, length: 30, tracks: [] } } },
    },
  });
});
// The page classes are set anew each time, because a test may replace them, as the one with
// `PageDef.expect` does.
beforeEach(() => {
  PageDef.init({
    SettingPage: Plain,
    ShotClubPage: Slow,
    StarMainPage: Plain,
    MainQuestPage: Bottom,
    ChatPage: Light,
    MailPage: Dialogue,
    NoticePage: Full,
    BeiBaoPgae: Full,
  });
  stage.removeChildren();
  round++;
  app = new TestApp(stage);
});
afterAll(() => stage.destroy());

test('a page without files opens whole inside open, in this order', () => {
  // The callback of the opener runs after the layout and before `onOpen`, so `onOpen` can rely on
  // what the opener has set. The second `close` must leave no trace in the log.
  const page = app.uiRoot.general.open(SETTING_PAGE, () => note('opened'), { closed: () => note('closed') })!;
  note('returned');
  expect(page.isOpened).toBe(true);
  page.close();
  page.close();
  expect([app.log, page.isOpened, page.destroyed]).toEqual([
    ['sounds/btnClick.wav', 'init', 'layout', 'opened', 'onOpen', 'page_open_close 58 1', 'returned', 'sounds/close.wav', 'closed', 'page_open_close 58 2'],
    false,
    true,
  ]);
});

test('a page that answers a tap makes no second sound', () => {
  app.answersTap = true;
  app.uiRoot.general.open(SETTING_PAGE)!.close();
  expect(app.log.filter((line) => line.endsWith('.wav'))).toEqual([]);
});

test('a page that loads counts as open, ignores close and opens when its files are there', async () => {
  const { general } = app.uiRoot;
  const first = general.open(SHOT_CLUB_PAGE, () => note('first opener'))!;
  // The second opener gets the page that is already on its way, and its callback is dropped: later
  // only 'first opener' is in the log.
  expect(general.open(SHOT_CLUB_PAGE, () => note('second opener'))).toBe(first);
  general.close(SHOT_CLUB_PAGE);
  general.closeAll();
  // The event for opening is raised when loading begins, not when the view is there.
  expect([general.getPage(SHOT_CLUB_PAGE), general.isOpened(SHOT_CLUB_PAGE), general.isHavePage, events()]).toEqual([first, true, true, ['187 1']]);
  // It has nothing yet that a break could have changed.
  general.onReconnect();
  expect(app.log).not.toContain('onReconnect');
  await app.arrive('slow');
  general.onReconnect();
  expect(app.log).toContain('onReconnect');
  expect(app.log.filter((line) => line.endsWith('opener'))).toEqual(['first opener']);
  general.close(SHOT_CLUB_PAGE);
  expect([general.getPage(SHOT_CLUB_PAGE), events()]).toEqual([undefined, ['187 1', '187 2']]);
});

test('after a break all pages look anew, whatever happens to one of them', () => {
  const { general } = app.uiRoot;
  const [first, second, third] = [SETTING_PAGE, CHAT_PAGE, STAR_MAIN].map((id) => general.open(id)!);
  // The first page closes the second and then throws. The closed one must not be called any more,
  // and the error must not keep the third from its turn.
  first.onReconnect = () => {
    second.close();
    throw new Error('broken');
  };
  second.onReconnect = () => note('closed page');
  third.onReconnect = () => note('third page');
  general.onReconnect();
  expect([causedErrors(), app.log.filter((line) => line.endsWith(' page'))]).toEqual([['broken'], ['third page']]);
});

test('a tap beside a page closes it, but not the second one of the double tap that opened it', () => {
  const page = app.uiRoot.general.open(CHAT_PAGE)!;
  // Without input the view lets the tap through to the veil; otherwise `btn_close` would take it.
  page.view.noInput = true;
  tap();
  expect(page.isOpened).toBe(true);
  stage.clock.advance(320);
  tap();
  expect(page.isOpened).toBe(false);
});

test('a double tap on the way out leaves one page, not the one below it as well', () => {
  const { general } = app.uiRoot;
  const below = general.open(CHAT_PAGE)!;
  general.open(SETTING_PAGE);
  // The time that guards the opening has passed by now, so it is the closing that makes the next
  // tap go unheard.
  stage.clock.advance(320);
  general.close(SETTING_PAGE);
  below.view.noInput = true;
  tap();
  expect(below.isOpened).toBe(true);
  stage.clock.advance(320);
  tap();
  expect(below.isOpened).toBe(false);
});

test('a quick second tap does nothing to what lies there now, in whatever layer, but holds it', () => {
  const { general, top } = app.uiRoot;
  const below = general.open(SETTING_PAGE)!;
  below.scope.on(below.view.btn_close, 'hold', () => note('held'));
  const above = top.open(SETTING_PAGE)!;
  const open = (): boolean[] => [below.isOpened, above.isOpened];
  tap();
  expect(open()).toEqual([true, true]);
  stage.clock.advance(320);
  tap();
  // This second tap follows at once and would hit the button of the page below, which lies in
  // another layer. It has to stay open.
  tap();
  expect(open()).toEqual([true, false]);
  // A press held for 600 ms still raises 'hold', though it comes right after a tap. Its release
  // doesn't count as a tap, so the page stays open.
  tap(600);
  expect([open(), app.log.includes('held')]).toEqual([[true, false], true]);
  tap();
  expect(open()).toEqual([false, false]);
});

test('an open page comes to the front again, also when another one had hidden it', () => {
  const { general } = app.uiRoot;
  const below = general.open(SETTING_PAGE)!;
  const above = general.open(CHAT_PAGE, undefined, { previous: below.view })!;
  const bottom = general.open(MAIN_QUEST)!;
  // `previous` has hidden the page that the new one came from, and the bottom page went to the
  // first place although it was opened last.
  expect([below.visible, general.children]).toEqual([false, [bottom, below, above]]);
  expect(general.open(SETTING_PAGE)).toBe(below);
  expect([below.visible, general.children]).toEqual([true, [bottom, above, below]]);
  below.visible = false;
  above.close();
  // Closing a page shows its `previous` again, even if something else had hidden that.
  expect([below.visible, general.isHavePage]).toEqual([true, true]);
  below.close();
  // The bottom page is still open, as the missing '232 2' shows. Bringing a page to the front
  // raised no second '58 1'.
  expect([general.isHavePage, events()]).toEqual([false, ['58 1', '33 1', '232 1', '33 2', '58 2']]);
});

test('callbacks may close the page that opens, and open it again when it closes', () => {
  const { general } = app.uiRoot;
  const first = general.open(SETTING_PAGE, (page) => page.close(), { closed: () => general.open(SETTING_PAGE, () => note('again')) })!;
  // The first entry, the sound of the first opening, is cut off. `onOpen` still runs for a page
  // that its own callback closes. The event for closing comes last, after both openings, so it
  // doesn't mean that no page of this number is open.
  expect(app.log.slice(1)).toEqual([
    'init',
    'layout',
    'onOpen',
    'sounds/close.wav',
    'sounds/btnClick.wav',
    'init',
    'layout',
    'again',
    'onOpen',
    'page_open_close 58 1',
    'page_open_close 58 1',
    'page_open_close 58 2',
  ]);
  expect([first.isOpened, general.isOpened(SETTING_PAGE), general.children.length]).toEqual([false, true, 1]);
});

test('the end of a page may lead out of the game', () => {
  const { general, top } = app.uiRoot;
  general.open(SETTING_PAGE);
  // The callback empties both layers while one of them is still busy closing this page.
  const last = top.open(SETTING_PAGE, undefined, { closed: () => PageContainer.leave([general, top]) })!;
  last.close();
  expect([general.isHavePage, top.isHavePage, last.destroyed]).toEqual([false, false, true]);
});

test('what has to be said waits for the page before it, but not beyond the way out', () => {
  const { general } = app.uiRoot;
  const say = (word: string) => general.open(SETTING_PAGE, () => note(word), { closed: () => note(`${word} heard`), inTurn: true });
  // `splice` empties the log as it is read, so each check sees only what was said since the one
  // before.
  const heard = () => app.log.splice(0).filter((line) => /^(one|two|three|four)/.test(line));
  const pages = ['one', 'two', 'three'].map(say);
  expect([pages.map(Boolean), heard()]).toEqual([[true, false, false], ['one']]);
  general.close(SETTING_PAGE);
  expect([heard(), general.isHavePage]).toEqual([['one heard', 'two'], true]);
  // Leaving closes 'two' and drops 'three', which still waits. It doesn't turn up later either,
  // when 'four' is closed.
  PageContainer.leave([general]);
  expect([heard(), general.isHavePage]).toEqual([['two heard'], false]);
  say('four');
  general.close(SETTING_PAGE);
  expect([heard(), general.isHavePage]).toEqual([['four', 'four heard'], false]);
});

test('a locked system and a number without a class open nothing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { general, top } = app.uiRoot;
  app.locked = [3];
  expect([general.open(STAR_MAIN), general.open(RANK_LQJL_PAGE), general.open(65), general.children.length, app.log]).toEqual([
    undefined,
    undefined,
    undefined,
    0,
    [],
  ]);
  // The system is still locked here: the lock holds back the general layer, not the top one. The
  // opening in the top layer raises no event, so '7 1' appears once.
  expect(top.open(STAR_MAIN)).toBeDefined();
  app.locked = [];
  general.open(STAR_MAIN);
  expect(events()).toEqual(['7 1']);
  warn.mockRestore();
});

test('leaving for the login screen empties the layers for good', async () => {
  const { general, top } = app.uiRoot;
  general.open(SHOT_CLUB_PAGE, () => note('too late'));
  // The top layer is emptied first, and then the end of this page opens another one in it. Leaving
  // must clear that one too.
  general.open(SETTING_PAGE, undefined, { closed: () => top.open(CHAT_PAGE) });
  const stubborn = general.open(CHAT_PAGE)!;
  // Leaving can't depend on `close`, which a page may override.
  stubborn.close = () => note('no');
  PageContainer.leave([top, general]);
  await app.arrive('slow');
  expect([general.children.length, top.children.length, general.isHavePage, app.log.includes('too late')]).toEqual([0, 0, false, false]);
  expect(top.open(CHAT_PAGE)?.isOpened).toBe(true);
});

test('a page that can not be built leaves the screen free', () => {
  app.uiRoot.general.open(
    SETTING_PAGE,
    () => {
      throw new Error('no such star');
    },
    { closed: () => note('closed') },
  );
  // A callback that throws counts as a failed opening: the page is removed and its error reported,
  // but `closed` is still called, so whoever waits for the end goes on.
  expect([app.uiRoot.general.children.length, causedErrors(), app.log.includes('closed')]).toEqual([0, ['no such star'], true]);
});

test('of several pages that load, the newest tells so, and only after a while', async () => {
  const { general, top } = app.uiRoot;
  const pages = [general.open(SHOT_CLUB_PAGE)!, top.open(SHOT_CLUB_PAGE)!];
  const spinners = () => pages.map((page) => page.children[1]?.visible);
  stage.step(200);
  // After 200 ms there is no spinner yet. After 350 ms both pages have one, but only that of the
  // newest shows.
  expect(spinners()).toEqual([undefined, undefined]);
  stage.step(150);
  expect(spinners()).toEqual([false, true]);
  top.getPage(SHOT_CLUB_PAGE)!.cancel();
  expect(spinners()).toEqual([true, undefined]);
  await app.arrive('slow');
  // With the view in place the spinner is gone; what stands before the view is the veil.
  expect(pages[0].children).toEqual([expect.anything(), pages[0].view]);
});

test('a page waits for its ground; from then on until it closes nothing beneath it is drawn', async () => {
  const { HUD, general, top } = app.uiRoot;
  addPicture('late.jpg', '#00ff00');
  const town = HUD.open(SETTING_PAGE)!;
  const full = general.open(PageDef.Notice_Page)!;
  const drawn = (...pages: Node[]) => {
    // `renderable` is set before a frame, so a step is needed before it is read.
    stage.step(50);
    return pages.map((page) => page.renderable);
  };
  // While the ground loads, the page below stays drawn, and the veil takes no light yet.
  expect([drawn(town, full), full.view, full.children[0].renderable]).toEqual([[true, true], undefined, false]);
  await app.arrive('late');
  expect([drawn(town, full), full.children[0].renderable]).toEqual([[false, true], false]);
  // Another one opens over it, and closes again.
  const dialog = top.open(SETTING_PAGE)!;
  stage.step(300);
  expect(drawn(town, full, dialog)).toEqual([false, true, true]);
  const second = top.open(PageDef.BEI_BAO)!;
  // The ground is loaded by now, so this page covers at once: the full page, the dialog and the
  // town are all left out.
  expect(drawn(town, full, dialog, second)).toEqual([false, false, false, true]);
  second.close();
  expect(drawn(town, full, dialog)).toEqual([false, true, true]);
  // A dialog that comes from it stands before it, and one that comes from the dialog in its place.
  const first = top.open(MAIN_QUEST, undefined, { previous: full.view })!;
  top.open(CHAT_PAGE, undefined, { previous: first.view });
  // A full page stays visible behind a dialog that names it as `previous`, while a dialog in the
  // same role is hidden.
  expect([full.visible, first.visible]).toEqual([true, false]);
  // The list names the pages that stay open, so `dialog` survives.
  top.closeAll([SETTING_PAGE]);
  // The next page comes late: until then its place is not empty.
  full.close();
  general.open(SHOT_CLUB_PAGE);
  // The closed page counts as gone at once, but it is drawn until the next one has loaded.
  // Otherwise the town would flash up in between.
  expect([general.isOpened(PageDef.Notice_Page), drawn(town, full)]).toEqual([false, [false, true]]);
  await app.arrive('slow');
  expect([drawn(town, dialog), full.destroyed]).toEqual([[true, true], true]);
});

test('what a cell starts ends with its next record', () => {
  class Row extends Cell('Dialog' as never) {
    show(record: number): void {
      this.scope.every(10, () => note(`row ${record}`));
    }
  }
  const cell = new Row(app as never);
  // Record 0 starts a timer that would go on every 10 ms. Setting record 1 ends it, so the second
  // step logs 'row 1' alone, and `destroy` ends that one.
  for (const record of [0, 1]) {
    cell.dataSource = record;
    stage.clock.advance(10);
  }
  cell.destroy();
  stage.clock.advance(10);
  expect(app.log).toEqual(['row 0', 'row 1']);
});

test('a page that nobody gives what it shows closes at once', () => {
  const { general } = app.uiRoot;
  general.open(PageDef.MAIL_PAGE, undefined, { closed: () => note('closed') });
  // Opening and closing are both told, so listeners that count pages stay even, though `onOpen`
  // never ran.
  expect([general.isHavePage, app.log.includes('onOpen'), events()]).toEqual([false, false, ['38 1', '38 2']]);
  expect(general.open(PageDef.MAIL_PAGE, () => note('given'))!.isOpened).toBe(true);
});

test('dialogs over one another darken the screen no more than one, also while they come and go', () => {
  const { general, top } = app.uiRoot;
  const first = general.open(SETTING_PAGE)!;
  const light = () => {
    stage.step(50);
    const veils = [general, top].flatMap((layer) => layer.children.map((page) => page.children[0]));
    // The light that passes several veils is the product of what each lets through. With a
    // darkness of 0.8 and the upper veil half fallen, that one lets through 0.6 and the lower one
    // is set to a third: 0.6 / 3 = 0.2, as with one veil alone.
    return veils.reduce((left, veil) => left * (veil.renderable ? 1 - veil.alpha : 1), 1);
  };
  stage.step(300);
  const second = top.open(SETTING_PAGE)!;
  const during = [light(), light(), light(), light(), light()];
  second.close();
  // Three steps make 150 ms, more than the 120 in which a veil lifts, so the upper page is gone at
  // the end and the lower veil has its full 0.8 again.
  during.push(light(), light(), light());
  for (const left of during) expect(left).toBeCloseTo(0.2);
  expect([top.children.length, first.children[0].alpha]).toEqual([0, expect.closeTo(0.8)]);
});

test('a page whose program is still to come opens in its place when that is there', async () => {
  // Kept outside so that the test decides when the program arrives.
  let arrive!: (classes: object) => void;
  PageDef.expect({ './page/mail/MailPage.ts': () => new Promise((done) => (arrive = done)) }, ComingPage);
  const { general } = app.uiRoot;
  const open = () => general.open(PageDef.MAIL_PAGE, () => note('opened'), { closed: () => note('closed') });
  expect([PageDef.getPageClass(PageDef.MAIL_PAGE), open()?.isOpened, general.isHavePage, general.getPage(PageDef.MAIL_PAGE)]).toEqual([
    ComingPage,
    true,
    true,
    undefined,
  ]);
  const above = general.open(SETTING_PAGE)!;
  arrive({ MailPage: Plain });
  await vi.waitFor(() => expect(app.log).toContain('opened'));
  const page = general.getPage(PageDef.MAIL_PAGE)!;
  expect([general.children, page.view]).toEqual([[page, above], expect.anything()]);
  page.close();
  expect([events(), app.log.includes('closed')]).toEqual([['38 1', '58 1', '38 2'], true]);
  // From now on it is there at once.
  expect(open()?.view).toBeDefined();
});

// A screen of 1600 has 160 to spare above and below: `box_top` goes up by 160, `list` grows by
// both parts, 320, and `btn_close` only by the lower one, to 1440. On a wide screen the scale
// stays 1, and the view moves aside by (1080 - 720) / 2 = 180.
test.each([
  { screen: [720, 1600], place: [0, 160], bars: [-160, 1000 + 320, 1180 + 160], close: [1337, 1440] },
  { screen: [1080, 1280], place: [180, 0], bars: [0, 1000, 1180], close: [1177, 1280] },
])('a view stands in the middle of $screen, its bars at the edges', ({ screen: [width, height], place, bars, close }) => {
  const { view } = app.uiRoot.general.open(CHAT_PAGE) as unknown as Plain;
  stage.step(50);
  // The first resize comes while the page is still on its way in, so the entrance has to end
  // first. The second one must change nothing, as shifts are not added up.
  for (let times = 0; times < 2; times++) app.resize(width, height);
  stage.step(500);
  expect([[view.x, view.y], view.scaleX, view.alpha, [view.box_top.y, view.list.height, view.box_bottom.y], [view.txt_close.y, view.btn_close.height]]).toEqual(
    [place, 1, 1, bars, close],
  );
});
