import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { cinemasOf } from '../../../data/film/filmNews';
import type { Row } from '../../../data/Template';
import { showRow } from '../../component/showRow';
import { Path } from '../../../PathConst';

/** What a shop's review build shows of every cinema. */
const NEUTRAL = 'yuanxian_9';

/** Shows the cinemas that a block has won over; cells beyond them are hidden. */
export function showCinemas({ passExamine }: GameApp, cells: readonly component.DuanWeiT_yxUI[], block: Row<'tb_jiequ'>): void {
  const cinemas = cinemasOf(block).slice(0, cells.length);
  showRow(cells, cinemas.length);
  cinemas.forEach((cinema, place) => {
    const cell = cells[place];
    cell.img_icon.skin = `${Path.icon}${passExamine ? cinema.picture : NEUTRAL}.png`;
    cell.img_frame.skin = `${Path.ui}tongyong/wpk_yx${cinema.quality}.png`;
    cell.txt_name.text = cinema.name;
  });
}
