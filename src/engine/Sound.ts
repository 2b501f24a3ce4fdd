import { Howl, Howler } from 'howler';
import { runtime } from './runtime';

/** Milliseconds in which the same effect counts once: pages that open together sound like one. */
const AT_ONCE = 60;
/** From where on loud moments are held down. Without it, sounds that meet would distort. */
const LIMIT: DynamicsCompressorOptions = { threshold: -6, knee: 0, ratio: 20, attack: 0.002, release: 0.15 };

/** Plays effects and one track of music. Nothing sounds before the player's first touch, since browsers forbid it; music asked for earlier starts then. */
export class Sound {
  /** Turns the address that code uses into the one that is fetched. */
  formatURL: (address: string) => string = (address) => address;
  /** Lets music begin when there is time to fetch it. */
  whenIdle: (begin: () => void) => void = (begin) => begin();

  private effects = new Map<string, Howl>();
  /** When each effect was last started. */
  private started = new Map<string, number>();
  private context: AudioContext | undefined;
  private music: { address: string; howl?: Howl } | null = null;
  private effectsMuted = false;
  private musicMuted = false;

  /** Fetches an effect before it is played. */
  load(address: string): Howl {
    const howl = this.effects.get(address) ?? this.open(address);
    this.effects.set(address, howl);
    return howl;
  }

  /** Plays an effect, once or so many times; 0 is without end. A second start sounds over the first. */
  play(address: string, times = 1): void {
    const { now } = runtime.clock;
    if (this.effectsMuted || now - (this.started.get(address) ?? -AT_ONCE) < AT_ONCE) return;
    this.started.set(address, now);
    const howl = this.load(address);
    const id = howl.play();
    if (times === 0) howl.loop(true, id);
    else if (times > 1) howl.once('end', () => this.play(address, times - 1), id);
  }

  stop(address: string): void {
    this.effects.get(address)?.stop();
  }

  /** Plays music without end, in place of what played before; the same track goes on. */
  playMusic(address: string): void {
    if (this.music?.address === address) return;
    this.stopMusic();
    this.music = { address };
    this.startMusic();
  }

  stopMusic(): void {
    this.music?.howl?.unload();
    this.music = null;
  }

  get mutedSound(): boolean {
    return this.effectsMuted;
  }

  set mutedSound(value: boolean) {
    this.effectsMuted = value;
    if (value) for (const howl of this.effects.values()) howl.stop();
  }

  get mutedMusic(): boolean {
    return this.musicMuted;
  }

  set mutedMusic(value: boolean) {
    this.musicMuted = value;
    this.music?.howl?.mute(value);
    this.startMusic();
  }

  /** Silences everything while the game is in the background. */
  set asleep(value: boolean) {
    Howler.mute(value);
    if (!value) this.wake();
  }

  /** A phone takes the sound away with the page, or for a call. It gives it back to who asks, and often not before the next touch. */
  private readonly wake = (): void => {
    if (this.context && this.context.state !== 'running') void this.context.resume();
  };

  /** Takes an effect out of memory. */
  destroy(address: string): void {
    this.effects.get(address)?.unload();
    this.effects.delete(address);
  }

  /** Music is large: as long as it is off, nobody fetches it, and else after whatever is to be seen. */
  private startMusic(): void {
    const { music } = this;
    const isDue = (): boolean => !!music && music === this.music && !music.howl && !this.musicMuted;
    if (!isDue()) return;
    this.whenIdle(() => {
      if (!isDue()) return;
      music!.howl = this.open(music!.address, { loop: true, volume: 0.5 });
      music!.howl.play();
    });
  }

  private open(address: string, more: Partial<ConstructorParameters<typeof Howl>[0]> = {}): Howl {
    const howl = new Howl({ src: [this.formatURL(address)], format: ['mp3'], onloaderror: () => this.forget(address, howl), ...more });
    if (Howler.usingWebAudio && this.context !== Howler.ctx) this.connect(Howler.ctx);
    return howl;
  }

  private connect(context: AudioContext): void {
    this.context = context;
    Howler.masterGain.disconnect();
    Howler.masterGain.connect(new DynamicsCompressorNode(context, LIMIT)).connect(context.destination);
    for (const touch of ['pointerup', 'keydown']) addEventListener(touch, this.wake, true);
  }

  /** One that could not be had would stay silent for ever; so whoever plays it next asks for it again. */
  private forget(address: string, howl: Howl): void {
    const isMusic = this.music?.howl === howl;
    // Whoever stopped it before it was there misses nothing.
    if (!isMusic && this.effects.get(address) !== howl) return;
    runtime.log(`The sound "${address}" could not be loaded.`);
    if (isMusic) this.stopMusic();
    else this.destroy(address);
  }
}
