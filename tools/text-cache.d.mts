/**
 * Types for the disk cache, whose `make` runs only when needed.
 */
export function cacheText(name: string, make: () => string | Promise<string>): Promise<string>;
export function cacheUntilEdited(
  name: string,
  make: () => Promise<{ text: string; files: readonly string[] }>,
): Promise<string>;
