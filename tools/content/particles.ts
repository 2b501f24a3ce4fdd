import { join } from 'node:path';
import { particles } from '../../content/particles';
import { root, type Output } from './Output';
import { readRecipes } from './pictures';

/** Writes the descriptions of particles. */
export async function buildParticles(output: Output): Promise<void> {
  const recipes = await readRecipes(output);
  for (const [address, file] of Object.entries(particles)) {
    for (const picture of file.pictures) if (!recipes.has(picture)) output.problem(join(root, 'content/particles.ts'), address, `there is no picture "${picture}"`);
    output.write(`common/${address}`, JSON.stringify(file));
  }
}
