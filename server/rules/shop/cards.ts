import { multiplied } from '../../../src/game/data/pairs';
import { Template } from '../../../src/game/data/Template';
import { BIT_IS_FIRST_JIKA, BIT_YUEKA, BIT_ZHIZUNKA } from '../../../src/game/object/slots/playerdata';
import { beginOfDay, gameDay, ownDay } from '../../calendar';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { sendGoods } from '../people/letters';
import { beginCards } from './recharge';

/* Month, supreme and quarter card bring something on each day on which they run, also when nobody comes for it. */

interface Card {
  /** Its place in the table. */
  place: number;
  /** When it ends. */
  end: 'GetYueKa' | 'GetZhiZunKa' | 'GetJiKa';
  /** The mark for what it has brought today. */
  bit: number;
}
const CARDS: readonly Card[] = [
  { place: 0, end: 'GetYueKa', bit: BIT_YUEKA },
  { place: 1, end: 'GetZhiZunKa', bit: BIT_ZHIZUNKA },
  { place: 2, end: 'GetJiKa', bit: BIT_IS_FIRST_JIKA },
];

const rewardOf = ({ place }: Card): readonly number[] => Template.data.tb_yueka[place].privilege_2;

/** The last day of the game that each card has paid, by its place. It lies ahead when the clock did. */
const paidOf = ({ world, id }: Player) => world.note<{ [card: number]: number }>(`card days ${id}`, {});

/** Whether a card runs when a day of the game begins. */
const runsOn = ({ data, world }: Player, { end }: Card, day: number): boolean => beginOfDay(world, day) <= data[end]();

/** Marks what has been paid for today while the clock was ahead. */
function markPaid(player: Player): void {
  const paid = paidOf(player);
  const today = ownDay(player);
  for (const card of CARDS.filter(({ place }) => paid[place] >= today)) {
    // One that was bought then runs from now on.
    if (!runsOn(player, card, paid[card.place])) paid[card.place] = today;
    player.data.SetPlayerBit(card.bit, true);
  }
}

/** Sends what cards have brought on days until a moment on which nobody came for it. */
function sendMissed(player: Player, at: number, days: number): void {
  const { data, world } = player;
  const paid = paidOf(player);
  const today = gameDay(world, at);
  const goods = CARDS.flatMap((card) => {
    // On the first of them the player was there.
    const first = Math.max(today - days + (data.GetPlayerBit(card.bit) ? 1 : 0), (paid[card.place] ?? -1) + 1);
    const missed = Array.from({ length: Math.max(0, today - first) }, (_, day) => first + day).filter((day) => runsOn(player, card, day));
    if (!missed.length) return [];
    paid[card.place] = missed.at(-1)!;
    return multiplied(rewardOf(card), missed.length);
  });
  sendGoods(player, '特权卡每日奖励', '你没来领的那几天，特权卡的每日奖励也都给你留着呢！', goods);
}

export const cards: Rules = {
  yueka_lingqu: claim({
    row: ({ type }) => CARDS[type],
    ready: ({ data, world }, { end }) => data[end]() >= world.seconds,
    mark: {
      has: ({ data }, { bit }) => data.GetPlayerBit(bit),
      set(player, { bit, place }) {
        player.data.SetPlayerBit(bit, true);
        paidOf(player)[place] = ownDay(player);
      },
    },
    reward: (_player, card) => rewardOf(card),
  }),
};

export const cardHooks: Hooks = {
  enter(player) {
    beginCards(player);
    markPaid(player);
  },
  turns: [
    {
      hour: 21,
      clears: { name: 'cards', bits: CARDS.map(({ bit }) => bit) },
      settle: sendMissed,
      begin: markPaid,
    },
  ],
};
