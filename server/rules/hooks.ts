import type { Player } from '../Player';
import type { TownFilm } from '../people';
import type { World } from '../World';
import type { FieldNames } from './fieldNames';
import type { Period } from './periods';
import type { Deed } from './quest/progress';
import type { Rules } from './rule';

/** Moments in a player's own object, by their names. */
type Moment = FieldNames<() => number>;

/** What a feature does by itself. Hooks run inside the act that calls them: one that throws takes it all back. */
export interface Hooks {
  /** At every login, before the turns that are due: deals what is missing, so saved players need no conversion. */
  enter?(player: Player): void;
  /** By how many seconds moments of a player can lie ahead. What lies further was written while the clock was wrong, and counts as now from their next login on. */
  ahead?: { readonly [Name in Moment]?: number };
  turns?: Turn[];
  /** While anybody plays, every so many seconds, in an act of its own. */
  beats?: { every: number; run(world: World): void }[];
  /** The same for each player in the game. Where many play, one comes after the other. */
  rounds?: { every: number; visit(player: Player): void }[];
  /** What `later` can plan. */
  deeds?: { [name: string]: (world: World, data: never) => void };
  /** A film is over, and the player has got everything that it brought. */
  film?(player: Player, film: TownFilm): void;
  /** A deed was counted so many times, or has got further by so much. */
  counted?(player: Player, deed: Deed, times: number): void;
  /** Something was paid with. */
  spent?(player: Player, item: number, count: number): void;
  /** Something was bought with money: how much, and the star that it was for, if any. */
  bought?(player: Player, yuan: number, star: number): void;
  /** A themed event is over for a player, who may have been away for long. Its record still says how far they got. */
  eventOver?(player: Player, record: number): void;
}

/** What a department decides, and what it does by itself. */
export interface Department {
  rules?: Rules[];
  hooks?: Hooks[];
}

/** An hour of the day, or of one weekday (0 is Sunday), if need be some seconds late. */
export interface Turn {
  hour: number;
  weekday?: number;
  late?: number;
  /** What lasts until the next one: it begins with nothing. Whoever comes back to a day, because the clock was ahead, goes on where they were. */
  clears?: Period;
  /** `at` is when it last struck, `times` how often since it was last heeded. */
  settle?(player: Player, at: number, times: number): void;
  begin?(player: Player, at: number, times: number): void;
}

/** The hooks of every feature. The table of rules fills it: if this file named the features, they could not import it. */
export const hooks: Hooks[] = [];

/** Hooks that hear of something. */
type News = Pick<Required<Hooks>, 'enter' | 'film' | 'counted' | 'spent' | 'bought' | 'eventOver'>;

/** Tells every feature that listens. */
export function tell<Name extends keyof News>(name: Name, ...news: Parameters<News[Name]>): void {
  for (const hook of hooks) (hook[name] as ((...news: unknown[]) => void) | undefined)?.(...news);
}
