/*
 * Supplies DuelPage with the outcome of a tutorial duel. The step of the tutorial decides who
 * wins; the film's name and takings come from the player's records, and the rival from meetRival.
 */
import { L } from '../../../../utils/L';
import type { FilmResultInfo, FilmScenarioInfo } from '../../../data/film/filmRecords';
import { guideSteps } from '../../../data/guide/guideSteps';
import { readRecord } from '../../../data/readRecord';
import { DuelPage, type Duel } from '../../component/DuelPage';
import { meetRival } from './rival';

const LOST = 456;
const WON = 457;
const WON_END = 458;

/** How a duel of the tutorial has ended: the first one is always lost, the second won. */
export class StageWinPage extends DuelPage {
  protected override findDuel(): Duel {
    const { guideMgr } = this._app;
    const { player } = this;
    // The takings are not compared: at this step the duel is lost, at any other step it counts as
    // won.
    const lost = guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_31;
    // Without a record the name is empty and the takings are 0.
    const film = readRecord<FilmScenarioInfo>(player.GetFilmScenarioInfo())?.name ?? '';
    return {
      lost,
      takings: readRecord<FilmResultInfo>(player.GetFilmResultInfo())?.total_box_office ?? 0,
      rival: meetRival(this._app),
      words: lost ? L.GetLang(LOST) : L.GetLang(WON) + film + L.GetLang(WON_END),
    };
  }
}
