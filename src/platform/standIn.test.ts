import { afterAll, beforeEach, expect, it, test } from 'vitest';
import { MIDDAY } from '../../test/support/midday';
import { TestGame } from '../../test/support/TestGame';
import { World } from '../../server/World';
import { Clock } from '../base/Clock';
import { applicantsOf } from '../../server/rules/people/bonds';
import { loadTables } from '../../test/support/tables';
import { earn } from '../game/gui/component/earn';
import { L } from '../utils/L';
import type { ShowResult } from './Platform';
import { settings } from './settings';
import { SHARE_SUBTYPE_INVATE_RANK_FRIEND, SHARE_SUBTYPE_KANJIA, SHARE_TYPE_NORMAL } from './shares';
import { standIn } from './standIn';

loadTables();
L.loadLangs('141:看完\r\n622:失败');

/** What the platform asks at present, and what can be answered. */
let asked: { words: string; answers: Record<string, () => void> };
/**
 * Only the latest question is kept, so a label that it doesn't offer throws and fails the test.
 * Its answers stay and can be pressed twice.
 */
const answer = (label: string): void => asked.answers[label]();
const host = globalThis as unknown as Record<string, ReturnType<typeof standIn> | undefined>;

/** Somebody plays on a platform. Links may have led them here before they were there. */
function play(world: World, account: string, come: ShowResult = {}): TestGame {
  const game = new TestGame(world, account, (app) => {
    const main = {} as typeof app.main;
    Object.assign(app, { main, passExamine: true, mutedMusic: false, loginInfo: { server: { id: 1 } }, playMusic: () => {} });
    app.wxTool.initGame();
    // The callback is looked up on main at each event, so it may be set after this listener.
    host[settings.PLATFORM]!.onShow!((result) => main.onShowCallBack!(result));
    // This comes before catchUp below, which is how a link arrives ahead of its player.
    host[settings.PLATFORM]!.show(come);
  });
  game.app.wxTool.catchUp();
  world.clock.advance(100);
  // What starting up showed is dropped, so expectations list only what the test causes.
  game.shown.length = 0;
  return game;
}

let game: TestGame;
beforeEach(() => {
  host[settings.PLATFORM] = standIn((words, answers) => void (asked = { words, answers }));
  // Bargains end in the evening.
  game = play(new World({ developer: true, clock: new Clock(MIDDAY) }), 'Ada');
});
afterAll(() => delete host[settings.PLATFORM]);

test.each([
  [1500, ['tip 失败']],
  [2500, ['done']],
])('a share from which somebody is back after %i ms', (time, outcome) => {
  game.app.wxTool.shareFriend(0, 0, '', () => game.shown.push('done'));
  game.world.clock.advance(time);
  answer('返回游戏');
  // Coming back once more must not settle the share again: the outcome keeps its single entry.
  answer('返回游戏');
  expect(game.shown).toEqual(outcome);
});

test.each([
  ['看完了', ['done']],
  ['提前关闭', ['tip 看完']],
])('a video that ends with %s', (end, outcome) => {
  const { app, world } = game;
  const watch = (): void => earn(app, () => game.shown.push('done'), { unit: '' });
  watch();
  world.clock.advance(300);
  // Asking again while the first video is still loading must not pay twice: one done, not two.
  watch();
  answer('来了');
  expect([asked.words, app.mutedMusic]).toEqual(['视频播放中……', true]);
  answer(end);
  expect([game.shown, app.mutedMusic]).toEqual([outcome, false]);
});

it('shares where there is no video, and gives the music back', () => {
  earn(game.app, () => game.shown.push('done'), { unit: '' });
  game.world.clock.advance(300);
  // The failed video turns into a share, so the next question offers 返回游戏.
  answer('没有视频');
  game.world.clock.advance(2500);
  answer('返回游戏');
  expect([game.shown, game.app.mutedMusic]).toEqual([['done'], false]);
});

/** The link of a card that somebody sends. */
function linkOf({ app }: TestGame, kind: number): ShowResult {
  let sent = '';
  // The query has to arrive before shareFriend returns, since sent is read straight after it.
  host[settings.PLATFORM]!.shareAppMessage = ({ query }) => void (sent = query);
  app.wxTool.shareFriend(SHARE_TYPE_NORMAL, kind, '&host=somewhere&port=1');
  return { query: Object.fromEntries(new URLSearchParams(sent)) };
}

it('counts whoever comes by the link to a bargain among those who help', () => {
  const link = linkOf(game, SHARE_SUBTYPE_KANJIA);
  const guest = play(game.world, 'Bob', link);
  game.world.clock.advance(200);
  expect(JSON.parse(game.player.data.GetKanJiaInvite())).toEqual([[guest.player.id, guest.player.data.GetHead()]]);
});

test.each(['before', 'after'])('an invitation that arrives %s its player', (time) => {
  const link = linkOf(game, SHARE_SUBTYPE_INVATE_RANK_FRIEND);
  const guest = play(game.world, 'Bob', time === 'before' ? link : {});
  // Ada's game hears this link too, yet only the guest may end up among her applicants.
  if (time === 'after') host[settings.PLATFORM]!.show(link);
  game.world.clock.advance(200);
  expect(applicantsOf(game.player)).toEqual([guest.player.id]);
  // Who was led here by somebody from the start has been brought along.
  expect(guest.player.data.GetInviteGuid()).toBe(time === 'before' ? game.player.id : '');
});
