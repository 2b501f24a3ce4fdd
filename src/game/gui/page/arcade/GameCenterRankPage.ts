/*
 * Asks for the ranking when the tab opens and again after a reconnect, then draws the answer as a
 * list, the player's own place and a reward row. Two sources drive it: the answer to the request,
 * and the player's reward record, which redraws only the reward part. Both meet in showReward,
 * which reads the place that the last answer left behind.
 */
import { SMSG_GET_RANK_INFO_RESULT } from '../../../../hanlder/messages';
import type { YouXiZhongXinUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { canTakeReward, hasTakenReward, RANKED_PLACES, rankReward, type RankRecord } from '../../../data/arcade/arcadeRules';
import { readRecord } from '../../../data/readRecord';
import { PLAYERDATA_STR_YXZX_RANK_REWARD } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { GameCenterRankRender, type ArcadePlace } from './GameCenterRankRender';

/** The ranking of this game among all rankings. */
const RANKING = 2;
const NOT_LISTED = 224;
const PREVIEW = 260;
const YESTERDAY = 261;
const POSSIBLE = 262;
const BEST = 263;

/** The best scores of the day, the player's own place, and what it brings. */
export class GameCenterRankPage extends TabBox<YouXiZhongXinUI> {
  private place = 0;
  private rewards: RewardRow | undefined;
  /**
   * Cleared at each opening, so the rows slide in and scroll once; a later answer only replaces
   * them.
   */
  private hasSlid = false;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_Rank.visible = true;
    scope.add(() => (view.box_Rank.visible = false));
    // These parts stay hidden until an answer tells which of them apply.
    view.list_rank.visible = view.box_my.visible = view.box_empty.visible = false;
    this.place = 0;
    this.hasSlid = false;
    this.rewards ??= new RewardRow(app, [view.img_reward0, view.img_reward1]);
    view.list_rank.makeCell = () => new GameCenterRankRender(app);
    softEdges(scope, view.list_rank);
    // The message carries a type, and answers for other rankings must not overwrite this list.
    scope.message(SMSG_GET_RANK_INFO_RESULT, ({ typ, data }) => typ === RANKING && this.show(readRecord(data)));
    // Passing true marks a change of the record itself; a redraw after a ranking answer must not
    // announce the reward again.
    scope.text(app.player, PLAYERDATA_STR_YXZX_RANK_REWARD, () => this.showReward(true));
    scope.click(view.btn_getRank, () => scope.take(() => app.network.call_shooting_rank_get_reward()));
    this.ask();
  }

  override onReconnect(): void {
    this.ask();
  }

  private ask(): void {
    this._app.network.call_get_rank_info(RANKING, 1, RANKED_PLACES);
  }

  private show(answer: { rank: Omit<ArcadePlace, 'place' | 'isOwn'>[]; my_rank: number } | undefined): void {
    const { scope, _view: view, _app: app } = this;
    // The list ends at the first entry without a guid: guids "a", "b" and "" give 2, which keeps
    // two rows. If there is no such entry, -1 keeps all of them, and an undefined answer gives 0
    // and so an empty list.
    const end = answer?.rank.findIndex(({ guid }) => !guid) ?? 0;
    const rank = answer?.rank.slice(0, end < 0 ? undefined : end) ?? [];
    this.place = answer?.my_rank ?? 0;
    view.box_my.visible = true;
    view.list_rank.visible = rank.length > 0;
    view.box_empty.visible = !rank.length;
    view.lb_myRank.text = this.place ? `${this.place}` : L.GetLang(NOT_LISTED);
    // Places count from 1. Place 0 looks up index -1, and a place beyond the list finds nothing
    // either; both hide the score.
    const own = rank[this.place - 1];
    view.box_myScore.visible = !!own;
    if (own) view.lb_myScore.text = `${L.GetLang(BEST)}${own.jifen}`;
    this.showReward();
    if (!rank.length) {
      showPresenter(app, view.img_emptyStar, 1, 0.8);
      return appear(scope, view.box_emptyTip, { delay: 200, duration: 200, ease: 'sineOut' });
    }
    view.list_rank.array = rank.map((entry, index): ArcadePlace => ({ ...entry, place: index + 1, isOwn: index + 1 === this.place }));
    if (this.hasSlid) return;
    this.hasSlid = true;
    slideCells(scope, view.list_rank, { delay: 80 });
    // Place 10 scrolls to index 6, which is place 7, so three rows stay above the own one. The
    // delay lets the slide begin first.
    if (this.place > 4) scope.after(1500, () => view.list_rank.scrollToIndex(this.place - 4, 500));
  }

  /** Yesterday's reward, or what the present place would bring. */
  private showReward(changed = false): void {
    const { _view: view, _app: app, place } = this;
    const now = app.sync.serverTimeBys;
    const record = readRecord<RankRecord>(this.player.GetYxzxRankReward());
    // Both rules have to be false for a missing record, since the reward is read from it below as
    // soon as one of them holds.
    const [waits, taken] = [canTakeReward(record, now), hasTakenReward(record, now)];
    // The settlement of the day changes the record, too.
    if (changed && taken) app.uiRoot.topUnder.showReward(record!.reward);
    view.btn_getRank.visible = waits;
    view.img_gotRank.visible = taken;
    view.lb_preview.visible = !waits && !taken && place > 0;
    view.lb_rewardTitle.text = L.GetLang(waits || taken ? YESTERDAY : place ? PREVIEW : POSSIBLE);
    // Without a place, the row shows what the first place would bring.
    this.rewards!.show(waits || taken ? record!.reward : rankReward(place || 1));
  }
}
