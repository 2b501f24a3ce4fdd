/*
 * Lets players turn two wheels, one for all and one of the themed event, and opens chests for the
 * number of draws. Both wheels share one way of drawing: pay, feed the jackpot, draw by weight,
 * then give the prize, a part of the jackpot or a voucher. Each wheel has its own jackpot, draw
 * count and flags for opened chests, which are kept in the player's records. Hooks refresh the
 * marks for stars, let the town play along in the jackpots that present players can win, and send
 * unopened chests of the themed wheel by letter when its event ends.
 */
import { item } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { Template, type Row } from '../../../src/game/data/Template';
import { drawCost, openingPrizes, starOfWheel } from '../../../src/game/data/event/wheelRules';
import { ACT_BIT_IS_DIAL, ACTIVITY_TYPE_CJZP, ACTIVITY_TYPE_ZPCSJL } from '../../../src/game/object/slots/activity';
import { BIT_IS_KFZPBD, SYSTEM_HD_TYPE_MERGE } from '../../../src/game/object/slots/playerdata';
import { EVENT_PAID, OPENING_COUNT_PAID, OPENING_DRAWN, WHEEL_COUNT_PAID, type WheelDraw } from '../../../src/hanlder/results';
import { feedJackpot, jackpotHooks, OPENING_POT, openJackpots, playAlong, takeShares } from './jackpots';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { draw, lotsOf } from '../drops';
import type { Hooks } from '../hooks';
import { countOf, giveFinds, pay } from '../items';
import { sendGoods } from '../people/letters';
import { isSigned } from '../star/starRecords';
import { needPanel, eventFor, setOf } from './themedEvents';

/** Seconds between two times that the town turns the wheels. */
const TOWN_TURNS = 30;

// ---- Drawing ----------------------------------------------------------------------------------------------------------------

/** Whether somebody has the greatest star of a wheel, and gets a voucher instead. */
function hasStar(player: Player, prizes: readonly number[]): boolean {
  // A wheel without a star, or an empty list of prizes, counts as not having it.
  const star = starOfWheel(prizes);
  return !!star && isSigned(player, star.pos);
}

/**
 * The common draw of both wheels. The caller checks that the wheel runs and counts the draw; what
 * is returned goes to the client as it is.
 */
function turn(player: Player, prizes: readonly number[], pot: number): WheelDraw {
  const { coin, coins, held, diamonds } = drawCost((id) => countOf(player, id));
  // Coins go first, as far as they are held, and diamonds pay for what is missing. With one coin a
  // draw costs that coin and no diamonds, without any it costs 100 diamonds. Paying comes before
  // all else, so that nobody draws or feeds the jackpot for nothing.
  pay(player, [coin.id, Math.min(held, coins), item.diamonds, diamonds]);
  // Fed before the shares are taken, so a winner's own draw already counts in the jackpot that is
  // shared.
  feedJackpot(player.world, pot);
  const won = draw(lotsOf(prizes));
  // On a wheel without a star the right side is undefined, which no prize equals, so there is no
  // voucher.
  const voucher = won.item === starOfWheel(prizes)?.id && hasStar(player, prizes);
  const goods = voucher ? [item.starVoucher, 1] : takeShares(player.world, pot, [won.item, won.count]);
  // The first field is where the wheel stopped, the second what the player really got. They differ
  // for a voucher and for shares of the jackpot.
  return { temp_award: [won.item, won.count], result: giveFinds(player, goods), is_wanneng: voucher ? 1 : 0 };
}

// ---- The wheels -------------------------------------------------------------------------------------------------------------

const openingRuns = ({ data, world }: Player): boolean => world.seconds <= data.GetCXEndTime();

/**
 * An event without a wheel has an empty list, in which markStars finds no star.
 */
const themedPrizes = ({ activity }: Player, event: number): readonly number[] => Template.getHd_zpTempById(activity.GetActDialId(event))?.reward ?? [];

/** Notes whose star is on a wheel already: the wheel shows a voucher instead. */
function markStars(player: Player): void {
  const { data, activity } = player;
  // Worked out from the present wheel and stars each time, so a mark also goes away when another
  // wheel takes the place of the old one.
  data.SetPlayerBit(BIT_IS_KFZPBD, hasStar(player, openingPrizes(data.GetOpenSysZhuanPanId())));
  const event = eventFor(player);
  // A negative number means that no themed event is there, and so no record to mark.
  if (event >= 0) activity.SetActBit0(event, ACT_BIT_IS_DIAL, hasStar(player, themedPrizes(player, event)));
}

/** The jackpots of the wheels that somebody can turn now. */
function potsOf(player: Player): number[] {
  const event = eventFor(player);
  // A wheel that is not running adds nothing, so the town leaves its jackpot alone.
  return [...(openingRuns(player) ? [OPENING_POT] : []), ...(setOf(player, event, ACTIVITY_TYPE_CJZP) ? [player.activity.GetActUseIndex(event)] : [])];
}

/** What a chest was opened for, with its shares of the jackpot instead of their worth: clients work that out themselves. */
const inShares = (got: readonly number[], award: readonly number[]): number[] =>
  got.map((count, place) => (place % 2 && got[place - 1] === item.diamonds ? valueIn(award, item.diamonds) : count));

/** What a chest of the wheel for all holds in the present event. */
const chestAward = ({ data }: Player, { award, he_award }: Row<'tb_kf_qmcj'>): readonly number[] =>
  data.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE ? he_award : award;

