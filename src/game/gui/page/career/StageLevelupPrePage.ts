import type { DuanWei_SDYLUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';
import { showCinemas } from './cinemaCells';
import { Path } from '../../../PathConst';

/** Rewards that show. */
const REWARDS = 4;

/** What a coming block brings: the one that is given, or else the next. */
export class StageLevelupPrePage extends Page<DuanWei_SDYLUI> {
  protected override scene = 'DuanWei_SDYLUI' as const;
  protected override _isClick_black = true;

  /** Number of a block. */
  data: number | undefined;

  override onOpen(): void {
    super.onOpen();
    const { view, data = 0, _app: app } = this;
    const block = Template.getJiequTempById(data) ?? Template.getJiequTempById(this.player.GetCurJieQu() + 1);
    // Nothing lies above the last one.
    if (!block) return this.close();
    new RewardRow(app, numbered(view, 'img_reward_')).show(block.gear_reward.slice(0, 2 * REWARDS));
    const system = Template.getOpenTempById(block.clear_function);
    view.box_have_unlock.visible = !!system;
    view.box_no_unlock.visible = !system;
    showCinemas(app, numbered(view, system ? 'view_yx_' : 'view_yx2_'), block);
    if (!system) return;
    view.img_open.skin = `${Path.ui}hud/${system.icon}.png`;
    view.txt_open.text = system.name;
  }
}
