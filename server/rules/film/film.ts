/*
 * Carries one film of a player from the card that starts it to its place in the cinemas. Progress
 * lives in the player's data as a film state, and each request first checks that state, then
 * stores its choices for the next one. Script, cast and genre lead to a stored result, to which
 * taps are added before takings and awards are settled. The steps between casting and genre are
 * left to afterCasting, which picks the next state itself. The enter hook puts back to rest a film
 * whose script has gone, and an evening turn resets the day's counters.
 */
import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import { GAIN_FAME, skillGains } from '../../../src/game/data/director/directorRules';
import { skillsInUse } from '../../../src/game/data/film/directorSkills';
import { castFee, castingFee, EXTRA, fitsRole, rolesOf } from '../../../src/game/data/film/filmCast';
import {
  readGains,
  writeGains,
  type FilmHelpInfo,
  type FilmResultInfo,
  type FilmScenarioInfo,
  type FilmTargetResult,
} from '../../../src/game/data/film/filmRecords';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { blockPoints, filmTargets, LONGEST_TITLE, reachesTargets, scriptFee, expectationWon } from '../../../src/game/data/film/filmRules';
import { addGains, mostTapped } from '../../../src/game/data/film/filmShooting';
import { Template, type Row } from '../../../src/game/data/Template';
import { duelTakings, mustReachTargets, tutorialScore } from '../../../src/game/data/guide/tutorialFilms';
import {
  BIT_IS_FILMFEST_FILM,
  FILM_STATE_ADD_STAR,
  FILM_STATE_REST,
  FILM_STATE_RESULT,
  FILM_STATE_SCENARIO,
  FILM_STATE_SCENARIO_LIKE,
  FILM_STATE_START,
} from '../../../src/game/object/slots/playerdata';
import { TICKET_TYPE_CHAOMAI, TICKET_TYPE_DAMAI } from '../../../src/game/object/slots/scenario';
import { STATE_TYPE_HIDE } from '../../../src/game/object/slots/star';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { TARGETS_TOLD } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import { AFTER_FILM, earnExperience } from '../career/fame';
import { keepExpectation, raiseExpectation } from './expectation';
import { useFilmCard } from './filmCards';
import { challengeFor, lentActor } from '../event/filmChallenge';
import { afterCasting, needFilmState } from './filmGuests';
import { freeSlot, openInCinemas } from './filmIncome';
import { careFor, castEffects, excel, release, shoot, type Production } from './filmMaking';
import { drawScripts, isGold, noteFilm } from './filmScripts';
import { tell, type Hooks } from '../hooks';
import { give, pay } from '../items';
import { numbersOf } from '../numbersOf';
import { count, reach } from '../quest/progress';
import { campaignFor, inviteSponsor, thankSponsor } from './sponsors';
import { actorOf, isSigned } from '../star/starRecords';
import { eventFinds } from '../event/themedEvents';

const { OPRATE_FILM, OPRATE_FILM_NAME_FUCK_PINGBI } = Operation_Fields;

/**
 * Genres are numbered from 1 to this, while their levels, experience and counts are stored from
 * place 0, hence the genre - 1 throughout.
 */
const GENRES = 8;
/** A genre can't be known better. */
const GENRE_TOP = 31;
/** Inspiration for a film that reaches its targets, by grade of the script. */
const INSPIRATION = 5;
/**
 * Ceiling for the day's counters of films and hits: they stay at 255 instead of going past it.
 */
const BYTE = 0xff;

const scriptOf = (id: number): Row<'tb_juben'> => {
  // A missing script is a broken state and no mistake of the player, so it raises a plain Error
  // and not a Refusal. The enter hook below clears such films away when the player comes in.
  const row = Template.getJubenTempById(id);
  if (!row) throw new Error(`There is no script ${id}.`);
  return row;
};

/** The film in hand, once its genre is chosen. */
function productionOf(player: Player, genre: number): Production {
  // The production is put together anew from the player's data each time it is needed: for the
  // preview, for the final result and for the opening. The genre is a parameter because
  // film_scenario_like needs the production before it has stored the genre.
  const { data } = player;
  const id = data.GetCurFilmJuBenId();
  return {
    script: scriptOf(id),
    gold: isGold(player, id),
    genre,
    genreLevel: data.GetScenarioLikeLv(genre - 1),
    block: data.GetCurJieQu(),
    market: data.GetRandomFilmMarketId(),
    director: [0, 1, 2, 3, 4].map((type) => data.GetDirectorAttr(type)),
    cast: readRecord<number[]>(data.GetFilmStarInfo())!.map((star, role) => lentActor(player, role, star) ?? actorOf(player, star)),
    company: companyBonus(data, BuildAttrKind.TAKINGS),
    skills: skillsInUse(data),
    guest: readRecord<FilmHelpInfo>(data.GetFilmHelpInfo())?.attr ?? [],
    extraStar: data.GetSkillExtraStar() ? actorOf(player, data.GetSkillExtraStar()) : undefined,
    campaign: campaignFor(player),
  };
}