/** What lies in the chests that a player has earned at that wheel, and not opened until its event ended. */
export function wheelChestsLeft(player: Player): number[] {
  const { data, world } = player;
  // Ids begin at 1 and flags at 0, hence id - 1. Whether the event still runs is not asked, as
  // this is meant for the time after it.
  const chests = Template.data.tb_kf_qmcj.filter(({ id, time }) => data.GetNewOpenSysZhuanPanCount() >= time && !data.GetOpenSysRewardFlag(id - 1));
  // The flags are set here, so a second call returns nothing. Whoever calls this must hand over
  // the goods, or they are lost.
  for (const { id } of chests) data.SetOpenSysRewardFlag(id - 1, true);
  return chests.flatMap((chest) => takeShares(world, OPENING_POT, chestAward(player, chest)));
}

/**
 * The index is the place of the event's record, and the id names the chest. Turning the wheel
 * needs the index alone.
 */
interface EventRequest {
  index: number;
  id: number;
}

/** The two wheels of the events: one for all, and that of the themed event. */
export const eventWheels: Rules = {
  open_sys_zhuanpan(player) {
    const { data } = player;
    if (!openingRuns(player)) throw new Refusal();
    // The count goes up before turn can refuse for want of diamonds. The tests expect it unchanged
    // after such a refusal.
    data.SetNewOpenSysZhuanPanCount(data.GetNewOpenSysZhuanPanCount() + 1);
    player.tell(OPENING_DRAWN, turn(player, openingPrizes(data.GetOpenSysZhuanPanId()), OPENING_POT));
    // Comes after the draw, which may have changed what the player has.
    markStars(player);
  },

  open_sys_reward: claim<{ id: number }, Row<'tb_kf_qmcj'>>({
    row({ id }, player) {
      const row = Template.getKf_qmcjTempById(id);
      // A copy with the award of the present event, so that reward and told need not choose again
      // and the row of the table keeps its own.
      return row && { ...row, award: [...chestAward(player, row)] };
    },
    ready: (player, { time }) => openingRuns(player) && player.data.GetNewOpenSysZhuanPanCount() >= time,
    mark: ['OpenSysRewardFlag', ({ id }) => id - 1],
    reward: ({ world }, { award }) => takeShares(world, OPENING_POT, award),
    // If a chest gave 4005 diamonds and 2 of something else, the client hears the shares from the
    // award in place of 4005, and the 2 as it is.
    told: (player, got, { award }) => player.tell(OPENING_COUNT_PAID, inShares(got, award)),
  }),

  [`yunying_huodong_base ${ACTIVITY_TYPE_CJZP}` as const](player: Player, { index }: EventRequest) {
    const { activity } = player;
    // The returned set is not needed here, since the prizes come from the dial id in the event's
    // record.
    needPanel(player, index, ACTIVITY_TYPE_CJZP);
    activity.SetActDialCount(index, activity.GetActDialCount(index) + 1);
    player.tell(EVENT_PAID, turn(player, themedPrizes(player, index), activity.GetActUseIndex(index)));
    markStars(player);
  },

  [`yunying_huodong_base ${ACTIVITY_TYPE_ZPCSJL}` as const]: claim<EventRequest, Row<'tb_hd_cjzp'>>({
    // Only the present event is accepted. The functions below ask eventFor again instead of
    // reading the index, and this check makes both the same.
    row: ({ index, id }, player) => (index === eventFor(player) ? Template.getHd_cjzpTempById(id) : null),
    // The row must belong to the set of chests of this event, because the table holds those of
    // other sets too.
    ready: (player, { type, goal }) =>
      type === setOf(player, eventFor(player), ACTIVITY_TYPE_ZPCSJL) && player.activity.GetActDialCount(eventFor(player)) >= goal,
    mark: {
      has: (player, { id }) => player.activity.GetActDialBit(eventFor(player), id - 1),
      set: (player, { id }) => player.activity.SetActDialBit(eventFor(player), id - 1, true),
    },
    // The shares come from the same jackpot that the draws of this event feed.
    reward: (player, { reward }) => takeShares(player.world, player.activity.GetActUseIndex(eventFor(player)), reward),
    told: WHEEL_COUNT_PAID,
  }),
};

/**
 * The jackpot hooks are spread first, so a hook of the same name below takes the place of theirs
 * and does not run beside it.
 */
export const eventWheelHooks: Hooks = {
  ...jackpotHooks,
  /** Chests of its wheel that were earned and not opened. */
  eventOver(player, record) {
    const { activity, world } = player;
    // Everything here goes by the record that has ended and not by eventFor, which tells the
    // present event.
    const set = setOf(player, record, ACTIVITY_TYPE_ZPCSJL);
    const chests = Template.data.tb_hd_cjzp.filter(
      ({ id, type, goal }) => type === set && activity.GetActDialCount(record) >= goal && !activity.GetActDialBit(record, id - 1),
    );
    // Marked as opened before the goods are sent, so that the same chests are not found a second
    // time.
    for (const { id } of chests) activity.SetActDialBit(record, id - 1, true);
    const goods = chests.flatMap(({ reward }) => takeShares(world, activity.GetActUseIndex(record), reward));
    sendGoods(player, '转盘宝箱送到', '活动结束啦！没来得及打开的转盘宝箱都在这里。', goods);
  },
  enter(player) {
    openJackpots(player.world);
    markStars(player);
  },
  turns: [{ hour: 0, begin: markStars }],
  beats: [
    {
      every: TOWN_TURNS,
      run(world) {
        // The set keeps one turn for each jackpot, however many can win it: two players at the
        // same two wheels give four entries but two jackpots. Sessions without a player are passed
        // over, and with nobody there the town does not play.
        for (const pot of new Set([...world.sessions].flatMap(({ player }) => (player ? potsOf(player) : [])))) playAlong(world, pot);
      },
    },
  ],
  counted(player, deed) {
    // A new star may be the one on a wheel, so the marks change at once and not just at midnight.
    if (deed === 'stars') markStars(player);
  },
};
