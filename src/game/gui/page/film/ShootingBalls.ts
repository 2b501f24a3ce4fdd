import type { GameApp } from '../../../../GameApp';
import { Tween, type PointerHit } from '../../../../engine';
import type { component } from '../../../../ui';
import { rolesOf } from '../../../data/film/filmCast';
import { shortBursts, type Burst } from '../../../data/film/filmShooting';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { createView } from '../../base/createView';
import type { FilmShotingPage } from './FilmShotingPage';
import { ShootingPart } from './ShootingPart';
import { pairsOf } from '../../../data/pairs';

interface Ball {
  role: number;
  view: component.FilmShotingBallUI;
}

/** Milliseconds in which a ball rises, and where it starts over its role. */
const LIFE = 3000;
const START = { x: 11, y: 137 };
/** Milliseconds in which a tapped ball goes. */
const GONE = 180;
/** How large it becomes then. */
const BURST = 1.7;
/** When the first light of a tapped ball sets out, and each further one. */
const FIRST = 100;
const NEXT = 150;

/** Balls that rise over somebody who is at their best. A tap on one brings points. */
export class ShootingBalls extends ShootingPart {
  private due: Burst[];
  private readonly balls = new Set<Ball>();

  constructor(page: FilmShotingPage, app: GameApp) {
    super(page, app);
    const counts = page.film.small_break_info.slice(0, rolesOf(page.script));
    this.due = counts.flatMap((count, role) => shortBursts(role, count));
  }

  isOver(role: number): boolean {
    return [...this.balls].some((ball) => ball.role === role);
  }

  smallBaoFaShowEff(elapsed: number): void {
    const now = this.due.filter(({ due }) => due <= 0);
    this.due = this.due.filter(({ due }) => due > 0);
    for (const burst of this.due) burst.due -= elapsed;
    for (const { role } of now) this.rise(role);
  }

  private rise(role: number): void {
    const slot = this.view[`role${role as 0}`];
    const view = this.view.box_balls.addChild(createView('component.FilmShotingBallUI'));
    const ball = { role, view };
    const middle = { x: view.width / 2, y: view.height / 2 };
    Object.assign(view, { anchorX: 0.5, anchorY: 0.5 });
    view.moveTo(slot.x + START.x + middle.x, slot.y + START.y + middle.y);
    this.scope.tap(view, (hit) => this.clickSmallBaoFa(ball, hit));
    this.scope.tween(view, { y: slot.y + middle.y }, LIFE, { ease: 'sineOut', end: () => this.clearSmallImage(ball) });
    slot.image_halo.visible = true;
    slot.ani1.play({ loop: true });
    this.balls.add(ball);
  }

  /** Takes a ball away: it fades, or bursts when it was tapped. */
  private clearSmallImage(ball: Ball, size = 1): void {
    const { view } = ball;
    this.balls.delete(ball);
    Tween.stop(view);
    view.noInput = true;
    this.scope.tween(view, { scaleX: size, scaleY: size, alpha: 0 }, GONE, { ease: 'sineOut', end: () => view.destroy() });
    if (this.isOver(ball.role)) return;
    const slot = this.view[`role${ball.role as 0}`];
    slot.image_halo.visible = false;
    slot.ani1.stop();
  }

  private clickSmallBaoFa(ball: Ball, hit: PointerHit): void {
    const { film } = this.page;
    const pairs = this.app.filmMgr.smallBaofaAttr(...this.attributesOf(ball.role), film.total_attr, film.small_break_info[ball.role]);
    const from = hit.at(this.view);
    let sum = 0;
    pairsOf(pairs).forEach(([attribute, gain], piece) => {
      sum += gain;
      this.scope.after(FIRST + NEXT * piece, () => this.page.fly(FightxtDrawtor.FLY_GUANG, gain, from, attribute));
    });
    this.page.sendInfo([pairs[0], sum]);
    this.clearSmallImage(ball, BURST);
    this.app.playSound('sounds/btnClick.wav');
  }
}
