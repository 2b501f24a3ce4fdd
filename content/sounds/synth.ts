// Sounds are sums of simple tones. A sound is its samples at RATE, from -1 to 1.

export const RATE = 22050;

/** Frequency of a piano key; 69 is the A of a tuning fork. */
export const pitch = (key: number): number => 440 * 2 ** ((key - 69) / 12);

export const silence = (seconds: number): Float32Array => new Float32Array(Math.round(seconds * RATE));

/** Adds a sound into another one, from a moment on; what reaches beyond the end comes round to the start, so that music can loop. */
export function mixInto(whole: Float32Array, sound: Float32Array, at: number, volume = 1): void {
  const start = Math.round(at * RATE);
  for (let index = 0; index < sound.length; index++) whole[(start + index) % whole.length] += sound[index] * volume;
}

interface Tone {
  /** Frequency in Hz, or how it runs over the share 0 to 1 of its time. */
  hertz: number | ((share: number) => number);
  seconds: number;
  /** Strength of the tone and of its overtones. */
  overtones?: number[];
  /** Seconds until it is loud. */
  attack?: number;
  /** How fast it fades: 0 holds it to the end, 6 is a plucked string. */
  decay?: number;
}

export function tone({ hertz, seconds, overtones = [1], attack = 0.005, decay = 5 }: Tone): Float32Array {
  const samples = silence(seconds);
  let phase = 0;
  for (let index = 0; index < samples.length; index++) {
    const share = index / samples.length;
    phase += (2 * Math.PI * (typeof hertz === 'number' ? hertz : hertz(share))) / RATE;
    const loud = Math.min(1, index / RATE / attack) * Math.exp(-decay * share) * Math.min(1, (1 - share) * 20);
    samples[index] = loud * overtones.reduce((sum, part, n) => sum + part * Math.sin(phase * (n + 1)), 0);
  }
  return samples;
}

/** A wooden bar struck softly. */
export const marimba = (key: number, seconds = 0.9): Float32Array => tone({ hertz: pitch(key), seconds, overtones: [1, 0.08, 0, 0.22], decay: 6 });
/** A string choir in the distance. */
export const pad = (key: number, seconds: number, decay = 0.6): Float32Array => tone({ hertz: (share) => pitch(key) * (1 + 0.002 * Math.sin(share * seconds * 30)), seconds, overtones: [1, 0.35, 0.18, 0.08], attack: seconds / 4, decay });
/** A plucked bass. The small speaker of a phone plays nothing of its lowest tone, so the overtones tell which one it is. */
export const bass = (key: number, seconds = 0.5): Float32Array => tone({ hertz: pitch(key), seconds, overtones: [0.7, 0.7, 0.55, 0.4, 0.25, 0.12], attack: 0.008, decay: 4 });
/** A clarinet far off: it sings where the marimba only strikes. */
export const reed = (key: number, seconds: number): Float32Array => tone({ hertz: (share) => pitch(key) * (1 + 0.004 * Math.min(1, share * 3) * Math.sin(share * seconds * 33)), seconds, overtones: [1, 0.05, 0.4, 0.03, 0.16], attack: 0.06, decay: 0.8 });
/** A small bell. Its overtones are no multiples of each other. */
export function bell(key: number, seconds = 1): Float32Array {
  const sound = silence(seconds);
  for (const [ratio, strength, lasts] of [[1, 1, 1], [2.76, 0.45, 0.5], [5.4, 0.2, 0.25]]) mixInto(sound, tone({ hertz: pitch(key) * ratio, seconds: seconds * lasts, attack: 0.001, decay: 6 }), 0, strength);
  return sound;
}

/** Noise around a frequency: a hand, a pop, a crash. `width` is how much of its neighbours is heard, `decay` as with tones; each seed has a grain of its own. */
export function hiss({ hertz, seconds, width = 1, decay = 7, attack = 0.001, seed = 7 }: { hertz: number; seconds: number; width?: number; decay?: number; attack?: number; seed?: number }): Float32Array {
  const samples = silence(seconds);
  const angle = (2 * Math.PI * hertz) / RATE;
  const lets = (Math.sin(angle) * width) / 2;
  let [noise1, noise2, out1, out2, state] = [0, 0, 0, 0, (Math.round(seed * 7919) + 17) % 2147483647];
  for (let index = 0; index < samples.length; index++) {
    state = (state * 16807) % 2147483647;
    const noise = state / 1073741823.5 - 1;
    const out = (lets * (noise - noise2) + 2 * Math.cos(angle) * out1 - (1 - lets) * out2) / (1 + lets);
    [noise2, noise1, out2, out1] = [noise1, noise, out1, out];
    samples[index] = 2 * out * Math.min(1, index / RATE / attack) * Math.exp((-decay * index) / samples.length);
  }
  return samples;
}

/** The two resonances that make a vowel. */
const vowels = { a: [800, 1250], e: [480, 1950], i: [300, 2300], o: [500, 900], u: [340, 800] };

/** A syllable of nobody's language: a humming tone, shaped by a vowel. */
export function syllable(vowel: keyof typeof vowels, from: number, to: number, seconds: number): Float32Array {
  const samples = silence(seconds);
  const [first, second] = vowels[vowel];
  let phase = 0;
  for (let index = 0; index < samples.length; index++) {
    const share = index / samples.length;
    const base = (from + (to - from) * share) * (1 + 0.012 * Math.sin((index / RATE) * 36));
    phase += (2 * Math.PI * base) / RATE;
    let sum = 0;
    for (let n = 1; n * base < 3400; n++) {
      const near = (formant: number, width: number) => 1 / (1 + ((n * base - formant) / width) ** 2);
      sum += (Math.sin(phase * n) / Math.sqrt(n)) * (near(first, 110) + 0.6 * near(second, 150));
    }
    samples[index] = sum * Math.sin(Math.PI * Math.min(1, share * 1.04)) ** 0.6;
  }
  return samples;
}
