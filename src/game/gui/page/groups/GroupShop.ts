import { Tween } from '../../../../engine';
import { GROUP_GOODS_BOUGHT } from '../../../../hanlder/results';
import type { JiTuan_SDUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import type { GroupShopInfo } from '../../../data/groups/groupRecords';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GroupMgr } from '../../../managers/GroupMgr';
import { JITUAN_STR_OFFSET, JITUANMAIN_STR_MEMBER_BUY_STOP } from '../../../object/JiTuanMainField';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { JTSDRender, type GroupGood } from './JTSDRender';

/** Texts: new goods come today, tomorrow. */
const TODAY = 894;
const TOMORROW = 895;

/** The group's shop: goods for shares. */
export class GroupShop extends Page<JiTuan_SDUI> {
  protected override scene = 'JiTuan_SDUI' as const;
  protected override _isTweenOpen = false;
  protected override _avaScale = 0.7;

  private stopClock = (): void => {};

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, uiRoot } = app;
    view.list_shop.makeCell = () => new JTSDRender(app);
    scope.result(GROUP_GOODS_BOUGHT, (goods) => uiRoot.topUnder.showReward(goods));
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.updateMoney());
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.updateAni());
    // The server marks what was bought when there are new goods, too.
    scope.text(groupMgr, JITUANMAIN_STR_MEMBER_BUY_STOP + JITUAN_STR_OFFSET * (groupMgr.getMyMemberInfo()?.index ?? 0), () => this.updateAni());
    scope.add(() => uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.checkTipAni?.());
    // What comes tomorrow comes today.
    scope.newDay(() => this.initTimer());
    this.updateMoney();
    this.updateList();
    softEdges(scope, view.list_shop);
    this.openefff();
  }

  private updateMoney(): void {
    this.view.lab_share.text = `${Math.max(0, this._app.groupMgr.getGufenByIndex())}`;
  }

  /** Fills the shelf. Says whether the player has bought nothing of it. */
  private updateList(): boolean {
    const { groupMgr } = this._app;
    const shop = readRecord<GroupShopInfo>(groupMgr.GetJiTuanShopInfo());
    const bought = readRecord<Record<number, number>>(groupMgr.GetMemberBuyStop(groupMgr.myIndex)) ?? {};
    const goods = (shop?.limit ?? []).map((limit, index): GroupGood => {
      const [id, count, costId, cost] = [shop!.goodIds, shop!.cost].flatMap((pairs) => pairs.slice(2 * index, 2 * index + 2));
      return { index, id, count, bought: bought[index] ?? 0, limit, costId, cost };
    });
    this.view.list_shop.array = goods;
    return goods.every((good) => !good.bought);
  }

  private updateAni(): void {
    if (this.updateList()) this.openefff();
  }

  /** Says when new goods come, and then when the next ones do. */
  private initTimer(): void {
    const { scope, view, _app: app } = this;
    const now = app.sync.serverTimeBys;
    // The player sees what there is: nothing needs to call to the shop.
    app.clientDataRemoteMgr.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_OPEN_GROUP_SHOP_TIME, Math.floor(now));
    const hours = Template.getConfigTempById(1).group_shop.map((hour) => ({ hour, at: Sync.nextTime(hour, now) }));
    const next = hours.reduce((first, other) => (other.at < first.at ? other : first));
    // A line for each part of the sentence.
    view.lab_time.text = L.GetLang(Sync.IsSameday(next.at, now) ? TODAY : TOMORROW, next.hour).replace('，', '，\n');
    this.stopClock();
    this.stopClock = scope.countDown(
      next.at,
      () => {},
      () => this.initTimer(),
    );
  }

  /** The shop comes in, then its goods come up one after the other. */
  private openefff(): void {
    const { scope, view } = this;
    this.initTimer();
    Tween.from(view.box_shop, { x: -732 }, 400, { ease: 'sineOut', scope });
    Tween.from(view.image_avacom, { x: -200 }, 400, { ease: 'sineOut', scope });
    view.list_shop.cells.forEach((cell, place) => appear(scope, (cell as JTSDRender).view.box_all, { duration: 80, ease: 'sineOut', delay: 300 + 50 * place }));
    appear(scope, view.box_deco, { delay: 700 });
  }
}
