import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { SIGN_DAYS, signDay, wheelPrices } from '../../../src/game/data/activity/roomRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { BIT_1_FILM_CARD, PLAYERDATA_INT_SIGN_IN_GET_BIT } from '../../../src/game/object/slots/playerdata';
import { WHEEL_EMPTIED } from '../../../src/hanlder/results';
import { Sync } from '../../../src/utils/Sync';
import { DAY, midnight } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { draw, drawSome, dropsOf } from '../drops';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';
import { changeRound, otherRounds, type Period } from '../periods';
import { count } from '../quest/progress';

const settings = () => Template.getConfigTempById(1);

// ---- Sign-in ------------------------------------------------------------------------------------------------------------------

const ROUNDS = 6;

/** The last gift, as long as nobody has had it twice. */
export const signedFor = ({ world, id }: Player) => world.note(`signed ${id}`, { gift: [] as readonly number[] });

/** What a player has in a round of it. */
const SIGNED: Period = { name: 'sign-in', slots: [PLAYERDATA_INT_SIGN_IN_GET_BIT], numbers: ['SignId'] };

/** The midnight with which a round began, also when that was one of another time zone. */
const beginOf = (time: number): number => time && midnight(time + DAY / 2);

/** Begins the next two weeks of sign-in when the last ones are over: a day later if the last gift can still be bought back. */
function renewSignIn(player: Player): void {
  const { data, world } = player;
  const last = beginOf(data.GetSignInBeginTm());
  const runs = (begin: number): boolean => signDay(begin, world.seconds) >= 1 && signDay(begin, world.seconds) <= SIGN_DAYS;
  if (data.GetSignId() && (runs(last) || (signDay(last, world.seconds) === SIGN_DAYS + 1 && !data.GetSignInGetBit(SIGN_DAYS - 1)))) {
    data.SetSignInBeginTm(last);
    return;
  }
  const next = (data.GetSignId() % ROUNDS) + 1;
  const begin = otherRounds(player, SIGNED).map(beginOf).find(runs) ?? midnight(world.seconds);
  if (!changeRound(player, SIGNED, last, begin)) data.SetSignId(next);
  data.SetSignInBeginTm(begin);
}

const sign = claim<{ day: number }, number>({
  row: ({ day }) => (day >= 1 && day <= SIGN_DAYS ? day : undefined),
  ready: ({ data, world }, day) => [day, day + 1].includes(signDay(data.GetSignInBeginTm(), world.seconds)),
  mark: ['SignInGetBit', (day) => day - 1],
  cost: ({ data, world }, day) => (signDay(data.GetSignInBeginTm(), world.seconds) > day ? [item.diamonds, settings().qiandao] : []),
  reward: (player, day) => (signedFor(player).gift = Template.getQrqdTempById(player.data.GetSignId())![`reward_${day}` as 'reward_1']),
});

// ---- The wheel ----------------------------------------------------------------------------------------------------------------

/** What the wheel holds: ordinary things, and great ones that are hit an eighth as often. */
const ORDINARY = { row: 603, count: 6, mark: 1, weight: 8 };
const GREAT = { row: 604, count: 2, mark: 2, weight: 1 };
type Slot = [item: number, count: number, mark: number];

const slotsOf = ({ data }: Player): Slot[] => {
  const list = readRecord<number[]>(data.GetZhuanPanAward()) ?? [];
  return Array.from({ length: list.length / 3 }, (_, slot) => list.slice(3 * slot, 3 * slot + 3) as Slot);
};

/** Keeps what is on the wheel, and where it will stop next. */
function setWheel({ data }: Player, slots: readonly Slot[]): void {
  const left = slots.map(([, , mark], slot) => ({ slot, weight: mark === GREAT.mark ? GREAT.weight : ORDINARY.weight })).filter(({ slot }) => slots[slot][2]);
  data.SetZhuanPanIndex(draw(left).slot + 1);
  data.SetZhuanPanAward(JSON.stringify(slots.flat()));
}

/** Eight other things than before. */
function fillWheel(player: Player): void {
  const before = player.data.GetZhuanPanAward();
  do {
    const things = [ORDINARY, GREAT].flatMap(({ row, count, mark }) => drawSome(dropsOf(row), count).map((lot): Slot => [lot.item, lot.count, mark]));
    setWheel(
      player,
      drawSome(
        things.map((slot) => ({ slot, weight: 1 })),
        things.length,
      ).map(({ slot }) => slot),
    );
  } while (player.data.GetZhuanPanAward() === before);
}

