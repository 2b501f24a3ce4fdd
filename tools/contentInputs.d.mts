/**
 * Declares the helpers of contentInputs.mjs for TypeScript, which otherwise finds no types there.
 */
export function contentState(): string;
export function importsOf(places: string[]): string[];
export function isModule(file: string): boolean;
export function lettersIn(folders: string[]): string[];
export function stateOf(paths: string[]): string;
