/*
 * Keeps a board of gig slots, each with a gig id, a state, its stars and an end time in the
 * player's data. A slot goes from idle to running when stars are sent, and back to idle when the
 * reward is collected, which also deals it a new offer. Hurrying just moves the end time to now,
 * so the reward must still be collected. Refreshing replaces the gigs of idle slots and leaves
 * running ones alone. Refresh, collection and the hooks share one dealing function, which reads
 * the whole board to avoid doubles.
 */
import { item } from '../../../src/game/data/item';
import { canPlayGig, fitsGig, GIG_DONE, GIG_IDLE, GIG_RUNS, gigReward, GIGS, hurryPrice, refreshPrice } from '../../../src/game/data/publicity/publicityRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { GIG_PAID } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { draw } from '../drops';
import type { Hooks } from '../hooks';
import { countOf, fillUp, give, pay } from '../items';
import { count } from '../quest/progress';
import { signedStars } from '../star/starRecords';
import { starAt } from '../star/stars';
import { needSystem } from '../systems';

/**
 * Two fields are easily mixed up: star is how many stars the gig takes, stars is its grade.
 */
type Gig = Row<'tb_tonggao'>;

/** How easily a gig comes, by its grade from 1 on. */
const WEIGHTS = [32, 32, 24, 11, 1];
/**
 * The highest grade equals the length because the weight of grade n stands at index n - 1.
 */
const BEST = WEIGHTS.length;
/** Of the gigs on offer, so many at least suit the player's stars. */
const SUITABLE = 2;
const BYTE = 0xff;

const slots = Array.from({ length: GIGS }, (_, slot) => slot);
const idleSlots = ({ data }: Player): number[] => slots.filter((slot) => data.GetTongGaoState(slot) === GIG_IDLE);
const gigAt = ({ data }: Player, slot: number): Gig | null => (slot < GIGS ? Template.getTonggaoTempById(data.GetTongGaoId(slot)) : null);

/** Deals new offers for some places, none that is there already. */
function deal(player: Player, places: readonly number[], certain = false): void {
  const { data } = player;
  const stars = signedStars(player, true).map((id) => Template.getStarTempById(id)!);
  const suits = (gig: Gig): boolean => canPlayGig(gig, stars);
  // Gigs in the slots that stay, running ones too, are excluded. What the replaced slots held is
  // not, so a gig can be dealt again.
  const offers = slots.filter((slot) => !places.includes(slot)).flatMap((slot) => gigAt(player, slot) ?? []);
  const drawGig = (choice: readonly Gig[]): Gig | undefined => {
    const left = choice.filter((gig) => !offers.includes(gig));
    // Grades with no gig left drop out, so a draw can't end at an empty list.
    const grades = WEIGHTS.map((weight, index) => ({ weight, gigs: left.filter(({ stars }) => stars === index + 1) })).filter(({ gigs }) => gigs.length);
    if (!grades.length) return undefined;
    return MathU.oneOf(draw(grades).gigs);
  };
  const all = Template.data.tb_tonggao;
  const dealt = places.map((_slot, place) => {
    // Suiting gigs are forced once the places left are just enough to reach SUITABLE. With three
    // places and none suiting yet, 0 + 3 is not short; if the first draw doesn't suit, 0 + 2 is,
    // and the next must.
    const isShort = offers.filter(suits).length + (places.length - place) <= SUITABLE;
    // An empty choice gives undefined and falls through to the next. The last draw relies on the
    // table holding some gig that is not on the board.
    const gig = (certain && !place && drawGig(all.filter(({ stars }) => stars === BEST))) || (isShort && drawGig(all.filter(suits))) || drawGig(all)!;
    offers.push(gig);
    return gig;
  });
  // What the stars can do at once stands first.
  dealt.sort((one, other) => Number(suits(other)) - Number(suits(one)));
  places.forEach((slot, place) => data.SetTongGaoId(slot, dealt[place].id));
}

