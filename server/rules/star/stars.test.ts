/*
 * Plays the life of stars through a test game: training, advancing, shelving, naming, signing,
 * scouting, completing sets and the first choice of a beginner. Most tests set exact stock,
 * compare what the client's managers hold to be possible with what the server then does, and read
 * the result from the same objects. A refusal shows as an empty list of changes. The setup makes a
 * new world for each test; the last test replaces it with one in the tutorial.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import type { Network } from '../../../src/core/Network';
import { pairsOf } from '../../../src/game/data/pairs';
import { item, starCard } from '../../../src/game/data/item';
import { advancement } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { MIDDAY } from '../../../test/support/midday';
import { loadTables } from '../../../test/support/tables';
import type { StarMgr } from '../../../src/game/managers';
import type { Star } from '../../../src/game/object/Star';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';

/** Signed from the beginning, and not signed. */
const MINE = 17;
const OTHER = 50;

let game: TestGame;
let stars: StarMgr;
/**
 * Fetched once per test and read again after requests, so the tests rely on it showing the current
 * record.
 */
let star: Star;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MIDDAY), developer: true }));
  stars = game.app.starMgr;
  star = stars.getStarBYIndex(MINE - 1)!;
});

const held = (id: number) => countOf(game.player, id);
/**
 * Gives the difference, which may be negative, so that the stock is exactly this count afterwards.
 */
const hold = (id: number, count: number) => game.change((player) => give(player, [id, count - countOf(player, id)]));
/** What a request changes for the player, as text; nothing for one that is refused. */
function changes(send: (network: Network) => void): string[] {
  const state = () => game.player.objects.map((object) => object.tostring().join());
  const before = state();
  game.ask(send);
  // Compares object by object by place and returns the texts that differ. Unlike an answer, this
  // also shows a silent change.
  return state().filter((text, index) => text !== before[index]);
}

it('trains as far as money and the city block allow, at the price that is shown', () => {
  // Money for a single training from level 5, so a second one must fail for lack of it.
  hold(item.dollars, stars.getTrainCost(5, 4));
  expect([star.starLv, stars.starCanTrain(star)]).toEqual([5, true]);
  const before = [0, 1, 2, 3, 4].map((type) => star.starAttrByType(type));
  const [result] = game.ask((network) => network.call_shengji_star(MINE, 0));
  // Without its leading word the answer is a JSON list of attribute and value pairs.
  const gains = JSON.parse(result.replace('TRAINED', '')) as number[];
  for (const [type, value] of pairsOf(gains)) before[type] += value;
  // The old values plus the announced gains must be the new ones, which ties the answer to the
  // record.
  expect([star.starLv, held(item.dollars), ...[0, 1, 2, 3, 4].map((type) => star.starAttrByType(type))]).toEqual([6, 0, ...before]);
  expect([stars.starCanTrain(star), changes((network) => network.call_shengji_star(MINE, 0))]).toEqual([false, []]);

  // Ten at once end at the cap of the block, and cost no more than that.
  const price = [6, 7, 8, 9].reduce((sum, level) => sum + stars.getTrainCost(level, 4), 0);
  // One dollar short of the four levels up to the cap: the request is refused whole, with no
  // partial training.
  hold(item.dollars, price - 1);
  expect(changes((network) => network.call_shengji_star(MINE, 1))).toEqual([]);
  hold(item.dollars, price + 99999);
  game.ask((network) => network.call_shengji_star(MINE, 1));
  // Only levels 6 to 9 are charged, so the surplus is left untouched. At level 10 even that money
  // no longer helps.
  expect([star.starLv, held(item.dollars), stars.starCanTrain(star)]).toEqual([10, 99999, false]);
  for (const type of [0, 1, 2]) expect(changes((network) => network.call_shengji_star(MINE, type))).toEqual([]);
  // Progress counts levels, not requests: one from the first training and four from the second
  // make 5.
  expect(game.app.player!.GetZhuXianVal(0)).toBe(5);
});

it('advances a star who has the level and the lessons for it', () => {
  game.app.guideMgr._is_open_gm = true;
  const next = advancement(MINE, 1)!;
  // The lessons are not there yet, and both client and server say no.
  expect([stars.starCanJinXiu(star), changes((network) => network.call_jinxiu_star(MINE))]).toEqual([false, []]);
  game.change((player) => give(player, next.cost));
  expect(stars.starCanJinXiu(star)).toBe(true);
  const before = star.starAttrByType(next.attr[0]);
  const { skill } = star.starTemp!;
  expect(game.ask((network) => network.call_jinxiu_star(MINE))).toEqual([`ADVANCED {"id":${MINE},"stage":1,"skill":${skill},"skill_lv":${next.skill}}`]);
  // The third number of the cost is its second item, which must be used up. The attribute grows by
  // exactly what the table promises.
  expect([star.starStage, star.starAttrByType(next.attr[0]), held(next.cost[2])]).toEqual([1, before + next.attr[1], 0]);
  game.change((player) => give(player, advancement(MINE, 2)!.cost));
  // The cost of the second stage is in hand, so it is not what holds the star back.
  expect([stars.starCanJinXiu(star), changes((network) => network.call_jinxiu_star(MINE))]).toEqual([false, []]);
});

