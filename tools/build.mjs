// npm run build: the content and the page, ready to be served from build/site. With --content only the content.
import { buildContent, buildSite, installPackages } from './setup.mjs';

installPackages();
buildContent();
if (!process.argv.includes('--content')) buildSite();
