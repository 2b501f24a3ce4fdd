/*
 * Lists the stars by their support and leads on to the page of supporters and to the page where
 * diamonds are bought. The tab asks the server when it opens, after a reconnect and after the
 * purchase page closes; each answer goes to show, which sorts it, keeps it in stars and makes the
 * rows. The view stays hidden until an answer with at least one star has come. The page of
 * supporters gets the same sorted list, so both count the stars alike.
 */
import { STARS_CHARTED } from '../../../../hanlder/results';
import type { activity } from '../../../../ui';
import type { ChartStar } from '../../../data/event/starChart';
import { fitEdges, softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { EventTab } from './EventTab';
import { FuLianGuiLaiMXFDBrender, type ChartPlace } from './FuLianGuiLaiMXFDBrender';

/** The chart of stars whom directors support by recharging for their sake. */
export class FuLianKuangHuanMXDB extends EventTab<activity.ZhuTiHuoDong_DBUI> {
  /** The stars, the one with the greatest support first. */
  private stars: ChartStar[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, subType: set } = this;
    view.visible = view.box_closeTip.visible = false;
    view.list_mxdb.makeCell = () => new FuLianGuiLaiMXFDBrender(app);
    softEdges(scope, view.list_mxdb);
    scope.result(STARS_CHARTED, (stars) => this.show(stars ?? []));
    // The stars and the player's places are built from one sorted array, so the same index means
    // the same star in both.
    scope.click(view.btn_fansIn, () => {
      app.uiRoot.general.open(
        PageDef.ZHU_TI_HUODONG_FSB_PAGE,
        (page) =>
          page.setData(
            this.stars,
            this.stars.map((star) => this.ownPlace(star)),
            0,
            set,
          ),
        { previous: this.page.view },
      );
    });
    // The box is shown only while a row has something open. Which row that is isn't kept, so the
    // tap goes to all cells of the list.
    scope.tap(view.box_closeTip, () => {
      view.box_closeTip.visible = false;
      for (const cell of view.list_mxdb.cells) (cell as FuLianGuiLaiMXFDBrender).ImgBxTween();
    });
    this.showTimeLeft(view.lab_remain_time);
    this.ask();
  }

  override onReconnect(): void {
    this.ask();
  }

  /** A tap anywhere closes what a row has opened. */
  showBoxCloseTip(): void {
    this._view.box_closeTip.visible = true;
  }

  private ask(): void {
    const { activityMgr, network } = this._app;
    network.call_query_star(activityMgr.GetActId(activityMgr.curActId), '');
  }

  private ownPlace({ all_top }: ChartStar): { ranknum: number; cost: number } {
    // A player who is not in the list gets -1, which makes the place 0 and the cost 0; found at
    // index 2, the place is 3.
    const place = all_top.findIndex(({ guid }) => guid === this.player.getGuid());
    return { ranknum: place + 1, cost: all_top[place]?.val ?? 0 };
  }

  private show(stars: ChartStar[]): void {
    const { _view: view, subType: set } = this;
    // An empty answer leaves the rows as they are, and leaves the view hidden if none has come
    // before.
    if (!stars.length) return;
    // Sorts a copy, as sort works in place and would reorder the array that was handed in.
    this.stars = [...stars].sort((one, other) => other.fans - one.fans);
    view.visible = true;
    view.list_mxdb.array = this.stars.map((star, index): ChartPlace => ({
      star: star.id,
      place: index + 1,
      top: star.top,
      own: this.ownPlace(star).ranknum,
      set,
      look: () => this.showBoxCloseTip(),
      support: () => this.support(star.id),
    }));
    fitEdges(view.list_mxdb);
  }

  /** Diamonds that are bought from here are for the star's sake. */
  private support(star: number): void {
    const { general } = this._app.uiRoot;
    // The star goes along to the purchase page. When that page closes the chart is asked for
    // again, so that new support shows, but only if this tab is still open.
    if (this.runs())
      general.open(PageDef.VIP_PRIVILEGE_PAGE, (page) => page.setData(true, star), { closed: () => this.isTabOpen && this.ask(), previous: this.page.view });
  }
}
