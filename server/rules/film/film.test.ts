/*
 * Plays films through a client and a server that share one world, and compares what the client
 * then knows with what the rules should give. Each test starts at midday in a new world, and the
 * helpers work on the game that start() put in place last. A film goes through the states 0 to 8
 * and back to 0; the table of steps holds the request that leads on from each. Tests move along it
 * with goOn and goTo, and use game.change to set up money, cards or skills directly on the server.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import type { Network } from '../../../src/core/Network';
import { fitsRole, rolesOf } from '../../../src/game/data/film/filmCast';
import type { FilmHelpInfo, FilmResultInfo, FilmScenarioInfo, FilmTargetResult, MovieInfo } from '../../../src/game/data/film/filmRecords';
import { expectationWon, nextPush, scriptFee, usualAttribute } from '../../../src/game/data/film/filmRules';
import { mostTapped } from '../../../src/game/data/film/filmShooting';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { MIDDAY } from '../../../test/support/midday';
import { loadTables } from '../../../test/support/tables';
import { Protocols } from '../../../src/hanlder/Protocols';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { found } from '../groups/membership';
import { personFrom, personOf } from '../../people';
import { MemoryStorage } from '../../Storage';
import { befriend } from '../people/friends';
import { countOf, give } from '../items';

/**
 * Five pairs of an attribute's type and its taps: three for type 0, five for type 2 and none for
 * the others.
 */
const TAPS = '[0,3,1,0,2,5,3,0,4,0]';
/**
 * The item that is spent on promoting a film; diamonds make up for those that are lacking.
 */
const TICKET = 5;

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => start(new World({ clock: new Clock(MIDDAY) })));

/** Lets the player in, also after the line was cut. */
function start(world: World): void {
  game = new TestGame(world);
  // Pages that opened on the way in are forgotten, so a test sees only those that come after.
  game.shown.length = 0;
}
const me = () => game.app.player!;
const read = <T>(text: string) => JSON.parse(text) as T;
const offers = () => read<FilmScenarioInfo[]>(me().GetFilmAllScenarioInfo());

/** The first star for each role who is still free, or the extra. */
function cast(): number[] {
  const script = Template.getJubenTempById(me().GetCurFilmJuBenId())!;
  const free = game.app.starMgr.starList;
  return Array.from({ length: rolesOf(script) }, (_, role) => {
    const place = free.findIndex(({ starTemp }) => fitsRole(script, role, starTemp!));
    // Taking the star out of the list keeps them from getting a second role. The extra has the id
    // 1 and may fill several roles of one film.
    return place < 0 ? 1 : free.splice(place, 1)[0].starId;
  });
}

/** What a player sends in each state of a film. */
const steps: { [state: number]: (network: Network) => void } = {
  0: (network) => network.call_film_ready(),
  1: (network) => network.call_film_scenario(2, '月亮<b>与六便士'),
  // Positions count from 1, so this takes the second offer. The tag in the name has to come back
  // unchanged.
  2: (network) => network.call_film_add_star(JSON.stringify(cast())),
  3: (network) => network.call_film_help(2),
  4: (network) => network.call_film_skill(me().GetFilmAllSkillInfo()),
  // Sends the offered list back as it is, which uses every skill on offer.
  5: (network) => network.call_skill_extra_star(1),
  6: (network) => network.call_film_scenario_like(3),
  7: (network) => network.call_film_end(),
  8: (network) => network.call_film_result(),
};
const goOn = () => game.ask(steps[me().GetFilmState()]);
function goTo(state: number): void {
  // A request that is ignored leaves the state as it is, and this would never end: the player
  // needs cards, money and room for the whole way. States 3 to 5 can be left out of a film, so
  // waiting for one of them needs a film that has it.
  while (me().GetFilmState() !== state) goOn();
}
/** Lets the director know all skills up to this one, which brings one star more. */
const GUEST_SKILL = 7;
const learn = () => game.change(({ data }) => data.SetSkillId(GUEST_SKILL));
/** Gives the film in hand something to tap, whatever luck it had. */
const burst = () =>
  game.change(({ data }) => data.SetFilmResultInfo(JSON.stringify({ ...read<FilmResultInfo>(data.GetFilmResultInfo()), big_break_info: [1, 1] })));
