/*
 * Shows the bundles of materials on fixed cards, with how often each was bought today and how
 * often it may be. A tap on a card opens the buying page for its goods, which sends the request.
 * The result comes back here as a reward to show, while the counts follow from the player's slots.
 * Names, pictures and contents are set once at opening, and later changes touch the counts alone.
 */
import type { component } from '../../../../ui';
import { SUPPLIES_BOUGHT } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { Template, type Row } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_STAR_MOUNT_GIFT_BAG } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { RewardRow, rewardsOf } from '../../component/rewards';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CarTab } from './CarTab';

const LIMIT = 690;
const SOLD_OUT = '#ff0000';
const LEFT = '#5b3aa8';
/** The picture of the first goods; the others follow. */
const FIRST_PICTURE = 10;
const REST = 46;

/** Sells bundles of materials, so many a day. */
export class CarBuJiZhan extends CarTab {
  private get cards(): component.ZuoJiaT_BJ2UI[] {
    return numbered(this._view, 'view_goods');
  }

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, cards } = this;
    attach(scope, view, view.box_BJ);
    // Cards count from 0 and goods from 1, so the first card shows row 1. There must be a row for
    // each card.
    cards.forEach((card, place) => this.showGoods(card, Template.getBujizhanTempById(place + 1)!));
    // The reward display takes one flat list: 2 of item 5 and 1 of item 7 become 5, 2, 7, 1.
    scope.result(SUPPLIES_BOUGHT, (goods) => app.uiRoot.topUnder.showReward(rewardsOf(goods).flatMap(({ id, num }) => [id, num])));
    // Two neighbouring slots are watched, and a change in either redraws the counts of all cards.
    for (const slot of [PLAYERDATA_INT_STAR_MOUNT_GIFT_BAG, PLAYERDATA_INT_STAR_MOUNT_GIFT_BAG + 1]) scope.slot(app.player, slot, () => this.updateShowItem());
    this.updateShowItem();
    slideIn(scope, cards, { from: -640, to: REST, step: 80 });
  }

  private showGoods(card: component.ZuoJiaT_BJ2UI, { id, name, show }: Row<'tb_bujizhan'>): void {
    const { scope, _app: app } = this;
    // Goods 1 give 10 + 1 - 1, which is item_10.
    card.image_Goods.skin = `${Path.icon}item_${FIRST_PICTURE + id - 1}.png`;
    card.label_Title.text = name;
    new RewardRow(app, numbered(card, 'image_Good')).show(show);
    scope.click(card.btn_Open, () => void app.uiRoot.general.open(PageDef.ZUOJIA_BUY, (page) => page.setData(id)));
  }

  /** How often each was bought, of how often it may be. */
  private updateShowItem(): void {
    const player = this.player;
    // The limits depend on the VIP level and are read at each update. They stand in the order of
    // the cards.
    const limits = vipRow(player.GetVip()).lim_driver;
    this.cards.forEach((card, place) => {
      const bought = player.GetStarMountGiftBag(place);
      card.label_Vip.text = L.GetLang(LIMIT, bought, limits[place]);
      // Red as soon as the limit is reached: 3 of 3 is sold out, 2 of 3 is not.
      card.label_Vip.color = bought >= limits[place] ? SOLD_OUT : LEFT;
    });
  }
}
