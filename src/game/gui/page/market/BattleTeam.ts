import type { Box, Label, List, Node, ProgressBar, Timeline } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { BattleSideInfo, BattleStarInfo } from '../../../data/market/marketRecords';
import { createView } from '../../base/createView';
import type { PageScope } from '../../base/PageScope';
import { BattleMenberRender, SCORE, viewInfo, type BattleMember } from './battleCard';

const LEFT = 1060;
/** Places behind the last star, so that the bench can scroll on to them. */
const EMPTY = 6;

/** Milliseconds in which a star flies to their place, and leaves it. */
export const FLIGHT = 300;
const LEAVING = 300;
const SWELL = 120;

/** What a page of battles shows of one side. */
export interface TeamView {
  bar: ProgressBar;
  total: Label;
  count: Label;
  current: component.ShiChangBu2T_CGZDZUI;
  bench: List;
  next: Node;
  /** Who fights: a box with their card, and what they still count for. */
  box: Box;
  card: component.ShiChangBu2T_CGZDZUI;
  score: Label;
  loss: Label;
  floating: Timeline;
  /** From where its stars come. */
  corner: { x: number; y: number };
}

/** One side of a battle: its stars, how far it has got with them, and what is left of it. */
export class BattleTeam {
  /** What it still counts for, and the star who fights. */
  force: number;
  fighting = 0;
  private readonly stars: readonly BattleStarInfo[];
  private readonly total: number;
  /** Place of the star who fights or comes next. */
  private place = 0;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: TeamView,
    { score, star_info }: BattleSideInfo,
  ) {
    this.force = this.total = score;
    this.stars = star_info;
    view.bench.makeCell = () => new BattleMenberRender(app);
    view.bench.array = [...star_info.map((star): BattleMember => ({ star })), ...Array.from({ length: EMPTY }, (): BattleMember => ({}))];
    view.bar.value = this.total ? 1 : 0;
    this.showForce();
    this.battleNext();
  }

  /** It has nobody who could fight on. */
  get isOver(): boolean {
    return this.place >= this.stars.length;
  }

  /** Shows who fights or comes next, and who after them. */
  battleNext(): void {
    const { view, stars, place } = this;
    view.count.text = L.GetLang(LEFT, stars.length - place, stars.length);
    if (this.isOver) return;
    viewInfo(this.app, view.current, stars[place]);
    view.bench.scrollToIndex(place + 1, FLIGHT);
    view.next.visible = place + 1 < stars.length;
  }

  /** Somebody new flies to where the last one has lost. Who has won stays, with what they have left. */
  fly(): void {
    const { app, scope, view } = this;
    if (view.box.visible) return;
    const star = this.stars[this.place];
    this.fighting = star.score;
    // The box that the clash moves.
    const rest = view.card.parent as Node;
    const card = createView('component.ShiChangBu2T_CGZDZUI');
    viewInfo(app, card, star);
    viewInfo(app, view.card, star);
    Object.assign(card, { anchorX: 0.5, anchorY: 0.5, ...view.corner });
    card.setScale(view.card.scaleX);
    (view.box.parent as Node).addChild(card);
    scope.tween(card, { x: rest.x, y: rest.y, angle: rest.angle }, FLIGHT, { ease: 'sineOut', end: () => card.destroy() });
  }

  /** Its star loses the round that begins. */
  lose(): void {
    this.place++;
    this.battleNext();
  }

  /** Shows who fights, before the clash. */
  showFighter(): void {
    const { view } = this;
    view.box.visible = true;
    view.box.alpha = 1;
    this.showFighting();
  }

  /** Takes the loss of a round; who has nothing left leaves. */
  bleed(loss: number): void {
    const { scope, view } = this;
    const { card, box } = view;
    this.fighting = Math.max(0, this.fighting - loss);
    this.force -= loss;
    view.loss.text = `-${EnumToString.sampleNum(loss)}`;
    view.floating.play();
    this.showFighting();
    scope.tween(view.bar, { value: this.total ? Math.max(0, this.force / this.total) : 0 }, FLIGHT, { ease: 'sineOut' });
    this.showForce();
    if (this.fighting) {
      const size = card.scaleX;
      const swollen = { scaleX: 1.08 * size, scaleY: 1.08 * size };
      scope.tween(card, swollen, SWELL, { ease: 'sineOut', end: () => scope.tween(card, { scaleX: size, scaleY: size }, SWELL, { ease: 'sineIn' }) });
      return;
    }
    scope.after(LEAVING, () => {
      scope.tween(card, { angle: 20, y: 120 }, LEAVING, { ease: 'sineIn' });
      scope.tween(box, { alpha: 0 }, LEAVING, {
        end: () => {
          box.visible = false;
          Object.assign(card, { angle: 0, y: 0 });
        },
      });
    });
  }

  private showFighting(): void {
    this.view.score.text = L.GetLang(SCORE, EnumToString.sampleNum(this.fighting));
  }

  private showForce(): void {
    this.view.total.text = `${EnumToString.sampleNum(Math.max(0, this.force))}/${EnumToString.sampleNum(this.total)}`;
  }
}
