/*
 * Shows a wave's number and two stars facing each other, then hands over to the fight page and
 * closes. setData only stores its two values; onOpen reads them once, fills the view and starts
 * the timer that passes them on.
 */
import type { ShiChangBu2_GCDHUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { PageDef } from '../../PageDef';
import { anyStar } from './anyStar';
import { bothSides } from './bothSides';

const WAVE = 1053;
const STAY = 3000;

/** Both sides face each other for a moment before they fight. Developers open it by its number. */
export class MarketInterludePage extends Page<ShiChangBu2_GCDHUI> {
  protected override scene = 'ShiChangBu2_GCDHUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isTweenOpen = false;

  private auto = false;
  private marketId = 1;

  setData({ auto = false, marketId = 1 }: { auto?: boolean; marketId?: number }): void {
    Object.assign(this, { auto, marketId });
  }

  override onOpen(): void {
    super.onOpen();
    // The timer below uses these copies, so a setData after this point no longer changes which
    // fight is opened.
    const { scope, view, auto, marketId, _app: app } = this;
    const wave = Template.getGuanqiaTempById(marketId)!;
    const { starListUnsort: own } = app.starMgr;
    bothSides(app, view, wave);
    view.lab_num.text = L.GetLang(WAVE, wave.num, wave.all_num);
    const feet = [view.img_my_star.width / 2, view.img_my_star.height] as const;
    // A player without stars gets no figure, and oneOf is not asked to pick from an empty list.
    // The figure stands bottom centre: a box of 200 by 300 gives 100, 300.
    if (own.length) view.img_my_star.addChild(new AvatarUIShow(app)).loadSkeleton(MathU.oneOf(own).starId, ...feet, { poses: false });
    view.img_t_star.addChild(new AvatarUIShow(app)).loadSkeleton(anyStar(), ...feet, { poses: false, mirrored: true });
    view.ani1.play();
    scope.after(STAY, () => {
      app.uiRoot.general.open(PageDef.MARKET_FIGHT_PAGE, (page) => page.setData({ auto, marketId }));
      this.close();
    });
  }
}
