import { Picture, Tween, type Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { MathU } from '../../../../utils/MathU';
import { ALL_WEIGHTS, ropes, ropeWeights } from '../../../data/arcade/arcadeRules';
import { Template, type Row } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';
import { createView } from '../../base/createView';
import { AwardItem, HEART } from './AwardItem';
import { BulletItem, REACH } from './BulletItem';

/** Milliseconds between two looks for hits. */
const LOOK = 100;
/** Bullets that are there before the first shot. */
const READY = 8;
const WIDE = 720;
/** Sounds come once for all that happens at a time. */
const sound = (name: string): string => `sounds/${name}.wav`;

interface FieldEvents {
  /** A bullet has hit this prize. */
  hit(prize: AwardItem): void;
  /** A bullet has left the field. */
  missed(): void;
}

/** What moves in the gallery: prizes on two ropes, bullets, scores. Whatever leaves the field is used again. */
export class GalleryField {
  /** Prizes stand still, and none come. */
  isFrozen = false;

  private readonly prizes: AwardItem[] = [];
  private readonly bullets: BulletItem[] = [];
  private readonly used = { prizes: [] as AwardItem[], bullets: [] as BulletItem[], sparks: [] as Picture[] };
  /** Hits whose answer has not come, by the number of the prize. */
  private readonly waits = new Map<number, number>();
  /** What can ride on each rope, by quality. */
  private choice: Map<number, Row<'tb_game_reward'>[]>[] = [];
  private weights: (readonly number[])[] = [];
  /** Milliseconds until the next prize of each rope; undefined while none come. */
  private timers: (number | undefined)[] = [];
  private sinceLook = 0;
  private last = 0;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly box: Node,
    private readonly events: FieldEvents,
  ) {
    this.used.bullets.push(...Array.from({ length: READY }, () => new BulletItem()));
    scope.add(() => {
      this.clear();
      for (const thing of Object.values(this.used).flat()) thing.destroy();
    });
  }

  /** Nothing flies, and nobody waits for an answer. */
  get isQuiet(): boolean {
    return !this.waits.size && !this.bullets.length;
  }

  /** A prize that rides well inside the field. */
  get easiest(): AwardItem | undefined {
    return this.prizes.find(({ isUp, x }) => isUp && x > 120 && x < WIDE - 240);
  }

  /** Chooses the prizes of a kind of round. */
  setMode(mode: number): void {
    this.weights = ropeWeights(mode);
    this.choice = [1, 2].map((line) => {
      const rows = new Map<number, Row<'tb_game_reward'>[]>();
      for (const row of Template.data.tb_game_reward) {
        const quality = Template.getItemTempById(row.reward_goods)?.quality;
        if (row.game_type === mode && row.reward_type === line && quality) rows.set(quality, [...(rows.get(quality) ?? []), row]);
      }
      return rows;
    });
  }

  /** From now on prizes come, the first ones at once. */
  open(): void {
    this.timers = [0, 0];
  }

  clear(): void {
    this.timers = [];
    this.waits.clear();
    for (const prize of this.prizes.splice(0)) this.put(prize, this.used.prizes);
    for (const bullet of this.bullets.splice(0)) this.put(bullet, this.used.bullets);
  }

  freeze(on: boolean): void {
    this.isFrozen = on;
    for (const prize of this.prizes) prize.freeze(on);
  }

  /** One frame. Only a round that is played has hits. */
  update(elapsed: number, hits: boolean): void {
    for (const bullet of [...this.bullets]) {
      bullet.fly(elapsed);
      if (!bullet.flies || (bullet.x >= 0 && bullet.x <= WIDE && bullet.y >= 0 && bullet.y <= this.box.height)) continue;
      this.events.missed();
      this.free(bullet);
    }
    if (!this.isFrozen) {
      for (const prize of [...this.prizes]) if (!prize.ride(elapsed)) this.put(prize, this.used.prizes, this.prizes);
      this.timers.forEach((left, line) => {
        if (left === undefined) return;
        this.timers[line] = left - elapsed;
        if (left - elapsed > 0) return;
        this.createAwardItem(line);
        this.timers[line] = ropes[line].every;
      });
    }
    this.sinceLook += elapsed;
    if (!hits || this.sinceLook < LOOK) return;
    this.sinceLook = 0;
    this.checkCollide();
  }

  fire(from: { x: number; y: number }, ways: readonly { x: number; y: number }[], toffee: boolean): void {
    for (const way of ways) {
      const bullet = this.used.bullets.pop() ?? new BulletItem();
      bullet.begin(from, way, toffee);
      this.bullets.push(bullet);
      this.box.addChild(bullet);
    }
  }

  /** The answer to a hit has come: its prize, if that still rides. */
  answered(oid: number): AwardItem | undefined {
    const waiting = (this.waits.get(oid) ?? 0) - 1;
    if (waiting > 0) this.waits.set(oid, waiting);
    else this.waits.delete(oid);
    return this.prizes.find((prize) => prize.oid === oid);
  }

  /** No answer will come any more: the line was gone. */
  forgetAnswers(): void {
    this.waits.clear();
  }

  /** Shows what a hit counts, and lets a spark fly to the score. */
  showScore({ x, y }: { x: number; y: number }, points: number, crit: number, goal: { x: number; y: number }, arrived: () => void): void {
    const { scope, box, used } = this;
    const figure = box.addChild(createView(crit > 1 ? 'component.YouXiZhongXinT_JF2UI' : 'component.YouXiZhongXinT_JF1UI'));
    figure.anchorX = figure.anchorY = 0.5;
    figure.moveTo(x + HEART.x, y + HEART.y - 30);
    figure.clip_Num.text = `+${points}`;
    figure.ani1.once('complete', () => figure.destroy());
    figure.ani1.play();
    const spark = box.addChild(used.sparks.pop() ?? Object.assign(new Picture('scene/common/tu_lizi.png'), { anchorX: 0.5, anchorY: 0.5, noInput: true }));
    const size = crit > 1 ? 2.6 : 1.5 + 0.6 * Math.random();
    Object.assign(spark, { x: x + HEART.x, y: y + HEART.y, angle: 0, alpha: 0, scaleX: size, scaleY: size });
    scope.tween(spark, { alpha: 1 }, 200);
    scope.tween(spark, { ...goal, angle: 360 }, 500, {
      ease: 'sineOut',
      delay: 50,
      end: () => {
        this.put(spark, used.sparks);
        arrived();
      },
    });
  }

  private createAwardItem(line: number): void {
    let lot = 1 + Math.floor(Math.random() * ALL_WEIGHTS);
    const weights = this.weights[line];
    const place = weights.findIndex((weight, index) => index % 2 === 1 && (lot -= weight) <= 0);
    const rows = this.choice[line].get(weights[place - 1]) ?? [];
    if (!rows.length) return;
    const prize = this.used.prizes.pop() ?? new AwardItem();
    prize.begin(++this.last, line, MathU.oneOf(rows));
    this.prizes.push(prize);
    this.box.addChildAt(prize, 0);
  }

  private checkCollide(): void {
    let burst = false;
    for (const bullet of [...this.bullets]) {
      if (!bullet.flies) continue;
      const prizes = this.prizes.filter(
        (prize) => prize.isUp && Math.hypot(prize.x + HEART.x - bullet.x, prize.y + HEART.y - bullet.y) <= HEART.radius + REACH,
      );
      if (!prizes.length) continue;
      burst = true;
      bullet.boom(() => this.free(bullet));
      for (const prize of prizes) {
        this.waits.set(prize.oid, (this.waits.get(prize.oid) ?? 0) + 1);
        this.events.hit(prize);
      }
    }
    if (burst) this.app.playSound(sound('burst'));
  }

  private free(bullet: BulletItem): void {
    this.put(bullet, this.used.bullets, this.bullets);
  }

  /** Takes something off the field, for the next time. */
  private put<Thing extends Node>(thing: Thing, pool: Thing[], shown: Thing[] = []): void {
    const place = shown.indexOf(thing);
    if (place >= 0) shown.splice(place, 1);
    else if (pool.includes(thing)) return;
    Tween.stop(thing);
    thing.removeSelf();
    pool.push(thing);
  }
}
