import { Tween, type Button, type Node } from '../../../../engine';
import type { MingXing_XXUI } from '../../../../ui';
import { Star } from '../../../object/Star';
import type { PageScope } from '../../base/PageScope';
import { TabBox } from '../../base/TabBox';
import { attach } from '../../base/attach';
import type { StarFigures } from './StarFigures';
import type { StarInfoPgae } from './StarInfoPgae';

/** How far below its place the paper of a tab comes from. */
const BELOW = 735;
/** Milliseconds in which nothing else can be tapped. */
const PAUSE = 300;

/** The controls that every tab has under names of its own. */
export interface TabParts {
  /** All of the tab. */
  box: Node;
  /** The paper below the stage. */
  paper: Node;
  before: Button;
  next: Button;
}

/** A tab of a star's page. It shows the star whom the page shows, and leads to the one before and to the next. */
export abstract class StarTab extends TabBox<MingXing_XXUI, StarInfoPgae> {
  protected star!: Star;
  /** Ends when another star comes. */
  protected starScope!: PageScope;

  abstract get parts(): TabParts;

  protected get figures(): StarFigures {
    return this.page.figures;
  }

  /** Draws everything that is known of a star. */
  abstract updataInfo(star: Star): void;

  /** Lets the parts of the tab slide in; at first the paper too. */
  protected openEff(first: boolean): void {
    const { paper } = this.parts;
    // Papers of other tabs come from aside.
    if (!first || Tween.isMoving(paper)) return;
    Tween.from(paper, { y: paper.y + BELOW }, 350, { ease: 'sineOut', scope: this.scope });
  }

  override open(): void {
    super.open();
    const { scope, _view: view } = this;
    const { box, before, next } = this.parts;
    attach(scope, view, box, view.image_ava);
    scope.click(before, () => this.onBtnChangeClick(true));
    scope.click(next, () => this.onBtnChangeClick(false));
    this.follow(this.page.index);
  }

  override onReconnect(): void {
    this.updataInfo(this.star);
  }

  /** Whether a tap counts; those that follow too soon don't. */
  protected accepts(pause = PAUSE): boolean {
    return this.scope.accepts(pause);
  }

  /** Goes on to another star of the roster. */
  protected onBtnChangeClick(before: boolean): void {
    if (!this.accepts()) return;
    const index = this.page.isCanChange(before);
    if (index < 0) return;
    this.figures.change(this._app.starMgr.getStarBYIndex(index)!, before, () => {
      if (!this.isTabOpen) return;
      this.follow(index);
      this.updataInfo(this.star);
      this.openEff(false);
    });
  }

  /** Hears from now on what happens to a star. */
  protected follow(index: number): void {
    this.starScope?.end();
    this.starScope = this.scope.part();
    this.star = this._app.starMgr.getStarBYIndex(index)!;
    this.starScope.on(this.star, Star.CHANGED, (star: Star) => this.updataInfo(star));
  }
}
