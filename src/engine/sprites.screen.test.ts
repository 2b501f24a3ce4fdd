/*
 * Reads colours back from a drawn stage to check where sprites with programs of their own lie, how
 * they turn and how their picture moves. The tests share one stage and one red picture; the stage
 * is emptied before each test, so a test adds the sprite it needs.
 */
import { CanvasSource } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { runtime, type Stage } from '.';
import { CSprite } from './CSprite';
import { addPicture, colorsAt, openStage } from '../../test/support/screen';
import { UVMovSprite } from './UVMovSprite';

let stage: Stage;
beforeAll(async () => {
  stage = await openStage();
  addPicture('red.png', '#ff0000', 200, 100);
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

const [RED, NOTHING] = ['#ff0000', '#1e1e1e'];

test('a sprite with a program lies where its node lies, and turns around its anchor', () => {
  const sprite = stage.addChild(Object.assign(new CSprite('red.png'), { x: 300, y: 400 }));
  // The picture covers 300 to 500 across and 400 to 500 down: two points lie just inside opposite
  // corners, two just outside the left and lower edges.
  expect(colorsAt(stage, [305, 405], [495, 495], [295, 405], [305, 505])).toEqual([RED, RED, NOTHING, NOTHING]);
  Object.assign(sprite, { anchorX: 0.5, anchorY: 0.5, angle: 90 });
  // Turned about its middle it covers 250 to 350 across and 300 to 500 down; 205, 400 would be red
  // without the turn.
  expect(colorsAt(stage, [300, 305], [300, 495], [255, 400], [355, 400], [205, 400])).toEqual([RED, RED, RED, NOTHING, NOTHING]);
});

test('a picture repeats itself and moves on', () => {
  const canvas = new OffscreenCanvas(20, 10);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = RED;
  pen.fillRect(0, 0, 10, 10);
  pen.fillStyle = '#0000ff';
  pen.fillRect(10, 0, 10, 10);
  runtime.pictures.addFile('half.png', new CanvasSource({ resource: canvas as never }));
  stage.addChild(Object.assign(new UVMovSprite('half.png'), { width: 200, height: 100, unitWidth: 50, speedX: 0.5, speedY: 0 }));
  // With a repeat every 50 pixels each colour is 25 wide, so these points fall near the middle of
  // four bands.
  const row = (): string[] => colorsAt(stage, [12, 50], [37, 50], [62, 50], [87, 50]);
  expect(row()).toEqual([RED, '#0000ff', RED, '#0000ff']);
  stage.clock.advance(1000);
  // Half a repeat, 25 pixels, swaps the colours whichever way the picture runs.
  expect(row()).toEqual(['#0000ff', RED, '#0000ff', RED]);
});
