/*
 * Runs productions through `shoot` and `release` and mostly compares the films with one another,
 * so that the tables can change without new numbers here. `production` builds a plain film from
 * the loaded tables, a test overrides what it is about, and `makeFilm` hands the summed attributes
 * of the shooting on to the release. Tests that compare takings pin `Math.random`, because the
 * mood of the audience and the prizes are drawn.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { marketShares, metShares } from '../../../src/game/data/film/filmRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { release, shoot, type Actor, type Production } from './filmMaking';
import { effectsOf, noEffects } from './filmSkills';

beforeAll(loadTables);
afterEach(() => void vi.restoreAllMocks());

/**
 * The same value answers for whichever attribute is asked, and skill level 0 makes `effectsOf`
 * return no effects, so star skills can't blur a comparison.
 */
const actor = (starId: number, value: number): Actor => ({ starId, starLv: 5, starStage: 0, skillLevel: 0, starAttrByType: () => value });
/** Script 4 in the first block, with four actors who are all as good. */
function production(value: number, more: Partial<Production> = {}): Production {
  const script = Template.getJubenTempById(4)!;
  return {
    script,
    gold: false,
    genre: script.like[0],
    genreLevel: 1,
    block: 1,
    market: 1,
    director: [10, 10, 10, 10, 10],
    company: 0,
    skills: [],
    guest: [],
    cast: [2, 3, 4, 7].map((star) => actor(star, value)),
    ...more,
  };
}
function makeFilm(made: Production, expectation = 0) {
  const shooting = shoot(made);
  return { ...shooting, ...release(made, shooting.total_attr, expectation) };
}

it('makes better films of better casts, and those earn more', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const films = [0, 15, 30, 45, 60, 75, 999].map((value) => makeFilm(production(value)));
  for (const [place, film] of films.entries()) {
    const { score, type, first_box_office: first, box_office: rest, total_box_office: all, award } = film;
    expect([first + rest, award.length % 2, [first, rest, all, film.all_day, ...film.total_attr, ...award].every(Number.isSafeInteger)]).toEqual([
      all,
      0,
      true,
    ]);
    // Reaching a threshold is enough: a score of 7.5 passes three of them and belongs to class 4.
    expect(type).toBe([4, 6, 7.5, 8.5, 9.5].filter((least) => score >= least).length + 1);
    // Scores are rounded to tenths and stop at 10, so casts that lie closer together could tie and
    // fail this strict comparison.
    if (place) expect([score > films[place - 1].score, all > films[place - 1].total_box_office]).toEqual([true, true]);
  }
  expect([films[0].score > 0, films[0].type, films[6].score > 9.5, films[6].type]).toEqual([true, 1, true, 6]);
});

it('lets skills of the director raise what comes last', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const skill = (type: number) => Template.data.tb_director_skill.findLast((row) => row.type === type)!;
  const made = (...types: number[]) => makeFilm(production(50, { skills: types.map(skill), director: [200, 200, 200, 200, 200] }));
  const plain = made();
  const [grade, rewards, charm] = [made(4), made(5), made(6)];
  // One star more is worth money; nothing else about the film changes.
  expect([grade.total_attr, grade.total_box_office > plain.total_box_office]).toEqual([plain.total_attr, true]);
  const { manual_attr } = skill(5);
  // Places 0 and 1 are the dollars, which the skill leaves alone. From place 3 on, the odd places
  // hold counts, rounded up: 3 things with 20 percent more become 4.
  expect(rewards.award).toEqual(plain.award.map((value, place) => (place > 1 && place % 2 ? Math.ceil((value * (100 + manual_attr)) / 100) : value)));
  expect(charm.director_attr[0]).toBeGreaterThan(1.5 * plain.director_attr[0]);
  // A script can't have more stars than there are.
  const script = Template.data.tb_juben.find(({ stars }) => stars === 6)!;
  // Six stars and the skill read place 6 of the fees, where `BEYOND` has to stand. Without a fee
  // the takings would be NaN, which is not greater than 0.
  expect(makeFilm(production(50, { script, skills: [skill(4)], cast: script.sex.map((_, role) => actor(role + 2, 50)) })).total_box_office).toBeGreaterThan(0);
});

it('finds something for both attributes of a role in every star', () => {
  const made = production(0);
  const { star_attr } = shoot({
    ...made,
    cast: made.cast.map((star, role) => ({ ...star, starAttrByType: (type) => (type === made.script.attr[2 * role] ? 60 : 0) })),
  });
  // The second attribute of each role is 0 here, yet it gains from the floor in `shoot`: 15
  // percent of the best attribute, so 0.15 * 60 = 9.
  expect(star_attr.map((gains) => gains.filter((gain) => gain > 0).length)).toEqual([2, 2, 2, 2]);
});

