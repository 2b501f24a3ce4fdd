/*
 * Plays the tutorial's pages on a real stage against a fresh game for each test. The stage's clock
 * is moved by hand, so typing, tweens and delays run exactly as far as a test lets them. Most taps
 * are emitted straight at a control; the spotlight test clicks the canvas, because there it
 * matters what lies on top.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { TestGame } from '../../../../../test/support/TestGame';
import { World } from '../../../../../server/World';
import { Node, type Stage } from '../../../../engine';
import type { T_GXSJUI, Tips_2UI, XinShouYinDao_MXXZUI, XinShouYinDaoUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import type { GameApp } from '../../../../GameApp';
import { PageScope } from '../../base/PageScope';
import type { TestApp } from '../../../../../test/support/TestApp';
import { openGameStage, screenOf } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { FilmEntrancePage } from '../film/FilmEntrancePage';
import { ExpLevelUp } from './ExpLevelUp';
import { Guidance } from './Guidance';
import { LockMaskPage } from './LockMaskPage';
import { NpcTalkBigPage } from './NpcTalkBigPage';
import { SelectStarPage } from './SelectStarPage';

const { EXP_LEVEL_UP_PAGE, FILM_ENTRANCE_PAGE, LOCK_MASK, NPC_TALK_BIG, SELECT_STAR } = PageDef;

let stage: Stage;
let screen: TestApp;
let game: TestGame;

beforeAll(async () => {
  // The two texts are those that NpcTalkBigPage and SelectStarPage ask for: the name of a nameless
  // guide, and the tip when nobody is chosen.
  stage = await openGameStage({ ExpLevelUp, FilmEntrancePage, LockMaskPage, NpcTalkBigPage, SelectStarPage }, ['378:影帝', '426:请选择一个明星']);
});
afterAll(() => stage.destroy());

beforeEach(() => {
  // The world shares the stage's clock, so advancing it moves server and screen together.
  game = new TestGame(new World({ clock: stage.clock, tutorial: true }));
  screen = screenOf(game, stage);
});

async function pass(time: number): Promise<void> {
  await screen.arrive('.atlas');
  stage.clock.advance(time);
}
/**
 * Hands the data to setData if the page has one. The view is undefined when the page has already
 * closed by itself, as a dialogue without lines does.
 */
async function open<View extends Node>(layer: 'general' | 'top', id: number, data?: unknown, closed?: () => void): Promise<View> {
  screen.uiRoot[layer].open(id, (page) => page.setData?.(data), { closed });
  await pass(0);
  return screen.uiRoot[layer].getPage(id)?.view as unknown as View;
}
/**
 * Goes past hit testing, so neither a mask nor noInput holds such a tap back.
 */
const tap = (node: Node): void => void node.emit('click' as never, { stop() {} } as never);

test('only the control in the light can be pressed', async () => {
  const pressed = vi.fn();
  const button = Object.assign(new Node(), { x: 300, y: 500, width: 80, height: 60 });
  // The button would take a press at any point, so only the mask can keep one away.
  button.hitArea = { contains: () => true };
  button.on('click', pressed);
  screen.uiRoot.HUD.addChild(button);
  await open('top', LOCK_MASK, button);
  // The canvas may be shown smaller than the stage, and clicks are given in its displayed pixels.
  const scale = stage.canvas.clientWidth / stage.width;
  // The middle of the button is x 300 + 40 = 340 and y 500 + 30 = 530. The count adds up over the
  // presses: 47 beside the middle hits, 54 on either side misses, and the middle makes it two.
  const press = async (x: number): Promise<number> => {
    stage.draw();
    await userEvent.click(stage.canvas, { position: { x: x * scale, y: 530 * scale } });
    return pressed.mock.calls.length;
  };
  // Its corners lie 50 pixels from the middle, and so does the edge of the light.
  expect([await press(340 + 47), await press(340 + 54), await press(340 - 54), await press(340)]).toEqual([1, 1, 1, 2]);
});

test('the hand touches the button in the light on a screen of any height', async () => {
  const button = screen.uiRoot.HUD.addChild(Object.assign(new Node(), { x: 300, y: 500, width: 80, height: 60 }));
  await open('top', LOCK_MASK, button);
  for (const height of [1280, 1600]) {
    screen.resize(720, height);
    const hand = screen.uiRoot.top.getPage(LOCK_MASK)!.view.children.at(-1) as Node;
    // The hand points 24 below the middle of the button, 530 + 24 = 554, and the height of the
    // screen must not change that.
    expect(hand.toStage({ x: 0, y: 0 })).toMatchObject({ x: 340, y: 554 });
  }
});

