import { MAIL_DELETED } from '../../../../hanlder/results';
import type { YouJian_NRUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { MailMgr } from '../../../managers/MailMgr';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { softEdges } from '../../component/softEdges';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { takeLetters } from './takeLetters';

const TAKE = 145;
const DELETE = 343;
const DELETED = 344;
/** The highest text that needs no scrolling, and room beneath it. */
const HIGHEST = 400;
const LOWEST = 180;
/** Pixels from one thing in a letter to the next. */
const STEP = 112;
/** Pixels that all of them have side by side. */
const ROOM = 600;
/** More things than this stand in two rows. */
const ROW = 6;
/** How large they are there. */
const SMALL = 0.78;
/** Pixels from one row to the next. */
const NEXT_ROW = 88;
/** How far the first row moves up for the second. */
const UP = 66;

/** A letter with what it holds. */
export class MailPage extends Page<YouJian_NRUI> {
  protected override scene = 'YouJian_NRUI' as const;
  protected override _asset = [atlas('youjian')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  private mail = -1;
  private grids: TemplateInfoGrid[] = [];
  private isFull = false;

  setData(mail: number): void {
    this.mail = mail;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, mail } = this;
    const { mailMgr } = app;
    view.lab_title.text = mailMgr.getTitle(mail);
    view.lab_text.text = mailMgr.getDetail(mail);
    view.lab_date.text = mailMgr.getBeginTime(mail);
    const high = Math.min(HIGHEST, Math.max(LOWEST, view.lab_text.contentHeight));
    view.panel_text.height = high;
    softEdges(scope, view.panel_text);
    view.lab_date.y -= HIGHEST - high;
    // The sheet slides into its envelope as far as it isn't needed.
    for (const part of [view.img_bg, view.lab_title, view.panel_text.parent!, view.lab_date]) part.y += (HIGHEST - high) / 2;
    this.grids = numbered(view, 'img_grid').map((place) => new TemplateInfoGrid(app).init(place));
    this.isFull = this.hasGoods;
    scope.click(view.btn_get, () => this.act());
    scope.on(mailMgr, MailMgr.CHANGED, () => this.update());
    this.update();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private showGoods(): void {
    const { view, grids, _app: app, mail } = this;
    const rewards = app.mailMgr.getAttachment(mail);
    view.box_award.visible = rewards.length > 0;
    const isLong = rewards.length > ROW;
    const columns = isLong ? Math.ceil(rewards.length / 2) : rewards.length;
    const step = Math.min(isLong ? STEP * SMALL : STEP, ROOM / columns);
    const scale = step / STEP;
    numbered(view, 'box_award').forEach((cell, place) => {
      cell.visible = place < rewards.length;
      const row = Math.floor(place / columns);
      const count = row ? rewards.length - columns : columns;
      cell.scaleX = cell.scaleY = scale;
      cell.moveTo((ROOM - count * step) / 2 + (place % columns) * step + (step - cell.width * scale) / 2, isLong ? row * NEXT_ROW - UP : 0);
      if (cell.visible) grids[place].setData(Template.getItemTempById(rewards[place].id), rewards[place].count);
    });
  }

  /** Whether there is something that nobody has taken. */
  private get hasGoods(): boolean {
    return this._app.mailMgr.getAllGetAwardList(this.mail).length > 0;
  }

  private update(): void {
    const { view, scope, hasGoods } = this;
    // A letter that was thrown away says nothing more.
    if (!this._app.mailMgr.getTitle(this.mail)) return this.close();
    this.showGoods();
    view.btn_get.label = L.GetLang(hasGoods ? TAKE : DELETE);
    if (this.isFull !== hasGoods) scope.turned(view.btn_get);
    this.isFull = hasGoods;
    for (const mark of [...numbered(view, 'img_mask'), ...numbered(view, 'img_got')]) mark.visible = !hasGoods;
  }

  private act(): void {
    const { scope, mail, _app: app } = this;
    const { mailMgr, uiRoot } = app;
    if (this.isFull) return takeLetters(app, scope, mail);
    scope.take(
      () => mailMgr.deleteMail(mail),
      MAIL_DELETED,
      () => uiRoot.topUnder.showTip(L.GetLang(DELETED)),
    );
  }
}
