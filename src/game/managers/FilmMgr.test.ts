/*
 * Plays the road of a film against a simulated server and compares what the game shows with lists
 * of short strings. A test changes the player in the world or calls the manager; pages, alerts and
 * tips then leave entries in `game.shown`, such as a page number followed by its data. Callbacks
 * that wait for a page or alert to close collect in `game.closing`, and `close` runs the newest.
 * Each test calls `start` first, since it replaces the shared `game` and `films`. Many
 * expectations are arrays of calls, which run from left to right, so the order of their elements
 * is part of the scenario.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import type { Player } from '../../../server/Player';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Clock } from '../../base/Clock';
import { L } from '../../utils/L';
import { Template } from '../data/Template';
import { loadTables } from '../../../test/support/tables';
import { SYSTEM_HD_TYPE_OPEN } from '../object/PlayerDataField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { FilmMgr } from './FilmMgr';
import { ScenarioDataMgr } from './ScenarioDataMgr';

let game: TestGame;
let films: FilmMgr;
beforeAll(() => {
  loadTables();
  // Only texts that the tests read are given, one per line as number and text. Placeholders are
  // filled by the caller: text 525 with 3 and 2 becomes "VIP3|2".
  L.loadLangs(
    '142:确定\r\n171:《\r\n172:》\r\n393:默默无名\r\n397:万众瞩目\r\n429:前往充值\r\n468:{0}{1}档\r\n84:火星市\r\n525:VIP{0}|{1}\r\n526:没有了\r\n527:{0}收益\r\n528:2小时\r\n972:叙事片\r\n539:1、剧本拍摄 ',
  );
});
// Several tests pin Math.random or methods of the managers; without this a pinned value would
// reach into the next test.
afterEach(() => void vi.restoreAllMocks());

/** A player at a time of the day, who knows the game. */
function start(hour = 10, minute = 0): void {
  // Months count from 0, so this is the first of May. The hour and minute decide about late films
  // and free cards.
  game = new TestGame(new World({ clock: new Clock(new Date(2030, 4, 1, hour, minute).getTime()) }));
  films = game.app.filmMgr;
  // Stands in for the real alert: it notes text and button, and queues the confirmation so that
  // `close` acts as the press of that button.
  const alert = (text: string, confirm?: () => void, button = '') => {
    game.shown.push(`alert ${text} ${button}`);
    if (confirm) game.closing.push(confirm);
  };
  // With `passExamine` false no challenge is accepted and the press stays silent.
  Object.assign(game.app, { passExamine: true });
  Object.assign(game.app.uiRoot, { alert, checkOpenPveOrAim: () => game.shown.push('target') });
  films.init();
  // The free cards of the day are taken.
  game.change(({ data }) => [13, 14, 15].forEach((window) => data.SetPlayerBit(window, true)));
  // Whatever the preparation has shown must not count as a result of the test.
  game.shown.length = 0;
}
/** Changes the player on the server; what the game shows because of it. */
function after(change: (data: Player['data']) => void): string[] {
  game.shown.length = 0;
  game.change(({ data }) => change(data));
  // A copy, because the next call empties the same array in place, while one expectation often
  // holds several results.
  return [...game.shown];
}
const shows = (run: () => void): string[] => {
  game.shown.length = 0;
  run();
  return [...game.shown];
};
/**
 * Takes the newest callback first, so what opened last closes first. It throws when nothing waits,
 * which makes a missing page fail the test.
 */
const close = () => shows(() => game.closing.pop()!());

/**
 * Later slots end earlier: three films get the times 100, 99 and 98, so sorting by time turns the
 * slots round.
 */
