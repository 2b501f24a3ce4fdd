import { report } from '../../src/base/report';
import { pairsOf } from '../../src/game/data/pairs';
import { BATTLE_TOOLS, GROUP_GOODS } from '../../src/game/data/groups/groupRules';
import { contract, item } from '../../src/game/data/item';
import { blockDollars } from '../../src/game/data/shop/moneyRules';
import { pagesForCard } from '../../src/game/data/star/starRules';
import { Template, type Row } from '../../src/game/data/Template';
import {
  BAG_TYPE_CAILIAO,
  BAG_TYPE_HETONG,
  BAG_TYPE_PACK,
  ITEM_TYPE_CAILIAO,
  ITEM_TYPE_CANGPIN,
  ITEM_TYPE_HETONG,
  ITEM_TYPE_ITEM,
  ITEM_TYPE_JUBEN,
  ITEM_TYPE_RANDOM,
  ITEM_TYPE_SPECIAL,
  ITEM_TYPE_STAR,
} from '../../src/game/object/slots/item';
import { PLAYER_MAX_LEVEL } from '../../src/game/object/slots/playerdata';
import { bondOf, closer } from './people/bonds';
import type { Group } from './groups/Group';
import { membership } from './groups/membership';
import type { Player } from '../Player';
import { Shortage } from '../Refusal';
import { raiseExpectation } from './film/expectation';
import { collect } from './director/collection';
import { ownScript, owns } from './film/filmScripts';
import { tell } from './hooks';
import { isSigned, RECORDS, signStar } from './star/starRecords';

/** Places of a bag. */
const BAG = 500;
/** Cards that a player can hold. */
const MOST_CARDS = 255;
/** Inspiration for a script that somebody has already, for each of its marks. */
const INSPIRATION = 20;

/** How much of something a player has, and how that is set. */
type Holding = [get: (player: Player) => number, set: (player: Player, value: number) => void];

/** What is counted elsewhere than in a bag, by item. */
const holdings: { [item: number]: Holding | undefined } = {
  [item.diamonds]: [({ data }) => data.GetDiamond(), ({ data }, value) => data.SetDiamond(value)],
  [item.dollars]: [({ data }) => data.GetDollar(), ({ data }, value) => data.SetDollar(value)],
  [item.experience]: [({ data }) => data.GetExp(), takeExperience],
  [item.filmCard]: [({ data }) => data.GetFilmCard(), ({ data }, value) => data.SetFilmCard(Math.min(value, MOST_CARDS))],
  [item.fame]: [({ data }) => data.GetMingYuVal(), ({ data }, value) => data.SetMingYuVal(value)],
  [item.points]: [({ data }) => data.GetJiFenVal(), ({ data }, value) => data.SetJiFenVal(value)],
  [item.inspiration]: [({ data }) => data.GetBook(), ({ data }, value) => data.SetBook(value)],
  [item.ink]: [({ data }) => data.GetMoShui(), ({ data }, value) => data.SetMoShui(value)],
  [item.activity]: [({ data }) => data.GetDayQuestVal(0), ({ data }, value) => data.SetDayQuestVal(0, value)],
  [item.expectation]: [({ data }) => data.GetCurExpectation(), (player, value) => raiseExpectation(player, value - player.data.GetCurExpectation())],
  [item.coatings]: [({ data }) => data.GetCoatings(), ({ data }, value) => data.SetCoatings(value)],
  [item.friendship]: [({ data }) => data.GetFriendShip(), ({ data }, value) => data.SetFriendShip(value)],
  // Intimacy with the partner of the moment.
  [item.intimacy]: [
    (player) => bondOf(player.world, player.id, player.data.GetTeamTaskGuid()).intimacy,
    (player, value) => {
      const partner = player.data.GetTeamTaskGuid();
      if (partner) closer(player.world, player.id, partner, value - bondOf(player.world, player.id, partner).intimacy);
    },
  ],
  [item.cooperation]: [({ data }) => data.GetXieZuoJiFen(), ({ data }, value) => data.SetXieZuoJiFen(value)],
  [item.prestige]: [({ data }) => data.GetPrestige(), ({ data }, value) => data.SetPrestige(value)],
};
/** What a group is paid with lies there: it waits in its letter until somebody has one. */
const inGroup = (get: (group: Group, place: number) => number, set: (group: Group, place: number, value: number) => void): Holding => [
  (player) => {
    const own = membership(player);
    return own ? get(own.group, own.place) : 0;
  },
  (player, value) => {
    const own = membership(player);
    if (own) set(own.group, own.place, value);
  },
];
holdings[item.groupShares] = inGroup(
  ({ data }, place) => data.GetMemberGuFen(place),
  ({ data }, place, value) => {
    data.SetMemberTotalGuFen(place, data.GetMemberTotalGuFen(place) + Math.max(0, value - data.GetMemberGuFen(place)));
    data.SetMemberGuFen(place, value);
  },
);
holdings[item.renown] = inGroup(
  () => 0,
  (group, _place, value) => group.earn(value),
);
holdings[item.superRenown] = inGroup(
  () => 0,
  (group, _place, value) => group.earn(value, true),
);
BATTLE_TOOLS.forEach((id, tool) => {
  holdings[id] = inGroup(
    ({ data }) => data.GetItemSkillCount(tool),
    ({ data }, _place, value) => data.SetItemSkillCount(tool, value),
  );
});
// The pages of a star's contract lie with the star.
for (let record = 0; record < RECORDS; record++)
  holdings[contract(record + 1)] = [({ star }) => star.GetStarDebris(record), ({ star }, value) => star.SetStarDebris(record, value)];

