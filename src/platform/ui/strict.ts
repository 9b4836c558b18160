let strict = false;

/** Sets whether code that uses missing parts of a design throws, as in tests. In the game this only logs an error. */
export function setStrict(on: boolean): void {
  strict = on;
}

/**
 * Reports a child, controller, page or transition that a design lacks.
 *
 * @param path - the requested name, with those of its parents
 * @param known - the names that the design has
 */
export function reportMissing(what: string, path: string, known: Iterable<string> = []): void {
  const names = [...new Set(known)].filter(name => name).join(', ');
  reportMisuse(`${path}: no such ${what} in the design${names && `, but: ${names}`}`);
}

/** Reports code that uses an object of a design in the wrong way. Throws in tests. */
export function reportMisuse(message: string): void {
  if (strict) throw new Error(message);
  console.error(message);
}
