// Runs in the browser: the main screen with everything in motion, and the same display tree in bare pixi.js that makes the same moves.
import { Container, NineSliceSprite, Sprite, Text, WebGLRenderer, type Renderer, type Texture } from 'pixi.js';
import { Label, Node, Picture, RichText } from '../../src/engine';
import { Lettering } from '../../src/engine/text/Lettering';
import { TestHud } from '../../test/support/TestHud';

const STEP = 1000 / 60;
const ROUNDS = 40;
/** Frames in a round. */
const FRAMES = 30;
/** Frames between two looks at the memory, how many looks, and how many of them only warm up: widths of texts are remembered up to a limit. */
const LONG = 3600;
const LOOKS = 8;
const WARM = 4;
/** Of so many frames one is drawn, which takes longer than all the rest. */
const DRAWN = 12;

/** What both trees move. */
const MOVES = ['x', 'y', 'rotation', 'alpha', 'visible'] as const;
type Move = [Twin['bare'], (typeof MOVES)[number] | 'scaleX' | 'scaleY' | 'texture' | 'text', unknown];

/** A node of the game and what stands for it. */
interface Twin {
  ours: Node;
  bare: Container;
  /** What draws its picture or its text. */
  face?: Sprite | NineSliceSprite | Text;
  last: Record<string, unknown>;
}

/** Everything that can move on the main screen, moves. */
async function openScreen(host: HTMLElement): Promise<TestHud> {
  const screen = await TestHud.open(host, [12, 0]);
  const { hud, game } = screen;
  const now = game.world.seconds;
  game.change(({ data }) => {
    for (let slot = 0; slot < 3; slot++) data.SetMovieInfo(slot, JSON.stringify({ id: slot + 1, name: '', type: 1, shouyi: 1, money: 0, time: now + 90_000, lv: 0, exp: 0, item: [] }));
    data.SetFilmState(7);
    data.SetCXEndTime(now + 90_000);
    data.SetCallEndTime(now + 90_000);
  });
  const { view } = hud;
  for (const bubble of [view.img_tishi_star, view.img_game_tip, view.img_market_point, view.img_telltip]) {
    bubble.visible = true;
    bubble.qipao.play({ loop: true });
  }
  hud.chat.updataSingel([{ guid: 'a', name: 'Ada', type: 5, content: '新片首映，求个好评！'.repeat(60), chat_select: 1 } as never]);
  screen.pass(7000);
  screen.stage.draw();
  // Effects and posters are on their way.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  screen.stage.step(STEP);
  return screen;
}

/** The texture that a picture shows, cut for stretching or not. */
function faceOf(node: Node): Sprite | NineSliceSprite | Text | undefined {
  if (node instanceof Lettering) {
    const { fontSize, color, stroke, strokeColor } = node as Label;
    const { text } = node as Label | RichText;
    return text ? new Text({ text, style: { fontFamily: 'Velmora', fontSize, fill: color, ...(stroke && { stroke: { color: strokeColor, width: stroke } }) } }) : undefined;
  }
  if (!(node instanceof Picture) || !node._texture.width) return undefined;
  const { minX, minY, maxX, maxY } = node.visualBounds;
  const size = { width: maxX - minX, height: maxY - minY };
  const face = node.renderPipeId === 'stretch' ? new NineSliceSprite({ texture: node._texture, leftWidth: 20, rightWidth: 20, topHeight: 10, bottomHeight: 10, ...size }) : Object.assign(new Sprite(node._texture), size);
  face.position.set(minX, minY);
  return face;
}

/** Builds the same tree out of the library's own parts. */
function copy(ours: Node, twins: Twin[]): Container {
  const face = faceOf(ours);
  const children = ours.children.filter((child): child is Node => child instanceof Node);
  // A picture without anything on it is a sprite and no more.
  const alone = face instanceof Sprite && !children.length;
  const bare = alone ? face : new Container();
  if (face && !alone) bare.addChild(face);
  for (const child of children) bare.addChild(copy(child, twins));
  if (alone) face.anchor.set((ours.pivot.x - face.x) / face.width, (ours.pivot.y - face.y) / face.height);
  else bare.pivot.copyFrom(ours.pivot);
  const twin: Twin = { ours, bare, face, last: {} };
  bare.position.copyFrom(ours.position);
  bare.rotation = ours.rotation;
  bare.skew.copyFrom(ours.skew);
  if (!alone) bare.scale.copyFrom(ours.scale);
  bare.alpha = ours.alpha;
  bare.visible = ours.visible;
  if (ours.isRenderGroup) bare.enableRenderGroup();
  read(twin);
  twins.push(twin);
  return bare;
}

