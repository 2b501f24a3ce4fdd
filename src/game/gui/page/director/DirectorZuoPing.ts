/*
 * Lists the player's scripts by series and lets the player search for new ones. Changes in the
 * script data fill the list again, while changes in what a search may cost only refresh the price.
 * When a series becomes active, its bonus first flies to the five attributes, and the list is
 * sorted anew after that. A hand can point at the search button for a quest, or once at the first
 * complete series.
 */
import { SCRIPT_FOUND } from '../../../../hanlder/results';
import type { DaoYan1UI } from '../../../../ui';
import { WXTool } from '../../../../platform/WXTool';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { FREE_SEARCH, seriesBonus } from '../../../data/director/directorRules';
import { RefAsset } from '../../../data/RefAsset';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { ScenarioDataMgr } from '../../../managers/ScenarioDataMgr';
import {
  PLAYERDATA_INT_AD_LIMIT_COUNT,
  PLAYERDATA_INT_BYTE3,
  PLAYERDATA_INT_JUBEN_COLLECT_BIT,
  PLAYERDATA_INT_JUBENCHENGJIU,
} from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { AttributeGains } from '../../component/AttributeGains';
import { FreeOffer } from '../../component/FreeOffer';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { searchScript, showSearchPrice } from './searchScript';
import { ZuopinRender } from './ZuopinRender';
import type { DirectorMainPage } from './DirectorMainPage';

const NONE_LEFT = 163;
const TODAY = 164;
const VIP_HELPS = 175;
/** The main quest that is done here, and milliseconds until it points at the button. */
const QUEST = 12;
const QUEST_HAND = 1000;
/** Milliseconds until the hand comes to the first series that is complete. */
const ACTIVATION_HAND = 500;
const FLIGHT = { x: 80, y: 560 };

