/*
 * Fills a tab with the group's films and the player's best one, and handles entering, withdrawing
 * and changing the film. Opening it binds the buttons and the data that cause a redraw; updataInfo
 * then fills the texts and passes on to showPhase, which decides what the player may do. That also
 * sets isChairman, on which the main button's label and its action depend. Clean-up handed to the
 * scope empties the list and destroys the figure.
 */
import type { JiTuanZhan_1UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { GlobalDef } from '../../../object/GlobalDef';
import { GLOBALOBJECT_INT_BYTE0 } from '../../../object/GlobalObjectField';
import { JITUANMAIN_STR_JI_TUAN_BU_ZHEN } from '../../../object/JiTuanMainField';
import { PLAYERDATA_INT_MAX_TICKET } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import type { AvatarUIShow } from '../../component/AvatarUIShow';
import { showPresenter } from '../../component/presenter';
import { posterOf } from '../../component/scriptCard';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CanZhanRender } from './CanZhanRender';

const TAKINGS = 416;
const TAKINGS_WITH = 807;
const BONUS = 808;
const TITLE = 186;
const OWN_TAKINGS = 801;
const SEATS = 809;
const ENTER = '报 名';
const ORDER = 811;
const PREPARING = 812;
const OVER = 813;
const NO_RIVAL = 810;
/** Tips: too soon, too late, no seat, nothing to order. */
const TOO_SOON = 267;
const CLOSED = 252;
const FULL = 255;
const ALONE = 251;
/** Milliseconds for which several changes wait to be shown at once. */
const GATHER = 500;
/** Milliseconds until the list shows the player's own film. */
const OWN_ROW = 800;
/** Milliseconds in which it moves there. */
const SCROLL = 300;
/** Size of the player's figure. */
const FIGURE = 0.9;

/** The films of the group in the order of battle, and the player's own. */
export class GroupBattleCanZhan extends TabBox<JiTuanZhan_1UI> {
  /** Their button sets the order instead of entering. */
  private isChairman = false;
  /**
   * Made on the first redraw that finds no battle on, and kept until the scope's clean-up;
   * clearing the field there lets the next opening make a new one.
   */
  private figure: AvatarUIShow | undefined;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    const { groupMgr } = app;
    view.box_b_0.visible = true;
    // The role is forgotten at each opening; showPhase finds it out again while entries are open.
    view.box_tips.visible = this.isChairman = false;
    view.list_b.makeCell = () => new CanZhanRender(app);
    scope.add(() => {
      view.box_b_0.visible = false;
      view.list_b.array = [];
      this.figure?.destroy();
      this.figure = undefined;
    });
    scope.click(view.btn_bao, () => this.enter());
    // If the player still has to wait, isWaiting shows the tip and its true ends the expression
    // before the request. The argument 0 withdraws, 1 in enter signs up.
    scope.click(view.btn_quxiao, () => this.isWaiting() || scope.take(() => app.network.call_jituan_sign_up_fighting(0)));
    scope.click(view.btn_change, () => scope.take(() => app.network.call_jituan_change_ju_ben()));

