/*
 * Checks drawn digits, button and hint movements, and picture effects on a real stage whose clock
 * moves just when a test steps it. The stage and its single-coloured pictures are made once and
 * shared, while its children are removed before each test. Colours tell which picture of an effect
 * is showing: red is the first, blue the second.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Picture, runtime, Tween, type DigitClip, type Node, type Stage } from '../../../engine';
import { FrameEffect } from '../../../engine/FrameEffect';
import { addPicture, colorsAt, openStage } from '../../../../test/support/screen';
import { EffectMgr } from '../../managers/EffectMgr';
import { EffectFrame } from '../../scene/EffectFrame';
import { EffectLayer } from '../../scene/EffectLayer';
import { ClipUtil } from './ClipUtil';
import { TweenBtnEff } from './TweenBtnEff';

let stage: Stage;
/**
 * A timeout of its own lets promise callbacks that are already waiting run first.
 */
const arrived = () => new Promise((resolve) => setTimeout(resolve));

beforeAll(async () => {
  stage = await openStage();
  addPicture('ui/tongyong/clip_vip2.png', 'white', 230, 34);
  addPicture('ui/qipan/clip_1.png', 'white', 580, 76);
  addPicture('sign', 'white', 30, 30);
  for (const [index, color] of ['red', 'blue'].entries()) {
    addPicture(`effect/hit/${10000 + index}.png`, color);
    addPicture(`scene/sf/spark/${10000 + index}.png`, color);
  }
});
beforeEach(() => void stage.removeChildren());
afterAll(() => stage.destroy());

test.each([
  { font: ClipUtil.VIP_FONT, text: '12', seen: [true, 26, 0, 13] },
  {
    font: ClipUtil.VIP_FONT,
    text: '12',
    options: { before: 'sign' as never, after: 'sign' as never, shifts: [5, 2] as [number, number] },
    seen: [true, 26, 20, 13],
    signs: [-5, 44],
  },
  { font: ClipUtil.FORCE_FONT, text: '5', seen: [true, 58, 0] },
  { font: ClipUtil.VIP_FONT, text: '0', seen: [false, 13, 0] },
  { font: ClipUtil.VIP_FONT, text: 0, options: { showZero: true }, seen: [true, 13, 0] },
])('drawn digits of $text stand at $seen', ({ font, text, options, seen, signs }) => {
  const clip = new ClipUtil(font);
  clip.setText(text, options);
  const [before, digits, after] = clip.children as Node[];
  // In order: visible, width, where the digits begin, then the x of the digits after the first.
  // With signs, the one behind stands at 20 + 26 - 2 = 44, and the width stays 26, that of the
  // digits alone.
  expect([clip.visible, clip.width, digits.x, ...digits.children.slice(1).map((digit) => digit.x)]).toEqual(seen);
  if (signs) expect([before.x, after.x]).toEqual(signs);
});

test('rolling digits come to rest one after the other', () => {
  const clip = stage.addChild(new ClipUtil(ClipUtil.VIP_FONT));
  clip.setText('77', { rolling: true });
  // Read before the clock moves: the goal stands there at once, and the rolling begins with the
  // steps.
  const { value } = clip.children[1] as DigitClip;
  stage.step(100);
  const turning = (clip.children[1] as DigitClip).value;
  stage.step(120);
  const half = (clip.children[1] as DigitClip).value;
  stage.step(200);
  expect([value, turning[0] !== '7', half[0], half[1] !== '7', (clip.children[1] as DigitClip).value, stage.clock.waiting(clip)]).toEqual([
    '77',
    true,
    '7',
    true,
    '77',
    0,
  ]);
});

test('a button that is tapped while it still grows and slides comes to rest in its size and place', () => {
  const button = stage.addChild(new Picture('sign' as never));
  // The tap comes 100 of 300 milliseconds into this. Were the size and place of that moment taken
  // for the resting ones, the button would stay too small and too far right.
  Tween.from(button, { scaleX: 0.5, scaleY: 0.5, x: 100 }, 300);
  stage.step(100);
  TweenBtnEff.BtnTween(button);
  stage.step(600);
  expect([button.scaleX, button.scaleY, button.x]).toEqual([1, 1, 0]);
});

test('a hint that is asked for again while it rises comes to rest in the same place', () => {
  const hint = stage.addChild(Object.assign(new Picture('sign' as never), { y: 200 }));
  // The first two pauses cut the rise short, the last lets it finish. A start from wherever the
  // hint is just then would shift it a little with each call.
  for (const pause of [100, 50, 600]) {
    TweenBtnEff.openBox(hint);
    stage.step(pause);
  }
  expect(hint.y).toBe(200);
});

test('pictures of an effect that comes again stay for three seconds after it was last seen', async () => {
  const row = { source: 'hit', frameCount: 2, fps: 10 };
  const users = () => runtime.pictures.group('effect/hit/10000.png')!.users;
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      // One millisecond more than a second, so that a limit of whole seconds is surely passed.
      stage.step(1001);
      EffectMgr.update();
    }
    await arrived();
  };
  const effect = new FrameEffect();
  await EffectMgr.playerAnmaition(effect, row);
  expect(effect.isPlaying).toBe(false);
  stage.addChild(effect);
  await EffectMgr.playerAnmaition(effect, row, true);
  await pass(9);
  effect.stop();
  expect(users()).toBe(1);
  effect.removeSelf();
  await pass(3);
  // Coming back starts the wait anew: three passes before and three after removal don't add up,
  // and the pictures go with the fourth pass after the last removal.
  stage.addChild(effect);
  await EffectMgr.playerAnmaition(effect, row);
  effect.stop();
  await pass(1);
  effect.removeSelf();
  await pass(3);
  expect(users()).toBe(1);
  await pass(1);
  expect(users()).toBe(0);
});

test('a layer holds effects around their places, each until it is over', () => {
  const layer = stage.addChild(Object.assign(new EffectLayer(), { maxCount: 2 }));
  for (const delay of [0, 100]) {
    const spark = Object.assign(new EffectFrame(), { x: 50 + delay, y: 50 });
    spark.setData('spark', { count: 2, fps: 10, delay });
    layer.add(spark);
  }
  expect(layer.isFull).toBe(true);
  // Two pictures at 10 a second last 200 milliseconds. At 150 the first spark shows its second
  // picture, and the delayed one, 50 into its run, its first. They end at 200 and 300.
  stage.step(150);
  expect(colorsAt(stage, [45, 45], [145, 45])).toEqual(['#0000ff', '#ff0000']);
  stage.step(100);
  expect([layer.isFull, layer.children.length]).toEqual([false, 1]);
  stage.step(100);
  expect(layer.children.length).toBe(0);
});