/** The scripts of the player by their series. Complete series raise the director; a search brings new scripts. */
export class DirectorZuoPing extends TabBox<DaoYan1UI, DirectorMainPage> {
  private gains!: AttributeGains;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, scenarioDataMgr, itemMgr, uiRoot, guideMgr, havaShareApi } = app;
    attach(scope, view, view.box_zuopin);
    // Who searches shall be there at once.
    app.preLoad.load(`${Path.scene_sk_ani}zhaojuben.sk`, RefAsset.TEMPLET);
    this.gains = new AttributeGains(app, scope, view, {
      places: numbered(view, 'txt_zp_attr_').map((label, type) => ({ type, icon: numbered(view, 'img_zp_attr_')[type], label })),
      from: FLIGHT,
      kind: FightxtDrawtor.HIT_NOMAL,
      write: (_type, value) => `+${value}`,
    });
    view.list_zuopin.makeCell = () => new ZuopinRender(app);

    // What a search costs depends on items, money and several counters, so all of these share one
    // handler that leaves the list alone.
    const price = (): void => this.showPrice();
    scope.on(scenarioDataMgr, ScenarioDataMgr.CHANGED, () => this.fill());
    scope.on(itemMgr, ItemMgr.CHANGED, price);
    scope.money(price);
    scope.slot(player, PLAYERDATA_INT_BYTE3, price);
    scope.slots(player, PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_AD_LIMIT_COUNT + 2, price);
    scope.slots(player, PLAYERDATA_INT_JUBENCHENGJIU, PLAYERDATA_INT_JUBENCHENGJIU + 2, () => this.showDot());
    // An activated series does not fill the list directly. flyGains shows the bonus first and
    // sorts later.
    scope.slots(player, PLAYERDATA_INT_JUBEN_COLLECT_BIT, PLAYERDATA_INT_JUBEN_COLLECT_BIT + 9, () => this.flyGains());
    scope.result(SCRIPT_FOUND, (found) => uiRoot.general.open(PageDef.DIRECTSX, (page) => page.setData(found)));
    scope.click(view.btn_zp_search, () => this.search());
    scope.click(view.btn_zp_achiev, () => uiRoot.general.open(PageDef.DIRECTOR_ACHIEV_REWAR_PAGE));
    // The free search exists only where sharing is available; elsewhere its box is hidden below.
    if (havaShareApi) {
      new FreeOffer(app, scope, {
        kind: FREE_SEARCH,
        unit: WXTool.VIDEO_ZUOPIN_ID,
        share: view.btn_zp_free,
        tick: view.check_zp_free,
        buy: view.btn_zp_search,
        caption: view.txt_zp_free,
      });
    }
    view.box_zp_free.visible = havaShareApi;

    // Fills the list before its cells are told to slide in.
    this.refresh();
    softEdges(scope, view.list_zuopin);
    slideCells(scope, view.list_zuopin, { delay: 100 });
    // The quest is checked when the second is over, not when the tab opens, so the hand follows
    // the state at that moment.
    scope.after(QUEST_HAND, () => void (guideMgr.guide_sysopen_daoyan === QUEST && this.page.addGuideEffect(view.btn_zp_search)));
    // The hand belongs to the page, not to this tab, and has to be taken away when the tab ends.
    scope.add(() => this.page.clearGuideEffect());
  }

  override onReconnect(): void {
    this.refresh();
  }

  private refresh(): void {
    this.fill();
    this.showDot();
    // A series raises all five attributes alike, so one number is shown five times.
    this.gains.show(new Array<number>(5).fill(this.bonus));
  }

  private get bonus(): number {
    // Series are counted from 1 and their bits from 0: series 1 is bit 0.
    return seriesBonus((series) => this.player.GetJubenCollectBit(series - 1));
  }

  /** A series is complete, and waits for the player. */
  private isReady({ id, book_id }: Row<'tb_book_series'>): boolean {
    const { scenarioDataMgr } = this._app;
    const { player } = this;
    // The length has to be checked, because every() is true for an empty list and a series without
    // scripts would count as complete.
    return !player.GetJubenCollectBit(id - 1) && book_id.length > 0 && book_id.every((script) => scenarioDataMgr.getScenarioDataByID(script).state);
  }

  /** Series that wait for the player come first, then those that are active. */
  private fill(isWhole = false): void {
    const { player } = this;
    const all = Template.data.tb_book_series;
    // Ranks are 0 for ready, 1 for active and 2 for the rest, with the id deciding among equals.
    // If series 3 is ready and series 1 active, the order is 3, 1, 2.
    const rank = (series: Row<'tb_book_series'>): number => (this.isReady(series) ? 0 : player.GetJubenCollectBit(series.id - 1) ? 1 : 2);
    // Series without scripts are cut off only at the end of the table. If of six series only 1, 2
    // and 4 have scripts, the first four are listed, including the empty third.
    const last = all.findLastIndex(({ book_id }) => book_id.length > 0);
    // Both branches make a new array. Sorting works in place and would otherwise reorder the
    // shared template table.
    this._view.list_zuopin.array = (isWhole ? [...all] : all.slice(0, last + 1)).sort((one, other) => rank(one) - rank(other) || one.id - other.id);
    this.showPrice();
    // Must follow the new array, since it looks at the first entry of the list.
    this.pointAtActivation();
  }

  private showDot(): void {
    this._view.img_zp_achievRed.visible = this._app.directorMgr.isAchievAward();
  }

  private showPrice(): void {
    const { _view: view, _app: app } = this;
    const { way, most } = app.directorMgr.nextSearch();
    const searched = this.player.GetJubenSearchCount();
    showSearchPrice(app, view.img_zp_cost, view.txt_zp_cost, { enough: TeaStyle.COLOR_GREEN, missing: TeaStyle.COLOR_RED });
    // The daily count is of no use when a ticket pays, so it is hidden then.
    view.txt_zp_count.visible = way !== 'ticket';
    const count = `${searched}/${most}`;
    // The count turns red once the limit is reached: 3/5 stays plain, 5/5 is coloured.
    view.txt_zp_count.text = StringU.substitute(L.GetLang(TODAY), searched < most ? count : HtmlFormat.addHtmlColor(count, TeaStyle.COLOR_RED));
  }

  private search(): void {
    const { uiRoot } = this._app;
    const { player } = this;
    this.page.clearGuideEffect();
    // The callback picks the tip: a player whose VIP level has reached the number of rows in the
    // table hears that none are left, others get the tip about VIP.
    searchScript(this._app, () => {
      if (player.GetVip() >= Template.data.tb_vip.length) uiRoot.topUnder.showTip(L.GetLang(NONE_LEFT));
      else uiRoot.topUnder.showTipById(VIP_HELPS);
    });
  }

  /** A series has become active: what it adds flies to the attributes, then it finds its new place. */
  private flyGains(): void {
    const { bonus, scope } = this;
    this.page.clearGuideEffect();
    this.gains.flyTo([bonus, bonus, bonus, bonus, bonus]);
    // Sorting waits 1.8 seconds, so the activated series keeps its place while the values fly.
    scope.after(1800, () => this.fill(true));
  }

  /** Shows once where a complete series is made active. */
  private pointAtActivation(): void {
    const { scope, _view: view, _app: app } = this;
    const { clientDataRemoteMgr } = app;
    const [first] = view.list_zuopin.array as Row<'tb_book_series'>[];
    // Looking at the first entry is enough, because fill puts ready series at the top.
    if (!first || !this.isReady(first) || clientDataRemoteMgr.getCommonBit(ClientDataRemoteMgr.ZUOPIN_ACTIVATION)) return;
    // Set before the delay, so that another fill within the half second does not bring a second
    // hand.
    clientDataRemoteMgr.setCommonBit(ClientDataRemoteMgr.ZUOPIN_ACTIVATION);
    scope.after(ACTIVATION_HAND, () => {
      // The cell is fetched only now, so it is the one at the top after the delay.
      const cell = view.list_zuopin.cell(0);
      if (cell instanceof ZuopinRender) this.page.addGuideEffect(cell.view.btn_jihuo);
    });
  }
}
