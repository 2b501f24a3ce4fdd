/*
 * Fills a celebration with the icon, name and description that the template row of a system holds.
 */
import type { T_XGNJSUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { Celebration } from '../../component/Celebration';
import { Path } from '../../../PathConst';

/** Announces a part of the game that has just opened. */
export class SysOpenPage extends Celebration<T_XGNJSUI> {
  protected override scene = 'T_XGNJSUI' as const;

  setData(system: number): void {
    const row = Template.getOpenTempById(system);
    // A number without a row leaves the picture and the texts untouched.
    if (!row) return;
    const { image_icon, txt_title, txt_desc } = this.view;
    image_icon.skin = `${Path.ui}hud/${row.icon}.png`;
    txt_title.text = row.name;
    txt_desc.text = row.describe;
  }
}
