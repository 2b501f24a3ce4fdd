import type { component } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { flyInsOf, type FlyIn } from '../../../data/film/filmShooting';
import { rolesOf } from '../../../data/film/filmCast';
import { Template } from '../../../data/Template';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { ShootingPart } from './ShootingPart';

type Place = readonly [x: number, y: number];

/** Where the roles stand, by how many there are. */
// prettier-ignore
const PLACES: readonly (readonly Place[])[] = [
  [],
  [[0, 0]],
  [[103, 75], [372, 75]],
  [[103, 276], [359, 276], [238, 0]],
  [[103, 276], [359, 276], [0, 0], [481, 0]],
  [[103, 276], [359, 276], [0, 0], [238, 0], [481, 0]],
];
const MOST_ROLES = 5;
/** The fewer play, the larger and nearer they are: how large the cast is, and how high its upper edge lies. */
const NEAR: Record<number, { scale: number; y: number }> = { 2: { scale: 1.42, y: 556 }, 3: { scale: 1.16, y: 520 } };
const MIDDLE = 361.5;
/** Where their feet are there, and how large they are. */
const FEET = { x: 88, y: 215 };
const SCALE = 0.56;
/** Pixels by which the light reaches beyond the feet of whoever has a line. */
const GLOW = 24;
/** Milliseconds that it takes to get there. */
const TURN = 300;
/** Milliseconds that a line lasts, at least and at most. */
const LINE = [2400, 4200] as const;

/** Who plays: they stand on the set, and their points fly into the counters when their moments come. */
export class ShootingCast extends ShootingPart {
  private readonly figures: AvatarUIShow[] = [];
  /** What is still to come from each role. */
  private flights: FlyIn[][] | undefined;
  /** Who has a line, and for how long. */
  private speaker = -1;
  private line = 0;

  roleAt(role: number): component.FilmShotingRoleUI {
    return this.view[`role${role as 0}`];
  }

  /** Puts everybody in their places. */
  enter(): void {
    this.leave();
    const { script, cast, film } = this.page;
    const places = PLACES[rolesOf(script)];
    const { box_cast } = this.view;
    const { scale, y } = NEAR[places.length] ?? { scale: 1, y: box_cast.y };
    box_cast.setScale(scale);
    box_cast.moveTo(MIDDLE - (box_cast.width * scale) / 2, y);
    for (let role = 0; role < MOST_ROLES; role++) {
      const slot = this.roleAt(role);
      slot.visible = role < places.length;
      if (!slot.visible) continue;
      const [x, y] = places[role];
      slot.moveTo(x, y);
      slot.box_talk.visible = slot.image_halo.visible = false;
      slot.txt_name.text = Template.getStarTempById(cast[role])?.name ?? '';
      const figure = slot.image_ava.addChild(new AvatarUIShow(this.app));
      figure.loadSkeleton(cast[role], FEET.x, FEET.y, { scale: SCALE });
      this.figures.push(figure);
    }
    this.flights ??= places.map((_, role) => flyInsOf(film.star_attr[role] ?? [], this.app.filmMgr.jubenQiHeNum(script, cast[role])));
  }

  /** One after the other has a line; the others turn to whoever it is, and listen. */
  act(elapsed: number): void {
    this.line -= elapsed;
    if (this.line > 0) return;
    this.line = MathU.randomRange(...LINE);
    const { speaker } = this;
    this.speaker = MathU.randomRangeNum(0, this.figures.length, speaker) ?? 0;
    const { x, y } = this.roleAt(this.speaker);
    this.scope.tween(this.view.image_light, { x: x + FEET.x, y: y + FEET.y + GLOW }, TURN, { ease: 'sineInOut' });
    for (const [role, figure] of this.figures.entries()) {
      figure.action = role === this.speaker ? AvatarUIShow.ACT : AvatarUIShow.STAND;
      if (role !== this.speaker) figure.turn(this.roleAt(role).x > x);
    }
  }

  /** It is done. */
  cheer(): void {
    for (const figure of this.figures) figure.action = AvatarUIShow.CHEER;
  }

  leave(): void {
    this.line = 0;
    for (const figure of this.figures.splice(0)) figure.destroy();
  }

  /** Lets points fly that are due. Those of somebody over whom a ball rises wait. */
  nomalAttrShowEff(elapsed: number, isBusy: (role: number) => boolean): void {
    for (const [role, flights] of (this.flights ?? []).entries()) {
      if (isBusy(role)) continue;
      const due = flights.filter((flight) => flight.due <= 0);
      this.flights![role] = flights.filter((flight) => flight.due > 0);
      for (const flight of this.flights![role]) flight.due -= elapsed;
      if (!due.length) continue;
      const slot = this.roleAt(role);
      const from = slot.toStage({ x: slot.width / 2, y: slot.height / 2 }, this.view);
      for (const { type, value } of due) this.page.fly(FightxtDrawtor.HIT_NOMAL, value, from, type);
      TweenBtnEff.BtnTweenThree(slot.image_ava);
    }
  }
}
