import type { GameApp } from '../../../../GameApp';
import type { HudUI } from '../../../../ui';
import type { PlayerData } from '../../../object/PlayerData';
import type { PageScope } from '../../base/PageScope';
import type { HudMainPage } from './HudMainPage';

/** One corner of the main screen. It begins when the screen opens, and what it started through the scope ends with the screen. */
export abstract class HudPart {
  protected readonly view: HudUI;
  protected readonly scope: PageScope;

  constructor(
    protected readonly hud: HudMainPage,
    protected readonly app: GameApp,
  ) {
    this.view = hud.view;
    this.scope = hud.scope;
  }

  /** The main screen opens when the player is there. */
  protected get player(): PlayerData {
    return this.app.player!;
  }

  /** Server time in seconds. */
  protected get now(): number {
    return this.app.sync.serverTimeBys;
  }
}