/** Takes what can't be counted, by type of item. Returns what the player got, as pairs of item and count. */
const takers: { [type: number]: ((player: Player, row: Row<'tb_item'>, count: number) => number[]) | undefined } = {
  /** A card signs its star. Every other one is half of a contract. */
  [ITEM_TYPE_STAR](player, { id, pos }, count) {
    const signs = isSigned(player, pos) ? 0 : 1;
    if (signs) signStar(player, pos);
    return [...(signs ? [id, 1] : []), ...give(player, [contract(pos), (count - signs) * pagesForCard(Template.getStarTempById(pos)!)])];
  },
  [ITEM_TYPE_JUBEN](player, { id, pos }, count) {
    const script = Template.getJubenTempById(pos)!;
    const isNew = owns(player, pos) ? 0 : 1;
    ownScript(player, script);
    return [...(isNew ? [id, 1] : []), ...give(player, [item.inspiration, (count - isNew) * INSPIRATION * script.stars])];
  },
  [ITEM_TYPE_CANGPIN](player, { id, pos }, count) {
    const taken = collect(player, pos, count);
    return taken ? [id, taken] : [];
  },
};

/** The bag in which a kind of thing lies. */
const bags: { [type: number]: number } = {
  [ITEM_TYPE_CAILIAO]: BAG_TYPE_CAILIAO,
  [ITEM_TYPE_HETONG]: BAG_TYPE_HETONG,
  [ITEM_TYPE_ITEM]: BAG_TYPE_PACK,
  [ITEM_TYPE_RANDOM]: BAG_TYPE_PACK,
  [ITEM_TYPE_SPECIAL]: BAG_TYPE_PACK,
};

/** Experience makes levels. */
function takeExperience({ data }: Player, value: number): void {
  let level = data.GetLevel();
  let left = value;
  for (
    let next = Template.getLevelTempById(level)?.next_exp;
    next && left >= next && level < PLAYER_MAX_LEVEL;
    next = Template.getLevelTempById(level)?.next_exp
  ) {
    left -= next;
    level++;
  }
  if (level !== data.GetLevel()) data.SetLevel(level);
  // At the last level it fills up, and stays so.
  data.SetExp(level < PLAYER_MAX_LEVEL ? left : Math.min(left, Template.getLevelTempById(level)?.next_exp ?? left));
}

function rowOf(id: number): Row<'tb_item'> {
  const row = Template.getItemTempById(id);
  if (!row) throw new Error(`There is no item ${id}.`);
  return row;
}

/** The place of an item in its bag, or an empty one; nothing if it has no bag. */
function placeOf({ item }: Player, id: number): number | undefined {
  const bag = bags[rowOf(id).type];
  if (bag === undefined) return undefined;
  let free: number | undefined;
  for (let place = bag * BAG; place < (bag + 1) * BAG; place++) {
    const entry = item.GetEntry(place);
    if (entry === id) return place;
    if (!entry) free ??= place;
  }
  return free;
}

/** How much of an item a player holds. */
export function countOf(player: Player, id: number): number {
  const holding = holdings[id];
  if (holding) return holding[0](player);
  const place = placeOf(player, id);
  return place !== undefined && player.item.GetEntry(place) === id ? player.item.GetItemCount(place) : 0;
}

/** Says whether there is a place for it. */
function setCount(player: Player, id: number, count: number): boolean {
  const holding = holdings[id];
  if (holding) {
    holding[1](player, count);
    return true;
  }
  const place = placeOf(player, id);
  if (place === undefined) return false;
  player.item.SetEntry(place, count ? id : 0);
  player.item.SetItemCount(place, count);
  return true;
}

/** Takes pairs of item and count from a player, who must hold them all. */
export function pay(player: Player, cost: readonly number[]): void {
  for (const [id, count] of pairsOf(cost)) {
    const left = countOf(player, id) - count;
    if (!(left >= 0)) throw new Shortage(id);
    if (!count) continue;
    setCount(player, id, left);
    tell('spent', player, id, count);
  }
}

/** Whether a player needs a group to get an item. */
export const lacksGroup = (player: Player, id: number): boolean => GROUP_GOODS.includes(id) && !membership(player);

/** Whether there is a place for an item. */
export const canHold = (player: Player, id: number): boolean =>
  !lacksGroup(player, id) && (id === item.dollarsByBlock || !!holdings[id] || !!takers[rowOf(id).type] || placeOf(player, id) !== undefined);

function giveOne(player: Player, id: number, count: number): number[] {
  if (!count) return [];
  if (id === item.dollarsByBlock) return giveOne(player, item.dollars, blockDollars(count, player.data.GetCurJieQu()));
  const row = rowOf(id);
  const take = takers[row.type];
  if (take) return take(player, row, count);
  if (setCount(player, id, countOf(player, id) + count)) return [id, count];
  // A reward that the game can't keep yet must not take the others along.
  report(new Error(`Nothing can hold item ${id}, which is of type ${row.type}.`));
  return [];
}

/** Gives a player pairs of item and count. Returns what they got, as such pairs: dollars for block money, something else for what one has only once. */
export const give = (player: Player, goods: readonly number[]): number[] => pairsOf(goods).flatMap(([id, count]) => giveOne(player, id, count));

/** Gives what scouts have found. Returns it as their page reads it: a card comes with 1 for a new star, else with the pages that it brought. */
export const giveFinds = (player: Player, finds: readonly number[]): number[] =>
  pairsOf(finds).flatMap(([id, count]) => {
    const got = giveOne(player, id, count);
    return rowOf(id).type === ITEM_TYPE_STAR ? [id, got[1]] : got;
  });

/** Brings an item up to what is usual, by so much at a time. Who has more keeps it. */
export function fillUp(player: Player, id: number, most: number, by = most): void {
  give(player, [id, Math.max(0, Math.min(by, most - countOf(player, id)))]);
}
