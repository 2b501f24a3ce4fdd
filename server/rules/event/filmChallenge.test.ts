/*
 * Plays the film challenge from its start to its reward, with a client and a world whose clock the
 * tests move. The helper shoot makes a whole film for the present challenge, sets beforehand what
 * the day has brought, and at the end lets the client judge the day. Most tests then ask for the
 * win and look at the challenge id, which becomes PASSED_TODAY until the next midnight. Others let
 * the event end during a film, or leave the win unclaimed, and expect the reward to come by
 * letter.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { lentFor, lentStar, PASSED_TODAY } from '../../../src/game/data/event/filmChallenge';
import { EXTRA, rolesOf } from '../../../src/game/data/film/filmCast';
import type { FilmResultInfo, FilmScenarioInfo } from '../../../src/game/data/film/filmRecords';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import {
  BIT_IS_PVE_GIFT_1,
  BIT_IS_PVE_GIFT_2,
  BIT_IS_PVE_GIFT_3,
  FILM_STATE_REST,
  FILM_STATE_START,
  SYSTEM_HD_TYPE_OPEN,
} from '../../../src/game/object/slots/playerdata';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { give } from '../items';
import { signStar } from '../star/starRecords';

/** Pages that tell how the film did, and that offer the challenge. */
const JUDGED = 'general 182';
/**
 * Just the beginning of the page's text, which goes on with more, so it is compared with
 * startsWith.
 */
const OFFERED = 'general 111';

/**
 * Kept beside the game, because the last test leaves and comes back to the same world.
 */
let world: World;
let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  world = new World({ clock: new Clock(new Date(2026, 5, 1, 12).getTime()) });
  game = new TestGame(world);
  Object.assign(game.app, { passExamine: true });
  game.change((player) => {
    player.data.SetNewYinDaoId(guideSteps.GUID_TYPE_END);
    player.data.SetCurJieQu(3);
    player.data.SetSystemHuoDongState(SYSTEM_HD_TYPE_OPEN);
    // Pairs of item and count: 1000 of item 1, a billion of item 2 and 9 of item 4.
    give(player, [1, 1000, 2, 1e9, 4, 9]);
  });
});

const me = () => game.app.player!;
/**
 * Rows are numbered from 1, and without a number this is the first challenge.
 */
const row = (id = 1) => Template.getKf_pveTempById(id)!;
const read = <T>(text: string) => JSON.parse(text) as T;
/**
 * Looks at the first twenty places of the mail and counts the letters with the title of the
 * challenge's reward.
 */
const letters = () => Array.from({ length: 20 }, (_, place) => game.player.mail.GetMailTitle(place)).filter((title) => title === '票房挑战奖励').length;
const wakeAt = (day: number, hour: number): void => game.sleepUntil(new Date(2026, 5, day, hour).getTime());

/** Shoots the film of the challenge with the star on loan and nobody else, on a day that has brought so much before. Returns what its cast gave. */
function shoot(before = 0, meanwhile = (): void => {}): number[][] {
  // The challenge must be open when this is called, as its id chooses the script. PASSED_TODAY
  // stands for no film.
  const script = Template.getJubenTempById(row(me().GetPveId()).juben_id)!;
  // Set before the film, whose own takings are added to it. Given the whole goal, the film wins
  // however little it brings.
  game.change(({ data }) => data.SetTodayTicket(before));
  game.ask((network) => network.call_film_ready());
  const offers = read<FilmScenarioInfo[]>(me().GetFilmAllScenarioInfo());
  // The request counts the offers from 1, so a script that was not offered would be sent as 0.
  game.ask((network) => network.call_film_scenario(offers.findIndex(({ id }) => id === script.id) + 1, 'A'));
  // Goes through the roles in order: the star on loan where the challenge lends one, an extra
  // everywhere else.
  const cast = Array.from({ length: rolesOf(script) }, (_, role) => lentFor(row(me().GetPveId()), role) || EXTRA);
  const dollars = me().GetDollar();
  // Runs when the cast is chosen but not yet sent, the moment at which some tests let the event
  // end.
  meanwhile();
  game.ask((network) => network.call_film_add_star(JSON.stringify(cast)));
  // Neither the star on loan nor the extras cost any dollars.
  expect(me().GetDollar()).toBe(dollars);
  // The state is set by hand, so that the steps between casting and opening need not be played.
  game.change(({ data }) => data.SetFilmState(6));
  game.ask((network) => network.call_film_scenario_like(1));
  expect(me().GetFilmState()).toBe(FILM_STATE_START);
  const { star_attr } = read<FilmResultInfo>(me().GetFilmResultInfo());
  game.ask((network) => network.call_film_end());
  game.ask((network) => network.call_film_result());
  expect(me().GetFilmState()).toBe(FILM_STATE_REST);
  // Emptied so that only the pages remain which the judging in the next line opens.
  game.shown.length = 0;
  game.app.dailyPages.checkTodayWin();
  return star_attr;
}

