/*
 * Sells dollars for diamonds up to a daily number that depends on the VIP level, and shows the
 * price and yield of the next purchase. A press on the buy button ends in one of four ways: a
 * request to the server, the way to more diamonds, an offer of VIP, or a tip. The request changes
 * nothing here by itself: the page follows the player's data, and a change of the watched field
 * redraws it and plays the effects.
 */
import { Tween, type Node } from '../../../../engine';
import type { T_MJGMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { dollarPurchase, dollarPurchases } from '../../../data/shop/moneyRules';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_UINT166 } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { FreeOffer } from '../../component/FreeOffer';
import { showPrice } from '../../component/showPrice';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from './CommonShowEff';
import { CommonUsePage } from './CommonUsePage';

/** The kind of free reward that gives dollars. */
const FREE = 7;
/** Where the limit of the day stands beside the tick that is for them, and alone. */
const LIMIT = { beside: 596, alone: 530 };
/**
 * Text of the daily limit; it takes one argument such as "2/5", purchases made and allowed.
 */
const TODAY = 683;
/** Tip: nobody can buy more in a day. */
const HIGHEST = 192;

/** Milliseconds of a step of the entrance. */
const STEP = 300;
/** Milliseconds until the page can be closed. */
const CLOSABLE = 1300;

/** Gives dollars for diamonds, so many times a day. Each time costs more than the one before. */
export class BuyDollarPage extends Page<T_MJGMUI> {
  protected override scene = 'T_MJGMUI' as const;
  // Some words stand beside the bubble, over whatever page asked for money.
  protected override _blackSpriteAlpha = 0.9;

  /**
   * Assigned anew in onOpen; onBought relies on it, so it must exist before the watched field
   * changes.
   */
  private free!: FreeOffer;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { box1, box_lable, btn_sure, btn_charge, btn_close, lb_limit } = view;
    this.addEffectRecherge(btn_charge);
    scope.slot(app.player, PLAYERDATA_INT_UINT166, () => this.onBought());
    scope.money(() => this.refresh());
    this.onPress(btn_sure, () => this.buy());
    this.onPress(btn_charge, () => {
      app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
      this.close();
    });
    this.free = new FreeOffer(app, scope, {
      kind: FREE,
      share: view.btn_fenxiang,
      tick: view.btn_check,
      buy: btn_sure,
      limit: { control: lb_limit, ...LIMIT },
    });
    // The entrance runs in steps of 300 ms: this box slides in from 300 ms, the label grows from
    // 600, the button and the limit from 900 until 1200. The close button follows at 1300, so a
    // longer STEP needs a later CLOSABLE.
    Tween.from(box1, { x: -300 }, STEP, { delay: STEP, ease: 'sineOut', scope });
    this.grow(box_lable, 2 * STEP);
    for (const part of [btn_sure, lb_limit]) this.grow(part, 3 * STEP);
    btn_close.visible = false;
    scope.after(CLOSABLE, () => (btn_close.visible = true));
    this.refresh();
  }

  private get bought(): number {
    return this._app.player?.GetBuyDollarCount() ?? 0;
  }

  private get allowed(): number {
    return dollarPurchases(this._app.player?.GetVip() ?? 1);
  }

  /** What a purchase of the day costs and brings. */
  private offer(purchase: number): ReturnType<typeof dollarPurchase> {
    // Purchases count from 1: bought + 1 is the next one, bought the one just made. After two
    // purchases, offer(3) is for sale and offer(2) was paid last.
    return dollarPurchase(purchase, this._app.player?.GetCurJieQu() ?? 0);
  }

  private canPay(): boolean {
    return (this._app.player?.GetDiamond() ?? 0) >= this.offer(this.bought + 1).diamonds;
  }

  private refresh(): void {
    const { lb_limit, txt_cost, lb_txt, img_dollar, lab_typer } = this.view;
    const { bought, allowed } = this;
    const { diamonds, dollars } = this.offer(bought + 1);
    lb_limit.text = L.GetLang(TODAY, `${bought}/${allowed}`);
    lb_limit.color = TeaStyle.verdict(bought < allowed);
    showPrice(txt_cost, diamonds, this._app.player?.GetDiamond() ?? 0);
    lab_typer.text = EnumToString.sampleNum(dollars);
    lab_typer.color = TeaStyle.COLOR_GREEN;
    // Icon and number follow the measured text: a text 200 wide puts an icon 40 wide at 180 and
    // the number at 225.
    img_dollar.x = lb_txt.textWidth - 20;
    lab_typer.x = img_dollar.x + img_dollar.width + 5;
  }

  private buy(): void {
    const { uiRoot, network, player } = this._app;
    // The limit is checked before the money, so nobody is sent to get diamonds for a purchase that
    // today no longer allows.
    if (this.bought < this.allowed) {
      if (!this.canPay()) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
      else this.scope.pay(() => network.call_buy_dollar());
    } else if ((player?.GetVip() ?? 1) >= Template.data.tb_vip.length) uiRoot.topUnder.showTipById(HIGHEST);
    else this.offerVip();
  }

  /** Tells how the player could buy more today. */
  private offerVip(): void {
    const { btn_sure, box_typer, btn_charge, lb_title, box_lable } = this.view;
    btn_sure.visible = box_typer.visible = false;
    btn_charge.visible = lb_title.visible = true;
    this.grow(box_lable);
    this.grow(btn_charge, STEP);
  }

  private onBought(): void {
    const { bought } = this;
    this.refresh();
    this.free.refresh();
    // With a count of 0 there is no purchase whose cost and yield could be shown.
    if (!bought) return;
    const { diamonds, dollars } = this.offer(bought);
    const { top } = this._app.uiRoot;
    const { btn_sure } = this.view;
    top.moneyCommonEffect([item.diamonds, diamonds], CommonShowEff.TYPE_USE_MONEY, btn_sure, {
      done: () => top.moneyCommonEffect([item.dollars, dollars], CommonShowEff.TYPE_GET_MONEY, btn_sure),
    });
  }

  private onPress(button: Node, run: () => void): void {
    this.scope.tap(button, () => {
      TweenBtnEff.BtnTweenTwo(button);
      this._app.playTap('btnClick');
      run();
    });
  }

  private grow(part: Node, delay = 0): void {
    // A part can grow again while an earlier growth still runs, as the label does in offerVip.
    // Scale 0 keeps it unseen during the delay.
    Tween.stop(part);
    part.setScale(0);
    this.scope.tween(part, { scaleX: 1, scaleY: 1 }, STEP, { delay, ease: 'backOut' });
  }
}
