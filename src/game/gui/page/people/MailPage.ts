import type { YouJian_NRUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { MailMgr } from '../../../managers/MailMgr';
import { MAIL_STATE_NULL } from '../../../object/MailField';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { rewardsOf } from '../../component/rewards';
import { softEdges } from '../../component/softEdges';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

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
  /** Pairs of item and count that it holds, and whether the player has just taken them. */
  private goods: number[] = [];
  private taking = false;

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
    this.showGoods();
    scope.click(view.btn_get, () => this.act());
    scope.on(mailMgr, MailMgr.CHANGED, () => this.update());
    this.update();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private showGoods(): void {
    const { view, _app: app, mail } = this;
    this.goods = app.mailMgr.getAttachment(mail).flatMap(({ id, count }) => [id, count]);
    const rewards = rewardsOf(this.goods);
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
      if (!cell.visible) return;
      const grid = new TemplateInfoGrid(app).init(numbered(view, 'img_grid')[place]);
      grid.setData(Template.getItemTempById(rewards[place].id), rewards[place].num);
    });
  }

  private get isFull(): boolean {
    const { mailMgr } = this._app;
    return mailMgr.isHaveAttachment(this.mail) && mailMgr.GetMailState(this.mail) !== MAIL_STATE_NULL;
  }

  private update(): void {
    const { view, isFull } = this;
    view.btn_get.label = L.GetLang(isFull ? TAKE : DELETE);
    for (const mark of [...numbered(view, 'img_mask'), ...numbered(view, 'img_got')]) mark.visible = !isFull;
    if (isFull || !this.taking) return;
    this.taking = false;
    this._app.uiRoot.topUnder.showReward(this.goods);
  }

  private act(): void {
    const { mailMgr, uiRoot } = this._app;
    if (this.isFull) {
      this.taking = true;
      return mailMgr.receiveAttachment(this.mail);
    }
    mailMgr.deleteMail(this.mail);
    uiRoot.topUnder.showTip(L.GetLang(DELETED));
    this.close();
  }
}
