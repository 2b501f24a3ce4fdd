/*
 * Shows the badge given by id, the items that came back for it, and a firework on top.
 */
import type { HuiZhang_HZCZUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { RewardRow } from '../../component/rewards';
import { showBadgeRow } from './BadgeTab';

/** Shows the badge that was taken off, and what came back for it. */
export class StarBadgeReset extends Page<HuiZhang_HZCZUI> {
  protected override scene = 'HuiZhang_HZCZUI' as const;
  protected override _asset = [atlas('huizhang')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  setData({ id, award }: { id: number; award: readonly number[] }): void {
    const { view, _app: app } = this;
    // An id without a row leaves name and picture as they are, while the items and the firework
    // still appear.
    const badge = Template.getStrengTempById(id);
    if (badge) {
      view.txt_name.text = `${badge.name} Lv:${badge.streng_id}`;
      showBadgeRow(view.image_icon, numbered(view, 'image_star'), badge);
    }
    // The award goes to a row of two pictures, image0 before image1.
    new RewardRow(app, [view.image0, view.image1]).show(award);
    view.addChild(new LiHuaEffect()).Play();
  }
}
