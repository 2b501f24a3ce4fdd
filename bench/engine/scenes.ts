// Runs in the browser: the same moving scene twice, once in our nodes and once in the library under them.
import { CanvasSource, Container, NineSliceSprite, Sprite, Text, TextStyle, WebGLRenderer, type Renderer, type Texture } from 'pixi.js';
import { Clock } from '../../src/base/Clock';
import { PICTURE_DENSITY, type AtlasFile } from '../../src/engine/assets/atlasFormat';
import { Button } from '../../src/engine/Button';
import { Label } from '../../src/engine/Label';
import { List } from '../../src/engine/List';
import { Node } from '../../src/engine/Node';
import { Picture } from '../../src/engine/Picture';
import { runtime } from '../../src/engine/runtime';
import { Stage } from '../../src/engine/Stage';

/**
 * Both scenes add pictures first, then labels, then buttons, so indexes 0 to 599 are pictures, 600
 * to 659 labels and 660 to 679 buttons. The movement relies on this order.
 */
const PICTURES = 600;
const LABELS = 60;
const BUTTONS = 20;
const ROUNDS = 40;
/** Frames in a round. */
const FRAMES = 12;

/** One of the two scenes. */
interface Side {
  renderer: Renderer;
  /** Makes the scene anew and draws it once. */
  build(round: number): void;
  /** Moves everything and draws it. */
  frame(time: number): void;
}

/** What both scenes move. */
interface Moving {
  x: number;
  y: number;
  rotation: number;
}

const skins = Array.from({ length: 16 }, (_, index) => `skin${index}` as never);
/**
 * Looks the skin up at each call, so the atlas must be registered before a scene is built. Index
 * 17 gives skin1 again.
 */
const textureOf = (index: number): Texture => runtime.pictures.find(skins[index % 16])!.texture;

/** One atlas for both. */
function drawSheet(): void {
  const canvas = new OffscreenCanvas(512, 512);
  const pen = canvas.getContext('2d')!;
  const pictures: AtlasFile['pictures'] = {};
  for (const [index, skin] of skins.entries()) {
    // Four cells of 128 pixels in a row: index 6 lands at x 256, y 128. The frame takes 120 of
    // them, which leaves a gap of 8 to the next cell.
    const [x, y] = [(index % 4) * 128, Math.floor(index / 4) * 128];
    pen.fillStyle = `hsl(${index * 22} 80% 60%)`;
    pen.beginPath();
    pen.roundRect(x + 4, y + 4, 112, 112, 30);
    pen.fill();
    pictures[skin] = { sheet: 0, frame: [x, y, 120, 120], size: [80, 80], at: [0, 0] };
  }
  runtime.pictures.addAtlas('bench', { sheets: [], pictures }, [new CanvasSource({ resource: canvas as never, resolution: PICTURE_DENSITY })]);
}

/**
 * Spreads the nodes without chance, so both scenes get the same layout in every run: index 10
 * gives 730 % 700 = 30 and 1310 % 1240 = 70.
 */
const place = (index: number) => [(index * 73) % 700, (index * 131) % 1240];
/**
 * The round is part of the text, so each build has to lay out words that the build before did not
 * have.
 */
const words = (round: number, index: number) => `Film ${round}-${index}`;

function move(nodes: Moving[], time: number): void {
  for (let index = 0; index < nodes.length; index++) {
    const [x, y] = place(index);
    nodes[index].x = x + Math.sin(time / 300 + index) * 20;
    nodes[index].y = y + Math.cos(time / 300 + index) * 20;
    // Only pictures turn; labels and buttons just circle within 20 units of their place.
    if (index < PICTURES) nodes[index].rotation = time / 1000 + index;
  }
}

async function bare(host: HTMLElement): Promise<Side> {
  const renderer = new WebGLRenderer();
  // A resolution of 0.1 turns 720 by 1280 into 72 by 128 real pixels, the size of the host
  // element.
  await renderer.init({ width: 720, height: 1280, resolution: 0.1, backgroundColor: '#1e1e1e', antialias: true, skipExtensionImports: true });
  renderer.canvas.style.cssText = 'display:block;width:100%;height:100%';
  host.append(renderer.canvas);
  const root = new Container();
  let nodes: Moving[] = [];
  return {
    renderer: renderer as Renderer,
    build(round) {
      // Destroys the parts inside the buttons too, but not the textures, which belong to the
      // shared atlas and are needed by the next build.
      for (const child of root.removeChildren()) child.destroy({ children: true });
      nodes = [];
      for (let index = 0; index < PICTURES; index++) {
        const sprite = new Sprite(textureOf(index));
        sprite.setSize(40, 40);
        nodes.push(root.addChild(sprite));
      }
      const style = new TextStyle({ fontSize: 24, fill: '#ffffff', fontFamily: 'sans-serif' });
      for (let index = 0; index < LABELS; index++) nodes.push(root.addChild(new Text({ text: words(round, index), style })));
      for (let index = 0; index < BUTTONS; index++) {
        const button = new Container();
        const face = new NineSliceSprite({ texture: textureOf(index), leftWidth: 30, topHeight: 30, rightWidth: 30, bottomHeight: 30, width: 200, height: 90 });
        const text = new Text({ text: words(round, LABELS + index), style });
        // Reading the width measures the text, so that cost is part of the build. A text 101 wide
        // starts at 49.5, rounded to 50.
        text.position.set(Math.round((200 - text.width) / 2), Math.round((90 - text.height) / 2));
        button.addChild(face, text);
        nodes.push(root.addChild(button));
      }
      move(nodes, 0);
      renderer.render(root);
    },
    frame(time) {
      move(nodes, time);
      renderer.render(root);
    },
  };
}

