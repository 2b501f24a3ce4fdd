import { Rectangle, Texture } from 'pixi.js';
import type { LoadedPicture } from './assets/Pictures';

const cut = new WeakMap<LoadedPicture, Map<string, LoadedPicture[]>>();

/** The equal cells of a picture, row by row: the states of a button, the digits of a strip. */
export function cellsOf(picture: LoadedPicture, across: number, down: number): LoadedPicture[] {
  let cuts = cut.get(picture);
  if (!cuts) cut.set(picture, (cuts = new Map()));
  const key = `${across} ${down}`;
  let cells = cuts.get(key);
  if (!cells) cuts.set(key, (cells = Array.from({ length: across * down }, (_, index) => cell(picture, across, down, index))));
  return cells;
}

function cell(picture: LoadedPicture, across: number, down: number, index: number): LoadedPicture {
  const width = picture.width / across;
  const height = picture.height / down;
  const left = (index % across) * width;
  const top = Math.floor(index / across) * height;
  // Empty edges of the whole picture may be missing in its texture.
  const { frame, source } = picture.texture;
  const x = Math.max(left, picture.x);
  const y = Math.max(top, picture.y);
  const wide = Math.max(0, Math.min(left + width, picture.x + frame.width) - x);
  const high = Math.max(0, Math.min(top + height, picture.y + frame.height) - y);
  const texture = new Texture({ source, frame: new Rectangle(frame.x + x - picture.x, frame.y + y - picture.y, wide, high) });
  return { ...picture, texture, width, height, x: x - left, y: y - top };
}