it('goes from the first film to its reward, and on to the next one at midnight', () => {
  game.ask((network) => network.call_start_pve());
  expect(me().GetPveId()).toBe(1);
  // The pair holds the role, counted from 1, and the id of the star lent for it. The script has
  // two attributes for each role, so role 2 finds its first one at 2 * 2 - 2 = 2.
  const lent = row().npc_id[1];
  const star_attr = shoot(row().ticket);
  // Who was lent has played as the page of the casting promised, and is still nobody's star.
  expect(Math.max(...star_attr[row().npc_id[0] - 1])).toBeGreaterThanOrEqual(
    lentStar(row(), lent).starAttrByType(Template.getJubenTempById(row().juben_id)!.attr[2 * row().npc_id[0] - 2]),
  );
  // The loan leaves no trace: the star is not owned, and no film is counted for it.
  expect([game.app.starMgr.isHaveStarById(lent), game.player.star.GetStarPlayCount(lent - 1), game.shown]).toEqual([false, 0, [JUDGED]]);

  const diamonds = me().GetDiamond();
  expect(game.ask((network) => network.call_win_pve())).toEqual(['CHALLENGE_PASSED {"id":1}']);
  // The entries are worked out in order: the diamonds of the award have come, the challenge is
  // passed for today, and asking once more gives nothing.
  expect([me().GetDiamond() - diamonds, me().GetPveId(), game.ask((network) => network.call_win_pve())]).toEqual([row().award[1], PASSED_TODAY, []]);
  wakeAt(2, 0);
  expect(me().GetPveId()).toBe(2);
});

it('loses a film that takes too little, and wins with packs that ask for less, to the last dollar', () => {
  game.ask((network) => network.call_start_pve());
  // With nothing earned before, the film alone falls short of the goal.
  shoot();
  expect([game.shown, game.ask((network) => network.call_win_pve())]).toEqual([[JUDGED], []]);
  // Three tenths less, exactly.
  game.change(({ data }) => data.SetTodayTicket(Math.round(row().ticket * 0.7)));
  game.change(({ data }) => data.SetVip(4));
  game.change((player) => give(player, [1, 5000]));
  // Each pack can be bought once, so the second request for pack 1 gets no answer. Together the
  // three lower the goal by three tenths, to exactly what was set above.
  const bought = [1, 2, 3, 1].map((pack) => game.ask((network) => network.call_pve_buy_gift(pack)).length);
  expect(bought).toEqual([1, 1, 1, 0]);
  // The star of the challenge has come with the packs.
  expect(game.app.starMgr.isHaveStarById(row().role_id)).toBe(true);
  game.shown.length = 0;
  game.app.dailyPages.checkTodayWin();
  expect([game.shown, game.ask((network) => network.call_win_pve()).length]).toEqual([[JUDGED], 1]);
});

