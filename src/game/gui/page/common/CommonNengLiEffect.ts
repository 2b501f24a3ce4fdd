import type { component } from '../../../../ui';
import { Overlay } from '../../base/Overlay';

/** Milliseconds for which a change shows. */
const SHOWN = 1500;
/** Milliseconds in which it is counted. */
const COUNTED = 1000;
/** Milliseconds from one step to the next. */
const STEP = 20;
/** After a change somebody has so many milliseconds to say that it is still a secret. */
const MOMENT = 50;
/** Where the number begins, and the room between it and the arrow. */
const LEFT = 65;
const GAP = 10;
/** The room that the arrow takes, up to the edge. */
const ROOM = 58;

/** Shows over everything how the ability of the player's stars rises or falls. It is open as long as the player is in the game. */
export class CommonNengLiEffect extends Overlay<component.T_NLUI> {
  protected override scene = 'component.T_NLUI' as const;
  override noInput = true;

  private shown = 0;
  private goal = 0;
  private perStep = 0;
  private isPlaying = false;
  /** What shows at present, what is still to be told, and how many keep it secret. */
  private told: { value: number; old: number } | undefined;
  private untold: { value: number; old: number } | undefined;
  private secrets = 0;

  override init(): void {
    super.init();
    this.view.box_nl.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.every(STEP, () => void (this.isPlaying && this.count()));
  }

  /** Counts from the old value to the new one. */
  setData(value: number, old: number): void {
    if (!this._view) return;
    if (!value) return this.rest();
    this.untold = { value, old: this.untold?.old ?? old };
    this.scope.after(MOMENT, this.tell);
  }

  /**
   * Tells nothing of a change whose cause the player is still to learn, until the returned function is called, once.
   * One that shows already goes, and comes again then.
   */
  keepSecret(): () => void {
    this.secrets++;
    if (this.isPlaying && this.told) {
      this.untold = { ...this.told, ...(this.untold && { value: this.untold.value }) };
      this.rest();
    }
    return () => {
      this.secrets--;
      this.tell();
    };
  }

  private readonly tell = (): void => {
    if (!this.untold || this.secrets || !this.isOpened) return;
    const { value, old } = (this.told = this.untold);
    this.untold = undefined;
    const { box_nl, img_bg, txt_nl, mc_up, mc_down, chuxian } = this.view;
    if (!this.isPlaying) chuxian.play();
    this.isPlaying = true;
    box_nl.visible = true;
    // The arrow has its place behind the larger number, and does not tremble while the other one runs.
    txt_nl.text = `${Math.max(value, old)}`;
    mc_up.x = mc_down.x = LEFT + txt_nl.textWidth + GAP;
    box_nl.width = img_bg.width = mc_up.x + ROOM;
    mc_up.visible = value > old;
    if (mc_up.visible) this._app.playSound('sounds/crit.wav');
    mc_down.visible = !mc_up.visible;
    this.goal = value;
    this.perStep = (value - old) / Math.ceil(COUNTED / STEP);
    this.show(old);
    this.scope.after(SHOWN, this.rest);
  };

  private count(): void {
    const next = this.shown + this.perStep;
    this.show(this.perStep > 0 ? Math.min(next, this.goal) : Math.max(next, this.goal));
  }

  private show(value: number): void {
    this.shown = value;
    this.view.txt_nl.text = `${Math.round(value)}`;
  }

  private readonly rest = (): void => {
    this.isPlaying = false;
    this.scope.clear(this.rest);
    this.view.box_nl.visible = false;
  };
}
