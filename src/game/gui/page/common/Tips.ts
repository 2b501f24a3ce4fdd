import type { Tips_XiaLaUI } from '../../../../ui';
import { Overlay } from '../../base/Overlay';
import { TextFieldU } from '../../component/TextFieldU';

/** Height of the strip without its text. */
const MARGIN = 32;
/** Frame at which the strip has dropped in. */
const THERE = 9;

/** The strip that shows tips. It stays for one run of its animation; a tip that comes meanwhile takes the place of the one before, for as long as any other. */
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
    ani1.play({ from: ani1.isPlaying ? THERE : 0 });
  }
}
