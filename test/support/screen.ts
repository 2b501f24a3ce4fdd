import { CanvasSource } from 'pixi.js';
import { Clock } from '../../src/base/Clock';
import { runtime } from '../../src/engine/runtime';
import { Stage } from '../../src/engine/Stage';
import { MIDDAY } from './midday';

/** A stage for a test in a browser; its clock moves when the test says so. */
export async function openStage(): Promise<Stage> {
  const host = document.createElement('div');
  host.style.cssText = 'position:fixed;inset:0';
  document.body.append(host);
  return Stage.create({ host, clock: Object.assign(new Clock(MIDDAY), { now: runtime.clock.now }), driven: false });
}

/** Loads a picture of one colour. */
export function addPicture(name: string, color: string, width = 20, height = 20): void {
  const canvas = new OffscreenCanvas(width * 1.5, height * 1.5);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = color;
  pen.fillRect(0, 0, canvas.width, canvas.height);
  runtime.pictures.addFile(name, new CanvasSource({ resource: canvas as never, resolution: 1.5 }));
}

/** Draws the stage, and reads the colours at some of its points. */
export function colorsAt(stage: Stage, ...points: [x: number, y: number][]): string[] {
  stage.draw();
  const pen = new OffscreenCanvas(1, 1).getContext('2d')!;
  return points.map(([x, y]) => {
    pen.drawImage(stage.canvas, -Math.floor((x + 0.5) * stage.density), -Math.floor((y + 0.5) * stage.density));
    return `#${[...pen.getImageData(0, 0, 1, 1).data.slice(0, 3)].map((value) => value.toString(16).padStart(2, '0')).join('')}`;
  });
}
