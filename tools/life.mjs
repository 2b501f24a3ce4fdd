// npm run life: lets somebody live through ninety days. "npm run life -- daily 30 saves/day30" also makes a save of them.
import { buildContent, installPackages, runScript } from './setup.mjs';

installPackages();
buildContent();
runScript('test/life/run.ts', process.argv.slice(2));
