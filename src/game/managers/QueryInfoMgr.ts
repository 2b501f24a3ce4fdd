import { SMSG_QUERY_PLAYER_INFO_RESULT } from '../../hanlder/messages';
import { PageDef } from '../gui/PageDef';
import { managed } from './managed';

/** Shows what other players let one see of them, whoever has asked for it. */
export class QueryInfoMgr extends managed() {
  override init(): void {
    super.init();
    this.scope.message(SMSG_QUERY_PLAYER_INFO_RESULT, ({ info }) => {
      const { general } = this._app.uiRoot;
      // The list of friends opens them itself.
      if (!info || general.isOpened(PageDef.FRIEND_MAIN) || general.isOpened(PageDef.FRIEND_INFO_XIANGQING)) return;
      general.open(PageDef.FRIEND_INFO_XIANGQING, (page) => page.setData(info), { previous: general.getPage(PageDef.CHAT_PAGE)?.view });
    });
  }
}
