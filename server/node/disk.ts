const reasons: { [code: string]: string | undefined } = {
  ENOSPC: 'the disk is full',
  EDQUOT: 'the disk is full',
  EROFS: 'the disk is read-only',
  EACCES: 'this user may not write there',
  EPERM: 'this user may not write there',
};

/** What a disk or a folder has against being written, if that is why something went wrong. */
export const diskReason = (error: unknown): string | undefined => reasons[(error as NodeJS.ErrnoException).code ?? ''];

/** Why games can't be saved, in words for who plays them. */
export class SaveError extends Error {
  constructor(path: string, cause: unknown) {
    super(`The games can't be saved in ${path}: ${diskReason(cause) ?? (cause as Error).message}.`, { cause });
  }
}

/** Does something with a file or folder of saved games. */
export function onDisk<T>(path: string, step: () => T): T {
  try {
    return step();
  } catch (error) {
    throw new SaveError(path, error);
  }
}

/** Ends the server. No stack tells a player more than the reason. */
export function stop(error: unknown): never {
  console.error(error instanceof SaveError ? error.message : error);
  process.exit(1);
}
