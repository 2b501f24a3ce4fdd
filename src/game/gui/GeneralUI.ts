import type { PageAt } from './base/Page';
import { PageContainer } from './base/PageContainer';
import { PAGE_CLOSED, PAGE_OPEN_CLOSE, PAGE_OPENED } from './base/pageEvents';
import { PageDef } from './PageDef';

/** Pages that open with a system of the game, by the number of that system. */
const _openSys: Readonly<Record<number, number>> = {
  [PageDef.STAR_LOOK_MAIN_PAGE]: 1,
  [PageDef.STAR_MAIN]: 3,
  [PageDef.DIRECTOR_MAIN_PAGE]: 6,
  [PageDef.MARKET_NEW_MAIN_PAGE]: 9,
  [PageDef.STAR_TELL_MAIN_PAGE]: 10,
  [PageDef.GAME_CENTER_MAIN]: 11,
  [PageDef.GROUP_MAIN_PAGE]: 12,
};

/** The layer of ordinary pages. The UI root tells of every page that opens and closes here. */
export class GeneralUI extends PageContainer {
  /** Refuses pages whose system is still locked; the player reads why. */
  override mayOpen(id: number): boolean {
    return !(id in _openSys) || this._app.guideMgr.isSysOpen(_openSys[id], true);
  }

  /** Opens a page that offers itself. False, and no word to the player, where its system is locked. */
  offer<Id extends number>(id: Id, opened?: (page: PageAt<Id>) => void): boolean {
    if (id in _openSys && !this._app.guideMgr.isSysOpen(_openSys[id])) return false;
    return this.open(id, opened) !== undefined;
  }

  protected override onPage(id: number, opened: boolean): void {
    this._app.uiRoot.event(PAGE_OPEN_CLOSE, id, opened ? PAGE_OPENED : PAGE_CLOSED);
  }
}
