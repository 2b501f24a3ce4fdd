import { SKILL } from '../../../src/game/data/film/directorSkills';
import { activeBonds, EXTRA, matchCount, matchingLabels, partGains, roleOf, rolesOf, type Performer } from '../../../src/game/data/film/filmCast';
import type { FilmResultInfo } from '../../../src/game/data/film/filmRecords';
import { expectationTier, genrePlace, marketShares, metShares, usualAttribute } from '../../../src/game/data/film/filmRules';
import { addGains } from '../../../src/game/data/film/filmShooting';
import type { Effects } from '../../../src/game/data/film/starSkills';
import { item } from '../../../src/game/data/item';
import { pairsOf, valueIn } from '../../../src/game/data/pairs';
import { Template, type Row } from '../../../src/game/data/Template';
import { MathU } from '../../../src/utils/MathU';
import { countFor } from '../drops';
import { drawThings } from './filmPrizes';
import { effectsOf } from './filmSkills';

/** A star as films need them. */
export interface Actor extends Performer {
  /** Level of the star's skill; 0 = not learned. */
  readonly skillLevel: number;
  /** By how many percent it does more, thanks to their car. */
  readonly skillGain?: number;
}

/** Everything that decides about a film. */
export interface Production {
  script: Row<'tb_juben'>;
  /** The player has raised the script to gold. */
  gold: boolean;
  genre: number;
  genreLevel: number;
  block: number;
  market: number;
  /** The director's attributes. */
  director: readonly number[];
  /** The stars by role. */
  cast: readonly Actor[];
  /** What the director's company adds to the takings, in percent. */
  company: number;
  /** Skills of the director that are at work, at most one of a kind. */
  skills: readonly Row<'tb_director_skill'>[];
  /** What a friend's star brings: pairs of attribute and value. */
  guest: readonly number[];
  /** The star whom the director has added. */
  extraStar?: Actor;
  /** What the market campaign does for it: its sponsor, and days that it runs longer. */
  campaign?: { effects: Effects; days: number };
}

/** What the director's skills do, by their kinds. */
const has = ({ skills }: Production, kind: number): boolean => skills.some(({ type }) => type === kind);
/** By how many percent one of them raises something. */
const raise = ({ skills }: Production, kind: number): number => skills.find(({ type }) => type === kind)?.manual_attr ?? 0;

/** What the actors, the director and the audience make of it. */
type Shooting = Pick<
  FilmResultInfo,
  'director_attr' | 'help_attr' | 'extra_star_attr' | 'star_attr' | 'small_break_info' | 'big_break_info' | 'super_break' | 'skill_super_break' | 'total_attr'
>;
type Release = Omit<FilmResultInfo, keyof Shooting>;

/** How much of themselves directors bring to a genre, by its place among those that suit the script. */
const INSPIRED = [0.35, 0.32, 0.26, 0.24, 0.22, 0.2, 0.16, 0.14];
/** What even a beginner has to say, in points of every attribute. */
const PRESENCE = 20;
/** A star has at least this part of their best attribute for both attributes of a role. */
const LEAST = 0.15;
/** What each level of the genre adds to the attributes, as a part of them. */
const BY_GENRE_LEVEL = 0.03;

/** How far a target is passed by whoever plays better than ever. */
const EXCELLENT = 1.04;

/** As many skills of a director as a film needs. */
const SKILLS = 3;
/** Tiers of expectation above the first. */
const TOP_EXPECTATION = 5;

/** Chance in percent that an actor has a moment, or two. */
const MOMENT = 65;
/** Chance in percent that one takes the stage. */
const STAGE = 35;
/** Chance in percent that the whole crew bursts. */
const CREW = 30;
/** So many actors take the stage in one film. */
const STAGES = 3;

