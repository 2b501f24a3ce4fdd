/*
 * Runs the controls on a real stage in a browser and checks them from outside: by their
 * properties, by the events they send, and by the colours that end up on the canvas. All tests
 * share one stage and one loader, opened once, so each test begins by destroying the nodes that
 * the one before has left. A test places nodes with their properties set, sends presses through
 * the stage's input or real keys through the browser, and then compares measures, heard events or
 * the ends of a colour's ink.
 */
import { cdp, userEvent } from 'vitest/browser';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Loader } from './assets/Loader';
import { Button } from './Button';
import { DigitClip } from './DigitClip';
import { Label } from './Label';
import { Node } from './Node';
import { ProgressBar } from './ProgressBar';
import { RichText } from './RichText';
import { Slider } from './Slider';
import type { Stage } from './Stage';
import { TabBar } from './TabBar';
import { addPicture, colorsAt, openStage } from '../../test/support/screen';
import { loadFonts } from './text/fonts';
import { TextInput } from './TextInput';

let stage: Stage;
let loader: Loader;

/**
 * The properties are assigned in the order in which they are written, and before the node joins
 * the stage.
 */
const add = <Type extends Node>(node: Type, props: Partial<Type>): Type => stage.addChild(Object.assign(node, props));
const tap = (x: number, y: number) => (stage.input.press(1, x, y), stage.input.release(1, x, y));

/** Where letters of a colour lie on the stage: left, top, right, bottom. */
function inkOf(color: [red: number, green: number, blue: number]): [number, number, number, number] {
  // Draws first, so that changes made since the last frame are in the pixels that are read.
  stage.draw();
  const { width, height } = stage.canvas;
  const pen = new OffscreenCanvas(width, height).getContext('2d')!;
  pen.drawImage(stage.canvas, 0, 0);
  const { data } = pen.getImageData(0, 0, width, height);
  const found = { x: [] as number[], y: [] as number[] };
  for (let i = 0; i < data.length; i += 4) {
    // Every part must be less than 40 away, so for pure red a pixel of 216, 39, 39 counts and one
    // of 215, 0, 0 does not. This drops most of the blended rims of letters; alpha is not
    // compared.
    if (color.every((value, part) => Math.abs(data[i + part] - value) < 40)) {
      // Four bytes make a pixel: on a canvas 600 wide, byte 2408 is pixel 602, which lies at x 2,
      // y 1.
      found.x.push((i / 4) % width);
      found.y.push(Math.floor(i / 4 / width));
    }
  }
  // Reduces instead of spreading the list into Math.min, because a large patch of ink would give
  // more arguments than a call can take. Without any ink the ends are Infinity and -Infinity.
  const ends = (all: number[]) =>
    [all.reduce((a, b) => Math.min(a, b), Infinity), all.reduce((a, b) => Math.max(a, b), -Infinity)].map((at) => Math.round(at / stage.density));
  const [[left, right], [top, bottom]] = [ends(found.x), ends(found.y)];
  // Right and bottom are the last inked pixels, not the edges after them: at density 1, a picture
  // 40 wide at x 0 gives 0 and 39.
  return [left, top, right, bottom];
}

beforeAll(async () => {
  stage = await openStage();
  loader = Object.assign(new Loader(), { formatURL: (address: string) => `/common/${address}` });
  await loadFonts(loader);
});
beforeEach(() => {
  // Goes through a copy, since destroying a child takes it out of the list.
  for (const child of [...stage.children]) child.destroy({ children: true });
});
afterAll(() => stage.destroy());

