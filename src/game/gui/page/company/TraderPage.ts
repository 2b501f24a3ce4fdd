import type { Tips_2UI } from '../../../../ui';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';

/** Asks whether the player wants to buy something of the stock market: the person who advises them, their words, and a button with the price. */
export abstract class TraderPage extends Page<Tips_2UI> {
  protected override scene = 'Tips_2UI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  override init(): void {
    super.init();
    const { view } = this;
    // Other dialogs of this scene have more to say.
    for (const part of [view.lab_max, view.lab_limit, view.btn_go, view.btn_check]) part.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    for (const part of [view.image_avacom, view.box_lable, view.btn_sure]) appear(scope, part);
    scope.click(view.btn_sure, () => this.confirm());
  }

  protected abstract confirm(): void;
}
