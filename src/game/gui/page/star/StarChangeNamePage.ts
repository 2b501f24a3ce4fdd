import { STAR_NAME_REFUSED } from '../../../../hanlder/results';
import type { MingXing_GMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { Star } from '../../../object/Star';
import { Page } from '../../base/Page';
import { textIn } from '../../component/NameInput';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const FREE = 390;
/** Tips: there is no new name, and nobody may be called so. */
const UNCHANGED = 4;
const REFUSED = 12;

/** Gives a star another name: the first time for nothing, then for diamonds. It stays until the server has taken the name. */
export class StarChangeNamePage extends Page<MingXing_GMUI> {
  protected override scene = 'MingXing_GMUI' as const;
  protected override _needsData = true;

  private star!: Star;
  /** The first name is free. */
  private _type = true;
  private _num = 0;
  /** Names that would suit the star, and which of them was offered last. */
  private _name_arr: string[] = [];
  private _index = -1;
  /** The name that the star has. */
  private _init_desc = '';
  /** The name that the server thinks about; empty when there is none. */
  private sent = '';

  setData(star: Star): void {
    const { view, _app: app } = this;
    const { starId, starTemp, starName, starAllName } = star;
    this.star = star;
    this._type = !app.starMgr.ischangeName(starId);
    this._num = Template.getConfigTempById(1).star_rename_cost;
    this._name_arr = starTemp?.random_name.split('|') ?? [];
    this._index = this._name_arr.indexOf(starAllName);
    this._init_desc = starAllName;
    const own = starTemp?.name ?? '';
    view.txt_num.text = this._type ? L.GetLang(FREE) : `${this._num}`;
    view.image_cost.visible = !this._type;
    this.showCost();
    view.box_old_name.visible = starName !== EnumToString.getPlayerName(own);
    view.txt_old_name.text = own;
    view.lb_content.text = starAllName;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    view.lb_content.maxChars = 8;
    scope.on(view.lb_content, 'focus', () => this.onInputFocus(true));
    scope.on(view.lb_content, 'blur', () => this.onInputFocus(false));
    scope.money(() => this.showCost());
    scope.click(view.btn_sure, () => this.onClick());
    scope.click(view.btn_romdon, () => this.onChange());
    scope.on(this.star, Star.CHANGED, ({ starAllName }: Star) => void (this.sent && starAllName === this.sent && this.taken()));
    scope.result(STAR_NAME_REFUSED, () => {
      this.sent = '';
      this._app.uiRoot.topUnder.showTipById(REFUSED);
    });
  }

  private get canPay(): boolean {
    return this._type || this.player.GetDiamond() >= this._num;
  }

  private showCost(): void {
    this.view.txt_num.color = TeaStyle.price(this.canPay);
  }

  /** The present name makes room for a new one, and comes back when there is none. */
  private onInputFocus(typing: boolean): void {
    const { lb_content: input, image_select } = this.view;
    image_select.visible = typing;
    if (typing && input.text === this._init_desc) input.text = '';
    else if (!typing && !input.text) input.text = this._init_desc;
  }

  private onClick(): void {
    const { uiRoot, network } = this._app;
    const { lb_content: input } = this.view;
    if (!this.canPay) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    const name = textIn(this._app, input);
    if (name === undefined) return;
    if (StringU.isEmpty(name) || name === this._init_desc) return uiRoot.topUnder.showTipById(UNCHANGED);
    const { starId } = this.star;
    const isSent = this.scope.pay(() => (this._type ? network.call_zhaomu_edit_name(starId, name) : network.call_gaiming_star(starId, name)));
    if (isSent) this.sent = name;
  }

  private taken(): void {
    if (!this._type) this._app.uiRoot.top.moneyCommonEffect([item.diamonds, this._num], CommonShowEff.TYPE_USE_MONEY, this.view.btn_sure);
    this.close();
  }

  /** Offers another name than the last time. */
  private onChange(): void {
    const index = MathU.randomRangeNum(0, this._name_arr.length, this._index);
    if (index === undefined) return;
    this._index = index;
    this.view.lb_content.text = this._name_arr[index];
  }
}
