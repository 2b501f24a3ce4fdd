/*
 * Plays a director's progress through a test client on a World with its own clock, and compares
 * what the client then knows with the game's own tables and formulas. Most tests put the player
 * into a state with game.change, send requests with game.ask, and read the result from the player
 * or from the answers. Study, rise and search tell something when they succeed, so an empty list
 * of answers means a refusal. The game is built anew before each test and again after a broken
 * line, so nothing may hold on to an old player. The last two tests check the formulas without
 * sending requests.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { directorAttributes, lastLevel, learningPrice, ownAttributes, roomGains, seriesBonus, skillGains } from '../../../src/game/data/director/directorRules';
import { rolesOf } from '../../../src/game/data/film/filmCast';
import { item } from '../../../src/game/data/item';
import { eat, isTooMuch, pieceFeeds, pieceNeed, pieceTexts } from '../../../src/game/data/director/pieceRules';
import { Template } from '../../../src/game/data/Template';
import { MIDDAY } from '../../../test/support/midday';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { noteFilm, ownScript } from '../film/filmScripts';
import { give } from '../items';

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(MIDDAY) }));
  game.change((player) => {
    player.data.SetZhuXianId(20);
    // A rise reads the row of this number for the highest grade allowed. A number without a row
    // would make that limit 0 and refuse any rise.
    player.data.SetCurJieQu(2);
  });
});

/**
 * A function and not a value, because game is replaced before each test and in the middle of one.
 */
const me = () => game.app.player!;
const director = () => [0, 1, 2, 3, 4].map((type) => me().GetDirectorAttr(type));
/**
 * Goods come in pairs of item and count, as in holds(701, 2, 702, 1).
 */
const holds = (...goods: number[]) => game.change((player) => give(player, goods));
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

it('studies for ink up to the last level of the grade, and rises for letters as far as the block allows', () => {
  const [price] = Template.getConfigTempById(1).look_once;
  // Nobody set these values here: the enter hook gives the first grade and level and works the
  // attributes out.
  expect([me().GetDirectorStage(), me().GetYueLiLevel(), director()]).toEqual([1, 1, [12, 12, 12, 12, 12]]);
  // One ink short of a single look.
  holds(item.ink, price - 1);
  expect(game.ask((network) => network.call_yuele_lv_up(0))).toEqual([]);
  // Ink is plentiful now, but a rise is refused because level 1 is not the last level of the
  // grade.
  holds(item.ink, 200 * price);
  expect(game.ask((network) => network.call_yuele_lv_up(2))).toEqual([]);
  let asked = 0;
  // Luck decides how far a call gets, so the loop runs until the level is reached; the limit of
  // ten keeps a study that makes no progress from hanging the test.
  while (me().GetYueLiLevel() < lastLevel(1) && asked++ < 10) {
    const [before, level] = [me().GetMoShui(), me().GetYueLiLevel()];
    const [told] = game.ask((network) => network.call_yuele_lv_up(1));
    // The answer is the name of the message followed by JSON. Its exp list holds two numbers for
    // each look, so half its length is the number of looks.
    const { exp, lv, attr } = JSON.parse(told.replace('DIRECTOR_LEARNED', '')) as { exp: number[]; lv?: number; attr?: object };
    // Only what was watched is paid.
    expect(before - me().GetMoShui()).toBe((exp.length / 2) * price);
    // Level and attributes are told only when the level rose; otherwise both keys are absent.
    expect([lv, attr && Object.values(attr)]).toEqual(me().GetYueLiLevel() > level ? [me().GetYueLiLevel(), director()] : [undefined, undefined]);
  }
  expect(me().GetYueLiLevel()).toBe(lastLevel(1));
  // At the last level there is nothing left to learn for ink, and the rise after it still lacks
  // its letters.
  expect(game.ask((network) => network.call_yuele_lv_up(0))).toEqual([]);
  expect(game.ask((network) => network.call_yuele_lv_up(2))).toEqual([]);
  holds(item.letter, 100);
  const before = director();
  expect(game.ask((network) => network.call_yuele_lv_up(2))).toHaveLength(1);
  // The amounts stand at the odd places of array_up. They come from the row of the grade that is
  // reached, while the cost comes from the row of the one left behind.
  expect(sum(director()) - sum(before)).toBe(sum(Template.getDirector_gradeTempById(2)!.array_up.filter((_, at) => at % 2)));
  const { direct_lv } = Template.getJiequTempById(2)!;
  game.change(({ data }) => {
    // The level is made high enough, so only the limit of the block can refuse the rise. The
    // client has to come to the same answer.
    data.SetDirectorStage(direct_lv);
    data.SetYueLiLevel(lastLevel(direct_lv));
  });
  expect([game.app.directorMgr.isCanYueLi(), game.ask((network) => network.call_yuele_lv_up(2))]).toEqual([false, []]);
});

