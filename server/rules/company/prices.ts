import { BLOCKS } from '../../../content/tables/curves';
import type { StockNoticeInfo } from '../../../src/game/data/company/companyRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { pointsNeeded } from '../../../src/game/data/film/filmRules';
import { stageOf, type Shares } from '../../../src/game/data/company/stockRules';
import { Template } from '../../../src/game/data/Template';
import { MAX_OTHEN_STOCK } from '../../../src/game/object/slots/stock';
import { lot } from '../../../src/utils/lot';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import { heightAfter, personOf, town, type Person } from '../../people';
import type { Player } from '../../Player';
import { Standing, standing } from '../../Standing';
import type { World } from '../../World';

/*
 * What companies are worth. A price follows from the time alone, and from what has happened lately: nothing ticks, so hours when nobody
 * played need no catching up. What happened is noted, for companies that somebody has touched.
 */

const MINUTE = 60;
const HOUR = 3600;

/** Shares with which every company begins. */
export const SHARES = 1_000_000;
/** The part of them that its owner has. */
export const OWN_PART = 0.4;
/** A company is worth so many hits of its block. */
const HITS = 50;
const HIT = 2;
/** Made-up directors are listed from this block on. */
const LISTED = 6;

/** Prices swing like this, whatever happens: seconds, and parts up and down. */
const waves: readonly (readonly [period: number, height: number])[] = [
  [47 * MINUTE, 0.01],
  [5 * HOUR, 0.03],
  [19 * HOUR, 0.05],
  [79 * HOUR, 0.07],
];

/** Seconds after which what has happened counts half. */
const HALF = 12 * HOUR;
/** Percent from which on nothing moves a price any further. */
const MOST_MOOD = 30;
/** What begins below that counts whole, and may end so much above. */
const BEYOND = 5;
/** What people think of a made-up director is worth up to so much, and stays: players who film a lot are hardly ever below it. */
const RENOWN = 15;
/** What counts less is no longer kept by itself. */
const LEAST_MOOD = 0.05;

/** Days without a film after which a price falls. */
const PATIENCE = 2;
/** Percent by which it falls a day. */
const FADE = 3;
/** Percent by which it falls at most. */
const MOST_FADE = 25;

/** News of somebody who buys, or sells: rows of tb_qy_word. */
export const BOUGHT_NEWS = 3;
export const SOLD_NEWS = 4;
/** Lines of a company's news. */
const LINES = 20;
/** Made-up companies have news so often. */
const NEWS = 70 * MINUTE;
/** Changes below this can't be seen. */
export const VISIBLE = 0.05;

/** When something moved a price, and by how many percent. */
type Stir = [at: number, percent: number];

/** What is noted of a company. */
export interface Ledger {
  stirs: Stir[];
  /** What directors have done by trading and pushing: it moves the price that shows, and nothing that lies beyond the limits of its stage. */
  pushes?: Stir[];
  /** Shares of a made-up company: all, and those for sale. Players have theirs in their own object. */
  total: number;
  free: number;
  /** Of a player's company: its last film, until when the town has traded, and its price on the last Friday or at its listing. */
  film: number;
  seen: number;
  friday: number;
}

const noteOf = (guid: string): string => `shares ${guid}`;
const newLedger = (): Ledger => ({ stirs: [], total: SHARES, free: SHARES * (1 - OWN_PART), film: 0, seen: 0, friday: 0 });

export const ledgerOf = (world: World, guid: string): Ledger => world.note(noteOf(guid), newLedger());
/** The same for whoever only reads. */
const known = (world: World, guid: string): Ledger => world.peek<Ledger>(noteOf(guid)) ?? newLedger();

/** A company's shares at a moment, nobody's in particular. */
export interface Quote extends Shares {
  person: Person;
  /** Shares of the owner. */
  hold: number;
}

// ---- The price --------------------------------------------------------------------------------------------------------------

/** What a company of so high a block is worth; between two blocks it grows evenly in percent. */
function worthAt(height: number): number {
  const block = Math.min(BLOCKS, Math.floor(height));
  const hit = (at: number): number => Template.getJiequTempById(Math.min(BLOCKS, at))!.market_ticket[HIT];
  return HITS * hit(block) ** (1 - (height - block)) * hit(block + 1) ** (height - block);
}

/** How far somebody has come, in blocks and parts of them. */
function heightOf(world: World, { made, guid }: Person, at: number): number {
  if (made) {
    const day = gameDay(world, at);
    return heightAfter(made, day + (at - beginOfDay(world, day)) / DAY);
  }
  const { data } = world.find(guid)!;
  const block = data.GetCurJieQu();
  const needed = pointsNeeded(block);
  return block + (needed ? Math.min(1, data.GetJiFenVal() / needed) : 0);
}

