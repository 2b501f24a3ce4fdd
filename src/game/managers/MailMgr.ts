import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { GameApp } from '../../GameApp';
import { Sync } from '../../utils/Sync';
import { MAIL_STATE_NEW, MAIL_STATE_NULL, MAIL_STATE_OPEN, MailField, MAX_MAIL } from '../object/MailField';
import { managed } from './managed';
import { pairsOf } from '../data/pairs';
import { GROUP_GOODS } from '../data/groups/groupRules';

/** A place of the letter box, for lists. */
export class Mail {
  constructor(
    readonly app: GameApp,
    readonly index: number,
  ) {}

  get state(): number {
    return this.app.mailMgr.GetMailState(this.index);
  }

  /** In seconds; 0 for a letter that stays. */
  get endTime(): number {
    return this.app.mailMgr.GetMailEndTime(this.index);
  }
}

/** The player's letters. */
export class MailMgr extends managed(MailField) {
  /** Event: the letters are others now. */
  static readonly CHANGED = 'changed';

  private readonly mails: readonly Mail[];

  constructor(app: GameApp) {
    super(app);
    this.mails = Array.from({ length: MAX_MAIL }, (_, index) => new Mail(app, index));
  }

  override onUpdate(flags: number): void {
    if (!(flags & OBJ_OPT_NEW)) this.event(MailMgr.CHANGED);
  }

  // ---- Which there are ----------------------------------------------------------------------------------------------------

  /** The letters that can be seen: first those that nobody has read, the oldest of them before the others. */
  getMails(): Mail[] {
    const now = Math.ceil(this._app.sync.serverTimeBys);
    const seen = this.mails.filter(({ index, endTime }) => this.GetMailTitle(index) && (!endTime || (this.GetMailBeginTime(index) <= now && now < endTime)));
    const isNew = ({ state }: Mail): boolean => state === MAIL_STATE_NEW;
    const fresh = seen.filter(isNew).sort((one, other) => this.GetMailBeginTime(one.index) - this.GetMailBeginTime(other.index));
    return [...fresh, ...seen.filter((mail) => !isNew(mail))];
  }

  /** Whether a letter was not read yet, or still holds something that the player can take: some things wait for a group. */
  isHaveCheckMail(): boolean {
    const hasGroup = !!this._app.player?.GetJiTuanGuid();
    const canTake = (letter: number): boolean => pairsOf(this.getAllGetAwardList(letter)).some(([id]) => hasGroup || !GROUP_GOODS.includes(id));
    return this.getMails().some(({ index, state }) => state === MAIL_STATE_NEW || canTake(index));
  }

  /** Whether a letter has nothing left to say or to give. */
  isHaveCanDelet(): boolean {
    return this.getMails().some(({ index, state }) => state === (this.isHaveAttachment(index) ? MAIL_STATE_NULL : MAIL_STATE_OPEN));
  }

  /** All that nobody has taken yet, letter by letter, or out of one. */
  getAllGetAwardList(letter?: number): number[] {
    const letters = letter === undefined ? this.getMails() : [this.mails[letter]];
    return letters.flatMap(({ index, state }) => (state === MAIL_STATE_NULL ? [] : this.goodsOf(index)));
  }

  // ---- One of them --------------------------------------------------------------------------------------------------------

  getAttachment(mail: number): { id: number; count: number }[] {
    return pairsOf(this.goodsOf(mail)).map(([id, count]) => ({ id, count }));
  }

  isHaveAttachment(mail: number): boolean {
    return this.goodsOf(mail).length > 0;
  }

  /** The same to sort by: letters with something in them come first. */
  isHaveAttachment1(mail: number): 0 | 1 {
    return this.isHaveAttachment(mail) ? 0 : 1;
  }

  getTitle(mail: number): string {
    return this.GetMailTitle(mail);
  }

  getDetail(mail: number): string {
    return this.GetMailDetail(mail);
  }

  /** How long it stays: 3天. */
  getTimeDiff(mail: number): string {
    return Sync.getTimeShortStr6(this.getTimeDiff1(mail));
  }

  /** The same in seconds. */
  getTimeDiff1(mail: number): number {
    return this.GetMailEndTime(mail) - this._app.sync.serverTimeBys;
  }

  getBeginTime(mail: number): string {
    return Sync.getTimeStr4(this.GetMailBeginTime(mail) * 1000);
  }

  /** Pairs of item and count. One that lacks its count is nothing. */
  private goodsOf(mail: number): number[] {
    const numbers = this.GetMailItems(mail)
      .split(',')
      .map((text) => Number.parseInt(text, 10));
    return pairsOf(numbers)
      .filter(([id, count]) => id > 0 && count > 0)
      .flat();
  }

  // ---- What is done with them ---------------------------------------------------------------------------------------------

  seeMail(mail: number, all = false): void {
    this._app.network.call_read_mail(mail, Number(all));
  }

  receiveAttachment(mail: number, all = false): void {
    this._app.network.call_get_mail(mail, Number(all));
  }

  deleteMail(mail: number, all = false): void {
    this._app.network.call_del_mail(mail, Number(all));
  }
}