const inCinemas = (count: number) => (data: Player['data']) => {
  for (let slot = 0; slot < count; slot++) data.SetMovieInfo(slot, JSON.stringify({ time: 100 - slot }));
};
// The rows sit on both sides of each limit. At 20:30 thirty minutes are left, so seven films
// already fill the list; at 20:45 the remaining 15 count as late and ten places are allowed. Bit
// 14 is a card that comes at 13, hence the pair 12:59 and 13:30. With three cards bought, VIP 2 is
// pointed to level 3, VIP 5 to level 8, and VIP 8 finds no higher step and gets the tip.
it.each<[string, hour: number, minute: number, (data: Player['data']) => void, string]>([
  ['a new film', 20, 30, inCinemas(6), 'general 16 0'],
  ['too many films', 20, 30, inCinemas(7), 'general 55'],
  ['too late for the ranking', 20, 45, inCinemas(7), 'general 16 2'],
  ['no room in the cinemas, however late', 20, 45, inCinemas(10), 'general 55'],
  ['a free card', 13, 30, (data) => [data.SetFilmCard(0), data.SetPlayerBit(14, false)], 'general 132 3'],
  ['a free card that comes later', 12, 59, (data) => [data.SetFilmCard(0), data.SetPlayerBit(14, false)], 'general 19 4'],
  ['no free cards in the evening', 21, 0, (data) => [data.SetFilmCard(0), data.SetPlayerBit(14, false)], 'general 19 4'],
  ['no card', 10, 0, (data) => data.SetFilmCard(0), 'general 19 4'],
  ['nothing left to buy', 10, 0, (data) => [data.SetFilmCard(0), data.SetBuyLimit(0, 3), data.SetVip(2)], 'alert VIP3|2 前往充值'],
  ['the same for better players', 10, 0, (data) => [data.SetFilmCard(0), data.SetBuyLimit(0, 3), data.SetVip(5)], 'alert VIP8|3 前往充值'],
  ['and for the best', 10, 0, (data) => [data.SetFilmCard(0), data.SetBuyLimit(0, 3), data.SetVip(8)], 'tip 没有了'],
  ['an offer that was not bought', 10, 0, (data) => [data.SetFilmCard(0), data.SetBuyLimit(0, 3), data.SetPlayerBit(4, true)], 'general 114'],
])('answers the film button: %s', (_what, hour, minute, change, shown) => {
  start(hour, minute);
  game.change(({ data }) => {
    // The free cards of the day are taken, unless a row says something else.
    for (const bit of [13, 14, 15]) data.SetPlayerBit(bit, true);
    change(data);
  });
  expect(shows(() => films.onPaisheProcess(true))).toEqual([shown]);
});

it('opens the page of each state once, and again when the player asks', () => {
  start();
  expect(after((data) => data.SetFilmState(1))).toEqual(['general 20']);
  // The number of cards shares a field with the film state. The change is heard, but the state
  // equals the last one told, so only the button opens the page again.
  expect([after((data) => data.SetFilmCard(1)), shows(() => films.onPaisheProcess(true))]).toEqual([[], ['general 20']]);

  // The market speaks before the casting, once, in whatever order the news come.
  expect(after((data) => [data.SetFilmState(2), data.SetCurFilmJuBenId(7)])).toEqual(['general 39']);
  // The script changes while the market page is open. No second page opens, but the casting reads
  // `juben_id` only when the market closes and so gets 8.
  expect([after((data) => data.SetCurFilmJuBenId(8)), close()]).toEqual([[], ['general 18 8']]);
  // The button does nothing while the casting is open. Closing it clears `_isOpen`, and the next
  // press goes straight to the roles without the market.
  expect([shows(() => films.onPaisheProcess(true)), close(), shows(() => films.onPaisheProcess(true))]).toEqual([[], [], ['general 18 8']]);
  // Whoever leaves it may take gifts of friends.
  expect([close(), after((data) => data.SetGiftCount(1))]).toEqual([[], []]);

  // The cast is shown before the first choice behind it, and never when the player asks.
  expect([after((data) => data.SetFilmState(4)), after((data) => data.SetFilmState(6)), shows(() => films.onPaisheProcess(true))]).toEqual([
    ['general 23'],
    ['general 25'],
    ['general 25'],
  ]);

  // The state alone is not enough: the shooting waits for the text of the result, whichever of the
  // two arrives first.
  expect(after((data) => data.SetFilmState(7))).toEqual([]);
  // Any text that is not empty will do, even a record without fields.
  expect([after((data) => data.SetFilmResultInfo('{}')), films.is_film]).toEqual([['general 27'], true]);
  // The final result, the page of which opens when the run is over.
  expect([after((data) => [data.SetFilmState(8), data.SetFilmResultInfo('{"type":1}')]), after((data) => data.SetFilmResultInfo('{"type":2}'))]).toEqual([
    [],
    [],
  ]);
  // The return to rest opens nothing by itself; a new film begins only when the player asks.
  expect([shows(() => films.onPaisheProcess(true)), after((data) => data.SetFilmState(0))]).toEqual([['general 17'], []]);

  // A film of the festival needs no market.
  films.onPaisheProcess(true);
  // Must follow the forced step above, since the state of rest clears this flag. The casting then
  // uses it up, which the last expectation checks.
  films.is_fest_film = true;
  after((data) => [data.SetFilmState(1), data.SetCurFilmJuBenId(0)]);
  expect([after((data) => [data.SetFilmState(2), data.SetCurFilmJuBenId(9)]), films.is_fest_film]).toEqual([['general 18 9'], false]);
});

