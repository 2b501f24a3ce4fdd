import type { MingXing_XCUI } from '../../../../ui';
import { StarRoster } from '../../../managers/StarRoster';
import { atlas, Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { StarRender } from './StarRender';

/** Who keeps the shelved ones company. */
const EXTRA = 1;
/** With more cells they would be seen without a head. */
const SEEN = 3;
/** Cells that slide in, the way each has to go, and its time. */
const SLIDING = 5;
const WIDTH = 650;
const SLIDE = 300;
const STEP = 80;
const MOST = 100;

/** The stars who are on the shelf. A tap on one asks whether they shall work again. */
export class StarXueCangListPage extends Page<MingXing_XCUI> {
  protected override scene = 'MingXing_XCUI' as const;
  protected override _asset = [atlas('mingxingxinxi'), atlas('mingxingliebiao'), atlas('huizhang')];
  protected override _isTweenOpen = false;
  protected override _avaID = EXTRA;

  override init(): void {
    super.init();
    this.view.list_star.cellClass = StarRender;
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.on(this._app.starMgr, StarRoster.CHANGED, () => this.fill());
    this.fill();
    softEdges(this.scope, this.view.list_star);
  }

  private fill(): void {
    const { view, scope } = this;
    const stars = this._app.starMgr.starXueCangList;
    view.txt_count.text = `${stars.length}/${MOST}`;
    view.box_list.visible = stars.length > 0;
    view.box_empty.visible = !stars.length;
    view.image_avacom.visible = stars.length <= SEEN;
    view.list_star.array = stars;
    view.list_star.cells.slice(0, SLIDING).forEach((cell, place) => {
      cell.x = -WIDTH / 2;
      scope.tween(cell, { x: WIDTH / 2 }, SLIDE, { ease: 'sineOut', delay: STEP * place });
    });
  }
}
