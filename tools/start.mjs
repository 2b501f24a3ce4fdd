// npm start: everything a fresh clone needs, then the game at one address.
import { buildContent, buildSite, installPackages, runScript } from './setup.mjs';

installPackages();
buildContent();
buildSite();
runScript('server/main.ts');
