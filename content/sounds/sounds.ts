import type { Person } from '../people';
import { bass, marimba, mixInto, pad, pitch, shaker, silence, syllable, tone } from './synth';

/** Every sound of the game by the name in its address, and how it is made. Loudest point 1; volume sets it against the others. */
export const sounds: Record<string, { volume: number; make: () => Float32Array }> = {
  btnClick: { volume: 0.5, make: click },
  close: { volume: 0.4, make: close },
  fanfare: { volume: 0.55, make: fanfare },
  backMusic: { volume: 0.5, make: music },
  fireworks: { volume: 0.35, make: fireworks },
  search: { volume: 0.45, make: search },
  // The shooting gallery.
  shot: { volume: 0.5, make: () => chirp([[180, 60, 0.16]], 0.35) },
  burst: { volume: 0.45, make: () => chirp([[520, 240, 0.1]], 0.5) },
  crit: { volume: 0.55, make: () => chirp([[660, 880, 0.08], [990, 1320, 0.16]], 0.3) },
  won: { volume: 0.5, make: () => chirp([[784, 784, 0.07], [988, 988, 0.07], [1319, 1319, 0.2]], 0) },
  target: { volume: 0.55, make: () => chirp([[659, 659, 0.08], [784, 784, 0.08], [1047, 1047, 0.08], [1319, 1319, 0.24]], 0.1) },
  ice: { volume: 0.45, make: () => chirp([[2100, 1500, 0.1], [1700, 900, 0.22]], 0.25) },
  empty: { volume: 0.5, make: () => chirp([[220, 170, 0.07], [170, 140, 0.09]], 0.1) },
  tick: { volume: 0.4, make: () => chirp([[1200, 1100, 0.05]], 0) },
  // The film.
  clap: { volume: 0.8, make: clap },
  boom: { volume: 0.6, make: () => chirp([[170, 42, 0.5]], 0.5) },
  coin: { volume: 0.35, make: () => chirp([[1319, 1319, 0.06], [1976, 1976, 0.24]], 0) },
  applause: { volume: 0.25, make: applause },
  flop: { volume: 0.45, make: flop },
};

/** Notes one after the other, each gliding from one pitch to another, with some noise at the beginning. */
function chirp(notes: [from: number, to: number, seconds: number][], noise: number): Float32Array {
  const sound = silence(notes.reduce((sum, [, , seconds]) => sum + seconds, 0.06));
  let at = 0;
  for (const [from, to, seconds] of notes) {
    mixInto(sound, tone({ hertz: (share) => from + (to - from) * share, seconds, overtones: [1, 0.3, 0.1], attack: 0.002, decay: 5 }), at);
    at += seconds;
  }
  if (noise) mixInto(sound, shaker(0.08), 0, noise);
  return sound;
}

/** A drop of wood that springs up: something opens. */
function click(): Float32Array {
  const sound = silence(0.16);
  mixInto(sound, tone({ hertz: (share) => 620 + 260 * Math.min(1, share * 4), seconds: 0.15, overtones: [1, 0.2, 0.05], attack: 0.002, decay: 7 }), 0);
  return sound;
}

/** The same, falling: it closes. */
function close(): Float32Array {
  const sound = silence(0.2);
  mixInto(sound, tone({ hertz: (share) => 700 - 320 * Math.min(1, share * 3), seconds: 0.19, overtones: [1, 0.15], attack: 0.002, decay: 6 }), 0);
  return sound;
}

/** Three steps up and a bright chord with a cymbal: something was won. */
function fanfare(): Float32Array {
  const sound = silence(1.7);
  const horn = (key: number, seconds: number) => tone({ hertz: pitch(key), seconds, overtones: [1, 0.6, 0.42, 0.25, 0.12], attack: 0.015, decay: 2.2 });
  [67, 72, 76].forEach((key, step) => mixInto(sound, horn(key, 0.16), step * 0.11, 0.5));
  for (const key of [67, 72, 76, 79]) mixInto(sound, horn(key, 1.2), 0.36, 0.3);
  for (const [step, key] of [84, 88, 91, 96].entries()) mixInto(sound, marimba(key, 0.7), 0.42 + step * 0.07, 0.22);
  mixInto(sound, shaker(1.1), 0.36, 0.3);
  return sound;
}

/** Rockets rise, burst and crackle. */
function fireworks(): Float32Array {
  const sound = silence(1.6);
  for (const [at, hertz] of [[0, 900], [0.22, 1150], [0.4, 780]]) {
    const burst = at + 0.24;
    mixInto(sound, tone({ hertz: (share) => hertz * (1 + share), seconds: 0.24, attack: 0.08, decay: 1 }), at, 0.12);
    mixInto(sound, tone({ hertz: (share) => 190 - 130 * share, seconds: 0.3, overtones: [1, 0.4], attack: 0.002, decay: 5 }), burst, 0.7);
    mixInto(sound, shaker(0.35), burst, 0.6);
    for (let spark = 0; spark < 9; spark++) mixInto(sound, shaker(0.02), burst + 0.12 + spark * 0.055 + (spark % 3) * 0.013, 0.3 * (1 - spark / 10));
  }
  return sound;
}

/** A roll on a small drum that swells under a chord which wants to go on: who will it be? */
function search(): Float32Array {
  const seconds = 4.6;
  const sound = silence(seconds + 0.3);
  const stroke = 0.052;
  for (let beat = 0; beat * stroke < seconds; beat++) {
    const loud = 0.3 + 0.7 * Math.min(1, (beat * stroke) / 3.6);
    mixInto(sound, shaker(0.07), beat * stroke, 0.5 * loud * (beat % 2 ? 0.8 : 1));
    mixInto(sound, tone({ hertz: 176, seconds: 0.06, overtones: [1, 0.5, 0.3], attack: 0.001, decay: 6 }), beat * stroke, 0.16 * loud);
  }
  for (const key of [55, 62, 65, 71]) mixInto(sound, pad(key, seconds), 0, 0.07);
  return sound;
}

