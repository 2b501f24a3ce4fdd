/*
 * Shows packs whose price falls as more people buy them, and sells the chosen one for diamonds.
 * Opening wires the inputs and asks the server; its answer goes through showOffers into choose,
 * which draws what depends on the chosen pack: content, prices, bar and steps. The state shared by
 * these methods is offers and chosen, where chosen is a place in the key order of offers and not
 * an item id. After a purchase the tab asks again, so the counts on show come from the server and
 * are not reckoned here.
 */
import type { activity } from '../../../../ui';
import { Tween } from '../../../../engine';
import { GROUP_OFFERED, SERVERS_BOUGHT } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { cashBack, contentOf, groupSteps, type GroupOffer, type GroupOffers } from '../../../data/event/eventShops';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { helpBox } from '../../component/HelpBox';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { TemplateGrid } from '../../component/TemplateGrid';
import { TextEff } from '../../component/TextEff';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { EventTab } from './EventTab';

const CASH_BACK = 771;
const DISCOUNT = 772;
const MISSING = 774;
const RICH = '#6a3a08';
const POOR = '#d01818';
/** Milliseconds in which the bar runs. */
const RUN = 200;
/** Milliseconds after which the step that was reached answers. */
const REACHED = 500;

/** Packs that get cheaper the more people buy them. */
export class FuLianKuangHuanFKTG extends EventTab<activity.ZhuTiHuoDong_TGUI> {
  private offers: GroupOffers = {};
  private chosen = 0;
  /**
   * Stays undefined until the first open has built the grids; later openings find them and use
   * them again.
   */
  private goods: TemplateGrid[] | undefined;
  private present!: TemplateGrid;
  private content!: RewardRow;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    if (!this.goods) this.build();
    this.showTimeLeft(view.lab_remain_time);
    helpBox(scope, { button: view.img_tip, box: view.box_tip, catcher: view.box_click, grows: true });
    // The text counts in tenths: a step of 80 percent is passed on as 8.
    numbered(view, 'lab_num').forEach((label, step) => (label.text = L.GetLang(DISCOUNT, groupSteps()[step].percent / 10)));
    numbered(view, 'box_').forEach((mark, step) => (mark.x = this.placeOf(groupSteps()[step].count)));
    // A tap on the pack that is already chosen is ignored, or its bar and price would run from the
    // start again.
    this.goods!.forEach((grid, place) => scope.pick(grid, () => place !== this.chosen && this.choose(place)));
    scope.click(view.btn_buy, () => this.buy());
    // A change in diamonds touches only the colour of the price, so the bar and the content are
    // left alone.
    scope.slot(app.player, PLAYERDATA_INT_DIAMOND, () => this.showPrice());
    scope.result(GROUP_OFFERED, (offers) => offers && this.showOffers(offers));
    scope.result(SERVERS_BOUGHT, (got) => {
      app.uiRoot.top.moneyCommonEffect([item.diamonds, this.offer!.discount_price], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
      app.uiRoot.topUnder.showReward(got);
      this.ask();
    });
    view.bar.value = 0;
    addSpark(scope, view.bar);
    this.ask();
  }

  override onReconnect(): void {
    this.ask();
  }

  private build(): void {
    const { _view: view, _app: app } = this;
    // The place of the chosen pack is put last so that pop() takes exactly that one off again and
    // leaves the grids to choose from.
    const grids = [...numbered(view, 'img_item'), view.img_cur_item].map((place) => new TemplateGrid(app).init(place));
    this.present = grids.pop()!;
    this.goods = grids;
    this.content = new RewardRow(app, numbered(view, 'img_detail_'));
  }

  private get event(): number {
    const { activityMgr } = this._app;
    return activityMgr.GetActId(activityMgr.curActId);
  }

  private ask(): void {
    this._app.network.call_query_tuangou_libao(this.event, this.subType, '');
  }

  /** Where so many purchases lie on the bar. */
  private placeOf(count: number): number {
    // Linear, with the last step at the full width: on a bar 600 wide with a last step of 300, a
    // count of 100 lies at 600 * 100 / 300 = 200. It needs at least one step.
    return (this._view.bar.width * count) / groupSteps().at(-1)!.count;
  }

  /**
   * JavaScript lists whole-number keys in ascending order, so the places follow the item ids and
   * not the order in which the offers were sent.
   */
  private get ids(): number[] {
    return Object.keys(this.offers).map(Number);
  }

  private get offer(): GroupOffer | undefined {
    // Before the first answer there are no ids, so the lookup gives undefined; choose, showPrice
    // and buy return early on that.
    return this.offers[this.ids[this.chosen]];
  }

