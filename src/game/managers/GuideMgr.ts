import type { Node } from '../../engine';
import { L } from '../../utils/L';
import { logl } from '../../utils/Log';
import { guideSteps } from '../data/guide/guideSteps';
import { questKinds, ROOM } from '../data/quest/questRules';
import { opensSystem, systems, type Progress } from '../data/systemRules';
import { Template } from '../data/Template';
import { PAGE_OPEN_CLOSE } from '../gui/base/pageEvents';
import { PageDef } from '../gui/PageDef';
import {
  BIT_GUIDE_STAR,
  FILM_STATE_REST,
  PLAYERDATA_INT_NEW_YIN_DAO_ID,
  PLAYERDATA_INT_QI_YE_BUILD_LEVEL,
  PLAYERDATA_INT_QI_YE_GUI_MO_FLAG,
  PLAYERDATA_INT_UINT161,
  PLAYERDATA_INT_ZHU_XIAN_ID,
} from '../object/PlayerDataField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';
import { lessonOf, markers, pointFor, wantsContracts, type Marker } from './questPointer';

const {
  GUID_TYPE_END,
  GUID_TYPE_SIGN_STAR,
  GUID_TYPE_HUD_FILM,
  GUID_TYPE_20,
  GUID_TYPE_22,
  GUID_TYPE_24,
  GUID_TYPE_NEW_27,
  GUID_TYPE_NEW_28,
  GUID_TYPE_NEW_29,
  GUID_TYPE_NEW_30,
  GUID_TYPE_NEW_31,
  GUID_TYPE_NEW_33,
  GUID_TYPE_34,
} = guideSteps;
const {
  GUID_TYPE_NEW_38,
  GUID_TYPE_NEW_39,
  GUID_TYPE_NEW_40,
  GUID_TYPE_NEW_41,
  GUID_TYPE_NEW_42,
  GUID_TYPE_NEW_44,
  GUID_TYPE_NEW_45,
  GUID_TYPE_NEW_48,
  GUID_TYPE_NEW_49,
} = guideSteps;
const { CLIENTDATA_FINISH_SYS_BIT_STAR, PAISHE_INVITE } = ClientDataRemoteMgr;
/** Milliseconds after which the first step of a run begins. */
const BEGIN = 300;
/** Condition of a system that the tutorial opens: it announces such a system itself. */
const BY_TUTORIAL = 1;
/** The same of one that a main quest opens. */
const BY_QUEST = 2;
/** Pages with a dialogue, by the type of the step that holds it. */
const DIALOGUES: Record<number, number> = { 1: PageDef.NPC_TALK_BIG, 4: PageDef.NPC_TALK_SMALL };
/** Type of a step that the tutorial carries out itself. */
const OWN_STEP = 3;

/** A page of the general layer has closed. */
const CLOSED = 2;

/** Steps that can't be taken up again where they stopped: the first and the last, and the one that then counts as done. */
const taken: readonly (readonly [first: number, last: number, done: number])[] = [
  [GUID_TYPE_22, GUID_TYPE_22, GUID_TYPE_22],
  [GUID_TYPE_NEW_27, GUID_TYPE_NEW_28, GUID_TYPE_NEW_28],
  [GUID_TYPE_34, GUID_TYPE_NEW_38, GUID_TYPE_NEW_33],
  [GUID_TYPE_NEW_42, GUID_TYPE_NEW_44, GUID_TYPE_NEW_44],
  [GUID_TYPE_NEW_48, GUID_TYPE_NEW_49, GUID_TYPE_NEW_49],
];
/** Steps at which a rival's challenge is on the screen. */
const CHALLENGED: readonly number[] = [GUID_TYPE_NEW_30, GUID_TYPE_NEW_31, GUID_TYPE_NEW_40, GUID_TYPE_NEW_41];
/** Systems that steps announce. */
const announced: { readonly [step: number]: number } = {
  [GUID_TYPE_24]: systems.SYS_OPEN_XINGTAN,
  [GUID_TYPE_NEW_33]: systems.SYS_OPEN_STAR,
  [GUID_TYPE_NEW_45]: systems.SYS_OPEN_FILM,
  [GUID_TYPE_END]: systems.SYS_OPEN_QUEST,
};

