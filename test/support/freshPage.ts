import { Clock } from '../../src/base/Clock';
import { Pictures } from '../../src/engine/assets/Pictures';
import { runtime } from '../../src/engine/runtime';
import { PageDef } from '../../src/game/gui/PageDef';

// Files of screen tests share one browser page, so that the game's modules load once. Each of them begins with nothing of what the others
// have loaded. Only play goes on from where it was: what looks again in a second must not wait for an hour.

document.body.replaceChildren();
localStorage.clear();
Object.assign(runtime, { clock: Object.assign(new Clock(0), { now: runtime.clock.now }), pictures: new Pictures(), scenes: {} });
PageDef['_pageClassMap'].clear();
PageDef['coming'].clear();
