import type { DaoYan1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { CollectionMgr } from '../../../managers/CollectionMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_BOOK, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_MO_SHUI } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { appear } from '../../component/appear';
import { popTab } from '../../component/popTab';
import { TextEff } from '../../component/TextEff';
import { PageDef } from '../../PageDef';
import { DirectorCollectoin } from './DirectorCollectoin';
import { DirectorXiuYang } from './DirectorXiuYang';
import { DirectorYueLi } from './DirectorYueLi';
import { DirectorZuoPing } from './DirectorZuoPing';

const TYPE_YUELI = 0;
const TYPE_XIUYANG = 1;
const TYPE_ZUOPING = 2;
const TYPE_COLLECTOIN = 3;

/** What each tab is paid with. */
const money = [item.ink, item.inspiration, item.searchTicket, item.dollars];
/** The systems that open the last tabs. */
const locks: { readonly [tab: number]: number | undefined } = {
  [TYPE_ZUOPING]: systems.SYS_OPEN_DAOYUAN_ZUOPIN,
  [TYPE_COLLECTOIN]: systems.SYS_OPEN_UN_LOCK_BW,
};
/** Main quests that are done here, and the tabs that they point at. */
const questTabs: { readonly [quest: number]: number | undefined } = { 11: TYPE_XIUYANG, 12: TYPE_ZUOPING };
const STUDIES: readonly number[] = [8, 10];

/** Milliseconds until the first tab opens. */
const PAUSE = 300;
/** Milliseconds until a quest points at its button. */
const QUEST_HAND = 1500;
/** Milliseconds from one look at the red points to the next. */
const LOOK = 1000;
/** Milliseconds in which money counts on. */
const ROLL = 400;
/** Where the bubble hangs, and for how long. */
const BUBBLE = { money: 72, diamonds: 282 };
const READING = 1500;
const WHERE = 739;
const AND = 237;

/** The director's home: experience, skills, works and a room for the collection. */
export class DirectorMainPage extends TabPage<DaoYan1UI> {
  protected override scene = 'DaoYan1UI' as const;
  protected override _asset = [atlas('daoyan')];
  protected override _isTweenOpen = false;
  protected override _isOpenTabMove = true;

  static readonly TYPE_YUELI = TYPE_YUELI;
  static readonly TYPE_XIUYANG = TYPE_XIUYANG;
  static readonly TYPE_ZUOPING = TYPE_ZUOPING;
  static readonly TYPE_COLLECTOIN = TYPE_COLLECTOIN;
  static readonly MAX_TYPE = 4;

  private _select = TYPE_YUELI;
  /** What shows of the tab's money; nothing yet after another tab was opened. */
  private amount: number | undefined;
  private readonly hideTip = (): void => void (this.view.box_tip.visible = false);

  setData(tab: number): void {
    this._select = tab;
  }

  /** The tab that somebody else asks for, also while the page opens. */
  override onTabSelect(tab: number): void {
    this._select = tab;
    if (this.selectIdx >= 0) this.view.btn_tab.selectedIndex = tab;
  }

  override init(): void {
    super.init();
    for (const box of this.boxes) box.removeSelf();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, itemMgr, guideMgr } = app;
    const contents = [new DirectorYueLi(app, view), new DirectorXiuYang(app, view), new DirectorZuoPing(app, view), new DirectorCollectoin(app, view)];
    this.setTabData(DirectorMainPage.MAX_TYPE, view.btn_tab);
    contents.forEach((content, tab) => {
      this.addTabPage(tab, content, this.boxes[tab]);
      scope.on(this.boxes[tab], 'press', this.onDragHandler);
      view.btn_tab.items[tab].grey = !this.isOpenTab(tab);
    });

    view.box_diamond.visible = view.btn_diamond.visible = app.passExamine;
    view.btn_addConsumables.visible = false;
    scope.pick(view.img_money_0, () => this.explain(money[this._select], BUBBLE.money));
    scope.pick(view.img_diamond, () => this.explain(item.diamonds, BUBBLE.diamonds));
    scope.click(view.btn_diamond, () => app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE));
    scope.click(view.btn_addConsumables, () => app.uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE));
    const update = (): void => this.updateMoney();
    for (const slot of [PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_MO_SHUI, PLAYERDATA_INT_BOOK]) scope.slot(player, slot, update);
    scope.on(itemMgr, ItemMgr.CHANGED, update);
    scope.every(LOOK, () => this.checkRed());
    this.checkRed();
    this.updateMoney();
    scope.add(() => (guideMgr.guide_sysopen_daoyan = 0));
    scope.after(PAUSE, () => {
      scope.on(view.btn_tab, 'select', (tab: number) => this.selectHandel(tab));
      view.btn_tab.selectedIndex = this._select;
      const quest = questTabs[guideMgr.guide_sysopen_daoyan];
      if (quest !== undefined && quest !== this._select) this.addGuideEffect(view.btn_tab.items[quest]);
    });
    scope.after(
      QUEST_HAND,
      () => void (STUDIES.includes(guideMgr.guide_sysopen_daoyan) && this._select === TYPE_YUELI && this.addGuideEffect(view.btn_yl_ten)),
    );
  }

  /** First closes the list of pieces, if that is open. */
  override close(): void {
    if (!CollectionMgr.COLLECTION_SHOW_LIST) return super.close();
    this._app.collectionMgr.hideCpList();
    this.uncovered();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.checkRed();
  }

  checkRed(): void {
    const { directorMgr, collectionMgr } = this._app;
    const waits = [
      directorMgr.isCanYueLi(),
      directorMgr.isCanXiuyang(),
      this.isOpenTab(TYPE_ZUOPING) && directorMgr.isCanZuopin(),
      this.isOpenTab(TYPE_COLLECTOIN) && collectionMgr.checkCpzh(),
    ];
    numbered(this.view, 'img_red_').forEach((dot, tab) => (dot.visible = waits[tab] && this.view.btn_tab.visible));
  }

  /** Shows the diamonds, and the money of the tab, which counts on from what it was. */
  updateMoney(): void {
    const { scope, view, _app: app, amount } = this;
    const { player, itemMgr } = app;
    if (!player) return;
    const ticket = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.searchTicket);
    view.txt_diamond.text = EnumToString.sampleNum(player.GetDiamond());
    this.amount = [player.GetMoShui(), player.GetBook(), ticket, player.GetDollar()][this._select];
    if (amount === this.amount) return;
    TextEff.roll(view.txt_dollar, scope, amount ?? this.amount, this.amount, amount === undefined ? 0 : ROLL);
    if (amount !== undefined) appear(scope, view.txt_dollar, { from: 0.6, duration: 2 * ROLL, ease: 'elasticOut' });
  }

  /** Lets the player through to a tab, or says what it waits for. */
  private selectHandel(tab: number): void {
    const { scope, view, _app: app } = this;
    popTab(scope, view.btn_tab.items[tab]);
    if (!this.isOpenTab(tab, true)) {
      // Who came to a locked tab sees the first one.
      if (tab === this._select) this._select = TYPE_YUELI;
      view.btn_tab.selectedIndex = this._select;
      if (this.selectIdx < 0) this.selectHandel(this._select);
      return;
    }
    this._select = tab;
    this.clearGuideEffect();
    this.selectTab(tab);
    view.img_money_0.skin = `${Path.icon}${Template.getItemTempById(money[tab])!.icon}.png`;
    view.btn_addConsumables.visible = tab === TYPE_COLLECTOIN && app.directorMgr.isBuyDollar();
    this.amount = undefined;
    this.updateMoney();
  }

  private isOpenTab(tab: number, tells = false): boolean {
    const system = locks[tab];
    return !system || this._app.guideMgr.isSysOpen(system, tells);
  }

  /** Says what a thing is for and where it can be had. */
  private explain(thing: number, x: number): void {
    const { scope, view } = this;
    const row = Template.getItemTempById(thing);
    if (!row) return;
    view.txt_tip.text = StringU.substitute(L.GetLang(WHERE), row.name, row.itemdesc, row.come.replaceAll('|', L.GetLang(AND)));
    view.box_tip.x = x;
    appear(scope, view.box_tip, { duration: 200 });
    scope.clear(this.hideTip);
    scope.after(READING, this.hideTip);
  }

  private get boxes() {
    const { box_yueli, box_xiuyang, box_zuopin, box_collection } = this.view;
    return [box_yueli, box_xiuyang, box_zuopin, box_collection];
  }
}
