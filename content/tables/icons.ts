import { tb_jiequ, tb_prize } from './blocks';
import { tb_skin } from './cars';
import { tb_qy_jianshe, tb_qy_jingjichang } from './company';
import { tb_director_skill } from './director';
import { tb_hd_type } from './events';
import { tb_collection } from './exhibits';
import { tb_juben, tb_type_exp } from './films';
import { tb_sociaty } from './groups';
import { tb_guide_msg, tb_open } from './guide';
import { tb_item } from './items';
import { tb_sponsor, tb_wpdjrank, tb_xhyc } from './market';
import { tb_gwaward, tb_gwtp, tb_tonggao, tb_yxtz } from './publicity';
import { tb_star, tb_star_skill, tb_streng, tb_talent } from './stars';

/** Addresses of one kind: a folder, an ending and the names in some rows. */
const from = <R>(folder: string, ending: 'png' | 'jpg', rows: readonly R[], name: (row: R) => string | number | undefined | (string | undefined)[]) =>
  rows.flatMap((row) => name(row) ?? []).filter((each) => each !== '').map((each) => `ui/${folder}${each}.${ending}`);

/** Every picture that a row of a table names, by its address. Each needs a recipe. */
export const pictureNames: readonly string[] = [
  ...new Set([
    ...from('icon/', 'png', tb_item.filter((row) => row.type !== 4), (row) => row.icon),
    ...from('icon/', 'jpg', tb_juben, (row) => [row.icon, row.icon_real]),
    ...from('icon/', 'png', tb_star, (row) => row.icon),
    ...from('icon/', 'png', tb_star_skill, (row) => row.icon),
    ...from('icon/', 'png', tb_talent, (row) => row.icon),
    ...from('icon/', 'png', tb_director_skill, (row) => row.icon),
    ...from('icon/', 'png', tb_collection, (row) => row.icon),
    ...from('icon/', 'png', tb_sponsor, (row) => [row.photo, row.real_photo]),
    ...from('icon/', 'png', tb_yxtz, (row) => row.yx_picture),
    // Chains of a tier come in threes: picture, quality, name.
    ...from('icon/', 'png', tb_jiequ, (row) => row.clear_icon?.split('|').filter((_, place) => place % 3 === 0)),
    ...from('icon/', 'png', tb_guide_msg, (row) => row.id_head),
    ...from('huizhang/', 'png', tb_streng, (row) => row.icon),
    ...from('zuojia_che/', 'png', tb_skin, (row) => row.figure),
    ...from('paishe/', 'png', tb_type_exp, (row) => row.photo),
    ...from('pingjiang/', 'png', tb_prize, (row) => row.item),
    ...from('hud/', 'png', tb_open, (row) => row.icon),
    ...from('hud/', 'png', tb_hd_type, (row) => row.icon),
    ...from('huodong/', 'png', tb_hd_type, (row) => row.name_picture),
    ...from('shichangbu/', 'png', tb_wpdjrank, (row) => [row.rank_icon1, row.rank_icon2]),
    ...from('shichangbu/', 'png', tb_xhyc, (row) => row.gym_page),
    ...from('shichangbu/', 'jpg', tb_xhyc, (row) => row.ditu),
    ...from('qiye/', 'png', tb_qy_jianshe, (row) => row.jz_picture),
    ...from('qiye/', 'jpg', tb_qy_jianshe, (row) => row.picture),
    ...from('qiye/', 'png', tb_qy_jingjichang, (row) => row.photo),
    ...from('xuanchuanbu/', 'jpg', tb_gwtp, (row) => row.gw_picture),
    ...from('xuanchuanbu/pz_', 'png', tb_gwaward, (row) => row.ts_type),
    ...from('tonggao/', 'jpg', tb_tonggao, (row) => row.posters),
    ...from('jituan/item_jt_pz', 'png', tb_sociaty, (row) => row.grade),
  ]),
];

/** Every figure that a row names, by its name: scene/sk/ani/{name}.sk. */
export const figureNames: readonly string[] = [...new Set([...tb_star.map((row) => row.figure), ...tb_guide_msg.map((row) => row.id_creature)])].filter((name): name is string => Boolean(name));
