/*
 * Shows how a battle between two groups ended: signs and points of both sides, the shares gained,
 * and the winning side's directors cheering in a row. The outcome is handed over through setData
 * and must be there before onOpen reads it. The result picks one of two entrance animations, whose
 * events start the celebration or a sound. Only when that animation is complete does a tap close
 * the page.
 */
import type { JiTuanZhan_JSUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupFightQueueEntry, GroupFightSide } from '../../../data/groupBattle/groupBattleRecords';
import { battleShares } from '../../../data/groups/groupRules';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { groupSign } from '../../component/groupSign';
import { celebrate } from '../../component/LiHuaEffect';

/** Who fought, in the order of the battle. */
interface Fighters {
  fight_list?: readonly Pick<GroupFightQueueEntry, 'guid' | 'head'>[];
}

/** How a battle ended, for both sides. The own group's name is known. */
export interface GroupBattleOutcome {
  self_jituan: Pick<GroupFightSide, 'lv' | 'icon_id' | 'jifen'> & Fighters & { win: number };
  rival_jituan: Pick<GroupFightSide, 'name' | 'lv' | 'icon_id' | 'jifen'> & Fighters;
}

/** How large the winners are, and how far from one to the next. */
const WINNER = { scale: 0.47, step: 118 };

/** The end of a battle of groups. A tap closes it when everything was seen. */
export class GroupBattleResult extends Page<JiTuanZhan_JSUI> {
  protected override scene = 'JiTuanZhan_JSUI' as const;
  protected override _asset = [atlas('jituan'), atlas('jituanzhan')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private outcome!: GroupBattleOutcome;
  /**
   * Set when the entrance is complete, together with the text that invites to close.
   */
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
    // Only 1 counts as won. Any other value shows box_fail, lines up the rival's directors and
    // plays shibai.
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
    // A rival without points gets the text txt_no in place of the box.
    view.box_pi.visible = rival.jifen > 0;
    view.txt_no.visible = !view.box_pi.visible;
    view.box_gain.visible = app.groupMgr.IsbattleBaoMing;
    view.txt_gain.text = `+${battleShares(isWon)}`;
    view.box_fail.visible = !isWon;
    view.image_guang.visible = isWon;
    this.showWinners((isWon ? own : rival).fight_list ?? []);
    // ani3 takes over in a loop once ani1 is complete. A battle that wasn't won starts shibai
    // below instead.
    scope.on(view.ani1, 'complete', () => view.ani3.play({ loop: true }));
    const entrance = isWon ? view.ani1 : view.shibai;
    // All listeners are attached before play, so no event of the entrance can be missed.
    scope.on(entrance, 'event', () => (isWon ? celebrate(app, view) : app.playSound('sounds/empty.wav')));
    scope.on(entrance, 'complete', () => (this.isSeen = view.txt_close.visible = true));
    entrance.play();
    scope.tap(view.btn_close1, () => this.isSeen && this.close());
  }

  /** The first of the line-up, side by side in the middle. */
  private showWinners(directors: NonNullable<Fighters['fight_list']>): void {
    const { view, _app: app } = this;
    const places = numbered(view, 'image_winner');
    // Directors beyond the places in the scene are left out; the order of the battle decides who
    // is shown.
    const winners = directors.slice(0, places.length);
    view.box_winners.visible = winners.length > 0;
    winners.forEach((director, index) => {
      const place = places[index];
      // The row is centred around the layout's position: three winners move by -118, 0 and 118,
      // two by -59 and 59. The shift is added to the present x, so running this twice on the same
      // view would move them further.
      place.x += (index - (winners.length - 1) / 2) * WINNER.step;
      const figure = place.addChild(new AvatarUIShow(app));
      const look = { figure: directorFigure(director), scale: WINNER.scale, action: AvatarUIShow.CHEER, poses: false };
      figure.loadSkeleton(0, place.width / 2, place.height, look);
    });
  }
}
