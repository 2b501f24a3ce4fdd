/*
 * Answers what members ask of their group's battle: entering or changing a film, ordering the
 * line-up, hyping, using tools, looking at results and liking a group. Requests that change the
 * preparations first pass a chain of checks, from being in a group and the phase up to the
 * chairman's office or a waiting time, and a failed check throws a Refusal. The state lies in the
 * group's data and in the world's ranking, which the matching and the fights share. Reading
 * results needs only a group or nothing at all, so it works in every phase.
 */
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { JITUAN_CEO, JITUAN_SC_MANAGER } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { BATTLE_LIKED, GROUP_FIGHTS_LISTED, GROUP_FOUGHT, GROUP_POINTS_LISTED } from '../../../src/hanlder/results';
import type { Group } from '../groups/Group';
import { findGroup, membership } from '../groups/membership';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { enteredFilm, enterFilm, battleLineUpOf, seatsOf, setLineUp, withdrawFilm } from './groupEntrants';
import { battleRanking } from './groupFights';
import { HYPE_POINTS, useTool } from './groupMatches';
import { needGroup } from '../groups/groupNeeds';
import { isOpen } from './groupPhases';
import { give, pay } from '../items';
import { listOf } from '../numbersOf';

/** Hype points that the marketing director brings. */
const EXPERT_POINTS = 12;
/** Diamonds for a hype beyond the list of prices. */
const USUAL_PRICE = 10;
/** Seconds between two changes of an entry. */
const PATIENCE = 60;
const HOUR = 3600;
const PODIUM = 3;
const RANKED = 100;
/** The last thing that a member can have seen of a battle. */
const RESULT_SEEN = 2;

/** A player's group and place while groups get ready for a battle. */
function getReady(player: Player): { group: Group; place: number } {
  const own = needGroup(player);
  if (!isOpen(own.group)) throw new Refusal();
  return own;
}

/** The same for what only the chairman does. */
function lead(player: Player): Group {
  const { group, place } = getReady(player);
  if (group.data.GetMemberZhiWei(place) !== JITUAN_CEO) throw new Refusal();
  return group;
}

/** The same for who changes their entry, which takes some time each. */
function enter(player: Player): { group: Group; place: number } {
  const own = getReady(player);
  const { data } = own.group;
  // An entry at second 1000 stores 1060: second 1059 is refused, 1060 is accepted.
  if (data.GetMemberSignUpCd(own.place) > player.world.seconds) throw new Refusal(code.OPRATE_JITUAN_FIGHT, code.OPRATE_JITUAN_FIGHT_SIGN_UP_CD);
  data.SetMemberSignUpCd(own.place, player.world.seconds + PATIENCE);
  return own;
}

/** Places that a client has put into an order: those that it knows, then the others. */
function ordered(places: readonly number[], wanted: string): number[] {
  // The client's list is only a wish. For places [0, 1, 2] and a wish of [2, 2, 9] this gives [2],
  // and the result is [2, 0, 1]: nobody is added, doubled or lost.
  const known = [...new Set(listOf(wanted))].filter((place): place is number => places.includes(place as number));
  return [...known, ...places.filter((place) => !known.includes(place))];
}

