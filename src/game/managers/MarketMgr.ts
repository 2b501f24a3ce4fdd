import { SPONSOR_AFTER, SPONSOR_BEFORE } from '../../hanlder/results';
import { L } from '../../utils/L';
import { MathU } from '../../utils/MathU';
import { item } from '../data/item';
import {
  contestCost,
  contestsLeft,
  daysOf,
  directorShare,
  duelScore,
  fightWave,
  isTourPlaceOpen,
  teamScore,
  themeFactor,
  tierOf,
  tourSlots,
  type TourSlotEntry,
} from '../data/market/marketRules';
import type { TourGymInfo } from '../data/market/tourRecords';
import { vipRow } from '../data/shop/vipRow';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import type { Star } from '../object/Star';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';
import type { TextId } from '../../ui/names';

const ATTRIBUTES = [0, 1, 2, 3, 4];
/** Places in the line-up for duels. */
const DUELLISTS = 5;
/** Pictures for made-up rivals. */
const HEADS = 111;

const texts = (...ids: TextId[]): string[] => ids.map((id) => L.GetLang(id));

/** What a star counts for, instead of their ability alone. The value has the director's share in it. */
type Adjustment = (star: Star, value: number) => number;

/** The market department: its campaign, duels and tours. */
export class MarketMgr extends managed() {
  /** What a fight shows: a contest for a venue, or a duel. */
  static readonly BUTTEL_TYPE_CGZD = 0;
  static readonly BUTTEL_TYPE_WPDJ = 1;
  /** Why a tier changes: by points, or because a new season has begun. */
  static readonly LEVEL_RESULT_TYPE_UP = 0;
  static readonly LEVEL_RESULT_TYPE_INHERIT = 1;

  /** Event: the stars on the list of the publicity department have changed. */
  static readonly EVENT_STAR_LIST_CHANGE = 'event_star_list_change';
  /** Event: so many attempts at venues are left. */
  static readonly EVENT_TOUR_TIMES_CHANGE = 'event_tour_times_change';
  /** Event: the venues have to be asked for anew. */
  static readonly EVENT_UPODATE_TPUR_LIST = 'event_update_tour_list';
  /** Events: a star was tapped for a duel, and has got a place. */
  static readonly EVENT_SELECT_STAR = 'event_select_star';
  static readonly EVENT_SELECT_STAR_END = 'event_select_star_end';

  /** Stages of the campaign, and levels of the tours in full and in short. */
  static MARKET_DRAFT_NAME: readonly string[] = [];
  static MARKET_PVP_TITLE_NAME: readonly string[] = [];
  static MARKET_PVP_SMALL_NAME: readonly string[] = [];

  readonly arr_country = texts(21, 494, 495);
  readonly arr_sex = texts(1125, 1126);

  override init(): void {
    super.init();
    MarketMgr.MARKET_DRAFT_NAME = texts(1106, 1107, 1108, 1109, 1110);
    MarketMgr.MARKET_PVP_TITLE_NAME = texts(1111, 1112, 1113, 1114, 1115, 1116, 1117, 1118);
    MarketMgr.MARKET_PVP_SMALL_NAME = texts(1119, 1120, 1121, 1122, 1123, 22, 1124, 89);
    for (const told of [SPONSOR_BEFORE, SPONSOR_AFTER]) {
      this.scope.result(told, ({ id }) => void this._app.uiRoot.topUnder.open(PageDef.MARKET_SHOT_SPONSOR_PAGE, (page) => page.setData(id)));
    }
  }

  getCountry(country: number): string {
    return this.arr_country[country - 1];
  }

  getSex(sex: number): string {
    return this.arr_sex[sex - 1];
  }

  // ---- How strong stars are -----------------------------------------------------------------------------------------------

