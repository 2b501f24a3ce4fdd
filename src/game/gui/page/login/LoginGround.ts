import type { Label, Node } from '../../../../engine';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { Page } from '../../base/Page';

/** A screen before the game, with the version at its upper edge. */
export class LoginGround<View extends Node & { lab_version: Label }> extends Page<View> {
  protected override _isTweenOpen = false;
  protected override _isPlayOCSound = false;

  override init(): void {
    super.init();
    this.view.lab_version.text = L.GetLang(319) + WXTool.VERSION;
  }
}
