// npm run build: the content, the page that the local server shows (build/site), and the one for a platform (build/release).
// With --content only the first, with --site only the first two.
import { buildContent, buildRelease, buildSite, installPackages } from './setup.mjs';

const only = process.argv[2];
installPackages();
buildContent();
if (only !== '--content') buildSite();
if (!only) buildRelease();
