/*
 * Lists the player's stars who are not in the cast of the current film and sends the chosen one
 * over the network. Opening the page fills the list. A choice arrives as an event of filmMgr,
 * which sets starId, shows the figure and the name, and redraws the cells. Confirming sends
 * starId, and the last callback of that request closes the page.
 */
import type { PaiShe_ZRJCUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EXTRA } from '../../../data/film/filmCast';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { FilmMgr } from '../../../managers/FilmMgr';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { appearCells } from './appearCells';
import { ChosenStar } from './ChosenStar';
import { SelectRender, type CastCandidate } from './SelectRender';

/**
 * Id of the tip for a player who confirms without a choice.
 */
const CHOOSE_FIRST = 169;

/** Lets the player send one more of their stars into the film, beside the cast. */
export class FilmAddOneStar extends Page<PaiShe_ZRJCUI> {
  protected override scene = 'PaiShe_ZRJCUI' as const;
  protected override _asset = [atlas('paishe')];

  /** The chosen star; 0 for none. */
  starId = 0;
  private chosen!: ChosenStar;

  override init(): void {
    super.init();
    this.view.list.makeCell = () => new SelectRender(this._app);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.chosen = new ChosenStar(app, scope, view.image_ava);
    view.txt_name.text = '';
    const script = Template.getJubenTempById(this.player.GetCurFilmJuBenId());
    if (!script) return;
    scope.on(app.filmMgr, FilmMgr.SELECT_STAR_EVENT, (_role: number, star: number) => this.setInfo(star));
    scope.click(view.btn_sure, () => this.confirm());
    const cast = readRecord<number[]>(this.player.GetFilmStarInfo()) ?? [];
    const free = app.starMgr.starList.filter(({ starId }) => !cast.includes(starId));
    // When every star is already cast, the list holds a single star made from EXTRA instead of
    // staying empty.
    const stars = free.length ? free : [app.starMgr.creatNewStar(EXTRA)];
    view.list.array = stars.map((star): CastCandidate => ({ star, jun_temp: script, pos_info: [], pos: -1 }));
    appearCells(scope, view.list);
  }

  private setInfo(star: number): void {
    const { view, _app: app } = this;
    this.starId = star;
    this.chosen.show(star, AvatarUIShow.POSE);
    // The lookup is one below the star's id, so star 7 is sought at 6. A star who isn't found
    // there, or whose name is empty, gets the name from the template.
    view.txt_name.text = app.starMgr.getStarBYIndex(star - 1)?.starName || (Template.getStarTempById(star)?.name ?? '');
    // Each cell looks here whose star it is.
    view.list.refresh();
  }

  private confirm(): void {
    const { network, uiRoot } = this._app;
    const { player, starId } = this;
    // starId is 0 until the first choice, so until then a tip shows and nothing is sent.
    if (!starId) return uiRoot.topUnder.showTip(L.GetLang(CHOOSE_FIRST));
    this.scope.request(
      () => network.call_skill_extra_star(starId),
      () => player.GetFilmState(),
      () => this.close(),
    );
  }
}
