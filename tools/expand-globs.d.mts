/**
 * Returns `code` with its glob calls expanded, relative to the folder of `file`.
 */
export function expandGlobs(code: string, file: string): string;