it('asks for no more ink than the last level of a grade takes', () => {
  const [price] = Template.getConfigTempById(1).look_once;
  const level = lastLevel(1) - 1;
  // One point short of the next level, so a single look fills it, with or without luck. Asking for
  // many must then cost no more than asking for one, and the ink held covers just that.
  const exp = Template.getDirector_lvTempById(level)!.exp - 1;
  game.change(({ data }) => {
    data.SetYueLiLevel(level);
    data.SetYueLiExp(exp);
  });
  expect([false, true].map((many) => learningPrice({ level, exp, grade: 1 }, many))).toEqual([price, price]);
  holds(item.ink, price);
  game.ask((network) => network.call_yuele_lv_up(1));
  expect([me().GetYueLiLevel(), me().GetMoShui()]).toEqual([lastLevel(1), 0]);
});

it('reads books to their ends and learns what they teach, as far as the grade goes; learning takes nothing away', () => {
  holds(item.inspiration, 5000);
  const read = (book: number) => game.ask((network) => network.call_skill_lv_up(0, book));
  // Refused: the first grade does not allow a skill beyond the first, which the player has from
  // the start.
  read(1);
  expect(me().GetSkillPosLv(0)).toBe(0);
  game.change(({ data }) => data.SetDirectorStage(2));
  // Calls beyond the end of a book are refused before anything is paid, so a fixed number of tries
  // does for books of different lengths.
  for (const book of [1, 2, 3, 4]) for (let step = 0; step < 9; step++) read(book);
  // Mastering takes place 0 only. With 1 it is refused, and the books stay read.
  game.ask((network) => network.call_skill_lv_up(1, 1));
  expect([me().GetSkillId(), me().GetSkillPosLv(0), me().GetSkillPosLv(1)]).toEqual([1, 100, 100]);
  const before = skillGains(me());
  game.ask((network) => network.call_skill_lv_up(1, 0));
  expect([me().GetSkillId(), me().GetSkillPosLv(0)]).toEqual([2, 0]);
  // Mastering sets the places back to 0, yet no gain may drop because of it; the new skill adds 1
  // to the gain at place 6.
  expect(skillGains(me()).map((gain, kind) => gain - before[kind])).toEqual([0, 0, 0, 0, 0, 0, 1, 0]);
});