it('offers the script of a lost film at once again', () => {
  game.ask((network) => network.call_start_pve());
  for (let film = 0; film < 4; film++) shoot();
  expect(me().GetPveId()).toBe(1);
  game.shown.length = 0;
  // The check must come first in the list, since it opens the page that the second entry reads.
  expect([game.app.dailyPages.checkPvePop(), game.shown[0].startsWith(OFFERED)]).toEqual([true, true]);
});

it('leaves who was lent to a film whose event ends while it is cast', () => {
  game.ask((network) => network.call_start_pve());
  const role = row().npc_id[0] - 1;
  // The same film shot while the event runs gives the values to compare with.
  const usual = shoot()[role];
  // The event ends one second in the past, after the cast was chosen and before it is sent. Were
  // the loan dropped then, the role would give other values than before.
  const late = shoot(0, () => game.change(({ data }) => data.SetCXEndTime(world.seconds - 1)))[role];
  expect([late, game.app.activityMgr.getPveOpen()]).toEqual([usual, false]);
});

it('lets a great lead pass without a film, even before the first', () => {
  const { role_id, ticket_1 } = row();
  // Without the star there is neither a film nor a lead to pass with.
  expect(game.ask((network) => network.call_win_pve())).toEqual([]);
  game.change((player) => {
    signStar(player, role_id);
    // The second number of the pair is the level that the lead must have. Levels are kept from
    // place 0, ids begin at 1.
    player.star.SetStarLv(role_id - 1, ticket_1[1]);
  });
  expect([game.ask((network) => network.call_win_pve()), me().GetPveId()]).toEqual([['CHALLENGE_PASSED {"id":1}'], PASSED_TODAY]);
});

it('turns a script to gold instead of a reward, and sends what was won when nobody comes for it until the evening', () => {
  // A challenge with an empty award is one that turns its script to gold.
  const golden = Template.data.tb_kf_pve.find(({ award }) => !award.length)!;
  game.change(({ data }) => data.SetPveId(golden.id));
  shoot(golden.ticket);
  game.ask((network) => network.call_win_pve());
  expect(game.app.scenarioDataMgr.getJinJieByID(golden.juben_id)).toBe(true);
  wakeAt(2, 12);
  // The next day brings the next challenge. Its film reaches the goal, but this time nobody asks
  // for the win.
  shoot(row(golden.id + 1).ticket);
  wakeAt(2, 22);
  // By ten in the evening the challenge is closed without a request, and its film is forgotten.
  expect([me().GetPveId(), me().GetPveFilmId()]).toEqual([PASSED_TODAY, 0]);
});

it('lets a film win that was begun before the end of the event, for what it had to take then', () => {
  game.ask((network) => network.call_start_pve());
  wakeAt(7, 23);
  // All three packs count as bought, which lowers the goal by three tenths.
  game.change(({ data }) => [BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_2, BIT_IS_PVE_GIFT_3].forEach((gift) => data.SetPlayerBit(gift, true)));
  // Half of the goal is there beforehand, and the clock passes midnight and the end of the event
  // while the film is cast.
  shoot(0.5 * row().ticket, () => wakeAt(8, 1));
  // Shows that the day's takings stay below the full goal, so that the win rests on the goal
  // lowered by the packs.
  expect(me().GetTodayTicket()).toBeLessThan(row().ticket);
  // The event is closed, yet the challenge is passed and its reward has come in exactly one
  // letter.
  expect([game.app.activityMgr.getPveOpen(), me().GetPveId(), letters()]).toEqual([false, PASSED_TODAY, 1]);
});

it('sends what was won in the last hours of the event, also after weeks', () => {
  game.ask((network) => network.call_start_pve());
  wakeAt(7, 23);
  // Won an hour before the event ends, and not claimed before leaving.
  shoot(row().ticket);
  game.leave();
  wakeAt(30, 12);
  // Entering the old world again after three weeks must bring the letter, and bring it once.
  game = new TestGame(world);
  expect(letters()).toBe(1);
});
