import type { Person } from '../people';
import { bass, bell, hiss, marimba, mixInto, pad, pitch, reed, silence, syllable, tone } from './synth';

/**
 * Every sound of the game by the name in its address, and how it is made. Loudest point 1; volume sets it against the others.
 * Three steps, as a phone plays them: touches softest, answers above them, celebrations on top.
 */
export const sounds: Record<string, { volume: number; make: () => Float32Array }> = {
  btnClick: { volume: 0.4, make: () => marimba(76, 0.16) },
  close: { volume: 0.45, make: () => marimba(69, 0.16) },
  tick: { volume: 0.49, make: () => hit([1400, 1250, 0.035], { hertz: 2600, strength: 0.5 }) },
  fanfare: { volume: 0.63, make: fanfare },
  backMusic: { volume: 0.75, make: music },
  fireworks: { volume: 0.58, make: fireworks },
  search: { volume: 0.44, make: search },
  // The shooting gallery.
  shot: { volume: 0.71, make: () => hit([950, 240, 0.15], { hertz: 1300, strength: 1.6 }) },
  burst: { volume: 0.86, make: () => hit([380, 1500, 0.12], { hertz: 3200, strength: 0.7 }) },
  crit: { volume: 0.61, make: crit },
  won: { volume: 0.34, make: () => melody(marimba, [[0, 79], [0.07, 84], [0.14, 88]], 0.3) },
  target: { volume: 0.54, make: target },
  ice: { volume: 0.3, make: () => melody(bell, [[0, 103], [0.05, 99], [0.1, 96], [0.17, 91]], 0.35) },
  empty: { volume: 0.59, make: empty },
  // The film.
  clap: { volume: 0.95, make: clap },
  boom: { volume: 0.91, make: boom },
  coin: { volume: 0.44, make: () => melody(bell, [[0, 88], [0.06, 95]], 0.3) },
  applause: { volume: 0.46, make: applause },
  flop: { volume: 0.47, make: flop },
};

/** Something that strikes: a tone that glides within milliseconds, and the noise of the blow. */
function hit([from, to, seconds]: [from: number, to: number, seconds: number], { hertz, strength }: { hertz: number; strength: number }): Float32Array {
  const sound = silence(seconds + 0.02);
  mixInto(sound, tone({ hertz: (share) => from * (to / from) ** share, seconds, overtones: [1, 0.4, 0.2], attack: 0.001, decay: 4 }), 0);
  mixInto(sound, hiss({ hertz, seconds: Math.min(0.1, seconds) }), 0, strength);
  return sound;
}

/** Notes on an instrument, each from its moment on, all ringing to the end. */
function melody(instrument: (key: number, seconds: number) => Float32Array, notes: [at: number, key: number][], rings: number): Float32Array {
  const sound = silence(notes.at(-1)![0] + rings);
  for (const [at, key] of notes) mixInto(sound, instrument(key, rings), at, 0.7);
  return sound;
}

/** A blow, and a spark that flies up from it. */
function crit(): Float32Array {
  const sound = silence(0.32);
  mixInto(sound, hit([1100, 300, 0.08], { hertz: 1500, strength: 1.6 }), 0);
  mixInto(sound, tone({ hertz: (share) => 1047 * 2 ** share, seconds: 0.24, overtones: [1, 0.5, 0.3], attack: 0.01, decay: 3 }), 0.06, 0.7);
  return sound;
}

/** Short, short, long: a goal is reached. */
function target(): Float32Array {
  const sound = silence(0.75);
  const horn = (key: number, seconds: number) => tone({ hertz: pitch(key), seconds, overtones: [1, 0.6, 0.42, 0.25, 0.12], attack: 0.01, decay: 2.5 });
  for (const at of [0, 0.1]) mixInto(sound, horn(79, 0.09), at, 0.6);
  for (const key of [76, 79, 84]) mixInto(sound, horn(key, 0.5), 0.2, 0.42);
  mixInto(sound, bell(96, 0.5), 0.2, 0.25);
  return sound;
}

/** Two muted notes that sink: nothing. */
function empty(): Float32Array {
  const sound = silence(0.34);
  const muted = (key: number, seconds: number) => tone({ hertz: (share) => pitch(key - 0.8 * share), seconds, overtones: [0.5, 0.8, 0.7, 0.5, 0.3], attack: 0.008, decay: 3 });
  mixInto(sound, muted(63, 0.12), 0);
  mixInto(sound, muted(58, 0.2), 0.13);
  return sound;
}

/** Something big breaks: a crack, the crash, and what rolls after it. */
function boom(): Float32Array {
  const sound = silence(0.75);
  mixInto(sound, hiss({ hertz: 2400, seconds: 0.06, seed: 3 }), 0, 1.2);
  mixInto(sound, hiss({ hertz: 650, seconds: 0.7, width: 0.8, decay: 6, seed: 5 }), 0.005, 1.6);
  mixInto(sound, tone({ hertz: (share) => 520 * 0.16 ** share, seconds: 0.45, overtones: [1, 0.6, 0.4, 0.2], attack: 0.002, decay: 4 }), 0, 0.8);
  return sound;
}

