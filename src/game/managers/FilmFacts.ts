import type { Skin } from '../../engine';
import type { GameApp } from '../../GameApp';
import { HtmlFormat } from '../../utils/HtmlFormat';
import { L } from '../../utils/L';
import { Sync } from '../../utils/Sync';
import { TeaStyle } from '../../utils/TeaStyle';
import { pairsOf } from '../data/pairs';
import { EnumToString } from '../data/EnumToString';
import { activeBonds, castingFee, fitScore, matchCount } from '../data/film/filmCast';
import { challengeOfFilm, isLeadReady, lentFor, lentStar } from '../data/event/filmChallenge';
import type { FilmScenarioInfo, MovieInfo } from '../data/film/filmRecords';
import { readRecord } from '../data/readRecord';
import {
  BOOSTER,
  boostersNeeded,
  canRise,
  expectationTier,
  expectationTop,
  filmTargets,
  MAX_FILM_NUM,
  MAX_TUIGUANG_LV,
  MOVIE_SLOTS,
} from '../data/film/filmRules';
import { longBurstGain, shortBurstGains } from '../data/film/filmShooting';
import { Template, type Row } from '../data/Template';
import { BAG_TYPE_PACK } from '../object/ItemField';
import { BIT_1_FILM_CARD } from '../object/PlayerDataField';
import { managed } from './managed';
import { Path } from '../PathConst';

/** A film in the cinemas. */
export interface RunningFilm {
  info: MovieInfo;
  /** Its place, 0 to 9. */
  index: number;
}

/** First texts of the roles, genres and tiers of expectation. */
const ROLES = [518, 519, 520, 521, 522, 523, 524] as const;
const GENRES = [972, 973, 974, 975, 976, 977, 978, 979] as const;
const EXPECTATIONS = [393, 394, 395, 396, 397, 398] as const;
/** Classes of films, each of which is counted. */
const CLASSES = 6;
/** The ranking of the day ends at this hour; a film of the last minutes before counts no more. */
const RANKING = 21;
const LATE = 15;

/** What is known of the film in hand and of those in the cinemas, and what the rules make of it. */
export class FilmFacts extends managed() {
  /** Names of the genres, by number from 1. */
  static FILM_LIKE_NAME: string[] = [];
  static readonly MAX_FILM_NUM = MAX_FILM_NUM;
  /** Most star marks on the card of a script. */
  static readonly MAX_JUBEN_LEVEL = 6;
  static readonly MAX_TUIGUANG_LV = MAX_TUIGUANG_LV;

  private readonly _play_name = ROLES.map((text) => L.GetLang(text));

  constructor(app: GameApp) {
    super(app);
    FilmFacts.FILM_LIKE_NAME = ['', ...GENRES.map((text) => L.GetLang(text))];
  }

  // ---- Films --------------------------------------------------------------------------------------------------------------

  /** The title of the film in hand, as it stands: escape it where it joins markup. */
  get filmName(): string {
    return this.filmNameIn(Infinity);
  }

  /** The same, cut to a width within its marks. */
  filmNameIn(width: number): string {
    const info = readRecord<FilmScenarioInfo>(this._app.player?.GetFilmScenarioInfo());
    return info ? L.GetLang(171) + EnumToString.getLimitStr(info.name, width) + L.GetLang(172) : '';
  }

  /** How many films the player has made. */
  get made(): number {
    const { player } = this._app;
    return Array.from({ length: CLASSES }, (_, type) => player?.GetTicketTypeCount(type) ?? 0).reduce((sum, count) => sum + count, 0);
  }

  /** How many films are in the cinemas, or wait there with their earnings. */
  get showFilmNum(): number {
    return this.showFilmInfo.length;
  }

  /** Films in the cinemas, and those that wait there with their earnings; the one that ends first comes first. */
  get showFilmInfo(): RunningFilm[] {
    const { player } = this._app;
    return Array.from({ length: MOVIE_SLOTS }, (_, index) => index)
      .flatMap((index) => {
        const info = readRecord<MovieInfo>(player?.GetMovieInfo(index));
        return info ? [{ info, index }] : [];
      })
      .sort((one, other) => one.info.time - other.info.time);
  }

  /** Pairs of item and count, the most precious first. */
  sortItem(pairs: readonly number[]): number[] {
    const quality = (id: number): number => Template.getItemTempById(id)?.quality ?? 0;
    return pairsOf(pairs)
      .sort(([one], [other]) => quality(other) - quality(one))
      .flat();
  }

  // ---- Time ---------------------------------------------------------------------------------------------------------------

  /** Whether a new film comes too late for the ranking of the day. */
  isGetReward(): boolean {
    return this.hour === RANKING - 1 && 60 - Sync.getMinutes(this.now) <= LATE;
  }

  /** Whether a free film card waits in the activity room. */
  get canGetPaiShe(): boolean {
    const { hour, _time_arr } = this;
    return hour < RANKING && _time_arr.some((from, card) => hour >= from && this._app.player?.GetPlayerBit(BIT_1_FILM_CARD + card) === false);
  }

  /** Hours at which the free film cards of a day come. */
  private get _time_arr(): number[] {
    return Template.getConfigTempById(1).film_card.map((time) => Math.floor(time / 100));
  }

  private get now(): number {
    return this._app.sync.serverTimeBys * 1000;
  }

