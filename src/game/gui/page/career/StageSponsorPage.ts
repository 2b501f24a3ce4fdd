import type { PointerHit } from '../../../../engine';
import { SHARE_SUBTYPE_GUAJI } from '../../../../platform/shares';
import { WXTool } from '../../../../platform/WXTool';
import type { DuanWei_YXZZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { sponsorOf } from '../../../data/career/careerRules';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { BIT_LINGQU_ZANZHU } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { earn } from '../../component/earn';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { showCinemas } from './cinemaCells';
import { LabaScrollView } from './LabaScrollView';

const REELS = 5;
/** Seconds for which the first reel runs. */
const TIME = 2;
/** By how much longer the next one does. */
const LONGER = 0.5;
/** Larger sums are written in ten thousands. */
const MOST = 99_999;
const TEN_THOUSAND = 10_000;
/** Where the lever rests. */
const REST = 430;
/** How far it goes. */
const REACH = 300;
/** How far it has to go to count as pulled. */
const PULLED = 150;
const NOD = 70;
/** Milliseconds for which the hint at the double sum stays. */
const HINT = 2000;
/** What one hears while the reels run, when one stops, and when all have. */
const [ROLL, STOP, MONEY] = ['search', 'tick', 'fanfare'].map((name) => `sounds/${name}.wav`);
const [COMING, DOUBLE] = [737, 738] as const;
const SHARE = 742;

/** The cinemas of the player's block give money: a slot machine tells how much, once a day. */
export class StageSponsorPage extends Page<DuanWei_YXZZUI> {
  protected override scene = 'DuanWei_YXZZUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;
  protected override _avaID = 58;

  /** What they give, and whether the player has asked for twice as much. */
  private sum = 0;
  private isDouble = false;
  private reels: LabaScrollView[] = [];
  private stopped = 0;
  private spinning = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { sync, filmMgr, pjPresentMgr, network } = app;
    const { player } = this;
    const block = player.GetCurJieQu();
    for (const sound of [ROLL, STOP, MONEY]) scope.holdSound(sound);
    this.sum = sponsorOf(player.getGuid(), sync.serverTimeBys, block);
    this.showSponsors(block);
    const digits = this.showSum(this.sum);
    this.reels = numbered(view, 'box_reel_').map((box, place) => {
      const reel = box.addChild(new LabaScrollView(app, scope, TIME + LONGER * place, digits[place]));
      reel.y = (box.height - 192) / 2;
      return reel;
    });
    view.lagan.play({ loop: true });
    view.daiji.play({ loop: true });
    scope.on(view.img_lever, 'press', (hit: PointerHit) => this.pull(hit));
    scope.on(view.check_double, 'change', () => this.choose());
    scope.click(view.btn_get, () => {
      if (player.GetPlayerBit(BIT_LINGQU_ZANZHU)) return this.leave();
      // The server may not have given twice as much.
      this.isDouble = false;
      scope.take(() => network.call_lingqu_zanzhu(this.sum, 0));
    });
    scope.click(view.btn_double, () => {
      const told = (): void => {
        this.isDouble = true;
        network.call_lingqu_zanzhu(this.sum, 1);
      };
      earn(app, told, { unit: WXTool.VIDEO_IOS_ID, share: SHARE_SUBTYPE_GUAJI, button: view.btn_double, words: [COMING, DOUBLE] });
    });
    scope.marked(BIT_LINGQU_ZANZHU, () => this.onPaid());
    scope.add(() => {
      filmMgr.openStageLevelUp();
      pjPresentMgr.resetPopStatus();
    });
  }

  /** Generous ones bring a friend from an earlier block. */
  private showSponsors(block: number): void {
    const { view, _app: app } = this;
    const row = Template.getJiequTempById(block)!;
    const [least, most] = row.sponsor;
    const friend = this.sum > (least + most) / 2 && block > 1 ? Template.getJiequTempById(MathU.randomRange(1, block - 1)) : undefined;
    const clear_icon = friend ? `${row.clear_icon}|${friend.clear_icon}` : row.clear_icon;
    showCinemas(app, numbered(view, 'view_yx_'), { ...row, clear_icon });
  }

  /** Returns the digits of a sum, the units first. */
  private showSum(sum: number): number[] {
    const isLarge = sum > MOST;
    this.view.img_wan.visible = isLarge;
    const shown = `${isLarge ? Math.floor(sum / TEN_THOUSAND) : sum}`.padStart(REELS, '0');
    return [...shown].reverse().map(Number);
  }

  // ---- The machine --------------------------------------------------------------------------------------------------------

  private pull({ finger, stageY }: PointerHit): void {
    const { view, scope } = this;
    const { img_lever: lever } = view;
    if (this.spinning) return;
    const follower = {
      move: (hit: PointerHit): void => void (lever.y = REST + Math.max(0, Math.min(REACH, (hit.stageY - stageY) / view.scaleY))),
      end: (): void => {
        const far = lever.y - REST;
        // Whoever only taps it sees which way it goes.
        if (!far) lever.y += NOD;
        scope.tween(lever, { y: REST }, 200, { ease: 'sineIn' });
        if (far > PULLED) this.spin();
      },
    };
    finger.follow(follower);
  }

  private spin(): void {
    if (this.spinning) return;
    this.spinning = true;
    this.view.lagan.gotoAndStop(40);
    for (const reel of this.reels) reel.startLoop();
    this._app.playSound(ROLL);
    this.scope.add(() => this._app.stopSound(ROLL));
  }

  /** A reel has stopped. */
  setComplete(): void {
    const { view, _app: app } = this;
    app.playSound(STOP);
    if (++this.stopped < REELS) return;
    app.stopSound(ROLL);
    app.playSound(MONEY);
    view.daiji.gotoAndStop(0);
    view.zhongjiang.play({ loop: true });
    view.box_double.visible = app.havaShareApi;
    const pays = app.passExamine && this.player.getIsFuFei();
    view.btn_double.label = L.GetLang(DOUBLE);
    view.txt_double.text = L.GetLang(pays ? SHARE : DOUBLE);
    view.img_share.visible = pays;
    this.choose();
  }

  /** The simple sum, or twice as much for a favour. */
  private choose(): void {
    const { view, scope, _app: app } = this;
    const doubles = app.havaShareApi && view.check_double.selected;
    view.btn_double.visible = doubles;
    view.btn_get.visible = !doubles;
    if (!doubles || this.player.getIsFuFei()) return;
    view.box_ad_tip.visible = true;
    TweenBtnEff.openBox(view.box_ad_tip);
    scope.after(HINT, () => void (view.box_ad_tip.visible = false));
  }

  // ---- The money ----------------------------------------------------------------------------------------------------------

  private onPaid(): void {
    if (!this.isDouble) return this.leave();
    const { view } = this;
    view.box_double.visible = false;
    view.btn_get.visible = true;
    this.showSum(2 * this.sum).forEach((digit, place) => {
      this.reels[place].setTarget(digit);
      this.reels[place].skipEnd();
    });
  }

  private leave(): void {
    this._app.uiRoot.top.moneyCommonEffect([item.dollars, 1000], 0, { x: 322, y: 833 });
    this.close();
  }
}