test('a label measures at once, whatever order its properties come in', () => {
  const props = { text: '导演，今天拍点什么？', fontSize: 30, width: 150, wordWrap: true, leading: 5, align: 'center' } as const;
  const one: Label = Object.assign(new Label(), props);
  const other = Object.assign(new Label(), Object.fromEntries(Object.entries(props).reverse()));
  expect([one.width, one.height, one.textWidth]).toEqual([other.width, other.height, other.textWidth]);
  expect(one.textWidth).toBeLessThanOrEqual(150);
  // Two lines of 1.25 × 30 = 37.5 with one leading of 5 between them make 80.
  expect(one.height).toBe(2 * 37.5 + 5);
  one.wordWrap = false;
  // NaN gives up the fixed width, so the label is as wide as its text again.
  one.width = NaN;
  expect([one.width, one.height]).toEqual([one.textWidth, 38]);
  one.text = null;
  expect([one.text, one.width, one.height]).toEqual(['', 0, 0]);
});

test('letters lie where the size and the alignment want them', () => {
  add(new Label('国'), { color: '#ff0000', fontSize: 100, x: 100, y: 100, width: 300, height: 300, align: 'right', valign: 'middle' });
  const [left, top, right, bottom] = inkOf([255, 0, 0]);
  // The box reaches from 100 to 400 both ways, so ink aligned right ends near 400 and its middle
  // lies near 250.
  expect(right).toBeGreaterThan(385);
  expect(left).toBeGreaterThan(300);
  expect(Math.abs((top + bottom) / 2 - 250)).toBeLessThan(4);
});

test('equal labels share their drawing until one of them changes', () => {
  const [first, second] = [100, 300].map((x) => add(new Label('国国'), { color: '#ff0000', fontSize: 60, x, y: 100 }));
  const before = inkOf([255, 0, 0]);
  expect(before[2] - before[0]).toBeGreaterThan(280);
  second.text = '';
  // The second label starts at 300, so red ink that ends before 230 can only belong to the first.
  expect(inkOf([255, 0, 0])[2]).toBeLessThan(230);
  second.text = '国国';
  first.text = '一';
  expect(inkOf([255, 0, 0])[2]).toBe(before[2]);
  second.color = '#00ff00';
  expect(inkOf([255, 0, 0])[2]).toBeLessThan(170);
});

test('a text larger than a texture is drawn to its end', () => {
  const line = add(new Label(`${'一'.repeat(400)}国`), { color: '#ff0000', fontSize: 20 });
  line.x = 600 - line.width;
  expect(inkOf([255, 0, 0])[2]).toBeGreaterThan(590);
  // Has to go, or its red ink would count in the measurement of the column.
  line.destroy();
  const column = add(new Label(`${'\n'.repeat(300)}国`), { color: '#ff0000', fontSize: 20 });
  column.y = 600 - column.height;
  expect(inkOf([255, 0, 0])[3]).toBeGreaterThan(585);
});

test('a label that is the first child of another is its shadow', () => {
  const label = add(new Label('一'), { color: '#ff0000', fontSize: 100, x: 100, y: 100 });
  label.addChildAt(Object.assign(new Label('一'), { color: '#00ff00', fontSize: 100, y: 2 }), 0);
  const [left, top, right] = inkOf([255, 0, 0]);
  // The shadow lies 2 lower, so it overlaps the stroke here; red shows that the child is drawn
  // below its parent.
  expect(colorsAt(stage, [(left + right) / 2, top + 4])).toEqual(['#ff0000']);
  expect(inkOf([0, 255, 0])[3]).toBeGreaterThan(inkOf([255, 0, 0])[3]);
});

test('letters that the loaded fonts lack come when a text needs them', async () => {
  // Needs at least one letter in this row that the letter file lacks.
  const rare = [...'昶翊睿煜淼邬诩甯'].find((letter) => !(loader.get('fonts/letters.json') as string).includes(letter));
  const label = add(new Label(rare), { fontSize: 100 });
  expect(label.width).not.toBe(92);
  await expect.poll(() => label.width).toBe(92);
});

