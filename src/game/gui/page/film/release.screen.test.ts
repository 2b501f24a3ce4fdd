/*
 * Follows a film from the end of its shooting through rating, targets, first show, takings and
 * result, and on into the cinemas. Before each test the requests of the preparation are sent in
 * their order, so that the player holds a result. A test then opens the page it needs with show,
 * hands it data where the page wants some, and moves the clock with pass. A tap takes no time
 * here, so a test can look at the state between a press and the server's answer. Where a test
 * needs special numbers, change writes them over parts of the result.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TestGame } from '../../../../../test/support/TestGame';
import { World } from '../../../../../server/World';
import { Node, type Stage } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { EnumToString } from '../../../data/EnumToString';
import { pairsOf } from '../../../data/pairs';
import { rolesOf } from '../../../data/film/filmCast';
import type { FilmResultInfo, FilmTargetResult, MovieInfo } from '../../../data/film/filmRecords';
import { Template } from '../../../data/Template';
import { PageContainer } from '../../base/PageContainer';
import type { TestApp } from '../../../../../test/support/TestApp';
import { causedErrors } from '../../../../../test/support/errors';
import { openGameStage, screenOf } from '../../../../../test/support/GameScreen';
import { DayBars } from '../../component/DayBars';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { FilmAudienceRating } from './FilmAudienceRating';
import { FilmCompleteCon } from './FilmCompleteCon';
import { FilmFirstShow } from './FilmFirstShow';
import { FilmGuaJiList } from './FilmGuaJiList';
import { FilmGuaJiPage } from './FilmGuaJiPage';
import { FilmGuaJiWarning } from './FilmGuaJiWarning';
import { FilmNengLiPingJiPage } from './FilmNengLiPingJiPage';
import { FilmPiaofangPage } from './FilmPiaofangPage';
import { FilmResultPage } from './FilmResultPage';
import { FilmTargetComplete } from './FilmTargetComplete';
import { FilmTargetNoComplete } from './FilmTargetNoComplete';

let stage: Stage;
let screen: TestApp;
let game: TestGame;

beforeAll(async () => {
  stage = await openGameStage(
    {
      CommonShowEff,
      FilmAudienceRating,
      FilmCompleteCon,
      FilmFirstShow,
      FilmGuaJiList,
      FilmGuaJiPage,
      FilmGuaJiWarning,
      FilmNengLiPingJiPage,
      FilmPiaofangPage,
      FilmResultPage,
      FilmTargetComplete,
      FilmTargetNoComplete,
    },
    ['193:{0}', '194:）', '236:差一点', '751:{0}'],
  );
});
afterAll(() => stage.destroy());
afterEach(() => void vi.restoreAllMocks());

/** A player whose film is shot. */
beforeEach(async () => {
  // The world counts the seconds of the stage's clock, so a film in the cinemas earns and ends as
  // a test lets time pass.
  game = new TestGame(new World({ clock: stage.clock }));
  screen = screenOf(game, stage);
  Object.assign(game.app, { passExamine: true });
  screen.uiRoot.top.open(PageDef.COMMON_EFF_PAGE);
  // The press has other things to write about.
  vi.spyOn(game.app.filmMgr as unknown as { chanceOfNews(): number }, 'chanceOfNews').mockReturnValue(-1);
  game.ask((network) => network.call_film_ready());
  game.ask((network) => network.call_film_scenario(1, '月亮<b>'));
  // The script must have been chosen by now, since its number of roles decides how many times star
  // 1 goes into the cast.
  game.ask((network) => network.call_film_add_star(JSON.stringify(Array(rolesOf(Template.getJubenTempById(me().GetCurFilmJuBenId())!)).fill(1))));
  game.ask((network) => network.call_film_help(1));
  game.ask((network) => network.call_film_skill('[]'));
  game.ask((network) => network.call_film_scenario_like(1));
  game.ask((network) => network.call_film_end());
  await pass(100);
});

const me = () => game.app.player!;
const result = () => JSON.parse(me().GetFilmResultInfo()) as FilmResultInfo;
/**
 * Fields that a test doesn't name keep the value that the server gave them.
 */
const change = (film: Partial<FilmResultInfo>) => game.change(({ data }) => data.SetFilmResultInfo(JSON.stringify({ ...result(), ...film })));

/** Lets time pass, and pictures arrive. Nothing of it is drawn, which would take much longer. */
async function pass(time: number): Promise<void> {
  for (let left = time; left > 0; left -= 100) {
    // The last step is cut to what is left, so exactly the time asked for goes by: 250 passes as
    // 100, 100 and 50.
    stage.clock.advance(Math.min(100, left));
    await screen.arrive('.atlas');
  }
}
/**
 * Unlike a wait, this returns at once; whoever needs the answer of the server calls pass
 * afterwards.
 */
