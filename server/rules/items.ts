import { Template, type Row } from '../../src/game/data/Template';
import { BAG_TYPE_CAILIAO, BAG_TYPE_HETONG, BAG_TYPE_PACK, ITEM_TYPE_CAILIAO, ITEM_TYPE_HETONG, ITEM_TYPE_ITEM, ITEM_TYPE_JUBEN, ITEM_TYPE_RANDOM, ITEM_TYPE_SPECIAL, ITEM_TYPE_STAR, ITEM_TYPE_STAR_SUIPIAN } from '../../src/game/object/slots/item';
import {
  MONEY_TYPE_COATINGS, MONEY_TYPE_DIAMOND, MONEY_TYPE_DOLLAR, MONEY_TYPE_EXP, MONEY_TYPE_FILM, MONEY_TYPE_FRIENDSHIP, MONEY_TYPE_HUOYUE, MONEY_TYPE_JIFEN, MONEY_TYPE_LINGGAN,
  MONEY_TYPE_MINGYU, MONEY_TYPE_MOSHUI, MONEY_TYPE_PRESTIGE, MONEY_TYPE_QIDAI, PLAYER_MAX_LEVEL, SPECIAL_ITEM_DOLLAR,
} from '../../src/game/object/slots/playerdata';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import { ownScript } from './filmScripts';
import { addPages, takeStar } from './starRecords';

type Data = Player['data'];

/** Places of a bag. */
const BAG = 500;
/** Cards that a player can hold. */
const MOST_CARDS = 255;

/** What is counted in the player's own object, by item: how much there is, and how it is set. */
const purses: { [item: number]: [get: (data: Data) => number, set: (data: Data, value: number) => void] } = {
  [MONEY_TYPE_DIAMOND]: [(data) => data.GetDiamond(), (data, value) => data.SetDiamond(value)],
  [MONEY_TYPE_DOLLAR]: [(data) => data.GetDollar(), (data, value) => data.SetDollar(value)],
  [MONEY_TYPE_EXP]: [(data) => data.GetExp(), takeExperience],
  [MONEY_TYPE_FILM]: [(data) => data.GetFilmCard(), (data, value) => data.SetFilmCard(Math.min(value, MOST_CARDS))],
  [MONEY_TYPE_MINGYU]: [(data) => data.GetMingYuVal(), (data, value) => data.SetMingYuVal(value)],
  [MONEY_TYPE_JIFEN]: [(data) => data.GetJiFenVal(), (data, value) => data.SetJiFenVal(value)],
  [MONEY_TYPE_LINGGAN]: [(data) => data.GetBook(), (data, value) => data.SetBook(value)],
  [MONEY_TYPE_MOSHUI]: [(data) => data.GetMoShui(), (data, value) => data.SetMoShui(value)],
  [MONEY_TYPE_HUOYUE]: [(data) => data.GetDayQuestVal(0), (data, value) => data.SetDayQuestVal(0, value)],
  [MONEY_TYPE_QIDAI]: [(data) => data.GetCurExpectation(), (data, value) => data.SetCurExpectation(value)],
  [MONEY_TYPE_COATINGS]: [(data) => data.GetCoatings(), (data, value) => data.SetCoatings(value)],
  [MONEY_TYPE_FRIENDSHIP]: [(data) => data.GetFriendShip(), (data, value) => data.SetFriendShip(value)],
  [MONEY_TYPE_PRESTIGE]: [(data) => data.GetPrestige(), (data, value) => data.SetPrestige(value)],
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
function takeExperience(data: Data, value: number): void {
  let level = data.GetLevel();
  let left = value;
  for (let next = Template.getLevelTempById(level)?.next_exp; next && left >= next && level < PLAYER_MAX_LEVEL; next = Template.getLevelTempById(level)?.next_exp) {
    left -= next;
    level++;
  }
  if (level !== data.GetLevel()) data.SetLevel(level);
  data.SetExp(left);
}

function rowOf(id: number): Row<'tb_item'> {
  const row = Template.getItemTempById(id);
  if (!row) throw new Error(`There is no item ${id}.`);
  return row;
}

/** The place of an item in its bag, or an empty one. */
function placeOf({ item }: Player, id: number): number {
  const { type } = rowOf(id);
  const bag = bags[type];
  if (bag === undefined) throw new Error(`No bag takes item ${id}, which is of type ${type}.`);
  const places = Array.from({ length: BAG }, (_, place) => bag * BAG + place);
  const place = places.find((place) => item.GetEntry(place) === id) ?? places.find((place) => !item.GetEntry(place));
  if (place === undefined) throw new Error(`Bag ${bag} has no room for item ${id}.`);
  return place;
}

/** How much of an item a player holds. */
export function countOf(player: Player, id: number): number {
  if (purses[id]) return purses[id][0](player.data);
  const place = placeOf(player, id);
  return player.item.GetEntry(place) === id ? player.item.GetItemCount(place) : 0;
}

function setCount(player: Player, id: number, count: number): void {
  if (purses[id]) return purses[id][1](player.data, count);
  const place = placeOf(player, id);
  player.item.SetEntry(place, count ? id : 0);
  player.item.SetItemCount(place, count);
}

/** Takes pairs of item and count from a player, who must hold them all. */
export function pay(player: Player, cost: readonly number[]): void {
  for (let place = 0; place < cost.length; place += 2) {
    const left = countOf(player, cost[place]) - cost[place + 1];
    if (!(left >= 0)) throw new Refusal();
    setCount(player, cost[place], left);
  }
}

/**
 * Gives a player pairs of item and count. Returns them as clients want them told: a star's card comes with 1 for a new star, and
 * with the number of contract pages in its place for one who was signed before.
 */
export function give(player: Player, goods: readonly number[]): number[] {
  const told = [...goods];
  for (let place = 0; place < goods.length; place += 2) {
    const [id, count] = goods.slice(place, place + 2);
    if (id === SPECIAL_ITEM_DOLLAR) {
      setCount(player, MONEY_TYPE_DOLLAR, countOf(player, MONEY_TYPE_DOLLAR) + count * (Template.getJiequTempById(player.data.GetCurJieQu())?.money ?? 0));
      continue;
    }
    const { type, pos } = rowOf(id);
    if (type === ITEM_TYPE_STAR) {
      told[place + 1] = takeStar(player, pos);
      for (let card = 1; card < count; card++) takeStar(player, pos);
    } else if (type === ITEM_TYPE_STAR_SUIPIAN) addPages(player, pos, count);
    else if (type === ITEM_TYPE_JUBEN) ownScript(player, Template.getJubenTempById(pos)!);
    else setCount(player, id, countOf(player, id) + count);
  }
  return told;
}
