/*
 * Runs a wheel of eight cabins whose things and marks come from one record of the player. A button
 * passes through pay or drawOnce to ask, which notes the landing place and sends the request; the
 * changed record then comes back through changed, which starts the light or swaps the cabins. The
 * field shown stays at the state before the draw until the show is over, while slots and prices
 * read the live record. read brings the two together, so it must not run while the light does.
 */
import type { Label, Picture } from '../../../../engine';
import { WHEEL_EMPTIED } from '../../../../hanlder/results';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { blockDollars } from '../../../data/shop/moneyRules';
import { readRecord } from '../../../data/readRecord';
import { wheelPrices } from '../../../data/activity/roomRules';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { PLAYERDATA_INT_BYTE9, PLAYERDATA_INT_DIAMOND, PLAYERDATA_STR_ZHUAN_PAN_AWARD } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { RewardRow } from '../../component/rewards';
import { WheelTurn } from '../../component/WheelTurn';
import { WinnerLines } from '../../component/WinnerLines';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';

const COUNT = '第{0}/8次后换一批';
const FREE = 229;
const SLOTS = 8;
/** What the server is asked for. */
const ONCE = 0;
const CHANGE = 1;
const ALL = 2;
const NAME = 8;

/**
 * The mark is 0 once the thing is taken; above 1 the cabin gets its other skin.
 */
type Slot = [item: number, count: number, mark: number];

