import type { Clock } from '../../../base/Clock';
import type { Source } from '../../../base/Scope';
import type { Network } from '../../../core/Network';
import type { LocalStorageMgr } from '../../../utils/LocalStorageMgr';
import type { Sync } from '../../../utils/Sync';
import type { PlayerData } from '../../object/PlayerData';
import type { GeneralUI } from '../GeneralUI';
import type { HUD } from '../HUD';
import type { TopUI } from '../TopUI';
import type { TopunderUI } from '../TopunderUI';
import type { Node } from '../../../engine';

/** Raised by the general layer on the UI root: the number of a page, and PAGE_OPENED or PAGE_CLOSED. */
export const PAGE_OPEN_CLOSE = 'page_open_close';
export const PAGE_OPENED = 1;
export const PAGE_CLOSED = 2;

/** The root of all that pages are shown in. */
export interface PageRoot extends Source {
  readonly HUD: HUD;
  readonly general: GeneralUI;
  readonly top: TopUI;
  readonly topUnder: TopunderUI;
  event(type: string, ...data: unknown[]): void;
  /** Asks for a confirmation on the general layer. */
  alert(text: string, confirm?: (alert: Node) => void, button?: string, previous?: Node, closable?: boolean): void;
}

/** What pages and layers themselves use of the application object. What a feature needs besides, it finds there too. */
export interface PageApp {
  readonly clock: Clock;
  readonly network: Network;
  readonly sync: Sync;
  readonly localStorageMgr: LocalStorageMgr;
  readonly uiRoot: PageRoot;
  /** How far the edges of the screen lie above and below the 1280 pixels of the design. */
  readonly top_offsetY: number;
  readonly bottom_offsetY: number;
  /** The player of this device; there from entering the game on. */
  readonly player?: PlayerData;
  /** The tutorial; pages before the login do without it. */
  readonly guideMgr?: Source & { readonly yindao_id: number; isSysOpen(system: number, tip?: boolean): boolean };
  readonly directorMgr?: { isBuyDollar(): boolean };
  /** The full game; without it recharge, advertising and some pictures are hidden. */
  readonly passExamine: boolean;
  /** Whether there is somebody to share with. */
  readonly havaShareApi: boolean;
  /** The player's choices. Writing one silences music or effects at once. */
  mutedMusic: boolean;
  mutedSound: boolean;
  /** Plays an effect, unless the game is in the background. */
  playSound(address: string): void;
  /** Plays music without end. */
  playMusic(address: string): void;
  /** Leaves the game for the login screen. */
  onBackToLogin(): void;
  readonly wxTool: { openCustomerServiceConversation(): void };
}
