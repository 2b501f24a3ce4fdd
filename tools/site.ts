// Builds the page from what the content's build has written. With "release" it is the one for a platform.
import { build } from 'vite';
import { diskReason, stop } from '../server/node/disk';

const [mode] = process.argv.slice(2);
const outDir = mode ? `build/${mode}` : 'build/site';
await build({ mode, logLevel: 'warn', build: { outDir } }).catch((error) => {
  // Whatever fails in a part of the build has its own code beside that of the build.
  const reason = diskReason({ code: error.pluginCode ?? error.code });
  stop(reason ? `The page can't be written in ${outDir}: ${reason}.` : error.stack);
});
