import { readRecord } from '../data/readRecord';
import type { SeasonPlaces, SeasonRanking } from '../data/ranking/seasonRanking';
import { GlobalDef } from '../object/GlobalDef';
import { GLOBALOBJECT_INT_BYTE0, GLOBALOBJECT_INT_CHONG_BANG_SEASON } from '../object/GlobalObjectField';
import { managed } from './managed';

/** The last place that earns something. */
const LAST = 20;

/** The rankings of the week. */
export class RankMgr extends managed() {
  /** The dialog for the server's name has come by itself; it does so once after each login. */
  isOpenRankReName = false;
  /** Lists that stand still, by category. */
  private readonly lists = new Map<number, SeasonRanking>();

  override init(): void {
    super.init();
    // The season may have turned during a break.
    this.clearData();
    for (const slot of [GLOBALOBJECT_INT_BYTE0, GLOBALOBJECT_INT_CHONG_BANG_SEASON])
      this.scope.slot(this._app.globalMgr.globalObj, slot, () => this.clearData());
  }

  override dispose(): void {
    super.dispose();
    this.clearData();
  }

  get isShown(): boolean {
    return this._app.globalMgr.globalObj.GetChongBangRankState() === GlobalDef.CHONGBANG_TYPE_GS;
  }

  getDataByType(category: number): SeasonRanking | undefined {
    return this.isShown ? this.lists.get(category) : undefined;
  }

  /** Keeps a list while they are on show: then it doesn't change any more. */
  setDataByType(category: number, list: SeasonRanking): void {
    if (this.isShown) this.lists.set(category, list);
  }

  clearData(): void {
    this.lists.clear();
  }

  /** Whether a reward of this season waits. */
  isCanGetReward(): boolean {
    return this.places().some((_place, category) => this.isCanGetSigle(category));
  }

  isCanGetSigle(category: number): boolean {
    const place = this.places()[category] ?? 0;
    return place > 0 && place <= LAST && !this._app.player!.GetCbRankAward(category);
  }

  /** The player's places in the lists on show. */
  private places(): number[] {
    const { player, globalMgr } = this._app;
    const { season, rank = [] } = readRecord<SeasonPlaces>(player?.GetCbRankInfo() ?? '') ?? { season: 0 };
    return this.isShown && Number(season) === globalMgr.globalObj.GetChongBangSeason() ? rank : [];
  }
}