  /** How strong a team is; or what each of its stars counts for. */
  calcStarScore(stars: readonly Star[], list?: false, adjust?: Adjustment): number;
  calcStarScore(stars: readonly Star[], list: true, adjust?: Adjustment): number[];
  calcStarScore(stars: readonly Star[], list = false, adjust?: Adjustment): number | number[] {
    const director = directorShare((type) => this._app.player?.GetDirectorAttr(type) ?? 0);
    const values = stars.map((star) => {
      const ability = ATTRIBUTES.reduce((sum, type) => sum + star.starAttrByType(type), 0);
      return adjust ? adjust(star, ability + director) : ability;
    });
    return list ? values : teamScore(values, director);
  }

  /** How much more a star counts who suits the theme of the duels. */
  getAddByStarId(star: number): number {
    const theme = this._app.globalMgr.globalObj?.GetTrumpCardTheme() ?? 0;
    return themeFactor(Template.getWpdjztTempById(theme), Template.getStarTempById(star));
  }

  /** What a line-up counts in a duel, all together or star by star. Places without a star are passed over. */
  getScoreByStars(ids: readonly number[], list?: false): number;
  getScoreByStars(ids: readonly number[], list: true): number[];
  getScoreByStars(ids: readonly number[], list = false): number | number[] {
    const { starList } = this._app.starMgr;
    const stars = ids.flatMap((id) => starList.find(({ starId }) => starId === id) ?? []);
    const scores = this.calcStarScore(stars, true, (star, value) => duelScore(value, 0, this.getAddByStarId(star.starId)));
    return list ? scores : scores.reduce((sum, score) => sum + score, 0);
  }

  getLevelIdByScore(points: number): number {
    return tierOf(points);
  }

  /** Honours a change of points, if it leads to another tier. */
  updateScore(old: number, change: number, reward?: readonly number[]): void {
    const points: [number, number] = [old, old + change];
    if (tierOf(points[0]) === tierOf(points[1])) return;
    void this._app.uiRoot.general.open(PageDef.MARKET_LEVEL_UP_PAGE, (page) => page.setData(points, MarketMgr.LEVEL_RESULT_TYPE_UP, reward));
  }

  /** Honours once more the tiers whose first reward still waits: a break may have come between. */
  honourFirst(): void {
    const { player } = this._app;
    const points = player?.GetTrumpCardScore() ?? 0;
    const taken = Template.getWpdjrankTempById(Math.max(1, player?.GetTrumpCardFirstId() ?? 0))?.rank_score ?? 0;
    if (player?.GetTrumpCardTotalCount() && points > taken) this.updateScore(taken, points - taken);
  }

  // ---- What waits ---------------------------------------------------------------------------------------------------------

  /** Whether there is a fight to win, or a venue to take. */
  getMarketState(): boolean {
    return this._app.guideMgr.isSysOpen(systems.SYS_OPEN_SHICHANG) && (this.canFightWave || this.checkCanGrab());
  }

  /** Whether the campaign can go on: the player has come far enough for its next city, if there is one, and has the tickets. */
  get canFightWave(): boolean {
    const { player } = this._app;
    const wave = Template.getGuanqiaTempById(player?.GetMarketId() ?? 0);
    return !!wave && this.tickets >= wave.cost && player!.GetCurJieQu() >= (Template.getCityTempById(wave.id_city)?.limit ?? 0);
  }

  /** Whether the player would win its next wave, with what they have or with so many dollars. */
  winsWave(dollars = this._app.player?.GetDollar() ?? 0): boolean {
    const wave = Template.getGuanqiaTempById(this._app.player?.GetMarketId() ?? 0);
    return !!wave && fightWave(wave, this.calcStarScore(this._app.starMgr.starList), dollars).flag === 1;
  }