const tap = (node: Node): void => void node.emit('click' as never, {} as never);
const open = () => [...(screen.uiRoot.general as unknown as { _pages: Map<number, unknown> })._pages.keys()];
/** Opens a page and gives it something. */
async function show<Id extends keyof PageTypes>(id: Id, give: (page: PageTypes[Id]) => void = () => {}): Promise<PageTypes[Id]['view']> {
  const page = screen.uiRoot.general.open(id as number, give as never);
  // Lets the pictures arrive without moving the clock, so a test counts its time from the opening
  // of the page.
  for (let turn = 0; turn < 3; turn++) await screen.arrive('.atlas');
  return page!.view as never;
}

const {
  FILM_NLPJ_PAGE,
  FILM_TARGET_COMPLETE,
  FILM_TARGET_NO_COMPLETE,
  FILM_COMPLETE_CON,
  FILM_FIRST_SHOW,
  FILM_AUDIENCERATING_PAGE,
  FILM_PIAOFANG_PAGE,
  FILM_RESULT_PAGE,
  FILM_GUAJI,
  FILM_GUAJI_LIST,
} = PageDef;
/**
 * Rises by two levels, so the bar has to fill up twice before it stops at 30.
 */
const learned: FilmTargetResult = { success: false, old_lv: 3, new_lv: 5, old_exp: 20, new_exp: 30, add_exp: 700 };

test('a film is rated also where nobody knows what is usual', async () => {
  vi.spyOn(me(), 'GetCurJieQu').mockReturnValue(99);
  const { btn_close } = await show(FILM_NLPJ_PAGE);
  await pass(2400);
  // Too early at 2400 milliseconds; after 200 more the click closes the page.
  expect(btn_close.visible).toBe(false);
  await pass(200);
  tap(btn_close);
  expect(open()).toEqual([]);
});

test('a genre is learned level by level, and those who know everything can go on too', async () => {
  // Levels are noted every 100 milliseconds. A set keeps the order in which they first came up, so
  // a level that was skipped would show in the comparison.
  const view = await show(FILM_TARGET_NO_COMPLETE, (page) => page.setData(learned));
  const levels = new Set<string>();
  for (let time = 0; time < 2500; time += 100) {
    await pass(100);
    levels.add(view.txt_exp.text);
  }
  const need = Template.getType_expTempById(5)!.exp;
  expect([[...levels], view.txt_p_exp.text, view.pro.value, view.btn_close.visible]).toEqual([['LV.3', 'LV.4', 'LV.5'], `30/${need}`, 30 / need, true]);
  tap(view.btn_close);
  expect(open()).toEqual([FILM_COMPLETE_CON]);

  screen.uiRoot.general.closeAll();
  // From level 31 on, learnGenre fills the bar, hides the gain and calls the end at once, without
  // a run. The level shown stays at 30.
  const top = await show(FILM_TARGET_NO_COMPLETE, (page) => page.setData({ ...learned, old_lv: 31, new_lv: 31 }));
  await pass(1200);
  expect([top.txt_exp.text, top.pro.value, top.box_per.visible, top.btn_close.visible]).toEqual(['LV.30', 1, false, true]);
});

test('a film that has missed its targets hears what lacks and what helps, unless it lacks only a little', async () => {
  const { filmMgr, starMgr } = game.app;
  // Gives the film the same part of each target and returns what the page says: with 0.5 a target
  // of 200 is met by 100. Attributes without a target stay at 0.
  const says = async (part: number): Promise<string> => {
    const total = [0, 0, 0, 0, 0];
    for (const [type, target] of pairsOf(filmMgr.filmTarget(me().GetCurFilmJuBenId()))) total[type] = part * target;
    const { lab_typer } = await show(FILM_TARGET_COMPLETE, (page) => page.setData(learned, total));
    // The text is typed out bit by bit, so it is read only after it has had time to finish.
    await pass(2500);
    const { text } = lab_typer;
    screen.uiRoot.general.closeAll();
    return text;
  };
  // Advice to train a star needs money for it and a star of the player's own in the cast.
  game.change(({ data }) => [data.SetDollar(1e9), data.SetFilmStarInfo(`[${starMgr.starList[0].starId}]`)]);
  expect([await says(0.5), await says(0.95)]).toEqual([expect.stringContaining('训练明星'), '差一点']);
  game.change(({ data }) => data.SetDollar(0));
  // The film lacks as much as before, but without money the advice to train must not come.
  expect(await says(0.5)).not.toContain('训练明星');
});