it('lets a film rest that was left before the last login, until the player asks', () => {
  start();
  after((data) => data.SetFilmState(1));
  // `dispose` forgets the state that was opened, and `init` takes the present one as already told,
  // so nothing opens until the state changes or the button is pressed.
  films.dispose();
  films.init();
  expect([after((data) => data.SetFilmCard(2)), shows(() => films.onPaisheProcess(true))]).toEqual([[], ['general 20']]);
});

it('takes a friend to the casting, or to their own page', () => {
  start();
  // The state comes first: news of helpers is ignored in any other state, and the state without a
  // text opens nothing.
  after((data) => data.SetFilmState(3));
  expect(after((data) => data.SetFilmAllHelpInfo('[]'))).toEqual(['general 22']);
  const heard: string[] = [];
  films.on(FilmMgr.FRIEND_ZHULI, () => heard.push('friend'));
  // Makes the casting look open, so that the news goes to it as an event and no page of its own
  // opens.
  game.app.uiRoot.general.isOpened = (page) => page === 18;
  expect([after((data) => data.SetFilmAllHelpInfo('[{}]')), heard]).toEqual([[], ['friend']]);
});

it('leads from the shooting to the premiere, by way of the press or not', () => {
  start();
  const result = { success: false, old_lv: 1, new_lv: 1, old_exp: 0, new_exp: 5, add_exp: 5 };
  // Eleven characters keep the page number and drop the data behind it. "general 142" fills them
  // exactly; "general 36 " ends with the space.
  const pages = (success: boolean, targets: number[]) => [...shows(() => films.openNlpj({ ...result, success }, targets, [1, 2])), close()[0].slice(0, 11)];
  expect([pages(false, []), pages(true, []), pages(false, [1, 1])]).toEqual([
    ['general 153', 'general 142'],
    ['general 153', 'general 36 '],
    ['general 153', 'general 36 '],
  ]);

  // A score of 7.5 is rounded up to 8, which is index 7 of the list; the list holds percentages.
  const chance = Template.getConfigTempById(1).news_workdone[7] / 100;
  after((data) => data.SetFilmResultInfo('{"score":7.5,"type":3}'));
  // Exactly the chance still counts as a hit, because only a greater number silences the press.
  const random = vi.spyOn(Math, 'random').mockReturnValue(chance);
  expect([shows(() => films.openNewsAfterSq()), close()]).toEqual([['general 141 1'], ['general 15']]);
  // Just above the chance the first kind goes on to the premiere at once. The second has nothing
  // to go on to, and takes its chance from another list by the type of the film.
  random.mockReturnValue(chance + 0.001);
  expect([shows(() => films.openNewsAfterSq()), shows(() => films.openNewsAfterSq(2))]).toEqual([['general 15'], []]);
  random.mockReturnValue(0);
  expect(shows(() => films.openNewsAfterSq(2))).toEqual(['general 106 2']);
  // The chance becomes -1 now, so even the pinned 0 is greater and the premiere opens directly.
  Object.assign(game.app, { passExamine: false });
  expect(shows(() => films.openNewsAfterSq())).toEqual(['general 15']);
});

