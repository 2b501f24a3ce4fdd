/*
 * Fills a list with genres, flags the one that the script favours, and sends the player's choice
 * to the server. Opening shows the audience shares and the genres for the current script. Tapping
 * a cell stores its row id in select_type, which confirming checks and sending passes on. If the
 * director's genre skill is in use, its page comes in between and sends the choice through a
 * callback.
 */
import type { FilmJuBenLikeUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { SKILL, skillInUse } from '../../../data/film/directorSkills';
import { genreOrder } from '../../../data/film/filmPages';
import { guideSteps } from '../../../data/guide/guideSteps';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { LikeRender, type GenreEntry } from './LikeRender';

const { GUID_TYPE_18, GUID_TYPE_19 } = guideSteps;

/** Lets the player choose the genre of the film. */
export class FilmJuBenLikePage extends Page<FilmJuBenLikeUI> {
  protected override scene = 'FilmJuBenLikeUI' as const;
  protected override _asset = [atlas('paishe')];

  /** Number of the chosen genre; 0 for none. */
  select_type = 0;

  override init(): void {
    super.init();
    this.view.list.makeCell = () => new LikeRender(this._app, this);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    const { list, btn_juben, btn_sure, txt_name } = this.view;
    const script = this.player.GetCurFilmJuBenId();
    txt_name.text = app.filmMgr.filmName;
    this.showAudience();
    this.showGenres(script);
    softEdges(scope, list);
    // The index is looked up in list.array and not in the template table, because showGenres may
    // have put the genres in another order.
    scope.on(list, 'cellClick', (index: number) => this.pick((list.array[index] as GenreEntry).row.id));
    scope.click(btn_juben, () => app.uiRoot.general.open(PageDef.FILM_SCRIPT_DETAILS_PAGE, (page) => page.setData(script), { previous: this.view }));
    scope.click(btn_sure, () => this.confirm());
  }

  private showAudience(): void {
    const { view } = this;
    // Market 0 falls back to 1. An unknown market gives an empty list, and as undefined > 0 is
    // false, the groups are then hidden.
    const shares = Template.getPeopleTempById(this.player.GetFilmMarketId() || 1)?.pro ?? [];
    const labels = numbered(view, 'txt_people');
    numbered(view, 'box_people').forEach((group, index) => {
      group.visible = shares[index] > 0;
      labels[index].text = `${shares[index]}%`;
    });
  }

  private showGenres(script: number): void {
    const row = Template.getJubenTempById(script);
    // like[0] counts from 1, so a value of 3 takes the row at index 2. Without a script row best
    // is undefined, no genre is recommended, and the table keeps its own order.
    const best = row && Template.data.tb_move_style[row.like[0] - 1];
    this.view.list.array = (row ? genreOrder(row) : Template.data.tb_move_style).map((genre): GenreEntry => ({ row: genre, recommended: genre === best }));
  }

  private pick(genre: number): void {
    const { guideMgr } = this._app;
    if (genre === this.select_type) return;
    // Stored before mark() runs, so that a cell which looks at this page finds the new number.
    this.select_type = genre;
    for (const cell of this.view.list.cells) (cell as LikeRender).mark();
    if (guideMgr.yindao_id === GUID_TYPE_18) guideMgr.addYinDao();
  }

  private confirm(): void {
    const { uiRoot } = this._app;
    const { player } = this;
    if (!this.select_type) return uiRoot.topUnder.showTip(L.GetLang(206));
    const perfect = skillInUse(player, SKILL.GENRE);
    if (perfect) uiRoot.general.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(perfect.id, () => this.send()));
    else this.send();
  }

  /** The shooting takes the place of this page: without it the town would flash up until the server has answered. */
  private send(): void {
    const { network, guideMgr } = this._app;
    const isSent = this.scope.pay(() => network.call_film_scenario_like(this.select_type));
    // The guide moves on only if pay reports success, and not if it is already past GUID_TYPE_19.
    if (isSent && guideMgr.yindao_id <= GUID_TYPE_19) guideMgr.addYinDao(GUID_TYPE_19);
  }
}
