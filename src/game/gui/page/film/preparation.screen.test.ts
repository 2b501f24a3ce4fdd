/*
 * Plays the preparation of a film through its pages, against a server in memory that runs on the
 * clock of the stage. Before each test a new game is built and onPaisheProcess opens the page that
 * fits the state of the film. The tests then tap buttons, let time pass in steps, and compare the
 * open pages with what the player's data has become. Steps that are of no interest are skipped by
 * sending their requests or setting the data directly.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { MemorySocket } from '../../../../../server/MemorySocket';
import { TestGame } from '../../../../../test/support/TestGame';
import { World } from '../../../../../server/World';
import { type Node, type Stage } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { SKILL } from '../../../data/film/directorSkills';
import { Template } from '../../../data/Template';
import { FILM_STATE_SKILL } from '../../../object/PlayerDataField';
import type { TestApp } from '../../../../../test/support/TestApp';
import { openGameStage, screenOf } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { Tips } from '../common/Tips';
import { FilmDaoYanSkill } from './FilmDaoYanSkill';
import { FilmDaoYanSkillEffect } from './FilmDaoYanSkillEffect';
import { FilmEntrancePage } from './FilmEntrancePage';
import { FilmJuBenLikePage } from './FilmJuBenLikePage';
import { FilmMarketResult } from './FilmMarketResult';
import { FilmScriptChangeName } from './FilmScriptChangeName';
import { FilmScriptSelectPage } from './FilmScriptSelectPage';
import { FilmSelectStarPage } from './FilmSelectStarPage';
import { FilmSelectWarning } from './FilmSelectWarning';
import type { SelectRender } from './SelectRender';

let stage: Stage;
let screen: TestApp;
let game: TestGame;

beforeAll(async () => {
  stage = await openGameStage(
    {
      CommonShowEff,
      FilmDaoYanSkill,
      FilmDaoYanSkillEffect,
      FilmEntrancePage,
      FilmJuBenLikePage,
      FilmMarketResult,
      FilmScriptChangeName,
      FilmScriptSelectPage,
      FilmSelectStarPage,
      FilmSelectWarning,
      Tips,
    },
    ['171:《', '172:》'],
  );
});
afterAll(() => stage.destroy());
// The spy on MemorySocket.prototype would otherwise slow down the sockets of the tests that
// follow.
afterEach(() => void vi.restoreAllMocks());

/** A player with a screen, in a world on the same clock. */
beforeEach(async () => {
  // Server and stage share a clock, so one advance moves the answers and the animations together.
  game = new TestGame(new World({ clock: stage.clock }));
  screen = screenOf(game, stage);
  screen.uiRoot.top.open(PageDef.COMMON_EFF_PAGE);
  game.app.filmMgr.onPaisheProcess(true);
  await pass(1000);
});

/** Lets time pass, and pictures arrive. Nothing of it is drawn, which would take much longer. */
async function pass(time: number): Promise<void> {
  // Time goes in whole steps of 100, so a time between two steps is rounded up: 250 would pass
  // 300.
  for (let left = time; left > 0; left -= 100) {
    stage.clock.advance(100);
    await screen.arrive('.atlas');
  }
}
async function tap(node: Node, time = 1000): Promise<void> {
  node.emit('click' as never, {} as never);
  await pass(time);
}
/**
 * The page has to be open already, since the view is read from whatever getPage finds.
 */
const view = <Id extends keyof PageTypes>(id: Id): PageTypes[Id]['view'] => (screen.uiRoot.general.getPage(id) as unknown as PageTypes[Id]).view;
const open = () => [...(screen.uiRoot.general as unknown as { _pages: Map<number, unknown> })._pages.keys()];
const me = () => game.app.player!;
/**
 * Works only once a cast has been sent, because JSON.parse throws on an empty text.
 */
const cast = () => JSON.parse(me().GetFilmStarInfo()) as number[];

const { FILM_ENTRANCE_PAGE, FILM_SCRIPT_SELECT_PAGE, FILM_SCRIPT_NAME_CHANGE, FILM_MARKET_RESULT, FILM_SELECT_PAGE, FILM_SELECT_WARNING, FILM_JUBEN_LIKE } =
  PageDef;

