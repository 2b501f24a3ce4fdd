/*
 * Runs the tab for the player's own group: its card, the task in hand, the battle and the bubbles
 * over the rooms. Opening wires the buttons first; if the player has a member record, the rival is
 * then stored in enemy, the group's fields are subscribed to and the parts are drawn once. Later
 * field changes, GroupMgr.CHANGED and a one-second timer run the drawing methods again, and these
 * read fresh values from the managers. The field guideStep decides whether a click on a room opens
 * it or starts an explanation. Subscriptions, clicks, timer and tweens go through scope.
 */
import type { GameApp } from '../../../../GameApp';
import { Tween, type Node } from '../../../../engine';
import type { component, JiTuanUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { ROBOT_GUID, type BattleEnemyInfo } from '../../../data/groups/groupRecords';
import { levelOf, taskGoal } from '../../../data/groups/groupRules';
import { Template, type Row } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { ChatMgr } from '../../../managers/ChatMgr';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GroupMgr } from '../../../managers/GroupMgr';
import { GlobalDef } from '../../../object/GlobalDef';
import {
  JITUAN_CEO,
  JITUAN_FLAG_FIGHT,
  JITUAN_INT_OFFSET,
  JITUAN_TASK_TYPE_DAMAI,
  JITUAN_TASK_TYPE_GOUMAI,
  JITUAN_TASK_TYPE_JUANXIAN,
  JITUAN_TASK_TYPE_PIAOFANG,
  JITUAN_TASK_TYPE_TIAOTIAN,
  JITUANMAIN_INT_BIT0,
  JITUANMAIN_INT_BYTE2,
  JITUANMAIN_INT_FIGHT_JI_FEN,
  JITUANMAIN_STR_JI_TUAN_BU_ZHEN,
  JITUANMAIN_STR_NOTICE,
} from '../../../object/JiTuanMainField';
import { Path } from '../../../PathConst';
import { TabBox } from '../../base/TabBox';
import { groupSign, WHOLE_NAME } from '../../component/groupSign';
import { PageDef } from '../../PageDef';
import { genreOf } from './genreOf';
import type { GroupMainPage } from './GroupMainPage';

/** Texts: nothing to do yet; after a battle; what the countdown runs to. */
const TAKE_A_TASK = 870;
const NEW_REPORT = 871;
/**
 * Used while the phase is JITUANFIGHT_TYPE_PIPEI; with a rival known and the battle not over,
 * other phases use UNTIL_BATTLE.
 */
const UNTIL_CLOSING = 872;
const UNTIL_BATTLE = 873;

/** Places beyond it are not told. */
const LAST_RANK = 100;
/** Where the strip of the task rests, where it comes from, and how long that takes. */
const STRIP = { rest: 554, away: 900, duration: 500 };
/** Where its words begin: above the progress, or alone. */
const WORDS = { x: -115, y: 18, alone: 29 };
/** The time beside the battle: below what it is, or alone. */
const TIME = { y: 104, alone: 88 };

/** What the task is about. */
const EMBLEMS: { readonly [kind: number]: string | undefined } = {
  [JITUAN_TASK_TYPE_DAMAI]: 'tu_1psrw',
  [JITUAN_TASK_TYPE_PIAOFANG]: 'tu_1psrw',
  [JITUAN_TASK_TYPE_JUANXIAN]: 'tu_1jxrw',
  [JITUAN_TASK_TYPE_GOUMAI]: 'tu_1_gmrw',
  [JITUAN_TASK_TYPE_TIAOTIAN]: 'btn_xx',
};

/** The group's house with its rooms, and what waits in them. */
export class GroupMainTabPage extends TabBox<JiTuanUI, GroupMainPage> {
  /** The rival as it was when the tab opened. */
  private enemy: BattleEnemyInfo | null = null;
  /**
   * The count that onProgress saw last. No count from zero up equals -1, so the first call redraws
   * the task.
   */
  private progress = -1;
  /**
   * Index into guide of the room to explain next. At -1 the lookup in guide gives undefined, so
   * onClick lets the click through.
   */
  private guideStep = -1;
  /** The first visit leads from room to room. */
  private readonly guide: readonly { bit: number; button: Node; talk: number }[];