test('one page leads to the next, whether the player taps or not; but not to the login screen', async () => {
  await show(FILM_COMPLETE_CON);
  await pass(5100);
  expect(open()).toEqual([FILM_FIRST_SHOW]);
  // The label is kept from now on, to see later that it went with its page.
  const { btn_close1, txt_num0 } = screen.uiRoot.general.getPage(FILM_FIRST_SHOW)!.view;
  // Half a second lies within the counting, so the tap comes while the numbers still run.
  await pass(500);
  tap(btn_close1);
  // The first tap only ends the counting.
  if (open().includes(FILM_FIRST_SHOW)) tap(btn_close1);
  expect(open()).toEqual([FILM_AUDIENCERATING_PAGE]);
  await pass(5000);
  expect(txt_num0.destroyed).toBe(true);
  tap(screen.uiRoot.general.getPage(FILM_AUDIENCERATING_PAGE)!.view.btn_sure);
  expect(open()).toEqual([FILM_PIAOFANG_PAGE]);

  await show(FILM_TARGET_COMPLETE, (page) => page.setData(learned, result().total_attr));
  // This page would lead on to the next one when it closes by itself. Leaving the container must
  // close it and open nothing in its place.
  PageContainer.leave([screen.uiRoot.general]);
  expect(open()).toEqual([]);
});

test('the days of a run add up, also for who comes back to it', async () => {
  change({ box_office: 1000, all_day: 4 });
  // Stands in for the page of the HUD and notes how the takings are handed over to it.
  const main = { setBoxBooking: vi.fn(), setBoxOfficeBookingVisible: vi.fn() };
  vi.spyOn(screen.uiRoot.HUD, 'getPage').mockReturnValue(main as never);
  const { btn_back, txt_piaofang } = await show(FILM_PIAOFANG_PAGE);
  const days = main.setBoxBooking.mock.calls[0][0] as number[];
  // Time enough for two of the four days.
  await pass(3100);
  expect(txt_piaofang.text).toBe(`${days[0] + days[1]}`);
  // Nobody watches them while they read the paper.
  const reading = vi.spyOn(game.app.filmMgr, 'isInNews', 'get').mockReturnValue(true);
  await pass(3000);
  expect(txt_piaofang.text).toBe(`${days[0] + days[1]}`);
  reading.mockRestore();
  tap(btn_back);
  await pass(500);
  expect([open(), main.setBoxOfficeBookingVisible.mock.calls.length]).toEqual([[], 1]);

  // Three days are over, so the page starts with all the takings but those of the fourth day. Were
  // the days 400, 300, 200 and 100, it would show 900 and end at 1000.
  const again = await show(FILM_PIAOFANG_PAGE, (page) => page.setDailyData({ curDay: 3, maxBooking: Math.max(...days.slice(0, 3)), bkArr: days }));
  expect(again.txt_piaofang.text).toBe(`${1000 - days[3]}`);
  await pass(6000);
  // The days were handed to the HUD on the first visit, and coming back must not do it again.
  expect([again.txt_piaofang.text, main.setBoxBooking.mock.calls.length]).toEqual(['1000', 1]);
});

test('bars of a film that takes nothing are flat', async () => {
  const place = stage.addChild(Object.assign(new Node(), { width: 100, height: 50 }));
  const bars = new DayBars(place, { skin: '', step: 40, tall: 50 });
  // Each call adds to the same bars, so the order of the calls below matters.
  const heights = async (takings: number) => {
    bars.add(takings, 50);
    await pass(100);
    return place.children.map((bar) => Math.round(bar.height));
  };
  // Heights are shares of the largest takings on show. With 10 and 20 the bars are 25 and 50 tall.
  // Three bars fit, so 5 takes the place of the 0, and 5 of 20 gives 12.5, rounded to 13. A lone 0
  // must give 0, not the result of dividing by zero.
  expect([await heights(0), await heights(10), await heights(20), await heights(5)]).toEqual([[0], [0, 50], [0, 25, 50], [13, 25, 50]]);
});