    // Kept as one function, because clear and after must get the same reference for a pending
    // redraw to be replaced.
    const redraw = (): void => this.updataInfo();
    // Each change restarts the wait: changes at 0 and 300 ms give one redraw at 800 ms. The other
    // sources below redraw at once.
    scope.text(groupMgr, JITUANMAIN_STR_JI_TUAN_BU_ZHEN, () => {
      scope.clear(redraw);
      scope.after(GATHER, redraw);
    });
    scope.on(groupMgr, GroupMgr.CHANGED, redraw);
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_BYTE0, redraw);
    scope.slot(app.player, PLAYERDATA_INT_MAX_TICKET, redraw);
    this.updataInfo();
    softEdges(scope, view.list_b);
    slideCells(scope, view.list_b);
    scope.after(OWN_ROW, () => {
      // The place is looked up when the time is up, not at opening, so entries that arrived
      // meanwhile count. Without a film of the player's own the list stays where it is.
      const own = groupMgr.battleMenberInfo.findIndex(({ is_my }) => is_my);
      if (own >= 0) view.list_b.scrollToIndex(own, SCROLL);
    });
  }

  private updataInfo(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    const { player } = this;
    const entries = groupMgr.battleMenberInfo;
    const bonus = groupMgr.battlePiaoFangAdd;
    view.list_b.array = entries;
    view.box_b_none.visible = !entries.length;
    view.txt_b_add.text = bonus > 0 ? L.GetLang(TAKINGS_WITH, HtmlFormat.addHtmlColor(L.GetLang(BONUS, bonus), TeaStyle.COLOR_GREEN)) : L.GetLang(TAKINGS);
    view.txt_b_film.text = L.GetLang(TITLE, player.GetMaxMovieName());
    view.txt_b_piao.text = L.GetLang(OWN_TAKINGS, EnumToString.sampleNum(player.GetMaxTicket()));
    view.txt_b_num.text = L.GetLang(SEATS, entries.length, groupMgr.battleTotalNum);
    // A player without a film has no template here; the poster is hidden, and showPhase keeps the
    // controls for entering hidden too.
    const script = Template.getJubenTempById(player.GetMaxMovieId());
    view.box_b_poster.visible = !!script;
    if (script) view.image_b_poster.skin = posterOf(app, script);
    this.showPhase(!!script);
  }

  /** What can be done in the present phase, or that nothing can. */
  private showPhase(hasFilm: boolean): void {
    const { _view: view, scope, _app: app } = this;
    const { groupMgr } = app;
    const { player } = this;
    const phase = app.globalMgr.globalObj.GetJiTuanFightState();
    // A battle is on if there is a rival and the phase isn't the idle one; entries are open in
    // just one of the phases that remain. So isOpen implies isOn, and the boxes for open,
    // preparing and nothing on don't overlap.
    const isOn = !!groupMgr.battleEnemyInfo && phase !== GlobalDef.JITUANFIGHT_TYPE_KONGDANG;
    const isOpen = isOn && phase === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    view.box_bao_m.visible = isOn;
    view.box_bao_no.visible = !isOn;
    view.box_fight.visible = isOpen && hasFilm;
    view.box_bei.visible = isOn && !isOpen;
    view.txt_b_bei.text = L.GetLang(PREPARING);
    view.txt_b_no.text = L.GetLang(groupMgr.battleEnemyInfo ? OVER : NO_RIVAL) + groupMgr.battlePiPeiStr;
    const entered = groupMgr.IsbattleBaoMing ? groupMgr.myFightJuBen : null;
    // A change is offered if the player's best film now beats the one entered: 600 against 500
    // shows the button, 500 against 500 doesn't.
    view.btn_change.visible = view.box_tips.visible = isOpen && !!entered && player.GetMaxTicket() > entered.ticket;
    // Outside the open phase the flag keeps its last value.
    if (isOpen) this.isChairman = groupMgr.getCeoInfo()?.guid === player.getGuid();
    const canEnter = this.isChairman || !groupMgr.IsbattleBaoMing;
    // This compares the old state with the new one, so it must come before visible is set;
    // otherwise the swap of the two buttons would go unnoticed.
    if (view.btn_bao.visible !== canEnter) for (const button of [view.btn_bao, view.btn_quxiao]) scope.turned(button);
    view.btn_bao.visible = canEnter;
    view.btn_quxiao.visible = !canEnter;
    view.btn_bao.label = this.isChairman ? L.GetLang(ORDER) : ENTER;
    // Redraws come often; the assignment happens only while there is no figure, so they don't
    // stack up several.
    if (!isOn) this.figure ??= showPresenter(app, view.image_b_ava, 0, FIGURE);
  }

  /**
   * Not a mere question: it also shows the tip, so callers just stop when it is true.
   */
  private isWaiting(): boolean {
    const { groupMgr, sync, uiRoot } = this._app;
    const waits = groupMgr.memberSignUpCd > sync.serverTimeBys;
    if (waits) uiRoot.topUnder.showTipById(TOO_SOON);
    return waits;
  }

  /**
   * The chairman is dealt with first and never meets the waiting time or the seat limit. For the
   * others the checks run from waiting time to phase to seats, and one refusal ends the chain, so
   * a tap gives a single tip.
   */
  private enter(): void {
    const { groupMgr, globalMgr, network, uiRoot } = this._app;
    const entries = groupMgr.battleMenberInfo.length;
    const refuse = (tip: number): void => uiRoot.topUnder.showTipById(tip);
    if (this.isChairman) {
      // A single film has no order to set.
      if (entries <= 1) refuse(ALONE);
      else uiRoot.general.open(PageDef.GROUP_BATTLE_BUSHU);
    } else if (this.isWaiting()) return;
    else if (globalMgr.globalObj.GetJiTuanFightState() !== GlobalDef.JITUANFIGHT_TYPE_PIPEI) refuse(CLOSED);
    else if (entries >= groupMgr.battleTotalNum) refuse(FULL);
    else this.scope.take(() => network.call_jituan_sign_up_fighting(1));
  }
}
