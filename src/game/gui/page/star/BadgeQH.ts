/*
 * Draws the badge of a star at its present level and sends the step to the next one. `open` binds
 * the events, and `updataInfo` redraws from the current level, choosing between plain forging and
 * the ascent to another badge. `step` checks charms and costs before it asks the server; the
 * answer comes back through `celebrate`, which shows the outcome. Level and badge are read afresh
 * from the star manager through `BadgeTab`, so no copy has to be kept up to date here.
 */
import { BADGE_IMPROVED } from '../../../../hanlder/results';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { badgeOf } from '../../../data/star/starRules';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_PRESTIGE } from '../../../object/PlayerDataField';
import { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { AttributeGains } from '../../component/AttributeGains';
import { ItemMaterialGrid } from '../../component/ItemMaterialGrid';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';
import { BadgeTab, describeBadge, showBadgeRow } from './BadgeTab';

const SUCCESS = '成功率:{0}%';
const PLAIN = '强化';
const CHARMED = '特殊强化';
const FAILED = '强化失败!';
const FOR_ALL = '明星全属性';
const OPENS_AT = '达到{0}{1}开启';
/** The last kind of badge; nothing comes after it. */
const LAST_KIND = 6;
const CHARMS = '#435d84';
/** Where gains set out. */
const FROM = { x: 158, y: 320 };
/** Parts come in from the left. */
const SLIDE = { from: -632, to: 14 };

/** Forges the badge: a first step, many that may fail, and now and then one that makes another badge of it. */
export class BadgeQH extends BadgeTab {
  private gains!: AttributeGains;
  private grids: ItemMaterialGrid<Row<'tb_item'>>[] = [];
  /**
   * A type of -1 marks a place without an attribute; `open` fills in the types of the star, and
   * `celebrate` skips what stays at -1.
   */
  private readonly places = numbered(this._view, 'image_attr').map((icon, place) => ({ type: -1, icon, label: numbered(this._view, 'txt_attr')[place] }));

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, star } = this;
    attach(scope, view, view.box_qh);
    this.gains = new AttributeGains(app, scope, view, { places: this.places, from: FROM, write: (_type, value) => `+${value}` });
    // Types stand at the even indexes of `attr`: place 0 reads index 0, place 2 reads index 4.
    this.places.forEach((place, at) => (place.type = star.starTemp?.attr[2 * at] ?? -1));
    this.grids = numbered(view, 'image_grid').map((place) => {
      const grid = new ItemMaterialGrid<Row<'tb_item'>>(app).init(place);
      // Grids are made anew at each opening, so they are handed to the scope to be destroyed with
      // it.
      scope.add(() => grid.destroy());
      return grid;
    });
    // Charms cost extra, so their use has to be chosen again each time the tab opens.
    view.box_check.selected = false;
    const redraw = (): void => this.updataInfo();
    scope.on(star, Star.CHANGED, redraw);
    // Prices are coloured by what the player holds, so a change of either currency needs a redraw,
    // as does one in the bag for the charms.
    for (const slot of [PLAYERDATA_INT_PRESTIGE, PLAYERDATA_INT_DIAMOND]) scope.slot(app.player, slot, redraw);
    scope.on(app.itemMgr, ItemMgr.CHANGED, redraw);
    scope.on(view.box_check, 'change', redraw);
    // All three buttons share one handler: `step` tells from the level and the badge which kind of
    // step is due.
    for (const button of [view.btn_jihuo, view.btn_upgrade, view.btn_sp_qh]) scope.click(button, () => this.step());
    scope.result(BADGE_IMPROVED, ({ succeed, cur_id }) => this.celebrate(succeed === 1, cur_id));
    this.updataInfo();
    this.updataAttr();
    this.openEff();
  }

  /**
   * The check of the level keeps a star without a badge in the plain view, where its first step is
   * offered.
   */
  private get isAscent(): boolean {
    return this.level > 0 && this.badge.ascend === 1;
  }

  updataInfo(): void {
    const { _view: view, isAscent } = this;
    view.box_nomal.visible = !isAscent;
    view.box_upgrade.visible = isAscent;
    for (const { icon } of this.places) icon.grey = !this.level;
    if (isAscent) this.updataUpgrade();
    else this.updataNomale();
  }

  /** What the badge adds to each attribute; grey, what the first one would. */
  private updataAttr(): void {
    const { level, gains } = this;
    // Level 0 is raised to 1 to preview the first badge. The attributes share one value, so it is
    // repeated for the five places.
    const value = badgeOf(Math.max(1, level)).total_add;
    gains.show(Array<number>(5).fill(value));
  }

  private openEff(): void {
    const { _view: view, scope } = this;
    slideIn(scope, this.isAscent ? numbered(view, 'box_j_') : [view.box_0, view.box_1, view.box_2], SLIDE);
  }

  private updataNomale(): void {
    const { _view: view, _app: app, badge, level } = this;
    const prestige = app.player?.GetPrestige() ?? 0;
    // An empty cost means that no step is left. Of the three controls below just one shows: the
    // first step without a badge, the sign for the top, or forging in between.
    const top = level > 0 && !badge.cost.length;
    view.btn_jihuo.visible = !level;
    view.image_max.visible = top;
    view.box_stong.visible = level > 0 && !top;
    // At the top `cost` is empty, and the defaults make it 0 prestige.
    const [currency = item.prestige, cost = 0] = badge.cost;
    const [icon, price] = level ? [view.image_sp_qh, view.txt_sp_qh] : [view.image_jihuo, view.txt_jihuo];
    icon.skin = `${Path.icon}${Template.getItemTempById(currency)?.icon}.png`;
    price.text = `${cost}`;
    price.color = TeaStyle.price(cost <= prestige);
    const charmed = view.box_check.selected;
    view.txt_sp_success.text = StringU.substitute(SUCCESS, charmed ? badge.probability2 : badge.probability1);
    view.btn_sp_qh.label = charmed ? CHARMED : PLAIN;
    view.txt_sp_num.text = `${this.charms}/${badge.special_cost[1] ?? 0}`;
    view.txt_sp_num.color = this.charms >= (badge.special_cost[1] ?? 0) ? CHARMS : TeaStyle.COLOR_RED;
    // Has to come after the text is set, since the place depends on its width.
    view.txt_kou.x = view.txt_sp_num.x + view.txt_sp_num.textWidth + 10;

    showBadgeRow(view.image_h, numbered(view, 'image_s_star'), badge);
    view.txt_h_lv.text = `Lv:${badge.streng_id}/${badge.streng_up}`;
    describeBadge(view.txt_h_desc, badge);
    // No next badge is shown for the last kind, nor when `next_id` leads to no row.
    const next = badge.hz_id === LAST_KIND ? null : Template.getStrengTempById(badge.next_id);
    view.box_next.visible = !!next;
    if (!next) return;
    showBadgeRow(view.image_n_h, numbered(view, 'image_s_n_star'), next);
    view.txt_n_desc.text = `${FOR_ALL}+${next.all_add}%`;
  }

  private updataUpgrade(): void {
    const { _view: view, badge, level } = this;
    const next = badgeOf(level + 1);
    showBadgeRow(view.image_j_h, numbered(view, 'image_j_star'), badge);
    showBadgeRow(view.image_j_n_h, numbered(view, 'image_j_n_star'), next);
    view.txt_cur.text = badge.name;
    view.txt_next.text = next.name;
    view.txt_cur_j_desc.text = `${FOR_ALL}:+${badge.all_add}%`;
    // Only the difference: with 10 now and 14 next it reads +4%.
    view.txt_n_j.text = `+${next.all_add - badge.all_add}%`;
    view.box_up.ani1.play({ loop: true });
    const block = Template.getJiequTempById(badge.limit);
    // A limit without a row holds nobody back; otherwise the button stays disabled while the
    // player's stage is below it.
    const late = !!block && this.player.GetCurJieQu() < badge.limit;
    view.txt_limit.text = late ? StringU.substitute(OPENS_AT, EnumToString.getBlockNameByType(block.type, this.player.GetArea()), block.gear) : '';
    view.btn_upgrade.disabled = late;
    const costs = rewardsOf(badge.cost);
    // There may be more grids than costs: those left over get undefined, and `showRow` is told how
    // many are in use.
    this.grids.forEach((grid, place) => grid.setData(costs[place] && Template.getItemTempById(costs[place].id), costs[place]?.num));
    showRow(this.grids, costs.length);
  }

  private get charms(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_PACK, item.luckyCharm);
  }

  // ---- The next step ------------------------------------------------------------------------------------------------------

  private step(): void {
    const { _view: view, _app: app, badge, star } = this;
    const { general, top } = app.uiRoot;
    // The box counts only for plain forging: a tick left in it has no effect on the first step or
    // on an ascent.
    const charmed = this.level > 0 && !this.isAscent && view.box_check.selected;
    // Charms are checked before the other costs, and the first thing that is short ends the step
    // and opens the page where it can be had.
    if (charmed && this.charms < badge.special_cost[1]) return void general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(item.luckyCharm));
    for (const { id, num } of rewardsOf(badge.cost)) {
      if (id === item.diamonds && num > this.player.GetDiamond()) return top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
      if (id === item.prestige && num > this.player.GetPrestige()) return void general.open(PageDef.COMMON_BUY_PAGE);
    }
    this.scope.pay(() => app.network.call_star_badge_up(star.starId, charmed ? 1 : 0));
  }

  private celebrate(succeed: boolean, level: number): void {
    const { general, topUnder } = this._app.uiRoot;
    // A failed try only gives a sound and a tip; the attributes stay as they are drawn.
    if (!succeed) {
      this._app.playSound('sounds/empty.wav');
      return topUnder.showTip(FAILED);
    }
    // `level` is the one just reached, so the row before it tells what kind of step led here.
    const badge = badgeOf(level);
    // The step that led here was the first one, or made another badge.
    if (level === 1 || badgeOf(level - 1).ascend) {
      general.open(PageDef.STAR_ADVANCED_PAGE, (page) => page.setData({ succeed: 1, cur_id: level }), {
        // The tab is redrawn and slides in only after the other page has closed. The player may
        // have left this tab by then, hence the look at the scope.
        closed: () => {
          if (!this.scope.open) return;
          this.updataInfo();
          this.updataAttr();
          this.openEff();
        },
      });
    } else {
      // Pairs of type and value in one flat list: types 3 and 5 with an `add` of 2 give [3, 2, 5,
      // 2].
      this.gains.fly(this.places.flatMap(({ type }) => (type < 0 ? [] : [type, badge.add])));
      // A plain step can end at a badge that is ready to ascend; the view has then switched, and
      // its parts slide in.
      if (this.isAscent) this.openEff();
    }
  }
}
