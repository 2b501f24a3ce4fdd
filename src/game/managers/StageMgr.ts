import { L } from '../../utils/L';
import type { TodayRankInfo } from '../data/career/careerRecords';
import { nextEvening, RANKINGS } from '../data/career/careerRules';
import { EnumToString } from '../data/EnumToString';
import { readRecord } from '../data/readRecord';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { PLAYERDATA_STR_TODAY_RANK_INFO } from '../object/PlayerDataField';
import { managed } from './managed';

/** State of the queue of pop-ups while this one shows. */
const SHOWN = 4;
/** Texts: "{0}第{1}档" is made of the second one. */
const GEAR = 205;

/** The player's block of the career, and what the rankings of the day have earned. */
export class StageMgr extends managed() {
  /** The rankings were opened since the login. */
  isOpenOnce = false;
  /** The evening whose awards were shown. Whoever leaves them is reminded after the next film. */
  shownAwards = 0;

  override init(): void {
    super.init();
    for (let ranking = 0; ranking < RANKINGS; ranking++) {
      this.scope.text(this._app.player, PLAYERDATA_STR_TODAY_RANK_INFO + ranking, () => this._app.pjPresentMgr.checkPopStatus());
    }
  }

  /** Shows the awards of the day if one waits and no page is open; returns what the queue of pop-ups then waits for. */
  checkAwardExist(): number {
    const { uiRoot, sync } = this._app;
    const evening = nextEvening(sync.serverTimeBys);
    if (uiRoot.general.isHavePage || evening === this.shownAwards || !this.hasAward() || !uiRoot.general.offer(PageDef.STAGE_AWARD_PAGE)) return 0;
    this.shownAwards = evening;
    return SHOWN;
  }

  /** What a block is called, "火星市第3档"; without one, the player's. */
  getBlockGearName(block = 0): string {
    const { player } = this._app;
    const id = block || (player?.GetCurJieQu() ?? 0);
    const row = Template.getJiequTempById(id);
    return row ? EnumToString.getBlockNameByType(row.type, player?.GetArea()) + L.GetLang(GEAR, row.gear) : L.GetLang(GEAR, id);
  }

  private hasAward(): boolean {
    return Array.from({ length: RANKINGS }, (_, ranking) => this._app.player?.GetTodayRankInfo(ranking)).some((text) => {
      const info = readRecord<TodayRankInfo>(text);
      return !!info && info.award.length > 0 && info.state === 0;
    });
  }
}
