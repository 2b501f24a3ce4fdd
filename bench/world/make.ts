// Fills a folder with so many accounts, each made by the requests that a new player sends.
import { join } from 'node:path';
import { Clock } from '../../src/base/Clock';
import { Template } from '../../src/game/data/Template';
import { Protocols } from '../../src/hanlder/Protocols';
import { FileStorage } from '../../server/node/FileStorage';
import { loadTables } from '../../server/node/tables';
import { World } from '../../server/World';
import { Guest } from './Guest';
import { OPENING, nameOf } from './plan';

const [folder, count] = [process.argv[2], Number(process.argv[3])];
loadTables('build/content/tw/data/template.bin', false);
const clock = new Clock(OPENING);
const world = new World({ clock, tutorial: false, developer: true, storage: new FileStorage(join(folder, 'world')) });
/** Blocks of the city in which they live. */
const TIERS = 30;
/** Each of so many has a company on the market, if their block has one. */
const EACH_LISTED = 10;
const { type, level } = Template.getQy_jiansheTempById(Template.getConfigTempById(1).stock_factor[0])!;
for (let n = 0; n < count; n++) {
  const guest = new Guest(world, nameOf(n)).enter();
  // They live all over the city.
  guest.ask(Protocols.CMSG_GM_COMMAND, { gm_commands: `@block ${1 + (n % TIERS)}` });
  guest.ask(Protocols.CMSG_GM_COMMAND, { gm_commands: '@dollar 999999999' });
  guest.makeFilm();
  if (n % EACH_LISTED === 0) {
    guest.ask(Protocols.CMSG_GM_COMMAND, { gm_commands: `@building ${type} ${level}` });
    guest.ask(Protocols.CMSG_STOCK_CREATION);
  }
  // All of them duel.
  world.act(() => {
    const { data } = guest.player;
    data.SetTrumpCardTotalCount(1);
    data.SetTrumpCardScore((37 * n) % 5000);
  });
  guest.leave();
  if (n % 100 === 0) clock.advance(1000);
}
// The next start writes everything anew, so that those after it find it in order.
const night = new Clock(clock.time);
new World({ clock: night, storage: new FileStorage(join(folder, 'world')) });
for (let minute = 0; minute < 5; minute++) night.advance(60_000);
process.exit();