/** What has changed of a node since the last look. */
function read({ ours, bare, face, last }: Twin): Move[] {
  const moves: Move[] = [];
  const note = (prop: Move[1], value: unknown, target = bare): void => {
    if (last[prop] === value) return;
    last[prop] = value;
    moves.push([target, prop, value]);
  };
  for (const prop of MOVES) note(prop, ours[prop]);
  if (bare !== face) {
    note('scaleX', ours.scale.x);
    note('scaleY', ours.scale.y);
  }
  if (face instanceof Text) note('text', (ours as Label).text, face);
  else if (face) note('texture', (ours as Picture)._texture, face);
  return moves;
}

function make([target, prop, value]: Move): void {
  if (prop === 'scaleX') target.scale.x = value as number;
  else if (prop === 'scaleY') target.scale.y = value as number;
  else if (prop === 'texture') (target as Sprite).texture = value as Texture;
  else (target as unknown as Record<string, unknown>)[prop] = value;
}

/** Milliseconds until the program is done, and until the picture is drawn. */
function time(renderer: Renderer, run: () => void): [program: number, drawn: number] {
  const start = performance.now();
  run();
  const done = performance.now();
  const { gl } = renderer as unknown as WebGLRenderer;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  return [done - start, performance.now() - start];
}

const middle = (list: number[]) => [...list].sort((a, b) => a - b)[Math.floor(list.length / 2)];
const compare = ([bare, ours]: number[][]) => ({ bare: middle(bare), ours: middle(ours), ratio: middle(ours.map((time, round) => time / bare[round])) });

async function measure(): Promise<unknown> {
  const hosts = [0, 1].map(() => document.body.appendChild(document.createElement('div')));
  // Tiny, because a machine without a graphics card takes its time for pixels, and they are the same in both.
  for (const host of hosts) host.style.cssText = 'width:72px;height:128px';
  const { stage, hud } = await openScreen(hosts[1]);

  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, resolution: 0.1, antialias: true, skipExtensionImports: true });
  hosts[0].append(renderer.canvas);
  const twins: Twin[] = [];
  const root = copy(stage, twins);
  renderer.render(root);

  const times = { frame: [[], []], drawn: [[], []] } as Record<'frame' | 'drawn', number[][]>;
  let moved = 0;
  let played = 0;
  // The first rounds warm up.
  for (let round = -6; round < ROUNDS; round++) {
    const sums = { frame: [0, 0], drawn: [0, 0] };
    for (let frame = 0; frame < FRAMES; frame++) {
      let play = 0;
      const ours = time(stage.renderer, () => {
        const start = performance.now();
        stage.clock.advance(STEP);
        play = performance.now() - start;
        stage.draw();
      });
      played += play;
      const moves = twins.flatMap((twin) => (twin.ours.destroyed ? [] : read(twin)));
      moved += moves.length;
      const bare = time(renderer as Renderer, () => {
        for (const move of moves) make(move);
        renderer.render(root);
      });
      sums.frame[0] += bare[0] / FRAMES;
      // What the game itself does has no counterpart; it counts in the whole frame.
      sums.frame[1] += (ours[0] - play) / FRAMES;
      sums.drawn[0] += bare[1] / FRAMES;
      sums.drawn[1] += ours[1] / FRAMES;
    }
    if (round >= 0) for (const what of ['frame', 'drawn'] as const) for (const side of [0, 1]) times[what][side].push(sums[what][side]);
    await new Promise(requestAnimationFrame);
  }

  /** Milliseconds of one run. */
  const cost = (run: () => void): number => {
    const start = performance.now();
    for (let turn = 0; turn < 200; turn++) run();
    return (performance.now() - start) / 200;
  };
  const slot = cost(() => (hud.who.updataMoney(), stage.clock.advance(0)));
  const all = cost(() => (hud.initData(), stage.clock.advance(0)));

  const { gc } = globalThis as unknown as { gc(): void };
  const memory: number[] = [];
  for (let look = 0; look < LOOKS; look++) {
    for (let frame = 0; frame < LONG; frame++) {
      stage.clock.advance(STEP);
      if (frame % DRAWN === 0) stage.draw();
    }
    for (let turn = 0; turn < 3; turn++) {
      await new Promise((resolve) => setTimeout(resolve, 50));
      gc();
    }
    memory.push((performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize);
  }
  const left = (memory.at(-1)! - memory[WARM]) / (LOOKS - 1 - WARM);
  const frames = FRAMES * (ROUNDS + 6);
  return { frame: compare(times.frame), drawn: compare(times.drawn), nodes: twins.length, moves: moved / frames, play: played / frames, slot, all, left };
}

Object.assign(globalThis, { measure });
