import type { Node } from '../../../engine';
import type { DuanWei_HSUI } from '../../../ui';
import { Template } from '../../data/Template';
import { atlas } from '../base/Page';
import { TyperPage } from '../base/TyperPage';
import { Barrage } from './Barrage';

/** Row of what the audience shouts. */
const SHOUTS = 285;

/** What every scene of a showdown has. */
type Stage = Node & Pick<DuanWei_HSUI, 'ani1' | 'ani2' | 'ani3' | 'shibai' | 'box_ava' | 'box_fail' | 'box_barrage' | 'btn_close1' | 'txt_close'>;

/** Two sides at the box office, and who has won. A tap goes on when everything was seen. */
export abstract class Showdown<View extends Stage> extends TyperPage<View> {
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;
  /** The player is on the stage: the assistant has the last word. */
  protected override _avaID = 'zhuli';

  private showEnd = false;

  /** Plays a win or a defeat, at whose end the player reads some words. */
  protected perform(lost: boolean, words: string): void {
    const { view, scope } = this;
    view.txt_close.visible = view.box_ava.visible = false;
    view.box_fail.visible = lost;
    scope.tap(view.btn_close1, () => void (this.showEnd && this.leave()));
    const finish = (): void => this.finish(lost, words);
    if (lost) this._app.playSound('sounds/flop.wav');
    if (lost) {
      this.decide(lost);
      return this.play(view.shibai, finish);
    }
    this._app.playSound('sounds/fanfare.wav');
    this.play(view.ani1, () => {
      this._app.playSound('sounds/fanfare.wav');
      view.ani3.play({ loop: true });
      this.decide(lost);
      this.play(view.ani2, finish);
    });
  }

  /** Now everybody sees who has won. */
  protected decide(_lost: boolean): void {}

  /** The player has seen it. */
  protected leave(): void {
    this.close();
  }

  private play(animation: Stage['ani1'], end: () => void): void {
    this.scope.on(animation, 'complete', end);
    animation.play();
  }

  private finish(lost: boolean, words: string): void {
    const { view } = this;
    view.box_ava.visible = view.txt_close.visible = this.showEnd = true;
    this.typerTxt(`${words} `);
    if (!lost) new Barrage(view.box_barrage, (Template.getPhb_goodTempById(SHOUTS)?.word ?? '').split('|')).start(this.scope);
  }
}
