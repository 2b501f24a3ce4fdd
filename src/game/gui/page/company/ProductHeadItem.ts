import type { QiYeXieZhuInfo } from '../../../data/company/companyRecords';
import { EnumToString } from '../../../data/EnumToString';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';

/** A free seat: the player can invite somebody, or nobody has helped yet. */
export const INVITE = 0;
export const NOBODY = 1;

/** How wide a name may be. */
const NAME = 8;

/** A friend who has helped with an order, or a seat for one. */
export class ProductHeadItem extends Cell('component.QiYeT_SCBUI') {
  override show(seat: { friend: QiYeXieZhuInfo | typeof INVITE | typeof NOBODY }): void {
    const { view } = this;
    const { friend } = seat;
    view.img_add.visible = friend === INVITE;
    view.img_ask.visible = friend === NOBODY;
    view.img_head.visible = typeof friend === 'object';
    if (typeof friend === 'object') showPlayerHead(view.img_head, friend.head);
    view.lab_name.text = typeof friend === 'object' ? EnumToString.getPlayerName(friend.name, false, NAME) : '虚位以待';
  }
}
