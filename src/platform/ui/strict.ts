let strict = false;

/** In tests code that asks for what a design lacks fails at once; a player's screen goes on without it. */
export function setStrict(on: boolean): void {
  strict = on;
}

/**
 * Reports a child, controller, page or transition that a design lacks.
 *
 * @param path - what was asked for
 * @param known - the names that the design has in its place
 */
export function reportMissing(what: string, path: string, known: Iterable<string> = []): void {
  const names = [...new Set(known)].filter(name => name).join(', ');
  reportMisuse(`${path}: no such ${what} in the design${names && `, but: ${names}`}`);
}

/** Reports that code uses an object of a design as something that it is not. */
export function reportMisuse(message: string): void {
  if (strict) throw new Error(message);
  console.error(message);
}
