/*
 * Lets a member spend diamonds on hype and shows the battle tools beside it. One redraw serves
 * every followed value: diamonds, the player's and the world's bytes, the hype points and the tool
 * slots. It renews the bonus bar, the hypes left, the price and whether the box for acting or the
 * one with an explanation is shown. A tap on hype checks its conditions anew and only then sends
 * the request; the display follows from the changed values.
 */
import type { JiTuanZhan_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { GlobalDef } from '../../../object/GlobalDef';
import { GLOBALOBJECT_INT_BYTE0 } from '../../../object/GlobalObjectField';
import { JITUANMAIN_INT_HYPE_EXP, JITUANMAIN_INT_INT_YU_LIU, JITUANMAIN_INT_ITEM_SKILLS } from '../../../object/JiTuanMainField';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { slideCells, slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';
import { DaoJuRender } from './DaoJuRender';

const PREPARING = 812;
const OVER = 813;
const CLOSED = 814;
const NEWCOMER = 815;
const NO_MORE = 816;
const RAISE_VIP = 817;
const GO = 374;
/** Colour of a bonus that is still to be reached. */
const DULL = '#8a76b5';
/** Diamonds for a hype beyond the list of prices. */
const USUAL_PRICE = 10;
const HOUR = 3600;
const HIGHEST_VIP = 15;
const TOOLS = [1, 2, 3];
const ENTRANCE = 300;

/** Hype and battle tools, which lift what the films of the group take. */
export class GroupBattlePaiShe extends TabBox<JiTuanZhan_1UI> {
  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    const { groupMgr, player } = app;
    view.box_b_1.visible = true;
    view.list_c.makeCell = () => new DaoJuRender(app);
    scope.add(() => {
      view.box_b_1.visible = false;
      view.list_c.array = [];
      // The marks may still be repeating their animation, so they are put back to the first frame
      // when the tab closes.
      for (const mark of numbered(view, 'view_c_')) mark.ani1.gotoAndStop(0);
    });
    scope.click(view.btn_c, () => this.hype());
    helpBox(scope, { button: view.btn_c_tips, box: view.box_c_tips, catcher: view.img_c_mask, grows: true });
    const redraw = (): void => this.updataInfo();
    scope.slot(player, PLAYERDATA_INT_DIAMOND, redraw);
    scope.slot(player, PLAYERDATA_INT_BYTE0, redraw);
    scope.slot(groupMgr, JITUANMAIN_INT_HYPE_EXP, redraw);
    scope.slots(groupMgr, JITUANMAIN_INT_ITEM_SKILLS, JITUANMAIN_INT_INT_YU_LIU, redraw);
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_BYTE0, redraw);
    this.updataInfo();
    slideIn(scope, [view.box_c_info], { from: -660, duration: ENTRANCE });
    // The cells wait as long as the panel takes to slide in, so they start when it has arrived.
    slideCells(scope, view.list_c, { delay: ENTRANCE });
  }

  private updataInfo(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr } = app;
    const { player } = this;
    this.showPoints(groupMgr.GetHypeExp());
    const hypes = groupMgr.memberHypeCount ?? 0;
    const allowed = vipRow(player.GetVip()).publicize_time;
    // More hypes than allowed still show as none left: 6 made of 5 allowed gives 0/5.
    view.txt_c_num.text = `${Math.max(0, allowed - hypes)}/${allowed}`;
    view.txt_c_num.color = TeaStyle.verdict(hypes < allowed);
    view.txt_c_cost.text = `${this.price}`;
    view.txt_c_cost.color = TeaStyle.price(player.GetDiamond() >= this.price);

    const phase = app.globalMgr.globalObj.GetJiTuanFightState();
    // Hype and tools can be used only with a rival's record and in the PIPEI phase. Otherwise the
    // other box says why: no record, the fight being prepared, or the battle over.
    const isOpen = !!groupMgr.battleEnemyInfo && phase === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    view.box_c_fight.visible = isOpen;
    view.box_c_bei.visible = !isOpen;
    if (!groupMgr.battleEnemyInfo) view.txt_c_bei.text = L.GetLang(CLOSED);
    else view.txt_c_bei.text = phase === GlobalDef.JITUANFIGHT_TYPE_FIGHT ? L.GetLang(PREPARING) : L.GetLang(OVER) + groupMgr.battlePiPeiStr;
    view.list_c.array = TOOLS;
  }

  /** The bar has a sixth for each bonus, however many points that takes. */
  private showPoints(points: number): void {
    const { _view: view } = this;
    const steps = Template.data.tb_jt_shout_added;
    const marks = numbered(view, 'view_c_');
    // The count is used as an index below, which works only if the rows are sorted by rising typ.
    // steps[reached - 1] is then the last bonus reached and steps[reached] the next one.
    const reached = steps.filter(({ typ }) => typ <= points).length;
    marks.forEach((mark, place) => {
      const isReached = place < reached;
      mark.visible = place < steps.length;
      mark.image_bg.skin = `ui/jituanzhan/tu_di8_${isReached ? 2 : 1}.png`;
      mark.txt_add.color = isReached ? TeaStyle.COLOR_GREEN : DULL;
      mark.txt_add.text = steps[place] ? `+${steps[place].prop_id}%` : '';
      // Only the highest bonus reached is animated. With none reached the comparison is with -1,
      // so no mark moves.
      mark.ani1.repeat(place === reached - 1);
    });
    const from = steps[reached - 1]?.typ ?? 0;
    const next = steps[reached]?.typ;
    // Full marks count whole and the way to the next one in proportion. With six marks, thresholds
    // of 100 and 200 and 150 points, one is reached, so the bar stands at (1 + 50 / 100) / 6 =
    // 0.25. Before the first bonus the way starts at 0; past the last one the bar is full.
    view.pro_c.value = next ? (reached + (points - from) / (next - from)) / marks.length : 1;
    view.txt_c_pro.text = `${points}/${steps.at(-1)!.typ}`;
  }

  private get price(): number {
    // The hypes already made are the index of the next price: after 2 of them the third entry
    // applies.
    return Template.getConfigTempById(1).shoot_cost[this._app.groupMgr.memberHypeCount ?? 0] ?? USUAL_PRICE;
  }

  /**
   * The checks go from what can't be helped to what can: time in the group, hypes left, diamonds.
   * When the hypes are used up, a higher VIP level is offered only if the highest one would allow
   * more than were made.
   */
  private hype(): void {
    const { groupMgr, sync, uiRoot, network } = this._app;
    const { player } = this;
    const joined = groupMgr.getMyMemberInfo()?.joinTime;
    const hypes = groupMgr.memberHypeCount ?? 0;
    // shoot_time is in hours and joinTime in seconds. With 24 hours, somebody who joined 10 hours
    // ago has to wait another 14. An unknown joinTime skips this check.
    if (joined !== undefined && joined + HOUR * Template.getConfigTempById(1).shoot_time > sync.serverTimeBys) uiRoot.topUnder.showTip(L.GetLang(NEWCOMER));
    else if (hypes < vipRow(player.GetVip()).publicize_time) {
      if (player.GetDiamond() < this.price) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
      else this.scope.pay(() => network.call_jituan_chao_zuo());
    } else if (hypes >= vipRow(HIGHEST_VIP).publicize_time) uiRoot.topUnder.showTip(L.GetLang(NO_MORE));
    else uiRoot.alert(L.GetLang(RAISE_VIP), () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(GO));
  }
}
