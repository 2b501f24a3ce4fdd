import type { component, XingTanUI } from '../../../../ui';
import { starOfCard } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';

/** Milliseconds in which the reel moves on by a pixel. */
const STEP = 18;
/** Beyond this a cell has left the screen. */
const GONE = -104;
/** Where it comes in again. */
const BACK = 625;
/** The ground looks the same again after so many pixels. */
const REPEAT = 206;

/** Shows what scouts can bring home, one thing after the other. */
export class PrizeReel {
  private _curIdx = 0;

  constructor(
    scope: PageScope,
    { item_0, item_1, item_2, item_3, item_4, item_5, item_6, box_running }: XingTanUI,
    private readonly _showItems: readonly number[],
  ) {
    const cells = [item_0, item_1, item_2, item_3, item_4, item_5, item_6];
    for (const cell of cells) this.showNext(cell);
    const rest = box_running.x;
    scope.every(STEP, () => {
      box_running.x -= 1;
      if (box_running.x <= rest - REPEAT) box_running.x = rest;
      for (const cell of cells) {
        cell.x -= 1;
        if (cell.x >= GONE) continue;
        cell.x = BACK;
        this.showNext(cell);
      }
    });
  }

  private showNext({ img_quality, panel_role, img_role, img_icon }: component.XingTan_TUI): void {
    const item = Template.getItemTempById(this._showItems[this._curIdx]);
    this._curIdx = (this._curIdx + 1) % this._showItems.length;
    if (!item) return;
    const star = starOfCard(item.id);
    panel_role.visible = !!star;
    img_icon.visible = !star;
    if (star) img_role.skin = `${Path.icon}${star.icon}.png`;
    else img_icon.skin = `${Path.icon}${item.icon}.png`;
    img_quality.skin = `${Path.ui}xingtanzhongxin/pz_${item.quality}.png`;
  }
}
