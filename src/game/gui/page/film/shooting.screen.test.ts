/*
 * Runs the shooting of a film on a bare stage, where player, network and film manager give fixed
 * answers. A test calls shoot with the bursts it wants, which are laid over a quiet film, and gets
 * the open page. What the page tells the server lands in sent, and the server's own answer is
 * given by calling hear. The tests move the clock of the stage by hand, so taps, bursts and
 * closings can be placed to the millisecond.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { runtime, type Node, type Stage } from '../../../../engine';
import { openStage } from '../../../../../test/support/screen';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { L } from '../../../../utils/L';
import { longBurstGain, shortBurstGains } from '../../../data/film/filmShooting';
import { readGains, type FilmResultInfo } from '../../../data/film/filmRecords';
import { Template } from '../../../data/Template';
import { TestApp } from '../../../../../test/support/TestApp';
import { PageDef } from '../../PageDef';
import { FilmAttriAddPage } from './FilmAttriAddPage';
import { FilmPaiSheBigBaoFa } from './FilmPaiSheBigBaoFa';
import { FilmShotingPage } from './FilmShotingPage';

const { FILM_SHOTING, FILM_BIG_DABAOFA_PAGE, FILM_ATTRI_ADD } = PageDef;
/**
 * The same array serves several fields of the quiet film, so it must not be changed in place. It
 * is harmless in the answers, since they are turned into JSON.
 */
const none = [0, 0, 0, 0, 0];
// prettier-ignore
const quiet: FilmResultInfo = {
  director_attr: none, help_attr: none, extra_star_attr: none, star_attr: [none, none], small_break_info: [0, 0], big_break_info: [0, 0], super_break: 0, skill_super_break: 0,
  total_attr: [300, 300, 300, 300, 300], score: 5, type: 2, first_box_office: 1, box_office: 1, total_box_office: 2, all_day: 7, award: [],
};

let stage: Stage;
let app: TestApp;
/** What the server was told: gains by attribute, and "end". */
let sent: (number[] | 'end')[];
/**
 * Set when the page registers its handler; a test calls it to play the server.
 */
let hear: (kind: number, result: object) => void;
const openNlpj = vi.fn();

beforeAll(async () => {
  stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  L.loadLangs(['233:{0}', '234:{0}'].join('\r\n'));
  PageDef.init({ FilmShotingPage, FilmAttriAddPage, FilmPaiSheBigBaoFa });
  // Just the rows that the pages look up: one script with two roles, and tables that are there but
  // empty.
  Template.setData({
    tb_juben: [{ id: 1, sex: [1, 2], attr: [0, 1, 2, 3], target: [1, 1], like: [1] }],
    tb_star: [],
    tb_shoot_play: [],
    tb_phb_good: [],
  } as never);
});
beforeEach(() => {
  // The stage is shared by the tests, so what the last app put on it has to go before a new one is
  // built.
  stage.removeChildren();
  app = new TestApp(stage);
  sent = [];
});
afterEach(() => app.uiRoot.general.closeAll());
afterAll(() => stage.destroy());

/** Opens the shooting of a film, and lets the director have spoken. */
async function shoot(film: Partial<FilmResultInfo>): Promise<FilmShotingPage> {
  const answer = (value: unknown) => () => value;
  const player = {
    GetCurFilmJuBenId: answer(1),
    GetCurFilmJuBenLike: answer(1),
    GetFilmResultInfo: answer(JSON.stringify({ ...quiet, ...film })),
    GetFilmStarInfo: answer('[1,1]'),
    GetFilmManualInfo: answer('[0,5,1,0,2,0,3,0,4,0]'),
  };
  const silent = { GetFilmHelpInfo: answer(''), GetSkillExtraStar: answer(0), GetFilmSkillInfo: answer(''), GetDollar: answer(7) };
  Object.assign(app.player, player, silent);
  // Nothing is answered by itself. Gains are unpacked before they are noted, so a test can add
  // them up.
  Object.assign(app.network, {
    call_filming_opt: (_type: number, gains: string) => sent.push(readGains(gains)),
    call_film_end: () => sent.push('end'),
    follow: () => () => true,
    addHanlder: (_kind: number, _caller: object, run: typeof hear) => (hear = run),
  });
  // The gains of the bursts come from the real rules, with only the form of the call adapted;
  // targets and the rest are fixed.
  const filmMgr = {
    isAcceptPve: false,
    big_attr: [],
    openNlpj,
    filmTarget: answer([1, 280]),
    jubenQiHeNum: answer(0),
    smallBaofaAttr: (one: number, other: number, total: number[], bursts: number) => shortBurstGains([one, other], total, bursts),
    bigBaofaAttr: (one: number, other: number, total: number[]) => longBurstGain([one, other], total),
  };
  Object.assign(app, { filmMgr, directorMgr: { isBuyDollar: answer(false) } });
  const page = app.uiRoot.general.open(FILM_SHOTING)!;
  for (let turn = 0; turn < 3; turn++) await app.arrive('paishe');
  // The film waits for this page to close before it starts to run.
  app.uiRoot.top.close(FILM_ATTRI_ADD);
  return page;
}

