/*
 * Lists the exchanges of this tab's subtype and sends the one the player picks. Each refresh makes
 * the rows anew with a callback bound to their id; the reward arrives as a result of its own,
 * while a change in the items redraws the rows, so what can be afforded stays current.
 */
import type { activity } from '../../../../ui';
import { SERVERS_EXCHANGED } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { EventTab } from './EventTab';
import { RenderFuli, type Exchange } from './RenderFuli';

/** What an event collects can be turned into something else. */
export class FuLianKuangHuanQMFL extends EventTab<activity.ZhuTiHuoDong_FLUI> {
  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    view.list_czhl.makeCell = () => new RenderFuli(app);
    this.showTimeLeft(view.lab_remain_time);
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.refresh());
    scope.result(SERVERS_EXCHANGED, (got) => app.uiRoot.topUnder.showReward(got));
    // Fills the list before the cells slide in. Later refreshes replace the rows without sliding
    // them again.
    this.refresh();
    softEdges(scope, view.list_czhl);
    slideCells(scope, view.list_czhl);
  }

  override onReconnect(): void {
    this.refresh();
  }

  private refresh(): void {
    const {
      scope,
      _app: { activityMgr, network },
    } = this;
    // Nothing is sent unless runs() agrees; the outer void drops the value of the && so that the
    // callback returns nothing.
    const exchange = (id: number): void => void (this.runs() && scope.pay(() => network.call_yunying_huodong_base(activityMgr.curActId, this.type, id, 0)));
    this._view.list_czhl.array = Template.data.tb_hd_qmfl
      .filter(({ type }) => type === this.subType)
      .map((wish): Exchange => ({ wish, exchange: () => exchange(wish.id) }));
  }
}
