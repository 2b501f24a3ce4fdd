/*
 * Draws one list of the week, its first three places in fixed boxes and the rest in a scrolling
 * list. The taps on the boxes are set up once in open and look up whoever stands there at that
 * moment, while show replaces the people with each new list. It also sets the headings and help
 * text for the category, then moves the list to the player's row if that lies further down.
 */
import type { PaiHangBangUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { valueOf, type SeasonRanking, type SeasonRankRow } from '../../../data/ranking/seasonRanking';
import { Template } from '../../../data/Template';
import { QUERY_TYPE_PLAYER } from '../../../object/QueryPlayerField';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { showPlayerHead } from '../../component/playerHead';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { detailOf } from './detailOf';
import { RankChongServerRender, tellTitle, type SeasonPlace } from './RankChongServerRender';

/**
 * The season's heading is put together from this text, the season's number, and one of the two
 * below for the phase of the week.
 */
const SEASON = 216;
const RUSH = 410;
const SHOWN = 411;
/** What the lists go by. */
const VALUES = [416, 412, 412, 413, 418] as const;
/** Tips: how an ability is worked out. */
const HELP = [0, 211, 210, 0, 0];
/** Tip: nobody is here yet. */
const EMPTY = 213;
const PODIUM = 3;
/** The podium, and the rows that stay above the player's own. */
const ABOVE = 5;

/** A list of the week: three on the podium, the others below. */
export class RankServer extends TabBox<PaiHangBangUI> {
  /**
   * Kept for the taps set up in open, which read it only when they happen and so reach the people
   * of the latest list.
   */
  private podium: SeasonRankRow[] = [];
  /** The player's place, if it is in the list. */
  private own = 0;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_Show.visible = true;
    scope.add(() => (view.box_Show.visible = false));
    view.list_rank.makeCell = () => new RankChongServerRender(app);
    softEdges(scope, view.list_rank);
    helpBox(scope, { button: view.show_question, box: view.show_tip_box, catcher: view.box_catch, grows: true });
    // Takes the help text and its catcher away when the tab closes, even if the player left them
    // open.
    scope.add(() => (view.show_tip_box.visible = view.box_catch.visible = false));
    this.boxes.forEach(({ box, what }, place) => {
      // The boxes stay hidden until a list fills them.
      box.visible = false;
      scope.tap(what, (hit) => this.podium[place] && tellTitle(app, hit, this.podium[place]));
      scope.tap(box, () => this.podium[place] && app.network.call_query_player_info(this.podium[place].guid, QUERY_TYPE_PLAYER, '', ''));
    });
  }

  private get boxes() {
    const { _view: view } = this;
    return [
      { box: view.box_first, name: view.first_name, head: view.first_head, what: view.first_name_lb, value: view.first_num_lb },
      { box: view.box_second, name: view.second_name, head: view.second_head, what: view.second_name_lb, value: view.second_num_lb },
      { box: view.box_third, name: view.third_name, head: view.third_head, what: view.third_name_lb, value: view.third_num_lb },
    ];
  }

  show({ rank, my_rank }: SeasonRanking, category: number): void {
    const { scope, _view: view, _app: app } = this;
    // A closed tab leaves the shared view alone; the page calls choose again after changing tabs,
    // which brings the list back.
    if (!this.isTabOpen) return;
    this.podium = rank.slice(0, PODIUM);
    view.box_none.visible = !rank.length;
    view.lab_none.text = Template.getPhb_goodTempById(EMPTY)?.word ?? '';
    view.lab_season.text = `${L.GetLang(SEASON)}${app.globalMgr.globalObj.GetChongBangSeason()}${L.GetLang(app.rankMgr.isShown ? SHOWN : RUSH)}`;
    // Indexed by category; 0 means there is nothing to explain, so the question mark goes away.
    const help = HELP[category];
    view.show_question.visible = help > 0;
    view.show_tip_lb.text = Template.getPhb_goodTempById(help)?.word ?? '';
    view.show_num_lb.text = L.GetLang(VALUES[category]);
    this.boxes.forEach(({ box, name, head, what, value }, place) => {
      const row = this.podium[place];
      // A list of fewer than three leaves the remaining boxes hidden, so nobody from an earlier
      // list stays on the podium.
      box.visible = !!row;
      if (!row) return;
      name.text = EnumToString.getPlayerName(row.name, false, 12);
      showPlayerHead(head, row.head);
      what.text = detailOf(row);
      value.text = EnumToString.sampleNum(valueOf(row));
    });
    view.ani1.play();
    // Places go on from the podium: the first row here has index 0 and becomes place 0 + 3 + 1 =
    // 4.
    view.list_rank.array = rank
      .slice(PODIUM)
      .map((row, place): SeasonPlace => ({ row, place: place + PODIUM + 1, isOwn: place + PODIUM + 1 === my_rank, category }));
    view.list_rank.scrollTo(0);
    slideCells(scope, view.list_rank);
    // A place beyond the rows received becomes 0: at place 34 in a list of 20 there is no row to
    // scroll to.
    this.own = my_rank <= rank.length ? my_rank : 0;
    scope.clear(this.showOwn);
    // Place 9 is row 5 of the list and scrolls to row 4, so one row stays above it. Up to place 5
    // the list stays at its top.
    if (this.own > ABOVE) scope.after(500, this.showOwn);
  }

  /** The list moves on to the player's row. */
  private readonly showOwn = (): void => this._view.list_rank.scrollToIndex(this.own - ABOVE, 500);
}
