/*
 * Lets two taps exchange films in a local copy of the battle order, and sends that order when the
 * button is pressed. Changes of the group and reconnects run through follow, which merges the
 * current entries into the local order; showList then renumbers and redraws them. A bubble leads
 * through the first exchange. Nothing reaches the server before send, which compares the local
 * order with the manager's.
 */
import { Tween } from '../../../../engine';
import type { JiTuanZhan_BSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { GroupMgr, type BattleEntry } from '../../../managers/GroupMgr';
import { GlobalDef } from '../../../object/GlobalDef';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { posterOf } from '../../component/scriptCard';
import { softEdges } from '../../component/softEdges';
import type { TextId } from '../../../../ui/names';

const TOTAL = 780;
const FIGHTERS = 781;
/** What to tap next: a film, its new place; as the title and in the bubble. */
const CHOOSE = 784;
const MOVE = 782;
const CHOOSE_HINT = 779;
const MOVE_HINT = 783;
const DONE = 785;
/** A tip: groups no longer get ready. */
const CLOSED = 252;
/** Where the bubble points: at a film, then at the next. */
const HINT_X = [172, 322];
/** Milliseconds until the films pop up, from one to the next, and until the bubble comes. */
const ENTRANCE = 300;
const POP = { first: 100, step: 50, duration: 80 };
const HINT = 500;
const SLIDE = 300;
const SHOWN = 16;

/** A film in the order, and whether one is chosen already. */
interface Placed {
  /**
   * Its rank is overwritten by showList with the place in the local order.
   */
  entry: BattleEntry;
  /** A film is chosen: this one, or another. */
  chosen?: 'this' | 'other';
}

class BuShuRender extends Cell('component.JiTuanZhanT_BSUI') {
  show({ entry: { rank, juben_id, piaofang }, chosen }: Placed): void {
    const { view, app } = this;
    view.ani1.repeat(!!chosen);
    view.image_black.visible = chosen === 'other';
    view.txt_rank.text = `${rank}`;
    view.txt_piao.text = EnumToString.sampleNum(piaofang);
    const script = Template.getJubenTempById(juben_id);
    view.image_icon.visible = !!script;
    if (script) view.image_icon.skin = posterOf(app, script);
  }
}

/** The chairman puts the films into the order in which they fight: two taps exchange two of them. */
export class GroupBattleBuShu extends Page<JiTuanZhan_BSUI> {
  protected override scene = 'JiTuanZhan_BSUI' as const;
  protected override _asset = [atlas('jituanzhan')];

  private entries: BattleEntry[] = [];
  /**
   * Index into entries, not a film's own index; -1 while nothing is chosen.
   */
  private chosen = -1;
  private hasMoved = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_bu.makeCell = () => new BuShuRender(app);
    // The list is filled at once but stays hidden until its cells can pop up.
    view.list_bu.visible = false;
    this.follow();
    scope.on(app.groupMgr, GroupMgr.CHANGED, () => this.follow());
    scope.on(view.list_bu, 'select', (place: number) => this.onSelect(place));
    scope.click(view.btn_enter, () => this.send());
    scope.after(ENTRANCE, () => {
      view.list_bu.visible = true;
      softEdges(scope, view.list_bu);
      // Cells start one after the other: the fourth waits 100 + 50 * 3 = 250 ms. Those after the
      // sixteenth simply stand there.
      view.list_bu.cells.slice(0, SHOWN).forEach((cell, place) => {
        appear(scope, cell, { duration: POP.duration, ease: 'sineOut', delay: POP.first + POP.step * place });
      });
    });
    scope.after(HINT, () => this.showHint(CHOOSE_HINT));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.follow();
  }

  /** Whoever enters or leaves meanwhile does so here, too; the others stay in the order that they were given. */
  private follow(): void {
    // The old choice is taken before entries is replaced, because its place counts in the old
    // order.
    const { view, chosen, _app: app } = this;
    const { groupMgr } = app;
    const entered = groupMgr.battleMenberInfo;
    const known = this.entries.map(({ index }) => index);
    // Newcomers share the rank behind the last known film, and the stable sort keeps them as they
    // came. With 5, 7, 9 known, an incoming 4, 9, 7 becomes 7, 9, 4. On the first call nothing is
    // known, so the given order stands.
    const order = ({ index }: BattleEntry): number => (known.includes(index) ? known.indexOf(index) : known.length);
    this.entries = entered.sort((one, other) => order(one) - order(other));
    // The choice follows its film to the new place. If that film has left, or none was chosen, the
    // search finds nothing and gives -1, which is just the mark for no choice.
    this.chosen = this.entries.findIndex(({ index }) => index === known[chosen]);
    view.txt_piao.text = L.GetLang(TOTAL, EnumToString.sampleNum(groupMgr.battleTotalPiaoFang));
    view.txt_num.text = L.GetLang(FIGHTERS, groupMgr.battleNum, groupMgr.battleTotalNum);
    this.showList();
  }

  private showHint(text: TextId): void {
    const { scope, view } = this;
    view.txt_hint.text = L.GetLang(text);
    appear(scope, view.box_hint, { ease: 'sineOut' });
  }

  private showList(): void {
    const { view, chosen, entries } = this;
    // Ranks follow the places, so after an exchange the numbers stay 1, 2, 3 and the films move
    // beneath them.
    entries.forEach((entry, place) => (entry.rank = place + 1));
    view.txt_title.text = L.GetLang(chosen < 0 ? CHOOSE : MOVE);
    view.list_bu.array = entries.map((entry, place): Placed => ({ entry, chosen: chosen < 0 ? undefined : chosen === place ? 'this' : 'other' }));
  }

  private onSelect(place: number): void {
    const { scope, view, entries, chosen } = this;
    if (!entries[place]) return;
    if (chosen < 0) {
      this.chosen = place;
      if (!this.hasMoved) {
        this.hasMoved = true;
        // The bubble's entrance is ended before it slides to the second film, so that the two
        // movements don't run together.
        Tween.finish(view.box_hint);
        view.box_hint.visible = true;
        view.txt_hint.text = L.GetLang(MOVE_HINT);
        scope.tween(view.box_hint, { x: HINT_X[1] }, SLIDE, { ease: 'sineOut' });
      }
    } else {
      // Tapping places 0 and 2 turns A, B, C into C, B, A. A second tap on the same film exchanges
      // it with itself, which merely drops the choice.
      [entries[chosen], entries[place]] = [entries[place], entries[chosen]];
      this.chosen = -1;
      view.box_hint.visible = false;
    }
    this.showList();
  }

  private send(): void {
    const { network, uiRoot, groupMgr, globalMgr } = this._app;
    // The phase may have ended while the page was open; then the order is given up and the page
    // closes with a tip.
    if (globalMgr.globalObj.GetJiTuanFightState() !== GlobalDef.JITUANFIGHT_TYPE_PIPEI) {
      uiRoot.topUnder.showTipById(CLOSED);
      return this.close();
    }
    const orderOf = (entries: readonly BattleEntry[]): string => JSON.stringify(entries.map(({ index }) => index));
    // The indexes as JSON, such as [3,1,2], serve both as the message and for the comparison
    // below.
    const order = orderOf(this.entries);
    const done = (): void => {
      if (this.entries.length) uiRoot.topUnder.showTip(L.GetLang(DONE));
      this.close();
    };
    // An unchanged order needs no request, but it ends in the same way; the tip is left out if
    // there are no films.
    if (order === orderOf(groupMgr.battleMenberInfo)) return done();
    this.scope.request(
      () => network.call_jituan_bu_zhen(order),
      () => groupMgr.GetJiTuanBuZhen(),
      done,
    );
  }
}
