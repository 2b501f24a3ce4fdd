/*
 * Lists for each ranking the player's present value and the reward it would bring. The two places
 * come from outside, through data or setTotalRankData, and may arrive before or after the page
 * opens; the other values are read from the player. Each arrival is kept in standing and redraws
 * the list if there is a view.
 */
import type { DuanWei_JLYLUI } from '../../../../ui';
import { rankAward, RANKINGS, TARGETS } from '../../../data/career/careerRules';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { NOWHERE, StageAwardPreviewRender, type AwardPreview } from './dayAwardCells';

/** Milliseconds until it can be closed. */
const STAY = 900;

/** What the rankings page knows of the player's places. */
export interface Standing {
  filmRank?: number;
  filmName?: string;
  num?: number;
  totalRank?: number;
  totalNum?: number;
}

/** What the day would bring as it stands. */
export class StageAwardPreviewPage extends Page<DuanWei_JLYLUI> {
  protected override scene = 'DuanWei_JLYLUI' as const;
  protected override _isClick_black = true;

  private standing: Standing = {};

  /**
   * Takes a copy, because setTotalRankData writes into it and the giver's object must stay
   * untouched. Undefined gives an empty standing.
   */
  set data(standing: Standing | undefined) {
    this.standing = { ...standing };
    if (this._view) this.rebuild();
  }

  setTotalRankData(totalRank: number, totalNum: number): void {
    Object.assign(this.standing, { totalRank, totalNum });
    if (this._view) this.rebuild();
  }

  override init(): void {
    super.init();
    this.view.list_award.makeCell = () => new StageAwardPreviewRender(this._app);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    this.rebuild();
    slideCells(scope, view.list_award, { delay: 200 });
    view.btn_close.visible = view.txt_close.visible = false;
    scope.after(STAY, () => void (view.btn_close.visible = view.txt_close.visible = true));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.rebuild();
  }

  private rebuild(): void {
    const { filmRank, filmName, num, totalRank, totalNum } = this.standing;
    const player = this.player;
    const won = player.GetTodayTargetId();
    // The order is that of the rankings, since the list picks by index. A place that is 0 or
    // unknown becomes NOWHERE. The last value is a share: half of the targets won gives 0.5.
    const values: Pick<AwardPreview, 'value' | 'text' | 'ticket'>[] = [
      { value: filmRank || NOWHERE, text: filmName, ticket: num },
      { value: totalRank || NOWHERE, ticket: totalNum },
      { value: player.GetTodayFilmCount() },
      { value: player.GetTodayDaMaiCount() },
      { value: won / TARGETS, text: `${won}/${TARGETS}` },
    ];
    const block = player.GetCurJieQu();
    // Stands in where the value earns nothing yet: the first award row of this block for the
    // ranking. Types count from 1 there, rankings from 0.
    const least = (ranking: number): readonly number[] =>
      Template.data.tb_rank_award.find(({ gear, type }) => gear === block && type === ranking + 1)?.award_show ?? [];
    this.view.list_award.array = Array.from({ length: RANKINGS }, (_, ranking): AwardPreview => ({
      ranking,
      ...values[ranking],
      award: rankAward(block, ranking, values[ranking].value) ?? least(ranking),
    }));
  }
}
