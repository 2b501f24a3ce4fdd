/*
 * Plays venue contests through the client's network calls against a server world whose clock the
 * tests move by hand. Each test gets a new world; players join it, look at a venue, contest it and
 * let hours pass, and then dollars, letters and star marks are compared. An opponent or absent
 * director matters as much as the one who asks, so games are left and entered again within a test.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import { item } from '../../../src/game/data/item';
import { venuesOf } from '../../../src/game/data/market/marketRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { loadTables } from '../../../test/support/tables';
import type { TourAttackResult, TourGymInfo, TourInfo } from '../../../src/game/data/market/tourRecords';
import { VENUE_CONTESTED, VENUES_SEEN, type Told } from '../../../src/hanlder/results';
import type { Kind } from '../../../src/hanlder/kind';
import type { Network } from '../../../src/core/Network';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';
import { setAttributes, signStar } from '../star/starRecords';

const HOUR = 3600;
/**
 * A function, because the tables are loaded in beforeAll, after this line has run.
 */
const venue = () => venuesOf(1, 6)[5];
/** Two signed stars. */
const LINE = [6, 7];

let world: World;
/** A player who can go on tour, with a director who makes all stars so strong. */
function comes(name: string, strength: number): TestGame {
  const game = new TestGame(world, name);
  game.change((player) => {
    player.data.SetCurJieQu(5);
    player.data.SetQiYeBuildLevel(3, 2);
    give(player, [item.marketTicket, 60]);
    for (const star of LINE) signStar(player, star);
    [0, 1, 2, 3, 4].forEach((type) => player.data.SetDirectorAttr(type, strength));
  });
  return game;
}
beforeAll(loadTables);
beforeEach(() => {
  // Months count from zero, so this is the first of May at ten in the morning, eleven hours before
  // the contest counts are cleared at 21.
  world = new World({ clock: new Clock(new Date(2030, 4, 1, 10).getTime()) });
});

/** Asks, and reads the answer. */
function answer<Data, K extends Kind>({ app }: TestGame, told: Told<Data, K>, ask: (network: Network) => void): Data | undefined {
  let heard: Data | undefined;
  const hear = (_kind: number, record: object) => (heard = told.read((record as Record<string, string>)[told.field]));
  app.network.addHanlder(told.kind, hear, hear as never);
  ask(app.network);
  // Gives the reply 100 milliseconds to arrive. If none has come by then, as after a refusal, the
  // result stays undefined.
  world.clock.advance(100);
  app.network.removeHanlder(told.kind, hear, hear as never);
  return heard;
}
const look = (game: TestGame) => answer(game, VENUES_SEEN, (network) => network.call_tour_query_gym(1, 6, 0, ''))!.info[5];
function contest(game: TestGame, { id, guid }: TourGymInfo, stars = LINE): TourAttackResult | undefined {
  // The score sent along is a dummy: the server reads just the ids and works out the scores
  // itself.
  return answer(game, VENUE_CONTESTED, (network) => network.call_tour_attack(id, guid, JSON.stringify(stars.map((star) => ({ id: star, score: 1 })))));
}
const held = ({ app }: TestGame, place = 0) => readRecord<TourInfo>(app.player!.GetTourInfo(place));

