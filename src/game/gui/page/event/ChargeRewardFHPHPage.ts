/*
 * Asks the server for the recharge ranking and shows its first twenty places along with the
 * player's own rank and reward. Opening hides the list and sends the request; the answer arrives
 * as a result and fills everything through show. A reconnect asks again, so show may run several
 * times while the tab is open.
 */
import type { activity } from '../../../../ui';
import { RICH_LISTED, type RichList } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { EventTab } from './EventTab';
import { FHPHRender, type GivingPlace } from './FHPHRender';

const PLACES = 20;
/** What the request calls this list. */
const RECHARGED = 1;
const OWN = '我的排名：';

/** Who has recharged most during the event, and what that brings. */
export class ChargeRewardFHPHPage extends EventTab<activity.ChongXiaoHaoLi_PHUI> {
  private rewards: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    this.rewards ??= new RewardRow(app, numbered(view, 'img_reward'));
    view.list.makeCell = () => new FHPHRender(app);
    // Hidden until the answer is there, so that no old or empty ranking is seen.
    view.list.visible = view.lb_myRank.visible = false;
    scope.result(RICH_LISTED, (list) => void (list && this.show(list)));
    this.ask();
    app.clientDataRemoteMgr.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_OPEN_FHPH_TIMW, Math.floor(app.sync.serverTimeBys));
    this.page.updateRedPoint();
    this.showTimeLeft(view.lab_remain_time);
  }

  override onReconnect(): void {
    this.ask();
  }

  private ask(): void {
    this._app.network.call_local_rank(RECHARGED, '');
  }

  private rewardOf(place: number): readonly number[] {
    // Both ends of an interval belong to it: with 4 to 10, places 4 and 10 get the same award. A
    // place outside all intervals gets an empty one.
    return Template.data.tb_czhd.find(({ interval: [first, last] }) => place >= first && place <= last)?.award ?? [];
  }

  private show({ my_rank: own, ranks }: RichList): void {
    const { scope, _view: view } = this;
    view.list.visible = view.lb_myRank.visible = true;
    // Makes twenty rows however many players are ranked; a place that nobody holds has no who, but
    // still shows its reward.
    view.list.array = Array.from({ length: PLACES }, (_, index): GivingPlace => ({
      place: index + 1,
      who: ranks[index],
      isOwn: index + 1 === own,
      reward: this.rewardOf(index + 1),
    }));
    softEdges(scope, view.list);
    slideCells(scope, view.list);
    // Leaves two places above the player's own: rank 7 has index 6, and the list scrolls to index
    // 4. Ranks 1 to 3 stay at the top.
    if (own > 0 && own <= PLACES) view.list.scrollToIndex(Math.max(0, own - 3), 50 * own);
    view.lb_myrank.visible = own > 0;
    view.lb_myrank.text = `${OWN}${own}`;
    // A rank of zero or less means unranked. This label also shows for ranks beyond the twentieth.
    view.lb_goon.visible = own <= 0 || own > PLACES;
    // Without a rank the other label is hidden, and this one moves to where it would begin.
    view.lb_goon.x = own > 0 ? view.box_inrank.x : view.lb_myrank.x;
    this.rewards!.show(own > 0 ? this.rewardOf(own) : []);
  }
}
