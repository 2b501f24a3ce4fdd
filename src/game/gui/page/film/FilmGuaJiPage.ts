/*
 * Shows one film from the player's record and keeps the view in step with it. setData must come
 * before onOpen, which subscribes to the record of that place, starts the timers and asks the
 * server for fresh numbers. Answers come back through the record: onFilm replaces the film and
 * draws again, or closes the page when the record is empty. Drawing also decides whether the film
 * is over, and timers and buttons go by that. Collecting, ending and promoting send requests by
 * the film's place and leave the new numbers to the record.
 */
import type { PaiShe_GJUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { MovieInfo } from '../../../data/film/filmRecords';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { paidAtEnd } from '../../../data/film/filmRun';
import { MAX_TUIGUANG_LV, nextPush, promotionNeed, type Push } from '../../../data/film/filmRules';
import { guideSteps } from '../../../data/guide/guideSteps';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_STR_MOVIE_INFO } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { showPoster } from '../../component/scriptCard';
import { Path } from '../../../PathConst';

const { GUID_TYPE_NEW_48, GUID_TYPE_NEW_49 } = guideSteps;
const SECOND = 1000;
/** Milliseconds between two questions to the server, and between two banknotes that fly off. */
const UPDATE = 60 * SECOND;
const COIN = 5 * SECOND;
/**
 * Milliseconds in which the bar and the rate move to a new value.
 */
const GROWTH = 250;
/** Milliseconds for which another press on the same button does nothing. */
const LOCK = 300;
/** Where the title stands: above the time that is left, and alone. */
const TITLE = { above: 26, alone: 50 };
/** Where money sets out, and its counter; a swarm of it. */
const EARNED = { x: 322, y: 833 };
const MIDDLE = { x: 360, y: 640 };
const SWARM = 5;

/** One film in the cinemas: what it has earned, how to make it earn more, how to end it. */
export class FilmGuaJiPage extends Page<PaiShe_GJUI> {
  protected override scene = 'PaiShe_GJUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _needsData = true;

  private _data!: MovieInfo;
  private _index = 0;
  /**
   * Set by draw alone, so it is as old as the last drawing.
   */
  private _is_over = false;
  /** Somebody has tried to promote it: the tutorial needs to show that no more. */
  hasTried = false;
  /** Promotion tickets that the player has. */
  private _cost = 0;
  /** Level and rate as they were shown last. */
  private _old_lv = 0;
  /**
   * The rate shown last, from which the next change starts to count.
   */
  private _old_num = 0;
  private items!: RewardRow;
  private lastItems!: RewardRow;

  override init(): void {
    super.init();
    const { view } = this;
    this.items = new RewardRow(this._app, numbered(view, 'image_grid'));
    this.lastItems = new RewardRow(this._app, numbered(view, 'image_over_grid'));
  }

