import type { GameApp } from '../../../GameApp';
import { call } from '../../../core/obj/NetEventDispatcher';
import type { Node } from '../../../engine';
import { logw } from '../../../utils/Log';
import { PageDef } from '../PageDef';
import { Container } from './Container';
import type { Page, PageAt } from './Page';

/** Pages that lie over the main screen without covering it. */
const UNOBTRUSIVE: readonly number[] = [PageDef.MAIN_QUEST, PageDef.MAIN_QUEST_TWO];

/** What else may be said when a page is opened. */
export interface Opening<Id extends number> {
  /** Runs when the page has closed. */
  closed?: (page: PageAt<Id>) => void;
  /** A view whose page makes room meanwhile: it is hidden, unless it fills the screen behind a dialog. */
  previous?: Node;
  /**
   * It has something to say that nobody says again, such as an alert: if a page of this number is open, it comes as soon as that has closed.
   * Until then `open` returns nothing.
   */
  inTurn?: boolean;
}

/** A layer of the screen: it makes pages by their numbers, stacks them and lets them go. It has at most one page of a number. */
export class PageContainer extends Container {
  protected readonly _pages = new Map<number, Page>();
  /** Pages whose opening is not told yet. */
  private readonly untold = new Set<Page>();
  /** What opens once the page of a number has closed. */
  private readonly waiting = new Map<number, (() => void)[]>();
  /** The game is being left: nothing opens any more. */
  private closed = false;

  constructor(app: GameApp) {
    super(app);
    this.clickThrough = true;
  }

  /**
   * Opens a page. One of that number that is open or loading comes to the front instead, and the callbacks are dropped:
   * look it up with `getPage` to give it something new, or let the new one wait with `inTurn`.
   * `opened` runs when the view is there, which may be before this returns.
   */
  open<Id extends number>(id: Id, opened?: (page: PageAt<Id>) => void, opening: Opening<Id> = {}): PageAt<Id> | undefined {
    const { closed, previous, inTurn } = opening;
    if (this.closed || !this.mayOpen(id)) return undefined;
    const present = this._pages.get(id);
    // One that is on its way out, and whose end made somebody open the next, is none.
    if (present?.isOpened && present.scope.open) {
      if (inTurn) {
        const others = this.waiting.get(id) ?? [];
        this.waiting.set(id, [...others, () => this.open(id, opened, opening)]);
        return undefined;
      }
      this.setPageIndex(present);
      present.visible = true;
      return present as PageAt<Id>;
    }
    if (!PageDef.getPageClass(id)) {
      logw(`There is no page ${id} to open.`);
      return undefined;
    }
    const place = (index: number): Page => {
      const page = new (PageDef.getPageClass(id)!)(this._app, opened, (gone: Page) => {
        if (closed) call(undefined, closed, gone as PageAt<Id>);
        this.forget(id, gone);
      });
      page.resize(this._clientWidth, this._clientHeight, false);
      this._pages.set(id, page);
      return this.addChildAt(page, page.isBottom ? 0 : index);
    };
    const page = place(this.children.length);
    if (PageDef.isComing(id)) void this.bring(id, page, (index) => place(index).open(id, previous));
    this.untold.add(page);
    page.open(id, previous);
    this.untold.delete(page);
    // A page may close while it opens. Who listens hears of both, in their order.
    const gone = this._pages.get(id) !== page;
    this.onPage(id, true);
    if (gone) this.onPage(id, false);
    return page as PageAt<Id>;
  }

  /** The page of a number, also while it loads; not what stands for it until its program is there. */
  getPage<Id extends number>(id: Id): PageAt<Id> | undefined {
    return PageDef.isComing(id) ? undefined : (this._pages.get(id) as PageAt<Id> | undefined);
  }

  isOpened(id: number): boolean {
    return this._pages.get(id)?.isOpened ?? false;
  }

  /** Moves a page over all others of this layer. */
  setPageIndex(page: Page): void {
    if (page.parent !== this || this.children.at(-1) === page) return;
    this.addChild(page);
    page.uncovered();
  }

  /** Closes a page; one that still loads stays. */
  close(id: number): void {
    this._pages.get(id)?.close();
  }

  /** Closes all pages but some. */
  closeAll(keep: readonly number[] = []): void {
    for (const [id, page] of [...this._pages]) if (!keep.includes(id)) page.close();
  }

  /** The uppermost page that is open, and its number, but for those that only decorate others. */
  front(without: readonly number[] = []): [number, Page] | undefined {
    const open = [...this._pages].filter(([id, page]) => page.isOpened && !without.includes(id));
    return open.sort(([, one], [, other]) => this.getChildIndex(one) - this.getChildIndex(other)).at(-1);
  }

  /** Whether a page covers the main screen, or is about to. */
  get isHavePage(): boolean {
    return [...this._pages].some(([id, page]) => page.isOpened && !UNOBTRUSIVE.includes(id));
  }

  override onReconnect(): void {
    this.tell('onReconnect');
  }

  newDay(): void {
    this.tell('newDay');
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    for (const page of [...this._pages.values()]) page.resize(width, height);
  }

  override dispose(): void {
    PageContainer.leave([this]);
    super.dispose();
  }

  /** Empties layers for the login screen: pages that still load go too, and no closing page opens the next one. */
  static leave(layers: readonly PageContainer[]): void {
    for (const layer of layers) {
      layer.closed = true;
      layer.waiting.clear();
    }
    for (const layer of layers) {
      for (const [id, page] of [...layer._pages]) {
        call(page, page.close);
        // Nothing stays, neither what still loads nor what would not close.
        call(page, page.cancel);
        if (!page.destroyed) page.dispose();
        layer.forget(id, page);
      }
    }
    for (const layer of layers) layer.closed = false;
  }

  /** Whether a page can be had at present. */
  mayOpen(_id: number): boolean {
    return true;
  }

  /** Runs when a page was made and its opening began, and when one has closed. */
  protected onPage(_id: number, _opened: boolean): void {}

  /** Lets all pages look anew. One that still loads draws everything when it opens, and one may close another. */
  private tell(news: 'onReconnect' | 'newDay'): void {
    for (const page of [...this._pages.values()]) if (page.view && page.isOpened) call(page, page[news]);
  }

  /** Opens a page whose program is still to come, in the place of the one that has stood for it. */
  private async bring(id: number, standIn: Page, open: (index: number) => void): Promise<void> {
    const there = await PageDef.bring(id).then(
      () => true,
      () => false,
    );
    // The player may have left meanwhile.
    if (this._pages.get(id) !== standIn) return;
    const index = this.getChildIndex(standIn);
    standIn.cancel();
    if (there) return open(index);
    this.forget(id, standIn);
    this._app.offerReload();
  }

  /** Something has gone that lay over this layer or in it: its pages and those beneath come back into sight. */
  private uncover(): void {
    const layers = this.parent?.children ?? [];
    for (const layer of layers.slice(0, layers.indexOf(this) + 1)) {
      if (layer instanceof PageContainer) for (const page of layer._pages.values()) page.uncovered();
    }
  }

  private forget(id: number, page: Page): void {
    // Another page may have taken its number meanwhile.
    if (this._pages.get(id) !== page) return;
    this._pages.delete(id);
    // Whoever hears that this one has gone finds the next in its place.
    this.waiting.get(id)?.shift()?.();
    if (page.isModal) this.uncover();
    if (!this.untold.has(page)) this.onPage(id, false);
  }
}
