import type { T_HDJL2UI } from '../../../../ui';
import { SHARE_SUBTYPE_SIGN } from '../../../../platform/shares';
import { WXTool } from '../../../../platform/WXTool';
import { item } from '../../../data/item';
import { adsLeft } from '../../../data/shop/moneyRules';
import { Page } from '../../base/Page';
import { DisplayU } from '../../component/DisplayU';
import { earn } from '../../component/earn';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { rewardsOf } from '../../component/rewards';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { CommonShowEff } from './CommonShowEff';
import { ItemRewardRender } from './ItemRewardRender';

/** Width of one reward. */
const CELL = 120;
/** How many rewards show without scrolling. */
const FITTING = 5;

/** Height of the paper, with a line below the rewards and without. */
const TALL = 280;
const LOW = 236;

/** From where the rewards fly, and where money goes. */
const START = { x: 357, y: 600 };

/** The kind of free reward that doubles others. */
const DOUBLING = 4;
/** What the button for it says while a video comes, and otherwise. */
const WORDS = [737, 738] as const;
/** Milliseconds for which the button that doubles is explained. */
const HINT = 2000;

/** What the player has just won. It flies to its place when the page closes. */
export class CommonRewardPage extends Page<T_HDJL2UI> {
  protected override scene = 'T_HDJL2UI' as const;

  private pairs: readonly number[] = [];
  private isFly = true;
  /** What follows everything that was shown. */
  private readonly closeFuns: (() => void)[] = [];
  private showAd = false;
  private readonly fireworks = new LiHuaEffect();

  override init(): void {
    super.init();
    this.view.list.makeCell = () => new ItemRewardRender(this._app);
    this.view.addChild(this.fireworks);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    this.fireworks.Play(false);
    this._app.playSound('sounds/won.wav');
    this.offerDouble();
    scope.click(view.btn_share, () =>
      earn(this._app, () => this.double(), { unit: WXTool.VIDEO_COMMON_ID, share: SHARE_SUBTYPE_SIGN, button: view.btn_share, words: WORDS }),
    );
    scope.on(view.list.scrollBar, 'change', () => DisplayU.onHScrollChange(view.list));
    scope.add(() => this.takeAll());
  }

  /** Shows pairs of item and count, also in place of others. They may be doubled where the player can watch something for it. */
  setData(pairs: readonly number[], isFly = true, closed?: () => void, ad = false): void {
    Object.assign(this, { pairs, isFly, showAd: ad });
    if (closed) this.closeFuns.push(closed);
    const { list, box_reward, txt_desc, img_panel } = this.view;
    const rewards = rewardsOf(pairs);
    DisplayU.onHScrollChange(list, DisplayU.MASK_TYPE_NULL);
    box_reward.width = list.width = CELL * Math.min(rewards.length, FITTING);
    txt_desc.text = rewards.length === 2 && rewards[0].id === item.starVoucher ? '(可在背包中签约任意六星明星)' : '';
    // The paper ends behind what it holds.
    img_panel.height = txt_desc.text ? TALL : LOW;
    list.array = rewards;
    list.scrollTo(rewards.length > FITTING ? 80 : 0);
    DisplayU.onHScrollChange(list, DisplayU.MASK_TYPE_RESET);
    this.offerDouble();
  }

  private offerDouble(): void {
    const { btn_share, img_share, box_ad_tip } = this.view;
    const { passExamine, isDebug, havaShareApi, isH5Platform, player } = this._app;
    const isOffered =
      this.showAd && (passExamine || isDebug) && havaShareApi && !isH5Platform && adsLeft(DOUBLING, player?.GetAdLimitCount(DOUBLING - 1) ?? 0) > 0;
    btn_share.visible = isOffered;
    img_share.visible = passExamine;
    box_ad_tip.visible = isOffered && passExamine && !player?.getIsFuFei();
    if (!box_ad_tip.visible) return;
    TweenBtnEff.openBox(box_ad_tip);
    this.scope.after(HINT, () => (box_ad_tip.visible = false));
  }

  /** The counts run up. What flies to its place at the end is as much as before: it stands for the things, not for their number. */
  private double(): void {
    this._app.network.call_ad_award(DOUBLING, 0, 0);
    if (!this.isOpened) return;
    const { list, btn_share } = this.view;
    this.fireworks.Play(false);
    btn_share.visible = false;
    list.array = rewardsOf(this.pairs).map(({ id, num }) => ({ id, num: 2 * num }));
  }

  /** Lets everything fly to where it belongs. */
  private takeAll(): void {
    DisplayU.onHScrollChange(this.view.list, DisplayU.MASK_TYPE_NULL);
    if (this.isFly) {
      const { top } = this._app.uiRoot;
      const rewards = rewardsOf(this.pairs);
      const pairsOf = (money: boolean) =>
        rewards.filter(({ id }) => (id === item.diamonds || id === item.dollars) === money).flatMap(({ id, num }) => [id, num]);
      const money = pairsOf(true);
      if (money.length) top.moneyCommonEffect(money, CommonShowEff.TYPE_GET_MONEY, START);
      top.itemCommonEffect(pairsOf(false), START);
    }
    for (const follow of this.closeFuns.splice(0)) follow();
  }
}