it('shelves stars and takes them back while the roster has room', () => {
  const total = stars.starList.length;
  game.ask((network) => network.call_xuecang_star(MINE, 0));
  expect([stars.starList.length, stars.starXueCangList]).toEqual([total - 1, [star]]);
  // A star on the shelf cannot be trained but still counts as owned.
  expect([changes((network) => network.call_shengji_star(MINE, 0)), stars.isHaveStarById(MINE)]).toEqual([[], true]);

  // As many places as stars now at work, so the shelved one finds no room although there is money
  // for the return.
  game.change(({ data }) => data.SetStarGrid(total - 1));
  hold(item.dollars, 1e6);
  hold(item.diamonds, 50);
  expect(changes((network) => network.call_xuecang_star(MINE, 1))).toEqual([]);
  game.ask((network) => network.call_open_grid(0));
  // One more place costs all 50 diamonds.
  expect([game.app.player!.GetStarGrid(), held(item.diamonds)]).toEqual([total, 0]);
  game.ask((network) => network.call_xuecang_star(MINE, 1));
  // The return of this star at level 5 costs 2 * 5 * 2000 + 10000 = 30000 dollars, which leaves
  // 970000.
  expect([stars.starList.length, held(item.dollars)]).toEqual([total, 1e6 - (2 * 5 * 2000 + 10000)]);

  // Tries to shelve everyone, but one star has to stay at work.
  for (const { starId } of stars.starList) game.ask((network) => network.call_xuecang_star(starId, 0));
  expect(stars.starList.length).toBe(1);
});

it('takes names without signs that mean something, the first one for free', () => {
  hold(item.diamonds, 60);
  // Empty, with markup, a swear word, with separators, too long, and with spaces around it: each
  // gets the same single answer.
  for (const name of ['', '<b>', '大傻逼', '_,%41', '九个字的名字实在太长', ' 影 '])
    expect(game.ask((network) => network.call_zhaomu_edit_name(MINE, name))).toEqual(['STAR_NAME_REFUSED']);
  game.ask((network) => network.call_zhaomu_edit_name(MINE, 'José影后'));
  expect([star.starAllName, stars.ischangeName(MINE), held(item.diamonds)]).toEqual(['José影后', true, 60]);
  // The free request works once; later names go through the paid one, which takes 50 of the 60
  // diamonds.
  expect(changes((network) => network.call_zhaomu_edit_name(MINE, '又一个'))).toEqual([]);
  game.ask((network) => network.call_gaiming_star(MINE, '薇拉·霜'));
  expect([star.starName, held(item.diamonds)]).toEqual(['薇拉·霜', 10]);
  // The 10 diamonds left are too few for another name, and the other ids are not signed stars.
  expect([MINE, OTHER, 0, 65535].flatMap((id) => changes((network) => network.call_gaiming_star(id, '小卷')))).toEqual([]);
});

it('signs a star whose contract is complete, and shows them', () => {
  const { cost } = Template.getStarTempById(OTHER)!;
  // A single page short is not enough for either side.
  game.change((player) => player.star.SetStarDebris(OTHER - 1, cost - 1));
  expect([stars.checkHeChengStar(), changes((network) => network.call_hecheng_star(OTHER))]).toEqual([false, []]);
  game.change((player) => player.star.SetStarDebris(OTHER - 1, cost + 2));
  expect([stars.checkHeChengStar(), stars.allStars()[0].id]).toEqual([true, OTHER]);
  expect(game.ask((network) => network.call_hecheng_star(OTHER))).toEqual([`CONTRACT_SIGNED ${OTHER}`]);
  // Only the price of the contract is taken: of cost + 2 pages, 2 remain.
  expect([stars.isHaveStarById(OTHER), stars.getStarBYIndex(OTHER - 1)!.starDebris, game.shown.at(-1)]).toEqual([true, 2, `general 32 ${OTHER} 0 false`]);
  // The extra and the hidden star have no contract, and a full roster takes nobody.
  game.change((player) => [1, 41, 60].forEach((id) => player.star.SetStarDebris(id - 1, 1000)));
  // Star 50 is signed already and 9999 does not exist, so pages or not, nothing may change.
  expect([1, 41, OTHER, 9999].flatMap((id) => changes((network) => network.call_hecheng_star(id)))).toEqual([]);
  // Fills the roster exactly, though star 60 has pages in plenty.
  game.change(({ data }) => data.SetStarGrid(stars.starList.length));
  expect(changes((network) => network.call_hecheng_star(60))).toEqual([]);
});

