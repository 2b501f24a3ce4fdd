/*
 * Copies each particle description into the output as JSON and reports pictures it names that are
 * not in the cached list, which must be written before; the description is written either way.
 */
import { join } from 'node:path';
import { particles } from '../../content/particles';
import { root, type Output } from './Output';
import { pictureNames } from './pictureNames';

/** Writes the descriptions of particles. */
export function buildParticles(output: Output): void {
  const names = pictureNames(output);
  for (const [address, file] of Object.entries(particles)) {
    for (const picture of file.pictures) if (!names.has(picture)) output.problem(join(root, 'content/particles.ts'), address, `there is no picture "${picture}"`);
    output.write(`common/${address}`, JSON.stringify(file));
  }
}
