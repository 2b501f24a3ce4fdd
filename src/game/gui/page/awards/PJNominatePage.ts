import type { PingJiang_XJTMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { createView } from '../../base/createView';
import { atlas, Page } from '../../base/Page';
import { slideIn } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { showNominee } from './nominees';
import { Path } from '../../../PathConst';

const BEGINS = 380;
/** Pixels from one row to the next. */
const HIGH = 106;
/** Milliseconds from one row to the next. */
const STEP = 80;

/** Who is named for the next award, and how long until it is presented. */
export class PJNominatePage extends Page<PingJiang_XJTMUI> {
  protected override scene = 'PingJiang_XJTMUI' as const;
  protected override _asset = [atlas('pingjiang')];

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards, sync } = app;
    const nominees = awards.pjNominateData();
    if (!nominees) return this.close();
    const { describe, item, prize_time } = awards.getCurAward();
    view.txt_title.text = describe;
    view.img_title.skin = `${Path.ui}pingjiang/${item}.png`;
    const rows = nominees.map((one, place) => {
      const row = view.panel_list.addChild(createView('component.PingJiangT_XJTMUI'));
      row.y = HIGH * place;
      showNominee(app, row, one);
      return row;
    });
    slideIn(scope, rows, { from: -600, step: STEP, duration: 300 });
    softEdges(scope, view.panel_list);
    scope.countDown(
      Sync.getDaySomeTimeString(prize_time, sync.serverTimeBys),
      (left) => (view.txt_time.text = L.GetLang(BEGINS) + Sync.getTimeShortStr9(left)),
      () => {
        // The queue asks who has won, and then invites.
        awards.callWinner();
        this.close();
      },
    );
  }
}
