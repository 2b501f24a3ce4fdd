/*
 * Draws the council tab: seven seats, the reward that the player's place there brings, a countdown
 * to Friday and a sheet of rules. updateUI reads the seats from the global object into one array,
 * and the names, the reward, the button and the clock's title all follow from it. open ties the
 * seat records to updateUI and the worship bit to showReward, so a change on the server redraws
 * the tab. The same button serves members and guests, and both end in congratulate.
 */
import { RichText, Tween, type Node, type Picture } from '../../../../engine';
import type { QiYeUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import type { StockCelebrityInfo } from '../../../data/company/companyRecords';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { GLOBALOBJECT_STR_STOCK_CELEBRITY } from '../../../object/GlobalObjectField';
import { BIT_IS_STOCK_WORSHIP } from '../../../object/PlayerDataField';
import { STOCK_STR_STOCK_RANK_AWARD } from '../../../object/StockField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';

const SEATS = 7;
/** What guests get. */
const GUEST = 8;
const STOCK_RANK_TOTAL = 1;
const QUERY_TYPE_PLAYER = 0;
/** Tips: the rules, a chair and a seat without anybody. */
const RULES = 286;
const NO_CHAIRMAN = 310;
const NO_MEMBER = 311;
/** Who has no picture. */
const FRAME = 'ui/tongyong/tu_kuang.png';
const NAME = 10;
/** Where the rules begin, and from one to the next. */
const TOP = 20;
const LINE = 15;
const ASIDE = 30;

/** The council of the stock market: who sits there this week, and what that brings. */
export class EnterpriseCouncil extends TabBox<QiYeUI> {
  /**
   * Index 0 is the chairman, 1 to 6 are the members, and undefined is an empty seat. The member
   * views count from 0, so view 0 belongs to seat 1. updateUI replaces the whole array.
   */
  private seats: (StockCelebrityInfo | undefined)[] = [];
  private rewards: RewardRow | undefined;
  private stopClock: (() => void) | undefined;
  private areRulesOpen = false;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { stockMgr, globalMgr, network, uiRoot } = app;
    attach(scope, view, view.box_council);
    // Made on the first opening and kept for later ones. It has to exist before showReward can run
    // for a member.
    this.rewards ??= new RewardRow(app, numbered(view, 'img_zjh_award_'));
    const dot = (): void => void (view.img_zjh_rank_red.visible = stockMgr.checkRankRed());
    scope.text(stockMgr, STOCK_STR_STOCK_RANK_AWARD, dot);
    scope.mark(BIT_IS_STOCK_WORSHIP, () => this.showReward());
    // Each seat has a text record of its own, and a change in one of them redraws all seven.
    for (let seat = 0; seat < SEATS; seat++) scope.text(globalMgr.globalObj, GLOBALOBJECT_STR_STOCK_CELEBRITY + seat, () => this.updateUI());
    scope.tap(view.box_sz, () => this.queryInfo(0));
    this.members.forEach(({ box_0 }, member) => scope.tap(box_0, () => this.onAppoint(member + 1)));
    scope.click(view.btn_zh, () => this.congratulate());
    scope.click(view.btn_zjh_rank, () => network.call_stock_rank(0, 0, '', STOCK_RANK_TOTAL));
    scope.click(view.btn_search, () => uiRoot.general.open(PageDef.ENTERPRISE_COUNCIL_JLYL_PAGE));
    scope.click(view.btn_record, () => this.showTip());
    scope.tap(view.img_click, () => this.showTip());
    this.animaLsh();
    this.setTip();
    this.updateUI();
    dot();
  }

  override onReconnect(): void {
    this.updateUI();
  }

  // ---- Who sits there -----------------------------------------------------------------------------------------------------

  private get members() {
    const view = this._view;
    return numbered(view, 'view_zjh_');
  }

  /** The player's seat; -1 for none. */
  getMemberPos(): number {
    // Looks in the seats as last read, so the answer is -1 until updateUI has run.
    return this.seats.findIndex((seat) => !!seat && seat.guid === this.player.getGuid());
  }

  private get isTaken(): boolean {
    return this.player.GetPlayerBit(BIT_IS_STOCK_WORSHIP);
  }

  updateUI(): void {
    const { _view: view, _app: app } = this;
    const { stockMgr, globalMgr } = app;
    this.seats = Array.from({ length: SEATS }, (_, seat) => readRecord<StockCelebrityInfo>(globalMgr.globalObj.GetStockCelebrity(seat)));
    // Taking the chairman off the front shifts the rest: members[0] is seat 1, hence the place + 1
    // below.
    const [chairman, ...members] = this.seats;
    view.box_sz_head.visible = !!chairman;
    view.img_sz_none.visible = !chairman;
    view.lab_sz_name.text = this.nameOf(chairman);
    if (chairman) this.showHead(view.img_sz_head, chairman);
    this.members.forEach((seat, place) => {
      const member = members[place];
      seat.lab_title.text = stockMgr.getLsName(place + 1);
      seat.lab_name.text = this.nameOf(member);
      seat.box_head.visible = !!member;
      // An empty seat shows one of two marks: the one for appointing when checkHz holds, the plain
      // one otherwise.
      seat.img_appoint.visible = !member && stockMgr.checkHz;
      seat.img_none.visible = !member && !stockMgr.checkHz;
      if (member) this.showHead(seat.img_head, member);
    });
    this.showReward();
    // Comes after the seats are read, because the title of the clock depends on whether there is a
    // chairman.
    this.setTime();
  }

  private nameOf(seat: StockCelebrityInfo | undefined): string {
    return seat ? EnumToString.getPlayerName(seat.name, false, NAME) : '虚位以待';
  }

  private showHead(head: Picture, seat: StockCelebrityInfo): void {
    if (seat.head) showPlayerHead(head, seat.head);
    else head.skin = FRAME;
  }

  /**
   * Without checkHz a tap asks about whoever sits there. With it, a taken seat does nothing and an
   * empty one opens the page for appointing, which gets the guids in seat order with '' for each
   * empty seat.
   */
  private onAppoint(seat: number): void {
    const { stockMgr, uiRoot } = this._app;
    if (!stockMgr.checkHz) return this.queryInfo(seat);
    if (this.seats[seat]) return;
    TweenBtnEff.BtnTween(this.members[seat - 1].box_0);
    uiRoot.general.open(PageDef.ENTERPRISE_APPOINT_PAGE, (page) =>
      page.setData(
        seat,
        this.seats.map((one) => one?.guid ?? ''),
      ),
    );
  }

  private queryInfo(seat: number): void {
    const { network, uiRoot } = this._app;
    const guid = this.seats[seat]?.guid;
    // Seat 0 is falsy, so an empty chair gives the chairman's tip and the other seats the members'
    // tip.
    if (guid) network.call_query_player_info(guid, QUERY_TYPE_PLAYER, '', '');
    else uiRoot.topUnder.showTipById(seat ? NO_MEMBER : NO_CHAIRMAN);
  }

  // ---- What it brings -----------------------------------------------------------------------------------------------------

  private get award(): readonly number[] {
    // Rows count from 1 while seats count from 0: the chairman reads row 1 and seat 6 row 7. For a
    // player without a seat, -1 + 1 is 0, so the row for guests is taken.
    return Template.getQy_zhengjianhuiTempById(this.getMemberPos() + 1 || GUEST)?.award ?? [];
  }

  private showReward(): void {
    const { _view: view, award } = this;
    const isMember = this.getMemberPos() >= 0;
    view.box_zjh_award.visible = isMember;
    view.box_zjh_zh.visible = !isMember;
    view.btn_zh.label = isMember ? '领 取' : '祝 贺';
    // Grey while there is no chairman or once the reward is taken; congratulate tests the same two
    // conditions and says which one holds.
    view.btn_zh.grey = !this.seats[0] || this.isTaken;
    if (isMember) this.rewards!.show(award);
    else {
      // A guest is shown a single thing: award[0] is the item's id and award[1] how many of it.
      view.img_zjh_zh.skin = `${Path.icon}${Template.getItemTempById(award[0])?.icon}.png`;
      view.lab_zjh_zh.text = `X${award[1]}`;
    }
  }

  private congratulate(): void {
    // The award is read at the press, so the reward shown afterwards is the one that belonged to
    // the player's place then.
    const { award, _app: app } = this;
    const { network, uiRoot } = app;
    if (!this.seats[0]) uiRoot.topUnder.showTip('证监会会长还没有上任哦~');
    else if (this.isTaken) uiRoot.topUnder.showTip('已领取~');
    else
      this.scope.take(
        () => network.call_stock_congratulate(),
        () => this.isTaken,
        () => uiRoot.topUnder.showReward(award),
      );
  }

  // ---- The term -----------------------------------------------------------------------------------------------------------

  /** Counts down to the next Friday. */
  private setTime(): void {
    const { _view: view, scope, _app: app } = this;
    view.lab_zjh_time_title.text = this.seats[0] ? '任  期' : '任期倒计时';
    view.box_zjh_time.visible = true;
    const end = new Date(app.sync.serverTimeBys * 1000);
    end.setHours(0, 0, 0, 0);
    // Counts whole days ahead from midnight today. With Friday as 5, a Wednesday gives (5 - 3 + 7)
    // % 7 = 2. On a Friday the remainder is 0 and becomes 7, since this day's midnight has already
    // passed.
    end.setDate(end.getDate() + ((Sync.FRIDAY - end.getDay() + 7) % 7 || 7));
    // setTime runs with each updateUI, so the former countdown has to stop first, or several would
    // write to the same label.
    this.stopClock?.();
    this.stopClock = scope.countDown(
      end.getTime() / 1000,
      (left) => (view.lab_zjh_time.text = Sync.getTimeShortStr5(left)),
      () => {
        view.box_zjh_time.visible = false;
        // Two seconds after the end it is Friday by the clock, so setTime finds the midnight a
        // week later and shows the box again.
        scope.after(2000, () => this.setTime());
      },
    );
  }

  // ---- The rules ----------------------------------------------------------------------------------------------------------

  private setTip(): void {
    // Builds the sheet anew at each opening and leaves it closed. The text is split at '|', and
    // each line gets the entry of boos_prower at its own place, so the two have to keep the same
    // order.
    const { box_zjh_tip: box, img_zjh_tip: paper, img_click: catcher } = this._view;
    const powers = Template.getConfigTempById(1).boos_prower;
    const lines = Template.getPhb_goodTempById(RULES)?.word.split('|') ?? [];
    let y = TOP;
    lines.forEach((line, place) => {
      const label = box.addChild(
        Object.assign(new RichText(StringU.substitute(line, powers[place])), { x: 26, y, fontSize: 26, bold: true, color: '#4a2a78', ground: 'paper' }),
      );
      // The labels go with the scope; otherwise each opening would lay another set over the old
      // one.
      this.scope.add(() => label.destroy());
      y += label.contentHeight + LINE;
    });
    paper.height = y + 10;
    this.areRulesOpen = false;
    box.visible = catcher.visible = false;
    box.alpha = 0;
  }

  private showTip(): void {
    const { box_zjh_tip: box, img_click: catcher } = this._view;
    // Ends a running slide first, because the new x is counted from where the box stands now.
    Tween.finish(box);
    this.areRulesOpen = !this.areRulesOpen;
    catcher.visible = this.areRulesOpen;
    if (this.areRulesOpen) {
      box.visible = true;
      // From x 100 the sheet slides to 70 as it fades in. Closing fades it in place, and only the
      // end callback puts the 30 back and hides it.
      this.scope.tween(box, { x: box.x - ASIDE, alpha: 1 }, 300, { ease: 'sineOut' });
    } else this.scope.tween(box, { alpha: 0 }, 300, { ease: 'sineOut', end: () => Object.assign(box, { x: box.x + ASIDE, visible: false }) });
  }

  /** One after the other takes their seat. */
  private animaLsh(): void {
    // The chairman comes at 200 ms, the members follow 100 ms apart from 400 on, so the sixth
    // starts at 900. Reward, button and clock come at 1000.
    const { scope, _view: view } = this;
    appear(scope, view.box_sz, { from: 1.25, delay: 200, duration: 150, ease: 'sineIn' });
    this.members.forEach((seat, place) => appear(scope, seat, { delay: 400 + 100 * place, duration: 200, ease: 'sineOut' }));
    const late: Node[] = [view.box_zjh_award, view.box_zjh_zh, view.btn_zh];
    for (const part of late) {
      part.alpha = 0;
      scope.tween(part, { alpha: 1 }, 200, { delay: 1000 });
    }
    // The start is reckoned from the present y, so an unfinished move has to end before y is read.
    Tween.finish(view.box_zjh_time);
    Tween.from(view.box_zjh_time, { y: view.box_zjh_time.y - 170 }, 200, { ease: 'sineOut', delay: 1000, scope });
  }
}
