import type { PaiShe_PSMBDCUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { FilmTargetResult } from '../../../data/film/filmRecords';
import { genrePlace } from '../../../data/film/filmRules';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { rewardsOf, type Reward } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { PageDef } from '../../PageDef';
import { learnGenre, showExpectation, showGenre } from './genreLevel';
import { Path } from '../../../PathConst';

/** Pictures of a success, and of a miss. */
const LOOKS = {
  won: { back: 'ui/tongyong/tu_di8.png', title: 'ui/paishe/tu_psmbdc.png' },
  missed: { back: 'ui/paishe/tu_psmbdc2.png', title: 'ui/paishe/tu_psmbdc3.png' },
} as const;
/** Words for a success, and for a film that lacks only a little: this part of a target it has reached. */
const WON = 235;
const NEARLY = 236;
const NEAR = 0.8;
/** What helps a film that lacks more: a lesson of its cast, by the quest that shows it, or another choice. */
const lessons = { 1: '训练明星就能补上！', 2: '让明星进修就能补上！' };
const hints = { genre: '下次试试推荐的类型！', cast: '下次换个剧本或演员！' };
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
    this.typerTxt(result.success ? L.GetLang(WON) : this.explain());
    learnGenre(scope, view, result, { delay: LEVEL });
    this.showTargets();
    scope.after(REWARDS, () => {
      view.btn_close.visible = true;
      this.showAward();
    });
  }

  private get targets(): Reward[] {
    return rewardsOf(this._app.filmMgr.filmTarget(this.player.GetCurFilmJuBenId()));
  }

  /** What was missing most, and what helps the next time. */
  private explain(): string {
    const { filmMgr, starMgr } = this._app;
    const { castLesson } = filmMgr;
    const { player } = this;
    const part = ({ id, num }: Reward): number => this._attriArr[id] / num;
    const [weakest] = this.targets.sort((one, other) => part(one) - part(other));
    if (!weakest || part(weakest) >= NEAR) return L.GetLang(NEARLY);
    const suits = genrePlace(Template.getJubenTempById(player.GetCurFilmJuBenId())!, player.GetCurFilmJuBenLike()) === 0;
    return `${starMgr.getAttrLable(weakest.id)}还差不少，${castLesson ? lessons[castLesson] : hints[suits ? 'cast' : 'genre']}`;
  }

  private showTargets(): void {
    const { scope, view, _app: app, _attriArr: total, targets } = this;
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
