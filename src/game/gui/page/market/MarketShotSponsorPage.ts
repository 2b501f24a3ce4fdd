/*
 * Introduces one sponsor, with either its gift or a text on its effect. All the work is in
 * setData, which needs the view to be there and closes the page when the id has no row.
 */
import type { ShiChangBu_HDZDUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { RewardRow } from '../../component/rewards';

const EFFECT = 347;

/** A sponsor of the market campaign does something for a film. */
export class MarketShotSponsorPage extends Page<ShiChangBu_HDZDUI> {
  protected override scene = 'ShiChangBu_HDZDUI' as const;
  protected override _asset = [atlas('sponsors')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  setData(sponsor: number): void {
    const { view, _app: app } = this;
    const row = Template.getSponsorTempById(sponsor);
    if (!row) return this.close();
    const hasGift = row.reward_show.length > 0;
    view.img_icon_0.skin = `${Path.icon}${row.photo}.png`;
    view.lab_sponsor_0.text = row.name;
    view.img_rewad_0.visible = hasGift;
    view.lab_reward_0.visible = !hasGift;
    view.lab_reward_0.text = L.GetLang(EFFECT) + row.describe_0;
    // There is one picture, so only the first two numbers, an item and its count, are shown: 3,
    // 10, 4, 5 becomes 3, 10.
    new RewardRow(app, [view.img_rewad_0]).show(row.reward_show.slice(0, 2));
    view.addChild(new LiHuaEffect()).Play();
  }
}
