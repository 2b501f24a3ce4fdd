/*
 * Checks what shows goods and amounts: numbers that fly or count up, item cells, costs, the choice
 * of a quantity and the bar of a level. The pictures, the one text and the item rows are set up
 * once, while the app, the scope and the content of the stage are new for each test. Time passes
 * through stage.step(), or, for flying numbers, through onDraw() called by hand. Several tests
 * also make sure that no timer is left waiting.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { GameApp } from '../../../GameApp';
import { Drawing, Label, Node, Picture, ProgressBar, TextInput, type Stage } from '../../../engine';
import type { LoadedPicture } from '../../../engine/assets/Pictures';
import { addPicture, openStage } from '../../../../test/support/screen';
import { L } from '../../../utils/L';
import { Item } from '../../object/Item';
import { FightxtDrawtor } from '../../scene/FightxtDrawtor';
import { Shock } from '../../scene/Shock';
import { Template } from '../../data/Template';
import { PageScope } from '../base/PageScope';
import { TestApp } from '../../../../test/support/TestApp';
import { CoolGrid } from './CoolGrid';
import { ItemGrid } from './ItemGrid';
import { ItemMaterialGrid } from './ItemMaterialGrid';
import { runLevels } from './levelRun';
import { QuantityStepper } from './QuantityStepper';
import { TextEff } from './TextEff';

let stage: Stage;
let app: GameApp;
let scope: PageScope;

beforeAll(async () => {
  stage = await openStage();
  L.loadLangs(['37:万'].join('\r\n'));
  for (let glyph = 0; glyph < 20; glyph++) addPicture(`scene/common/attri_${glyph}.png`, '#ffffff', glyph < 11 ? 12 : 20, 20);
  addPicture('cell', '#ffffff', 106, 106);
  Template.setData({ tb_item: [{ id: 1 }, { id: 2 }, { id: 7 }].map((row) => ({ ...row, icon: `item_${row.id}`, quality: 3 })) } as never);
});
beforeEach(() => {
  stage.removeChildren();
  app = new TestApp(stage) as unknown as GameApp;
  scope = new PageScope(app);
});
afterAll(() => stage.destroy());

/** A cell on the stage. */
function put<Cell extends ItemGrid | CoolGrid>(cell: Cell): Cell {
  // The cell is built on a picture that already has its place on the stage, as it would have in a
  // scene.
  cell.init(stage.addChild(Object.assign(new Picture('cell' as never), { x: 50, y: 60 })));
  return cell;
}
/**
 * Goes through the children in order and into their own children, but not into those of a label.
 */
const textsOf = (node: Node): string[] => node.children.flatMap((child) => (child instanceof Label ? [child.text] : textsOf(child as Node)));

// ---- Numbers ----------------------------------------------------------------------------------------------------------------

/** Draws every 10 milliseconds: the glyphs at some moments, the moment of the landing, and what was told. */
function fly(kind: number, value: number, moments: number[]) {
  const drawn: { name: string; x: number }[] = [];
  // Finds the key of a texture by identity and keeps its last two characters, so that a drawn
  // glyph can be read as a number.
  const nameOf = (picture: LoadedPicture) =>
    Object.entries(FightxtDrawtor.TEXTURES)
      .find(([, texture]) => texture === picture)![0]
      .slice(-2);
  const drawtor = new FightxtDrawtor(app, { picture: (picture: LoadedPicture, x: number) => drawn.push({ name: nameOf(picture), x }) } as never);
  drawtor.onResComplete();
  let landed: unknown[] | undefined;
  drawtor.on(FightxtDrawtor.FIGHTXT_END, (...told: unknown[]) => (landed = told));
  drawtor.show(kind, value, { x: 0, y: 0 }, { x: 300, y: 0 }, 3);
  const seen: string[] = [];
  // Nothing but the landing ends this loop. The time is that before the draw: 840 means the 85th
  // draw, when 850 milliseconds have passed.
  for (let time = 0; ; time += 10) {
    drawn.length = 0;
    drawtor.onDraw(10);
    if (landed) return { seen, time, landed };
    if (moments.includes(time)) seen.push(drawn.map(({ name }) => Number(name)).join(' '));
  }
}

