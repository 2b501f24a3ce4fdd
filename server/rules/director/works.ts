/*
 * Handles what a director gains from scripts: a bonus for a complete series, searches that bring
 * new finds, and rewards for achievements. Searches paid for and searches for an ad differ only in
 * what is checked and used up first; both end in the same draw. Series are marked by a bit each,
 * achievements by the last one claimed of their kind.
 */
import { nextSearch } from '../../../src/game/data/director/directorRules';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_FL } from '../../../src/game/object/slots/activity';
import { ITEM_TYPE_JUBEN } from '../../../src/game/object/slots/item';
import { SCRIPT_FOUND } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { useAd } from '../ads';
import { claim } from '../claims';
import { setDirector } from './directorRecords';
import { draw, dropsOf } from '../drops';
import { owns } from '../film/filmScripts';
import { countOf, give, pay } from '../items';
import { count } from '../quest/progress';
import { needSystem } from '../systems';
import { eventFor, setOf } from '../event/themedEvents';

/** Row of what a search finds. */
const FINDS = 602;

/** What each kind of achievement counts, from kind 1 on. */
const achieved = [
  ({ data }: Player) => data.GetJiHuoJuBenCount(),
  ({ data }: Player) => data.GetJiHuoJuBenStarsCount(),
  ({ data }: Player) => data.GetJiHuoJuBenGoldCount(),
];

/** Finds something among old papers: never a script that the player has. */
function search(player: Player): void {
  const known = (id: number) => {
    const row = Template.getItemTempById(id)!;
    return row.type === ITEM_TYPE_JUBEN && owns(player, row.pos);
  };
  // Known scripts are taken out before the draw, so the weights of the rest share the whole
  // chance. Finds that are no scripts always stay in.
  const found = draw(dropsOf(FINDS).filter(({ item }) => !known(item)));
  count(player, 'searches');
  player.tell(SCRIPT_FOUND, give(player, [found.item, found.count]));
}

/** The director's scripts: whole series, the search for new ones, and achievements. */
export const works: Rules = {
  juben_collect(player, { id }) {
    needSystem(player, 'SYS_OPEN_DAOYUAN_ZUOPIN');
    const { data } = player;
    const scripts = Template.getBook_seriesTempById(id)?.book_id ?? [];
    // An unknown series has no scripts, and every() is true for an empty list, hence the check of
    // the length.
    if (!scripts.length || data.GetJubenCollectBit(id - 1) || !scripts.every((script) => owns(player, script))) throw new Refusal();
    data.SetJubenCollectBit(id - 1, true);
    setDirector(player);
  },

  juben_search(player) {
    needSystem(player, 'SYS_OPEN_DAOYUAN_ZUOPIN');
    const { data } = player;
    // While the player's event has a set of this activity, the row of settings allows additional
    // searches.
    const more = setOf(player, eventFor(player), ACTIVITY_TYPE_FL) ? Template.getConfigTempById(1).zt_lbpd_give : 0;
    const { way, price } = nextSearch({
      tickets: countOf(player, item.searchTicket),
      free: Infinity,
      searched: data.GetJubenSearchCount(),
      vip: data.GetVip(),
      more,
    });
    if (way === 'none') throw new Refusal();
    pay(player, price);
    // Only searches for diamonds use up the limit of the day; tickets leave it alone.
    if (way === 'diamonds') data.SetJubenSearchCount(data.GetJubenSearchCount() + 1);
    search(player);
  },

  /** The same for nothing, so many times a day. */
  'ad_award 2'(player) {
    needSystem(player, 'SYS_OPEN_DAOYUAN_ZUOPIN');
    // Comes first, so that a used-up ad refuses before anything is drawn.
    useAd(player, 2);
    search(player);
  },

  /** Achievements of a kind are claimed one after the other. */
  juben_chengjiu: claim<{ id: number }, Row<'tb_book_achievement'>>({
    row: ({ id }) => Template.getBook_achievementTempById(id),
    ready: (player, { calss, parameter }) => achieved[calss - 1](player) >= parameter,
    mark: {
      // Counts an achievement as claimed unless it is the next of its kind. After 5 only 6 is
      // open; with nothing claimed it is the first row of that kind. The ids within a kind must
      // therefore follow each other without gaps.
      has({ data }, { id, calss }) {
        const last = data.GetJubenchengjiu(calss - 1);
        return id !== (last ? last + 1 : Template.data.tb_book_achievement.find((row) => row.calss === calss)?.id);
      },
      set: ({ data }, { id, calss }) => data.SetJubenchengjiu(calss - 1, id),
    },
    reward: (_player, { reward }) => reward,
  }),
};