  constructor(app: GameApp, view: JiTuanUI) {
    super(app, view);
    const { GROUP_1, GROUP_2, GROUP_3, GROUP_4, GROUP_5 } = ClientDataRemoteMgr;
    // The order here is the order of the tour, because updataYinDao takes the first entry whose
    // bit is unset. The buttons must be the same nodes that wire() passes to onClick, since they
    // are compared by identity.
    this.guide = [
      { bit: GROUP_1, button: view.btn_task, talk: 1002 },
      { bit: GROUP_2, button: view.btn_invest, talk: 1003 },
      { bit: GROUP_3, button: view.btn_tech, talk: 1004 },
      { bit: GROUP_4, button: view.btn_shop, talk: 1005 },
      { bit: GROUP_5, button: view.box_fight, talk: 1006 },
    ];
  }

  override open(): void {
    super.open();
    const { _view: view, scope } = this;
    view.box_group.visible = view.box_top.visible = true;
    // Undoes the line above when the scope ends, so the boxes don't stay on the view once this tab
    // is left.
    scope.add(() => (view.box_group.visible = view.box_top.visible = false));
    // Both stay hidden until showCard and onNewNotice find a reason to show them; without a member
    // record neither method is run from here.
    view.btn_rename.visible = view.img_chat_rp.visible = false;
    this.wire();
    // Drops the rival of an earlier opening. Without a member record showGroup doesn't run, and an
    // old rival would otherwise still count in checkJiTuanBattle.
    this.enemy = null;
    if (this._app.groupMgr.getMyMemberInfo()) this.showGroup();
  }

  /** Lets every room lead somewhere. */
  private wire(): void {
    const { _view: view, scope, _app: app } = this;
    const { general } = app.uiRoot;
    const leads: readonly (readonly [control: Node, way: () => void])[] = [
      [view.btn_task, () => general.open(PageDef.GROUP_TASK_PAGE)],
      [view.btn_invest, () => general.open(PageDef.GROUP_INVEST_PAGE)],
      [view.btn_tech, () => general.open(PageDef.GROUP_SCIENCE_PAGE)],
      [view.btn_shop, () => general.open(PageDef.GROUP_SHOP)],
      [view.box_help, () => general.open(PageDef.GROUP_HETONG_HUZENG_PAGE)],
      [view.box_fight, () => app.groupMgr.enterBattle()],
      [view.btn_chat, () => this.openChat()],
      [view.btn_rename, () => general.open(PageDef.GROUP_RENAME_PAGE)],
    ];
    // These controls go through onClick so that the guide can step in. The two taps below bypass
    // it: the strip of the task opens the task page even while btn_task is still to be explained.
    for (const [control, way] of leads) scope.click(control, () => this.onClick(control, way));
    scope.tap(view.img_info_bg, () => general.open(PageDef.GROUP_DETAIL_PAGE));
    scope.tap(view.box_taskIn, () => general.open(PageDef.GROUP_TASK_PAGE));
  }

  private onClick(control: Node, way: () => void): void {
    // With guideStep 0 a click on btn_task starts the talk, while a click on btn_shop opens the
    // shop as usual. Rooms can therefore be visited out of turn without moving the guide on.
    if (this.guide[this.guideStep]?.button === control) this.isNpcTalk();
    else way();
  }

