/*
 * Shows one or two cards growing from nothing while they spin, and holds the page open until they
 * have come to rest. `setData` turns a product number into pictures and their places and starts
 * the tweens; `onOpen` sets the timers for the sound and for closing, which build on the same
 * delays as the tweens.
 */
import { Tween, type Picture } from '../../../../engine';
import type { activity } from '../../../../ui';
import { atlas, Page } from '../../base/Page';

/** Turns that a card makes while it grows. */
const TURNS = 3;
const PAUSE = 300;
const SPIN = 500;
const CLOSABLE = 900;

/** A card that was bought spins in; two do when they were bought together. */
export class YuaKaJiHuoPage extends Page<activity.YueKa_JHUI> {
  protected override scene = 'activity.YueKa_JHUI' as const;
  protected override _asset = [atlas('yueka')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  setData(recharge: number): void {
    const { img_1, img_2 } = this.view;
    if (recharge === 24) img_2.skin = 'ui/yueka/tu_yueka3.png';
    // Product 18 shows both cards, at 168 and 494; a single one stands at 366, `img_1` for 16 and
    // `img_2` otherwise.
    const cards: [Picture, number][] =
      recharge === 18
        ? [
            [img_1, 168],
            [img_2, 494],
          ]
        : [[recharge === 16 ? img_1 : img_2, 366]];
    for (const [card, x] of cards) {
      Object.assign(card, { visible: true, x });
      Tween.from(card, { scaleX: 0, scaleY: 0, angle: -360 * TURNS }, SPIN, { delay: PAUSE, ease: 'sineOut', scope: this.scope });
    }
  }

  override onOpen(): void {
    super.onOpen();
    const { btn_close, img_jihuo, txt_close } = this.view;
    btn_close.noInput = true;
    // 300 + 500: the sound comes at 800 ms, when the spin ends, and closing works from 900 ms.
    this.scope.after(PAUSE + SPIN, () => this._app.playSound('sounds/fanfare.wav'));
    this.scope.after(CLOSABLE, () => {
      btn_close.noInput = false;
      img_jihuo.visible = txt_close.visible = true;
    });
  }
}