/** The two halves of a clapperboard meet, and the hall answers. */
function clap(): Float32Array {
  const sound = silence(0.3);
  for (const [at, volume] of [[0, 1], [0.045, 0.25], [0.1, 0.1]]) {
    mixInto(sound, shaker(0.05), at, volume);
    mixInto(sound, tone({ hertz: (share) => 1100 - 500 * share, seconds: 0.06, overtones: [1, 0.6, 0.5], attack: 0.001, decay: 8 }), at, volume * 0.6);
  }
  return sound;
}

/** A full house: many hands, and each pair in its own time. */
function applause(): Float32Array {
  const sound = silence(2.8);
  for (let pair = 0; pair < 24; pair++) {
    const pause = 0.17 + ((pair * 37) % 24) / 300;
    const end = 1.6 + ((pair * 61) % 24) / 26;
    for (let at = ((pair * 53) % 24) / 60; at < end; at += pause) mixInto(sound, shaker(0.03 + ((pair * 17) % 24) / 1200), at, 0.5 * Math.min(1, 3 * at + 0.2, 1.5 * (end - at) + 0.1));
  }
  // Single claps must not stick out of it.
  return sound.map((sample) => Math.tanh(4 * sample));
}

/** A trombone that shrugs: nobody came. */
function flop(): Float32Array {
  const sound = silence(1.5);
  const slide = (from: number, to: number, seconds: number) => tone({ hertz: (share) => pitch(from + (to - from) * share) * (1 + 0.015 * Math.sin(share * seconds * 40)), seconds, overtones: [1, 0.7, 0.5, 0.3, 0.15], attack: 0.03, decay: 1 });
  [[58, 57.5, 0.26], [57, 56.5, 0.26], [56, 53, 0.85]].forEach(([from, to, seconds], step) => mixInto(sound, slide(from, to, seconds), 0.3 * step));
  return sound;
}

/** An evening over the studio lot: sixteen bars that end where they begin. */
function music(): Float32Array {
  const beat = 60 / 104;
  const chords = [
    [48, 64, 67, 71, 74], [45, 60, 64, 67, 71], [41, 60, 65, 69, 72], [43, 59, 62, 67, 69],
    [48, 64, 67, 71, 74], [40, 59, 64, 67, 71], [41, 57, 60, 65, 67], [43, 59, 62, 65, 67],
  ];
  const tune = [[0, 79], [1.5, 76], [3, 74], [4, 76], [5.5, 72], [8, 77], [9.5, 76], [11, 72], [12, 74], [14, 71], [16, 79], [17.5, 83], [19, 81], [20, 79], [22, 76], [24, 77], [25, 76], [26, 74], [27, 72], [28, 74], [30, 67]];
  const whole = silence(64 * beat);
  for (let bar = 0; bar < 16; bar++) {
    const [root, ...notes] = chords[bar % 8];
    const start = bar * 4 * beat;
    for (const key of notes.slice(0, 3)) mixInto(whole, pad(key, 4.6 * beat), start, 0.05);
    for (const [at, key] of [[0, root - 12], [1.5, root - 12], [2, root - 5], [3.5, root - 12]]) mixInto(whole, bass(key), start + at * beat, 0.28);
    for (let half = 0; half < 8; half++) {
      mixInto(whole, marimba(notes[[0, 2, 1, 3, 2, 1, 3, 1][half]]), start + half * 0.5 * beat, half % 4 ? 0.13 : 0.18);
      mixInto(whole, shaker(), start + half * 0.5 * beat, half % 2 ? 0.06 : 0.025);
    }
  }
  // The tune comes with the second half, so that the loop breathes.
  for (const [at, key] of tune) mixInto(whole, marimba(key, 1.4), (32 + at) * beat, 0.3);
  return whole;
}

type Part = [vowel: Parameters<typeof syllable>[0], from: number, to: number, seconds: number];
/** What people call out when they strike a pose: rise and fall as shares of their own pitch. */
const calls: Part[][] = [
  [['e', 1, 1.25, 0.13], ['i', 1.35, 1.1, 0.22]],
  [['a', 1.1, 1.3, 0.12], ['a', 1.2, 0.95, 0.26]],
  [['u', 0.95, 1.1, 0.14], ['a', 1.3, 1.45, 0.12], ['o', 1.25, 0.9, 0.24]],
];
const pitches: Record<Person['sex'], Record<Person['age'], number>> = { man: { young: 165, grown: 128, old: 108 }, woman: { young: 290, grown: 235, old: 200 } };

/** The voice of a person, by the name in its address. */
export const voiceOf = ({ id, sex, age }: Pick<Person, 'id' | 'sex' | 'age'>): string => `voice_${sex}_${age}_${id % calls.length}`;

for (const [sex, ages] of Object.entries(pitches)) {
  for (const [age, hertz] of Object.entries(ages)) {
    calls.forEach((parts, number) => {
      sounds[`voice_${sex}_${age}_${number}`] = {
        volume: 0.45,
        make: () => {
          const sound = silence(parts.reduce((sum, part) => sum + part[3], 0.05));
          let at = 0;
          for (const [vowel, from, to, seconds] of parts) {
            mixInto(sound, syllable(vowel, from * hertz, to * hertz, seconds), at);
            at += seconds;
          }
          return sound;
        },
      };
    });
  }
}
