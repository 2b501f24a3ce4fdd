import type { List, Node } from '../../../../engine';
import type { GeRenXinXiUI } from '../../../../ui';
import { TabBox } from '../../base/TabBox';
import { slideIn } from '../../component/slideIn';

/** Where the sections come from and where they rest. */
const FROM = -720;
const REST = -7;
const MOST = 5;

/** A tab of the own profile: lists of the best, each in a section that slides in. */
export abstract class ProfileTab extends TabBox<GeRenXinXiUI> {
  protected abstract readonly box: Node;
  protected abstract readonly sections: readonly Node[];

  override open(): void {
    super.open();
    this._view.box_parent.addChild(this.box);
    this.box.visible = true;
    this.fill();
    slideIn(this.scope, this.sections, { from: FROM, to: REST, step: 80, duration: 300 });
  }

  override close(): void {
    super.close();
    this.box.removeSelf();
  }

  override onReconnect(): void {
    this.fill();
  }

  protected abstract fill(): void;

  /** Shows the first records of a list from the last to the best, or says that there are none. */
  protected show<Entry>(list: List, makeCell: () => Node, records: readonly Entry[], none?: Node, most = MOST): void {
    list.makeCell = makeCell;
    list.array = records.slice(0, most).reverse();
    if (none) none.visible = !records.length;
  }
}
