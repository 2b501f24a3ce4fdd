/*
 * Runs the table where stars negotiate for a cinema chain. Opening picks the chain, binds the
 * buttons and the player's fields, and then draws the stars and the price. Choosing stars changes
 * only this page; a talk sends them to the server, and its result decides whether the page stays
 * open or closes. The chance shown is worked out here from the chosen stars and the chain.
 */
import { NEGOTIATED } from '../../../../hanlder/results';
import type { PublicityBuyUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { chanceOf, nextChain, talkChance, TALKERS } from '../../../data/publicity/publicityRules';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_BYTE19, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_XCB_TX_TAN_PAN_STAR_ID } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { addSpark } from '../../component/levelRun';
import { moneyBar } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';

const RATE = '成功率{0}%';
const TALKS = '谈判次数: {0}/{1}';
const FREE = '免 费';
const NOBODY = '需要至少上阵一个谈判明星哦~';
const TAKEN_BACK = '很遗憾，谈判都没有成功，对方收回了四分之一的股份。再投资一些，重新来过吧~';
const INCOME = '在过去的{0}中，院线上映的电影为您带来了{1}美金的收入，请查收';
/** Milliseconds in which a second tap pays for nothing. */
const PAUSE = 800;

/** Two decimals, never rounded up. */
export const percent = (chance: number): number => Math.floor(100 * chance) / 100;

/** The table at which a cinema chain is won: up to five stars talk. */
export class PublicityBuyPage extends Page<PublicityBuyUI> {
  protected override scene = 'PublicityBuyUI' as const;

