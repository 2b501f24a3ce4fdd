/*
 * Plays a client against a world and checks both wheels through the requests and answers that a
 * player would use. A table describes the wheels as functions, so that the shared tests run once
 * for either of them, while the later tests turn just the wheel for all. A test prepares the
 * player with game.change, spins or opens chests through game.ask, and compares the told lines
 * with diamonds, counters and the jackpot. Where the outcome must be known, Math.random is
 * replaced for a while. The clock matters too, since a win leaves the jackpot some time after its
 * draw.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { openingPrizes, starOfWheel, sharesWorth } from '../../../src/game/data/event/wheelRules';
import { ACT_BIT_IS_DIAL } from '../../../src/game/object/slots/activity';
import { BIT_IS_KFZPBD } from '../../../src/game/object/slots/playerdata';
import { Protocols } from '../../../src/hanlder/Protocols';
import type { WheelDraw } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { lotsOf } from '../drops';
import { countOf, give } from '../items';
import { signStar } from '../star/starRecords';

/** The themed event whose record is tested. */
const EVENT = 0;

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(new Date(2030, 4, 1, 12).getTime()) }));
  // Both wheels must be open: the one for all until a day from now, and the themed event since ten
  // seconds ago.
  game.change(({ data, activity, world: { seconds } }) => {
    data.SetCXEndTime(seconds + 86400);
    activity.SetActId(EVENT, 1);
    activity.SetActStartTm(EVENT, seconds - 10);
    activity.SetActEndTm(EVENT, seconds + 86400);
    activity.SetActDialId(EVENT, 1);
  });
});
/**
 * Read anew at each use, because every test gets another game and a stored player would belong to
 * the old one.
 */
const me = () => game.app.player!;
const board = () => game.app.globalMgr.globalObj;

/** Both wheels: what they are asked for, and what they hold. */
const wheels = [
  {
    name: 'the wheel for all',
    spins: (times: number) =>
      game.ask((network) => {
        for (let spin = 0; spin < times; spin++) network.call_open_sys_zhuanpan();
      }),
    chest: (id: number) => game.ask((network) => network.call_open_sys_reward(id)),
    prizes: () => openingPrizes(me().GetOpenSysZhuanPanId()),
    jackpot: () => board().GetXSZPJiangChi(),
    drawn: () => me().GetNewOpenSysZhuanPanCount(),
    results: ['OPENING_DRAWN', 'OPENING_COUNT_PAID'],
  },
  {
    name: 'the wheel of a themed event',
    spins: (times: number) =>
      game.ask((network) => {
        // Type 3 turns the themed wheel and type 12, below, opens one of its chests; the id counts
        // for the chest alone.
        for (let spin = 0; spin < times; spin++) network.call_yunying_huodong_base(EVENT, 3, 0, 0);
      }),
    chest: (id: number) => game.ask((network) => network.call_yunying_huodong_base(EVENT, 12, id, 0)),
    prizes: () => Template.getHd_zpTempById(1)!.reward,
    jackpot: () => board().GetYunYingZpJiangChi(0),
    drawn: () => game.app.activityMgr.GetActDialCount(EVENT),
    results: ['EVENT_PAID', 'WHEEL_COUNT_PAID'],
  },
];

it.each(wheels)('$name takes a coin or diamonds, and opens a chest for draws, once', ({ spins, chest, drawn, results }) => {
  game.change((player) => give(player, [item.wheelCoin, 1, item.diamonds, 200]));
  const diamonds = me().GetDiamond();
  const paid: number[] = [];
  for (let turn = 0; turn < 2; turn++) {
    const before = me().GetDiamond();
    const [told] = spins(1);
    // The line is the name of the answer, a space and the JSON, hence one character more than the
    // name is cut off.
    const { temp_award, result } = JSON.parse(told.slice(results[0].length + 1)) as WheelDraw;
    expect(told.startsWith(results[0])).toBe(true);
    // Diamonds that were won are added back to find the price. Paying 100 and winning 60 lowers
    // the balance by 40, and 40 + 60 is 100 again.
    paid.push(before - me().GetDiamond() + (temp_award[0] === item.diamonds ? result[1] : 0));
  }
  expect([paid, drawn()]).toEqual([[0, 100], 2]);
  // Two draws do not earn the first chest, the third does, and a second request for it is not
  // answered.
  expect(chest(1)).toEqual([]);
  game.change((player) => give(player, [item.wheelCoin, 1]));
  spins(1);
  const [opened] = chest(1);
  expect([opened.slice(0, results[1].length), chest(1)]).toEqual([results[1], []]);
  // One diamond short of a draw and without a coin, the request gets no answer, and the count of
  // draws stays at 3.
  game.change(({ data }) => data.SetDiamond(99));
  expect([spins(1), drawn(), diamonds > 0]).toEqual([[], 3, true]);
});

