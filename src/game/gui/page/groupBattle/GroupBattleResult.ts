import type { JiTuanZhan_JSUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupFightSide } from '../../../data/groupBattle/groupBattleRecords';
import { battleShares } from '../../../data/groups/groupRules';
import { atlas, Page } from '../../base/Page';
import { groupSign } from '../../component/groupSign';
import { celebrate } from '../../component/LiHuaEffect';

/** How a battle ended, for both sides. The own group's name is known. */
export interface GroupBattleOutcome {
  self_jituan: Pick<GroupFightSide, 'lv' | 'icon_id' | 'jifen'> & { win: number };
  rival_jituan: Pick<GroupFightSide, 'name' | 'lv' | 'icon_id' | 'jifen'>;
}

/** The end of a battle of groups. A tap closes it when everything was seen. */
export class GroupBattleResult extends Page<JiTuanZhan_JSUI> {
  protected override scene = 'JiTuanZhan_JSUI' as const;
  protected override _asset = [atlas('jituan'), atlas('jituanzhan')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private outcome!: GroupBattleOutcome;
  private isSeen = false;

  setData(outcome: GroupBattleOutcome): void {
    this.outcome = outcome;
  }

  override onOpen(): void {
    super.onOpen();
    const {
      scope,
      view,
      outcome: { self_jituan: own, rival_jituan: rival },
      _app: app,
    } = this;
    const isWon = own.win === 1;
    view.txt_close.visible = false;
    groupSign(
      { icon: view.image_icon0, grade: view.image_grade0, name: view.txt_name0 },
      { name: app.groupMgr.GetName(), level: own.lv, icon_id: own.icon_id },
    );
    groupSign(
      { icon: view.image_icon1, grade: view.image_grade1, name: view.txt_name1 },
      { name: rival.name, level: rival.lv, icon_id: rival.icon_id, isAway: true },
    );
    view.txt_num0.text = EnumToString.sampleNum(own.jifen);
    view.txt_num1.text = EnumToString.sampleNum(rival.jifen);
    view.box_pi.visible = rival.jifen > 0;
    view.txt_no.visible = !view.box_pi.visible;
    view.box_gain.visible = app.groupMgr.IsbattleBaoMing;
    view.txt_gain.text = `+${battleShares(isWon)}`;
    view.box_fail.visible = !isWon;
    view.image_guang.visible = isWon;
    scope.on(view.ani1, 'complete', () => view.ani3.play({ loop: true }));
    const entrance = isWon ? view.ani1 : view.shibai;
    scope.on(entrance, 'event', () => (isWon ? celebrate(app, view) : app.playSound('sounds/empty.wav')));
    scope.on(entrance, 'complete', () => (this.isSeen = view.txt_close.visible = true));
    entrance.play();
    scope.tap(view.btn_close1, () => this.isSeen && this.close());
  }
}
