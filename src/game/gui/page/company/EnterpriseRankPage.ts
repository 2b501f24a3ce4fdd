/*
 * Shows a ranking and the reward for the player's last place, for the whole market or for a single
 * grade. The kind set by setData decides the server request, the reward table, the award record
 * and the listener, so it must be known before the page opens. The ranks come from the stock
 * manager, and answers from the server merely trigger a redraw. The reward part is drawn by
 * checkAward from the award record, and showTab switches between the two lists.
 */
import { Sync } from '../../../../utils/Sync';
import { COMPANIES_RANKED } from '../../../../hanlder/results';
import type { QiYe_PHBUI } from '../../../../ui';
import type { StockRankAwardInfo } from '../../../data/company/companyRecords';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { STOCK_STR_STOCK_GRADE_RANK_AWARD, STOCK_STR_STOCK_RANK_AWARD } from '../../../object/StockField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';
import { AwardRender, RankRender } from './rankCells';

/** Room for the last place: beside its reward, and without one. */
const BESIDE = 150;
const ALONE = 596;
const RANKING = 0;
const REWARDS = 1;

/** A ranking of the stock market, of all companies or of one grade, and what its places bring. */
export class EnterpriseRankPage extends Page<QiYe_PHBUI> {
  protected override scene = 'QiYe_PHBUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  /**
   * These numbers also go to the server with the ranking and award requests, and come back in the
   * answer to tell whose it is.
   */
  static readonly StockRankTotal = 1;
  /** @public */
  static readonly StockRankPiece = 2;

  private kind = EnterpriseRankPage.StockRankTotal;
  private tab = RANKING;
  private rewards!: RewardRow;

  /**
   * Writes to the view directly, so the view must exist by then. The ranking by grade uses the
   * pictures ending in 2.
   */
  setData(kind: number): void {
    const ending = kind === EnterpriseRankPage.StockRankTotal ? '' : 2;
    this.kind = kind;
    this.view.btn_0.skin = `ui/qiye/btn_paiming${ending}.png`;
    this.view.img_title.skin = `ui/qiye/bt_phb${ending}.png`;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { stockMgr } = app;
    this.rewards = new RewardRow(app, numbered(view, 'img_reward'));
    view.list_top.makeCell = () => new RankRender(app);
    view.list_reward.makeCell = () => new AwardRender(app);
    scope.click(view.btn_lq, () => this.claim());
    // The place of a button in the numbered row is its tab: the first opens the ranking, the
    // second the rewards.
    numbered(view, 'btn_').forEach((button, tab) => scope.click(button, () => this.showTab(tab)));
    scope.text(stockMgr, this.isTotal ? STOCK_STR_STOCK_RANK_AWARD : STOCK_STR_STOCK_GRADE_RANK_AWARD, () => this.checkAward());
    // An answer for the other kind is ignored. The list itself is not taken from the answer but
    // read from the stock manager.
    scope.result(COMPANIES_RANKED, (_list, { other }) => void (other === this.kind && this.setListArr()));
    this.setListArr();
    this.checkAward();
    this.showTab(RANKING);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.checkAward();
    const { network, stockMgr } = this._app;
    // The whole market is asked for as grade 0, the other kind by the player's present grade.
    network.call_stock_rank(this.isTotal ? 0 : (stockMgr.myStockInfo.tempData?.grade ?? 0), 0, '', this.kind);
  }

  private get isTotal(): boolean {
    return this.kind === EnterpriseRankPage.StockRankTotal;
  }

  private get record(): StockRankAwardInfo | undefined {
    const { stockMgr } = this._app;
    return readRecord<StockRankAwardInfo>(this.isTotal ? stockMgr.GetStockRankAward() : stockMgr.GetStockGradeRankAward());
  }

  private isClaimed(record: StockRankAwardInfo | undefined): boolean {
    // Taken means taken since the last midnight by server time. A reward fetched at 23:50 no
    // longer counts as taken at 0:10.
    return !!record && record.get_time >= Sync.getDayZeroTime(this._app.sync.serverTimeBys);
  }

