import type { StockCelebrityInfo, StockRankAwardInfo } from '../../../src/game/data/company/companyRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { BIT_IS_STOCK_WORSHIP } from '../../../src/game/object/slots/playerdata';
import { DAY, lastStrike } from '../../calendar';
import { personOf } from '../../people';
import { sendGoods } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { companies, ledgerOf, quote, showShares, type Quote } from './prices';
import type { World } from '../../World';
import { claim } from '../claims';
import { companyGradeOf } from './companyRankings';
import type { Hooks } from '../hooks';
import { isSameRound, payOnce } from '../periods';
import { knows } from './productionHelp';
import { relegate } from './stocks';
import { chairmanOf } from './stockTrading';

const SEATS = 7;
/** What somebody gets who has no seat and congratulates. */
const GUEST = 8;
const WEEK = 7 * DAY;
const FRIDAY = 5;
/** Rankings that pay: of all companies, and of a grade. */
const ALL = 1;

// ---- The council ------------------------------------------------------------------------------------------------------------

const seatsOf = (world: World) => world.object('globalobject', 'global');
const seatOf = (world: World, guid: string): number =>
  Array.from({ length: SEATS }, (_, seat) => seat).findIndex((seat) => readRecord<StockCelebrityInfo>(seatsOf(world).GetStockCelebrity(seat))?.guid === guid);

function seat(world: World, place: number, guid: string | undefined): void {
  const person = guid && personOf(world, guid);
  const { name, head } = person || { name: '', head: '' };
  seatsOf(world).SetStockCelebrity(place, guid ? JSON.stringify({ guid, name, head } satisfies StockCelebrityInfo) : '');
}

/** How many times as much a share costs as a week before; for a company that is new, as at its listing. */
function growth(world: World, { person: { guid, made }, price }: Quote, at: number): number {
  const before = made ? quote(world, guid, at - WEEK)?.price : ledgerOf(world, guid).friday;
  return before ? price / before : 0;
}

/** The company that has grown most gets the chair. Somebody made up calls those who come next; a player may choose. */
function elect(world: World, at: number): void {
  const week = world.note('council', { elected: 0 });
  if (isSameRound(week.elected, at) && chairmanOf(world)) return;
  week.elected = at;
  const all = companies(world, at);
  const best = all.map((company) => ({ company, grown: growth(world, company, at) })).sort((one, other) => other.grown - one.grown);
  for (let place = 0; place < SEATS; place++) seat(world, place, place && !best[0]?.company.person.made ? undefined : best[place]?.company.person.guid);
  for (const { person, price } of all) if (!person.made) ledgerOf(world, person.guid).friday = price;
}

/** The same hour of the same weekday again, also when clocks change meanwhile. */
function nextWeek(at: number): number {
  const time = new Date(at * 1000);
  return time.setDate(time.getDate() + 7) / 1000;
}

// ---- The rankings -----------------------------------------------------------------------------------------------------------

const awardsOf = ({ stock }: Player): StockRankAwardInfo[] =>
  [stock.GetStockRankAward(), stock.GetStockGradeRankAward()].flatMap((text) => readRecord<StockRankAwardInfo>(text) ?? []);

/** Sends what the places of the last week have earned, and nobody has taken. */
function sendRest(player: Player): void {
  const goods = awardsOf(player).flatMap((record) => (record.get_time ? [] : (bandOf(record) ?? [])));
  sendGoods(player, '股市排行奖励', '上周的股市排行奖励还没有领取，已经给你送来。', goods);
}

