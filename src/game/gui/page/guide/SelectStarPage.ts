import { Tween } from '../../../../engine';
import type { XinShouYinDao_MXXZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { FIRST_STARS } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { BIT_GUIDE_STAR } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { Path } from '../../../PathConst';

/** Somebody who is chosen is so large. */
const LARGE = 1.1;
/** Milliseconds in which they grow. */
const GROWTH = 300;
const NOBODY = 426;
/** Milliseconds after which no card comes any more. */
const ALONE = 1000;

/** A new player signs the first star: one of four who stand side by side. */
export class SelectStarPage extends Page<XinShouYinDao_MXXZUI> {
  protected override scene = 'XinShouYinDao_MXXZUI' as const;
  protected override _asset = [atlas('xinshouyindao')];
  protected override _isModal = false;
  protected override _isTweenOpen = false;

  /** Who stands there, and the text about each of them. */
  private readonly _star_tips = [422, 423, 424, 425] as const;
  /** The place that was tapped last, -1 for none. */
  private _select = -1;
  private figures: AvatarUIShow[] = [];

  override init(): void {
    super.init();
    // The town lies behind it.
    this._mouseThrough = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    this.figures = this.cells.map((cell, place) => {
      const row = Template.getStarTempById(FIRST_STARS[place])!;
      cell.image_guang.visible = cell.box_d.visible = false;
      cell.image_type.skin = `${Path.ui}tongyong/tu_guoqi${row.base[0]}.png`;
      cell.txt_name.text = row.name;
      cell.txt_d.text = L.GetLang(this._star_tips[place]);
      scope.pick(cell, () => this.onViewClick(place));
      const figure = cell.image_ava.addChild(new AvatarUIShow(app));
      figure.loadSkeleton(row.id, 91, 243, { poses: false });
      return figure;
    });
    scope.click(this.view.btn_sign, () => this.onSigh());
    // The star's card takes its place. When the line breaks before that, the page goes alone.
    scope.marked(BIT_GUIDE_STAR, () => scope.after(ALONE, () => this.close()));
  }

  private get cells() {
    return numbered(this.view, 'star');
  }

  private onViewClick(place: number): void {
    const { cells, scope } = this;
    const before = cells[this._select];
    if (before) {
      before.image_guang.visible = false;
      Tween.stop(before);
      scope.tween(before, { scaleX: 1, scaleY: 1 }, GROWTH, { ease: 'sineOut' });
    }
    this._select = place;
    const cell = cells[place];
    cell.image_guang.visible = true;
    Tween.stop(cell);
    cell.setScale(1);
    scope.tween(cell, { scaleX: LARGE, scaleY: LARGE }, GROWTH, { ease: 'sineOut' });
    this.figures[place].action = AvatarUIShow.POSE;
  }

  /** The page closes when the star has signed. */
  private onSigh(): void {
    if (this._select < 0) this._app.uiRoot.topUnder.showTip(L.GetLang(NOBODY));
    else this._app.network.call_yindao_star(FIRST_STARS[this._select]);
  }
}
