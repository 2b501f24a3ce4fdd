import type { GameApp } from '../../GameApp';
import { Sync } from '../../utils/Sync';

/** The server's time, asked for over the game's own connection. */
export class ServerClock extends Sync {
  constructor(app: GameApp) {
    super(app.network, app.clock);
  }
}
