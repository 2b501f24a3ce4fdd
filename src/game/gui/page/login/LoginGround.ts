import { AppBase } from '../../../../AppBase';
import type { Label, Node, Picture } from '../../../../engine';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { Page } from '../../base/Page';

/** What the two screens before the game have in common. */
interface Ground extends Node {
  lab_version: Label;
  image_back: Picture;
  txt_info1: Label;
  box_bottom: Node;
}

/** A screen before the game: its picture reaches to the top of the screen, with the version and a word of advice on it. */
export class LoginGround<View extends Ground> extends Page<View> {
  protected override _isTweenOpen = false;
  protected override _isPlayOCSound = false;

  override layout(): void {
    super.layout();
    const { lab_version, image_back, txt_info1, box_bottom } = this.view;
    const { top_offsetY: top, bottom_offsetY: bottom, main } = this._app;
    lab_version.text = L.GetLang(319) + WXTool.VERSION;
    (lab_version.children[1] as Node).visible = false;
    lab_version.y = 24 - top;
    txt_info1.y = 14 - top;
    image_back.y = -top - (main.onIPhoneX ? AppBase.IPHONEX_TOP : 0);
    box_bottom.y = 1165 + bottom;
  }
}
