import type { BinLogStru } from '../../../../core/obj/BinLogStru';
import { Node, type PointerHit } from '../../../../engine';
import { SMSG_OPERATION_FAILED } from '../../../../hanlder/messages';
import { FAME_GAINED } from '../../../../hanlder/results';
import { WXTool } from '../../../../platform/WXTool';
import type { HudUI } from '../../../../ui';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import { Sync } from '../../../../utils/Sync';
import { nextEvening } from '../../../data/career/careerRules';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { ChatMgr } from '../../../managers/ChatMgr';
import { GroupMgr } from '../../../managers/GroupMgr';
import { GuideMgr } from '../../../managers/GuideMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { MailMgr } from '../../../managers/MailMgr';
import { ScenarioDataMgr } from '../../../managers/ScenarioDataMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { StarMgr } from '../../../managers/StarMgr';
import type { ChatItem } from '../../../object/ChatItem';
import { BIT_IS_COLLECT_AWARD } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { PAGE_CLOSED, PAGE_OPEN_CLOSE } from '../../base/pageEvents';
import { PageDef } from '../../PageDef';
import { Guidance } from '../guide/Guidance';
import { actions } from './hudActions';
import { HudArrivals } from './HudArrivals';
import { HudAwards } from './HudAwards';
import { HudBoxes } from './HudBoxes';
import { followChanges } from './hudChanges';
import { HudChat } from './HudChat';
import { HudEvents } from './HudEvents';
import { HudFilms } from './HudFilms';
import { HudGlows } from './HudGlows';
import { HudPartner } from './HudPartner';
import { HudPlayer } from './HudPlayer';
import { HudQuest } from './HudQuest';
import { watchRedPoints } from './hudRedPoints';
import { HudTarget } from './HudTarget';
import { HudTown } from './HudTown';
import type { BoxOfficeRun, OfficeBookingPillars } from './OfficeBookingPillars';

/** Milliseconds of a run of the clock below, and the periods of what it does now and then. It counts runs, however long they take. */
const RUN = 15;
/** The big button waits for so long after the screen has opened, so that nobody shoots by accident. */
const CALM = 1000;
/** Seconds until the server has done all that an hour brings. */
const SETTLED = 5;

/** The main screen: the town, and over it who the player is, what they own and every way into the game. Each corner has a class of its own. */
export class HudMainPage extends Page<HudUI> {
  protected override scene = 'HudUI' as const;
  protected override _isModal = false;
  protected override _isTweenOpen = false;
  protected override _isPlayOCSound = false;

  who!: HudPlayer;
  town!: HudTown;
  glows!: HudGlows;
  films!: HudFilms;
  chat!: HudChat;
  partner!: HudPartner;
  arrivals!: HudArrivals;
  events!: HudEvents;
  target!: HudTarget;
  awards!: HudAwards;
  quest!: HudQuest;
  boxes!: HudBoxes;

  /** Light over the town; it takes no taps. */
  readonly _eff_sp = Object.assign(new Node(), { noInput: true });
  /** The reward for following the game was not looked at. */
  _colloctReward = false;
  private points = new Map<string, () => void>();
  private readonly steps = [
    // News can be a moment ahead of the game's clock, and some things only wait for their hour: nothing tells when they count.
    {
      period: 10_000,
      run: () => (this.town.changeDay(), this.town.updataCar(), this.events.updateRightBtnsShow(), this.events.checkYaoQingMa(), this.updataRedPoint()),
    },
    { period: 5000, run: () => void (this.boxes._is_show && this.view.view_vip.ani1.play()) },
    {
      period: 1000,
      run: () => (
        this.who.updataPaiTime(),
        this.awards.secondUpdate(),
        this.events.updateSevenTargetTimer(),
        this.events.onCountChongRank(),
        this.events.updateZTHDState()
      ),
    },
    { period: 2000, run: () => (this.events.onCountDown(), this.town.tonggaotipCtr(), this.events.updataActivityBtn(), this.secCheckRedPoint()) },
  ].map((step) => ({ ...step, left: step.period }));

  override init(): void {
    super.init();
    const { view } = this;
    // Boxes that stay as they are for long are drawn apart from the town that moves.
    for (const name of ['box_up', 'box_ddown', 'box_left'] as const) view[name].drawCache = true;
    // Light shines from behind the buttons that it is for.
    view.addChildAt(this._eff_sp, view.getChildIndex(view.box_high));
    // A tap beside the controls closes menus.
    this.clickThrough = false;
  }

