import type { BattleSideInfo, BattleStarInfo } from '../../../src/game/data/market/marketRecords';
import { duelScore } from '../../../src/game/data/market/marketRules';
import { Template } from '../../../src/game/data/Template';
import { abilityOf as abilityOfStar, starsOf, type Person } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { starAbility, directorBonus } from './market';

/*
 * Stars against stars. In each round both sides lose what the weaker of two stars is worth, so the greater total wins, in whatever order
 * they come. Luck lies in their talents alone, and these speak before the first round.
 */

type Line = readonly BattleStarInfo[];
/** A side after its talents have spoken. */
export type Fought = Pick<BattleSideInfo, 'score' | 'star_info' | 'talent_list'>;

/** Talents by their rows. */
const talents = { first: 1, counter: 2, inspiring: 3, daunting: 4, growing: 5, last: 6 };
/** So many kinds of talents help a side: more would still be announced when the first two stars meet. */
const KINDS = 2;
/** Weaker rivals whom a star grows with. */
const GROWTH = 2;

const totalOf = (line: Line): number => line.reduce((sum, { score }) => sum + score, 0);

/** How often a talent counts for a star in their place; 0 if there is no reason for it. */
function timesOf(talent: number, place: number, own: Line, others: Line): number {
  if (talent === talents.counter) return Number(totalOf(own) < totalOf(others));
  if (talent === talents.growing) return Math.min(GROWTH, others.filter(({ score }) => score < own[place].score).length);
  if (talent === talents.last) return Number(place === own.length - 1);
  return talent ? 1 : 0;
}

/** Draws whose talents help, and by how many percent they change each star of both sides. */
function drawTalents(own: Line, others: Line, luck: () => number) {
  const lucky = own.flatMap(({ id }, place) => {
    const row = Template.getTalentTempById(Template.getStarTempById(id)?.talent ?? 0);
    const times = row ? timesOf(row.id, place, own, others) : 0;
    return row && times && luck() * 100 < row.talent_probability ? [{ id, place, talent: row.id, percent: times * row.talent_val }] : [];
  });
  const kinds = [...new Set(lucky.map(({ talent }) => talent))].slice(0, KINDS);
  const helping = lucky.filter(({ talent }) => kinds.includes(talent));
  const [ownGains, otherGains] = [own, others].map((line) => line.map(() => 0));
  const strongest = others.reduce((best, { score }, place) => (score > others[best].score ? place : best), 0);
  for (const { talent, place, percent } of helping) {
    if (talent === talents.daunting) otherGains[strongest] -= percent;
    else own.forEach((_, other) => (ownGains[other] += talent === talents.inspiring || other === place ? percent : 0));
  }
  return { stars: helping.map(({ id }) => id), ownGains, otherGains };
}

/** Lets two sides fight. Whoever is only defended by their name has no talents. A tie is lost. */
export function battle(mine: Line, theirs: Line, { luck = Math.random, defends = true } = {}): { mine: Fought; theirs: Fought; won: boolean } {
  const attack = drawTalents(mine, theirs, luck);
  const defence = drawTalents(theirs, mine, defends ? luck : () => 1);
  const fought = (line: Line, talent_list: number[], ...gains: number[][]): Fought => {
    const star_info = line.map((star, place) => ({ ...star, score: Math.floor((star.score * Math.max(0, 100 + gains[0][place] + gains[1][place])) / 100) }));
    return { score: totalOf(star_info), star_info, talent_list };
  };
  const sides = {
    mine: fought(mine, attack.stars, attack.ownGains, defence.otherGains),
    theirs: fought(theirs, defence.stars, defence.ownGains, attack.otherGains),
  };
  return { ...sides, won: sides.mine.score > sides.theirs.score };
}

/** A side as clients see it. */
export const sideOf = ({ name, guid, head }: Person, fought: Fought): BattleSideInfo => ({ name, guid, head, ...fought });

/** A player's stars for a battle. In duels they count more when they suit the theme. */
export function ownLine(player: Player, stars: readonly number[], factorOf: (star: number) => number = () => 1): BattleStarInfo[] {
  const director = directorBonus(player);
  return stars.map((id) => ({
    id,
    lv: player.star.GetStarLv(id - 1),
    name: player.star.GetStarName(id - 1),
    score: duelScore(starAbility(player, id), director, factorOf(id)),
    star: Template.getStarTempById(id)!.stars,
  }));
}

/** The best stars of somebody made up. A total is shared among them as their abilities are. */
export function madeLine(world: World, person: Person, total: number, most = 5): BattleStarInfo[] {
  const stars = starsOf(world, person).slice(0, most);
  const all = stars.reduce((sum, star) => sum + abilityOfStar(star), 0);
  return stars.map((star) => {
    const { name, stars: marks } = Template.getStarTempById(star.starId)!;
    return { id: star.starId, lv: star.starLv, name, score: Math.floor((total * abilityOfStar(star)) / all), star: marks };
  });
}
