import { Tween, type Node, type SceneView, type TabBar } from '../../../engine';
import { Page } from './Page';
import type { TabBox } from './TabBox';

/** How far a tab slides, and in how many milliseconds. */
const WIDTH = 720;
const SLIDE = 400;

interface Tab {
  content: TabBox<Node>;
  /** The part of the view that slides, and where it rests. */
  box?: Node;
  restX: number;
}

/** A page with a row of tabs, of which one is open. */
export class TabPage<View extends Node = SceneView> extends Page<View> {
  /** The tabs slide aside when another one is selected; then each has a box. */
  protected _isOpenTabMove = false;
  protected _btn_tab: TabBar | undefined;

  private tabs: (Tab | undefined)[] | undefined;
  private _selectIdx = -1;

  /** The selected tab, -1 for none. */
  get selectIdx(): number {
    return this._selectIdx;
  }

  /** What the selected tab shows. */
  get curTab(): TabBox<Node> | undefined {
    return this.tabs?.[this._selectIdx]?.content;
  }

  /** Makes room for so many tabs, which `addTabPage` then fills. */
  setTabData(count: number, bar?: TabBar): void {
    this.tabs = new Array<undefined>(count).fill(undefined);
    this._btn_tab = bar;
    this.scope.add(() => this.closeTabs());
  }

  addTabPage(index: number, content: TabBox<Node>, box?: Node): void {
    if (this.tabs) this.tabs[index] = { content, box, restX: box?.x ?? 0 };
  }

  /** Selects the tab for a place in the tab bar. */
  onTabSelect(index: number): void {
    this.selectTab(index);
  }

  /** Opens one tab and closes all others. */
  selectTab(index: number, force = false): void {
    if (!this.tabs || (index === this._selectIdx && !force)) return;
    const before = this._selectIdx;
    const side = index > before ? WIDTH : -WIDTH;
    this._selectIdx = index;
    this.tabs.forEach((tab, place) => {
      if (!tab) return;
      if (place === index) this.bringIn(tab, before < 0 ? 0 : side);
      else if (place === before && this._isOpenTabMove) this.sendOut(tab, -side);
      else tab.content.close();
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

  private bringIn({ content, box, restX }: Tab, from: number): void {
    if (this._isOpenTabMove && box) {
      Tween.stop(box);
      box.x = restX;
      if (from) Tween.from(box, { x: from }, SLIDE, { ease: 'sineOut' });
    }
    if (!content.isTabOpen) content.open();
  }

  private sendOut({ content, box }: Tab, to: number): void {
    if (!box) return content.close();
    Tween.stop(box);
    Tween.to(box, { x: to }, SLIDE, { ease: 'sineOut', end: () => content.close() });
  }
}