/** Everything that the server keeps of the player, as text. */
const kept = () => game.player.objects.map((object) => object.tostring().join());
/** Sends something; true when it changed nothing and was not answered. */
function ignored(send: (network: Network) => void): boolean {
  const before = kept();
  // The request goes out first, so the second kept() already sees whatever it changed. An answer
  // alone is enough to make this false, even if all records are the same.
  return game.ask(send).length === 0 && kept().join() === before.join();
}

it('makes a film from the card to the cinemas, each step with one update, and then the next film', () => {
  let updates = 0;
  game.network.addHanlder(Protocols.SMSG_UD_OBJECT, {}, () => void updates++);
  // The default is worked out at each call, so one() without an argument sends what belongs to the
  // state of that moment.
  const one = (send = steps[me().GetFilmState()]) => {
    updates = 0;
    const results = game.ask(send);
    expect(updates).toBe(1);
    return results;
  };
  // The second turn shows that nothing of the first film is left over, and that a film goes
  // straight from the cast to the genre when there is no guest and no skill.
  for (const film of [1, 2]) {
    game.shown.length = 0;
    game.app.filmMgr.onPaisheProcess(true);
    const dollars = me().GetDollar();
    one();
    // The player begins with three cards, so 2 are left after the first and 1 after the second.
    // Cast and result must be empty again, which only the second turn really tries.
    expect([me().GetFilmState(), me().GetFilmCard(), me().GetFilmCardReplyTime() > 0, me().GetFilmStarInfo(), me().GetFilmResultInfo()]).toEqual([
      1,
      3 - film,
      true,
      '',
      '',
    ]);
    // The second of the three, because the step for state 1 sends position 2.
    const [, chosen] = offers();
    expect(new Set(offers().map(({ id }) => id)).size).toBe(3);
    one();
    const script = Template.getJubenTempById(chosen.id)!;
    expect([me().GetFilmState(), read(me().GetFilmScenarioInfo()), me().GetDollar()]).toEqual([
      2,
      { id: script.id, name: '月亮<b>与六便士' },
      dollars - scriptFee(script, 1),
    ]);
    // The step calls cast() again and has to arrive at the same list, or the fee and the cast
    // compared below would not match.
    const actors = cast();
    const fee = actors.reduce((sum, star) => sum + game.app.filmMgr.getFilmMoney(star), 0);
    one();
    // The first film of a day has a guest, and a beginner's skill works once a day.
    expect([me().GetFilmState(), read(me().GetFilmStarInfo()), me().GetDollar()]).toEqual([film === 1 ? 3 : 6, actors, dollars - scriptFee(script, 1) - fee]);
    while (me().GetFilmState() !== 6) one();
    one();
    const shot = read<FilmResultInfo>(me().GetFilmResultInfo());
    expect([me().GetFilmState(), me().GetCurFilmJuBenLike(), shot.star_attr.length]).toEqual([7, 3, actors.length]);
    // Taps are limited by what the result allows, so without this the number that gets through
    // would depend on luck.
    burst();
    one((network) => network.call_filming_opt(0, TAPS));
    one((network) => network.call_filming_opt(0, TAPS));
    // Both rounds add up type by type: 3 + 3 = 6 and 5 + 5 = 10.
    expect(me().GetFilmManualInfo()).toBe('[0,6,1,0,2,10,3,0,4,0]');

    const points = me().GetJiFenVal();
    // A copy, because the list itself goes on growing and is compared with this one after the next
    // step.
    const pages = [...game.shown];
    expect([...new Set(pages)]).toEqual([
      'general 16 0',
      'general 20',
      'general 39',
      ...(film === 1 ? ['general 22'] : []),
      'general 23',
      ...(film === 1 ? ['general 25'] : []),
      'general 27',
    ]);
    const [told] = one();
    const result = read<FilmResultInfo>(me().GetFilmResultInfo());
    // The taps go on top of what the shooting gave: 6 for type 0 and 10 for type 2.
    expect(result.total_attr).toEqual(shot.total_attr.map((value, type) => value + [6, 0, 10, 0, 0][type]));
    const { success } = read<FilmTargetResult>(told.slice('TARGETS_TOLD'.length));
    // Genres count from 1 and their slots from 0, so genre 3 is read from slot 2.
    expect(read(told.slice('TARGETS_TOLD'.length))).toMatchObject({
      old_lv: 1,
      new_lv: me().GetScenarioLikeLv(2),
      new_exp: me().GetScenarioLikeExp(2),
    });
    // The type of a result counts from 1 too, hence the step down to find its points in the row of
    // the first block.
    expect([me().GetFilmState(), me().GetJiFenVal() - points]).toEqual([8, Template.getJiequTempById(1)!.integration[result.type - 1]]);
    // The final result does not begin the shooting anew.
    expect(game.shown).toEqual(pages);

    const purse = me().GetDollar();
    // Read before the last step, which lowers it. From 101 there remain 75, as 75.75 is rounded
    // down, and what the targets bring is added after that. Added before, it would lose a quarter
    // as well.
    const expected = me().GetCurExpectation();
    const [fame] = one();
    expect(read(fame.slice('FAME_GAINED'.length))).toMatchObject({ new_lv: me().GetLevel(), new_exp: me().GetExp(), type: 1 });
    expect([me().GetFilmState(), me().GetDollar(), me().GetTodayFilmCount(), me().GetCurExpectation()]).toEqual([
      0,
      purse + result.award[1],
      film,
      // What the targets bring is whole.
      Math.floor(0.75 * expected) + (success ? expectationWon(script) : 0),
    ]);
    // A film in the cinemas starts at level 1 with nothing earned; the first one lies in slot 0.
    const movie = read<MovieInfo>(me().GetMovieInfo(film - 1));
    expect(movie).toMatchObject({ id: script.id, name: '月亮<b>与六便士', type: result.type, money: 0, lv: 1 });
    expect([game.app.filmMgr.showFilmNum, read<object>(game.app.scenarioDataMgr.getScenarioDataByID(script.id).info)]).toEqual([
      film,
      expect.objectContaining({ ticket: result.total_box_office }),
    ]);
  }
});

