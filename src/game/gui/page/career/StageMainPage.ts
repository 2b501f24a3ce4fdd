/*
 * Shows two daily rankings, each as a podium with a list below it, together with the player's
 * block and its progress. A ranking is asked for when its tab or the award preview needs it; the
 * answers come in parts through onRanked, which merges them, redraws and passes the player's
 * places on to an open preview. Podiums, lists and rankings share one index, the type. A new
 * block, a reconnect or a new evening goes through reload, which drops what is known and asks
 * again.
 */
import type { List } from '../../../../engine';
import { RANKED, RANKING_LIKED } from '../../../../hanlder/results';
import type { DuanWeiUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import type { RankInfoData, RankRow } from '../../../data/career/careerRecords';
import { isEvening, nextEvening } from '../../../data/career/careerRules';
import { EnumToString } from '../../../data/EnumToString';
import { valueIn } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_UINT161, PLAYERDATA_STR_ALL_GOOD_RECORD, PLAYERDATA_STR_SINGLE_GOOD_RECORD } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { showPlayerHead } from '../../component/playerHead';
import { showFilm } from '../../component/scriptCard';
import { MEDALS, showPlace } from '../../component/showPlace';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import type { StageAwardPreviewPage, Standing } from './StageAwardPreviewPage';
import { BestRender, FilmRankRender, TotalRankRender, type RankEntry } from './rankingCells';
import { Path } from '../../../PathConst';

/** A ranking comes in two parts, from one place to the other. */
const PARTS = [
  [1, 50],
  [51, 100],
];
/**
 * Has to match the end of the second part: own looks for no row beyond it.
 */
const LAST = 100;
/** Place of somebody who isn't in it. */
const NOWHERE = 999;
/** The player's row comes third from the top. */
const ABOVE = 3;
/** Milliseconds after the list has come until it moves to the player's own place. */
const AFTER_DATA = 1500;
/** The same after its tab was chosen. */
const AFTER_TAB = 500;
/** Milliseconds on the way there. */
const SCROLL = 800;
/** Milliseconds for which the thanks for a like stay; then diamonds fly. */
const THANKS = 3000;
const THANK_TEXT = 932;
const UNRANKED = 224;
/** What a block asks for: fame, and points. */
const FAME = 8;
/**
 * Keys into a block's integral pairs, read in drawBlock.
 */
const POINTS = 9;

/** One of the two rankings, as far as it is known. */
class Ranking {
  /**
   * Merged from the parts that have come, highest takings first, so that index 0 is place 1.
   */
  rows: RankRow[] = [];
  /**
   * Set when the requests go out, so that choosing the tab again doesn't repeat them.
   */
  asked = false;
  /**
   * Set by the first answer; the other part may still be on its way.
   */
  ready = false;
  /** The player's place; -1 before anything has come. */
  rank = -1;
}

/** The rankings of the day: the best films, and who took the most. Above them the player's block. */
export class StageMainPage extends Page<DuanWeiUI> {
  protected override scene = 'DuanWeiUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;
  protected override _avaScale = 0.7;

  static readonly RANK_TYPE_FILM = 0;
  static readonly RANK_TYPE_TOTAL = 1;

