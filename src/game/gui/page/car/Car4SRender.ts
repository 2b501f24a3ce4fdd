/*
 * Draws one stage of the car as a numbered row with a text on what it brings, and an icon for some
 * kinds. The kind of gain decides both icon and text, and the star supplies the attribute or the
 * skill behind it. Whether the row counts as reached is asked of the tab at drawing time, so the
 * cell holds no state of its own.
 */
import type { Skin } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import type { Car4S } from './Car4S';

/** Where the text begins, alone and beside an icon. */
const ALONE = 45;
const BESIDE = 85;
/** Colours of a stage that is reached, and of its number and text before. */
const REACHED = '#07ab6b';
const NUMBER = '#ffffff';
const TEXT = '#6e97ad';

/** A stage of the car and what it brings. */
export class Car4SRender extends Cell('component.ZuoJiaT_4SUI') {
  constructor(
    app: GameApp,
    private readonly tab: Car4S,
  ) {
    super(app);
  }

  show(row: Row<'tb_jinjie'>): void {
    const { view } = this;
    const { star, stage } = this.tab.reached;
    // The present stage counts as reached: at stage 3, rows 1 to 3 are green and row 4 is not.
    const done = stage >= row.level;
    const icon = this.iconOf(row, star);
    view.label_Index.text = `${row.level}`;
    view.image_Attr.visible = icon !== '';
    if (icon) view.image_Attr.skin = icon;
    // Set in both cases, as a cell can be drawn again for a row of another kind.
    view.label_Attr.x = icon ? BESIDE : ALONE;
    view.label_Attr.text = this.describe(row, star);
    view.image_IndexBG.skin = `ui/zuojia/tu_di${done ? 2 : 1}.png`;
    view.label_Index.color = done ? REACHED : NUMBER;
    view.label_Attr.color = done ? REACHED : TEXT;
  }

  private iconOf({ attr_type }: Row<'tb_jinjie'>, { skill }: Row<'tb_star'>): Skin {
    // Kind 2 shows coatings and kind 3 the star's own skill. Other kinds give an empty string,
    // which hides the icon and moves the text left.
    if (attr_type === 2) return `ui/icon/item_${item.coatings}.png`;
    return attr_type === 3 ? `${Path.icon}${Template.getStar_skillTempById(skill)?.icon}.png` : '';
  }

  private describe({ attr_type, attr, stars, name }: Row<'tb_jinjie'>, { major_attr, fu_attr }: Row<'tb_star'>): string {
    if (attr_type === 2) return L.GetLang(688, attr, stars, name);
    if (attr_type === 3) return L.GetLang(689, attr, stars, name);
    // What is left are plain attributes: kind 1 raises the star's major attribute, any other kind
    // the second one.
    return L.GetLang(687, this.app.starMgr.getAttrLable(attr_type === 1 ? major_attr : fu_attr), attr, stars, name);
  }
}