const swing = (guid: string, at: number): number =>
  waves.reduce((sum, [period, height], wave) => sum + height * Math.sin(2 * Math.PI * (at / period + lot('wave', guid, wave))), 0);

/** What is left at a moment of all that has moved a price before. */
const sumOf = (stirs: readonly Stir[], at: number): number =>
  stirs.reduce((sum, [when, percent]) => (when > at ? sum : sum + percent * 2 ** ((when - at) / HALF)), 0);

const within = (mood: number): number => Math.max(-MOST_MOOD - BEYOND, Math.min(MOST_MOOD + BEYOND, mood));

const pushedOf = ({ pushes = [] }: Ledger, at: number): number => sumOf(pushes, at);
const allOf = (ledger: Ledger, at: number): number => sumOf(ledger.stirs, at) + pushedOf(ledger, at);

/** What has happened lately, in percent. */
const moodOf = (ledger: Ledger, at: number): number => within(allOf(ledger, at));

/** By how much people like a company, as a factor of its price. */
const favourOf = ({ made, guid }: Person, ledger: Ledger, at: number): number => 1 + (moodOf(ledger, at) + (made ? RENOWN * lot('renown', guid) : 0)) / 100;

/** Whether nothing can lift a mood any more, or lower it. */
const isAtMost = (mood: number, up: boolean): boolean => (up ? mood >= MOST_MOOD : mood <= -MOST_MOOD);
export const isMoodAtLimit = (world: World, guid: string, up: boolean): boolean => isAtMost(moodOf(ledgerOf(world, guid), world.seconds), up);

/** Notes what moves a price. What hardly counts any more becomes one with the next, so that no price jumps back. */
function noteStir(ledger: Ledger, at: number, percent: number, kind: 'stirs' | 'pushes' = 'stirs'): void {
  const stirs = ledger[kind] ?? [];
  const mood = moodOf(ledger, at);
  const moved = isAtMost(mood, percent > 0) ? mood : within(mood + percent);
  const isFaint = (stir: Stir): boolean => stir[0] <= at && Math.abs(sumOf([stir], at)) < LEAST_MOOD;
  const faint = stirs.filter(isFaint);
  const last = Math.max(...faint.map(([when]) => when));
  const kept = stirs.filter((stir) => !isFaint(stir));
  ledger[kind] = [...(faint.length ? [[last, sumOf(faint, last)] satisfies Stir] : []), ...kept, [at, moved - allOf(ledger, at)]];
}

/** What is left of a price when no film comes out. */
function faded({ film }: Ledger, at: number): number {
  const days = Math.floor((at - film) / DAY);
  return film && days >= PATIENCE ? 1 - Math.min(MOST_FADE, FADE * (days - PATIENCE + 1)) / 100 : 1;
}

/** The stage at which a company that nobody runs belongs by what it is worth. */
const stageFor = (worth: number): number =>
  (Template.data.tb_qy_jingjichang.find(({ numerical }) => worth < numerical[0]) ?? Template.data.tb_qy_jingjichang.at(-1)!).id;

/** Prices of a stage lie between its limits. */
function limited(stage: number, price: number): number {
  const { min_price, max_price } = stageOf(stage)!;
  return Math.max(min_price, Math.min(max_price, price));
}

/** A price as the slots of objects hold it. */
const priceAt = (stage: number, price: number): number => Math.fround(limited(stage, Math.round(100 * price) / 100));

/** What a company is worth by its director's career. Within a minute only what happens moves a price. */
const worthOf = (world: World, person: Person, at: number): number => worthAt(heightOf(world, person, minuteOf(at)));
const minuteOf = (at: number): number => Math.floor(at / MINUTE) * MINUTE;

/** What a share would cost if people thought nothing of the company, and its stage had no limits. */
function plainPrice(world: World, person: Person, at: number): number {
  const { guid, made } = person;
  return (worthOf(world, person, at) / SHARES) * (1 + swing(guid, minuteOf(at))) * (made ? 1 : faded(known(world, guid), at));
}

/** By how many percent people have to think more of a company for its shares to cost so much, if its stage had no limits. */
function percentTo(world: World, person: Person, price: number): number {
  const now = world.seconds;
  return 100 * (price / plainPrice(world, person, now) - favourOf(person, known(world, person.guid), now));
}

