/*
 * Fills a small popup from outside: setData puts the title up, drops the pairs whose item has no
 * template, and hands the remaining ones to a row of reward slots.
 */
import type { SheJiao_JLYLUI } from '../../../../ui';
import { pairsOf } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';

/** What can't be claimed yet. */
export class CooperationAwardPage extends Page<SheJiao_JLYLUI> {
  protected override scene = 'SheJiao_JLYLUI' as const;
  protected override _asset = [atlas('haoyou')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  setData(pairs: readonly number[], title: string): void {
    this.view.lab_title.text = title;
    const known = pairsOf(pairs)
      .filter(([id]) => Template.getItemTempById(id))
      .flat();
    // The pairs were flattened again, so the row receives a flat list of numbers.
    new RewardRow(this._app, numbered(this.view, 'img_grid')).show(known);
  }
}
