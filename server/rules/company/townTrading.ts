import { Template } from '../../../src/game/data/Template';
import { lot } from '../../../src/utils/lot';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import type { Player } from '../../Player';
import { BOUGHT_NEWS, ledgerOf, newsOf, quote, writeStockLog, SOLD_NEWS, somebody, stir, VISIBLE } from './prices';
import { tellPush } from './stockTrading';

// What the town does with a player's company: it trades in it, and takes positions.

/** Somebody of the town trades in each span of time, a little earlier or later. */
const TRADE = 75 * 60;
const EARLIER = 0.2;
/** As many trades are told after an absence. */
const MISSED = 8;
/** A position that somebody takes moves a price by so many percent. */
const POSITION = 1.5;

/** What the town has done with a player's shares since somebody last looked. */
export function catchUp(player: Player): void {
  const { id, world, stock } = player;
  if (!stock.GetStockId()) return;
  const now = world.seconds;
  const ledger = ledgerOf(world, id);
  const from = Math.min(now, Math.max(ledger.seen, now - DAY));
  ledger.seen = now;
  const isDue = (at: number): boolean => at > from && at <= now;
  const positions = [gameDay(world, from), gameDay(world, now)]
    .filter((day, place, days) => days.indexOf(day) === place)
    .flatMap((day) =>
      [0, 1]
        .filter((place) => !place || lot('position', id, day) < 0.5)
        .map((place) => Math.floor(beginOfDay(world, day) + lot('position', id, day, place) * DAY)),
    )
    .filter(isDue)
    .map((at) => ({ at, run: () => position(player, at) }));
  const spans = Array.from({ length: Math.ceil(DAY / TRADE) + 1 }, (_, back) => Math.floor(now / TRADE) - back);
  const trades = spans
    .map((span) => Math.floor((span + EARLIER * lot('trade', id, span)) * TRADE))
    .filter(isDue)
    .slice(0, MISSED)
    .map((at) => ({ at, run: () => trade(player, at) }));
  for (const { run } of [...positions, ...trades].sort((one, other) => one.at - other.at)) run();
}

/** Somebody buys or sells: the line says what the price has done since the last one. */
function trade(player: Player, at: number): void {
  const { id, world } = player;
  const price = quote(world, id, at)!.price;
  const lines = newsOf(world, quote(world, id)!).filter((line) => Template.getQy_wordTempById(line.id)?.class === 0);
  const last = lines.sort((one, other) => one.time - other.time).at(-1);
  const diff = last ? price - last.price : 0;
  if (Math.abs(diff) < VISIBLE) return;
  writeStockLog(player, 'StockLog', { id: diff < 0 ? SOLD_NEWS : BOUGHT_NEWS, diff, price, time: at, ...somebody(world, id, at) });
}

/** Somebody takes a position: two longs for a short. */
function position(player: Player, at: number): void {
  const { id, world } = player;
  const up = lot('side', id, at) < 2 / 3;
  const before = quote(world, id, at)!.price;
  stir(world, id, up ? POSITION : -POSITION, 0, {}, at);
  const { price } = quote(world, id, at)!;
  if (Math.abs(price - before) < VISIBLE) return;
  tellPush(player, up, { diff: price - before, price, time: at, ...somebody(world, id, at) });
}
