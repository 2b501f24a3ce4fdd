// npm start: everything a fresh clone needs, then the game at one address.
import { buildContent, buildSite, endWithNpm, installPackages, readSettings } from './setup.mjs';

readSettings('phone', 'port', 'saves', 'tutorial');
installPackages();
buildContent();
buildSite();
// In this very process, so that whoever ends the command ends the server.
const { register } = await import('tsx/esm/api');
register();
await import('../server/main.ts');
endWithNpm(() => process.exit());
