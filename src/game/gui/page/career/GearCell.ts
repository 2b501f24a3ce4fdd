import { L } from '../../../../utils/L';
import type { Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showCinemas } from './cinemaCells';

/** A block that the player has passed, and the cinemas that it has won over. */
export class GearCell extends Cell('component.DuanWeiT_dw3UI') {
  show(block: Row<'tb_jiequ'>): void {
    const { view, app } = this;
    view.txt_gear.text = L.GetLang(216) + block.gear + L.GetLang(244);
    showCinemas(app, numbered(view, 'view_yx_'), block);
  }
}
