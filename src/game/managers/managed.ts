import { EventDispatcher } from '../../base/EventDispatcher';
import type { GameApp } from '../../GameApp';
import { GameScope } from '../gui/base/GameScope';

/** What every manager has besides its own. */
export interface Managed {
  readonly _app: GameApp;
  /** Owns its timers and whatever it listens to. It begins anew with every `init`. */
  readonly scope: GameScope;
  /** Runs when the player enters the game, so also after each reconnect. The base part comes first: it ends what the last run has started. */
  init(): void;
  /** Ends what it has started. It may go on afterwards, and may be ended again. */
  dispose(): void;
}

type ManagerClass<Base extends new () => object> = (new (app: GameApp) => InstanceType<Base> & Managed) & Omit<Base, 'prototype'>;

/** The base of a manager: `class ItemMgr extends managed(ItemField)` mirrors an object of the server, and `managed()` none. */
export function managed<Base extends new () => EventDispatcher & { dispose?(): void } = typeof EventDispatcher>(base?: Base): ManagerClass<Base> {
  const Mirror = (base ?? EventDispatcher) as new () => EventDispatcher & { dispose?(): void };
  class Manager extends Mirror implements Managed {
    scope: GameScope;

    constructor(readonly _app: GameApp) {
      super();
      this.scope = new GameScope(_app);
    }

    init(): void {
      this.scope.end();
      this.scope = new GameScope(this._app);
    }

    override dispose(): void {
      Manager.prototype.init.call(this);
      super.dispose?.();
    }
  }
  return Manager as unknown as ManagerClass<Base>;
}
