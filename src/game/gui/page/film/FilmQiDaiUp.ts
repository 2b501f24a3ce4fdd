import type { PaiShe_QDZSSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { CommonShowEff } from '../common/CommonShowEff';

/** Where the tiers end, as this page counts. */
const ENDS = [100, 200, 400, 600, 1000, 2000];
/** The word of the first tier is the next of these short texts. */
const WORDS = 156;
const EXPECTATION = 218;
const PAUSE = 500;
const COUNT = 1200;
const TURN = 360;
const UP = -90;
/** The sector, and its colour. */
const PIE = { x: 112, y: 109, radius: 100, ink: '#129eec' };
const HEART = { x: 559, y: 527 };
const COUNTER = { x: 73, y: 235 };

/** Shows how much people look forward to the film, as a sector that grows. */
export class FilmQiDaiUp extends TyperPage<PaiShe_QDZSSUI> {
  protected override scene = 'PaiShe_QDZSSUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  private elapsed = 0;

  override init(): void {
    super.init();
    const { txt_qidai, box_lable, btn_close, box0 } = this.view;
    txt_qidai.text = '';
    for (const part of [box_lable, btn_close, box0]) part.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, expectation } = this;
    scope.after(PAUSE, () => {
      view.box0.visible = true;
      for (const part of [view.box_lable, view.image_avacom]) appear(scope, part);
      this.typerTxt(Template.getPhb_goodTempById(WORDS + app.filmMgr.curQiDaiQuality)?.word ?? '');
      this.draw(0);
      scope.frame(this.count);
    });
    scope.add(() => app.uiRoot.top.moneyCommonEffect([item.expectation, expectation], CommonShowEff.TYPE_GET_MONEY, HEART, { to: COUNTER }));
  }

  private get expectation(): number {
    return this.player.GetCurExpectation();
  }

  private readonly count = (elapsed: number): void => {
    this.elapsed += elapsed;
    const part = Math.min(1, this.elapsed / COUNT);
    this.draw(part);
    if (part < 1) return;
    this.scope.clear(this.count);
    this.view.txt_qidai.text = this._app.filmMgr.curQiDaiName;
    this.view.btn_close.visible = true;
  };

  /** Draws the count as far as it has come, from 0 to 1. */
  private draw(part: number): void {
    const { view, expectation } = this;
    const filled = expectation / ENDS[this._app.filmMgr.curQiDaiQuality - 1];
    view.sprite_pie.clear().pie(PIE.x, PIE.y, PIE.radius, UP - part * TURN * Math.min(1, filled), UP, PIE.ink);
    view.txt_num.text = L.GetLang(EXPECTATION) + Math.floor(expectation * part);
    view.txt_per.text = `${Math.floor(filled * 100 * part)}%`;
  }
}