it('rewards whoever knows the script, its audience and its genre', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const usual = production(50);
  const { script } = usual;
  const markets = Template.data.tb_people.map(({ id }) => id);
  const fits = (market: number) => metShares(script, marketShares(market, 100)).every((met) => met);
  const [good, bad] = [markets.find(fits)!, markets.find((market) => !fits(market))!];
  const sum = (more: Partial<Production>) => shoot({ ...usual, ...more }).total_attr.reduce((total, value) => total + value, 0);
  expect(sum({ market: good })).toBeGreaterThan(sum({ market: bad }));
  expect(sum({ gold: true })).toBeGreaterThan(sum({}));
  // The first genre has a factor of 0.35 and the last one 0.14: a director's attribute of 10 gives
  // floor(30 * 0.35) = 10 against floor(30 * 0.14) = 4.
  expect(sum({ genre: script.like[0] })).toBeGreaterThan(sum({ genre: script.like[7] }));
  expect(makeFilm(usual, 1000).total_box_office).toBeGreaterThan(makeFilm(usual).total_box_office);
});

it('pays for what the first day gains and for each day more', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const film = (days: number, firstDay: number) => makeFilm(production(50, { campaign: { effects: { ...noEffects(), firstDay }, days } }));
  const [plain, longer, praised] = [film(0, 0), film(3, 0), film(0, 50)];
  // Three days add 6 points to the bonus. That makes 1.06 only while the other bonuses of block 1
  // come to about 0; with 10 points there it would be 1.16 / 1.10, about 1.055.
  expect([longer.all_day - plain.all_day, longer.total_box_office / plain.total_box_office]).toEqual([3, expect.closeTo(1.06, 3)]);
  // The gain doesn't take from the later days: takings of 1000, split into 100 and 900, become
  // 1050, split into 150 and 900.
  expect([praised.first_box_office / plain.first_box_office, praised.box_office / plain.box_office]).toEqual([expect.closeTo(1.5, 2), expect.closeTo(1, 3)]);
  // The days of a block are worth as much as those that the campaign wins.
  const row = Template.getJiequTempById(1)!;
  const { days } = row;
  // This changes the loaded table itself, which other tests share, so the old number of days goes
  // back right after the film is made.
  Object.assign(row, { days: days + 3 });
  const later = film(0, 0);
  Object.assign(row, { days });
  expect([later.all_day, later.total_box_office]).toEqual([longer.all_day, longer.total_box_office]);
});

it('lets skills do what they say', () => {
  const withSkill = (skill: number, marks: number) =>
    Template.data.tb_star.find((star) => star.skill === skill && (marks > 3 ? star.stars > 3 : star.stars <= 3) && star.id > 1)!;
  const job = { role: 1, kind: 4, genre: 2, level: 2 };
  const [genre, talent, ticket] = [withSkill(2, 3) ?? withSkill(2, 4), withSkill(14, 4), withSkill(19, 4)];
  const value = (star: typeof genre) =>
    (star.stars > 3 ? Template.getStar_skillTempById(star.skill)!.skill_val_4 : Template.getStar_skillTempById(star.skill)!.skill_val_3)[1];
  expect(effectsOf({ ...job, star: genre.id })).toEqual({ ...noEffects(), attributes: Array(5).fill(value(genre)) });
  expect(effectsOf({ ...job, star: genre.id, genre: 3 })).toEqual(noEffects());
  // The second attribute has a factor of 1.5: a value of 10 gives 10 and 15.
  expect(effectsOf({ ...job, star: talent.id }).attributes).toEqual([value(talent), 1.5 * value(talent), 0, 0, 0]);
  expect(effectsOf({ ...job, star: ticket.id }).ticket).toBe(value(ticket));
  expect(effectsOf({ ...job, star: ticket.id, level: 0 })).toEqual(noEffects());
  // Every skill of the table is known here.
  for (const star of Template.data.tb_star) {
    // Some skills work only under a condition, so each star tries 24 jobs, eight genres with three
    // kinds of role, and one that has an effect is enough.
    const jobs = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((genre) => [0, 4, 6].map((kind) => effectsOf({ star: star.id, level: 3, role: 0, kind, genre })));
    expect(
      jobs.some((effects) => JSON.stringify(effects) !== JSON.stringify(noEffects())),
      `skill ${star.skill}`,
    ).toBe(true);
  }
});
