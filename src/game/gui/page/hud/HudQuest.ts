import type { AddExpResult } from '../../../../hanlder/results';
import { EnumToString } from '../../../data/EnumToString';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps as steps } from '../../../data/guideSteps';
import { systems } from '../../../data/systemRules';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GuideMgr } from '../../../managers/GuideMgr';
import { TextFieldU } from '../../component/TextFieldU';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';

/** Kind of quest that counts the best box office. */
const BEST_TICKET = 19;
/** Milliseconds after the last page has closed: until a finished quest opens its page, and until a hand points at the first one. */
const OPEN_QUEST = 500;
const POINT = 800;
const { QUEST_ONE } = ClientDataRemoteMgr;

/** Steps of the tutorial with a dialogue over the town; the later ones wait until no film is being shot and no page is open. */
const TALKS: readonly number[] = [steps.GUID_TYPE_NPCTALK_0, steps.GUID_TYPE_NPCTALK_2, steps.GUID_TYPE_23, steps.GUID_TYPE_NEW_30, steps.GUID_TYPE_NEW_35, steps.GUID_TYPE_NEW_40, steps.GUID_TYPE_NEW_50];
const PATIENT_TALKS: readonly number[] = [steps.GUID_TYPE_21, steps.GUID_TYPE_NEW_32, steps.GUID_TYPE_NEW_46];

/** The main quest, what the tutorial shows over the town, and the fame that a film has brought. */
export class HudQuest extends HudPart {
  /** Fame that nobody has celebrated yet. */
  private _exp_data: AddExpResult | undefined;

  private get quest(): number {
    return this.player.GetZhuXianId();
  }

  private get row(): Row<'tb_task'> | null {
    return this.quest <= GuideMgr.MAX_QUEST ? Template.getTaskTempById(this.quest) : null;
  }

  // ---- The quest ----------------------------------------------------------------------------------------------------------

  updataQuest(): void {
    const { view } = this;
    if (this.quest > GuideMgr.MAX_QUEST) {
      view.box_Reward.visible = false;
      this.point(false, false);
      return;
    }
    view.box_today.visible = false;
    this.quesrShow(this.quest);
  }

  /** The best box office has changed: one kind of quest counts it. */
  updateSpecialQuest(): void {
    if (this.row?.type === BEST_TICKET) this.updataQuest();
  }

  quesrShow(id: number): void {
    const quest = Template.getTaskTempById(id);
    if (!quest) return;
    const { view } = this;
    const value = this.player.zhuxianValue(id);
    const done = value >= quest.target;
    this.hud.glows.showTask(done);
    const progress = quest.target ? HtmlFormat.addHtmlColor(`(${[Math.min(value, quest.target), quest.target].map(EnumToString.sampleNum).join('/')})`, done ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED) : '';
    TextFieldU.setHtmlText(view.txt_aimjindu, progress);
    TextFieldU.setHtmlText(view.txt_main, quest.describe);
    const open = this.app.guideMgr.isSysOpen(systems.SYS_OPEN_QUEST);
    this.point(open && done, open && !done);
  }

  /** An arrow points at a finished quest, an unfinished one glows. */
  private point(arrow: boolean, glow: boolean): void {
    const { image_jiantou, jiantou, box_ani_quest } = this.view;
    image_jiantou.visible = arrow;
    if (arrow) jiantou.play({ loop: true });
    else jiantou.stop();
    box_ani_quest.visible = glow;
    if (glow) box_ani_quest.ani1.play({ loop: true });
    else box_ani_quest.ani1.stop();
  }

  /** The rewards for recharging are over: the quest takes its place again, or the target of the day does. */
  RewardState(): void {
    const left = this.quest <= GuideMgr.MAX_QUEST;
    this.view.box_Reward.visible = left;
    if (left) return;
    this.point(false, false);
    this.hud.updateTarget();
  }

  openQuest(): void {
    const { row } = this;
    if (row) this.app.uiRoot.general.goTo(row.frame_type ? PageDef.MAIN_QUEST_TWO : PageDef.MAIN_QUEST);
  }

  // ---- When a page has opened or closed -----------------------------------------------------------------------------------