/** Three steps up and a bright chord with a cymbal: something was won. */
function fanfare(): Float32Array {
  const sound = silence(1.7);
  const horn = (key: number, seconds: number) => tone({ hertz: pitch(key), seconds, overtones: [1, 0.6, 0.42, 0.25, 0.12], attack: 0.015, decay: 2.2 });
  [67, 72, 76].forEach((key, step) => mixInto(sound, horn(key, 0.16), step * 0.11, 0.5));
  for (const key of [67, 72, 76, 79]) mixInto(sound, horn(key, 1.2), 0.36, 0.3);
  for (const [step, key] of [84, 88, 91, 96].entries()) mixInto(sound, bell(key, 0.8), 0.42 + step * 0.07, 0.16);
  mixInto(sound, hiss({ hertz: 6500, seconds: 1.2, width: 1.6, decay: 6 }), 0.36, 0.25);
  return sound;
}

/** Rockets rise, burst and crackle. */
function fireworks(): Float32Array {
  const sound = silence(1.9);
  for (const [rocket, [at, hertz]] of [[0, 900], [0.22, 1150], [0.4, 780]].entries()) {
    const burst = at + 0.2;
    mixInto(sound, tone({ hertz: (share) => hertz * (1 + share), seconds: 0.2, attack: 0.06, decay: 1 }), at, 0.16);
    mixInto(sound, hiss({ hertz: 700 + 150 * rocket, seconds: 0.55, width: 0.9, seed: rocket }), burst, 1.3);
    for (let spark = 0; spark < 16; spark++) mixInto(sound, hiss({ hertz: 2500 + ((spark * 37) % 16) * 170, seconds: 0.025, width: 0.4, seed: spark + 20 * rocket }), burst + 0.12 + spark * 0.05 + ((spark * 29) % 16) / 500, 0.5 * (1 - spark / 18));
  }
  return sound;
}

/** A roll on a small drum that swells under a chord which wants to go on: who will it be? */
function search(): Float32Array {
  const seconds = 4.6;
  const sound = silence(seconds + 0.3);
  const stroke = 0.052;
  for (let beat = 0; beat * stroke < seconds; beat++) {
    const loud = (0.25 + 0.75 * Math.min(1, (beat * stroke) / 3.6)) * (beat % 2 ? 0.75 : 1) * (0.9 + ((beat * 37) % 11) / 50);
    mixInto(sound, hiss({ hertz: 1900, seconds: 0.09, width: 1.4, seed: beat }), beat * stroke, 0.5 * loud);
    mixInto(sound, tone({ hertz: 196, seconds: 0.06, overtones: [1, 0.7, 0.5], attack: 0.001, decay: 6 }), beat * stroke, 0.14 * loud);
  }
  for (const key of [55, 62, 65, 71]) mixInto(sound, pad(key, seconds), 0, 0.1);
  return sound;
}

/** The two halves of a clapperboard meet, and the hall answers. */
function clap(): Float32Array {
  const sound = silence(0.3);
  for (const [at, volume] of [[0, 1], [0.045, 0.25], [0.1, 0.1]]) {
    mixInto(sound, hiss({ hertz: 2100, seconds: 0.07, width: 1.1, seed: 9 + 100 * at }), at, volume);
    mixInto(sound, tone({ hertz: (share) => 1100 - 500 * share, seconds: 0.06, overtones: [1, 0.6, 0.5], attack: 0.001, decay: 8 }), at, volume * 0.6);
  }
  return sound;
}

/** A full house: many hands, each pair with a size, a place and a time of its own. */
function applause(): Float32Array {
  const sound = silence(3);
  for (let pair = 0; pair < 48; pair++) {
    const lot = (salt: number) => ((pair * salt) % 48) / 48;
    const end = 1.7 + 1.1 * lot(29);
    for (let [at, beat] = [0.45 * lot(31), 0]; at < end; at += 0.19 + 0.09 * lot(37) + 0.02 * Math.sin(7 * pair + 3 * beat++)) {
      const hand = hiss({ hertz: 800 + 1300 * lot(41), seconds: 0.05, width: 0.7, decay: 6, seed: 50 * pair + beat });
      mixInto(sound, hand, at, (0.3 + 0.7 * lot(43)) * Math.min(1, 3 * at + 0.2, 1.5 * (end - at) + 0.1));
    }
  }
  return sound.map((sample) => Math.tanh(0.8 * sample));
}

/** A trombone that shrugs: nobody came. */
function flop(): Float32Array {
  const sound = silence(1.5);
  const slide = (from: number, to: number, seconds: number) => tone({ hertz: (share) => pitch(from + (to - from) * share) * (1 + 0.015 * Math.sin(share * seconds * 40)), seconds, overtones: [0.7, 0.8, 0.7, 0.5, 0.35, 0.2], attack: 0.03, decay: 1 });
  [[58, 57.5, 0.26], [57, 56.5, 0.26], [56, 53, 0.85]].forEach(([from, to, seconds], step) => mixInto(sound, slide(from, to, seconds), 0.3 * step));
  return sound;
}

