import type { PaiShe_DWJFUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { someLine } from '../../../data/film/filmNews';
import { item } from '../../../data/item';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { addSpark } from '../../component/levelRun';
import { CommonShowEff } from '../common/CommonShowEff';
import { showBlockPoints } from './blockPoints';

/** Milliseconds until somebody speaks. */
const PAUSE = 500;
/** Milliseconds until the points show. */
const POINTS = 600;
/** Milliseconds until it is said what is missing. */
const MISSING = 500;
/** Short texts of which one is said. */
const WORDS = [151, 153];
/** Where points fly: into the bar. */
const BAR = { x: 321, y: 276 };

/** Shows the points that the last film has brought for the city block, on their way into the bar. */
export class FilmJiFenAdd extends TyperPage<PaiShe_DWJFUI> {
  protected override scene = 'PaiShe_DWJFUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    for (const part of [view.box_lable, view.image_avacom, view.box0, view.box1, view.box_add]) part.visible = false;
    this.letClose(false);
    addSpark(scope, view.pro);
    scope.after(PAUSE, () => {
      for (const part of [view.box_lable, view.image_avacom]) appear(scope, part);
      this.typerTxt(someLine(MathU.randomRange(WORDS[0], WORDS[1])));
      scope.after(POINTS, () => this.showPoints());
    });
  }

  private showPoints(): void {
    const { scope, view, _app: app } = this;
    const { image_jifen: icon, txt_name: name, txt_gear: gear, pro: bar, box_per: rider, txt_per: points, txt_desc: missing } = view;
    const state = showBlockPoints(app, scope, { icon, name, gear, bar, rider, points, missing });
    if (!state) return this.letClose(true);
    view.box0.visible = view.box_add.visible = true;
    view.txt_add.text = `+${state.gained}`;
    scope.on(view.ani1, 'complete', () => {
      view.box_add.visible = false;
      app.uiRoot.top.moneyCommonEffect([item.points, state.gained], CommonShowEff.TYPE_GET_MONEY, view.image_add, { to: BAR });
      state.run();
      this.letClose(true);
      scope.after(MISSING, () => appear(scope, view.box1, { from: 2, duration: 400 }));
    });
    view.ani1.play();
  }

  private letClose(possible: boolean): void {
    this.view.btn_close.visible = this.view.txt_close.visible = possible;
  }
}
