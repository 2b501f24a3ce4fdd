/*
 * Checks the text helpers, the soft edges of lists, the loading of texts and tables, the retry
 * message and the fitting of names with real engine controls. One stage serves all the tests: it
 * opens once, is emptied before each and is destroyed at the end. Where pixels count, a test adds
 * its controls to that stage and reads colours back; the others only measure controls that need no
 * stage.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Loader } from '../../../engine/assets/Loader';
import { Label } from '../../../engine/Label';
import { Node } from '../../../engine/Node';
import { Picture } from '../../../engine/Picture';
import { ScrollPanel } from '../../../engine/ScrollPanel';
import type { Stage } from '../../../engine/Stage';
import { addPicture, colorsAt, openStage } from '../../../../test/support/screen';
import { L } from '../../../utils/L';
import { Vesion } from '../../../utils/Vesion';
import { Template } from '../../data/Template';
import { DisplayU } from './DisplayU';
import { fitName } from './fitName';
import { RetryMessage } from './RetryMessage';
import { TextFieldU } from './TextFieldU';

let stage: Stage;
const red = "<span style='color:#ff0000'>红</span>";

// The picture under the name red must be there before the scrolling test, which tells full from
// faded by its pure colour.
beforeAll(async () => {
  stage = await openStage();
  addPicture('red', '#ff0000');
});
beforeEach(() => stage.removeChildren());
afterAll(() => stage.destroy());

test('a text with markup lies over its label and gives way to a plain one', () => {
  const label = Object.assign(new Label('x'), { width: 200, height: 60, valign: 'middle', align: 'center', fontSize: 20, color: '#00ff00' });
  const [, height] = TextFieldU.setHtmlText(label, `1 < 2 ${red}`)!;
  const block = TextFieldU.findHtmlDiv(label)!;
  // The label gives up its own text to the block, which takes over its width, alignment and
  // colour. In a label 60 high that is set to the middle, a block 20 high would lie at y 20.
  expect([label.text, block.width, block.align, block.color, block.y]).toEqual(['', 200, 'center', '#00ff00', (60 - height) / 2]);
  // A second text with markup must use the block that is there, not lay another over it.
  TextFieldU.setHtmlText(label, red);
  expect(label.children).toHaveLength(1);
  // A lone < makes no markup, so the label writes this itself. The size returned for plain text is
  // that of the letters plus 8 and 5, which leaves exactly 8 and 5 for an empty text.
  expect(TextFieldU.setHtmlText(label, '1 < 2')).toEqual([label.textWidth + 8, label.textHeight + 5]);
  expect([label.text, block.text]).toEqual(['1 < 2', '']);
  expect([TextFieldU.setHtmlText(label, ''), TextFieldU.findHtmlDiv(label)]).toEqual([[8, 5], undefined]);
  expect(TextFieldU.setHtmlText(null, 'x')).toBeUndefined();
  const sentence = '1 < 2 and 3 > 2';
  // With both < and > in it the sentence must still be measured whole; here the width comes
  // without the extra 8.
  expect(TextFieldU.setHtmlText(label, sentence)![0]).toBe(Object.assign(new Label(sentence), { fontSize: 20 }).textWidth);
});

test('a label that follows its text stays in the middle with markup too', () => {
  const box = Object.assign(new Node(), { width: 300, height: 100 });
  const label = Object.assign(new Label('红'), { centerX: 0 });
  box.addChild(label);
  const { x, width } = label;
  TextFieldU.setHtmlText(label, red);
  // The same character with markup must leave the centred label as wide as before, or it would
  // move off the middle of its box.
  expect([label.x, label.width]).toEqual([x, width]);
  TextFieldU.setHtmlText(label, '红红');
  // Twice the characters must widen the label again, which shows that the markup did not fix its
  // width.
  expect(label.width).toBeGreaterThan(1.5 * width);
});

test('a shadow follows its label', () => {
  const label = Object.assign(new Label(), { fontSize: 30 });
  TextFieldU.setTextShadow(label, '12', '#0000ff');
  // No colour is given this time, so the shadow has to keep the blue of the first call.
  TextFieldU.setTextShadow(label, '123');
  const shadow = TextFieldU.findText(label)!;
  expect([label.text, shadow.text, shadow.color, shadow.fontSize, shadow.width]).toEqual(['123', '123', '#0000ff', 30, label.width]);
  TextFieldU.setTextShadow(label, '');
  expect(label.children).toHaveLength(0);
});

test('what scrolls fades where there is more', () => {
  const box = Object.assign(new Node(), { x: 10, width: 500, height: 500 });
  const panel = Object.assign(new ScrollPanel(), { y: 20, width: 100, height: 200 });
  const content = Object.assign(new Picture('red' as never), { width: 100, height: 150 });
  panel.addChild(content);
  box.addChild(panel);
  stage.addChild(box);
  // The panel covers x 10 to 110 and y 20 to 220 of the stage, so the points lie just inside its
  // upper edge, near its middle and just inside its lower edge. Whatever is not pure red counts as
  // faded, the bare background too.
  const edges = () => colorsAt(stage, [50, 22], [50, 120], [50, 217]).map((color) => (color === '#ff0000' ? 'full' : 'faded'));

  DisplayU.onScrollChange(panel, DisplayU.MASK_TYPE_RESET);
  // The content ends at y 170, above the third point, so only the first two tell something.
  expect(edges().slice(0, 2)).toEqual(['full', 'full']);
  content.height = 1000;
  // Content of 1000 in a panel of 200 scrolls from 0 to 800: these are the start, the middle and
  // the end.
  const states = [0, 400, 800].map((value) => {
    panel.scrollTo(value);
    DisplayU.onScrollChange(panel);
    return edges();
  });
  expect(states).toEqual([
    ['full', 'full', 'faded'],
    ['faded', 'full', 'faded'],
    ['faded', 'full', 'full'],
  ]);
  DisplayU.onScrollChange(panel, DisplayU.MASK_TYPE_NULL);
  expect(edges()).toEqual(['full', 'full', 'full']);
});

test('points of a control are told in the coordinates of its page', () => {
  const page = Object.assign(new Node(), { isOpened: true, x: 500 });
  const view = Object.assign(new Node(), { x: 100 });
  const control = Object.assign(new Node(), { x: 10, scaleX: 2 });
  page.addChild(view);
  view.addChild(control);
  // The point of the control becomes 10 + 2 * 3 = 16. Neither the 100 of the view nor the 500 of
  // the page is added, and a point of the view itself stays as it is.
  expect([DisplayU.targetToPageView(control, { x: 3, y: 4 }), DisplayU.targetToPageView(view, { x: 3, y: 4 })]).toMatchObject([
    { x: 16, y: 4 },
    { x: 3, y: 4 },
  ]);
});

test('texts and tables come through the loader of the engine', async () => {
  const loader = new Loader();
  loader.formatURL = (address) => `/${address}`;
  Vesion.loader = loader;
  Vesion.defaultPath = 'common/';
  Vesion.addSearchPath('tw/', 'langpack_1000.bin');
  // The listener must be on before loading starts, or the event could pass unheard.
  const complete = new Promise((resolve) => Vesion.once(Vesion.LOAD_VESION_COMPLETE, () => resolve(true)));
  await Vesion.loadVesionFile();
  expect(await complete).toBe(true);
  Template.load((await loader.load('data/template.bin')) as Uint8Array);
  expect([L.GetLang(556, 8, 30), Template.getItemTempById(1)?.name]).toEqual(['8月30日', '钻石']);
});

test('a game without texts says so and tries again', () => {
  let tries = 0;
  const message = new RetryMessage(() => tries++);
  stage.addChild(message);
  const button = message.children[1] as Node;
  expect(colorsAt(stage, [360, 699], [360, 400])).toEqual(['#ffc23d', '#1e1e1e']);
  button.emit('click' as never);
  expect([tries, message.destroyed]).toEqual([1, true]);
});

test('a name stands whole in smaller letters, and is cut where even the smallest are too wide', () => {
  const label = Object.assign(new Label('MMMM'), { fontSize: 24 });
  label.width = 0.9 * label.textWidth;
  // The same label is used three times, so each name must start again from size 24. At nine tenths
  // of the width of four letters, four need 0.9 * 24 = 21.6 and get 21, three fit at 24, and eight
  // are cut at 20.
  const written = ['MMMMMMMM', 'MMMM', 'MMM'].map((name) => (fitName(label, name), [label.text, label.fontSize, label.textWidth <= label.width]));
  expect(written).toEqual([
    [expect.stringMatching(/^M+\.\.\.$/), 20, true],
    ['MMMM', 21, true],
    ['MMM', 24, true],
  ]);
});
