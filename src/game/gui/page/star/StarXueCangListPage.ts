import type { MingXing_XCUI } from '../../../../ui';
import { StarRoster } from '../../../managers/StarRoster';
import { atlas, Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { StarRender } from './StarRender';

/** Who keeps the shelved ones company. */
const EXTRA = 1;
/** With more cells they would be seen without a head. */
const SEEN = 3;
const MOST = 100;

/** The stars who are on the shelf. A tap on one asks whether they shall work again. */
export class StarXueCangListPage extends Page<MingXing_XCUI> {
  protected override scene = 'MingXing_XCUI' as const;
  protected override _asset = [atlas('mingxingxinxi'), atlas('mingxingliebiao'), atlas('huizhang')];
  protected override _isTweenOpen = false;
  protected override _avaID = EXTRA;

  override init(): void {
    super.init();
    this.view.list_star.makeCell = () => new StarRender(this._app);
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
    slideCells(scope, view.list_star);
  }
}
