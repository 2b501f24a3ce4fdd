/*
 * Fills one row of the line-up from a battle entry: place, frame, film and owner, with an
 * animation on the player's own row. The film's details need its template, so they come after the
 * lookup.
 */
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import type { BattleEntry } from '../../../managers/GroupMgr';
import { Cell } from '../../base/Cell';
import { posterOf } from '../../component/scriptCard';

const DIRECTOR = 213;

/** A film of the line-up, with what it counts for. */
export class CanZhanRender extends Cell('component.JiTuanZhanT_CZUI') {
  show({ rank, juben_id, name, own_name, piaofang, is_my }: BattleEntry): void {
    const { view, app } = this;
    view.txt_rank.text = `${rank}`;
    view.image_bg.skin = `ui/tongyong/kuang5_${rank % 2 ? 2 : 1}.png`;
    view.box_ani.visible = is_my;
    view.ani1.repeat(is_my);
    const script = Template.getJubenTempById(juben_id);
    if (!script) return;
    view.image_icon.skin = posterOf(app, script);
    // The bonus is a percentage on top: takings of 200 with a bonus of 15 show as 230.
    view.txt_piao.text = EnumToString.sampleNum((piaofang * (100 + app.groupMgr.battlePiaoFangAdd)) / 100);
    view.txt_name.text = name;
    view.txt_own.text = L.GetLang(DIRECTOR) + own_name;
  }
}
