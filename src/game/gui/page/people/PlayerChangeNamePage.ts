/*
 * Lets the player type another name, checks it and sends it to the server, showing what it costs.
 * The price is settled once on opening, and the display, the check and the final effect all use
 * it. Success isn't taken from the click but from the name changing in the player's data, which
 * runs done(). Refusals by the server appear as tips or texts and leave the page open.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import type { MingXing_GMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { BIT_CHANGE_NAME, PLAYERDATA_STR_NAME } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { nameInput } from '../../component/NameInput';
import { showPrice } from '../../component/showPrice';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const { OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI, OPRATE_LOGIN, OPRATE_LOGIN_NAME_EXIST } = Operation_Fields;

/** Texts: rename, free this time, done, somebody has that name. */
const RENAME = 389;
const FREE = 390;
const DONE = 391;
const SOMEBODY_ELSE = 930;
/** Tips: no new name, one that nobody may have, one with other signs than letters. */
const UNCHANGED = 4;
const REFUSED = 12;
const LETTERS_ONLY = 104;

/** How far the field moves into the place of the dice. */
const ASIDE = 45;

/** Gives the player another name: the first time for nothing, then for diamonds. */
export class PlayerChangeNamePage extends Page<MingXing_GMUI> {
  protected override scene = 'MingXing_GMUI' as const;

  /**
   * Zero means free. It isn't read again after opening, so done() still knows what this rename
   * cost.
   */
  private price = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    const player = this.player;
    // The scene also has an old name and dice, which aren't used here; the field moves over to
    // fill the gap.
    view.box_old_name.visible = view.btn_romdon.visible = false;
    view.box_new_name.x = ASIDE;
    view.btn_sure.label = L.GetLang(RENAME);
    nameInput(scope, { field: view.lb_content, frame: view.image_select, name: EnumToString.getAllName(player.GetName()) });
    // The bit tells that the free rename is used up; without it the price stays 0.
    if (player.GetPlayerBit(BIT_CHANGE_NAME)) this.price = Template.getConfigTempById(1).rename_cost;
    // The price is compared with the diamonds at hand, so it is drawn again when money changes.
    scope.money(() => this.showCost());
    this.showCost();
    scope.click(view.btn_sure, () => this.rename());
    scope.text(player, PLAYERDATA_STR_NAME, () => this.done());
    // The two maps hold different numbers: ids of tips here, ids of texts in the next.
    scope.refusalTips(OPRATE_DIRECTOR, { [OPRATE_DIRECTOR_NAME_FUCK_PINGBI]: REFUSED });
    scope.refusals(OPRATE_LOGIN, { [OPRATE_LOGIN_NAME_EXIST]: SOMEBODY_ELSE });
  }

  private showCost(): void {
    const { txt_num } = this.view;
    if (this.price) showPrice(txt_num, this.price, this.player.GetDiamond());
    else Object.assign(txt_num, { text: L.GetLang(FREE), color: TeaStyle.COLOR_WHITE });
  }

  private rename(): void {
    const { view, price, _app: app } = this;
    const { topUnder, top } = app.uiRoot;
    const name = view.lb_content.text;
    const player = this.player;
    // The first check that fails decides the answer, so a bad name is reported before a lack of
    // diamonds. Only a name that passes them all is sent. With a price of 0 the third check
    // doesn't hold anybody up.
    if (name === EnumToString.getAllName(player.GetName())) topUnder.showTipById(UNCHANGED);
    else if (!app.starMgr.checkNickName(name)) topUnder.showTipById(LETTERS_ONLY);
    else if (price > player.GetDiamond()) top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else this.scope.pay(() => app.network.call_change_name(name));
  }

  private done(): void {
    const { view, price, scope, _app: app } = this;
    // A free rename skips the effect of spending diamonds.
    if (price) app.uiRoot.top.moneyCommonEffect([item.diamonds, price], CommonShowEff.TYPE_USE_MONEY, view.btn_sure);
    app.uiRoot.topUnder.showTip(L.GetLang(DONE));
    // The page stays for another second and a half before it closes.
    scope.after(1500, () => this.close());
  }
}
