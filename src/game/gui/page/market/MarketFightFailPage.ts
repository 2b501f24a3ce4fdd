import type { ShiChangBu2_JS3UI } from '../../../../ui';
import { FINAL } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { showPresenter } from '../../component/presenter';
import { PageDef } from '../../PageDef';
import { bothScores } from './bothSides';
import { closeFights } from './closeFights';

/** What would have helped, in a wave and before the judges. */
const hints = { wave: '明星再强一点，就能少花很多美金！', final: '评委只看实力，快去训练明星吧！' };

/** A fight is lost: why, and two ways to do better the next time. */
export class MarketFightFailPage extends Page<ShiChangBu2_JS3UI> {
  protected override scene = 'ShiChangBu2_JS3UI' as const;
  protected override _asset = [atlas('shichangbu')];

  private star = 0;

  /** The star who has lost. */
  setData(star: number): void {
    this.star = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { uiRoot, marketMgr, starMgr } = app;
    const { player } = this;
    const { general } = uiRoot;
    app.playSound('sounds/flop.wav');
    showPresenter(app, view.img_star, this.star, 0.7, AvatarUIShow.FALL);
    // Who has lost stands where they stood.
    const wave = Template.getGuanqiaTempById(player.GetMarketId());
    view.lab_score.text = wave ? bothScores(marketMgr.calcStarScore(starMgr.starListUnsort), wave.pingfen) : '';
    view.lab_hint.text = hints[wave?.id_guanqia === FINAL ? 'final' : 'wave'];
    scope.click(view.lab_star, () => {
      this.close();
      general.getPage(PageDef.MARKET_NEW_MAIN_PAGE)?.close();
      general.open(PageDef.STAR_MAIN);
    });
    scope.click(view.lab_money, () => {
      this.close();
      general.open(PageDef.BUY_DOLLAR_PAGE);
    });
    scope.add(() => closeFights(app));
  }
}
