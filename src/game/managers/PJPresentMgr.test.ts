/*
 * Plays PJPresentMgr and its PopUpQueue inside a TestGame that talks to a World with a clock moved
 * by hand. Tests write player data through game.change, let the queue look, and read from
 * game.shown what has opened. The steps of a test build on each other, because the status of the
 * queue, the answers received and the put-off times carry over from one to the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Clock } from '../../base/Clock';
import { MSG_QUERY_PRIZE } from '../../hanlder/messages';
import { loadTables } from '../../../test/support/tables';
import { PageDef } from '../gui/PageDef';

const { PJ_INVITE_SEE_PAGE, STAGE_AWARD_PAGE, BLOCK_MAIN_PAGE, STAGE_MAIN_PAGE, TODAY_AIM_PAGE, CHARGE_REWARD_PAGE } = PageDef;
/**
 * Months count from 0, so this is 1 June, 20:30 local time, ahead of the 21:00 that one test
 * passes to reach the next award night.
 */
const EVENING = new Date(2026, 5, 1, 20, 30).getTime();

let game: TestGame;
let page: { isHavePage: boolean };
const start = (world: World): void => {
  game = new TestGame(world);
  page = game.app.uiRoot.general as never;
  game.shown.length = 0;
};
beforeAll(loadTables);
beforeEach(() => start(new World({ clock: new Clock(EVENING) })));

/** Looks so often, as the main screen does each second; returns the pages that have opened. */
function look(times = 3): string[] {
  game.shown.length = 0;
  for (let time = 0; time < times; time++) {
    game.app.pjPresentMgr.checkPopStatus();
    // Gives the server time to answer between two looks: one look may merely ask, and the next
    // opens the page.
    game.world.clock.advance(100);
  }
  // A page keeps just what follows "general ", since $1 is empty there; an alert is cut down to
  // the word. The s flag lets the dot run across line breaks in its text.
  return game.shown.map((shown) => shown.replace(/^general |^(alert).*/s, '$1'));
}
const reward = JSON.stringify({ award: [1, 5], state: 0, rank: 1, ticket: 1, name: 'A' });

it('shows one page at a time, in their order, whatever breaks between them', () => {
  page.isHavePage = true;
  game.change(({ data }) => {
    data.SetTodayFilmCount(1);
    data.SetSeeAoSiKaAwardInfo(0);
    data.SetSeeWinAwardInfo(5);
    data.SetTodayRankInfo(2, reward);
    data.SetCurJieQu(3);
    data.SetJiFenVal(1e6);
    data.SetMingYuVal(1e6);
    data.SetTargetInfo('{"state":0}');
  });
  const { pjPresentMgr: queue } = game.app;
  // An open page stops look() before its first step, although the award night, the award and the
  // pages after them are all due.
  expect(look()).toEqual([]);
  // It asks who has won.
  queue.checkOpenPresentPage();
  game.world.clock.advance(100);
  page.isHavePage = false;
  expect(look()).toEqual(['alert']);
  // Rows run in order on the same queue. An init() stands for a reconnect: the status survives it,
  // so the page that is being waited for does not open twice. The other rows finish or decline the
  // current page, which brings up the next one.
  const steps: [next: () => void, opened: string[]][] = [
    [() => queue.init(), []],
    [() => queue.leaveNight(), [`${PJ_INVITE_SEE_PAGE}`]],
    [() => queue.init(), []],
    [() => ((queue.ignorePjPop = true), queue.resetPopStatus()), [`${STAGE_AWARD_PAGE}`]],
    [() => (game.change(({ data }) => data.SetTodayRankInfo(2, '')), queue.resetPopStatus()), [`${BLOCK_MAIN_PAGE}`]],
    [() => queue.init(), []],
    [() => queue.resetPopStatus(), [`${TODAY_AIM_PAGE}`]],
  ];
  for (const [next, opened] of steps) {
    game.shown.length = 0;
    next();
    // The step may open a page by itself, and look() empties the list, so these are gathered
    // first.
    const first = game.shown.filter((shown) => shown.startsWith('general')).map((shown) => shown.replace('general ', ''));
    expect([...new Set([...first, ...look()])]).toEqual(opened);
  }
});

it('calls again for the next award and for the next night, and not at the next start, after they were declined', () => {
  game.change(({ data }) => {
    data.SetTodayFilmCount(1);
    data.SetSeeAoSiKaAwardInfo(0);
    data.SetSeeWinAwardInfo(0);
  });
  // The server is asked who has won.
  game.app.pjPresentMgr.checkOpenPresentPage();
  expect(look()).toEqual(['alert']);
  // Closing the alert while connected puts the night off until the next evening and frees the
  // queue, which goes straight on to the award.
  game.closing.pop()!();
  expect(game.shown.at(-1)).toBe(`general ${PJ_INVITE_SEE_PAGE}`);
  // As its page does.
  game.app.pjPresentMgr.ignorePjPop = true;
  game.leave();
  // A new game on the same world loses nightLeft, so the silence below rests on the times that
  // dailyPages has kept.
  start(game.world);
  const { pjPresentMgr: queue } = game.app;
  expect(look()).toEqual([]);
  game.sleepUntil(new Date(2026, 5, 1, 21, 0, 5).getTime());
  expect(look()).toEqual(['alert']);
  // Cup 10 is the last one: nextCup becomes 11 - 6 = 5, and the night no longer stands before the
  // award.
  game.change(({ data }) => data.SetSeeAoSiKaAwardInfo(10));
  game.sleepUntil(new Date(2026, 5, 2, 10, 0, 5).getTime());
  game.change(({ data }) => data.SetTodayFilmCount(1));
  queue.resetPopStatus();
  expect([queue.ignorePjPop, look()]).toEqual([false, [`${PJ_INVITE_SEE_PAGE}`]]);
});

