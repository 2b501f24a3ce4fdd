/*
 * Shows what a film did for its genre, with the entrance animation running before learnGenre does
 * its part. setData has to store the result first, because onOpen reads it at once. The close
 * button stays hidden until the end callback handed to learnGenre shows it together with the
 * expectation.
 */
import type { PaiShe_PSMBDC2UI } from '../../../../ui';
import type { FilmTargetResult } from '../../../data/film/filmRecords';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { learnGenre, showExpectation, showGenre } from './genreLevel';

/** Milliseconds until the page comes in. */
const PAUSE = 100;

/** What was learned of the film's genre, for a script that sets no targets. */
export class FilmTargetNoComplete extends Page<PaiShe_PSMBDC2UI> {
  protected override scene = 'PaiShe_PSMBDC2UI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _needsData = true;

  private result!: FilmTargetResult;

  setData(result: FilmTargetResult): void {
    this.result = result;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, result } = this;
    const end = (): void => {
      view.btn_close.visible = true;
      showExpectation(app, scope, view);
    };
    view.btn_close.visible = false;
    showGenre(app, scope, view, result);
    // Holds the animation at its start during the pause, so that the later play begins from the
    // first frame.
    view.ani1.gotoAndStop(0);
    scope.after(PAUSE, () => view.ani1.play());
    scope.on(view.ani1, 'complete', () => learnGenre(scope, view, result, { end }));
    scope.add(() => void app.uiRoot.general.open(PageDef.FILM_COMPLETE_CON));
  }
}
