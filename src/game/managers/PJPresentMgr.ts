import { NOMINEES } from '../../hanlder/results';
import { Sync } from '../../utils/Sync';
import { Template, type Row } from '../data/Template';
import { managed } from './managed';

/** Kind of award that is presented on a night of its own. */
const NIGHT = 2;
/** Seconds after which the nominees are asked for again. */
const PATIENCE = 5;

/** The award nights, and the queue of pages that open by themselves when the player has time for them. */
export class PJPresentMgr extends managed() {
  /** The player does not want to hear of the next city block until another film is done. */
  ignoreJqup = false;
  /** The player does not want to hear of the last award. */
  ignorePjPop = false;
  /** The player is to be asked to the award as soon as no page is open. */
  needPopInvite = false;

  /** What the queue has shown and waits for; 0 = nothing. */
  private popStatus = 0;
  /** The nominees of the next award, and for which award they were asked for. */
  private nominees: object[] | undefined;
  private asked = 0;
  private missing = 0;

  override init(): void {
    super.init();
    this.scope.result(NOMINEES, (list, { id }) => {
      if (list && id === this.getCurAward().id) this.nominees = list;
    });
  }

  // ---- The award of the hour ----------------------------------------------------------------------------------------------

  /** The award that is presented next. After the last one of a day it is tomorrow's first. */
  getCurAward(): Row<'tb_prize'> {
    const { tb_prize: awards } = Template.data;
    const now = this._app.sync.serverTimeBys;
    return awards.find(({ type, prize_time }) => type !== NIGHT && Sync.getDaySomeTimeString(prize_time, now) > now) ?? awards[0];
  }

  /** Whether the nominees of that award are known; else the server is asked for them, once. */
  checkNominateData(): boolean {
    if (this.getCurAward().id === this.asked) return this.nominees !== undefined;
    this.askNominees(this._app.player?.GetPzGroup() ?? 0);
    return false;
  }

  /** Called once a second in the last minutes before the award: asks again when no answer came. */
  secondCheckNominateData(): void {
    if (this.checkNominateData() || ++this.missing <= PATIENCE) return;
    this.missing = 0;
    this.askNominees(0);
  }

  private askNominees(group: number): void {
    this.asked = this.getCurAward().id;
    this.nominees = undefined;
    this._app.network.call_query_prize(this.asked, this._app.player?.GetCurJieQu() ?? 0, group, '');
  }

  // ---- Pages that open by themselves --------------------------------------------------------------------------------------

  /** Shows the next page of the queue, unless another one is open. */
  checkPopStatus(): void {
    const { guideMgr, stageMgr, uiRoot } = this._app;
    if (this.popStatus || !guideMgr.is_over || uiRoot.general.isHavePage) return;
    this.popStatus = stageMgr.checkAwardExist();
  }

  /** The page of the queue is done. */
  resetPopStatus(): void {
    this.popStatus = 0;
    this.checkPopStatus();
  }
}
