import { runtime, SceneView } from '../../../engine';
import type { Views } from '../../../ui';
import { Vesion } from '../../../utils/Vesion';

/** The name of the scene that a view type belongs to. */
export type SceneOf<View> = View extends { viewName?: infer Name extends keyof Views } ? Name : never;

const classes = new Map<string, new () => SceneView>();

/**
 * The class of a view by its name, as lists want it for their cells: 'component.Tips_TUI' shows the scene "component/Tips_T".
 * A language may have a scene of its own in its place, such as "tw/component/Tips_T".
 */
export function FindClass<Name extends keyof Views>(name: Name): new () => Views[Name] {
  const scene = sceneOf(name);
  let View = classes.get(scene);
  if (!View) {
    View = class extends SceneView {
      constructor() {
        super(scene);
      }
    };
    classes.set(scene, View);
  }
  return View as unknown as new () => Views[Name];
}

/** The name of the scene that a view shows. */
function sceneOf(view: keyof Views): string {
  let scene = view.replaceAll('.', '/').replace(/UI$/, '');
  Vesion.foreachSearchPath((folder) => {
    if (!runtime.scenes[folder + scene]) return false;
    scene = folder + scene;
    return true;
  });
  return scene;
}

/** The pictures without which a view is not fit to be seen. */
export const groundsOf = (view: keyof Views): readonly string[] => runtime.scenes[sceneOf(view)]?.grounds ?? [];

/** Builds a view by its name. */
export function createView<Name extends keyof Views>(name: Name): Views[Name] {
  return new (FindClass(name))();
}
