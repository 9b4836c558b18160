/**
 * Keeps texts by name, so `make` runs only if none is kept.
 */
export function keepText(name: string, make: () => string | Promise<string>): Promise<string>;
export function keepUntilEdited(
  name: string,
  make: () => Promise<{ text: string; files: readonly string[] }>,
): Promise<string>;
