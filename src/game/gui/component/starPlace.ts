import type { component } from '../../../ui';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';

/** Shows who stands in a place of a line-up; 0 for nobody. */
export function showStarPlace(place: component.MarketStarPlaceUI, star: number): void {
  const row = Template.getStarTempById(star);
  place.img_icon.skin = row ? `${Path.icon}${Template.getItemTempById(row.item_id)!.icon}.png` : `${Path.ui}tongyong/wpk_2.png`;
  place.img_pz.visible = !!row;
  if (row) place.img_pz.skin = `${Path.ui}tongyong/pzk_${row.stars}.png`;
  place.img_add.visible = !row;
}
