import { lastStrike } from '../../server/calendar';
import type { TodayRankInfo } from '../../src/game/data/career/careerRecords';
import type { StockRankListInfo } from '../../src/game/data/company/companyRecords';
import { wonCities } from '../../src/game/data/market/marketRules';
import { stageNeed, STAGES } from '../../src/game/data/people/socialRules';
import type { SeasonPlaces } from '../../src/game/data/ranking/seasonRanking';
import { readRecord } from '../../src/game/data/readRecord';
import { Template } from '../../src/game/data/Template';
import { GlobalDef } from '../../src/game/object/GlobalDef';
import { MSG_STOCK_RANK } from '../../src/hanlder/messages';
import type { TestGame } from '../support/TestGame';
import { hear } from './hear';

/** Asks for the ranking of all companies. */
const ALL = 1;

/** What somebody has reached: a place or a count, and of which day, week or battle that is. Nothing if they weren't in it. */
type Result = readonly [round: number, reached: number] | undefined;

interface Contest {
  /** What whoever wins has reached. */
  best: number;
  /** What the game tells at the end of a visit. The last word about a round counts. */
  result(game: TestGame): Result;
  /** It tells all that was ever won. */
  adds?: true;
}

const place = (round: number, rank: number | undefined): Result => (rank ? [round, rank] : undefined);
const evening = ({ app }: TestGame): number => lastStrike({ hour: 21 }, app.sync.serverTimeBys).at;
const week = ({ app }: TestGame): number => lastStrike({ hour: 21, weekday: 0 }, app.sync.serverTimeBys).at;

/** A ranking of the day before. */
const daily = (ranking: number, best: number, of: (record: TodayRankInfo) => number | undefined): Contest => ({
  best,
  result(game) {
    const record = readRecord<TodayRankInfo>(game.app.player!.GetTodayRankInfo(ranking));
    return record && place(evening(game), of(record));
  },
});

const season = (category: number): Contest => ({
  best: 1,
  result({ app }) {
    const places = readRecord<SeasonPlaces>(app.player!.GetCbRankInfo());
    return places && place(Number(places.season), places.rank?.[category]);
  },
});

const awards = (...ids: number[]): Contest => ({
  best: ids.length,
  adds: true,
  result: (game) => [evening(game), ids.reduce((sum, id) => sum + game.app.player!.GetWinAwardCount(id - 1), 0)],
});

/** Stages of the cooperation that are full. */
function stagesDone({ app }: TestGame): number {
  const player = app.player!;
  const stage = player.GetXieZuoRenWu(0);
  return stage - (stage && player.GetXieZuoRenWu(1) >= stageNeed(stage) ? 0 : 1);
}

/** Where a player can win or lose. */
export const contests: { readonly [name: string]: Contest } = {
  'film of the day': daily(0, 1, ({ rank }) => rank),
  'director of the day': daily(1, 1, ({ rank }) => rank),
  'rivals of the day': daily(4, 5, ({ count }) => count),
  'awards of the day': awards(1, 2, 3, 4, 5, 11),
  'cups of the night': awards(6, 7, 8, 9, 10),
  'week: film': season(0),
  'week: director': season(1),
  'week: strongest star': season(2),
  'week: scripts': season(3),
  'week: stars': season(4),
  'cities left to win': {
    best: 0,
    result(game) {
      const player = game.app.player!;
      const open = Template.data.tb_city.filter(({ limit }) => limit <= player.GetCurJieQu()).length;
      return [evening(game), open - wonCities(player.GetMarketId()).length];
    },
  },
  company: {
    best: 1,
    result: (game) =>
      game.app.stockMgr.GetStockId()
        ? place(evening(game), readRecord<StockRankListInfo>(hear(game, MSG_STOCK_RANK, (network) => network.call_stock_rank(0, 0, '', ALL))?.info ?? '')?.rank)
        : undefined,
  },
  group: { best: 1, result: (game) => place(evening(game), game.app.groupMgr.is_creat ? game.app.groupMgr.GetRank() : 0) },
  'battles of the group': {
    best: 1,
    result({ app: { groupMgr, globalMgr } }) {
      const { globalObj } = globalMgr;
      const isOver = globalObj.GetJiTuanFightState() === GlobalDef.JITUANFIGHT_TYPE_KONGDANG && groupMgr.is_creat && groupMgr.GetFightJiFen() > 0;
      return isOver ? [globalObj.GetJiTuanFightTime(), groupMgr.GetJiTuanFlag(0) ? 1 : 0] : undefined;
    },
  },
  'stages of a cooperation': { best: STAGES, result: (game) => (game.app.player!.GetTeamTaskGuid() ? [week(game), stagesDone(game)] : undefined) },
  'days after its last stage': {
    best: 1,
    result: (game) => (game.app.player!.GetTeamTaskGuid() ? [evening(game), stagesDone(game) === STAGES ? 1 : 0] : undefined),
  },
};

/** What somebody has reached in each contest, by rounds. */
export class Results {
  private readonly rounds = new Map<string, Map<number, number>>();

  /** Notes what the game tells. */
  look(game: TestGame): void {
    for (const [name, { result }] of Object.entries(contests)) {
      const rounds = this.rounds.get(name) ?? new Map<number, number>();
      this.rounds.set(name, rounds);
      const [round, reached] = result(game) ?? [];
      if (round !== undefined && reached !== undefined) rounds.set(round, reached);
    }
  }

  /** What was reached in a contest, round by round. */
  of(name: string): number[] {
    const reached = [...(this.rounds.get(name)?.values() ?? [])];
    return contests[name].adds ? reached.map((all, turn) => all - (reached[turn - 1] ?? 0)) : reached;
  }
}
