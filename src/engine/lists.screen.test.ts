import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Drawing } from './Drawing';
import { fadeEdges } from './fadeEdges';
import { Node } from './Node';
import { Picture } from './Picture';
import type { Stage } from './Stage';
import { addPicture, colorsAt, openStage } from './testScreen';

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
  const box = Object.assign(new Node(), { x, y, width: 50, height: 50 });
  const picture = Object.assign(new Picture('red'), { width: 100, height: 100 });
  box.addChild(picture);
  stage.addChild(box);
  return { box, picture };
}

test('a clipped node is cut off at its edges, also inside filters, caches and other clips', () => {
  const { box, picture } = redBox(20, 20);
  const inside: [number, number][] = [[21, 21], [69, 69]];
  const outside: [number, number][] = [[71, 40], [40, 71], [19, 19]];
  const check = () => expect(colorsAt(stage, ...inside, ...outside)).toEqual(['#ff0000', '#ff0000', back, back, back]);
  box.clipped = true;
  check();
  picture.colorMatrix = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
  check();
  picture.colorMatrix = null;
  box.drawCache = true;
  check();
  box.drawCache = false;
  box.bitmapCache = true;
  check();
  box.bitmapCache = false;
  const outer = Object.assign(new Node(), { x: 10, width: 40, height: 300, clipped: true });
  stage.addChild(outer);
  outer.addChild(box);
  box.x = 10;
  expect(colorsAt(stage, [21, 21], [49, 69], [51, 40], [40, 71])).toEqual(['#ff0000', '#ff0000', back, back]);
  box.clipped = false;
  expect(colorsAt(stage, [49, 100], [51, 40])).toEqual(['#ff0000', back]);
});

test('edges fade out softly, and nothing shows beyond them', () => {
  const { box } = redBox(100, 100);
  box.setScale(2);
  fadeEdges(box, { area: { x: 0, y: 10, width: 50, height: 60 }, top: 30 });
  const column = colorsAt(stage, [150, 118], [150, 122], [150, 150], [150, 178], [150, 182], [150, 238], [150, 242], [201, 200]).map((color) => parseInt(color.slice(1, 3), 16));
  expect(column[0]).toBe(0x1e);
  expect(column[1]).toBeLessThan(50);
  expect(column[2]).toBeGreaterThan(130);
  expect(column[2]).toBeLessThan(155);
  expect(column[3]).toBeGreaterThan(240);
  expect(column.slice(4)).toEqual([255, 255, 0x1e, 0x1e]);
  fadeEdges(box, { area: { x: 0, y: 10, width: 50, height: 60 } });
  expect(colorsAt(stage, [150, 118], [150, 122], [150, 238], [150, 242])).toEqual([back, '#ff0000', '#ff0000', back]);
  fadeEdges(box, null);
  expect(colorsAt(stage, [150, 118], [201, 200])).toEqual(['#ff0000', '#ff0000']);
});

test('a bitmap is drawn anew when something in it changed', () => {
  const { box, picture } = redBox();
  box.bitmapCache = true;
  expect(colorsAt(stage, [5, 5])).toEqual(['#ff0000']);
  picture.skin = 'blue';
  expect(colorsAt(stage, [5, 5])).toEqual(['#0000ff']);
  picture.x = 10;
  expect(colorsAt(stage, [5, 5])).toEqual([back]);
  const inner = Object.assign(new Picture('red'), { drawCache: true });
  box.addChild(inner);
  expect(colorsAt(stage, [5, 5])).toEqual(['#ff0000']);
  inner.skin = 'blue';
  expect(colorsAt(stage, [5, 5])).toEqual(['#0000ff']);
});

test('a colour matrix mixes colours anew', () => {
  const { picture } = redBox();
  picture.colorMatrix = [0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 1, 0];
  expect(colorsAt(stage, [5, 5])).toEqual(['#00ff80']);
});

test('shapes and pictures are drawn; a hole cuts through them and lets touches fall through', () => {
  const page = Object.assign(new Node(), { width: 300, height: 300 });
  const drawing = Object.assign(new Drawing(), { width: 300, height: 300, solid: true });
  stage.addChild(page, drawing);
  page.on('click', () => {});
  drawing.rect(0, 0, 100, 100, '#ff0000').circle(150, 50, 20, '#00ff00').pie(250, 50, 40, -90, 90, '#0000ff').line(0, 150, 100, 150, 6, '#ffff00');
  drawing.picture('blue', 100, 100, 60, 60);
  expect(colorsAt(stage, [50, 50], [150, 50], [260, 40], [240, 40], [50, 151], [159, 159])).toEqual(['#ff0000', '#00ff00', '#0000ff', back, '#ffff00', '#0000ff']);
  // It reaches over the edge of what it cuts.
  drawing.hole(0, 50, 30);
  expect(colorsAt(stage, [10, 50], [50, 50])).toEqual([back, '#ff0000']);
  expect([stage.input.find(10, 50), stage.input.find(50, 50)]).toEqual([page, drawing]);
  drawing.clear().rect(0, 0, 100, 100, '#00ff00');
  expect(colorsAt(stage, [10, 50], [150, 50])).toEqual(['#00ff00', back]);
});

test('a drawing masks another node, also while it changes', () => {
  const { box, picture } = redBox();
  const sector = new Drawing();
  box.addChild(sector);
  picture.mask = sector;
  for (const drawCache of [false, true]) {
    sector.drawCache = drawCache;
    sector.clear().pie(50, 50, 40, -90, 0, '#ffffff');
    expect(colorsAt(stage, [60, 40], [40, 40], [60, 60])).toEqual(['#ff0000', back, back]);
    sector.clear().pie(50, 50, 40, -90, 90, '#ffffff');
    expect(colorsAt(stage, [60, 40], [40, 40], [60, 60])).toEqual(['#ff0000', back, '#ff0000']);
  }
});