async function ours(host: HTMLElement): Promise<Side> {
  // Nothing here advances the clock; the bench moves the nodes and calls draw itself, as it does
  // for the bare scene.
  const stage = await Stage.create({ host, clock: new Clock(0), driven: false });
  const root = new Node();
  stage.addChild(root);
  let nodes: Moving[] = [];
  return {
    renderer: stage.renderer,
    build(round) {
      for (const child of root.removeChildren()) child.destroy();
      nodes = [];
      for (let index = 0; index < PICTURES; index++) {
        const picture = new Picture(skins[index % 16]);
        picture.setSize(40, 40);
        nodes.push(root.addChild(picture));
      }
      for (let index = 0; index < LABELS; index++) nodes.push(root.addChild(Object.assign(new Label(words(round, index)), { fontSize: 24, color: '#ffffff' })));
      for (let index = 0; index < BUTTONS; index++) {
        // Sizes, borders, font size and words must match the bare button, or the ratio would
        // compare two different scenes. Numbering from LABELS on keeps button texts apart from
        // label texts.
        const button = Object.assign(new Button(), { skin: skins[index % 16], sizeGrid: [30, 30, 30, 30], width: 200, height: 90, labelSize: 24, labelColors: '#ffffff', label: words(round, LABELS + index) });
        nodes.push(root.addChild(button));
      }
      move(nodes, 0);
      stage.draw();
    },
    frame(time) {
      move(nodes, time);
      stage.draw();
    },
  };
}

/** Milliseconds until the program is done, and until the picture is drawn. */
function time(side: Side, run: () => void): [program: number, drawn: number] {
  const start = performance.now();
  run();
  const done = performance.now();
  const { gl } = side.renderer as unknown as WebGLRenderer;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  return [done - start, performance.now() - start];
}

/**
 * Sorts a copy, because the comparison still has to pair both lists by round afterwards. Of 40
 * values it takes index 20.
 */
const middle = (list: number[]) => [...list].sort((a, b) => a - b)[Math.floor(list.length / 2)];

/** Times of both scenes, and how they compare within the same round. */
function compare([bare, ours]: number[][]): { bare: number; ours: number; ratio: number } {
  // The ratio is the middle of the ratios per round, not the ratio of the middles, so a slow round
  // weighs on both sides alike. Bare 10, 20, 40 and ours 11, 30, 44 give 1.1, 1.5 and 1.1, so 1.1,
  // where the middles alone would give 1.5.
  return { bare: middle(bare), ours: middle(ours), ratio: middle(ours.map((time, round) => time / bare[round])) };
}

/** Cells that a long list makes when it is filled, and when it is scrolled from end to end. */
function countCells(): { filled: number; scrolled: number; visible: number } {
  let made = 0;
  // Each construction counts as a cell made, so a row that is reused for another index adds
  // nothing.
  class Row extends Node {
    constructor() {
      super();
      made++;
      this.setSize(700, 100);
    }
  }
  const list = Object.assign(new List(), { width: 700, height: 1000, columns: 1, cellClass: Row });
  list.array = Array.from({ length: 1000 }, (_, index) => index);
  // Taken before the first scroll step, so that whatever is made later counts as scrolling.
  const filled = made;
  // Steps of 37 do not divide the row height of 100, so the list also stops with rows partly in
  // sight: 37, 74, 111. Ten rows of 100 fill the height of 1000.
  for (let value = 0; value <= list.scrollBar.max; value += 37) list.scrollBar.value = value;
  return { filled, scrolled: made - filled, visible: 10 };
}

async function measure(): Promise<unknown> {
  // Comes first, since both scenes take their skins from this atlas.
  drawSheet();
  const hosts = [0, 1].map(() => document.body.appendChild(document.createElement('div')));
  // Tiny, because a machine without a graphics card takes its time for pixels, and they are the same in both.
  for (const host of hosts) host.style.cssText = 'width:72px;height:128px';
  // The order is fixed: index 0 is bare and 1 is ours in the sums, the times and the comparison.
  const sides = [await bare(hosts[0]), await ours(hosts[1])];
  const times = { build: [[], []], frame: [[], []], drawn: [[], []] } as Record<'build' | 'frame' | 'drawn', number[][]>;
  // The first rounds warm up.
  for (let round = -8; round < ROUNDS; round++) {
    const sums = { build: [0, 0], frame: [0, 0], drawn: [0, 0] };
    // Taking turns, so that a busy moment of the machine hits both.
    const turn = round % 2 ? [0, 1] : [1, 0];
    for (const index of turn) sums.build[index] = time(sides[index], () => sides[index].build(round))[0];
    for (let frame = 0; frame < FRAMES; frame++) {
      for (const index of turn) {
        // Both sides get the same moment, so they make the same moves: round 2, frame 3 is 2048.
        // Within a round the frames are 16 milliseconds apart.
        const [program, drawn] = time(sides[index], () => sides[index].frame(round * 1000 + frame * 16));
        sums.frame[index] += program / FRAMES;
        sums.drawn[index] += drawn / FRAMES;
      }
    }
    // Stores one average per round for each side, and both at the same position, which the ratios
    // depend on.
    if (round >= 0) for (const what of ['build', 'frame', 'drawn'] as const) for (const index of turn) times[what][index].push(sums[what][index]);
    // Gives the browser a turn between rounds, outside of everything that is timed.
    await new Promise(requestAnimationFrame);
  }
  return { build: compare(times.build), frame: compare(times.frame), drawn: compare(times.drawn), cells: countCells() };
}

// Names in a module are not visible outside it, so the function is put where a caller in the page
// can reach it.
Object.assign(globalThis, { measure });
