/*
 * Shows the ranking of duellists and, on a second tab, what the places bring. Opening sets the
 * cell renderers and the listener for the ranking first and asks the network last, so the answer
 * finds everything in place. The answer fills the header and the list and notes whether the list
 * is empty; the current tab then decides which boxes are on view. Entries carry no place of their
 * own, it follows from their order in the answer.
 */
import { DUELLISTS_RANKED } from '../../../../hanlder/results';
import type { ShiChangBu2_PHBUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { TrumpCardRankInfo } from '../../../data/market/marketRecords';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { duelEmblem } from '../../component/levelBadge';
import { showPlayerHead } from '../../component/playerHead';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { showPlace } from '../../component/showPlace';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { SLIDE } from './MarketDuelRecordPage';
import type { TextId } from '../../../../ui/names';

const NO_RANK = 224;
const OWN_RANK = 1042;
const OWN_TIER = 1046;
const PAID = 1047;
const TIER = 1048;
const DUELS = 2;
const SPEAKER = 1;

/** Name of a tier, and points within it. */
const tierWords = (text: TextId, tier: number, points: number): string => {
  const row = Template.getWpdjrankTempById(tier);
  // A tier without a row gives an empty name and a base of 0, so the whole score is shown.
  // Otherwise points count from the base of the tier: a score of 1250.7 with a rank_score of 1000
  // gives 250.
  return L.GetLang(text, row?.rank_name ?? '', Math.floor(points - (row?.rank_score ?? 0)));
};

/** The best duellists, and what their places bring every day. */
export class MarketDuelTopPage extends Page<ShiChangBu2_PHBUI> {
  protected override scene = 'ShiChangBu2_PHBUI' as const;
  protected override _asset = [atlas('shichangbu')];

  /**
   * The value -1 stands for no tab, so that the first changePage(0) gets past its check for an
   * unchanged tab.
   */
  private tab = -1;
  /**
   * Stays false until an answer has come, so the page doesn't claim an empty ranking while it
   * still waits.
   */
  private isEmpty = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_ranking.makeCell = () => new RenderTop(app);
    view.list_reward.makeCell = () => new RenderReward(app);
    // These rows come from the local tables and can be set at once, while the ranking has to wait
    // for the network.
    view.list_reward.array = Template.data.tb_wpdjscore;
    for (const list of [view.list_ranking, view.list_reward]) softEdges(scope, list);
    view.lab_notice.text = L.GetLang(PAID);
    showPresenter(app, view.img_none, SPEAKER, 0.8);
    scope.click(view.btn_top, () => this.changePage(0));
    scope.click(view.btn_reward, () => this.changePage(1));
    scope.result(DUELLISTS_RANKED, (list) => list && this.showRanking(list));
    this.changePage(0);
    this.ask();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.ask();
  }

  private ask(): void {
    this._app.network.call_local_rank(DUELS, '');
  }

  private changePage(tab: number): void {
    const { scope, view } = this;
    // A click on the tab already open ends here, so its cells don't slide in again.
    if (tab === this.tab) return;
    this.tab = tab;
    view.btn_top.selected = view.box_ranking.visible = !tab;
    view.btn_reward.selected = view.box_reward.visible = !!tab;
    // The notice of an empty list belongs to the ranking alone and has to vanish on the reward
    // tab.
    view.box_none.visible = !tab && this.isEmpty;
    slideCells(scope, tab ? view.list_reward : view.list_ranking, SLIDE);
  }

  private showRanking({ my_rank, ranks }: TrumpCardRankInfo): void {
    const { scope, view, _app: app } = this;
    const points = this.player.GetTrumpCardScore();
    // A rank of 0 counts as having no place and is replaced by the text for it.
    view.lab_my_rank.text = L.GetLang(OWN_RANK, my_rank || L.GetLang(NO_RANK));
    view.lab_my_level.text = tierWords(OWN_TIER, app.marketMgr.getLevelIdByScore(points), points);
    // Index 0 becomes place 1. The player's own rank travels with each entry, so a cell can
    // compare the two without knowing the page.
    view.list_ranking.array = ranks.map((entry, index): Ranked => ({ entry, place: index + 1, own: my_rank }));
    this.isEmpty = !ranks.length;
    if (!this.tab) {
      // Forgetting the tab lets changePage(0) run once more, which applies the new isEmpty and
      // slides in the new cells. With the reward tab open this isn't needed: changePage reads
      // isEmpty when the player comes back.
      this.tab = -1;
      this.changePage(0);
    }
    if (this.isEmpty) appear(scope, view.box_none_tip, { duration: 200, ease: 'sineOut' });
  }
}

interface Ranked {
  entry: TrumpCardRankInfo['ranks'][number];
  place: number;
  own: number;
}

/** One of the best. */
class RenderTop extends Cell('component.ShiChangBu2T_PHBUI') {
  show({ entry: { name, head, val }, place, own }: Ranked): void {
    const { view, app } = this;
    view.lab_name.text = EnumToString.getPlayerName(name, false, undefined, true);
    showPlace(view.img_top, view.lab_top, place);
    showPlayerHead(view.img_head, head);
    const tier = app.marketMgr.getLevelIdByScore(val);
    view.img_level.skin = duelEmblem(tier);
    view.lab_level.text = tierWords(TIER, tier, val);
    // Places start at 1, so a player without a rank, whose own is 0, matches no cell.
    view.ani1.repeat(place === own);
  }
}

/** What some places bring. */
class RenderReward extends Cell('component.ShiChangBu2T_PHB2UI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_reward_'));

  show({ rank_first, rank_over, rank_reward }: Row<'tb_wpdjscore'>): void {
    const { view } = this;
    // The last argument is the range as text: a row from 4 to 10 gives "4-10".
    showPlace(view.img_top, view.lab_top, rank_first, `${rank_first}-${rank_over}`);
    this.rewards.show(rank_reward);
  }
}
