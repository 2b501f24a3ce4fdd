/*
 * Asks for confirmation and then sends the request to delete one friend. The click only sends;
 * FRIEND_DELETED closes the page, so a request without that result leaves it open. The guid has to
 * be set before the button is pressed.
 */
import { FRIEND_DELETED } from '../../../../hanlder/results';
import type { Tips_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';

const SURE = 62;
const YES = 245;

/** Asks whether a friend shall be one no longer. It stays until the server has heard. */
export class FriendSureDelectPage extends Page<Tips_1UI> {
  protected override scene = 'Tips_1UI' as const;
  protected override _isClick_black = true;
  protected override _needsData = true;

  private guid = '';

  /**
   * Only the guid is kept; the name isn't shown in the question.
   */
  setData(guid: string, _name: string): void {
    this.guid = guid;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.lb_content.text = Template.getPhb_goodTempById(SURE)?.word ?? '';
    view.btn_sure.label = L.GetLang(YES);
    // The scene has two more buttons, which this question doesn't need.
    view.btn_recharge.visible = view.btn_receive.visible = false;
    scope.click(view.btn_sure, () => scope.take(() => app.network.call_del_friend(this.guid)));
    scope.result(FRIEND_DELETED, () => this.close());
    scope.add(() => app.uiRoot.general.getPage(PageDef.FRIEND_MAIN)?.updataList());
  }
}
