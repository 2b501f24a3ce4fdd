/*
 * Lets the player tick pieces and feed them to one that is on show. A tap on a cell comes back as
 * an event from the collection manager, selectCp() updates the choice, and the list is rebuilt
 * from it. feed() sends the choice after a confirmation. The result is not read from the call:
 * updateUI() compares the piece with the state it last saw, and a difference clears the choice and
 * opens the page that shows the growth.
 */
import type { DaoYan_BWSJUI } from '../../../../ui';
import { EXHIBITION, isTooMuch, maxPieceLevel, pieceNeed, roomFor } from '../../../data/director/pieceRules';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { CollectionMgr } from '../../../managers/CollectionMgr';
import type { Collection } from '../../../object/Collection';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CpsjRender, type Food } from './CpsjRender';
import { pieceIcon, showLines, showPiece } from './pieceLook';

const TALK = 1014;
/** From one part of the page to the next. */
const STEP = 120;
/**
 * The keys are the answers of isTooMuch(), which picks the text.
 */
const warnings = { room: '所需经验值已溢出(陈列室等级影响等级上限)', top: '当前经验值已超出藏品达到满级所需经验值' };

/** A piece on show eats others and grows. */
export class DirectorCpsjPage extends Page<DaoYan_BWSJUI> {
  protected override scene = 'DaoYan_BWSJUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _needsData = true;

  private target!: Collection;
  /** What it was when it was last looked at. */
  private before = { level: 0, exp: 0 };
  /** Records that are ticked, in this order. */
  private choice: number[] = [];

  setData(place: number): void {
    const { collectionMgr } = this._app;
    const { player } = this;
    this.target = collectionMgr.getCpByindex(player.GetCangpinIndex(place))!;
    // Taken as the starting point, so the first updateUI() finds no difference and opens no growth
    // page.
    this.before = this.now;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { collectionMgr, clientDataRemoteMgr, uiRoot } = app;
    if (!this.target.cpTemp) return this.close();
    view.list_cp.makeCell = () => new CpsjRender(app);
    scope.on(collectionMgr, CollectionMgr.CHANGED, () => this.updateUI());
    scope.on(collectionMgr, CollectionMgr.EVENT_SELECT_CP, (index: number, isTicked: boolean) => this.selectCp(index, isTicked));
    scope.click(view.btn_sure, () => this.feed());
    this.updateUI();
    softEdges(scope, view.list_cp);
    // The boxes appear one after another: the first after 1 ms, the second after 121, the third
    // after 241.
    numbered(view, 'box_').forEach((box, place) => appear(scope, box, { from: 0.9, duration: 200, delay: 1 + STEP * place }));
    // The introduction is given once. Its bit is set when the talk closes, and whatever is added
    // after this line is skipped from then on.
    if (clientDataRemoteMgr.getCommonBit(ClientDataRemoteMgr.GUID_CP_6)) return;
    uiRoot.top.open(PageDef.NPC_TALK_SMALL, (page) => page.setData(TALK), { closed: () => clientDataRemoteMgr.setCommonBit(ClientDataRemoteMgr.GUID_CP_6) });
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateUI();
  }

  private get now(): { level: number; exp: number } {
    return { level: this.target.cpLv, exp: this.target.cpExp };
  }

  private get room(): number {
    return this.player.GetQiYeBuildLevel(EXHIBITION);
  }

  private updateUI(): void {
    const { view, _app: app, target, before, now } = this;
    const piece = target.cpTemp;
    if (!piece) return this.close();
    // The getter builds a new object each time, so the values are compared and not the objects.
    if (now.level !== before.level || now.exp !== before.exp) {
      this.choice = [];
      // Must happen before updateList(), or the list would be drawn with ticks for pieces that
      // were just fed.
      this.before = now;
      // Uses the local before, which still holds the old numbers although the field was replaced a
      // line earlier.
      app.uiRoot.general.open(PageDef.DIRECTOR_CPEXP_UP, (page) => page.setData(before.level, before.exp, target.index));
    }
    this.updateList();
    view.img_item.skin = pieceIcon(piece);
    showPiece(app, view, target);
    showLines(app, numbered(view, 'img_attr_'), numbered(view, 'txt_attr_'), piece, now.level);
    const isFull = now.level >= maxPieceLevel();
    const need = pieceNeed(piece, now.level);
    view.prg_exp.value = isFull ? 1 : now.exp / need;
    view.txt_exp.text = isFull ? '已满级' : `${now.exp}/${need}`;
    // The piece could grow further but the building is too low for its next level. Full, waiting
    // and ready to feed exclude each other, so one of the three parts below is visible.
    const waits = !isFull && roomFor(now.level) > this.room;
    view.img_mj.visible = isFull;
    view.box_limit.visible = waits;
    view.btn_sure.visible = !isFull && !waits;
    view.txt_limit.text = `陈列室达到${roomFor(now.level)}级可继续升级`;
  }

  /** Shows the food. A locked list only lets ticked pieces go. */
  private updateList(isLocked = false): void {
    const { view, choice } = this;
    const pieces = this._app.collectionMgr.cpSjList;
    view.box_tip.visible = !pieces.length;
    view.list_cp.array = pieces.map((cpInfo): Food => {
      const select = choice.includes(cpInfo.index);
      // Locked, an unticked piece is grey and cannot be tapped, while a ticked one can still be
      // taken back.
      return { cpInfo, select, isClick: select || !isLocked, isGray: isLocked && !select };
    });
  }

  private selectCp(index: number, isTicked: boolean): void {
    const { target, choice, _app: app } = this;
    if (!isTicked) {
      this.choice = choice.filter((one) => one !== index);
      // Called without an argument, so taking any piece back unlocks the list. If the next tick is
      // again too much, the question is simply asked again.
      return this.updateList();
    }
    // Adds the tick for good. Until this runs the choice and the list stay as they were, so a
    // question that is not confirmed leaves no tick behind.
    const add = (isLocked: boolean): void => {
      this.choice = [...choice, index];
      this.updateList(isLocked);
    };
    // The total includes the piece just tapped: with 100 and 50 ticked and a new one worth 80, 230
    // is tested.
    const food = [...choice, index].reduce((sum, one) => sum + app.collectionMgr.getCpByindex(one)!.addExp, 0);
    const excess = isTooMuch(target.cpTemp!, this.now, food, this.room);
    // Too much food is allowed after a warning, but then the list is locked so that no more can be
    // added on top.
    if (excess) this.ask(warnings[excess], '一意孤行', () => add(true));
    else add(false);
  }

  private feed(): void {
    const { choice, target, _app: app } = this;
    if (!choice.length) return app.uiRoot.topUnder.showTip('还没有选择藏品');
    // Sends the record numbers as JSON text, such as [4,7]. The choice is kept here and is cleared
    // by updateUI() once the piece has changed, so it is still there if nothing came of the call.
    this.ask('被勾选的藏品被吞噬后将会消失~', '确 定', () => void this.scope.pay(() => app.network.call_cangpin_lvup(target.index, JSON.stringify(choice))));
  }

  private ask(words: string, button: string, run: () => void): void {
    this._app.uiRoot.alert(words, run, button);
  }
}
