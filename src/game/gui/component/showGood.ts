import type { GameApp } from '../../../GameApp';
import type { component } from '../../../ui';
import { posterTitle } from '../../data/film/posterTitle';
import { Template, type Row } from '../../data/Template';
import { ITEM_TYPE_JUBEN } from '../../object/ItemField';
import { numbered } from '../base/numbered';
import { posterOf } from './scriptCard';
import { showMarks } from './starHead';
import type { TemplateInfoGrid } from './TemplateInfoGrid';

/** Shows what lies on a shelf: a thing with its name, or a script with its poster. Tells which script it is. */
export function showGood(
  app: GameApp,
  view: component.JiTuanT_SDUI,
  grid: TemplateInfoGrid<Row<'tb_item'>>,
  row: Row<'tb_item'>,
  count: number,
): Row<'tb_juben'> | null {
  const script = row.type === ITEM_TYPE_JUBEN ? Template.getJubenTempById(row.pos) : null;
  view.box_no_limit.visible = !!script;
  view.box_limit.visible = !script;
  if (script) {
    view.img_juben.skin = posterOf(app, script);
    view.la_name.text = posterTitle(row.name);
    showMarks(app, numbered(view, 'start_'), script.stars);
  } else {
    grid.setData(row, count);
    view.lb_name_limit.text = row.name;
  }
  return script;
}
