/*
 * Draws a venue with its holder and decides where a tap on its button leads. The player's own
 * venue shows the time to the next payout in place of the button, which comes back when the
 * countdown ends. For other holders the button is there from the start, and protection is only
 * checked once it is tapped.
 */
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { nextPayout } from '../../../data/market/marketRules';
import type { Row } from '../../../data/Template';
import type { TourGymInfo } from '../../../data/market/tourRecords';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { venueCard } from './venueCard';

const SCORE = 1068;
const OWN = 1078;
const PROTECTED = 1079;
const PAYS = 1081;

export interface Venue {
  venue: Row<'tb_xhyc'>;
  holder: TourGymInfo;
}

/** A venue with who holds it. */
export class TourGymRender extends Cell('component.ShiChangBu2T_KW1UI') {
  private readonly rewards: RewardRow;

  constructor(app: GameApp) {
    super(app);
    this.rewards = new RewardRow(app, numbered(this.view, 'img_reward_'));
  }

  show({ venue, holder }: Venue): void {
    const { view, app, scope } = this;
    // Whether the venue is the player's own is settled here for the whole row: its background, the
    // countdown and the answer to a tap.
    const isOwn = holder.guid === this.player.getGuid();
    venueCard(view, venue, this.player);
    this.rewards.show(venue.goods_award);
    view.img_own.skin = `ui/tongyong/kit_row${isOwn ? '_gold' : ''}.png`;
    view.lab_name.text = venue.session;
    view.lab_owner.text = EnumToString.getPlayerName(holder.name);
    view.lab_score.text = L.GetLang(SCORE) + EnumToString.sampleNum(holder.score);
    showPlayerHead(view.img_head, headOf(holder));
    // Shows either the time or the button, so the two are never visible together.
    const showTime = (counts: boolean): void => {
      view.box_time.visible = counts;
      view.btn_grab.visible = !counts;
    };
    showTime(isOwn);
    if (isOwn) {
      // The payout is reckoned from when the holder took the record's time, up to its end, with
      // the server's time as the present.
      const payout = nextPayout(venue, { since: holder.time, end: holder.end_tm, now: app.sync.serverTimeBys });
      scope.countDown(
        payout,
        (left) => left && (view.lab_time.text = L.GetLang(PAYS, Sync.getTimeShortStr9(left))),
        () => showTime(false),
      );
    }
    scope.click(view.btn_grab, () => this.grab(holder, isOwn));
  }

  private grab(holder: TourGymInfo, isOwn: boolean): void {
    const { uiRoot, sync, marketMgr } = this.app;
    // Worked out at the tap, because protection may have ended since the row was drawn. A
    // protect_time of 1000 at server time 940 leaves 60.
    const left = holder.protect_time - sync.serverTimeBys;
    // The order decides which answer is given. An own venue can get here once its countdown is
    // over, and is turned away before anything else. When checkCanGrab says no, the player's own
    // venues open with the choice to give one up; otherwise the contest begins.
    if (isOwn) uiRoot.topUnder.showTip(L.GetLang(OWN));
    else if (left > 0) uiRoot.topUnder.showTip(L.GetLang(PROTECTED, Sync.getTimeShortStr9(left)));
    else if (!marketMgr.checkCanGrab(false)) uiRoot.general.open(PageDef.MARKET_MY_GYM_LIST_PAGE, (page) => page.setData(true));
    else uiRoot.general.open(PageDef.MARKET_CHANG_GUAN_ZHENG_DUO_PAGE, (page) => page.setdata(holder));
  }
}
