import type { GameApp } from '../../../../GameApp';
import { item } from '../../../data/item';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { TONGGAO_STATE_REST, TONGGAO_STATE_START } from '../../../object/PlayerDataField';

/** Gigs that stars can have at a time, and the item that gives a new one. */
const GIGS = 5;

/** Whether something can be done in the publicity department: invest in a cinema chain, send stars to a gig, call for an official visit. */
export function tongGaoTops({ player, sync, guideMgr, itemMgr }: GameApp): boolean {
  if (!player || !guideMgr.isSysOpen(systems.SYS_OPEN_XUANCHUAN)) return false;
  const now = sync.serverTimeBys;
  const settings = Template.getXcb_configTempById(1);
  const chains = player.GetXcbYxShouGouId();

  const next = Template.getYxtzTempById(chains + 1);
  if (next && next.dw_limit <= player.GetCurJieQu()) {
    const invests = player.GetXcbYxExp() < next.invest_limit;
    const mayInvest = player.GetXcbYxTouZi() > 0 || player.GetXcbYxTouZiTime() + settings.invest_recovery[0] < now;
    if (invests ? mayInvest && player.GetDollar() >= next.invest_cost[1] : player.GetDiamond() >= settings.buy_cost[player.GetXcbYxTanPanCount()]) return true;
  }

  const hasTicket = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation) > 0;
  for (let gig = 0; gig < GIGS; gig++) {
    const state = player.GetTongGaoState(gig);
    if (state === TONGGAO_STATE_REST ? hasTicket : state === TONGGAO_STATE_START && player.GetTongGaoTime(gig) < now) return true;
  }
  return chains > 0 && (player.GetXcbGwCount() > 0 || now - player.GetXcbGwTime() >= settings.recovery);
}
