import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';

const screen = { width: 720, height: 1280 };

export default defineConfig({
  publicDir: 'build/content',
  test: {
    // Only for what hangs: no test knows how fast the machine is.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    projects: [
      // Everything that needs no screen.
      {
        extends: true,
        test: {
          name: 'logic',
          isolate: false,
          environment: 'node',
          setupFiles: ['test/support/noErrors.ts', 'test/support/freshData.ts', 'test/support/sameLuck.ts'],
          include: ['**/*.test.ts'],
          exclude: ['**/*.screen.test.ts', 'test/*.test.ts', 'test/whole/**', 'node_modules/**', 'build/**'],
        },
      },
      // The whole game without its screen. Each file has a program of its own, for it leaves pages, sounds and a clock to whatever runs after it.
      {
        extends: true,
        test: {
          name: 'whole',
          environment: 'node',
          setupFiles: ['test/support/noErrors.ts', 'test/support/freshData.ts', 'test/support/sameLuck.ts'],
          include: ['test/whole/*.test.ts'],
          testTimeout: 900_000,
        },
      },
      // What is drawn, in a real browser.
      {
        extends: true,
        // A package that is found only while a test runs would load its page anew.
        optimizeDeps: { include: ['@tweenjs/tween.js', 'fflate', 'howler', 'js-md5', 'pixi.js'] },
        test: {
          name: 'screen',
          sequence: { groupOrder: 1 },
          isolate: false,
          fileParallelism: false,
          setupFiles: ['test/support/noErrors.ts', 'test/support/freshData.ts', 'test/support/freshPage.ts'],
          include: ['**/*.screen.test.ts'],
          exclude: ['node_modules/**', 'build/**'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: screen,
            provider: playwright({ launchOptions: { executablePath: process.env.VELMORA_CHROMIUM }, contextOptions: { viewport: screen } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      // Whole flows through the game, side by side once the rest is done: each has a server and a browser of its own.
      {
        extends: true,
        test: {
          name: 'flows',
          environment: 'node',
          include: ['test/*.test.ts'],
          globalSetup: 'test/support/buildSite.ts',
          sequence: { groupOrder: 2 },
          testTimeout: 900_000,
        },
      },
    ],
  },
});