const wheel: Rules = {
  zhuanpan(player, { type }) {
    const { data } = player;
    const slots = slotsOf(player);
    if (!slots.length || type > 2) throw new Refusal();
    const { once, all, change } = wheelPrices(
      slots.map(([, , mark]) => mark),
      data.GetZhuanPanRefresh(),
    );
    const coins = countOf(player, item.luckyCoin);
    const { buy_price } = Template.getItemTempById(item.luckyCoin)!;
    if (type === 0) {
      pay(player, [item.luckyCoin, Math.min(coins, once), item.diamonds, Math.max(0, once - coins) * buy_price]);
      const won = slots[data.GetZhuanPanIndex() - 1];
      give(player, won.slice(0, 2));
      won[2] = 0;
      count(player, 'spins');
      if (slots.some(([, , mark]) => mark)) setWheel(player, slots);
      else fillWheel(player);
    } else if (type === 1) {
      pay(player, [item.diamonds, change]);
      data.SetZhuanPanRefresh(data.GetZhuanPanRefresh() + 1);
      fillWheel(player);
    } else {
      pay(player, coins >= all ? [item.luckyCoin, all] : [item.diamonds, all * buy_price]);
      const won = slots.filter(([, , mark]) => mark);
      count(player, 'spins', won.length);
      fillWheel(player);
      player.tell(
        WHEEL_EMPTIED,
        give(
          player,
          won.flatMap(([id, amount]) => [id, amount]),
        ),
      );
    }
  },
};

// ---- Film cards -----------------------------------------------------------------------------------------------------------------

const EVENING = 100 * Sync.EVENING;
const MOST_CARDS = 3;
/** The day has so many, and each brings a card. */
const WINDOWS = [0, 1, 2];

/** The window whose card a player can have now: the open one, else the last that was missed. */
function cardWindow({ data, world }: Player): { window: number; missed: boolean } | undefined {
  const time = new Date(world.seconds * 1000);
  const now = time.getHours() * 100 + time.getMinutes();
  const times = [...settings().film_card, EVENING];
  if (now >= EVENING) return undefined;
  const waiting = WINDOWS.filter((window) => now >= times[window] && !data.GetPlayerBit(BIT_1_FILM_CARD + window));
  const open = waiting.find((window) => now < times[window + 1]);
  return open !== undefined ? { window: open, missed: false } : waiting.length ? { window: waiting.at(-1)!, missed: true } : undefined;
}

/** The activity room: tasks and chests, sign-in, the wheel, free film cards. */
export const activityRoom: Rules = {
  day_quest: claim<{ id: number }, Row<'tb_mrrw'>>({
    row: ({ id }) => Template.getMrrwTempById(id),
    ready: ({ data }, { type, goal }) => data.GetDayQuestVal(type) >= goal,
    mark: {
      has: ({ data }, { id }) => data.GetDayQuestBit(id - 1),
      set(player, { id, type }) {
        player.data.SetDayQuestBit(id - 1, true);
        if (type) count(player, 'dailyTasks');
      },
    },
    reward: (_player, { reward }) => reward,
  }),

  sign(player, request) {
    sign(player, request);
    // The last gift that was bought back begins the next two weeks.
    renewSignIn(player);
  },

  ...wheel,

  get_film_card(player) {
    const { data } = player;
    const card = cardWindow(player);
    if (!card || countOf(player, item.filmCard) >= MOST_CARDS) throw new Refusal();
    if (card.missed) pay(player, settings().film_card_cost);
    data.SetPlayerBit(BIT_1_FILM_CARD + card.window, true);
    data.SetFilmCardCount(data.GetFilmCardCount() + 1);
    give(player, [item.filmCard, 1]);
  },
};

export const activityRoomHooks: Hooks = {
  enter(player) {
    renewSignIn(player);
    if (!player.data.GetZhuanPanAward()) fillWheel(player);
  },
  turns: [
    { hour: 0, begin: renewSignIn },
    { hour: 21, clears: { name: 'activity room', numbers: ['ZhuanPanRefresh', 'FilmCardCount'], bits: WINDOWS.map((window) => BIT_1_FILM_CARD + window) } },
  ],
};
