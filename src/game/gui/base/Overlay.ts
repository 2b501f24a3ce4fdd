import type { Node, SceneView } from '../../../engine';
import { Page, type PageOpener } from './Page';

/** A page that lies over others as if it were a part of them: no dark ground, no zoom, no sounds. */
export class Overlay<View extends Node = SceneView> extends Page<View> {
  constructor(...opener: PageOpener) {
    super(...opener);
    this._isModal = false;
    this._isTweenOpen = false;
    this._isPlayOCSound = false;
  }
}
