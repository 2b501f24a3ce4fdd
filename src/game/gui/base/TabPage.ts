import { Tween, type Follower, type Node, type PointerHit, type SceneView, type TabBar } from '../../../engine';
import { Page } from './Page';
import type { TabBox } from './TabBox';

/** How far a tab slides. */
const WIDTH = 720;
/** Milliseconds in which it does. */
const SLIDE = 400;

/** Milliseconds until the tabs of a page that slides in answer. */
const PAUSE = 300;

/** Pixels after which a swipe begins. */
const BEGIN = 20;
/** Pixels after which it selects the next tab. */
const COMMIT = 200;
/** A finger that goes further up or down means something else. */
const ASIDE = 30;
/** How much of its way the tabs follow a finger each time it moves. */
const FOLLOW = 1 / 20;
/** Milliseconds in which they go back when it was not far enough. */
const BACK = 200;

interface Tab {
  content: TabBox<Node>;
  /** The part of the view that slides, and where it rests. */
  box?: Node;
  restX: number;
  /** All of it, also what stays in its place. */
  whole?: Node;
}

/** A page with a row of tabs, of which one is open. */
export class TabPage<View extends Node = SceneView> extends Page<View> {
  /** The tabs slide aside when another one is selected; then each has a box. */
  protected _isOpenTabMove = false;
  protected _btn_tab: TabBar | undefined;

  private tabs: (Tab | undefined)[] | undefined;
  private _selectIdx = -1;
  /** Why the page looks anew, which its open tab hears. */
  private occasion: 'onReconnect' | 'newDay' = 'onReconnect';
  /** How far a swipe has already brought the tab that comes in. */
  private _cur_tabX = 0;

  /** The selected tab, -1 for none. */
  get selectIdx(): number {
    return this._selectIdx;
  }

  /** What the selected tab shows. */
  get curTab(): TabBox<Node> | undefined {
    return this.tabs?.[this._selectIdx]?.content;
  }

  override onReconnect(): void {
    super.onReconnect();
    this.curTab?.[this.occasion]();
  }

  override newDay(): void {
    this.occasion = 'newDay';
    try {
      super.newDay();
    } finally {
      this.occasion = 'onReconnect';
    }
  }

  /** Makes room for so many tabs, which `addTabPage` then fills. */
  setTabData(count: number, bar?: TabBar): void {
    this.tabs = new Array<undefined>(count).fill(undefined);
    this._btn_tab = bar;
    this.scope.add(() => this.closeTabs());
  }

  /** Puts a tab into its place. It may ask for one kind of page, and finds this one as its `page`. Of some tabs only a part slides. */
  addTabPage<Host>(this: Host, index: number, content: TabBox<Node, Host>, box?: Node, whole = box): void {
    content.page = this;
    const { tabs } = this as TabPage;
    if (tabs) tabs[index] = { content, box, restX: box?.x ?? 0, whole };
  }

  /** Lets the player choose a tab once the page is there. The first one opens then, or the one that a link has chosen meanwhile. */
  protected openTabs(bar: TabBar): void {
    this.scope.after(PAUSE, () => {
      this.scope.on(bar, 'select', (tab: number) => this.onTabSelect(tab));
      this.onTabSelect(Math.max(0, bar.selectedIndex));
    });
  }

  /** Selects the tab for a place in the tab bar. */
  onTabSelect(index: number): void {
    const bar = this._btn_tab;
    // The page hears its bar, and knows which tabs are locked.
    if (bar && bar.selectedIndex !== index) bar.selectedIndex = index;
    else this.selectTab(index);
  }

  /** Opens one tab and closes all others. */
  selectTab(index: number, force = false): void {
    if (!this.tabs || (index === this._selectIdx && !force)) return;
    const before = this._selectIdx;
    const side = index > before ? WIDTH : -WIDTH;
    this._selectIdx = index;
    this.tabs.forEach((tab, place) => {
      if (!tab) return;
      if (place === index) this.bringIn(tab, before < 0 ? 0 : side + this._cur_tabX);
      else if (place === before && this._isOpenTabMove) this.sendOut(tab, -side);
      else tab.content.close();
    });
  }