/** Score of a film that is as good as usual in the player's city block. */
const USUAL = 6.2;
/** How the score falls with a film that is worse: the power to which its part of the usual is raised. */
const FALL = 0.65;
/** The highest score. */
const BEST = 10;
/** What is usual for a film, as a part of the block's reference. */
const FILM = 1.1;
/** The same for each role. */
const ROLE = 0.45;
/** By so many percent the mood of the first audience moves the score up or down. */
const MOOD = 6;
/** What it makes of the score of a sensation. */
const SENSATION = 1.25;
/** One film in so many is one. */
const SENSATIONS = 10;
/** What a star more than the greatest scripts have is worth, like the fees of the others. */
const BEYOND = 285;
/** The part of its takings that a film usually has on its first day. What that day gains comes on top of all. */
const FIRST_DAY = 0.1;
/** What a day more in the cinemas adds to the takings, in percent. */
const BY_DAY = 2;
/** The part of the takings that is paid at once; the rest comes in while the film runs. */
const AT_ONCE = 0.6;
/** Scores below which a film is of class 1, 2 … */
export const CLASSES = [4, 6, 7.5, 8.5, 9.5];

const chance = (percent: number): boolean => Math.random() * 100 < percent;

/** What the skills of the cast do, by role, and then what the campaign does. */
export const castEffects = ({ script, genre, cast, campaign }: Production): Effects[] => [
  ...cast.map(({ starId, skillLevel, skillGain }, role) =>
    effectsOf({ star: starId, level: skillLevel, gain: skillGain, role, kind: roleOf(script, role).type, genre }),
  ),
  ...(campaign ? [campaign.effects] : []),
];

const total = (effects: readonly Effects[], what: Exclude<keyof Effects, 'attributes'>): number => effects.reduce((sum, effect) => sum + effect[what], 0);

/** Shoots the film. */
export function shoot(production: Production): Shooting {
  const { script, gold, genre, genreLevel, market, director, cast, guest, extraStar } = production;
  const effects = castEffects(production);
  const ids = cast.map(({ starId }) => starId);
  const star_attr = cast.map((star, role) => {
    const gains = [0, 0, 0, 0, 0];
    if (star.starId === EXTRA) return gains;
    const others = total(effects, 'costars') - effects[role].costars;
    const parts = partGains({
      script,
      role,
      star,
      gold,
      labels: matchingLabels(script, star.starId),
      bonds: activeBonds(ids, star.starId),
    });
    const least = Math.max(1, LEAST * Math.max(...gains.map((_, type) => star.starAttrByType(type))));
    for (const [type, gain] of parts) gains[type] += Math.floor(Math.max(least, gain) * (1 + (effects[role].attributes[type] + others) / 100));
    return gains;
  });
  const inspired = INSPIRED[genrePlace(script, genre, has(production, SKILL.GENRE))] * (1 + BY_GENRE_LEVEL * (genreLevel - 1));
  const director_attr = director.map((value) => Math.floor((value + PRESENCE) * inspired * (1 + raise(production, SKILL.CHARM) / 100)));
  const help_attr = director.map((_, type) => valueIn(guest, type));
  const extra_star_attr = director.map((_, type) => (script.extra_star.includes(type) ? (extraStar?.starAttrByType(type) ?? 0) : 0));
  const total_attr = addGains(director_attr, help_attr, extra_star_attr, ...star_attr);
  const [type, percent] = script.people_add;
  if (type !== undefined && metShares(script, marketShares(market, 100)).every((met) => met))
    total_attr[type] = Math.floor(total_attr[type] * (1 + percent / 100));

  const lucky = total(effects, 'bursts');
  const small_break_info = cast.map(({ starId }) => (starId === EXTRA || !chance(MOMENT + lucky) ? 0 : MathU.randomRange(1, 2)));
  let stages = STAGES;
  const big_break_info = cast.map(({ starId }) => (starId !== EXTRA && stages > 0 && chance(STAGE + lucky) ? (stages--, 1) : 0));
  return {
    director_attr,
    help_attr,
    extra_star_attr,
    star_attr,
    total_attr,
    small_break_info,
    big_break_info,
    super_break: chance(CREW + lucky) ? 1 : 0,
    skill_super_break: has(production, SKILL.CREW) ? 1 : 0,
  };
}

/** Raises what the actors give until a film reaches its targets: whoever has such a role plays better than ever. */
export function excel({ script, cast }: Production, shooting: Shooting, targets: readonly number[]): Shooting {
  const star_attr = shooting.star_attr.map((gains) => [...gains]);
  const total_attr = [...shooting.total_attr];
  for (const [type, target] of pairsOf(targets)) {
    const missing = Math.ceil(target * EXCELLENT) - total_attr[type];
    if (missing <= 0) continue;
    const roles = cast.map((_, role) => role).filter((role) => script.attr.slice(2 * role, 2 * role + 2).includes(type));
    const role = roles.find((role) => cast[role].starId !== EXTRA) ?? roles[0] ?? 0;
    star_attr[role][type] += missing;
    total_attr[type] += missing;
  }
  return { ...shooting, star_attr, total_attr };
}

