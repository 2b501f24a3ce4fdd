/*
 * Plays the shops of one event through a test client: packs at a discount, exchanges, and group
 * offers whose price falls. The clock of the world is moved by hand, because limits renew by day
 * and the group offer settles only after the event. Requests through base return the number of
 * answers, so 1 stands for success and 0 for a refusal.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { cashBack, type GroupOffers } from '../../../src/game/data/event/eventShops';
import { item, pack } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { GROUP_OFFERED } from '../../../src/hanlder/results';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';

/** The event that has all of them, as its client finds it, and the sets of their rows. */
const EVENT = 3;
/**
 * Requests of an event count its records from 0, while the group offers take the event itself.
 */
const RECORD = EVENT - 1;
const [SET, GROUP_SET] = [3, 1];
/** Day 0 is the one on which the server opens; the event runs from the first to the fifth. */
const at = (day: number, hour: number) => new Date(2030, 4, 1 + day, hour).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(0, 10)) }));
  goTo(1, 10);
  game.change(({ data }) => data.SetDiamond(5000));
});
const goTo = (day: number, hour: number): void => game.sleepUntil(at(day, hour));
const base = (type: number, id: number, index = RECORD) => game.ask((network) => network.call_yunying_huodong_base(index, type, id, 0)).length;
const diamonds = () => game.app.player!.GetDiamond();

it('sells packs at their discount, so many a day, and what they hold', () => {
  const row = Template.data.tb_hd_qmlb.find(({ type }) => type === SET)!;
  const other = Template.data.tb_hd_qmlb.find(({ type }) => type !== SET)!;
  // The entries run from left to right, so the diamonds are read after three requests of which
  // only the first may cost anything. The rebate is the percentage to pay: 200 at 30 would cost
  // 60.
  expect([base(9, row.id), base(9, other.id), base(9, row.id, RECORD - 1), diamonds()]).toEqual([1, 0, 0, 5000 - Math.floor((row.price * row.rebate) / 100)]);
  // Starts at 1 because one pack was already bought above.
  for (let time = 1; time < row.time; time++) base(9, row.id);
  expect(base(9, row.id)).toBe(0);
  goTo(2, 1);
  expect(base(9, row.id)).toBe(1);
});

it('turns what an event collects into something else', () => {
  const wish = Template.data.tb_hd_qmfl.find(({ type, award }) => type === SET && award[0] === item.drawTicket)!;
  expect(base(5, wish.id)).toBe(0);
  // Just enough for one exchange, so the second has to fail.
  game.change((player) => give(player, wish.need));
  const tickets = countOf(game.player, item.drawTicket);
  expect([base(5, wish.id), base(5, wish.id), countOf(game.player, item.drawTicket) - tickets]).toEqual([1, 0, wish.award[1]]);
});

it('gets cheaper the more people buy, and pays back by letter what was paid too much', () => {
  let offers: GroupOffers = {};
  // Keeps the latest offers told, which look() reads after asking.
  game.network.addHanlder(GROUP_OFFERED.kind, null, (_kind: unknown, answer: unknown) => (offers = GROUP_OFFERED.read((answer as { data: string }).data)!));
  const look = () => {
    game.ask((network) => network.call_query_tuangou_libao(EVENT, GROUP_SET, ''));
    return offers[pack(2)];
  };
  const first = look();
  const buy = (good: number) => game.ask((network) => network.call_tuangou_libao(EVENT, good)).length;
  // Five goods are on offer and pack 1 is not among them, so only pack 2 is paid, at the price
  // seen before.
  expect([Object.keys(offers).length, buy(pack(2)), buy(pack(1)), 5000 - diamonds()]).toEqual([5, 1, 0, first.discount_price]);
  goTo(5, 23);
  const last = look();
  // The count goes far beyond the single purchase made here, and buy_info remembers the price that
  // was paid.
  expect([last.buy_count > 1200, last.discount_price < first.discount_price, last.buy_info]).toEqual([true, true, [first.discount_price]]);
  const missing = cashBack(offers);
  // The player is away when the event ends, so the letter has to be written without them.
  game.leave();
  // Months later the letter is still there.
  goTo(100, 12);
  game = new TestGame(game.world);
  const letters = Array.from({ length: 20 }, (_, place) => place).filter((place) => game.player.mail.GetMailTitle(place) === '团购返现');
  // Exactly one letter, and the money back is the first price less the last.
  expect([letters.length, missing]).toEqual([1, first.discount_price - last.discount_price]);
});
