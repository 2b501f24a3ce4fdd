/*
 * Celebrates a badge that has just been gained, filling title, name, bonus and picture from the
 * badge that cur_id names.
 */
import type { HuiZhang_SJCGUI } from '../../../../ui';
import { badgeOf } from '../../../data/star/starRules';
import { atlas } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { Celebration } from '../../component/Celebration';
import { showBadgeRow } from './BadgeTab';

const FIRST = '激活成功';
const HIGHER = '进阶成功';

/** In honour of a star's first badge, or of a better one. */
export class StarAdvancedPage extends Celebration<HuiZhang_SJCGUI> {
  protected override scene = 'HuiZhang_SJCGUI' as const;
  protected override _asset = [atlas('celebration'), atlas('huizhang')];
  protected override _needsData = true;

  setData({ cur_id }: { succeed: number; cur_id: number }): void {
    const { view } = this;
    const badge = badgeOf(cur_id);
    // Badge 1 is the first one and reads as an activation; any other id reads as an advancement.
    view.txt_title.text = cur_id === 1 ? FIRST : HIGHER;
    view.txt_name.text = badge.name;
    // An all_add of 5 is written as 明星全属性+5%.
    view.txt_desc.text = `明星全属性+${badge.all_add}%`;
    showBadgeRow(view.image_icon, numbered(view, 'image_star'), badge);
  }
}