/** What a share costs: trades and pushes move it from where the limits of its stage hold it. */
function pushedPrice(world: World, person: Person, stage: number, at: number): number {
  const ledger = known(world, person.guid);
  const plain = plainPrice(world, person, at);
  const pushed = pushedOf(ledger, at) / 100;
  return limited(stage, plain * (favourOf(person, ledger, at) - pushed)) + plain * pushed;
}

/** Whether a company is worth no more than its stage begins with, also when somebody has just lifted its price from there. */
export const isAtFloor = (world: World, { person, tempID }: Quote, at: number): boolean =>
  plainPrice(world, person, at) * favourOf(person, known(world, person.guid), at) <= stageOf(tempID)!.min_price;

/** The shares of somebody who is listed, now or a while ago. */
export function quote(world: World, guid: string, at = world.seconds): Quote | undefined {
  const person = personOf(world, guid);
  const stock = person && !person.made ? world.find(guid)!.stock : undefined;
  if (!person || (stock ? !stock.GetStockId() : person.block < LISTED)) return undefined;
  const ledger = known(world, guid);
  const tempID = stock ? stock.GetStockId() : stageFor(worthOf(world, person, at));
  const price = priceAt(tempID, pushedPrice(world, person, tempID, at));
  const totalCount = stock ? stock.GetStockTotalCount() : ledger.total;
  return {
    person,
    tempID,
    price,
    totalCount,
    count: 0,
    circulateCount: stock ? stock.GetStockCirculate() : ledger.free,
    hold: stock ? stock.GetStockHold() : SHARES * OWN_PART,
    totalMoney: Math.round(price * totalCount),
  };
}

/** Players who have a company on the market. */
const listed = standing(({ stock }) => (stock.GetStockId() ? [{ list: '', value: 0, thing: undefined }] : []));

/** The companies as somebody has last looked at them: at the present minute, or at a moment that is over. */
interface Market {
  moment: number;
  standing: Standing<Quote>;
}
const markets = new WeakMap<World, { [when: string]: Market | undefined }>();

function openMarket(world: World): Market {
  const owners = () => [...town(world).map(({ guid }) => guid), ...listed(world).ids('')];
  const market: Market = {
    moment: 0,
    standing: new Standing(world, owners, (guid) => {
      const company = quote(world, guid, Math.min(world.seconds, market.moment));
      return company && { age: company.person.made || Number(company.person.playerId), things: [{ list: '', value: company.totalMoney, thing: company }] };
    }),
  };
  return market;
}

/** All companies of the town, the most valuable first. Those to whom nothing happens are looked at once a minute. */
export function companies(world: World, at = world.seconds): Quote[] {
  const isNow = at === world.seconds;
  const moment = isNow ? (Math.floor(at / MINUTE) + 1) * MINUTE : at;
  const known = markets.get(world) ?? {};
  markets.set(world, known);
  const market = (known[isNow ? 'now' : 'then'] ??= openMarket(world));
  if (market.moment !== moment) {
    market.moment = moment;
    market.standing.forgetAll();
  }
  return [...market.standing.keepUp().list('')].map(({ thing }) => thing);
}

// ---- What happens to it -----------------------------------------------------------------------------------------------------

/** Something moves the price of a company by so many percent, now or a while ago. A player reads why in the news: a row of tb_qy_word. */
export function stir(world: World, guid: string, percent: number, word = 0, more: Partial<StockNoticeInfo> = {}, at = world.seconds): void {
  const before = quote(world, guid, at);
  if (!before) return;
  noteStir(ledgerOf(world, guid), at, percent);
  tellChange(world, before, word, more, at);
}

/** Somebody trades or pushes until shares cost so much. When a company is worth far more than its stage allows, or far less, its price stays. */
export function bringTo(world: World, before: Quote, aim: number, word = 0, more: Partial<StockNoticeInfo> = {}): void {
  const { person, tempID } = before;
  const now = world.seconds;
  const price = limited(tempID, aim);
  const ledger = ledgerOf(world, person.guid);
  const mood = moodOf(ledger, now) + percentTo(world, person, price);
  if (within(mood) === mood) noteStir(ledger, now, (100 * (price - pushedPrice(world, person, tempID, now))) / plainPrice(world, person, now), 'pushes');
  tellChange(world, before, word, more, now);
}

/** A player sees what has happened to the price of their company. */
function tellChange(world: World, before: Quote, word: number, more: Partial<StockNoticeInfo>, at: number): void {
  const { made, guid } = before.person;
  if (made) return;
  const player = world.find(guid)!;
  // A rise of the studio itself lies before the last price that was shown.
  const was = at === world.seconds ? player.stock.GetStockPrice() : before.price;
  const { price } = quote(world, guid, at)!;
  if (word && Math.abs(price - was) >= VISIBLE) writeStockLog(player, 'StockLog', { id: word, diff: price - was, price, time: at, ...more });
  showShares(player);
}

