import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Mp3Encoder } from '@breezystack/lamejs';
import { sounds } from '../../content/sounds/sounds';
import { RATE } from '../../content/sounds/synth';
import { root, writeChanged, type Output } from './Output';

/** Plays the sounds of content/sounds into files. They hold MP3 data under the names that the game asks for. */
export function buildSounds(output: Output): void {
  const source = createHash('sha1');
  for (const file of ['content/sounds/synth.ts', 'content/sounds/sounds.ts', 'tools/content/sounds.ts']) source.update(readFileSync(join(root, file)));
  const folder = join(output.cache, `sounds-${source.digest('hex').slice(0, 12)}`);
  for (const [name, { volume, make }] of Object.entries(sounds)) {
    const cached = join(folder, `${name}.mp3`);
    if (!existsSync(cached)) writeChanged(cached, encode(make(), volume, name === 'backMusic' ? 48 : 32));
    output.write(`common/sounds/${name}.wav`, readFileSync(cached));
  }
}

function encode(sound: Float32Array, volume: number, kilobits: number): Buffer {
  const peak = sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const samples = Int16Array.from(sound, (sample) => (sample / peak) * volume * 32767);
  const encoder = new Mp3Encoder(1, RATE, kilobits);
  // Copied one after the other: the encoder hands out the same memory twice.
  const parts = [Uint8Array.from(encoder.encodeBuffer(samples)), Uint8Array.from(encoder.flush())];
  return Buffer.concat(parts);
}
