/*
 * Shows the ranking or the films of one rival, in the view that the main page shares with it.
 * Tapping a rival leads to showRival(), which either asks the server, whose answer comes back as
 * FESTIVAL_FILMS, or reads a robot's films from the player's own data; both ways end in
 * showFilms(). New rival data runs draw(), which fills the heads and the list and returns to the
 * ranking.
 */
import { FESTIVAL_FILMS } from '../../../../hanlder/results';
import type { DianYingJieUI } from '../../../../ui';
import type { FestFilmRecord } from '../../../data/career/careerRecords';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { FestFilmMgr } from '../../../managers/FestFilmMgr';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { slideCells } from '../../component/slideIn';
import { FestFilmRender, FestRankRender } from './festivalCells';

/**
 * Places of rivals count from 0, so -1 matches none of the img_sel_ marks and they all go dark.
 */
const WHOLE = -1;
/** How much higher the paper is than the list on it. */
const EDGES = 20;

/** How the five stand, and the films of each rival. */
export class FestFilmRankPage extends TabBox<DianYingJieUI> {
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_rank.visible = view.btn_rank.visible = true;
    view.list_rank.makeCell = () => new FestRankRender(app);
    view.list_films.makeCell = () => new FestFilmRender(app);
    numbered(view, 'box_rival_').forEach((box, place) => scope.click(box, () => this.showRival(place)));
    scope.click(view.btn_rank, () => this.mark(WHOLE));
    scope.result(FESTIVAL_FILMS, (films) => this.showFilms(films ?? []));
    scope.on(app.festFilmgr, FestFilmMgr.GET_RIVAL_INFO, () => this.draw());
    this.draw();
  }

  override close(): void {
    // The view belongs to the main page and serves the other tab too, so these parts must be
    // hidden by hand.
    this._view.box_rank.visible = this._view.btn_rank.visible = false;
    super.close();
  }

  private draw(): void {
    const { _view: view, _app: app } = this;
    const [heads, names, tickets, medals, ranks] = [
      numbered(view, 'img_head_'),
      numbered(view, 'txt_name_'),
      numbered(view, 'txt_ticket_'),
      numbered(view, 'img_top_'),
      numbered(view, 'txt_rank_'),
    ];
    app.festFilmgr
      .getRivalDataWithoutSelf()
      .slice(0, heads.length)
      .forEach((one, place) => {
        showPlayerHead(heads[place], headOf(one));
        names[place].text = EnumToString.getPlayerName(one.name, false, 8);
        tickets[place].text = EnumToString.sampleNum(one.ticket);
        medals[place].visible = false;
        ranks[place].text = '';
      });
    view.list_rank.array = app.festFilmgr.getRivalData();
    // Goes back to the ranking even when films were showing, since a place may now belong to
    // another rival.
    this.mark(WHOLE);
  }

  /** Lights the rival whose films show, or the whole ranking. */
  private mark(chosen: number): void {
    const { _view: view } = this;
    numbered(view, 'img_sel_').forEach((mark, place) => (mark.visible = place === chosen));
    view.img_rank_sel.visible = view.img_ranking.visible = view.list_rank.visible = chosen === WHOLE;
    view.img_films.visible = view.list_films.visible = chosen !== WHOLE;
    // Hidden at every change; showFilms() brings it back once it knows that there are no films.
    view.box_rival_no_ticket.visible = false;
  }

  private showRival(place: number): void {
    const { _view: view, _app: app } = this;
    // The place is an index into the same list from which draw() filled the heads. A head without
    // a rival does nothing.
    const rival = app.festFilmgr.getRivalDataWithoutSelf()[place];
    if (!rival) return;
    // This has to come before showFilms(), which gives up while list_films is hidden. The films of
    // the rival before are cleared, so they do not stand under the new one while the answer is on
    // its way.
    this.mark(place);
    view.list_films.array = [];
    if (!rival.guid.includes('robot')) return app.network.call_query_filmfest_more(rival.guid, '');
    // The guid "robot_3" gives slot 3, which is read at index 2. Slot 0, or a part that is no
    // number, gives no films and leaves the list empty.
    const slot = Number(rival.guid.split('_')[1]);
    const films = slot ? readRecord<{ [number: string]: FestFilmRecord | undefined }>(this.player.GetFilmFestRobotMore(slot - 1)) : undefined;
    if (!films) return;
    const shown: FestFilmRecord[] = [];
    // Films are numbered from 1, and the first missing number or the ninth film ends the walk.
    // With two films taken, films[3] is the next to be looked up.
    for (let film = films[1]; film && shown.length < 9; film = films[shown.length + 1]) shown.push(film);
    this.showFilms(shown);
  }

  private showFilms(films: readonly FestFilmRecord[]): void {
    const { _view: view, scope } = this;
    // An answer that comes after the player has gone back to the ranking is dropped.
    if (!view.list_films.visible) return;
    // Sorting works in place, so it is done on a copy; the highest takings come first.
    view.list_films.array = [...films].sort((one, other) => other.ticket - one.ticket);
    // Few films need no paper down to the foot of a high phone.
    const { height, reach } = view.list_films;
    // With a height of 600 and a reach of 250 the paper is 270 high; with a reach of 900 it is
    // 620. Without films it keeps the full 620.
    view.img_films.height = EDGES + (films.length ? Math.min(height, reach) : height);
    view.box_rival_no_ticket.visible = !films.length;
    slideCells(scope, view.list_films);
  }
}
