import type { GameApp } from '../../../GameApp';
import type { Node, SceneView } from '../../../engine';
import type { PlayerData } from '../../object/PlayerData';
import { PageScope } from './PageScope';

/** What one tab of a page shows. It shares the page's view and comes and goes with its tab. */
export class TabBox<View extends Node = SceneView, Host = unknown> {
  isTabOpen = false;
  /** The page with the tab, which `addTabPage` puts here. */
  page!: Host;
  /** Owns what the tab starts, from one opening to the next closing. */
  protected scope: PageScope;

  constructor(
    protected readonly _app: GameApp,
    protected readonly _view: View,
  ) {
    this.scope = new PageScope(_app);
  }

  /** The player of this device. Whatever is shown to them finds them there. */
  protected get player(): PlayerData {
    return this._app.player!;
  }

  /** Shows and wires its part of the view. The base part comes first. */
  open(_data?: unknown): void {
    if (!this.scope.open) this.scope = new PageScope(this._app);
    this.isTabOpen = true;
  }

  /** Hides it again; what the scope holds ends by itself. */
  close(): void {
    this.isTabOpen = false;
    this.scope.end();
  }

  /** The connection is back: objects came anew, and none of their slots told of a change. */
  onReconnect(): void {}

  /** A day has begun. What is true then is found as after a break, unless that would disturb the player for nothing. */
  newDay(): void {
    this.onReconnect();
  }

  destory(): void {
    this.close();
  }
}
