import type { Tips_XiaLaUI } from '../../../../ui';
import { Overlay } from '../../base/Overlay';
import { TextFieldU } from '../../component/TextFieldU';

/** Height of the strip without its text. */
const MARGIN = 32;

/** The strip that shows tips. It stays for one run of its animation; a tip that comes meanwhile takes the place of the one before. */
export class Tips extends Overlay<Tips_XiaLaUI> {
  protected override scene = 'Tips_XiaLaUI' as const;

  override onOpen(): void {
    super.onOpen();
    this.scope.on(this.view.ani1, 'complete', () => this.close());
  }

  setText(text: string): void {
    const { label_Msg, img_bg, ani1 } = this.view;
    const [, height] = TextFieldU.setHtmlText(label_Msg, text)!;
    img_bg.height = height + MARGIN;
    if (!ani1.isPlaying) ani1.play();
  }
}
