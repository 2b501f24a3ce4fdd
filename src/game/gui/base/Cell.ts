import { Node } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import type { Views } from '../../../ui';
import type { PlayerData } from '../../object/PlayerData';
import { createView } from './createView';
import { PageScope } from './PageScope';

/**
 * The base of a cell: `class ServerRender extends Cell('component.DengLuT_XFUI')` shows records of a list in the controls of that scene.
 * The list gets it by `list.makeCell = () => new ServerRender(app)`. It lies at its middle, around which it can grow.
 */
export function Cell<Scene extends keyof Views>(scene: Scene) {
  abstract class SceneCell extends Node {
    readonly view: Views[Scene];
    /** Owns what `show` starts: it ends with the next record, or with the cell. */
    scope: PageScope;

    constructor(readonly app: GameApp) {
      super();
      this.scope = new PageScope(app);
      this.view = this.addChild(createView(scene));
      this.setSize(this.view.width, this.view.height);
      this.anchorX = this.anchorY = 0.5;
    }

    /** The player of this device. Whatever is shown to them finds them there. */
    get player(): PlayerData {
      return this.app.player!;
    }

    /** Shows a record and wires its controls. */
    abstract show(record: never): void;

    set dataSource(record: unknown) {
      if (record === undefined || record === null) return;
      this.scope = this.scope.renew();
      this.show(record as never);
    }

    override destroy(): void {
      this.scope.end();
      super.destroy();
    }
  }
  return SceneCell;
}