  private curRankType = StageMainPage.RANK_TYPE_FILM;
  /**
   * Indexed by type. reload puts new objects here instead of emptying the old ones.
   */
  private rankings = [new Ranking(), new Ranking()];
  /**
   * The block drawn last; onBlock compares with it to tell a real change.
   */
  private lastStage = 0;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player } = app;
    view.list_film.makeCell = () => new FilmRankRender(app);
    view.list_total.makeCell = () => new TotalRankRender(app);
    this.podiums.forEach((podium, type) => (podium.makeCell = () => new BestRender(app, type)));
    for (const list of this.lists) softEdges(scope, list);
    // The array that was tapped holds the entry, so podium and list can share one handler although
    // their places differ.
    for (const lists of [this.podiums, this.lists])
      lists.forEach((list, type) => scope.on(list, 'cellClick', (place: number) => this.showRow(type, (list.array[place] as RankEntry).data)));
    scope.on(view.btn_tab, 'select', (tab: number) => this.selectRank(tab));
    scope.click(view.btn_award, () => this.previewAwards());
    scope.click(view.box_next, () => app.uiRoot.general.open(PageDef.STAGE_LVUP_PREVIEW_PAGE));
    // Answers for types beyond these two are passed over.
    scope.result(RANKED, (info, { typ }) => info && typ <= StageMainPage.RANK_TYPE_TOTAL && this.onRanked(typ, info));
    scope.result(RANKING_LIKED, () => this.thank());
    scope.slot(player, PLAYERDATA_INT_UINT161, () => this.onBlock());
    scope.text(player, PLAYERDATA_STR_SINGLE_GOOD_RECORD, () => this.redraw(StageMainPage.RANK_TYPE_FILM));
    scope.text(player, PLAYERDATA_STR_ALL_GOOD_RECORD, () => this.redraw(StageMainPage.RANK_TYPE_TOTAL));
    // lastFilm finds the film just made by this sum. At 0 it matches nothing, since onRanked keeps
    // no rows without takings.
    scope.add(() => void (app.filmMgr.film_money = 0));
    view.txt_thank.text = `${L.GetLang(THANK_TEXT)}${HtmlFormat.addHtmlImg('ui/icon/item_1.png', 33, 33)}${Template.getConfigTempById(1).click_rank_reward[1]}`;
    this.countDay();
    this.drawBlock();
    // Comes after the handler for 'select' is in place, so that the choice can reach selectRank.
    view.btn_tab.selectedIndex = this.curRankType;
  }

  /**
   * An answer lost with the connection would leave its ranking marked as asked for good; reload
   * clears that mark.
   */
  override onReconnect(): void {
    super.onReconnect();
    this.drawBlock();
    this.reload();
  }

  /** The rankings begin anew in the evening, and go on past midnight. */
  override newDay(): void {
    if (isEvening(this._app.sync.serverTimeBys)) super.newDay();
  }

  private get lists(): [List, List] {
    return [this.view.list_film, this.view.list_total];
  }

  /** The first three of each ranking; its list holds those after them. */
  private get podiums(): [List, List] {
    return [this.view.list_best_film, this.view.list_best_total];
  }

  /**
   * Draws the cells again with the rows they have; nothing is asked for.
   */
  private redraw(type: number): void {
    for (const lists of [this.podiums, this.lists]) lists[type].refresh();
  }

  /**
   * Counts down to the next evening, then starts itself again a second later with the server time
   * of that moment.
   */
  private countDay(): void {
    const { scope, view, _app: app } = this;
    scope.countDown(
      nextEvening(app.sync.serverTimeBys),
      (left) => (view.txt_time.text = Sync.getTimeShortStr2(left)),
      () => {
        // Another day of films begins.
        scope.after(1000, () => {
          this.countDay();
          this.reload();
        });
      },
    );
  }

  // ---- The block -----------------------------------------------------------------------------------------------------------

  private onBlock(): void {
    // The field can report without the block having changed; reloading then would throw away good
    // rankings.
    if (this.player.GetCurJieQu() === this.lastStage) return;
    this.drawBlock();
    this.reload();
  }

  /**
   * Notes the block before looking it up, so that lastStage is right even if no row is found.
   */
  private drawBlock(): void {
    const { view } = this;
    const player = this.player;
    this.lastStage = player.GetCurJieQu();
    const block = Template.getJiequTempById(this.lastStage);
    if (!block) return;
    const nameOf = (type: number): string => EnumToString.getBlockNameByType(type, player.GetArea());
    const gear = (number: number): string => L.GetLang(205, number);
    view.img_block.skin = `${Path.ui}tongyong/item_yx${block.type}.png`;
    view.txt_block.text = nameOf(block.type);
    view.txt_gear.text = gear(block.gear);
    const gauges = [
      [valueIn(block.integral, POINTS), player.GetJiFenVal(), view.prg_jifen, view.txt_jifen],
      [valueIn(block.integral, FAME), player.GetMingYuVal(), view.prg_mingyu, view.txt_mingyu],
    ] as const;
    for (const [need, have, bar, label] of gauges) {
      // Rounded down to whole percent: 999 of 1000 gives 0.99, so the bar isn't full too early.
      // More than enough stays at 1, and a need of 0 counts as met.
      bar.value = need ? Math.min(1, Math.floor((100 * have) / need) / 100) : 1;
      // Reads as 'have/need'. The first number stays even when it is 0; a need of 0 drops out
      // together with the slash.
      label.text = [have, need]
        .filter((value, place) => !place || value)
        .map(EnumToString.sampleNum)
        .join('/');
    }
    // Where no fame is asked for, the points stand in the middle.
    view.box_mingyu.visible = valueIn(block.integral, FAME) > 0;
    view.box_jifen.y = view.box_mingyu.visible ? 106 : 128;
    // Blocks are numbered in a row, so the next is one higher; above the last there is none, and
    // its box hides.
    const next = Template.getJiequTempById(this.lastStage + 1);
    view.box_next.visible = !!next;
    if (!next) return;
    view.img_next.skin = `${Path.ui}tongyong/item_yx${next.type}.png`;
    view.txt_next.text = nameOf(next.type);
    view.txt_next_gear.text = gear(next.gear);
  }

  // ---- The rankings -------------------------------------------------------------------------------------------------------

  private selectRank(type: number): void {
    const { view, scope } = this;
    // Set before showEmpty, which looks at the current tab.
    this.curRankType = type;
    view.box_film.visible = type === StageMainPage.RANK_TYPE_FILM;
    view.box_total.visible = !view.box_film.visible;
    this.showEmpty();
    const { ready, rank } = this.rankings[type];
    // Asks only if nothing has come yet. A ranking already there moves to the player's place
    // instead, unless they have none.
    if (!ready) this.ask(type);
    else if (rank < NOWHERE) scope.after(AFTER_TAB, () => this.scrollTo(type, rank));
  }

  /** Asks for both parts of a ranking, once. */
  private ask(type: number): void {
    const ranking = this.rankings[type];
    if (ranking.asked) return;
    ranking.asked = true;
    // Each part is answered by itself, so onRanked runs once for each.
    for (const [first, last] of PARTS) this._app.network.call_get_rank_info(type, first, last);
  }

  /** Who has risen meets others. */
  private reload(): void {
    // New objects forget rows, places and the mark of having been asked, so ask will send again.
    this.rankings = this.rankings.map(() => new Ranking());
    for (const list of [...this.podiums, ...this.lists]) list.array = [];
    // The other ranking waits until its tab is chosen, unless the preview is open: that needs
    // both. Asking twice for the current one does no harm, as ask returns at once.
    this.ask(this.curRankType);
    if (!this.preview) return;
    this.preview.data = this.standing;
    for (const type of this.rankings.keys()) this.ask(type);
  }

  /**
   * Merges one part into its ranking and rebuilds podium, list and own row from the whole. As the
   * rows are sorted anew each time, it doesn't matter in the end which part comes first.
   */
  private onRanked(type: number, { data, my_rank }: RankInfoData): void {
    const { scope } = this;
    const ranking = this.rankings[type];
    const list = this.lists[type];
    // Read before ready is set, or no answer would count as the first.
    const isFirst = !ranking.ready;
    ranking.ready = true;
    // Rows already there are recognised by key, so a part that comes twice doesn't double them.
    // Rows without takings are left out.
    const known = new Set(ranking.rows.map((row) => this.keyOf(row)));
    ranking.rows = [...ranking.rows, ...data.filter((row) => row.ticket && !known.has(this.keyOf(row)))].sort((one, other) => other.ticket - one.ticket);
    // A rank of 0 means the player isn't in it; NOWHERE makes that comparable with real places.
    ranking.rank = my_rank || NOWHERE;
    // The place to light up: among films the one just made, if it is there, otherwise the player's
    // rank.
    const lit = type === StageMainPage.RANK_TYPE_FILM ? this.lastFilm(ranking) : ranking.rank;
    const entries = ranking.rows.map((row, place): RankEntry => ({ rank: place + 1, ma_rank: lit, data: row }));
    const [first, second, third] = entries;
    // The winner stands in the middle: A, B, C become B, A, C. With a single row the gaps are
    // filtered out and A stands alone.
    this.podiums[type].array = [second, first, third].filter(Boolean);
    list.array = entries.slice(MEDALS);
    this.showOwn(type);
    this.showEmpty();
    // The first answer slides the cells in; a later one moves the list to the player, once the
    // rows have had time to settle.
    if (isFirst) slideCells(scope, list, { delay: 200 });
    else if (my_rank) scope.after(AFTER_DATA, () => this.scrollTo(type, lit));
    // An open preview gets the total place alone here; a film answer hands it the whole standing.
    if (type === StageMainPage.RANK_TYPE_TOTAL) this.preview?.setTotalRankData(ranking.rank, this.own(type)?.ticket ?? 0);
    else if (this.preview) this.preview.data = this.standing;
  }

  private scrollTo(type: number, rank: number): void {
    // The list starts after the medals. With three of those, place 20 gives index 14, so places 18
    // and 19 stand above it. Places near the top stay at index 0.
    this.lists[type].scrollToIndex(Math.max(0, rank - MEDALS - ABOVE), SCROLL);
  }

  /** Right after nine in the evening nobody has shown a film yet. */
  private showEmpty(): void {
    // Before the first answer nothing is called empty, as the rows may still come.
    const { ready, rows } = this.rankings[this.curRankType];
    this.view.box_empty.visible = ready && !rows.length;
  }

  /**
   * One player can have several films in the ranking, so guid alone won't do; takings and script
   * tell them apart.
   */
  private keyOf({ ticket, player_info: { guid, juben_info } }: RankRow): string {
    return [guid, ticket, juben_info?.id].join();
  }

  /** Where the film stands that the player has just made; else their best one. */
  private lastFilm({ rows, rank }: Ranking): number {
    const { filmMgr } = this._app;
    const { player } = this;
    // Searches from the end, so of several own rows with the same takings the lowest counts. Index
    // 0 is place 1, hence the one added below.
    const place = rows.findLastIndex(({ ticket, player_info }) => ticket === filmMgr.film_money && player_info.guid === player.getGuid());
    return place < 0 ? rank : place + 1;
  }

  /**
   * Found by position, which relies on rows being sorted. Undefined if the rank is unknown or
   * beyond LAST, or if the part with that row hasn't come.
   */
  private own(type: number): RankRow | undefined {
    const { rank, rows } = this.rankings[type];
    return rank <= LAST ? rows[rank - 1] : undefined;
  }

  /** Shows the player's own place below the list, or that they have none yet. */
  private showOwn(type: number): void {
    const { view, _app: app } = this;
    const row = this.own(type);
    const { rank } = this.rankings[type];
    const isFilm = type === StageMainPage.RANK_TYPE_FILM;
    const name = EnumToString.getPlayerName(this.player.GetName());
    const place = rank < NOWHERE ? `${rank}` : '–';
    // Three cases: a known row shows its takings; a place without a row, such as 150, shows the
    // number but no takings; without a place the text for unranked stands there.
    const ticket = row ? EnumToString.sampleNum(row.ticket) : rank < NOWHERE ? '' : L.GetLang(UNRANKED);
    if (isFilm) {
      // Without a row the film's line bears the player's name, and the line below invites them to
      // make a film.
      const film = row?.player_info;
      view.box_my_film.visible = true;
      view.box_my_poster.visible = !!film;
      showPlace(view.img_my_top, view.txt_my_rank, rank, place);
      view.txt_my_film.text = film ? (film.juben_info?.name ?? '') : name;
      view.txt_my_name.text = film ? name : '拍一部新片，冲上今天的榜单！';
      view.txt_my_ticket.text = ticket;
      if (film) showFilm(app, view.img_my_film, view.img_my_frame, { juben_id: film.juben_info?.id, jinben: film.isJinBen });
    } else {
      view.box_my_total.visible = true;
      showPlace(view.img_my_top2, view.txt_my_rank2, rank, place);
      view.txt_my_name2.text = name;
      view.txt_my_ticket2.text = ticket;
      showPlayerHead(view.img_my_head, this.player.GetHead());
    }
  }

  // ---- What a tap does ----------------------------------------------------------------------------------------------------

  private showRow(type: number, row: RankRow): void {
    // A row of the total ranking stands for a player, one of the film ranking for a film, so they
    // open different pages.
    if (type === StageMainPage.RANK_TYPE_TOTAL) this.showDirector(row);
    else this._app.uiRoot.general.open(PageDef.STAGE_FILM_DETAIL_PAGE, (page) => page.setData(row));
  }

  private showDirector({ player_info: { guid, name, head, lv, host, port } }: RankRow): void {
    const { passExamine, network, uiRoot } = this._app;
    if (!passExamine) return;
    // A guid such as 'robot_12' leads to template 12, whose page is filled from here with the
    // head, name and level of the row. Real players are asked for over the network, with host and
    // port either both given or both empty. A robot without a template opens nothing.
    const robot = guid.includes('robot') ? Template.getRobotTempById(guid.split('_')[1]) : undefined;
    if (robot)
      uiRoot.general.open(PageDef.FRIEND_INFO_XIANGQING, (page) =>
        page.setDataSimple({ ...robot, roleIcon: head, jiequ: this.lastStage, robotName: name, lv }),
      );
    else if (!guid.includes('robot')) network.call_query_player_info(guid, 0, host && port ? host : '', host && port ? `${port}` : '');
  }

  /** How the player stands, as far as it is known. */
  private get standing(): Standing {
    const [film, total] = [0, 1].map((type) => this.own(type));
    const [filmRank, totalRank] = this.rankings.map(({ rank }) => rank);
    // While the total rank is still -1 its fields are left out, so the preview doesn't take that
    // for a place.
    return { filmRank, filmName: film?.player_info.juben_info?.name, num: film?.ticket, ...(totalRank >= 0 && { totalRank, totalNum: total?.ticket }) };
  }

  private get preview(): StageAwardPreviewPage | undefined {
    return this._app.uiRoot.general.getPage(PageDef.STAGE_AWARD_PREVIEW_PAGE);
  }

  /**
   * Opens at once with what is known and then asks for both rankings; the answers reach the open
   * preview through onRanked.
   */
  private previewAwards(): void {
    this._app.uiRoot.general.open(PageDef.STAGE_AWARD_PREVIEW_PAGE, (page) => (page.data = this.standing), { previous: this.view });
    for (const type of this.rankings.keys()) this.ask(type);
  }

  /** The one who was liked says thanks; a tap or some time ends it, and then the diamonds fly. */
  private thank(): void {
    const { view, scope, _app: app } = this;
    view.box_thank.visible = true;
    const part = scope.part();
    // Shared by the tap and the timer. Ending the part first is meant to silence the other one, so
    // that the diamonds fly once.
    const end = (): void => {
      part.end();
      view.box_thank.visible = false;
      app.uiRoot.top.moneyCommonEffect(Template.getConfigTempById(1).click_rank_reward, 0, { x: 360, y: 640 });
    };
    part.pick(view.box_thank, end);
    part.after(THANKS, end);
  }
}
