let strict = false;

/** In tests code that asks for what a design lacks fails at once; a player's screen goes on without it. */
export function setStrict(on: boolean): void {
  strict = on;
}

/** Reports a child, controller, page or transition that a design lacks, with the path that was asked for. */
export function reportMissing(what: string, path: string): void {
  const message = `${path}: no such ${what} in the design`;
  if (strict) throw new Error(message);
  console.error(message);
}
