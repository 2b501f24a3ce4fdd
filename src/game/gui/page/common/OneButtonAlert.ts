import { Tween } from '../../../../engine';
import type { Tips_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { TextFieldU } from '../../component/TextFieldU';

const CONFIRM = 142;
/** Words of the button that make the alert one for buying or exchanging. */
const RECHARGE = 429;
const EXCHANGE = 517;
const FREE = 929;

export interface AlertOptions {
  /** The words of the button; some make the alert one for buying. */
  button?: string;
  /** Without a close button only the answer leads on. */
  closable?: boolean;
}

/** Milliseconds until somebody comes and speaks. */
const PAUSE = 500;
/** Milliseconds in which they come. */
const ENTRANCE = 300;

/** Somebody tells the player something, with one button to answer. */
export class OneButtonAlert extends Page<Tips_1UI> {
  protected override scene = 'Tips_1UI' as const;
  protected override _isTweenOpen = false;

  private _sureFun: ((alert: OneButtonAlert) => void) | undefined;
  private _isRecharge = false;
  private _isExchange = false;

  /** Says a text, which may hold markup. */
  setInfo(text: string, sure?: (alert: OneButtonAlert) => void, { button = L.GetLang(CONFIRM), closable = true }: AlertOptions = {}): void {
    const { lb_content, btn_sure, btn_recharge, btn_close } = this.view;
    this._sureFun = sure;
    this._isRecharge = button === L.GetLang(RECHARGE);
    this._isExchange = button === L.GetLang(EXCHANGE);
    TextFieldU.setHtmlText(lb_content, text);
    const special = this._isRecharge || this._isExchange;
    (special ? btn_recharge : btn_sure).label = button;
    if (special) this.addEffectRecherge(btn_recharge);
    btn_close.visible = closable;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    for (const button of [view.btn_sure, view.btn_recharge]) scope.click(button, () => this.confirm());
    scope.click(view.btn_receive, () => this.receive());
    for (const part of [view.image_avacom, view.box_lable, view.btn_sure, view.btn_recharge, view.btn_receive, view.lab_text]) part.visible = false;
    Object.assign(view.btn_close, { noInput: true, alpha: 0 });
    scope.after(PAUSE, () => this.speak());
  }

  /** The presenter comes with the text, then the buttons are there. */
  private speak(): void {
    const { image_avacom, box_lable, btn_sure, btn_recharge, btn_receive, btn_close } = this.view;
    for (const part of [image_avacom, box_lable]) {
      part.visible = true;
      Tween.from(part, { scaleX: 0, scaleY: 0 }, ENTRANCE, { ease: 'backOut', scope: this.scope });
    }
    const special = this._isRecharge || this._isExchange;
    btn_sure.visible = !special;
    btn_recharge.visible = special;
    if (this._isExchange) btn_recharge.x = 570;
    if (this._isExchange && this._app.havaShareApi) Object.assign(btn_receive, { visible: true, x: 350, label: L.GetLang(FREE) });
    Object.assign(btn_close, { noInput: false, alpha: 1 });
  }

  private confirm(): void {
    this._sureFun?.(this);
    this.close();
  }

  /** There is another way to diamonds. */
  private receive(): void {
    if (this._app.passExamine) this._app.uiRoot.general.open(PageDef.WOYAOZUANSHI);
    this.close();
  }
}
