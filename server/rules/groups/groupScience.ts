/*
 * Raises one of a player's skills by a level for group shares. The group only decides how far it
 * can teach; the level itself is written to the player's own data, which is why it outlasts
 * membership.
 */
import { teaches } from '../../../src/game/data/groups/groupRules';
import { item } from '../../../src/game/data/item';
import { scienceRow } from '../../../src/game/data/star/starRules';
import { JITUAN_SKILL_MAX_TYPE } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { SCIENCE_STUDIED } from '../../../src/hanlder/results';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needGroup } from './groupNeeds';
import { countOf, pay } from '../items';

/** Members learn, for shares, what makes all their stars better. They keep it when they leave. */
export const groupScience: Rules = {
  jituan_study(player, { study_typ }) {
    const { OPRATE_JITUAN_STUDY: type } = code;
    const { data } = player;
    const { group } = needGroup(player, type, code.OPRATE_JITUAN_STUDY_NOT_JITUAN);
    // Requests count skills from 1, the data from 0: a request for 1 reads and writes skill 0, and
    // 0 is refused as -1.
    const skill = study_typ - 1;
    if (skill < 0 || skill >= JITUAN_SKILL_MAX_TYPE) throw new Refusal(type, code.OPRATE_JITUAN_STUDY_PARMS_ERROR);
    const level = data.GetJiTuanSkillLv(skill);
    // The price stands in the row of the level to be reached: going from 4 to 5 costs what row 5
    // says. Without such a row the skill is at its top.
    const next = scienceRow(skill, level + 1);
    if (!next) throw new Refusal(type, code.OPRATE_JITUAN_STUDY_MAX_LEVEL);
    if (!teaches(group.data.GetLevel(), skill, level)) throw new Refusal(type, code.OPRATE_JITUAN_STUDY_ERROR);
    if (countOf(player, item.groupShares) < next.cost) throw new Refusal(type, code.OPRATE_JITUAN_STUDY_COST_NOT_ENOUGH);
    pay(player, [item.groupShares, next.cost]);
    data.SetJiTuanSkillLv(skill, level + 1);
    player.tell(SCIENCE_STUDIED);
  },
};
