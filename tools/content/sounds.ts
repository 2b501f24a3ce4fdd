import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Mp3Encoder } from '@breezystack/lamejs';
import { sounds } from '../../content/sounds/sounds';
import { RATE } from '../../content/sounds/synth';
import { isWritten, root, writeChanged, type Output } from './Output';

/** Seconds up to which a sound comes as plain samples. MP3 begins with 50 ms of silence, which is too late for the answer to a touch. */
const SHORT = 0.8;

/** Plays the sounds of content/sounds into files under the names that the game asks for. The longer ones hold MP3 data. */
export function buildSounds(output: Output): void {
  const source = createHash('sha1');
  for (const file of ['content/sounds/synth.ts', 'content/sounds/sounds.ts', 'tools/content/sounds.ts']) source.update(readFileSync(join(root, file)));
  const folder = join(output.cache, `sounds-${source.digest('hex').slice(0, 12)}`);
  for (const [name, { volume, make }] of Object.entries(sounds)) {
    const cached = join(folder, `${name}.wav`);
    if (!isWritten(cached)) writeChanged(cached, encode(make(), volume, name === 'backMusic' ? 48 : 32));
    output.write(`common/sounds/${name}.wav`, readFileSync(cached));
  }
}

function encode(sound: Float32Array, volume: number, kilobits: number): Buffer {
  const peak = sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const samples = Int16Array.from(sound, (sample) => (sample / peak) * volume * 32767);
  if (samples.length < SHORT * RATE) return wave(samples);
  const encoder = new Mp3Encoder(1, RATE, kilobits);
  // Copied one after the other: the encoder hands out the same memory twice.
  const parts = [Uint8Array.from(encoder.encodeBuffer(samples)), Uint8Array.from(encoder.flush())];
  return Buffer.concat(parts);
}

function wave(samples: Int16Array): Buffer {
  const head = Buffer.alloc(44);
  head.write('RIFF');
  head.writeUInt32LE(36 + samples.byteLength, 4);
  head.write('WAVEfmt ', 8);
  // Length of the format, plain samples on one channel, how many a second, bytes a second and a sample, bits of a sample.
  [[16, 4], [1, 2], [1, 2], [RATE, 4], [2 * RATE, 4], [2, 2], [16, 2]].reduce((at, [value, bytes]) => head.writeUIntLE(value, at, bytes), 16);
  head.write('data', 36);
  head.writeUInt32LE(samples.byteLength, 40);
  return Buffer.concat([head, Buffer.from(samples.buffer)]);
}
