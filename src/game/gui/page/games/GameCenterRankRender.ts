/*
 * Fills one row of a ranking from a plain record: head, name, score and place, with a looping
 * animation on the player's own row. The guid isn't shown but goes into the query that a tap
 * sends.
 */
import { EnumToString } from '../../../data/EnumToString';
import { QUERY_TYPE_PLAYER } from '../../../object/QueryPlayerField';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';

/** A place of the ranking. */
export interface ArcadePlace {
  guid: string;
  head: string;
  name: string;
  jifen: number;
  place: number;
  isOwn: boolean;
}

/** Places with a medal. */
const MEDALS = 3;

/** Somebody among the best of the day. A tap shows who they are. */
export class GameCenterRankRender extends Cell('component.YouXiZhongXinT_JFPHUI') {
  show({ guid, head, name, jifen, place, isOwn }: ArcadePlace): void {
    const { view, app, scope } = this;
    view.box_self.visible = isOwn;
    if (isOwn) view.ani1.play({ loop: true });
    else view.ani1.gotoAndStop(0);
    showPlayerHead(view.img_head, head);
    view.lb_name.text = EnumToString.getPlayerName(name);
    view.lb_score.text = EnumToString.sampleNum(jifen);
    // The medal and the number exclude each other: place 3 loads top_3.png and hides the label,
    // while place 4 hides the picture, whose skin is then left alone.
    view.img_rank.visible = place <= MEDALS;
    view.lb_rank.visible = place > MEDALS;
    view.lb_rank.text = `${place}`;
    if (place <= MEDALS) view.img_rank.skin = `${Path.ui}tongyong/top_${place}.png`;
    scope.tap(view.img_bg, () => app.network.call_query_player_info(guid, QUERY_TYPE_PLAYER, '', ''));
  }
}
