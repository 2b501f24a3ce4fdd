/*
 * Drives clipping, fading, drawings, lists, panels and the carousel on one shared stage, and
 * checks them by pixels, by the records that their cells hold and by the values of their scroll
 * bars. Fingers are played through stage.input and time through stage.clock, so a glide or a
 * spring can be stopped at a chosen moment. Before each test the stage is emptied and the counters
 * of cells made and records handed start anew.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Carousel } from './Carousel';
import { Drawing } from './Drawing';
import { fadeEdges } from './fadeEdges';
import { List } from './List';
import { Node } from './Node';
import { Picture } from './Picture';
import { ScrollPanel } from './ScrollPanel';
import type { Stage } from './Stage';
import { addPicture, colorsAt, openStage } from '../../test/support/screen';

let stage: Stage;
const back = '#1e1e1e';

beforeAll(async () => {
  stage = await openStage();
  addPicture('red', '#ff0000');
  addPicture('blue', '#0000ff');
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

/** A red picture of 100 × 100 in a box of its own. */
function redBox(x = 0, y = 0): { box: Node; picture: Picture } {
  // The box is half as wide and high as its picture, so there is something to cut off, and without
  // clipping the picture shows beyond the box.
  const box = Object.assign(new Node(), { x, y, width: 50, height: 50 });
  const picture = Object.assign(new Picture('red' as never), { width: 100, height: 100 });
  box.addChild(picture);
  stage.addChild(box);
  return { box, picture };
}

test('a clipped node is cut off at its edges, also inside filters, caches and other clips', () => {
  const { box, picture } = redBox(20, 20);
  // The box covers 20 to 70 both ways, so these points lie one pixel within its corners and the
  // others one pixel outside.
  const inside: [number, number][] = [
    [21, 21],
    [69, 69],
  ];
  const outside: [number, number][] = [
    [71, 40],
    [40, 71],
    [19, 19],
  ];
  const check = () => expect(colorsAt(stage, ...inside, ...outside)).toEqual(['#ff0000', '#ff0000', back, back, back]);
  box.clipped = true;
  check();
  // The area is a pixel larger than the picture on each side and the fade is one pixel high, so it
  // ends where the picture begins. The filter is at work but must not change a colour.
  fadeEdges(picture, { area: { x: -1, y: -1, width: 102, height: 102 }, top: 1 });
  check();
  fadeEdges(picture, null);
  box.drawCache = true;
  check();
  box.drawCache = false;
  const outer = Object.assign(new Node(), { x: 10, width: 40, height: 300, clipped: true });
  stage.addChild(outer);
  outer.addChild(box);
  // With the outer node at 10 the box stays at 20 on the stage. The outer one cuts at x 50 and the
  // box at y 70, so each of the last two points is cut by a different clip.
  box.x = 10;
  expect(colorsAt(stage, [21, 21], [49, 69], [51, 40], [40, 71])).toEqual(['#ff0000', '#ff0000', back, back]);
  box.clipped = false;
  expect(colorsAt(stage, [49, 100], [51, 40])).toEqual(['#ff0000', back]);
});

test('edges fade out softly, and nothing shows beyond them', () => {
  const { box } = redBox(100, 100);
  box.setScale(2);
  // The area is in the box's own pixels, and the scale of 2 doubles it: on the stage it covers x
  // 100 to 200 and y 120 to 240, and the fade of 30 runs from y 120 to 180.
  fadeEdges(box, { area: { x: 0, y: 10, width: 50, height: 60 }, top: 30 });
  const column = colorsAt(stage, [150, 118], [150, 122], [150, 150], [150, 178], [150, 182], [150, 238], [150, 242], [201, 200]).map((color) =>
    parseInt(color.slice(1, 3), 16),
  );
  expect(column[0]).toBe(0x1e);
  expect(column[1]).toBeLessThan(50);
  // Halfway through the fade, at y 150, red is the mean of 255 and the ground's 30, about 142.
  expect(column[2]).toBeGreaterThan(130);
  expect(column[2]).toBeLessThan(155);
  expect(column[3]).toBeGreaterThan(240);
  expect(column.slice(4)).toEqual([255, 255, 0x1e, 0x1e]);
  fadeEdges(box, { area: { x: 0, y: 10, width: 50, height: 60 } });
  expect(colorsAt(stage, [150, 118], [150, 122], [150, 238], [150, 242])).toEqual([back, '#ff0000', '#ff0000', back]);
  fadeEdges(box, null);
  expect(colorsAt(stage, [150, 118], [201, 200])).toEqual(['#ff0000', '#ff0000']);
});

