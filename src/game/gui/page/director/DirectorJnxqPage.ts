/*
 * Lists one skill for each type and keeps the cells up to date. The choice is made once on
 * opening, from the number of skills learned; later changes of the use counts and reconnects only
 * redraw the cells.
 */
import type { DaoYan_JNXQUI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_SKILL_USE_COUNT } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { RenderSkill } from './RenderSkill';

/** Every kind of skill: as it was learned, or as it will begin. */
export class DirectorJnxqPage extends Page<DaoYan_JNXQUI> {
  protected override scene = 'DaoYan_JNXQUI' as const;
  protected override _asset = [atlas('daoyan')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const learned = this.player.GetSkillId();
    const { tb_director_skill: skills, tb_director_grade: grades } = Template.data;
    const kinds = new Map<number, Row<'tb_director_skill'>>();
    // The first skill of a type wins. Learned skills come newest first, so with types 1, 2, 1
    // learned, the third skill stands for type 1 and the second for type 2. Types not yet learned
    // are filled in from the start of the table. The map keeps this order for the list.
    for (const skill of [...skills.slice(0, learned).reverse(), ...skills.slice(0, grades.length)]) if (!kinds.has(skill.type)) kinds.set(skill.type, skill);
    view.list_skill.makeCell = () => new RenderSkill(app);
    view.list_skill.array = [...kinds.values()];
    scope.slots(this.player, PLAYERDATA_INT_SKILL_USE_COUNT, PLAYERDATA_INT_SKILL_USE_COUNT + 7, () => view.list_skill.refresh());
    softEdges(scope, view.list_skill);
    slideCells(scope, view.list_skill, { delay: 100 });
  }

  override onReconnect(): void {
    super.onReconnect();
    this.view.list_skill.refresh();
  }
}
