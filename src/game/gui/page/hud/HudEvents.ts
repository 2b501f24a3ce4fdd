import type { Node } from '../../../../engine';
import type { HudUI } from '../../../../ui';
import type { RecordOf } from '../../../../hanlder/kind';
import type { SMSG_OPERATION_FAILED } from '../../../../hanlder/messages';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { offerReward } from '../../../data/shop/offerRules';
import { Template } from '../../../data/Template';
import { GlobalDef } from '../../../object/GlobalDef';
import { BIT_IS_BANGDING_INVITE, BIT_LINGQU_3_FILM, SYSTEM_HD_TYPE_MERGE } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';
import { Path } from '../../../PathConst';

const DAY = Sync.DAY_SECONDS;
const WEEK = 7 * DAY;
/** Seconds after the registration in which an inviter's code can be typed. */
const INVITED = 2 * DAY;
/** Films for which there is a present. */
const PRESENT = 3;

/** The column at the right, from above. */
const COLUMN = ['btn_top', 'btn_huodong', 'btn_fuli', 'btn_licai', 'btn_kb'] as const;
const STEP = 107;
const TOP = 50;
const COLUMN_HEIGHT = 698;
/** The menu of the column. Buttons of events that are over stay away. */
const WELFARE = ['btn_zuanshi', 'btn_gfzs'] as const;
const WELFARE_STEP = 98;
const WELFARE_TOP = 61;
/** The events beside the column, in the order in which they come: rows from the right. */
const GRID = ['btn_qiri', 'btn_yaoqingma', 'btn_charge_reward', 'box_haoli', 'box_filian', 'btn_yueka', 'btn_first', 'btn_dacall'] as const;
const ROW = 4;
const CELL = { width: 108, height: 112 };
const FIRST = { x: 245, y: 50 };
/** From the box of the events to that of the present, which slides by itself. */
const PRESENT_BOX = 207;

/** Kinds of recharges: offers of the first recharge, cards. */
const OFFER = 2;
const CARD = 3;

const { OPRATE_SOCIAL, OPRATE_SOCIAL_APPLY_FRIEND, OPRATE_SOCIAL_APPLY_FRIEND_TONGZHI, OPRATE_SOCIAL_GIFT_MAX, OPRATE_HUODONG, OPRATE_HUODONG_KANJIA_SUCCESS } =
  Operation_Fields;
const { OPRATE_SOCIAL_FRIEND_MAX, OPRATE_SOCIAL_OTHER_FRIEND_MAX, OPRATE_SOCIAL_APPLY_FRIEND_MAX } = Operation_Fields;
const { OPRATE_JITUAN_TOTAL_TASK, OPRATE_JITUAN_TOTAL_TASK_WAIVER } = Operation_Fields;
/** Results that are told in a tip: type, reason, tip, and whether it names somebody. */
const TIPS: readonly (readonly [type: number, reason: number, tip: number, named?: true])[] = [
  [OPRATE_SOCIAL, OPRATE_SOCIAL_APPLY_FRIEND, 65, true],
  [OPRATE_SOCIAL, OPRATE_SOCIAL_APPLY_FRIEND_TONGZHI, 66, true],
  [OPRATE_SOCIAL, OPRATE_SOCIAL_FRIEND_MAX, 56],
  [OPRATE_SOCIAL, OPRATE_SOCIAL_OTHER_FRIEND_MAX, 57],
  [OPRATE_SOCIAL, OPRATE_SOCIAL_APPLY_FRIEND_MAX, 94],
  [OPRATE_SOCIAL, OPRATE_SOCIAL_GIFT_MAX, 58],
  [OPRATE_HUODONG, OPRATE_HUODONG_KANJIA_SUCCESS, 193],
  [OPRATE_JITUAN_TOTAL_TASK, OPRATE_JITUAN_TOTAL_TASK_WAIVER, 250],
];

/** Events, offers and welfare: which of them show, where, and how long they last. */
export class HudEvents extends HudPart {
  /** It was handled that the recharge event is over. */
  private _change_flag = false;

  // ---- Places -------------------------------------------------------------------------------------------------------------

