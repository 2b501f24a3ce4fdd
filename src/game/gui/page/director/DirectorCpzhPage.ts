/*
 * Lists the sets of pieces with their state and shows the gains they add up to. Opening builds the
 * gains display first, since update() hands its sums to it. From then on a change in the player's
 * set fields or a reconnect runs update(), which works out each state anew from the player and
 * collectionMgr, sorts the list and sends the new sums to the gains. Nothing is cached here
 * between updates.
 */
import type { DaoYan_BWZHUI } from '../../../../ui';
import { setGains } from '../../../data/director/directorRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_CANGPIN_GROUP } from '../../../object/PlayerDataField';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { AttributeGains } from '../../component/AttributeGains';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { CpzhRender, type SetEntry } from './CpzhRender';

const FLIGHT = { x: 80, y: 640 };

/** Sets of pieces. Who has had all of one can activate it for good. */
export class DirectorCpzhPage extends Page<DaoYan_BWZHUI> {
  protected override scene = 'DaoYan_BWZHUI' as const;

  private gains!: AttributeGains;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.gains = new AttributeGains(app, scope, view, {
      places: numbered(view, 'txt_attr_').map((label, type) => ({ type, icon: numbered(view, 'img_attr_')[type], label })),
      from: FLIGHT,
      kind: FightxtDrawtor.FLY_DAOYAN,
      write: (_type, value) => `${value}`,
    });
    this.gains.show(this.sums);
    view.list_zh.makeCell = () => new CpzhRender(app);
    scope.slots(app.player, PLAYERDATA_INT_CANGPIN_GROUP, PLAYERDATA_INT_CANGPIN_GROUP + 2, () => this.update());
    this.update();
    softEdges(scope, view.list_zh);
    slideCells(scope, view.list_zh, { delay: 200 });
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private get sums(): number[] {
    // setGains() asks by set id, which starts at 1, while GetCangpinGroup() counts from 0: set 1
    // is read at 0.
    return setGains((set) => this.player.GetCangpinGroup(set - 1));
  }

  /** Sets that can be activated come first, those that are active last. */
  private update(): void {
    const { collectionMgr } = this._app;
    const { player } = this;
    const entries = Template.data.tb_colleciton_group.map((temp): SetEntry => ({
      temp,
      state: player.GetCangpinGroup(temp.id - 1) ? 0 : collectionMgr.isSetReady(temp.id) ? 2 : 1,
    }));
    // State 2 is ready, 1 is incomplete and 0 is active. If set 1 is active, 2 incomplete and 3
    // ready, the order is 3, 2, 1; equal states go by rising id.
    this.view.list_zh.array = entries.sort((one, other) => other.state - one.state || one.temp.id - other.temp.id);
    this.gains.flyTo(this.sums);
  }
}
