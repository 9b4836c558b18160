/** Writes the generated files that have changed. Returns their names. */
export function generate(): Promise<string[]>;