/** What the places of a week earn until the next one. */
function settle(player: Player, at: number): void {
  const { id, world, stock } = player;
  const all = companies(world, at);
  const own = all.find(({ person }) => person.guid === id);
  if (!own) return;
  if (!payOnce(player, 'stock rankings', at)) return;
  sendRest(player);
  const time = nextWeek(at);
  const grade = companyGradeOf(own);
  const award = (list: readonly Quote[], grade: number): string => {
    const record: StockRankAwardInfo = { rank: list.indexOf(own) + 1, time, get_time: 0, grade };
    // A place that brings nothing must not wait to be taken.
    return JSON.stringify(bandOf(record) ? record : { ...record, rank: 0 });
  };
  stock.SetStockRankAward(award(all, 0));
  stock.SetStockGradeRankAward(
    award(
      all.filter((company) => companyGradeOf(company) === grade),
      grade,
    ),
  );
  stock.SetStockProbationTime(time);
  relegate(player, at);
  showShares(player);
}

/** What a place in a ranking brings; nothing behind the last one that counts. */
function bandOf({ rank, grade }: StockRankAwardInfo): readonly number[] | undefined {
  const { tb_qy_paihangbang: total, tb_qy_duanweipaihang: graded } = Template.data;
  return (grade ? graded.filter((row) => row.class === grade) : total).find((row) => rank > 0 && row.rank[1] >= rank)?.award;
}

interface RankingClaim {
  record: StockRankAwardInfo;
  award: readonly number[];
  keep(record: StockRankAwardInfo): void;
}

export const council: Rules = {
  /** The chairman calls a friend, or somebody of their group, to a free seat. */
  stock_appoint(player, { guid, index }) {
    const { id, world } = player;
    const isFree = index > 0 && index < SEATS && !seatsOf(world).GetStockCelebrity(index);
    if (chairmanOf(world) !== id || !isFree || seatOf(world, guid) >= 0 || !personOf(world, guid) || !knows(player, guid)) throw new Refusal();
    seat(world, index, guid);
  },

  /** Congratulates the chairman, which brings a little; or takes what a seat of one's own brings. */
  stock_congratulate: claim<object, { award: readonly number[] }>({
    row: (_request, { id, world }) => Template.getQy_zhengjianhuiTempById(seatOf(world, id) + 1 || GUEST),
    ready: ({ stock, world }) => stock.GetStockId() > 0 && !!chairmanOf(world),
    mark: { has: ({ data }) => data.GetPlayerBit(BIT_IS_STOCK_WORSHIP), set: ({ data }) => data.SetPlayerBit(BIT_IS_STOCK_WORSHIP, true) },
    reward: (_player, { award }) => award,
  }),

  stock_rank_award: claim<{ type: number }, RankingClaim>({
    row({ type }, { stock }) {
      const record = readRecord<StockRankAwardInfo>(type === ALL ? stock.GetStockRankAward() : stock.GetStockGradeRankAward());
      const award = record && bandOf(record);
      const keep = (changed: StockRankAwardInfo): void =>
        type === ALL ? stock.SetStockRankAward(JSON.stringify(changed)) : stock.SetStockGradeRankAward(JSON.stringify(changed));
      return record && award && { record, award, keep };
    },
    ready: ({ world }, { record }) => record.time > world.seconds,
    mark: {
      has: (_player, { record }) => record.get_time > 0,
      // It ends at midnight: whoever looks at it tomorrow would find it there again.
      set: ({ world }, { record, keep }) => keep({ ...record, get_time: world.seconds, time: new Date(world.seconds * 1000).setHours(24, 0, 0, 0) / 1000 }),
    },
    reward: (_player, { award }) => award,
  }),
};

export const councilHooks: Hooks = {
  /** There is always somebody to congratulate. */
  enter({ world, stock }) {
    const friday = lastStrike({ hour: 0, weekday: FRIDAY }, world.seconds).at;
    if (!chairmanOf(world)) elect(world, friday);
    stock.SetStockProbationTime(Math.min(stock.GetStockProbationTime(), nextWeek(friday)));
  },
  turns: [
    {
      hour: 0,
      weekday: FRIDAY,
      settle(player, at) {
        elect(player.world, at);
        settle(player, at);
      },
    },
    { hour: 21, clears: { name: 'chairman', bits: [BIT_IS_STOCK_WORSHIP] } },
  ],
};
