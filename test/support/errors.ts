/** What was reported and no test has asked for yet. */
const reported: unknown[] = [];

const tell = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** Collects what the game reports, from now on. */
export function collectErrors(): void {
  reported.length = 0;
  globalThis.reportError = (error: unknown) => void reported.push(error);
}

/** The errors that a test has caused on purpose, by what they say. Whatever else is reported makes a test fail. */
export const causedErrors = (): string[] => reported.splice(0).map(tell);

/** Fails with the first error that nobody has asked for, so that one sees where it comes from. */
export function expectNoErrors(): void {
  const [error, ...more] = reported.splice(0);
  if (!error) return;
  const rest = more.length ? ` (and ${more.length} more)` : '';
  throw new Error(`Reported: ${tell(error)}${rest}`, { cause: error });
}
