/*
 * Shows an amount from the configuration and, after a short pause, types a line of text beside it.
 * A press on the button asks the server for the free dollars; when that has worked, banknotes fly
 * and the page closes.
 */
import type { Tips_HBBZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { CommonShowEff } from '../common/CommonShowEff';

const PAUSE = 300;
/** A swarm of banknotes, and its way to the counter. */
const SWARM = 5;
const START = { x: 525, y: 680 };

/** An old bank card turns up when a beginner can't pay for a film. */
export class FilmGetMoney extends TyperPage<Tips_HBBZUI> {
  protected override scene = 'Tips_HBBZUI' as const;
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    for (const part of [view.box0, view.box1, view.image_avacom]) part.visible = false;
    view.txt_num.text = `${Template.getConfigTempById(1).money[1]}`;
    scope.after(PAUSE, () => {
      view.box1.visible = true;
      for (const part of [view.box0, view.image_avacom]) appear(scope, part);
      this.typerTxt(L.GetLang(185));
    });
    scope.click(view.btn_sure, () => this.take());
  }

  private take(): void {
    const { uiRoot, network } = this._app;
    const { player } = this;
    this.scope.take(
      () => network.call_free_dollar(),
      () => player.GetFreeDollarCount(),
      () => {
        // SWARM is only how many notes fly, not the sum; that one is shown in txt_num. The effect
        // is started on uiRoot.top, outside this page, which closes right after.
        uiRoot.top.moneyCommonEffect([item.dollars, SWARM], CommonShowEff.TYPE_GET_MONEY, START);
        this.close();
      },
    );
  }
}