  private showOffers(offers: GroupOffers): void {
    const { _view: view } = this;
    // Must be stored before the loop, because ids and offer read from it.
    this.offers = offers;
    this.goods!.forEach((grid, place) => {
      const id = this.ids[place];
      grid.visible = id !== undefined;
      if (grid.visible) grid.setData(Template.getItemTempById(id), offers[id].item_count);
    });
    const gem = HtmlFormat.addHtmlImg('ui/emoji/gem-stone.png', 26, 26);
    view.lab_fx.text = L.GetLang(CASH_BACK, gem, cashBack(offers));
    // Keeps the choice when the offers are renewed, but within what exists: place 3 becomes 1 when
    // two offers are left. With no offers the result is -1, which choose raises to 0. Passing
    // false lets the bar move on from where it stands instead of from zero.
    this.choose(Math.min(this.chosen, this.goods!.length - 1, this.ids.length - 1), false);
  }

  /** Shows one of them; the bar runs from the start when another one is chosen. */
  private choose(place: number, anew = true): void {
    this.chosen = Math.max(0, place);
    const { _view: view, scope, offer } = this;
    if (!offer) return;
    const { img_kuang, img_arrow, bar, img_pro } = view;
    const under = this.goods![this.chosen];
    img_kuang.x = img_arrow.x = under.x + under.width / 2;
    const id = this.ids[this.chosen];
    this.present.setData(Template.getItemTempById(id), offer.item_count);
    const content = contentOf(id);
    view.box_detail.visible = content.length > 0;
    this.content.show(content);
    view.lab_price0.text = `${offer.base_price}`;
    // Measured from the text set just before, so the order of these two lines matters.
    view.img_line.width = view.lab_price0.textWidth + 8;
    if (anew) TextEff.runNum_2(view.lab_price1, scope, offer.base_price, offer.discount_price, 2 * RUN);
    else view.lab_price1.text = `${offer.discount_price}`;
    this.showPrice();

    const last = groupSteps().at(-1)!.count;
    // An earlier run would otherwise go on writing the value while the new one starts.
    Tween.stop(bar);
    if (anew) bar.value = 0;
    // Counts beyond the last step fill the bar and no more: 450 of 300 would be 1.5 and is held at
    // 1. A new choice waits 200 ms and runs for 200, so the bar has arrived before the step
    // answers at 500.
    scope.tween(bar, { value: Math.min(1, offer.buy_count / last) }, RUN, { delay: anew ? RUN : 0 });
    // The comparison is strict, so a step whose count is met exactly is passed, as in reach.
    // Finding the nearest one relies on steps in ascending order.
    const next = groupSteps().find(({ count }) => count > offer.buy_count);
    img_pro.visible = next !== undefined;
    if (next) {
      // The last mark lies at the edge of the panel.
      img_pro.x = Math.min(this.placeOf(next.count), bar.width - img_pro.width / 2 + 20);
      view.lab_pro.text = L.GetLang(MISSING, next.count - offer.buy_count);
    }
    // No step matches -1, so the shine of the former pack goes out until reach runs.
    this.showSteps(-1, 0);
    // Drops the answer still pending from an earlier choice, so quick taps do not set off several.
    scope.clear(this.reach);
    scope.after(REACHED, this.reach);
  }

  /**
   * Kept as one function in a field, so that clear and after are given the same one. It reads the
   * offer when it runs, not when it is scheduled. With steps at 10, 50 and 100 and a count of 60
   * the place is 1; below 10 it is -1 and nothing shines.
   */
  private readonly reach = (): void => {
    const count = this.offer?.buy_count ?? 0;
    this.showSteps(
      groupSteps().findLastIndex((step) => count >= step.count),
      count,
    );
  };

  /** Shows which steps are reached, and lets the last of them shine. */
  private showSteps(present: number, count: number): void {
    const { _view: view } = this;
    const steps = groupSteps();
    // The picture number is 1 for ordinary steps and 3 for the last one, plus 1 once the step is
    // reached: 1 or 2, and 3 or 4.
    numbered(view, 'img_').forEach(
      (gift, step) => (gift.skin = `${Path.ui}huodong/tu_jd${(step === steps.length - 1 ? 3 : 1) + Number(count >= steps[step].count)}.png`),
    );
    numbered(view, 'view_').forEach(({ img_back, ani1 }, step) => {
      img_back.skin = `ui/huodong/tu_di8_${step === present ? 2 : 1}.png`;
      if (step === present) ani1.play({ loop: true });
      else ani1.stop();
    });
  }

  private showPrice(): void {
    const { _view: view, offer } = this;
    if (!offer) return;
    view.lab_spend.text = `${offer.discount_price}`;
    // Having exactly the price is enough, which agrees with the check in buy.
    view.lab_spend.color = this.player.GetDiamond() >= offer.discount_price ? RICH : POOR;
  }

  private buy(): void {
    const { _app: app, offer } = this;
    if (!offer || !this.runs()) return;
    // Too few diamonds lead to the recharge prompt, and nothing is sent to the server.
    if (this.player.GetDiamond() < offer.discount_price) return app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    this.scope.pay(() => app.network.call_tuangou_libao(this.event, this.ids[this.chosen]));
  }
}
