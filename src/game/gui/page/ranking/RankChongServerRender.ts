import type { PointerHit } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { TYPE_FILM, valueOf, type SeasonRankRow } from '../../../data/ranking/seasonRanking';
import { QUERY_TYPE_PLAYER } from '../../../object/QueryPlayerField';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showFilm } from '../../component/scriptCard';
import { detailOf } from './detailOf';

const TITLE = 186;
const TICKET = 419;
const ABILITY = 420;

export interface SeasonPlace {
  row: SeasonRankRow;
  place: number;
  isOwn: boolean;
  category: number;
}

/** Shows the whole title of a film, of which there was no room for more than the beginning. */
export function tellTitle({ uiRoot }: GameApp, hit: PointerHit, { juben_name: title }: SeasonRankRow): void {
  if (!title) return;
  hit.stop();
  uiRoot.topUnder.showTip(L.GetLang(TITLE, title));
}

/** Somebody in a list of the week. A tap shows who they are, one on the number all its digits, one on the poster its whole title. */
export class RankChongServerRender extends Cell('component.PaiHangBangT_ZPHBUI') {
  show({ row, place, isOwn, category }: SeasonPlace): void {
    const { view, app, scope } = this;
    view.img_an.skin = `ui/tongyong/kit_row${isOwn ? '_gold' : ''}.png`;
    view.lab_rank.text = `${place}`;
    showPlayerHead(view.img_head, row.head);
    view.lab_name.text = EnumToString.getPlayerName(row.name, false, 12) || '.';
    view.lab_star.text = row.juben_name ? `《${detailOf(row)}》` : detailOf(row);
    // A name without anything below it stands in the middle.
    view.lab_name.y = view.lab_star.text ? 6 : 22;
    view.box_juben.visible = !!row.juben_id;
    showFilm(app, view.img_juben, view.img_frame, row);
    scope.tap(view.box_juben, (hit) => tellTitle(app, hit, row));
    view.lab_num.text = EnumToString.sampleNum(valueOf(row));
    scope.tap(view.box_main, () => app.network.call_query_player_info(row.guid, QUERY_TYPE_PLAYER, '', ''));
    if (row.ticket === undefined && row.attr === undefined) return;
    scope.tap(view.lab_num, (hit) => {
      hit.stop();
      app.uiRoot.topUnder.showTip(L.GetLang(category === TYPE_FILM ? TICKET : ABILITY, valueOf(row)));
    });
  }
}
