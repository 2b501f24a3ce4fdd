/*
 * Earns through publicity: stars go out on gigs, letters are answered, and cinema chains are
 * bought. Gigs run as soon as publicity itself is open, while letters and chains each wait for
 * their own system to unlock. Chains come last and use up investment attempts, dollars and
 * diamonds until one of them no longer suffices. The loops depend on each request updating the
 * player's counters.
 */
import type { TestGame } from '../../support/TestGame';
import { item } from '../../../src/game/data/item';
import { chanceOf, fitsGig, GIG_IDLE, GIG_RUNS, GIGS, nextChain, talkChance, TALKERS } from '../../../src/game/data/publicity/publicityRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { publicityWaits } from '../../../src/game/gui/page/hud/publicity';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import { canSpare, type Habit } from '../Life';

const HOUR = 3600;
const TEN = 10;
/** Nobody talks about a chain with less of a chance, in percent. */
const HOPE = 50;

/** Takes what the gigs have brought, and sends stars to others. */
function workGigs(game: TestGame): void {
  const { starMgr, itemMgr, sync } = game.app;
  const player = game.app.player!;
  for (let slot = 0; slot < GIGS; slot++) {
    // Finished gigs are collected before the idle check, so a slot that becomes free can be filled
    // again in the same round.
    if (player.GetTongGaoState(slot) === GIG_RUNS && player.GetTongGaoTime(slot) <= sync.serverTimeBys)
      game.ask((network) => network.call_lingqu_tonggao(slot));
    const gig = Template.getTonggaoTempById(player.GetTongGaoId(slot));
    if (!gig || player.GetTongGaoState(slot) !== GIG_IDLE || !itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation)) continue;
    // A gig takes exactly its number of stars, the first that fit; with fewer nobody is sent.
    const sent = starMgr.starList.filter(({ starTemp }) => fitsGig(gig, starTemp!)).slice(0, gig.star);
    // The list begins with a space and puts a comma after every id: stars 7 and 9 become " 7,9,".
    if (sent.length === gig.star) game.ask((network) => network.call_start_tonggao(slot, ` ${sent.map(({ starId }) => `${starId},`).join('')}`));
  }
}

/** Invests in the next cinema chain, and talks about it as soon as that may help. */
function buyChains(game: TestGame): void {
  const { starMgr, sync } = game.app;
  const player = game.app.player!;
  if (player.GetXcbYxShouGouId() && sync.serverTimeBys - player.GetXcbYxShouYiTime() > HOUR) game.ask((network) => network.call_xcb_yx_guaji());
  game.ask((network) => network.call_xcb_touzi_time());
  for (;;) {
    const chain = nextChain(player.GetXcbYxShouGouId());
    if (!chain || chain.dw_limit > player.GetCurJieQu()) return;
    // Talks start only once the investments have reached the chain's limit; until then each pass
    // invests and starts over.
    if (player.GetXcbYxExp() < chain.invest_limit) {
      // Ten attempts go at once if there are that many, otherwise one: 12 left means one request
      // for ten, then two single ones.
      const times = player.GetXcbYxTouZi() >= TEN ? TEN : 1;
      if (player.GetXcbYxTouZi() < times || !canSpare(player, { dollars: times * chain.invest_cost[1] })) return;
      game.ask((network) => network.call_xcb_touzi(times === TEN ? 1 : 0));
      continue;
    }
    const { buy_cost } = Template.getXcb_configTempById(1);
    // The stars with the best chances do the talking, and their joint chance is what must reach
    // HOPE.
    const talkers = starMgr.starList
      .map((star) => ({ id: star.starId, chance: talkChance(chain, star.starTemp!, starMgr.getStarAbility(star)) }))
      .sort((one, other) => other.chance - one.chance)
      .slice(0, TALKERS);
    // The price in diamonds depends on how many talks were already held.
    if (chanceOf(talkers.map(({ chance }) => chance)) < HOPE || player.GetDiamond() < buy_cost[player.GetXcbYxTanPanCount()]) return;
    game.ask((network) => network.call_xcb_tanpan(JSON.stringify(talkers.map(({ id }) => id))));
  }
}

/** Sends stars to gigs, answers letters, and buys cinema chains. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr } = game.app;
    const player = game.app.player!;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_XUANCHUAN)) return;
    workGigs(game);
    if (publicityWaits(game.app)[1]) game.ask((network) => network.call_xcb_gw_time());
    // Each request deals with letters until the count is down to zero.
    while (guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_GW) && player.GetXcbGwCount()) game.ask((network) => network.call_xcb_gw_dispose(1));
    if (guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_YXTZ)) buyChains(game);
  },
  news: ({ app }) => (app.player!.GetXcbYxShouGouId() ? [`cinema chain ${app.player!.GetXcbYxShouGouId()}`] : []),
};