  /** Whether the player can take part in a duel today without buying anything. */
  get canDuel(): boolean {
    const { player, guideMgr } = this._app;
    if (!player || !guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_WPDJ)) return false;
    return this.tickets >= Template.getWpdjpzTempById(1).pk_consume[1] && player.GetTrumpCardCount() < vipRow(player.GetVip()).wpdj_PK;
  }

  /** Sponsors give nothing that would have to be fetched. */
  isSponsorAward(): boolean {
    return false;
  }

  /** Whether there are duels on record that the player hasn't seen. */
  checkRecordRed(index: number): boolean {
    return this._app.clientDataRemoteMgr.getIntFieldData(ClientDataRemoteMgr.CLIENTDATA_MARKET_DUEL_RECORD_INDEX) !== index;
  }

  get tickets(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.marketTicket);
  }

  // ---- Tours --------------------------------------------------------------------------------------------------------------

  /** Whether the player has a place for another venue and, unless that doesn't matter, can fight for it now: with a star, an attempt and the tickets. */
  checkCanGrab(now = true): boolean {
    const { player, guideMgr, starMgr } = this._app;
    if (!player) return false;
    if (now) {
      const isReady = guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_XHYC) && contestsLeft(player) > 0 && contestCost(player.GetTourCount()) <= this.tickets;
      if (!isReady || starMgr.starList.every(({ index }) => starMgr.IsStarTour(index))) return false;
    }
    return this.tourSlots.some(({ flag, index }) => flag && !player.GetTourInfo(index!));
  }

  /** Whether the stars whom one tap sends are sure to win a venue from whoever holds it. */
  canWin({ id, guid, score, protect_time }: TourGymInfo): boolean {
    const { player, starMgr, sync } = this._app;
    const free = starMgr.starList.filter(({ index }) => !starMgr.IsStarTour(index)).slice(0, Template.getXhycTempById(id)?.star_limit ?? 0);
    const own = this.calcStarScore(free, true, (_, value) => value).reduce((sum, value) => sum + value, 0);
    return guid !== player?.getGuid() && protect_time <= sync.serverTimeBys && own > score;
  }

  /** The player's places on tour, those that are open first. */
  get tourSlots(): TourSlotEntry[] {
    const { player } = this._app;
    return tourSlots(player?.GetCurJieQu() ?? 0, player?.GetVip() ?? 0);
  }

  /** @public */
  pvpGetslotUnlock(place: number): boolean {
    const { player } = this._app;
    return !!player && isTourPlaceOpen(place, player.GetCurJieQu(), player.GetVip());
  }

  sendTourTimesChange(left: number): void {
    this.event(MarketMgr.EVENT_TOUR_TIMES_CHANGE, left);
  }

  sendUpdateTourList(): void {
    this.event(MarketMgr.EVENT_UPODATE_TPUR_LIST);
  }

  // ---- Campaign -----------------------------------------------------------------------------------------------------------

  /** The made-up rival of the campaign as "name|picture|level". They stay until they are beaten. */
  getMarketEnemyInfo(lowest = 1, highest = 10): string {
    const notes = this._app.clientDataRemoteMgr;
    const present = notes.getStringFieldData(ClientDataRemoteMgr.CLIENTDATA_STR_MARKET_INFO);
    if (present) return present;
    const names = Template.data.tb_name;
    const draw = () => names[MathU.randomRange(1, names.length - 1)];
    const given = MathU.randomRange(1, 2) === 2 ? 'name_female' : 'name_male';
    const rival = `${draw().family_name}${draw()[given]}|head_${MathU.randomRange(1, HEADS)}|${MathU.randomRange(lowest, highest)}`;
    notes.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_STR_MARKET_INFO, rival);
    return rival;
  }

  resetMarketEnemyInfo(): void {
    this._app.clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_STR_MARKET_INFO, '');
  }

  calcCityAddDays(city: number): number {
    return daysOf(city);
  }

  // ---- Choosing stars for a duel ------------------------------------------------------------------------------------------

  /** Whom the player sends to duels; 0 for a free place, and for that of a star who works no more. */
  get duelLineUp(): number[] {
    const { player, starMgr } = this._app;
    const working = starMgr.starList.map(({ starId }) => starId);
    return Array.from({ length: DUELLISTS }, (_, place) => player?.GetTrumpCardStarId(place) ?? 0).map((star) => (working.includes(star) ? star : 0));
  }

  selectStar(star: number): void {
    this.event(MarketMgr.EVENT_SELECT_STAR, star);
  }

  selectStarEnd(star: number, place: number): void {
    this.event(MarketMgr.EVENT_SELECT_STAR_END, star, place);
  }
}
