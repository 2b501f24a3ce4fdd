import type { PaiShe_GJSYUI } from '../../../../ui';
import { MAX_FILM_NUM, MOVIE_SLOTS } from '../../../data/film/filmRules';
import { PLAYERDATA_STR_MOVIE_INFO } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { fitSheet } from '../../component/fitSheet';
import { softEdges } from '../../component/softEdges';
import { MovieInfoRender } from './MovieInfoRender';

/** Room for what is said above the list when the cinemas are full. */
const SAID = 78;
/** What makes room when the cinemas are full: a film that ends early, or the earnings of one that has ended. */
const END_ONE = '影院排片满啦，先让一部电影下映吧~';
const TAKE_ONE = '影院排片满啦，先领走放完影片的收益吧~';
/** Milliseconds that the server gets to say what the films have earned. */
const PAUSE = 1000;

/** All films in the cinemas, for a player who wants to shoot one more than there is room for. */
export class FilmGuaJiList extends Page<PaiShe_GJSYUI> {
  protected override scene = 'PaiShe_GJSYUI' as const;
  protected override _asset = [atlas('paishe')];

  private fit!: (unused?: number) => void;
  /** Stops waiting for the first film to end. */
  private stopCount = (): void => {};

  override init(): void {
    super.init();
    const { list, box_list, box_sheet, img_sheet } = this.view;
    list.makeCell = () => new MovieInfoRender(this._app);
    this.fit = fitSheet({ whole: box_sheet, papers: [img_sheet], list, raised: box_list });
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { network } = app;
    const { player } = this;
    view.list.visible = false;
    this.draw();
    for (let slot = 0; slot < MOVIE_SLOTS; slot++) {
      scope.text(player, PLAYERDATA_STR_MOVIE_INFO + slot, () => this.draw());
      if (player.GetMovieInfo(slot)) network.call_video_update(slot);
    }
    scope.after(PAUSE, () => {
      view.list.visible = true;
      softEdges(scope, view.list);
    });
  }

  private draw(): void {
    const { list, box_max, txt_max } = this.view;
    const films = this._app.filmMgr.showFilmInfo;
    // The last one has ended: there is room for any film now.
    if (!films.length) return this.close();
    box_max.visible = films.length >= MAX_FILM_NUM;
    this.stopCount();
    this.stopCount = this.scope.countDown(films[0].info.time, (left) => (txt_max.text = left ? END_ONE : TAKE_ONE));
    list.array = films;
    this.fit(box_max.visible ? 0 : SAID);
  }
}