  private openChat(): void {
    const { groupMgr, clientDataRemoteMgr, uiRoot } = this._app;
    const notice = groupMgr.GetNotice();
    // Stores the notice's text as seen, which is what onNewNotice compares with. An empty notice
    // is not stored, so the last one seen is kept.
    if (notice) clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_NOTICE_STR, notice);
    uiRoot.general.open(PageDef.CHAT_PAGE, (page) => page.openSelectTab(ChatMgr.TYPE_JITUAN));
  }

  private showGroup(): void {
    const { scope, _app: app } = this;
    const { groupMgr, clientDataRemoteMgr } = app;
    const own = groupMgr.myIndex;
    // Has to be set before the drawing calls below, because showSides, updataFightInfo and
    // checkJiTuanBattle all read it. It is not read again while the tab is open.
    this.enemy = groupMgr.battleEnemyInfo;
    const battle = (): void => this.checkJiTuanBattle();
    scope.text(groupMgr, JITUANMAIN_STR_NOTICE, () => this.onNewNotice());
    // The member fields lie in blocks of JITUAN_INT_OFFSET, so the player's index picks the block:
    // index 2 adds twice the offset. The index is taken when subscribing.
    scope.slot(groupMgr, JITUANMAIN_INT_BIT0 + JITUAN_INT_OFFSET * own, () => this.onTaskState());
    scope.slot(groupMgr, JITUANMAIN_INT_BYTE2 + JITUAN_INT_OFFSET * own, () => this.onProgress());
    scope.text(groupMgr, JITUANMAIN_STR_JI_TUAN_BU_ZHEN, battle);
    scope.slot(groupMgr, JITUANMAIN_INT_FIGHT_JI_FEN, battle);
    scope.slot(clientDataRemoteMgr, ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, () => this.updataYinDao());
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.showCard());
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.checkTipAni());
    // The player's money has a say in what waits, and the clock.
    scope.every(1000, () => {
      this.updataFightInfo();
      this.checkTipAni();
    });
    this.updataYinDao();
    this.showCard();
    // The words are set before the strip slides in, so it arrives with its current text.
    // onTaskState does it the other way round.
    this.updateTaskImg();
    this.taskImgIn();
    this.onNewNotice();
    this.checkTipAni();
    this.showSides();
    this.updataFightInfo();
  }

  // ---- The first visit ----------------------------------------------------------------------------------------------------

  /** Points at the room that the player hasn't heard of yet. */
  private updataYinDao(): void {
    const { clientDataRemoteMgr } = this._app;
    // With the first two bits set this gives 2, the entry of btn_tech. With all five set it gives
    // -1 and the effect is cleared.
    this.guideStep = this.guide.findIndex(({ bit }) => !clientDataRemoteMgr.getCommonBit(bit));
    if (this.guideStep < 0) this.page.clearGuideEffect();
    else this.page.addGuideEffect(this.guide[this.guideStep].button);
  }

  /** Somebody explains the room instead of opening it. */
  private isNpcTalk(): void {
    // Bit and talk are taken out before the talk opens, so closing it marks the room that was
    // explained, even if guideStep has changed by then. The bit is set on closing, not on opening;
    // the watch on CLIENTDATA_COMMON_BIT_0 then leads to the next room.
    const { bit, talk } = this.guide[this.guideStep];
    const { uiRoot, clientDataRemoteMgr } = this._app;
    this.page.clearGuideEffect();
    uiRoot.top.open(PageDef.NPC_TALK_SMALL, (page) => page.setData(talk), { closed: () => clientDataRemoteMgr.setCommonBit(bit) });
  }

  // ---- The card -----------------------------------------------------------------------------------------------------------

  private showCard(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    const level = groupMgr.GetLevel();
    const row = levelOf(level);
    const group = { icon_id: groupMgr.GetIconId(), level, name: groupMgr.GetName() };
    groupSign({ icon: view.img_icon, grade: view.img_grade, name: view.lab_name }, group, WHOLE_NAME);
    groupSign({ icon: view.img_roof_icon }, group);
    view.btn_rename.visible = groupMgr.getMyMemberInfo()?.post === JITUAN_CEO;
    // Depends on the name written by groupSign above: the button sits 10 beyond the label's
    // current width.
    view.btn_rename.x = view.lab_name.x + view.lab_name.width + 10;
    view.lab_lv.text = `Lv.${level}`;
    view.lab_member.text = `${groupMgr.GetTotalMember()}/${row?.people_quantity ?? ''}`;
    const rank = groupMgr.GetRank();
    // Rank 0 counts as unranked, so 0 and 101 both give "100+", while 100 gives "100".
    view.lab_rank.text = rank && rank <= LAST_RANK ? `${rank}` : `${LAST_RANK}+`;
    const isTop = level >= GroupMgr.GROUP_MAX_LEVEL;
    // At the highest level, or when the level has no row, there is no next goal: the text is 'max'
    // and the bar full. Otherwise 30 of 120 fills it to 0.25.
    view.lab_pro_exp.text = isTop || !row ? 'max' : `${groupMgr.GetExp()}/${row.exp}`;
    view.pro_exp.value = isTop || !row ? 1 : groupMgr.GetExp() / row.exp;
  }

  // ---- The task in hand ---------------------------------------------------------------------------------------------------

  updateTaskImg(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    const task = Template.getGroup_taskTempById(groupMgr.GetMemberTakId());
    // Stays false without a task, so the arrow can't show for an empty strip.
    const isDone = !!task && groupMgr.GetMemberTakIdJjndu();
    view.lb_taskin.moveTo(WORDS.x, task ? WORDS.y : WORDS.alone);
    view.lb_taskin.text = task ? wordsOf(task) : L.GetLang(TAKE_A_TASK);
    // The fallback picture serves two cases: no task at all, and a task type that has no entry in
    // EMBLEMS.
    view.img_taskin.skin = `${Path.ui}jituan/${(task && EMBLEMS[task.typ]) ?? 'tu_1mxsz'}.png`;
    view.lb_taskin1.visible = !!task;
    if (task) {
      const goal = taskGoal(task);
      // A finished task shows the goal on both sides, such as 5/5, whatever the counter says at
      // that moment.
      view.lb_taskin1.text = `${isDone ? goal : groupMgr.GetMemberTaskJinDu(groupMgr.myIndex)}/${goal}`;
      view.lb_taskin1.color = TeaStyle.verdict(isDone);
    }
    view.jiantou.repeat(isDone);
    view.img_jiantou.visible = isDone;
    view.view_eff.ani1.repeat(!isDone);
    view.view_eff.visible = !isDone;
  }

  /** Lets the strip of the task come in. */
  taskImgIn(end?: () => void): void {
    const { box_taskIn } = this._view;
    // Ends a slide still under way, which would otherwise go on moving the strip after it is put
    // back at its start. The strip then travels from 900 to 554.
    Tween.stop(box_taskIn);
    box_taskIn.x = STRIP.away;
    this.scope.tween(box_taskIn, { x: STRIP.rest }, STRIP.duration, { ease: 'sineInOut', end });
  }

  private onTaskState(): void {
    // A finished task slides in first and gets its new words on arrival, through the end callback.
    // For an unfinished one nothing is redrawn here.
    if (this._app.groupMgr.GetMemberTakIdJjndu()) this.taskImgIn(() => this.updateTaskImg());
  }

  private onProgress(): void {
    const { groupMgr } = this._app;
    const progress = groupMgr.GetMemberTaskJinDu(groupMgr.myIndex);
    // Redraws the task on a real change only, but the battle is checked on each call, as the field
    // may change without the count doing so.
    if (progress !== this.progress) this.updateTaskImg();
    this.progress = progress;
    this.checkJiTuanBattle();
  }

  // ---- What waits ---------------------------------------------------------------------------------------------------------

  /** Puts a bubble over each room where something waits. */
  checkTipAni(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    call(view.view_invest, groupMgr.canInvest);
    call(view.view_shop, this.hasNewGoods());
    call(view.view_task, this.hasTask());
    call(view.view_tech, groupMgr.getHKJHavaRedPoint());
    call(view.view_donate, groupMgr.getHtDonateState());
    // checkJiTuanBattle sets the bubble over the battle, so one call of this method brings all six
    // bubbles up to date.
    this.checkJiTuanBattle();
  }

  /** The same, for the page of those who have given a contract. */
  checkRp(): void {
    this.checkTipAni();
  }

  /** Whether the shop was filled since the player looked at it. */
  private hasNewGoods(): boolean {
    const { sync, clientDataRemoteMgr } = this._app;
    const now = sync.serverTimeBys;
    const seen = clientDataRemoteMgr.getIntFieldData(ClientDataRemoteMgr.CLIENTDATA_OPEN_GROUP_SHOP_TIME);
    return Template.getConfigTempById(1).group_shop.some((hour) => {
      // Turns an hour of the shop into a moment of the current day, in the device's time zone, and
      // back into seconds. With hours 12 and 18 at 13:00, a visit at 11:00 gives true and one at
      // 12:30 gives false, as 18 is still to come.
      const filled = new Date(1000 * now).setHours(hour, 0, 0, 0) / 1000;
      return filled <= now && seen < filled;
    });
  }

  /** Whether a task is done, a chest can be opened, or the player can do another task today. */
  private hasTask(): boolean {
    const { groupMgr, player } = this._app;
    if (!player) return false;
    const canBegin = groupMgr.GetMemberTakId() <= 0 && player.GetJiTuanTaskCount() < vipRow(player.GetVip()).task_amount;
    // A reward is enough by itself. Otherwise the player needs to be without a task, below the
    // daily amount of their VIP row, and the last chest must not be open yet; an empty chest list
    // counts as not open.
    return groupMgr.hasTaskReward || (canBegin && groupMgr.chests.at(-1)?.state !== 'open');
  }

  updateNoticeRp(): void {
    this.onNewNotice();
  }

  /** A dot on the chat tells members of a notice that they haven't seen. */
  private onNewNotice(): void {
    const { groupMgr, clientDataRemoteMgr } = this._app;
    const own = groupMgr.getMyMemberInfo();
    const notice = groupMgr.GetNotice();
    const isNew = !!notice && notice !== clientDataRemoteMgr.getStringFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_NOTICE_STR);
    // The chairman gets no dot, nor does anybody without a member record.
    this._view.img_chat_rp.visible = !!own && own.post !== JITUAN_CEO && isNew;
  }

  // ---- The battle ---------------------------------------------------------------------------------------------------------

  private get phase(): number {
    return this._app.globalMgr.globalObj.GetJiTuanFightState();
  }

  private checkJiTuanBattle(): void {
    const { _view: view, _app: app } = this;
    // JITUANFIGHT_TYPE_KONGDANG alone doesn't mean a finished battle: without a rival the same
    // phase just means that none is known.
    const isOver = !!this.enemy && this.phase === GlobalDef.JITUANFIGHT_TYPE_KONGDANG;
    call(view.view_fight, app.groupMgr.canbattleBaoMing);
    view.box_pingmu.visible = isOver;
    view.pingmu.repeat(isOver);
  }

  /** Both groups, where there is another one. */
  private showSides(): void {
    const { _view: view, enemy } = this;
    const { groupMgr } = this._app;
    // A robot rival hides both sides, though updataFightInfo still treats it as a rival and shows
    // the countdown.
    const isFought = !!enemy && enemy.guid !== ROBOT_GUID;
    view.box_own.visible = view.box_rival.visible = isFought;
    if (!enemy) return;
    groupSign({ icon: view.img_own_icon, grade: view.img_own_grade }, { icon_id: groupMgr.GetIconId(), level: groupMgr.GetLevel(), name: '' });
    groupSign({ icon: view.img_rival_icon, grade: view.img_rival_grade }, { icon_id: enemy.icon_id, level: enemy.lv, name: '', isAway: true });
  }

  /** What the battle waits for, and how long. */
  private updataFightInfo(): void {
    const { _view: view, enemy } = this;
    const { groupMgr, globalMgr, sync } = this._app;
    const isOver = this.phase === GlobalDef.JITUANFIGHT_TYPE_KONGDANG;
    // In both cases there is no countdown, so the title is emptied and the time label moves from
    // 104 up to 88.
    const isAlone = !enemy || isOver;
    // Set before the early return below, so that the flag also disappears when a new battle is
    // under way.
    view.fight_flag.visible = !!enemy && isOver && groupMgr.GetFightJiFen() > 0;
    view.txt_time.y = isAlone ? TIME.alone : TIME.y;
    if (isAlone) {
      view.fight_flag.skin = `ui/jituan/hud_${groupMgr.GetJiTuanFlag(JITUAN_FLAG_FIGHT) ? 'sheng' : 'bai'}.png`;
      view.txt_title.text = '';
      view.txt_time.text = enemy ? L.GetLang(NEW_REPORT) : groupMgr.battlePiPeiStr;
      return;
    }
    view.txt_title.text = L.GetLang(this.phase === GlobalDef.JITUANFIGHT_TYPE_PIPEI ? UNTIL_CLOSING : UNTIL_BATTLE);
    const left = globalMgr.globalObj.GetJiTuanFightTime() - sync.serverTimeBys;
    // Once the time is up the label keeps its last text until the phase changes, instead of
    // showing zero or a negative time.
    if (left > 0) view.txt_time.text = Sync.getTimeShortStr9(left);
  }
}

/** What a task asks for, in short. */
function wordsOf({ typ, limit, invest_amount, describe_show }: Row<'tb_group_task'>): string {
  const genre = genreOf(limit);
  // The words fill the places of describe_show in order: the amount comes before the genre. Other
  // task types pass none.
  const words = typ === JITUAN_TASK_TYPE_DAMAI ? [genre] : typ === JITUAN_TASK_TYPE_PIAOFANG ? [EnumToString.sampleNum(invest_amount), genre] : [];
  return HtmlFormat.addHtmlColor(StringU.substitute(describe_show, ...words), TeaStyle.COLOR_DEFAULT);
}

/** Shows the bubble over a room. */
function call(bubble: component.JiTuanT_QiPaoUI, on: boolean): void {
  // Visibility and animation get the same flag, so a hidden bubble isn't left playing.
  bubble.visible = on;
  bubble.qipao.repeat(on);
}
