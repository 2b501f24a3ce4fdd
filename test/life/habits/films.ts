import type { TestGame } from '../../support/TestGame';
import { candidatesFor, genreOrder } from '../../../src/game/data/film/filmPages';
import { EXTRA, matchingLabels, rolesOf } from '../../../src/game/data/film/filmCast';
import type { FilmResultInfo, FilmScenarioInfo } from '../../../src/game/data/film/filmRecords';
import { MAX_FILM_NUM, MAX_TUIGUANG_LV, scriptFee } from '../../../src/game/data/film/filmRules';
import { mostTapped } from '../../../src/game/data/film/filmShooting';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { systems } from '../../../src/game/data/systemRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import { BIT_IS_FILMFEST_FILM, FILM_STATE_REST } from '../../../src/game/object/slots/playerdata';
import type { Habit, Manner } from '../Life';
import { takeChallenge, wantedScript } from './challenge';
import { meetRival } from './targets';

const scriptOf = ({ app }: TestGame): Row<'tb_juben'> => Template.getJubenTempById(app.player!.GetCurFilmJuBenId())!;

/** The scripts of the festival: whoever shows so many films there has done enough for a day. */
const FESTIVAL = [0, 1];
/** How much better a cast looks in a script that may still turn to gold. */
const GOLDEN = 1.1;
/** Minutes that a shoot takes. */
const SHOOT = 2;

/** For each role of a script who fits best, as long as there is money for them; and how well they do together, for each role. */
function castFor({ app: { player, starMgr, filmMgr } }: TestGame, script: Row<'tb_juben'>): { cast: number[]; score: number } {
  const cast: number[] = [];
  let dollars = player!.GetDollar() - scriptFee(script, player!.GetCurJieQu());
  let sum = 0;
  for (let role = 0; role < rolesOf(script); role++) {
    const lent = filmMgr.lentFor(role);
    const free = starMgr.starList.filter((star) => !(player!.GetPlayerBit(BIT_IS_FILMFEST_FILM) && star.IsJoinFilmFest));
    const [best] = (lent ? [starMgr.creatNewStar(lent)] : candidatesFor(script, role, free))
      .map(({ starId: star }) => ({ star, fee: filmMgr.getFilmMoney(star), score: filmMgr.getStarScore(role, star, script, matchingLabels(script, star), []) }))
      .filter(({ star, fee }) => !cast.includes(star) && fee <= dollars)
      .sort((one, other) => other.score - one.score);
    cast.push(best?.star ?? EXTRA);
    dollars -= best?.fee ?? 0;
    sum += best?.score ?? 0;
  }
  return { cast, score: sum / cast.length };
}

/** The script for which they have the best cast, or the first that they can pay. */
function chooseScript(game: TestGame, careless = false): void {
  const { player, network, scenarioDataMgr } = game.app;
  const offers = readRecord<FilmScenarioInfo[]>(player!.GetFilmAllScenarioInfo())!.map(({ id, name }, place) => ({
    name,
    place,
    row: Template.getJubenTempById(id)!,
  }));
  const dear = ({ row }: (typeof offers)[0]): number => Math.max(0, scriptFee(row, player!.GetCurJieQu()) - player!.GetDollar());
  const challenge = offers.filter((offer) => offer.row.id === wantedScript(game) && !dear(offer));
  const choice = (challenge.length ? challenge : offers).map((offer) => ({
    ...offer,
    lacking: dear(offer),
    score: careless ? 0 : castFor(game, offer.row).score * (scenarioDataMgr.getJinJieByID(offer.row.id) ? 1 : GOLDEN),
  }));
  const [best] = choice.sort((one, other) => one.lacking - other.lacking || other.score - one.score);
  network.call_film_scenario(best.place + 1, best.name);
}

/** What is done in each state of a film. */
const steps: { [state: number]: (game: TestGame, manner: Manner) => void } = {
  0({ app, network }) {
    const script = app.guideMgr.isSysOpen(systems.SYS_OPEN_FEST_FILM) ? FESTIVAL.find((index) => !app.player!.GetFilmFestInfo(index)) : undefined;
    if (script === undefined) network.call_film_ready();
    else network.call_filmfest_film(script);
  },
  1: (game, { careless }) => chooseScript(game, careless),
  2: (game) => game.network.call_film_add_star(JSON.stringify(castFor(game, scriptOf(game)).cast)),
  3: ({ network }) => network.call_film_help(1),
  4: ({ app, network }) => network.call_film_skill(app.player!.GetFilmAllSkillInfo()),
  5: ({ app, network }) =>
    network.call_skill_extra_star(
      app.starMgr.starList.find(({ starId }) => !readRecord<number[]>(app.player!.GetFilmStarInfo())!.includes(starId))?.starId ?? EXTRA,
    ),
  6: (game) => game.network.call_film_scenario_like(genreOrder(scriptOf(game))[0].id),
  7({ app, network }) {
    // Fingers catch about half of what there is.
    const caught = Math.floor(mostTapped(readRecord<FilmResultInfo>(app.player!.GetFilmResultInfo())!) / 10);
    network.call_filming_opt(0, JSON.stringify([0, 1, 2, 3, 4].flatMap((attribute) => [attribute, caught])));
    network.call_film_end();
  },
  8: ({ network }) => network.call_film_result(),
};

/** Puts promotion tickets into what the cinemas show. */
function promote(game: TestGame): void {
  const { filmMgr, itemMgr, sync } = game.app;
  for (const { info, index } of filmMgr.showFilmInfo) {
    if (info.time > sync.serverTimeBys && info.lv < MAX_TUIGUANG_LV && itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.promotion))
      game.ask((network) => network.call_video_tuiguang(index));
  }
}

/** Makes films, collects what they earn, and rises with them. */
export const habit: Habit = {
  visit(game, life) {
    const { filmMgr, guideMgr, sync } = game.app;
    const player = game.app.player!;
    for (const { info, index } of filmMgr.showFilmInfo) if (info.time < sync.serverTimeBys) game.ask((network) => network.call_video_lingqu(index));
    const mayBegin = (): boolean => guideMgr.mayFilm && player.GetFilmCard() > 0 && filmMgr.showFilmNum < MAX_FILM_NUM;
    while (life.films > 0 && (player.GetFilmState() !== FILM_STATE_REST || mayBegin())) {
      const state = player.GetFilmState();
      if (state === 7) life.wait(SHOOT);
      if (state === 8) {
        life.films--;
        life.scores.push(readRecord<FilmResultInfo>(player.GetFilmResultInfo())!.score);
      }
      game.ask(() => steps[state](game, life.manner));
      // There is no money for it.
      if (player.GetFilmState() === state) break;
      if (player.GetFilmState() === FILM_STATE_REST) {
        meetRival(game);
        takeChallenge(game);
        promote(game);
      }
      while (filmMgr.isCanUp) game.ask((network) => network.call_jiequ_level_up());
    }
  },
  news: ({ app }) => [`block ${app.player!.GetCurJieQu()}`],
};
