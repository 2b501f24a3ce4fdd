import type { AddExpResult } from '../../../../hanlder/results';
import { EnumToString } from '../../../data/EnumToString';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { BEST_TICKET, questFigures } from '../../../data/quest/questRules';
import { systems } from '../../../data/systemRules';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GuideMgr } from '../../../managers/GuideMgr';
import { TextFieldU } from '../../component/TextFieldU';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';

/** Milliseconds after the last page has closed until a finished quest opens its page. */
const OPEN_QUEST = 500;
/** Milliseconds after the last page has closed until a hand points at the first quest. */
const POINT = 800;
const { QUEST_ONE } = ClientDataRemoteMgr;

/** The main quest, and the fame that a film has brought. */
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
    const figures = questFigures(quest, this.player);
    const [value, target] = figures;
    const done = value >= target;
    this.hud.glows.showTask(done);
    const progress = target ? HtmlFormat.addHtmlColor(`(${figures.map(EnumToString.sampleNum).join('/')})`, TeaStyle.verdict(done)) : '';
    TextFieldU.setHtmlText(view.txt_aimjindu, progress);
    TextFieldU.setHtmlText(view.txt_main, EnumToString.nameSteps(quest.describe, this.player.GetArea()));
    const open = this.app.guideMgr.isSysOpen(systems.SYS_OPEN_QUEST);
    this.point(open && done && !this.hud.hasQuestGuid, open && !done);
  }

  /** An arrow points at a finished quest, unless a hand shows something else; an unfinished one glows. */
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
    if (row) this.app.uiRoot.general.open(row.frame_type ? PageDef.MAIN_QUEST_TWO : PageDef.MAIN_QUEST);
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

  checkGuid(covered = false): void {
    const { filmMgr, guideMgr, clientDataRemoteMgr: notes } = this.app;
    if (filmMgr.is_film) return;
    if (covered || !guideMgr.is_over) return;
    if (this.quest === 1 && !notes.getCommonBit(QUEST_ONE)) this.scope.after(POINT, this.pointAtFirst);
    if (this.quest <= GuideMgr.MAX_QUEST) this.scope.after(OPEN_QUEST, this.openDone);
  }

  private get isDone(): boolean {
    return this.row !== null && this.player.zhuxianValue(this.quest) >= this.row.target;
  }

  private readonly pointAtFirst = (): void => {
    if (this.app.uiRoot.general.isHavePage || this.isDone || this.hud.hasQuestGuid) return;
    this.app.clientDataRemoteMgr.setCommonBit(QUEST_ONE);
    const { box_Reward } = this.view;
    const { x } = box_Reward.toStage({ x: box_Reward.width / 2, y: box_Reward.height / 2 }, this.hud);
    if (x < 720) this.hud.addGuideEffect(box_Reward);
  };

  /** A finished quest opens its page by itself, unless a hand shows the player something else to do. */
  private readonly openDone = (): void => {
    const { general } = this.app.uiRoot;
    if (this.row && this.isDone && !general.isHavePage && !this.hud.hasQuestGuid)
      general.open(this.row.frame_type ? PageDef.MAIN_QUEST_TWO : PageDef.MAIN_QUEST);
  };
}
