/*
 * Shows two cooperating players with their stages, tasks and points, and lets the player collect
 * the reward for the points. Stage, experience, claimed bits and points are read from the player's
 * fields, while intimacy, the partner and the task counts come with the answer to the team task
 * query, which goes through read. Opening draws what the fields already tell and then asks; a
 * change of the task bits shows the reward, sorts the list again and asks once more. A risen stage
 * is noted in read and celebrated after a reward has been closed.
 */
import { MSG_TEAM_TASK_QUEY } from '../../../../hanlder/messages';
import type { SheJiao_XZRW2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import type { TeamTask, TeamTaskInfo } from '../../../data/people/socialRecords';
import { intimacyRow, stageNeed, STAGES, taskReward } from '../../../data/people/socialRules';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import {
  PLAYERDATA_INT_TEAM_TASK_Q_M_BIT,
  PLAYERDATA_INT_TEAM_TASK_R_W_BIT,
  PLAYERDATA_INT_UINT176,
  PLAYERDATA_INT_XIE_ZUO_REN_WU,
} from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure, type DirectorLook } from '../../component/directorFigure';
import { helpBox } from '../../component/HelpBox';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CooperationItem, ownInfo } from './CooperationItem';
import { CooperationStageAward } from './CooperationStageAward';
import { CooperationTaskItem, inDollars, type CooperationTask } from './CooperationTaskItem';

/**
 * First argument of the award request when the reward for points is claimed.
 */
const SCORE = 2;
/** Texts: the partner has left, fine, it was claimed already. */
const LEFT = 995;
const FINE = 404;
const CLAIMED = 996;
/** Where the bar of the stages stands in each. */
const STEPS = [0.1, 0.4, 0.7, 1];

/** Two who work together: the stages, their tasks, and the points of both. */
export class CooperationInfoPage extends Page<SheJiao_XZRW2UI> {
  protected override scene = 'SheJiao_XZRW2UI' as const;
  protected override _asset = [atlas('haoyou')];
  protected override _isTweenOpen = false;