test('a rich text tells which link was tapped, and lets other taps through', () => {
  addPicture('ui/gem.png', '#ff0000', 40, 40);
  const heard: unknown[] = [];
  const behind = add(new Node(), { width: 700, height: 400 });
  behind.on('click', () => heard.push('behind'));
  const text = add(new RichText(), {
    width: 200,
    wordWrap: true,
    fontSize: 40,
    text: `去<img src='ui/gem.png' style='width:40;height:40'></img><br>到<a href='event:shop'>商店</a>`,
  });
  text.on('link', (href) => heard.push(href));
  expect(text.contentHeight).toBe(100);
  const [left, top, right, bottom] = inkOf([255, 0, 0]);
  expect([right - left, bottom - top]).toEqual([39, 39]);
  // The first tap hits the link on the second line, the next the plain letter before it, the last
  // the empty room right of the picture. Only the latter two reach the node behind.
  tap(60, 75);
  tap(10, 75);
  tap(60, 20);
  expect(heard).toEqual(['event:shop', 'behind', 'behind']);
  text.text = '没有';
  tap(60, 75);
  expect(heard.at(-1)).toBe('behind');
});

test('a pressed button gives way without touching its scale, and an edge stays an edge', () => {
  addPicture('button', '#ff0000', 100, 40);
  const button = add(new Button(), { skin: 'button' as never, x: 100, y: 100, scaleX: -1 });
  let clicks = 0;
  button.on('click', () => clicks++);
  // Mirrored at x 100, the button covers 0 to 100, so this press is just inside its outer edge.
  // Once pressed it shrinks away from there, yet the release at the same spot must still click.
  stage.input.press(1, 1, 110);
  stage.step(100);
  expect(colorsAt(stage, [1, 120], [50, 120])).toEqual(['#1e1e1e', '#ff0000']);
  expect(button.scaleX).toBe(-1);
  stage.input.release(1, 1, 110);
  stage.step(1000);
  expect(clicks).toBe(1);
  expect(colorsAt(stage, [1, 120])).toEqual(['#ff0000']);
});

test('a tab bar tells who has chosen, and obeys the listener that puts the choice back', () => {
  const tabs = add(new TabBar(), { labels: '一,二,三', width: 320, height: 40, space: 10, labelColors: '#ffffff,#ff0000' });
  const heard: [index: number, byFinger: boolean][] = [];
  tabs.on('select', (index, byFinger) => {
    heard.push([index, byFinger]);
    // Putting the choice back sends no event of its own, and it makes the second tap on the third
    // tab a new choice that is heard again.
    if (index === 2) tabs.selectedIndex = 0;
  });
  tabs.selectedIndex = 0;
  tap(120, 20);
  tap(310, 20);
  tap(310, 20);
  expect(heard).toEqual([
    [0, false],
    [1, true],
    [2, true],
    [2, true],
  ]);
  // Two gaps of 10 leave 300 of the 320, so each tab is 100 wide and they start at 0, 110 and 220.
  expect(tabs.items.map((item) => [item.selected, item.width, item.x, item.caption.color])).toEqual([
    [true, 100, 0, '#ff0000'],
    [false, 100, 110, '#ffffff'],
    [false, 100, 220, '#ffffff'],
  ]);
  tabs.selectedIndex = -1;
  expect(tabs.items.some((item) => item.selected)).toBe(false);
});