/** What players read of a locked system that has no tip of its own. */
const GROUP_LOCKED = 987;
const LOCKED = 531;
const FESTIVAL_LOCKED = 279;

/** The tutorial, and the systems that open as the player comes along. Its steps and the numbers of the systems are its own constants. */
export class GuideMgr extends Object.assign(managed(), guideSteps, systems) implements Record<Marker, number> {
  /** Event: the tutorial has a new step. */
  static readonly EVENT_GUID = 'evend_guid';
  /** Event: somebody has looked whether systems have opened. */
  static readonly EVENT_SYS_OPEN = 'evend_sys_open';
  /** Main quests. */
  static readonly MAX_QUEST = 50;

  /** The step that is shown; -1 before the first. */
  yindao_id = -1;
  /** The tutorial has ended. */
  is_over = false;
  /** The server was asked for the next step: until it answers, nothing is shown. */
  isWaiting = false;
  /** The step that it was asked for last. */
  private asked = 0;
  /** What a page wants to be lit. */
  lit: Node | undefined;
  /** Every system is open, whatever the player has reached. */
  _is_open_gm = false;

  /** Quests whose hand points into these parts of the game; 0 for none. */
  guide_sysopen_star = 0;
  guide_sysopen_daoyan = 0;
  guide_sysopen_scb = 0;
  guide_sysopen_xcb = 0;
  guide_sysopen_qy = 0;
  guide_sysopen_zp = 0;

  /** The quest to which a hand leads the player. */
  private followed = 0;
  private wantsRoom = false;

  private readonly check = (): void => this.checkSysOpen();

  override init(): void {
    super.init();
    const { scope } = this;
    const { player, clientDataRemoteMgr } = this._app;
    const lost = this.isWaiting ? this.asked : 0;
    this.isWaiting = false;
    if (!player) return;
    scope.slot(player, PLAYERDATA_INT_NEW_YIN_DAO_ID, () => this.takeStep());
    for (const slot of [PLAYERDATA_INT_UINT161, PLAYERDATA_INT_ZHU_XIAN_ID]) scope.slot(player, slot, this.check);
    scope.slots(player, PLAYERDATA_INT_QI_YE_BUILD_LEVEL, PLAYERDATA_INT_QI_YE_GUI_MO_FLAG, this.check);
    scope.on(clientDataRemoteMgr, ClientDataRemoteMgr.CREATED, this.check);

    const step = player.GetNewYinDaoId();
    // Players of the older tutorial know everything.
    const veteran = player.GetYinDaoId() > 0;
    this.is_over = veteran || step >= GUID_TYPE_END;
    if (veteran) this._is_open_gm = true;
    if (this.is_over) this.yindao_id = (veteran ? GUID_TYPE_END : step) + 1;
    else {
      scope.after(BEGIN, () => this.takeStep());
      // Nothing would ask for it a second time: its dialogue or splash is over.
      if (lost > step) this.addYinDao(lost - 1);
      else this.resume(step);
    }
    if (!veteran) this.checkSysOpen();
  }

  // ---- The tutorial -------------------------------------------------------------------------------------------------------

  /** Whether a film may begin. The tutorial needs all film cards of a new player for its own ones: another between them would leave none for the last duel. */
  get mayFilm(): boolean {
    const { yindao_id: step } = this;
    return this.is_over || (step >= GUID_TYPE_HUD_FILM && step <= GUID_TYPE_20) || (step === GUID_TYPE_NEW_31 && !this.isDuelShot) || step === GUID_TYPE_NEW_41;
  }

  /** The film for the first duel is made: the player only has to see how that has ended. */
  get isDuelShot(): boolean {
    const { filmMgr, player } = this._app;
    return player?.GetNewYinDaoId() === GUID_TYPE_NEW_31 && player.GetFilmState() === FILM_STATE_REST && filmMgr.made > 1;
  }

