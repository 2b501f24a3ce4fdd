import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import type { AtlasEntry } from '../../../managers/StarRoster';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import { gradeGround } from './starLook';

const GROUNDS = ['ui/mingxingliebiao/wpk_1di.png', 'ui/mingxingliebiao/wpk_2di.png'] as const;
const CAN_SIGN = 490;
/** From this part of a contract on a face is seen in colour. */
const NEAR = 0.5;
/** Faces come a little later than their cards, not all in one frame. */
const FACE = [50, 150] as const;

/** A star in the atlas: bright when signed, else with what there is of the contract. */
export class StarTuJianRender extends Cell('component.MingXingLieBiaoT_2UI') {
  entry!: AtlasEntry;

  show(entry: AtlasEntry): void {
    const { view, app, scope } = this;
    const { temp, is_have, sui_count, sui_total, qian } = entry;
    this.entry = entry;
    scope.after(MathU.randomRange(...FACE), () => (view.img_head.skin = `${Path.icon}${temp.icon}.png`));
    view.img_bg.skin = GROUNDS[temp.super_type ? 1 : 0];
    view.img_ground.skin = gradeGround(temp.stars);
    view.img_country.skin = `${Path.ui}tongyong/tu_guoqi${temp.base[0]}.png`;
    showMarks(app, numbered(view, 'star'), temp.stars);
    view.txt_name.text = temp.name;
    view.box_suipian.visible = !is_have;
    view.img_black.visible = !is_have && sui_count < NEAR * sui_total;
    view.prg_suipian.value = Math.min(1, sui_count / sui_total);
    view.txt_suipian.text = qian ? L.GetLang(CAN_SIGN) : `${sui_count}/${sui_total}`;
    view.img_finger.visible = view.img_sign.visible = qian;
    if (qian) view.point.play({ loop: true });
    else view.point.stop();
  }
}
