/*
 * Offers the director's skills for the current film, lets the player tick any number of them, and
 * sends their ids as one JSON list. The cells and the skills array share their order, and the
 * ticks are kept only in the check boxes, from which the selection is read each time. Both buttons
 * lead to the same sending step. If a skill of type GRADE is among the choice, its banner opens
 * first and the list goes out when that page ends.
 */
import type { FilmDaoYanSkillUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { SKILL } from '../../../data/film/directorSkills';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_SKILL_USE_COUNT } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { PageDef } from '../../PageDef';
import { Path } from '../../../PathConst';

/**
 * Id of the text that the director speaks on opening.
 */
const INVITATION = 174;
/**
 * Milliseconds until the director and the speech show.
 */
const PAUSE = 300;
/** The row of skills: where it begins, how wide it is at most, and how wide each is. */
const ROW = { x: 58, width: 668, step: 222 };

/** Lets the director choose what to show of themselves in this film. */
export class FilmDaoYanSkill extends TyperPage<FilmDaoYanSkillUI> {
  protected override scene = 'FilmDaoYanSkillUI' as const;
  protected override _asset = [atlas('paishe')];

  /**
   * The skill at a place belongs to the cell at the same place.
   */
  private skills: Row<'tb_director_skill'>[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    for (const button of [view.btn_sure, view.btn_skip]) scope.click(button, () => this.onSelect());
    this.updataSkill();
    scope.slots(this.player, PLAYERDATA_INT_SKILL_USE_COUNT, PLAYERDATA_INT_SKILL_USE_COUNT + 7, () => this.showUses());
    for (const part of [view.box_lable, view.image_avacom]) appear(scope, part, { delay: PAUSE });
    scope.after(PAUSE, () => this.typerTxt(L.GetLang(INVITATION)));
  }

  private get cells() {
    return numbered(this.view, 'view_');
  }

  private updataSkill(): void {
    const { view, scope } = this;
    const offered = readRecord<number[]>(this.player.GetFilmAllSkillInfo()) ?? [];
    // Ids without a template are dropped, and so are skills beyond the number of cells, so each
    // skill kept has a cell.
    this.skills = offered.flatMap((id) => Template.getDirector_skillTempById(id) ?? []).slice(0, this.cells.length);
    // Centres the row: two skills leave 668 - 444 = 224 pixels, half of which puts the box at 58 +
    // 112 = 170. Three begin at 59.
    view.box_skill.x = ROW.x + (ROW.width - ROW.step * this.skills.length) / 2;
    this.cells.forEach((cell, place) => {
      const skill = this.skills[place];
      cell.visible = !!skill;
      if (!skill) return;
      // The name holds the level after a space; without a space the level stays empty.
      const [name, level = ''] = skill.name.split(' ');
      cell.txt_name.text = name;
      cell.txt_lv.text = level;
      cell.image_icon.skin = `${Path.icon}${skill.icon}.png`;
      cell.txt_desc.text = skill.describe;
      scope.click(cell, () => this.tick(place, !cell.btn_check.selected));
      // Clears the tick and sets the picture to match. Each call also decides anew between the two
      // buttons, so after the last cell the skip button shows.
      this.tick(place, false);
    });
    this.showUses();
  }

  /** How often each can still be used: a day may begin while the player chooses. */
  private showUses(): void {
    // A skill with 3 uses of which 1 is spent shows 2/3.
    this.skills.forEach(({ time, type }, place) => (this.cells[place].txt_num.text = `${time - this.player.GetSkillUseCount(type)}/${time}`));
  }

  private tick(place: number, on: boolean): void {
    const { view, cells } = this;
    cells[place].btn_check.selected = on;
    cells[place].image_back.skin = `ui/paishe/tu_dyjnxz${on ? '2' : ''}.png`;
    view.btn_sure.visible = this.selected.length > 0;
    view.btn_skip.visible = !view.btn_sure.visible;
  }

  private get selected(): Row<'tb_director_skill'>[] {
    return this.skills.filter((_, place) => this.cells[place].btn_check.selected);
  }

  private onSelect(): void {
    const { selected } = this;
    // Skipping sends an empty list, since nothing is ticked when that button shows.
    const send = (): void => void this.scope.pay(() => this._app.network.call_film_skill(JSON.stringify(selected.map(({ id }) => id))));
    const grade = selected.find(({ type }) => type === SKILL.GRADE);
    if (grade) this._app.uiRoot.general.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(grade.id, send));
    else send();
  }
}
