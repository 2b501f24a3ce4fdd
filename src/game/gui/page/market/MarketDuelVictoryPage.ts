/*
 * Shows the end of a duel: verdict, change of score, both contenders and, after a win, the reward.
 * The outcome is stored by setData and read once in onOpen, so it has to be there before the page
 * opens. The texts and the side of the crown are set at once, while the contenders learn the
 * verdict only when the clash has run for a moment. Whether there is a reward decides which of the
 * two buttons leads out.
 */
import type { ShiChangBu2_JS5UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { DuelOutcomeInfo } from '../../../data/market/marketRecords';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { Contenders } from '../../component/Contenders';
import { celebrate } from '../../component/LiHuaEffect';
import { headOf } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';

const WON = 1049;
const LOST = 1050;
const SCORE = 1022;
/** Where the two stand, and milliseconds until everybody sees who has won. */
const MINE = 190;
const OTHER = 530;
const CLASH = 450;

/** How a duel has ended. */
export class MarketDuelVictoryPage extends Page<ShiChangBu2_JS5UI> {
  protected override scene = 'ShiChangBu2_JS5UI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _needsData = true;

  private outcome!: DuelOutcomeInfo;

  setData(outcome: DuelOutcomeInfo): void {
    this.outcome = outcome;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { self_jituan, rival_jituan, result, jifen, add_jifen, reward } = this.outcome;
    const won = !!result;
    // A defeat never shows a reward, even if the outcome carries one, and a missing list counts as
    // an empty one.
    const hasReward = won && reward?.length > 0;
    // The name goes into the same text as the coloured points, so characters such as "<" must not
    // be read as markup.
    const name = HtmlFormat.escape(EnumToString.getPlayerName(rival_jituan.name, true));
    // The sign comes from the verdict and the number from the absolute value: a defeat with -12.5
    // reads "-12", without a second minus.
    const points = HtmlFormat.addHtmlColor(`${won ? '+' : '-'}${Math.floor(Math.abs(add_jifen))}`, TeaStyle.verdict(won));
    view.box_win.visible = won;
    view.box_fail.visible = !won;
    (won ? view.lab_win : view.lab_fail).text = L.GetLang(won ? WON : LOST, name, points);
    // Whoever has skipped the duel sees here why it has ended so.
    const [mine, other] = [self_jituan, rival_jituan].map(({ score }) => L.GetLang(SCORE, EnumToString.sampleNum(score)));
    const contenders = new Contenders(app, view, { mine, other }, { ...rival_jituan, head: headOf(rival_jituan) });
    const winner = won ? MINE : OTHER;
    view.img_light.x = view.img_crown.x = winner;
    view.clash.play();
    // Light and crown already have their place; the delay keeps the verdict on the contenders and
    // the entry of the crown in step with the clash.
    scope.after(CLASH, () => {
      contenders.decide(won);
      appear(scope, view.img_crown, { from: 2.5, ease: 'quadIn', duration: 200 });
    });
    new RewardRow(app, numbered(view, 'img_reward_')).show(hasReward ? reward : []);
    view.box_reward.visible = view.btn_sure.visible = hasReward;
    view.btn_close.visible = !hasReward;
    if (won) celebrate(app, view);
    else app.playSound('sounds/flop.wav');
    // This button is visible only with a reward, so showReward isn't reached without one.
    scope.click(view.btn_sure, () => {
      app.uiRoot.topUnder.showReward(reward);
      this.close();
    });
    // The manager gets the score without this duel and the change apart: a jifen of 1020 with an
    // add_jifen of 20 gives 1000 and 20.
    scope.add(() => app.marketMgr.updateScore(jifen - add_jifen, add_jifen));
  }
}
