/*
 * Fills one cell with a director skill. Whether it is learned follows from its id against the
 * player's skill id, and whether its uses are counted follows from its type. Together the two
 * decide which of cover, lock, counter and lock text can be seen. For a skill that is not learned
 * yet, waitsFor finds the grade that brings it and words the obstacle with its key part in red.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';

/** Kinds that work by themselves. */
const ALWAYS = [0, 6];
const FROM_GRADE = 150;
const AFTER_GRADE = 140;

/** A skill of the director: how often it can still be used today, or what it waits for. */
export class RenderSkill extends Cell('component.DaoYanT_JNXQUI') {
  show({ id, name, describe, quality, icon, type, time }: Row<'tb_director_skill'>): void {
    const { view } = this;
    const player = this.player;
    const isLearned = id <= player.GetSkillId();
    const isUsed = !ALWAYS.includes(type);
    view.txt_name.text = name;
    view.txt_desc.text = describe;
    view.img_frame.skin = `${Path.ui}tongyong/pzk_${quality}.png`;
    view.img_icon.skin = `${Path.icon}${icon}.png`;
    view.img_isBeiDong.visible = isUsed;
    view.img_cover.visible = view.img_lock.visible = !isLearned;
    view.box_times.visible = isLearned && isUsed;
    const used = player.GetSkillUseCount(type);
    // Held at zero, so that a count beyond the limit still reads as none left: a time of 3 with 4
    // uses gives 0/3.
    view.txt_times.text = `${Math.max(0, time - used)}/${time}`;
    view.txt_times.color = TeaStyle.verdict(used < time);
    view.txt_lock.text = isLearned ? '' : this.waitsFor(id);
  }

  private waitsFor(id: number): string {
    const player = this.player;
    // Takes the first row in table order whose skill_id reaches this id, so the rows have to rise
    // by skill_id for it to be the nearest grade.
    const grade = Template.data.tb_director_grade.find(({ skill_id }) => skill_id >= id);
    const red = (text: string | number): string => HtmlFormat.addHtmlColor(`${text}`, TeaStyle.COLOR_RED);
    if (!grade) return '';
    if (player.GetDirectorStage() < id) return StringU.substitute(L.GetLang(FROM_GRADE), red(grade.describe));
    // The stage is high enough here. For a grade with skill_id 5 a player at skill 3 is told to
    // finish the grade before, and one at skill 4 gets no text.
    return player.GetSkillId() < grade.skill_id - 1 ? StringU.substitute(Template.getPhb_goodTempById(AFTER_GRADE)?.word.split('|')[1], red(grade.id - 1)) : '';
  }
}
