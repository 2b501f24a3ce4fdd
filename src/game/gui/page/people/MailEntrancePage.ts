/*
 * Shows the letter box and lets the player take what all letters hold or delete letters in one go.
 * The mail manager owns the letters; each of its changes runs fill(), which sorts them, fits the
 * sheet to them and switches between the list and the empty box. The buttons first check whether
 * there is anything to do and give a tip if not.
 */
import { ALL_MAIL_DELETED, BAG_FULL, GROUP_NEEDED } from '../../../../hanlder/results';
import type { YouJianUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { MailMgr, type Mail } from '../../../managers/MailMgr';
import { MAIL_STATE_NULL } from '../../../object/MailField';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { fitSheet } from '../../component/fitSheet';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { MailRender } from './MailRender';
import { takeLetters } from './takeLetters';

/** Tips: something ends soon, throw them away, nobody writes, they are gone, nothing to take. */
const ENDS_SOON = 47;
const SURE = 49;
const EMPTY = 50;
const CLEARED = 51;
const NOTHING = 199;
/** Texts: there are no letters, none was read, there is no room. */
const NO_LETTERS = 338;
const NONE_READ = 339;
const FULL = 340;
/**
 * The limit for the time left; in seconds it is three days.
 */
const SOON = 259_200;
/** Somebody stands in the envelope when it is empty. What lies in it looks out of its pocket by so much more. */
const STANDING = 610;
const ABOVE_POCKET = 40;

/** The letter box. */
export class MailEntrancePage extends Page<YouJianUI> {
  protected override scene = 'YouJianUI' as const;
  protected override _asset = [atlas('youjian')];

  private mails: Mail[] = [];
  private host: AvatarUIShow | undefined;
  /**
   * Made in onOpen before the first fill(), which calls it.
   */
  private fit!: (unused?: number) => void;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { mailMgr, uiRoot } = app;
    view.list_mail.makeCell = () => new MailRender(app);
    this.fit = fitSheet({
      whole: view.box_sheet,
      papers: [view.img_back, view.img_sheet],
      list: view.list_mail,
      below: [view.img_pocket, view.btn_delAll, view.btn_getAll],
      empty: STANDING,
    });
    // The cell's own click handler sets isOver, and leaveOut() relies on finding it set.
    scope.on(view.list_mail, 'cellClick', (index: number) => this.leaveOut(index));
    scope.click(view.btn_getAll, () => this.takeAll());
    scope.click(view.btn_delAll, () => this.deleteAll());
    scope.on(mailMgr, MailMgr.CHANGED, () => this.fill());
    // Also for a letter that lies open over the box.
    scope.result(BAG_FULL, () => uiRoot.topUnder.showTip(L.GetLang(FULL)));
    scope.result(GROUP_NEEDED, () => uiRoot.topUnder.showTip('集团股份先留在信里，加入集团后再来领吧~'));
    // Has to come after the fitting is made and before the search for letters that end soon, which
    // reads the mails set here.
    this.fill();
    softEdges(scope, view.list_mail);
    slideCells(scope, view.list_mail);
    // One such letter is enough for the tip. Letters without an end, without goods or in the null
    // state don't count.
    const ends = this.mails.some(
      ({ index, state, endTime }) => endTime && state !== MAIL_STATE_NULL && mailMgr.isHaveAttachment(index) && mailMgr.getTimeDiff1(index) <= SOON,
    );
    if (ends) uiRoot.topUnder.showTipById(ENDS_SOON);
    view.txt_close.visible = false;
    // The wait grows with the letters sliding in: three take 540 ms, and from seven on it stays at
    // 800. Until then the hint about closing is hidden and _isClick_black isn't set here.
    scope.after(Math.min(800, 80 * this.mails.length + 300), () => (this._isClick_black = view.txt_close.visible = true));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
  }

  private fill(): void {
    const { view, _app: app } = this;
    const { mailMgr } = app;
    // Lower states come first; within one state, letters with the lower attachment number do.
    this.mails = mailMgr
      .getMails()
      .sort((one, other) => one.state - other.state || mailMgr.isHaveAttachment1(one.index) - mailMgr.isHaveAttachment1(other.index));
    const isEmpty = !this.mails.length;
    view.list_mail.array = this.mails;
    this.fit(-ABOVE_POCKET);
    view.list_mail.visible = view.btn_getAll.visible = view.btn_delAll.visible = !isEmpty;
    view.box_empty.visible = isEmpty;
    view.lab_empty.text = Template.getPhb_goodTempById(EMPTY)?.word ?? '';
    // The figure is made the first time the box is empty and kept, so later calls don't add a
    // second one.
    if (!isEmpty || this.host) return;
    this.host = view.img_star.addChild(new AvatarUIShow(app));
    this.host.loadSkeleton(1, view.img_star.width / 2, view.img_star.height, { poses: false });
  }

  private leaveOut(index: number): void {
    const cell = this.view.list_mail.cell(index) as MailRender | null;
    // Takes out by place in the list, not by the letter's own index. Only the shown array shrinks:
    // this.mails and the manager are untouched, so the next fill() goes by the manager again.
    if (cell?.isOver) this.view.list_mail.array = (this.view.list_mail.array as Mail[]).filter((_, place) => place !== index);
  }

  private takeAll(): void {
    const { mailMgr, uiRoot } = this._app;
    if (!this.mails.length) return uiRoot.topUnder.showTip(L.GetLang(NO_LETTERS));
    // Without a letter given, takeLetters() isn't tied to a single one as it is when an open
    // letter calls it.
    if (mailMgr.getAllGetAwardList().length) takeLetters(this._app, this.scope);
    else uiRoot.topUnder.showTipById(NOTHING);
  }

  private deleteAll(): void {
    const { mailMgr, uiRoot } = this._app;
    if (!this.mails.length) return uiRoot.topUnder.showTip(L.GetLang(NO_LETTERS));
    if (!mailMgr.isHaveCanDelet()) return uiRoot.topUnder.showTip(L.GetLang(NONE_READ));
    // Nothing is sent until the player agrees; the tip waits for ALL_MAIL_DELETED.
    uiRoot.alert(Template.getPhb_goodTempById(SURE)?.word ?? '', () => {
      this.scope.take(
        () => mailMgr.deleteMail(0, true),
        ALL_MAIL_DELETED,
        () => uiRoot.topUnder.showTipById(CLEARED),
      );
    });
  }
}
