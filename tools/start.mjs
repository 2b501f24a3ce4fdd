// npm start: everything a fresh clone needs, then the game at one address.
import { buildContent, buildSite, installPackages } from './setup.mjs';

installPackages();
buildContent();
buildSite();
// In this very process, so that whoever ends the command ends the server.
const { register } = await import('tsx/esm/api');
register();
await import('../server/main.ts');

// npm does not pass on that it is ended, and nobody would find the server that it leaves behind.
const parent = process.ppid;
if (process.env.npm_command) setInterval(() => process.ppid !== parent && process.exit(), 500);
