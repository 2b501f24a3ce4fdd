/*
 * Lists the rows of tb_friend_preview as reward cells and hands each one the isXieZhu flag, by
 * which the cell leaves out the groups that do not belong to a cooperation.
 */
import type { SheJiao_JLYL1UI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { helpBox } from '../../component/HelpBox';
import { softEdges } from '../../component/softEdges';
import { SocialIntimacyRewardItem, type IntimacyRow } from './SocialIntimacyRewardItem';

/** What each level of intimacy is worth, the highest first. */
export class SocialIntimacyRewardPage extends Page<SheJiao_JLYL1UI> {
  protected override scene = 'SheJiao_JLYL1UI' as const;
  protected override _asset = [atlas('haoyou')];

  /** Only the rewards of a cooperation are asked for. */
  isXieZhu = false;

  /**
   * Has to come before onOpen, which copies the flag into the rows; a later call changes no list
   * already built.
   */
  setData(isXieZhu: boolean): void {
    this.isXieZhu = isXieZhu;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, isXieZhu, _app: app } = this;
    helpBox(scope, { button: view.btn_Help, box: view.box_TipsBG, catcher: view.box_help_touch, grows: true });
    view.list_reward.makeCell = () => new SocialIntimacyRewardItem(app);
    // The map makes a new array, so reverse turns only that one and the shared table keeps its
    // order.
    view.list_reward.array = Template.data.tb_friend_preview.map((data): IntimacyRow => ({ data, isXieZhu })).reverse();
    softEdges(scope, view.list_reward);
  }
}