it('lets whoever comes shoot a film before it calls to the award and to the film challenge, unless they have waited for the award', () => {
  const { pjPresentMgr: queue } = game.app;
  Object.assign(game.app, { passExamine: true });
  const shoot = (films: number) => game.change(({ data }) => data.SetTodayFilmCount(films));
  game.change(({ data }) => {
    data.SetCurJieQu(3);
    data.SetSeeAoSiKaAwardInfo(10);
    data.SetSeeWinAwardInfo(5);
  });
  expect(look()).toEqual([]);
  shoot(1);
  expect(look()).toEqual([`${PJ_INVITE_SEE_PAGE}`]);
  queue.ignorePjPop = true;
  queue.resetPopStatus();
  expect(game.shown.at(-1)).toMatch(new RegExp(`^general ${CHARGE_REWARD_PAGE}`));
  // Without a film hasShot is false again, so the invitation below comes from callWinner(), which
  // notes the last award as awaited.
  shoot(0);
  game.shown.length = 0;
  queue.callWinner();
  expect(game.shown).toEqual([`general ${PJ_INVITE_SEE_PAGE}`]);
});

it('waits a while for the award night, and then goes on without it', () => {
  vi.spyOn(game.app.pjPresentMgr, 'queryOskInfo').mockImplementation(() => {});
  game.change(({ data }) => {
    data.SetSeeAoSiKaAwardInfo(0);
    data.SetSeeWinAwardInfo(11);
    data.SetTodayRankInfo(0, reward);
  });
  // The night never becomes known, so looks 1 to 20 each raise stageUpDelay and end there. Look
  // 21, the sixth of the second series, finds it at 20 and goes on to the next steps.
  expect([look(15), look(10)]).toEqual([[], [`${STAGE_AWARD_PAGE}`]]);
});

it('asks again after a break for what was lost in it', () => {
  const { pjPresentMgr: queue, network } = game.app;
  game.change(({ data }) => data.SetSeeAoSiKaAwardInfo(0));
  queue.init();
  vi.spyOn(network, 'call_query_prize').mockImplementationOnce(() => {});
  const ask = () => {
    queue.getOscarPrizeData(0);
    game.world.clock.advance(100);
    return queue.pjOscarDatas?.length;
  };
  // The first request is swallowed; the second call sends none, because this evening is already
  // noted as asked. Only init() clears that note while the night is unknown.
  expect([ask(), ask()]).toEqual([undefined, undefined]);
  queue.init();
  expect(ask()).toBe(5);
});

it('keeps what it knows when an answer is broken or empty', () => {
  const { pjPresentMgr: queue } = game.app;
  queue.queryOskInfo();
  game.world.clock.advance(100);
  const known = queue.pjOscarDatas;
  expect(known).toHaveLength(5);
  // Id 6 is the first cup, under which the answer for the whole night arrives. Neither text yields
  // a list, so onAnswer() returns before it touches the night.
  for (const data of ['', 'null']) game.world.act(() => game.player.answer(MSG_QUERY_PRIZE, { id: 6, jiequ: 1, group: 1, data }));
  game.world.clock.advance(100);
  expect(queue.pjOscarDatas).toBe(known);
});

it('calls nobody between two pages of a film', () => {
  const { pjPresentMgr: queue, uiRoot } = game.app;
  const { clock } = game.world;
  game.change(({ data }) => data.SetSeeAoSiKaAwardInfo(0));
  queue.queryOskInfo();
  clock.advance(100);
  let turn = (): void => {};
  // Catches the listener that the queue registers in init(), so it has to be replaced before that
  // call. Calling turn() then plays a page opening or closing.
  Object.assign(uiRoot, { on: (_event: string, listener: () => void) => void (turn = listener) });
  queue.init();
  const calls = (next: boolean): number => {
    game.shown.length = 0;
    page.isHavePage = false;
    turn();
    // The next one opens when the server has answered.
    clock.advance(100);
    // The queue checks for a page 500 ms after the turn. One that opens after 100 ms is seen then
    // and keeps it quiet.
    page.isHavePage = next;
    clock.advance(1000);
    return game.shown.filter((shown) => shown.startsWith('alert')).length;
  };
  expect([calls(true), calls(false)]).toEqual([0, 1]);
});

it('goes on however its pages are left, and reminds of rewards after the next film', () => {
  const { pjPresentMgr: queue, filmMgr, uiRoot } = game.app;
  game.change(({ data }) => {
    data.SetSeeAoSiKaAwardInfo(10);
    data.SetSeeWinAwardInfo(11);
    data.SetTodayRankInfo(0, reward);
    data.SetCurJieQu(3);
    data.SetJiFenVal(1e6);
    data.SetMingYuVal(1e6);
    data.SetTargetInfo('{"state":0}');
  });
  let turn = (): void => {};
  Object.assign(uiRoot, { on: (_event: string, listener: () => void) => void (turn = listener) });
  queue.init();
  // Nobody calls resetPopStatus() here: the turn alone has to free the queue once the quiet time
  // is over.
  const leave = (): void => {
    turn();
    game.world.clock.advance(1000);
  };
  leave();
  leave();
  filmMgr.checkJifen({});
  leave();
  expect(game.shown.filter((shown) => shown.startsWith('general'))).toEqual(
    [STAGE_AWARD_PAGE, BLOCK_MAIN_PAGE, TODAY_AIM_PAGE, STAGE_MAIN_PAGE, STAGE_AWARD_PAGE].map((shown) => `general ${shown}`),
  );
});
