import { readRecord } from '../readRecord';
import { Template, type Row } from '../Template';

/* What the pieces of the collection room are worth, and how they grow. The game shows it, and the server goes by it. */

type Piece = Row<'tb_collection'>;
type Stage = Row<'tb_collection_up'>;

/** The attributes of a piece add hundredths of a percent, or a plain amount. */
export const PER = 1;
/** The building whose level opens places and lets pieces grow. */
export const EXHIBITION = 7;

const stageAt = (level: number): Stage | undefined => Template.data.tb_collection_up[level - 1];
const columnOf = ({ star }: Piece) => (star - 1) as 0 | 1 | 2 | 3 | 4 | 5;

export const maxPieceLevel = (): number => Template.data.tb_collection_up.length;

/** What one attribute of a piece has come to, by its place in the row. */
export function pieceValue(piece: Piece, place: number, level: number): number {
  let value = piece.att_base[place];
  for (let done = 1; done < level; done++) value += stageAt(done)?.[`att_${columnOf(piece)}`][2 * place + 1] ?? 0;
  return value;
}

/** What a piece adds, as it is kept: by attribute, plain amounts and hundredths of a percent. Empty for none. */
export function pieceTexts(piece: Piece, level: number): { attr: string; per: string } {
  const write = (isPer: boolean): string => {
    const entries = piece.att_type.flatMap((type, place) => ((piece.add_type[place] === PER) === isPer ? [[type, pieceValue(piece, place, level)]] : []));
    return entries.length ? JSON.stringify(Object.fromEntries(entries)) : '';
  };
  return { attr: write(false), per: write(true) };
}

/** Values by attribute, as pieces keep them. */
export const readValues = (text: string): { [type: string]: number } => readRecord(text) ?? {};

/** Experience that a piece needs within its level; 0 behind the last one. */
export const pieceNeed = (piece: Piece, level: number): number => stageAt(level)?.[`exp_${columnOf(piece)}`] ?? 0;

/** Experience that a piece gives when it is fed to another one. */
export const pieceFeeds = (piece: Piece | null, level: number): number => (piece && stageAt(level)?.[`all_exp${columnOf(piece)}`]) || 0;

/** The level of the exhibition room that lets a piece rise from its level; 0 when it can't rise at all. */
export const roomFor = (level: number): number => (level < maxPieceLevel() ? (stageAt(level)?.limit_jianzhu ?? 0) : 0);

/** What a meal makes of a piece. What can't raise it fills its bar at most. */
export function eat(piece: Piece, { level, exp }: { level: number; exp: number }, food: number, room: number): { level: number; exp: number } {
  let left = exp + food;
  let reached = level;
  while (reached < maxPieceLevel() && roomFor(reached) <= room && left >= pieceNeed(piece, reached)) left -= pieceNeed(piece, reached++);
  return { level: reached, exp: Math.min(left, pieceNeed(piece, reached)) };
}

/** Experience of all levels that a condition names. */
const experience = (piece: Piece, counts: (stage: Stage) => boolean): number =>
  Template.data.tb_collection_up.filter(counts).reduce((sum, { id }) => sum + pieceNeed(piece, id), 0);

/** Whether a meal would be too large: for the exhibition room, or for the last level. */
export function isTooMuch(piece: Piece, { level, exp }: { level: number; exp: number }, food: number, room: number): 'room' | 'top' | undefined {
  const sum = food + exp + experience(piece, ({ id }) => id <= level);
  if (sum >= experience(piece, ({ limit_jianzhu }) => limit_jianzhu < room)) return 'room';
  return sum >= experience(piece, () => true) ? 'top' : undefined;
}

/** The level of the exhibition room that opens a place of the showcase: 0 for one that is still to come. */
export const placeOpensAt = (place: number): number => Template.data.tb_collection_lock[place]?.level ?? 0;