  private setListArr(): void {
    const { view, isTotal, _app: app } = this;
    const { stockMgr } = app;
    const { tempData } = stockMgr.myStockInfo;
    const { tb_qy_paihangbang: total, tb_qy_duanweipaihang: graded } = Template.data;
    const rank = stockMgr.getMyRank();
    const ranks = stockMgr.getStockRank();
    view.txt_rank0.text = `我的排名：${rank < 0 ? '未上榜' : rank}`;
    // Ranks count from 1, so rank 3 reads entry 2. Unranked, or beyond the entries held, there is
    // no entry and the text stays empty.
    view.txt_value.text = ranks[rank - 1] ? `市值：${EnumToString.sampleNum(ranks[rank - 1].worth)}` : '';
    view.list_top.array = ranks;
    view.list_reward.array = isTotal ? total : graded.filter((row) => row.class === tempData?.grade);
  }

  private awardOf({ rank, grade }: StockRankAwardInfo): readonly number[] | undefined {
    const { tb_qy_paihangbang: total, tb_qy_duanweipaihang: graded } = Template.data;
    // Takes the first row whose upper bound reaches the rank, so the rows have to be in rising
    // order. With bounds of 1, 3 and 10, rank 2 gets the second row, and rank 11 gets no award.
    // The grade is that of the record, not the present one.
    return (this.isTotal ? total : graded.filter((row) => row.class === grade)).find((row) => row.rank[1] >= rank)?.award;
  }

  /** Shows the place of the last settlement, in the grade of then, and whether its reward waits or was taken. */
  private checkAward(): void {
    const { view, record, _app: app } = this;
    const { stockMgr, sync } = app;
    const grade = Template.data.tb_qy_jingjichang.find((stage) => stage.grade === record?.grade)?.name ?? '';
    view.txt_rank1.text = record?.rank ? `上期${grade}\n第${record.rank}名` : '未上榜';
    // The reward shows for a ranked place and until the record's time has passed.
    view.box_award.visible = !!record?.rank && record.time > sync.serverTimeBys;
    // Follows the box: the text is narrow beside a reward and takes the full width without one.
    view.txt_rank1.width = view.box_award.visible ? BESIDE : ALONE;
    if (record) this.rewards.show(this.awardOf(record));
    view.img_red.visible = this.isTotal ? stockMgr.checkRankRed() : stockMgr.checkRankRed1();
    const isClaimed = this.isClaimed(record);
    view.btn_lq.label = isClaimed ? '已领取' : '领 取';
    view.btn_lq.disabled = isClaimed;
  }

  private claim(): void {
    // Kept from before the request, so the reward shown belongs to the place that was claimed. The
    // check for success reads the record anew.
    const { record, _app: app } = this;
    this.scope.take(
      () => app.network.call_stock_rank_award(this.kind),
      () => this.isClaimed(this.record),
      () => app.uiRoot.topUnder.showReward(record && this.awardOf(record)),
    );
  }

  private showTab(tab: number): void {
    const { view, scope } = this;
    this.tab = tab;
    numbered(view, 'btn_').forEach((button, place) => (button.alpha = place === tab ? 1 : 0.6));
    const boxes = [view.box_0, view.box_1];
    boxes.forEach((box, place) => {
      box.visible = place === tab;
      // The visible box moves into the tab's container, at its upper left corner.
      if (box.visible) view.box_tab.addChild(box).moveTo(0, 0);
    });
    const list = [view.list_top, view.list_reward][tab];
    list.scrollTo(0);
    slideCells(scope, list, { delay: 150 });
    // The box of the last place needs the rewards tab and a rank; in every other case box_2 takes
    // its room, so one of the two shows.
    view.box_3.visible = tab === REWARDS && !!this.record?.rank;
    view.box_2.visible = !view.box_3.visible;
  }
}
