import { contract, item } from '../../../src/game/data/item';
import { advancement, canBeCollected, FIRST_STARS, levelCap, placeCost, returnCost, trainCost, trainMany } from '../../../src/game/data/star/starRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { BIT_GUIDE_STAR } from '../../../src/game/object/slots/playerdata';
import { STATE_TYPE_HIDE, STATE_TYPE_REST } from '../../../src/game/object/slots/star';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { ADVANCED, CONTRACT_SIGNED, DRAWN, LIKED_MORE, STAR_SIGNED, TRAINED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import { giveFinds, pay } from '../items';
import { count, reach } from '../quest/progress';
import { isSigned, noteStrongest, setAttributes, signedStars, signStar } from './starRecords';
import { needSystem } from '../systems';

const { OPRATE_STAR, OPRATE_STAR_NAME_FUCK_PINGBI } = Operation_Fields;

/** The last step of the tutorial at which beginners choose their first star. */
const FIRST_STEP = 2;
/** Marks of the stars whom a voucher brings. */
const GREATEST = 6;
/** Letters of any script, digits, and the point between the parts of a foreign name. */
const STAR_NAME = /^[\p{L}\p{N}·]{1,8}$/u;

/** The row of a signed star. Those on the shelf take no lessons. */
export function starAt(player: Player, id: number, working = true): Row<'tb_star'> {
  if (!isSigned(player, id) || (working && player.star.GetStarState(id - 1) === STATE_TYPE_HIDE)) throw new Refusal();
  return Template.getStarTempById(id)!;
}

/** Refuses when no place of the roster is free. */
export function needPlace(player: Player): void {
  if (signedStars(player, true).length >= player.data.GetStarGrid()) throw new Refusal();
}

function rename(player: Player, id: number, name: string): void {
  starAt(player, id, false);
  if (!STAR_NAME.test(name) || !isDecent(name)) throw new Refusal(OPRATE_STAR, OPRATE_STAR_NAME_FUCK_PINGBI);
  player.star.SetStarName(id - 1, name);
  noteStrongest(player);
}

/** What players do with the stars they have, and how they get new ones. */
export const stars: Rules = {
  shengji_star(player, { id, type }) {
    const { data, star } = player;
    const row = starAt(player, id);
    const level = star.GetStarLv(id - 1);
    const cap = levelCap(data.GetCurJieQu());
    const { levels, cost } = type ? trainMany(level, row.stars, cap) : { levels: level < cap ? 1 : 0, cost: trainCost(level, row.stars) };
    if (!levels || type > 1) throw new Refusal();
    pay(player, [item.dollars, cost]);
    star.SetStarLv(id - 1, level + levels);
    const gains = setAttributes(player, id);
    count(player, 'training', levels);
    reach(player, 'topLevel', level + levels);
    player.tell(TRAINED, gains);
  },

  jinxiu_star(player, { id }) {
    needSystem(player, 'SYS_OPEN_STAR_JINXIU');
    const { star } = player;
    const { skill } = starAt(player, id);
    const stage = star.GetStarStage(id - 1) + 1;
    const next = advancement(id, stage);
    if (!next || star.GetStarLv(id - 1) < next.lim_level) throw new Refusal();
    pay(player, next.cost);
    star.SetStarStage(id - 1, stage);
    star.SetStarSpell1(id - 1, next.skill);
    setAttributes(player, id);
    count(player, 'advancement');
    player.tell(ADVANCED, { id, stage, skill, skill_lv: next.skill });
  },

  /** Puts a star on the shelf, or takes them off it again. */
  xuecang_star(player, { id, type }) {
    const { star } = player;
    const row = starAt(player, id, false);
    const state = star.GetStarState(id - 1);
    if (type === 0 && state === STATE_TYPE_REST && !star.IsStarTour(id - 1) && signedStars(player, true).length > 1) star.SetStarState(id - 1, STATE_TYPE_HIDE);
    else if (type === 1 && state === STATE_TYPE_HIDE) {
      needPlace(player);
      pay(player, [item.dollars, returnCost(star.GetStarLv(id - 1), row.stars)]);
      star.SetStarState(id - 1, STATE_TYPE_REST);
    } else throw new Refusal();
  },

  /** One more place on the roster. */
  open_grid(player, { type }) {
    const { data } = player;
    if (type || data.GetStarGrid() >= Template.getConfigTempById(1).star_max) throw new Refusal();
    const bought = data.GetStarGridBuyCount();
    pay(player, [item.diamonds, placeCost(bought)]);
    data.SetStarGridBuyCount(bought + 1);
    data.SetStarGrid(data.GetStarGrid() + 1);
  },

  /** The first name is free. */
  zhaomu_edit_name(player, { id, name }) {
    const { star } = player;
    if (star.IsStarFirstName(id - 1)) throw new Refusal();
    rename(player, id, name);
    star.SetStarBit(id - 1, 0, true);
  },

  gaiming_star(player, { id, name }) {
    rename(player, id, name);
    pay(player, [item.diamonds, Template.getConfigTempById(1).star_rename_cost]);
  },

  /** A star likes the player more for some pages of their contract. */
  haogan_star(player, { id }) {
    needSystem(player, 'SYS_OPEN_STAR_SZ');
    starAt(player, id);
    const { data, star } = player;
    const level = star.GetStarFriendlyLv(id - 1) + 1;
    const next = Template.getFriendlyTempById(level);
    if (!next || data.GetCurJieQu() < next.limit) throw new Refusal();
    pay(player, [contract(id), next.consume]);
    star.SetStarFriendlyLv(id - 1, level);
    setAttributes(player, id);
    count(player, 'likability');
    player.tell(LIKED_MORE, level);
  },

  /** A voucher brings any of the greatest stars, also the one whom no contracts sign. */
  exchange_star(player, { id }) {
    const row = Template.getStarTempById(id);
    if (row?.stars !== GREATEST) throw new Refusal();
    if (!isSigned(player, id)) needPlace(player);
    pay(player, [item.starVoucher, 1]);
    player.tell(DRAWN, giveFinds(player, [row.item_id, 1]));
  },

  /** Signs a star whose contract is complete. */
  hecheng_star(player, { id }) {
    const { star } = player;
    const row = Template.getStarTempById(id);
    if (!row || !canBeCollected(id) || isSigned(player, id)) throw new Refusal();
    const left = star.GetStarDebris(id - 1) - row.cost;
    if (left < 0) throw new Refusal();
    needPlace(player);
    star.SetStarDebris(id - 1, left);
    signStar(player, id);
    player.tell(CONTRACT_SIGNED, id);
  },

  /** The star with whom a beginner starts. */
  yindao_star(player, { id }) {
    const { data } = player;
    if (!FIRST_STARS.includes(id) || data.GetPlayerBit(BIT_GUIDE_STAR) || data.GetNewYinDaoId() > FIRST_STEP || isSigned(player, id)) throw new Refusal();
    signStar(player, id);
    data.SetPlayerBit(BIT_GUIDE_STAR, true);
    player.tell(STAR_SIGNED, id);
  },
};