  override onOpen(): void {
    const app = this._app;
    this.who = new HudPlayer(this, app);
    this.town = new HudTown(this, app);
    this.glows = new HudGlows(this, app);
    this.films = new HudFilms(this, app);
    this.chat = new HudChat(this, app);
    this.partner = new HudPartner(this, app);
    this.arrivals = new HudArrivals(this, app);
    this.events = new HudEvents(this, app);
    this.target = new HudTarget(this, app);
    this.awards = new HudAwards(this, app);
    this.quest = new HudQuest(this, app);
    this.boxes = new HudBoxes(this, app);
    new Guidance(app, this.scope);
    super.onOpen();
    this.showFullGame();
    this.listen();
    this.points = watchRedPoints(this, app);
    this.scope.every(RUN, () => this.updataTime());
    this.scope.newDay(
      () => app.uiRoot.newDay(),
      () => this.nextTurn(),
    );
    this._colloctReward = !this.player.GetPlayerBit(BIT_IS_COLLECT_AWARD);
    this.showNotices();
    this.initData();
    this.who.updateStarAbility();
  }

  override layout(): void {
    super.layout();
    this._eff_sp.y = this.view.box_high.y;
  }

  /** The player's objects may have changed during a break. */
  override onReconnect(): void {
    this.initData();
  }

  // ---- How it begins ------------------------------------------------------------------------------------------------------

  /** Some of it belongs to the full game only. */
  private showFullGame(): void {
    const { view } = this;
    for (const name of ['box_chat', 'btn_add', 'img_vip', 'box_back_hao'] as const) view[name].visible = this._app.passExamine;
    view.view_ability_up.ani1.play({ loop: true });
  }

  private listen(): void {
    const { scope, _app: app, view } = this;
    const { uiRoot, guideMgr, starMgr, itemMgr, groupMgr, mailMgr, socialMgr, scenarioDataMgr, chatMgr, localStorageMgr, wxTool } = app;
    for (const [name, action] of Object.entries(actions)) {
      const run = typeof action === 'number' ? () => app.uiRoot.general.open(action) : (hit: PointerHit) => action(this, app, hit);
      scope.click(view[name as keyof typeof actions] as Node, run);
    }
    scope.on(this, 'click', () => this.onScreenTap());
    followChanges(this, app);

    const redPoints = (): void => this.updataRedPoint();
    scope.on(starMgr, StarMgr.CHANGED, () => (redPoints(), this.who.updateStarAbility(), this.town.XingTanTiShi()));
    scope.on(itemMgr, ItemMgr.CHANGED, () => (redPoints(), this.town.marketPoint(), this.town.XingTanTiShi(), this.town.YouXiZhongXinTiShi()));
    scope.on(socialMgr, SocialMgr.COOPERATION_STATE_CHANGED, () => this.partner.updateCooperationState());
    scope.on(chatMgr, ChatMgr.CHAT_MSG_SINGLE_CHANGED, (items: ChatItem[]) => this.chat.updataSingel(items));
    scope.on(wxTool, WXTool.EVENT_RECHARGE_SUCCESS, (recharge: number) => this.events.BuySuccess(recharge));
    scope.message(SMSG_OPERATION_FAILED, (result) => this.events.onOptHandler(result));
    scope.result(FAME_GAINED, (gain) => this.quest.gainFame(gain));
    scope.on(uiRoot, PAGE_OPEN_CLOSE, (_page: number, what: number) => {
      if (what === PAGE_CLOSED) this.uncovered();
      this.boxes.showVisible();
    });
    scope.on(guideMgr, GuideMgr.EVENT_SYS_OPEN, () => this.updataSysOpen());
    for (const event of [GroupMgr.GROUP_INFO_CHANGE, GroupMgr.CHANGED]) scope.on(groupMgr, event, redPoints);
    scope.on(mailMgr, MailMgr.CHANGED, redPoints);
    scope.on(app.activityMgr, ActivityMgr.CHANGED, redPoints);
    for (const event of [SocialMgr.FRIEND_DATA_CHANGED, SocialMgr.FRIEND_DATA_APPLY_CHANGER, SocialMgr.FRIEND_DATA_GIFT_STATE])
      scope.on(socialMgr, event, redPoints);
    scope.on(scenarioDataMgr, ScenarioDataMgr.CHANGED, redPoints);
    scope.on(localStorageMgr, LocalStorageMgr.CAR_NEW_SKIN, redPoints);
  }

