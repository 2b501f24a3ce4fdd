/*
 * Runs the desk where the player answers letters one at a time. A button sends the decision, and
 * the server's answer starts a fixed chain: stamp plays the stamp, its end calls turn, and the end
 * of the page turn calls showNextEnd, which lays out the next letter. The answer field is held
 * through that whole chain and keeps other updates from redrawing the letter too early. With
 * automatic approval ticked, the last step sends the next decision after a pause. Beside this, a
 * countdown shows when another letter arrives.
 */
import type { Skin } from '../../../../engine';
import { LETTER_ANSWERED, type LetterAnswered } from '../../../../hanlder/results';
import type { XuanChuangBuUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE20 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';

const TO = '尊敬的{0}：';
const FROM = '寄件人：{0}';
const WAITING = '待处理：{0}/{1}';
const NEXT = '（{0}后恢复1件）';
const NONE_LEFT = '尊敬的导演大人，提升VIP等级可以提高处理公务上限哦~';
const NO_AUTO = '尊敬的导演大人，VIP等级达到{0}级可开启自动批阅功能哦~';
const TO_RECHARGE = '前往充值';
const INVITED = '叮~收到了合作邀请，请做出选择';
/** What the player decides. */
const REJECT = 0;
const AGREE = 1;
/** Milliseconds between two letters that are approved by themselves. */
const PAUSE = 500;

/** The desk: letters come by and by, and want to be approved, accepted or rejected. */
export class PublicityDealPage extends TabBox<XuanChuangBuUI> {
  /** An answer until its letter has been turned over. */
  private answer: LetterAnswered | undefined;
  private stopClock: (() => void) | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player } = this;
    attach(scope, view, view.box_deal);
    view.check_deal_auto.selected = false;
    view.lab_deal_count.text = '';
    view.lab_deal_to.text = StringU.substitute(TO, EnumToString.getPlayerName(player.GetName()));
    this.rest();
    helpBox(scope, { button: view.btn_deal_help, box: view.box_deal_help, catcher: view.img_deal_mask });
    scope.click(view.btn_deal_ok, () => this.approve());
    scope.click(view.btn_deal_accept, () => this.approve());
    scope.click(view.btn_deal_refuse, () => this.decide(REJECT));
    scope.on(view.check_deal_auto, 'change', () => this.onAuto());
    scope.result(LETTER_ANSWERED, (answer) => this.stamp(answer));
    scope.on(view.zhang, 'event', () => app.playSound('sounds/shot.wav'));
    // These two listeners link the steps of an answer: the stamp's end starts the page turn, and
    // the end of the page turn frees the buttons again. If either were missing, the buttons would
    // stay disabled after the first answer.
    scope.on(view.zhang, 'complete', () => this.turn());
    scope.on(view.fanye, 'complete', () => this.showNextEnd());
    for (const slot of [PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE20]) scope.slot(player, slot, () => this.initRoutineNum());
    this.updateRoutineData();
    this.initRoutineNum();
    slideIn(scope, numbered(view, 'box_deal_act_'), { from: -720, duration: 200 });
  }

  override onReconnect(): void {
    // An answer still being played is dropped, and the desk is drawn from the player's data.
    // Should its animation end later, showNextEnd finds no answer and neither shows a tip nor goes
    // on by itself.
    this.answer = undefined;
    this.rest();
    this.updateRoutineData();
    this.initRoutineNum();
  }

  /** Letters are approved on past midnight. */
  override newDay(): void {}

  /** The desk as it waits for the player. */
  private rest(): void {
    const { _view: view } = this;
    view.img_deal_stamp.alpha = 0;
    view.fanye.gotoAndStop(0);
    for (const button of [view.btn_deal_ok, view.btn_deal_accept, view.btn_deal_refuse]) button.disabled = false;
    view.btn_deal_ok.visible = true;
  }

  /** Shows the letter that an answer names, or the one that the player has. */
  private updateRoutineData(answer?: LetterAnswered): void {
    const { _view: view } = this;
    const player = this.player;
    // A zero or missing value in the answer falls back to the player's own data, here and for the
    // type, text and picture below.
    const count = answer?.count || player.GetXcbGwCount();
    view.box_deal_letter.visible = count > 0;
    view.box_deal_none.visible = !count;
    const kind = Template.getGwawardTempById(answer?.cur_type || player.GetXcbGwTypeId());
    // A letter whose kind has entries in award1 is an invitation: it offers accept and refuse
    // instead of the plain approval.
    view.box_deal_choice.visible = count > 0 && !!kind?.award1.length;
    view.box_deal_normal.visible = !view.box_deal_choice.visible;
    if (!count) return;
    if (kind) view.img_deal_quality.skin = `${Path.ui}xuanchuanbu/pz_${kind.ts_type}.png`;
    const text = Template.getGwwzTempById(answer?.cur_desc || player.GetXcbGwDesc());
    if (text) view.lab_deal_text.text = text.shot_recovery;
    const picture = this.pictureOf(answer?.cur_icon || player.GetXcbGwIcon());
    if (picture) view.img_deal_icon.skin = picture;
    view.lab_deal_from.text = StringU.substitute(FROM, EnumToString.getPlayerName(player.GetXcbGwName()));
  }

  private pictureOf(icon: number): Skin {
    const row = Template.getGwtpTempById(icon);
    return row ? `${Path.ui}xuanchuanbu/${row.gw_picture}.jpg` : '';
  }

  /** Counts the letters, and the time until the next one. */
  private initRoutineNum(): void {
    const { scope, _view: view, _app: app } = this;
    const { sync, network } = app;
    const { player } = this;
    // Several fields and the countdown's own end lead here, so the former clock has to stop before
    // a new one writes to the same label.
    this.stopClock?.();
    const { recovery } = Template.getXcb_configTempById(1);
    // The last letter time plus the recovery time gives the next arrival. With 1000 and 600 that
    // is 1600: at 1500 a countdown to 1601 starts, and from 1600 on the server is asked at once.
    const next = player.GetXcbGwTime() + recovery;
    const ask = (): void => network.call_xcb_gw_time();
    if (sync.serverTimeBys >= next) ask();
    else {
      const most = vipRow(player.GetVip()).xcb_gwsx;
      const count = player.GetXcbGwCount();
      this.stopClock = scope.countDown(
        next + 1,
        (left) => {
          // With a full desk, such as 5 of 5, the part about the next letter is left out.
          view.lab_deal_count.text = StringU.substitute(WAITING, count, most) + (count < most ? StringU.substitute(NEXT, Sync.getTimeShortStr9(left)) : '');
        },
        ask,
      );
    }
    // A letter that arrives at an empty desk is shown right away. While an answer is being played
    // this waits, as showNextEnd will draw the letter itself.
    if (player.GetXcbGwCount() > 0 && view.box_deal_none.visible && !this.answer) this.updateRoutineData();
  }

  private approve(): void {
    const { btn_deal_ok, check_deal_auto } = this._view;
    // Without a letter nothing is sent; the player is pointed to the VIP page instead.
    if (!this.player.GetXcbGwCount()) return this.offerVip(NONE_LEFT);
    // In automatic mode the button stays hidden between letters, until the run ends in rest or the
    // box is unticked.
    btn_deal_ok.visible = !check_deal_auto.selected;
    this.decide(AGREE);
  }

  private decide(agree: typeof AGREE | typeof REJECT): void {
    this.scope.take(() => this._app.network.call_xcb_gw_dispose(agree));
  }

  private onAuto(): void {
    const { scope, _view: view } = this;
    const { vip_limit } = Template.getXcb_configTempById(1);
    if (view.check_deal_auto.selected && this.player.GetVip() < vip_limit) {
      view.check_deal_auto.selected = false;
      return this.offerVip(StringU.substitute(NO_AUTO, vip_limit));
    }
    if (view.check_deal_auto.selected) return;
    view.btn_deal_ok.visible = true;
    // Takes back an approval that is still waiting for its pause. One already sent plays to its
    // end, and showNextEnd then sees the empty box and stops.
    scope.clear(this.autoNext);
  }

  private offerVip(text: string): void {
    const { uiRoot } = this._app;
    uiRoot.alert(text, () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), TO_RECHARGE);
  }

  // ---- An answer: the stamp falls, the letter is turned over, the next one lies there ---------------------------------------

  private stamp(answer: LetterAnswered): void {
    const { _view: view, _app: app } = this;
    this.answer = answer;
    // Blocks a second decision while the stamp and the page turn are running; rest enables the
    // buttons again.
    for (const button of [view.btn_deal_ok, view.btn_deal_accept, view.btn_deal_refuse]) button.disabled = true;
    view.img_deal_stamp.skin = `ui/xuanchuanbu/tu_jieshou${answer.agree ? 1 : 2}.png`;
    view.zhang.play();
    const [id, count] = answer.award;
    if (!id) return;
    // Invitations show their reward in the common reward display, and other letters let icon and
    // amount float up on the desk itself. A letter without an award gets just the stamp.
    if (this.wasInvitation) return app.uiRoot.topUnder.showReward(answer.award, { raw: true });
    const thing = Template.getItemTempById(id);
    view.img_deal_award.skin = `${Path.icon}${thing?.icon}.png`;
    view.lab_deal_award.text = `${thing?.name}X${EnumToString.sampleNum(count)}`;
    view.piao.play();
  }

  private get wasInvitation(): boolean {
    // Looks at the kind of the letter just answered, not the next one, and so gives a useful
    // result only while answer is set.
    return !!Template.getGwawardTempById(this.answer?.old_type ?? 0)?.award1.length;
  }

  private turn(): void {
    const { _view: view, answer } = this;
    const next = answer && this.pictureOf(answer.cur_icon);
    // The next letter's picture must be in place before the page turn starts. If no row is found
    // the path is empty and the image keeps its skin.
    if (next) view.img_deal_icon_old.skin = next;
    view.fanye.play();
  }

  private showNextEnd(): void {
    // wasInvitation is worked out from this.answer, so it has to be read before the next line
    // clears that field.
    const { scope, _view: view, _app: app, answer, wasInvitation } = this;
    this.answer = undefined;
    this.rest();
    view.fanye_0.play();
    this.updateRoutineData(answer);
    if (!answer) return;
    if (view.box_deal_choice.visible) app.uiRoot.topUnder.showTip(INVITED);
    else if (view.check_deal_auto.selected && answer.count > 0 && !wasInvitation) {
      view.btn_deal_ok.visible = false;
      scope.after(PAUSE, this.autoNext);
    }
  }

  /**
   * Kept as a field so that scope.after and scope.clear get the very same function; a new arrow at
   * each place could not be cleared.
   */
  private readonly autoNext = (): void => this.decide(AGREE);
}
