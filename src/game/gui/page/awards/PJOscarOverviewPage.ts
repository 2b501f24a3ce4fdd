import { Tween, type List } from '../../../../engine';
import type { PingJiang_HLWUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { nextEvening } from '../../../data/career/careerRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { PJPresentMgr } from '../../../managers/PJPresentMgr';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { slideCells } from '../../component/slideIn';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { OscarAwardRender, OscarWinnersRender, type CupWinner } from './winnerCells';

const WINNERS = 381;
const REWARDS = 382;
/** From the middle of a cup to its description. */
const BELOW = 575;
const ROW = 128;

/** The hall of the award night: who has won the last time, and what the cups bring. */
export class PJOscarOverviewPage extends Page<PingJiang_HLWUI> {
  protected override scene = 'PingJiang_HLWUI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _isTweenOpen = false;

  /** The player wants to see the rewards; they show as well as long as nobody has won anything. */
  private wantsRewards = false;
  private awardShowing = false;
  private winners: CupWinner[] = [];

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards } = app;
    view.list_last.makeCell = () => new OscarWinnersRender(app);
    view.list_award.makeCell = () => new OscarAwardRender(app);
    view.box_effect.addChild(new AnimationFrame(EffectMgr.EFFECT_GOLD_MAN_2, true)).play(true);
    scope.click(view.btn_back, () => this.close());
    scope.click(view.btn_preview, () => this.showList(!this.awardShowing));
    scope.pick(view.box_touch, () => this.describe());
    scope.on(awards, PJPresentMgr.GET_OSCAR_DATA, () => {
      this.collect();
      this.showList(this.wantsRewards);
    });
    this.countDay();
    this.collect();
    this.showList(false);
  }

  /** The evening may have passed while the line was gone. */
  override onReconnect(): void {
    super.onReconnect();
    this._app.pjPresentMgr.queryOskInfo();
  }

  private countDay(): void {
    const { scope, view, _app: app } = this;
    scope.countDown(
      nextEvening(app.sync.serverTimeBys),
      (left) => (view.txt_time.text = Sync.getTimeShortStr9(left)),
      () =>
        scope.after(1000, () => {
          this.countDay();
          // Asks who has won tonight.
          this.collect();
        }),
    );
  }

  private collect(): void {
    const { pjPresentMgr: awards } = this._app;
    this.winners = PJPresentMgr.OSCAR_TEMP_IDS.flatMap((_, cup) =>
      (readRecord<PrizeNominee[]>(awards.getOscarPrizeData(cup)) ?? [])
        .filter(({ win }) => win)
        .map((winner) => ({ cup, winner, describe: () => this.describe(cup) })),
    );
  }

  /** Shows what cups bring, or who has won them, if anybody has. */
  private showList(rewards: boolean): void {
    const { view, scope, winners } = this;
    this.describe();
    this.wantsRewards = rewards;
    this.awardShowing = rewards || !winners.length;
    const list: List = this.awardShowing ? view.list_award : view.list_last;
    view.list_award.visible = this.awardShowing;
    view.list_last.visible = !this.awardShowing;
    list.array = this.awardShowing ? PJPresentMgr.OSCAR_TEMP_IDS.map((_, cup) => ({ cup, describe: () => this.describe(cup) })) : winners;
    slideCells(scope, list);
    view.txt_tip.text = L.GetLang(this.awardShowing ? REWARDS : WINNERS);
    view.btn_preview.visible = winners.length > 0;
    view.btn_preview.skin = `ui/pingjiang/btn_${this.awardShowing ? 'zrhj' : 'jltl'}.png`;
  }

  /** Tells whom a cup honours; without one it hides that again. */
  private describe(cup = -1): void {
    const { view } = this;
    const box = this.awardShowing ? view.box_desc_1 : view.box_desc;
    view.box_desc.visible = view.box_desc_1.visible = view.box_touch.visible = false;
    if (cup < 0) return;
    view.txt_desc.text = view.txt_desc_1.text = Template.getPrizeTempById(PJPresentMgr.OSCAR_TEMP_IDS[cup])?.duixiang ?? '';
    Tween.stop(box);
    box.y = BELOW + ROW * cup;
    box.visible = view.box_touch.visible = true;
    TweenBtnEff.openBox(box);
  }
}