it('goes on after the result: the duel, the ranking, what the film earns, the next block', () => {
  start();
  const { clientDataRemoteMgr: notes, guideMgr } = game.app;
  after((data) => [data.SetFilmResultInfo('{"total_box_office":5000,"type":1}'), data.SetJiFenVal(99999)]);
  films.is_film = true;
  notes.setCommonBit(ClientDataRemoteMgr.PAISHE_INVITE);
  // Income is told only where the film system counts as open or the tutorial stands at a certain
  // step.
  guideMgr._is_open_gm = true;
  const alert = "alert <span style='color:#d01818'>2小时</span>收益 确定";
  // The duel comes first, and its closing leads to the ranking, which notes the takings and ends
  // `is_film`. Both are therefore read after `close`.
  expect([shows(() => films.checkBlockLevel(true)), close(), films.film_money, films.is_film]).toEqual([['general 80'], [alert], 5000, false]);
  expect([close(), close()]).toEqual([['general 196'], ['target']]);
  // Each of the two happens once: the check for the next block is done for this film, and the duel
  // is marked as won.
  expect([films.openStageLevelUp(), shows(() => films.checkBlockLevel())]).toEqual([0, []]);

  // From the second block on the ranking page opens together with the alert. Without points there
  // is no rise, so the alert leads straight to the target.
  after((data) => [data.SetCurJieQu(2), data.SetJiFenVal(0)]);
  expect([shows(() => films.checkBlockLevel(true)), close()]).toEqual([['general 59', alert], ['target']]);
});

it('offers something to buy after weak films, one thing at a time', () => {
  start();
  const offer = () => shows(() => films.openPushPay());
  // A film of type 2 brings an offer only when the lot is at most 80; 0.99 lies above that and 0.5
  // below.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  after((data) => data.SetFilmResultInfo('{"type":2}'));
  expect(offer()).toEqual([]);
  random.mockReturnValue(0.5);
  const bought = [() => {}, ...[15, 18, 22].map((bit) => (data: Player['data']) => data.SetFirstRechargeBit(bit, true))];
  expect(offer()).toEqual(['general 114']);
  after((data) => data.SetPlayerBit(3, true));
  // Each round buys first and asks afterwards. The first buys nothing; then bit 15 moves the offer
  // on from 116 to 118, and bit 18 to 172.
  expect(bought.slice(0, 3).map((buy) => (after(buy), offer()))).toEqual([['general 116'], ['general 118'], ['general 172']]);
  after((data) => data.SetFilmResultInfo('{"type":3}'));
  expect(offer()).toEqual([]);
});

it('leads to the training after a film that has missed its targets, or to studies, and offers nothing then', () => {
  start();
  const { guideMgr, starMgr } = game.app;
  // Keeps the guide from really starting and records which quest it was asked for.
  const lead = vi.spyOn(guideMgr, 'showGuidByQuest').mockReturnValue();
  const [{ starId }] = starMgr.starList;
  // A script without targets can't be missed, so the choice must fall on one that has some.
  const script = Template.data.tb_juben.find(({ target }) => target.length)!;
  // The server alone knows of the film, as after a reload.
  const film = (attribute: number) => (data: Player['data']) =>
    data.SetFilmResultInfo(JSON.stringify({ type: 1, total_attr: [0, 0, 0, 0, 0].fill(attribute) }));
  // Zero in all attributes misses the targets. The cast is one star of the player, and the money
  // lets that star be trained.
  after((data) => [film(0)(data), data.SetCurFilmJuBenId(script.id), data.SetFilmStarInfo(`[${starId}]`), data.SetDollar(1e6)]);
  // Type 1 would bring an offer at any lot; the missed targets come first and suppress it.
  expect([shows(() => films.openPushPay()), lead.mock.calls]).toEqual([[], [[1]]]);
  // Who is trained as far as the block allows can still study.
  vi.spyOn(starMgr, 'starCanTrain').mockReturnValueOnce(false);
  // Each answer is valid for one call, which is enough: the lesson is worked out once for a cast
  // of one.
  vi.spyOn(starMgr, 'starCanJinXiu').mockReturnValueOnce(true);
  expect([shows(() => films.openPushPay()), lead.mock.lastCall]).toEqual([[], [2]]);
  // Nobody can learn anything for nothing.
  after((data) => data.SetDollar(0));
  // The count stays at 2: no lesson can be paid for, and a missed film still brings no offer.
  expect([shows(() => films.openPushPay()), lead.mock.calls.length]).toEqual([[], 2]);
  // The same film with attributes far above its targets is no longer missed, so the ordinary
  // offers return.
  after(film(1e6));
  expect(shows(() => films.openPushPay())).toEqual(['general 114']);
});

