/*
 * Fills the cells of a company ranking and of the list of rewards for ranges of places. Each
 * show() takes one record apart and writes it straight to the view, and neither cell handles
 * input.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { stageOf } from '../../../data/company/stockRules';
import type { Row } from '../../../data/Template';
import type { StockRank } from '../../../managers/StockMgr';
import { numbered } from '../../base/numbered';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { showPlace } from '../../component/showPlace';

/** A company in a ranking. */
export class RankRender extends Cell('component.QiYeT_PHB1UI') {
  /**
   * The rank goes to the badge as it is; nothing is added to it here, unlike the zero-based place
   * of a market row.
   */
  override show({ rank, head, name, type, worth, title, own }: StockRank): void {
    const { view } = this;
    showPlace(view.img_top, view.lab_top, rank);
    showPlayerHead(view.img_head, head);
    view.lab_name.text = HtmlFormat.addHtmlColor(title, TeaStyle.COLOR_CHENG) + EnumToString.richName(name);
    view.lab_stage.text = stageOf(type)?.name ?? '';
    view.lab_worth.text = EnumToString.sampleNum(worth);
    view.ani1.repeat(own);
  }
}

/** What a range of places brings. */
export class AwardRender extends Cell('component.QiYeT_PHB2UI') {
  /**
   * Built once for each cell and filled again by every show(), so the reward icons are reused
   * between rows.
   */
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_reward_'));

  override show({ rank: [first, last], award }: Pick<Row<'tb_qy_paihangbang'>, 'rank' | 'award'>): void {
    // Passes the start of the range as the place and the whole range as text: [4, 10] gives 4 and
    // "4-10".
    showPlace(this.view.img_top, this.view.lab_top, first, `${first}-${last}`);
    this.rewards.show(award);
  }
}
