import type { GameApp } from '../../../../GameApp';
import { Node } from '../../../../engine';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { isStageOpen, stageNeed, STAGE_DAYS } from '../../../data/people/socialRules';
import type { Row } from '../../../data/Template';
import { weekdayName } from '../../../data/weekday';
import { PLAYERDATA_INT_TEAM_TASK_J_D_BIT } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { PageScope } from '../../base/PageScope';
import { PageDef } from '../../PageDef';

/** Rewards of stages: what they look like begins here. */
const FIRST_PICTURE = 8;
const UNLOCKS = 854;
const OPENS = 1129;
const PREVIEW = 998;
const STAGE = 0;
/** Middle of the circle that the colour fills. */
const MIDDLE = 43.5;
/** Its radius. */
const RADIUS = 45;
/** So much of the experience the colour fills in a second. */
const SPEED = 30;

/** The reward of a stage. Colour comes into its picture as the stage fills. */
export class CooperationStageAward extends Node {
  private readonly view = this.addChild(createView('component.SheJiao_XZAwardUI'));
  private readonly scope: PageScope;
  private row: Row<'tb_xzrw'> | undefined;
  private stage = 0;
  /** The part of the experience for it as it shows, and as it is; and how much all of that is. */
  private shown: number | undefined;
  private target = 0;
  private need = 0;

  constructor(private readonly app: GameApp) {
    super();
    const { view } = this;
    const scope = (this.scope = new PageScope(app));
    this.setSize(view.width, view.height);
    this.anchorX = this.anchorY = 0.5;
    view.img_award.mask = view.sprite_mask;
    scope.slot(app.player, PLAYERDATA_INT_TEAM_TASK_J_D_BIT, () => this.update());
    scope.frame((elapsed) => this.fill(elapsed));
    scope.click(view, () => this.onClick());
  }

  setData(row: Row<'tb_xzrw'>): void {
    this.row = row;
    this.view.img_award.skin = this.view.img_shade.skin = `${Path.icon}item_${FIRST_PICTURE + row.id}.png`;
    this.update();
  }

  /** Shows on which day its stage opens, or which intimacy it asks for as long as the two are not so close. */
  updateQM(intimacy: number): void {
    const { view, row, app } = this;
    if (!row) return;
    const isOpen = isStageOpen(row.intimacy, 1000 * app.sync.serverTimeBys);
    view.box_lock.visible = !isOpen || intimacy < row.open_limit;
    view.lab_lock.text = isOpen ? `${row.open_limit}${L.GetLang(UNLOCKS)}` : L.GetLang(OPENS, weekdayName(STAGE_DAYS[row.intimacy - 1]));
  }

  setJD(stage: number, experience: number): void {
    this.stage = stage;
    this.need = stageNeed(stage);
    this.target = this.need && Math.min(1, experience / this.need);
    // What was reached before is there at once.
    this.shown = Math.min(this.shown ?? this.target, this.target);
    this.draw();
    this.update();
  }

  override destroy(): void {
    this.scope.end();
    super.destroy();
  }

  private get isClaimed(): boolean {
    return !!this.row && !!this.app.player?.GetTeamTaskJDBit(this.row.id - 1);
  }

  private get isReady(): boolean {
    return !!this.row && !this.isClaimed && this.stage >= this.row.intimacy && this.target === 1;
  }

  /** What it brings, closeness among it. */
  private get award(): number[] {
    const { xz_award, qmd_award } = this.row!;
    return [...xz_award, ...(qmd_award ? [item.intimacy, qmd_award] : [])];
  }

  private fill(elapsed: number): void {
    if (this.shown === undefined || this.shown === this.target) return;
    this.shown = Math.min(this.target, this.shown + (SPEED * elapsed) / 1000 / this.need);
    this.draw();
  }

  private draw(): void {
    this.view.sprite_mask.clear().pie(MIDDLE, MIDDLE, RADIUS, -90, -90 + 360 * (this.shown ?? 0), '#ffffff');
  }

  private update(): void {
    const { view, isClaimed, isReady } = this;
    view.img_got.visible = isClaimed;
    view.ani1.repeat(isReady);
    view.img_glow.visible = isReady;
  }

  private onClick(): void {
    const { app, row } = this;
    if (!row) return;
    if (!this.isReady) return void app.uiRoot.general.open(PageDef.COOPERATION_AWARD, (page) => page.setData(this.award, L.GetLang(PREVIEW)));
    this.scope.take(
      () => app.network.call_team_task_award(STAGE, row.id),
      () => this.isClaimed,
      () => app.uiRoot.topUnder.showReward(this.award),
    );
  }
}