it('leads from ink to a skill that a film asks for, along the main quests, while the line breaks after each payment', () => {
  holds(item.ink, 2000, item.letter, 5);
  game.change(({ data }) => data.SetZhuXianId(8));
  // Leaves and enters again on the same world, so only what the world kept survives.
  const again = () => {
    game.leave();
    game = new TestGame(game.world);
  };
  const claim = () => game.ask((network) => network.call_complete_zhuxian(0));
  // Repeats a request until the quest is done, with a new connection between the request and the
  // claim. Progress that was not kept would use up the 30 tries, and the check at the end also
  // catches a claim that skips a quest.
  const until = (quest: number, send: Parameters<TestGame['ask']>[0]) => {
    for (let asked = 0; me().GetZhuXianId() === quest && asked < 30; asked++) {
      game.ask(send);
      again();
      claim();
    }
    expect(me().GetZhuXianId()).toBe(quest + 1);
  };
  until(8, (network) => network.call_yuele_lv_up(0));
  game.change(({ data }) => data.SetZhuXianId(10));
  // Lucky steps reach the end of the grade before the quest is done.
  const isDue = () => me().GetYueLiLevel() === lastLevel(me().GetDirectorStage());
  // Once the last level of the grade is reached, study is refused, so the request turns into a
  // rise.
  until(10, (network) => network.call_yuele_lv_up(isDue() ? 2 : 1));
  // The quest may end before the second grade, and without that grade no book of the second skill
  // can be read.
  while (me().GetDirectorStage() < 2) game.ask((network) => network.call_yuele_lv_up(isDue() ? 2 : 1));
  // The first place that is not finished, counted from 1 as the request wants it: 100, 30, 0, 0
  // gives 2.
  const book = () => [0, 1, 2, 3].findIndex((place) => me().GetSkillPosLv(place) < 100) + 1;
  until(11, (network) => network.call_skill_lv_up(0, book()));
  until(12, (network) => network.call_juben_search());
  // The quest needs only some of the reading; the rest must follow before the skill can be
  // mastered.
  while (game.app.directorMgr.isCanXiuyang()) game.ask((network) => network.call_skill_lv_up(0, book()));
  game.ask((network) => network.call_skill_lv_up(1, 0));
  expect(me().GetSkillId()).toBe(2);

  game.ask((network) => network.call_film_ready());
  game.ask((network) => network.call_film_scenario(1, '月亮'));
  // The list of stars needs one entry for each role of the script that was chosen.
  const roles = rolesOf(Template.getJubenTempById(me().GetCurFilmJuBenId())!);
  game.ask((network) => network.call_film_add_star(JSON.stringify(new Array(roles).fill(1))));
  // It works by itself.
  expect(JSON.parse(me().GetFilmSkillInfo())).toEqual([2]);
});

it('finds scripts that the player lacks, completes their series, and turns one gold with the film that reaches its last goal', () => {
  game.change(({ data }) => {
    data.SetVip(0);
    data.SetDiamond(0);
  });
  const search = () => game.ask((network) => network.call_juben_search());
  // Without tickets and diamonds a search is refused.
  expect(search()).toEqual([]);
  // The free one of the day counts on its own.
  expect([
    game.ask((network) => network.call_ad_award(2, 0, 0)).length,
    game.ask((network) => network.call_ad_award(2, 0, 0)).length,
    me().GetJubenSearchCount(),
  ]).toEqual([1, 0, 0]);
  holds(item.diamonds, 6000);
  const { book_number } = Template.getVipTempById(1)!;
  // Two tries more than the limit: the count has to stop at it. For VIP 0 the limit stands in row
  // 1.
  for (let count = 0; count < book_number + 2; count++) search();
  expect(me().GetJubenSearchCount()).toBe(book_number);
  // A ticket still works after the limit, since only searches for diamonds are counted.
  holds(item.searchTicket, 1);
  expect(search()).toHaveLength(1);

  // A series without fixed_attr would leave the attributes as they are and prove nothing.
  const series = Template.data.tb_book_series.find(({ id, fixed_attr }) => fixed_attr && !me().GetJubenCollectBit(id - 1))!;
  const before = director();
  game.change((player) => series.book_id.slice(1).forEach((id) => ownScript(player, Template.getJubenTempById(id)!)));
  // The searches above may have found this very script by luck, so its place is emptied to keep
  // the series incomplete.
  game.change((player) => player.scenario.SetScenarioId(series.book_id[0] - 1, 0));
  game.ask((network) => network.call_juben_collect(series.id));
  expect(director()).toEqual(before);
  game.change((player) => ownScript(player, Template.getJubenTempById(series.book_id[0])!));
  // The second request is refused by the bit of the series, so the bonus is added once.
  for (let time = 0; time < 2; time++) game.ask((network) => network.call_juben_collect(series.id));
  expect(director()).toEqual(before.map((value) => value + series.fixed_attr));

  const script = Template.getJubenTempById(series.book_id[0])!;
  // Writes down a finished film directly, without going through the steps of shooting one.
  const shoot = () => game.change((player) => noteFilm(player, script, { name: '', star: [], ticket: 1, score: 10, play_type: 6, prize: [] }));
  // The numbers of films stand at the odd places of goal; the largest is the last goal. The loop
  // checks before each film, so gold may come neither early nor late.
  const films = Math.max(...script.goal.filter((_, at) => at % 2));
  for (let film = 1; film <= films; film++) {
    expect(game.app.scenarioDataMgr.getJinJieByID(script.id)).toBe(false);
    shoot();
  }
  expect(game.app.scenarioDataMgr.getJinJieByID(script.id)).toBe(true);
});

