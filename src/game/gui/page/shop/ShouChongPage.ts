import { Tween } from '../../../../engine';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { offerReward } from '../../../data/shop/offerRules';
import { rewardFor } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { BIT_FIRST_RECHARGE, BIT_FIRST_RECHARGE_AWARD } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';

/** The star who comes with the gift. */
const STAR = 54;
/** Milliseconds between two of their poses. */
const POSE = 10_000;
/** What `getCurZhongZhiId` answers before the gift is taken. */
const GIFT = 6;
const [TO_RECHARGE, BUY] = [429, 430] as const;
/** Milliseconds of a step of the entrance. */
const STEP = 200;
/** Milliseconds until the entrance begins. */
const PAUSE = 300;
/** Milliseconds until the page can be closed. */
const CLOSABLE = 1300;

/** The gift for the first purchase, and the offers that follow it, one at a time. */
export class ShouChongPage extends Page<activity.ShouChongHaoLiUI> {
  protected override scene = 'activity.ShouChongHaoLiUI' as const;
  protected override _asset = [atlas('shouchonghaoli'), 'ui/shouchonghaoli/tu_chongzhi.jpg', 'ui/shouchonghaoli/di_1.jpg'];
  protected override _isTweenOpen = false;

  private prizes!: RewardRow;
  /** What the gift is for this player, who may know its star already. */
  private gift: number[] = [];
  private star: AvatarUIShow | undefined;
  private light: AnimationFrame | undefined;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    this.prizes = new RewardRow(app, numbered(view, 'img_prize_'));
    this.addEffectRecherge(view.btn_buy);
    scope.click(view.btn_buy, () => {
      if (this.offer === GIFT) app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE, undefined, { previous: view });
      else app.wxTool.gotoRecharge(this.offer);
    });
    scope.click(view.btn_Receive, () =>
      scope.take(() => {
        this.gift = rewardFor((star) => app.starMgr.isHaveStarById(star), Template.getShouchongTempById(1)!.reward);
        app.network.call_lingqu_first_recharge();
      }),
    );
    scope.mark(BIT_FIRST_RECHARGE, () => this.updateState());
    scope.mark(BIT_FIRST_RECHARGE_AWARD, () => this.onGift());
    // The goods of an offer change at midnight sharp: nobody buys others than they see.
    scope.newDay(() => this.updateState());
    scope.every(POSE, () => this.star && (this.star.action = AvatarUIShow.POSE));
    this.updateState();
    this.comeIn(PAUSE, true);
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateState();
  }

  /** The product that is offered: the gift comes with any. */
  private get offer(): number {
    return this._app.activityMgr.getCurZhongZhiId();
  }

  /** Shows what is offered now. */
  updateState(): void {
    const { view, offer, _app: app } = this;
    const waits = app.activityMgr.scredpoint();
    const isGift = offer === GIFT;
    view.btn_buy.visible = offer > 0 && !waits;
    view.btn_Receive.visible = waits;
    view.btn_buy.label = L.GetLang(isGift ? TO_RECHARGE : BUY);
    view.lb_notice.text = isGift
      ? '首次充值任意金额，即可领取'
      : `${Template.getRechargeTempById(offer)?.cost ?? 0}元，还送${Template.getRechargeTempById(offer)?.zizuan ?? 0}钻石`;
    view.img_title.skin = `${Path.ui}shouchonghaoli/${isGift || !offer ? 'bt_schl' : `bt_yylb${offer - GIFT}`}.png`;
    view.img_big.skin = `ui/shouchonghaoli/${isGift ? 'tu_chongzhi' : 'di_1'}.jpg`;
    view.img_small.visible = !isGift && offer > 0;
    if (view.img_small.visible) view.img_small.skin = `${Path.ui}shouchonghaoli/tu_${offer - GIFT}.png`;
    this.showStar(isGift);
    const { globalMgr, sync } = app;
    this.prizes.show(isGift ? Template.getShouchongTempById(1)?.reward : offerReward(offer, globalMgr.globalConfigObj.GetOpenTime(), sync.serverTimeBys));
  }

  /** Lets what is offered now come in. */
  succesDff(): void {
    this.comeIn(0, false);
  }

  private comeIn(delay: number, first: boolean): void {
    const { box_banner, box_guanzhu, box_row, box_btn } = this.view;
    const ways = [[box_banner, { y: -600 }], ...(first ? [[box_guanzhu, { x: -610 }] as const] : []), [box_row, { x: -720 }], [box_btn, { x: -500 }]] as const;
    ways.forEach(([part, from], place) => Tween.from(part, from, STEP, { delay: delay + STEP * place, ease: 'sineOut', scope: this.scope }));
  }

  private showStar(shows: boolean): void {
    const { img_star, box_eff_pos } = this.view;
    if (shows === !!this.star) return;
    this.star?.destroy();
    this.light?.destroy();
    this.star = this.light = undefined;
    if (!shows) return;
    this.light = box_eff_pos.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_SHOU_CHONG_QIAOTUN, true), { blendMode: 'add', scaleX: 2, scaleY: 2 }));
    this.light.play(true);
    this.star = img_star.addChild(new AvatarUIShow(this._app));
    this.star.loadSkeleton(STAR, img_star.width / 2, img_star.height, { scale: 1, poses: false, action: AvatarUIShow.POSE });
  }

  private onGift(): void {
    this._app.uiRoot.topUnder.showReward(this.gift, {
      raw: true,
      closed: () => {
        if (!this.isOpened) return;
        this.updateState();
        this.succesDff();
      },
    });
  }
}
