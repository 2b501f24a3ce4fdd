import type { RankInfoData, RankRow, TodayRankInfo } from '../../../src/game/data/career/careerRecords';
import { rankAward, RANKINGS, sponsorOf, TARGETS } from '../../../src/game/data/career/careerRules';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { BIT_LINGQU_ZANZHU } from '../../../src/game/object/slots/playerdata';
import { RANKED, RANKING_LIKED } from '../../../src/hanlder/results';
import { part, type Ranked } from '../../Order';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needTrust } from '../ads';
import { awardsOf } from '../awards/awards';
import { claim } from '../claims';
import { isGold } from '../film/filmScripts';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { payDay } from '../periods';
import { count } from '../quest/progress';
import { directorOf, directorRanking, filmRanking, rivalGroup, type Ranking, type Showing } from '../career/rivals';

/** The two rankings that can be looked at: every film of the day, and what every director took. */
const FILMS = 0;
const TOTALS = 1;
/** The best ones can be liked. */
const LIKEABLE = 3;

const rankingOf = (player: Player, ranking: number, day?: number): Ranking =>
  (ranking === FILMS ? filmRanking : directorRanking)(player.world, rivalGroup(player, day), day);

function rowOf(player: Player, { value: ticket, thing }: Ranked<Showing>): RankRow {
  const { world } = player;
  const { guid, name, head, level: lv, made } = directorOf(world, thing);
  const { id, name: title, genre, cast } = thing.film;
  const won = awardsOf(player, thing);
  return {
    ticket,
    player_info: {
      guid,
      name,
      lv,
      head,
      isJinBen: !made && isGold(world.player(guid), id),
      juben_info: { id, name: title, juben_like: genre },
      star_info: cast,
      ...(won.length && { reward: won }),
    },
  };
}

function showRanking(player: Player, typ: number, first: number, last: number): void {
  const ranking = rankingOf(player, typ);
  const info: RankInfoData = { data: part(ranking, Math.max(0, first - 1), last).map((row) => rowOf(player, row)), my_rank: ranking.placeOf(player) };
  if (typ === FILMS) player.data.SetRankNum(info.my_rank);
  player.tell(RANKED, info, { typ });
}

// ---- What a day has brought -------------------------------------------------------------------------------------------------

const recordsOf = ({ data }: Player): (TodayRankInfo | undefined)[] =>
  Array.from({ length: RANKINGS }, (_, place) => readRecord<TodayRankInfo>(data.GetTodayRankInfo(place)));
const isOpen = (record: TodayRankInfo | undefined): record is TodayRankInfo => !!record?.award.length && !record.state;

/** Rewards that nobody has fetched. */
export const awardsLeft = (player: Player): number[] =>
  recordsOf(player)
    .filter(isOpen)
    .flatMap(({ award }) => award);

/** Writes what a player has reached on a day; without a film that is nothing. */
export function closeRankings(player: Player, day: number): void {
  const { data } = player;
  const place = (ranking: number): Partial<TodayRankInfo> & { value: number } => {
    const all = rankingOf(player, ranking, day);
    const own = all.of(player);
    const rank = all.placeOf(player);
    return own ? { value: rank, rank, ticket: own.value, ...(ranking === FILMS && { name: own.thing.film.name }) } : { value: 0 };
  };
  const counted = (count: number, value = count) => ({ value, count });
  const reached = data.GetTodayFilmCount()
    ? [
        place(FILMS),
        place(TOTALS),
        counted(data.GetTodayFilmCount()),
        counted(data.GetTodayDaMaiCount()),
        counted(data.GetTodayTargetId(), data.GetTodayTargetId() / TARGETS),
      ]
    : [];
  for (let ranking = 0; ranking < RANKINGS; ranking++) {
    const { value = 0, ...record } = reached[ranking] ?? {};
    const award = rankAward(data.GetCurJieQu(), ranking, value) ?? [];
    // Counts begin anew every evening, but a place goes by the whole day: its evening comes again after a journey west, or when the clock was ahead.
    const pays = ranking > TOTALS || !award.length || payDay(player, `ranking ${ranking}`, day);
    data.SetTodayRankInfo(ranking, value ? JSON.stringify({ ...record, award: pays ? [...award] : [], state: 0 } satisfies TodayRankInfo) : '');
  }
}

// ---- Rules ------------------------------------------------------------------------------------------------------------------

export const rankings: Rules = {
  'get_rank_info 0': (player, { typ, start_idx, end_idx }) => showRanking(player, typ, start_idx, end_idx),
  'get_rank_info 1': (player, { typ, start_idx, end_idx }) => showRanking(player, typ, start_idx, end_idx),

  /** Likes one of the first three, once a day in each ranking. */
  dianzan(player, { opt_type, guid, ticket }) {
    const { data } = player;
    if (opt_type !== FILMS && opt_type !== TOTALS) throw new Refusal();
    const liked = opt_type === FILMS ? data.GetSingleGoodRecord() : data.GetAllGoodRecord();
    const best = part(rankingOf(player, opt_type), 0, LIKEABLE);
    if (liked || !best.some(({ thing, value }) => thing.guid === guid && (opt_type === TOTALS || `${value}` === ticket))) throw new Refusal();
    if (opt_type === FILMS) data.SetSingleGoodRecord(JSON.stringify({ guid, ticket }));
    else data.SetAllGoodRecord(JSON.stringify({ guid }));
    give(player, Template.getConfigTempById(1).click_rank_reward);
    count(player, 'likes');
    player.tell(RANKING_LIKED);
  },

  /** What a ranking of the last day has earned. */
  lingqu_rank_award: claim<{ type: number }, { place: number; record: TodayRankInfo }>({
    row({ type }, player) {
      const record = type <= RANKINGS ? recordsOf(player)[type - 1] : undefined;
      return record && { place: type - 1, record };
    },
    ready: (_player, { record }) => record.award.length > 0,
    mark: {
      has: (_player, { record }) => record.state !== 0,
      set: ({ data }, { place, record }) => void data.SetTodayRankInfo(place, JSON.stringify({ ...record, state: 1 })),
    },
    reward: (_player, { record }) => record.award,
  }),

  /** What the cinemas give a day; twice as much after a video. */
  lingqu_zanzhu: claim<{ ad: number }, { times: number }>({
    row: ({ ad }) => ({ times: ad ? 2 : 1 }),
    ready(player, { times }) {
      if (times > 1) needTrust(player);
      return true;
    },
    mark: ['PlayerBit', () => BIT_LINGQU_ZANZHU],
    reward: ({ id, data, world }, { times }) => [item.dollars, times * sponsorOf(id, world.seconds, data.GetCurJieQu())],
  }),
};

export const rankingHooks: Hooks = {
  /** Likes and sponsors are there again. */
  turns: [{ hour: 21, clears: { name: 'rankings', numbers: ['RankNum'], bits: [BIT_LINGQU_ZANZHU], texts: ['SingleGoodRecord', 'AllGoodRecord'] } }],
  film: (player) => void player.data.SetRankNum(rankingOf(player, FILMS).placeOf(player)),
};
