import { eat, EXHIBITION, maxPieceLevel, pieceFeeds, pieceTexts, placeOpensAt, roomFor } from '../../../src/game/data/director/pieceRules';
import { Template, type Row } from '../../../src/game/data/Template';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { setDirector } from './directorRecords';
import { numbersOf } from '../numbersOf';
import { needSystem } from '../systems';

/** Records of pieces. The first one stays empty: 0 stands for no piece. */
const RECORDS = 1000;
/** The flag of those on show. */
const ON_SHOW = 0;

type Piece = Row<'tb_collection'>;

/** Writes down how far a piece has come, and what it adds. */
function setLevel({ cangpin }: Player, record: number, piece: Piece, level: number, exp: number): void {
  const { attr, per } = pieceTexts(piece, level);
  cangpin.SetCangpinLv(record, level);
  cangpin.SetCangpinExp(record, exp);
  cangpin.SetCangpinAttr(record, attr);
  cangpin.SetCangpinAttrPer(record, per);
}

/** Puts new pieces into a player's collection. Returns how many found a place. */
export function collect(player: Player, id: number, count: number): number {
  const { cangpin, data } = player;
  const piece = Template.getCollectionTempById(id)!;
  let left = count;
  for (let record = 1; record < RECORDS && left; record++) {
    if (cangpin.GetCangpinId(record)) continue;
    cangpin.SetCangpinId(record, id);
    setLevel(player, record, piece, 1, 0);
    left--;
  }
  // It stays when the piece is fed to another one: sets ask who was ever here.
  data.SetHasCangpin(id - 1, true);
  return count - left;
}

/** A piece that the player has, by its record. */
function pieceAt({ cangpin }: Player, record: number): Piece {
  const piece = record > 0 && record < RECORDS && Template.getCollectionTempById(cangpin.GetCangpinId(record));
  if (!piece) throw new Refusal();
  return piece;
}

/** Takes off what stands at a place. */
function clear({ cangpin, data }: Player, place: number): void {
  const record = data.GetCangpinIndex(place);
  if (record) cangpin.SetCangpinBit(record, ON_SHOW, false);
  data.SetCangpinIndex(place, 0);
}

/** The collection room: what stands there, what it eats, and which pieces belong together. */
export const collection: Rules = {
  cangpin_wear(player, { pos, index }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_BW');
    const { cangpin, data } = player;
    const opens = placeOpensAt(pos);
    pieceAt(player, index);
    if (!opens || data.GetQiYeBuildLevel(EXHIBITION) < opens || cangpin.IsCangpinWear(index)) throw new Refusal();
    clear(player, pos);
    data.SetCangpinIndex(pos, index);
    cangpin.SetCangpinBit(index, ON_SHOW, true);
    setDirector(player);
  },

  cangpin_demount(player, { pos }) {
    if (!placeOpensAt(pos) || !player.data.GetCangpinIndex(pos)) throw new Refusal();
    clear(player, pos);
    setDirector(player);
  },

  /** Feeds pieces to one that is on show. */
  cangpin_lvup(player, { index, cl_index_list }) {
    const { cangpin, data } = player;
    const target = pieceAt(player, index);
    const food = numbersOf(cl_index_list, 1, RECORDS);
    const level = cangpin.GetCangpinLv(index);
    const room = data.GetQiYeBuildLevel(EXHIBITION);
    const isEdible = (record: number) => pieceAt(player, record) && !cangpin.IsCangpinWear(record);
    if (!cangpin.IsCangpinWear(index) || level >= maxPieceLevel() || roomFor(level) > room || new Set(food).size !== food.length || !food.every(isEdible))
      throw new Refusal();
    const experience = food.reduce((sum, record) => sum + pieceFeeds(pieceAt(player, record), cangpin.GetCangpinLv(record)), 0);
    for (const record of food) {
      cangpin.SetCangpinId(record, 0);
      cangpin.SetCangpinLv(record, 0);
      cangpin.SetCangpinExp(record, 0);
      cangpin.SetCangpinAttr(record, '');
      cangpin.SetCangpinAttrPer(record, '');
    }
    const grown = eat(target, { level, exp: cangpin.GetCangpinExp(index) }, experience, room);
    setLevel(player, index, target, grown.level, grown.exp);
    setDirector(player);
  },

  cangpin_group(player, { index: id }) {
    const { data } = player;
    const set = Template.getColleciton_groupTempById(id);
    if (!set || data.GetCangpinGroup(id - 1) || !set.need_collection.every((piece) => data.GetHasCangpin(piece - 1))) throw new Refusal();
    data.SetCangpinGroup(id - 1, true);
    setDirector(player);
  },
};
