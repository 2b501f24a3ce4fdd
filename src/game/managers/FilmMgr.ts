import { HtmlFormat } from '../../utils/HtmlFormat';
import { L } from '../../utils/L';
import { MathU } from '../../utils/MathU';
import { TeaStyle } from '../../utils/TeaStyle';
import { SKILL, skillInUse } from '../data/film/directorSkills';
import type { NewsKind } from '../data/film/filmNews';
import type { FilmResultInfo, FilmTargetResult } from '../data/film/filmRecords';
import { item } from '../data/item';
import { readRecord } from '../data/readRecord';
import { MAX_FILM_NUM, MOVIE_SLOTS, reachesTargets } from '../data/film/filmRules';
import { guideSteps } from '../data/guide/guideSteps';
import { purchasesOf } from '../data/shop/shopRules';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import {
  BIT_FIRST_RECHARGE,
  BIT_FIRST_RECHARGE_AWARD,
  FILM_STATE_ADD_STAR,
  FILM_STATE_EXTRA_STAR,
  FILM_STATE_HELP,
  FILM_STATE_REST,
  FILM_STATE_RESULT,
  FILM_STATE_SCENARIO,
  FILM_STATE_SCENARIO_LIKE,
  FILM_STATE_SKILL,
  FILM_STATE_START,
  PLAYERDATA_INT_BYTE1,
  PLAYERDATA_INT_UINT162,
  PLAYERDATA_STR_FILM_ALL_HELP_INFO,
  PLAYERDATA_STR_FILM_RESULT_INFO,
} from '../object/PlayerDataField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { FilmFacts } from './FilmFacts';

/** Good of the shop that is a film card. */
const FILM_CARD = 1;
/** Offers of the recharge page, by their bits. */
const CARDS = [15, 16, 17];
const FUND = 18;
const PASS = 22;
const STAR_FUNDS = [19, 20, 21];
/** Tab of the free film cards in the activity room, of the star fund among the funds. */
const CARD_TAB = 3;
const STAR_FUND_TAB = 1;
/** The press writes in a paper, or on the phone. */
const NEWS = [PageDef.FILM_RANDOM_NEWS, PageDef.FILM_RANDOM_PHONE_NEWS] as const;
/** The main quests whose hands lead to the training of a star, and to their studies. */
const TRAINING = 1;
const STUDIES = 2;
/** What lacks when there is no money for a film: a type of the page that spends it. */
const TYPE_DOLLAR = 0;
/** What the queue of pop-ups waits for while the page of the city block shows. */
const RISING = 5;
/** VIP levels that may buy more film cards a day, and how many. */
const MORE_CARDS = [
  [3, 2],
  [8, 3],
];

/**
 * The road of a film, from the choice of its script to its last day in the cinemas. The server alone moves a film on; the manager follows
 * and opens the page of each state. Pages send what the player chose, and wait.
 */
export class FilmMgr extends FilmFacts {
  /** Event: a star was put into a role; the role and the star come along. */
  static readonly SELECT_STAR_EVENT = 'select_star_event';
  /** Event: a star of a list was tapped. */
  static readonly SELECT_STAR = 'select_star';
  /** Event: friends offer their stars while the cast is being chosen. */
  static readonly FRIEND_ZHULI = 'friend_zhuli';

  /** The first role explains itself once after each login. */
  show_label = true;
  /** Script of the film that is being cast. */
  juben_id = 0;
  /** Takings of the last film; the ranking finds the player's entry by them. */
  film_money = 0;
  /** A film is being shot or released: the main screen holds its own pages back. */
  is_film = false;
  /** What the crew's burst brought, for the page of the shooting: pairs of attribute and gain. */
  big_attr: number[] = [];
  /** The next film is one of the festival. */
  is_fest_film = false;
  /** Since the last film it was looked whether the player may rise. */
  isCheckStageUp = false;

  private _old_state = -1;
  /** The state that the server has told last. */
  private told = FILM_STATE_REST;
  /** The cast was shown for this film. */
  private _isLoad = false;
  /** The pages of the casting are open. */
  private _isOpen = false;

