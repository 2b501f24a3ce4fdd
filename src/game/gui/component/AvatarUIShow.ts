import type { GameApp } from '../../../GameApp';
import { Node, Tween } from '../../../engine';
import { EffectMgr } from '../../managers/EffectMgr';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';
import { EffectSkeleton } from '../../scene/EffectSkeleton';
import { AnimationFrame } from './AnimationFrame';

const STAND = 'stand';
const POSE = 'pose';
const TALK = 'talk';
const ACT = 'act';
const CHEER = 'cheer';
const STRIKE = 'strike';
const FLINCH = 'flinch';
const FALL = 'fall';
/** What is done once; the neutral figure can't do it. */
const BRIEF = [STRIKE, FLINCH, FALL];

/** Figures whose standing happens once: curtains that close. */
const CURTAINS = ['mulian', 'mulian2'];
/** Figures that pose until they are told to stand. */
const POSERS = ['nanzhujue', 'nvzhujue'];
/** Stars that look like somebody in a shop's review build, and who stands in for them. */
const LIKENESSES = [3, 4];
const NEUTRAL = 'xiaoshenlong';

/** From this grade on a star enters with a burst. */
const GRAND = 6;
/** Size of a figure that is asked for by its name. */
const NAMED_SCALE = 0.6;
/** Milliseconds in which somebody turns round. */
const TURN = 200;
/** Where a figure is tapped, around its feet. */
const TAP = { width: 246, height: 310 };

export interface FigureOptions {
  /** A figure by its name, in place of a star's. */
  figure?: string;
  /** Its size in place of its own. */
  scale?: number;
  mirrored?: boolean;
  action?: string;
  /** Whether it poses when it is tapped. */
  poses?: boolean;
  loop?: boolean;
  /** Runs when it is there. */
  built?: () => void;
}

/** Somebody in full length: a star, the player, a guide. They stand, pose when tapped and say something. */
export class AvatarUIShow extends Node {
  static readonly STAND = STAND;
  static readonly POSE = POSE;
  static readonly TALK = TALK;
  static readonly ACT = ACT;
  static readonly CHEER = CHEER;
  static readonly STRIKE = STRIKE;
  static readonly FLINCH = FLINCH;
  static readonly FALL = FALL;

  /** Whether stars speak when they pose. */
  isPlaySount = true;

  private starId = 0;
  /** Whose figure it is. */
  private who = '';
  private doing = '';
  /** Whether standing goes on and on, where the figure itself doesn't decide. */
  private loops = true;
  private size = 1;
  private mirrored = false;
  private body: EffectSkeleton | undefined;
  private burst: AnimationFrame | undefined;
  private voice = '';

  constructor(private readonly _app: GameApp) {
    super();
    this.noInput = true;
    this.hitArea = { contains: (x, y) => Math.abs(x) < TAP.width / 2 && y < 0 && y > -TAP.height };
    this.on('click', () => (this.action = POSE));
  }

  /** Shows a star, or somebody by name, with their feet at x, y. Who is there already stays as they are. */
  loadSkeleton(star: number, x: number, y: number, options: FigureOptions = {}): void {
    const row = options.figure ? null : Template.getStarTempById(star);
    if (!row && !options.figure) return;
    const neutral = row && LIKENESSES.includes(row.id) && !this._app.passExamine;
    const name = options.figure || (neutral ? NEUTRAL : row!.figure);
    if (name === this.who) return;
    const starId = row?.id ?? this.starId;
    this.clear();
    this.starId = starId;
    this.who = name;
    this.moveTo(x, y);
    this.size = options.scale || (row ? row.action_zoom / 100 : NAMED_SCALE);
    this.mirrored = options.mirrored ?? false;
    this.loops = options.loop ?? true;
    this.noInput = options.poses === false;
    const body = (this.body = this.addChild(new EffectSkeleton(`${Path.scene_sk_ani}${name}.sk`)));
    body.on('end' as never, () => {
      if (this.doing === POSE || this.doing === FLINCH) this.action = STAND;
    });
    this.fit();
    this.action = options.action ?? STAND;
    body.build(() => {
      if (row && row.stars >= GRAND) this.enterGrandly();
      options.built?.();
    });
  }

  /** What they do: stand, talk, act or cheer until they are told otherwise, or pose once. */
  get action(): string {
    return this.doing;
  }

  set action(action: string) {
    if (action === this.doing) return;
    this.doing = action;
    this.act();
    const voice = this.starId && Template.getStarTempById(this.starId)?.sounds;
    if (action !== POSE || !voice || !this.isPlaySount) return;
    this.voice = `sounds/${voice}.wav`;
    this._app.playSound(this.voice);
  }

  /** @public */
  get isActionPlaying(): boolean {
    return this.body?.armature?.stopped === false;
  }

  /** @public */
  SetScale(scale: number): void {
    this.size = scale;
    this.fit();
  }

  /** Puts another picture in the place of a part of them; an empty name gives the part back its own. @public */
  huanzhuang(slot: string, picture: string): void {
    this.body?.setSlotSkin(slot, picture);
  }

  /** Turns them to the other side, or back. */
  turn(mirrored: boolean): void {
    if (mirrored === this.mirrored) return;
    this.mirrored = mirrored;
    if (this.body) Tween.to(this.body, { scaleX: mirrored ? -this.size : this.size }, TURN, { ease: 'sineInOut' });
  }

  /** @public */
  setGrayFilter(on: boolean): void {
    this.grey = on;
  }

  /** Sends them away. */
  clear(): void {
    if (this.voice) this._app.stopSound(this.voice);
    this.body?.destroy();
    this.burst?.destroy();
    this.body = this.burst = undefined;
    this.starId = 0;
    this.who = this.doing = this.voice = '';
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.clear();
    super.destroy();
  }

  private act(): void {
    if (BRIEF.includes(this.doing)) {
      if (this.who !== NEUTRAL) this.body?.play(this.doing, { loop: false });
      return;
    }
    const loop = this.doing === POSE ? POSERS.includes(this.who) : this.loops && !CURTAINS.includes(this.who);
    this.body?.play(this.doing, { loop });
  }

  private fit(): void {
    this.body?.scale.set(this.mirrored ? -this.size : this.size, this.size);
  }

  private enterGrandly(): void {
    const burst = (this.burst = this.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_SIX), { x: -150, y: -275, scaleX: 1.5, scaleY: 1.5 })));
    burst.once('complete', () => burst.destroy());
    burst.play();
    Tween.from(this.body!, { alpha: 0 }, 1000, { ease: 'sineOut' });
  }
}
