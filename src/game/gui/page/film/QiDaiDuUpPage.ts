/*
 * Shows the expectation for the next film with its tier and bonus, and spends boosters to raise
 * it. After a pause openEff reveals the parts that init has hidden and fills them for the first
 * time. Later updataInfo redraws them from the player and filmMgr, whenever the player's field or
 * the bag changes. use merely sends the request, so the page moves on when changed values arrive.
 * In the top tier the button for boosters gives way to the one that starts the shooting.
 */
import type { Tips_QDDUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { BOOSTER, boostersNeeded } from '../../../data/film/filmRules';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { EffectMgr } from '../../../managers/EffectMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { PLAYERDATA_INT_UINT161, SEX_MAN } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { PageDef } from '../../PageDef';

/**
 * Tiers count from 1, so this is also the number of names below.
 */
const TOP_TIER = 6;
/** Milliseconds until the page comes in. */
const PAUSE = 500;
/** Milliseconds between two uses. */
const LOCK = 400;
const FILL = 200;
const WORDS = 218;
/** Texts: names of the tiers, the present bonus, the next one, and that there is none. */
const NAMES = [393, 394, 395, 396, 397, 398] as const;
const [NOW, NEXT, HIGHEST, NO_MORE] = [399, 400, 401, 402] as const;
/** Boosters are sold in this pack. */
const PACK = 5;
/** What the request wants done with the things. */
const USE = 2;
/** From this quest on the guide says what boosters are for. */
const FIRST_QUEST = 21;
const DIALOGUE = 1001;

/** Lets people look forward to the next film: trailers raise their expectation, and that the takings. */
export class QiDaiDuUpPage extends Page<Tips_QDDUI> {
  protected override scene = 'Tips_QDDUI' as const;
  protected override _isTweenOpen = false;

  override init(): void {
    super.init();
    const { box_main, box_ava, box_desc, btn_close } = this.view;
    // Keeps these parts out of sight during the pause. openEff shows all of them but box_desc,
    // which waits for a tap on btn_tips.
    for (const part of [box_main, box_ava, box_desc, btn_close]) part.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, itemMgr, filmMgr } = app;
    const redraw = (): void => this.updataInfo(true);
    // A change of this field counts as growth and animates the bar. A change in the bag redraws
    // the same texts but sets the bar directly.
    scope.slot(player, PLAYERDATA_INT_UINT161, redraw);
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updataInfo(false));
    scope.click(view.btn_sure, () => this.use());
    scope.click(view.btn_go, () => {
      filmMgr.shoot();
      this.close();
    });
    scope.click(view.btn_tips, (hit) => {
      // Keeps the tap from reaching the page's own handler below, which would hide the description
      // that was just shown.
      hit.stop();
      if (view.box_desc.visible) view.box_desc.visible = false;
      else appear(scope, view.box_desc);
    });
    scope.tap(this, () => (view.box_desc.visible = false));
    scope.after(PAUSE, () => this.openEff());
  }

  private openEff(): void {
    const { scope, view } = this;
    const { look_forward } = Template.getConfigTempById(1);
    for (const part of [view.btn_close, view.box_main, view.box_ava]) part.visible = true;
    view.image_ava.skin = `ui/icon/${this.player.GetSex() === SEX_MAN ? 'star_nan' : 'star_nv'}.png`;
    view.txt_word.text = Template.getPhb_goodTempById(WORDS)?.word ?? '';
    for (const part of [view.box_lable, view.image_ava]) appear(scope, part, { duration: 400 });
    numbered(view, 'txt_name').forEach((label, tier) => (label.text = L.GetLang(NAMES[tier])));
    numbered(view, 'txt_add').forEach((label, tier) => (label.text = `${look_forward[tier]}%`));
    this.updataInfo(false);
    this.explain();
  }

  /** The guide says once what this is good for, when the player can do it. */
  private explain(): void {
    const { uiRoot, filmMgr, clientDataRemoteMgr: notes } = this._app;
    const { player } = this;
    const { GUID_QIDAI_CLICK } = ClientDataRemoteMgr;
    if (notes.getCommonBit(GUID_QIDAI_CLICK) || player.GetZhuXianId() < FIRST_QUEST || !filmMgr.checkQiDaiUp) return;
    // The page may be gone by the time the talk closes, so the button gets its effect only while
    // the scope is still open.
    uiRoot.top.open(PageDef.NPC_TALK_SMALL, (page) => page.setData(DIALOGUE), { closed: () => this.scope.open && this.addGuideEffect(this.view.btn_sure) });
    // Noted as soon as the talk opens, not when it closes, so a talk that is cut short does not
    // come back.
    notes.setCommonBit(GUID_QIDAI_CLICK);
  }

  private get expectation(): number {
    return this.player.GetCurExpectation();
  }

  private get boosters(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_PACK, BOOSTER);
  }

  private updataInfo(grown: boolean): void {
    const { view, expectation } = this;
    const { curQiDaiName, curQiDaiTotalNum: end, curQiDaiQuality: tier } = this._app.filmMgr;
    const { look_forward } = Template.getConfigTempById(1);
    const top = tier === TOP_TIER;
    view.txt_qidai.text = curQiDaiName;
    view.txt_pro.text = `${expectation}/${end}`;
    // Tiers start at 1 and the list at 0: in tier 3 the present bonus is entry 2 and the next one
    // entry 3. In the top tier no next entry is read.
    view.txt_cur.text = L.GetLang(NOW, look_forward[tier - 1]);
    view.txt_next.text = top ? L.GetLang(HIGHEST) : L.GetLang(NEXT, look_forward[tier]);
    view.btn_sure.visible = !top;
    view.btn_go.visible = top;
    const needed = boostersNeeded(expectation);
    view.txt_cost.text = `${this.boosters}/${needed}`;
    view.txt_cost.color = TeaStyle.price(this.boosters >= needed);
    // The top tier shows a full bar whatever the numbers say. Elsewhere 30 of 120 gives 0.25.
    this.fill(top ? 1 : expectation / end, grown);
  }

  /** The bar runs full, and begins anew in the next tier. */
  private fill(part: number, grown: boolean): void {
    const { scope, view } = this;
    if (!grown) return void (view.pro.value = part);
    const flash = view.txt_qidai.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_QDD), { x: 0, y: -70, blendMode: 'add' }));
    // The flash hangs on the label of the tier, so without this one more would stay there after
    // each growth.
    flash.once('complete', () => flash.destroy());
    flash.play();
    scope.tween(view.pro, { value: 1 }, FILL, {
      ease: 'sineOut',
      // With a part of 0.25 the bar runs to 1, drops to 0 and climbs to 0.25, in two runs of 200
      // milliseconds. A part of 1 ends after the first run, so that the top tier stays full.
      end: () => {
        if (part === 1) return;
        view.pro.value = 0;
        scope.tween(view.pro, { value: part }, FILL, { ease: 'sineOut' });
      },
    });
  }

  private use(): void {
    const { scope, _app: app, expectation, boosters } = this;
    const { uiRoot, filmMgr, network } = app;
    const { general, topUnder } = uiRoot;
    // Comes before the other checks, so a tap that follows too soon neither shows a tip nor opens
    // the shop.
    if (!scope.accepts(LOCK)) return;
    if (filmMgr.curQiDaiQuality === TOP_TIER) return topUnder.showTip(L.GetLang(NO_MORE));
    // The same calculation as for the cost on display, so the number sent matches the one shown
    // for this expectation. With too few boosters nothing is sent and the shop opens instead.
    const needed = boostersNeeded(expectation);
    if (boosters < needed) {
      general.open(PageDef.MARKET_BUY_PAGE, (page) => page.setData(PACK));
      return;
    }
    // The guide's effect on the button stays until a payment has been accepted.
    if (scope.pay(() => network.call_item_opt(USE, BOOSTER, needed, ''))) this.clearGuideEffect();
  }
}
