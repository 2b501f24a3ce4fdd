/*
 * Plays the arcade through its pages, with simulated time and taps on a shared screen. The first
 * test follows a round from the ticket to the result; the second checks that the time spent on
 * buying bullets doesn't use up the round.
 */
import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { item } from '../../../data/item';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';

const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(4);
  give(player, [item.arcadeTicket, 3]);
});

it('plays a round from its ticket to what it has won, and survives whoever leaves before its end', async () => {
  const view = await screen.open(PageDef.GAME_CENTER_MAIN);
  await screen.pass(1500);
  // A day that begins just then doesn't keep the ticket.
  await screen.tap(view.btn_Start, 200);
  screen.app.uiRoot.general.newDay();
  await screen.pass(6000);
  expect([view.box_PlayHud.visible, view.label_Bullet.text]).toEqual([true, '80']);
  // A prize on each rope; the finger goes to where one rides.
  for (let shot = 0; shot < 30; shot++) {
    // Takes the first prize well inside the scene. If none is there, the shot is left out but its
    // 400 ms still pass, so the loop takes 12 seconds in any case.
    const [prize] = view.box_Things.children.filter((thing) => thing.x > 100 && thing.x < 500);
    // A press carries stage coordinates, so the point on the prize, given within its box, has to
    // be converted.
    const { x, y } = view.box_Things.toStage({ x: (prize?.x ?? 0) + 60, y: (prize?.y ?? 0) + 116 });
    if (prize) view.box_Scene.emit('press' as never, { stageX: x, stageY: y } as never);
    await screen.pass(400);
  }
  const player = screen.game.app.player!;
  expect(player.GetYxzxScore()).toBeGreaterThan(100);
  expect(player.GetYxzxBullet()).toBeLessThan(80);
  // Long enough for the round to run out by itself, with no further shots.
  await screen.pass(60_000);
  // A begin time of 0 means that no round is running.
  expect([player.GetYxzxBeginTm(), screen.isOpen(PageDef.GAME_CENTER_RESULT)]).toEqual([0, true]);
  expect(screen.view(PageDef.GAME_CENTER_RESULT).lb_tip.text).toContain(`${player.GetYxzxScore()}`);
  screen.app.uiRoot.general.close(PageDef.GAME_CENTER_MAIN);
  await screen.pass(1000);
  screen.app.uiRoot.general.close(PageDef.GAME_CENTER_RESULT);
});

it('keeps the time that somebody takes to choose bullets, also if they load the game anew meanwhile', async () => {
  const { general } = screen.app.uiRoot;
  const view = await screen.open(PageDef.GAME_CENTER_MAIN);
  await screen.tap(view.btn_Start, 6000);
  // With no bullets left, the next press opens the page that sells them instead of shooting.
  screen.game.change(({ data }) => data.SetYxzxBullet(0));
  view.box_Scene.emit('press' as never, { stageX: 300, stageY: 500 } as never);
  // Longer than the minute in which the first test sees its round end, so a round whose clock ran
  // on would be over.
  await screen.pass(90_000);
  expect(screen.isOpen(PageDef.GAME_CENTER_BUY_BOOM)).toBe(true);
  const { player, localStorageMgr } = screen.game.app;
  // Read while both pages are still open and written back once they are closed. Whatever closing
  // does to the stored value, the next opening finds it as after a sudden reload.
  const [key, kept] = [LocalStorageMgr.GAME_CENTER_PAUSE_TIME, localStorageMgr.getItem(LocalStorageMgr.GAME_CENTER_PAUSE_TIME)];
  for (const page of [PageDef.GAME_CENTER_BUY_BOOM, PageDef.GAME_CENTER_MAIN]) general.close(page);
  localStorageMgr.setItem(key, kept!);
  await screen.open(PageDef.GAME_CENTER_MAIN);
  await screen.pass(3000);
  // The round still runs and no result has come up, although more time has passed than it lasts.
  expect([player!.GetYxzxBeginTm() > 0, screen.isOpen(PageDef.GAME_CENTER_RESULT)]).toEqual([true, false]);
});
