/*
 * Draws one skin of the garage: its picture, its card by quality, and what it adds when bought and
 * when used. The garage supplies the star's major attribute for both icons and says whether the
 * skin is owned.
 */
import type { GameApp } from '../../../../GameApp';
import type { Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { attributePicture } from '../../component/AttributeGains';
import type { CarCheKu } from './CarCheKu';
import { carPicture } from './carLook';

/** How a skin counts for whoever has it: as it stands; else in percent. */
export const PLAIN = 1;

/** A skin in the garage. */
export class CarCheKuRender extends Cell('component.ZuoJiaT_CKUI') {
  constructor(
    app: GameApp,
    private readonly garage: CarCheKu,
  ) {
    super(app);
  }

  show(skin: Row<'tb_skin'>): void {
    const { view, garage } = this;
    view.image_BuyIcon.skin = view.image_Attr.skin = attributePicture(garage.row.major_attr);
    view.label_Name.text = skin.name;
    view.image_Show.skin = carPicture(skin.id);
    // A buy_add of 5 reads +5 when plain and +5% otherwise. The gain for using it, below, has no
    // percent form.
    view.label_BuyAttr.text = `+${skin.buy_add}${skin.add_type === PLAIN ? '' : '%'}`;
    view.label_Attr.text = `+${skin.use_add}`;
    // Asked of the garage's own list, so the lock agrees with the order and the previews there.
    view.image_Lock.visible = !garage.owns(skin);
    view.image_Ka.skin = `${Path.ui}zuojia/tu_ka${skin.quality}.png`;
  }
}