const sum = (gains: readonly number[]) => gains.reduce((total, gain) => total + gain, 0);
/**
 * The event answers where it happened, because the handlers of a tap may ask for the place.
 */
const tap = (node: Node): void => void node.emit('click' as never, { at: () => ({ x: 0, y: 0 }) } as never);

test('a film runs for 28 seconds, is counted up and asked for once', async () => {
  const page = await shoot({});
  // Just short of the 28 seconds: the bar isn't full and nothing has been sent.
  stage.clock.advance(27_900);
  expect([page.view.pro_time.value < 1, sent]).toEqual([true, []]);
  stage.clock.advance(1200);
  // Three hundred of the film, and what was tapped.
  expect([page.view.txt_attr0.text, page.view.txt_attr1.text]).toEqual(['300/280', '305']);
  stage.clock.advance(1000);
  expect(sent).toEqual(['end']);
  // Only this answer lets the page close and hand over the genre's result, the cast and the
  // totals.
  hear(0, { type: Operation_Fields.OPRATE_FILM, reason: Operation_Fields.OPRATE_FILM_TARGET, data: '{"success":true}' });
  stage.clock.advance(1100);
  expect([page.isOpened, openNlpj.mock.lastCall]).toEqual([false, [{ success: true }, [1, 1], [305, 300, 300, 300, 300]]]);
});

test('whoever has the stage stops the clock, and taps count five times a second', async () => {
  const page = await shoot({ big_break_info: [1, 0] });
  // The first star has one burst, and by now it has begun.
  stage.clock.advance(8100);
  const { pro_time, box_baofa, btn_baofa } = page.view;
  expect([page.state, box_baofa.visible]).toEqual([FilmShotingPage.EVENT_THREE, true]);
  // Forty taps at 51 milliseconds take about two seconds. At five a second ten of them count, each
  // worth 4 points in all.
  for (let turn = 0; turn < 40; turn++) {
    tap(btn_baofa);
    stage.clock.advance(51);
  }
  expect([sent.length, sent.every((gains) => sum(gains as number[]) === 4)]).toEqual([10, true]);
  stage.clock.advance(1000);
  const before = pro_time.value;
  stage.clock.advance(1500);
  // The time of the film has stood still for the whole burst and goes on only when the star has
  // left.
  expect(pro_time.value).toBe(before);
  stage.clock.advance(1000);
  expect([page.state, box_baofa.visible]).toEqual([FilmShotingPage.EVENT_TWO, false]);
});

test('one burst begins at a time, however long a frame has lasted', async () => {
  const page = await shoot({ big_break_info: [1, 1], super_break: 2 });
  const { bursts } = page as unknown as { bursts: { baoFaShowEff(elapsed: number): void } };
  // Two calls with a whole minute each would make several bursts due at once, if one call could
  // begin more than one.
  bursts.baoFaShowEff(60_000);
  bursts.baoFaShowEff(60_000);
  const { general } = app.uiRoot;
  const story: unknown[] = [];
  for (let turn = 0; turn < 4; turn++) {
    story.push([page.state, general.isOpened(FILM_BIG_DABAOFA_PAGE)]);
    // Steps as short as a frame, so that the moment in which the film runs again is not jumped
    // over.
    for (let passed = 0; passed < 6000 && page.state !== FilmShotingPage.EVENT_TWO; passed += 16) {
      stage.clock.advance(16);
      await app.arrive('paishe');
      general.close(FILM_BIG_DABAOFA_PAGE);
    }
    stage.clock.advance(32);
  }
  // Two have the stage, the crew breaks one ball, and then the film goes on.
  expect(story).toEqual([
    [3, false],
    [3, false],
    [4, true],
    [2, false],
  ]);
});

