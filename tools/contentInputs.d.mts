export function lettersIn(folders: string[]): string[];
