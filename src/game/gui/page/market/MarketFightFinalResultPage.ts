/*
 * Celebrates a passed stage or a won city with title, reward and the days it adds. The flag from
 * setData chooses between the two, and the wave is found through the player's award id. The ways
 * part again at the end: a stage asks for its award while the page is open, a city leads on to the
 * page of the city once this one is done.
 */
import type { ShiChangBu2_JS2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { daysOf } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import { MarketMgr } from '../../../managers/MarketMgr';
import { atlas } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { Celebration } from '../../component/Celebration';
import { showPresenter } from '../../component/presenter';
import { PageDef } from '../../PageDef';
import { closeFights } from './closeFights';

const DAYS = 1054;
const ONWARD = 1055;
const TAKE = 387;

/** A stage is passed, or the final of a city is won. */
export class MarketFightFinalResultPage extends Celebration<ShiChangBu2_JS2UI> {
  protected override scene = 'ShiChangBu2_JS2UI' as const;
  protected override _asset = [atlas('celebration'), atlas('shichangbu')];

  /** A stage was passed; otherwise the whole city is won. */
  private _type = false;
  /**
   * With 0 no star is shown beside the director.
   */
  private star = 0;

  setData(isStage: boolean, star = 0): void {
    this._type = isStage;
    this.star = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _type: isStage, _app: app } = this;
    const { marketMgr, network, uiRoot } = app;
    const { player } = this;
    const wave = Template.getGuanqiaTempById(player.GetMarketAwardId());
    // Registered ahead of the early return below, so the fight pages are cleared away even if no
    // wave is found.
    scope.add(() => closeFights(app));
    if (!wave) return this.close();
    const days = daysOf(wave.id_city, wave.id_guanqia);
    view.lab_title.text = isStage ? '晋级成功' : '总冠军';
    // Stages count from 1 and the names from 0, so id_guanqia 1 reads the first name.
    view.lab_stage.text = `${Template.getCityTempById(wave.id_city)?.name}·${MarketMgr.MARKET_DRAFT_NAME[wave.id_guanqia - 1]}`;
    // A wave that adds no days hides the whole box, so the text with a 0 isn't seen.
    view.box_add.visible = days > 0;
    view.lab_add.text = L.GetLang(DAYS, days);
    view.btn_next.label = L.GetLang(isStage ? ONWARD : TAKE);
    this.reward(wave.reward);
    if (this.star) showPresenter(app, view.img_star, this.star, 0.72, AvatarUIShow.CHEER);
    showPresenter(app, view.img_director, 0, 0.72, AvatarUIShow.CHEER);
    scope.click(view.btn_next, () => this.close());
    // Only a passed stage asks for its award here; after a city is won, this page sends no such
    // request.
    if (isStage) network.call_sponsor_award();
    scope.add(() => {
      marketMgr.resetMarketEnemyInfo();
      if (!isStage) uiRoot.general.open(PageDef.MARKET_CITY_WIN_PAGE);
    });
  }
}
