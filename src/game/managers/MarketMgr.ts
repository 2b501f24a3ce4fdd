import { item } from '../data/item';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import type { Star } from '../object/Star';
import { managed } from './managed';

const ATTRIBUTES = [0, 1, 2, 3, 4];
const sum = (value: (type: number) => number): number => ATTRIBUTES.reduce((total, type) => total + value(type), 0);
/** Kind of condition for a venue: a city block. The other one is a VIP level. */
const BY_BLOCK = 1;

/** The market department and its duels. */
export class MarketMgr extends managed() {
  /** How strong a team is: its best stars count, the better the more, and the director helps some of them. */
  calcStarScore(stars: readonly Star[]): number {
    const director = sum((type) => this._app.player?.GetDirectorAttr(type) ?? 0) / ATTRIBUTES.length;
    const values = stars.map((star) => sum((type) => star.starAttrByType(type))).sort((one, other) => other - one);
    return Math.floor(Template.data.tb_pingfen.slice(0, values.length).reduce((total, { bili, up_daoyan }, rank) => total + ((values[rank] + (up_daoyan ? director : 0)) * bili) / 100, 0));
  }

  /** Whether there is a fight to win, or a venue to take. */
  getMarketState(): boolean {
    const { player, guideMgr } = this._app;
    if (!player || !guideMgr.isSysOpen(systems.SYS_OPEN_SHICHANG) || !this.tickets) return false;
    return Template.getGuanqiaTempById(player.GetMarketId()) !== null || this.checkCanGrab(true);
  }

  /** Sponsors give nothing that would have to be fetched. */
  isSponsorAward(): boolean {
    return false;
  }

  /** Whether the player has a place for another venue and, if asked, the tickets to fight for it. */
  checkCanGrab(withTickets = false): boolean {
    const { player } = this._app;
    const { consume, kw_limit: limits } = Template.getXhycconfigTempById(1);
    if (!player || (withTickets && consume[Math.min(player.GetTourCount(), consume.length - 1)] > this.tickets)) return false;
    const open = limits.filter((kind, place) => place % 2 === 0 && (kind === BY_BLOCK ? player.GetCurJieQu() : player.GetVip()) >= limits[place + 1]).length;
    return Array.from({ length: open }, (_, venue) => venue).some((venue) => !player.GetTourInfo(venue));
  }

  private get tickets(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.marketTicket);
  }
}