/** A bar: its bass, and three voices that move as little as they can to the next one. */
type Chord = [bass: number, ...voices: [number, number, number]];
/** Beats from the start of a part, keys, and beats for which a reed holds them. */
type Tune = [at: number, key: number, lasts?: number][];

/** The lot by day: C major. */
const LOT: Chord[] = [[48, 64, 67, 71], [45, 64, 67, 72], [41, 65, 69, 72], [43, 62, 67, 71], [48, 64, 67, 71], [40, 62, 67, 71], [41, 60, 65, 69], [43, 62, 65, 71]];
const lot: Tune = [[0, 79], [1.5, 76], [3, 74], [4, 76], [5.5, 72], [8, 77], [9.5, 76], [11, 72], [12, 74], [14, 71], [16, 79], [17.5, 83], [19, 81], [20, 79], [22, 76], [24, 77], [25, 76], [26, 74], [27, 72], [28, 74], [30, 71]];
/** Evening: A minor, and somebody who sings. */
const EVENING: Chord[] = [[45, 64, 67, 72], [41, 64, 69, 72], [50, 65, 69, 72], [40, 64, 68, 71], [45, 64, 67, 72], [43, 64, 67, 72], [41, 65, 69, 72], [43, 62, 65, 72]];
const evening: Tune = [[0, 72, 3], [3, 71, 1], [4, 69, 2], [6, 72, 1], [7, 76, 1], [8, 74, 3], [11, 72, 1], [12, 71, 2], [14, 68, 2], [16, 69, 1], [17, 71, 1], [18, 72, 1], [19, 76, 1], [20, 79, 3], [23, 76, 1], [24, 77, 2], [26, 76, 1], [27, 72, 1], [28, 74, 3.5]];
/** The red carpet: F major, with one chord from further away. */
const CARPET: Chord[] = [[41, 65, 69, 72], [40, 64, 67, 72], [50, 65, 69, 72], [45, 64, 67, 72], [46, 62, 65, 69], [45, 60, 65, 69], [43, 60, 65, 69], [43, 62, 65, 71]];
const carpet: Tune = [[0, 81], [1, 79], [1.5, 77], [3, 76], [4, 79], [5.5, 76], [7, 72], [8, 77], [9, 76], [9.5, 74], [11, 72], [12, 76], [13.5, 72], [15, 69], [16, 74], [17, 77], [18, 81], [20, 79], [21.5, 77], [23, 72], [24, 77], [25, 76], [26, 74], [27, 72], [28, 74], [30, 71]];

/** Two minutes on the studio lot: six parts of eight bars. It ends in a rest, since a file never comes round without a gap. */
function music(): Float32Array {
  const beat = 60 / 96;
  const parts: { chords: Chord[]; tune?: Tune; sings?: boolean; walks?: boolean; thirds?: boolean }[] = [
    { chords: LOT, tune: lot },
    { chords: LOT, tune: lot, walks: true, thirds: true },
    { chords: EVENING, tune: evening, sings: true },
    { chords: CARPET, tune: carpet, walks: true },
    { chords: LOT, tune: lot, walks: true, thirds: true },
    { chords: EVENING },
  ];
  const whole = silence(parts.length * 32 * beat);
  const last = parts.length * 8 - 1;
  for (const [part, { chords, tune = [], sings, walks, thirds }] of parts.entries()) {
    const start = part * 32;
    for (const [bar, [root, ...voices]] of chords.entries()) {
      const from = start + 4 * bar;
      const isLast = from === 4 * last;
      for (const key of voices) mixInto(whole, isLast ? pad(key, 3.8 * beat, 3) : pad(key, 4.5 * beat), from * beat, 0.07);
      for (const [at, key] of walks ? [[0, root], [1.5, root], [2, root + 7], [3.5, root]] : [[0, root], [2.5, root + 7]]) if (!isLast || !at) mixInto(whole, bass(key), (from + at) * beat, 0.2);
      if (isLast) continue;
      const [low, middle, high] = voices;
      for (const [half, key] of [low, high, middle, high, low + 12, high, middle, high].entries()) {
        if (!sings || half % 2 === 0) mixInto(whole, marimba(key), (from + half / 2) * beat, half % 4 ? 0.11 : 0.15);
        if (walks) mixInto(whole, hiss({ hertz: 6000, seconds: 0.05, seed: half + 8 * bar }), (from + half / 2) * beat, half % 2 ? 0.07 : 0.03);
      }
    }
    for (const [at, key, lasts = 0] of tune) {
      if (sings) mixInto(whole, reed(key, (lasts + 0.1) * beat), (start + at) * beat, 0.2);
      else mixInto(whole, marimba(key, 1.4), (start + at) * beat, 0.3);
      // The second voice goes along in the chord, below the tune.
      const [, ...voices] = chords[Math.floor(at / 4)];
      const below = Math.max(...voices.flatMap((voice) => [voice, voice + 12]).filter((voice) => voice < key - 2));
      if (thirds) mixInto(whole, bell(below, 0.9), (start + at) * beat, 0.08);
    }
  }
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
        volume: 0.32,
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