test('a film is prepared page by page; a title that is refused late can be chosen again', async () => {
  expect(open()).toEqual([FILM_ENTRANCE_PAGE]);
  await tap(view(FILM_ENTRANCE_PAGE).btn_sure, 2500);
  expect(open()).toEqual([FILM_SCRIPT_SELECT_PAGE]);
  const scripts = view(FILM_SCRIPT_SELECT_PAGE);
  await tap(scripts.view_2);

  // The line is slow: the page has closed when the answer comes.
  const { send } = MemorySocket.prototype;
  // A plain function, not an arrow, so that the original send still gets the socket it was called
  // on.
  vi.spyOn(MemorySocket.prototype, 'send').mockImplementation(function (this: MemorySocket, data) {
    stage.clock.once({}, 600, () => send.call(this, data));
  });
  const asked = vi.spyOn(game.app.network, 'call_film_scenario');
  // The first title is sent and refused. The next two never reach the server: one has a percent
  // sign that begins no valid code, the other is nothing but a coded space. In the last one %41
  // stands for A, so A计划 is what is asked for.
  for (const title of ['他妈的电影', '100%好看', '%20', '%41计划']) {
    // A title that was sent has closed the page, one that was held back has left it open; only in
    // the first case must it be opened again.
    if (!open().includes(FILM_SCRIPT_NAME_CHANGE)) await tap(scripts.btn_JuBenXuanZe);
    view(FILM_SCRIPT_NAME_CHANGE).texIn_FilmNName.text = title;
    await tap(view(FILM_SCRIPT_NAME_CHANGE).btn_PaiShe);
  }
  screen.uiRoot.topUnder.checkQueue();
  expect(screen.uiRoot.topUnder.getPage(PageDef.TIPS)?.view.label_Msg.text).toBe(Template.getPhb_goodTempById(81)!.word);
  // What says nothing is not even asked.
  expect([game.app.filmMgr.filmName, asked.mock.calls.map(([, title]) => title)]).toEqual(['《A计划》', ['他妈的电影', 'A计划']]);

  expect(open()).toEqual([FILM_MARKET_RESULT]);
  await pass(3000);
  await tap(view(FILM_MARKET_RESULT).btn_close);
  const { player0, list, btn_play } = view(FILM_SELECT_PAGE);
  await tap(player0.btn_add);
  const first = list.cell(0) as SelectRender;
  await tap(first.view.box_back);
  await tap(first.view.box_play);
  await tap(btn_play);
  // With only one role filled, the play button sends nothing yet: the warning asks first.
  expect(me().GetFilmStarInfo()).toBe('');
  await tap(view(FILM_SELECT_WARNING).btn_go);
  // Whoever goes on despite the warning gets star 1 in the remaining roles. With three roles and
  // star 9 chosen the cast would be [9, 1, 1].
  expect(cast().slice(1)).toEqual(Array.from({ length: cast().length - 1 }, () => 1));

  for (const send of [() => game.network.call_film_help(1), () => game.network.call_film_skill('[]')]) {
    send();
    await pass(1000);
  }
  game.app.filmMgr.onPaisheProcess(true);
  await pass(500);
  const genres = view(FILM_JUBEN_LIKE);
  await tap(genres.btn_sure);
  // Confirming without a choice leaves the genre at 0. Only after a cell has been clicked does the
  // button send the first genre that the script likes.
  expect(me().GetCurFilmJuBenLike()).toBe(0);
  genres.list.emit('cellClick' as never, 0 as never);
  await tap(genres.btn_sure);
  expect([me().GetCurFilmJuBenLike(), me().GetFilmState()]).toEqual([Template.getJubenTempById(me().GetCurFilmJuBenId())!.like[0], 7]);
});

test('a star has one role, and the extra as many as they like', async () => {
  // Three roles, and none of them asks for a sex, so the stars can be moved about freely.
  const script = Template.data.tb_juben.find(({ sex }) => sex.length === 3 && sex.every((wanted) => !wanted))!;
  game.ask((network) => network.call_film_ready());
  // The offer is replaced after call_film_ready and before the script is chosen, so that the
  // choice falls on this script.
  game.change(({ data }) => data.SetFilmAllScenarioInfo(JSON.stringify([{ id: script.id, name: '三人行' }])));
  game.ask((network) => network.call_film_scenario(1, '三人行'));
  await pass(3000);
  await tap(view(FILM_MARKET_RESULT).btn_close);
  const page = screen.uiRoot.general.getPage(FILM_SELECT_PAGE)!;
  const [one, two] = game.app.starMgr.starList.map(({ starId }) => starId);
  const play = async (role: number, star: number): Promise<number[]> => {
    await tap([page.view.player0, page.view.player1, page.view.player2][role].btn_add);
    game.app.filmMgr.selectStarEnd(role, star);
    await pass(600);
    return page.selectIds;
  };
  // One moves from role 0 to role 2, which leaves role 0 empty, and selectIds passes over empty
  // roles: hence [two, one]. Star 1 then fills role 0 without disturbing the others, and may take
  // role 1 as well.
  expect([await play(0, one), await play(1, two), await play(2, one), await play(0, 1), await play(1, 1)]).toEqual([
    [one],
    [one, two],
    [two, one],
    [1, two, one],
    [1, 1, one],
  ]);
  // Two extras and one star cost as much as the star alone.
  expect(page.view.txt_money.text).toBe(`${game.app.filmMgr.getFilmMoney(one)}`);
  // A double tap leaves the list alone, not the whole cast. Roles can be tapped at once.
  for (const way of [page.view.image_black, page.view.btn_close1]) {
    await tap(page.view.player0.image_ava);
    for (const pause of [100, 100]) await tap(way, pause);
    expect([page.isOpened, page.listOpen, page.rests]).toEqual([true, false, true]);
    await pass(1000);
  }
  const money = me().GetDollar();
  // Every role is filled, so the cast is sent at once, without the warning of the first test.
  await tap(page.view.btn_play);
  expect([cast(), money - me().GetDollar()]).toEqual([[1, 1, one], game.app.filmMgr.getFilmMoney(one)]);
});

test('a skill is announced at the level that the director has', async () => {
  // The row is looked up by type and level, so the name expected at the end is that of level 3.
  const skill = Template.data.tb_director_skill.find(({ type, lv }) => type === SKILL.GRADE && lv === 3)!;
  game.change(({ data }) => {
    data.SetCurFilmJuBenId(1);
    data.SetFilmAllSkillInfo(JSON.stringify([skill.id]));
    data.SetFilmState(FILM_STATE_SKILL);
  });
  game.app.filmMgr.onPaisheProcess(true);
  await pass(1000);
  await tap(view(PageDef.FILM_DAOYAN_SKILL).view_0);
  await tap(view(PageDef.FILM_DAOYAN_SKILL).btn_sure);
  expect(view(PageDef.FILM_DAOYAN_SKILL_EFFECR).txt_name.text).toBe(skill.name);
});