it('ignores whatever does not belong to the state of the film', () => {
  learn();
  // The skill learned above is what makes state 5 occur, where one star more is chosen.
  for (const state of [0, 1, 2, 3, 4, 5, 6, 7, 8]) {
    goTo(state);
    for (const [other, send] of Object.entries(steps))
      if (Number(other) !== state && Number(other) !== 2) expect(ignored(send), `request of state ${other} in state ${state}`).toBe(true);
    // The step for state 2 looks up the chosen script to find a cast, and there need not be one in
    // other states. A fixed list takes its place.
    if (state !== 2) expect(ignored((network) => network.call_film_add_star('[1,1]'))).toBe(true);
    // Taps leave the film in state 7, so they are not in the table of steps and need a check of
    // their own.
    if (state !== 7) expect(ignored((network) => network.call_filming_opt(0, TAPS))).toBe(true);
  }
});

it('goes on after the line was cut in any state, whether the answer came or not', () => {
  const { world } = game;
  learn();
  // Only the first film of a day has a guest; the same skill doesn't work twice.
  for (const [heard, states] of [
    [true, [0, 1, 2, 3, 4, 5, 6, 7, 8]],
    [false, [0, 1, 2, 4, 6, 7, 8]],
  ] as const) {
    const seen: number[] = [];
    for (let step = 0; step < states.length; step++) {
      seen.push(me().GetFilmState());
      // Sent without game.ask, so that the test decides how far the clock runs before the line is
      // cut.
      steps[me().GetFilmState()](game.network);
      // The server gets it in the first moment; the answer takes longer.
      world.clock.advance(heard ? 100 : 17);
      game.network.close();
      world.clock.advance(100);
      start(world);
      game.app.filmMgr.onPaisheProcess(true);
      // The list was emptied on the way in, so a page in it shows that the client found its way
      // back into the film.
      expect(game.shown.length).toBeGreaterThan(0);
    }
    // Each state turns up once. A step that got lost would repeat its state, and one that was done
    // twice would leave a state out.
    expect([seen, me().GetFilmState()]).toEqual([states, 0]);
  }
});

