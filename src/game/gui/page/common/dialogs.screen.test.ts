/*
 * Drives dialogs, tips, typed text and sliding tabs on a real stage, with the scenes from
 * /ui.json. The stage is shared, while each test gets a new TestApp on an emptied one. Time passes
 * through stage.step, so delays and tweens can be checked at chosen moments; app.arrive is awaited
 * where a page needs its assets first. Pages are opened through the layers of uiRoot, as in the
 * game, and judged by what their views show.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Node, runtime, TabBar, type Stage } from '../../../../engine';
import { openStage } from '../../../../../test/support/screen';
import { L } from '../../../../utils/L';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import { Template } from '../../../data/Template';
import { TabBox } from '../../base/TabBox';
import { TabPage } from '../../base/TabPage';
import { TestApp } from '../../../../../test/support/TestApp';
import { TyperPage } from '../../base/TyperPage';
import { PageDef } from '../../PageDef';
import { Loading } from '../login/Loading';
import { NoticePage } from './NoticePage';
import { OneButtonAlert } from './OneButtonAlert';
import { SettingPage } from './SettingPage';
import { Tips } from './Tips';

let stage: Stage;
let app: TestApp;

beforeAll(async () => {
  stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  L.loadLangs(['142:确 定', '427:版本：', '429:前往充值', '517:我要兑换', '929:免费领取'].join('\r\n'));
  // Typer and Tabs are declared further down; they can be named here because this callback runs
  // after the whole module has been evaluated. They take the places of two pages of the game.
  PageDef.init({ Loading, NoticePage, OneButtonAlert, SettingPage, Tips, Typer, ShotClubPage: Typer, StarMainPage: Tabs });
});
beforeEach(() => {
  stage.removeChildren();
  app = new TestApp(stage);
});
afterAll(() => stage.destroy());

test('the loading screen goes on from what it was told while it came itself', async () => {
  const loading = app.uiRoot.top.open(PageDef.LOADING, (page) => page.setProgress(0, 0.01, -1, false))!;
  // This comes before the assets have arrived, and the bar has to show 0.4 afterwards, not the 0
  // from the opening callback.
  loading.setProgress(0.4, 0.01, -1, true);
  await app.arrive('denglu');
  expect(loading.view.progress_1.value).toBe(0.4);
});

const click = (node: Node): void => void node.emit('click' as never, {} as never);

test('tips show one after the other, each as long as if it were alone', () => {
  Template.setData({ tb_phb_good: [{ id: 7, word: '{0} < {1}' }] } as never);
  const { topUnder } = app.uiRoot;
  // Neither the empty text nor id 8, which has no row, takes a turn: 'a' is the first tip to be
  // seen.
  topUnder.showTip('');
  topUnder.showTipById(8);
  topUnder.showTip('a');
  // One argument for two places: {0} becomes 3, and {1} stays as it is written.
  topUnder.showTipById(7, 3);
  topUnder.showTip('b');
  // Each round takes one tip from the queue. The fourth finds it empty, so 'b' stays.
  const shown = Array.from({ length: 4 }, () => {
    topUnder.checkQueue();
    stage.step(16);
    return topUnder.getPage(PageDef.TIPS)?.view.label_Msg.text;
  });
  expect(shown).toEqual(['a', '3 < {1}', 'b', 'b']);
  stage.step(2000);
  // 'c' comes while the strip still shows 'b' and starts its animation again from the frame where
  // it has dropped in. Without that the strip would be gone well before the next 2300 ms are over.
  topUnder.showTip('c');
  topUnder.checkQueue();
  stage.step(2300);
  expect(topUnder.isOpened(PageDef.TIPS)).toBe(true);
  stage.step(200);
  expect(topUnder.isOpened(PageDef.TIPS)).toBe(false);
});

// The words alone choose between btn_sure and btn_recharge; undefined falls back to the default
// label. The free button needs both the words for exchanging and a share API, so the second row
// doesn't get it.
test.each([
  { words: undefined, share: true, buttons: { btn_sure: '确 定' } },
  { words: '前往充值', share: true, buttons: { btn_recharge: '前往充值' } },
  { words: '我要兑换', share: false, buttons: { btn_recharge: '我要兑换' } },
  { words: '我要兑换', share: true, buttons: { btn_recharge: '我要兑换', btn_receive: '免费领取' } },
])('an alert with "$words" has its buttons after a moment', async ({ words, share, buttons }) => {
  app.havaShareApi = share;
  const told: string[] = [];
  const alert = app.uiRoot.general.open(PageDef.ONEBUTTONEALERT, (page) => page.setInfo('?', () => told.push('sure'), { button: words }))!;
  await app.arrive('tongyong');
  const { view } = alert;
  const shown = () =>
    Object.fromEntries((['btn_sure', 'btn_recharge', 'btn_receive'] as const).filter((name) => view[name].visible).map((name) => [name, view[name].label]));
  expect([shown(), view.btn_close.noInput]).toEqual([{}, true]);
  // Just past the 500 ms pause of the alert. Before that no button is visible and the close button
  // takes no input.
  stage.step(510);
  expect([shown(), view.btn_close.noInput]).toEqual([buttons, false]);
  // The first key of each row is the button that answers; its click runs the callback and closes
  // the alert.
  click(view[Object.keys(buttons)[0] as 'btn_sure']);
  expect([told, alert.isOpened]).toEqual([['sure'], false]);
});

test('settings are heard at once and kept for the role', () => {
  // The code of the role is appended to the key, which is why the values are read back below under
  // the key plus 'ada'.
  const storage = Object.assign(new LocalStorageMgr(), { code: 'ada' });
  Object.assign(app, { localStorageMgr: storage, mutedMusic: true });
  const { view } = app.uiRoot.general.open(PageDef.SETTING_PAGE)!;
  expect([view.check_0.selected, view.check_1.selected]).toEqual([false, true]);
  click(view.check_0);
  click(view.check_1);
  const stored = [LocalStorageMgr.IS_MUTE_MUSIC, LocalStorageMgr.IS_MUTE_SOUND].map((key) => LocalStorageMgr.getItem(`${key}ada`));
  // Music went from muted to on, so '0' is stored and the tune starts; sound went the other way
  // and stores '1'.
  expect([stored, app.mutedMusic, app.mutedSound, app.log.includes('sounds/backMusic.wav')]).toEqual([['0', '1'], false, true, true]);
});

/** Types into the labels of the tutorial. */
class Typer extends TyperPage {
  override init(): void {
    this.addChild(this.createView('XinShouYinDaoUI'));
  }
}

