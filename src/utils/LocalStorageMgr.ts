import { EventDispatcher } from '../base/EventDispatcher';
import { loge } from './Log';

/** How many stars have a mark of their own for a new skin of their car. */
const STARS = 200;

/** Texts by key that stay when the page is closed. Where the browser allows none, they last as long as the page. */
const store: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = openStore();

function openStore(): typeof store {
  try {
    // Node has the name without the thing, and a browser may refuse the access itself.
    if (globalThis.window?.localStorage) return window.localStorage;
  } catch {
    // Cookies are switched off.
  }
  const texts = new Map<string, string>();
  return { getItem: (key) => texts.get(key) ?? null, setItem: (key, text) => void texts.set(key, text), removeItem: (key) => void texts.delete(key) };
}

/** The few things that the device remembers, most of them for each role. Writing one is an event with the name of its key. */
export class LocalStorageMgr extends EventDispatcher {
  static readonly ACCOUNT = 'QUILL4_Account';
  static readonly IS_MUTE_MUSIC = 'QUILL4_IsMuteMusic';
  static readonly IS_MUTE_SOUND = 'QUILL4_IsMuteSound';
  static readonly SHARE_GROUP_INFO = 'SHARE_GROUP_INFO';
  static readonly GAME_CENTER_PAUSE_TIME = 'GAME_CENTER_PAUSE_TIME';
  static readonly READ_NOTICES = 'READ_NOTICES';
  static readonly LAST_SHOW_SHOUCHONG_TIME = 'LAST_SHOW_SHOUCHONG_TIME';
  static readonly CAR_NEW_SKIN = 'CAR_NEW_SKIN';
  static readonly INVITE_FRIEND_GUID = 'INVITE_FRIEND_GUID';
  static readonly INVITE_LAST_TIME = 'INVITE_LAST_TIME';
  static readonly STOCK_ID = 'stock_id';
  static readonly EVENT_CAR_NEW_SKIN = 'event_car_new_skin';

  /** The player's role: it keeps several players of one device apart. */
  code = '';
  private cache = new Map<string, unknown>();

  setItem(key: string, text: string, role = true): void {
    this.keep(key, text, text, role);
  }

  getItem(key: string, role = true): string {
    const full = this.fullKey(key, role);
    if (!this.cache.has(full)) this.cache.set(full, LocalStorageMgr.getItem(full));
    return this.cache.get(full) as string;
  }

  removeItem(key: string, role = false): void {
    const full = this.fullKey(key, role);
    store.removeItem(full);
    this.cache.delete(full);
  }

  setJSON(key: string, value: unknown, role = false): void {
    this.keep(key, value, JSON.stringify(value), role);
  }

  getJSON(key: string, role = false): unknown {
    const full = this.fullKey(key, role);
    return this.cache.get(full) || LocalStorageMgr.getJSON(full);
  }

  /** Whether a star's car has a skin that the player hasn't looked at, above 0. */
  getCarNewSkinFlag(index: number): number {
    const flags = this.carFlags();
    if (flags) return flags[index];
    this.setJSON(LocalStorageMgr.CAR_NEW_SKIN, new Array(STARS).fill(0), true);
    return 0;
  }

  setCarNewSkinFlag(index: number, value: number): void {
    const flags = this.carFlags() ?? new Array(STARS).fill(0);
    flags[index] = value;
    this.setJSON(LocalStorageMgr.CAR_NEW_SKIN, flags, true);
    this.event(LocalStorageMgr.EVENT_CAR_NEW_SKIN);
  }

  dispose(): void {
    this.offAll();
    this.cache.clear();
    this.code = '';
  }

  static setItem(key: string, text: string): void {
    try {
      store.setItem(key, text);
    } catch (error) {
      loge(`The device keeps no more: ${error}`);
    }
  }

  static getItem(key: string): string {
    return store.getItem(key) ?? '';
  }

  static setJSON(key: string, value: unknown): void {
    LocalStorageMgr.setItem(key, JSON.stringify(value));
  }

  /** A value that was kept; null when there is none or its text is spoilt. */
  static getJSON(key: string): unknown {
    try {
      return JSON.parse(LocalStorageMgr.getItem(key) || 'null');
    } catch {
      return null;
    }
  }

  private fullKey(key: string, role: boolean): string {
    return role ? key + this.code : key;
  }

  private keep(key: string, value: unknown, text: string, role: boolean): void {
    const full = this.fullKey(key, role);
    LocalStorageMgr.setItem(full, text);
    this.cache.set(full, value);
    this.event(key);
  }

  private carFlags(): number[] | null {
    const flags = this.getJSON(LocalStorageMgr.CAR_NEW_SKIN, true);
    return Array.isArray(flags) ? flags : null;
  }
}