test('a light waits for its button, makes way for other pages, and goes with its step; a tap beside it ends nothing', async () => {
  const { guideMgr } = game.app;
  guideMgr.init();
  // At step 5 the signs put btn_sure of the film entrance page in the light, once it takes input.
  game.change(({ data }) => data.SetNewYinDaoId(5));
  new Guidance(screen as unknown as GameApp, new PageScope(screen as unknown as GameApp));
  const { btn_sure } = await open<Tips_2UI>('general', FILM_ENTRANCE_PAGE, 0);
  const { general, top } = screen.uiRoot;
  const lit = async (after: number) => {
    await pass(after);
    return top.getPage(LOCK_MASK)?.target;
  };
  expect(await lit(400)).toBeUndefined();
  // A tap on the dark background must neither close the page nor end the step.
  general.getPage(FILM_ENTRANCE_PAGE)!.onBlackSpriteClick();
  expect([general.isOpened(FILM_ENTRANCE_PAGE), await lit(1000)]).toEqual([true, btn_sure]);
  await open('general', SELECT_STAR);
  // The signs have nothing for the star selection, so while it lies uppermost no control is lit.
  expect(await lit(20)).toBeUndefined();
  general.close(SELECT_STAR);
  expect(await lit(300)).toBe(btn_sure);
  guideMgr.addYinDao();
  // No time passes after addYinDao: the mask has to go at once, not at the next look.
  expect(top.isOpened(LOCK_MASK)).toBe(false);
});

test('a dialogue shows a line whole before it goes on, and tells when it is over', async () => {
  const over = vi.fn();
  // The same choice of lines that setData makes, so the loop meets them in the page's order.
  const lines = Template.data.tb_guide_msg.filter(({ yindao_id }) => yindao_id === 3);
  const view = await open<XinShouYinDaoUI>('top', NPC_TALK_BIG, 3, over);
  for (const { content, chat } of lines) {
    expect([view.box_left.visible, view.box_right.visible]).toEqual([!chat, !!chat]);
    // In 90 milliseconds exactly two characters are typed, which proves that the line is still
    // running when the first tap comes.
    stage.clock.advance(90);
    const words = chat ? view.lab_typer1 : view.lab_typer;
    expect(words.text).toBe(content.slice(0, 2));
    // The first tap completes the text; the second one, at the end of the loop, goes on or closes
    // after the last line.
    tap(view.box_close1);
    expect(words.text).toBe(content);
    expect(over).not.toHaveBeenCalled();
    tap(view.box_close1);
  }
  expect(over).toHaveBeenCalledOnce();
  // One without lines is over at once.
  await open('top', NPC_TALK_BIG, 999, over);
  // No line has the number 999, so the page closes while it opens and adds a second call to the
  // one before.
  expect(over).toHaveBeenCalledTimes(2);
});

test('the star who was chosen last signs', async () => {
  const { star1, star2, btn_sign } = await open<XinShouYinDao_MXXZUI>('general', SELECT_STAR);
  const send = vi.spyOn(game.network, 'call_yindao_star');
  // Nobody is chosen yet, so this tap must send nothing; the single call expected below proves it.
  tap(btn_sign);
  for (const star of [star1, star2]) {
    tap(star);
    // Longer than the 300 milliseconds of growing, so the first star is back at scale 1 and the
    // second fully at 1.1.
    await pass(400);
  }
  tap(btn_sign);
  expect([send.mock.calls, star1.scaleX, star2.scaleX, star1.image_guang.visible]).toEqual([[[12]], 1, 1.1, false]);
});

test('fame counts up, and the page closes only then', async () => {
  const gain = { old_lv: 1, new_lv: 1, old_exp: 0, new_exp: 7, add_exp: 7, money: 0, is_lv: false };
  const { txt_exp, btn_close } = await open<T_GXSJUI>('general', EXP_LEVEL_UP_PAGE, gain);
  const shown = new Set<string>();
  while (!btn_close.visible) {
    // Steps short enough that no number between 0 and 7 is skipped.
    stage.clock.advance(50);
    shown.add(txt_exp.text);
  }
  // The set keeps each text once, in the order of its first showing, so a gap or a jump would show
  // here.
  expect([...shown]).toEqual(['0', '1', '2', '3', '4', '5', '6', '7']);
});
