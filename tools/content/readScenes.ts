/*
 * Loads the scene modules once and answers questions about them: which nodes a scene has, which
 * pictures they place, and which scenes the login needs. The other functions work on the map that
 * readScenes gives, or on nodes out of it.
 */
import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Scene, SceneNode, Scenes } from '../../content/scenes/scene';
import { isModule } from '../contentInputs.mjs';
import { root, type Output } from './Output';

export interface Entry {
  file: string;
  name: string;
  scene: Scene;
}

/**
 * Holds the promise and not its result, so callers that come while the modules still load share
 * one run, and a doubled name is reported once, to the output of the first caller.
 */
let scenes: Promise<Map<string, Entry>> | undefined;

/** Every scene by its name. */
export const readScenes = (output: Output): Promise<Map<string, Entry>> => (scenes ??= collect(output));

async function collect(output: Output): Promise<Map<string, Entry>> {
  const all = new Map<string, Entry>();
  const folder = join(root, 'content/scenes');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(isModule);
  // Sorted, so that which of two scenes with one name counts as the first does not hang on the
  // order of the folder.
  for (const path of files.sort()) {
    const file = join(folder, path);
    const { scenes = {} } = (await import(pathToFileURL(file).href)) as { scenes?: Scenes };
    for (const [name, scene] of Object.entries(scenes)) {
      const first = all.get(name);
      if (first) output.problem(file, name, `${relative(root, first.file)} has a scene of this name too`);
      else all.set(name, { file, name, scene });
    }
  }
  return all;
}

/**
 * A node comes before its children, and those before its next sibling. Animation tracks count
 * nodes in this order, so a change here moves what they point at.
 */
export const flatten = (nodes: SceneNode[]): SceneNode[] => nodes.flatMap((node) => [node, ...flatten(node.children)]);

/** The pictures that a node places. */
export function skinsOf({ props }: SceneNode): string[] {
  // skins is one text with commas between the names. When it is missing, the split leaves an empty
  // text, which the filter takes out.
  const skins = [props.skin, props.groove, props.knob, props.barSkin, ...String(props.skins ?? '').split(',')];
  return skins.filter((skin): skin is string => typeof skin === 'string' && skin !== '');
}

/** Names of the scenes that may show before the game itself is there, with the scenes and cells in them. */
export function firstScenes(entries: Map<string, Entry>): Set<string> {
  const first = new Set([...entries.values()].filter(({ scene }) => scene.first).map(({ name }) => name));
  // What is added meanwhile is visited too.
  for (const name of first) for (const { scene } of flatten(entries.get(name)?.scene.nodes ?? [])) if (scene) first.add(scene);
  return first;
}

/** The pictures that these scenes place. */
export async function firstPictures(output: Output): Promise<string[]> {
  const scenes = await readScenes(output);
  return [...new Set([...firstScenes(scenes)].flatMap((name) => flatten(scenes.get(name)?.scene.nodes ?? []).flatMap(skinsOf)))];
}
