import type { Storage } from '../../server/Storage';
import { TestGame } from '../support/TestGame';
import { World } from '../../server/World';
import { Clock } from '../../src/base/Clock';
import { Template } from '../../src/game/data/Template';
import { PageDef } from '../../src/game/gui/PageDef';
import { redPoints } from '../../src/game/gui/page/hud/hudRedPoints';
import type { PlayerData } from '../../src/game/object/PlayerData';
import { PLAYERDATA_INT_DIAMOND } from '../../src/game/object/slots/playerdata';
import { TICKET_TYPE_DAMAI } from '../../src/game/object/slots/scenario';
import { Results } from './contests';

/** What somebody does with one part of the game, again and again. Each has a file of its own in `habits`. */
export interface Habit {
  /** What a sensible player does with it during a visit, by requests alone: led by what its pages ask too, so none of them is in vain. */
  visit(game: TestGame, life: Life): void;
  /** How far they have come: "city 3", "skill 4". What was never said before is something new. */
  news(game: TestGame): string[];
}

/** How somebody lives with the game. */
export interface Manner {
  /** Hours at which they look in, and films that they make in a day. */
  visits: readonly number[];
  films: number;
  /** What they buy with their pocket money. */
  buys: 'nothing' | 'a card' | 'everything';
  /** Takes the first script that comes, and studies only when a quest asks for it. */
  careless?: true;
  /** Days on which they are away, from the first to the last. */
  away?: readonly (readonly [first: number, last: number])[];
}

const daily: Manner = { visits: [8, 13, 20], films: 8, buys: 'a card' };
export const manners = {
  casual: { visits: [12, 20], films: 4, buys: 'nothing', careless: true },
  daily,
  eager: { visits: [8, 11, 14, 17, 20], films: 14, buys: 'everything' },
  away: {
    ...daily,
    away: [
      [20, 27],
      [60, 75],
    ],
  },
} satisfies { [name: string]: Manner };

/** How a day has gone. */
export interface Day {
  day: number;
  block: number;
  films: number;
  /** Middle score of its films. */
  score: number;
  /** Dollars in hand at night, in hits of the block; diamonds, and how many came during the day. */
  hits: number;
  diamonds: number;
  earned: number;
  /** Something new on how many of its visits, and what. */
  fresh: number;
  news: string[];
  /** Buttons that still carry a red point when everything was done. */
  red: string[];
  /** Pages that opened by themselves at the first visit. */
  greeted: number;
}

const HOUR = 3_600_000;
/** How often somebody waits for another page that opens by itself. */
const LOOKS = 10;
/** How often somebody goes through everything during a visit, at most. */
const ROUNDS = 10;

/** What a hit takes at the block of a player. */
const hitOf = (player: PlayerData): number => Template.getJiequTempById(player.GetCurJieQu())!.market_ticket[TICKET_TYPE_DAMAI - 1];
/** What somebody keeps for the next film and for the next stars. */
const savingsOf = (player: PlayerData): { dollars: number; diamonds: number } => ({ dollars: hitOf(player) / 2, diamonds: 1500 });

/** Whether so much can be spent on something else. */
export function canSpare(player: PlayerData, { dollars = 0, diamonds = 0 }: { dollars?: number; diamonds?: number }): boolean {
  const savings = savingsOf(player);
  return (!dollars || player.GetDollar() - dollars >= savings.dollars) && (!diamonds || player.GetDiamond() - diamonds >= savings.diamonds);
}

/** How far the best star of a player has come in each respect. */
export function bestOf({ starMgr }: TestGame['app'], measures: { [what: string]: (index: number) => number }): string[] {
  return Object.entries(measures).flatMap(([what, measure]) => {
    const best = Math.max(0, ...starMgr.starList.map(({ index }) => measure(index)));
    return best ? [`${what} ${best}`] : [];
  });
}

/** Buttons that also call for a hit, as long as the day has none. That takes luck. */
const FOR_HITS: readonly string[] = ['btn_fuli', 'btn_gfzs'];

/** The button that leads to a director's studies. */
const STUDIES = 'btn_daoyan';

/** Buttons with a red point, as if there were no savings: with those one could always buy another lesson. */
function redButtons({ app }: TestGame, { careless }: Manner): string[] {
  const player = app.player!;
  const savings = savingsOf(player);
  const [dollars, diamonds] = [player.GetDollar() - savings.dollars, player.GetDiamond() - savings.diamonds];
  Object.assign(player, { GetDollar: () => Math.max(0, dollars), GetDiamond: () => Math.max(0, diamonds) });
  const buttons = Object.entries<{ check(app: object, hud: object): boolean }>(redPoints).flatMap(([button, { check }]) =>
    !(careless && button === STUDIES) && check(app, {}) && (player.GetTodayDaMaiCount() || !FOR_HITS.includes(button)) ? [button] : [],
  );
  for (const name of ['GetDollar', 'GetDiamond']) Reflect.deleteProperty(player, name);
  return buttons;
}

