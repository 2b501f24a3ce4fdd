import { defineConfig } from 'vite';

const server = `http://127.0.0.1:${process.env.VELMORA_SERVER_PORT ?? 8081}`;

export default defineConfig({
  publicDir: 'build/content',
  build: {
    outDir: 'build/site',
    emptyOutDir: true,
    target: 'es2022',
    // The drawing library is needed whole, and at once.
    chunkSizeWarningLimit: 1500,
  },
  server: {
    host: '127.0.0.1',
    port: 8080,
    proxy: { '/adapter': server, '^/s\\d+': { target: server, ws: true } },
  },
});