test('shapes and pictures are drawn; a hole cuts through them and lets touches fall through', () => {
  const page = Object.assign(new Node(), { width: 300, height: 300 });
  const drawing = Object.assign(new Drawing(), { width: 300, height: 300, solid: true });
  stage.addChild(page, drawing);
  // The listener makes the page something that a touch can find below the drawing.
  page.on('click', () => {});
  // Angles start at the right and -90 is up, so this pie is the right half of its circle: 260, 40
  // is blue and 240, 40 is not.
  drawing.rect(0, 0, 100, 100, '#ff0000').circle(150, 50, 20, '#00ff00').pie(250, 50, 40, -90, 90, '#0000ff').line(0, 150, 100, 150, 6, '#ffff00');
  drawing.picture('blue', 100, 100, 60, 60);
  expect(colorsAt(stage, [50, 50], [150, 50], [260, 40], [240, 40], [50, 151], [159, 159])).toEqual([
    '#ff0000',
    '#00ff00',
    '#0000ff',
    back,
    '#ffff00',
    '#0000ff',
  ]);
  // It reaches over the edge of what it cuts.
  drawing.hole(0, 50, 30);
  expect(colorsAt(stage, [10, 50], [50, 50])).toEqual([back, '#ff0000']);
  expect([stage.input.find(10, 50), stage.input.find(50, 50)]).toEqual([page, drawing]);
  // Clearing takes the hole away with the shapes, or 10, 50 would still show the ground.
  drawing.clear().rect(0, 0, 100, 100, '#00ff00');
  expect(colorsAt(stage, [10, 50], [150, 50])).toEqual(['#00ff00', back]);
});

test('a drawing masks another node, also while it changes', () => {
  const { box, picture } = redBox();
  const sector = new Drawing();
  box.addChild(sector);
  picture.mask = sector;
  // The first sector is the upper right quarter, the second the whole right half. The point 60, 60
  // shows whether the mask follows its new shape, with a cached drawing as well as without.
  for (const drawCache of [false, true]) {
    sector.drawCache = drawCache;
    sector.clear().pie(50, 50, 40, -90, 0, '#ffffff');
    expect(colorsAt(stage, [60, 40], [40, 40], [60, 60])).toEqual(['#ff0000', back, back]);
    sector.clear().pie(50, 50, 40, -90, 90, '#ffffff');
    expect(colorsAt(stage, [60, 40], [40, 40], [60, 60])).toEqual(['#ff0000', back, '#ff0000']);
  }
});

test('a drawing that changes all the time is drawn apart, but never a mask: it would cut holes into what lies over it', () => {
  const { box, picture } = redBox();
  const [mask, other] = [box.addChild(new Drawing()), box.addChild(new Drawing())];
  // The test never writes drawCache. The two drawings are redrawn alike, so their difference comes
  // from this line alone.
  picture.mask = mask;
  for (let time = 0; time < 5; time++) for (const drawing of [mask, other]) drawing.clear().circle(50, 50, 40, '#ffffff');
  expect([mask.drawCache, other.drawCache]).toEqual([false, true]);
});

/** Cells that have been made since a test began, and records that they were handed. */
let made = 0;
let handed: unknown[] = [];
beforeEach(() => {
  made = 0;
  handed = [];
});

class Row extends Node {
  record: unknown = null;

  constructor() {
    super();
    made++;
    this.setSize(200, 40);
    this.addChild(new Picture('red' as never));
  }

  /**
   * The list hands a record over by writing this property, so the log counts every handing, also
   * of a record that the cell had already.
   */
  set dataSource(record: unknown) {
    this.record = record;
    handed.push(record);
  }
}

/**
 * Each record equals its index, so a cell's record tells which row it shows.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const recordsOf = (list: List) => list.cells.map((cell) => (cell as Row).record);

/** A list of 400 pixels, with ten rows in sight. */
function rowList(count: number): List {
  const list = Object.assign(new List(), { width: 200, height: 400, columns: 1, cellClass: Row });
  stage.addChild(list);
  list.array = numbers(count);
  return list;
}