  private get hour(): number {
    return Sync.getHours(this.now);
  }

  // ---- Casting ------------------------------------------------------------------------------------------------------------

  getPlayNameByType(type: number): string {
    return this._play_name[type] ?? '';
  }

  /** Dollars that a star takes for a film. */
  getFilmMoney(star: number): number {
    const view = this._app.starMgr.getStarBYIndex(star - 1);
    return view && !this.isPveNpc(star) ? castingFee(view) : 0;
  }

  /** How well a star fits a role, with the labels (pairs of label and level) and the bonds that count for them. */
  getStarScore(role: number, star: number, script: Row<'tb_juben'>, labels: readonly number[], bonds: readonly number[]): number {
    const { challenge } = this;
    const view = challenge && lentFor(challenge, role) === star ? lentStar(challenge, star) : this._app.starMgr.getStarBYIndex(star - 1);
    return view ? fitScore({ script, role, star: view, gold: this._app.scenarioDataMgr.getJinJieByID(script.id), labels, bonds }) : 0;
  }

  /** Bonds that are alive for a star in a cast. */
  isActivityJiBan(cast: readonly number[], star: number): number[] {
    return activeBonds(cast, star);
  }

  /** How many labels of a script a star has. */
  jubenQiHeNum(script: Row<'tb_juben'>, star: number): number {
    return matchCount(script, star);
  }

  /** What a script wants of its film: pairs of attribute and value. */
  filmTarget(script: number): number[] {
    return filmTargets(Template.getJubenTempById(script), this.block);
  }

  /** What a tapped ball, or a tap of a big burst, brings to one of the two attributes of a role: pairs of attribute and gain. */
  smallBaofaAttr(one: number, other: number, total: readonly number[], bursts: number): number[] {
    return shortBurstGains([one, other], total, bursts);
  }

  bigBaofaAttr(one: number, other: number, total: readonly number[]): number[] {
    return longBurstGain([one, other], total);
  }

  // ---- Expectation --------------------------------------------------------------------------------------------------------

  /** Tier from 1 to 6, its name, and where the next one begins. */
  get curQiDaiQuality(): number {
    return expectationTier(this.expectation);
  }

  get curQiDaiName(): string {
    return L.GetLang(EXPECTATIONS[this.curQiDaiQuality - 1]);
  }

  get curQiDaiTotalNum(): number {
    return expectationTop(this.expectation);
  }

  /** Whether the player holds enough boosters for the next tier. */
  get checkQiDaiUp(): boolean {
    return this.curQiDaiQuality < 6 && this._app.itemMgr.getItemCount(BAG_TYPE_PACK, BOOSTER) >= boostersNeeded(this.expectation);
  }

  private get expectation(): number {
    return this._app.player?.GetCurExpectation() ?? 0;
  }

  // ---- City blocks --------------------------------------------------------------------------------------------------------

  protected get block(): number {
    return this._app.player?.GetCurJieQu() ?? 0;
  }

  /** Name of the player's city block, as markup. */
  get JieQuName(): string {
    const row = Template.getJiequTempById(this.block);
    if (!row) return '';
    const name = EnumToString.getBlockNameByType(row.type, this._app.player?.GetArea());
    return L.GetLang(468, HtmlFormat.escape(name), HtmlFormat.addHtmlColor(row.gear, TeaStyle.COLOR_GREEN));
  }

  /** Picture of its badge. */
  get JieQuSkin(): Skin {
    const row = Template.getJiequTempById(this.block);
    return row ? `${Path.ui}tongyong/item_yx${row.type}.png` : '';
  }

  /** Whether the player may rise to the next one. */
  get isCanUp(): boolean {
    const { player } = this._app;
    return player !== undefined && canRise(this.block, { fame: player.GetMingYuVal(), points: player.GetJiFenVal() });
  }

  // ---- The film challenge -------------------------------------------------------------------------------------------------

  get pveDataInfo(): Row<'tb_kf_pve'> | null {
    return Template.getKf_pveTempById(this._app.player?.GetPveId() ?? 0);
  }

  /** Whether the film in hand is that of the challenge. */
  get isAcceptPve(): boolean {
    return this._app.passExamine && this.challenge !== undefined;
  }

  /** The star whom the challenge lends for a role of the film in hand; 0 for none. */
  lentFor(role: number): number {
    return this.challenge ? lentFor(this.challenge, role) : 0;
  }

  /** Whether the challenge lends a star. */
  isPveNpc(star: number): boolean {
    return star > 0 && pairsOf(this.challenge?.npc_id ?? []).some(([, id]) => id === star);
  }

  /** Whether it recommends a star for a role. */
  isPveTuiJian(star: number, role: number): boolean {
    return this.challenge?.star_list[role] === star;
  }

  /** Whether the lead of a challenge is so great that it is passed without a film. */
  isLeadReady(challenge: Row<'tb_kf_pve'>): boolean {
    const lead = this._app.starMgr.getStarBYIndex(challenge.role_id - 1);
    return isLeadReady(challenge, { level: lead?.starLv ?? 0, stage: lead?.starStage ?? 0, fondness: lead?.starFriendLv ?? 0 });
  }

  /** The challenge that the film in hand belongs to. */
  get challenge(): Row<'tb_kf_pve'> | undefined {
    const { player, sync } = this._app;
    return player && challengeOfFilm(player, sync.serverTimeBys);
  }
}
