/** Tells of an error that must not keep others from their turn. */
export const report = (error: unknown): void => (globalThis.reportError ?? console.error)(error);
