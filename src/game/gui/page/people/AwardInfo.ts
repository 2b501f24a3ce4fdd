import type { List } from '../../../../engine';
import { Template } from '../../../data/Template';
import { PrizeItem, type Counted } from './profileCells';
import { ProfileTab } from './ProfileTab';

/** Kinds of awards: those of the great nights, and those of a day. */
const GREAT = 2;
const DAILY = 1;

/** How often the player has won each award. */
export class AwardInfo extends ProfileTab {
  protected override readonly box = this._view.box_awardInfo;
  protected override readonly sections = [this._view.box_jbInfo_0, this._view.box_jbInfo_1];

  protected override fill(): void {
    this.showAwards(this._view.list_djbd, GREAT);
    this.showAwards(this._view.list_cjbd, DAILY);
  }

  private showAwards(list: List, kind: number): void {
    const player = this.player;
    list.makeCell = () => new PrizeItem(this._app);
    list.array = Template.data.tb_prize
      .filter(({ type }) => type === kind)
      .map(({ id }): Counted => ({ index: id - 1, count: player.GetWinAwardCount(id - 1) }))
      .sort((one, other) => other.count - one.count);
  }
}