test('a text is typed letter by letter, and whole at once when the player is in a hurry', () => {
  const page = app.uiRoot.general.open(PageDef.SHOT_CLUB_PAGE, (opened) => (opened as unknown as Typer).typerTxt('导演，开拍！', 1)) as unknown as Typer;
  const { lab_typer1 } = page.view as unknown as Record<'lab_typer1', { text: string }>;
  // After 125 ms three of the six characters are there.
  stage.step(125);
  expect(lab_typer1.text).toBe('导演，');
  page.showTextAll();
  expect(lab_typer1.text).toBe('导演，开拍！');
  // Without a number the text goes into lab_typer, and lab_typer1 keeps what it had.
  page.typerTxt('好');
  stage.step(100);
  expect([(page.view as unknown as Record<'lab_typer', { text: string }>).lab_typer.text, lab_typer1.text]).toEqual(['好', '导演，开拍！']);
});

/** A page with three tabs that slide. */
class Tabs extends TabPage<Node> {
  readonly contents = [0, 1, 2].map(() => new TabBox(this._app, new Node() as never));
  override init(): void {
    this.addChild(this.createView(Object.assign(new Node(), { width: 720, height: 1280 })));
  }
  override onOpen(): void {
    super.onOpen();
    this._isOpenTabMove = true;
    this.setTabData(3, new TabBar());
    // The nodes are added in the order of the contents, and the test relies on that when it looks
    // up a node by the index of its tab. 10 is where a tab rests.
    this.contents.forEach((content, index) => this.addTabPage(index, content, this.view.addChild(Object.assign(new Node(), { x: 10 }))));
  }
}

test('tabs slide: the new one opens at once, the old one closes when it is gone', () => {
  const page = app.uiRoot.general.open(PageDef.STAR_MAIN) as unknown as Tabs;
  const state = () => page.contents.map(({ isTabOpen }, index) => [isTabOpen, Math.round((page.view.children[index] as Node).x)]);
  // No tab was open before, so there is nothing to push away and the tab stands at 10 at once.
  page.selectTab(1);
  expect(state()).toEqual([
    [false, 10],
    [true, 10],
    [false, 10],
  ]);
  // Tab 2 is open from the start of the slide, one screen width to the right at 720, while tab 1
  // is still open at its place.
  page.selectTab(2);
  expect(state()).toEqual([
    [false, 10],
    [true, 10],
    [true, 720],
  ]);
  stage.step(450);
  expect(state()).toEqual([
    [false, 10],
    [false, -720],
    [true, 10],
  ]);
  // Closing in the middle of a slide has to close both tabs that take part in it and forget the
  // selection.
  page.selectTab(0);
  page.close();
  expect([page.contents.map(({ isTabOpen }) => isTabOpen), page.selectIdx]).toEqual([[false, false, false], -1]);
});
