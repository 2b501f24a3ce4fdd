/*
 * Shows what a player's guests have brought, and claims either the award of the next level or the
 * remaining diamonds; the gifts in the list are claimed by their own cells. Results come back as
 * slot changes, so onChange has to work out what was won. For this, take leaves the goods in
 * asked, while refresh keeps the coming gift in next. Each of these changes ends in refresh.
 */
import type { Node } from '../../../../engine';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { PER_YUAN } from '../../../data/shop/offerRules';
import { rewardFor } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import {
  PLAYERDATA_INT_BYTE7,
  PLAYERDATA_INT_REMAIN_INVITE_RECHARGE,
  PLAYERDATA_INT_TOTAL_INVITE_RECHARGE,
  PLAYERDATA_INT_UINT169,
} from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { RewardRow } from '../../component/rewards';
import { YaoQingRender } from './YaoQingRender';

const [SETTLED, PAID, NOTHING] = [965, 966, 964] as const;
/** What a request takes: the gift of the next level, or the diamonds that guests have brought. */
const [LEVEL, REBATE] = [0, 1] as const;
/** Points beyond the last level. */
const NEVER = 9_999_999;

/** What players get for those whom they have brought along. */
export class YaoqinghaoliPage extends Page<activity.TuiGuangYuanUI> {
  protected override scene = 'activity.TuiGuangYuanUI' as const;

  private preview!: RewardRow;
  /** What the last request has asked for, until its slot changes. */
  private asked: readonly number[] | undefined;
  /** The last gift that was taken, and what the next one is for this player. */
  private gift = 0;
  private next: number[] = [];

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, wxTool, uiRoot } = app;
    this.preview = new RewardRow(app, numbered(view, 'grid'));
    this.gift = player?.GetInviteAwardId() ?? 0;
    view.list_gift.makeCell = () => new YaoQingRender(app);
    scope.click(view.btn_copy, () => {
      wxTool.setClipboardData(player?.GetPlayerId());
      uiRoot.topUnder.showTip('邀请码已复制~');
    });
    scope.click(view.btn_get, () => {
      const diamonds = player?.GetRemainInviteRecharge() ?? 0;
      if (!diamonds) return uiRoot.topUnder.showTip(L.GetLang(NOTHING));
      this.take([item.diamonds, diamonds], REBATE);
    });
    scope.click(view.btn_reward, (hit) => {
      // Keeps the tap from reaching the handler on box_root, which would hide the box again.
      hit.stop();
      const { level } = this;
      // With enough points the button claims the award; with too few it only opens or closes the
      // box with the preview.
      if (level && (player?.GetInvietJiFen() ?? 0) >= level.jifen) this.take(level.award, LEVEL);
      else this.toggle(view.box_reward);
    });
    scope.click(view.btn_tips, (hit) => {
      hit.stop();
      this.toggle(view.box_tips);
    });
    scope.tap(view.box_root, () => (view.box_reward.visible = view.box_tips.visible = false));
    for (const slot of [PLAYERDATA_INT_UINT169, PLAYERDATA_INT_TOTAL_INVITE_RECHARGE, PLAYERDATA_INT_REMAIN_INVITE_RECHARGE, PLAYERDATA_INT_BYTE7]) {
      scope.slot(player, slot, () => this.onChange());
    }
    this.refresh();
  }

  /** The level that comes next. */
  private get level() {
    // The player's number is that of the last level taken. After the final one there is no row, so
    // users of this have to allow for undefined.
    return Template.getTglevelTempById((this._app.player?.GetInvietAward() ?? 0) + 1);
  }

  private toggle(box: Node): void {
    if (box.visible) box.visible = false;
    else appear(this.scope, box, { duration: 250 });
  }

  private take(goods: readonly number[], what: typeof LEVEL | typeof REBATE): void {
    this.scope.take(() => {
      // Noted together with the call, so that asked stands for a request that has really gone out.
      this.asked = goods;
      this._app.network.call_tuiguang_award(what);
    });
  }

  private onChange(): void {
    const gift = this._app.player?.GetInviteAwardId() ?? 0;
    // A higher id means that a cell of the list has claimed a gift, and cells don't set asked:
    // going from 2 to 3 shows next, which was worked out for 3. Otherwise asked is shown, or
    // nothing if the change came without a request, as with a new guest.
    const won = gift > this.gift ? this.next : this.asked;
    if (won) this._app.uiRoot.topUnder.showReward(won);
    this.asked = undefined;
    // Has to come after the comparison above and before refresh, which looks up the gift after
    // this one.
    this.gift = gift;
    this.refresh();
  }

  private refresh(): void {
    const { view, level } = this;
    const player = this.player;
    const [points, need] = [player.GetInvietJiFen(), level?.jifen ?? NEVER];
    view.txt_desc.text = L.GetLang(SETTLED, player.GetInviteCount());
    view.txt_code.text = player.GetPlayerId();
    view.txt_yao.text = L.GetLang(PAID, PER_YUAN * player.GetTotalInviteRecharge());
    view.txt_num.text = `${player.GetRemainInviteRecharge()}`;
    view.txt_lv.text = `${player.GetInvietAward() + 1}`;
    view.txt_exp.text = `${points}/${need}`;
    // 50 of 200 points fill a quarter, and points beyond the need stop at 1. Without a further
    // level, NEVER leaves the bar almost empty.
    view.pro_exp.value = Math.min(1, points / need);
    view.btn_reward.visible = !!level;
    this.preview.show(level?.award);
    // Worked out before the gift is claimed, while the stars are still those the player had until
    // then. Asked afterwards, isHaveStarById could already count a star from the gift itself.
    // After the last gift the list is empty.
    this.next = rewardFor((star) => this._app.starMgr.isHaveStarById(star), Template.getYqhlTempById(this.gift + 1)?.reward ?? []);
    view.list_gift.array = Template.data.tb_yqhl;
  }
}
