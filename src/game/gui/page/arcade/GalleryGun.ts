/*
 * Aims and fires the cannon, limits how often it shoots, and switches between its two rates. A
 * press goes through accepts and then fire, which turns the barrel at once but sends the shot a
 * moment later. The resting height of the barrel is read once at the start, and every later move
 * is counted from it. reset leaves the barrel lowered, so rise has to follow before a round is
 * played.
 */
import type { GameApp } from '../../../../GameApp';
import type { YouXiZhongXinUI } from '../../../../ui';
import { RATES, SHOT_PAUSE } from '../../../data/arcade/arcadeRules';
import { vipRow } from '../../../data/shop/vipRow';
import { Path } from '../../../PathConst';
import { appear } from '../../component/appear';
import type { PageScope } from '../../base/PageScope';
import type { GalleryField } from './GalleryField';

/** Milliseconds in which it draws breath. */
const BREATH = (1000 / 24) * 2;
/** From the foot of the barrel to its mouth. */
const LONG = 150;
/** Between the bullets of a shotgun. */
const FAN = Math.PI / 6;
/** Pixels by which the barrel sinks. */
const SINK = 130;
const NO_RATE = 224;
const TIP = 3000;
/** Barrel and carriage, by rate. */
const LOOKS = [
  ['tu_pao3', 'tu_pao4'],
  ['tu_pao1', 'tu_pao2'],
];

/** The cannon: it turns to where the finger is, and shoots popcorn. */
export class GalleryGun {
  /** Bullets a shot: 0 is the first rate. */
  private rateIndex = 0;
  private isChanging = false;
  private lastShot = 0;
  private readonly up: number;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: YouXiZhongXinUI,
    private readonly field: GalleryField,
  ) {
    // Has to be read while the barrel is at rest: read from a sunken one, every later height would
    // be off by SINK.
    this.up = view.image_Gun.y;
    scope.on(view.btn_ChangeRate, 'change', () => this.changeRate());
    // Puts the barrel back when the scope ends, so a gun made later on the same view reads the
    // same resting height.
    scope.add(() => Object.assign(view.image_Gun, { y: this.up, angle: 0 }));
  }

  get rate(): number {
    return RATES[this.rateIndex];
  }

  /** The first rate again, and the barrel down. */
  reset(): void {
    const { view } = this;
    this.rateIndex = 0;
    this.isChanging = false;
    view.btn_ChangeRate.selected = false;
    view.btn_ChangeRate.disabled = false;
    view.box_GunTips.visible = false;
    Object.assign(view.image_Gun, { y: this.up + SINK, angle: 0 });
    this.draw();
  }

  rise(done: () => void): void {
    this.scope.tween(this.view.image_Gun, { y: this.up }, 200, { ease: 'backOut', delay: 550, end: done });
  }

  sink(): void {
    this.view.image_Gun.angle = 0;
    this.scope.tween(this.view.image_Gun, { y: this.up + SINK }, 200, { ease: 'backIn' });
  }

  /** Whether a press counts now: nobody shoots faster, nor while the barrel is changed. */
  accepts(): boolean {
    // The absolute difference lets a shot through when the server clock jumps back by more than
    // the pause, instead of blocking until it has caught up.
    const now = this.app.sync.serverTimeBys;
    if (this.isChanging || Math.abs(now - this.lastShot) < SHOT_PAUSE) return false;
    // Stored before anybody looks at the bullets, so a press with too few of them starts the pause
    // as well.
    this.lastShot = now;
    return true;
  }

  /** Shoots at a point of the stage. */
  fire(at: { x: number; y: number }, shotgun: boolean): void {
    const { app, scope, view, field, rate } = this;
    // Takes the raised height, not the present one, so a barrel still in motion does not shift the
    // aim.
    const foot = view.box_Things.fromStage(view.box_Gun.toStage({ x: view.image_Gun.x, y: this.up }));
    const goal = view.box_Things.fromStage(at);
    const [dx, dy] = [goal.x - foot.x, goal.y - foot.y];
    // On its very foot it shoots straight up.
    const angle = dx || dy ? Math.atan2(dy, dx) : -Math.PI / 2;
    // The picture points up at angle 0, while atan2 counts from the right with y growing
    // downwards: straight up gives -90 + 90 = 0, to the right 0 + 90 = 90.
    view.image_Gun.angle = 90 + (angle * 180) / Math.PI;
    view.pao.play();
    app.playSound('sounds/shot.wav');
    const way = (turn: number) => ({ x: Math.cos(angle + turn), y: Math.sin(angle + turn) });
    // The rate was read at the press, so a change within these 83 ms does not alter this shot.
    scope.after(BREATH, () => {
      app.network.call_shooting_fire(rate);
      const { x, y } = way(0);
      field.fire({ x: foot.x + x * LONG, y: foot.y + y * LONG }, (shotgun ? [-FAN, 0, FAN] : [0]).map(way), shotgun);
    });
  }

  private draw(): void {
    const { view, rateIndex } = this;
    const [barrel, carriage] = LOOKS[rateIndex];
    view.label_Rate.text = `x${this.rate}`;
    view.image_Gun.skin = `${Path.ui}youxizhongxin/${barrel}.png`;
    view.image_GunBottom.skin = `${Path.ui}youxizhongxin/${carriage}.png`;
  }

  private changeRate(): void {
    const { app, scope, view } = this;
    const isAllowed = vipRow(app.player!.GetVip()).open_10gun > 0;
    if (!isAllowed || this.isChanging) {
      // Nothing changes here, so the button is set back to the rate that is in force.
      view.btn_ChangeRate.selected = this.rateIndex > 0;
      if (!isAllowed) app.uiRoot.topUnder.showTipById(NO_RATE);
      return;
    }
    // Swaps 0 and 1. The new rate counts from here, though its pictures come later in draw; until
    // changed runs, accepts refuses presses.
    this.rateIndex = 1 - this.rateIndex;
    this.isChanging = true;
    view.btn_ChangeRate.disabled = true;
    view.image_Gun.angle = 0;
    const { box_Gun: gun, image_Gun: barrel } = view;
    // Must be the resting height: isChanging holds off another change until the barrel is up after
    // 450 ms, and the box is back after 200.
    const rest = gun.y;
    scope.tween(barrel, { y: this.up + SINK }, 200, {
      ease: 'backIn',
      end: () =>
        scope.tween(gun, { y: rest + gun.height }, 200, {
          ease: 'sineOut',
          // The pictures are swapped while the box is lowered by its own height. The barrel comes
          // up last, so its end unlocks the gun.
          end: () => {
            this.draw();
            scope.tween(gun, { y: rest }, 200, { ease: 'sineOut' });
            scope.tween(barrel, { y: this.up }, 200, { ease: 'backOut', delay: 250, end: () => this.changed() });
          },
        }),
    });
  }

  private changed(): void {
    const { scope, view } = this;
    this.isChanging = false;
    view.btn_ChangeRate.disabled = false;
    if (!this.rateIndex) return;
    appear(scope, view.box_GunTips);
    scope.after(TIP, () => scope.tween(view.box_GunTips, { scaleX: 0, scaleY: 0 }, 300, { ease: 'backIn', end: () => (view.box_GunTips.visible = false) }));
  }
}