// The first pair gives the bursts of each star, the two numbers those of the crew, from the film
// and from a skill.
test.each([
  [[1, 1], 1, 0],
  [[2, 1], 1, 1],
  [[0, 3], 0, 1],
  [[0, 0], 1, 1],
])('no show lies over another one: %j of the stars, %i and %i of the crew', async (big_break_info, super_break, skill_super_break) => {
  const page = await shoot({ big_break_info, super_break, skill_super_break });
  const { general } = app.uiRoot;
  const { box_super, box_baofa, box_cast, role0, role1 } = page.view;
  // Holds every combination of shows seen at the same moment. Two at once would add an entry such
  // as "star over crew", which the list at the end doesn't have.
  const story = new Set<string>();
  while (page.state !== 0 && !page.view.box_cut.visible) {
    stage.clock.advance(100);
    const crew = general.isOpened(FILM_BIG_DABAOFA_PAGE);
    const shows = {
      crew,
      // It leaves below the page of the crew.
      announced: box_super.visible && !crew,
      star: box_baofa.visible,
      called: box_cast.visible && [role0, role1].some(({ box_talk }) => box_talk.visible),
    };
    story.add(
      Object.entries(shows)
        .flatMap(([name, shown]) => (shown ? [name] : []))
        .join(' over '),
    );
    // Nobody plays the game of the crew here, so its page is closed by hand, after it has been
    // noted.
    if (crew) general.close(FILM_BIG_DABAOFA_PAGE);
  }
  // With [0, 3], 0 and 1, for example, star, called and crew are expected, but no announcement,
  // which comes only with super_break.
  const stars = Math.max(...big_break_info) ? ['star', 'called'] : [];
  expect([...story].sort()).toEqual(['', ...stars, ...(super_break + skill_super_break ? ['crew'] : []), ...(super_break ? ['announced'] : [])].sort());
});

test('a ball brings what it says, once', async () => {
  const page = await shoot({ small_break_info: [1, 0] });
  const { box_balls } = page.view;
  // The moment of the ball is not fixed, so time passes until there is one.
  while (!box_balls.children.length) stage.clock.advance(100);
  tap(box_balls.children[0] as Node);
  stage.clock.advance(400);
  // One request with at most 60 points, and the ball is gone, so it can't be tapped again.
  expect([sent.length, sum(sent[0] as number[]) <= 60, box_balls.children.length]).toEqual([1, true, 0]);
});

test('the crew breaks its ball with swipes, and wins what was promised', async () => {
  const page = await shoot({});
  const game = app.uiRoot.general.open(FILM_BIG_DABAOFA_PAGE, (opened) => opened.setData(quiet.total_attr))!;
  await app.arrive('paishe');
  const { input } = stage;
  const { view } = game;
  // Each turn moves right over the ball and the next one jumps back, from 250 to 211 for instance.
  // The three moves share one moment, and only the 160 milliseconds after them make room for
  // another swipe.
  const rub = (times: number): void => {
    for (let turn = 0; turn < times; turn++) {
      // Moves that come sooner than a finger can turn are one.
      for (const x of [210, 230, 250]) input.move(1, x + turn, 640);
      stage.clock.advance(160);
    }
  };
  stage.clock.advance(2000);
  // Whoever can't wait has a finger on the ball already, and goes on when it counts.
  input.press(1, 200, 640);
  // The game doesn't count yet, so these two swipes must leave the combo empty.
  rub(2);
  expect(view.txt_combo.text).toBe('');
  stage.clock.advance(2000);
  rub(12);
  // Twelve swipes crack the ball but don't break it, so nothing is sent so far.
  expect([view.txt_combo.text, view.image_crack1.visible, sent]).toEqual(['12', true, []]);
  rub(9);
  const promised = ['txt_bonus0', 'txt_bonus1', 'txt_bonus2', 'txt_bonus3'].map((name) => Number(view[name as 'txt_bonus0'].text));
  const swipes = Number(view.txt_combo.text);
  // The ball breaks after 17 to 20 swipes, so some of the 21 come too late. Each counted swipe
  // brings 2 points on top of the promised bonuses: 18 would bring 36 and the bonuses.
  expect([sent.length, swipes >= 17, swipes <= 20, sum(sent[0] as number[])]).toEqual([1, true, true, swipes * 2 + sum(promised)]);
  stage.clock.advance(2100);
  // The page of the crew goes by itself, and the shooting below it stays open.
  expect([game.isOpened, page.isOpened]).toEqual([false, true]);
});
