import type { PaiShe_GZPJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { audienceComments, type AudienceComment } from '../../../data/film/filmNews';
import { atlas, Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { AudienceCommentRender } from './AudienceCommentRender';
import { finishedFilm, showScore } from './finishedFilm';
import { showPoster } from '../../component/scriptCard';

/** Milliseconds until the film shows. */
const PAUSE = 400;
/** Milliseconds from one comment to the next. */
const NEXT = 300;
/** Milliseconds in which a comment slides in. */
const SLIDE = 350;
/** Height of a comment, and where it comes from. */
const STEP = 145;

/** What the audience thinks of the film. */
export class FilmAudienceRating extends Page<PaiShe_GZPJUI> {
  protected override scene = 'PaiShe_GZPJUI' as const;
  protected override _asset = [atlas('paishe')];

  private ratingArr: AudienceComment[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    for (const part of [view.box_0, view.box_1, view.box_qidai, view.btn_sure]) part.visible = false;
    const film = finishedFilm(app);
    if (film) {
      showPoster(app, view.img_film, view.txt_film, film);
      view.lab_name.text = app.filmMgr.filmName;
      view.lab_score.text = `${film.result.score}`;
      showScore(view, film.result.score);
      this.ratingArr = audienceComments(film.result);
    }
    view.lab_forward.text = L.GetLang(173) + app.filmMgr.curQiDaiName;
    view.ani1.gotoAndStop(0);
    scope.after(PAUSE, () => {
      view.box_0.visible = view.box_1.visible = true;
      view.ani1.play();
    });
    scope.on(view.ani1, 'complete', () => this.comment(0));
    scope.on(view.ani2, 'complete', () => (view.btn_sure.visible = true));
    scope.click(view.btn_sure, () => this.close());
    // Nothing behind the page hears a tap on it.
    scope.tap(view.box_root, () => {});
    scope.add(() => void app.uiRoot.general.open(PageDef.FILM_PIAOFANG_PAGE));
  }

  /** Brings in one comment after the other, and then a way on. */
  private comment(place: number): void {
    const { scope, view, ratingArr } = this;
    const data = ratingArr[place];
    if (!data) {
      softEdges(scope, view.panel_rating);
      view.box_qidai.visible = true;
      return view.ani2.play();
    }
    const cell = view.panel_rating.addChild(new AudienceCommentRender(this._app));
    cell.dataSource = data;
    cell.moveTo(-cell.width / 2, STEP * (place + 0.5));
    scope.tween(cell, { x: cell.width / 2 }, SLIDE, { ease: 'sineOut' });
    this._app.playSound('sounds/tick.wav');
    scope.after(NEXT, () => this.comment(place + 1));
  }
}
