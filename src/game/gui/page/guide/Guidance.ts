import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import { lackFor } from '../../../managers/questNeeds';
import { isSeen } from '../../base/isSeen';
import type { PageScope } from '../../base/PageScope';
import type { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { questSigns } from './questSigns';
import { signs, type Sign } from './signs';

/** Pages that only decorate others. */
const DECORATION: readonly number[] = [PageDef.LOCK_MASK, PageDef.TIPS, PageDef.COMMON_EFF_PAGE, PageDef.ITEM_GET_EFFECT, PageDef.COMMON_NENGLI_EFF];
/** Milliseconds for which something must be the right sign, and its control must rest, before it shows. */
const CALM = 150;
/** A control that moves faster than so many pixels a frame does not rest. */
const STILL = 2;

/**
 * Decides what the tutorial lights, points at or says, from its step and the page that lies uppermost, and looks at both in every frame:
 * so there is always a way on, however fast the player taps and however late the server answers. Later it leads to what a quest asks for.
 */
export class Guidance {
  /** What would be right at present, and since when. */
  private right: string | Node = '';
  private since = 0;
  private place = { x: NaN, y: NaN };
  /** Who shows a hand. */
  private pointing: Page | undefined;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
  ) {
    scope.frame(this.look);
    scope.add(() => app.guideMgr.clearMask());
  }

  private readonly look = (): void => {
    const { guideMgr } = this.app;
    if (guideMgr.is_over && !guideMgr.lit && !this.pointing && guideMgr.ledTo === undefined) return this.light(null);
    const [id, page] = this.uppermost();
    // A page that still loads has nothing to show, and nothing is right before the server has answered.
    const sign = page?.view && !guideMgr.isWaiting ? this.signOf(id, page) : undefined;
    const control = sign ? ('light' in sign ? sign.light : 'hand' in sign ? sign.hand : null) : this.wish(page);
    const isCalm = this.settle(control ?? (sign && !('light' in sign) ? `${guideMgr.yindao_id} ${id}` : ''));
    this.light(!sign || 'light' in sign ? control : null, isCalm);
    this.point(page, sign && 'hand' in sign ? control : null, isCalm);
    if (!sign || !isCalm) return;
    if ('talk' in sign) guideMgr.updataTalkModel(guideMgr.yindao_id);
    else if ('done' in sign) guideMgr.addYinDao(sign.done);
    else if ('act' in sign) {
      this.right = '';
      sign.act();
    }
  };

  private signOf(id: number, page: Page): Sign | undefined {
    const { guideMgr } = this.app;
    if (guideMgr.is_over) return guideMgr.lit ? undefined : this.questSign(guideMgr.ledTo ?? -1, id, page);
    const ways = signs[id as keyof typeof signs] as { [step: number]: (page: Page, app: GameApp) => Sign | undefined } | undefined;
    return ways?.[guideMgr.yindao_id]?.(page, this.app);
  }

  /** The way to what a quest counts, as long as that is possible: then the player hears what has run out, and no hand leads to a purchase. */
  private questSign(kind: number, id: number, page: Page): Sign | undefined {
    const { app } = this;
    const way = questSigns[kind]?.[id as keyof typeof signs] as ((page: Page, app: GameApp) => Node | undefined) | undefined;
    const lack = way && lackFor(kind, app);
    if (lack)
      return {
        act: () => {
          app.guideMgr.stopLeading();
          app.uiRoot.topUnder.showTip(lack);
        },
      };
    const hand = way?.(page, app);
    return hand && { hand };
  }

  /** What a page has asked to be lit, as long as nothing covers that page. */
  private wish(page: Page | undefined): Node | null {
    const { guideMgr } = this.app;
    const { lit } = guideMgr;
    if (!lit) return null;
    // Its page has closed.
    if (lit.destroyed || !lit.onStage) guideMgr.clearMask();
    return page && isWithin(lit, page) ? lit : null;
  }

  private uppermost(): [id: number, page?: Page] {
    const { topUnder, top, general, HUD } = this.app.uiRoot;
    for (const layer of [topUnder, top, general, HUD]) {
      const front = layer.front(DECORATION);
      if (front) return front;
    }
    return [-1];
  }

  /** Whether this has been right for a while; a control has to be seen, and to rest. */
  private settle(right: string | Node): boolean {
    const { now } = this.scope.clock;
    let moved = right !== this.right;
    this.right = right;
    if (typeof right === 'object') {
      const { x, y } = right.destroyed ? this.place : right.toStage({ x: right.width / 2, y: right.height / 2 });
      moved ||= !isSeen(right) || Math.abs(x - this.place.x) > STILL || Math.abs(y - this.place.y) > STILL;
      this.place = { x, y };
    }
    if (moved) this.since = now;
    return right !== '' && now - this.since >= CALM;
  }

  /** One that shines stays while its control is the right one and can be seen. */
  private light(control: Node | null, isCalm = false): void {
    const { top } = this.app.uiRoot;
    const mask = top.getPage(PageDef.LOCK_MASK);
    if (mask && (!control || mask.target !== control || !isSeen(control))) mask.close();
    else if (!mask && control && isCalm) top.open(PageDef.LOCK_MASK, (opened) => opened.setData(control));
  }

  private point(page: Page | undefined, control: Node | null, isCalm: boolean): void {
    if (this.pointing && (this.pointing !== page || !control)) {
      this.pointing.clearGuideEffect();
      this.pointing = undefined;
    }
    if (!page || !control || !isCalm) return;
    page.addGuideEffect(control);
    this.pointing = page;
  }
}

const isWithin = (node: Node | null, page: Node): boolean => node !== null && (node === page || isWithin(node.parent as Node | null, page));
