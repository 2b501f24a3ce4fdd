/*
 * Shows the stage a star has just reached, with its title, the attributes gained and the skill.
 * The opener hands over the result through setData, and onOpen then fills the view once from that
 * result and the advancement table.
 */
import type { Advancement } from '../../../../hanlder/results';
import type { MingXing_JJCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { advancement } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { attributePicture } from '../../component/AttributeGains';
import { Celebration } from '../../component/Celebration';
import { stageTitle } from './StarJinXiu';

const NOT_LEARNED = 463;
/** What a skill is, from its second level on. */
const RISEN = '技能升级';
const NEW = '新技能';

/** Celebrates a stage that a star has reached, with what it brings. */
export class StarJinXiuSuccessPage extends Celebration<MingXing_JJCGUI> {
  protected override scene = 'MingXing_JJCGUI' as const;
  protected override _needsData = true;

  /**
   * Has no initial value, and fill reads it unchecked, so setData must run before onOpen.
   */
  private reached!: Advancement;
  private skillRaised = false;

  setData(reached: Advancement, skillRaised: boolean): void {
    this.reached = reached;
    this.skillRaised = skillRaised;
  }

  override onOpen(): void {
    super.onOpen();
    this.fill();
  }

  private fill(): void {
    const { view } = this;
    const { id, stage, skill, skill_lv } = this.reached;
    const row = advancement(id, stage);
    if (!row) return;
    view.image_star.skin = `${Path.icon}${Template.getStarTempById(id)?.icon}.png`;
    // Decided by the caller, since the result alone does not tell the skill level of the stage
    // before.
    view.box_spell.visible = this.skillRaised;
    view.txt_grade.text = `${stage}`;
    view.txt_desc.text = stageTitle(stage).title;
    const texts = numbered(view, 'txt_att');
    numbered(view, 'image_att').forEach((icon, place) => {
      // Takes pairs from a flat list, so place 2 reads entries 4 and 5. These are the gains of
      // this one stage, not totals.
      const [type, gain] = row.attr.slice(2 * place);
      icon.visible = type !== undefined;
      icon.skin = attributePicture(type ?? 0);
      texts[place].text = icon.visible ? `+${gain}` : '';
    });
    const known = Template.getStar_skillTempById(skill);
    if (known) {
      view.image_spell.skin = `${Path.icon}${known.icon}.png`;
      view.spell_name.text = skill_lv > 0 ? `${known.name}Lv.${skill_lv}` : `${known.name} ${L.GetLang(NOT_LEARNED)}`;
      // Level 1 counts as a new skill, level 2 and above as a risen one.
      view.spell_word.text = skill_lv > 1 ? RISEN : NEW;
      view.spell_desc.text = this._app.starMgr.starSpellInfo(id, known);
    }
  }
}