  gainFame(gain: AddExpResult): void {
    this._exp_data = gain;
    this.checkExp();
  }

  /** Celebrates new fame as soon as no page is open. */
  checkExp(): void {
    const gain = this._exp_data;
    const { filmMgr, uiRoot } = this.app;
    if (filmMgr.is_film || !gain || uiRoot.general.isHavePage) return;
    uiRoot.general.open(PageDef.EXP_LEVEL_UP_PAGE, (page) => {
      page.setData(gain);
      this._exp_data = undefined;
    });
  }

  checkGuid(page = 0, closed = false, covered = false): void {
    const { filmMgr, guideMgr, uiRoot, clientDataRemoteMgr: notes } = this.app;
    if (filmMgr.is_film) return;
    const celebrated = closed && page === PageDef.EXP_LEVEL_UP_PAGE && !uiRoot.general.isOpened(page);
    if (celebrated && PATIENT_TALKS.includes(guideMgr.yindao_id)) this.showGuideEffect(guideMgr.yindao_id);
    if (covered || !guideMgr.is_over) return;
    if (this.quest === 1 && !notes.getCommonBit(QUEST_ONE)) this.scope.after(POINT, this.pointAtFirst);
    if (this.quest <= GuideMgr.MAX_QUEST) this.scope.after(OPEN_QUEST, this.openDone);
  }

  private get isDone(): boolean {
    return this.row !== null && this.player.zhuxianValue(this.quest) >= this.row.target;
  }

  private readonly pointAtFirst = (): void => {
    if (this.app.uiRoot.general.isHavePage || this.isDone) return;
    this.app.clientDataRemoteMgr.setCommonBit(QUEST_ONE);
    const { box_Reward } = this.view;
    const { x } = box_Reward.toStage({ x: box_Reward.width / 2, y: box_Reward.height / 2 }, this.hud);
    if (x < 720) this.hud.addGuideEffect(box_Reward);
  };

  /** Nobody is asked to open it twice: a page that is not built yet stays closed without a word. */
  private readonly openDone = (): void => {
    const { general } = this.app.uiRoot;
    if (this.row && this.isDone && !general.isHavePage) general.open(this.row.frame_type ? PageDef.MAIN_QUEST_TWO : PageDef.MAIN_QUEST);
  };

  // ---- The tutorial -------------------------------------------------------------------------------------------------------

  showGuideEffect(step: number): void {
    const { guideMgr, filmMgr, uiRoot } = this.app;
    const { btn_shot, btn_star, box_back_starprobe } = this.view;
    if (TALKS.includes(step)) guideMgr.updataTalkModel(step);
    else if (PATIENT_TALKS.includes(step)) {
      if (!filmMgr.is_film && !uiRoot.general.isHavePage) guideMgr.updataTalkModel(step);
    } else if (step === steps.GUID_TYPE_HUD_FILM) {
      uiRoot.general.closeAll();
      guideMgr.openLockMask(btn_shot);
    } else if (step === steps.GUID_TYPE_25) guideMgr.openLockMask(box_back_starprobe);
    else if (step === steps.GUID_TYPE_34) guideMgr.openLockMask(btn_star);
    else if (step === steps.GUID_TYPE_NEW_47) {
      const film = this.hud.films.firstCell;
      if (film) guideMgr.openLockMask(film);
      else guideMgr.addYinDao(steps.GUID_TYPE_NEW_49);
    }
  }

  /** A player who comes back in the middle of some steps finds the way again. */
  resumeGuide(): void {
    const step = this.player.GetNewYinDaoId();
    const { guideMgr } = this.app;
    const { btn_shot, btn_star, box_back_starprobe } = this.view;
    const within = (first: number, last: number): boolean => step >= first && step <= last;
    if (within(steps.GUID_TYPE_25, steps.GUID_TYPE_26)) guideMgr.openLockMask(box_back_starprobe);
    else if (within(steps.GUID_TYPE_34, steps.GUID_TYPE_NEW_38)) guideMgr.openLockMask(btn_star);
    else if (within(steps.GUID_TYPE_7, steps.GUID_TYPE_15)) this.hud.addQuestGuid(btn_shot);
  }
}
