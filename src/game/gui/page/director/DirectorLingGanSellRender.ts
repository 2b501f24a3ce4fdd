/*
 * Draws one offer of inspiration from its row in the VIP table and the player's purchases. It
 * holds no state, so each redraw reads the count, the level and the selection anew.
 */
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';

const INSPIRATION = 152;
const LIMIT = 153;
const DISCOUNT = 154;
const NO_DISCOUNT = 100;

/** What a VIP level may buy of inspiration. */
export interface InspirationOffer {
  /**
   * Index into the VIP table from 0; the level shown is one higher.
   */
  offer: number;
  isChosen(): boolean;
}

export class DirectorLingGanSellRender extends Cell('component.DaoYanT_LGPFUI') {
  show({ offer, isChosen }: InspirationOffer): void {
    const { view } = this;
    const player = this.player;
    const [most, amount, discount] = Template.data.tb_vip[offer].light_buy;
    const bought = player.GetBuyLingGanCount(offer);
    const isOver = bought >= most;
    // A used-up offer loses its mark even while it is still the selected one.
    view.img_sel.visible = isChosen() && !isOver;
    view.clip_vip.value = `${offer + 1}`;
    view.txt_name.text = L.GetLang(INSPIRATION);
    view.txt_num.text = `${amount}`;
    view.txt_limit.text = `${L.GetLang(LIMIT)}${bought}/${most}`;
    view.box_zhe.visible = discount !== NO_DISCOUNT;
    // A discount of 85 shows as 8.5 before the text; 100 is the full price and hides the badge.
    view.txt_zhe.text = discount / 10 + L.GetLang(DISCOUNT);
    view.img_sell.visible = isOver;
    // Grey when used up or above the player's level: VIP 3 leaves offers 0 to 2 in colour.
    view.img_gray.visible = isOver || player.GetVip() <= offer;
    this.noInput = isOver;
  }
}
