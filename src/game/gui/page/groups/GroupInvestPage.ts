/*
 * Offers the kinds of investment from tb_invest and sends the chosen one to the server after a row
 * of checks. Nothing is counted or deducted here: the count, the money and the VIP level come back
 * through the player's slots and the money event, which redraw the labels. The count last drawn is
 * kept, so that news without a change of it can be passed over. The kinds are drawn on their own,
 * since only the VIP level changes them.
 */
import type { JiTuan_TZUI } from '../../../../ui';
import { DONATED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { levelOf } from '../../../data/groups/groupRules';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { EffectMgr } from '../../../managers/EffectMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE12 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { demandVip, raiseVip } from '../../component/raiseVip';
import { PageDef } from '../../PageDef';

const RAISE = 849;
const TODAY = 850;
const SHARES = 851;
const SUPER_EXPERIENCE = 852;
const EXPERIENCE = 853;
const UNLOCKS = 854;
const CHEQUES_FROM = 855;
const KINDS = [856, 857, 858, 859] as const;
const USED_UP = 861;
/** What a locked kind needs: a VIP level. */
const NEEDS = 860;
/** Tips: too poor; the group learns nothing more today. */
const TOO_POOR = 234;
const NO_EXPERIENCE = 235;
const GLOW = { scaleX: 0.85, scaleY: 0.85, blendMode: 'add' } as const;
const LOCK = 'ui/tongyong/tu_suo.png';
/** What is paid with a cheque counts beyond the day's limit. */
const SUPER = 4;

/** Members put something into their group: it learns, and they get shares. */
export class GroupInvestPage extends Page<JiTuan_TZUI> {
  protected override scene = 'JiTuan_TZUI' as const;
  protected override _asset = [atlas('jituan')];

  /**
   * The count that lab_count shows at present; onCount compares against it.
   */
  private count = 0;
  private offerVip!: () => boolean;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, uiRoot } = app;
    const { general, topUnder } = uiRoot;
    this.offerVip = raiseVip(app, scope, { button: view.btn_vip, hint: view.lab_vip, text: RAISE, allowed: ({ group_invest }) => group_invest });
    scope.click(view.btn_diamond, () => general.open(PageDef.VIP_PRIVILEGE_PAGE));
    scope.click(view.btn_cheque, () => topUnder.showTip(L.GetLang(CHEQUES_FROM)));
    this.showKinds();
    numbered(view, 'btn_kind_').forEach((button, kind) => {
      // Buttons and rows of tb_invest are matched by place, so both must keep the same order.
      scope.click(button, () => this.invest(Template.data.tb_invest[kind]));
      const glow = button.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_RECHARGE_BTN, true), GLOW, { x: button.width / 2, y: button.height / 2 }));
      glow.play(true);
      // The glow is made here and not by the scene, so the scope has to destroy it at the end.
      scope.add(() => glow.destroy());
    });
    scope.slot(player, PLAYERDATA_INT_BYTE12, () => this.onCount());
    // Locks and the day's limit both hang on the VIP level, so the kinds and the count are drawn
    // again, even if the count is the same.
    scope.slot(player, PLAYERDATA_INT_BYTE0, () => {
      this.showKinds();
      this.updateInvest();
    });
    scope.money(() => this.updateMoney());
    scope.result(DONATED, (id) => topUnder.showReward(Template.getInvestTempById(id)?.award_amount));
    // Runs when the scope ends: the hub's tab checks its hint again after whatever was invested
    // here.
    scope.add(() => general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.checkTipAni?.());
    this.updateInvest();
    this.updateMoney();
  }

  override onReconnect(): void {
    super.onReconnect();
    // Catches up with a count that changed during the break.
    this.onCount();
  }

  private showKinds(): void {
    const { view } = this;
    const [icons, prices, shares, gains] = [numbered(view, 'img_cost_'), numbered(view, 'lab_cost_'), numbered(view, 'lab_share_'), numbered(view, 'lab_exp_')];
    const buttons = numbered(view, 'btn_kind_');
    Template.data.tb_invest.forEach((row, kind) => {
      const { id, invest_amount: cost, award_amount: award, vip_lv } = row;
      icons[kind].skin = this.isLocked(row) ? LOCK : `${Path.icon}${Template.getItemTempById(cost[0])?.icon}.png`;
      prices[kind].text = this.isLocked(row) ? `VIP${vip_lv}${L.GetLang(UNLOCKS)}` : `${cost[1]}`;
      // Both stand in the middle of the button together.
      const left = (buttons[kind].width - icons[kind].width - prices[kind].textWidth) / 2;
      // The icon is placed by its middle and the price by its left edge. The text must be set
      // before it is measured. A button of 200 with an icon of 40 and a price of 60 leaves 50 on
      // the left, so the icon goes to 70 and the price to 90.
      icons[kind].x = left + icons[kind].width / 2;
      prices[kind].x = left + icons[kind].width;
      shares[kind].text = L.GetLang(SHARES) + award[1];
      gains[kind].text = L.GetLang(id === SUPER ? SUPER_EXPERIENCE : EXPERIENCE) + award[3];
    });
  }

  private isLocked({ vip_lv }: Row<'tb_invest'>): boolean {
    // Without a player the level counts as 0, which locks each kind that asks for more.
    return (this._app.player?.GetVip() ?? 0) < vip_lv;
  }

  /** Does what can be done with a kind of investment, or says why not. */
  private invest(row: Row<'tb_invest'>): void {
    const { uiRoot, network, groupMgr } = this._app;
    const { player } = this;
    const { topUnder } = uiRoot;
    const [thing, price] = row.invest_amount;
    // The order of the checks decides which reason the player hears: the lock first, then the
    // day's count, then the purse. Row ids start at 1 and KINDS at 0, hence the step back.
    if (this.isLocked(row)) return demandVip(this._app, L.GetLang(NEEDS, L.GetLang(KINDS[row.id - 1])), row.vip_lv);
    // The tip is shown only if offerVip returns false.
    if (player.GetJiTuanGxCount() >= this.limit) return void (this.offerVip() || topUnder.showTip(L.GetLang(USED_UP)));
    // What isn't paid in diamonds is paid in cheques. A price equal to what the player has passes:
    // 100 of 100 goes on.
    if (price > (thing === item.diamonds ? player.GetDiamond() : this.cheques)) return topUnder.showTipById(TOO_POOR);
    const level = levelOf(groupMgr.GetLevel());
    if (!level) return;
    // Only a warning: the investment is still sent, since it brings shares even when the group
    // learns nothing more. The super kind is exempt from the warning.
    if (groupMgr.GetDayExp() >= level.limit_exp && row.id !== SUPER) topUnder.showTipById(NO_EXPERIENCE);
    this.scope.pay(() => network.call_jituan_donate(row.id));
  }

  private get limit(): number {
    return vipRow(this._app.player?.GetVip() ?? 0).group_invest;
  }

  private get cheques(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.cheque);
  }

  private onCount(): void {
    // Equal counts need no drawing. Without a player the comparison fails, and the labels are
    // drawn with zeros.
    if (this._app.player?.GetJiTuanGxCount() === this.count) return;
    this.updateInvest();
    this.updateMoney();
  }

  private updateInvest(): void {
    // Kept before the label is written, so that the next onCount compares with what is shown. At 3
    // of 5 the verdict is true, at 5 of 5 it is false.
    this.count = this._app.player?.GetJiTuanGxCount() ?? 0;
    this.view.lab_count.text = L.GetLang(TODAY, HtmlFormat.addHtmlColor(`${this.count}/${this.limit}`, TeaStyle.verdict(this.count < this.limit)));
  }

  private updateMoney(): void {
    this.view.lab_diamond.text = EnumToString.sampleNum(this._app.player?.GetDiamond() ?? 0);
    this.view.lab_cheque.text = EnumToString.sampleNum(this.cheques);
  }
}