it('lets two players take a venue from each other, while one of them is away', () => {
  const ada = comes('Ada', 1e5);
  const town = look(ada);
  // The same star twice is refused before the price is taken. The check after the next contest
  // confirms it: one contest counted, and 58 of 60 tickets left.
  expect(contest(ada, town, [6, 6])).toBeUndefined();
  expect(contest(ada, town)).toMatchObject({ opt_type: 0, result: 1 });
  expect([look(ada).guid, held(ada)?.id, ada.app.player!.GetTourCount(), countOf(ada.player, item.marketTicket)]).toEqual([ada.player.id, venue().id, 1, 58]);
  // Who performs there can't perform elsewhere.
  expect(contest(ada, { ...town, id: venue().id - 1 })).not.toMatchObject({ opt_type: 0 });
  // Nobody can contest their own venue, which is answered before protection is looked at.
  expect(contest(ada, look(ada))).toEqual({ opt_type: 2 });
  ada.leave();

  const bob = comes('Bob', 3e5);
  // Bob still names the holder from before Ada's victory, so he is told who stands there now. With
  // the right name he then meets the half hour of protection.
  expect(contest(bob, town)).toMatchObject({ opt_type: 3, t_info: { guid: ada.player.id } });
  expect(contest(bob, look(bob))).toMatchObject({ opt_type: 4 });
  const before = countOf(ada.player, item.dollars);
  // Seven hours are well past the protection, yet short of the eight for which a lead of one holds
  // a venue.
  bob.sleep(7);
  expect(contest(bob, look(bob))).toMatchObject({ opt_type: 0, result: 1 });
  expect(held(bob)?.id).toBe(venue().id);

  // What it had earned until then was paid, and one letter tells of both.
  expect(Math.round((countOf(ada.player, item.dollars) - before) / venue().times_award)).toBe(7);
  const back = new TestGame(world, 'Ada');
  // Star marks count from zero, so 5 stands for star 6.
  expect([held(back), back.player.star.IsStarTour(5), back.player.mail.GetMailDetail(0)]).toEqual([undefined, false, expect.stringMatching(/入账.*Bob.*夺走/)]);
});

it('promises a venue only if the stars whom one tap sends win it', () => {
  const ada = comes('Ada', 0);
  const { marketMgr, starMgr } = ada.app;
  const weak = { ...look(ada), id: venuesOf(1, 1)[0].id, score: 1 };
  // A function, so that the scores are taken after the star below has been raised.
  const strongest = () => marketMgr.calcStarScore(starMgr.starList, true, (_, value) => value).sort((one, other) => other - one);
  // Whoever comes last in the roster is the best by far.
  const { starId, index } = starMgr.starList.at(-1)!;
  ada.change((player) => {
    player.star.SetStarLv(index, 100);
    setAttributes(player, starId);
  });
  // The second venue asks for what the best star scores alone. It must not be promised, though
  // that star is in the roster.
  expect([marketMgr.canWin(weak), marketMgr.canWin({ ...weak, score: strongest()[0] })]).toEqual([true, false]);
});

// The columns are lead, hours away, hours paid and whether the venue is still held. Before the end
// whole periods of six hours count, so 6.1 pays 6 and 5.9 nothing. A lead of 1 ends the stay after
// 8 hours, so 9 pay 8; a lead of 9 would give 72 but is capped at 24.
it.each([
  ['before the first payout', 1, 5.9, 0, true],
  ['after it', 1, 6.1, 6, true],
  ['when it is over', 1, 9, 8, false],
  ['after a long absence, and a clear victory', 9, 200, 24, false],
])('pays for hours of absence: %s', (_when, lead, hours, paid, stays) => {
  const ada = comes('Ada', 1e5);
  // Its department adds to it.
  ada.change(({ data }) => data.SetQiYeBuildLevel(3, 11));
  contest(ada, look(ada));
  // The real lead depends on the scores of the battle, so the end is rewritten to the one that the
  // row's lead would give.
  ada.change(({ data }) => data.SetTourInfo(0, JSON.stringify({ ...held(ada), end_tm: held(ada)!.award_tm + Math.min(24, 8 * lead) * HOUR })));
  const before = countOf(ada.player, item.dollars);
  ada.leave();
  ada.sleep(hours);
  const back = new TestGame(world, 'Ada');
  expect([countOf(back.player, item.dollars) - before, !!held(back), back.player.star.IsStarTour(5)]).toEqual([
    Math.floor(paid * venue().times_award * (1 + companyBonus(ada.player.data, BuildAttrKind.MARKET) / 100)),
    stays,
    stays,
  ]);
});

it('tells those who are there when their stars come home', () => {
  const ada = comes('Ada', 1e5);
  contest(ada, look(ada));
  const { end_tm } = held(ada)!;
  // Record times are in seconds, the clock runs in milliseconds. Ada stays in the game from ten
  // seconds before the end to ten after it, so the letter must come without a new entry.
  ada.sleepUntil((end_tm - 10) * 1000);
  expect(held(ada)).toBeDefined();
  world.clock.advance(20_000);
  expect([held(ada), [0, 1].map((letter) => ada.player.mail.GetMailDetail(letter)).join()]).toEqual([undefined, expect.stringMatching(/入账.*圆满结束/)]);
});