it('pays achievements one after the other, each once', () => {
  const { directorMgr } = game.app;
  const first = directorMgr.achievement(1).row!;
  // Just enough for the first achievement of kind 1 and not for the one after it.
  game.change(({ data }) => data.SetJiHuoJuBenCount(first.parameter));
  expect([1, 2, 3].map((kind) => directorMgr.checkState(kind))).toEqual([2, expect.any(Number), 1]);
  // The one after the first is refused because it is out of turn, then the first is paid, and its
  // repetition is refused.
  for (const id of [first.id + 1, first.id, first.id]) game.ask((network) => network.call_juben_chengjiu(id));
  expect([me().GetJubenchengjiu(0), directorMgr.checkState(1)]).toEqual([first.id, 1]);
});

it('shows pieces, feeds them and joins them to sets; what was eaten still counts for its set', () => {
  game.change(({ data }) => {
    data.SetQiYeBuildLevel(2, 3);
    data.SetQiYeBuildLevel(7, 1);
  });
  const { collectionMgr } = game.app;
  holds(701, 2, 702, 1, 703, 1, 716, 1);
  // Pieces fill the records in the order they were given, so the first two are both 701 and the
  // last is 716.
  const [first, second, food, other, great] = collectionMgr.cpListUnsorted.map(({ index }) => index);
  expect([first, collectionMgr.getCpByindex(great)!.cpLv, collectionMgr.checkCpzh()]).toEqual([1, 1, true]);

  game.ask((network) => network.call_cangpin_wear(2, first));
  expect(me().GetCangpinIndex(2)).toBe(0);
  game.ask((network) => network.call_cangpin_wear(0, first));
  // Refused, since a piece on show cannot stand at a second place.
  game.ask((network) => network.call_cangpin_wear(1, first));
  // Takes the place of the first piece, which must lose its flag or it could be neither fed nor
  // shown again.
  game.ask((network) => network.call_cangpin_wear(0, great));
  expect([me().GetCangpinIndex(0), me().GetCangpinIndex(1), collectionMgr.getCpByindex(first)!.cpIsWear]).toEqual([great, 0, false]);
  const shown = director();
  // Refused in turn: no food, the piece itself, the same piece twice, the record that stands for
  // none, an empty record, and something that is no list.
  for (const list of ['[]', `[${great}]`, `[${food},${food}]`, '[0]', '[999]', '{}']) game.ask((network) => network.call_cangpin_lvup(great, list));
  expect([director(), collectionMgr.cpListUnsorted.length]).toEqual([shown, 5]);
  game.ask((network) => network.call_cangpin_lvup(great, `[${first},${second},${food},${other}]`));
  expect([collectionMgr.cpListUnsorted.length, collectionMgr.getCpByindex(great)!.cpExp]).not.toEqual([5, 0]);
  const fed = director();
  // The set looks at who was ever here and not at the records, which the meal has just emptied.
  for (let time = 0; time < 2; time++) game.ask((network) => network.call_cangpin_group(1));
  const [type, amount] = Template.getColleciton_groupTempById(1)!.add_att;
  expect(director()[type] - fed[type]).toBeGreaterThanOrEqual(amount);
  game.ask((network) => network.call_cangpin_demount(0));
  expect([me().GetCangpinIndex(0), collectionMgr.getCpByindex(great)!.cpIsWear]).toEqual([0, false]);
});

