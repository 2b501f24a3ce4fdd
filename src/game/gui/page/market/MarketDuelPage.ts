/*
 * Runs the duel tab of the market, which shows three rivals, the player's tier, the theme, the
 * tickets and the worth of the line-up. Opening it ties player and global slots to small update
 * methods, while updateUI redraws the whole tab. The handlers for a duel and for other rivals test
 * their conditions here and only then send a request; answers come back through scope.result. The
 * line-up, the chosen rival and the last shown score are shared fields, so open resets the latter
 * two before it draws.
 */
import { Tween, type Node } from '../../../../engine';
import { DUEL_FOUGHT, DUEL_SETTLED, DUELLISTS_RANKED, RIVAL_GONE, type DuelSeason } from '../../../../hanlder/results';
import type { ShiChangBu2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import type { TrumpCardRivalInfo } from '../../../data/market/marketRecords';
import { tierName, winPoints } from '../../../data/market/marketRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { ItemMgr } from '../../../managers/ItemMgr';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { MarketMgr } from '../../../managers/MarketMgr';
import { GLOBALOBJECT_INT_TRUMP_CARD_THEME } from '../../../object/GlobalObjectField';
import {
  PLAYERDATA_INT_BYTE0,
  PLAYERDATA_INT_BYTE17,
  PLAYERDATA_INT_TRUMP_CARD_FREE_TIME,
  PLAYERDATA_INT_TRUMP_CARD_SCORE,
  PLAYERDATA_INT_TRUMP_CARD_STAR_ID,
  PLAYERDATA_STR_TRUMP_CARD_RIVAL_INFO,
} from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { TabBox } from '../../base/TabBox';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { helpBox } from '../../component/HelpBox';
import { duelEmblem, showLevelBadge, tierProgress } from '../../component/levelBadge';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { TextEff } from '../../component/TextEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { needTickets } from './needTickets';
import type { MarketNewMainPage } from './MarketNewMainPage';

/** Half of this many places lie in each slot. */
const LINE_UP_SLOTS = 3;
/** What the guide points at when duels have opened: the line-up, then the duel. */
const TO_DUEL = 11;
/** Milliseconds after which a duel without an answer may be tried again. */
const PATIENCE = 2000;
/** Milliseconds in which other rivals come: a second tap would send these away, too, and cost something. */
const PAUSE = 1000;
/** Milliseconds in which the points roll. */
const ROLL = 200;
/** Milliseconds until all of the tab has come in. */
const ENTRANCE = 800;
/** Places of the button for other rivals. */
const REFRESH = { beside: 250, alone: 360 };
/** Places of its price: beside the diamond, and without it. */
const PRICE = { beside: 176, alone: 140 };

const text = {
  first: 1026,
  times: 1027,
  win: 1028,
  score: 1029,
  free: 229,
  freeIn: 1030,
  theme: 1023,
  noMore: 1031,
  toVip: 429,
  noStars: 1032,
  noSeason: 1033,
  rank: 287,
  noRank: 224,
} as const;

/**
 * A rank of 0 counts as no rank, just like undefined, since both are falsy.
 */
const rankText = (rank: number | undefined): string => (rank ? L.GetLang(text.rank, rank) : L.GetLang(text.noRank));

/** The duel: a line-up, three rivals, and a tier to climb. */
export class MarketDuelPage extends TabBox<ShiChangBu2UI, MarketNewMainPage> {
  /**
   * Star ids by place. A zero marks an empty place, which is why duel and point ask for
   * some(Boolean) and not for the length.
   */
  private lineUp: number[] = [];
  /** The rivals as they are shown, the strongest first, with their places on the server; and the place of the chosen one. */
  private rivals: { rival: TrumpCardRivalInfo; place: number }[] = [];
  /**
   * A place on the server, not a row on the screen; -1 means that nobody has been chosen since the
   * tab opened.
   */
  private chosen = -1;
  /**
   * The score last shown, from which the next roll starts.
   */
  private score = 0;
  /**
   * Comes with DUEL_SETTLED and is handed to the records page, which needs it for the running
   * season.
   */
  private rank = 0;
  private rewards: RewardRow | undefined;
  /**
   * One figure for each rival view, made at the first opening and kept; updateRival finds them by
   * row.
   */
  private figures: AvatarUIShow[] = [];
  /**
   * Owns both countdowns, so that ending it stops the two together.
   */
  private counting: PageScope | undefined;
  /** The records have been opened: whatever came in meanwhile has been seen, too. */
  private sawRecords = false;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, marketMgr, itemMgr, globalMgr, network } = app;
    attach(scope, view, view.box_dj);
    // With -1 here updateRival selects the strongest rival even if the same three are still
    // waiting.
    this.chosen = -1;
    this.score = 0;
    this.sawRecords = false;
    // Has to be written here, because updateScore returns early while the score is unchanged: a
    // line-up worth 0 would otherwise leave an old number standing.
    view.lab_duel_score.text = L.GetLang(text.score, 0);
    view.btn_duijue.disabled = false;
    this.rewards ??= new RewardRow(app, numbered(view, 'img_duel_first_'));
    // The tab can open many times, but the figures are added to their parents just once.
    if (!this.figures.length) this.figures = this.places.map(({ img_star }) => img_star.addChild(new AvatarUIShow(app)));
    addSpark(scope, view.pro_duel_level);
    helpBox(scope, { button: view.img_tip, box: view.box_duel_tip, catcher: view.box_click, grows: true });

    const updateUI = (): void => this.updateUI();
    scope.slot(globalMgr.globalObj, GLOBALOBJECT_INT_TRUMP_CARD_THEME, updateUI);
    for (const slot of [PLAYERDATA_INT_TRUMP_CARD_SCORE, PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE17]) scope.slot(player, slot, updateUI);
    // The last slot is included: with three slots the range runs from offset 0 to offset 2.
    // updateScore goes first because it refreshes the line-up that point looks at.
    scope.slots(player, PLAYERDATA_INT_TRUMP_CARD_STAR_ID, PLAYERDATA_INT_TRUMP_CARD_STAR_ID + LINE_UP_SLOTS - 1, () => {
      this.updateScore();
      this.point();
    });
    scope.slot(player, PLAYERDATA_INT_TRUMP_CARD_FREE_TIME, () => this.updateTime());
    scope.text(player, PLAYERDATA_STR_TRUMP_CARD_RIVAL_INFO, () => this.updateRival());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateWj());
    scope.on(marketMgr, MarketMgr.EVENT_SELECT_STAR_END, (star: number, place: number) => this.selectStarEnd(star, place));
    scope.result(DUEL_SETTLED, (settled) => this.updateSeason(settled));
    scope.result(RIVAL_GONE, () => network.call_trump_card_renewal());
    scope.result(DUELLISTS_RANKED, (list) => list && (view.lab_duel_rank.text = rankText(list.my_rank)));
    // An empty answer leaves the button disabled; the timer set in duel frees it then.
    scope.result(DUEL_FOUGHT, (battle) => {
      if (!battle) return;
      view.btn_duijue.disabled = false;
      app.uiRoot.general.open(PageDef.MARKET_NEW_BATTLE, (page) => page.setData(battle, MarketMgr.BUTTEL_TYPE_WPDJ));
    });

    this.places.forEach((place, index) => scope.pick(place, () => this.selectRical(index)));
    scope.click(view.btn_duijue, () => this.duel());
    scope.click(view.box_renovate, () => this.refresh());
    scope.click(view.btn_addBattle, () => this.tellLimit());
    scope.click(view.btn_dispatch, () => this.dispatch());
    scope.click(view.box_rank, () => this.openOver((closed) => void app.uiRoot.general.open(PageDef.MARKET_DUEL_TOP_PAGE, undefined, { closed })));
    scope.click(view.btn_record, () => this.openRecords());

    this.updateUI();
    this.enter();
    // By now the entrance is over: the fades start at 500 and take 300, which makes 800, while the
    // third rival has arrived at 660.
    scope.after(ENTRANCE, () => marketMgr.honourFirst());
    scope.after(300, () => this.point());
    network.call_trump_card_renewal();
  }

  /**
   * Tweens still running are brought to their end before the tab closes. enter works out its
   * starting points from where the parts stand, so a box caught halfway would take that spot for
   * its place at the next opening and drift a little further each time.
   */
  override close(): void {
    if (this.isTabOpen) for (const part of this.moving) Tween.finish(part);
    super.close();
  }

  /**
   * The answer to a duel may have been lost with the connection, so the button is freed at once,
   * and the slots are drawn afresh.
   */
  override onReconnect(): void {
    this._view.btn_duijue.disabled = false;
    this.updateUI();
    this._app.network.call_trump_card_renewal();
  }

  /**
   * The order matters: the index of a view is also the index into rivals and figures.
   */
  private get places() {
    return numbered(this._view, 'view_rival_');
  }

  /**
   * The row with the costs. Both pk_consume and f5_consume are read as pairs of an item id and an
   * amount.
   */
  private get settings() {
    return Template.getWpdjpzTempById(1);
  }

  /** What comes in when the tab opens. */
  private get moving(): Node[] {
    // Includes the fading parts, so that close finishes slides and fades alike.
    const { _view: view } = this;
    return [view.box_duel_top, view.box_duel_bottom, ...this.places, ...this.fading];
  }

  private get fading(): Node[] {
    const { _view: view } = this;
    return [view.box_rank, view.btn_record, view.btn_dispatch, view.btn_duijue, view.box_renovate];
  }

  /**
   * Each part is tweened from an offset or from transparency to where it stands now, so the parts
   * must be in their resting places when this is called.
   */
  private enter(): void {
    const { _view: view } = this;
    const slide = { ease: 'sineOut' } as const;
    Tween.from(view.box_duel_top, { y: view.box_duel_top.y - 300 }, 300, slide);
    Tween.from(view.box_duel_bottom, { y: view.box_duel_bottom.y + 300 }, 300, slide);
    // The rivals follow each other: after a delay of 300 they take 200, 280 and 360 milliseconds,
    // so the third one stands still at 660.
    this.places.forEach((place, index) => Tween.from(place, { x: place.x - 720 }, 200 + 80 * index, { ...slide, delay: 300 }));
    for (const part of this.fading) Tween.from(part, { alpha: 0 }, 300, { delay: 500 });
  }

  // ---- What the tab shows -------------------------------------------------------------------------------------------------

  private updateUI(): void {
    const { _view: view, _app: app } = this;
    const { marketMgr, globalMgr } = app;
    const player = this.player;
    // Without a global object the id falls back to 0, and if no row is found the label keeps its
    // text.
    const theme = Template.getWpdjztTempById(globalMgr.globalObj?.GetTrumpCardTheme() ?? 0);
    if (theme) view.lab_duel_theme.text = theme.name;
    const points = player.GetTrumpCardScore();
    const tier = marketMgr.getLevelIdByScore(points);
    showLevelBadge(view.view_duel_level, tier);
    const { part, words } = tierProgress(points, tier);
    view.pro_duel_level.value = part;
    view.lab_duel_level.text = words;
    // Looks one tier past the stored id: with 3 stored, the reward of row 4 is shown. When there
    // is no such row the whole box is hidden.
    const first = Template.getWpdjrankTempById(player.GetTrumpCardFirstId() + 1);
    view.box_duel_first.visible = !!first;
    if (first) {
      this.rewards!.show(first.rank_reward);
      view.lab_duel_first.text = L.GetLang(text.first, tierName(first.id));
    }
    // The VIP row sets how many duels are allowed. With 10 allowed and 4 fought, the text gets 6
    // and 10; duel compares the same two values.
    const most = vipRow(player.GetVip()).wpdj_PK;
    view.lab_duel_times.text = L.GetLang(text.times, most - player.GetTrumpCardCount(), most);
    this.updateRival();
    this.updateScore();
    this.updateTime();
    this.updateWj();
    this.updateRecordRed();
  }

  /**
   * Reads the three places, drops those without a record and sorts the rest by jifen. Each rival
   * keeps its place from before the sorting, because the server is told that place: with 1200 at
   * place 0 and 1500 at place 1, the first row shows the rival of place 1, and choosing it stores
   * 1.
   */
  private updateRival(): void {
    const { _app: app, figures } = this;
    const player = this.player;
    // Taken before the list is replaced. The joined guids also hold the order, so the same rivals
    // in another order count as a change and the first row is selected again.
    const before = this.rivals.map(({ rival }) => rival.guid).join();
    this.rivals = [0, 1, 2]
      .flatMap((place) => {
        const rival = readRecord<TrumpCardRivalInfo>(player.GetTrumpCardRivalInfo(place));
        return rival ? [{ rival, place }] : [];
      })
      .sort((one, other) => other.rival.jifen - one.rival.jifen);
    // Rows beyond the number of rivals find nothing and are hidden.
    this.places.forEach((view, index) => {
      const { rival } = this.rivals[index] ?? {};
      view.visible = !!rival;
      if (!rival) return;
      const tier = app.marketMgr.getLevelIdByScore(rival.jifen);
      view.lab_level.text = Template.getWpdjrankTempById(tier)?.rank_name ?? '';
      view.img_level.skin = duelEmblem(tier);
      view.lab_name.text = EnumToString.getPlayerName(rival.name, true);
      view.lab_score.text = L.GetLang(text.win, winPoints(player.GetTrumpCardScore(), rival.jifen, player.GetTrumpCardTotalCount()));
      figures[index].loadSkeleton(0, view.img_star.width / 2, view.img_star.height, { figure: directorFigure(rival), scale: 0.48, poses: false });
    });
    // Who was chosen stays so as long as nobody else has come.
    if (this.chosen < 0 || before !== this.rivals.map(({ rival }) => rival.guid).join()) this.selectRical(0);
  }

  /** Chooses whom to challenge. */
  private selectRical(index: number): void {
    // A row without a rival cannot be chosen.
    if (!this.rivals[index]) return;
    this.places.forEach(({ img_select }, place) => (img_select.visible = place === index));
    this.chosen = this.rivals[index].place;
  }

  /**
   * Takes the line-up from the manager, values it and rolls the label from the old score to the
   * new one. The old score is read in the first line, before the field is overwritten.
   */
  private updateScore(): void {
    const { scope, _view: view, _app: app, score } = this;
    this.lineUp = app.marketMgr.duelLineUp;
    this.score = app.marketMgr.getScoreByStars(this.lineUp);
    if (this.score === score) return;
    TextEff.roll(view.lab_duel_score, scope, score, this.score, ROLL, L.GetLang(text.score));
  }

  /**
   * Changes one place in the local line-up only. The score follows when the star slots change and
   * updateScore reads the line-up again.
   */
  selectStarEnd(star: number, place: number): void {
    this.lineUp[place] = star;
  }

  /**
   * Shows tickets owned against tickets needed: 5 owned and 1 needed gives "5/1", coloured as a
   * success.
   */
  private updateWj(): void {
    const { _view: view, _app: app, settings } = this;
    const [ticket, need] = settings.pk_consume;
    view.img_duel_ticket.skin = `${Path.icon}item_${ticket}.png`;
    view.lab_duel_ticket.text = `${app.marketMgr.tickets}/${need}`;
    view.lab_duel_ticket.color = TeaStyle.verdict(app.marketMgr.tickets >= need);
  }

  /** Counts down to the next theme, and to the time when other rivals are free. */
  private updateTime(): void {
    const { scope, _view: view, settings } = this;
    // updateUI calls this again and again, so the earlier countdowns must end first, or several
    // would write to the same labels.
    this.counting?.end();
    this.counting = scope.part();
    const [currency, price] = settings.f5_consume;
    view.img_duel_refresh.skin = `${Path.icon}item_${currency}.png`;
    // While time is left, the diamond, the price and the remaining time show, and the button
    // stands at 250. At zero the button moves to 360 and the price gives way to the word for free.
    this.counting.countDown(this.player.GetTrumpCardFreeTime(), (left) => {
      view.img_duel_refresh.visible = view.lab_duel_refresh_time.visible = left > 0;
      // Alone it stands in the middle.
      view.box_renovate.x = left ? REFRESH.beside : REFRESH.alone;
      view.lab_duel_refresh.x = left ? PRICE.beside : PRICE.alone;
      view.lab_duel_refresh.text = left ? `${price}` : L.GetLang(text.free);
      view.lab_duel_refresh_time.text = L.GetLang(text.freeIn, Sync.getTimeShortStr2(left));
    });
    // Runs last because it adds its countdown to the part created above.
    this.updateThemeTime();
  }

  private updateThemeTime(): void {
    const { _view: view, _app: app } = this;
    const end = app.globalMgr.globalObj?.GetTrumpCardThemeTime() ?? 0;
    this.counting!.countDown(end, (left) => left && (view.lab_duel_theme_time.text = L.GetLang(text.theme, Sync.getTimeShortStr5(left))));
  }

  /**
   * After a visit to the records the log index is noted once more before the red mark is decided.
   * If it was 7 when the page opened and is 8 now, the duel that came in meanwhile is noted as
   * well. The flag then falls, so later duels can raise the mark.
   */
  private updateRecordRed(): void {
    const { _view: view, _app: app } = this;
    if (this.sawRecords) this.noteRecords();
    this.sawRecords = false;
    view.img_duel_record_red.visible = app.marketMgr.checkRecordRed(this.player.GetTrumpCardLogIndex());
  }

  /**
   * Writes only if the index would raise the red mark, which spares a needless save.
   */
  private noteRecords(): void {
    const { clientDataRemoteMgr: notes } = this._app;
    const { player } = this;
    const index = player.GetTrumpCardLogIndex();
    if (this._app.marketMgr.checkRecordRed(index)) notes.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_MARKET_DUEL_RECORD_INDEX, index);
  }

  /** What has happened since the tab was seen last. */
  private updateSeason({ season_info: season, dan_info: tier }: DuelSeason): void {
    // An ended season comes before a tier change: it opens its own page, and updateScore is called
    // only without one. That call wants the gain, not the new total: from 1200 to 1230 it gets
    // 1200 and 30.
    const { _view: view, _app: app } = this;
    if (season) {
      app.uiRoot.general.open(PageDef.MARKET_LEVEL_UP_PAGE, (page) =>
        page.setData([season.old_jifen, season.jifen], MarketMgr.LEVEL_RESULT_TYPE_INHERIT, season.reward),
      );
    } else if (tier) app.marketMgr.updateScore(tier.old_jifen, tier.jifen - tier.old_jifen, tier.rank_reward);
    // The rank belongs to the tier record and is taken over in both cases above.
    if (!tier) return;
    this.rank = tier.my_cur_rank;
    view.lab_duel_rank.text = rankText(this.rank);
  }

  // ---- What the player does -----------------------------------------------------------------------------------------------

  private duel(): void {
    // The checks run in a fixed order: line-up, tickets, duels left, season, rival. The first that
    // fails ends the attempt, so nothing is sent until all have passed. An empty line-up also
    // leads straight to the page where stars are sent.
    const { scope, _view: view, _app: app, settings, chosen } = this;
    const player = this.player;
    const { topUnder } = app.uiRoot;
    this.page.clearGuideEffect();
    if (!this.lineUp.some(Boolean)) {
      topUnder.showTip(L.GetLang(text.noStars));
      return this.dispatch();
    }
    if (!needTickets(app, settings.pk_consume[1])) return;
    if (player.GetTrumpCardCount() >= vipRow(player.GetVip()).wpdj_PK) return this.tellLimit();
    if (!app.globalMgr.globalObj?.GetTrumpCardSeason()) return topUnder.showTip(L.GetLang(text.noSeason));
    if (chosen < 0) return;
    if (!scope.pay(() => app.network.call_trump_card_duel(chosen, ''))) return;
    // Stops a second duel while the first is unanswered. DUEL_FOUGHT or a reconnect frees the
    // button early, otherwise the timer does after two seconds.
    view.btn_duijue.disabled = true;
    scope.after(PATIENCE, () => (view.btn_duijue.disabled = false));
  }

  private tellLimit(): void {
    const { uiRoot } = this._app;
    uiRoot.alert(L.GetLang(text.noMore), () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(text.toVip));
  }

  /** Asks for other rivals. */
  private refresh(): void {
    // With a price of 20 and 15 diamonds the player is led to the recharge page and nothing is
    // sent. The spending effect plays only if the request went out and was not free.
    const { _view: view, _app: app, settings } = this;
    const player = this.player;
    const cost = settings.f5_consume;
    // Decided before the request, since the free time may change with the answer while the effect
    // below still has to know how this tap was paid.
    const isFree = app.sync.serverTimeBys >= player.GetTrumpCardFreeTime();
    if (!isFree && player.GetDiamond() < cost[1]) return app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (this.scope.pay(() => app.network.call_trump_card_refresh(), PAUSE) && !isFree)
      app.uiRoot.top.moneyCommonEffect([item.diamonds, cost[1]], CommonShowEff.TYPE_USE_MONEY, view.box_renovate);
  }

  /**
   * When the page closes, point runs again, so that the guide can move on from the stars to the
   * duel.
   */
  private dispatch(): void {
    const { _app: app } = this;
    const { general } = app.uiRoot;
    this.page.clearGuideEffect();
    const theme = app.globalMgr.globalObj?.GetTrumpCardTheme() ?? 0;
    general.open(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE, (page) => page.setData(0, theme), { closed: () => this.point() });
  }

  /** Leads whoever was sent here: first to their stars, then to the duel. */
  private point(): void {
    // Called from a timer and from the closing of another page, so the tab may be gone by then.
    const { _view: view, _app: app } = this;
    if (!this.isTabOpen || app.guideMgr.guide_sysopen_scb !== TO_DUEL || !app.marketMgr.canDuel) return;
    this.page.addGuideEffect(this.lineUp.some(Boolean) ? view.btn_duijue : view.btn_dispatch);
  }

  /**
   * The records count as seen at once, and the flag makes updateRecordRed note them again for
   * duels that arrive while the page lies open.
   */
  private openRecords(): void {
    this.sawRecords = true;
    this.noteRecords();
    this.openOver((closed) => {
      this._app.uiRoot.general.open(PageDef.MARKET_DUEL_RECORD_PAGE, (page) => page.setData(this.rank), {
        closed: () => {
          closed();
          // The tab may have closed before the page did; the red mark is then left alone.
          if (this.isTabOpen) this.updateRecordRed();
        },
      });
    });
  }

  /** The rivals step aside while a page lies over them. */
  private openOver(open: (closed: () => void) => void): void {
    // The figures come back only when the callback is run, so whatever is passed as open has to
    // hand it on to the page's closed option. Figures destroyed in the meantime are skipped.
    const show = (visible: boolean): void => void this.figures.forEach((figure) => !figure.destroyed && (figure.visible = visible));
    show(false);
    open(() => show(true));
  }
}
