/*
 * Fills two sets of cells with the same reward and shows either the claim box or the other box,
 * depending on a bit kept by clientDataRemoteMgr. Tapping the button only sends the request; the
 * page closes and presents the reward when the player's award bit reports a change.
 */
import type { activity } from '../../../../ui';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { BIT_IS_COLLECT_AWARD } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';

/** How far below the upper edge of the screen the hand points at the menu. */
const HAND = 32;

/** A gift for entering the game from the player's own list, and how that is done. */
export class GuanzhugongzhonghaoPage extends Page<activity.ShouCangYouLiUI> {
  protected override scene = 'activity.ShouCangYouLiUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, clientDataRemoteMgr, network, uiRoot } = app;
    const reward = Template.getGzlbTempById(1)?.reward;
    for (const cells of [numbered(view, 'grid'), numbered(view, 'reward')]) new RewardRow(app, cells).show(reward);
    const show = (): void => {
      view.box_reward.visible = clientDataRemoteMgr.getCommonBit(ClientDataRemoteMgr.COLLECT_REWARD);
      view.box_my.visible = !view.box_reward.visible;
    };
    scope.slot(clientDataRemoteMgr, ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, show);
    show();
    // Subtracting the offset turns a distance from the screen's edge into a position within the
    // view: with an offset of 20, y becomes 12.
    view.iamge_shou.y = HAND - app.top_offsetY;
    view.ani1.play({ loop: true });
    const taken = (): boolean => player?.GetPlayerBit(BIT_IS_COLLECT_AWARD) ?? false;
    // Once the award bit is set, a tap sends no further request.
    scope.click(view.btn_get, () => void (taken() || scope.take(() => network.call_collect_award())));
    scope.mark(BIT_IS_COLLECT_AWARD, () => {
      this.close();
      uiRoot.topUnder.showReward(reward, { raw: true, isFly: false });
    });
  }
}