test('a progress bar keeps to its ends, and a slider follows the finger in whole steps', () => {
  const bar = add(new ProgressBar(), { width: 200, height: 20 });
  const values: number[] = [];
  bar.on('change', () => values.push(bar.headX));
  for (const value of [0.5, 7, 1, 0 / 0, -1]) bar.value = value;
  // Five assignments give three events: 7 already fills the bar, so the 1 after it changes
  // nothing, and NaN and -1 together bring a single 0.
  expect(values).toEqual([100, 200, 0]);
  addPicture('knob', '#ff0000', 20, 20);
  for (const vertical of [false, true]) {
    const slider = add(new Slider(), { knob: 'knob' as never, x: 100, y: 100, width: vertical ? 20 : 220, height: vertical ? 220 : 20, vertical });
    const move = (along: number) => stage.input.move(1, 110 + (vertical ? 0 : along), 110 + (vertical ? along : 0));
    stage.input.press(1, 110, 110);
    move(68);
    // The knob takes 20 of the 220, which leaves 200 to travel: 68 / 200 is 34 of 100, and the
    // knob's edge moves from 100 to 168.
    expect(slider.value).toBe(34);
    expect(inkOf([255, 0, 0]).slice(0, 2)).toEqual(vertical ? [100, 168] : [168, 100]);
    move(900);
    stage.input.release(1, 900, 900);
    expect(slider.value).toBe(100);
    slider.destroy();
  }
});

test('a strip of digits shows numbers, cell by cell', () => {
  addPicture('digits', '#ff0000', 230, 30);
  const clip = add(new DigitClip(), { skin: 'digits' as never, value: '12', space: -10 });
  // Ten cells share 230, so each is 23 wide; two of them with a space of -10 take 23 + 23 - 10 =
  // 36.
  expect([clip.width, clip.height]).toEqual([36, 30]);
  clip.value = '1,234';
  // Only the four digits count towards the width; the comma takes no cell.
  expect(clip.width).toBe(4 * 13 + 10);
  clip.index = 7;
  expect([clip.width, clip.index]).toEqual([23, 7]);
  clip.height = 60;
  expect(inkOf([255, 0, 0]).slice(2)).toEqual([22, 59]);
});

test('a text input takes what it may, and leaves an input method alone', async () => {
  const input = add(new TextInput(), { x: 100, y: 300, width: 300, height: 60, maxChars: 4, restrict: '0-9a-z\u4e00-\u9fff' });
  const heard: string[] = [];
  for (const type of ['focus', 'change', 'submit', 'blur'] as const) input.on(type, () => heard.push(`${type} ${input.text}`));
  tap(200, 330);
  await userEvent.keyboard('a-B1');
  // The hyphen and the capital are refused without an event. Splicing empties the list, so the
  // next check sees only what came later.
  expect(heard.splice(0)).toEqual(['focus ', 'change a', 'change a1']);
  const compose = (text: string) => cdp().send('Input.imeSetComposition' as never, { text, selectionStart: text.length, selectionEnd: text.length } as never);
  await compose("ni'hao'ma");
  // During composition the field keeps all that the input method wrote, though the text already
  // leaves out the apostrophes and stops at four characters: "a1ni".
  expect((document.activeElement as HTMLInputElement).value).toBe("a1ni'hao'ma");
  await cdp().send('Input.insertText' as never, { text: '你好吗' } as never);
  expect(heard.splice(0)).toEqual(['change a1ni', 'change a1你好']);
  await userEvent.keyboard('{Enter}');
  const { left, top, width } = document.activeElement!.getBoundingClientRect();
  expect([left, width]).toEqual([100, 300]);
  expect(top).toBeGreaterThan(300);
  await userEvent.click(stage.canvas, { position: { x: 600, y: 900 } });
  expect(heard).toEqual(['submit a1你好', 'blur a1你好']);
  expect(document.querySelector('input')).toBeNull();
});

test('a keyboard never covers what is typed', () => {
  const input = add(new TextInput(), { x: 100, y: 1000, width: 300, height: 60 });
  // Pretends that a keyboard leaves only the upper 700 pixels visible, while the input lies at
  // 1000.
  vi.stubGlobal('visualViewport', { offsetTop: 0, height: 700 });
  input.focus();
  stage.step(16);
  stage.step(16);
  const { top, bottom } = document.activeElement!.getBoundingClientRect();
  expect([top > 600, bottom < 700]).toEqual([true, true]);
  input.blur();
  expect(stage.canvas.getBoundingClientRect().top).toBe(0);
  vi.unstubAllGlobals();
});