it('knows the film, its expectation and its block', () => {
  start();
  // The title carries markup on purpose: `filmName` gives it back unescaped, while the name of a
  // place is escaped below.
  after((data) => [data.SetFilmScenarioInfo('{"id":1,"name":"<b>片"}'), data.SetCurExpectation(600), inCinemas(3)(data)]);
  expect([films.filmName, films.showFilmNum, films.showFilmInfo.map(({ index }) => index)]).toEqual(['《<b>片》', 3, [2, 1, 0]]);
  // An expectation of 600 lies in the fifth tier, which ends at 1000; its name is the fifth text,
  // 397.
  expect([films.curQiDaiName, films.curQiDaiQuality, films.curQiDaiTotalNum, films.checkQiDaiUp]).toEqual(['万众瞩目', 5, 1000, false]);
  expect([films.JieQuName, films.JieQuSkin, FilmMgr.FILM_LIKE_NAME.slice(0, 2)]).toEqual([
    "火星市<span style='color:#07ab6b'>1</span>档",
    'ui/tongyong/item_yx1.png',
    ['', '叙事片'],
  ]);
  // The list holds pairs of item and count. Only quality decides: five of item 1 come before 500
  // of item 2, and each count stays with its item.
  expect(films.sortItem([2, 500, 1, 5, 3, 1])).toEqual([1, 5, 2, 500, 3, 1]);
  // Names of places come from elsewhere, too.
  after((data) => data.SetArea(`${L.GetLang(21)}|省|<i>市`));
  expect(films.JieQuName).not.toContain('<i>');
});

it('lends the stars of the challenge for its own script', () => {
  start();
  const row = Template.data.tb_kf_pve.find(({ npc_id }) => npc_id.length)!;
  // `npc_id` holds pairs of role and star, so index 1 is the star of the first pair.
  const star = row.npc_id[1];
  after((data) => [
    data.SetCurJieQu(row.recommend),
    data.SetPveId(row.id),
    data.SetCurFilmJuBenId(row.juben_id),
    data.SetSystemHuoDongState(SYSTEM_HD_TYPE_OPEN),
  ]);
  // A lent star costs nothing, and 0, an empty role, is never lent. `star_list` goes by role, so
  // the star recommended for role 1 is not recommended for role 0.
  expect([
    films.isAcceptPve,
    films.isPveNpc(star),
    films.isPveNpc(0),
    films.getFilmMoney(star),
    films.isPveTuiJian(row.star_list[1], 1),
    films.isPveTuiJian(row.star_list[1], 0),
  ]).toEqual([true, true, false, 0, true, false]);
  // An end one second ago is enough: the film is no longer that of the challenge, and its stars
  // are no longer lent.
  after((data) => data.SetCXEndTime(game.world.seconds - 1));
  expect([films.isAcceptPve, films.isPveNpc(star)]).toEqual([false, false]);
});

it('remembers scripts', () => {
  start();
  const { scenarioDataMgr: scripts } = game.app;
  const heard = vi.fn();
  scripts.on(ScenarioDataMgr.CHANGED, heard);
  // Four numbers make two pairs, hence the two targets expected at the end.
  const script = Template.data.tb_juben.find(({ goal }) => goal.length === 4)!;
  // Scripts count from 1 but their places on the server from 0, hence the `- 1`.
  game.change(({ scenario }) => {
    scenario.SetScenarioLv(script.id - 1, 2);
    scenario.SetScenarioQuest1(script.id - 1, script.goal[1]);
  });
  expect(heard).toHaveBeenCalled();
  expect([scripts.getJinJieByID(script.id), scripts.getJinJieByID(script.id + 1)]).toEqual([true, false]);
  // Only the first goal was given its full value; the other two show that goals are counted apart.
  expect([1, 2, 3].map((goal) => scripts.isAchievedTarget(script.id, goal))).toEqual([true, false, false]);
  expect([scripts.getScenarioTarget(script.id).length, scripts.getSeriesTarget(1), scripts.getSeriesTarget(5), scripts.getScenarios()]).toEqual([
    2,
    '1、剧本拍摄 ',
    '',
    16,
  ]);
});
