/*
 * Lists the discount packs of the current event, keeps one of them chosen and sells it for
 * diamonds. Opening wires the signals and chooses a pack. Choosing stores the row, redraws the
 * list and shows the contents. Later changes to the diamonds or the event, and a reconnect, only
 * redraw from current data and leave the choice alone, so the chosen row is the one piece of state
 * that list, price and purchase share.
 */
import type { activity } from '../../../../ui';
import { THEME_BOUGHT } from '../../../../hanlder/results';
import { contentOf, packCost } from '../../../data/event/eventShops';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { appear } from '../../component/appear';
import { RewardRow } from '../../component/rewards';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { EventTab } from './EventTab';
import { GiftPack, type PackEntry } from './GiftPack';

const RICH = '#6a3a08';
const POOR = '#d01818';

/** Packs at a discount, each a few times. */
export class ZhuTiHuoDongLBPage extends EventTab<activity.ZhuTiHuoDong_LBUI> {
  private goods: RewardRow | undefined;
  private chosen: Row<'tb_hd_qmlb'> | undefined;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app, packs } = this;
    this.goods ??= new RewardRow(app, numbered(view, 'img_grid'));
    view.list_czhl.makeCell = () => new GiftPack(app);
    this.showTimeLeft(view.lab_remain_time);
    scope.click(view.bnt_start, () => this.buy());
    scope.slot(app.player, PLAYERDATA_INT_DIAMOND, () => this.showPrice());
    scope.on(app.activityMgr, ActivityMgr.CHANGED, () => this.refresh());
    scope.result(THEME_BOUGHT, (got) => app.uiRoot.topUnder.showReward(got));
    // This comes last because choosing needs the reward row and the cell factory set above. A pack
    // sold 3 times with a limit of 3 is passed over. If all are sold out the first is taken, and
    // with no packs at all the choice is undefined.
    this.choose(packs.find((pack) => this.boughtOf(pack) < pack.time) ?? packs[0]);
  }

  override onReconnect(): void {
    this.refresh();
  }

  private get packs(): Row<'tb_hd_qmlb'>[] {
    return Template.data.tb_hd_qmlb.filter(({ type }) => type === this.subType);
  }

  private boughtOf({ bit }: Row<'tb_hd_qmlb'>): number {
    const { activityMgr } = this._app;
    return activityMgr.GetActGiftBag(activityMgr.curActId, bit);
  }

  private choose(pack: Row<'tb_hd_qmlb'> | undefined): void {
    this.chosen = pack;
    this.refresh();
    if (!pack) return;
    // The contents are shown here and not in refresh, so a purchase or a change of diamonds does
    // not replay the appearing of the grids.
    this.goods!.show(contentOf(pack.item));
    for (const grid of this.goods!.grids) if (grid.visible) appear(this.scope, grid, { duration: 200, ease: 'sineOut' });
  }

  private refresh(): void {
    const { _view: view, chosen } = this;
    view.list_czhl.array = this.packs.map((pack): PackEntry => ({
      pack,
      bought: this.boughtOf(pack),
      isChosen: pack === chosen,
      choose: () => this.choose(pack),
    }));
    // With a limit of 3, two bought leaves the button, three bought brings the stamp. Without a
    // choice both stay hidden.
    const isLeft = !!chosen && this.boughtOf(chosen) < chosen.time;
    view.bnt_start.visible = isLeft;
    view.img_sellout.visible = !!chosen && !isLeft;
    this.showPrice();
  }

  private showPrice(): void {
    const { _view: view, chosen } = this;
    if (!chosen) return;
    const cost = packCost(chosen);
    view.lb_cost.text = `${cost}`;
    view.lb_cost.color = this.player.GetDiamond() >= cost ? RICH : POOR;
  }

  private buy(): void {
    const { _view: view, _app: app, chosen } = this;
    // Checked again at the tap, since the event may have ended while the page stood open.
    if (!chosen || !this.runs()) return;
    const cost = packCost(chosen);
    if (this.player.GetDiamond() < cost) return app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    const isPaid = this.scope.pay(() => app.network.call_yunying_huodong_base(app.activityMgr.curActId, this.type, chosen.id, 0));
    if (isPaid) app.uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.bnt_start);
  }
}