/** The wheel: each draw takes a cabin, and the next one costs more. */
export class LuckyWheel extends TabBox<activity.HuoDongShiUI> {
  /** What shows; the server may be ahead while the light still runs. */
  private shown: Slot[] = [];
  private turn!: WheelTurn;
  /** What the player has asked for, and where the light will stop. */
  private asked = ONCE;
  private landing = 0;
  private lit = 0;
  private winners!: WinnerLines;
  private rewards: RewardRow[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, itemMgr, uiRoot } = app;
    view.box_wheel.visible = true;
    scope.add(() => (view.box_wheel.visible = false));
    if (!this.rewards.length) this.rewards = this.cabins.map(({ grid }) => new RewardRow(app, [grid]));
    this.turn = new WheelTurn(app, scope, (on) => this.hold(on));
    this.hold(false);
    scope.click(view.btn_once, () => this.drawOnce());
    scope.click(view.btn_change, () => this.pay(CHANGE, this.prices.change));
    // Coins pay for everything or for nothing here: with too few, the whole price is asked for in
    // diamonds. At a price of 20, with 19 coins and 10 diamonds a coin, that is 200.
    scope.click(view.btn_all, () => this.pay(ALL, this.coins >= this.prices.all ? 0 : this.prices.all * this.coinPrice));
    scope.text(player, PLAYERDATA_STR_ZHUAN_PAN_AWARD, () => this.changed());
    for (const slot of [PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_BYTE9]) scope.slot(player, slot, () => this.showPrices());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.showPrices());
    // What ALL brings is shown from here, since changed starts neither the light nor the swap for
    // it.
    scope.result(WHEEL_EMPTIED, (won) => {
      this.cabins.forEach((cabin) => (cabin.img_mask.visible = cabin.img_got.visible = true));
      uiRoot.topUnder.showReward(won, { closed: () => this.isTabOpen && scope.after(300, () => this.shuaxinTween()) });
    });
    this.read();
    this.winners = new WinnerLines(app, scope, view.lb_marquee, () => this.shown.map(([id, count]) => [id, this.countOf(id, count)] as const));
  }

  override onReconnect(): void {
    // While a turn runs, the record may already hold its outcome; the end of the turn reads it.
    if (!this.turn.isBusy) this.read();
  }

  private get cabins() {
    return numbered(this._view, 'view_slot');
  }

  private get slots(): Slot[] {
    const list = readRecord<number[]>(this.player.GetZhuanPanAward()) ?? [];
    // The record is a flat list of triples: place 2 is the entries 6 to 8. An incomplete triple at
    // the end is cut off, and an empty list gives no slots.
    return Array.from({ length: Math.min(SLOTS, list.length / 3) }, (_, slot) => list.slice(3 * slot, 3 * slot + 3) as Slot);
  }

  private get coins(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_PACK, item.luckyCoin);
  }

  private get coinPrice(): number {
    return Template.getItemTempById(item.luckyCoin)!.buy_price;
  }

  private get prices() {
    return wheelPrices(
      this.slots.map(([, , mark]) => mark),
      this.player.GetZhuanPanRefresh(),
    );
  }

  private countOf(id: number, count: number): number {
    return id === item.dollarsByBlock ? blockDollars(count, this.player.GetCurJieQu()) : count;
  }

  private read(): void {
    const { cabins, rewards } = this;
    this.shown = this.slots;
    cabins.forEach((cabin, place) => {
      const [id, count, mark] = this.shown[place] ?? [0, 0, 0];
      rewards[place].show(id ? [id, count] : []);
      cabin.lb_name.text = EnumToString.getLimitStr(Template.getItemTempById(id)?.name ?? '', NAME);
      cabin.img_cabin.skin = `ui/huodongshi/cabin${mark > 1 ? '_won' : ''}.png`;
      cabin.img_mask.visible = cabin.img_got.visible = !mark;
    });
    // The light rests on the first cabin that is left; findIndex gives -1 when none is, which
    // becomes 0.
    this.light(
      Math.max(
        0,
        this.shown.findIndex(([, , mark]) => mark),
      ),
    );
    this.showPrices();
  }

  private light(slot: number): void {
    this.lit = slot;
    this.cabins.forEach((cabin, place) => (cabin.img_select.visible = place === slot));
  }

  private showPrices(): void {
    const { _view: view, _app: app, coins, coinPrice, shown } = this;
    if (!app.player) return;
    const { once, all, change } = this.prices;
    const diamonds = app.player.GetDiamond();
    const show = (label: Label, icon: Picture, price: number, inCoins: boolean): void => {
      label.text = inCoins ? `${coins}/${price}` : `${price * coinPrice}`;
      label.color = TeaStyle.price(inCoins ? coins >= price : diamonds >= price * coinPrice);
      icon.skin = `ui/icon/item_${inCoins ? item.luckyCoin : item.diamonds}.png`;
    };
    view.lb_count.text = StringU.substitute(COUNT, shown.filter(([, , mark]) => !mark).length);
    // One coin is enough to show the price in coins, even when it doesn't cover it; the price for
    // all switches at the full amount.
    show(view.lb_once, view.img_once, once, coins > 0);
    show(view.lb_all, view.img_all, all, coins >= all);
    view.img_change.visible = change > 0;
    view.lb_change.text = change ? `${change}` : L.GetLang(FREE);
    view.lb_change.color = TeaStyle.price(diamonds >= change);
  }

  private hold(on: boolean): void {
    const { btn_once, btn_change, btn_all } = this._view;
    for (const button of [btn_once, btn_change, btn_all]) button.disabled = on;
  }

  private ask(what: number): void {
    // The light will stop here; the draw changes it for the next one.
    const landing = this.player.GetZhuanPanIndex() - 1;
    // Landing and request are noted just when the turn accepts the asking, so a refused tap leaves
    // a running draw its own values.
    if (this.turn.ask(() => this._app.network.call_zhuanpan(what))) Object.assign(this, { asked: what, landing });
  }

  /**
   * The amount serves the check alone; the request carries just the kind of draw.
   */
  private pay(what: number, diamonds: number): void {
    const { uiRoot } = this._app;
    const { player } = this;
    if (player.GetDiamond() < diamonds) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    this.ask(what);
  }

  private drawOnce(): void {
    const { _app: app, coins, coinPrice } = this;
    const { once } = this.prices;
    // Coins go first, and diamonds fill the gap: a price of 5 with 2 coins at 10 diamonds each
    // leaves 30. A mixed payment is confirmed on a page; pure coins or pure diamonds go straight
    // to pay.
    const missing = Math.max(0, once - coins) * coinPrice;
    if (coins && missing) app.uiRoot.general.open(PageDef.HUODONGSHI_SURE_GO_PAGE, (page) => page.setData(missing, () => this.ask(ONCE)));
    else this.pay(ONCE, missing);
  }

  private changed(): void {
    const { asked, turn } = this;
    // Without a turn the change is just drawn; during one, shown has to keep the old state for
    // spin.
    if (!turn.isBusy) this.read();
    if (!turn.isAsked) return;
    turn.drawn();
    if (asked === ONCE) this.spin();
    else if (asked === CHANGE) this.shuaxinTween();
  }

  /** The light runs over what was left, and stops where the server says. */
  private spin(): void {
    const { shown, landing, lit } = this;
    const left = shown.flatMap(([, , mark], slot) => (mark ? slot : []));
    const from = Math.max(
      0,
      left.findIndex((slot) => slot > lit),
    );
    // One full round, then on to the landing, counted in cabins left. With 1, 4 and 6 left, the
    // light on 1 and the landing 6, from is 1 and the steps are 3 + 2 - 1 + 1 = 5: 4, 6, 1, 4, 6.
    let steps = left.length + left.indexOf(landing) - from + 1;
    // A landing that lies before from can cut the run below a round: with the light on 4 and the
    // landing 1 it comes to 2, so 3 more are added.
    if (steps < left.length) steps += left.length;
    this.turn.run(shown[landing].slice(0, 2), {
      steps,
      light: (step) => this.light(left[(from + step) % left.length]),
      blink: (on) => (this.cabins[landing].img_select.visible = on),
      end: () => this.won(),
    });
  }

  private won(): void {
    const { scope, shown, landing, _app: app } = this;
    const [id, count] = shown[landing];
    this.light(landing);
    this.winners.add(id, this.countOf(id, count));
    const cabin = this.cabins[landing];
    // read waits until the reward is closed, so the mask is set by hand here.
    cabin.img_mask.visible = cabin.img_got.visible = true;
    const next = (): void => {
      this.turn.letGo();
      // The last cabin brings the next eight.
      if (this.slots.every(([, , mark]) => mark)) scope.after(300, () => this.shuaxinTween());
      else this.read();
    };
    // Money flies at once, and leaves nothing to close.
    app.uiRoot.topUnder.showReward([id, count], { closed: () => this.isTabOpen && next() });
  }

  /** Eight new things. */
  private shuaxinTween(): void {
    const { scope, cabins } = this;
    this.hold(true);
    for (const cabin of cabins) scope.tween(cabin, { scaleX: 0, scaleY: 0 }, 200);
    // The cabins have shrunk to nothing after 200 ms, so the new things are put in unseen at 220.
    scope.after(220, () => {
      this.read();
      this.turn.letGo();
      for (const cabin of cabins) scope.tween(cabin, { scaleX: 1, scaleY: 1 }, 200, { ease: 'backOut' });
    });
  }
}