it.each(wheels)('$name draws ten thousand times by its weights, and gives fewer diamonds than it takes, however fast', ({ spins, chest, prizes, jackpot }) => {
  let luck = 0;
  // Numbered lots in place of chance make the ten thousand draws repeatable, so the limits below
  // cannot fail by bad luck.
  vi.spyOn(Math, 'random').mockImplementation(() => lot('luck', luck++));
  // Enough for 10,000 draws at 100 diamonds, even if none of them won anything back.
  game.change((player) => give(player, [item.diamonds, 1_000_000]));
  const before = me().GetDiamond();
  const won = new Map<string, number>();
  // Clients reckon with the jackpot that they see when they hear of a draw.
  const wrong: WheelDraw[] = [];
  game.network.addHanlder(Protocols.SMSG_OPERATION_FAILED, game, (_, { data }) => {
    if (!data.startsWith('{')) return;
    const drawn = JSON.parse(data) as WheelDraw;
    // The prize names shares of the jackpot, the result the diamonds really given. Both agree only
    // if the client still sees the jackpot that the server reckoned with.
    if (drawn.temp_award[0] === item.diamonds && sharesWorth(drawn.temp_award, jackpot())[1] !== drawn.result[1]) wrong.push(drawn);
  });
  for (let round = 0; round < 2; round++) {
    for (const told of spins(5000)) {
      const { temp_award } = JSON.parse(told.slice(told.indexOf('{'))) as WheelDraw;
      won.set(`${temp_award}`, (won.get(`${temp_award}`) ?? 0) + 1);
    }
    // Gives the wins of this round time to leave the jackpot before its size is checked.
    game.world.clock.advance(3000);
    expect(jackpot()).toBeLessThan(42_000);
  }
  // The chests are opened before the balance is compared, so that their diamonds count among what
  // the wheel gives.
  for (let id = 1; id <= 7; id++) chest(id);
  vi.restoreAllMocks();
  expect(wrong).toEqual([]);
  expect(me().GetDiamond()).toBeLessThan(before);
  // The weights are parts of 10,000, so after as many draws a weight is also the expected number
  // of wins. A prize of weight 100 may come between 51 and 149 times.
  for (const { item: id, count, weight } of lotsOf(prizes())) {
    // Five times the usual scatter.
    expect(Math.abs((won.get(`${id},${count}`) ?? 0) - weight)).toBeLessThan(5 * Math.sqrt(weight));
  }
});

it('tells the shares of the jackpot in a chest, whatever lies beside them', () => {
  game.change(({ data }) => data.SetNewOpenSysZhuanPanCount(10_000));
  const rich = Template.data.tb_kf_qmcj.filter(({ award }) => award.includes(item.diamonds));
  // The whole line is compared: the diamonds must appear as shares, and the other goods with their
  // counts unchanged.
  expect(rich.map(({ id }) => wheels[0].chest(id))).toEqual(rich.map(({ award }) => [`OPENING_COUNT_PAID ${JSON.stringify(award)}`]));
});

it('gives a voucher to whoever has the star of the wheel, and shows it there', () => {
  const star = starOfWheel(openingPrizes(0))!;
  const isShown = () => [me().GetPlayerBit(BIT_IS_KFZPBD), game.app.activityMgr.GetActBit0(EVENT, ACT_BIT_IS_DIAL)];
  expect(isShown()).toEqual([false, false]);
  game.change((player) => {
    signStar(player, star.pos);
    give(player, [item.wheelCoin, 1]);
  });
  // Signing the star sets the mark without entering again, and only on the wheel that holds this
  // star.
  expect(isShown()).toEqual([true, false]);
  // 10 of 10,000 are the great share, the next 10 the star.
  vi.spyOn(Math, 'random').mockReturnValue(0.0015);
  const [told] = wheels[0].spins(1);
  vi.restoreAllMocks();
  // The wheel still says that it stopped at the star, while the result names the voucher that was
  // given for it.
  expect(JSON.parse(told.replace('OPENING_DRAWN', ''))).toEqual({ temp_award: [star.id, 1], result: [item.starVoucher, 1], is_wanneng: 1 });
  expect(countOf(game.player, item.starVoucher)).toBe(1);
});

it('takes a win out of the jackpot only when the winner has heard of it', () => {
  game.change((player) => give(player, [item.wheelCoin, 1]));
  // A lot of 0 falls on the first prize, the great share.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const before = me().GetDiamond();
  wheels[0].spins(1);
  // The win is a fifth of the jackpot, 20,025 / 5 = 4005, and for now the board shows the jackpot
  // undiminished.
  expect([me().GetDiamond() - before, board().GetXSZPJiangChi()]).toEqual([4005, 20_025]);
  game.world.clock.advance(3000);
  vi.restoreAllMocks();
  // After three seconds the win is gone from it: 20,025 - 4005 = 16,020.
  expect(board().GetXSZPJiangChi()).toBe(16_020);
});