/** Somebody lives with the game, in a world of their own whose clock jumps from visit to visit. */
export class Life {
  readonly world: World;
  readonly days: Day[] = [];
  readonly results = new Results();
  /** Requests that had no effect although a habit held them for possible, and errors; each with how often it came. */
  readonly faults = new Map<string, number>();
  /** Tasks of a day that they have finished at least once. */
  readonly tasks = new Set<number>();
  /** Films that may still be made during this visit, and the scores of those of the day. */
  films = 0;
  scores: number[] = [];

  private readonly clock: Clock;
  private readonly known = new Set<string>();

  constructor(
    private readonly name: string,
    readonly manner: Manner,
    private readonly habits: readonly Habit[],
    /** When the life begins: midnight of its first day. */
    private readonly begin: number,
    storage?: Storage,
  ) {
    const fault = (why: unknown): void => void this.faults.set(`${why}`, (this.faults.get(`${why}`) ?? 0) + 1);
    this.clock = new Clock(begin, fault);
    this.world = new World({ clock: this.clock, storage, onSilence: fault });
  }

  /** Lives on for so many days, but not beyond a moment. */
  live(days: number, until = Infinity): void {
    const { visits, films, away } = this.manner;
    for (let left = days; left > 0; left--) {
      const day = this.days.length + 1;
      const record: Day = {
        day,
        block: 0,
        films: 0,
        score: 0,
        hits: 0,
        diamonds: this.days.at(-1)?.diamonds ?? 0,
        earned: 0,
        fresh: 0,
        news: [],
        red: [],
        greeted: 0,
      };
      this.days.push(record);
      this.scores = [];
      if (away?.some(([first, last]) => day >= first && day <= last)) continue;
      for (const [visit, hour] of visits.entries()) {
        // Days have 23 or 25 hours now and then.
        const at = new Date(this.begin);
        at.setDate(at.getDate() + day - 1);
        const time = at.getTime() + hour * HOUR;
        if (time > until - HOUR) return;
        this.films = Math.round((films * (visit + 1)) / visits.length) - Math.round((films * visit) / visits.length);
        this.clock.advance(1, time);
        this.visit(record, !visit);
      }
    }
  }

  /** Lets minutes of a visit pass. */
  wait(minutes: number): void {
    const { clock } = this;
    const time = minutes * 60_000;
    clock.rate = time / Clock.SLICE;
    clock.advance(Clock.SLICE, clock.time + time);
    clock.rate = 1;
  }

  /** Closes the pages that open by themselves, one after the other: how many there are. */
  private greet({ app, shown }: TestGame): number {
    const { pjPresentMgr: queue } = app;
    const pages = new Set<string>();
    for (let look = 0; look < LOOKS; look++) {
      shown.length = 0;
      queue.resetPopStatus();
      this.clock.advance(1000);
      for (const page of shown) if (/^(general|alert)/.test(page)) pages.add(page);
      // Whoever goes home isn't asked again.
      if (shown.some((page) => page.startsWith('alert'))) queue.leaveNight();
      if (shown.includes(`general ${PageDef.PJ_INVITE_SEE_PAGE}`)) queue.ignorePjPop = true;
    }
    return pages.size;
  }

  private visit(day: Day, first: boolean): void {
    const game = new TestGame(this.world, this.name);
    const player = game.app.player!;
    const { habits, known } = this;
    if (first) day.greeted = this.greet(game);
    let held = player.GetDiamond();
    player.AddListen(PLAYERDATA_INT_DIAMOND, this, () => {
      day.earned += Math.max(0, player.GetDiamond() - held);
      held = player.GetDiamond();
    });
    // Whoever sees a red point in the end looks once more.
    for (let round = 0; round < ROUNDS && (!round || redButtons(game, this.manner).length); round++) for (const habit of habits) habit.visit(game, this);
    const news = habits.flatMap((habit) => habit.news(game)).filter((text) => !known.has(text));
    news.forEach((text) => known.add(text));
    const block = player.GetCurJieQu();
    Object.assign(day, {
      block,
      films: this.scores.length,
      score: this.scores.reduce((sum, score) => sum + score, 0) / (this.scores.length || 1),
      hits: player.GetDollar() / hitOf(player),
      diamonds: player.GetDiamond(),
      fresh: day.fresh + (news.length ? 1 : 0),
      news: [...day.news, ...news],
      red: [...new Set([...day.red, ...redButtons(game, this.manner)])],
    } satisfies Partial<Day>);
    this.results.look(game);
    game.leave();
  }
}
