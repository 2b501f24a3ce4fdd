import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* Who fits a role and what it costs. The game shows it, and the server goes by it. */

type Script = Row<'tb_juben'>;

/** The star who stands in wherever nobody else does, for nothing. */
export const EXTRA = 1;
/** Skill with which a star plays for nothing. */
const FREE_SKILL = 29;
/** Stage of advancement from which on it does so. */
const FREE_STAGE = 3;
/** What a gold script adds to every attribute. */
const GOLD = 0.3;

/** The greatest stars, and the bond that each brings to everybody's film. */
const SUPER_BONDS: Readonly<Record<number, number>> = {
  6: 29,
  8: 30,
  44: 31,
  45: 32,
  49: 33,
  51: 34,
  53: 39,
  55: 40,
  58: 41,
  61: 43,
  63: 44,
  64: 45,
  65: 46,
  66: 47,
  67: 48,
};

/** What the rules ask of a star: the server has the numbers, the game a view of them. */
export interface Performer {
  readonly starId: number;
  readonly starLv: number;
  readonly starStage: number;
  starAttrByType(type: number): number;
}

/** Dollars that a star takes for a film. */
export function castingFee({ starId, starLv, starStage }: Performer): number {
  const row = Template.getStarTempById(starId);
  if (!row || starId === EXTRA || (row.skill === FREE_SKILL && starStage >= FREE_STAGE)) return 0;
  return Math.floor(Template.getStar_feeTempById(starLv)?.[`star${row.stars as 1}_fee`] ?? 0);
}

/** What all of them take together, with a discount in percent. It keeps its fraction. */
export const castFee = (fees: readonly number[], discount: number): number => {
  const sum = fees.reduce((total, fee) => total + fee, 0);
  return discount > 0 ? sum * (1 - discount / 100) : sum;
};

export const rolesOf = (script: Script): number => script.sex.length;

/** The kind and the name of a role. */
export function roleOf(script: Script, role: number): { type: number; name: string } {
  const [type = '0', name = ''] = script.star_pos.split('|').slice(2 * role);
  return { type: Number(type), name };
}

/** Whether a star is what a role asks for. */
export function fitsRole(script: Script, role: number, star: Row<'tb_star'>): boolean {
  const [country, age, acting, sex] = star.base;
  const asked: [wanted: number, has: number][] = [
    [script.country[role], country],
    [script.sex[role], sex],
    [script.star_type[role], acting],
    [script.age[role], age],
  ];
  return asked.every(([wanted, has]) => !wanted || wanted === has);
}

/** Labels that the script wants and the star has: pairs of label and level, in the order of the script. */
export function matchingLabels(script: Script, star: number): number[] {
  const labels = pairsOf(Template.getStarTempById(star)?.label ?? []);
  return script.label.flatMap((wanted) => labels.filter(([label]) => label === wanted)).flat();
}

/** How many of the script's labels a star has. */
export function matchCount(script: Script, star: number): number {
  const labels = pairsOf(Template.getStarTempById(star)?.label ?? []);
  return script.label.filter((wanted) => labels.some(([label]) => label === wanted)).length;
}

/** Percent that each matching label adds. */
const labelGains = (pairs: readonly number[]): number[] => pairsOf(pairs).map(([, level]) => Template.getConfigTempById(1).label_add[level - 1] ?? 0);

/** Percent that all matching labels add together. */
export const labelBonus = (pairs: readonly number[]): number => labelGains(pairs).reduce((sum, percent) => sum + percent, 0);

/** Bonds that are alive for a star in a cast; one may come twice. */
export function activeBonds(cast: readonly number[], star: number): number[] {
  const row = Template.getStarTempById(star);
  if (!row) return [];
  const own = row.groups.filter((bond) => Template.getGroupTempById(bond)?.lottery.every((member) => cast.includes(member)));
  return cast.length < 2 ? own : [...own, ...cast.flatMap((member) => SUPER_BONDS[member] ?? [])];
}

/** Those of them that do something for the star: the others lift whoever belongs to them. */
export const ownBonds = (cast: readonly number[], star: number): number[] =>
  [...new Set(activeBonds(cast, star))].filter((bond) => Template.getGroupTempById(bond)?.lottery.includes(star));

export interface Part {
  script: Script;
  /** Number of the role, from 0. */
  role: number;
  star: Performer;
  /** The player has raised the script to gold. */
  gold: boolean;
  /** Pairs of matchingLabels, and bonds of activeBonds. */
  labels: readonly number[];
  bonds: readonly number[];
}

/** What a star brings to the two attributes of a role: pairs of attribute and value, which keep their fractions. */
export function partGains({ script, role, star, gold, labels, bonds }: Part): [number, number][] {
  const fromScript = gold ? GOLD : 0;
  const fromLabels = labelGains(labels).reduce((sum, percent) => sum + percent / 100, 0);
  const groups = bonds.flatMap((bond) => Template.getGroupTempById(bond) ?? []).filter(({ lottery }) => lottery.includes(star.starId));
  return script.attr.slice(2 * role, 2 * role + 2).map((type) => {
    const fromBond = (groups.findLast(({ attr }) => attr[0] === type)?.attr[1] ?? 0) / 100;
    return [type, star.starAttrByType(type) * (1 + fromScript + fromLabels + fromBond)];
  });
}

/** How well a star fits a role. */
export const fitScore = (part: Part): number => Math.floor(partGains(part).reduce((sum, [, gain]) => sum + gain, 0));

/** How many roles of each script the stars can fill well. A star who counts for one script is gone for the next. */
export function matchedRoles(scripts: readonly Script[], stars: readonly number[]): number[] {
  const pool = stars.flatMap((star) => Template.getStarTempById(star) ?? []);
  return scripts.map((script) => {
    if (rolesOf(script) > stars.length) return 0;
    return script.sex.filter((_, role) => {
      const place = pool.findIndex((star) => fitsRole(script, role, star) && matchCount(script, star.id) > 0);
      if (place >= 0) pool.splice(place, 1);
      return place >= 0;
    }).length;
  });
}