it.each([1, 2, 6, 7, 8])('ends a film in state %i whose script is gone, and gives the card back', (state) => {
  goTo(state);
  const cards = me().GetFilmCard();
  game.change(({ data }) => {
    // Before a script is chosen only the offers name one, afterwards the film itself does.
    // Changing both covers all the states listed.
    data.SetCurFilmJuBenId(999);
    data.SetFilmAllScenarioInfo(JSON.stringify([{ id: 999, name: '片' }]));
  });
  game.ask((network) => network.call_logout());
  start(game.world);
  // The cards were counted after the film had taken its own, so one more means that it came back.
  expect([me().GetFilmState(), me().GetFilmCard()]).toEqual([0, cards + 1]);
  // The player must not be stuck: a new film can still be taken up to its result.
  goTo(8);
});

it('takes no film without a card, money or room', () => {
  // Any text in a slot counts as a film, so all ten are taken.
  for (let slot = 0; slot < 10; slot++) game.change(({ data }) => data.SetMovieInfo(slot, '{}'));
  expect(ignored(steps[0])).toBe(true);
  // One obstacle goes at a time. There is room now, and the next refusal can only be due to the
  // missing card.
  game.change(({ data }) => data.SetMovieInfo(4, ''));
  game.change(({ data }) => data.SetFilmCard(0));
  expect(ignored(steps[0])).toBe(true);
  game.change(({ data }) => data.SetFilmCard(1));
  goOn();
  // With three offers the positions 0 and 4 lead nowhere. A blank name and one of 17 characters
  // are turned down as well.
  for (const [position, name] of [
    [0, '片'],
    [4, '片'],
    [1, ' '],
    [1, '片'.repeat(17)],
  ] as const)
    expect(ignored((network) => network.call_film_scenario(position, name))).toBe(true);
  // Unlike the names above, this one gets an answer, so the player learns why nothing happened.
  expect(game.ask((network) => network.call_film_scenario(1, '操 你的'))).toEqual(['TITLE_REFUSED']);
  // One dollar less than the script costs is refused, and below the exact price is enough and
  // leaves nothing for a cast with fees.
  game.change(({ data }) => data.SetDollar(scriptFee(Template.getJubenTempById(offers()[0].id)!, 1) - 1));
  expect(ignored((network) => network.call_film_scenario(1, '片'))).toBe(true);
  game.change(({ data }) => data.SetDollar(scriptFee(Template.getJubenTempById(offers()[0].id)!, 1)));
  game.ask((network) => network.call_film_scenario(1, '片'));
  expect([me().GetFilmState(), me().GetDollar(), ignored(steps[2])]).toEqual([2, 0, true]);
  // The extra costs nothing.
  game.ask((network) => network.call_film_add_star(JSON.stringify(cast().map(() => 1))));
  expect(me().GetFilmState()).toBe(3);
  goTo(6);
  expect([0, 9].map((genre) => ignored((network) => network.call_film_scenario_like(genre)))).toEqual([true, true]);
});

it('casts only stars who are there, fit and are not in two places', () => {
  goTo(2);
  const { star } = game.player;
  // Two roles that ask for somebody.
  const script = Template.data.tb_juben.find(
    ({ sex, age, country, star_type }) => sex.join() === '1,2,0' && ![...age, ...country, ...star_type].some((asked) => asked),
  )!;
  // Changed only once the film waits for its cast, so the roles are known: a man, a woman and
  // anybody.
  game.change(({ data }) => data.SetCurFilmJuBenId(script.id));
  const [man, woman] = cast();
  // Ids above 1 mean that real stars were found. With extras in their place the wrong lists below
  // would prove nothing.
  expect([man > 1, woman > 1]).toEqual([true, true]);
  // In turn: no list, too few or too many, ids that are no star's, a text for a number, a woman in
  // the man's role, and one man in two roles.
  for (const wrong of ['', '{}', '[1,1]', '[1,1,1,1]', '[1,1,-1]', '[1,1,0]', '[1,1,1.5]', '["1",1,1]', '[1,1,99]', `[${woman},1,1]`, `[${man},1,${man}]`]) {
    expect(
      ignored((network) => network.call_film_add_star(wrong)),
      wrong,
    ).toBe(true);
  }
  // Star ids count from 1 and their slots from 0. The same list is accepted once the state is 0
  // again, so it was the state that stood in the way.
  game.change(() => star.SetStarState(man - 1, 2));
  expect(ignored((network) => network.call_film_add_star(`[${man},1,1]`))).toBe(true);
  game.change(() => star.SetStarState(man - 1, 0));
  game.ask((network) => network.call_film_add_star(`[${man},1,1]`));
  expect(me().GetFilmStarInfo()).toBe(`[${man},1,1]`);
});