  /**
   * Stays 0 until the first answer; the stage awards and the reward for points depend on it.
   */
  private intimacy = 0;
  private partner!: CooperationItem;
  private awards: CooperationStageAward[] = [];
  /**
   * Exists only while the reward for points waits to be claimed.
   */
  private glow: AnimationFrame | undefined;
  /** Tasks that were taken when the page last looked; nothing before it has. */
  private taken: Set<number> | undefined;
  /**
   * Tasks of the current stage, as the last answer told them.
   */
  private tasks: TeamTask[] = [];
  /** The stage as of the last look; 0 before it. */
  private known = 0;
  /** It has risen, which is celebrated when the last reward is out of the way. */
  private hasRisen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { network, socialMgr } = app;
    const { player } = this;
    this.placePeople();
    view.list_task.makeCell = () => new CooperationTaskItem(app);
    softEdges(scope, view.list_task);
    helpBox(scope, { button: view.btn_Help, box: view.box_TipsBG, catcher: view.box_help_touch, grows: true });
    // Starts empty, so that the first answer lets the bar grow to its stage.
    view.prg_stage.value = 0;
    // Each marker gives its award a position and a depth and is then hidden. Rows begin at 2: the
    // first award (place 0) takes row 2, the second row 3. An award without a row stays without
    // data.
    this.awards = numbered(view, 'img_award').map((marker, place) => {
      const award = view.addChildAt(new CooperationStageAward(app), view.getChildIndex(marker));
      award.moveTo(marker.x, marker.y);
      marker.visible = false;
      const row = Template.getXzrwTempById(place + 2);
      if (row) award.setData(row);
      return award;
    });
    // Intimacy is still 0 here; read calls this again once it is known.
    this.updateStage();
    this.updateScoreData();
    const ask = (): void => network.call_team_task_quey('');
    scope.message(MSG_TEAM_TASK_QUEY, ({ data }) => this.read(readRecord<TeamTaskInfo>(data)));
    scope.on(socialMgr, SocialMgr.COOPERATION_STATE_CHANGED, () => this.checkState());
    scope.slot(player, PLAYERDATA_INT_XIE_ZUO_REN_WU, () => this.updateStage());
    // The order matters: showTaken compares the bits with the set from the last look, and fill
    // replaces that set. Filled first, no task would count as newly claimed.
    scope.slot(player, PLAYERDATA_INT_TEAM_TASK_R_W_BIT, () => {
      this.showTaken();
      this.fill();
      ask();
    });
    for (const slot of [PLAYERDATA_INT_TEAM_TASK_Q_M_BIT, PLAYERDATA_INT_UINT176]) scope.slot(player, slot, () => this.updateScoreData());
    scope.click(view.img_scoreAward, () => this.takeScore());
    ask();
  }

  /**
   * Fields and state may have changed while the connection was down, so the state is worked out
   * and checked again and the tasks are asked for anew.
   */
  override onReconnect(): void {
    super.onReconnect();
    this._app.socialMgr.updateCooperationState();
    this.checkState();
    this.updateScoreData();
    this._app.network.call_team_task_quey('');
  }

  private placePeople(): void {
    const { view, _app: app } = this;
    const cards = numbered(view, 'img_player').map((marker, place) => {
      const card = view.addChildAt(new CooperationItem(app, !place), view.getChildIndex(marker));
      card.moveTo(marker.x, marker.y);
      marker.visible = false;
      return card;
    });
    // The player's own card can be filled at once; the partner's stays hidden until read has its
    // data.
    cards[0].setData(ownInfo(app));
    this.partner = cards[1];
    this.partner.visible = false;
    this.stand(0, { sex: this.player.GetSex() });
  }

  /**
   * Builds a figure once for each spot. Later answers call this again, and the check for children
   * keeps them from stacking a second figure on the first.
   */
  private stand(place: number, who: DirectorLook): void {
    const spot = [this.view.img_figure0, this.view.img_figure1][place];
    if (!spot.children.length)
      spot
        .addChild(new AvatarUIShow(this._app))
        .loadSkeleton(0, spot.width / 2, spot.height, { figure: directorFigure(who), poses: false, mirrored: place > 0 });
  }

  // ---- Stages and tasks ---------------------------------------------------------------------------------------------------

  private get stage(): number {
    return this.player.GetXieZuoRenWu(0);
  }

  /**
   * The award whose number equals the stage shows the running experience, and those further on
   * show 0. At stage 2 the second award gets the experience and the third gets 0.
   */
  private updateStage(): void {
    const { stage, awards, intimacy } = this;
    const experience = this.player.GetXieZuoRenWu(1);
    awards.forEach((award, place) => {
      award.updateQM(intimacy);
      award.setJD(stage, stage === place + 1 ? experience : stage > place + 1 ? stageNeed(stage) : 0);
    });
  }

  private read(info: TeamTaskInfo | undefined): void {
    if (!info) return;
    const { view, stage, scope } = this;
    const { target_info: partner, qmValue } = info;
    this.intimacy = qmValue;
    view.lab_qm.text = `${qmValue}`;
    if (!view.box_heart.visible) appear(scope, view.box_heart);
    // Must come before known is overwritten. With known at 1 and stage at 2 it becomes true; on
    // the first answer known is 0, so a stage reached earlier is not celebrated. Once true it
    // survives further answers until celebrateStage resets it.
    this.hasRisen ||= this.known > 0 && stage > this.known;
    this.known = stage;
    this.partner.setData({ ...partner, name: EnumToString.getPlayerName(partner.name, false, 12, true) });
    this.partner.visible = true;
    this.stand(1, partner);
    // Stage 3 picks task_3. A stage outside 1 to 4 finds nothing, and the former tasks stay.
    this.tasks = [info.task_1, info.task_2, info.task_3, info.task_4][stage - 1] ?? this.tasks;
    this.fill();
    // Stage 2 moves the bar to 0.4; a stage out of range leaves it where it is.
    if (stage >= 1 && stage <= STAGES) scope.tween(view.prg_stage, { value: STEPS[stage - 1] }, 500, { ease: 'sineOut' });
    this.updateStage();
  }

  /** Once for each stage that is new. */
  private celebrateStage(): void {
    // The flag is copied here before the next line resets it. A reward can be closed after the
    // page, hence the look at scope.open.
    const { view, scope, _app: app, hasRisen } = this;
    this.hasRisen = false;
    if (!hasRisen || !scope.open) return;
    const { img_stageEff: burst } = view;
    // The last burst ended invisible, faded out and three times as large, so everything is set
    // back first.
    Object.assign(burst, { visible: true, alpha: 1, scaleX: 1, scaleY: 1 });
    scope.tween(burst, { scaleX: 3, scaleY: 3, alpha: 0 }, 500, { end: () => (burst.visible = false) });
    app.playSound('sounds/fanfare.wav');
  }

  /** What can be claimed comes first, what was claimed last. */
  private fill(): void {
    const { stage } = this;
    // Task ids count from 1 and their bits from 0: task 7 is claimed when bit 6 is set. Targets
    // are likewise picked by stage minus 1.
    const rank = ({ info, count }: CooperationTask): number => (this.player.GetTeamTaskRWBit(info.id - 1) ? 2 : count >= info.target[stage - 1] ? 0 : 1);
    // Tasks without a template are left out of the list.
    const rows = this.tasks.flatMap(({ id, count }): CooperationTask[] => {
      const info = Template.getRwTempById(id);
      return info ? [{ info, count, stage }] : [];
    });
    // Only unfinished tasks are sorted further, by task_type; the others keep their order. The
    // sort changes rows, a new array, and not this.tasks.
    this.view.list_task.array = rows.sort((one, other) => rank(one) - rank(other) || (rank(one) === 1 ? one.info.task_type - other.info.task_type : 0));
    this.taken = this.takenTasks;
  }

  private get takenTasks(): Set<number> {
    return new Set(this.tasks.map(({ id }) => id).filter((id) => this.player.GetTeamTaskRWBit(id - 1)));
  }

  /** Shows what a task has brought, once the server has counted it. */
  private showTaken(): void {
    // Before the first fill taken is undefined, so nothing counts as fresh and old claims are not
    // shown as new.
    const { stage, taken, _app: app } = this;
    const fresh = [...this.takenTasks].filter((id) => taken && !taken.has(id));
    this.taken = this.takenTasks;
    const won = fresh.flatMap((id) => {
      const row = Template.getRwTempById(id)!;
      return [...taskReward(row, stage), item.cooperation, row.add_jf[stage - 1]];
    });
    // The page asks the server right after this, so an answer that arrives while the reward is
    // open can still set hasRisen in time for the celebration.
    app.uiRoot.topUnder.showReward(inDollars(won, this.player.GetCurJieQu()), { closed: () => this.celebrateStage() });
  }

  // ---- Points -------------------------------------------------------------------------------------------------------------

  private get isScoreReached(): boolean {
    // Without a configured target the points never count as reached.
    const most = Template.getConfigTempById(1)?.xz_target;
    return most !== undefined && this.player.GetXieZuoJiFen() >= most;
  }

  private updateScoreData(): void {
    const { view } = this;
    const most = Template.getConfigTempById(1)?.xz_target ?? 0;
    const points = this.player.GetXieZuoJiFen();
    const isTaken = this.player.GetTeamTaskQMBit(0);
    view.box_score.visible = most > 0;
    view.lab_score.text = `${points}/${most}`;
    // The bar stops at full while the text goes on: 150 points of 100 read 150/100.
    view.prg_score.value = Math.min(1, points / most);
    view.img_scoreAward.grey = isTaken;
    const waits = !isTaken && this.isScoreReached;
    // This runs at each change of the points or their bit; the check for glow keeps a second
    // animation from being added.
    if (waits && !this.glow) {
      this.glow = view.img_scoreAward.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_FIRST), { x: -20, y: -50 }));
      this.glow.play(true);
    } else if (!waits) {
      this.glow?.destroy();
      this.glow = undefined;
    }
  }

  private takeScore(): void {
    const { scope, player, intimacy, _app: app } = this;
    const { general, topUnder } = app.uiRoot;
    // A function and not a value, because scope.take needs to read the bit afresh after the
    // request.
    const isTaken = (): boolean => player.GetTeamTaskQMBit(0);
    if (isTaken()) topUnder.showTip(L.GetLang(CLAIMED));
    else if (!this.isScoreReached) general.open(PageDef.SOCIAL_INTIMACY_REWARD_PRE_PAGE, (page) => page.setData(true));
    else {
      scope.take(
        () => app.network.call_team_task_award(SCORE, 0),
        isTaken,
        () => topUnder.showReward(inDollars(intimacyRow(intimacy).xz_award, player.GetCurJieQu())),
      );
    }
  }

  // ---- The end ------------------------------------------------------------------------------------------------------------

  private checkState(): void {
    // Without a cooperation the start page opens and this one closes. If the partner has left, the
    // player confirms first; then the remote guid is reset before the state is worked out again
    // from it.
    const { socialMgr, uiRoot } = this._app;
    const begin = (): void => {
      uiRoot.general.open(PageDef.COOPERATION_PAGE);
      this.close();
    };
    if (socialMgr.cooperationState === SocialMgr.STATE_NONE) begin();
    else if (socialMgr.cooperationState === SocialMgr.STATE_TERMINATE) {
      uiRoot.alert(
        L.GetLang(LEFT),
        () => {
          socialMgr.setRemoteGuid('');
          socialMgr.updateCooperationState();
        },
        L.GetLang(FINE),
      );
    }
  }
}
