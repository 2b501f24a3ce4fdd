/*
 * Checks the figures that stand on pages: stars that pose and speak, effects made of pictures,
 * presenters, and the choice of a figure for a director. A test asks for a figure and then hands
 * over its file, or null for a failure, through the arrive() of TestApp, so it decides when
 * loading ends. The app is new for each test and its log tells which sounds were asked for; the
 * stage is shared and emptied.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { GameApp } from '../../../GameApp';
import { FigurePlace, type Stage } from '../../../engine';
import type { FigureFile } from '../../../engine/figureFormat';
import { addPicture, colorsAt, openStage } from '../../../../test/support/screen';
import { RefAsset } from '../../data/RefAsset';
import { Template } from '../../data/Template';
import { TestApp } from '../../../../test/support/TestApp';
import { AnimationFrame } from './AnimationFrame';
import { AvatarUIShow } from './AvatarUIShow';
import { directorFigure } from './directorFigure';
import { showPresenter } from './presenter';

let stage: Stage;
let app: TestApp;

beforeAll(async () => {
  stage = await openStage();
  for (const color of ['red', 'green', 'blue']) addPicture(`effect/test/${10001 + ['red', 'green', 'blue'].indexOf(color)}.png`, color, 100, 100);
});
beforeEach(() => {
  stage.removeChildren();
  app = new TestApp(stage);
});
afterAll(() => stage.destroy());

const action = (length: number) => ({ length, moves: [], changes: [] });
/**
 * The smallest figure that can act: one bone, nothing to draw, and two actions of different
 * length, so that the end of a pose can be told from standing.
 */
const file: FigureFile = { bones: [{ x: 0, y: 0 }], slots: [], actions: { stand: action(1000), pose: action(300) } };

test('a star poses when tapped, speaks, and stands again', async () => {
  const star = { figure: 'a', action_zoom: 50, stars: 5, sounds: 'hi' };
  Template.setData({
    tb_star: [
      { ...star, id: 1 },
      { ...star, id: 3, figure: 'b' },
    ],
  } as never);
  const avatar = stage.addChild(new AvatarUIShow(app as unknown as GameApp));
  avatar.loadSkeleton(1, 200, 600);
  // No row has the id 9, so this call must leave star 1 in its place.
  avatar.loadSkeleton(9, 0, 0);
  await app.arrive('a.sk', file);
  expect([avatar.x, avatar.children[0].scale.x, avatar.action]).toEqual([200, 0.5, 'stand']);
  stage.input.press(1, 250, 500);
  stage.input.release(1, 250, 500);
  expect([avatar.action, app.log]).toEqual(['pose', ['sounds/hi.wav']]);
  // The pose lasts 300 milliseconds; after 350 the star has to be standing again.
  stage.step(350);
  expect([avatar.action, avatar.isActionPlaying]).toEqual(['stand', true]);
  // With this off, the figure of star 3 comes from another file than its row names. The old figure
  // has to go, its sound stops, and mirroring turns the scale of 0.5 into -0.5.
  app.passExamine = false;
  avatar.loadSkeleton(3, 0, 0, { poses: false, mirrored: true });
  await app.arrive('xiaoshenlong.sk', file);
  expect([avatar.children.length, avatar.children[0].scale.x, app.log.at(-1)]).toEqual([1, -0.5, 'no sounds/hi.wav']);
});

test('somebody who could not be had while the server was away comes later', async () => {
  Template.setData({ tb_star: [{ id: 1, figure: 'late', action_zoom: 50, stars: 5 }] } as never);
  const avatar = stage.addChild(new AvatarUIShow(app as unknown as GameApp));
  avatar.loadSkeleton(1, 200, 600);
  await app.arrive('late.sk', null);
  expect(avatar.isActionPlaying).toBe(false);
  // The avatar isn't told to load again: its first request has to be kept until the file comes.
  RefAsset.loadMissing();
  await app.arrive('late.sk', file);
  expect(avatar.isActionPlaying).toBe(true);
});

test('an effect runs through its pictures and tells its end once', () => {
  const effect = stage.addChild(new AnimationFrame({ source: 'test', frameCount: 3, start: 10001, fps: 10 }, true));
  effect.moveTo(50, 50);
  let ends = 0;
  effect.on('complete', () => ends++);
  // The pictures are 100 wide and centred on 50, 50, so this point near the corner lies within
  // them.
  const color = () => colorsAt(stage, [5, 5])[0];
  effect.play();
  stage.step(110);
  expect(color()).toBe('#008000');
  stage.step(200);
  expect([color(), effect.isPlaying, ends]).toEqual(['#1e1e1e', false, 1]);
  // This run must not tell an end: the count stays at 1, and after 310 milliseconds the last
  // picture, blue, is in sight.
  effect.play(true, true);
  stage.step(310);
  expect([color(), ends]).toEqual(['#0000ff', 1]);
});

test('whoever speaks for a page takes the place of who spoke before', () => {
  Template.setData({ tb_star: [{ id: 1, figure: 'a', action_zoom: 50, stars: 5 }] } as never);
  const place = stage.addChild(new FigurePlace());
  showPresenter(app as unknown as GameApp, place, 0, 1);
  const star = showPresenter(app as unknown as GameApp, place, 1, 1);
  // One comparison for two things: a single child is left, and it is the one of the second call.
  expect(place.children.map((one) => one === star)).toEqual([true]);
});

// A number in the path of the portrait names the director's figure. Otherwise the sex decides, and
// where that isn't given, the picture's name does: `q_head_2.` stands for a woman.
test.each([
  ['somebody of the town', { guid: 'D12_1', head: 'ui/q_head/head_12.jpg', sex: 2 }, 'director_12'],
  ['somebody who fills a list', { guid: 'robot_7', head: 'head_7' }, 'director_7'],
  ['a player with a picture from elsewhere', { guid: '7_1', head: 'https%3A%2F%2Fa.b%2Fhead_3.jpg', sex: 2 }, 'nvzhujue_daiji'],
  ['a player of whom only the picture is known', { head: 'ui/head/q_head_2.jpg' }, 'nvzhujue_daiji'],
])('%s looks like their portrait', (_, who, figure) => {
  expect(directorFigure(who)).toBe(figure);
});
