import { item } from '../../../src/game/data/item';
import { BADGE_BLOCK, badgeOf, prestigeSpent } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { BADGE_IMPROVED, BADGE_TAKEN_OFF, PRESTIGE_BOUGHT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { setAttributes } from './starRecords';
import { starAt } from './stars';

/** With lucky charms a step succeeds more often. */
const CHARMED = 1;
/** Milliseconds in which nobody has seen how a step went, and when players took their last one. */
const BLINK = 50;
const steps = new WeakMap<Player, number>();

/** The badges of stars: forged step by step, with a risk, and taken off again. */
export const starBadges: Rules = {
  star_badge_up(player, { id, typ }) {
    starAt(player, id);
    const { data, star, world } = player;
    const level = star.GetStarBadgeLv(id - 1);
    const { cost, special_cost, probability1, probability2, ascend, limit } = badgeOf(level);
    const charmed = typ === CHARMED;
    const block = data.GetCurJieQu();
    if (block < BADGE_BLOCK || !cost.length || (ascend && block < limit) || typ > CHARMED || (charmed && (!level || ascend))) throw new Refusal();
    // A step asked for twice at once is one: the second would already be for the next badge.
    const { now } = world.clock;
    if (now < (steps.get(player) ?? -BLINK) + BLINK) throw new Refusal();
    // What it costs is gone, whatever comes of it.
    pay(player, charmed ? [...cost, ...special_cost] : cost);
    steps.set(player, now);
    const succeed = Math.random() * 100 < (charmed ? probability2 : probability1) ? 1 : 0;
    star.SetStarBadgeLv(id - 1, level + succeed);
    setAttributes(player, id);
    player.tell(BADGE_IMPROVED, { succeed, cur_id: level + succeed });
  },

  /** Takes the badge off. The prestige for each step that it has reached comes back, but not that of steps that failed. */
  star_badge_relieve(player, { id }) {
    starAt(player, id);
    const { star } = player;
    const level = star.GetStarBadgeLv(id - 1);
    if (!level) throw new Refusal();
    star.SetStarBadgeLv(id - 1, 0);
    setAttributes(player, id);
    player.tell(BADGE_TAKEN_OFF, { id: level + 1, award: give(player, [item.prestige, prestigeSpent(level)]) });
  },

  star_badge_buy_item(player) {
    const { data } = player;
    const bought = data.GetBadgePrestigeBuyCount();
    const row = Template.getShengwangTempById(bought + 1);
    if (!row || bought >= vipRow(data.GetVip()).mxhz_buy) throw new Refusal();
    pay(player, row.cost);
    give(player, row.award);
    data.SetBadgePrestigeBuyCount(bought + 1);
    player.tell(PRESTIGE_BOUGHT);
  },
};

export const starBadgeHooks: Hooks = { turns: [{ hour: 21, clears: { name: 'badges', numbers: ['BadgePrestigeBuyCount'] } }] };
