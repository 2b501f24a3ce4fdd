import { SceneView } from '../../../engine';
import type { Views } from '../../../ui';

/** Builds a view by its name: 'component.Tips_TUI' shows the scene "component/Tips_T". */
export function createView<Name extends keyof Views>(name: Name): Views[Name] {
  return new SceneView((name as string).replaceAll('.', '/').replace(/UI$/, '')) as unknown as Views[Name];
}
