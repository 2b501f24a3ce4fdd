import { Tween } from '../../../../engine';
import type { Tips_2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { showPrice } from '../../component/showPrice';
import { TextFieldU } from '../../component/TextFieldU';
import { CommonShowEff } from './CommonShowEff';

const TYPE_DOLLAR = 0;
const TYPE_DIAMOND = 1;

/** What each kind of money looks like, and its item. */
const MONEY = {
  [TYPE_DOLLAR]: { icon: 'ui/hud/item_jb.png', item: item.dollars },
  [TYPE_DIAMOND]: { icon: 'ui/hud/item_zs.png', item: item.diamonds },
} as const;

/** What is bought: a place for one more star, a shelved star's return, or whatever the caller does. */
const PLACE = 0;
const RETURN = 1;
const OTHER = 2;

/** Words of the button when there are no others. */
const CONFIRM = 142;
/** Tip: there are as many stars as places for them. */
const FULL = 1;

/** Milliseconds until somebody comes and speaks. */
const PAUSE = 500;
/** Milliseconds in which they come. */
const ENTRANCE = 300;

export interface UseOptions {
  /** TYPE_DOLLAR unless it is TYPE_DIAMOND. */
  currency?: typeof TYPE_DOLLAR | typeof TYPE_DIAMOND;
  cost?: number;
  /** Words of the button. */
  button?: string;
  /** The star who returns. */
  data?: number;
  /** Runs when the player agrees and can pay. */
  done?: () => void;
  /** Who asks, where the player may say that they need not be asked again. */
  slot?: number;
}

/** Asks the player whether something is worth its price. */
export class CommonUsePage extends TyperPage<Tips_2UI> {
  protected override scene = 'Tips_2UI' as const;
  protected override _asset = [atlas('tongyong')];
  protected override _isTweenOpen = false;

  static readonly TYPE_DOLLAR = TYPE_DOLLAR;
  static readonly TYPE_DIAMOND = TYPE_DIAMOND;
  /** Who can be told not to ask again: the promotion of films in the cinemas. */
  static readonly FROM_FILM_GUAJI = 0;
  /** One bit for each who must not ask again, until the game is loaded anew. */
  static BIT_CHECK = 0;

  /** Whether the player doesn't want to be asked again. */
  static isSelectCheckBox(slot: number): boolean {
    return (CommonUsePage.BIT_CHECK & (1 << slot)) !== 0;
  }

  private text = '';
  private mode = OTHER;
  private options: UseOptions = {};

  override init(): void {
    super.init();
    // Other dialogs of this scene have more to say.
    for (const part of [this.view.lab_max, this.view.lab_limit, this.view.btn_go]) part.visible = false;
  }

  /** Says a text, which may hold markup, and names the price. The mode is 0 for a star's place, 1 for a star's return, 2 for anything else. */
  setInfo(text: string, mode: number, options: UseOptions = {}): void {
    const { currency = TYPE_DOLLAR, button = L.GetLang(CONFIRM), slot = -1 } = options;
    const { btn_sure, btn_check, image_type } = this.view;
    Object.assign(this, { text, mode, options });
    btn_sure.label = button;
    btn_check.selected = slot >= 0 && CommonUsePage.isSelectCheckBox(slot);
    image_type.skin = MONEY[currency].icon;
    this.showCost();
  }

  /** Whether the player can pay. */
  private showCost(): boolean {
    const { currency = TYPE_DOLLAR, cost = 0 } = this.options;
    const { player } = this._app;
    return showPrice(this.view.txt_cost, cost, (currency === TYPE_DOLLAR ? player?.GetDollar() : player?.GetDiamond()) ?? 0);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    const { image_avacom, box_lable, btn_sure, btn_check } = view;
    for (const part of [image_avacom, box_lable, btn_sure, btn_check]) part.visible = false;
    scope.click(btn_sure, () => this.confirm());
    scope.money(() => this.showCost());
    scope.click(btn_check, () => (CommonUsePage.BIT_CHECK ^= 1 << (this.options.slot ?? 0)));
    scope.after(PAUSE, () => this.speak());
  }

  private speak(): void {
    const { image_avacom, box_lable, btn_sure, btn_check, lab_typer } = this.view;
    const grow = (part: typeof btn_sure | typeof box_lable, ease: 'sineOut' | 'backOut'): void => {
      part.visible = true;
      Tween.from(part, { scaleX: 0, scaleY: 0 }, ENTRANCE, { ease, scope: this.scope });
    };
    for (const part of [image_avacom, box_lable]) grow(part, 'backOut');
    grow(btn_sure, 'sineOut');
    if ((this.options.slot ?? -1) >= 0) grow(btn_check, 'sineOut');
    TextFieldU.setHtmlText(lab_typer, this.text);
  }

  private confirm(): void {
    const { _app: app, scope, mode, options } = this;
    const { currency = TYPE_DOLLAR, cost = 0, data = 0, done } = options;
    if (!this.showCost()) return app.uiRoot.top.gotoRechage(currency);
    const agree = (): void => {
      done?.();
      this.close();
    };
    if (mode === RETURN) this.takeBack(data, currency, cost);
    else if (mode === OTHER) agree();
    else if (mode === PLACE) {
      scope.request(
        () => app.network.call_open_grid(0),
        () => app.player?.GetStarGrid(),
        agree,
      );
    }
  }

  private takeBack(star: number, currency: keyof typeof MONEY, cost: number): void {
    const { starMgr, uiRoot, network } = this._app;
    if (starMgr.isFull) return uiRoot.topUnder.showTipById(FULL);
    this.scope.request(
      () => network.call_xuecang_star(star, 1),
      () => starMgr.GetStarState(star - 1),
      () => {
        uiRoot.top.moneyCommonEffect([MONEY[currency].item, cost], CommonShowEff.TYPE_USE_MONEY, this.view.btn_sure);
        this.close();
      },
    );
  }
}