/** What members do for the battle of their group, and what they hear of it. */
export const groupBattle: Rules = {
  jituan_sign_up_fighting(player, { opt }) {
    const { group, place } = enter(player);
    const entered = battleLineUpOf(group);
    const isIn = entered.includes(place);
    if (opt) {
      // enterFilm must come last, because it already writes the entry. It returns false for a
      // member without a film.
      if (isIn || entered.length >= seatsOf(group) || !enterFilm(group, place)) throw new Refusal();
    } else {
      // The chairman's button sets the order instead.
      if (!isIn || group.data.GetMemberZhiWei(place) === JITUAN_CEO) throw new Refusal();
      withdrawFilm(group, place);
    }
  },

  jituan_change_ju_ben(player) {
    const { group, place } = enter(player);
    const film = battleLineUpOf(group).includes(place) && enteredFilm(group, place);
    // The entry is a copy from the time of entering, so a later best film counts only after this
    // request. An equal one is refused.
    if (!film || player.data.GetMaxTicket() <= film.ticket) throw new Refusal();
    enterFilm(group, place);
  },

  jituan_bu_zhen(player, { indexs }) {
    const group = lead(player);
    setLineUp(group, ordered(battleLineUpOf(group), indexs));
  },

  jituan_chao_zuo(player) {
    const {
      group: { data },
      place,
    } = getReady(player);
    const { shoot_time, shoot_cost } = Template.getConfigTempById(1);
    const hypes = data.GetMemberHypeCount(place);
    // hypes counts those already made: with a limit of 2, counts 0 and 1 pass and 2 is refused.
    if (data.GetMemberJoinTime(place) + HOUR * shoot_time > player.world.seconds || hypes >= vipRow(player.data.GetVip()).publicize_time) throw new Refusal();
    // The first hype costs shoot_cost[0]. Payment comes before the count and the points, so a
    // payment that throws leaves both as they were.
    pay(player, [item.diamonds, shoot_cost[hypes] ?? USUAL_PRICE]);
    data.SetMemberHypeCount(place, hypes + 1);
    data.SetHypeExp(data.GetHypeExp() + (data.GetMemberZhiWei(place) === JITUAN_SC_MANAGER ? EXPERT_POINTS : HYPE_POINTS));
  },

  jituan_use_tools(player, { id }) {
    const group = lead(player);
    // Ids start at 1 and places at 0. The table is asked first, so useTool never gets the place of
    // an unknown id.
    if (!Template.getJt_toolsTempById(id) || !useTool(group, id - 1)) throw new Refusal();
  },

  jituan_fight_client_state(player, { val }) {
    const {
      group: { data },
      place,
    } = needGroup(player);
    // The state only moves forward: after 2, a late 1 is ignored, as is anything above 2, without
    // a refusal.
    if (val > data.GetMemberFightClientState(place) && val <= RESULT_SEEN) data.SetMemberFightClientState(place, val);
  },

  jituan_fight_data(player) {
    // After a battle without an opponent there is no fight to tell, only its entry in the log.
    player.tell(GROUP_FOUGHT, needGroup(player).group.past.fight);
  },

  jituan_fight_log(player) {
    player.tell(GROUP_FIGHTS_LISTED, needGroup(player).group.past.log);
  },

  jituan_ji_fen_rank(player) {
    const { world, data } = player;
    const ranks = battleRanking(world).ranks.flatMap((entry) => {
      const group = findGroup(world, entry.guid);
      return group ? [{ ...entry, name: group.data.GetName(), lv: group.data.GetLevel(), icon_id: group.data.GetIconId() }] : [];
    });
    // Searched before the list is cut, so a group in place 150 still hears its rank. Without an
    // entry the index is -1, which gives rank 0 and no points.
    const own = ranks.findIndex(({ guid }) => guid === data.GetJiTuanGuid());
    player.tell(GROUP_POINTS_LISTED, { ranks: ranks.slice(0, RANKED), my_rank: own + 1, jifen: ranks[own]?.jifen ?? 0 });
  },

  jituan_dian_zan(player, { rank }) {
    const { world, data } = player;
    // Counts over the same groups as the ranking that clients see, skipping those that are gone;
    // otherwise the like could go to a neighbour. Rank 0 finds nothing.
    const liked = rank <= PODIUM ? battleRanking(world).ranks.filter(({ guid }) => findGroup(world, guid))[rank - 1] : undefined;
    if (!membership(player) || !liked || data.GetJiFenRankDianZan()) throw new Refusal();
    // This is the stored entry itself, not a copy, so the like shows in the ranking for everybody.
    liked.dianzan++;
    // Any rank that gets here is above 0, so it also marks the like as used until the next battles
    // are ranked.
    data.SetJiFenRankDianZan(rank);
    player.tell(BATTLE_LIKED, give(player, Template.getConfigTempById(1).click_rank_reward));
  },
};