// Glyph 14 leads, 10 stands before the digits, and the digits are gone before the 14 is. What is
// told at the landing is the value as it was given: 0.4 is drawn as 1 but lands as 0.4.
test.each([
  { kind: FightxtDrawtor.HIT_NOMAL, value: 25, moments: [1400, 1500], seen: ['14 10 2 5', '14'], time: 2300, landed: [3, 25] },
  { kind: FightxtDrawtor.FLY_DAOYAN, value: -3, moments: [0], seen: ['14'], time: 1670, landed: [3, -3] },
  { kind: FightxtDrawtor.FLY_STAR, value: 0.4, moments: [700, 800], seen: ['14 10 1', '14'], time: 1260, landed: [3, 0.4] },
  { kind: FightxtDrawtor.FLY_COLLECT, value: 7, moments: [800], seen: ['14 10 7'], time: 840, landed: [3, 7] },
])('a number of kind $kind flies and tells when it lands', ({ kind, value, moments, ...expected }) => {
  expect(fly(kind, value, moments)).toEqual(expected);
});

test('whoever hears of a number may forget the others', () => {
  const drawtor = new FightxtDrawtor(app, new Drawing());
  // Three numbers of one kind, the last without a start. The first landing clears the rest while
  // the drawing is still going on, so no other may be told afterwards.
  for (const start of [{ x: 0, y: 0 }, { x: 5, y: 0 }, undefined]) drawtor.show(FightxtDrawtor.FLY_LIZI, 1, start, { x: 9, y: 9 });
  let landed = 0;
  drawtor.on(FightxtDrawtor.FIGHTXT_END, () => {
    landed++;
    drawtor.clear();
  });
  for (let frame = 0; frame < 130; frame++) drawtor.onDraw(15);
  expect([landed, drawtor.isEmpty]).toEqual([1, true]);
});

test('a number counts in steps and stops at its goal', () => {
  const label = { text: '' };
  const run = (count: typeof TextEff.runNum_1, from: number, to: number, duration: number, format?: string) => {
    const seen: string[] = [];
    count(label, scope, from, to, duration, format);
    // 600 milliseconds in all, longer than the longest count of 400. Just changes of the text are
    // noted, so the steps after the goal add nothing.
    for (let step = 0; step < 30; step++) {
      stage.step(20);
      if (seen.at(-1) !== label.text) seen.push(label.text);
    }
    return seen;
  };
  // 100 in 200 milliseconds makes 10 for each step of 20; below, 400 in 400 makes 20. A duration
  // of 0 shows the goal at once.
  expect(run(TextEff.runNum_1, 0, 100, 200).slice(-10)).toEqual(['10', '20', '30', '40', '50', '60', '70', '80', '90', '100']);
  expect(run(TextEff.runNum_2, 500, 100, 400, '+{0}%').slice(-2)).toEqual(['+120%', '+100%']);
  expect(run(TextEff.runNum_1, 3, 8, 0)).toEqual(['8']);
  expect(stage.clock.waiting(scope)).toBe(0);
});

test('a strong shake goes further than a weak one and ends', () => {
  const heights = [0, 1].map((type) => {
    const shock = new Shock();
    shock.start(null, type);
    for (let frame = 0; frame < 6; frame++) shock.update();
    return +shock.offsetY.toFixed(2);
  });
  // Six updates in, type 0 is sixteen times as far from rest as type 1.
  expect(heights).toEqual([-15.36, -0.96]);
});

// ---- Cells ------------------------------------------------------------------------------------------------------------------

test('a cell rests, counts the seconds, and can be used again', () => {
  const grid = put(new CoolGrid(app));
  // Without an icon the cell doesn't start to rest.
  grid.startCD(3000, CoolGrid.CD_RECT);
  expect(grid.isRun).toBe(false);
  grid.setIcon('cell' as never);
  grid.startCD(2500, CoolGrid.CD_RECT);
  // A rest under way isn't replaced: the text begins with 3, which is 2.5 seconds rounded up, and
  // not with 5. At 850 and 1700 milliseconds 1.65 and 0.8 seconds remain, shown as 2 and 1, and at
  // 2550 it is over.
  grid.startCD(5000, CoolGrid.CD_RECT);
  const seen = [0, 1, 2, 3].map((part) => {
    if (part) stage.step(850);
    return [grid.disabled, grid.isRun, textsOf(grid)[0]];
  });
  expect(seen).toEqual([
    [true, true, '3'],
    [true, true, '2'],
    [true, true, '1'],
    [false, false, '1'],
  ]);
  stage.step(500);
  grid.destroy();
  expect(stage.clock.waiting(grid)).toBe(0);
});

