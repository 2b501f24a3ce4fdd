/*
 * Lays out all stages as a carousel of cards, starting at the one the company has reached, with a
 * line of text that depends on whether the market is open.
 */
import { Carousel } from '../../../../engine';
import type { QiYe_JJYLUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { EnterpriseGradeItem } from './EnterpriseGradeItem';

/** What is said of the market, before it opens and after. */
const CLOSED = 287;
const OPEN = 288;

/** All stages that a company can reach. */
export class EnterpriseGradePage extends Page<QiYe_JJYLUI> {
  protected override scene = 'QiYe_JJYLUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const { stockMgr } = app;
    const cards = view.box_list.addChild(new Carousel({ makeCell: () => new EnterpriseGradeItem(app), otherScale: 0.8, space: -25 }));
    // Centres the cards: a box 600 wide and cards 500 wide give x 50.
    cards.moveTo((view.box_list.width - cards.width) / 2, 0);
    cards.array = Template.data.tb_qy_jingjichang;
    // Ids start at 1 and places at 0, so stage 3 selects place 2. Without a stage, -1 is raised to
    // 0.
    cards.selectIndex = Math.max(0, stockMgr.myStockInfo.tempID - 1);
    view.lab_tips.text = Template.getPhb_goodTempById(stockMgr.getIsOpenMarket ? OPEN : CLOSED)?.word ?? '';
  }
}
