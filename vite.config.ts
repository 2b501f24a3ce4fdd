import { defineConfig, type Plugin } from 'vite';

const server = `http://127.0.0.1:${process.env.VELMORA_SERVER_PORT ?? 8090}`;

/** Shows new content at once. The build writes the list of its files last. */
const content: Plugin = {
  name: 'content',
  configureServer({ watcher, ws }) {
    watcher.on('change', (file) => file.endsWith('version.bin') && ws.send({ type: 'full-reload' }));
  },
};

export default defineConfig({
  plugins: [content],
  publicDir: 'build/content',
  build: {
    outDir: 'build/site',
    emptyOutDir: true,
    target: 'es2022',
    // The drawing library is needed whole, and at once.
    chunkSizeWarningLimit: 1500,
    rollupOptions: {
      output: {
        // One piece of program for each department.
        manualChunks: (id) => /gui\/page\/(?!common|guide|hud|login)(\w+)\//.exec(id)?.[1],
        onlyExplicitManualChunks: true,
      },
    },
  },
  server: {
    host: '127.0.0.1',
    port: 8080,
    proxy: { '/adapter': server, '^/s\\d+': { target: server, ws: true } },
  },
});
