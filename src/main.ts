import './oldestBrowsers';
import { Launch } from './Launch';
import { settings } from './platform/settings';

// To look at what there is only on a platform.
if (import.meta.env.VITE_PLATFORM) Object.assign(globalThis, { [settings.PLATFORM]: (await import('./platform/standIn')).standIn() });

/** A build for a platform is made with "--mode release"; all others ask for the account themselves. */
const main = new Launch({ host: document.getElementById('game')!, isDebug: import.meta.env.MODE !== 'release', developer: import.meta.env.DEV });
Object.assign(globalThis, { main });
if (import.meta.env.MODE !== 'release' && location.search) void import('./dev/straightTo').then(({ straightTo }) => straightTo(main, location.href));
