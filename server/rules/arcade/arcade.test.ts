/*
 * Plays rounds of the shooting gallery against the server's rules and checks what they pay, count
 * and refuse. Before each test a new game gets tickets and diamonds, and a listener collects the
 * parsed answer to every hit in one shared list. Shots and hits are separate requests, so the
 * tests can claim more than was fired. Where exact points matter, Math.random is held at 0.5. The
 * last table needs no server: it walks the client's own states of a round.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { rounds, type RoundEvent, type RoundState } from '../../../src/game/data/arcade/arcadeRound';
import { winningsOf, type HitAnswer, type RankRecord } from '../../../src/game/data/arcade/arcadeRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { Protocols } from '../../../src/hanlder/Protocols';
import { DAY } from '../../calendar';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf, give } from '../items';

const MORNING = new Date(2030, 4, 1, 10).getTime();

let game: TestGame;
const answers: HitAnswer[] = [];
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MORNING) }));
  game.change((player) => {
    player.data.SetCurJieQu(4);
    give(player, [item.arcadeTicket, 5, item.diamonds, 1000]);
  });
  // The list outlives each test, so it is emptied in place; the listener keeps adding to the same
  // array.
  answers.length = 0;
  game.network.addHanlder(Protocols.MSG_SHOOTING_FIRE_AT, game, (_kind, answer) => {
    const { data } = answer as { data: string };
    // A request without a prize is answered with an empty text, which is no hit and can't be
    // parsed.
    if (data) answers.push(JSON.parse(data));
  });
});
const me = () => game.app.player!;
const prize = () => Template.data.tb_game_reward.find(({ game_type }) => game_type === 1)!;
/**
 * The clock moves on after the last shot, so however many bullets are fired, they all leave at the
 * same moment.
 */
function fire(bullets: number): void {
  for (let shot = 0; shot < bullets; shot++) game.network.call_shooting_fire(1);
  game.world.clock.advance(100);
}
/**
 * The prize has number 7 each time, so repeated hits count against one and the same prize.
 */
const hit = (claimed: number) => game.ask((network) => network.call_shooting_fire_at(prize().id, claimed, '7'));

it('plays a round for a ticket, ends it, and remembers the best score of the day', () => {
  const tickets = countOf(game.player, item.arcadeTicket);
  game.ask((network) => network.call_shooting_join_game(1));
  // The second request is refused because a round is running, so just one ticket is gone.
  game.ask((network) => network.call_shooting_join_game(1));
  expect([countOf(game.player, item.arcadeTicket), me().GetYxzxBullet(), me().GetYxzxScoreID()]).toEqual([tickets - 1, 80, 1]);
  fire(20);
  for (let shot = 0; shot < 20; shot++) hit(1);
  expect([answers.length, me().GetYxzxBullet(), me().GetYxzxScore()]).toEqual([20, 60, answers.reduce((sum, { jifen }) => sum + jifen, 0)]);
  const won = answers.flatMap(({ hit_rewards, jifen_rewards }) => [...hit_rewards, ...jifen_rewards]);
  // The server adds up equal items as they are won, so both sides are summed before they are
  // compared.
  expect(winningsOf(me().GetYxzxGetReward())).toEqual(winningsOf(won.join('|')));
  // The town's scores start at 700 and reach at most 9100, so 5000 is enough for a place that
  // earns something.
  game.change(({ data }) => data.SetYxzxScore(5000));
  expect(game.ask((network) => network.call_shooting_out_game())).toEqual(['GALLERY_LEFT']);
  expect(me().GetYxzxBeginTm()).toBe(0);
  // The game's day changes at nine in the evening. The turn then settles the day before and leaves
  // a record that can be claimed.
  game.sleepUntil(new Date(2030, 4, 1, 21, 1).getTime());
  const record = JSON.parse(me().GetYxzxRankReward()) as RankRecord;
  expect([record.is_get, record.reward.length > 0]).toEqual([0, true]);
  const before = me().GetDiamond();
  // The first claim stamps the record with its time, so the second one pays nothing.
  for (let time = 0; time < 2; time++) game.ask((network) => network.call_shooting_rank_get_reward());
  expect(me().GetDiamond()).toBe(before + record.reward[1]);
});

