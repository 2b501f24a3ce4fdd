/*
 * Lists the stars with six marks and exchanges a voucher for the one chosen. The rows write the
 * choice into star through selectInfo, and the button sends its id. The page stays open after the
 * request and closes when the DRAWN result comes, having opened the page that presents the star.
 */
import type { T_DHUI } from '../../../../ui';
import { DRAWN } from '../../../../hanlder/results';
import { Template, type Row } from '../../../data/Template';
import { Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { ExchangeRender } from './ExchangeRender';

/** Marks of those whom a voucher brings. */
const GREATEST = 6;
const CHOOSE_FIRST = '请先选择兑换的明星！';
/** Tip: the roster is full. */
const NO_PLACE = 1;

/** Trades a voucher for a star of the player's choice. */
export class ExchangeStar extends Page<T_DHUI> {
  protected override scene = 'T_DHUI' as const;

  /** Who is chosen. */
  star: Row<'tb_star'> | undefined;

  override init(): void {
    super.init();
    this.view.list.makeCell = () => new ExchangeRender(this._app, this);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list.array = Template.data.tb_star.filter(({ stars }) => stars === GREATEST);
    softEdges(scope, view.list);
    scope.click(view.btn_sure, () => this.exchange());
    scope.result(DRAWN, ([card, isNew]) => {
      const star = Template.getItemTempById(card)?.pos ?? 0;
      // An isNew of 1 is handed on as 0, anything else as 1.
      app.uiRoot.general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(star, isNew === 1 ? 0 : 1, false));
      this.close();
    });
  }

  /** Chooses somebody, or nobody any more. */
  selectInfo(star?: Row<'tb_star'>): void {
    this.star = star;
    // Rows compare themselves with star, so the one chosen before loses its mark only through this
    // redraw.
    this.view.list.refresh();
  }

  private exchange(): void {
    const { star, _app: app } = this;
    const { starMgr, uiRoot, network } = app;
    // The choice is checked first, since the other branches read its id. A full roster refuses
    // only a star whom the player does not own yet.
    if (!star) uiRoot.topUnder.showTip(CHOOSE_FIRST);
    else if (starMgr.isFull && !starMgr.isHaveStarById(star.id)) uiRoot.topUnder.showTipById(NO_PLACE);
    else this.scope.pay(() => network.call_exchange_star(star.id));
  }
}
