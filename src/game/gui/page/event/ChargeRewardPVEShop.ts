import type { activity } from '../../../../ui';
import { CHALLENGE_GIFT_BOUGHT } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { ITEM_TYPE_STAR } from '../../../object/ItemField';
import { BIT_IS_PVE_WIN, PLAYERDATA_INT_BYTE14, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_PVE_GIFT_BYTE } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { moneyBar } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import { ChallengePack } from './ChallengePack';

const PACKS = [0, 1, 2, 3];

/** Packs for the film challenge. The first one holds its lead, and three of them lower its target. */
export class ChargeRewardPVEShop extends Page<activity.ChongXiaoHaoLi_LBUI> {
  protected override scene = 'activity.ChongXiaoHaoLi_LBUI' as const;
  protected override _asset = [atlas('chongxiaohaoli')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, uiRoot, filmMgr, dailyPages } = app;
    const { list_items: list } = view;
    // The page of the event waits behind it.
    const event = uiRoot.general.getPage(PageDef.CHARGE_REWARD_PAGE);
    if (event) event.visible = false;
    scope.add(() => {
      if (event) event.visible = true;
      // A pack may have lowered the target to what the day has brought.
      if (player?.GetPlayerBit(BIT_IS_PVE_WIN)) dailyPages.checkPopPveWin();
    });
    moneyBar(app, scope, { diamonds: view.lab_diamon, buyDiamonds: view.img_add });
    list.makeCell = () => new ChallengePack(app);
    const show = (): void => void (filmMgr.pveDataInfo && (list.array = PACKS));
    for (const slot of [PLAYERDATA_INT_BYTE14, PLAYERDATA_INT_PVE_GIFT_BYTE, PLAYERDATA_INT_DIAMOND]) scope.slot(player, slot, show);
    show();
    list.cells.forEach((cell, place) => appear(scope, cell, { delay: 80 * place }));
    scope.result(CHALLENGE_GIFT_BOUGHT, ({ award }) => {
      const [id, count] = award;
      const row = award.length === 2 ? Template.getItemTempById(id) : null;
      // The card of a star who was there before comes as so many pages of their contract.
      if (row?.type === ITEM_TYPE_STAR) uiRoot.general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(row.pos, count === 1 ? 0 : 1, false));
      else uiRoot.topUnder.showReward(award);
    });
  }
}