/** Lets a player learn more of a genre. Returns what clients are told of it. */
function learnGenre({ data }: Player, genre: number, add_exp: number): Omit<FilmTargetResult, 'success'> {
  const place = genre - 1;
  const [old_lv, old_exp] = [data.GetScenarioLikeLv(place), data.GetScenarioLikeExp(place)];
  let [level, exp] = [old_lv, old_exp + add_exp];
  // One gain can bring several levels, and what is left over carries on. With 90 held and 60
  // added, a level that costs 100 is passed and 50 remain towards the next. The loop also stops
  // where the table has no cost, and at the top level experience just piles up.
  for (let next = Template.getType_expTempById(level)?.exp; next && exp >= next && level < GENRE_TOP; next = Template.getType_expTempById(level)?.exp) {
    exp -= next;
    level++;
  }
  data.SetScenarioLikeLv(place, level);
  data.SetScenarioLikeExp(place, exp);
  return { old_lv, new_lv: level, old_exp, new_exp: exp, add_exp };
}

/** Takes a card for a new film, and clears away the last one. */
export function beginFilm(player: Player): void {
  // Leaves the state at rest: the caller has to set the next one, as film_ready does.
  needFilmState(player, FILM_STATE_REST);
  const { data } = player;
  // openInCinemas writes to the first free place without testing for -1, so room is made sure of
  // here, before a card is spent.
  if (freeSlot(player) < 0) throw new Refusal();
  useFilmCard(player);
  const market = MathU.randomRange(1, Template.data.tb_people.length);
  data.SetRandomFilmMarketId(market);
  data.SetFilmMarketId(market);
  data.SetFilmMarketPro(100);
  // A film can pass without guest or skills, and those of the last one would then still count in
  // productionOf. So everything kept for a film is emptied first.
  data.SetFilmAllScenarioInfo('');
  data.SetFilmStarInfo('');
  data.SetFilmScenarioInfo('');
  data.SetFilmAllHelpInfo('');
  data.SetFilmHelpInfo('');
  data.SetFilmAllSkillInfo('');
  data.SetFilmSkillInfo('');
  data.SetFilmResultInfo('');
  data.SetFilmManualInfo('');
  data.SetCurFilmJuBenLike(0);
  data.SetSkillExtraStar(0);
  inviteSponsor(player);
}

