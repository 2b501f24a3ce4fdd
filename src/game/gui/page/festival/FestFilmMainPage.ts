/*
 * Runs the festival's two tabs over one shared scene. Opening it asks for the festival's data,
 * starts a clock that closes the page at the next evening by server time, and hands the same view
 * to both tab pages, which each show and hide their own parts of it.
 */
import { MSG_QUERY_FILMFEST } from '../../../../hanlder/messages';
import type { DianYingJieUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { nextEvening } from '../../../data/career/careerRules';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { FestFilmJubenPage } from './FestFilmJubenPage';
import { FestFilmRankPage } from './FestFilmRankPage';

const LEFT = 748;

/** The film festival: the scripts of the day, and how the five stand. It ends in the evening. */
export class FestFilmMainPage extends TabPage<DianYingJieUI> {
  protected override scene = 'DianYingJieUI' as const;
  protected override _asset = [atlas('dianyingjie'), atlas('duanwei')];
  protected override _isTweenOpen = false;

  static readonly TYPE_JUBEN = 0;
  static readonly TYPE_RANK = 1;
  /**
   * The number of tabs, not a type: types run from 0 to 1, and another one has to raise it.
   */
  static readonly MAX_TYPE = 2;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    scope.ask(MSG_QUERY_FILMFEST, () => app.network.call_query_filmfest(''));
    scope.countDown(
      nextEvening(app.sync.serverTimeBys),
      (left) => (view.txt_time.text = L.GetLang(LEFT, `\n${Sync.getTimeShortStr10(left)}`)),
      () => this.close(),
    );
    // The buttons are set up first and the tabs opened last, when both pages have been added.
    this.setTabData(FestFilmMainPage.MAX_TYPE, view.btn_tab);
    this.addTabPage(FestFilmMainPage.TYPE_JUBEN, new FestFilmJubenPage(app, view));
    this.addTabPage(FestFilmMainPage.TYPE_RANK, new FestFilmRankPage(app, view));
    this.openTabs(view.btn_tab);
  }
}
