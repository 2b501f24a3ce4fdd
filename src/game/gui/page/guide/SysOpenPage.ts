import type { T_XGNJSUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';

/** From where the picture of the system comes. */
const ABOVE = { x: 349, y: -82 };
const FLIGHT = 600;

/** Announces a part of the game that has just opened. */
export class SysOpenPage extends Page<T_XGNJSUI> {
  protected override scene = 'T_XGNJSUI' as const;
  protected override _needsData = true;

  override onBlackSpriteClick(): void {
    this.close();
  }

  setData(system: number): void {
    const row = Template.getOpenTempById(system);
    if (!row) return;
    const { image_icon, txt_title, txt_desc, ani1 } = this.view;
    image_icon.skin = `ui/hud/${row.icon}.png`;
    txt_title.text = row.name;
    txt_desc.text = row.describe;
    const { x, y } = image_icon;
    image_icon.moveTo(ABOVE.x, ABOVE.y);
    this.scope.tween(image_icon, { x, y }, FLIGHT, { ease: 'sineOut' });
    ani1.play({ loop: true });
  }
}
