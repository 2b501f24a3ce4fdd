/*
 * Draws one cinema chain: its name, its picture, and either a mark that it is owned or a bar for
 * the money put into it. show draws the cell and has it drawn again when the player's investment
 * changes, while isActive only switches between the selected and the masked look.
 */
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_XCB_YX_EXP } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { addSpark } from '../../component/levelRun';

/** A cinema chain among the others. */
export class PublicityChainRender extends Cell('component.XuanChuanBuT_YXTZUI') {
  show(id: number): void {
    const { view, scope, app } = this;
    addSpark(scope, view.pro_exp);
    scope.slot(app.player, PLAYERDATA_INT_XCB_YX_EXP, () => this.draw(id));
    this.draw(id);
  }

  isActive(active: boolean): void {
    this.view.img_sel.visible = active;
    this.view.img_mask.visible = !active;
  }

  private draw(id: number): void {
    const { view, app } = this;
    const chain = Template.getYxtzTempById(id);
    if (!chain || !app.player) return;
    const bought = app.player.GetXcbYxShouGouId();
    // Chains are bought in the order of their ids, so only the one after the last bought can have
    // progress. With 3 bought, chain 4 at 250 of 1000 gives 0.25, and chain 5 stays at 0.
    const part = id === bought + 1 ? Math.min(1, app.player.GetXcbYxExp() / chain.invest_limit) : 0;
    view.lab_name.text = chain.yx_name;
    view.img_icon.skin = `${Path.icon}${chain.yx_picture}.png`;
    view.img_got.visible = id <= bought;
    view.pro_exp.visible = view.lab_exp.visible = id > bought;
    view.pro_exp.value = part;
    // Rounding down keeps an unfinished chain below 100%: 0.99999 becomes 9999 and reads 99.99%.
    view.lab_exp.text = `${Math.floor(part * 10000) / 100}%`;
  }
}
