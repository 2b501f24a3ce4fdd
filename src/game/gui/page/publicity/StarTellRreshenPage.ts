/*
 * Asks for confirmation before the board of gigs is refreshed, with five marks drawn into the
 * question. The sure button refreshes the board and closes the page; if the board is not the
 * current tab, it only closes.
 */
import type { TongGao_SXTSUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { atlas, Page } from '../../base/Page';
import { boardOf } from './boardOf';

const QUESTION = '尊敬的导演大人，当前有 {0}{1}{2}{3}{4} 的通告哦，仍旧要刷新吗？';
const MARK = 'ui/tongyong/tu_xing_jb4.png';

/** Asks before a refresh throws a great offer away. */
export class StarTellRreshenPage extends Page<TongGao_SXTSUI> {
  protected override scene = 'TongGao_SXTSUI' as const;
  protected override _asset = [atlas('tonggao')];

  override onOpen(): void {
    super.onOpen();
    const mark = HtmlFormat.addHtmlImg(MARK, 33, 32);
    this.view.lab_desc.text = StringU.substitute(QUESTION, mark, mark, mark, mark, mark);
    this.scope.click(this.view.btn_sure, () => {
      boardOf(this._app)?.refresh();
      this.close();
    });
  }
}