/** Moves a finger in steps, a frame each. */
function drag(from: [x: number, y: number], to: [x: number, y: number], steps = 10): void {
  stage.input.press(1, ...from);
  for (let step = 1; step <= steps; step++) {
    stage.clock.advance(16);
    stage.input.move(1, from[0] + ((to[0] - from[0]) * step) / steps, from[1] + ((to[1] - from[1]) * step) / steps);
  }
}
const letGo = (x: number, y: number) => stage.input.release(1, x, y);
/**
 * No time passes between press and release.
 */
const tap = (x: number, y: number) => (stage.input.press(1, x, y), letGo(x, y));

test('a list of a thousand rows has only the cells in sight, and scrolling makes none', () => {
  const list = rowList(1000);
  // Ten rows of 40 fill the 400 pixels, and the eleventh is needed when the first is partly
  // scrolled out.
  expect(made).toBe(11);
  expect(recordsOf(list)).toEqual(numbers(11));
  // 130 is no multiple of 40, so the rows come to lie at different offsets: at 130 the first in
  // sight is row 3, cut by 10 pixels. The far end is 1000 × 40 - 400 = 39600.
  for (let value = 0; value <= 39600; value += 130) {
    list.scrollBar.value = value;
    const first = Math.floor(value / 40);
    expect([list.startIndex, (list.cell(first) as Row).record]).toEqual([first, first]);
    expect(list.cell(Math.min(first + 9, 999))).not.toBeNull();
  }
  list.scrollBar.value = 1e6;
  expect([list.scrollBar.value, recordsOf(list).at(-1), made]).toEqual([39600, 999, 11]);
});

test('writing the records hands them to every cell again, and keeps the place', () => {
  const list = rowList(100);
  list.scrollBar.value = 400;
  // Forgets what was handed while scrolling, so that the 11 below come from the new array alone.
  handed = [];
  const cell = list.cell(12);
  list.array = numbers(50);
  expect([handed.length, list.scrollBar.value, list.cell(12)]).toEqual([11, 400, cell]);
  // Twelve rows are 480 pixels, which leaves 80 to scroll, so 400 is drawn back to 80. Row 2 is
  // then the first in sight, but the eleven cells hold rows 1 to 11, since there is none after the
  // last.
  list.array = numbers(12);
  expect([list.scrollBar.value, recordsOf(list)]).toEqual([80, numbers(12).slice(1)]);
  list.array = [];
  expect([list.cells, list.scrollBar.max]).toEqual([[], 0]);
});

test('cells lie in columns or in rows', () => {
  const list = Object.assign(new List(), { width: 420, height: 400, spaceX: 10, spaceY: 5, cellClass: Row });
  list.array = numbers(5);
  // Two cells of 200 and a gap of 10 fit into 420, a third doesn't. The steps are 210 across and
  // 45 down.
  expect(list.cells.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [210, 0],
    [0, 45],
    [210, 45],
    [0, 90],
  ]);
  const strip = Object.assign(new List(), { width: 420, height: 40, rows: 1, spaceX: 10, cellClass: Row });
  strip.array = numbers(10);
  // Ten cells and nine gaps make 10 × 200 + 9 × 10 = 2090 pixels, less the 420 in sight.
  expect([strip.cell(2)!.x, strip.cell(2)!.y, strip.scrollBar.vertical, strip.scrollBar.max]).toEqual([420, 0, false, 2090 - 420]);
});

test('a finger pulls a list, which glides on; a tap stops it, and another selects a cell', () => {
  const list = rowList(100);
  const clicked: number[] = [];
  list.on('cellClick', (index) => clicked.push(index));
  drag([50, 300], [50, 200]);
  // Of the finger's 100 pixels 20 are not passed on to the list.
  expect(list.scrollBar.value).toBe(80);
  letGo(50, 200);
  expect(clicked).toEqual([]);
  stage.clock.advance(100);
  const gliding = list.scrollBar.value;
  expect(gliding).toBeGreaterThan(130);
  // This tap lands on a gliding list: it stops the glide and must not count as a click on the cell
  // below.
  tap(50, 100);
  stage.clock.advance(1000);
  expect([Math.abs(list.scrollBar.value - gliding) < 1, clicked]).toEqual([true, []]);
  list.scrollBar.value = 400;
  // 400 scrolled and 100 down the list is 500, which lies in row 12 (480 to 520).
  tap(50, 100);
  expect([clicked, list.selectedIndex]).toEqual([[12], 12]);
  drag([50, 300], [50, 200]);
  // The list goes while the finger still holds it. The move and release that follow must find
  // nothing to pull, and nothing may stay on the clock.
  list.destroy();
  stage.input.move(1, 50, 100);
  letGo(50, 100);
  expect(stage.clock.waiting()).toBe(0);
});

