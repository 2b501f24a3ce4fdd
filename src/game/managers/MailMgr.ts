import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { MAIL_STATE_NEW, MailField, MAX_MAIL } from '../object/MailField';
import { managed } from './managed';

/** The player's letters. */
export class MailMgr extends managed(MailField) {
  /** Event: the letters are others now. */
  static readonly CHANGED = 'changed';

  override onUpdate(flags: number): void {
    if (!(flags & OBJ_OPT_NEW)) this.event(MailMgr.CHANGED);
  }

  /** Whether a letter was not read yet. */
  isHaveCheckMail(): boolean {
    const now = Math.ceil(this._app.sync.serverTimeBys);
    return Array.from({ length: MAX_MAIL }, (_, mail) => mail).some((mail) => {
      const end = this.GetMailEndTime(mail);
      return !!this.GetMailTitle(mail) && (!end || (this.GetMailBeginTime(mail) <= now && now < end)) && this.GetMailState(mail) === MAIL_STATE_NEW;
    });
  }
}
