import { Clock } from '../base/Clock';
import { Pictures } from './assets/Pictures';
import type { SceneFile } from './scene/format';

/**
 * What all nodes of a page share. Nodes come into being before they hang on a stage, so they can't ask it.
 * The stage puts its own clock here; a test does so before it makes nodes.
 */
export const runtime = {
  clock: new Clock(),
  /** Hears what went wrong without stopping anything. */
  log: (line: string): void => console.warn(line),
  pictures: new Pictures(),
  /** Descriptions of all scenes, once "ui.json" is loaded. */
  scenes: {} as SceneFile,
};
