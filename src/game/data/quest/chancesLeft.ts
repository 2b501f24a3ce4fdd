import { booksOf, FINISHED, stepGain } from '../director/directorRules';
import { levelCap, MAX_JINXIU_GRADE } from '../star/starRules';
import { Template } from '../Template';

/* What comes to an end one day. Nobody is asked to do what they have finished. */

/** What tells how far a player has come. */
export interface Studies {
  GetMarketId(): number;
  GetYueLiLevel(): number;
  GetYueLiExp(): number;
  GetSkillId(): number;
  GetSkillPosLv(book: number): number;
}
/** Stars who work for them. */
export type Team = readonly { starLv: number; starStage: number }[];

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** How often a player can still do it, by the name of the deed; any other deed never ends. */
export const chancesLeft: { readonly [deed: string]: ((player: Studies, team: Team) => number) | undefined } = {
  training: (_player, team) => sum(team.map(({ starLv }) => levelCap(Template.data.tb_jiequ.length) - starLv)),
  advancement: (_player, team) => sum(team.map(({ starStage }) => MAX_JINXIU_GRADE - starStage)),
  waves: (player) => Template.data.tb_guanqia.length + 1 - player.GetMarketId(),
  experience(player) {
    const level = player.GetYueLiLevel();
    const levels = Template.data.tb_director_lv.slice(level - 1, -1);
    return Math.ceil(sum(levels.map(({ exp, grade }, place) => (exp - (place ? 0 : player.GetYueLiExp())) / stepGain(level + place, grade))));
  },
  reading(player) {
    const next = player.GetSkillId() + 1;
    const read = booksOf(next).map(({ cost }, book) => (player.GetSkillPosLv(book) === FINISHED ? cost.length : player.GetSkillPosLv(book)));
    return sum(Template.data.tb_director_skill.slice(next - 1).flatMap(({ id }) => booksOf(id).map(({ cost }) => cost.length))) - sum(read);
  },
};
