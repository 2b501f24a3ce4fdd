/*
 * Runs the stage and its nodes in a real browser, and judges most results by the pixels that come
 * out. One stage serves nearly all the tests; it is emptied before each, so a test that changes
 * something beyond the stage's children has to put it back itself. Time passes only as a test
 * hands it on where it matters, through `step` or a captured frame callback, so the expected
 * numbers can be worked out by hand.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Clock } from '../base/Clock';
import { Drawing } from './Drawing';
import { FrameEffect } from './FrameEffect';
import { Label } from './Label';
import { Node } from './Node';
import { Picture } from './Picture';
import { runtime } from './runtime';
import { Stage } from './Stage';
import { addPicture, colorsAt, openStage } from '../../test/support/screen';

let stage: Stage;

const colorAt = (x: number, y: number) => colorsAt(stage, [x, y])[0];

beforeAll(async () => {
  stage = await openStage();
  addPicture('red', '#ff0000');
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

test('a picture takes its own size until it gets one', () => {
  const picture = new Picture('red' as never);
  stage.addChild(picture);
  expect([picture.width, picture.height]).toEqual([20, 20]);
  picture.width = 100;
  expect([picture.width, picture.height]).toEqual([100, 20]);
  // The picture covers x 0 to 99 and y 0 to 19, so the first point is its last corner pixel and
  // the second lies just below it, on the background.
  expect([colorAt(99, 19), colorAt(99, 21)]).toEqual(['#ff0000', '#1e1e1e']);
});

// Where `deviceMemory` is given it decides alone: 8 is above the limit of 4 and keeps all 3
// pixels, 4 is held to 2. Without it touch decides: 0 points keep 3, 5 points are held to 2.
test.each([
  { name: 'a computer', device: { maxTouchPoints: 0 }, pixels: 3 },
  { name: 'a large phone', device: { maxTouchPoints: 5, deviceMemory: 8 }, pixels: 3 },
  { name: 'a small phone', device: { maxTouchPoints: 5, deviceMemory: 4 }, pixels: 2 },
  { name: "a phone that doesn't tell", device: { maxTouchPoints: 5 }, pixels: 2 },
])('$name draws $pixels pixels for each of the page', ({ device, pixels }) => {
  // Density is the design scale times the pixels for each of the page's. Dividing by the ratio
  // leaves the scale, so at a scale of 0.5 a density of 1.5 gives 3.
  const before = stage.density / devicePixelRatio;
  vi.stubGlobal('navigator', device);
  vi.stubGlobal('devicePixelRatio', 3);
  stage.fit();
  const { density } = stage;
  vi.unstubAllGlobals();
  // Fits again with the real values back, or later tests would draw at the stubbed density.
  stage.fit();
  expect(density / before).toBeCloseTo(pixels);
});

test('a picture that need not blend is drawn as it is', () => {
  stage.addChild(Object.assign(new Picture('red' as never), { blendMode: 'none' }));
  expect(colorAt(5, 5)).toBe('#ff0000');
});

test('a disabled control is grey, with all it holds', () => {
  const box = new Node();
  const picture = new Picture('red' as never);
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
  // `splice(0)` returns what was heard and empties the list, so no tap sees the clicks of the one
  // before.
  const tap = (x: number, y: number, toX = x) => (stage.input.press(1, x, y), stage.input.release(1, toX, y), heard.splice(0));
  expect(tap(10, 10)).toEqual(['button', 'page']);
  // The release at x 200 misses the button, which is 100 wide. Even the page hears nothing, though
  // it lies under both points.
  expect(tap(10, 10, 200)).toEqual([]);
  button.disabled = true;
  expect(tap(10, 10)).toEqual(['page']);
  // Enabled again, so that the next result comes from `clickThrough` alone.
  button.disabled = false;
  button.clickThrough = true;
  expect(tap(10, 10)).toEqual(['page']);
});

test('a centred node stays in the middle of whatever size its parent takes', () => {
  const box = Object.assign(new Node(), { width: 200, height: 100 });
  const child = Object.assign(new Node(), { width: 40, height: 20, centerX: 0, centerY: 10 });
  box.addChild(child);
  // (200 - 40) / 2 + 0 = 80 and (100 - 20) / 2 + 10 = 50.
  expect([child.x, child.y]).toEqual([80, 50]);
  box.width = 300;
  child.setScale(0.5);
  // At half scale the child measures 20 by 10: (300 - 20) / 2 = 140 and (100 - 10) / 2 + 10 = 55.
  // Its own point (20, 10) then lies 10 and 5 further on, at (150, 60).
  expect([child.x, child.y]).toEqual([140, 55]);
  expect(child.toStage({ x: 20, y: 10 }, box)).toMatchObject({ x: 150, y: 60 });
});

test('what is hidden may change its picture before it ever shows', () => {
  const box = stage.addChild(Object.assign(new Node(), { visible: false }));
  const picture = box.addChild(new Picture());
  // Draws once while the picture is hidden and has no skin, so that the skin changes after a frame
  // that left it out.
  stage.draw();
  picture.skin = 'red' as never;
  expect(colorAt(5, 5)).not.toBe('#ff0000');
  box.visible = true;
  expect(colorAt(5, 5)).toBe('#ff0000');
});

test('after ten minutes in a hidden tab play goes on from where it was, and the time of day is right', async () => {
  let frame: FrameRequestCallback = () => {};
  // Keeps the callback instead of running it, so the test decides when a frame comes and at what
  // time. It must be in place before the stage is created, since the constructor asks for the
  // first frame.
  const request = vi.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((next) => ((frame = next), 1));
  // Creating a stage with its own clock replaces the one in `runtime`, which the shared stage's
  // tests still need.
  const former = runtime.clock;
  const page = await Stage.create({ host: document.body.appendChild(document.createElement('div')), clock: new Clock(0) });
  let runs = 0;
  page.clock.loop(page, 100, () => runs++);
  // The first frame has none before it and counts as 0 ms; the other two add 16 each, which makes
  // 32.
  for (const at of [1000, 1016, 1032]) frame(at);
  const today = vi.spyOn(Date, 'now').mockReturnValue(1e12 + 600_000);
  // 600,000 ms have passed, but only 250 count: the clock stands at 282, and the loop has run at
  // 100 and 200.
  frame(601_032);
  expect([page.clock.now, page.clock.time, runs]).toEqual([expect.closeTo(32 + Stage.LONGEST_STEP), 1e12 + 600_000, 2]);
  today.mockRestore();
  page.destroy();
  request.mockRestore();
  runtime.clock = former;
});

test('everything is drawn again when the graphics memory was taken away meanwhile', async () => {
  const words = Object.assign(new Label('███'), { y: 100, fontSize: 60, color: '#00ff00' });
  const other = Object.assign(new Label(''), { y: 200, fontSize: 60, color: '#0000ff' });
  stage.addChild(new Picture('red' as never), words, other);
  const look = () => colorsAt(stage, [5, 5], [60, 140], [60, 240]);
  expect(look()).toEqual(['#ff0000', '#00ff00', '#1e1e1e']);
  // Fetched while the context still lives, because a lost one hands out no extensions.
  const memory = (stage.renderer as unknown as { gl: WebGL2RenderingContext }).gl.getExtension('WEBGL_lose_context')!;
  // The browser goes on only after it has told everybody.
  const told = (event: string) => new Promise((resolve) => stage.canvas.addEventListener(event, () => setTimeout(resolve), { once: true }));
  const lost = told('webglcontextlost');
  memory.loseContext();
  await lost;
  stage.draw();
  // This text changes while there is no graphics memory, so its first pixels have to appear after
  // the return.
  other.text = '███';
  const restored = told('webglcontextrestored');
  memory.restoreContext();
  await restored;
  expect(look()).toEqual(['#ff0000', '#00ff00', '#0000ff']);
});

test('draws anew only what looks different', () => {
  const [open, hidden, apart] = [new Node(), new Node(), new Node()];
  const picture = open.addChild(new Picture('red' as never));
  const label = open.addChild(new Label());
  const unseen = hidden.addChild(new Picture('red' as never));
  const deep = apart.addChild(new Picture('red' as never));
  const [drawing, mask, unseenDrawing] = [open.addChild(new Drawing()), open.addChild(new Drawing()), hidden.addChild(new Drawing())];
  const masked = open.addChild(new Picture('red' as never));
  masked.mask = mask.rect(0, 0, 5, 5, 'white');
  stage.addChild(open, hidden, apart);
  hidden.renderable = false;
  apart.drawCache = true;
  open.clipped = true;
  stage.draw();
  // Staleness is read before drawing, because the draw settles it. The check at the start proves
  // that the change before left nothing over.
  const isSeen = (change: () => void): boolean => {
    expect(stage.isStale).toBe(false);
    change();
    const stale = stage.isStale;
    stage.draw();
    return stale;
  };
  // The order counts, since each change builds on those before. The second `hole` differs from the
  // first only in its radius, and the picture is hidden last.
  const seen = [
    () => (picture.x = 5),
    () => (picture.alpha = 0.5),
    () => (label.text = 'a'),
    () => open.setSize(10, 10),
    () => (deep.x = 5),
    () => drawing.circle(5, 5, 5, 'white'),
    () => drawing.hole(5, 5, 2),
    () => drawing.hole(5, 5, 3),
    () => drawing.clear().line(0, 0, 9, 9, 2, 'white'),
    () => mask.rect(5, 5, 5, 5, 'white'),
    () => (open.disabled = true),
    () => (picture.visible = false),
  ];
  const unheeded = [() => {}, () => (unseen.x = 5), () => unseenDrawing.circle(5, 5, 5, 'white'), () => (picture.x = 9), () => (picture.x = 9)];
  // `seen` has to run first: moving the picture to 9 goes unheeded only because the last change
  // there hid it.
  expect([seen.map(isSeen), unheeded.map(isSeen)]).toEqual([seen.map(() => true), unheeded.map(() => false)]);
});

test('what nobody sees stands still, and goes on where it was', () => {
  const box = new Node();
  const effect = box.addChild(new FrameEffect());
  stage.addChild(box);
  effect.play(['red', 'red', 'red'], { loop: true, interval: 100 });
  // 150 ms at 100 for each frame leads to frame 1.
  stage.step(150);
  box.renderable = false;
  stage.draw();
  // `step` passes on the whole 5000 ms, without the limit that browser frames have. Had the effect
  // run on, 5150 ms would make 51 changes and end at frame 0, not 1.
  stage.step(5000);
  expect(effect.currentFrame).toBe(1);
  box.renderable = true;
  stage.draw();
  stage.step(100);
  expect(effect.currentFrame).toBe(2);
});