test('a flick between two frames makes a list glide as far as a slow one does not', () => {
  const glides = [80, 800].map((duration) => {
    const list = rowList(100);
    // The last argument is the time of the touch. No frame passes in between, so the speed has to
    // come from these times: 100 pixels in 80 ms against 800.
    stage.input.press(1, 50, 300, 1000);
    stage.input.move(1, 50, 200, 1000 + duration);
    stage.input.release(1, 50, 200, 1000 + duration);
    // Read after the release, so that the difference is the glide alone, without the pull.
    const from = list.scrollBar.value;
    stage.clock.advance(2000);
    return list.scrollBar.value - from;
  });
  expect(glides[0]).toBeGreaterThan(300);
  expect(glides[1]).toBeLessThan(50);
});

test('elastic ends give way to a finger, and spring back', () => {
  const list = rowList(100);
  drag([50, 100], [50, 390], 20);
  // The finger goes 290 pixels past the end, and the list follows less than 100 of them.
  expect(list.scrollBar.value).toBeLessThan(-60);
  expect(list.scrollBar.value).toBeGreaterThan(-100);
  letGo(50, 390);
  stage.clock.advance(1000);
  expect(list.scrollBar.value).toBe(0);
  list.elastic = 0;
  drag([50, 100], [50, 390], 20);
  expect(list.scrollBar.value).toBe(0);
  letGo(50, 390);
});

test.each([0, 150, 280])('a list that gets fewer records while it springs back shows them (%i ms)', (wait) => {
  const list = rowList(100);
  // Fifteen rows are 600 pixels and leave 200 to scroll; five are 200 pixels, fit into the list
  // and leave 0.
  for (const [count, end] of [
    [15, 200],
    [5, 0],
  ]) {
    list.array = numbers(100);
    // Far too much on purpose: it ends at the last row, from where the drag pulls the list beyond
    // its end.
    list.scrollBar.value = 1e6;
    drag([50, 390], [50, 100], 20);
    letGo(50, 100);
    // With 0 the records change before the clock has moved at all since the finger left.
    if (wait) stage.clock.advance(wait);
    list.array = numbers(count);
    tap(50, 100);
    stage.clock.advance(1000);
    expect(list.scrollBar.value).toBe(end);
  }
});

test('a list scrolls to a row in some time, as far as it goes', () => {
  const list = rowList(100);
  let ended = 0;
  list.scrollToIndex(20, 500, () => ended++);
  stage.clock.advance(250);
  // After half the time it is already more than halfway to 20 × 40 = 800.
  expect([list.scrollBar.value > 400, list.scrollBar.value < 800, ended]).toEqual([true, true, 0]);
  stage.clock.advance(300);
  expect([list.scrollBar.value, ended]).toEqual([800, 1]);
  list.scrollToIndex(-1);
  expect(list.scrollBar.value).toBe(0);
  // Row 99 begins at 3960, but the list ends at 4000 - 400 = 3600.
  list.scrollToIndex(99);
  expect(list.scrollBar.value).toBe(3600);
});

