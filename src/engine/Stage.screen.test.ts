import { CanvasSource } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Clock } from '../base/Clock';
import { Node } from './Node';
import { Picture } from './Picture';
import { runtime } from './runtime';
import { Stage } from './Stage';

let stage: Stage;

/** The colour at a point of the stage, as the renderer draws it. */
function colorAt(x: number, y: number): string {
  stage.draw();
  const pen = new OffscreenCanvas(1, 1).getContext('2d')!;
  const { density, canvas } = stage;
  pen.drawImage(canvas, -Math.floor((x + 0.5) * density), -Math.floor((y + 0.5) * density));
  return `#${[...pen.getImageData(0, 0, 1, 1).data.slice(0, 3)].map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

function addPicture(name: string, color: string): void {
  const canvas = new OffscreenCanvas(30, 30);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = color;
  pen.fillRect(0, 0, 30, 30);
  runtime.pictures.addFile(name, new CanvasSource({ resource: canvas as never, resolution: 1.5 }));
}

beforeAll(async () => {
  const host = document.createElement('div');
  host.style.cssText = 'position:fixed;inset:0';
  document.body.append(host);
  stage = await Stage.create({ host, clock: new Clock(0), driven: false });
  addPicture('red', '#ff0000');
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

test('a picture takes its own size until it gets one', () => {
  const picture = new Picture('red');
  stage.addChild(picture);
  expect([picture.width, picture.height]).toEqual([20, 20]);
  picture.width = 100;
  expect([picture.width, picture.height]).toEqual([100, 20]);
  expect([colorAt(99, 19), colorAt(99, 21)]).toEqual(['#ff0000', '#1e1e1e']);
});

test('a disabled control is grey, with all it holds', () => {
  const box = new Node();
  const picture = new Picture('red');
  box.addChild(picture);
  stage.addChild(box);
  expect(colorAt(5, 5)).toBe('#ff0000');
  box.disabled = true;
  expect(colorAt(5, 5)).toBe('#4f4f4f');
  box.disabled = false;
  expect(colorAt(5, 5)).toBe('#ff0000');
});

test('a click needs its press and its release on the same node, and travels up', () => {
  const heard: string[] = [];
  const page = Object.assign(new Node(), { width: 400, height: 400 });
  const button = Object.assign(new Node(), { width: 100, height: 50 });
  const label = Object.assign(new Node(), { width: 100, height: 50 });
  button.addChild(label);
  page.addChild(button);
  stage.addChild(page);
  page.on('click', () => heard.push('page'));
  button.on('click', () => heard.push('button'));
  const tap = (x: number, y: number, toX = x) => (stage.input.press(1, x, y), stage.input.release(1, toX, y), heard.splice(0));
  expect(tap(10, 10)).toEqual(['button', 'page']);
  expect(tap(10, 10, 200)).toEqual([]);
  button.disabled = true;
  expect(tap(10, 10)).toEqual(['page']);
  button.disabled = false;
  button.clickThrough = true;
  expect(tap(10, 10)).toEqual(['page']);
});

test('a centred node stays in the middle of whatever size its parent takes', () => {
  const box = Object.assign(new Node(), { width: 200, height: 100 });
  const child = Object.assign(new Node(), { width: 40, height: 20, centerX: 0, centerY: 10 });
  box.addChild(child);
  expect([child.x, child.y]).toEqual([80, 50]);
  box.width = 300;
  child.setScale(0.5);
  expect([child.x, child.y]).toEqual([140, 55]);
  expect(child.toStage({ x: 20, y: 10 }, box)).toMatchObject({ x: 150, y: 60 });
});

test('what is hidden may change its picture before it ever shows', () => {
  const box = stage.addChild(Object.assign(new Node(), { visible: false }));
  const picture = box.addChild(new Picture());
  stage.draw();
  picture.skin = 'red';
  expect(colorAt(5, 5)).not.toBe('#ff0000');
  box.visible = true;
  expect(colorAt(5, 5)).toBe('#ff0000');
});
