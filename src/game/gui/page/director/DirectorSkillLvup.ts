/*
 * Celebrates the skill whose id setData() brought before opening, and closes at once if the table
 * has no such skill.
 */
import type { DaoYan_JNTSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Celebration } from '../../component/Celebration';

/**
 * Language ids of the two titles.
 */
const NEW = 155;
const BETTER = 156;

/** The director has learned a skill, or can do it better. */
export class DirectorSkillLvup extends Celebration<DaoYan_JNTSUI> {
  protected override scene = 'DaoYan_JNTSUI' as const;
  protected override _needsData = true;

  private id = 0;

  setData(id: number): void {
    this.id = id;
  }

  override onOpen(): void {
    super.onOpen();
    const { view } = this;
    const skill = Template.getDirector_skillTempById(this.id);
    if (!skill) return this.close();
    // Level 1 means newly learned; from level 2 on the other title and the upward mark show
    // together.
    view.txt_title.text = L.GetLang(skill.lv === 1 ? NEW : BETTER);
    view.img_up.visible = skill.lv !== 1;
    view.img_icon.skin = `${Path.icon}${skill.icon}.png`;
    view.txt_name.text = skill.name;
    view.txt_desc.text = skill.describe;
  }
}
