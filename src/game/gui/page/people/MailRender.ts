import { L } from '../../../../utils/L';
import type { Mail } from '../../../managers/MailMgr';
import { MAIL_STATE_NEW, MAIL_STATE_NULL } from '../../../object/MailField';
import { Cell } from '../../base/Cell';
import { PageDef } from '../../PageDef';

/** Texts before the time that is left, and of letters that are over. */
const LEFT = 341;
const OVER = 342;
const TOO_LATE = 48;
/** Where the title stands: over the time that is left, or alone. */
const OVER_TIME = 14;
const MIDDLE = 34;

/** A letter in the list. */
export class MailRender extends Cell('component.MailRenderUI') {
  /** The player has found out that it is over; the list then leaves it out. */
  isOver = false;

  override show({ index, state, endTime }: Mail): void {
    const { view, scope, app } = this;
    const { mailMgr, uiRoot } = app;
    const full = mailMgr.isHaveAttachment(index);
    const isOld = state === MAIL_STATE_NULL || (state !== MAIL_STATE_NEW && !full);
    this.isOver = false;
    this.grey = isOld;
    view.img_icon.skin = `ui/youjian/tu_youjian${isOld ? 2 : state === MAIL_STATE_NEW ? (full ? 3 : 1) : 4}.png`;
    view.lab_title.text = mailMgr.getTitle(index);
    // One without an end stays, and says nothing of it.
    view.lab_time.visible = view.img_clock.visible = !!endTime;
    view.lab_title.y = endTime ? OVER_TIME : MIDDLE;
    if (endTime)
      scope.countDown(
        endTime,
        () => (view.lab_time.text = L.GetLang(LEFT) + mailMgr.getTimeDiff(index)),
        () => (view.lab_time.text = L.GetLang(OVER)),
      );
    scope.click(this, () => {
      this.isOver = !!endTime && mailMgr.getTimeDiff1(index) < 0;
      if (this.isOver) return uiRoot.topUnder.showTipById(TOO_LATE);
      const list = uiRoot.general.getPage(PageDef.MAIL_ENTRANCE_PAGE);
      if (list) uiRoot.general.open(PageDef.MAIL_PAGE, (page) => page.setData(index), { previous: list.view });
      mailMgr.seeMail(index);
    });
  }
}
