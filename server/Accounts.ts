import { MD5 } from '../src/utils/MD5';
import type { World } from './World';

interface Account {
  /** Id of the player; empty before one was made. */
  player: string;
  /** When a key was last made, in seconds. */
  lastLogin: number;
  /** Keys with which the account may enter, oldest first, each with its signature. */
  keys: [key: string, sign: string][];
}

/** So many devices may hold a valid key at a time. */
const KEYS = 5;

const secret = () => Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');

/** The account with an open id, to be used in an act. */
export const accountOf = (world: World, openId: string): Account => world.note(`account ${openId}`, { player: '', lastLogin: 0, keys: [] });

/** What an account is called outside: it stands in addresses, which a typed name might break. */
export const openIdOf = (name: string): string => MD5.hash(name);

/** Makes a key with which a client may enter as often as it likes, also after the server was started anew. */
export function makeKey(world: World, openId: string): { sessionkey: string; sign: string } {
  const account = accountOf(world, openId);
  const [sessionkey, sign] = [`${openId}${secret()}`, secret()];
  account.keys = [...account.keys, [sessionkey, sign] as [string, string]].slice(-KEYS);
  account.lastLogin = world.seconds;
  return { sessionkey, sign };
}

/** The open id that a key proves; none if the key is not valid. */
export function ownerOf(world: World, sessionkey: string, sign: string): string | undefined {
  const openId = sessionkey.slice(0, 32);
  return accountOf(world, openId).keys.some(([key, mark]) => key === sessionkey && mark === sign) ? openId : undefined;
}