/** Writes a line into one of a company's logs, over the oldest. Clients order them by their time, so no two have the same. */
export function writeStockLog(player: Player, log: 'StockLog' | 'StockGoingLong' | 'StockShortSelling', line: Partial<StockNoticeInfo> & { id: number }): void {
  const { stock, world } = player;
  const timeAt = (place: number): number => {
    const text = stock[`Get${log}`](place);
    return text ? (JSON.parse(text) as StockNoticeInfo).time : 0;
  };
  const times = Array.from({ length: LINES }, (_, place) => timeAt(place));
  const time = Math.max(line.time ?? world.seconds, Math.max(...times) + 1);
  const news: StockNoticeInfo = {
    diff: 0,
    price: stock.GetStockPrice(),
    count: 0,
    f_name: '',
    p_name: '',
    stock_id: stock.GetStockId(),
    money: 0,
    p_head: '',
    guid: '',
    jiequ_id: player.data.GetCurJieQu(),
    ...line,
    time,
  };
  stock[`Set${log}`](times.indexOf(Math.min(...times)), JSON.stringify(news));
}

/** Strikes out what a clock that was ahead has written. Lines may lie some seconds ahead, so that no two have the same time. */
export function keepNews({ stock, world }: Player): void {
  const isAhead = (text: string): boolean => (readRecord<StockNoticeInfo>(text)?.time ?? 0) > world.seconds + HOUR;
  for (const log of ['StockLog', 'StockGoingLong', 'StockShortSelling'] as const)
    for (let place = 0; place < LINES; place++) if (isAhead(stock[`Get${log}`](place))) stock[`Set${log}`](place, '');
}

/** Writes what a player sees of prices: of their own company, and of those whose shares they hold. */
export function showShares({ id, world, stock }: Player): void {
  const own = quote(world, id);
  if (own) {
    stock.SetStockPrice(own.price);
    stock.SetStockMarketValue(own.totalMoney);
  }
  for (let place = 0; place < MAX_OTHEN_STOCK; place++) {
    const guid = stock.GetStockOtherGuid(place);
    const held = guid && quote(world, guid);
    if (!held) continue;
    stock.SetStockOtherId(place, held.tempID);
    stock.SetStockOtherPrice(place, held.price);
    stock.SetStockOtherCirculate(place, held.circulateCount);
    stock.SetStockOtherTotalCount(place, held.totalCount);
    stock.SetStockOtherMarketValue(place, held.totalMoney);
    stock.SetStockOtherName(place, held.person.name);
    stock.SetStockOtherHead(place, held.person.head);
  }
}

/** The news of a company, the oldest first: what its owner reads, or for somebody made up what the price tells. */
export function newsOf(world: World, { person, tempID, price: now }: Quote): StockNoticeInfo[] {
  const player = person.made ? undefined : world.find(person.guid);
  if (player) {
    const texts = Array.from({ length: LINES }, (_, place) => player.stock.GetStockLog(place)).filter((text) => text);
    return texts.map((text) => forOthers(JSON.parse(text) as StockNoticeInfo));
  }
  const last = Math.floor(world.seconds / NEWS);
  const priceOf = (place: number): number => quote(world, person.guid, place * NEWS)?.price ?? now;
  return Array.from({ length: LINES }, (_, place) => {
    const at = last - LINES + 1 + place;
    const price = priceOf(at);
    const diff = price - priceOf(at - 1);
    return forOthers({
      time: at * NEWS,
      id: diff < 0 ? SOLD_NEWS : BOUGHT_NEWS,
      diff,
      price,
      stock_id: tempID,
      ...somebody(world, person.guid, at),
      f_name: '',
      money: 0,
      jiequ_id: person.block,
    });
  });
}

/** A line as it travels with a company that others look at. */
const forOthers = ({ guid, p_head: _, ...line }: StockNoticeInfo): StockNoticeInfo => ({ ...line, p_guid: guid });

/** Somebody of the town who trades, and how many shares: always the same for the same company and time. They have a company themselves, at which one can strike back. */
export function somebody(world: World, guid: string, at: number): { p_name: string; guid: string; p_head: string; count: number } {
  const people = town(world).filter(({ block }) => block >= LISTED);
  const trader = people[Math.floor(lot('trader', guid, at) * people.length)];
  return { p_name: trader.name, guid: trader.guid, p_head: trader.head, count: 100 * (10 + Math.floor(lot('shares', guid, at) * 90)) };
}
