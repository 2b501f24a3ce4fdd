/*
 * Takes a text of limited length, sends it as the group's notice and stays open while the answer
 * is on its way. The answer and the refusals are told by tips; what closes the page is the change
 * of the notice field in groupMgr.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { GROUP_NOTICE_WRITTEN } from '../../../../hanlder/results';
import type { JiTuan_GXGGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { JITUANMAIN_STR_NOTICE } from '../../../object/JiTuanMainField';
import { Page } from '../../base/Page';
import { nameInput, writtenIn } from '../../component/NameInput';

const { OPRATE_JITUAN_NOTICE, OPRATE_JITUAN_NOTICE_ERROR, OPRATE_JITUAN_NOTICE_TOO_LONG } = Operation_Fields;
const HINT = 844;
const DONE = 845;
const CHANGED = 848;
/** Tip: no text. */
const NOTHING = 54;
const LONGEST = 50;

/** Lets the chairman write what all members read. */
export class GroupEditNoticePage extends Page<JiTuan_GXGGUI> {
  protected override scene = 'JiTuan_GXGGUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { topUnder } = app.uiRoot;
    nameInput(scope, { field: view.txt_input, prompt: L.GetLang(HINT), limit: LONGEST });
    scope.click(view.btn_send, () => {
      // Undefined means that there is nothing to send. The test is against undefined and not for
      // truth, so an empty string would still go out.
      const notice = writtenIn(app, view.txt_input, NOTHING);
      if (notice !== undefined) scope.take(() => app.network.call_jituan_edit_notice(notice));
    });
    scope.result(GROUP_NOTICE_WRITTEN, () => topUnder.showTip(L.GetLang(DONE)));
    scope.refusals(OPRATE_JITUAN_NOTICE, { [OPRATE_JITUAN_NOTICE_ERROR]: 846, [OPRATE_JITUAN_NOTICE_TOO_LONG]: 847 });
    // The server marks the notice also when it stays the same.
    scope.text(app.groupMgr, JITUANMAIN_STR_NOTICE, () => {
      // This runs for a change of the notice by anybody, not just for the text sent from here.
      topUnder.showTip(L.GetLang(CHANGED));
      this.close();
    });
  }
}