  /**
   * Set once on opening, before the first updateView, because calcRate reads it for each star.
   */
  private chain!: Row<'tb_yxtz'>;
  private stars: number[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player } = this;
    // When there is no next chain the last row of the table is used, so the rest of the page has a
    // chain to work with.
    this.chain = nextChain(player.GetXcbYxShouGouId()) ?? Template.data.tb_yxtz.at(-1)!;
    moneyBar(app, scope, { diamonds: view.lab_diamond });
    scope.click(view.box_diamond, () => app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE));
    scope.click(view.btn_talk, () => this.checkTalk());
    scope.click(view.btn_onekey, () => this.oneKeyUp());
    for (const place of numbered(view, 'view_star_')) scope.tap(place, () => this.onAddStar());
    for (const slot of [PLAYERDATA_INT_BYTE19, PLAYERDATA_INT_DIAMOND]) scope.slot(player, slot, () => this.updateCost());
    scope.slots(player, PLAYERDATA_INT_XCB_TX_TAN_PAN_STAR_ID, PLAYERDATA_INT_XCB_TX_TAN_PAN_STAR_ID + 2, () => this.updateView());
    this.listen();
    addSpark(scope, view.pro_rate);
    // The bar starts empty, and the updateView below lets it run up to the chance.
    view.pro_rate.value = 0;
    this.updateView();
    this.updateCost();
  }

  override onReconnect(): void {
    // Passes the present choice along. Without it updateView would go back to the stars stored on
    // the player, and a choice not yet sent would be lost.
    this.updateView(this.stars);
    this.updateCost();
  }

  /** What a star adds to the chance, in percent. */
  calcRate(star: Star): number {
    return talkChance(this.chain, star.starTemp!, this._app.starMgr.getStarAbility(star));
  }

  setStars(stars: number[]): void {
    this.updateView(stars);
  }

  private get roster(): { star: Star; chance: number }[] {
    // Best chance first, worked out anew at each read. The map makes a copy, so the manager's list
    // keeps its order.
    return this._app.starMgr.starList.map((star) => ({ star, chance: this.calcRate(star) })).sort((one, other) => other.chance - one.chance);
  }

  /** Shows who talks: those given, or else those who did last time. */
  private updateView(stars: readonly number[] = []): void {
    const { scope, view, _app: app } = this;
    const { starMgr } = app;
    const { player } = this;
    const before = this.stars;
    const last = Array.from({ length: TALKERS }, (_, place) => player.GetXcbTxTanPanStarId(place));
    // Drops empty places and stars that the player doesn't have, and closes the gaps: 4, 0, 9
    // becomes 4, 9. The result is a new array, so one that was handed to another page is not
    // changed.
    this.stars = (stars.length ? [...stars] : last).filter((id) => id && starMgr.starList.some(({ starId }) => starId === id));
    numbered(view, 'view_star_').forEach((place, index) => {
      const row = Template.getStarTempById(this.stars[index] ?? 0);
      place.img_icon.visible = place.img_quality.visible = !!row;
      place.img_add.visible = !row;
      // A star that already sat in this place keeps its picture, and its animation doesn't play
      // again when the page is merely refreshed.
      if (!row || before[index] === row.id) return;
      place.img_icon.skin = `${Path.icon}${row.icon}.png`;
      place.img_quality.skin = starMgr.getQualityBystarNum(row.stars);
      place.ani1.play();
    });
    // Star ids count from 1 and the manager's index from 0, so id 7 asks for index 6. The filter
    // above has kept only stars from the player's list.
    const chance = chanceOf(this.stars.map((id) => this.calcRate(starMgr.getStarBYIndex(id - 1)!)));
    // The chance is in percent but the bar runs from 0 to 1, so 45 becomes 0.45.
    scope.tween(view.pro_rate, { value: chance / 100 }, 200);
    view.lab_rate.text = StringU.substitute(RATE, percent(chance));
  }

  private get cost(): number {
    const { buy_cost } = Template.getXcb_configTempById(1);
    // The number of talks already held picks the price: the first talk costs entry 0. Beyond the
    // end of the list the last price goes on.
    return buy_cost[this.player.GetXcbYxTanPanCount()] ?? buy_cost.at(-1)!;
  }

  private updateCost(): void {
    const { view, cost } = this;
    const player = this.player;
    const { buy_times } = Template.getXcb_configTempById(1);
    view.lab_cost.text = cost > 0 ? `${cost}` : FREE;
    view.lab_cost.color = TeaStyle.price(player.GetDiamond() >= cost);
    // Shows the talks that are left: with 5 allowed and 2 held it reads 3/5.
    view.lab_times.text = StringU.substitute(TALKS, buy_times - player.GetXcbYxTanPanCount(), buy_times);
  }

  private checkTalk(): void {
    const { scope, view, cost, stars } = this;
    const { uiRoot, network } = this._app;
    const { player } = this;
    if (!stars.length) return uiRoot.topUnder.showTip(NOBODY);
    // Too few diamonds lead to another page and nothing is sent. A free talk passes with no
    // diamonds at all, since 0 is not less than 0.
    if (player.GetDiamond() < cost) return void uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    const isPaid = scope.pay(() => network.call_xcb_tanpan(JSON.stringify(stars)), PAUSE);
    // The coins fly only if the payment was accepted and the talk wasn't free.
    if (isPaid && cost) uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_talk);
  }

  private oneKeyUp(): void {
    const best = this.roster.slice(0, TALKERS).map(({ star }) => star.starId);
    // Fills the table without paying or sending anything. An empty roster is left out, as an empty
    // choice would mean the stars of last time.
    if (best.length) this.setStars(best);
  }

  private onAddStar(): void {
    this._app.uiRoot.general.open(PageDef.PUBLICILY_BUY_PQMX_PAGE, (page) => page.setData(this.chain, this.stars), { previous: this.view });
  }

  private listen(): void {
    const { scope, _app: app } = this;
    const { general, top } = app.uiRoot;
    scope.result(NEGOTIATED, ({ succeed, reward, money, time, sub_exp }) => {
      const name = this.chain.yx_name;
      if (sub_exp) app.uiRoot.alert(TAKEN_BACK);
      else if (!succeed) return void general.open(PageDef.PUBLICILY_BUY_SUCC_PAGE, (page) => page.setData({ name }));
      else {
        // Runs after the page with the reward is closed, when this one is closed too. It therefore
        // uses the root and the values of the result, and the money starts from the middle of the
        // root instead of from a button here.
        const pay = (): void => {
          const text = StringU.substitute(INCOME, Sync.getTimeShortStr9(time), HtmlFormat.addHtmlColor(EnumToString.sampleNum(money), TeaStyle.COLOR_GREEN));
          const from = { x: app.uiRoot.width / 2, y: app.uiRoot.height / 2 };
          app.uiRoot.alert(text, () => top.moneyCommonEffect([item.dollars, money], CommonShowEff.TYPE_GET_MONEY, from), '领 取');
        };
        // The income is told only after the player has closed the page with the reward, and not at
        // all when it is 0.
        general.open(PageDef.PUBLICILY_BUY_SUCC_PAGE, (page) => page.setData({ reward, name }), { closed: () => void (money && pay()) });
      }
      this.close();
    });
  }
}
