/*
 * Draws one row of the ranking from an entry that the ranking page has prepared. A tap on the
 * background asks the server about the player by guid.
 */
import { EnumToString } from '../../../data/EnumToString';
import { QUERY_TYPE_PLAYER } from '../../../object/QueryPlayerField';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showPlace } from '../../component/showPlace';

/** A place of the ranking. */
export interface ArcadePlace {
  guid: string;
  head: string;
  name: string;
  jifen: number;
  /**
   * Counted from 1 by the page out of the order of the answer, as is isOwn; the other fields come
   * with the answer.
   */
  place: number;
  isOwn: boolean;
}

/** Somebody among the best of the day. A tap shows who they are. */
export class GameCenterRankRender extends Cell('component.YouXiZhongXinT_JFPHUI') {
  show({ guid, head, name, jifen, place, isOwn }: ArcadePlace): void {
    const { view, app, scope } = this;
    view.box_self.visible = isOwn;
    // Gets false as well as true, so the animation doesn't run on when a cell receives somebody
    // else's entry.
    view.ani1.repeat(isOwn);
    showPlayerHead(view.img_head, head);
    view.lb_name.text = EnumToString.getPlayerName(name);
    view.lb_score.text = EnumToString.sampleNum(jifen);
    showPlace(view.img_rank, view.lb_rank, place);
    scope.tap(view.img_bg, () => app.network.call_query_player_info(guid, QUERY_TYPE_PLAYER, '', ''));
  }
}
