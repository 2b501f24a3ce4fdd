/*
 * Celebrates a new stage by setting the old picture and price beside the new ones and listing the
 * privileges. It takes everything from the player's own stock record when it opens and doesn't
 * follow later changes.
 */
import type { Skin } from '../../../../engine';
import type { QiYe_JJCGUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { stageOf } from '../../../data/company/stockRules';
import { Path } from '../../../PathConst';
import { atlas } from '../../base/Page';
import { Celebration } from '../../component/Celebration';
import { EnterpriseTool } from './EnterpriseTool';

/** What a rise to another stage has brought: the price, and what the company may do now. */
export class EnterpriseJJSuccPage extends Celebration<QiYe_JJCGUI> {
  protected override scene = 'QiYe_JJCGUI' as const;
  protected override _asset = [atlas('celebration'), atlas('qiye')];

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const { tempID, price, oldPrice } = app.stockMgr.myStockInfo;
    const stage = stageOf(tempID);
    const before = stageOf(tempID - 1);
    // Needs both the stage and the one before it; with either lacking, nothing below is filled in.
    if (!stage || !before) return;
    const picture = (photo: string): Skin => `${Path.ui}qiye/${photo}.png`;
    view.img_stage.skin = view.img_new.skin = picture(stage.photo);
    view.img_old.skin = picture(before.photo);
    view.lab_stage.text = `${stage.name}${stage.star}阶`;
    // Exactly one of the two boxes shows: box_grade when the grade differs from the stage before,
    // box_step when only the star has moved within the same grade.
    view.box_grade.visible = stage.grade !== before.grade;
    view.box_step.visible = !view.box_grade.visible;
    EnterpriseTool.showStar(view.box_star, stage.id);
    view.lab_old_price.text = `股价：${EnumToString.sampleNum(oldPrice)}`;
    view.lab_price.text = `股价：${EnumToString.sampleNum(price)}`;
    // Hours later it may have fallen again.
    view.img_rise.visible = price > oldPrice;
    view.lab_desc.text = EnterpriseTool.getPrivileges(stage, this.player.GetVip());
  }
}
