import { runtime, SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import type { AtlasEntry } from '../../../managers/StarRoster';
import { Path } from '../../../PathConst';
import { showMarks } from '../../component/starHead';
import { gradeGround } from './starLook';

const GROUNDS = ['mingxingliebiao/wpk_1di.png', 'mingxingliebiao/wpk_2di.png'];
const CAN_SIGN = 490;
/** Faces come a little later than their cards, not all in one frame. */
const FACE = [50, 150] as const;

export interface StarTuJianRender extends component.MingXingLieBiaoT_2UI {}

/** A star in the atlas: bright when signed, else with what there is of the contract. */
export class StarTuJianRender extends SceneView {
  entry!: AtlasEntry;

  constructor() {
    super('component/MingXingLieBiaoT_2');
    this.anchorX = this.anchorY = 0.5;
  }

  set dataSource(entry: AtlasEntry) {
    this.entry = entry;
    const { app, temp, is_have, sui_count, sui_total, qian } = entry;
    runtime.clock.clear(this);
    runtime.clock.once(this, MathU.randomRange(...FACE), () => (this.img_head.skin = `${Path.icon}${temp.icon}.png`));
    this.img_bg.skin = Path.ui + GROUNDS[temp.super_type ? 1 : 0];
    this.img_ground.skin = gradeGround(temp.stars);
    this.img_country.skin = `${Path.ui}tongyong/tu_guoqi${temp.base[0]}.png`;
    showMarks(app, [this.star0, this.star1, this.star2, this.star3, this.star4, this.star5], temp.stars);
    this.txt_name.text = temp.name;
    this.img_black.visible = this.box_suipian.visible = !is_have;
    this.prg_suipian.value = Math.min(1, sui_count / sui_total);
    this.txt_suipian.text = qian ? L.GetLang(CAN_SIGN) : `${sui_count}/${sui_total}`;
    this.img_finger.visible = qian;
    if (qian) this.point.play({ loop: true });
    else this.point.stop();
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }
}
