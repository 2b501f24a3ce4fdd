import { heed, lastStrike, since } from '../calendar';
import type { Player } from '../Player';
import type { World } from '../World';
import { hooks, tell, type Turn } from './hooks';
import { changeDay } from './periods';

/** Clocks that are set right by less than this may go back over an hour that has struck; it does not strike again. */
const CORRECTION = 3600;
/** Set back by more, a clock was ahead. */
const MINUTE = 60;

/** Every hour strikes for everybody, also those at which nothing happens yet. */
const hours: Turn[] = Array.from({ length: 24 }, (_, hour) => ({ hour }));

/** The turns that have come since a player's hours were last heeded, in the order of time. */
function dueTurns({ data, world: { seconds } }: Player) {
  return [...hours, ...hooks.flatMap(({ turns }) => turns ?? [])]
    .flatMap((turn) => {
      const heeded = data.GetPlayerResetTime(turn.hour);
      const { at, count } = lastStrike(turn, seconds);
      if (heeded >= at) return [];
      const times = heeded ? count - lastStrike(turn, heeded).count : 1;
      return times > 0 ? [{ turn, at, times }] : [];
    })
    .sort((a, b) => a.at - b.at);
}

/** Lets a player have what belongs to the days and weeks that turns have begun for them. */
function changeDays(player: Player, turns: readonly Turn[]): void {
  const clearing = turns.filter(({ clears }) => clears);
  const kindOf = ({ hour, weekday }: Turn): string => `${weekday ?? 'day'} ${hour}`;
  for (const kind of new Set(clearing.map(kindOf))) {
    const same = clearing.filter((turn) => kindOf(turn) === kind);
    const [{ hour, weekday }] = same;
    const { count } = lastStrike({ hour, weekday }, player.data.GetPlayerResetTime(hour));
    const periods = same.flatMap(({ clears = [] }) => clears);
    changeDay(player, kind, count, periods);
  }
}

/** What has struck for a player while the clock was ahead strikes again. Until then they have what they had before. */
function keepHours(player: Player): void {
  const { data, world } = player;
  for (const { hour } of hours) if (data.GetPlayerResetTime(hour) && !since(world, data.GetPlayerResetTime(hour), CORRECTION)) heed(player, hour);
  const turns = hooks.flatMap((hook) => hook.turns ?? []);
  changeDays(player, turns);
}

/** Runs the turns that are due for a player, who may be away. Of one moment everything is settled before anything begins anew. */
export function renewDay(player: Player): void {
  keepHours(player);
  const due = dueTurns(player);
  for (const moment of new Set(due.map(({ at }) => at))) {
    const together = due.filter(({ at }) => at === moment);
    for (const { turn, at, times } of together) turn.settle?.(player, at, times);
    for (const { turn, at } of together) player.data.SetPlayerResetTime(turn.hour, at);
    const turns = together.map(({ turn }) => turn);
    changeDays(player, turns);
    for (const { turn, at, times } of together) turn.begin?.(player, at, times);
  }
}

/** A player comes into the game, or the clock was set back while they were there: everything that hangs on the time is looked through. */
export function arrive(player: Player): void {
  const { data, world } = player;
  type Times = Record<string, (time?: number) => number>;
  const times = data as unknown as Times;
  for (const [name, most] of hooks.flatMap(({ ahead }) => Object.entries(ahead ?? {})))
    if (times[`Get${name}`]() > world.seconds + most) times[`Set${name}`](world.seconds);
  keepHours(player);
  tell('enter', player);
  renewDay(player);
}

/** Something that will happen, as it is kept. */
interface Plan {
  at: number;
  /** Seconds for which it was put off. */
  wait: number;
  deed: string;
  data: unknown;
}

const plans = (world: World): Plan[] => world.note('plans', { list: [] as Plan[] }).list;

/** Lets a deed of the hooks happen after so many seconds: when that time comes, or after the next login. Its data is kept as JSON. */
export function later(world: World, seconds: number, deed: string, data: unknown): void {
  plans(world).push({ at: world.seconds + seconds, wait: seconds, deed, data });
}

/** Takes back what was planned of one kind: the moments and the data. */
export function recall<Data>(world: World, deed: string): { at: number; data: Data }[] {
  const isMeant = (plan: Plan): boolean => plan.deed === deed;
  if (!world.peek<{ list: Plan[] }>('plans')?.list.some(isMeant)) return [];
  const list = plans(world);
  const found = list.filter(isMeant);
  list.splice(0, list.length, ...list.filter((plan) => !isMeant(plan)));
  return found.map(({ at, data }) => ({ at, data: data as Data }));
}

/** Does what was planned for now, one after another. */
function doPlanned(world: World): void {
  const isDue = ({ at, wait }: Plan) => since(world, at, wait) >= 0;
  const next = () => {
    const list = plans(world);
    const first = Math.min(...list.filter(isDue).map(({ at }) => at));
    return list.splice(
      list.findIndex((plan) => isDue(plan) && plan.at === first),
      1,
    )[0];
  };
  for (let due = plans(world).filter(isDue).length; due > 0; due--) {
    const done = world.act(() => {
      const { deed, data } = next();
      const run = hooks.find(({ deeds }) => deeds && Object.hasOwn(deeds, deed))?.deeds![deed];
      if (!run) throw new Error(`Nobody knows the deed ${deed}.`);
      run(world, data as never);
    });
    // What fails once would fail every second from now on.
    if (!done) world.act(() => void next());
  }
}

/** When each hour last brought something. */
function lastStrikes(seconds: number): number[] {
  const strikes = hours.map(() => 0);
  for (const turn of [...hours, ...hooks.flatMap(({ turns }) => turns ?? [])]) strikes[turn.hour] = Math.max(strikes[turn.hour], lastStrike(turn, seconds).at);
  return strikes;
}

/** When each world was last looked after. */
const lastLook = new WeakMap<World, number>();

/** Goes with the time, as long as anybody is there. */
export function keepTime(world: World): void {
  const { seconds } = world;
  const before = lastLook.get(world) ?? 0;
  if (!world.sessions.size || seconds === before) return;
  lastLook.set(world, seconds);
  const wasAhead = seconds < before - MINUTE;
  const players = [...world.sessions].flatMap(({ player }) => player ?? []);
  const isTime = ({ every }: { every: number }): boolean => Math.floor(seconds / every) !== Math.floor(before / every);
  const strikes = lastStrikes(seconds);
  const rounds = hooks.flatMap(({ rounds }) => rounds ?? []).filter(isTime);
  for (const player of players) {
    const { data } = player;
    if (wasAhead) world.errands.add(player, arrive);
    else if (strikes.some((at, hour) => data.GetPlayerResetTime(hour) < at)) world.errands.add(player, renewDay);
    for (const { visit } of rounds) world.errands.add(player, visit);
  }
  for (const { run } of hooks.flatMap(({ beats }) => beats ?? []).filter(isTime)) world.act(() => run(world));
  if (players.length) doPlanned(world);
}
