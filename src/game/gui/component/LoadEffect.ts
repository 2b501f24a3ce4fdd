import { runtime, type Node } from '../../../engine';
import type { DengLu_LoadUI } from '../../../ui';
import { createView } from '../base/createView';
import { fitView } from '../base/fitView';

/** Milliseconds for which a load shows nothing. */
const PATIENCE = 300;

/** Tells that a page loads. Of several, only the newest can be seen. */
export class LoadEffect {
  private static _list: LoadEffect[] = [];

  private _view: DengLu_LoadUI | undefined;

  constructor(private readonly _parent: Node) {
    LoadEffect._list.push(this);
    LoadEffect.showNewest();
    runtime.clock.once(this, PATIENCE, this.show);
  }

  /** Fits it to its page, whose size has changed. */
  fit(): void {
    const { width, height } = this._parent;
    if (this._view) fitView(this._view, { width, height, top: 0, bottom: 0 });
  }

  destroy(): void {
    LoadEffect._list = LoadEffect._list.filter((other) => other !== this);
    LoadEffect.showNewest();
    runtime.clock.clear(this);
    this._view?.destroy();
  }

  private static showNewest(): void {
    for (const effect of LoadEffect._list) if (effect._view) effect._view.visible = effect === LoadEffect._list.at(-1);
  }

  private readonly show = (): void => {
    this._view = createView('DengLu_LoadUI');
    this._view.noInput = true;
    this._view.ani1.play({ loop: true });
    this._parent.addChild(this._view);
    this.fit();
    LoadEffect.showNewest();
  };
}
