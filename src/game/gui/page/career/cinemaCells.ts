import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { cinemasOf } from '../../../data/filmNews';
import type { Row } from '../../../data/Template';

/** What a shop's review build shows of every cinema. */
const NEUTRAL = 'yuanxian_9';

/** Shows the cinemas that a tier has won over; cells beyond them are hidden. */
export function showCinemas({ passExamine }: GameApp, cells: readonly component.DuanWeiT_yxUI[], tier: Row<'tb_jiequ'>): void {
  const cinemas = cinemasOf(tier);
  cells.forEach((cell, place) => {
    const cinema = cinemas[place];
    cell.visible = !!cinema;
    if (!cinema) return;
    cell.img_icon.skin = `ui/icon/${passExamine ? cinema.picture : NEUTRAL}.png`;
    cell.img_frame.skin = `ui/tongyong/wpk_yx${cinema.quality}.png`;
    cell.txt_name.text = cinema.name;
  });
}
