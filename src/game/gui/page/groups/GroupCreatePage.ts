/*
 * Founds a group from a name, an emblem and diamonds. The parts of the dialog slide in first, and
 * it can be closed once they have come. The button checks money, the right to join and the name
 * before it pays and sends the request; the server's answer then opens the page of the group and
 * closes this one.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { GROUP_FOUNDED } from '../../../../hanlder/results';
import type { JiTuan_CJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { nameIn, nameInput } from '../../component/NameInput';
import { showPlayerHead } from '../../component/playerHead';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { mayJoin } from './mayJoin';

const { OPRATE_JITUAN_CREATE, OPRATE_JITUAN_CREATE_HAS, OPRATE_JITUAN_CREATE_NAME_ERROR, OPRATE_JITUAN_CREATE_NAME_REPEAT } = Operation_Fields;
const HINT = 266;
/** Tip: no name. */
const NAMELESS = 262;
/** Where things slide in from; the middle of the dialog, and where its boxes stand. */
const OUTSIDE = -720;
const MIDDLE = 326;
const BOXES = 52;
/** The dialog can be closed when all of it has come. */
const ENTRANCE = 900;

/** Founds a group: a name, an emblem, and diamonds. */
export class GroupCreatePage extends Page<JiTuan_CJUI> {
  protected override scene = 'JiTuan_CJUI' as const;
  protected override _isTweenOpen = false;

  /**
   * Place of the chosen emblem, counted from 0; the first one is sent if nobody picks any.
   */
  private emblem = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, groupMgr } = app;
    nameInput(scope, { field: view.texIn_FilmNName, frame: view.image_select, prompt: L.GetLang(HINT) });
    numbered(view, 'img_icon_').forEach((icon, emblem) => {
      scope.pick(icon, () => {
        this.emblem = emblem;
        // The frame is set off by 13 and 12 so that it surrounds the icon: one at 100, 50 puts it
        // at 87, 38.
        view.img_sel.moveTo(icon.x - 13, icon.y - 12);
      });
    });
    scope.click(view.btn_create, () => this.found());
    scope.result(GROUP_FOUNDED, () => this.createSucc());
    scope.refusals(OPRATE_JITUAN_CREATE, {
      [OPRATE_JITUAN_CREATE_NAME_REPEAT]: 831,
      [OPRATE_JITUAN_CREATE_NAME_ERROR]: 832,
      [OPRATE_JITUAN_CREATE_HAS]: 833,
    });
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => {
      // Who has been taken in by others meanwhile founds nothing.
      if (groupMgr.getCeoInfo()?.guid !== player?.getGuid()) this.close();
    });
    showPlayerHead(view.img_playerIconBg, player?.GetHead() ?? '');
    view.lb_playerName.text = EnumToString.getPlayerName(player?.GetName() ?? '');
    // The price is coloured by what the player can pay, so it is drawn now and again whenever the
    // money changes.
    scope.money(() => this.showCost());
    this.showCost();
    this.comeIn();
  }

  private comeIn(): void {
    const { scope, view } = this;
    view.btn_close.visible = false;
    slideIn(scope, numbered(view, 'box_act_'), { from: OUTSIDE, to: BOXES, duration: 300 });
    slideIn(scope, [view.btn_create, view.txt_close], { from: OUTSIDE, to: MIDDLE, delay: 450, duration: 300 });
    // The last slide ends after 450 + 300 = 750 milliseconds, so at 900 everything stands still.
    // Until then neither the button nor a tap beside the dialog closes it.
    scope.after(ENTRANCE, () => void (view.btn_close.visible = this._isClick_black = true));
  }

  private get cost(): number {
    // Read from the template on each use, so the price shown, the check and the effect agree.
    return Template.getConfigTempById(1).set_group;
  }

  private showCost(): void {
    const { lab_cost } = this.view;
    lab_cost.text = `${this.cost}`;
    lab_cost.color = TeaStyle.price(this.canPay);
  }

  private get canPay(): boolean {
    return (this._app.player?.GetDiamond() ?? 0) >= this.cost;
  }

  private found(): void {
    const { view, _app: app } = this;
    const { general, top } = app.uiRoot;
    // Too few diamonds lead to the VIP page before the name is even looked at.
    if (!this.canPay) return void general.open(PageDef.VIP_PRIVILEGE_PAGE);
    if (!mayJoin(app)) return;
    // Undefined means that the name won't do, and nothing is sent or paid.
    const name = nameIn(app, view.texIn_FilmNName, NAMELESS);
    if (name === undefined) return;
    const isPaid = this.scope.pay(() => app.network.call_jituan_create(name, this.emblem));
    // The effect of spending shows only if the payment went ahead.
    if (isPaid) top.moneyCommonEffect([item.diamonds, this.cost], CommonShowEff.TYPE_USE_MONEY, view.btn_create);
  }

  private createSucc(): void {
    const { general } = this._app.uiRoot;
    general.open(PageDef.GROUP_MAIN_PAGE);
    general.open(PageDef.GROUP_CREATE_SUCC_PAGE, (page) => page.setData(0));
    general.close(PageDef.GROUP_JOIN_PAGE);
    this.close();
  }
}