  /** Draws everything anew. */
  initData(): void {
    const { who, town, events, films, awards, quest, partner, chat, view } = this;
    if (this.player.GetZhuXianId() <= GuideMgr.MAX_QUEST) this.glows.addTaskEff();
    this.updataSysOpen();
    events.updateRightBtnsShow();
    events.updateFuliBtnsShow();
    town.changeDay();
    who.updataPai();
    who.updataPaiTime();
    films.updataFilmShow();
    who.updatePlayerInfo();
    who.updateBlock();
    who.updataMoney();
    quest.updataQuest();
    // By name, because the sound is found by it after a break too.
    this._app.playMusic('sounds/backMusic.wav');
    events.onCountDown();
    this.target.showButton();
    awards.initPresentData();
    town.updataAni();
    town.marketPoint();
    town.tonggaotipCtr();
    events.updaeShouhcongUi();
    events.updateSevenTargetTimer();
    events.updataActivityBtn();
    who.checkBuyDollar();
    who.updataJieQuName();
    town.stageTip();
    events.initHaoLiState();
    events.onCountChongRank();
    events.checkYaoQingMa();
    events.updateZTHDState();
    events.updateZTHDBtnPos();
    this._app.socialMgr.updateCooperationState();
    partner.updateCooperationRed();
    partner.updateCooperationState();
    chat.initChatContent();
    view.btn_shot.noInput = true;
    this.scope.after(CALM, () => void (view.btn_shot.noInput = false));
  }

  /** New notices show by themselves, once after the page was loaded. */
  private showNotices(): void {
    const app = this._app;
    if (app.is_showNotice || !app.guideMgr.is_over || !app.activityMgr.isHaveNotice) return;
    app.is_showNotice = true;
    app.uiRoot.general.open(PageDef.Notice_Page);
  }

  // ---- Time ---------------------------------------------------------------------------------------------------------------

  /** Days begin at midnight and at nine in the evening. */
  private nextTurn(): number {
    const now = this._app.sync.serverTimeBys - SETTLED;
    return Math.min(Sync.nextTime(0, now), nextEvening(now));
  }

  /** The one loop behind everything that moves or counts by itself. */
  private updataTime(): void {
    this.chat.updataNoticePos();
    for (const step of this.steps) {
      if (step.left < 0) {
        step.left = step.period;
        step.run();
      }
      step.left -= RUN;
    }
    this.town.updateGuests(RUN);
    this.partner.updateCooperationTime();
  }

  // ---- Systems and marks of the player ------------------------------------------------------------------------------------

  /** Shows what belongs to the systems that are open. */
  private updataSysOpen(): void {
    this.arrivals.showSystems();
    this.events.show();
    this.town.XingTanTiShi();
    this.town.YouXiZhongXinTiShi();
    this.glows.addEventGlows();
    this.updataRedPoint();
  }

  onPlayerBit(): void {
    this.updataRedPoint();
    this.events.updaeShouhcongUi();
    this.events.initHaoLiState();
    this.events.updateFuliBtnsShow();
    this.events.checkYaoQingMa();
  }

  // ---- Red points ---------------------------------------------------------------------------------------------------------

  /** Looks again whether anything waits. Whatever asks for it in one frame is answered at its end. */
  updataRedPoint(): void {
    this.scope.later(this.lookAgain);
  }

  private readonly lookAgain = (): void => {
    for (const look of this.points.values()) look();
  };

  /** For other pages, which have just changed something. @public */
  cheakHudPoint(): void {
    this.updataRedPoint();
  }

  /** Some free diamonds come at an hour, not with a change. */
  private secCheckRedPoint(): void {
    for (const name of ['btn_zuanshi', 'btn_fuli']) this.points.get(name)?.();
  }

  forgetFollowReward(): void {
    if (!this._colloctReward) return;
    this._colloctReward = false;
    this.updataRedPoint();
  }

  // ---- Taps ---------------------------------------------------------------------------------------------------------------

  override addQuestGuid(control: Node): void {
    super.addQuestGuid(control);
    this.quest.updataQuest();
  }

  override clearQuestGuid(): void {
    const isLed = this.hasQuestGuid;
    super.clearQuestGuid();
    if (isLed && this.isOpened) this.quest.updataQuest();
  }

  /** Every tap ends here, unless a control keeps it. */
  private onScreenTap(): void {
    this.clearQuestGuid();
    if (this._app.guideMgr.is_over) this.clearGuideEffect();
    this.boxes.closeMenus();
    this._app.guideMgr.clearMask();
  }

  // ---- What other pages ask of it -----------------------------------------------------------------------------------------

  /** Dollars that flew here have landed. */
  dollarEff(): void {
    this.who.dollarEff();
  }

  updateTarget(change?: BinLogStru): void {
    this.target?.updateTarget(change);
  }

  /** The chart of a film's run, if one is under way, and what it has drawn. */
  getObkInfo(): OfficeBookingPillars | undefined {
    return this.films?.chart;
  }

  getBookingData(): BoxOfficeRun | undefined {
    return this.films?.getBookingData();
  }

  setBoxBooking(takings: readonly number[]): void {
    this.films.setBoxBooking(takings);
  }

  setBoxOfficeBookingVisible(_visible?: boolean): void {
    this.films.setBoxOfficeBookingVisible();
  }

  onClickObk(): void {
    this.films.onClickObk();
  }

  removeObk(): void {
    this.films.removeObk();
  }
}
