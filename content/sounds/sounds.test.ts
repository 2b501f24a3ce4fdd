/*
 * Makes sounds from the table and checks their loudness, their edges and that the stars' voices
 * exist. The voices are entered while `./sounds` loads, so importing it is enough.
 */
import { expect, it } from 'vitest';
import { tb_star } from '../tables/stars';
import { sounds } from './sounds';
import { RATE } from './synth';

/** How loud the loudest 0.4 seconds are on a phone, whose speaker plays little below 500 Hz: in decibels under full scale. */
function loudnessOf(sound: Float32Array, volume: number): number {
  const peak = sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  // Factor of a first-order high-pass at 500 Hz: about 0.875 at this RATE.
  const keeps = 1 / (1 + (2 * Math.PI * 500) / RATE);
  const length = Math.round(0.4 * RATE);
  // Running sums with a leading 0, so the power of a window is one subtraction.
  const powers = new Float64Array(sound.length + 1);
  let [before, out, loudest] = [0, 0, 0];
  sound.forEach((sample, index) => {
    const now = (sample / peak) * volume;
    out = keeps * (out + now - before);
    before = now;
    powers[index + 1] = powers[index] + out * out;
    loudest = Math.max(loudest, powers[index + 1] - powers[Math.max(0, index + 1 - length)]);
  });
  // Shorter sounds are still divided by all 8820 samples: 0.16 seconds at steady power count about
  // 4 decibels less than 0.4 would.
  return 10 * Math.log10(loudest / length);
}

it('every star has a voice', () => {
  expect(tb_star.filter((star) => !(star.sounds! in sounds)).map(({ name }) => name)).toEqual([]);
});

it('answers are louder than touches, and celebrations louder than both', () => {
  const steps = [['tick', 'close', 'btnClick'], ['coin', 'ice', 'empty', 'crit', 'won', 'target'], ['fireworks', 'applause', 'fanfare']];
  const [touches, answers, celebrations] = steps.map((names) => names.map((name) => loudnessOf(sounds[name].make(), sounds[name].volume)));
  expect(Math.max(...touches)).toBeLessThan(Math.min(...answers));
  expect(Math.max(...answers)).toBeLessThan(Math.min(...celebrations));
});

it('begins and ends every sound in silence, and lets music come round without a click', () => {
  const loud = Object.entries(sounds).filter(([, { make, volume }]) => {
    const sound = make();
    return volume > 1 || Math.abs(sound[0]) > 0.01 || Math.abs(sound.at(-1)!) > 0.01;
  });
  // Comparing names makes a failure list the offenders.
  expect(loud.map(([name]) => name)).toEqual([]);
});
