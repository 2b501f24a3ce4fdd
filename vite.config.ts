import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { defineConfig, type Plugin } from 'vite';

const server = `http://127.0.0.1:${process.env.VELMORA_SERVER_PORT ?? 8090}`;

/** Shows new content at once. The build writes the list of its files last. */
const content: Plugin = {
  name: 'content',
  configureServer({ watcher, ws }) {
    watcher.on('change', (file) => file.endsWith('version.bin') && ws.send({ type: 'full-reload' }));
  },
};

/** Writes a compressed copy beside each file that gains by it. Pictures, sounds and fonts are compressed already. */
const compress: Plugin = {
  name: 'compress',
  apply: 'build',
  writeBundle({ dir = '' }) {
    for (const name of readdirSync(dir, { recursive: true, encoding: 'utf8' })) {
      if (/\.(html|js|json|atlas|sk)$/.test(name)) writeFileSync(join(dir, `${name}.gz`), gzipSync(readFileSync(join(dir, name)), { level: 9 }));
    }
  },
};

/** One piece of program for each department. What the oldest browsers lack has to be there before any other, so it comes with the helpers that all of them need. */
const pieceOf = (file: string) =>
  /gui\/page\/(?!common|guide|hud|login)(\w+)\//.exec(file)?.[1] ?? (/core-js|modulepreload-polyfill|commonjsHelpers/.test(file) ? 'oldestBrowsers' : undefined);

export default defineConfig({
  plugins: [content, compress],
  publicDir: 'build/content',
  build: {
    outDir: 'build/site',
    emptyOutDir: true,
    // The oldest browsers that run the game. The linter (tools/oldestBrowsers.mjs) watches what they lack besides.
    target: ['ios15', 'chrome90'],
    // The drawing library is needed whole, and at once.
    chunkSizeWarningLimit: 1500,
    rollupOptions: {
      // Pieces that need each other don't start.
      onwarn(warning, warn) {
        if (warning.code === 'CIRCULAR_CHUNK') throw new Error(`${warning.message.split('. ')[0]}. Put what they share into src/game/gui/component.`);
        warn(warning);
      },
      output: {
        manualChunks: pieceOf,
        onlyExplicitManualChunks: true,
        // What several of them share comes with the game rather than in crumbs.
        experimentalMinChunkSize: 20_000,
      },
    },
  },
  server: {
    host: '127.0.0.1',
    port: 8080,
    proxy: { '/adapter': server, '^/s\\d+': { target: server, ws: true } },
  },
});
