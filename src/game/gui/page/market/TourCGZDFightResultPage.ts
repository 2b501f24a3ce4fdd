/*
 * Turns the outcome of a contest for a venue into the duel that the base page displays. The
 * outcome has to be set before findDuel runs, as it is read there without a check.
 */
import { L } from '../../../../utils/L';
import type { BattleOutcomeInfo } from '../../../data/market/marketRecords';
import { DuelPage, type Duel } from '../../component/DuelPage';
import { headOf } from '../../component/playerHead';

const TITLE = '场馆争夺';
const SCORE = 1069;
const LOST = 1070;
const WON = 1071;

/** How a contest for a venue has ended. */
export class TourCGZDFightResultPage extends DuelPage {
  protected override _needsData = true;

  private outcome!: BattleOutcomeInfo;

  setData(outcome: BattleOutcomeInfo): void {
    this.outcome = outcome;
  }

  override onOpen(): void {
    super.onOpen();
    // The venue may have a new occupant.
    this.scope.add(() => this._app.marketMgr.sendUpdateTourList());
  }

  protected override findDuel(): Duel {
    const { self_jituan: own, rival_jituan: rival } = this.outcome;
    // A tie is lost: 500 against 500 gives true, and only a strictly higher score wins.
    const lost = own.score <= rival.score;
    return {
      lost,
      title: TITLE,
      unit: SCORE,
      takings: own.score,
      rival: { name: rival.name, head: headOf(rival), takings: rival.score },
      words: L.GetLang(lost ? LOST : WON),
    };
  }
}