/** Takings of a score in a city block: those of its class, and more towards the next one. */
function takings(row: Row<'tb_jiequ'>, score: number, type: number): number {
  const { market_ticket: usual } = row;
  const from = CLASSES[type - 2] ?? 0;
  const part = (score - from) / ((CLASSES[type - 1] ?? BEST) - from);
  const below = usual[type - 2] ?? usual[0] / 3;
  const above = usual[type] ?? usual[type - 1] * 1.4;
  const least = (below + usual[type - 1]) / 2;
  return least + ((usual[type - 1] + above) / 2 - least) * part;
}

/** How well a film is prepared, from 0 to 1: who plays, what the director does for it, whether its genre suits it, and how much people look forward to it. */
export function careFor({ script, cast, genre, skills }: Production, expectation: number): number {
  const fitting = cast.filter(({ starId }) => starId !== EXTRA && matchCount(script, starId) > 0).length / cast.length;
  const directed = Math.min(1, skills.length / SKILLS);
  const suited = 1 - genrePlace(script, genre) / (INSPIRED.length - 1);
  const awaited = (expectationTier(expectation) - 1) / TOP_EXPECTATION;
  return (fitting + directed + suited + awaited) / 4;
}

/** Score of a film that is so many times as good as usual. The better it is, the harder it gets to come nearer to the best. */
const qualityOf = (good: number): number => (good > 1 ? BEST - (BEST - USUAL) / good : USUAL * good ** FALL);

/** Something else that has a say in how a film does. */
interface Fate {
  score(score: number): number;
  takings(takings: number): number;
}
const FREE: Fate = { score: (score) => score, takings: (takings) => takings };

/** Shows the film to the world, with all its attributes and the expectation of the audience. */
export function release(production: Production, attributes: readonly number[], expectation: number, fate = FREE): Release {
  const { script, block, company, campaign } = production;
  const row = Template.getJiequTempById(block)!;
  const days = row.days + (campaign?.days ?? 0);
  const effects = castEffects(production);
  const usual = usualAttribute(block) * (FILM + ROLE * rolesOf(script));
  const quality = qualityOf(attributes.reduce((sum, value) => sum + value, 0) / usual);
  const mood = MathU.randomRange(1, SENSATIONS) === 1 ? SENSATION : 1 + MathU.randomRange(-MOOD, MOOD) / 100;
  const score = fate.score(Math.min(BEST, Math.round(10 * quality * mood) / 10));
  const type = CLASSES.filter((least) => score >= least).length + 1;
  const { film_quality_fee, look_forward } = Template.getConfigTempById(1);
  const bonus =
    look_forward[expectationTier(expectation) - 1] +
    row.add_ticket +
    BY_DAY * days +
    total(effects, 'ticket') +
    company +
    (score < 8 ? total(effects, 'weakTicket') : 0);
  // One star more brings people in; the targets stay those of the script.
  const fee = [...film_quality_fee, BEYOND][script.stars - 1 + (has(production, SKILL.GRADE) ? 1 : 0)];
  const first = FIRST_DAY * (1 + (row.add_premiere + total(effects, 'firstDay')) / 100);
  const all = 1 - FIRST_DAY + first;
  const total_box_office = fate.takings(Math.floor(takings(row, score, type) * Math.sqrt(fee / 100) * (1 + bonus / 100) * all));
  const first_box_office = Math.floor((total_box_office * first) / all);
  const more = 100 + raise(production, SKILL.REWARDS);
  const things = drawThings(row, type, MathU.randomRange(1, 3)).map((value, place) =>
    // Pages show first what there would be without the director's skill: so that comes last, and rounds up.
    place % 2 ? Math.ceil((countFor(value * (1 + total(effects, 'award') / 100)) * more) / 100) : value,
  );
  return {
    score,
    type,
    total_box_office,
    first_box_office,
    box_office: total_box_office - first_box_office,
    all_day: 5 + type + days,
    award: [item.dollars, Math.floor(total_box_office * AT_ONCE), ...things],
  };
}
