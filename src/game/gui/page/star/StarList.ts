import { Picture } from '../../../../engine';
import type { MingXingUI } from '../../../../ui';
import { StarRoster } from '../../../managers/StarRoster';
import { Star } from '../../../object/Star';
import { PLAYERDATA_INT_UINT160 } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { attach } from '../../base/attach';
import { buyPlace } from './buyPlace';
import { StarRender } from './StarRender';

/** Milliseconds between accepted taps. */
const PAUSE = 200;

/** The stars who work for the player, and a way to more. */
export class StarList extends TabBox<MingXingUI> {
  /** How many there were when they were counted last. */
  private count = 0;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_mine);
    view.box_mine_head.visible = true;
    scope.add(() => (view.box_mine_head.visible = false));
    view.list_star.makeCell = () => new StarRender(app);
    scope.click(view.btn_grid, () => void (scope.accepts(PAUSE) && buyPlace(app)));
    scope.click(view.btn_xuecang, () => void (scope.accepts(PAUSE) && app.uiRoot.general.open(PageDef.STAR_CUECANG, undefined, { previous: view })));
    scope.on(app.starMgr, StarRoster.CHANGED, () => this.fill());
    scope.slot(app.player, PLAYERDATA_INT_UINT160, () => this.showCount());
    this.count = app.starMgr.starList.length;
    view.txt_count.text = '';
    this.fill();
    this.reveal();
    softEdges(scope, view.list_star);
    this.enter();
  }

  override onReconnect(): void {
    this.fill();
  }

  private fill(): void {
    const { starMgr } = this._app;
    this._view.list_star.array = [...starMgr.starList, new Star(this._app, 0)];
    this.showCount();
  }

  /** Begins at the first star who can be improved: they may have called the player here from far down. */
  private reveal(): void {
    const { starMgr } = this._app;
    const { list_star } = this._view;
    const place = starMgr.starList.findIndex((star) => starMgr.canImprove(star));
    if (place >= 0 && !list_star.cell(place)) list_star.scrollToIndex(place);
  }

  /** Cells come in from the left one after the other, then what waits on them pops up. */
  private enter(): void {
    const { scope } = this;
    const { list_star } = this._view;
    for (const cell of list_star.cells as StarRender[]) cell.view.box_red.visible = false;
    slideCells(scope, list_star, {
      end: (cell: StarRender) => {
        cell.view.box_red.visible = true;
        for (const point of cell.redPoints) if (point.visible) appear(scope, point);
      },
    });
  }

  private showCount(): void {
    const { scope, _view: view, _app: app } = this;
    const count = app.starMgr.starList.length;
    const text = `${count}/${this.player.GetStarGrid()}`;
    if (text === view.txt_count.text) return;
    view.txt_count.text = text;
    appear(scope, view.txt_count, { duration: 800, ease: 'elasticOut' });
    if (count < this.count) this.flyToShelf();
    this.count = count;
  }

  /** Somebody was shelved: a light goes where they are now. */
  private flyToShelf(): void {
    const { scope, _view: view, _app: app } = this;
    const light = view.addChild(Object.assign(new Picture('scene/common/tu_lizi.png'), { x: 350, y: 620, anchorX: 0.5, anchorY: 0.5, noInput: true }));
    scope.add(() => light.destroy());
    scope.tween(light, { x: 355, y: 60 - app.top_offsetY }, 700, {
      end: () => {
        light.destroy();
        appear(scope, view.btn_xuecang, { from: 2 });
      },
    });
  }
}