it('ranks whoever has hit something', () => {
  // Hardly anybody has played on the new day.
  game.sleepUntil(new Date(2030, 4, 1, 21, 1).getTime());
  const places: number[] = [];
  game.network.addHanlder(Protocols.SMSG_GET_RANK_INFO_RESULT, game, (_kind, answer) => {
    places.push((JSON.parse((answer as { data: string }).data) as { my_rank: number }).my_rank);
  });
  // A score of 0 is left out of the ranking and gives place 0; with 10 points the player is in it.
  for (const score of [0, 10]) {
    game.ask((network) => network.call_shooting_join_game(1));
    game.change(({ data }) => data.SetYxzxScore(score));
    game.ask((network) => network.call_shooting_out_game());
    game.ask((network) => network.call_get_rank_info(2, 1, 50));
  }
  expect(places).toEqual([0, expect.any(Number)]);
  expect(places[1]).toBeGreaterThan(0);
});

it('sends what a place has earned to whoever stays away for some evenings, once', () => {
  const letters = (): string[] => [0, 1, 2, 3, 4].map((letter) => game.player.mail.GetMailTitle(letter)).filter((title) => title === '游戏中心排名奖励');
  game.ask((network) => network.call_shooting_join_game(1));
  game.change(({ data }) => data.SetYxzxScore(5000));
  game.ask((network) => network.call_shooting_out_game());
  // Three evenings pass at once. The day before the first of them counts, and as more than one was
  // missed, the reward goes by letter and no record stays.
  game.sleepUntil(new Date(2030, 4, 3, 21, 1).getTime());
  expect([letters().length, me().GetYxzxRankReward()]).toEqual([1, '']);
  // The clock was wrong.
  game.sleepUntil(MORNING);
  // The same evening comes a second time, but the day is remembered as paid, so no second letter
  // follows.
  game.sleepUntil(new Date(2030, 4, 1, 21, 1).getTime());
  expect([letters().length, me().GetYxzxRankReward()]).toEqual([1, '']);
});

it('tells a new player when the next ticket comes', () => {
  // The stored time is that of the last turn, so a day is added for the next one. At ten, the turn
  // of nine is 23 hours away and that of twelve 2 hours. The clock's milliseconds are divided to
  // match seconds.
  const left = (hour: number): number => me().GetPlayerResetTime(hour) + DAY - MORNING / 1000;
  expect([left(9), left(12)].map((seconds) => Math.round(seconds / 60))).toEqual([23 * 60, 2 * 60]);
});

it('believes nobody who hits more often than they shoot', () => {
  // This hit comes before any round, the next one in a round without a shot. Both are answered,
  // but worth nothing.
  hit(1);
  game.ask((network) => network.call_shooting_join_game(1));
  hit(10);
  expect(answers.map(({ isHit, jifen }) => [isHit, jifen])).toEqual([
    [false, 0],
    [false, 0],
  ]);
  fire(3);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // Ten bullets are claimed and three were fired, so three count, at 10 points each. That uses
  // them up, and the second claim gets 0. At 0.5 the luck is 50, far above the 10 below which
  // points are multiplied.
  hit(10);
  hit(10);
  vi.restoreAllMocks();
  expect(answers.slice(2).map(({ jifen }) => jifen)).toEqual([3 * 10, 0]);
});

