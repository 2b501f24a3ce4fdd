import { FESTIVAL_RIVALS } from '../../hanlder/results';
import { Sync } from '../../utils/Sync';
import type { FestRivalEntry } from '../data/career/careerRecords';
import { PageDef } from '../gui/PageDef';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';

/** The player has passed somebody. */
export const UP = 1;
/** Somebody has passed the player. */
export const DOWN = 2;
/** The player is on the board at all. */
export const ENTERED = 3;

const { CLIENTDATA_FEST_FILM_SB } = ClientDataRemoteMgr;

/** Somebody of the festival with their place. */
export type FestRival = FestRivalEntry & { rank: number };

/** The film festival: the five of the day in their order. It tells the player when their place has changed. */
export class FestFilmMgr extends managed() {
  /** Event: there is a new list. */
  static readonly GET_RIVAL_INFO = 'get_rival_info';

  private rivals: FestRival[] = [];
  /** The player's last place and takings; 0 as long as there are none. */
  private place = 0;
  private seen = 0;
  /** A change that was not shown yet. */
  private pending = 0;

  override init(): void {
    super.init();
    this.scope.result(FESTIVAL_RIVALS, (list) => list?.length && this.take(list));
  }

  getRivalData(): readonly FestRival[] {
    return this.rivals;
  }

  getRivalDataSelf(): FestRival | undefined {
    return this.rivals.find(({ guid }) => guid === this._app.player?.getGuid());
  }

  getRivalDataWithoutSelf(): FestRival[] {
    return this.rivals.filter(({ guid }) => guid && guid !== this._app.player?.getGuid());
  }

  private take(list: readonly FestRivalEntry[]): void {
    this.rivals = [...list].sort((one, other) => other.ticket - one.ticket).map((entry, place) => ({ ...entry, rank: place + 1 }));
    const own = this.getRivalDataSelf();
    if (own) this.compare(own);
    const { general } = this._app.uiRoot;
    if (this.pending && !general.isOpened(PageDef.FEST_FILM_RESULT_PAGE)) {
      const kind = this.pending;
      this.pending = 0;
      general.open(PageDef.FEST_FILM_RESULT_PAGE, (page) => page.setData(kind));
    }
    this.event(FestFilmMgr.GET_RIVAL_INFO);
  }

  private compare({ ticket, rank }: FestRival): void {
    if (!ticket) {
      this.seen = 0;
      return;
    }
    if (this.place && rank !== this.place) this.pending = rank > this.place ? DOWN : UP;
    this.place = rank;
    if (this.seen) return;
    const { clientDataRemoteMgr: notes, sync } = this._app;
    const now = sync.serverTimeBys;
    if (Sync.IsSamedayNine(Number(notes.getStringFieldData(CLIENTDATA_FEST_FILM_SB)), now)) return;
    this.pending = ENTERED;
    this.seen = ticket;
    notes.setStrFieldData(CLIENTDATA_FEST_FILM_SB, `${Math.floor(now)}`);
  }
}
