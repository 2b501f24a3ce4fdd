/*
 * Draws one held venue with its goods and stars, and below them either the time to the next payout
 * or a button to give it up. Which of the two appears depends only on whether a withdraw callback
 * was given to the constructor. The record supplies the venue and its times, the slot the position
 * that is handed to the callback.
 */
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { nextPayout, type TourSlotEntry } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import type { TourInfo } from '../../../data/market/tourRecords';
import { MarketMgr } from '../../../managers/MarketMgr';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { showStarPlace } from '../../component/starPlace';
import { venueCard } from './venueCard';

const PAYS = 1081;
const NAME = 1090;

/** A venue that the player holds. It counts down to its next payout, or can be given up. */
export class MyGymRender extends Cell('component.ShiChangBu2T_WDYCCGUI') {
  private readonly rewards: RewardRow;

  constructor(
    app: GameApp,
    private readonly withdraw?: (position: number) => void,
  ) {
    super(app);
    this.rewards = new RewardRow(app, numbered(this.view, 'img_reward_'));
  }

  show({ held, slot }: { held: TourInfo; slot: TourSlotEntry }): void {
    const { view, app, scope, withdraw } = this;
    const venue = Template.getXhycTempById(held.id);
    if (!venue) return;
    venueCard(view, venue, this.player);
    this.rewards.show(venue.goods_award);
    // Levels count from 1 and the names from 0, so level 1 reads entry 0.
    view.lab_name.text = L.GetLang(NAME, MarketMgr.MARKET_PVP_SMALL_NAME[venue.level_type - 1], venue.gym_name, venue.session);
    const places = numbered(view, 'view_star_');
    // Places beyond the stars of the record get id 0: with 3 stars, the fourth place is empty.
    places.forEach((place, index) => showStarPlace(place, held.star_info[index]?.id ?? 0));
    showRow(places, held.star_info.length);
    view.box_time.visible = !withdraw;
    view.btn_back.visible = !!withdraw;
    // Measured against the server's time, as the times in the record are, and not against the
    // device's clock.
    const payout = nextPayout(venue, { since: held.award_tm, end: held.end_tm, now: app.sync.serverTimeBys });
    // At zero nothing is written, so the label keeps its last text.
    scope.countDown(payout, (left) => left && (view.lab_time.text = L.GetLang(PAYS, Sync.getTimeShortStr2(left))));
    scope.click(view.btn_back, () => withdraw?.(slot.idx));
  }
}
