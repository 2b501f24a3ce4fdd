/*
 * Lists three script achievements as cards and keeps them sorted while the page is open. A change
 * of the player field for a kind shows a reward and then refills the list; a reconnect refills it
 * without showing one.
 */
import type { DaoYan_JBCJUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_JUBENCHENGJIU } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { RewardRender } from './RewardRender';

const KINDS = [1, 2, 3];

/** What the player has achieved with scripts: a card for each of three kinds. */
export class DirectorAchievRewardPage extends Page<DaoYan_JBCJUI> {
  protected override scene = 'DaoYan_JBCJUI' as const;
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { uiRoot } = app;
    const { player } = this;
    view.list_reward.makeCell = () => new RewardRender(app);
    for (const kind of KINDS) {
      // Kind 1 watches the base field itself, kind 3 the field two after it.
      scope.slot(player, PLAYERDATA_INT_JUBENCHENGJIU + kind - 1, () => {
        // Looks up the row for the value the player has now; if there is none, the reward passed
        // on is undefined.
        uiRoot.topUnder.showReward(Template.getBook_achievementTempById(player.GetJubenchengjiu(kind - 1))?.reward);
        this.fill();
      });
    }
    this.fill();
    slideCells(scope, view.list_reward, { delay: 80 });
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
  }

  /** Achievements that can be claimed come first. */
  private fill(): void {
    const { directorMgr } = this._app;
    // A higher state goes first and ties keep the order of kinds: states 0, 1, 0 give 2, 1, 3. The
    // copy keeps sort() from reordering KINDS itself.
    this.view.list_reward.array = [...KINDS].sort((one, other) => directorMgr.checkState(other) - directorMgr.checkState(one) || one - other);
  }
}
