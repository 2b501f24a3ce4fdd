/*
 * Holds what tabs with goals have in common: building the list, showing the time left and drawing
 * anew. The base calls goals() through the list, and its two subclasses say where the goals come
 * from, how they are claimed and which changes call for a redraw. A concrete tab adds its parts
 * and words, and its kind for recharge goals. Redraws go through refresh, which gets its real
 * content in open.
 */
import type { List, SceneView } from '../../../../engine';
import { rechargeGoals, rechargeReward, themedGoals } from '../../../data/event/eventRules';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { PLAYERDATA_INT_C_X_DIAMOND_BIT, PLAYERDATA_INT_C_X_RMB, PLAYERDATA_INT_C_X_RMB_RECHARGE } from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';
import { GoalList, type Goal } from '../../component/GoalRow';
import { EventTab } from './EventTab';
import { shown, type Words } from './goals';

/** A panel that lists goals, and says how long there is time for them. */
abstract class GoalTab<View extends SceneView> extends EventTab<View> {
  /**
   * Does nothing until open has made the list. It is a field because open replaces it at each
   * opening with a function bound to the new list.
   */
  protected refresh = (): void => {};

  /** Where it shows them. */
  protected abstract readonly parts: { list: List; time: { text: string } };
  protected abstract goals(): Goal[];

  override open(): void {
    super.open();
    const { list, time } = this.parts;
    const goals = new GoalList(this._app, this.scope, list, () => this.goals());
    // Redraws the rows and then the player's progress, so the two do not drift apart.
    this.refresh = () => {
      goals.refresh();
      this.say();
    };
    this.say();
    this.showTimeLeft(time);
  }

  override onReconnect(): void {
    this.refresh();
  }

  /** Says how far the player has come, where there is a place for it. */
  protected say(): void {}
}

/** Goals of the recharge event. */
export abstract class RechargeGoals<View extends SceneView> extends GoalTab<View> {
  protected abstract readonly kind: number;
  protected abstract readonly words: Words;

  override open(): void {
    // Comes first, so that refresh is already the real one when the listeners below call it.
    super.open();
    const { scope, player } = this;
    scope.slots(player, PLAYERDATA_INT_C_X_RMB, PLAYERDATA_INT_C_X_DIAMOND_BIT, () => this.refresh());
    scope.slots(player, PLAYERDATA_INT_C_X_RMB_RECHARGE, PLAYERDATA_INT_C_X_RMB_RECHARGE + 5, () => this.refresh());
  }

  protected override goals(): Goal[] {
    const { player, kind, words } = this;
    // Works in two stages: the id is bound when the goal is listed, the scope of the row comes
    // with the claim. Nothing is sent unless runs() agrees.
    const claim = (id: number) => (row: PageScope) => void (this.runs() && row.take(() => this._app.network.call_cx_hd(id)));
    return rechargeGoals(player, kind).map((goal) => shown(goal, words, rechargeReward(player, goal.row), claim(goal.row.id)));
  }
}

/** Goals of a themed event. */
export abstract class ThemedGoals<View extends SceneView> extends GoalTab<View> {
  protected abstract readonly words: Words;

  /** The place of the event among all. */
  protected get event(): number {
    return this._app.activityMgr.curActId;
  }

  override open(): void {
    super.open();
    // Progress of themed goals is read from the activity manager, so its change is the sign to
    // redraw.
    this.scope.on(this._app.activityMgr, ActivityMgr.CHANGED, () => this.refresh());
  }

  protected override goals(): Goal[] {
    // Read once for each listing, so a claim names the event its row was made for, even if
    // curActId has changed since.
    const { event, type, subType, words } = this;
    const { activityMgr, network } = this._app;
    return themedGoals(activityMgr, event, type, subType).map((goal) =>
      shown(goal, words, goal.row.reward, (row) => row.take(() => network.call_yunying_huodong_base(event, type, goal.row.id, 0))),
    );
  }
}
