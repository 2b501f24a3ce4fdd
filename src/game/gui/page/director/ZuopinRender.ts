/*
 * Draws a card for one series: up to five posters, the bonus, and one of three states, which are
 * active, ready to activate, or locked. The card keeps its series in a field, which the getters
 * and showState read, so show sets it before anything else. Activating only sends a request; the
 * new look comes when the player's collection flags change. A tap on a poster opens its script if
 * the player has it, or else tells how to get it.
 */
import type { component } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_JUBEN_COLLECT_BIT } from '../../../object/PlayerDataField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { posterOf } from '../../component/scriptCard';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';

const BONUS = 165;
const ACTIVE = 166;
/** How many posters a card shows. */
const POSTERS = 5;
/** Pixels from one poster to the next. */
const STEP = 134;
/** Pixels from one mark of its goals to the next. */
const MARK = 40;

/** A series of scripts: what the player has of it, and what it adds once it is complete. */
export class ZuopinRender extends Cell('component.ZuopinRenderUI') {
  private series!: Row<'tb_book_series'>;

  show(series: Row<'tb_book_series'>): void {
    const { view, app, scope } = this;
    this.series = series;
    // The map makes a new array, so the sort leaves the table's own book_id in its order. Sorting
    // comes before the cut, so a longer series shows its five scripts with the fewest stars. Each
    // id needs a row, because the sort reads its stars.
    const scripts = series.book_id
      .map((id) => Template.getJubenTempById(id)!)
      .sort((one, other) => one.stars - other.stars)
      .slice(0, POSTERS);
    view.txt_name.text = series.calss;
    // The last poster has no gap of 6 after it: 5 posters take 5 * 134 - 6 = 664 pixels.
    view.box_posters.width = scripts.length * STEP - 6;
    numbered(view, 'view_poster_').forEach((poster, place) => {
      poster.visible = place < scripts.length;
      if (poster.visible) this.showPoster(poster, scripts[place]);
    });
    this.showState();
    scope.click(view.btn_jihuo, () => this.activate());
    // A slot holds 32 flags. Series 32 has flag 31, and 31 >> 5 is 0, so it is in the first slot;
    // series 33 has flag 32 and falls into the second.
    const slot = PLAYERDATA_INT_JUBEN_COLLECT_BIT + ((series.id - 1) >> 5);
    let was = this.isActive;
    scope.slot(app.player, slot, () => {
      // Other series share the slot, so it may change without this one. Only a turn of its own
      // flag redraws the card and plays the animation.
      if (was === this.isActive) return;
      was = this.isActive;
      this.showState();
      view.activate.play();
    });
  }

  private get isActive(): boolean {
    return this.player.GetJubenCollectBit(this.series.id - 1);
  }

  private isOwned(script: number): boolean {
    // State 0 is the one that counts as not owned.
    return this.app.scenarioDataMgr.getScenarioDataByID(script).state !== 0;
  }

  private showState(): void {
    const { view, isActive, series } = this;
    // A fixed bonus goes before a percentage, which is written only if fixed_attr is zero or
    // empty.
    const gain = HtmlFormat.addHtmlColor(series.fixed_attr ? ` +${series.fixed_attr}` : ` +${series.per_attr}%`, TeaStyle.COLOR_GREEN);
    view.txt_bonus.text = L.GetLang(BONUS) + gain + (isActive ? L.GetLang(ACTIVE) : '');
    view.img_gold.visible = isActive;
    // Every is true for an empty list, hence the check of the length. All scripts of the series
    // have to be owned, also those beyond the five that are shown.
    view.btn_jihuo.visible = !isActive && series.book_id.length > 0 && series.book_id.every((script) => this.isOwned(script));
    // The lock is whatever remains, so exactly one of gold, button and lock is visible.
    view.img_lock.visible = !isActive && !view.btn_jihuo.visible;
  }

  private activate(): void {
    this.scope.take(() => this.app.network.call_juben_collect(this.series.id));
  }

  private showPoster(poster: component.ZuopinPosterUI, script: Row<'tb_juben'>): void {
    const { app, scope } = this;
    const { scenarioDataMgr } = app;
    const isOwned = this.isOwned(script.id);
    const isGold = scenarioDataMgr.getJinJieByID(script.id);
    poster.img_bg.skin = `ui/tongyong/tu_jb2_${isGold ? 3 : 1}.png`;
    poster.img_frame.skin = `ui/tongyong/tu_jb2_${isGold ? 4 : 2}.png`;
    poster.img_poster.skin = posterOf(app, script);
    showMarks(app, numbered(poster, 'star'), script.stars);
    poster.img_cover.visible = !isOwned;
    // Easy scripts have fewer goals than others.
    const goals = scenarioDataMgr.getScenarioTarget(script.id).length;
    poster.box_goals.visible = isOwned;
    poster.box_goals.width = goals * MARK - 6;
    numbered(poster, 'img_goal_').forEach((mark, goal) => {
      mark.visible = goal < goals;
      // Goals are asked for from one, while the marks count from zero.
      mark.skin = `ui/daoyan/tu_kuang${scenarioDataMgr.isAchievedTarget(script.id, goal + 1) ? '' : 1}.png`;
    });
    scope.tap(poster, () => this.open(script));
  }

  private open({ id, gain_tip }: Row<'tb_juben'>): void {
    const { clientDataRemoteMgr, scenarioDataMgr, uiRoot } = this.app;
    if (!this.isOwned(id)) return uiRoot.topUnder.showTip(gain_tip);
    // A golden script whose gold state is not yet stored in the client data goes to the page of
    // its promotion first; otherwise the tap leads to its details.
    const isNews = scenarioDataMgr.getJinJieByID(id) && !clientDataRemoteMgr.getJuBenGoldState(id);
    uiRoot.general.open(isNews ? PageDef.FILM_JUBENJINJIE_PAGE : PageDef.DIRECTOR_JBXQ_PAGE, (page) => page.setData(id));
  }
}
