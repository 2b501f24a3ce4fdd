/*
 * Runs the tab that ranks the groups, with the first three on a podium, the others in a list and
 * the player's own group in a separate box. Opening starts from an empty list, then fills it at
 * once if GroupMgr already holds a ranking, and again on GROUP_GET_RANK_LIST. The own group's box
 * is drawn from GroupMgr's own values, not from the ranking, so it is right even for a group that
 * isn't listed. A click on the question mark shows an explanation that fades by itself.
 */
import type { JiTuanUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupListEntry } from '../../../data/groups/groupRecords';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { groupSign, WHOLE_NAME } from '../../component/groupSign';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';

const PLACE = 287;
const TAKINGS = 801;
const NOBODY = 337;
const NONE = 885;
/** Tip: what the ranking goes by. */
const EXPLANATION = 240;
/**
 * Splits the ranking: initTop3 fills this many places and setRankData lists what follows, so both
 * must use the same number.
 */
const PODIUM = 3;
const LAST_RANK = 100;
/** Rows above the own group's when the list opens there. */
const ABOVE = 5;
/** Milliseconds before the list comes in. */
const ENTRANCE = 1000;
/** Milliseconds for which the explanation stays. */
const READING = 3000;

/** A group below the podium. */
class GroupRankRender extends Cell('component.JiTuanT_3UI') {
  show(group: GroupListEntry): void {
    const { view, app } = this;
    // Stripes go by rank, not by row: rank 4 has no background, rank 5 has one.
    view.img_bg.visible = group.rank % 2 === 1;
    view.lab_rank.text = `${group.rank}`;
    view.lab_ceo.text = EnumToString.getPlayerName(group.master_name);
    view.lab_lv.text = EnumToString.sampleNum(group.ticket);
    groupSign({ icon: view.img_icon, grade: view.img_grade, name: view.lab_group }, group, 10);
    // The light marks the player's own group. The other branch puts it back to frame 0, in case
    // the cell showed the own group before.
    if (group.guid === app.player?.GetJiTuanGuid()) view.view_light.ani1.play({ from: 1, loop: true });
    else view.view_light.ani1.gotoAndStop(0);
  }
}

/** All groups by what their films take: three on the podium, the others below. */
export class GroupRankTabPage extends TabBox<JiTuanUI> {
  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    view.box_rank.visible = view.box_my_group.visible = true;
    scope.add(() => (view.box_rank.visible = view.box_my_group.visible = false));
    view.list_rank.makeCell = () => new GroupRankRender(app);
    view.list_rank.array = [];
    // Stands until setRankData has entries for the list; while rankList is missing, that method
    // returns early and leaves this state alone.
    view.box_no_rank.visible = true;
    softEdges(scope, view.list_rank);
    view.box_office_tip.alpha = 0;
    view.lab_office_tip.text = Template.getPhb_goodTempById(EXPLANATION)?.word ?? '';
    scope.click(view.img_office_doubt, () => this.explain());
    this.showOwn();
    scope.on(app.groupMgr, GroupMgr.CHANGED, () => this.showOwn());
    scope.on(app.groupMgr, GroupMgr.GROUP_GET_RANK_LIST, () => this.setRankData());
    this.setRankData();
  }

  private showOwn(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    const rank = groupMgr.GetRank();
    const ticket = groupMgr.GetTotalTicket();
    groupSign(
      { icon: view.img_my_group_icon, grade: view.img_my_group_grade, name: view.lab_my_group_name },
      { icon_id: groupMgr.GetIconId(), level: groupMgr.GetLevel(), name: groupMgr.GetName() },
      WHOLE_NAME,
    );
    // Rank 0 and ranks past 100 both read "100+"; rank 42 uses the text of PLACE.
    view.lab_my_group_rank.text = rank && rank <= LAST_RANK ? L.GetLang(PLACE, rank) : `${LAST_RANK}+`;
    view.lab_my_group_office.visible = !!ticket;
    view.lab_my_group_office.text = L.GetLang(TAKINGS, HtmlFormat.addHtmlColor(EnumToString.sampleNum(ticket), TeaStyle.COLOR_ORANGE));
  }

  private setRankData(): void {
    const { _view: view, scope, _app: app } = this;
    const { rankList } = app.groupMgr;
    if (!rankList) return;
    this.initTop3(rankList);
    const others = rankList.slice(PODIUM);
    view.list_rank.array = others;
    view.list_rank.visible = others.length > 0;
    // Concerns the list below the podium only: with three groups or fewer the podium is filled and
    // this box still shows.
    view.box_no_rank.visible = !others.length;
    const own = others.findIndex(({ guid }) => guid === app.player?.GetJiTuanGuid());
    // Row 16 opens the list at row 11, with five rows above the own group. On the podium or
    // unlisted, own is -1, and the limit of 0 turns -6 into the top of the list.
    view.list_rank.scrollToIndex(Math.max(0, own - ABOVE));
    view.ani1.play();
    slideCells(scope, view.list_rank, { delay: ENTRANCE });
  }

  private initTop3(list: readonly GroupListEntry[]): void {
    const { _view: view } = this;
    const [icons, grades, names, takings, chairmen, empty] = [
      numbered(view, 'img_rank_icon_'),
      numbered(view, 'img_grade_'),
      numbered(view, 'lab_rank_name_'),
      numbered(view, 'lab_rank_lv_'),
      numbered(view, 'lab_rank_ceo_'),
      numbered(view, 'img_rank_nil_'),
    ];
    for (let place = 0; place < PODIUM; place++) {
      // May be undefined when fewer than three groups are ranked. With two groups the third place
      // shows its empty picture, the texts of NOBODY and NONE, and no takings.
      const group: GroupListEntry | undefined = list[place];
      icons[place].visible = grades[place].visible = !!group;
      empty[place].visible = !group;
      // A default for the empty place; for a present group groupSign writes the real name over it
      // below, so this must come first.
      names[place].text = L.GetLang(NOBODY);
      chairmen[place].text = group ? EnumToString.getPlayerName(group.master_name) : L.GetLang(NONE);
      takings[place].text = group ? EnumToString.sampleNum(group.ticket) : '';
      if (group) groupSign({ icon: icons[place], grade: grades[place], name: names[place] }, group, 10);
    }
  }

  /** Says what the ranking goes by, for a while. */
  private explain(): void {
    const {
      _view: { box_office_tip: tip },
      scope,
    } = this;
    // Cancels the fade still waiting from an earlier click, so a second click after two seconds
    // gives the full three seconds again.
    scope.clear(this.fade);
    tip.alpha = 1;
    TweenBtnEff.openBox(tip);
    scope.after(READING, this.fade);
  }

  /**
   * Kept as a field so that clear and after get the same function; a new arrow on each click
   * couldn't be found again to cancel it.
   */
  private readonly fade = (): void => void this.scope.tween(this._view.box_office_tip, { alpha: 0 }, 300);
}
