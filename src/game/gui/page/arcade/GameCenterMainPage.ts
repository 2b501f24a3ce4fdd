/*
 * Ties three buttons to two tabs: the first two open the gallery, each with its own kind of round,
 * and the third opens the ranking. A selection goes through choose, which opens the tab and then
 * hands the kind of round to the gallery. The red dots are worked out anew every second, and when
 * the rank rewards change.
 */
import type { YouXiZhongXinUI } from '../../../../ui';
import { ADVANCED_ROUND, canTakeReward, ORDINARY, type RankRecord } from '../../../data/arcade/arcadeRules';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_STR_YXZX_RANK_REWARD } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { moneyBar } from '../../component/moneyBar';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { GameCenterPlay } from './GameCenterPlay';
import { GameCenterRankPage } from './GameCenterRankPage';

const TAB_YX = 0;
const TAB_PH = 1;
const MAX_TAB = 2;
/** The button of the ranking; those before it choose a kind of round. */
const TYPE_PH = 2;

/** The arcade: the shooting gallery in two kinds of rounds, and its ranking. */
export class GameCenterMainPage extends TabPage<YouXiZhongXinUI> {
  protected override scene = 'YouXiZhongXinUI' as const;
  protected override _asset = [atlas('youxizhongxin'), 'res/atlas/effect/youxizhongxin_jizhong.atlas', 'res/atlas/effect/dianjifankui.atlas'];
  protected override _isTweenOpen = false;

  private play!: GameCenterPlay;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.play = new GameCenterPlay(app, view);
    this.setTabData(MAX_TAB, view.btn_tab);
    this.addTabPage(TAB_YX, this.play, view.box_Play);
    this.addTabPage(TAB_PH, new GameCenterRankPage(app, view), view.box_Rank);
    scope.on(view.btn_tab, 'select', (type: number) => this.choose(type));
    // Who comes back to a round finds it in its own theatre.
    const { player } = this;
    // Set once the tabs and the select handler are in place, so a selection finds both. The index
    // is one less than the kind of round.
    view.btn_tab.selectedIndex = player.GetYxzxBeginTm() && player.GetYxzxGameType() === ADVANCED_ROUND ? ADVANCED_ROUND - 1 : ORDINARY - 1;
    moneyBar(app, scope, { diamonds: view.label_Diamond, buyDiamonds: view.img_Diamond });
    scope.click(view.box_YuLan, () => void app.uiRoot.general.open(PageDef.GAME_CENTER_RANKJLYL_PAGE));
    scope.text(player, PLAYERDATA_STR_YXZX_RANK_REWARD, () => this.checkRed());
    // Whether a reward can be taken depends on the server time too, so changes of the player's
    // data are not enough.
    scope.every(1000, () => this.checkRed());
    this.checkRed();
  }

  private choose(type: number): void {
    popTab(this.scope, this.view.btn_tab.items[type]);
    this.selectTab(type < TYPE_PH ? TAB_YX : TAB_PH);
    // Comes after selectTab, since opening the gallery makes the field that setType uses and sets
    // its kind to 0. Button 0 becomes kind 1.
    if (type < TYPE_PH) this.play.setType(type + 1);
  }

  private checkRed(): void {
    const { view, _app: app } = this;
    const { player, itemMgr, sync } = app;
    if (!player) return;
    const hasTicket = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.arcadeTicket) > 0;
    view.image_Red0.visible = hasTicket;
    // The second kind of round is marked only for those whose VIP level lets them in.
    view.image_Red1.visible = hasTicket && player.GetVip() >= Template.getGame_configTempById(1).VIP_level;
    view.image_Red2.visible = canTakeReward(readRecord<RankRecord>(player.GetYxzxRankReward()), sync.serverTimeBys);
  }
}
