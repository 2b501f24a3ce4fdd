/*
 * Fills the profile's tab about films with four sections: counts by ticket class, films by
 * tickets, films by score, and the genres made most. The films getter joins each script of the
 * templates with its saved record and score, and fill sorts copies of that list for the two
 * rankings. The height of the whole then depends on whether there are genres to show.
 */
import type { ScriptFilmInfo } from '../../../data/film/filmRecords';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { FilmRecordRender, PfpjRender, PstjRender, type Counted } from './profileCells';
import { ProfileTab } from './ProfileTab';

const CLASSES = 6;
const GENRES = 8;

/**
 * The places from 0 on: upTo(3) gives 0, 1, 2.
 */
const upTo = (count: number): number[] => Array.from({ length: count }, (_, place) => place);

/** The player's films: how they did, the best ones, and of which kinds they are. */
export class FilmInfo extends ProfileTab {
  protected override readonly box = this._view.box_paisheInfo;
  protected override readonly sections = [this._view.box_psInfo_0, this._view.box_psInfo_1, this._view.box_psInfo_2, this._view.box_psInfo_3];

  protected override fill(): void {
    const { _view: view, _app: app } = this;
    const player = this.player;
    // The getter reads the records of all scripts anew each time, so its result is kept for both
    // rankings.
    const films = this.films;
    view.list_pfpj.makeCell = () => new PfpjRender(app);
    // Each class keeps its cell, even with a count of 0; the genres below drop theirs.
    view.list_pfpj.array = upTo(CLASSES).map((index): Counted => ({ index, count: Math.floor(player.GetTicketTypeCount(index)) }));
    const makeFilm = () => new FilmRecordRender(app);
    // Sorting works in place, so each ranking takes its own copy.
    const byTicket = [...films].sort((one, other) => other.ticket - one.ticket);
    const byScore = [...films].sort((one, other) => other.score - one.score);
    this.show(
      view.list_mzdy,
      makeFilm,
      byTicket.map((film) => ({ ...film, number: EnumToString.sampleNum(film.ticket) })),
      view.lab_noMzdy,
    );
    this.show(
      view.list_gzpf,
      makeFilm,
      byScore.map((film) => ({ ...film, number: `${film.score}` })),
      view.lab_noGzpf,
    );
    // The index is noted before filtering and sorting, so a cell still knows its genre: counts of
    // 0, 3 and 5 become index 2 with 5, then index 1 with 3.
    const genres = upTo(GENRES)
      .map((index): Counted => ({ index, count: player.GetScenarioTypeCount(index) }))
      .filter(({ count }) => count)
      .sort((one, other) => other.count - one.count);
    // No label for an empty list is given, because the whole section hides in that case.
    this.show(view.list_pstj, () => new PstjRender(app), genres, undefined, GENRES);
    const last = view.box_psInfo_3;
    last.visible = genres.length > 0;
    // A hidden last section must not leave room to scroll into: starting at 900 and 300 high, it
    // makes the box 1200 high when it shows and 900 when it doesn't.
    view.box_paisheAll.height = last.y + (last.visible ? last.height : 0);
  }

  private get films() {
    const { scenarioDataMgr } = this._app;
    return Template.data.tb_juben.flatMap(({ id }) => {
      const film = readRecord<ScriptFilmInfo>(scenarioDataMgr.getScenarioDataByID(id).info);
      // The separately kept score goes before the one in the film's record, and 0 stands in if
      // both are missing. A kept score of 0 counts, as only a missing one is passed over.
      const score = readRecord<{ score: number }>(scenarioDataMgr.getScoreByScriptId(id))?.score ?? film?.score ?? 0;
      // Scripts without a film record yield an empty list and so vanish from the result.
      return film ? [{ id, name: film.name, ticket: film.ticket, type: film.play_type, score }] : [];
    });
  }
}
