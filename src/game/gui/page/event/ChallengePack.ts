/*
 * Shows one pack by its place, from 0 to 3: contents, discount, price, and how many the player may
 * still buy. Place 0 is a star and the others are goods. The limit comes from the player's VIP
 * row, and a limit of zero means that this level can't buy the pack at all, so the same button
 * then asks for a higher level. Buying checks the diamonds first and then sends the request.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showRecommended } from '../../component/challenge';
import { demandVip } from '../../component/raiseVip';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';

const DISCOUNT = 772;
/** What is left of the price, in tenths. */
const TENTHS = [4, 5, 5, 6];
const LIMIT = 377;
const FROM_VIP = 733;
const NEEDS = 728;
const TOO_POOR = 729;
const PRICE = '#3c7799';

/** One of four packs for the film challenge. */
export class ChallengePack extends Cell('activity.ChongXiaoHaoLiT_LBUI') {
  private readonly goods = new RewardRow(this.app, numbered(this.view, 'img_icon_'));

  show(place: number): void {
    const { view, app, scope } = this;
    const player = this.player;
    // The challenge has to have its data by now, as nothing here handles its absence.
    const row = app.filmMgr.pveDataInfo!;
    const price = row.gift_price[place];
    view.head.visible = !place;
    view.box_icon.visible = place > 0;
    // Places 1 to 3 read gift_2 to gift_4. The cast names just one of these columns to satisfy the
    // type.
    if (place) this.goods.show(row[`gift_${place + 1}` as 'gift_2']);
    else {
      showRecommended(app, view.head, row, row.role_id);
      // Comes after showRecommended, so that it overrules whatever that has set: the star on offer
      // is never grey, locked or marked as unsigned.
      view.head.image_head.grey = view.head.img_unsign.visible = view.head.img_lock.visible = false;
    }
    view.lab_sale.text = L.GetLang(DISCOUNT, EnumToString.getNumStr(TENTHS[place]));
    view.lab_cost.text = EnumToString.sampleNum(price);
    view.lab_cost.color = player.GetDiamond() >= price ? PRICE : TeaStyle.COLOR_RED;

    const limit = vipRow(player.GetVip()).pve_vip[place];
    const bought = player.GetPveGiftByte(place);
    // Without the check for a limit above zero, 0 bought of 0 would count as sold out, and the
    // button that leads to a higher level would be gone.
    const isSoldOut = limit > 0 && bought >= limit;
    // With a limit of 3 and 1 bought it reads 1/3; with none it names the level that opens the
    // pack.
    view.lab_num.text = limit
      ? L.GetLang(LIMIT) + HtmlFormat.addHtmlColor(`${bought}/${limit}`, TeaStyle.verdict(!isSoldOut))
      : HtmlFormat.addHtmlColor(L.GetLang(FROM_VIP, this.firstLevel(place)), TeaStyle.COLOR_RED);
    view.img_non.visible = isSoldOut;
    view.btn_buy.visible = !isSoldOut;
    scope.click(view.btn_buy, () => (limit ? this.buy(place, price) : demandVip(app, L.GetLang(NEEDS), this.firstLevel(place))));
  }

  /** The VIP level from which on it is sold. */
  private firstLevel(place: number): number {
    // Finds the first row, in table order, with a limit other than zero for this place. If no row
    // has one, it falls back to 1.
    return Template.data.tb_vip.find(({ pve_vip }) => pve_vip[place])?.vip_level ?? 1;
  }

  private buy(place: number, price: number): void {
    const { uiRoot, network } = this.app;
    const { player } = this;
    // The request counts packs from one, so place 0 is sent as 1.
    if (player.GetDiamond() >= price) return void this.scope.pay(() => network.call_pve_buy_gift(place + 1));
    uiRoot.topUnder.showTip(L.GetLang(TOO_POOR));
    // Whoever lacks the diamonds gets a tip and is led on to the VIP page.
    uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
  }
}
