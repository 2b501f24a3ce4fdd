/*
 * Runs the page of the group battle: a header comparing both sides, a countdown, and three tabs
 * that share the page's view. The header is redrawn from the group manager after changes, which
 * are gathered first, while the countdown is renewed every second. The first tab is chosen only
 * after a short entrance, and its selection goes through the same handler as a tap. When the
 * group's data comes anew, header, clock and current tab are all started again.
 */
import type { JiTuanZhan_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { ROBOT_GUID, type BattleEnemyInfo } from '../../../data/groups/groupRecords';
import { battleBonus, levelOf } from '../../../data/groups/groupRules';
import { GroupMgr } from '../../../managers/GroupMgr';
import { GlobalDef } from '../../../object/GlobalDef';
import { GLOBALOBJECT_INT_BYTE0 } from '../../../object/GlobalObjectField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { groupSign } from '../../component/groupSign';
import { popTab } from '../../component/popTab';
import { GroupBattleHistory } from './GroupBattleHistory';
import { GroupBattleRank } from './GroupBattleRank';
import { GroupBattleZhenRong } from './GroupBattleZhenRong';
import type { TextId } from '../../../../ui/names';

const TAKINGS = 419;
const FIGHTERS = 788;
const NOBODY = 789;
/** What the clock counts to, by phase. */
const UNTIL: { readonly [phase: number]: TextId | undefined } = {
  [GlobalDef.JITUANFIGHT_TYPE_PIPEI]: 790,
  [GlobalDef.JITUANFIGHT_TYPE_FIGHT]: 791,
  [GlobalDef.JITUANFIGHT_TYPE_KONGDANG]: 792,
};
/** Milliseconds until the chosen tab comes. */
const ENTRANCE = 300;
/** Milliseconds for which several changes wait to be shown at once. */
const GATHER = 500;

/** The battle of the groups: the own one against its rival, and how all have fought. */
export class GroupBattleMain extends TabPage<JiTuanZhan_1UI> {
  static readonly TYPE_ZHENRONG = 0;
  static readonly TYPE_RANK = 1;
  static readonly TYPE_HISTORY = 2;
  static readonly MAX_TYPE = 3;

  protected override scene = 'JiTuanZhan_1UI' as const;
  protected override _asset = [atlas('jituan'), atlas('jituanzhan'), atlas('battle')];
  protected override _isTweenOpen = false;

  /**
   * The tab last selected, or -1 before the first one. It keeps a repeated selection from opening
   * a tab twice, and the first selection from playing the pop.
   */
  private chosen = -1;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr } = app;
    const { TYPE_ZHENRONG, TYPE_RANK, TYPE_HISTORY, MAX_TYPE } = GroupBattleMain;
    // The sides come in with the first tab.
    view.honglan.gotoAndStop(0);
    this.setTabData(MAX_TYPE, view.tab);
    this.addTabPage(TYPE_ZHENRONG, new GroupBattleZhenRong(app, view), view.box_0);
    this.addTabPage(TYPE_RANK, new GroupBattleRank(app, view), view.box_1);
    this.addTabPage(TYPE_HISTORY, new GroupBattleHistory(app, view), view.box_2);
    // In the KONGDANG phase the page starts on the ranking, otherwise on the line-up. The image is
    // set here as well, since selectHandel runs only after the entrance.
    const first = this.phase === GlobalDef.JITUANFIGHT_TYPE_KONGDANG ? TYPE_RANK : TYPE_ZHENRONG;
    view.image_bushu.visible = first !== TYPE_RANK;
    scope.after(ENTRANCE, () => {
      // The handler must be in place before the index is set, because that assignment is what
      // opens the first tab.
      scope.on(view.tab, 'select', (tab: number) => this.selectHandel(tab));
      view.tab.selectedIndex = first;
    });

    const redraw = (): void => this.updataBattleInfo();
    // Each change drops the waiting redraw and starts the wait again: changes at 0, 200 and 400 ms
    // lead to a single redraw at 900 ms. Clearing relies on redraw being the same function every
    // time, so it must not be replaced by an inline arrow.
    const change = (): void => {
      scope.clear(redraw);
      scope.after(GATHER, redraw);
    };
    scope.on(groupMgr, GroupMgr.CHANGED, change);
    // When all is over the rival leaves.
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_BYTE0, change);
    // After a break the group comes anew, and no slot of it tells.
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.begin());
    scope.every(1000, () => this.updataTime());
    // Both are drawn at once, so the page doesn't open with an empty header until the first change
    // or tick.
    this.updataBattleInfo();
    this.updataTime();
  }

  private get phase(): number {
    return this._app.globalMgr.globalObj.GetJiTuanFightState();
  }

  /**
   * Closing and reopening the current tab gives it fresh listeners on the renewed group. The
   * reopening may reset the inner tabs, so their index is read beforehand and put back afterwards.
   */
  private begin(): void {
    this.updataBattleInfo();
    this.updataTime();
    const { tab_b: part } = this.view;
    const { selectedIndex } = part;
    this.curTab?.close();
    this.curTab?.open();
    part.selectedIndex = selectedIndex;
  }

  private selectHandel(tab: number): void {
    const { view, scope } = this;
    if (tab === this.chosen) return;
    if (this.chosen >= 0) popTab(scope, view.tab.items[tab]);
    this.chosen = tab;
    view.image_bushu.visible = tab !== GroupBattleMain.TYPE_RANK;
    this.selectTab(tab);
  }

  // ---- Both sides -----------------------------------------------------------------------------------------------------------

  private updataBattleInfo(): void {
    const { view, _app: app } = this;
    const { groupMgr } = app;
    const own = { name: groupMgr.GetName(), level: groupMgr.GetLevel(), icon_id: groupMgr.GetIconId() };
    groupSign({ icon: view.image_icon0, grade: view.image_grade0, name: view.txt_name0 }, own);
    view.txt_lv0.text = `LV.${own.level}`;
    view.txt_piao0.text = L.GetLang(TAKINGS, EnumToString.sampleNum(groupMgr.battleTotalPiaoFang));
    view.txt_num0.text = L.GetLang(FIGHTERS, groupMgr.battleNum, groupMgr.battleTotalNum);

    const enemy = groupMgr.battleEnemyInfo;
    // A rival counts as present only if there is a record, it isn't the robot's, and the phase
    // isn't KONGDANG. The guid of the robot stands for a round without an opponent.
    const isThere = !!enemy && enemy.guid !== ROBOT_GUID && this.phase !== GlobalDef.JITUANFIGHT_TYPE_KONGDANG;
    view.box_wu.visible = !isThere;
    view.image_grade1.visible = view.image_icon1.visible = isThere;
    if (isThere) return this.showRival(enemy);
    view.txt_name1.text = view.txt_lv1.text = view.txt_num1.text = '';
    // Without a rival this line explains why: NOBODY if the robot was drawn and the phase still
    // runs, otherwise the pairing text from the group manager.
    view.txt_piao1.text = enemy?.guid === ROBOT_GUID && this.phase !== GlobalDef.JITUANFIGHT_TYPE_KONGDANG ? L.GetLang(NOBODY) : groupMgr.battlePiPeiStr;
  }

  private showRival({ name, lv: level, icon_id, ticket, hype_exp, use_tool1, num, add_num }: BattleEnemyInfo): void {
    const { view } = this;
    groupSign({ icon: view.image_icon1, grade: view.image_grade1, name: view.txt_name1 }, { name, level, icon_id, isAway: true });
    view.txt_lv1.text = `LV.${level}`;
    // The bonus is a percentage on top of the tickets, rounded down: 250 tickets with a bonus of
    // 15 give 250 * 115 / 100 = 287.5, shown from 287.
    view.txt_piao1.text = L.GetLang(TAKINGS, EnumToString.sampleNum(Math.floor((ticket * (100 + battleBonus(hype_exp, use_tool1))) / 100)));
    // The places are those of the group's level plus the added ones; a level without a row counts
    // as 0.
    view.txt_num1.text = L.GetLang(FIGHTERS, num, (levelOf(level)?.group_people ?? 0) + add_num);
  }

  /** Counts down to the end of the phase; then the last words stay. */
  private updataTime(): void {
    const { view, phase, _app: app } = this;
    // Both times are in seconds of the server's clock, so a wrong clock on the device doesn't
    // shift the countdown.
    const left = app.globalMgr.globalObj.GetJiTuanFightTime() - app.sync.serverTimeBys;
    const text = UNTIL[phase];
    // Without a rival's record the clock is emptied, which also hides its box below. With one, a
    // time that has run out or a phase without a text changes nothing.
    if (!app.groupMgr.battleEnemyInfo) view.txt_time.text = '';
    else if (left > 0 && text) view.txt_time.text = L.GetLang(text, Sync.getTimeShortStr2(left));
    view.box_time.visible = !!view.txt_time.text;
  }
}
