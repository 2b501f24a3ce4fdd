import { readRecord } from '../data/readRecord';
import { GlobalDef } from '../object/GlobalDef';
import { managed } from './managed';

/** The player's places in the rankings of a season, by category; 0 for none. */
interface SeasonPlaces {
  season: number | string;
  rank?: number[];
}

/** The last place that earns something. */
const LAST = 20;

/** The rankings. */
export class RankMgr extends managed() {
  /** Whether a reward of this season waits. */
  isCanGetReward(): boolean {
    const { player, globalMgr } = this._app;
    const { globalObj } = globalMgr;
    if (!player || globalObj.GetChongBangRankState() !== GlobalDef.CHONGBANG_TYPE_GS) return false;
    const { season, rank = [] } = readRecord<SeasonPlaces>(player.GetCbRankInfo()) ?? { season: 0 };
    return Number(season) === globalObj.GetChongBangSeason() && rank.some((place, category) => place > 0 && place <= LAST && !player.GetCbRankAward(category));
  }
}
