/*
 * Compares the names in the content tables with what can be drawn. Each table module is imported
 * and searched for the tables listed in the columns below, and the cell values are put into the
 * column's pattern to give full names. A name found neither among the pictures passed in nor among
 * the figures of the cast is noted as a problem on the output, and the check goes on, so one run
 * reports all of them.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { cast } from '../../content/figures/cast';
import { isModule } from '../contentInputs.mjs';
import { root, type Output } from './Output';

/** Columns that name a picture or a figure: {} in its full name stands for the value. */
const columns: [table: string, column: string, picture: string][] = [
  ['tb_item', 'icon', 'ui/icon/{}.png'],
  ['tb_collection', 'icon', 'ui/icon/{}.png'],
  ['tb_star', 'icon', 'ui/icon/{}.png'],
  ['tb_star_skill', 'icon', 'ui/icon/{}.png'],
  ['tb_talent', 'icon', 'ui/icon/{}.png'],
  ['tb_director_skill', 'icon', 'ui/icon/{}.png'],
  ['tb_star', 'figure', 'scene/sk/ani/{}.sk'],
  ['tb_guide_msg', 'id_head', 'ui/icon/{}.png'],
  ['tb_guide_msg', 'id_creature', 'scene/sk/ani/{}.sk'],
  // Chains come one after the other: picture|quality|name.
  ['tb_jiequ', 'clear_icon', 'ui/icon/{}.png'],
  ['tb_sponsor', 'photo', 'ui/icon/{}.png'],
  ['tb_sponsor', 'real_photo', 'ui/icon/{}.png'],
  ['tb_yxtz', 'yx_picture', 'ui/icon/{}.png'],
  ['tb_juben', 'icon', 'ui/icon/{}.jpg'],
  ['tb_juben', 'icon_real', 'ui/icon/{}.jpg'],
  ['tb_move_style', 'sex', 'ui/paishe/tu_sex{}.png'],
  ['tb_type_exp', 'photo', 'ui/paishe/{}.png'],
  ['tb_prize', 'item', 'ui/pingjiang/{}.png'],
  ['tb_streng', 'icon', 'ui/huizhang/{}.png'],
  ['tb_open', 'icon', 'ui/hud/{}.png'],
  ['tb_hd_type', 'icon', 'ui/hud/{}.png'],
  ['tb_hd_type', 'name_picture', 'ui/huodong/{}.png'],
  ['tb_director_grade', 'grade', 'ui/tongyong/tu_dyjj{}.png'],
  ['tb_sociaty', 'grade', 'ui/jituan/item_jt_pz{}.png'],
  ['tb_tonggao', 'posters', 'ui/tonggao/{}.jpg'],
  ['tb_gwtp', 'gw_picture', 'ui/xuanchuanbu/{}.jpg'],
  ['tb_gwaward', 'ts_type', 'ui/xuanchuanbu/pz_{}.png'],
  ['tb_qy_jianshe', 'picture', 'ui/qiye/{}.jpg'],
  ['tb_qy_jianshe', 'jz_picture', 'ui/qiye/{}.png'],
  ['tb_qy_jingjichang', 'photo', 'ui/qiye/{}.png'],
  ['tb_wpdjrank', 'rank_icon1', 'ui/shichangbu/{}.png'],
  ['tb_wpdjrank', 'rank_icon2', 'ui/shichangbu/{}.png'],
  ['tb_xhyc', 'gym_page', 'ui/shichangbu/{}.png'],
  ['tb_xhyc', 'ditu', 'ui/shichangbu/{}.jpg'],
  ['tb_skin', 'figure', 'ui/zuojia_che/{}.png'],
  ['tb_skin', 'figure', 'ui/zuojia_che/{}_s.png'],
];

/**
 * Cells may hold numbers or nothing, so they are turned into text before use; the id only labels a
 * problem.
 */
type Row = Record<string, unknown> & { id?: number };

/** Every picture and every figure that a table names must be drawn. */
export async function checkTablePictures(output: Output, pictures: { has(name: string): boolean }): Promise<void> {
  const folder = join(root, 'content/tables');
  // Figures are not looked for in the pictures passed in alone: the keys of the cast count as
  // drawn too.
  const figures = new Set(Object.keys(cast).map((name) => `scene/sk/ani/${name}.sk`));
  for (const name of readdirSync(folder).filter(isModule)) {
    const file = join(folder, name);
    // Import takes a file URL because a bare absolute path fails on Windows. A module without a
    // given table yields undefined, which counts as no rows.
    const tables = (await import(pathToFileURL(file).href)) as Record<string, Row[] | undefined>;
    for (const [table, column, pattern] of columns) {
      // Starts anew for each column entry, so a missing picture is reported once there, with the
      // first row that names it.
      const told = new Set<string>();
      for (const row of tables[table] ?? []) {
        // Every third part is a picture: "a|2|x|b|3|y" gives a and b. A plain value is its own
        // first part, null or empty text gives no name, and a 0 is kept as "0".
        const names = `${row[column] ?? ''}`.split('|').filter((name, place) => name && place % 3 === 0);
        for (const picture of names.map((name) => pattern.replace('{}', name))) {
          if (pictures.has(picture) || figures.has(picture) || told.has(picture)) continue;
          told.add(picture);
          output.problem(file, `${table} ${row.id}`, `${column} names "${picture}", which no recipe draws`);
        }
      }
    }
  }
}
