import type { DaoYan1UI } from '../../../../ui';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';

export class DirectorZuoPing extends TabBox<DaoYan1UI> {
  override open(): void {
    super.open();
    attach(this.scope, this._view, this._view.box_zuopin);
  }
}
