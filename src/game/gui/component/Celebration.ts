import type { GameApp } from '../../../GameApp';
import type { Button, Label, Node, Picture, SceneView, Timeline } from '../../../engine';
import { atlas, Page } from '../base/Page';
import { PageDef } from '../PageDef';
import { appear } from './appear';
import { boast } from './boast';
import { RewardRow } from './rewards';
import { TextEff } from './TextEff';

/** Milliseconds until the emblem lands. */
const LANDING = 270;
/** Milliseconds until the rewards pop up. */
const REWARDS = 600;
/** Milliseconds for which the page stays at least. */
const STAY = 900;
/** From one reward to the next. */
const STEP = 90;
/** In which a number runs up. */
const COUNTING = 700;
/** From where the rewards fly to their places. */
const START = { x: 357, y: 600 };

/** What `celebration` of the kit puts into a scene, and its `winnings`. */
interface Festive extends SceneView {
  enter: Timeline;
  btn_close: Node;
  txt_close: Node;
  box_reward?: Node;
}

/** The celebrations of each game: the first one shows, the others wait for it to close. */
const queues = new WeakMap<GameApp, (() => void)[]>();

/**
 * A page in honour of a rise, a win or an unlock. Its scene is a `celebration` of the kit. When several open at once, they come one after another.
 *
 *     this.count(view.txt_level, 3, 4, 'Lv.{0}');
 *     this.reward([1, 100]);
 */
export abstract class Celebration<View extends Festive> extends Page<View> {
  protected override _asset = [atlas('celebration')];
  protected override _isTweenOpen = false;
  protected override _isClick_black = true;

  override open(key: number, previous?: Node): void {
    const { _app: app, scope } = this;
    // It would lie over what is celebrated.
    const tell = app.uiRoot.top.getPage(PageDef.COMMON_NENGLI_EFF)?.keepSecret();
    if (tell) scope.add(tell);
    const queue = queues.get(app) ?? [];
    queues.set(app, queue);
    // Its layer knows it from now on, as if it were loading.
    this.isOpened = true;
    const show = (): void => super.open(key, previous);
    queue.push(show);
    scope.add(() => {
      const shown = queue[0] === show;
      queue.splice(queue.indexOf(show), 1);
      const [next] = queue;
      if (shown && next) app.clock.later(queue, () => void (queue[0] === next && next()));
    });
    if (queue[0] === show) show();
  }

  override onOpen(): void {
    super.onOpen();
    this.enter();
    this.giveWay();
    this.scope.frame(this.giveWay);
  }

  private enter(): void {
    const { view, scope } = this;
    this.setClosable(false);
    scope.after(STAY, this.letClose);
    scope.after(LANDING, this.sound);
    view.enter.play();
  }

  /** What the player has won comes with the same answer of the server, and shows first. */
  private readonly giveWay = (): void => {
    const free = !this._app.uiRoot.topUnder.isOpened(PageDef.COMMON_REWARD_PAGE);
    if (free === this.visible) return;
    this.visible = free;
    if (free) this.enter();
  };

  private readonly letClose = (): void => this.setClosable(true);

  private readonly sound = (): void => void (this.visible && this._app.playSound('sounds/fanfare.wav'));

  private setClosable(may: boolean): void {
    this.view.btn_close.visible = this.view.txt_close.visible = may;
  }

  override onBlackSpriteClick(): void {
    if (this._view?.btn_close.visible) super.onBlackSpriteClick();
  }

  /** Lets a number run up in a label, with words around it such as "Lv.{0}". */
  protected count(label: Label, from: number, to: number, words = '{0}'): void {
    label.text = words.replace('{0}', `${from}`);
    this.scope.after(LANDING, () => TextEff.runNum_1(label, this.scope, from, to, COUNTING, words));
  }

  /** Lets the player tell friends of it by a card of a kind, where there are some. */
  protected share(button: Button, share: number): void {
    boast(this._app, this.scope, { view: this.view, button, share, delay: STAY });
  }

  /** Shows pairs of item and count in the cells of `winnings`. They fly to their places when the page closes. */
  protected reward(pairs: readonly number[] | null | undefined): void {
    const { view, scope, _app: app } = this;
    const row = new RewardRow(app, [...(view.box_reward?.children ?? [])] as Picture[]);
    row.show(pairs);
    row.grids
      .filter(({ visible }) => visible)
      .forEach((grid, place) => {
        // It grows from its middle.
        Object.assign(grid, { anchorX: 0.5, anchorY: 0.5, x: grid.x + grid.width / 2, y: grid.y + grid.height / 2 });
        appear(scope, grid, { delay: REWARDS + STEP * place });
      });
    scope.add(() => app.uiRoot.topUnder.showRewardEffect(pairs, START));
  }
}
