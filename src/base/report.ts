/** Tells of an error that must not keep others from their turn. */
// eslint-disable-next-line house/oldestBrowsers -- Where it is missing the console does.
export const report = (error: unknown): void => (globalThis.reportError ?? console.error)(error);
