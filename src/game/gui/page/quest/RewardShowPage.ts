/*
 * Shows the rewards of one main quest in a row, with the condition for them below. Whoever opens
 * the page hands over the quest's id through setData, which fills both.
 */
import type { ZhuXianYuLanUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';
import { rewardsOf } from '../../component/rewards';
import { ShowRender } from './ShowRender';

/** From one reward to the next. */
const STEP = 120;
/** Rewards that show without scrolling. */
const FITTING = 5;
const CONDITION = 421;

/** What a main quest brings, and for what. */
export class RewardShowPage extends Page<ZhuXianYuLanUI> {
  protected override scene = 'ZhuXianYuLanUI' as const;
  protected override _needsData = true;

  override init(): void {
    super.init();
    const { list, txt_desc } = this.view;
    list.makeCell = () => new ShowRender(this._app);
    // Empties the text, so nothing from the layout shows if the id turns out to be unknown.
    txt_desc.text = '';
  }

  setData(id: number): void {
    const quest = Template.getTaskTempById(id);
    if (!quest) return;
    const { list, txt_desc } = this.view;
    const rewards = rewardsOf(quest.reward);
    list.array = rewards;
    // The list is as wide as its rewards up to five, and scrolls beyond that: three make 360,
    // eight make 600.
    list.width = STEP * Math.min(rewards.length, FITTING);
    const words = EnumToString.nameSteps(quest.describe, this._app.player?.GetArea());
    // The target, in green, takes the place of {0} in the quest's words.
    txt_desc.text = L.GetLang(CONDITION) + StringU.substitute(words, HtmlFormat.addHtmlColor(quest.target, TeaStyle.COLOR_GREEN));
  }
}
