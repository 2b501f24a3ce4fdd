/*
 * Runs the page of the ranking week, with a header, five categories and two tabs, one for the
 * places and one for what they bring. Choosing a category or a tab ends in choose, which draws a
 * list already kept by rankMgr or asks the server for it. The answer comes back through onList, is
 * kept, and is drawn if its category is still selected. Both tabs get the same list, and the
 * closed one ignores it. A clock redraws the time left and the marks for rewards every second.
 */
import { SMSG_GET_RANK_INFO_RESULT } from '../../../../hanlder/messages';
import type { PaiHangBangUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { CATEGORIES, DIFF_TYPE_NUM_SEVER, TYPE_FILM, valueOf, valuesOf, type SeasonRanking } from '../../../data/ranking/seasonRanking';
import { GLOBALOBJECT_INT_BYTE0, GLOBALOBJECT_INT_CHONG_BANG_SEASON, GLOBALOBJECT_STR_RANK_NAME } from '../../../object/GlobalObjectField';
import { BIT_CHANGE_SERVER_NAME } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { directorFigure } from '../../component/directorFigure';
import { popTab } from '../../component/popTab';
import { showPresenter } from '../../component/presenter';
import { PageDef } from '../../PageDef';
import { detailOf } from './detailOf';
import { RankReward } from './RankReward';
import { RankServer } from './RankServer';

const RANK = 0;
const REWARD_RANK = 1;
const MAX_TYPE = 2;
const PLACES = 20;
const [SERVER, AFTER, CHAMPION, MAY_RENAME, OWN, BEYOND, NONE, NO_FILM] = [127, 128, 129, 130, 131, 132, 133, 134] as const;
/** What the player has in each list; of the strongest star also who it is. A film goes by its title. */
const CAPTIONS = [0, 135, 137, 139, 140] as const;
const STAR = 136;
/**
 * Places up to 50 are told with one text, 51 and beyond with another.
 */
const FAR = 50;
/** Tips: only who made the best film may, and only once. */
const NOT_CHAMPION = 212;
const RENAMED = 217;
/** Stands there as long as nobody knows the face of a champion. */
const REPORTER = 'jizhe';
const ORANGE = '#fa7c00';

/** The ranking week: five lists, what their places bring, and the server's name for the best film. */
export class ChongRankPage extends TabPage<PaiHangBangUI> {
  protected override scene = 'PaiHangBangUI' as const;
  protected override _asset = [atlas('paihangbang')];
  protected override _isTweenOpen = false;

  static readonly RANK = RANK;
  static readonly REWARD_RANK = REWARD_RANK;

  /** The category that shows. */
  selectSmall = TYPE_FILM;
  private list!: RankServer;
  private prizes!: RankReward;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { globalObj } = app.globalMgr;
    // The tabs are made anew at every opening, so they keep no list from the last time.
    this.list = new RankServer(app, view);
    this.prizes = new RankReward(app, view);
    this.setTabData(MAX_TYPE, view.tab_rank);
    this.addTabPage(RANK, this.list);
    this.addTabPage(REWARD_RANK, this.prizes);
    view.img_first_week.visible = globalObj.GetChongBangSeason() === 1;
    this.showHeader();
    scope.text(globalObj, GLOBALOBJECT_STR_RANK_NAME, () => this.showHeader());
    // Another part of the week begins, or another week, and its lists with it.
    const turn = (): void => this.choose(this.selectSmall);
    for (const slot of [GLOBALOBJECT_INT_BYTE0, GLOBALOBJECT_INT_CHONG_BANG_SEASON]) scope.slot(globalObj, slot, () => scope.later(turn));
    scope.every(1000, () => this.updateTitle());
    scope.click(view.btn_change, () => this.rename());
    // Types on the wire are categories shifted by DIFF_TYPE_NUM_SEVER; choose adds it and this
    // takes it off again.
    scope.message(SMSG_GET_RANK_INFO_RESULT, ({ typ, data }) => this.onList(typ - DIFF_TYPE_NUM_SEVER, readRecord(data)));
    // Set before the listener below is attached, so marking the first category does not ask for a
    // list yet.
    view.tab_allRank.selectedIndex = TYPE_FILM;
    scope.on(view.tab_allRank, 'select', (category: number) => this.choose(category));
    scope.on(view.tab_rank, 'select', (tab: number) => {
      // No tab is selected during the first opening, so the button pops only when the player
      // changes over.
      if (this.selectIdx >= 0) popTab(scope, view.tab_rank.items[tab]);
      // The tab has to be open before choose runs, because a closed tab drops the list it is
      // given.
      this.selectTab(tab);
      this.updateTitle();
      this.choose(this.selectSmall);
    });
    // Comes after the listener, through which the first tab opens and its list is fetched.
    view.tab_rank.selectedIndex = RANK;
  }

  override onReconnect(): void {
    super.onReconnect();
    this.showHeader();
    // An answer lost with the connection is asked for again here, as choose sends a request for
    // any list not yet kept.
    this.choose(this.selectSmall);
  }

  /** The lists turn with the week, which tells it: until then nobody loses their place in them. */
  override newDay(): void {
    this.showHeader();
  }

  private showHeader(): void {
    const { view, _app: app } = this;
    const { globalObj } = app.globalMgr;
    const name = globalObj.GetRankName();
    const champion = readRecord<{ name: string; head?: string }>(globalObj.GetChongBangOldInfo());
    showPresenter(app, view.image_avacom, champion?.head ? directorFigure(champion) : REPORTER, 0.68);
    // A server without a name goes by the last part of the player's guid: one that ends in _12
    // gives 12.
    view.lab_server.text = name ? EnumToString.getPlayerName(name, false, 16) : L.GetLang(SERVER, this.player.getGuid().split('_').at(-1)!);
    view.lab_champion.text = champion ? L.GetLang(CHAMPION, HtmlFormat.addHtmlColor(EnumToString.richName(champion.name), ORANGE)) : L.GetLang(MAY_RENAME);
  }

  private updateTitle(): void {
    const { view, _app: app } = this;
    const { rankMgr, globalMgr, sync } = app;
    // Counts the current second in and stops at zero: with the end at 1000 it shows 11 at 990, and
    // 0 from 1001 on.
    const left = Math.max(0, globalMgr.globalObj.GetChongBangRankTime() - sync.serverTimeBys + 1);
    view.lab_time.text = Sync.getTimeShortStr9(left) + L.GetLang(AFTER);
    view.btn_change.visible = rankMgr.isShown;
    view.img_title.skin = `ui/paihangbang/tu_cb${rankMgr.isShown ? 'gs' : 'ph'}.png`;
    view.img_redAward.visible = rankMgr.isCanGetReward();
    // The dots of the categories show only on the reward tab, each where its own reward can be
    // taken.
    numbered(view, 'img_red')
      .slice(0, CATEGORIES)
      .forEach((dot, category) => (dot.visible = this.selectIdx === REWARD_RANK && rankMgr.isCanGetSigle(category)));
  }

  private choose(category: number): void {
    const { rankMgr, network } = this._app;
    // Noted before the request goes out, since onList compares the answer with it.
    this.selectSmall = category;
    const known = rankMgr.getDataByType(category);
    if (known) this.show(known);
    else network.call_get_rank_info(category + DIFF_TYPE_NUM_SEVER, 1, PLACES);
  }

  /** A list has come; one that nobody looks at any more is only kept. */
  private onList(category: number, list: SeasonRanking | undefined): void {
    // A type below the shift belongs to some other ranking and gives a negative category, so it is
    // left alone.
    if (!list || category < 0) return;
    this._app.rankMgr.setDataByType(category, list);
    if (category === this.selectSmall) this.show(list);
  }

  private show(list: SeasonRanking): void {
    const { _app: app, selectSmall } = this;
    const { rankMgr, uiRoot } = app;
    const { player } = this;
    this.showOwn(list);
    for (const tab of [this.list, this.prizes]) tab.show(list, selectSmall);
    // Offers the renaming unasked, and only to the first of the film list, once the results are
    // shown, if the name has not been given yet. The flag is set before the dialog opens, so
    // drawing the list again does not open it a second time.
    if (selectSmall !== TYPE_FILM || list.my_rank !== 1 || !rankMgr.isShown || rankMgr.isOpenRankReName || player.GetPlayerBit(BIT_CHANGE_SERVER_NAME)) return;
    rankMgr.isOpenRankReName = true;
    uiRoot.general.open(PageDef.RANK_RENAME_PAGR);
  }

  /** The player's own place below the lists. */
  private showOwn({ my_rank: place }: SeasonRanking): void {
    const { view, selectSmall, _app: app } = this;
    // The value is worked out from the player's own data, so it shows even for somebody without a
    // place; only the place comes from the list.
    const own = valuesOf(selectSmall, app.globalMgr.globalObj.GetChongBangSeason(), { data: this.player, scenario: app.scenarioDataMgr, star: app.starMgr });
    view.chong_selfTop.text = place ? L.GetLang(place > FAR ? BEYOND : OWN, place) : L.GetLang(NONE);
    // Without any values there is nothing to describe, so the line says that instead.
    if (!own) return void (view.self_one_lb.text = L.GetLang(NO_FILM));
    const caption = CAPTIONS[selectSmall];
    const what = own.juben_name ? `《${own.juben_name}》` : own.star_name ? L.GetLang(STAR) + detailOf(own) : detailOf(own);
    const value = (caption ? L.GetLang(caption) : '') + EnumToString.sampleNum(valueOf(own));
    // Empty parts drop out, so no separator is left hanging. A star's details and value go on two
    // lines, the others on one.
    view.self_one_lb.text = [what, value].filter(Boolean).join(own.star_name ? '\n' : '  ');
  }

  private rename(): void {
    const { rankMgr, uiRoot } = this._app;
    const { player } = this;
    // A film list that has not arrived counts as not being first, so the dialog stays shut until
    // the place is known.
    if (rankMgr.getDataByType(TYPE_FILM)?.my_rank !== 1) uiRoot.topUnder.showTipById(NOT_CHAMPION);
    else if (player.GetPlayerBit(BIT_CHANGE_SERVER_NAME)) uiRoot.topUnder.showTipById(RENAMED);
    else uiRoot.general.open(PageDef.RANK_RENAME_PAGR);
  }
}
