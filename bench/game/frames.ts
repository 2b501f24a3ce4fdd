// Runs in the browser: what a frame takes until it is drawn, in the places where players spend their time, next to one plain picture of the same size.
import { EXTRA } from '../../src/game/data/film/filmCast';
import { candidatesFor } from '../../src/game/data/film/filmPages';
import { Template } from '../../src/game/data/Template';
import { PageContainer } from '../../src/game/gui/base/PageContainer';
import { PageDef } from '../../src/game/gui/PageDef';
import type { TestHud } from '../../test/support/TestHud';
import { openGame, settle } from './game';

const STEP = 1000 / 60;
const ROUNDS = 30;

/** Draws one picture over the whole screen, with as little as the graphics interface needs for it. */
async function plainPicture(): Promise<() => void> {
  const canvas = document.body.appendChild(Object.assign(document.createElement('canvas'), { width: 720, height: 1280 }));
  const gl = canvas.getContext('webgl2', { antialias: true })!;
  const program = gl.createProgram();
  const shaders: [kind: number, source: string][] = [
    [gl.VERTEX_SHADER, 'attribute vec2 at; varying vec2 place; void main() { place = at * 0.5 + 0.5; gl_Position = vec4(at, 0.0, 1.0); }'],
    [gl.FRAGMENT_SHADER, 'precision mediump float; varying vec2 place; uniform sampler2D picture; void main() { gl_FragColor = texture2D(picture, place); }'],
  ];
  for (const [kind, source] of shaders) {
    const shader = gl.createShader(kind)!;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]), gl.STATIC_DRAW);
  gl.enableVertexAttribArray(0);
  gl.vertexAttribPointer(0, 2, gl.FLOAT, false, 0, 0);
  const picture = await createImageBitmap(await (await fetch('/common/ui/hud/hud2.jpg')).blob());
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
  return () => {
    gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4);
    finish(gl);
  };
}

/** Waits until all is drawn. */
const finish = (gl: WebGL2RenderingContext) => gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));

function time(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** Brings a film as far as its shooting. */
function shoot({ game }: TestHud): void {
  game.ask((network) => network.call_film_ready());
  game.ask((network) => network.call_film_scenario(1, '月亮'));
  const script = Template.getJubenTempById(game.app.player!.GetCurFilmJuBenId())!;
  const cast: number[] = [];
  for (const role of script.sex.keys()) cast.push(candidatesFor(script, role, game.app.starMgr.starListUnsort).find(({ starId }) => !cast.includes(starId))?.starId ?? EXTRA);
  game.ask((network) => network.call_film_add_star(JSON.stringify(cast)));
  game.ask((network) => network.call_film_help(1));
  game.ask((network) => network.call_film_skill('[]'));
  game.ask((network) => network.call_film_scenario_like(1));
}

/** How many of so many frames would look different from the last one. */
function countStale({ stage }: TestHud, frames: number): number {
  let stale = 0;
  for (let frame = 0; frame < frames; frame++) {
    stage.clock.advance(STEP);
    if (!stage.isStale) continue;
    stale++;
    stage.draw();
  }
  return stale;
}

interface Result {
  ours: number;
  plain: number;
  ratio: number;
  /** How many of a hundred frames are drawn when nobody touches anything. */
  drawn: number;
}

async function measure(): Promise<Record<string, Result>> {
  const screen = await openGame();
  const { stage, game } = screen;
  const drawPlain = await plainPicture();
  const { general, top } = game.app.uiRoot;
  const places: Record<string, () => { view?: unknown } | undefined> = {
    town: () => screen.hud,
    roster: () => general.open(PageDef.STAR_MAIN),
    shoot: () => {
      shoot(screen);
      PageContainer.leave([general, top]);
      return general.open(PageDef.FILM_SHOTING);
    },
  };
  const { gl } = stage.renderer as unknown as { gl: WebGL2RenderingContext };
  const frame = () => {
    stage.step(STEP);
    finish(gl);
  };
  const middle = (list: number[]) => [...list].sort((a, b) => a - b)[Math.floor(list.length / 2)];
  const results: Record<string, Result> = {};
  for (const [name, open] of Object.entries(places)) {
    general.closeAll();
    const page = open();
    // The director speaks first.
    await settle(screen, 12_000);
    if (!page?.view) throw new Error(`There is no ${name} to be seen.`);
    for (let turn = 0; turn < 5; turn++) frame();
    const times: [ours: number, plain: number][] = [];
    // In turns, so that a busy moment of the machine hits both.
    for (let round = 0; round < ROUNDS; round++) times.push([time(frame), time(drawPlain)]);
    results[name] = { ours: middle(times.map(([ours]) => ours)), plain: middle(times.map(([, plain]) => plain)), ratio: middle(times.map(([ours, plain]) => ours / plain)), drawn: countStale(screen, 600) / 6 };
  }
  return results;
}

Object.assign(globalThis, { measure });
