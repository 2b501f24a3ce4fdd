import { PageDef } from '../../PageDef';
import { MaterialPage } from './MaterialPage';

const OVER = [PageDef.STAR_INFO, PageDef.STAR_MAIN, PageDef.STUFF_GET_PATH_PAGE, PageDef.BLOCK_MAIN_PAGE, PageDef.ACTIVITY_ZHUTI_MAIN_PAGE];

/** Ways to something that the player lacks: a list of their numbers. */
export class StuffGetPathPage extends MaterialPage<readonly number[]> {
  protected override fill(): void {
    for (const kind of this.data) this.addWay(kind, OVER);
  }
}
