/*
 * Shows the battles a group has fought, one row each, sorted by time with the latest on top.
 * Opening the tab empties the list, starts listening for the log and then asks for it; the answer
 * fills the rows and brings them in with an animation. An empty log shows a notice and a standing
 * figure instead. What was put on the shared view is taken back when the scope ends.
 */
import { GROUP_FIGHTS_LISTED } from '../../../../hanlder/results';
import type { JiTuanZhan_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupFightLogEntry } from '../../../data/groupBattle/groupBattleRecords';
import { ROBOT_GUID } from '../../../data/groups/groupRecords';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { TabBox } from '../../base/TabBox';
import type { AvatarUIShow } from '../../component/AvatarUIShow';
import { showPresenter } from '../../component/presenter';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';

const NOBODY = 786;
const RIVAL = 787;
/** Who stands there as long as there is nothing to tell. */
const STAR = 1;
const FIGURE = 1;
/** Where the rival's name stands: lower when there was none. */
const LINE = { rival: 63, nobody: 76 };
const FLAGS = ['bai', 'sheng', 'ping'];

interface Fought extends GroupFightLogEntry {
  id: number;
}

/** A battle of the past. */
class HistoryRender extends Cell('component.JiTuanZhanT_LSUI') {
  show({ id, tm, jifen, rival_guid, rival_name, rival_jifen, win }: Fought): void {
    const { view } = this;
    const isAlone = rival_guid === ROBOT_GUID;
    view.txt_id.text = `${id}`;
    view.txt_date.text = Sync.getTimeStr7(tm);
    view.txt_jifen.text = EnumToString.sampleNum(jifen);
    view.txt_rival.y = isAlone ? LINE.nobody : LINE.rival;
    view.txt_rival.text = isAlone ? L.GetLang(NOBODY) : L.GetLang(RIVAL) + EnumToString.getPlayerName(rival_name);
    view.txt_rival_jifen.text = isAlone ? '' : EnumToString.sampleNum(rival_jifen);
    // The result serves as an index: 0 picks bai, 1 sheng, 2 ping. A value outside that range
    // leaves the flag's skin untouched.
    const flag = FLAGS[Number(win)];
    if (flag) view.image_flag.skin = `${Path.ui}jituan/hud_${flag}.png`;
  }
}

/** The battles that the group has fought. */
export class GroupBattleHistory extends TabBox<JiTuanZhan_1UI> {
  private figure: AvatarUIShow | undefined;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    view.box_2.visible = true;
    view.box_h_no.visible = false;
    view.list_history.makeCell = () => new HistoryRender(app);
    view.list_history.array = [];
    // The view outlives this tab's turn on it, so the box is hidden, the rows dropped and the
    // figure destroyed here. Clearing the field lets the next opening build a new figure.
    scope.add(() => {
      view.box_2.visible = false;
      view.list_history.array = [];
      this.figure?.destroy();
      this.figure = undefined;
    });
    view.honglan.play();
    scope.result(GROUP_FIGHTS_LISTED, (log) => this.updataInfo(log));
    scope.ask(GROUP_FIGHTS_LISTED.kind, () => app.network.call_jituan_fight_log(''));
  }

  /** The server sends the oldest battle first; the list shows the latest on top. */
  private updataInfo(log: readonly GroupFightLogEntry[] = []): void {
    const { _view: view, scope, _app: app } = this;
    // Sorting works on the new array from map, so the read-only log keeps its order.
    view.list_history.array = log.map((entry, place): Fought => ({ ...entry, id: log.length - place })).sort((one, other) => other.tm - one.tm);
    view.box_h_no.visible = !log.length;
    // A second empty answer during the same opening keeps the figure that already stands there.
    if (!log.length) this.figure ??= showPresenter(app, view.image_ava, STAR, FIGURE);
    softEdges(scope, view.list_history);
    slideCells(scope, view.list_history);
  }
}
