/*
 * Lets a player's line-up duel with others of the town for points, and pays for tiers and daily
 * places. Opening the tab, a refresh or a won duel deals three rivals into the player's data; a
 * duel picks one of them by index, takes its price, fights, moves the points of both sides and
 * writes it down for each real player. What was last seen, defeats of the day, an ended season and
 * the last paid day live in the record from memoryOf. Where points are won or lost, keepPoints
 * runs first. The hooks at the end close seasons and pay places at midnight.
 */
import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import { item } from '../../../src/game/data/item';
import type { TrumpCardLog, TrumpCardRivalInfo } from '../../../src/game/data/market/marketRecords';
import { tierOf, winPoints } from '../../../src/game/data/market/marketRules';
import { multiplied } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { DUEL_FOUGHT, DUEL_SETTLED, DUELLISTS_RANKED } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import { DAY, dayOf, midnight } from '../../calendar';
import { post } from '../people/letters';
import { personFrom, personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { battle, sideOf } from './battle';
import { claim } from '../claims';
import { countFor } from '../drops';
import { defenders, duellistsNear, duelLineUpOf, PLACES, playerLine, ranked, rankOf, type Duellist } from './duellists';
import { enterSeason, keepPoints, keepSeason, memoryOf, placeAt } from './duelSeasons';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { numbersOf } from '../numbersOf';
import { count, reach } from '../quest/progress';
import { signedStars } from '../star/starRecords';
import { needSystem } from '../systems';

const { OPRATE_TRUMP_CARD, OPRATE_TRUMP_CARD_INCONFORMITY } = Operation_Fields;

/** Rivals to choose from: one who is ahead, one who is near, one who is behind. */
const RIVALS = [0, 1, 2];
/**
 * Distance in places, not points: with 20 others ahead, the middle rival comes from indexes 17 to
 * 22 of the list.
 */
const NEAR = 3;
/**
 * The same for the outer two: with 20 others ahead, indexes 12 to 19 above and 20 to 27 below.
 */
const FAR = 8;
/** Seconds until other rivals are free again. */
const REFRESH = 2 * 3600;
/** Who has lost so often in a day without being asked is left in peace. */
const PEACE = 3;
/** Records are numbered up to this one and begin again. */
const LAST_RECORD = 240;
/** So many of them are kept. */
const RECORDS = 30;
/** Places that the top list shows. */
const TOP = 50;
/** Days for which somebody who was away is paid at most. */
const PAID = 7;

// ---- What happens to a player -----------------------------------------------------------------------------------------------

const isInPeace = (player: Player): boolean => {
  // The count holds for its own day only. It is not cleared at midnight, so without comparing the
  // day yesterday's three defeats would still protect.
  const { day, lost } = memoryOf(player);
  return day === dayOf(player.world) && lost >= PEACE;
};

/** Writes a duel down for one of both. */
function note({ data, world }: Player, log: Omit<TrumpCardLog, 'tm'>): void {
  // The number runs from 1 to 240 and starts again at 1, and the slot follows from it: record 30
  // goes to slot 29, record 31 to slot 0 over the oldest. 240 is a multiple of 30, so the slots
  // stay in turn when the numbers begin again; LAST_RECORD and RECORDS must keep that relation.
  const index = (data.GetTrumpCardLogIndex() % LAST_RECORD) + 1;
  data.SetTrumpCardLogIndex(index);
  data.SetTrumpCardLog((index - 1) % RECORDS, JSON.stringify({ ...log, tm: world.seconds } satisfies TrumpCardLog));
}

/**
 * Points stop at 0, so the real change can be smaller than the one asked for.
 */
const addPoints = ({ data }: Player, points: number): void => void data.SetTrumpCardScore(Math.max(0, data.GetTrumpCardScore() + points));

// ---- Rivals -----------------------------------------------------------------------------------------------------------------

const rivalAt = ({ data }: Player, place: number): TrumpCardRivalInfo | undefined => readRecord<TrumpCardRivalInfo>(data.GetTrumpCardRivalInfo(place));

/** Who is meant by a record, as long as they can be challenged. */
function personIn({ world }: Player, rival: TrumpCardRivalInfo | undefined): Person | undefined {
  // An empty place, an id for which nobody is found and a player left in peace all give undefined.
  // Renewal then deals anew, and a duel is refused.
  const person = rival && personOf(world, rival.guid);
  return person && (person.made || !isInPeace(world.player(person.guid))) ? person : undefined;
}

/** Deals three others: one from above, one from around and one from below the player. One of them may be a player, too. */
function dealRivals(player: Player): void {
  const { data, world, id } = player;
  // Rivals of the last deal are left out, so a new deal brings three different ones. Empty places
  // give undefined and exclude nobody.
  const before = RIVALS.map((place) => rivalAt(player, place)?.guid);
  const isFree = (guid: string): boolean => {
    const other = world.find(guid);
    return guid !== id && !before.includes(guid) && !(other && isInPeace(other));
  };
  const others = duellistsNear(world, data.GetTrumpCardScore(), 2 * FAR, isFree);
  // The list is sorted best first, so the number of those with more points is also the index at
  // which the player would stand in it.
  const own = others.filter(({ points }) => points > data.GetTrumpCardScore()).length;
  const dealt: Duellist[] = [];
  // From is included, to is not. A leader has own 0, so nobody lies between -8 and 0 and the first
  // eight free ones stand in; for somebody at the very end the last eight do.
  for (const [from, to] of [
    [own - FAR, own],
    [own - NEAR, own + NEAR],
    [own, own + FAR],
  ]) {
    // Nobody is dealt twice, and a real player is a candidate only while all dealt so far are made
    // up.
    const free = others.filter((other) => !dealt.includes(other) && (other.person.made || dealt.every(({ person }) => person.made)));
    // Places are looked up in others, not in free, so that taking out those already dealt does not
    // shift the ranges.
    const near = free.filter((other) => others.indexOf(other) >= from && others.indexOf(other) < to);
    // At both ends of the list there are fewer.
    const choice = near.length ? near : free.slice(from < 0 ? 0 : -FAR).slice(0, FAR);
    dealt.push(MathU.oneOf(choice));
  }
  // The rival's points are stored as they are now, and a later duel reckons with these, even if
  // the rival has won or lost since.
  dealt.forEach(({ person: { guid, name, sex, head }, points }, place) =>
    data.SetTrumpCardRivalInfo(place, JSON.stringify({ guid, name, sex, head, jifen: points } satisfies TrumpCardRivalInfo)),
  );
}

/** What a place in the ranking brings for so many days. */
function payPlace(player: Player, place: number, days: number): void {
  // Both ends of a row's range belong to it. A place in no row brings no letter.
  const row = Template.data.tb_wpdjscore.find(({ rank_first, rank_over }) => place >= rank_first && place <= rank_over);
  if (!row) return;
  post(player, {
    title: '王牌对决排名奖励',
    text: `你在王牌对决中排名第${place}，这是${days > 1 ? `${days}天` : '今天'}的奖励，继续加油！`,
    goods: multiplied(row.rank_reward, days),
  });
}

// ---- Rules ------------------------------------------------------------------------------------------------------------------

/** A player who was challenged hears of it, and half of the points moves. */
function tellDefender(defender: Player, challenger: Player, won: boolean, points: number): void {
  // Somebody away may still have the points of an ended season; these are settled first, so that
  // the change applies to current ones.
  keepPoints(defender);
  // The defender moves by half of what the challenger's side was reckoned with. If 30 were
  // promised, a win takes 15 from the defender, while a loss costs the challenger 15 and gives the
  // defender 7.
  const change = Math.floor(points / 2);
  addPoints(defender, won ? -change : change);
  note(defender, { attack: 0, win: won ? 0 : 1, name: challenger.data.GetName(), add_jifen: won ? -change : change });
  if (!won) return;
  const memory = memoryOf(defender);
  const today = dayOf(defender.world);
  // The first defeat of a new day starts the count again.
  if (memory.day !== today) Object.assign(memory, { day: today, lost: 0 });
  memory.lost++;
}

/** Duels of line-ups, with tiers and seasons. */
export const duels: Rules = {
  /** The tab has opened: tells what has happened meanwhile. */
  trump_card_renewal(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_WPDJ');
    // Comes before points and rank are read, so that the answer already shows the new season.
    keepPoints(player);
    // One rival who can no longer be challenged renews all three; otherwise they stay, and
    // reopening the tab does not reshuffle them.
    if (!RIVALS.every((place) => personIn(player, rivalAt(player, place)))) dealRivals(player);
    const memory = memoryOf(player);
    const points = player.data.GetTrumpCardScore();
    const { season } = memory;
    player.tell(DUEL_SETTLED, {
      ...(season && { season_info: season }),
      dan_info: { old_jifen: memory.seen, jifen: points, rank_reward: [], my_cur_rank: rankOf(player) },
    });
    // Only after telling: the next renewal compares with these points, and the ended season is
    // told once.
    memory.seen = points;
    delete memory.season;
  },

  trump_card_detach(player, { star_ids }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_WPDJ');
    const stars = numbersOf(star_ids, 0, PLACES.length);
    const working = signedStars(player, true);
    // A set is smaller than the list if a star stands in it twice. An empty list passes and clears
    // the line-up.
    if (new Set(stars).size < stars.length || !stars.every((star) => working.includes(star))) throw new Refusal();
    // All five places are written, so a shorter line-up leaves nobody from the former one: 5, 7, 9
    // become 5, 7, 9, 0, 0.
    for (const place of PLACES) player.data.SetTrumpCardStarId(place, stars[place] ?? 0);
  },

  trump_card_refresh(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_WPDJ');
    const { data, world } = player;
    // A free deal starts the next wait of two hours; a paid one leaves the running wait as it is.
    if (data.GetTrumpCardFreeTime() <= world.seconds) data.SetTrumpCardFreeTime(world.seconds + REFRESH);
    else pay(player, Template.getWpdjpzTempById(1).f5_consume);
    dealRivals(player);
  },

  trump_card_duel(player, { index }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_WPDJ');
    keepPoints(player);
    const { data, world } = player;
    const rival = index < RIVALS.length ? rivalAt(player, index) : undefined;
    const person = personIn(player, rival);
    // Only a missing rival is refused with a code of its own.
    if (!rival || !person) throw new Refusal(OPRATE_TRUMP_CARD, OPRATE_TRUMP_CARD_INCONFORMITY);
    // No duels without a running season, without a star in the line-up who still works, or beyond
    // the day's number for the VIP level. All this is checked before anything is paid.
    if (
      !world.object('globalobject', 'global').GetTrumpCardSeason() ||
      !duelLineUpOf(player).length ||
      data.GetTrumpCardCount() >= vipRow(data.GetVip()).wpdj_PK
    )
      throw new Refusal();
    pay(player, Template.getWpdjpzTempById(1).pk_consume);

    const { mine, theirs, won } = battle(playerLine(player), defenders(world, person));
    // Has to be reckoned before the points and the number of duels change below, since it depends
    // on both.
    const promised = winPoints(data.GetTrumpCardScore(), rival.jifen, data.GetTrumpCardTotalCount());
    const before = data.GetTrumpCardScore();
    addPoints(player, won ? promised : -Math.floor(promised / 2));
    // Measured instead of taken from the promise, because points stop at 0: with 4 points, a loss
    // of 10 is told as -4.
    const add_jifen = data.GetTrumpCardScore() - before;
    if (!person.made) tellDefender(world.player(person.guid), player, won, won ? promised : Math.floor(promised / 2));
    note(player, { attack: 1, win: won ? 1 : 0, name: person.name, add_jifen });
    data.SetTrumpCardCount(data.GetTrumpCardCount() + 1);
    data.SetTrumpCardTotalCount(data.GetTrumpCardTotalCount() + 1);
    // The tier after this duel counts, for the quest as well as for the prestige.
    const tier = tierOf(data.GetTrumpCardScore());
    count(player, 'duels');
    reach(player, 'duelRank', tier);
    // In the first tier with a bonus of 5 percent this is 11 * 1.05 = 11.55, which countFor turns
    // into a whole number.
    const prestige = countFor((10 + tier) * (1 + companyBonus(data, BuildAttrKind.MARKET) / 100));
    const reward = won ? give(player, [item.prestige, prestige]) : [];
    // After a defeat the same rivals stay and can be challenged again.
    if (won) dealRivals(player);
    // The player sees this change at once, so the next renewal must not report it as news.
    memoryOf(player).seen = data.GetTrumpCardScore();
    player.tell(
      DUEL_FOUGHT,
      {
        my_info: sideOf(personFrom(player), mine),
        t_info: sideOf(person, theirs),
        result: won ? 1 : 0,
        jifen: data.GetTrumpCardScore(),
        add_jifen,
        reward,
        rank_reward: [],
        my_cur_rank: rankOf(player),
      },
      { index },
    );
  },

  /** For reaching a tier the first time: also the lowest one takes a duel. */
  trump_card_dan: claim({
    // Offers the tier after the last one paid, as long as it has been reached, and null otherwise.
    // Somebody in tier 3 who has claimed nothing needs three requests. Since setting the mark
    // moves on to the next row, has can always say no.
    row: (_, { data }: Player) =>
      data.GetTrumpCardFirstId() < tierOf(data.GetTrumpCardScore()) ? Template.getWpdjrankTempById(data.GetTrumpCardFirstId() + 1) : null,
    ready(player) {
      needSystem(player, 'SYS_OPEN_UN_LOCK_WPDJ');
      return player.data.GetTrumpCardTotalCount() > 0;
    },
    mark: { has: () => false, set: ({ data }, { id }) => data.SetTrumpCardFirstId(id) },
    reward: (_, { rank_reward }) => rank_reward,
  }),

  /** The best of all. */
  'local_rank 2'(player) {
    // The list ends at 50, but my_rank is the place in the whole ranking, or 0 before the first
    // duel.
    const ranks = ranked(player.world, TOP).map(({ person: { name, guid, head }, points }) => ({ name, guid, head, val: points }));
    player.tell(DUELLISTS_RANKED, { my_rank: rankOf(player), ranks });
  },
};

export const duelHooks: Hooks = {
  ahead: { TrumpCardFreeTime: REFRESH },
  enter: enterSeason,
  beats: [{ every: 10, run: keepSeason }],
  rounds: [{ every: 10, visit: keepPoints }],
  turns: [
    {
      hour: 0,
      clears: { name: 'duels', numbers: ['TrumpCardCount'] },
      // Times tells how many midnights have passed since the last turn, so one call may settle
      // many days.
      begin(player, at, times) {
        const { data, world } = player;
        if (!data.GetTrumpCardTotalCount()) return;
        keepPoints(player);
        const memory = memoryOf(player);
        const today = dayOf(world, at);
        // The earliest missed days are paid: with today 100 and 25 midnights, days 76 to 82.
        const first = today - times + 1;
        const last = first + Math.min(PAID, times) - 1;
        // Some were paid already while the clock was ahead.
        const days = Array.from({ length: last - first + 1 }, (_, day) => first + day).filter((day) => day > (memory.paid ?? 0));
        // Never goes down, so a clock that was set back cannot have the same day paid twice.
        memory.paid = Math.max(last, memory.paid ?? 0);
        // Half a day more than whole days lands at noon of the day, so an hour of summer time
        // cannot slip into the neighbouring one.
        const places = days.map((day) => placeAt(player, midnight(at - (today - day - 1 / 2) * DAY)));
        // Days with the same place share a letter: places 1, 1, 2 make one for two days and one
        // for a single day.
        for (const place of new Set(places)) payPlace(player, place, places.filter((other) => other === place).length);
      },
    },
  ],
};