it('lets a meal raise a piece as far as the exhibition room allows', () => {
  const piece = Template.getCollectionTempById(1)!;
  const need = [1, 2, 3, 4, 5].map((level) => pieceNeed(piece, level));
  const four = sum(need.slice(0, 4));
  // Experience left over stays with the piece: 5 and a full need give level 2 with 5 left. In a
  // room of level 1 a piece stops at level 5 and keeps at most what the next level needs, so ten
  // times that amount leaves it once; a room of level 2 lets it go on to level 6.
  const cases: [level: number, exp: number, food: number, room: number, grown: [number, number]][] = [
    [1, 0, need[0] - 1, 1, [1, need[0] - 1]],
    [1, 5, need[0], 1, [2, 5]],
    [1, 0, four, 1, [5, 0]],
    [1, 0, four + 10 * need[4], 1, [5, need[4]]],
    [1, 0, four + need[4], 2, [6, 0]],
    [40, 0, 10 ** 9, 10, [40, pieceNeed(piece, 40)]],
  ];
  for (const [level, exp, food, room, [grown, left]] of cases) expect(eat(piece, { level, exp }, food, room)).toEqual({ level: grown, exp: left });
  expect([isTooMuch(piece, { level: 1, exp: 0 }, 10, 1), isTooMuch(piece, { level: 1, exp: 0 }, 10, 3)]).toEqual(['room', undefined]);
  expect([pieceFeeds(piece, 1), pieceFeeds(null, 1)]).toEqual([30, 0]);
  // A precious piece also adds hundredths of a percent.
  expect(pieceTexts(Template.getCollectionTempById(16)!, 1)).toEqual({ attr: '{"3":96,"4":88}', per: '{"1":80}' });
});

it('adds up to what the pages promise', () => {
  game.change((player) => {
    const { data } = player;
    data.SetYueLiLevel(30);
    data.SetDirectorStage(6);
    data.SetSkillId(5);
    data.SetSkillPosLv(0, 2);
    for (const series of [1, 2, 3]) data.SetJubenCollectBit(series - 1, true);
    give(player, [716, 1]);
    // The collection was empty, so the piece lies in record 1. It is put on show by hand, past the
    // checks of a request.
    data.SetCangpinIndex(0, 1);
    data.SetCangpinGroup(3, true);
  });
  const {
    player: { data, cangpin },
  } = game;
  const own = ownAttributes(data);
  const skills = skillGains(data);
  const room = roomGains(data, cangpin);
  const works = seriesBonus((series) => data.GetJubenCollectBit(series - 1));
  // Grade 6 takes five rises, into rows 2 to 6; the first row adds nothing. The first amount of a
  // row serves for all attributes here.
  const grades = Template.data.tb_director_grade.slice(1, 6).reduce((total, { array_up }) => total + array_up[1], 0);
  expect([own[0], room]).toEqual([70, [0, 0, 0, 146, 88]]);
  // The percentage of the skills works on the director's own value alone and is rounded down
  // before the fixed bonuses are added: 5 percent on 70 would make 73.
  expect(directorAttributes(data, cangpin)).toEqual(own.map((value, type) => value + Math.floor((value * skills[type]) / 100) + grades + works + room[type]));
});