  /** Asks the server for the step behind this one, or behind the present one. */
  addYinDao(step = 0): void {
    const next = (step || this.yindao_id) + 1;
    this._app.network.call_complete_yindao(next, 0, 0);
    this.asked = next;
    this.isWaiting = next !== this.yindao_id;
    this.clearMask();
  }

  /** Shows the dialogue of a step. The step is done when it closes. */
  updataTalkModel(step: number, done?: () => void): void {
    const row = Template.getGuideTempById(step);
    const page = DIALOGUES[row?.type ?? 0];
    if (!row || !page) return;
    this._app.uiRoot.top.open(page, (dialogue) => dialogue.setData(row.id), {
      closed: () => {
        this.addYinDao();
        done?.();
      },
    });
  }

  /** Wants a spotlight on a control, which alone can be pressed then. It comes when the control rests and nothing covers it, and goes with it. */
  openLockMask(node: Node): void {
    this.lit = node;
  }

  clearMask(): void {
    this.lit = undefined;
    this._app.uiRoot.top.close(PageDef.LOCK_MASK);
  }

  /** Goes on to the step that the server has set. */
  private takeStep(): void {
    const step = this._app.player?.GetNewYinDaoId() ?? 0;
    // Who taps fast has asked for more than the first answer brings.
    if (step === this.asked) this.isWaiting = false;
    if (this.is_over || step === this.yindao_id) return;
    if (step >= GUID_TYPE_END) this.is_over = true;
    logl('Tutorial step', step);
    this.yindao_id = Math.max(1, step);
    this.event(GuideMgr.EVENT_GUID);
    this.checkSysOpen();
    if (Template.getGuideTempById(this.yindao_id)?.type === OWN_STEP) this.doStep();
  }

  /** Helps a player who comes back in the middle of a step that has lost its page. */
  private resume(step: number): void {
    const { general, top } = this._app.uiRoot;
    const done = taken.find(([first, last]) => step >= first && step <= last)?.[2];
    if (done) this.addYinDao(done);
    // Who only lost the line may be in the middle of the film for it.
    else if (CHALLENGED.includes(step) && !general.isHavePage && !this.isDuelShot) top.open(PageDef.STAGE_INVITE_PAGE);
  }

  /** Carries out the present step, which belongs to no page. */
  doStep(): void {
    const { uiRoot } = this._app;
    const { yindao_id: step } = this;
    if (step === GUID_TYPE_SIGN_STAR) this.signStar();
    else if (step === GUID_TYPE_NEW_29 || step === GUID_TYPE_NEW_39) {
      if (!uiRoot.general.isHavePage) this.challenge();
    } else if (announced[step]) {
      uiRoot.topUnder.open(PageDef.SYS_OPEN, (splash) => splash.setData(announced[step]), {
        inTurn: true,
        closed: () => {
          if (step !== GUID_TYPE_END) return this.addYinDao();
          // With the last one the game begins, and it begins with a film: the main screen looks at the quests as if a page had closed, but a hand comes first.
          this.pointAtFilm();
          uiRoot.event(PAGE_OPEN_CLOSE, PageDef.SYS_OPEN, CLOSED);
        },
      });
    }
  }