test('a cell follows what lies in the bag until it shows something else', () => {
  const grid = put(new ItemGrid(app));
  const item = new Item(app, 0, 0, 0, 7, 5);
  grid.setData(item);
  item.setCount(123456);
  // The change is told by hand here. 123456 is 12.3456 times ten thousand and shows one decimal,
  // with the sign loaded above.
  item.event(Item.CHANGED, item);
  expect([grid.entry, textsOf(grid)]).toEqual([7, ['12.3万']]);
  grid.setData(undefined);
  item.event(Item.CHANGED, item);
  // The old item changes once more, yet the cell stays empty, because it has given up its
  // listener.
  expect([grid.entry, textsOf(grid), item.hasListener(Item.CHANGED)]).toEqual([0, [''], false]);
});

test.each([
  { id: 7, needed: 10, text: '3/10', enough: false },
  { id: 7, needed: 3, text: '3/3', enough: true },
  { id: 2, needed: 500, text: '500', enough: true },
  { id: 1, needed: 500, text: '500', enough: false },
])('a cost of $needed of item $id shows "$text"', ({ id, needed, text, enough }) => {
  // Item 7 is counted in the bag, which holds 3. Items 1 and 2 are paid from the player's purses
  // and show the cost alone: 900 covers the 500 of item 2, while item 1 falls short and turns
  // grey.
  Object.assign(app, { player: { GetDollar: () => 900, GetDiamond: () => 9, GetPrestige: () => 0 }, itemMgr: { getItemCount: () => 3 } });
  const grid = put(new ItemMaterialGrid(app));
  grid.setData(Template.getItemTempById(id), needed);
  expect([textsOf(grid), grid.isEnough, grid.icon!.grey]).toEqual([[text], enough, !enough]);
});

// ---- Choosing and filling ---------------------------------------------------------------------------------------------------

test('how many: a held button runs to the end, letting go anywhere stops it, and typing has its limits', () => {
  const minus = stage.addChild(Object.assign(new Node(), { width: 50, height: 50 }));
  const plus = stage.addChild(Object.assign(new Node(), { x: 200, width: 50, height: 50 }));
  const input = new TextInput();
  const told: number[] = [];
  const stepper = new QuantityStepper(scope, { minus, plus, input, changed: (count) => told.push(count) });
  stepper.max = 40;
  stepper.set(1);
  expect([minus.visible, plus.visible]).toEqual([false, true]);
  stage.input.press(1, 220, 20);
  stage.step(1250);
  const held = stepper.count;
  expect(held).toBeGreaterThan(8);
  // Let go far from the button: the count has to stop all the same, or the next second would raise
  // it.
  stage.input.release(1, 500, 500);
  stage.step(1000);
  expect(stepper.count).toBe(held);
  stage.input.press(1, 220, 20);
  stage.step(5000);
  expect([stepper.count, plus.visible, minus.visible]).toEqual([40, false, true]);
  // Typing is held to the maximum of 40, and an empty text counts as 0, although the minus button
  // is already hidden at 1.
  const typed = ['5000', '', '12'].map((text) => {
    input.text = text;
    input.emit('change' as never);
    return input.text;
  });
  expect([typed, told.at(-1)]).toEqual([['40', '0', '12'], 12]);
});

test('a bar fills once for each level and keeps what is left over', () => {
  const bar = stage.addChild(Object.assign(new ProgressBar(), { width: 100, height: 20, value: 0.5 }));
  const levels: number[] = [];
  let shown = [0, 0];
  let ended = 0;
  runLevels(scope, bar, {
    from: 2,
    to: 4,
    exp: 30,
    needOf: (level) => level * 30,
    level: (level) => levels.push(level),
    moved: (...now) => (shown = now),
    end: () => ended++,
  });
  // The bar is in its second run here: level 3 has been told, but its filling isn't complete.
  stage.step(450);
  expect([levels, bar.value > 0.3 && bar.value < 0.7]).toEqual([[2, 3], true]);
  stage.step(600);
  // Level 4 needs 4 * 30 = 120, so the 30 left over fill a quarter of the bar.
  expect([levels, bar.value, shown, ended]).toEqual([[2, 3, 4], 0.25, [30, 120], 1]);
});
