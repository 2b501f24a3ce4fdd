import { Template } from '../../src/game/data/Template';
import type { Player } from '../Player';
import type { World } from '../World';
import { reach } from './progress';

const HOUR = 3600;
const WEEK = 7 * 24 * HOUR;
const AD_KINDS = 12;
const GOODS = 100;
const DAILY_COUNTERS = 30;
const DAILY_TASKS = 96;

/** What begins anew every day, by the hour at which it does. */
const renewals: { [hour: number]: (data: Player['data']) => void } = {
  0(data) {
    for (let kind = 0; kind < AD_KINDS; kind++) data.SetAdLimitCount(kind, 0);
  },
  21(data) {
    data.SetBuyDollarCount(0);
    data.SetFilmCardCount(0);
    data.SetTodayFilmCount(0);
    data.SetTodayDaMaiCount(0);
    data.SetTodayTicket(0);
    for (let good = 0; good < GOODS; good++) data.SetBuyLimit(good, 0);
    for (let counter = 0; counter < DAILY_COUNTERS; counter++) data.SetDayQuestVal(counter, 0);
    for (let task = 0; task < DAILY_TASKS; task++) data.SetDayQuestBit(task, false);
  },
};

/** When it was last so late, in seconds. */
function last(hour: number, seconds: number): number {
  const time = new Date(seconds * 1000);
  if (time.getHours() < hour) time.setDate(time.getDate() - 1);
  return time.setHours(hour, 0, 0, 0) / 1000;
}

const due = ({ data, world }: Player) => Object.keys(renewals).map(Number).filter((hour) => data.GetPlayerResetTime(hour) < last(hour, world.seconds));

/** Begins a player's day, if a new one has come since they were last here. */
export function renewDay(player: Player): void {
  const { data, world } = player;
  for (const hour of due(player)) {
    renewals[hour](data);
    data.SetPlayerResetTime(hour, world.seconds);
  }
  reach(player, 'login', 1);
}

/** Number of the stars whom scouts find most easily; others come every week. */
const hotStars = ({ seconds }: World) => 1 + (Math.floor(seconds / WEEK) % Template.data.tb_hot_star.length);

/** Goes with the time, as long as anybody is there to notice. */
export function keepTime(world: World): void {
  if (!world.sessions.size) return;
  const shared = world.object('globalobject', 'global');
  if (shared.GetHotStarProId() !== hotStars(world)) world.act(() => world.object('globalobject', 'global').SetHotStarProId(hotStars(world)));
  for (const { player } of world.sessions) if (player && due(player).length) world.act(() => renewDay(player));
}
