/*
 * Offers the advanced rewards for real money and shows the star whose pages are among them. The
 * button leads to the recharge, and the mark on the bought bit disables it once the purchase
 * arrives; the page itself doesn't set that bit. A reconnect after the season's end closes the
 * page.
 */
import type { activity } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { seasonReward, ADVANCED_PASS } from '../../../data/activity/seasonRules';
import { Template } from '../../../data/Template';
import { BIT_IS_BUY_KOUBEI } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { helpBox } from '../../component/HelpBox';
import { showPresenter } from '../../component/presenter';

const QUESTION = 916;
const EXPERIENCE = 20_000;
const PRODUCT = 23;

/** Offers the advanced rewards of the season. */
export class KouBeiTipPage extends Page<activity.KouBei_TipsUI> {
  protected override scene = 'activity.KouBei_TipsUI' as const;
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.lb_info.text = L.GetLang(QUESTION, HtmlFormat.addHtmlColor(`${EXPERIENCE}`, TeaStyle.COLOR_GREEN));
    // A product without a row shows a price of 0 instead of failing.
    view.btn_buy.label = `${Template.getRechargeTempById(PRODUCT)?.cost ?? 0}元`;
    this.addEffectRecherge(view.btn_buy);
    view.ani1.play();
    helpBox(scope, { button: view.img_help, box: view.box_help, catcher: view.box_catch, grows: true });
    scope.click(view.btn_buy, () => app.wxTool.gotoRecharge(PRODUCT));
    // It can be bought once.
    scope.mark(BIT_IS_BUY_KOUBEI, () => (view.btn_buy.disabled = this.player.GetPlayerBit(BIT_IS_BUY_KOUBEI)));
    // The star of the season, whose pages are among its rewards.
    const special = Template.data.tb_kb.find(({ special_frame8 }) => special_frame8);
    // The reward's first entry is the item id of the pages, and that item's pos is the star. A
    // missing link on the way leaves undefined, and no figure is shown.
    const pages = special && seasonReward(special, this.player.GetKouBeiIssue(), ADVANCED_PASS)?.[0];
    const star = pages && Template.getItemTempById(pages)?.pos;
    if (star) showPresenter(app, view.image_avacom, star, 1);
  }

  /** What a season would have brought isn't sold after its end. */
  override onReconnect(): void {
    super.onReconnect();
    if (this._app.sync.serverTimeBys >= this.player.GetKouBeiEndTime()) this.close();
  }
}
