import { chartReward, type ChartStar, type Supporter } from '../../../src/game/data/event/starChart';
import { canBeCollected } from '../../../src/game/data/star/starRules';
import { PER_YUAN } from '../../../src/game/data/shop/offerRules';
import { Template } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_MXDB } from '../../../src/game/object/slots/activity';
import { STARS_CHARTED } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { sendGoods } from '../people/letters';
import { personFrom, town, type Person } from '../../people';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import type { World } from '../../World';
import type { Hooks } from '../hooks';
import { isSameRound } from '../periods';
import { eventFor, setOf } from './themedEvents';

/* Stars whom directors support during an event: by buying diamonds for their sake. */

/** So many stars of each grade are there, other ones each time. */
const GRADES = [5, 6];
const EACH = 3;
/** The town's supporters of a star, and what they have given by the end, in steps. */
const [FEWEST, MOST] = [20, 40];
const [LEAST, GREATEST, STEP] = [60, 3000, 30];
/** Those who were there when the town opened take part. */
const TOWNSFOLK = 150;
/** So many places lie between two fans of a star; it has no common factor with their number, so nobody comes twice. */
const NEXT = 7;
/** The last ones begin when this part of the event is over. */
const LATEST = 0.8;

/** The chart that was opened last, and what players have given to whom. */
interface Chart {
  begin: number;
  end: number;
  /** Set of rewards. */
  set: number;
  players: { [guid: string]: { [star: number]: number } };
}
const chartOf = (world: World): Chart => world.note<Chart>('star chart', { begin: 0, end: 0, set: 0, players: {} });

function starsOf({ begin }: Chart): number[] {
  return GRADES.flatMap((grade) => {
    const stars = Template.data.tb_star.filter(({ id, stars }) => stars === grade && canBeCollected(id));
    const first = Math.floor(lot('chart', grade, begin) * stars.length);
    return Array.from({ length: EACH }, (_, place) => stars[(first + place) % stars.length].id);
  });
}

/** How much somebody made up gives a star by a time: a step each time, from some moment on. */
function givenBy({ begin, end }: Chart, star: number, { made }: Person, at: number): number {
  const luck = (of: string): number => lot('fan', of, begin, star, made);
  const first = LATEST * luck('first');
  const part = ((at - begin) / (end - begin) - first) / (1 - first);
  const whole = LEAST + (GREATEST - LEAST) * luck('whole') ** 3;
  return part > 0 ? Math.max(LEAST, STEP * Math.round((whole * part) / STEP)) : 0;
}

/** A star with all who support them by now, the greatest first. */
function entryOf(world: World, chart: Chart, star: number): ChartStar {
  const at = Math.min(world.seconds, chart.end);
  const people = town(world);
  const count = FEWEST + Math.floor(lot('fans', chart.begin, star) * (MOST - FEWEST + 1));
  const first = Math.floor(lot('crowd', chart.begin, star) * TOWNSFOLK);
  const fans = Array.from({ length: count }, (_, place) => people[(first + NEXT * place) % TOWNSFOLK]).map((person) => ({
    person,
    val: givenBy(chart, star, person, at),
  }));
  for (const [guid, given] of Object.entries(chart.players)) {
    const player = world.find(guid);
    if (player && given[star]) fans.push({ person: personFrom(player), val: given[star] });
  }
  const all_top = fans
    .filter(({ val }) => val > 0)
    .sort((one, other) => other.val - one.val)
    .map(({ person: { guid, name, head }, val }): Supporter => ({ guid, val, name, head }));
  return { id: star, fans: all_top.reduce((sum, { val }) => sum + val, 0), top: all_top[0], all_top };
}

/** The chart is over: everybody hears what their places have brought, whenever they come back. */
function closeChart(world: World, chart: Chart): void {
  for (const star of Object.keys(chart.players).length ? starsOf(chart) : []) {
    entryOf(world, chart, star).all_top.forEach(({ guid }, index) => {
      const goods = chart.players[guid] ? chartReward(star, index + 1, chart.set) : [];
      const { name } = Template.getStarTempById(star)!;
      sendGoods(world.player(guid), '明星打榜奖励', `感谢你一路支持${name}！粉丝榜第${index + 1}名的奖励，请收下。`, goods);
    });
  }
  chart.players = {};
}

/** The chart that runs for a player, if any. */
function renew(player: Player): Chart | undefined {
  const { world, activity } = player;
  const chart = chartOf(world);
  if (world.seconds > chart.end) closeChart(world, chart);
  const event = eventFor(player);
  const set = setOf(player, event, ACTIVITY_TYPE_MXDB);
  if (!set) return undefined;
  const begin = activity.GetActStartTm(event);
  if (!isSameRound(begin, chart.begin)) Object.assign(chart, { begin, set });
  chart.end = activity.GetActEndTm(event);
  return chart;
}

export const starChart: Rules = {
  query_star(player, request) {
    const chart = renew(player);
    player.tell(STARS_CHARTED, chart ? starsOf(chart).map((star) => entryOf(player.world, chart, star)) : [], request);
  },
};

export const starChartHooks: Hooks = {
  enter: renew,
  turns: [{ hour: 0, begin: renew }],
  bought(player, yuan, star) {
    const chart = renew(player);
    if (!chart || !starsOf(chart).includes(star)) return;
    const given = (chart.players[player.id] ??= {});
    given[star] = (given[star] ?? 0) + PER_YUAN * yuan;
  },
};
