import type { GameApp } from '../../../../GameApp';
import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { Row } from '../../../data/Template';
import { showCinemas } from './cinemaCells';

export interface GearCell extends component.DuanWeiT_dw3UI {}

/** A tier that the player has passed, and the cinemas that it has won over. */
export class GearCell extends SceneView {
  constructor(private readonly app: GameApp) {
    super('component/DuanWeiT_dw3');
  }

  set dataSource(tier: Row<'tb_jiequ'> | undefined) {
    if (!tier) return;
    this.txt_gear.text = L.GetLang(216) + tier.gear + L.GetLang(244);
    showCinemas(this.app, [this.view_yx_0, this.view_yx_1], tier);
  }
}