test('of nested panels the one scrolls whose way the finger goes', () => {
  const panel = Object.assign(new ScrollPanel(), { width: 400, height: 400 });
  const strip = Object.assign(new List(), { width: 400, height: 40, y: 100, rows: 1, cellClass: Row });
  strip.array = numbers(10);
  // The small node reaches down to 1000 and so gives the panel 600 to scroll.
  panel.addChild(strip, Object.assign(new Node(), { width: 10, height: 10, y: 990 }));
  stage.addChild(panel);
  expect([panel.scrollBar.max, strip.scrollBar.max]).toEqual([600, 1600]);
  // Both drags begin on the strip. This one goes 200 across and 10 down, so the strip takes it;
  // the next goes 100 up and 10 across, and the panel does.
  drag([300, 120], [100, 130]);
  expect([panel.scrollBar.value, strip.scrollBar.value]).toEqual([0, 180]);
  letGo(100, 130);
  // Lets the glide run out before its place is noted, or the strip would still move during the
  // next drag.
  stage.clock.advance(2000);
  const strips = strip.scrollBar.value;
  drag([300, 120], [310, 20]);
  expect([panel.scrollBar.value, strip.scrollBar.value]).toEqual([80, strips]);
  letGo(310, 20);
  stage.clock.advance(2000);
  panel.scrollBar.value = 0;
  // The pointer is over the strip, but the wheel turns downwards, so the panel scrolls.
  stage.input.wheel(50, 120, 0, 60);
  expect([panel.scrollBar.value, strip.scrollBar.value]).toEqual([60, strips]);
});

test('a panel that lost its content shows what is left, and its bar hides', () => {
  const panel = Object.assign(new ScrollPanel(), { width: 100, height: 100, bar: 'auto', barSkin: 'blue' });
  const [short, long] = [Object.assign(new Node(), { height: 50 }), Object.assign(new Node(), { height: 300 })];
  panel.addChild(short, long);
  stage.addChild(panel);
  // Gives the panel a frame to take in its new content before it is scrolled.
  stage.clock.advance(16);
  panel.scrollBar.value = 200;
  expect(colorsAt(stage, [90, 90])).toEqual(['#0000ff']);
  stage.clock.advance(1000);
  expect(colorsAt(stage, [90, 90])).toEqual([back]);
  // The 50 pixels left fit into the panel, so the 200 scrolled have to go back to 0.
  long.removeSelf();
  stage.clock.advance(16);
  expect(panel.shownArea.y).toBe(0);
});

test('a carousel turns by one with a swipe or a tap', () => {
  const active: unknown[] = [];
  class Card extends Row {
    isActive(flag: boolean): void {
      if (flag) active.push(this.record);
    }
    onClick(): void {
      active.push('tapped');
    }
  }
  const carousel = new Carousel({ makeCell: () => new Card(), activeScale: 1, otherScale: 0.8, space: 10 });
  let changes = 0;
  carousel.on('change', () => changes++);
  stage.addChild(carousel);
  carousel.array = numbers(4);
  // x is the middle of a cell. Four cells are made, but those out of sight aren't children.
  // Sorting by record makes the order of the children irrelevant.
  const cells = () => carousel.children.map((cell) => [(cell as Row).record, Math.round(cell.x), cell.scale.x]).sort();
  // Three cells of 200 and two gaps of 10 are 620 wide. The middle is at 310, a neighbour 210
  // further.
  expect([carousel.width, carousel.height, made]).toEqual([620, 100, 4]);
  expect(cells()).toEqual([
    [0, 310, 1],
    [1, 520, 0.8],
  ]);
  const swipe = (to: number) => (stage.input.press(1, 300, 50), stage.input.move(1, to, 50), stage.input.release(1, to, 50));
  // Six pixels are too few to turn it.
  swipe(306);
  expect(carousel.selectIndex).toBe(0);
  swipe(290);
  // The second swipe comes before the first turn has had any time, and the carousel still moves by
  // one cell, with one change.
  swipe(290);
  stage.clock.advance(300);
  expect([carousel.selectIndex, changes, active]).toEqual([1, 1, [0, 1]]);
  expect(cells()).toEqual([
    [0, 100, 0.8],
    [1, 310, 1],
    [2, 520, 0.8],
  ]);
  tap(520, 50);
  stage.clock.advance(300);
  // The first tap hit a neighbour and turned to it. This one hits the active cell and reaches its
  // onClick.
  tap(310, 50);
  expect([carousel.selectIndex, changes, active]).toEqual([2, 2, [0, 1, 2, 'tapped']]);
  // Written by code, the index takes effect at once, without the clock, and no change is told: the
  // count stays 2.
  carousel.selectIndex = 0;
  expect([changes, cells()]).toEqual([
    2,
    [
      [0, 310, 1],
      [1, 520, 0.8],
    ],
  ]);
});
