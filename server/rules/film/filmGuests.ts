import { SKILL } from '../../../src/game/data/film/directorSkills';
import { EXTRA } from '../../../src/game/data/film/filmCast';
import type { FilmHelpInfo } from '../../../src/game/data/film/filmRecords';
import { usualAttribute } from '../../../src/game/data/film/filmRules';
import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import { readRecord } from '../../../src/game/data/readRecord';
import { canBeCollected } from '../../../src/game/data/star/starRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { FILM_STATE_EXTRA_STAR, FILM_STATE_HELP, FILM_STATE_SCENARIO_LIKE, FILM_STATE_SKILL } from '../../../src/game/object/slots/playerdata';
import { STATE_TYPE_HIDE } from '../../../src/game/object/slots/star';
import { lot } from '../../../src/utils/lot';
import { friendsOf } from '../people/bonds';
import { gameDay } from '../../calendar';
import { guestOf, near, personOf, starsOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { numbersOf } from '../numbersOf';
import { isSigned } from '../star/starRecords';

type Skill = Row<'tb_director_skill'>;

/** One film in so many has a guest. */
const EVERY = 3;
/** So many guests are offered. */
const GUESTS = 3;
/** What a guest with so many marks brings, in parts of what is usual in the block; and their second attribute, in parts of the first. */
const BRINGS: { readonly [marks: number]: number | undefined } = { 4: 0.08, 5: 0.1, 6: 0.12 };
const SECOND = 0.8;

/** Skills that can be offered at a time. */
const SKILLS = 3;
/** The kind of skill that helps without being chosen. */
const ALWAYS = SKILL.CHARM;
const KINDS = 32;

const read = <List>(text: string): List[] => readRecord<List[]>(text) ?? [];

// ---- What a film can have -----------------------------------------------------------------------------------------------------

/** Whose stars can help a player: first friends who lend one of whom the film has use, then neighbours. */
function lendersFor(player: Player, isFree: (star: number) => boolean): Person[] {
  const { world, data } = player;
  const turn = Math.floor(data.GetTodayFilmCount() / EVERY);
  const friends = friendsOf(player)
    .flatMap((guid) => personOf(world, guid) ?? [])
    .filter((friend) => isFree(guestOf(world, friend)));
  // The other friends get their turn with the next film.
  const lenders = friends.map((_, place) => friends[(turn * GUESTS + place) % friends.length]).slice(0, GUESTS);
  return [...lenders, ...near(world, data.GetCurJieQu(), GUESTS, { turn, without: friendsOf(player) })].slice(0, GUESTS);
}

/** A star for each of those who lend one: their best who isn't in the film already. */
function guestsFor(player: Player): FilmHelpInfo[] {
  const { data, world } = player;
  if (data.GetTodayFilmCount() % EVERY) return [];
  const taken = new Set(read<number>(data.GetFilmStarInfo()));
  const isFree = (id: number): boolean => id > 0 && canBeCollected(id) && !taken.has(id) && Template.getStarTempById(id)!.stars in BRINGS;
  return lendersFor(player, isFree).map((lender) => {
    const others = Template.data.tb_star.filter(({ id }) => isFree(id));
    const own = [guestOf(world, lender), ...starsOf(world, lender).map(({ starId }) => starId)];
    const id = own.find(isFree) ?? others[Math.floor(lot('guest', lender.guid, gameDay(world)) * others.length)].id;
    taken.add(id);
    const { name, stars, attr } = Template.getStarTempById(id)!;
    const value = BRINGS[stars]! * usualAttribute(data.GetCurJieQu());
    return { id, name, guid: lender.guid, own_name: lender.name, attr: [attr[0], Math.ceil(value), attr[2], Math.ceil(SECOND * value)] };
  });
}

/** The best skill of each kind that a director has learned. */
const bestSkills = ({ data }: Player): Skill[] => [
  ...new Map(Template.data.tb_director_skill.filter(({ id }) => id <= data.GetSkillId()).map((skill) => [skill.type, skill])).values(),
];

/** Skills that can still be used today: those that were used least first, then the newest. */
function skillsFor(player: Player): number[] {
  const used = ({ type }: Skill): number => player.data.GetSkillUseCount(type);
  return bestSkills(player)
    .filter((skill) => skill.type !== ALWAYS && used(skill) < skill.time)
    .sort((one, other) => used(one) - used(other) || other.id - one.id)
    .slice(0, SKILLS)
    .map(({ id }) => id);
}

// ---- From the casting to the genre --------------------------------------------------------------------------------------------

function chooseSkills(player: Player): void {
  const { data } = player;
  const skills = data.GetNewYinDaoId() < guideSteps.GUID_TYPE_END ? [] : skillsFor(player);
  data.SetFilmAllSkillInfo(skills.length ? JSON.stringify(skills) : '');
  data.SetFilmState(skills.length ? FILM_STATE_SKILL : FILM_STATE_SCENARIO_LIKE);
}

/** The cast is complete: guests and skills come next, if there are any. Nobody learns of them before the tutorial is over. */
export function afterCasting(player: Player): void {
  const { data } = player;
  data.SetFilmSkillInfo(JSON.stringify(bestSkills(player).flatMap(({ id, type }) => (type === ALWAYS ? [id] : []))));
  const guests = data.GetNewYinDaoId() < guideSteps.GUID_TYPE_END ? [] : guestsFor(player);
  if (!guests.length) return chooseSkills(player);
  data.SetFilmState(FILM_STATE_HELP);
  data.SetFilmAllHelpInfo(JSON.stringify(guests));
}

/** Every request belongs to one state of a film. In any other it changes nothing. */
export function needFilmState({ data }: Player, state: number): void {
  if (data.GetFilmState() !== state) throw new Refusal();
}

export const filmGuests: Rules = {
  film_help(player, { index }) {
    needFilmState(player, FILM_STATE_HELP);
    const guest = read<FilmHelpInfo>(player.data.GetFilmAllHelpInfo())[index - 1];
    if (!guest) throw new Refusal();
    player.data.SetFilmHelpInfo(JSON.stringify(guest));
    chooseSkills(player);
  },

  film_skill(player, { skill_info }) {
    needFilmState(player, FILM_STATE_SKILL);
    const { data } = player;
    const offered = read<number>(data.GetFilmAllSkillInfo());
    const chosen = numbersOf(skill_info, 0, SKILLS);
    if (new Set(chosen).size !== chosen.length || !chosen.every((id) => offered.includes(id))) throw new Refusal();
    const types = chosen.map((id) => Template.getDirector_skillTempById(id)!.type);
    for (const type of types) data.SetSkillUseCount(type, data.GetSkillUseCount(type) + 1);
    data.SetFilmSkillInfo(JSON.stringify([...chosen, ...read<number>(data.GetFilmSkillInfo())]));
    data.SetFilmState(types.includes(SKILL.GUEST) ? FILM_STATE_EXTRA_STAR : FILM_STATE_SCENARIO_LIKE);
  },

  skill_extra_star(player, { id }) {
    needFilmState(player, FILM_STATE_EXTRA_STAR);
    const { data, star } = player;
    const isFree = isSigned(player, id) && star.GetStarState(id - 1) !== STATE_TYPE_HIDE && !read<number>(data.GetFilmStarInfo()).includes(id);
    if (id !== EXTRA && !isFree) throw new Refusal();
    data.SetSkillExtraStar(id);
    data.SetFilmState(FILM_STATE_SCENARIO_LIKE);
  },
};

export const filmGuestHooks: Hooks = {
  turns: [{ hour: 21, clears: { name: 'film guests', lists: { SkillUseCount: KINDS } } }],
};
