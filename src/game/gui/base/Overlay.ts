import type { Node, SceneView } from '../../../engine';
import { Page } from './Page';

/** A page that lies over others as if it were a part of them: no dark ground, no zoom, no sounds. */
export class Overlay<View extends Node = SceneView> extends Page<View> {
  protected override _isModal = false;
  protected override _isTweenOpen = false;
  protected override _isPlayOCSound = false;
}
