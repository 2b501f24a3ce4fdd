import { Template } from '../../src/game/data/Template';
import { ITEM_TYPE_STAR } from '../../src/game/object/slots/item';
import { MONEY_TYPE_DIAMOND } from '../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../src/hanlder/Operation_Fields';
import type { Player } from '../Player';
import { countOf, give, pay } from './items';
import { count } from './progress';
import { isSigned } from './starRecords';

const { OPRATE_STAR, OPRATE_STAR_ZHAOMU_SUCCESS } = Operation_Fields;

/** Tickets for one draw and for ten. */
const TICKET = 53;
const TEN_TICKET = 54;
/** Row of what scouts bring home. */
const FINDS = 601;
/** The stars of the day are found so many times as easily. */
const HOT = 5;
/** After so many draws without one, somebody with so many star marks is sure. */
const PATIENCE = 80;
const GREAT = 5;
/** Step with which the tutorial ends. Beginners always find somebody new. */
const TUTORIAL_END = 51;

/** Something that can be drawn. */
interface Find {
  item: number;
  count: number;
  weight: number;
  /** Whose card it is; 0 for other things. */
  star: number;
  marks: number;
}

function finds(player: Player): Find[] {
  const hot = Template.getHot_starTempById(player.world.object('globalobject', 'global').GetHotStarProId())?.round ?? [];
  const { round } = Template.getDropTempById(FINDS)!;
  return Array.from({ length: round.length / 3 }, (_, place) => {
    const [item, count, weight] = round.slice(3 * place);
    const row = Template.getItemTempById(item)!;
    const star = row.type === ITEM_TYPE_STAR ? row.pos : 0;
    return { item, count, star, weight: hot.includes(item) ? HOT * weight : weight, marks: Template.getStarTempById(star)?.stars ?? 0 };
  });
}

/** One of several things, by their weights. */
function pick(from: readonly Find[]): Find {
  let place = Math.random() * from.reduce((sum, { weight }) => sum + weight, 0);
  return from.find(({ weight }) => (place -= weight) < 0) ?? from[from.length - 1];
}

function draw(player: Player, all: readonly Find[]): number[] {
  const { data } = player;
  const waited = data.GetNotFiveStarCount();
  const beginner = data.GetNewYinDaoId() < TUTORIAL_END && all.filter(({ star }) => star && !isSigned(player, star));
  const found = pick(beginner && beginner.length ? beginner : waited >= PATIENCE ? all.filter(({ marks }) => marks >= GREAT) : all);
  data.SetNotFiveStarCount(found.marks >= GREAT ? 0 : Math.min(PATIENCE, waited + 1));
  return give(player, [found.item, found.count]);
}

/** Sends scouts out who bring something home. */
export function sendScouts(player: Player, scouts: number): void {
  const all = finds(player);
  const found = Array.from({ length: scouts }, () => draw(player, all)).flat();
  count(player, 'draws', scouts);
  player.result(OPRATE_STAR, OPRATE_STAR_ZHAOMU_SUCCESS, JSON.stringify(found));
}

/** The same for a ticket or, without one, for diamonds. */
export function scout(player: Player, scouts: 1 | 10): void {
  const [ticket, price] = scouts === 1 ? [TICKET, 0] : [TEN_TICKET, 1];
  pay(player, countOf(player, ticket) ? [ticket, 1] : [MONEY_TYPE_DIAMOND, Template.getConfigTempById(1).lottery[price]]);
  sendScouts(player, scouts);
}
