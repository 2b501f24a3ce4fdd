import { Node } from './Node';
import type { ParticleFile, Range } from './particleFormat';
import { Picture } from './Picture';
import { runtime } from './runtime';

/** One that is under way: its place in the parent's coordinates, since it stays behind when the emitter moves on. */
interface Particle {
  picture: Picture;
  x: number;
  y: number;
  /** Pixels a second. */
  speedX: number;
  speedY: number;
  turn: number;
  size: number;
  age: number;
  life: number;
}

/** Sends out particles as its file describes, and leaves a trail when it is moved. Tells "end" when it was stopped and the last one is gone. */
export class Particles extends Node {
  private readonly flying: Particle[] = [];
  /** Pictures of those that have gone out, for the next ones. */
  private readonly spare: Picture[] = [];
  /** What is still missing to the next new one. */
  private due = 0;
  private sending = false;
  private lastX = 0;
  private lastY = 0;

  constructor(
    private readonly file: ParticleFile,
    /** Numbers from 0 to 1; a test brings its own. */
    private readonly chance: () => number = Math.random,
  ) {
    super();
    this.noInput = true;
    if (file.additive) this.blendMode = 'add';
  }

  /** How many are under way. */
  get count(): number {
    return this.flying.length;
  }

  start(): void {
    this.sending = true;
    this.due = 0;
    [this.lastX, this.lastY] = [this.x, this.y];
    runtime.clock.frame(this, this.step);
  }

  /** Sends no new ones; those under way live on. */
  stop(): void {
    this.sending = false;
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private readonly step = (elapsed: number) => {
    if (this.sending && !this.isShown) return;
    const seconds = elapsed / 1000;
    const { pull } = this.file;
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const one = this.flying[i];
      one.age += elapsed;
      if (one.age >= one.life) {
        one.picture.visible = false;
        this.spare.push(one.picture);
        this.flying.splice(i, 1);
        continue;
      }
      one.speedX += pull[0] * seconds;
      one.speedY += pull[1] * seconds;
      one.x += one.speedX * seconds;
      one.y += one.speedY * seconds;
      one.picture.rotation += one.turn * seconds;
    }
    if (this.sending) this.send(seconds);
    for (const one of this.flying) this.place(one);
    [this.lastX, this.lastY] = [this.x, this.y];
    if (this.sending || this.flying.length) return;
    runtime.clock.clear(this);
    this.emit('end' as never);
  };

  /** New ones begin all along the way that the emitter went since the last frame. */
  private send(seconds: number): void {
    const wanted = this.due + this.file.rate * seconds;
    const many = Math.floor(wanted);
    this.due = wanted - many;
    const { pictures, life, spread, angle, speed, size, turn } = this.file;
    for (let i = 1; i <= many; i++) {
      const picture = this.spare.pop() ?? this.addChild(Object.assign(new Picture(), { anchorX: 0.5, anchorY: 0.5 }));
      picture.skin = pictures[Math.floor(this.chance() * pictures.length)];
      picture.visible = true;
      const [way, pace] = [(this.between(angle) * Math.PI) / 180, this.between(speed)];
      const [round, far] = [this.chance() * Math.PI * 2, this.chance() * spread];
      this.flying.push({
        picture,
        x: this.lastX + ((this.x - this.lastX) * i) / many + Math.cos(round) * far,
        y: this.lastY + ((this.y - this.lastY) * i) / many + Math.sin(round) * far,
        speedX: Math.cos(way) * pace,
        speedY: Math.sin(way) * pace,
        turn: (this.between(turn) * Math.PI) / 180,
        size: this.between(size),
        age: 0,
        life: this.between(life),
      });
    }
  }

  private place({ picture, x, y, size, age, life }: Particle): void {
    const left = 1 - age / life;
    picture.position.set(x - this.x, y - this.y);
    picture.setScale(size * Math.sqrt(left));
    picture.alpha = Math.min(1, left * 2);
  }

  private readonly between = ([from, to]: Range) => from + (to - from) * this.chance();
}