  /** Everything that shows for a reason of its own. */
  show(): void {
    this.updateRightBtnsShow();
    this.updaeShouhcongUi();
    this.updateSevenTargetTimer();
    this.onCountDown();
    this.initHaoLiState();
    this.checkYaoQingMa();
    this.updateZTHDBtnPos();
    this.updataActivityBtn();
  }

  updateRightBtnsShow(): void {
    const { view } = this;
    for (const name of COLUMN) view[name].visible = this.hud.arrivals.has(name);
    const column = [...COLUMN.filter((name) => view[name].visible), 'box_mrtz' as const];
    column.forEach((name, place) => (view[name].y = TOP + STEP * place));
    view.img_rightBg.visible = column.length > 1;
    view.img_rightBg.height = COLUMN_HEIGHT - STEP * (COLUMN.length + 1 - column.length);
    view.box_fuli.y = view.btn_fuli.y + 12;
    view.btn_friend_rank.visible = false;
  }

  updateFuliBtnsShow(): void {
    const { box_fuli, img_flBg } = this.view;
    for (const child of box_fuli.children) if (child !== img_flBg) child.visible = false;
    WELFARE.forEach((name, place) => Object.assign(this.view[name], { visible: true, x: 61, y: WELFARE_TOP + WELFARE_STEP * place }));
    img_flBg.setSize(WELFARE_TOP + WELFARE_STEP * WELFARE.length - 36, 148);
  }

  /** Puts the events that show side by side. */
  updataActivityBtn(): void {
    const { view } = this;
    view.btn_yueka.visible = this.hud.arrivals.has('btn_yueka');
    GRID.filter((name) => view[name].visible).forEach((name, place) => {
      const x = FIRST.x - CELL.width * (place % ROW);
      this.iconOf(name).moveTo(name === 'box_haoli' ? x + PRESENT_BOX : x, FIRST.y + CELL.height * Math.floor(place / ROW));
    });
    this.hud.glows.follow();
  }

  /** What there is to see of a way into an event: the present has all the screen to slide across. */
  iconOf(name: keyof HudUI): Node {
    return this.view[name === 'box_haoli' ? 'img_haoli' : name] as Node;
  }

  // ---- Offers -------------------------------------------------------------------------------------------------------------

  updaeShouhcongUi(): void {
    const { btn_first, img_scicon } = this.view;
    const offer = this.app.activityMgr.getCurZhongZhiId();
    btn_first.visible = offer > 0 && this.hud.arrivals.has('btn_first');
    if (offer) img_scicon.skin = `${Path.ui}hud/tu_sc${offer - 5}.png`;
    else this.hud.glows.clear('first');
  }

  /** Whoever was invited may say by whom, for two days. */
  checkYaoQingMa(): void {
    const isNew = this.now - this.player.GetRegTime() < INVITED && !this.player.GetPlayerBit(BIT_IS_BANGDING_INVITE);
    this.view.btn_yaoqingma.visible = isNew && this.hud.arrivals.has('btn_yaoqingma');
  }

  /** The present for the first films waits from the second day on. */
  initHaoLiState(): void {
    const { box_haoli, lab_haoli } = this.view;
    box_haoli.visible = !this.player.GetPlayerBit(BIT_LINGQU_3_FILM) && this.hud.arrivals.has('box_haoli');
    const films = this.player.GetFilmThreeCount();
    const tomorrow = Sync.nextTime(0, this.player.GetRegTime()) - 1;
    if (this.now <= tomorrow) lab_haoli.text = L.GetLang(295);
    else lab_haoli.text = films < PRESENT ? `${L.GetLang(286)}${films}/${PRESENT}` : L.GetLang(296);
    lab_haoli.color = this.now > tomorrow && films >= PRESENT ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_WHITE;
  }

  // ---- Countdowns ---------------------------------------------------------------------------------------------------------

  /** Shows a control as long as its event lasts, and for how long that will be. */
  private countDown(name: 'btn_qiri' | 'btn_charge_reward' | 'btn_dacall', label: { text: string }, end: number): boolean {
    const left = end - this.now;
    this.view[name].visible = left > 0 && this.hud.arrivals.has(name);
    if (left > 0) label.text = Sync.getTimeShortStr9(left);
    return left > 0;
  }

