import { Template, type Row } from '../../../src/game/data/Template';
import { BIT_GUAFEN_AWARD, BIT_IS_COLLECT_AWARD, BIT_LINGQU_3_FILM } from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { CODE_REDEEMED, DIAMONDS_SHARED, FREE_DIAMONDS, SEVEN_DAYS_PAID, SHARE_PAID } from '../../../src/hanlder/results';
import { dayOf } from '../../calendar';
import { giftCodes } from './giftCodes';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import { needTrust } from '../ads';
import { claim } from '../claims';
import { draw, dropsOf } from '../drops';
import type { Hooks } from '../hooks';
import { sendGoods } from '../people/letters';
import { wasPaid } from '../periods';
import { isFirstWeek } from '../quest/progress';

const { OPRATE_CD_KEY, OPRATE_CD_KEY_FAIL_IS_GET, OPRATE_CD_KEY_FAIL_KEY_ERROR } = Operation_Fields;

/** Targets from this one on have their marks in a row of their own. */
const LATER_TARGETS = 97;
/** Films that the free gift asks for. */
const FILMS = 3;
/** The gift for logging in has no hours. */
const LOGIN_GIFT = 1;
const WINDOWS = 32;
/** Where the client notes that the game was entered from the player's own list of games. */
const CLIENT_FLAGS = 1;
const ENTERED_FROM_LIST = 7;
const BYTE = 0xff;

/** What a player has won today when diamonds were shared out, and whether it was doubled. */
const share = ({ world, id }: Player) => world.note(`share ${id}`, { won: [] as number[], doubled: false });

// ---- Targets of the first week ------------------------------------------------------------------------------------------------

type Target = Row<'tb_qrmb'>;

const isReached = ({ data }: Player, { type, goal }: Target): boolean => data.GetSevenDayVal(type) >= goal;
const targetMark = {
  has: ({ data }: Player, { id }: Target): boolean => (id < LATER_TARGETS ? data.GetSevenDayBit(id - 1) : data.GetSevenDayBit2(id - LATER_TARGETS)),
  set: ({ data }: Player, { id }: Target): void =>
    void (id < LATER_TARGETS ? data.SetSevenDayBit(id - 1, true) : data.SetSevenDayBit2(id - LATER_TARGETS, true)),
};

/** Sends what was reached in the first week and not taken, once it is over. It may go on: the clock was ahead. */
function closeFirstWeek(player: Player): void {
  // Earlier versions went on counting after it, and had noted that they had paid.
  if (isFirstWeek(player) || wasPaid(player, 'first week', player.data.GetRegTime())) return;
  const left = Template.data.tb_qrmb.filter((target) => isReached(player, target) && !targetMark.has(player, target));
  for (const target of left) targetMark.set(player, target);
  sendGoods(
    player,
    '七日目标奖励',
    '七日目标活动结束啦！没来得及领取的奖励都在这里。',
    left.flatMap(({ reward }) => [...reward]),
  );
}

// ---- Rules --------------------------------------------------------------------------------------------------------------------

export const gifts: Rules = {
  /** A target of the first week. */
  seven_day: claim({
    row: ({ id }) => Template.getQrmbTempById(id),
    ready: (player, target) => isFirstWeek(player) && isReached(player, target),
    mark: targetMark,
    reward: (_player, { reward }) => reward,
    told: (player, reward, { id }) => player.tell(SEVEN_DAYS_PAID, { id, reward }),
  }),

  /** Diamonds for being there at some hours of the day. */
  wyzs_award: claim({
    row: ({ id }) => Template.getWyzs_timeTempById(id),
    ready({ world }, { id, start_time, ent_time }) {
      const hour = new Date(world.seconds * 1000).getHours();
      return id === LOGIN_GIFT || (hour >= start_time && hour < ent_time);
    },
    mark: ['WyzsFlags', ({ id }) => id],
    reward: (_player, { award }) => award,
    told: FREE_DIAMONDS,
  }),

  /** Diamonds that are shared out among those who had a hit today. */
  'fuli_lingqu 0': claim({
    row: (_request, player) => share(player),
    ready: ({ data }) => data.GetTodayDaMaiCount() > 0,
    mark: ['PlayerBit', () => BIT_GUAFEN_AWARD],
    reward(_player, today) {
      const { item, count } = draw(dropsOf(Template.getConfigTempById(1).guafen));
      return (today.won = [item, count]);
    },
    told: DIAMONDS_SHARED,
  }),
  /** The same once more, for telling others. */
  'share_award 7': claim({
    row: (_request, player) => share(player),
    ready(player, { won }) {
      needTrust(player);
      return won.length > 0;
    },
    mark: { has: (_player, today) => today.doubled, set: (_player, today) => void (today.doubled = true) },
    reward: (_player, { won }) => won,
    told: (player) => player.tell(SHARE_PAID, []),
  }),

  /** For the first three films, from the day after the registration on. */
  'fuli_lingqu 3': claim({
    row: () => Template.getMfhlTempById(1),
    ready: ({ data, world }) => dayOf(world) > dayOf(world, data.GetRegTime()) && data.GetFilmThreeCount() >= FILMS,
    mark: ['PlayerBit', () => BIT_LINGQU_3_FILM],
    reward: (_player, { reward }) => reward,
  }),

  /** For entering the game from the player's own list of games, of which only the client knows. */
  collect_award: claim({
    row: () => Template.getGzlbTempById(1),
    ready(player) {
      needTrust(player);
      return player.clientdata.GetBit(CLIENT_FLAGS, ENTERED_FROM_LIST);
    },
    mark: ['PlayerBit', () => BIT_IS_COLLECT_AWARD],
    reward: (_player, { reward }) => reward,
  }),

  cdkey_award: claim({
    row({ code: typed }, { id, world }) {
      const code = typed.toUpperCase();
      const gift = Object.hasOwn(giftCodes, code) ? giftCodes[code] : undefined;
      if (!gift || (gift.developers && !world.options.developer)) return undefined;
      return { code, goods: gift.goods, used: world.note(`codes ${id}`, { list: [] as string[] }).list };
    },
    ready: () => true,
    mark: { has: (_player, { code, used }) => used.includes(code), set: (_player, { code, used }) => void used.push(code) },
    reward: (_player, { goods }) => goods,
    told: CODE_REDEEMED,
    refused: { type: OPRATE_CD_KEY, row: OPRATE_CD_KEY_FAIL_KEY_ERROR, taken: OPRATE_CD_KEY_FAIL_IS_GET },
  }),
};

export const giftHooks: Hooks = {
  enter: closeFirstWeek,
  film: ({ data }) => data.SetFilmThreeCount(Math.min(BYTE, data.GetFilmThreeCount() + 1)),
  turns: [
    { hour: 0, clears: { name: 'free diamonds', lists: { WyzsFlags: WINDOWS } }, begin: closeFirstWeek },
    {
      hour: 21,
      clears: { name: 'shared diamonds', bits: [BIT_GUAFEN_AWARD] },
      begin: (player) => void Object.assign(share(player), { won: [], doubled: false }),
    },
  ],
};
