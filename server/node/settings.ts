import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { stop } from './disk';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** What the environment says. Some shells leave a space behind it. */
export const setting = (name: string): string | undefined => process.env[name]?.trim() || undefined;

/** A port that somebody may have chosen; 0 stands for any that is free. */
export function portSetting(name: string, usual: number): number {
  const port = setting(name) ?? `${usual}`;
  return /^\d+$/.test(port) && +port < 65536 ? +port : stop(`${name}=${port} is no port: these are numbers up to 65535.`);
}

/** Where the saved games lie. */
export const savesFolder = (): string => resolve(root, setting('VELMORA_SAVES') ?? 'saves');
