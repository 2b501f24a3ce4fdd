/*
 * Keeps a group member busy around the battles of groups. A visit does nothing without a member
 * record and battle information; it then enters the battle when that is allowed. While the fight
 * state is the matching one, the film and the free helps are prepared; at other times a battle
 * score leads to one like, unless it was already given.
 */
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { GlobalDef } from '../../../src/game/object/GlobalDef';
import { JITUAN_CEO } from '../../../src/game/object/JiTuanMainField';
import type { TestGame } from '../../support/TestGame';
import type { Habit } from '../Life';

const DAY = 24 * 3600;
const TOOLS = [0, 1, 2];

/** Enters the best film, and does for the others what costs nothing. */
function getReady(game: TestGame): void {
  const { groupMgr, sync } = game.app;
  const player = game.app.player!;
  const own = groupMgr.getMyMemberInfo()!;
  // Null stands for no film entered yet, which decides below between swapping the film and signing
  // up; a swap needs a strictly higher ticket figure.
  const film = groupMgr.IsbattleBaoMing ? groupMgr.myFightJuBen : null;
  if (groupMgr.memberSignUpCd <= sync.serverTimeBys && player.GetMaxMovieId()) {
    if (film && player.GetMaxTicket() > film.ticket) game.ask((network) => network.call_jituan_change_ju_ben());
    else if (!film && groupMgr.battleNum < groupMgr.battleTotalNum) game.ask((network) => network.call_jituan_sign_up_fighting(1));
  }
  const { shoot_cost } = Template.getConfigTempById(1);
  const isNew = own.joinTime + DAY > sync.serverTimeBys;
  // The price is looked up by how many times it was done already, so only free turns pass; an
  // index past the end of the list also reads as free, which leaves the VIP limit to stop it.
  if (!isNew && !shoot_cost[groupMgr.memberHypeCount] && groupMgr.memberHypeCount < vipRow(player.GetVip()).publicize_time)
    game.ask((network) => network.call_jituan_chao_zuo());
  if (own.post !== JITUAN_CEO) return;
  // Tools count from 0 in the manager but from 1 in the request.
  for (const tool of TOOLS)
    if (!groupMgr.GetItemSkills(tool) && groupMgr.GetItemSkillCount(tool)) game.ask((network) => network.call_jituan_use_tools(tool + 1));
}

/** Fights for the group three evenings a week, looks how it went, and likes the best. */
export const habit: Habit = {
  visit(game) {
    const { groupMgr, globalMgr } = game.app;
    if (!groupMgr.getMyMemberInfo() || !groupMgr.battleEnemyInfo) return;
    const isOpen = globalMgr.globalObj.GetJiTuanFightState() === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    if (groupMgr.canbattleBaoMing) game.ask(() => groupMgr.enterBattle());
    if (isOpen) getReady(game);
    else if (groupMgr.GetFightJiFen() && !game.app.player!.GetJiFenRankDianZan()) game.ask((network) => network.call_jituan_dian_zan(1));
  },
  news: ({ app }) => (app.groupMgr.GetFightJiFen() ? [`a battle of groups ${app.groupMgr.GetJiTuanFlag(0) ? 'won' : 'lost'}`] : []),
};
