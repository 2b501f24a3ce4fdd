import { challengeOf } from '../../../src/game/data/event/filmChallenge';
import type { FilmScenarioInfo, ScriptFilmInfo } from '../../../src/game/data/film/filmRecords';
import { GOLD_LEVEL, scriptOffers } from '../../../src/game/data/film/filmRules';
import { pairsOf } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import { Template, type Row } from '../../../src/game/data/Template';
import { MAX_SCENARIO_INI, SCENARIO_INT_SCENARIO_BYTE, TICKET_TYPE_CHAOMAI, TICKET_TYPE_DAMAI } from '../../../src/game/object/slots/scenario';
import type { Player } from '../../Player';
import { drawSome } from '../drops';
import { reach } from '../quest/progress';

type Script = Row<'tb_juben'>;

const GENRES = 8;
/** A player's own scripts come up so many times as often. */
const OWN = 2;
/** From this rating on a film counts as praised. */
const PRAISED = 8;

/** What a goal of a script counts, by its type. */
const goals: { [type: number]: (film: ScriptFilmInfo) => boolean } = {
  1: () => true,
  2: ({ score }) => score >= PRAISED,
  3: ({ play_type }) => play_type >= TICKET_TYPE_DAMAI,
  4: ({ play_type }) => play_type >= TICKET_TYPE_CHAOMAI,
};

export const owns = ({ scenario }: Player, id: number): boolean => scenario.GetScenarioId(id - 1) > 0;

/** Whether a player has raised a script to gold. */
export const isGold = ({ scenario }: Player, id: number): boolean => scenario.GetScenarioLv(id - 1) >= GOLD_LEVEL;

/** Raises a script to gold, if the player has it. */
export function turnGold(player: Player, id: number): void {
  if (owns(player, id) && !isGold(player, id)) player.scenario.SetScenarioLv(id - 1, GOLD_LEVEL);
}

/** Adds a script to a player's collection. */
export function ownScript(player: Player, { id, stars }: Script): void {
  const { data, scenario } = player;
  if (owns(player, id)) return;
  scenario.SetScenarioId(id - 1, id);
  data.SetJiHuoJuBenCount(data.GetJiHuoJuBenCount() + 1);
  data.SetJiHuoJuBenStarsCount(data.GetJiHuoJuBenStarsCount() + stars);
  reach(player, 'scripts', data.GetJiHuoJuBenCount());
}

/** What a new director knows: a little of every genre, and the simplest scripts. */
export function beginFilms(player: Player): void {
  for (let genre = 0; genre < GENRES; genre++) player.data.SetScenarioLikeLv(genre, 1);
  for (const script of Template.data.tb_juben) if (script.stars === 1) ownScript(player, script);
}

/** Highest grade of the scripts that writers bring to a city block. */
export const scriptGradeOf = (block: number): number => 2 + Math.ceil(block / 3);

/** The tutorial fills two roles, whoever it finds for them. */
const suitsAnybody = ({ sex, age, country, star_type }: Script): boolean =>
  sex.length === 2 && [sex, age, country, star_type].every((asked) => asked.every((wanted) => !wanted));

/** Scripts for a new film, none of them twice and not the last one again; only that of the challenge comes until it is won. */
export function drawScripts(player: Player): FilmScenarioInfo[] {
  const { data, world } = player;
  const challenge = Template.getJubenTempById(challengeOf(data, world.seconds)?.juben_id ?? 0);
  const beginner = data.GetNewYinDaoId() < guideSteps.GUID_TYPE_END;
  const last = data.GetCurFilmJuBenId();
  const choice = Template.data.tb_juben
    .filter(
      (script) =>
        script.id !== last &&
        script !== challenge &&
        (beginner ? suitsAnybody(script) : owns(player, script.id) || script.stars <= scriptGradeOf(data.GetCurJieQu())),
    )
    .map(({ id, name, stars }) => ({ id, name, weight: stars * (owns(player, id) ? OWN : 1) }));
  const others = drawSome(choice, scriptOffers(data.GetVip()) - (challenge ? 1 : 0));
  return [...(challenge ? [challenge] : []), ...others].map(({ id, name }) => ({ id, name: name.split('|')[0] }));
}

/** Lets a script remember its best film, and counts what its goals ask for. */
export function noteFilm(player: Player, script: Script, film: ScriptFilmInfo): void {
  const { data, scenario } = player;
  const record = script.id - 1;
  ownScript(player, script);
  if (film.ticket >= (readRecord<ScriptFilmInfo>(scenario.GetScenarioInfo(record))?.ticket ?? 0)) scenario.SetScenarioInfo(record, JSON.stringify(film));

  const slot = SCENARIO_INT_SCENARIO_BYTE + MAX_SCENARIO_INI * record;
  const wanted = pairsOf(script.goal);
  const reached = () => wanted.length > 0 && wanted.every(([, times], goal) => scenario.GetByte(slot, goal + 1) >= times);
  const before = reached();
  wanted.forEach(([type, times], goal) => {
    if (goals[type]?.(film)) scenario.SetByte(slot, goal + 1, Math.min(times, scenario.GetByte(slot, goal + 1) + 1));
  });
  if (reached()) turnGold(player, script.id);
  if (reached() && !before) data.SetJiHuoJuBenGoldCount(data.GetJiHuoJuBenGoldCount() + 1);
}
