/*
 * Runs the room in which pieces are put on show. Tapping a place with a piece lights it and offers
 * its buttons; choosing for a place moves it to the top, hides the others and slides in the list
 * of pieces. The field chosen is the switch between these two modes, and the static
 * COLLECTION_SHOW_LIST is changed along with it. Changes of player data redraw the places, which
 * also closes the list, and let the attribute totals fly to their new values. A guide runs
 * alongside, its progress kept as bits in the client data.
 */
import { Tween, type Node } from '../../../../engine';
import type { component, DaoYan1UI } from '../../../../ui';
import { roomGains } from '../../../data/director/directorRules';
import { EXHIBITION, placeOpensAt } from '../../../data/director/pieceRules';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { CollectionMgr } from '../../../managers/CollectionMgr';
import { PLAYERDATA_INT_CANGPIN_GROUP, PLAYERDATA_INT_CANGPIN_INDEX, PLAYERDATA_INT_HAS_CANGPIN } from '../../../object/PlayerDataField';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { AttributeGains } from '../../component/AttributeGains';
import { slideCells } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CollectoinRender, type Candidate } from './CollectoinRender';
import { pieceIcon, showPiece } from './pieceLook';
import type { DirectorMainPage } from './DirectorMainPage';

/** Where a place goes whose piece is to be chosen, and where the list stands and hides. */
const TOP = { x: 228, y: 80 };
/**
 * Values of y for the list box: it slides between these two.
 */
const LIST = { shown: 545, hidden: 1300 };
const MOVE = 350;
const WAIT = 200;
const FLIGHT = { x: 80, y: 900 };
/** What the first cell of the list stands for in the guide. */
const WEAR = 'cp';

/** The steps in which the room is explained: a bit that tells it was done, what the hand points at, and what is said then. */
const steps: readonly { bit: number; target?: 'btn_add' | 'box_click' | 'btn_sj' | typeof WEAR; talk?: number }[] = [
  { bit: ClientDataRemoteMgr.GUID_CP_1, talk: 1011 },
  { bit: ClientDataRemoteMgr.GUID_CP_2, target: 'btn_add', talk: 1012 },
  { bit: ClientDataRemoteMgr.GUID_CP_3, target: WEAR, talk: 1013 },
  { bit: ClientDataRemoteMgr.GUID_CP_4, target: 'box_click' },
  { bit: ClientDataRemoteMgr.GUID_CP_5, target: 'btn_sj' },
];