it('believes in no more taps than there can be', () => {
  goTo(7);
  // Nothing, a single pair, types out of order, fewer than no taps, and half a tap.
  for (const wrong of ['', '[0,1]', '[1,5,0,0,2,0,3,0,4,0]', '[0,-5,1,0,2,0,3,0,4,0]', '[0,0.5,1,0,2,0,3,0,4,0]'])
    expect(ignored((network) => network.call_filming_opt(0, wrong))).toBe(true);
  expect(ignored((network) => network.call_filming_opt(1, TAPS))).toBe(true);
  burst();
  const most = mostTapped(read<FilmResultInfo>(me().GetFilmResultInfo()));
  game.ask((network) => network.call_filming_opt(0, '[0,5,1,0,2,0,3,0,4,0]'));
  game.ask((network) => network.call_filming_opt(0, '[0,0,1,999999,2,7,3,0,4,0]'));
  // The limit holds for all types together and is used up in the order of the list. If it were 20,
  // type 0 would keep its 5, type 1 would get 15 of the 999999, and nothing would be left for the
  // 7 of type 2.
  expect(read(me().GetFilmManualInfo())).toEqual([0, 5, 1, most - 5, 2, 0, 3, 0, 4, 0]);
});

it('lets films earn, be promoted and end', () => {
  goTo(8);
  goOn();
  const movie = () => read<MovieInfo>(me().GetMovieInfo(0));
  // The game sleeps in hours, so ten minutes are a sixth of one.
  const wait = (minutes: number): void => game.sleep(minutes / 60);
  const { shouyi } = movie();
  // Nothing has been earned yet, so there is nothing to collect.
  expect(ignored((network) => network.call_video_lingqu(0))).toBe(true);
  expect([1, 10, 255].map((slot) => ignored((network) => network.call_video_update(slot)))).toEqual([true, true, true]);
  wait(10);
  game.ask((network) => network.call_video_update(0));
  const dollars = me().GetDollar();
  expect(movie().money).toBe(10 * shouyi);
  game.ask((network) => network.call_video_lingqu(0));
  expect([movie().money, me().GetDollar()]).toEqual([0, dollars + 10 * shouyi]);

  const need = Template.getBook_lvTempById(1)![`cost_${movie().type as 1}`][1];
  // Brings the tickets to one less than the next level needs, whatever the player held before; the
  // number given may be negative.
  game.change((player) => give(player, [TICKET, need - 1 - countOf(player, TICKET)]));
  game.ask((network) => network.call_video_tuiguang(0));
  expect([movie().lv, movie().exp, countOf(game.player, TICKET)]).toEqual([1, need - 1, 0]);
  expect(nextPush(movie(), need, 0).cost).toEqual([TICKET, 1]);
  const diamonds = me().GetDiamond();
  game.ask((network) => network.call_video_tuiguang(0));
  // The one ticket still lacking is paid in diamonds, 1.95 rounded down to 1. Progress starts
  // again at 0, and the film earns more per minute from now on.
  expect([movie().lv, movie().exp, diamonds - me().GetDiamond(), movie().shouyi > shouyi]).toEqual([2, 0, Math.floor(1.95), true]);

  // Half of what was still to come, or all of it at the end.
  const { shouyi: more, item } = movie();
  const purse = me().GetDollar();
  const held = countOf(game.player, item[0]);
  game.ask((network) => network.call_video_end(0, 1));
  // A film earns for 120 minutes. Ten have passed, so 110 were to come, and half of them is 55.
  // The item that belongs to the film is handed over whole.
  expect([me().GetMovieInfo(0), me().GetDollar() - purse, countOf(game.player, item[0])]).toEqual(['', 55 * more, held + item[1]]);
  for (const take of [(network: Network) => network.call_video_lingqu(0), (network: Network) => network.call_video_end(0, 1)]) {
    goTo(8);
    goOn();
    wait(500);
    // The turns that fell due meanwhile are no answer.
    game.world.clock.advance(60_000);
    const rate = movie().shouyi;
    const before = me().GetDollar();
    expect(ignored((network) => network.call_video_tuiguang(0))).toBe(true);
    game.ask(take);
    // Of the 500 minutes only 120 count. Collecting from a film that is over frees its slot just
    // as ending it does.
    expect([me().GetMovieInfo(0), me().GetDollar() - before]).toEqual(['', 120 * rate]);
  }
});

