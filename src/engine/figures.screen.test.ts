/*
 * Plays figures, frame effects, particles and a picture of light on a live stage and compares
 * single pixels with the colours expected there. The tests share one stage, emptied before each,
 * and plain pictures registered once under the names of their colours. Time passes by stage.step,
 * so a test can look at an exact moment; settle is for promises, which can't resolve while a test
 * runs on without awaiting.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Loader } from './assets/Loader';
import { Figure } from './Figure';
import type { FigureFile } from './figureFormat';
import { FrameEffect } from './FrameEffect';
import type { ParticleFile } from './particleFormat';
import { Particles } from './Particles';
import { Picture } from './Picture';
import { runtime } from './runtime';
import type { Stage } from './Stage';
import { addPicture, colorsAt, openStage } from '../../test/support/screen';

const [red, green, blue, ground] = ['#ff0000', '#00ff00', '#0000ff', '#1e1e1e'];
const settle = () => new Promise((done) => setTimeout(done));

/** A post that stands on the ground and an arm at its top, 20 × 20 each, hung by the middle of its left edge. */
const puppet: FigureFile = {
  bones: [
    { x: 0, y: 0 },
    { on: 0, x: 0, y: -40 },
  ],
  slots: [
    { name: 'post', bone: 0, pictures: ['red'], first: 0, joint: [0.5, 1] },
    { name: 'arm', bone: 1, pictures: ['green', 'blue'], first: 0, joint: [0, 0.5] },
  ],
  actions: {
    stand: { length: 1000, moves: [], changes: [[1, [500, 1]]] },
    pose: { length: 400, moves: [[1, 'turn', -90, -90]], changes: [] },
  },
};