/** The collection room: six places for pieces, which raise the director. */
export class DirectorCollectoin extends TabBox<DaoYan1UI, DirectorMainPage> {
  /**
   * Set in open(), so raise() and onReconnect() must not run before that.
   */
  private gains!: AttributeGains;
  /** The place whose piece is being chosen; -1 for none. */
  private chosen = -1;
  private readonly places = numbered(this._view, 'view_cp_');
  /**
   * Home positions, read before anything has moved. choose() moves a place away from its own, and
   * hideCpList() and putBack() bring it back with these.
   */
  private readonly rest = this.places.map(({ x, y }) => ({ x, y }));

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, places } = this;
    const { player, collectionMgr, clientDataRemoteMgr, uiRoot } = app;
    attach(scope, view, view.box_collection);
    this.gains = new AttributeGains(app, scope, view, {
      places: numbered(view, 'txt_attr_').map((label, type) => ({ type, icon: numbered(view, 'image_attr_')[type], label })),
      from: FLIGHT,
      kind: FightxtDrawtor.FLY_DAOYAN,
      write: (_type, value) => `${value}`,
    });
    view.list_cp.makeCell = () => new CollectoinRender(app);
    // Starts from the resting layout whatever state the view was left in.
    this.putBack();

    places.forEach((place, index) => {
      scope.pick(place.box_click, () => this.select(index));
      scope.click(place.btn_add, () => this.choose(index, place.btn_add));
      scope.click(place.btn_th, () => this.choose(index, place.btn_th));
      scope.click(place.btn_sj, () => {
        uiRoot.general.open(PageDef.DIRECTOR_CPSJ_PAGE, (page) => page.setData(index));
        this.isNpcTalk(place.btn_sj);
      });
    });
    // Redrawing turns the lights off and closes an open list, so this tap cancels either mode.
    scope.tap(view.img_click, () => this.draw());
    scope.click(view.btn_cp, () => uiRoot.general.open(PageDef.DIRECTOR_CPZH_PAGE));
    const raise = (): void => this.raise();
    scope.on(collectionMgr, CollectionMgr.EVENT_HIDE_CPLIST, () => this.hideCpList());
    // Refreshes the pieces without draw(), so an open list or a lit place stays as it is.
    scope.on(collectionMgr, CollectionMgr.CHANGED, () => {
      this.showNames();
      raise();
    });
    scope.slots(player, PLAYERDATA_INT_CANGPIN_INDEX, PLAYERDATA_INT_CANGPIN_INDEX + 4, () => {
      this.draw();
      raise();
    });
    scope.slots(player, PLAYERDATA_INT_CANGPIN_GROUP, PLAYERDATA_INT_HAS_CANGPIN + 2, raise);
    scope.slot(clientDataRemoteMgr, ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, () => this.updataYinDao());
    // Leaving the room in the middle of a choice must not leave places moved or hidden, the shared
    // flag set, or a guide effect on the page.
    scope.add(() => {
      this.putBack();
      this.page.clearGuideEffect();
    });
    // Doubles as the first fill. It writes the totals directly with show() before raise() is
    // called, so there is a starting value to fly from.
    this.onReconnect();
    this.updataYinDao();
  }

  override onReconnect(): void {
    this.draw();
    this.gains.show(this.sums);
    this.raise();
  }

  /** Nothing in the room is of a day: who chooses a piece goes on. */
  override newDay(): void {}

  private get sums(): number[] {
    return roomGains(this.player, this._app.collectionMgr);
  }

  /** Lets what the room adds now fly to what it added before. */
  private raise(): void {
    this._view.img_zh_red.visible = this._app.collectionMgr.checkCpzh();
    this.gains.flyTo(this.sums);
  }

  private pieceAt(place: number) {
    const { collectionMgr } = this._app;
    const { player } = this;
    const piece = collectionMgr.getCpByindex(player.GetCangpinIndex(place));
    // A record without a template row counts as no piece, which lets callers use cpTemp without
    // checking it again.
    return piece?.cpTemp ? piece : undefined;
  }

  // ---- The showcase -------------------------------------------------------------------------------------------------------

  /** Draws all places, none of them selected. */
  private draw(): void {
    this.places.forEach((place, index) => this.drawPlace(place, index));
    // Does nothing unless a place is being chosen for.
    this.hideCpList();
  }

  private drawPlace(view: component.DaoYanT_BWUI, place: number): void {
    // The level of the exhibition building at which the place opens; 0 stands for a place that has
    // no such level. With 3 and a building at level 2, the cloth, the lock and the needed level
    // are shown; at level 3 they go and the add button or the piece appears. With 0 the cloth
    // stays, with img_qd in place of the lock and no name box.
    const opens = placeOpensAt(place);
    const isOpen = opens > 0 && this.player.GetQiYeBuildLevel(EXHIBITION) >= opens;
    const piece = isOpen ? this.pieceAt(place) : undefined;
    this.light(view, false);
    view.img_cloth.visible = !isOpen;
    view.img_qd.visible = !opens;
    view.img_suo.visible = !isOpen && opens > 0;
    view.btn_add.visible = isOpen && !piece;
    view.img_item.visible = view.box_stars.visible = view.box_click.visible = !!piece;
    view.box_name.visible = !!piece || view.img_suo.visible;
    if (piece) {
      view.img_item.skin = pieceIcon(piece.cpTemp!);
      // The line below also runs for an open, empty place, but there box_name is hidden, so the
      // text is not seen.
      showPiece(this._app, view, piece);
    } else view.txt_name.text = `陈列室等级达到${opens}开启`;
  }

  private showNames(): void {
    this.places.forEach((view, place) => {
      const piece = this.pieceAt(place);
      // box_click is visible just where drawPlace() put a piece, so places still drawn as empty or
      // shut are passed over until the next draw().
      if (piece && view.box_click.visible) showPiece(this._app, view, piece);
    });
  }

  /**
   * Buttons follow the light unless told otherwise; choose() asks for a lit place without them.
   */
  private light(view: component.DaoYanT_BWUI, isOn: boolean, hasButtons = isOn): void {
    view.img_niche.skin = `ui/daoyan/niche${isOn ? '_lit' : ''}.png`;
    view.btn_sj.visible = view.btn_th.visible = hasButtons;
  }

  private select(index: number): void {
    // While the list is open, the chosen place keeps its light without buttons, so taps on it are
    // ignored.
    if (this.chosen >= 0) return;
    this.places.forEach((place, other) => this.light(place, other === index));
    this.isNpcTalk(this.places[index].box_click);
    this.updataYinDao();
  }

  // ---- The list of pieces -------------------------------------------------------------------------------------------------

  /** Lets the player choose what stands at a place. */
  private choose(index: number, button: Node): void {
    // A second choice would overwrite the index, and hideCpList() could then no longer bring the
    // first place home.
    if (this.chosen >= 0) return;
    const { scope, _view: view, _app: app, places } = this;
    const piece = this.pieceAt(index);
    // The piece that stands there now leads the list, which is where it can be taken off.
    const pieces = [...(piece ? [piece] : []), ...app.collectionMgr.cpThList];
    view.list_cp.array = pieces.map((cpInfo): Candidate => ({
      cpInfo,
      pos: index,
      isShown: cpInfo === piece,
      isWrae: !!piece,
      // The wear button belongs to a list cell and not to a place, so the guide is told of it by
      // this key.
      chosen: () => this.isNpcTalk(WEAR),
    }));
    view.box_cp_tip.visible = !pieces.length;
    this.chosen = index;
    places.forEach((place, other) => {
      this.light(place, other === index, false);
      place.visible = other === index;
    });
    scope.tween(places[index], TOP, MOVE, { ease: 'sineOut' });
    // It may still be on its way down.
    Tween.stop(view.box_cp_info);
    // Begins from the hidden position even if the box was halfway down. A hide that ran on would
    // also make the box invisible at its end.
    Object.assign(view.box_cp_info, { visible: true, y: LIST.hidden });
    scope.tween(view.box_cp_info, { y: LIST.shown }, MOVE, { ease: 'sineOut', delay: WAIT });
    view.list_cp.scrollTo(0);
    slideCells(scope, view.list_cp, { delay: 300 });
    view.btn_tab.visible = false;
    // Shared through a static field. In this class it is true exactly while chosen is 0 or more,
    // and it is set before checkRed() here and in hideCpList().
    CollectionMgr.COLLECTION_SHOW_LIST = true;
    this.page.checkRed();
    // When a talk starts, the guide waits: the bit is set as the talk closes, and the slot on the
    // common bits then points at the next step. In other cases the pointer has to be refreshed
    // here.
    if (!this.isNpcTalk(button)) this.updataYinDao();
  }

  hideCpList(): void {
    // Takes the index out before the field is reset, since the tweens below still need it.
    const { scope, _view: view, places, chosen } = this;
    if (chosen < 0) return;
    this.chosen = -1;
    CollectionMgr.COLLECTION_SHOW_LIST = false;
    view.btn_tab.visible = true;
    this.page.checkRed();
    scope.tween(places[chosen], this.rest[chosen], MOVE, { ease: 'sineOut' });
    scope.tween(view.box_cp_info, { y: LIST.hidden }, MOVE, { end: () => (view.box_cp_info.visible = false) });
    places.forEach((place, index) => {
      this.light(place, false);
      // The chosen place was visible all along and just travels home; the others were hidden and
      // fade in after a short wait.
      if (index === chosen) return;
      Object.assign(place, { visible: true, alpha: 0 });
      scope.tween(place, { alpha: 1 }, MOVE, { delay: WAIT });
    });
  }

  /** Everything where it was, at once. */
  private putBack(): void {
    const { _view: view } = this;
    // Does what hideCpList() does but without tweens and without checkRed(), so it suits opening
    // and leaving, when nobody should see things move.
    this.chosen = -1;
    CollectionMgr.COLLECTION_SHOW_LIST = false;
    view.btn_tab.visible = true;
    view.box_cp_info.visible = false;
    this.places.forEach((place, index) => Object.assign(place, this.rest[index], { visible: true, alpha: 1 }));
  }

  // ---- The guide ----------------------------------------------------------------------------------------------------------

  private get step() {
    const { clientDataRemoteMgr } = this._app;
    // The first step whose bit is unset, so the order of the table is the order of the guide: with
    // the first two bits set, the wear step is next. It is undefined once all are done.
    return steps.find(({ bit }) => !clientDataRemoteMgr.getCommonBit(bit));
  }

  /** Points at what comes next in the room. */
  private updataYinDao(): void {
    const { step, _view: view } = this;
    const page = this.page;
    page.clearGuideEffect();
    if (!step) return;
    // A step without a target has nothing to be tapped and speaks at once.
    if (!step.target) return this.say(step);
    const [cell] = view.list_cp.cells;
    // The guide uses the first place only. The wear step points into the first list cell, and just
    // while the list is open.
    const target = step.target !== WEAR ? this.places[0][step.target] : this.chosen >= 0 && cell instanceof CollectoinRender ? cell.view.btn_wear : undefined;
    // The first place is hidden while another one is being chosen for; then nothing is pointed at,
    // not even the list.
    if (target?.visible && this.places[0].visible) page.addGuideEffect(target);
  }

  /** Whether somebody has something to say about what was tapped. */
  isNpcTalk(tapped: Node | typeof WEAR): boolean {
    // Finishes the current step if its target was tapped, and returns true just when that step has
    // words. A silent step is marked as done and still returns false, so choose() goes on to
    // refresh the pointer.
    const { step } = this;
    // Compares the very node, so the add button of the third place does not count for a step that
    // waits for the one of the first.
    if (!step?.target || tapped !== (step.target === WEAR ? WEAR : this.places[0][step.target])) return false;
    this.page.clearGuideEffect();
    this.say(step);
    return !!step.talk;
  }

  private say({ bit, talk }: (typeof steps)[number]): void {
    const { uiRoot, clientDataRemoteMgr } = this._app;
    // For a step with words this runs when the talk is closed, so a talk cut short before that
    // comes again.
    const done = (): void => clientDataRemoteMgr.setCommonBit(bit);
    if (!talk) return done();
    // If a talk is already open, nothing is queued and the bit stays unset; the step is still due
    // the next time the guide is updated.
    if (!uiRoot.top.isOpened(PageDef.NPC_TALK_SMALL)) uiRoot.top.open(PageDef.NPC_TALK_SMALL, (page) => page.setData(talk), { closed: done });
  }
}
