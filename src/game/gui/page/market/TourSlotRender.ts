/*
 * Draws one tour slot as a lock with a text on how it opens, as free room, or as a venue with its
 * picture and grade. Which of these shows follows from the entry's flag and from whether the
 * player's record at the index leads to a venue row. A tap hands the cell itself to the callback
 * given at construction.
 */
import type { Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { isTourPlaceByBlock, type TourSlotEntry } from '../../../data/market/marketRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import type { TourInfo } from '../../../data/market/tourRecords';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';

const BY_BLOCK = 1096;
const BY_VIP = 1097;

/** A place on tour: a venue, room for one, or a lock. */
export class TourSlotRender extends Cell('component.TourSlotRenderUI') {
  constructor(
    app: GameApp,
    private readonly tapped: (cell: Node) => void,
  ) {
    super(app);
  }

  show({ idx, flag, index = -1 }: TourSlotEntry): void {
    const { view, app, scope } = this;
    // A locked slot reads no record, so its index may stay at the default of -1.
    const held = flag ? readRecord<TourInfo>(this.player.GetTourInfo(index)) : undefined;
    const venue = held && Template.getXhycTempById(held.id);
    view.img_lock.visible = !flag;
    view.img_gym.visible = view.img_pz.visible = !!venue;
    // A record whose id has no row counts as free room, too.
    view.img_empty.visible = view.img_wait.visible = flag && !venue;
    view.lab_name.text = flag ? (venue?.gym_name ?? '') : L.GetLang(isTourPlaceByBlock(idx) ? BY_BLOCK : BY_VIP);
    if (venue) {
      view.img_gym.skin = `${Path.ui}shichangbu/${venue.gym_page}.png`;
      view.img_pz.skin = app.starMgr.getQualityBystarNum(venue.gym_star);
    }
    scope.click(this, () => this.tapped(this));
  }
}