it.each<[name: string, numberOf: (shot: number) => string]>([
  ['that all others had to ride past', (shot) => `${shot}`],
  ['that hangs there for ever', () => '7'],
])('counts no more hits on the best prize than a round can have: one %s', (_, numberOf) => {
  // Quality 5 is worth 30 points a bullet, and the simplest 10, so the points show when the server
  // stops believing in the prize.
  const best = Template.data.tb_game_reward.find(({ game_type, reward_goods }) => game_type === 1 && Template.getItemTempById(reward_goods)!.quality === 5)!;
  game.ask((network) => network.call_shooting_join_game(1));
  fire(80);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // With a new number for each shot, the limit on good prizes in a round is passed; with 7 each
  // time, the limit on hits on one prize.
  for (let shot = 0; shot < 80; shot++) game.ask((network) => network.call_shooting_fire_at(best.id, 1, numberOf(shot)));
  vi.restoreAllMocks();
  const points = answers.map(({ jifen }) => jifen);
  expect([points[0], points.at(-1)]).toEqual([30, 10]);
  // Points may only fall: once a limit is passed, no later hit counts as good again.
  expect(points).toEqual([...points].sort((one, other) => other - one));
});

it('fires no more fans than a shotgun lasts for', () => {
  game.ask((network) => network.call_shooting_join_game(1));
  game.ask((network) => network.call_shooting_shotgun());
  // Time stands still during these shots, so it is the count of fans, not the end of the shotgun,
  // that stops it after forty.
  fire(80);
  // The hits claim 300 bullets where 160 were fired: 53 hits get three, the 54th gets the last
  // one, and the rest get none.
  for (let shot = 0; shot < 100; shot++) hit(3);
  // Four shots a second for ten seconds, of three bullets each, and forty single ones.
  expect(answers.filter(({ jifen }) => jifen)).toHaveLength(Math.ceil((40 * 3 + 40) / 3));
});

it('lets all three hits of a shotgun count at every rate', () => {
  // A rate above 1 is refused unless the player's VIP row allows it.
  game.change(({ data }) => data.SetVip(Template.data.tb_vip.find(({ open_10gun }) => open_10gun)!.id));
  game.ask((network) => network.call_shooting_join_game(1));
  game.ask((network) => network.call_shooting_shotgun());
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  for (const rate of [1, 10]) {
    game.ask((network) => network.call_shooting_fire(rate));
    // A fan holds three bullets for each one paid: 3 at rate 1 and 30 at rate 10. Three hits use
    // them up, so the fourth finds nothing.
    for (let bullet = 0; bullet < 4; bullet++) hit(rate);
  }
  vi.restoreAllMocks();
  expect(answers.map(({ jifen }) => jifen)).toEqual([10, 10, 10, 0, 100, 100, 100, 0]);
});

it('sells bullets once a round, and props for items or diamonds', () => {
  game.ask((network) => network.call_shooting_join_game(1));
  const before = me().GetDiamond();
  for (let time = 0; time < 2; time++) game.ask((network) => network.call_shooting_buy_bullet(1));
  // The second pack is refused, so 80 bullets become 100 for 10 diamonds.
  expect([me().GetYxzxBullet(), before - me().GetDiamond()]).toEqual([100, 10]);
  const use = () => game.ask((network) => network.call_shooting_pause_game()).length;
  // The second freeze is refused without a message while the first still lasts. With no freeze
  // item at hand, the first costs another 10 diamonds, which makes 20 in all.
  expect([use(), use(), me().GetYxzxPause(), before - me().GetDiamond()]).toEqual([1, 0, 1, 20]);
});

it.each<[string, RoundEvent[], RoundState]>([
  ['a whole round', ['join', 'begun', 'ready', 'over', 'confirmed', 'seen', 'gone'], 'start'],
  ['a target reached while nobody waits begins no round', ['begun'], 'start'],
  ['bullets bought in the middle', ['join', 'begun', 'ready', 'short', 'bought'], 'playing'],
  ['time is over while bullets are sold', ['join', 'begun', 'ready', 'short', 'over'], 'held'],
  ['an end that was never asked for', ['join', 'begun', 'ready', 'confirmed'], 'playing'],
])('where a round is: %s', (_name, events, expected) => {
  // An event that a state doesn't know leaves the round where it is, which is what the second and
  // the last case rely on.
  expect(events.reduce<RoundState>((state, event) => rounds[state].next[event] ?? state, 'start')).toBe(expected);
});