it('leads to the next block, and helps beginners who are broke', () => {
  const [, need] = Template.getJiequTempById(1)!.integral;
  game.change(({ data }) => data.SetJiFenVal(need - 1));
  expect([game.app.filmMgr.isCanUp, ignored((network) => network.call_jiequ_level_up())]).toEqual([false, true]);
  // The 30 points above the need are carried into the next block.
  game.change(({ data }) => data.SetJiFenVal(need + 30));
  const [, , , gift] = Template.getJiequTempById(2)!.gear_reward;
  const diamonds = me().GetDiamond();
  expect(game.app.filmMgr.isCanUp).toBe(true);
  game.ask((network) => network.call_jiequ_level_up());
  expect([me().GetCurJieQu(), me().GetJiFenVal(), me().GetDiamond()]).toEqual([2, 30, diamonds + gift]);

  game.change(({ data }) => data.SetDollar(5));
  // Being broke is not enough: the help ends with the first block, so the player is put back there
  // for the rest.
  expect(ignored((network) => network.call_free_dollar())).toBe(true);
  game.change(({ data }) => data.SetCurJieQu(1));
  const dollars = [0, 1, 2, 3].map(() => {
    game.change(({ data }) => data.SetDollar(5));
    game.ask((network) => network.call_free_dollar());
    return me().GetDollar();
  });
  // Three times 20000 come on top of the 5; the fourth request brings nothing.
  expect(dollars).toEqual([20005, 20005, 20005, 5]);
});

it('sells film cards, dearer each time and so many a day', () => {
  game.change(({ data }) => data.SetVip(8));
  game.change(({ data }) => data.SetDiamond(1000));
  // Only single cards are sold, though the diamonds would do for two.
  expect(ignored((network) => network.call_buy_something(1, 2, 0))).toBe(true);
  const paid = [0, 1, 2, 3].map(() => {
    const before = me().GetDiamond();
    game.ask((network) => network.call_buy_something(1, 1, 0));
    return before - me().GetDiamond();
  });
  // Three cards at rising prices join the three from the start, and the fourth request costs
  // nothing because it gives nothing.
  expect([paid, me().GetFilmCard()]).toEqual([[50, 80, 120, 0], 6]);
  expect([0, 99].map((id) => ignored((network) => network.call_buy_something(id, 1, 0)))).toEqual([true, true]);
});

it('offers beginners scripts that anybody can play, and VIPs more of them', () => {
  start(new World({ clock: new Clock(MIDDAY), tutorial: true }));
  goOn();
  const scripts = offers().map(({ id }) => Template.getJubenTempById(id)!);
  // Zero asks for nobody in particular, so all eight zeros mean that no role turns a star away.
  expect(scripts.map(({ sex, age, country, star_type }) => [...sex, ...age, ...country, ...star_type])).toEqual(Array(3).fill([0, 0, 0, 0, 0, 0, 0, 0]));
  start(new World({ clock: new Clock(MIDDAY) }));
  // Set before the film begins, because the offers are made at that step: six in place of three.
  game.change(({ data }) => data.SetVip(9));
  goOn();
  expect(new Set(offers().map(({ id }) => id)).size).toBe(6);
});

it('lets the first and the third film of the tutorial please, even if the player taps nothing', () => {
  start(new World({ clock: new Clock(MIDDAY), tutorial: true }));
  game.ask((network) => network.call_yindao_star(35));
  for (const [step, score] of [
    [19, 5],
    [41, 7],
  ]) {
    // The step of the tutorial has to stand before the film is shot, since it decides how well the
    // film does.
    game.change(({ data }) => data.SetNewYinDaoId(step));
    goTo(7);
    const told = goOn().join();
    expect([told.includes('"success":true'), read<FilmResultInfo>(me().GetFilmResultInfo()).score >= score], `at step ${step}: ${told}`).toEqual([true, true]);
    goTo(0);
  }
});