  /** What happens in each state. */
  private readonly steps: { readonly [state: number]: (forced: boolean) => void } = {
    [FILM_STATE_REST]: () => {
      this._isLoad = this._isOpen = this.is_fest_film = false;
      this.checkEnter();
    },
    [FILM_STATE_SCENARIO]: () => this.open(PageDef.FILM_SCRIPT_SELECT_PAGE),
    [FILM_STATE_ADD_STAR]: (forced) => this.onJubenChange(undefined, forced),
    [FILM_STATE_HELP]: () => this.onFriendHelp(),
    [FILM_STATE_SKILL]: (forced) => {
      this.close(PageDef.FILM_FRIEND_HELP, PageDef.FILM_SELECT_PAGE);
      this.openAfterCast(PageDef.FILM_DAOYAN_SKILL, forced);
    },
    [FILM_STATE_EXTRA_STAR]: () => {
      // The town must not flash up between the two pages.
      const choose = (): void => {
        this.open(PageDef.FILM_DAOYAN_ADD_STAR);
        this.close(PageDef.FILM_DAOYAN_SKILL);
      };
      this.general.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(skillInUse(this._app.player, SKILL.GUEST)?.id ?? 0, choose));
    },
    [FILM_STATE_SCENARIO_LIKE]: (forced) => {
      this.close(PageDef.FILM_SELECT_PAGE, PageDef.FILM_FRIEND_HELP, PageDef.FILM_DAOYAN_SKILL);
      this.openAfterCast(PageDef.FILM_JUBEN_LIKE, forced);
    },
    [FILM_STATE_START]: () => {
      this.close(PageDef.FILM_JUBEN_LIKE);
      this.onShoting();
    },
    [FILM_STATE_RESULT]: () => this.open(PageDef.FILM_RESULT_PAGE),
  };

  override init(): void {
    super.init();
    const { scope } = this;
    const { player } = this._app;
    // Gifts of friends are counted there, too: they lead nobody back to a casting.
    scope.slot(player, PLAYERDATA_INT_UINT162, () => void (player?.GetCurFilmJuBenId() === this.juben_id || this.onJubenChange()));
    this.told = this.state;
    // Film cards are counted there, too: one more must not open a film that somebody has left.
    scope.slot(player, PLAYERDATA_INT_BYTE1, () => {
      if (this.state === this.told) return;
      this.told = this.state;
      this.onJubenState();
    });
    scope.text(player, PLAYERDATA_STR_FILM_ALL_HELP_INFO, () => this.onFriendHelp());
    scope.text(player, PLAYERDATA_STR_FILM_RESULT_INFO, () => this.onShoting());
    // Pages that had sent something when the line broke still wait for the answer.
    if (this._old_state >= 0) this.onJubenState();
  }

  override dispose(): void {
    super.dispose();
    this.offAll();
    this.big_attr = [];
    this._old_state = -1;
  }

  // ---- From state to state ------------------------------------------------------------------------------------------------

  /** Opens the page of the film's state, if it is a new one. A button of the game forces it: then any state will do. */
  onPaisheProcess(forced = false): void {
    const { state } = this;
    if (state === this._old_state && !forced) return;
    this._old_state = state;
    this.steps[state]?.(forced);
    if (state !== FILM_STATE_REST) this.close(PageDef.CHARGE_REWARD_PAGE);
  }

  /** Goes on with the film in hand, or begins one: what every button that makes films does. */
  shoot(): void {
    const hud = this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE);
    if (!hud?.getObkInfo()) return this.onPaisheProcess(true);
    // It is in the cinemas: its chart leads back to the page of its run.
    hud.onClickObk();
    this.close(PageDef.CHARGE_REWARD_PAGE);
  }

  private onJubenState(): void {
    const { state } = this;
    if (state !== FILM_STATE_ADD_STAR) this._isOpen = false;
    // The end of the run opens the page of the result; what comes after it is up to the player.
    if (state !== FILM_STATE_REST && state !== FILM_STATE_RESULT) this.onPaisheProcess();
  }

  /** Opens the casting, once for each film: first what the market says, then the roles. */
  onJubenChange(_change?: unknown, forced = false): void {
    this.juben_id = this._app.player?.GetCurFilmJuBenId() ?? 0;
    if (!this.juben_id || this._old_state !== FILM_STATE_ADD_STAR || this._isOpen) return;
    this._isOpen = true;
    this.close(PageDef.FILM_SCRIPT_NAME_CHANGE, PageDef.FILM_SCRIPT_SELECT_PAGE, PageDef.FEST_FILM_MAIN_PAGE);
    const cast = (): void => void this.general.open(PageDef.FILM_SELECT_PAGE, (page) => page.setData(this.juben_id), { closed: () => (this._isOpen = false) });
    if (forced || this.is_fest_film) cast();
    else this.open(PageDef.FILM_MARKET_RESULT, cast);
    this.is_fest_film = false;
  }

  onFriendHelp(): void {
    if (this._old_state !== FILM_STATE_HELP || !this._app.player?.GetFilmAllHelpInfo()) return;
    if (this.general.isOpened(PageDef.FILM_SELECT_PAGE)) this.event(FilmMgr.FRIEND_ZHULI);
    else this.open(PageDef.FILM_FRIEND_HELP);
  }

  /** Opens the shooting as soon as the server has decided it. The final result comes the same way, and must not open it again. */
  onShoting(): void {
    if (this._old_state !== FILM_STATE_START || this.state !== FILM_STATE_START || !this._app.player?.GetFilmResultInfo()) return;
    if (!this.general.isOpened(PageDef.FILM_SHOTING)) this.open(PageDef.FILM_SHOTING);
    this.is_film = true;
  }

  private get state(): number {
    return this._app.player?.GetFilmState() ?? FILM_STATE_REST;
  }

  /** The cast is shown once, before whatever comes next; it opens that page itself. */
  private openAfterCast(page: number, forced: boolean): void {
    if (forced || this._isLoad) return this.open(page);
    this.open(PageDef.FILM_START_LOADING);
    this._isLoad = true;
  }

  // ---- A new film ---------------------------------------------------------------------------------------------------------

  /** What the film button does when no film is under way. */
  checkEnter(): void {
    const { player, guideMgr } = this._app;
    if (!player || !guideMgr.mayFilm) return;
    if (!player.GetFilmCard()) return this.findCard();
    const late = this.isGetReward();
    if (this.showFilmNum >= (late ? MOVIE_SLOTS : MAX_FILM_NUM)) this.open(PageDef.FILM_GUAJI_LIST);
    else this.general.open(PageDef.FILM_ENTRANCE_PAGE, (page) => page.setData(late ? 2 : 0));
  }

  /** Helps a player without film cards. */
  findCard(): void {
    const { uiRoot } = this._app;
    const player = this._app.player!;
    if (this.canGetPaiShe) return void this.general.open(PageDef.HUODONGSHI_PAGE, (page) => page.setData(CARD_TAB));
    const vip = player.GetVip();
    const goods = Template.getShopTempById(FILM_CARD);
    if (goods && player.GetBuyLimit(FILM_CARD - 1) < purchasesOf(goods, vip))
      return void this.general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(item.filmCard));
    if (player.GetPlayerBit(BIT_FIRST_RECHARGE_AWARD) && this._app.activityMgr.getCurZhongZhiId()) return this.open(PageDef.CHONGZHI_PAGE);
    const more = MORE_CARDS.find(([level]) => vip < level);
    if (more) uiRoot.alert(L.GetLang(525, ...more), () => this.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(429));
    else uiRoot.topUnder.showTip(L.GetLang(526));
  }

  /** Helps a player who can't pay for a title or a cast. */
  canGetFreeMoney(): void {
    const { player, uiRoot } = this._app;
    const [, dollars, times] = Template.getConfigTempById(1).money;
    if (!player || this.block > 1 || player.GetFreeDollarCount() >= times || player.GetDollar() >= dollars) uiRoot.top.gotoRechage(TYPE_DOLLAR);
    else this.open(PageDef.FILM_GET_MONEY);
  }

  /** Tells the page of the casting that a star was tapped, or put into a role. */
  selectStar(star: number): void {
    this.event(FilmMgr.SELECT_STAR, star);
  }

  selectStarEnd(role: number, star: number): void {
    this.event(FilmMgr.SELECT_STAR_EVENT, role, star);
  }

  // ---- The release --------------------------------------------------------------------------------------------------------

  /** Shows what the film can do, and then how that fits its targets. */
  openNlpj(result: FilmTargetResult, targets: readonly number[], total: readonly number[]): void {
    // Whoever has shot a film since has not followed the last hand.
    this._app.guideMgr.guide_sysopen_star = 0;
    this.open(PageDef.FILM_NLPJ_PAGE, () => {
      if (result.success || targets.length) this.general.open(PageDef.FILM_TARGET_COMPLETE, (page) => page.setData(result, total));
      else this.general.open(PageDef.FILM_TARGET_NO_COMPLETE, (page) => page.setData(result));
    });
  }

  /** Lets the press talk about the film: 1 after the wrap, which leads to the premiere, 2 while it runs. */
  openNewsAfterSq(kind: NewsKind = 1): void {
    const premiere = kind === 1 ? () => this.openForm() : undefined;
    if (Math.random() > this.chanceOfNews(kind)) return premiere?.();
    this.general.open(NEWS[MathU.randomRange(0, 1)], (news) => news.setData(kind), { closed: premiere });
  }

  /** The player reads what the press writes: the run of a film waits, since its days would pass unseen. */
  get isInNews(): boolean {
    return NEWS.some((page) => this.general.isOpened(page));
  }

  openForm(): void {
    this.open(PageDef.FILM_FIRST_SHOW);
  }

  private chanceOfNews(kind: number): number {
    const { result } = this;
    const { news_workdone, news_play } = Template.getConfigTempById(1);
    const percent = kind === 1 ? news_workdone[Math.ceil(result.score ?? 0) - 1] : news_play[(result.type ?? 0) - 1];
    return this._app.passExamine && percent ? percent / 100 : -1;
  }

  /** The last film has missed the targets of its script. */
  private get missed(): boolean {
    const targets = this.filmTarget(this._app.player?.GetCurFilmJuBenId() ?? 0);
    return targets.length > 0 && !reachesTargets(targets, this.result.total_attr ?? []);
  }

  private get result(): Partial<FilmResultInfo> {
    return readRecord<FilmResultInfo>(this._app.player?.GetFilmResultInfo()) ?? {};
  }

  // ---- After the film -----------------------------------------------------------------------------------------------------

  /** Goes on when the page of the result has closed. The duel of the tutorial ends here. */
  checkBlockLevel(withPoints = false): void {
    const { PAISHE_INVITE, PAISHE_WIN } = ClientDataRemoteMgr;
    const { guideMgr, clientDataRemoteMgr: notes } = this._app;
    const { result } = this;
    const rank = (): void => this.checkJifen(result);
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_31) {
      this.open(PageDef.STAGE_WIN_PAGE, () => {
        rank();
        guideMgr.addYinDao();
      });
    } else if (!notes.getCommonBit(PAISHE_WIN) && notes.getCommonBit(PAISHE_INVITE) && result.total_box_office) {
      notes.setCommonBit(PAISHE_WIN);
      this.open(PageDef.STAGE_WIN_PAGE, rank);
    } else if (withPoints) rank();
  }

  /** Shows where the film stands among those of the city block, and what it goes on to earn. */
  checkJifen({ total_box_office }: Partial<FilmResultInfo>): void {
    const { guideMgr, stageMgr, pjPresentMgr } = this._app;
    this.isCheckStageUp = pjPresentMgr.ignoreJqup = false;
    stageMgr.shownAwards = 0;
    if (total_box_office) this.film_money = total_box_office;
    if (guideMgr.isSysOpen(systems.SYS_OPEN_FILM) || guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_44) {
      if (this.block > 1) this.open(PageDef.STAGE_MAIN_PAGE);
      this.tellIncome();
    }
    this.is_film = false;
  }

  private tellIncome(): void {
    const text = L.GetLang(527, HtmlFormat.addHtmlColor(L.GetLang(528), TeaStyle.COLOR_RED));
    this._app.uiRoot.alert(text, () => void this.openStageLevelUp(), L.GetLang(142), { closable: false });
  }

  /** Offers the next city block, once after each film. Returns what the queue of pop-ups then waits for. */
  openStageLevelUp(): number {
    if (this.isCheckStageUp) return 0;
    this.isCheckStageUp = true;
    const { uiRoot } = this._app;
    if (this.isCanUp) {
      this.open(PageDef.BLOCK_MAIN_PAGE, () => uiRoot.checkOpenPveOrAim());
      return RISING;
    }
    uiRoot.checkOpenPveOrAim();
    return 0;
  }

  /** The quest whose hand leads to what helps somebody of the last cast: a training or, where that has come to its end, studies. */
  get castLesson(): typeof TRAINING | typeof STUDIES | undefined {
    const { player, starMgr } = this._app;
    const ids = readRecord<number[]>(player?.GetFilmStarInfo()) ?? [];
    const cast = starMgr.starList.filter(({ starId }) => ids.includes(starId));
    if (cast.some((star) => starMgr.mayTrain(star))) return TRAINING;
    return cast.some((star) => starMgr.starCanJinXiu(star)) ? STUDIES : undefined;
  }

  /** Offers something to buy after a film that could have done better. Whoever has missed its targets is led to what helps instead. */
  openPushPay(): void {
    const { player, guideMgr } = this._app;
    const { type } = this.result;
    const lot = MathU.randomRange(0, 100);
    if (!player || !guideMgr.is_over) return;
    const { castLesson } = this;
    if (this.missed) return void (castLesson && guideMgr.showGuidByQuest(castLesson));
    if (!(type === 1 || (type === 2 && lot <= 80))) return;
    const none = (offers: readonly number[]): boolean => offers.every((offer) => !player.GetFirstRechargeBit(offer));
    if (!player.GetPlayerBit(BIT_FIRST_RECHARGE)) this.open(PageDef.CHONGZHI_PAGE);
    else if (none(CARDS)) this.open(PageDef.YUEKA_PAGE);
    else if (none([FUND])) this.open(PageDef.LICAIJIJIN_PAGE);
    else if (none([PASS])) this.open(PageDef.KOUBEI_PAGE);
    else if (none(STAR_FUNDS)) this.general.open(PageDef.LICAIJIJIN_PAGE, (page) => page.setSelectHander(STAR_FUND_TAB));
  }

  // ---- Pages --------------------------------------------------------------------------------------------------------------

  private get general() {
    return this._app.uiRoot.general;
  }

  private open(page: number, closed?: () => void): void {
    this.general.open(page, undefined, { closed });
  }

  private close(...pages: number[]): void {
    for (const page of pages) this.general.close(page);
  }
}
