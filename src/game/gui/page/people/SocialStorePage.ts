/*
 * Fills the shop list from a template table when the tab opens. The cells are redrawn when the
 * watched fields of the player change or the connection returns; the goods themselves are set once
 * per opening.
 */
import type { SheJiaoUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_BYTE18, PLAYERDATA_INT_FRIEND_SHIP_BUY_COUNT } from '../../../object/PlayerDataField';
import { hang } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { SocialStoreItem } from './SocialStoreItem';

/** Sells things for the points that gifts of friends bring. */
export class SocialStorePage extends TabBox<SheJiaoUI> {
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    hang(scope, view.box_Root, view.box_SD);
    view.list_shop.makeCell = () => new SocialStoreItem(app);
    view.list_shop.array = Template.data.tb_friendly_shop;
    softEdges(scope, view.list_shop);
    // The cells are read after the list has its goods. Each of at most nine starts 50 ms after the
    // one before, so the ninth waits 400 ms.
    view.list_shop.cells.slice(0, 9).forEach((cell, place) => appear(scope, cell, { duration: 80, ease: 'sineOut', delay: 50 * place }));
    scope.slots(app.player, PLAYERDATA_INT_FRIEND_SHIP_BUY_COUNT, PLAYERDATA_INT_BYTE18, () => view.list_shop.refresh());
  }

  override onReconnect(): void {
    this._view.list_shop.refresh();
  }
}
