import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import type { FilmResultInfo, MovieInfo } from '../../../src/game/data/film/filmRecords';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { earnedBy, MINUTE, paidAtEnd } from '../../../src/game/data/film/filmRun';
import { MAX_TUIGUANG_LV, MOVIE_SLOTS, nextPush } from '../../../src/game/data/film/filmRules';
import { Template } from '../../../src/game/data/Template';
import { since } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { drawThings } from './filmPrizes';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';
import { count } from '../quest/progress';

/** Seconds that a film runs. */
const RUN = 7200;
/** What it earns meanwhile, in parts of its takings. */
const LATER = 0.4;
/** What a level of promotion adds to that. */
const PROMOTED = 0.05;

/** A film in the cinemas as the server keeps it. */
interface Movie extends MovieInfo {
  /** Dollars a minute without promotion. */
  base: number;
}

/** The first free place in the cinemas; -1 for none. */
export const freeSlot = ({ data }: Player): number => Array.from({ length: MOVIE_SLOTS }, (_, slot) => slot).findIndex((slot) => !data.GetMovieInfo(slot));

/** Sends a film to the cinemas. Its earnings grow by so many percent. */
export function openInCinemas(player: Player, { id, name, result, more }: { id: number; name: string; result: FilmResultInfo; more: number }): void {
  const { data, world } = player;
  const block = Template.getJiequTempById(data.GetCurJieQu())!;
  const base = Math.ceil(((result.total_box_office * LATER) / (RUN / MINUTE)) * (1 + (block.add_profit + companyBonus(data, BuildAttrKind.IDLE) + more) / 100));
  const movie: Movie = {
    id,
    name,
    type: result.type,
    shouyi: base,
    money: 0,
    time: world.seconds + RUN,
    lv: 1,
    exp: 0,
    item: drawThings(block, result.type, 1),
    since: world.seconds,
    base,
  };
  data.SetMovieInfo(freeSlot(player), JSON.stringify(movie));
}

/** A film with everything that it has earned until now. */
function movieAt({ data, world }: Player, slot: number): Movie {
  const movie = slot < MOVIE_SLOTS ? readRecord<Movie>(data.GetMovieInfo(slot)) : undefined;
  if (!movie) throw new Refusal();
  // Sent there by a clock that was ahead, it begins now, with all the time that it had left.
  const from = world.seconds - since(world, movie.since);
  return earnedBy({ ...movie, since: from, time: movie.time - movie.since + from }, world.seconds);
}

const hasEnded = ({ world }: Player, { time }: Movie): boolean => time < world.seconds;
const keep = ({ data }: Player, slot: number, movie: Movie): void => data.SetMovieInfo(slot, JSON.stringify(movie));

/** Pays a film out, with everything it has to give, and makes room for the next. */
function finish(player: Player, slot: number, { item: things }: Movie, money: number): void {
  give(player, [item.dollars, money, ...things]);
  player.data.SetMovieInfo(slot, '');
  count(player, 'collected');
}

/** What films earn while they run. */
export const filmIncome: Rules = {
  video_update(player, { index }) {
    keep(player, index, movieAt(player, index));
  },

  video_lingqu(player, { index }) {
    const movie = movieAt(player, index);
    if (hasEnded(player, movie)) return finish(player, index, movie, movie.money);
    if (!movie.money) throw new Refusal();
    give(player, [item.dollars, movie.money]);
    keep(player, index, { ...movie, money: 0 });
    count(player, 'collected');
  },

  /**
   * Ends a film before its time, for a part of what was still to come. It may have run out while its player was asked whether they mean it.
   * That they have told others, a client can only claim.
   */
  video_end(player, { index }) {
    const movie = movieAt(player, index);
    finish(player, index, movie, paidAtEnd(movie, player.world.seconds));
  },

  /** Puts promotion tickets into a film, or buys those that are missing when the player has none. */
  video_tuiguang(player, { index }) {
    const movie = movieAt(player, index);
    if (hasEnded(player, movie) || movie.lv >= MAX_TUIGUANG_LV) throw new Refusal();
    const { missing, cost } = nextPush(movie, countOf(player, item.promotion), player.data.GetVip());
    pay(player, cost);
    const tickets = cost[0] === item.promotion ? cost[1] : missing;
    const rises = tickets === missing;
    const lv = movie.lv + (rises ? 1 : 0);
    keep(player, index, { ...movie, lv, exp: rises ? 0 : movie.exp + tickets, shouyi: Math.round(movie.base * (1 + PROMOTED * (lv - 1))) });
    count(player, 'promotions');
  },
};

export const filmIncomeHooks: Hooks = {
  /** Clients count down to the end of a film by themselves, so one from a clock that was ahead is mended for them too. */
  enter(player) {
    const { data, world } = player;
    for (let slot = 0; slot < MOVIE_SLOTS; slot++) {
      if ((readRecord<Movie>(data.GetMovieInfo(slot))?.since ?? 0) > world.seconds) keep(player, slot, movieAt(player, slot));
    }
  },
};
