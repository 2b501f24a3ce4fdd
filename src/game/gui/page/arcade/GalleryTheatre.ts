import { Tween, type Skin } from '../../../../engine';
import type { YouXiZhongXinUI } from '../../../../ui';
import { ORDINARY } from '../../../data/arcade/arcadeRules';
import { RefAsset } from '../../../data/RefAsset';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';

/** Ropes come in from the sides: where each starts and rests. */
const ROPES = [
  { from: { x: 724, y: 254 }, to: { x: -86, y: 324 } },
  { from: { x: -900, y: 453 }, to: { x: -86, y: 511 } },
];
const WIDE = 720;
/** For each kind of round, while it is played; then for each before it. */
const GROUNDS = [1, 2, 3, 4].map((ground): Skin => `${Path.ui}youxizhongxin/tu_di${ground}.jpg`);

/** What a round is played in: the background of its kind, the ropes, and the page's own bar below, which makes way for the cannon. */
export class GalleryTheatre {
  /** The kind of round whose background shows; 0 before the first. */
  private shown = 0;

  constructor(
    private readonly scope: PageScope,
    private readonly view: YouXiZhongXinUI,
  ) {
    for (const ground of GROUNDS) scope.hold(RefAsset.Get(ground));
  }

  private get ropes() {
    return [this.view.image_Line1, this.view.image_Line2];
  }

  /** Shows the theatre of a kind of round: before one its curtain is drawn. */
  show(mode: number, plays: boolean): void {
    const { scope, view, shown } = this;
    const grounds = [view.image_BG1, view.image_BG2];
    grounds.forEach((ground, place) => (ground.skin = GROUNDS[place + (plays ? 0 : 2)]));
    view.image_TiaoFu.visible = plays;
    if (shown === mode) return;
    this.shown = mode;
    const [next, old] = mode === ORDINARY ? grounds : [...grounds].reverse();
    for (const ground of grounds) Tween.stop(ground);
    if (!shown) {
      next.x = 0;
      old.x = WIDE;
      return;
    }
    const side = mode > shown ? WIDE : -WIDE;
    next.x = side;
    scope.tween(next, { x: 0 }, 400, { ease: 'sineOut' });
    scope.tween(old, { x: -side }, 400, { ease: 'sineOut' });
  }

  /** The ropes slide in; then prizes can come. */
  bringRopes(mode: number, delay: number, ready: () => void): void {
    const { scope } = this;
    this.hideRopes();
    this.ropes.forEach((rope, place) => {
      rope.skin = `ui/youxizhongxin/tu_shengzi${mode === ORDINARY ? '' : 2}.png`;
      scope.tween(rope, ROPES[place].to, 300, { ease: 'backOut', delay: delay + 100 * place });
    });
    scope.after(delay + 100, ready);
  }

  hideRopes(): void {
    this.ropes.forEach((rope, place) => {
      Tween.stop(rope);
      Object.assign(rope, ROPES[place].from);
    });
  }

  takeRopes(): void {
    this.ropes.forEach((rope, place) => this.scope.tween(rope, ROPES[place].from, 300, { ease: 'backIn', delay: 200 + 100 * place }));
  }

  /** The page's own bar comes and goes. */
  moveBar(shows: boolean): void {
    const { box_bottom: bar } = this.view;
    if (bar.visible === shows) return;
    Tween.finish(bar);
    const away = { y: bar.y + bar.height + 60 };
    if (shows) {
      bar.visible = true;
      Tween.from(bar, away, 450, { ease: 'sineOut' });
      return;
    }
    const rest = bar.y;
    this.scope.tween(bar, away, 400, { ease: 'sineOut', end: () => Object.assign(bar, { visible: false, y: rest }) });
  }

  shake(): void {
    const { box_Things: things } = this.view;
    Tween.stop(things);
    things.x = 6;
    this.scope.tween(things, { x: 0 }, 150, { ease: 'elasticOut' });
  }
}
