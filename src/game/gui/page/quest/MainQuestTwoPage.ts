/*
 * Draws the layout for main quests that open a part of the game: one reward, and the icon and name
 * of what opens. The base class decides when to draw and when to change to the ordinary layout.
 * The way out appears only once the opening animation has run, and film quests lead straight to
 * shooting.
 */
import type { ZhuXianRenWu_TSUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { RewardRow } from '../../component/rewards';
import { QuestPage, type Quest } from './QuestPage';

/** Kind of quest that is done with a film. */
const SHOOT = 2;

/** A main quest that opens a part of the game. */
export class MainQuestTwoPage extends QuestPage<ZhuXianRenWu_TSUI> {
  protected override scene = 'ZhuXianRenWu_TSUI' as const;
  protected override _isTweenOpen = false;

  protected readonly forSystems = true;
  private reward!: RewardRow;

  override init(): void {
    super.init();
    this.reward = new RewardRow(this._app, [this.view.grid]);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    view.btn_close.visible = false;
    scope.click(view.btn_shot, () => this.act());
    // Whether the quest is done is read when the animation ends, not when the page opens. A
    // finished quest gets no close button then, which leaves taking the reward.
    scope.on(view.ani1, 'complete', () => (view.btn_close.visible = !this.isDone));
    view.ani1.play();
  }

  protected override lead(quest: Quest): void {
    // Only unfinished quests get here, after act has closed the page; finished ones take their
    // reward instead.
    if (quest.big_type === SHOOT) this._app.filmMgr.shoot();
    else super.lead(quest);
  }

  protected show({ describe, reward, frame_type }: Quest, progress: string): void {
    const { view } = this;
    // A quest without a target keeps the words of the last one.
    if (progress) view.txt_desc.text = EnumToString.nameSteps(describe, this.player.GetArea()) + progress;
    this.reward.show(reward);
    // The table may have no row for this frame_type; icon and name are then emptied, so those of
    // an earlier quest do not linger.
    const system = Template.getOpenTempById(frame_type);
    view.box_grid.visible = false;
    view.box_open.visible = true;
    view.image_icon.skin = system ? `${Path.ui}hud/${system.icon}.png` : '';
    view.txt_open.text = system?.name ?? '';
    this.nameOf(view.btn_shot);
  }
}