it('sends scouts out for tickets, then for diamonds, and somebody great comes at last', () => {
  hold(item.drawTicket, 1);
  hold(item.diamonds, 360);
  const team = stars.starList.length;
  // The ticket goes first and leaves 360 diamonds; the next two draws take 180 each.
  for (const left of [360, 180, 0]) {
    expect(game.ask((network) => network.call_zhaomu_star(0))[0]).toMatch(/^DRAWN \[\d+,\d+\]$/);
    expect([held(item.drawTicket), held(item.diamonds)]).toEqual([0, left]);
    // The very first one finds somebody new, whatever the luck.
    if (left === 360) expect(stars.starList.length).toBe(team + 1);
  }
  expect([0, 1, 2].flatMap((type) => changes((network) => network.call_zhaomu_star(type)))).toEqual([]);

  // With the worst of luck, so the sure one is the first card of somebody with five marks; a second card brings half a contract.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0);
  // Star 5 keeps its pages in record 4.
  const card = starCard(5);
  // They may have been found before.
  game.change((player) => player.star.SetStarDebris(4, 0));
  for (const pages of [40, 80]) {
    // After 79 draws without such a star the next one is sure, and it sets the count back to 0.
    // The pages add up over both rounds: 40, then 80.
    game.change(({ data }) => data.SetNotFiveStarCount(79));
    hold(item.diamonds, 180);
    expect(game.ask((network) => network.call_zhaomu_star(0))).toEqual([`DRAWN [${card},40]`]);
    expect([stars.GetStarDebris(4), game.app.player!.GetNotFiveStarCount()]).toEqual([pages, 0]);
  }
  // No hook in this file restores the dice, so they would stay fixed for the draws and tests that
  // follow.
  random.mockRestore();

  hold(item.tenDrawTicket, 1);
  const [result] = game.ask((network) => network.call_zhaomu_star(1));
  // Ten draws come as ten pairs, hence 20 numbers.
  expect([JSON.parse(result.replace('DRAWN', '')).length, held(item.tenDrawTicket)]).toEqual([20, 0]);
  // The ticket is there, but with the roster full the scouts do not go.
  game.change(({ data }) => data.SetStarGrid(1));
  hold(item.drawTicket, 1);
  expect(changes((network) => network.call_zhaomu_star(0))).toEqual([]);
});

it('gives the gift of a complete set of stars once', () => {
  game.app.guideMgr._is_open_gm = true;
  const set = Template.data.tb_collect.find(({ star_friendly }) => star_friendly[0] === 5 && star_friendly.length === 4)!;
  expect([stars.checkCollectRed(), stars.checkActive(set), changes((network) => network.call_shouji_star(set.id, '1|2'))]).toEqual([false, false, []]);
  // The card of star 28 is what the set still lacks.
  game.change((player) => give(player, [starCard(28), 1]));
  expect([stars.checkCollectRed(), stars.checkActive(set)]).toEqual([true, true]);
  const [type, gain] = set.add_attr;
  // Every star with that talent grows, and nobody else.
  const attributes = () => stars.starList.map((one) => one.starAttrByType(type));
  const before = attributes();
  // The point comes back unchanged; its quotation mark shows that the text is escaped properly on
  // the way.
  expect(game.ask((network) => network.call_shouji_star(set.id, '1|"2'))).toEqual([`GATHERED ${JSON.stringify({ reward: set.add_attr, other: '1|"2' })}`]);
  // A value of 0 stays 0 while others grow: with a gain of 10, [0, 40] becomes [0, 50].
  expect([stars.checkCollectRed(), game.app.player!.GetGatherStarAttr(type), attributes()]).toEqual([
    false,
    gain,
    before.map((value) => value && value + gain),
  ]);
  expect(changes((network) => network.call_shouji_star(set.id, '1|2'))).toEqual([]);
});

it('lets beginners choose a first star', () => {
  expect(changes((network) => network.call_yindao_star(OTHER))).toEqual([]);
  // Assigning game as well makes held(), changes() and game.ask() act on the beginner. The
  // variables stars and star still belong to the former game.
  const beginner = (game = new TestGame(new World({ clock: new Clock(MIDDAY), tutorial: true })));
  expect(beginner.app.starMgr.starList).toEqual([]);
  // They hold a ticket, but nobody has shown them the scouts yet.
  expect([held(item.drawTicket), changes((network) => network.call_zhaomu_star(0))]).toEqual([1, []]);
  // Star 50 is refused to a beginner too, whereas 12 is accepted.
  expect(changes((network) => network.call_yindao_star(OTHER))).toEqual([]);
  expect(game.ask((network) => network.call_yindao_star(12))).toEqual(['STAR_SIGNED 12']);
  // When the new star was seen, the tutorial goes on.
  beginner.app.guideMgr.yindao_id = 2;
  // The spy still calls the real method, so the step is both recorded and sent.
  const goOn = vi.spyOn(beginner.network, 'call_complete_yindao');
  // Runs what waits for the window to close, within ask() so that the request it sends is handled.
  game.ask(() => beginner.closing.pop()!());
  expect([beginner.shown.at(-1), goOn.mock.calls]).toEqual(['general 32 12 0 false', [[3, 0, 0]]]);
  // The chosen star starts at level 1, and the choice cannot be made twice.
  expect([beginner.app.starMgr.starList.map(({ starId, starLv }) => [starId, starLv]), changes((network) => network.call_yindao_star(17))]).toEqual([
    [[12, 1]],
    [],
  ]);
});
