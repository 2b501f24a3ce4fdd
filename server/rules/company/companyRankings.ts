import type { StockRankEntry } from '../../../src/game/data/company/companyRecords';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { stageOf } from '../../../src/game/data/company/stockRules';
import { COMPANIES_FOUND, COMPANIES_RANKED } from '../../../src/hanlder/results';
import type { Rules } from '../rule';
import { companies, quote, type Quote } from './prices';
import type { World } from '../../World';

const HOUR = 3600;
/** Companies on a page of the market. */
const PAGE = 10;
/** Companies in a ranking. */
const BEST = 50;
/** Companies that a search finds at most. */
const FOUND = 20;
/** Kind of request: a page of the market. The others ask for rankings. */
const MARKET = 0;

/** A company as lists show it. */
function entryOf(world: World, { person: { guid, head, name }, tempID: id, price, totalMoney: worth, circulateCount: circulate }: Quote): StockRankEntry {
  return { guid, head, name, id, price, worth, old_worth: quote(world, guid, world.seconds - HOUR)?.totalMoney ?? worth, circulate };
}

export const companyGradeOf = ({ tempID }: Quote): number => stageOf(tempID)!.grade;

export const companyRankings: Rules = {
  /** The companies of a grade, or for 0 all of them: page by page, or the best with the player's own place. */
  stock_rank(player, { typ, page, other }) {
    const { world, id } = player;
    const all = companies(world).filter((company) => !typ || companyGradeOf(company) === typ);
    const listed = other === MARKET ? all.slice(page * PAGE, (page + 1) * PAGE) : all.slice(0, BEST);
    const rank = all.findIndex(({ person }) => person.guid === id) + 1;
    const list = {
      ranks: listed.map((company) => entryOf(world, company)),
      type: typ,
      total_page: Math.ceil(all.length / PAGE),
      ...(other !== MARKET && { rank }),
    };
    player.tell(COMPANIES_RANKED, list, { typ, page, other });
  },

  /** Finds companies by the name of their owner, or by "#" and their number. */
  stock_find_rank(player, { data }) {
    const { world } = player;
    const [, number] = /^#(\d+)$/.exec(data) ?? [];
    const isFound = ({ person: { name, playerId } }: Quote): boolean => (number ? playerId === number : EnumToString.getAllName(name).includes(data));
    const all = companies(world);
    const found = data ? all.filter(isFound).slice(0, FOUND) : [];
    player.tell(
      COMPANIES_FOUND,
      found.map((company) => {
        const { price: _, ...entry } = entryOf(world, company);
        return { ...entry, rank: all.indexOf(company) + 1 };
      }),
    );
  },
};