/** Gigs for stars: offers that come and go, and pay when their time is over. Stars can have several, and keep their work. */
export const gigs: Rules = {
  refresh_tonggao(player) {
    needSystem(player, 'SYS_OPEN_XUANCHUAN');
    const { data } = player;
    const idle = idleSlots(player);
    if (!idle.length) throw new Refusal();
    const refreshes = data.GetTongGaoRefreshCount();
    if (refreshes >= vipRow(data.GetVip()).notice_refresh)
      pay(player, countOf(player, item.gigRefresh) ? [item.gigRefresh, 1] : [item.diamonds, refreshPrice(refreshes, data.GetVip())]);
    data.SetTongGaoRefreshCount(Math.min(BYTE, refreshes + 1));

    // The count includes this refresh: with a limit of 10, nine in a row without a best gig make
    // the tenth certain. A best gig that comes by chance resets it too.
    const waited = data.GetTongGaoBaoDi() + 1;
    deal(player, idle, waited >= Template.getConfigTempById(1).notice_refresh);
    data.SetTongGaoBaoDi(idle.some((slot) => gigAt(player, slot)!.stars === BEST) ? 0 : waited);
    // The board hears of states, not of offers.
    data.mark(() => data.SetTongGaoState(idle[0], GIG_IDLE));
  },

  start_tonggao(player, { pos, star_info }) {
    needSystem(player, 'SYS_OPEN_XUANCHUAN');
    const { data, world } = player;
    const gig = gigAt(player, pos);
    // Empty parts are dropped, so " 3,7," gives 3 and 7.
    const stars = star_info.trim().split(',').filter(Boolean).map(Number);
    if (!gig || data.GetTongGaoState(pos) !== GIG_IDLE || stars.length !== gig.star || new Set(stars).size !== stars.length) throw new Refusal();
    if (!stars.every((star) => fitsGig(gig, starAt(player, star)))) throw new Refusal();
    pay(player, [item.gigInvitation, 1]);
    data.SetTongGaoStar(pos, stars.join());
    // The table counts in minutes: a time of 30 ends 1800 seconds from now.
    data.SetTongGaoTime(pos, world.seconds + 60 * gig.time);
    data.SetTongGaoState(pos, GIG_RUNS);
  },

  speed_tonggao(player, { pos }) {
    const { data, world } = player;
    const left = data.GetTongGaoTime(pos) - world.seconds;
    if (!gigAt(player, pos) || data.GetTongGaoState(pos) !== GIG_RUNS || left <= 0) throw new Refusal();
    pay(player, [item.diamonds, hurryPrice(left)]);
    data.SetTongGaoTime(pos, world.seconds);
  },

  lingqu_tonggao(player, { pos }) {
    const { data, world } = player;
    const gig = gigAt(player, pos);
    // Collecting opens as soon as no more than GIG_DONE seconds are left.
    if (!gig || data.GetTongGaoState(pos) !== GIG_RUNS || data.GetTongGaoTime(pos) - world.seconds > GIG_DONE) throw new Refusal();
    // A second request finds the slot idle and is refused, so a gig pays once.
    data.SetTongGaoState(pos, GIG_IDLE);
    data.SetTongGaoStar(pos, '');
    data.SetTongGaoTotalCount(data.GetTongGaoTotalCount() + 1);
    const got = give(player, gigReward(gig, data));
    deal(player, [pos]);
    count(player, 'gigs');
    player.tell(GIG_PAID, got);
  },
};

export const gigHooks: Hooks = {
  enter(player) {
    const { data, world } = player;
    // Nobody works longer because the clock was ahead.
    for (const slot of slots) data.SetTongGaoTime(slot, Math.min(data.GetTongGaoTime(slot), world.seconds + 60 * (gigAt(player, slot)?.time ?? 0)));
    const empty = idleSlots(player).filter((slot) => !gigAt(player, slot));
    if (empty.length) deal(player, empty);
  },
  /** The department opens: its first offers are for the stars whom the player has by now. */
  counted(player, deed) {
    if (deed === 'publicity' && !player.data.GetTongGaoTotalCount()) deal(player, idleSlots(player));
  },
  turns: [
    {
      hour: 21,
      clears: { name: 'gigs', numbers: ['TongGaoRefreshCount'] },
      begin: (player) => fillUp(player, item.gigInvitation, vipRow(player.data.GetVip()).notice_max),
    },
  ],
};