  /** Takes a film and its place, 0 to 9. */
  setData(film: MovieInfo, index: number): void {
    this._data = film;
    this._index = index;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, _index: index } = this;
    const { network, itemMgr } = app;
    const { player } = this;
    addSpark(scope, view.pro);
    scope.click(view.btn_over, () => this.endEarly());
    scope.tap(view.btn_tui, () => this.promote());
    for (const button of [view.btn_get, view.btn_get1, view.btn_get2]) scope.click(button, () => this.collect());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.countTickets());
    scope.text(player, PLAYERDATA_STR_MOVIE_INFO + index, () => this.onFilm(readRecord<MovieInfo>(player.GetMovieInfo(index))));
    scope.on(view.ani2, 'complete', () => (view.image_coin.visible = false));
    // The timers go on ticking after the film has ended, but then do nothing.
    const whileItRuns = (period: number, run: () => void): void => scope.every(period, () => void (this._is_over || run()));
    // While time is left only the clock is drawn. In whole seconds: at 1 the clock, at 0
    // everything, though the film still counts as running, and at -1 draw sets the end, after
    // which this timer rests.
    whileItRuns(SECOND, () => (this.left > 0 ? this.drawTime() : this.draw()));
    whileItRuns(UPDATE, () => network.call_video_update(index));
    whileItRuns(COIN, () => {
      view.image_coin.visible = true;
      view.ani2.play();
    });
    scope.add(() => this.endGuide());
    const script = Template.getJubenTempById(this._data.id);
    if (script) showPoster(app, view.img_film, view.txt_film, { script, title: this._data.name });
    // Level and rate are taken over before the first drawing, and that one sets the bar without
    // movement. So the second drawing, in countTickets, finds nothing changed and animates
    // nothing; it is needed because the price depends on the tickets.
    this._old_lv = this._data.lv;
    this._old_num = this._data.shouyi;
    this.draw(false);
    this.countTickets();
    network.call_video_update(index);
  }

  /** The film has left the cinemas. */
  get isOver(): boolean {
    return this._is_over;
  }

  private endGuide(): void {
    const { guideMgr } = this._app;
    // From either step the same second one is handed on; at any other step the tutorial is left
    // alone.
    if (guideMgr.yindao_id === GUID_TYPE_NEW_48 || guideMgr.yindao_id === GUID_TYPE_NEW_49) guideMgr.addYinDao(GUID_TYPE_NEW_49);
  }

  // ---- What is shown ------------------------------------------------------------------------------------------------------

  private onFilm(film: MovieInfo | undefined): void {
    if (!film) return this.close();
    this._data = film;
    this.draw();
  }

  private countTickets(): void {
    this._cost = this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.promotion);
    this.view.txt_quan.text = EnumToString.sampleNum(this._cost);
    this.draw();
  }

  private get left(): number {
    // Goes by the server's clock, not that of the device. Negative once the end has passed.
    return this._data.time - this._app.sync.serverTimeBys;
  }

  private draw(moving = true): void {
    const { view, _data: film } = this;
    this._is_over = this.left < 0;
    view.box_run.visible = view.txt_time.visible = !this._is_over;
    view.box_over.visible = this._is_over;
    view.txt_name.text = L.GetLang(186, film.name);
    view.txt_name.y = this._is_over ? TITLE.alone : TITLE.above;
    for (const badge of numbered(view, 'image_piaofang')) badge.skin = `${Path.ui}tongyong/item_piaofang${film.type}.png`;
    const money = EnumToString.sampleNum(film.money);
    view.txt_money.text = L.GetLang(193) + money;
    view.txt_total.text = `领取（${money}${L.GetLang(194)}`;
    (this._is_over ? this.lastItems : this.items).show(film.item);
    // A film that is over has no clock, level or price to show, so the rest is skipped.
    if (this._is_over) return view.ani1.stop();
    // Drawing happens again at every change of record or tickets; an animation that already runs
    // is left to run.
    if (!view.ani1.isPlaying) view.ani1.play({ loop: true });
    this.drawTime();
    this.drawLevel(moving);
  }

  private drawTime(): void {
    this.view.txt_time.text = L.GetLang(195, Sync.getTimeShortStr2(this.left));
  }

  private drawLevel(moving: boolean): void {
    const { view, _data: film } = this;
    const top = film.lv >= MAX_TUIGUANG_LV;
    view.txt_lv.text = L.GetLang(751, film.lv);
    view.txt_note.text = L.GetLang(top ? 752 : 753);
    view.btn_get.visible = view.btn_tui.visible = !top;
    view.btn_get2.visible = top;
    // At the top level there is no next push to ask for, so the ticket's icon stands beside MAX.
    const [currency, price] = top ? [item.promotion, 'MAX'] : this.next.cost;
    view.image_cost.skin = `ui/icon/item_${currency}.png`;
    view.txt_cost.text = `${price}`;
    this.moveBar(top ? 1 : film.exp / promotionNeed(film.lv, film.type), moving && film.lv !== this._old_lv, moving);
    this.moveRate(moving && !top);
    // Only now may the old values be replaced: moveBar has been told by them whether the level
    // rose, and moveRate counts up from them.
    this._old_lv = film.lv;
    this._old_num = film.shouyi;
  }

  /** The bar fills up when a level is reached, and is empty after that. */
  private moveBar(part: number, risen: boolean, moving: boolean): void {
    const { scope, view } = this;
    if (!moving) view.pro.value = part;
    else if (risen) {
      view.pro.value = 0;
      // After a rise the bar runs from 0 to full and only then jumps to the share of the new
      // level: with 30 of 120 points it ends at 0.25. At the top level the share is 1, so it stays
      // full.
      scope.tween(view.pro, { value: 1 }, GROWTH, { end: () => (view.pro.value = part) });
    } else if (view.pro.value !== part) scope.tween(view.pro, { value: part }, GROWTH, { ease: 'sineOut' });
  }

  private moveRate(moving: boolean): void {
    const { scope, view, _data: film, _old_num: before } = this;
    // Steps between two rates are fractions; 112.6 is shown as 112.
    const show = (rate: number): void => void (view.txt_rate.text = L.GetLang(187, EnumToString.sampleNum(Math.floor(rate))));
    if (!moving || film.shouyi === before) return show(film.shouyi);
    const counter = { rate: before };
    scope.tween(counter, { rate: film.shouyi }, GROWTH, { step: () => show(counter.rate) });
    appear(scope, view.box_rate, { duration: GROWTH });
  }

  // ---- What the player does -------------------------------------------------------------------------------------------------

  private collect(): void {
    // The film is held as it was at the press. The answer replaces _data, but reward and flying
    // money must still show what was collected.
    const { _data: film, _index: index, _is_over: isOver, player } = this;
    const { uiRoot, network } = this._app;
    // Only a running film is refused when it has earned nothing; one that is over can still be
    // cleared away.
    if (!isOver && film.money <= 0) return uiRoot.topUnder.showTip(L.GetLang(197));
    // A film that is over is paid when its record is gone. A running one keeps its record, so
    // there the money must have dropped to 0; a record that vanished meanwhile counts as paid too.
    const isPaid = (): boolean => !(isOver ? player.GetMovieInfo(index) : readRecord<MovieInfo>(player.GetMovieInfo(index))?.money);
    this.scope.take(
      () => network.call_video_lingqu(index),
      isPaid,
      () => {
        // It may have ended on the way.
        if (!player.GetMovieInfo(index)) uiRoot.topUnder.showReward(film.item);
        uiRoot.top.moneyCommonEffect([item.dollars, film.money], CommonShowEff.TYPE_GET_MONEY, EARNED);
      },
    );
  }

  private endEarly(): void {
    const { _data: film, _index: index, player } = this;
    if (this._is_over) return;
    const { uiRoot, network, sync } = this._app;
    const celebrate = (shared: 0 | 1): void => {
      uiRoot.top.moneyCommonEffect([item.dollars, SWARM], CommonShowEff.TYPE_GET_MONEY, MIDDLE);
      uiRoot.topUnder.showReward(film.item);
      // This page goes with its film.
      if (shared) uiRoot.top.getPage(PageDef.COMMON_EFF_PAGE)?.view.addChild(new LiHuaEffect()).Play();
    };
    // Handed to the warning page, which calls it with the player's answer; until then nothing is
    // sent.
    const end = (shared: 0 | 1): void => {
      this.scope.take(
        () => network.call_video_end(index, shared),
        () => !player.GetMovieInfo(index),
        () => celebrate(shared),
      );
    };
    // The sum is worked out when the question opens and does not change while it stands there.
    uiRoot.general.open(PageDef.FILM_GUAJI_WARNING, (page) => page.setData(end, paidAtEnd(film, sync.serverTimeBys)));
  }

  private promote(): void {
    const { view, _data: film, _app: app } = this;
    const { guideMgr, uiRoot, network } = app;
    this.hasTried = true;
    guideMgr.clearMask();
    // The tutorial has been served above, so even a press that the lock swallows counts as a try.
    if (!this.scope.accepts(LOCK)) return;
    if (film.lv >= MAX_TUIGUANG_LV) return uiRoot.topUnder.showTip(L.GetLang(196));
    if (this._cost <= 0) return this.buyTickets();
    // Read before the request, so that the effect shows what this push takes and not the price of
    // the one after it.
    const { cost } = this.next;
    if (!this.scope.pay(() => network.call_video_tuiguang(this._index), LOCK)) return;
    uiRoot.top.moneyCommonEffect(cost, CommonShowEff.TYPE_USE_MONEY, view.btn_tui);
  }

  /** What the next push takes, and how many tickets the level still needs. */
  private get next(): Push {
    // Worked out anew at each use from the current film, tickets and VIP level.
    return nextPush(this._data, this._cost, this.player.GetVip());
  }

  private buyTickets(): void {
    const {
      missing,
      cost: [, price],
    } = this.next;
    const slot = CommonUsePage.FROM_FILM_GUAJI;
    // Without missing tickets, or with the box ticked for this slot, the question is skipped.
    if (!missing || CommonUsePage.isSelectCheckBox(slot)) return this.pay();
    const text = L.GetLang(198, HtmlFormat.addHtmlColor(missing, TeaStyle.COLOR_RED));
    this._app.uiRoot.general.open(PageDef.COMMON_USE, (page) =>
      page.setInfo(text, 2, { currency: CommonUsePage.TYPE_DIAMOND, cost: price, button: L.GetLang(199), slot, done: () => this.pay() }),
    );
  }

  private pay(): void {
    const { uiRoot, network } = this._app;
    const { player } = this;
    // The price is read again, since film and tickets may have changed while the question was
    // open. Having exactly the price is enough. The request is the same as with tickets and names
    // only the film's place.
    if (player.GetDiamond() < this.next.cost[1]) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else this.scope.pay(() => network.call_video_tuiguang(this._index));
  }
}
