import type { StockCelebrityInfo } from '../data/companyRecords';
import { readRecord } from '../data/readRecord';
import { systems } from '../data/systemRules';
import { JiTuanMainField, MAX_JITUAN_MEMBER_NUM } from '../object/JiTuanMainField';
import { managed } from './managed';

/** The player's group and its members. */
export class GroupMgr extends managed(JiTuanMainField) {
  /** Whether the server has told of the player's group. */
  get is_creat(): boolean {
    return this.guid !== '';
  }

  /** Whether the player can join a group, or give something to the own one today. */
  showRedPoint(): boolean {
    const { player, guideMgr } = this._app;
    return this.is_creat && guideMgr.isSysOpen(systems.SYS_OPEN_GROUP) && (!player?.GetJiTuanGuid() || player.GetJiTuanGxCount() === 0);
  }

  /** Whether who presides over the stock market's council is in the player's group, whatever company is asked about. */
  checkSameGroup(_company = ''): boolean {
    const { player, globalMgr } = this._app;
    const chairman = readRecord<StockCelebrityInfo>(globalMgr.globalObj.GetStockCelebrity(0))?.guid;
    if (!chairman || !player?.GetJiTuanGuid()) return false;
    return Array.from({ length: MAX_JITUAN_MEMBER_NUM }, (_, place) => this.GetMemberGuid(place)).includes(chairman);
  }
}