test('a film ends when its result has been seen, once', async () => {
  const takings = result().total_box_office;
  const { filmMgr } = game.app;
  const inCinemas: number[] = [];
  // Notes how many films are in the cinemas at the moment of the call, which shows whether the new
  // one was counted already.
  vi.spyOn(filmMgr, 'checkBlockLevel').mockImplementation(() => void inCinemas.push(filmMgr.showFilmNum));
  const { btn_close, txt_piaofang } = await show(FILM_RESULT_PAGE);
  await pass(4000);
  expect([txt_piaofang.text, btn_close.visible, me().GetFilmState()]).toEqual([`${takings}`, true, 8]);
  tap(btn_close);
  // Pressed twice before any answer can come; the single entry in the list below shows that the
  // film ended once.
  tap(btn_close);
  expect(inCinemas).toEqual([]);
  await pass(100);
  // What it earns from now on is told when it is there.
  expect([me().GetFilmState(), inCinemas]).toEqual([0, [1]]);
});

test('nobody is kept on the page of a film that cannot end, and nothing is promised', async () => {
  const next = vi.spyOn(game.app.filmMgr, 'checkBlockLevel');
  const { btn_close } = await show(FILM_RESULT_PAGE);
  // Without its scenario the film can't be ended, though its page is still open.
  game.change(({ data }) => data.SetFilmScenarioInfo(''));
  tap(btn_close);
  await pass(200);
  // The page closes all the same, one error is recorded, and checkBlockLevel is not called.
  expect([open(), next.mock.calls, causedErrors().length]).toEqual([[], [], 1]);
});

test('a film in the cinemas is promoted, collected and gone', async () => {
  game.ask((network) => network.call_film_result());
  // Reads the slot anew each time, since the server replaces the record as the film earns.
  const film = (): MovieInfo => JSON.parse(me().GetMovieInfo(0)) as MovieInfo;
  vi.spyOn(game.app.itemMgr, 'getItemCount').mockReturnValue(5);
  const promote = vi.spyOn(game.app.network, 'call_video_tuiguang');
  const view = await show(FILM_GUAJI, (page) => page.setData(film(), 0));
  // The presses come at 0, 100 and 400 milliseconds. The one after 100 is dropped and the one
  // after 400 counts, which makes two requests.
  for (const later of [100, 300, 0]) {
    tap(view.btn_tui);
    await pass(later);
  }
  // The second press came too soon.
  expect(promote).toHaveBeenCalledTimes(2);

  await pass(61_500);
  expect(view.txt_money.text).toContain(`${film().shouyi}`);
  tap(view.btn_get);
  await pass(100);
  expect(film().money).toBe(0);
  // Nothing to collect: the server is not asked.
  const collect = vi.spyOn(game.app.network, 'call_video_lingqu');
  tap(view.btn_get);
  expect(collect).not.toHaveBeenCalled();

  // An end at second 1 is long past, so the page turns to its closing view as soon as the data
  // changes.
  game.change(({ data }) => data.SetMovieInfo(0, JSON.stringify({ ...film(), time: 1 })));
  expect([view.box_run.visible, view.box_over.visible]).toEqual([false, true]);
  tap(view.btn_get1);
  await pass(100);
  expect([open(), me().GetMovieInfo(0)]).toEqual([[], '']);
});

test('a film that is ended early pays what was said', async () => {
  game.ask((network) => network.call_film_result());
  const view = await show(FILM_GUAJI, (page) => page.setData(JSON.parse(me().GetMovieInfo(0)) as MovieInfo, 0));
  await pass(130_000);
  const before = me().GetDollar();
  tap(view.btn_over);
  await pass(1000);
  const warning = screen.uiRoot.general.getPage(PageDef.FILM_GUAJI_WARNING)!.view;
  // Read before the tap that closes the deal, because the sum is compared with what is really
  // paid.
  const said = warning.txt_money.text;
  tap(warning.btn_go);
  await pass(100);
  // The dollars gained are put into the same short form as the text, so both are rounded alike.
  expect(said).toBe(EnumToString.sampleNum(me().GetDollar() - before));
});

test('whoever finds the cinemas full hears of a film that has ended before they end another one', async () => {
  game.ask((network) => network.call_film_result());
  const film = JSON.parse(me().GetMovieInfo(0)) as MovieInfo;
  game.change(({ data }) => {
    // All seven slots are taken. The film in slot 3 ends in a minute, the others in an hour.
    for (let slot = 0; slot < 7; slot++) data.SetMovieInfo(slot, JSON.stringify({ ...film, time: game.world.seconds + (slot === 3 ? 60 : 3600) }));
  });
  const { txt_max } = await show(FILM_GUAJI_LIST);
  const before = txt_max.text;
  await pass(61_000);
  // The list stays open throughout: at first its text speaks of taking a film off, and once the
  // film in slot 3 has ended, of earnings to collect.
  expect([before, txt_max.text]).toEqual([expect.stringContaining('下映'), expect.stringContaining('收益')]);
});
