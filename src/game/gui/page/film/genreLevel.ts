import type { Label, Node, Picture, ProgressBar } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import type { FilmTargetResult } from '../../../data/film/filmRecords';
import { shownGenreLevel } from '../../../data/film/filmRules';
import { RefSound } from '../../../data/RefSound';
import { Template } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { addSpark, runLevels } from '../../component/levelRun';
import { Path } from '../../../PathConst';

/** What shows how well the player knows a genre, and how much the audience looks forward to a film. */
interface GenreView {
  image_head: Picture;
  image_type: Picture;
  txt_exp: Label;
  txt_per: Label;
  txt_p_exp: Label;
  pro: ProgressBar;
  box_per: Node;
  box_qidai: Node;
  txt_qidai: Label;
  txt_exp_qidai: Label;
  pro_qidai: ProgressBar;
}

/** Nobody knows a genre better. */
const TOP = 31;
/** Where the gain rides along the bar. */
const RIDE = { x: 44, width: 317 };
const GROWTH = 300;
/** What a level needs that no table knows. */
const NEED = 150;

const needOf = (level: number): number => Template.getType_expTempById(level)?.exp ?? NEED;

/** Shows the genre as it was before the film. */
export function showGenre(app: GameApp, scope: PageScope, view: GenreView, { old_lv, add_exp }: FilmTargetResult): void {
  view.image_head.skin = `${Path.ui}tongyong/item_leixing${app.player!.GetCurFilmJuBenLike() - 1}.png`;
  view.txt_per.text = `+${add_exp}`;
  view.pro.visible = view.box_qidai.visible = false;
  showLevel(view, shownGenreLevel(old_lv));
  addSpark(scope, view.pro);
  scope.on(view.pro, 'change', () => ride(view));
}

/** Lets the bar run to where the film has brought it, after so many milliseconds. */
export function learnGenre(scope: PageScope, view: GenreView, result: FilmTargetResult, { delay = 0, end }: { delay?: number; end?: () => void } = {}): void {
  const [from, to] = [shownGenreLevel(result.old_lv), shownGenreLevel(result.new_lv)];
  const need = needOf(from);
  const count = (exp: number, all: number): void => void (view.txt_p_exp.text = `${exp}/${all}`);
  view.pro.visible = true;
  if (result.old_lv >= TOP && result.new_lv >= TOP) {
    count(need, need);
    view.pro.value = 1;
    view.box_per.visible = false;
    return end?.();
  }
  view.pro.value = result.old_exp / need;
  count(result.old_exp, need);
  ride(view);
  const rise = (level: number): void => {
    showLevel(view, level);
    if (level === from) return;
    appear(scope, view.image_type, { from: 2.2 });
    RefSound.Get('sounds/target.wav')?.playSound();
  };
  const run = (): void => runLevels(scope, view.pro, { from, to, exp: result.new_exp, needOf, level: rise, moved: count, end });
  if (delay) scope.after(delay, run);
  else run();
}

/** Shows how much the audience looks forward to the film by now. */
export function showExpectation({ player, filmMgr }: GameApp, scope: PageScope, view: GenreView): void {
  const expectation = player!.GetCurExpectation();
  const top = filmMgr.curQiDaiTotalNum;
  view.box_qidai.visible = true;
  view.txt_qidai.text = filmMgr.curQiDaiName;
  view.txt_exp_qidai.text = `${expectation}/${top}`;
  view.pro_qidai.value = 0;
  scope.tween(view.pro_qidai, { value: Math.min(1, expectation / top) }, GROWTH, { ease: 'sineOut' });
}

function showLevel({ txt_exp, image_type }: GenreView, level: number): void {
  txt_exp.text = `LV.${level}`;
  image_type.skin = `${Path.ui}paishe/${Template.getType_expTempById(level)?.photo ?? 'tu_lxdj1'}.png`;
}

function ride({ box_per, pro }: GenreView): void {
  box_per.x = RIDE.x + RIDE.width * pro.value;
}