it("offers stars of friends first, who bring as much as is usual in the player's own block", () => {
  const friend = new TestGame(game.world, 'Bea');
  game.change((player) => {
    befriend(player, personOf(game.world, friend.player.id)!);
    // The friend is far ahead, in block 20, so a guest measured by the friend's block would stand
    // out in the sums below.
    friend.player.data.SetCurJieQu(20);
  });
  const [lent] = friend.app.starMgr.starList.filter(({ starXing }) => starXing > 3);
  friend.ask((network) => network.call_guest_player(lent.starId));
  goTo(2);
  game.ask((network) => network.call_film_add_star(JSON.stringify(cast().map(() => 1))));
  const guests = read<FilmHelpInfo[]>(me().GetFilmAllHelpInfo());
  // The lent star comes first and carries the friend's id; the other two places are filled with
  // different stars.
  expect([guests.length, guests[0].id, guests[0].guid, new Set(guests.map(({ id }) => id)).size]).toEqual([3, lent.starId, friend.player.id, 3]);
  for (const { id, attr } of guests)
    expect(attr[1]).toBe(Math.ceil({ 4: 0.08, 5: 0.1, 6: 0.12 }[Template.getStarTempById(id)!.stars as 4] * usualAttribute(1)));
  // The three guests are chosen by 1 to 3.
  expect([0, 4].map((index) => ignored((network) => network.call_film_help(index)))).toEqual([true, true]);
});

it('lets skills of the director do what they say', () => {
  game.change(({ data }) => data.SetSkillId(8));
  goTo(4);
  // The best of each kind that can still be used, but not the one that always helps.
  expect(me().GetFilmAllSkillInfo()).toBe('[8,7,5]');
  for (const wrong of ['', '[8,8]', '[1]', '[6]', '[8,7,5,4]'])
    expect(
      ignored((network) => network.call_film_skill(wrong)),
      wrong,
    ).toBe(true);
  game.ask((network) => network.call_film_skill('[8,7]'));
  // Skill 6 always helps, so it joins the two that were sent. Each of these has one use counted,
  // and skill 7 leads to state 5 for its additional star.
  expect([me().GetFilmState(), me().GetFilmSkillInfo(), me().GetSkillUseCount(1), me().GetSkillUseCount(3)]).toEqual([5, '[8,7,6]', 1, 1]);
  const [busy] = read<number[]>(me().GetFilmStarInfo()).filter((id) => id > 1);
  const free = game.app.starMgr.starList.find(({ starId }) => !read<number[]>(me().GetFilmStarInfo()).includes(starId))!;
  // Somebody who already plays in the film, and two ids without a star.
  expect([busy, 0, 99].map((id) => ignored((network) => network.call_skill_extra_star(id)))).toEqual([true, true, true]);
  game.ask((network) => network.call_skill_extra_star(free.starId));
  goOn();
  const { extra_star } = Template.getJubenTempById(me().GetCurFilmJuBenId())!;
  const film = read<FilmResultInfo>(me().GetFilmResultInfo());
  // The additional star helps only with the attributes that the script names; the others stay 0.
  expect([film.skill_super_break, film.extra_star_attr]).toEqual([
    1,
    [0, 1, 2, 3, 4].map((type) => (extra_star.includes(type) ? free.starAttrByType(type) : 0)),
  ]);
});

it('feels in every film what the director has learned in a group', () => {
  const storage = new MemoryStorage();
  const clock = () => new Clock(MIDDAY);
  start(new World({ clock: clock(), storage }));
  game.change((player) => {
    found(player.world, { name: '光影社', icon: 0, chairman: personFrom(player) });
    give(player, [item.groupShares, 1000]);
  });
  goTo(6);
  // The same film is shot twice.
  const [plain, learned] = [0, 5].map((sciences) => {
    // Each run gets its own copy of the records and a clock set back to midday, so both start from
    // the same film in state 6 and what one learns does not reach the other.
    const copy = new MemoryStorage();
    for (const record of storage.load()) copy.append(record);
    start(new World({ clock: clock(), storage: copy }));
    // With 0 sciences the loop does nothing, which gives the plain film. The shares handed out
    // above pay for the five of the second run.
    for (let science = 1; science <= sciences; science++) expect(game.ask((network) => network.call_jituan_study(science))).toEqual(['SCIENCE_STUDIED']);
    goOn();
    return read<FilmResultInfo>(me().GetFilmResultInfo())
      .star_attr.flat()
      .reduce((sum, gain) => sum + gain, 0);
  });
  expect(learned).toBeGreaterThan(plain);
});
