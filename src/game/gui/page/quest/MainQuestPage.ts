/*
 * Draws the ordinary layout of the main quest: its number, its text with the progress worked in,
 * and a row of rewards. The base class picks the quest, calls show whenever the figures change,
 * and runs act on a tap.
 */
import type { ZhuXianRenWu_PTUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { EnumToString } from '../../../data/EnumToString';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { QuestPage, type Quest } from './QuestPage';

/** An ordinary main quest and its rewards. */
export class MainQuestPage extends QuestPage<ZhuXianRenWu_PTUI> {
  protected override scene = 'ZhuXianRenWu_PTUI' as const;

  /**
   * The base class reads this to hand quests with a frame_type above 0 over to the other layout.
   */
  protected readonly forSystems = false;
  private rewards!: RewardRow;

  override init(): void {
    super.init();
    this.rewards = new RewardRow(this._app, numbered(this.view, 'grid'));
  }

  override onOpen(): void {
    super.onOpen();
    this.view.btn_close.visible = false;
    this.scope.click(this.view.btn_enter, () => this.act());
  }

  /**
   * Applies to both figures of the progress, the one reached and the target.
   */
  protected override numberOf(value: number): string {
    return EnumToString.sampleNum(value);
  }

  protected show({ part, shuoming, reward }: Quest, progress: string): void {
    const { txt_num, txt_desc, btn_enter } = this.view;
    txt_num.text = part.join('/');
    const words = EnumToString.nameSteps(shuoming, this.player.GetArea());
    // The progress takes the place of {0} in the sentence. It is empty for a quest without a
    // target, whose words then stay as they are.
    txt_desc.text = progress ? StringU.substitute(words, progress) : words;
    this.rewards.show(reward);
    this.nameOf(btn_enter);
  }
}