/** One film, from the card to its place in the cinemas. */
export const film: Rules = {
  film_ready(player) {
    // Has to come before the scripts are drawn, since it empties the field that they are written
    // to.
    beginFilm(player);
    player.data.SetFilmAllScenarioInfo(JSON.stringify(drawScripts(player)));
    player.data.SetCurFilmJuBenId(0);
    player.data.SetFilmState(FILM_STATE_SCENARIO);
  },

  film_scenario(player, { pos, name }) {
    needFilmState(player, FILM_STATE_SCENARIO);
    const { data } = player;
    // Clients count the offers from 1. A position outside the list finds nothing and is refused
    // below.
    const offer = readRecord<FilmScenarioInfo[]>(data.GetFilmAllScenarioInfo())?.[pos - 1];
    if (!offer || !name.trim() || name.length > LONGEST_TITLE) throw new Refusal();
    if (!isDecent(name)) throw new Refusal(OPRATE_FILM, OPRATE_FILM_NAME_FUCK_PINGBI);
    // Place and title have passed by now, so a request refused for either costs nothing.
    pay(player, [item.dollars, scriptFee(scriptOf(offer.id), data.GetCurJieQu())]);
    data.SetCurFilmJuBenId(offer.id);
    data.SetFilmScenarioInfo(JSON.stringify({ id: offer.id, name, challenge: challengeFor(player, offer.id) } satisfies FilmScenarioInfo));
    data.SetFilmState(FILM_STATE_ADD_STAR);
  },

  film_add_star(player, { pos_info }) {
    needFilmState(player, FILM_STATE_ADD_STAR);
    const { data, star } = player;
    const script = scriptOf(data.GetCurFilmJuBenId());
    const cast = numbersOf(pos_info, rolesOf(script));
    const stars = cast.filter((id) => id !== EXTRA);
    // Actors the player brings themselves, neither extras nor lent for a challenge. Only these
    // have to be signed, available and right for the role, and only these are paid for.
    const own = cast.filter((id, role) => id !== EXTRA && !lentActor(player, role, id));
    const isTired = (id: number) => data.GetPlayerBit(BIT_IS_FILMFEST_FILM) && star.IsJoinFilmFest(id - 1);
    const plays = (id: number, role: number) =>
      !own.includes(id) ||
      (isSigned(player, id) && star.GetStarState(id - 1) !== STATE_TYPE_HIDE && !isTired(id) && fitsRole(script, role, Template.getStarTempById(id)!));
    // Extras are left out of the comparison, so they may fill several roles, while a star can
    // appear only once.
    if (new Set(stars).size !== stars.length || !cast.every(plays)) throw new Refusal();
    pay(player, [
      item.dollars,
      castFee(
        own.map((id) => castingFee(actorOf(player, id))),
        data.GetFilmStarZheKou(),
      ),
    ]);
    // Must be stored before afterCasting, which reads the cast so that no guest is offered who
    // already plays in the film.
    data.SetFilmStarInfo(JSON.stringify(cast));
    afterCasting(player);
  },

  film_scenario_like(player, { type: genre }) {
    needFilmState(player, FILM_STATE_SCENARIO_LIKE);
    const { data } = player;
    if (genre < 1 || genre > GENRES) throw new Refusal();
    const production = productionOf(player, genre);
    const shot = shoot(production);
    // At the tutorial steps that must succeed, the shot is passed through excel together with the
    // targets of the script.
    const shooting = mustReachTargets(data.GetNewYinDaoId()) ? excel(production, shot, filmTargets(production.script, production.block)) : shot;
    data.SetCurFilmJuBenLike(genre);
    // A first reckoning without any taps. film_end works out the release again with them and
    // overwrites this part, but keeps the shooting.
    data.SetFilmResultInfo(JSON.stringify({ ...shooting, ...release(production, shooting.total_attr, data.GetCurExpectation()) } satisfies FilmResultInfo));
    data.SetFilmManualInfo('');
    data.SetFilmState(FILM_STATE_START);
  },

  /** Adds what taps have brought, as far as anybody can tap. */
  filming_opt(player, { type, add_info }) {
    needFilmState(player, FILM_STATE_START);
    const { data } = player;
    const pairs = numbersOf(add_info, 10);
    // Numbers at even places must name the attributes in order: place 0 holds 0, place 2 holds 1,
    // place 8 holds 4. The gains stand between them.
    if (type || pairs.some((value, place) => place % 2 === 0 && value !== place / 2)) throw new Refusal();
    const gained = readGains(data.GetFilmManualInfo());
    // The limit comes from the stored shot, which taps don't change, and earlier gains are taken
    // off it. Many small requests therefore bring no more than one big one.
    let room = mostTapped(readRecord<FilmResultInfo>(data.GetFilmResultInfo())!) - gained.reduce((sum, gain) => sum + gain, 0);
    const taken = readGains(add_info).map((gain) => {
      // Whatever exceeds the room is dropped without a refusal, and negative gains count as 0.
      // With room for 10.5, gains of 6, 7 and 3 become 6, 4 and 0.
      const possible = Math.max(0, Math.min(gain, Math.floor(room)));
      room -= possible;
      return possible;
    });
    data.SetFilmManualInfo(JSON.stringify(writeGains(addGains(gained, taken))));
  },

  film_end(player) {
    needFilmState(player, FILM_STATE_START);
    const { data } = player;
    const genre = data.GetCurFilmJuBenLike();
    const block = data.GetCurJieQu();
    const production = productionOf(player, genre);
    const { script } = production;
    const shot = readRecord<FilmResultInfo>(data.GetFilmResultInfo())!;
    const attributes = addGains(shot.total_attr, readGains(data.GetFilmManualInfo()));
    const success = reachesTargets(filmTargets(script, block), attributes);
    const famous = castEffects(production).reduce((sum, { expectation }) => sum + expectation, 0);
    // Comes before the release, which reads the expectation and so takes in what the cast adds to
    // it.
    raiseExpectation(player, famous);
    const step = data.GetNewYinDaoId();
    const released = release(production, attributes, data.GetCurExpectation(), {
      score: (score) => tutorialScore(step, score),
      takings: (takings) => duelTakings(step, takings),
    });
    // The award is only written down here; film_result hands it out. It also reads reached, to
    // decide whether expectation rises.
    data.SetFilmResultInfo(
      JSON.stringify({
        ...shot,
        ...released,
        award: [...released.award, ...eventFinds(player, released.type)],
        total_attr: attributes,
        reached: success,
      } satisfies FilmResultInfo),
    );
    data.SetJiFenVal(data.GetJiFenVal() + blockPoints(block, released.type));
    // A release of type 3 in block 2 teaches 25 * 4 + 5 * 2 = 110 points, whether or not the
    // targets were reached.
    const learned = learnGenre(player, genre, 25 * (1 + released.type) + 5 * block);
    // Inspiration is given at once, unlike the award kept in the result. A script of 4 stars
    // brings 20.
    const award = success ? [item.inspiration, INSPIRATION * script.stars] : [];
    give(player, award);
    if (success) count(player, 'targets');
    data.SetFilmState(FILM_STATE_RESULT);
    player.tell(TARGETS_TOLD, { success, ...learned, award });
  },

  /** The player has seen what became of the film: now they get it. */
  film_result(player) {
    needFilmState(player, FILM_STATE_RESULT);
    const { data, star, world } = player;
    const { id, name } = readRecord<FilmScenarioInfo>(data.GetFilmScenarioInfo())!;
    const cast = readRecord<number[]>(data.GetFilmStarInfo())!;
    const result = readRecord<FilmResultInfo>(data.GetFilmResultInfo())!;
    const { type, score, total_box_office: ticket, award, reached } = result;
    const genre = data.GetCurFilmJuBenLike();
    const hit = type >= TICKET_TYPE_DAMAI;

    give(player, award);
    thankSponsor(player);
    const production = productionOf(player, genre);
    // Worked out before the expectation is changed further down, and passed on with the news of
    // the film at the end.
    const care = careFor(production, data.GetCurExpectation());
    openInCinemas(player, { id, name, result, more: castEffects(production).reduce((sum, { income }) => sum + income, 0) });
    noteFilm(player, scriptOf(id), { name, star: cast, ticket, score, play_type: type, prize: [] });
    // Extras and lent actors whom the player hasn't signed have no count to raise.
    for (const actor of cast) if (isSigned(player, actor)) star.SetStarPlayCount(actor - 1, star.GetStarPlayCount(actor - 1) + 1);
    // Equal takings leave the older record standing. Script and title change together with the
    // amount.
    if (ticket > data.GetMaxTicket()) {
      data.SetMaxTicket(ticket);
      data.SetMaxMovieId(id);
      data.SetMaxMovieName(name);
    }
    // Rises only when a film is finished, so during casting it tells how many came before it
    // today. Guests depend on that: they can come at 0, 3, 6 and so on.
    data.SetTodayFilmCount(Math.min(BYTE, data.GetTodayFilmCount() + 1));
    if (hit) data.SetTodayDaMaiCount(Math.min(BYTE, data.GetTodayDaMaiCount() + 1));
    data.SetTodayTicket(data.GetTodayTicket() + ticket);
    data.SetTicketTypeCount(type - 1, data.GetTicketTypeCount(type - 1) + 1);
    data.SetScenarioTypeCount(genre - 1, data.GetScenarioTypeCount(genre - 1) + 1);
    keepExpectation(player);
    if (reached) raiseExpectation(player, expectationWon(scriptOf(id)));
    // From here a repeated request fails the check of the state, so a film pays out once.
    data.SetFilmState(FILM_STATE_REST);
    // People in the street talk about great films.
    give(player, [item.fame, Math.max(0, type - TICKET_TYPE_CHAOMAI + 1)]);
    // A type 3 film in block 2 is worth 25 * 4 + 12 * 2 = 124. A skill gain of 10 percent makes
    // that 136.4, rounded down to 136.
    earnExperience(player, Math.floor((25 * (1 + type) + 12 * data.GetCurJieQu()) * (1 + skillGains(data)[GAIN_FAME] / 100)), AFTER_FILM);

    count(player, 'films');
    if (hit) count(player, 'hits');
    reach(player, 'bestScore', Math.floor(score));
    tell('film', player, { at: world.seconds, id, name, genre, type, score, ticket, cast, care });
  },
};

export const filmHooks: Hooks = {
  /** A film in hand whose script is no longer there could never end. */
  enter(player) {
    const { data } = player;
    const offered = readRecord<FilmScenarioInfo[]>(data.GetFilmAllScenarioInfo())?.map(({ id }) => id) ?? [];
    // While scripts are on offer none is chosen and the stored id is 0, so the offers are checked
    // instead. One missing script among them is enough to end the film.
    const scripts = data.GetFilmState() === FILM_STATE_SCENARIO ? offered : [data.GetCurFilmJuBenId()];
    if (data.GetFilmState() === FILM_STATE_REST || scripts.every((id) => Template.getJubenTempById(id))) return;
    data.SetFilmState(FILM_STATE_REST);
    // Makes up for the card that the film was begun with.
    give(player, [item.filmCard, 1]);
  },
  turns: [
    {
      hour: 21,
      begin({ data }) {
        // The count of films also sets the rhythm of guests, which thus starts afresh with the new
        // day.
        data.SetTodayFilmCount(0);
        data.SetTodayDaMaiCount(0);
        data.SetTodayTicket(0);
      },
    },
  ],
};
