/*
 * Fills the view once when it opens and leaves the next step to its scope, which opens the page
 * under FILM_FIRST_SHOW, so no button handler is needed here.
 */
import type { PaiShe_YXSYUI } from '../../../../ui';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { showFilmCinemas } from './filmCinemas';

/** Announces the cinemas that show the film. The premiere follows. */
export class FilmYuanXIanPage extends Page<PaiShe_YXSYUI> {
  protected override scene = 'PaiShe_YXSYUI' as const;
  protected override _asset = [atlas('paishe')];

  override onOpen(): void {
    super.onOpen();
    showFilmCinemas(this._app, this.view);
    this.scope.add(() => void this._app.uiRoot.general.open(PageDef.FILM_FIRST_SHOW));
  }
}