let stage: Stage;
beforeAll(async () => {
  stage = await openStage();
  for (const [name, color] of Object.entries({ red, green, blue })) addPicture(name, color);
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

/**
 * At 200, 200 the post covers x 190 to 210 and y 180 to 200. The arm's joint lies 40 higher, so
 * the arm covers x 200 to 220 and y 150 to 170.
 */
async function stand(): Promise<Figure> {
  const figure = new Figure(puppet);
  figure.moveTo(200, 200);
  stage.addChild(figure);
  await settle();
  return figure;
}

test('a figure does an action once, tells its end once, and passes into the next one', async () => {
  const figure = await stand();
  const ends: string[] = [];
  figure.on('end', (action: string) => ends.push(action));
  figure.play('stand', { loop: true });
  // The last point lies 4 pixels above the level arm. Turned by -90 degrees the arm covers y 140
  // to 160 and reaches it, so this point tells the two poses apart.
  expect(colorsAt(stage, [200, 190], [210, 160], [205, 146])).toEqual([red, green, ground]);
  stage.step(600);
  expect(colorsAt(stage, [210, 160])).toEqual([blue]);
  stage.step(5000);
  expect([ends, figure.stopped]).toEqual([[], false]);

  figure.play('pose');
  // The pose asks for -90 degrees from its first moment, yet after 10 ms the arm isn't up: the
  // figure passes over gradually.
  stage.step(10);
  expect(colorsAt(stage, [205, 146])).toEqual([ground]);
  stage.step(300);
  expect(colorsAt(stage, [205, 146], [214, 160])).toEqual([green, ground]);
  stage.step(2000);
  expect([ends, figure.stopped]).toEqual([['pose'], true]);
  expect(colorsAt(stage, [205, 146])).toEqual([green]);
  figure.play('pose');
  expect(figure.stopped).toBe(false);
  expect(() => figure.play('fly')).toThrow('"fly"');
});

test('a figure pauses, hurries, turns round and changes its clothes', async () => {
  const figure = await stand();
  figure.play('stand', { loop: true });
  figure.pause();
  stage.step(700);
  expect(figure.time).toBe(0);
  figure.resume();
  figure.rate = 3;
  // 200 ms at rate 3 make 600 ms of the action, past the 500 at which the arm turns blue. The 700
  // paused ones don't count.
  stage.step(200);
  expect(figure.time).toBeCloseTo(600);
  figure.scaleX = -1;
  expect(colorsAt(stage, [190, 160], [210, 160])).toEqual([blue, ground]);
  figure.setSlotSkin('arm', 'red');
  figure.setSlotSkin('post', 'nowhere');
  await settle();
  expect(colorsAt(stage, [190, 160], [200, 190])).toEqual([red, red]);
  figure.setSlotSkin('arm', null);
  // At 600 ms the action itself would show blue, so green proves that the index is obeyed.
  figure.showSlotSkinByIndex('arm', 0);
  expect(colorsAt(stage, [190, 160])).toEqual([green]);
  figure.destroy();
  expect(runtime.clock.waiting(figure)).toBe(0);
});

test('an effect follows the time since it began, also when its pictures come late', async () => {
  const effect = new FrameEffect();
  effect.centred = true;
  effect.moveTo(100, 100);
  stage.addChild(effect);
  let ends = 0;
  effect.on('end', () => ends++);
  effect.play(['red', 'green', 'nowhere', 'blue'], { interval: 100 });
  // Frames change at 100, 200 and 300 ms, and 400 is the end. The missing picture keeps its turn
  // as an empty frame instead of being skipped.
  const shown = [0, 100, 100, 100, 100].map((time) => (stage.step(time), colorsAt(stage, [91, 109])[0]));
  expect([shown, ends, effect.isPlaying]).toEqual([[red, green, ground, blue, ground], 1, false]);

  let bring!: () => void;
  // Holds the delivery back until the test calls bring, so that the picture is late for certain.
  runtime.pictures.source = { bring: () => new Promise((done) => (bring = done)) };
  effect.play(['red', 'later'], { interval: 100, loop: true });
  // 350 ms in a loop of 200 is 150, the turn of the second picture.
  stage.step(350);
  expect(colorsAt(stage, [100, 100])).toEqual([ground]);
  addPicture('later', blue);
  bring();
  await settle();
  runtime.pictures.source = null;
  expect(colorsAt(stage, [100, 100])).toEqual([blue]);
  effect.stop();
  stage.step(100);
  expect([colorsAt(stage, [100, 100]), ends]).toEqual([[ground], 1]);
});

test('particles stay behind when their source moves on, and go out', () => {
  const still: ParticleFile = {
    pictures: ['red' as never],
    rate: 60,
    life: [500, 500],
    spread: 0,
    angle: [0, 0],
    speed: [0, 0],
    pull: [0, 0],
    size: [1, 1],
    turn: [0, 0],
  };
  const particles = new Particles(still);
  let ends = 0;
  particles.on('end', () => ends++);
  particles.moveTo(100, 300);
  stage.addChild(particles);
  particles.start();
  // About six particles are born here. Without speed or pull they stay, and 50 ms later the oldest
  // has lived 150 of its 500 ms.
  stage.step(100);
  particles.moveTo(300, 300);
  stage.step(50);
  expect(colorsAt(stage, [100, 300], [300, 300])).toEqual([red, red]);
  stage.step(2000);
  // 60 a second, each living half a second, make 30 at a time; one more may be just on the border.
  expect(particles.count).toBeLessThanOrEqual(31);
  particles.stop();
  stage.step(600);
  expect([particles.count, ends, colorsAt(stage, [300, 300])]).toEqual([0, 1, [ground]]);
});

test('a single picture of light has its own density, lets through where it is dark, and is found by its name', async () => {
  const canvas = new OffscreenCanvas(40, 40);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#000000';
  pen.fillRect(0, 0, 40, 40);
  pen.fillStyle = '#800000';
  pen.fillRect(0, 0, 20, 40);
  const files: Record<string, string> = {
    'common/pictures.json': URL.createObjectURL(new Blob([JSON.stringify({ 'effect/glow/10000.png': { density: 0.5, light: true } })])),
    'common/effect/glow/10000.png': URL.createObjectURL(await canvas.convertToBlob()),
  };
  const loader = new Loader();
  loader.formatURL = (address) => files[address.startsWith('common/') ? address : `common/${address}`] ?? address;
  expect(await loader.load('common/effect/glow/10000.png')).toBe(true);
  const glow = new Picture('effect/glow/10000.png' as never);
  stage.addChild(new Picture('blue' as never));
  stage.addChild(glow);
  expect([glow.width, glow.height]).toEqual([80, 80]);
  // The black half adds nothing. The red half gives 128 and lets about half of the ground's 30
  // through: 128 + 15 is 8f, 0 + 15 is 0f.
  expect(colorsAt(stage, [60, 60], [30, 60])).toEqual([ground, '#8f0f0f']);
  runtime.pictures.source = null;
  runtime.clock.clear(loader);
});
