/*
 * Lists one reward cell per ranking and closes itself once no reward is waiting. The rankings'
 * records drive it: any change runs rebuild, which announces rewards newly taken, redraws the list
 * and decides whether to stay. The set of shown rankings carries over between these runs.
 */
import type { DuanWei_JLLQUI } from '../../../../ui';
import type { TodayRankInfo } from '../../../data/career/careerRecords';
import { RANKINGS } from '../../../data/career/careerRules';
import { readRecord } from '../../../data/readRecord';
import { BIT_LINGQU_ZANZHU, PLAYERDATA_STR_TODAY_RANK_INFO } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { StageAwardRender } from './dayAwardCells';

/** The rewards of the last day's rankings. When all were taken, the cinemas bring theirs. */
export class StageAwardPage extends Page<DuanWei_JLLQUI> {
  protected override scene = 'DuanWei_JLLQUI' as const;
  protected override _asset = [atlas('duanwei')];

  /** Rankings whose reward was taken before, or has been shown. */
  private readonly shown = new Set<number>();

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    view.list_award.makeCell = () => new StageAwardRender(app);
    // The first run notes rewards taken earlier without announcing them; the listeners below then
    // announce what changes.
    this.rebuild(true);
    for (let ranking = 0; ranking < RANKINGS; ranking++) scope.text(app.player, PLAYERDATA_STR_TODAY_RANK_INFO + ranking, () => this.rebuild());
  }

  override onReconnect(): void {
    super.onReconnect();
    this.rebuild();
  }

  private rebuild(isFirst = false): void {
    const { view, _app: app } = this;
    const { uiRoot, passExamine } = app;
    const { player } = this;
    const records = Array.from({ length: RANKINGS }, (_, ranking) => readRecord<TodayRankInfo>(player.GetTodayRankInfo(ranking)));
    records.forEach((record, ranking) => {
      // In the evening a new day's reward takes the place of the last one.
      if (record?.state !== 1) return void this.shown.delete(ranking);
      // A change in one ranking rebuilds all of them, so without this the same reward would be
      // announced again.
      if (this.shown.has(ranking)) return;
      this.shown.add(ranking);
      if (!isFirst) uiRoot.topUnder.showReward(record.award);
    });
    view.list_award.array = records.map((_, ranking) => ranking);
    // A missing record or an empty award doesn't hold the page open.
    if (records.some((record) => record?.award.length && record.state === 0)) return;
    // The sponsors' page follows only while their bit is unset.
    if (passExamine && !player.GetPlayerBit(BIT_LINGQU_ZANZHU)) uiRoot.general.open(PageDef.STAGE_SPONSOR_PAGE);
    this.close();
  }
}
