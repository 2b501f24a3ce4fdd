import type { PaiShe_PSMBDCUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { FilmTargetResult } from '../../../data/film/filmRecords';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { PageDef } from '../../PageDef';
import { learnGenre, showExpectation, showGenre } from './genreLevel';
import { Path } from '../../../PathConst';

/** Pictures and words of a success, and of a near miss. */
const LOOKS = {
  won: { back: 'ui/tongyong/tu_di8.png', title: 'ui/paishe/tu_psmbdc.png', words: 235 },
  missed: { back: 'ui/paishe/tu_psmbdc2.png', title: 'ui/paishe/tu_psmbdc3.png', words: 236 },
} as const;
/** Milliseconds until the page comes in. */
const PAUSE = 100;
/** Milliseconds from then until the first target shows. */
const TARGET = 100;
/** Milliseconds from one target to the next. */
const NEXT = 200;
/** Milliseconds until the level of the genre moves. */
const LEVEL = 400;
/** Milliseconds until the rewards show. */
const REWARDS = 1100;

/** Whether the film has reached the targets of its script, and what was learned of its genre. */
export class FilmTargetComplete extends TyperPage<PaiShe_PSMBDCUI> {
  protected override scene = 'PaiShe_PSMBDCUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _needsData = true;

  private result!: FilmTargetResult;
  /** The film's attributes. */
  private _attriArr: readonly number[] = [];

  setData(result: FilmTargetResult, total: readonly number[]): void {
    this.result = result;
    this._attriArr = total;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, result } = this;
    const { back, title } = LOOKS[result.success ? 'won' : 'missed'];
    view.image_back.skin = back;
    view.image_title.skin = title;
    view.box_win.visible = result.success;
    view.btn_close.visible = view.box_target.visible = false;
    showGenre(app, scope, view, result);
    view.ani1.gotoAndStop(0);
    scope.after(PAUSE, () => view.ani1.play());
    scope.on(view.ani1, 'complete', () => this.tell());
    scope.add(() => void app.uiRoot.general.open(PageDef.FILM_COMPLETE_CON));
  }

  private tell(): void {
    const { scope, view, result } = this;
    this.typerTxt(L.GetLang(LOOKS[result.success ? 'won' : 'missed'].words));
    learnGenre(scope, view, result, { delay: LEVEL });
    this.showTargets();
    scope.after(REWARDS, () => {
      view.btn_close.visible = true;
      this.showAward();
    });
  }

  private showTargets(): void {
    const { scope, view, _app: app, _attriArr: total } = this;
    const targets = rewardsOf(app.filmMgr.filmTarget(this.player.GetCurFilmJuBenId()));
    const icons = numbered(view, 'image_attri');
    const values = numbered(view, 'txt_attri');
    const marks = numbered(view, 'image_enough');
    view.box_target.visible = true;
    const boxes = numbered(view, 'box_');
    showRow(boxes, targets.length);
    boxes.forEach((box, place) => {
      box.visible = false;
      const target = targets[place];
      if (!target) return;
      const { id: type, num: wanted } = target;
      const reached = Math.floor(total[type]);
      const enough = reached >= wanted;
      icons[place].skin = `${Path.ui}tongyong/item_${type}.png`;
      values[place].text = `${reached}/${wanted}`;
      values[place].color = TeaStyle.verdict(enough);
      marks[place].skin = `ui/tongyong/tu_gou${enough ? '' : 2}.png`;
      scope.after(TARGET + NEXT * place, () => {
        box.visible = true;
        appear(scope, marks[place], { from: 2.5 });
        app.playSound(`sounds/${enough ? 'won' : 'empty'}.wav`);
      });
    });
  }

  /** What was won comes first. Money only flies to its counter. */
  private showAward(): void {
    const { scope, view, _app: app, result } = this;
    app.uiRoot.topUnder.showReward(result.award, { isFly: false, closed: () => void (scope.open && showExpectation(app, scope, view)) });
  }
}
