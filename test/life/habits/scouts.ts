import { item } from '../../../src/game/data/item';
import { placeCost } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { systems } from '../../../src/game/data/systemRules';
import { BAG_TYPE_PACK } from '../../../src/game/object/ItemField';
import { canSpare, type Habit } from '../Life';

/** As long as there are fewer stars scouts go one by one; later ten together, which is cheaper. */
const CAST = 12;
/** With so many places on the roster the weakest go to the shelf instead, unless all of them are on tour. */
const ROSTER = 15;
/** The request that shelves a star. */
const SHELVE = 0;

/** Sends scouts out, signs whom they have won, and makes room for them. */
export const habit: Habit = {
  visit(game) {
    const { starMgr, guideMgr, itemMgr } = game.app;
    const player = game.app.player!;
    const config = Template.getConfigTempById(1);
    /** Whether somebody else finds a place. */
    const hasRoom = (): boolean => {
      if (starMgr.starList.length < player.GetStarGrid()) return true;
      const idle = starMgr.starList
        .filter(({ index }) => !starMgr.IsStarTour(index))
        .sort((one, other) => starMgr.getStarAbility(one) - starMgr.getStarAbility(other));
      const canShelve = idle.length > 1;
      if (player.GetStarGrid() < (canShelve ? ROSTER : config.star_max) && player.GetDiamond() >= placeCost(player.GetStarGridBuyCount()))
        game.ask((network) => network.call_open_grid(0));
      else if (canShelve) game.ask((network) => network.call_xuecang_star(idle[0].starId, SHELVE));
      else return false;
      // Cards have signed more than there are places.
      return hasRoom();
    };
    const hasTicket = (): boolean => itemMgr.checkItemCount([item.drawTicket, 1], BAG_TYPE_PACK);
    const sendsTen = (): boolean => !hasTicket() && canSpare(player, { diamonds: config.lottery[1] });
    const sendsOne = (): boolean => hasTicket() || (starMgr.starList.length < CAST && player.GetDiamond() >= config.lottery[0]);
    while (guideMgr.isSysOpen(systems.SYS_OPEN_XINGTAN) && (sendsTen() || sendsOne()) && hasRoom())
      game.ask((network) => network.call_zhaomu_star(sendsTen() ? 1 : 0));
    for (const { id, qian } of starMgr.allStars()) if (qian && hasRoom()) game.ask((network) => network.call_hecheng_star(id));
    for (const set of Template.data.tb_collect) {
      if (guideMgr.isSysOpen(systems.SYS_OPEN_STAR) && starMgr.checkActive(set) && !player.GetGatherStarFlag(set.id - 1))
        game.ask((network) => network.call_shouji_star(set.id, '1|1'));
    }
  },
  news({ app }) {
    const sets = Template.data.tb_collect.filter(({ id }) => app.player!.GetGatherStarFlag(id - 1));
    return [...app.starMgr.starList.map(({ starId }) => `star ${starId}`), ...sets.map(({ id }) => `set ${id} of stars`)];
  },
};
