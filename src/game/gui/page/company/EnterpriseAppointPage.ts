/*
 * Shows the reward of one council seat and lets the player choose a friend or a group member for
 * it. Opening the page fills the list from the selected tab, leaving out whoever has a seat. Each
 * candidate record carries its own marks, which a tap rewrites and the cells then draw. The
 * appoint button looks for the marked record, checks that the player is still chairman, and sends
 * its guid with the seat.
 */
import type { QiYe_RMUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { Cell } from '../../base/Cell';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { popTab } from '../../component/popTab';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';
import { myFriends, myGroup, shownName, type Companion } from './companions';

const FRIENDS = 0;
/** Who stands beside the reward. */
const WITNESS = 1;

interface Candidate {
  companion: Companion;
  /** This one is chosen. */
  select: boolean;
  /** Nobody is. */
  state: boolean;
}

/** Somebody who can be called to the council. */
class AppointRender extends Cell('component.QiYeT_RMUI') {
  override show({ companion, select, state }: Candidate): void {
    const { view } = this;
    showPlayerHead(view.img_head, companion.head);
    view.lab_name.text = shownName(companion);
    view.btn_check.selected = select;
    // Grey means that somebody else is chosen. With nobody chosen, select is false and state true,
    // so the cell stays bright. After a choice state is false everywhere: the chosen cell differs
    // from it and stays bright, the others equal it and turn grey.
    view.img_bg.grey = select === state;
  }
}

/** The chairman calls somebody to a free seat of the council. */
export class EnterpriseAppointPage extends Page<QiYe_RMUI> {
  protected override scene = 'QiYe_RMUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  private seat = 1;
  /** Who has a seat already. */
  private seated: readonly string[] = [];
  private candidates: Candidate[] = [];

  /**
   * Only stores the values and draws nothing. The title, the reward and the list are made from
   * them in onOpen, so they have to be there before it runs.
   */
  setData(seat: number, seated: readonly string[]): void {
    this.seat = seat;
    this.seated = seated;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, seat, _app: app } = this;
    view.lab_title.text = app.stockMgr.getLsName(seat);
    // The rows of rewards are numbered one higher than the seats: seat 1 reads row 2.
    new RewardRow(app, numbered(view, 'img_reward_')).show(Template.getQy_zhengjianhuiTempById(seat + 1)?.award);
    view.img_star.addChild(new AvatarUIShow(app)).loadSkeleton(WITNESS, view.img_star.width / 2, view.img_star.height, { scale: 0.5, poses: false });
    view.list_member.makeCell = () => new AppointRender(app);
    scope.on(view.list_member, 'cellClick', (place: number) => this.choose(place));
    scope.on(view.btn_tab, 'select', (tab: number) => {
      popTab(scope, view.btn_tab.items[tab]);
      this.fill();
    });
    scope.click(view.btn_appoint, () => this.appoint());
    this.fill();
  }

  private fill(): void {
    const { scope, view, seated, _app: app } = this;
    const isFriends = view.btn_tab.selectedIndex === FRIENDS;
    const companions = (isFriends ? myFriends(app) : myGroup(app)).filter(({ guid }) => !seated.includes(guid));
    // New records at each change of tab mean that a choice made in the other tab is dropped.
    this.candidates = companions.map((companion) => ({ companion, select: false, state: true }));
    view.list_member.array = this.candidates;
    slideCells(scope, view.list_member, { delay: 300 });
    view.box_none.visible = !companions.length;
    view.lab_none.text = isFriends ? '暂无可任命好友~' : '暂无可任命集团成员~';
    if (!companions.length) appear(scope, view.box_none, { ease: 'sineOut' });
  }

  /** Chooses somebody, or nobody again. */
  private choose(place: number): void {
    const wasChosen = this.candidates[place].select;
    // A tap on the chosen one clears every mark and sets state back to true. A tap on another
    // moves the mark there, since all records are rewritten and not just the tapped one.
    this.candidates.forEach((candidate, index) => Object.assign(candidate, { select: !wasChosen && index === place, state: wasChosen }));
    // The records were changed in place and the array is still the same one, so the list has to be
    // told to draw again.
    this.view.list_member.refresh();
  }

  private appoint(): void {
    const { stockMgr, network, uiRoot } = this._app;
    const chosen = this.candidates.find(({ select }) => select);
    if (!chosen) return uiRoot.topUnder.showTip('还没有选择任命目标哦~');
    // The office can be lost while the page is open, so it is looked up at the tap and not at
    // opening.
    if (!stockMgr.checkHz) return uiRoot.topUnder.showTip('你已经不是会长了哦~');
    const { guid } = chosen.companion;
    this.scope.take(
      () => network.call_stock_appoint(guid, this.seat),
      () => stockMgr.getTitle(guid),
      () => this.close(),
    );
  }
}
