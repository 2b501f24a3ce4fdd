import { AppBase } from '../../../../AppBase';
import { WXTool } from '../../../../platform/WXTool';
import type { DengLu_XF2UI } from '../../../../ui';
import { atlas } from '../../base/Page';
import type { ServerAnswer, ServerRecord } from '../../LoginRoad';
import { PageDef } from '../../PageDef';
import { LoginGround } from './LoginGround';
import { dotOf, labelOf } from './servers';

/** Offers the server on which the player has played last. */
export class LoginPage extends LoginGround<DengLu_XF2UI> {
  protected override scene = 'DengLu_XF2UI' as const;
  protected override _asset = [atlas('denglu')];

  private answer: ServerAnswer | undefined;

  override onOpen(): void {
    super.onOpen();
    const { image_back, view_ani, btn_enter, box_server } = this.view;
    const { uiRoot, wxTool, version_info } = this._app;
    view_ani.ani3.play();
    // The picture with the name reaches to the top, also beside a notch.
    if (this._app.notched) for (const part of [image_back, view_ani]) part.y -= AppBase.IPHONEX_TOP;
    this.scope.click(btn_enter, () => {
      uiRoot.getSession();
      uiRoot.showLoadProgress(0.4, 0.01, { force: true });
    });
    this.scope.click(box_server, () => void uiRoot.top.open(PageDef.LOGIN_SERVER_LIST, (page) => page.onGetServerList(this.answer!)));
    wxTool.senMsgToPlatform(WXTool.CHECK_UPDATA, version_info);
  }

  /** All that is known about the servers, and the one to offer. */
  set dataSource([answer, server]: [ServerAnswer, ServerRecord]) {
    const { txt_name, img_flag } = this.view;
    const dot = dotOf(Number(server.status), Number(server.flag));
    this.answer = answer;
    txt_name.text = labelOf(server);
    img_flag.visible = dot !== null;
    img_flag.skin = dot ?? '';
    this._app.uiRoot.takeServer(server);
  }
}