  updateSevenTargetTimer(): void {
    const { lab_qiri_timer, txt_k_time, img_xshl } = this.view;
    this.countDown('btn_qiri', lab_qiri_timer, this.player.GetRegTime() + WEEK);
    if (this.countDown('btn_charge_reward', txt_k_time, this.app.activityMgr.getChargeRewardEndTime())) {
      img_xshl.skin = this.player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE ? 'ui/hud/btn_hfhl.png' : 'ui/hud/btn_kfyl.png';
      this._change_flag = false;
    } else if (!this._change_flag) {
      this._change_flag = true;
      this.hud.quest.RewardState();
      this.hud.glows.clear('charge');
    }
  }

  onCountChongRank(): void {
    const runs = this.app.globalMgr.globalObj.GetChongBangRankState() === GlobalDef.CHONGBANG_TYPE_CB;
    this.view.img_chongB_type.skin = `ui/hud/tu_phb${runs ? 1 : 2}.png`;
  }

  /** The cheering for stars. */
  onCountDown(): void {
    const { btn_dacall, lb_countdown } = this.view;
    btn_dacall.visible = this.app.passExamine && this.countDown('btn_dacall', lb_countdown, this.player.GetCallEndTime());
  }

  // ---- The themed event ---------------------------------------------------------------------------------------------------

  /** Finds the themed event that runs. */
  updateZTHDState(): void {
    const { activityMgr, uiRoot } = this.app;
    const isOther = activityMgr.updateactivityHuoDonginfo();
    const { curActId } = activityMgr;
    if (isOther) this.updateZTHDBtnPos();
    if (curActId >= 0) this.view.lb_fulian.text = Sync.getTimeShortStr9(activityMgr.GetActEndTm(curActId) - this.now);
    // The page shows the panels of the event with which it was opened. Whoever comes back after days finds the next one running.
    if ((!isOther && curActId >= 0) || !uiRoot.general.isOpened(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE)) return;
    uiRoot.general.close(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
    uiRoot.topUnder.showTip('这场活动结束啦，下一场见~');
  }

  updateZTHDBtnPos(): void {
    const { activityMgr, passExamine } = this.app;
    const { curActId } = activityMgr;
    const row = curActId < 0 ? null : Template.getHd_typeTempById(activityMgr.GetActId(curActId));
    if (row) this.view.btn_fulian.skin = `${Path.ui}hud/${row.icon}.png`;
    this.view.box_filian.visible = passExamine && row !== null && this.hud.arrivals.has('box_filian');
  }

  // ---- What the server says -----------------------------------------------------------------------------------------------

  onOptHandler({ type, reason, data }: RecordOf<typeof SMSG_OPERATION_FAILED>): void {
    const tip = TIPS.find((row) => row[0] === type && row[1] === reason);
    if (tip) this.app.uiRoot.topUnder.showTipById(tip[2], ...(tip[3] ? [EnumToString.richName(data)] : []));
  }

  /** A friend bargains for the player. */
  onTips(): void {
    if (this.player.GetKanJiaInvite()) this.scope.after(3000, () => this.app.uiRoot.topUnder.showTipById(194));
    this.hud.updataRedPoint();
  }

  /** Something was bought for real money. */
  BuySuccess(recharge: number): void {
    const row = Template.getRechargeTempById(recharge);
    if (!row) return;
    // Cards are celebrated by the manager of events, wherever the player is.
    if (row.type === CARD) return;
    if (row.type !== OFFER) return this.app.uiRoot.topUnder.showReward(row.zizuan ? [item.diamonds, row.zizuan] : []);
    const rewards = offerReward(recharge, this.app.globalMgr.globalConfigObj.GetOpenTime(), this.now);
    this.app.uiRoot.topUnder.showReward(rewards, { raw: true, closed: () => this.afterOffer() });
  }

  /** Brings the page of the offers up to date, or closes it after the last one. */
  private afterOffer(): void {
    const { uiRoot, activityMgr } = this.app;
    const left = activityMgr.getCurZhongZhiId() > 0;
    const page = uiRoot.general.getPage(PageDef.CHONGZHI_PAGE as number);
    if (!left) uiRoot.topUnder.showTipById(197);
    if (!left) return page?.close();
    page?.updateState?.();
    page?.succesDff?.();
  }
}
