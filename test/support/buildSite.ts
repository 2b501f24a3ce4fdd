import { execFileSync } from 'node:child_process';

/** The page that the whole flows play, built once for all of them. */
export default function buildSite(): void {
  execFileSync(process.execPath, ['tools/build.mjs', '--site'], { stdio: 'inherit' });
}