  /** Lets a finger pull the neighbours in: a page that wants it hears the "press" of its tabs' boxes with it. */
  protected readonly onDragHandler = ({ finger }: PointerHit): void => {
    const index = this._selectIdx;
    const tab = this.tabs?.[index];
    if (!this._isOpenTabMove || !tab?.box || Tween.isMoving(tab.box)) return;
    const { box, restX } = tab;
    let pulls = false;
    let over = false;
    const isAside = (hit: PointerHit): boolean => Math.abs(hit.stageY - finger.startY) > ASIDE;
    const swipe: Follower = {
      move: (hit) => {
        const across = hit.stageX - finger.startX;
        if (over || this._selectIdx !== index) return;
        if (isAside(hit)) box.x = restX;
        else if (Math.abs(across) >= BEGIN && (pulls = finger.claim(swipe, hit))) {
          this.pull(across);
          if (Math.abs(across) > COMMIT) swipe.end(hit, false);
        }
      },
      end: (hit, cancelled) => {
        if (over || !pulls || this._selectIdx !== index) return;
        over = true;
        if (cancelled || isAside(hit) || !this.swipeTo(hit.stageX - finger.startX)) this.putBack();
      },
    };
    finger.follow(swipe);
  };

  /** Moves the selected tab, and the neighbour from whose side the finger comes. */
  private pull(across: number): void {
    const { box, restX } = this.tabs![this._selectIdx]!;
    const side = Math.sign(across);
    const next = this.tabs![this._selectIdx - side];
    if (!next && box!.x === restX) return;
    if (next?.box && !next.content.isTabOpen) {
      next.box.x = -side * WIDTH;
      next.content.open();
    }
    for (const moved of [box, next?.box]) if (moved) moved.x += across * FOLLOW;
  }

  /** Selects the neighbour if the finger went far enough. False also when the page refuses it. */
  private swipeTo(across: number): boolean {
    const index = this._selectIdx;
    const next = index - Math.sign(across);
    if (Math.abs(across) <= COMMIT || !this.tabs![next] || !this._btn_tab) return false;
    const { box, restX } = this.tabs![index]!;
    this._cur_tabX = box!.x - restX;
    this._btn_tab.selectedIndex = next;
    this._cur_tabX = 0;
    const isChosen = this._selectIdx !== index;
    if (isChosen) this._app.playTap('tick');
    return isChosen;
  }

  private putBack(): void {
    this.tabs!.forEach((tab, place) => {
      if (place === this._selectIdx) Tween.to(tab!.box!, { x: tab!.restX }, BACK, { ease: 'sineOut' });
      else if (tab?.content.isTabOpen) this.sendOut(tab, tab.box && tab.box.x < tab.restX ? -WIDTH : WIDTH, BACK);
    });
  }

  private closeTabs(): void {
    for (const tab of this.tabs ?? []) {
      if (tab?.box) Tween.stop(tab.box);
      tab?.content.close();
    }
    this.tabs = undefined;
    this._selectIdx = -1;
  }

  private bringIn({ content, box, restX, whole }: Tab, from: number): void {
    if (this._isOpenTabMove && box) {
      whole!.noInput = false;
      Tween.stop(box);
      box.x = restX;
      if (from) Tween.from(box, { x: from }, SLIDE, { ease: 'sineOut' });
    }
    if (!content.isTabOpen) content.open();
  }

  private sendOut({ content, box, whole }: Tab, to: number, duration = SLIDE): void {
    if (!box) return content.close();
    // Its buttons would act for a tab that is no longer chosen.
    whole!.noInput = true;
    Tween.stop(box);
    Tween.to(box, { x: to }, duration, { ease: 'sineOut', end: () => content.close() });
  }
}
