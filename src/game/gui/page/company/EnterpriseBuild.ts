/*
 * Draws the tower room by room, with the size of the company, its next gift and the ways to the
 * bell and to production. Opening it registers the taps and the listeners, draws everything once,
 * then scrolls down and points at the building a quest wants. Later changes of the player, the
 * stock or the friends' gifts run the same drawing methods again. The drawing reads levels and
 * limits afresh each time, while the only state kept here is the row of rewards and whether the
 * gift's list is unfolded.
 */
import type { QiYeUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { buildingRow, BUILDINGS, followers, unlockedBy } from '../../../data/company/companyRules';
import { listingTerms } from '../../../data/company/stockRules';
import { EnumToString } from '../../../data/EnumToString';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { SocialMgr } from '../../../managers/SocialMgr';
import { GLOBALOBJECT_STR_STOCK_CELEBRITY } from '../../../object/GlobalObjectField';
import {
  PLAYERDATA_INT_BYTE21,
  PLAYERDATA_INT_QI_YE_BUILD_LEVEL,
  PLAYERDATA_INT_QI_YE_GUI_MO_FLAG,
  PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP,
} from '../../../object/PlayerDataField';
import { STOCK_STR_STOCK_GRADE_RANK_AWARD } from '../../../object/StockField';
import { numbered } from '../../base/numbered';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import type { EnterpriseMainPage } from './EnterpriseMainPage';
import { EnterpriseTool } from './EnterpriseTool';

/** Where the tower stops when the page has opened: as far down as it goes. */
const DOWN = 10000;
const TYPE_SELF = 0;
/** The room with the bell. */
const FINANCE = 5;
/** The buildings that the main quests ask for. */
const wanted: { readonly [quest: number]: number } = { 5: 0, 7: 2, 14: 3, 19: 4, 24: 1, 29: 3, 34: 4, 39: 3, 43: 4 };
/** Pixels from one cell of the gift to the next. */
const STEP = 75.5;
/** Pixels that the paper of the gift adds. */
const MARGIN = 10;

/** The company's tower: rooms to build and raise, how large the company is, and its production. */
export class EnterpriseBuild extends TabBox<QiYeUI, EnterpriseMainPage> {
  /** @public */
  static readonly MAX_BUILDING_COUNT = BUILDINGS;

  /** What the next gift holds is shown. */
  private isShowAward = false;
  private rewards: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, socialMgr, globalMgr, guideMgr } = app;
    attach(scope, view, view.box_build);
    // The flag and the scale of the list go back together. If they disagreed, the first tap on the
    // gift would fold a list that is already folded.
    this.isShowAward = false;
    view.box_scale_list.setScale(0);
    // Made at the first opening and kept for later ones. The cells are handed over from the
    // highest number to the lowest.
    this.rewards ??= new RewardRow(app, [view.image_Award3, view.image_Award2, view.image_Award1, view.image_Award0]);
    this.slots.forEach((slot, building) => scope.tap(slot.img_bg, () => this.onSlot(building)));
    scope.click(view.btn_bell, () => this.ring());
    scope.click(view.btn_product, () => this.produce());
    scope.click(view.box_scale_award, () => this.onGift());
    addSpark(scope, view.pro_scale);

    scope.slots(player, PLAYERDATA_INT_QI_YE_BUILD_LEVEL, PLAYERDATA_INT_QI_YE_GUI_MO_FLAG, () => this.updateBuildingInfo());
    const dot = (): void => this.updateRedPoint();
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_GIFT_STATE, dot);
    for (const slot of [PLAYERDATA_INT_BYTE21, PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP]) scope.slot(player, slot, dot);
    scope.text(globalMgr.globalObj, GLOBALOBJECT_STR_STOCK_CELEBRITY, dot);
    scope.text(app.stockMgr, STOCK_STR_STOCK_GRADE_RANK_AWARD, dot);
    // The listeners above answer changes, so the first picture is drawn by hand here.
    this.updateBuildingInfo();
    dot();
    // The pointer is set in the callback of the scrolling, when the rooms have come to rest.
    scope.after(200, () => view.panel_build.scrollTo(DOWN, 500, () => this.point()));
    // No quest in the list of wanted buildings has the number 0, so point finds nothing once this
    // has run.
    scope.add(() => (guideMgr.guide_sysopen_qy = 0));
  }

  override onReconnect(): void {
    this.updateBuildingInfo();
    this.updateRedPoint();
  }

  updateBuildingInfo(): void {
    for (let building = 0; building < BUILDINGS; building++) this.drawSlot(building);
    this._view.btn_bell.visible = this.player.GetQiYeBuildLevel(FINANCE) > 0;
    // The bell can be seen as soon as the finance room stands, but it swings and glows only while
    // the company could be listed. Once the player has shares it stays visible and hangs still.
    this._view.ani_bell.repeat(this.canRing);
    this._view.img_bell_light.visible = this.canRing;
    this.updateQiYeLevel();
  }

  /** How large the company is, and the gift for that. */
  updateQiYeLevel(): void {
    const { _view: view, _app: app } = this;
    const { player } = app;
    if (!player) return;
    const scale = player.getCurQiYeGuiMo();
    const isOver = player.GetQiYeGuiMoFlag(scale.id);
    // Experience beyond the target is cut off: 620 of 500 shows as 500/500, and the bar never
    // passes 1.
    const exp = Math.min(player.GetQiYeGuiMoExp(), scale.target);
    view.lab_scale_name.text = scale.name;
    view.lab_scale.text = isOver ? '已满级' : `${exp}/${scale.target}`;
    view.pro_scale.value = isOver ? 1 : exp / scale.target;
    // Compared with null and not tested for truth, so that an id of 0 would still count as a
    // waiting gift.
    const waits = player.getQiYeAwardId() !== null;
    view.img_scale_light.visible = waits;
    view.box_scale_award.grey = isOver;
    view.ani_award.repeat(waits);
    // The list shows the gift of the size being worked on. While an earlier gift waits, or after
    // the last size, it keeps what it had.
    if (waits || isOver) return;
    this.rewards!.show(scale.award);
    // Two entries of the award make one cell, and the paper grows to four cells at most. Six
    // entries give 3 * 75.5 + 10 = 236.5 pixels, ten entries stop at 312.
    view.img_scale_list.width = Math.min(4, scale.award.length / 2) * STEP + MARGIN;
  }

  updateRedPoint(): void {
    const { stockMgr } = this._app;
    this._view.img_product_red.visible = stockMgr.checkScRed();
    this._view.img_bell_red.visible = stockMgr.checkRankRed1();
  }

  /** Nothing is missing but the ring that opens the trade. */
  private get canRing(): boolean {
    const { player } = this;
    const { isBuilt, isFar } = listingTerms(player);
    return isBuilt && isFar && !this._app.stockMgr.GetStockId() && player.GetDollar() >= Template.getConfigTempById(1).stock_cost[1];
  }

  /** The bell of the finance room leads to the stock market: to the player's own shares, once there are some. */
  private ring(): void {
    this.page.clearGuideEffect();
    const { stockMgr, uiRoot } = this._app;
    if (stockMgr.GetStockId()) this.page.openCG();
    else uiRoot.general.open(PageDef.ENTERPRISE_SS_PAGE);
  }

  /**
   * The place in this list is the number of the building. The taps, the drawing and the quest
   * pointer all rely on that.
   */
  private get slots() {
    const view = this._view;
    return numbered(view, 'view_B');
  }

  private drawSlot(building: number): void {
    const { player, guideMgr } = this._app;
    if (!player) return;
    const slot = this.slots[building];
    const level = player.GetQiYeBuildLevel(building);
    const system = unlockedBy[building];
    // A room tied to a system opens with that system, whatever its level. Any other is open once
    // it has a level, or when the player's district reaches the limit of level 1: with a limit of
    // 3 it is locked in district 2 and open in 3. A room that grows by itself gets no such early
    // opening and stays locked until it has a level.
    const isOpen = system
      ? guideMgr.isSysOpen(systems[system])
      : level > 0 || (!this.growsAlone(building) && player.GetCurJieQu() >= (EnterpriseTool.getBuildTemp(building, 1)?.dw_limt ?? 0));
    const canRise = isOpen && player.checkBuildGradeUp(building);
    const name = EnterpriseTool.getBuildName(building);
    slot.lab_name.text = level ? `Lv.${level} ${name}` : name;
    slot.img_bg.skin = EnterpriseTool.getBuildRoomURL(building, level);
    slot.img_bg.grey = !level;
    slot.box_name.visible = isOpen;
    slot.img_pale.visible = isOpen && !level;
    slot.box_lock.visible = !isOpen;
    slot.lab_lock.text = EnumToString.nameSteps(EnterpriseTool.getBuildExplain(building), this.player.GetArea());
    // A room tied to a system shows the building sign only when it can be paid for. Without a
    // system the sign stands on every open, unbuilt room.
    slot.img_build.visible = isOpen && !level && (canRise || !system);
    slot.img_up.visible = canRise && (level > 0 || !system);
  }

  /**
   * Rooms among the followers have no page of their own to open: a tap on them gives only a tip.
   */
  private growsAlone(building: number): boolean {
    return followers.some((follower) => follower.building === building);
  }

  /** What a room brings that grows by itself. */
  private gainOf(building: number): string {
    // Without a row for the present level there is no bonus to name, and the explanation of the
    // room is shown instead.
    const row = buildingRow(building, this.player.GetQiYeBuildLevel(building));
    return row ? StringU.substitute(EnterpriseTool.getSingleAttrStr(row.add_atr[0], row.add_atr[1]), '') : EnterpriseTool.getBuildExplain(building);
  }

  private onSlot(building: number): void {
    const { general, topUnder } = this._app.uiRoot;
    if (this.isShowAward) this.toggleAward();
    if (this.growsAlone(building)) return topUnder.showTip(this.gainOf(building));
    this.page.clearGuideEffect();
    general.open(PageDef.ENTERPRISE_BUILDING, (page) => page.setData(building));
  }

  private onGift(): void {
    const { network, uiRoot } = this._app;
    const { player } = this;
    // The grey set by updateQiYeLevel doubles as the sign that the last size has been rewarded, so
    // that method must have run before.
    if (this._view.box_scale_award.grey) return uiRoot.topUnder.showTip('已领完~');
    // The id is kept in a constant because the call, the check and the shown reward must mean the
    // same gift, even if the player's next waiting gift is another by then.
    const waiting = player.getQiYeAwardId();
    if (waiting === null) return this.toggleAward();
    this.scope.take(
      () => network.call_qiye_guimo(waiting),
      () => player.GetQiYeGuiMoFlag(waiting),
      () => uiRoot.topUnder.showReward(Template.getQy_guimoTempById(waiting)!.award),
    );
  }

  private toggleAward(): void {
    this.isShowAward = !this.isShowAward;
    // Becomes 1 for unfolding and 0 for folding, and also picks the easing.
    const size = Number(this.isShowAward);
    this.scope.tween(this._view.box_scale_list, { scaleX: size, scaleY: size }, 200, { ease: size ? 'backOut' : 'backIn' });
  }

  private produce(): void {
    const { guideMgr, uiRoot } = this._app;
    const { player } = this;
    if (this.isShowAward) this.toggleAward();
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_SHENGCHAN, true)) return;
    const open = (): void => void uiRoot.general.open(PageDef.ENTERPRISE_PRODUCT, (page) => page.setData(TYPE_SELF));
    // The target page comes first just once: after it was seen, or when there is production
    // experience, the tap leads straight to production. Otherwise production opens when the target
    // page closes.
    if (player.isClickEnterpriseTarget || player.GetQiYeShengChanExp()) return open();
    player.isClickEnterpriseTarget = true;
    uiRoot.general.open(PageDef.ENTERPRISE_TARGET, undefined, { closed: open });
  }

  /** Points at the building that a main quest asks for. */
  private point(): void {
    const building = wanted[this._app.guideMgr.guide_sysopen_qy];
    // Building 0 is a real answer, for quest 5, so the test is for undefined and not for truth.
    if (building !== undefined) this.page.addGuideEffect(this.slots[building].img_bg);
  }
}