  private pointAtFilm(): void {
    const hud = this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE);
    if (hud?.view) hud.addQuestGuid(hud.view.btn_shot);
  }

  /** Lets the player choose the first star, once. */
  private signStar(): void {
    const { player, uiRoot } = this._app;
    if (player!.GetPlayerBit(BIT_GUIDE_STAR)) this.addYinDao();
    else uiRoot.general.open(PageDef.SELECT_STAR);
  }

  /** A rival asks for a duel, as soon as the player is in the town. The second one is accepted once. */
  challenge(): void {
    const { uiRoot, clientDataRemoteMgr: notes } = this._app;
    if (this.yindao_id === GUID_TYPE_NEW_39 && notes.getCommonBit(PAISHE_INVITE)) return;
    uiRoot.top.open(PageDef.STAGE_INVITE_PAGE);
    this.addYinDao();
  }

  // ---- Main quests --------------------------------------------------------------------------------------------------------

  /** Points at the control of the main screen that leads to where a quest is done. */
  showGuidByQuest(quest: number): void {
    const hud = this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE);
    const row = Template.getTaskTempById(quest);
    const lead = hud?.view && row && pointFor(row, hud, this._app);
    if (!lead) return;
    hud.addQuestGuid(lead.control);
    this.followed = quest;
    // Where something else comes first, nothing points at the quest's own place.
    if (lead.tip) return this._app.uiRoot.topUnder.showTip(lead.tip);
    const lesson = lessonOf(row);
    for (const [marker, place, quests] of markers) if (place === row.big_type && quests.includes(lesson)) this[marker] = lesson;
  }

  /** What the quest counts to which a hand leads the player; undefined without one, or when it is done. An earlier quest shows again how something is done. */
  get ledTo(): number | undefined {
    const { player, starMgr } = this._app;
    const row = player ? Template.getTaskTempById(this.followed) : null;
    const isDone = !!row && row.id === player!.GetZhuXianId() && player!.zhuxianValue(row.id) >= row.target;
    const wanted = isDone ? undefined : row?.type;
    const kind = wanted !== undefined && wantsContracts(wanted, this._app) ? questKinds.DRAWS : wanted;
    // For another star there may have to be room first.
    return (this.wantsRoom || kind === questKinds.STARS || kind === questKinds.DRAWS) && starMgr.isFull ? ROOM : kind;
  }

  /** Nobody else finds a place: opens the roster, where a hand shows how there will be one. */
  makeRoom(): void {
    this.wantsRoom = true;
    this._app.uiRoot.general.open(PageDef.STAR_MAIN);
  }

  /** The player is back in the town, wherever the hand has led them. */
  stopLeading(): void {
    this.followed = 0;
    this.wantsRoom = false;
  }

  // ---- Systems ------------------------------------------------------------------------------------------------------------

  /** Whether a system is open; with the flag the player is told when it is not. */
  isSysOpen(system: number, tip = false): boolean {
    const open = this._is_open_gm || this.getSysComplete(system);
    if (!open && tip) this.tellLocked(system);
    return open;
  }

  /** Opens the systems for which the player has come far enough. */
  checkSysOpen(): void {
    const { player, clientDataRemoteMgr, uiRoot } = this._app;
    if (!player || !clientDataRemoteMgr.arrived) return;
    const progress: Progress = {
      step: this.yindao_id,
      quest: player.GetZhuXianId(),
      block: player.GetCurJieQu(),
      building: (which) => player.GetQiYeBuildLevel(which),
    };
    for (const row of Template.data.tb_open) {
      if (this.isSysOpen(row.id) || !opensSystem(row, progress)) continue;
      this.setSysComplete(row.id);
      if (!row.show || row.condition === BY_TUTORIAL) continue;
      uiRoot.topUnder.open(PageDef.SYS_OPEN, (page) => page.setData(row.id), { inTurn: true });
      if (row.condition === BY_QUEST) this.showGuidByQuest(progress.quest);
    }
    this.event(GuideMgr.EVENT_SYS_OPEN);
  }

  setSysComplete(system: number): void {
    this._app.clientDataRemoteMgr.setBit(CLIENTDATA_FINISH_SYS_BIT_STAR, system);
  }

  getSysComplete(system: number): boolean {
    return this._app.clientDataRemoteMgr.getBit(CLIENTDATA_FINISH_SYS_BIT_STAR, system);
  }

  /** Opens all systems until the player leaves. */
  openSysGm(): void {
    this._is_open_gm = true;
    this.event(GuideMgr.EVENT_SYS_OPEN);
  }

  private tellLocked(system: number): void {
    const { topUnder } = this._app.uiRoot;
    const tip = Template.getOpenTempById(system)?.ts_id || (system === GuideMgr.SYS_OPEN_FEST_FILM ? FESTIVAL_LOCKED : 0);
    if (tip) topUnder.showTipById(tip);
    else topUnder.showTip(L.GetLang(system === GuideMgr.SYS_OPEN_GROUP ? GROUP_LOCKED : LOCKED));
  }
}
