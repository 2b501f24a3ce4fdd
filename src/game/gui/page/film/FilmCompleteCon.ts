import type { PaiShe_SQUI } from '../../../../ui';
import { remarkOn } from '../../../data/film/filmNews';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { filmSet } from './filmSet';
import { finishedFilm } from './finishedFilm';

/** Milliseconds until the clap. */
const PAUSE = 500;
/** Milliseconds for which the page stays at most. */
const LONGEST = 5000;
/** The press may write about a film that is finished. */
const FINISHED = 1;

/** The last clap: the shooting is over, and the director is moved. */
export class FilmCompleteCon extends TyperPage<PaiShe_SQUI> {
  protected override scene = 'PaiShe_SQUI' as const;
  private readonly set = filmSet(this._app);
  protected override _asset = [atlas('paishe'), this.set];
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    view.image_back.skin = this.set;
    for (const part of [view.box1, view.box_ava, view.btn_close]) part.visible = false;
    scope.after(PAUSE, () => {
      // What the second half brings is not there yet.
      view.ani2.gotoAndStop(0);
      view.box1.visible = true;
      view.ani1.play();
    });
    scope.on(view.ani1, 'event', () => this._app.playSound('sounds/clap.wav'));
    scope.on(view.ani1, 'complete', () => {
      view.ani2.play();
      this._app.playSound('sounds/applause.wav');
    });
    scope.on(view.ani2, 'complete', () => this.speak());
    scope.after(LONGEST, () => this.close());
    scope.add(() => this._app.filmMgr.openNewsAfterSq(FINISHED));
  }

  private speak(): void {
    const { scope, view } = this;
    view.box_ava.visible = view.btn_close.visible = true;
    for (const part of [view.box_label, view.image_avacom]) appear(scope, part);
    const film = finishedFilm(this._app);
    if (film) this.typerTxt(remarkOn(film.result, 0));
  }
}
