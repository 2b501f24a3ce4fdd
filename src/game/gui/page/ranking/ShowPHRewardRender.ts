/*
 * Fills one cell of a prize list: which places the prize covers, what it brings, and whether the
 * player holds, may take or has taken it. Everything is read afresh in show, and a tap on the
 * button sends the claim.
 */
import { L } from '../../../../utils/L';
import { multiplied } from '../../../data/pairs';
import { TYPE_FILM } from '../../../data/ranking/seasonRanking';
import type { Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';

const [PLACE, PLACES, MINE, NOT_REACHED] = [406, 407, 408, 409] as const;

export interface SeasonPrize {
  row: Row<'tb_billboard_award'>;
  /** The player's place is among these. */
  isOwn: boolean;
}

/** What some places of a list bring. Who holds one of them takes it when the lists are on show. */
export class ShowPHRewardRender extends Cell('component.PaiHangBangT_JLYLUI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_grid_'));

  show({ row, isOwn }: SeasonPrize): void {
    const { view, app, scope } = this;
    const { rankMgr, globalMgr, network } = app;
    const { player } = this;
    const [first, last] = row.interval;
    // In season 1 rewards show doubled, so 50 stands as 100; the claim below sends only the row's
    // id.
    const times = globalMgr.globalObj.GetChongBangSeason() === 1 ? 2 : 1;
    // Gears count from 1, the player's record from 0: gear 1 reads index 0, and anything but 0
    // there means taken.
    const isTaken = player.GetCbRankAward(row.gear - 1) !== 0;
    view.img_self.skin = `ui/tongyong/kit_row${isOwn ? '_gold' : ''}.png`;
    view.lab_title.text = first === last ? L.GetLang(PLACE, first) : L.GetLang(PLACES, first, last);
    view.lb_tip.visible = row.gear === TYPE_FILM + 1 && first === 1;
    this.rewards.show(multiplied(row.award, times));
    // Button and mark never show together, and neither shows before the lists do.
    view.btn_LQ.visible = isOwn && rankMgr.isShown && !isTaken;
    view.img_YLQ.visible = isOwn && rankMgr.isShown && isTaken;
    // While everybody still rises, nothing is missed.
    view.lab_state.visible = rankMgr.isShown ? !isOwn : isOwn;
    view.lab_state.text = L.GetLang(isOwn ? MINE : NOT_REACHED);
    scope.click(view.btn_LQ, () => scope.take(() => network.call_chongbang_reward(row.id)));
  }
}
