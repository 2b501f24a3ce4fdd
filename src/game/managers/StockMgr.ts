import { Sync } from '../../utils/Sync';
import { readRecord } from '../data/readRecord';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { StockField } from '../object/StockField';
import { managed } from './managed';

/** What a ranking of the stock market earned. */
interface StockRankAwardInfo {
  rank: number;
  /** Until when it can be taken, and when it was taken last. */
  time: number;
  get_time: number;
}

/** The player's shares. */
export class StockMgr extends managed(StockField) {
  /** Whether the player may trade with shares. */
  get getIsOpenMarket(): boolean {
    return this.GetStockId() >= Template.getConfigTempById(1).stock_open;
  }

  /** Whether the reward of the ranking by value waits. */
  checkRankRed(): boolean {
    const award = readRecord<StockRankAwardInfo>(this.GetStockRankAward());
    const now = this._app.sync.serverTimeBys;
    return !!award?.rank && award.time > now && award.get_time < Sync.getDayZeroTime(now);
  }

  /** Whether there is something to do in the production. */
  checkScRed(): boolean {
    const { player, guideMgr, socialMgr } = this._app;
    if (!player || !guideMgr.isSysOpen(systems.SYS_OPEN_SHENGCHAN)) return false;
    if (!player.isClickEnterpriseTarget && !player.GetQiYeShengChanExp()) return true;
    const product = Template.getQy_shengchanTempById(player.GetQiYeShengChanId());
    return (player.getMaxKSC() > player.GetQiYeCount() && player.GetQiYeShengChanExp() < (product?.target ?? 0)) || socialMgr.getQiYeHelpFriend().length > 0;
  }
}
